/*
 * Puts the engine's own drawing element into the page and lays the interface over it. Values read
 * from the engine by selectors decide what is drawn: without a scene only CanvasState and the
 * hidden element, with one the layers, menu, scroll bars and rulers as well. React doesn't make
 * the drawing element; useEngineCanvas moves it in and out through the ref of a placeholder. Two
 * small effects keep the rest in step, one for the element's visibility and one for the focus when
 * the interface is hidden.
 */
import { classNames } from 'basics/react'
import type { TrelvoEngine } from 'editor-kit/engine'
import { fillTypeOf, isVideoCapableMode } from 'editor-kit/ui/design-rules'
import { ContainerSizeProvider, isTouchDevice, useBoundingRect, useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorContainer, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  CanvasMenu,
  CanvasState,
  DropLayer,
  ShortcutScope,
  useFeature,
  useFirstPicture,
  useFocusActions,
  useLegacySceneModeChecks,
  useRole,
  useRolePermission,
} from 'editor-kit/ui/frame'
import { useConfigurationStore, useEngineStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import {
  type CSSProperties,
  type ReactNode,
  type RefObject,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import styles from './Canvas.module.css'
import { CanvasLayers } from './layers/CanvasLayers'
import { Rulers } from './rulers/Rulers'
import { ScrollBars } from './scroll-bars/ScrollBars'
import { SelectionFrame } from './selection-frame/SelectionFrame'
import { useAssetDragMarker } from './useAssetDragMarker'
import { useCanvasFocusEvents } from './useCanvasFocusEvents'
import { useTouchTyping } from './useTouchTyping'

/** Whose menu it is: another selection, or another kind of fill, gets one of its own. */
function readMenuKey(engine: TrelvoEngine): string | undefined {
  // Only the first selected block counts, so a second one that is added behind it leaves the key
  // as it is. Block 12 with no fill type gives "12" and a space, and an empty selection gives no
  // key and thereby no menu.
  const [first] = engine.block.findAllSelected()
  return first === undefined ? undefined : `${first} ${fillTypeOf(engine, first) ?? ''}`
}

/** The engine's drawing, and everything that lies over it. */
export const Canvas = observer(function Canvas({ canvasControls }: { readonly canvasControls?: ReactNode }) {
  const { engine } = useEngineFacade()
  const editorContainer = useEditorContainer()
  const { hideUserInterface } = useConfigurationStore()
  const { showRulers } = useEngineStore()
  const { isCanvasBehindPanel } = useUserInterfaceStore()
  const hasRulers = useFeature('zv.zelvan.rulers') && showRulers
  const { focusSelectedElementOrDocument } = useFocusActions()
  const isPresenting = useRolePermission('editor/present')
  const [role] = useRole()
  const hasLegacyModes = useLegacySceneModeChecks()
  const t = useTranslate()
  const hasScene = useEngineSelector(engine, ({ scene }) => scene.get() !== null)
  const editMode = useEngineSelector(engine, ({ editor }) => editor.getEditMode())
  // Together with the role this becomes the React key of CanvasMenu, so a change in either mounts
  // a new menu instead of carrying over the state of the former one.
  const menuKey = useEngineSelector(engine, readMenuKey)
  const insets = useEngineSelector(engine, ({ editor }) => editor.getSafeAreaInsets())
  const isVideo = useEngineSelector(engine, ({ scene }) => isVideoCapableMode(scene.getMode(), hasLegacyModes))
  const hasPicture = useFirstPicture()

  useCanvasFocusEvents(engine)
  useTouchTyping(engine)
  useAssetDragMarker(editorContainer)
  const insertion = useEngineCanvas()
  const layer = useRef<HTMLDivElement>(null)
  // The same element as in the ref. A ref doesn't render anything when it is filled, and the
  // rectangle and the menu's boundary need a render once the element is there.
  const [layerElement, setLayerElement] = useState<HTMLDivElement | null>(null)
  useFocusWithoutInterface(layer, hideUserInterface)
  // Until there is a measurement the rectangle has no size, and drawRuler returns early for a
  // length of 0.
  const rectangle = useBoundingRect(layerElement) ?? new DOMRect()
  const setLayer = useCallback((element: HTMLDivElement | null) => {
    layer.current = element
    setLayerElement(element)
  }, [])
  // Both returns below use this ref, so the wheel target follows whichever container is mounted.
  const wheelTarget = useCallback(
    (element: HTMLElement | null) => (element ? engine.setWheelEventTarget(element) : undefined),
    [engine],
  )
  // Runs before the browser paints, so the drawing appears and disappears in the same frame as the
  // interface around it. The empty string takes the inline style away and leaves visibility to the
  // style sheet.
  useLayoutEffect(() => {
    engine.editor.setSetting('touch/dragStartCanSelect', !isTouchDevice)
    if (engine.element) engine.element.style.visibility = hasScene ? '' : 'hidden'
  }, [engine, hasScene])

  // A left inset of 300 becomes "--safe-area-left: 300px". The cast is there because CSSProperties
  // doesn't know custom properties.
  const safeArea = Object.fromEntries(
    (['top', 'left', 'right', 'bottom'] as const).map((side) => [`--safe-area-${side}`, `${insets[side]}px`]),
  ) as CSSProperties
  // Must stay below the hooks, which have to run in the same order at each render. The root
  // changes from a div to ShortcutScope when a scene arrives, so the placeholder is mounted anew
  // and the engine's element moves along with it.
  if (!hasScene) {
    return (
      <div ref={wheelTarget} className={styles.block} style={safeArea} data-ozm-canvas="ozm-canvas-container">
        <CanvasState />
        {insertion}
      </div>
    )
  }
  // Either flag takes away layers, controls, menu and rulers, while the drawing and the scroll
  // bars stay.
  const isInterfaceShown = !hideUserInterface && !isPresenting
  return (
    <ShortcutScope
      ref={wheelTarget}
      className={styles.block}
      style={safeArea}
      scope="zv.zelvan.scope.canvas"
      role="region"
      aria-label={t('editor.scope.canvas')}
      data-ozm-canvas="ozm-canvas-container"
      data-ozm-focus-region="canvas"
      onMouseUp={({ target }) => {
        // Events from buttons and menus bubble up to here as well. Their target is another
        // element, so the focus stays where they put it.
        if (target === engine.element) focusSelectedElementOrDocument()
      }}
    >
      {insertion}
      <ContainerSizeProvider ref={setLayer} className={styles.uiElements} inert={isCanvasBehindPanel}>
        {isInterfaceShown && (
          <>
            {hasPicture && <CanvasLayers container={layer} />}
            {canvasControls}
            <DropLayer container={editorContainer} data-cy="canvas-drop-layer" />
            {hasPicture && editMode !== 'Crop' && menuKey !== undefined && (
              <CanvasMenu key={`${menuKey} ${role}`} boundaryElement={layerElement}>
                {(anchor) => <SelectionFrame {...anchor} />}
              </CanvasMenu>
            )}
          </>
        )}
        <ScrollBars rectangle={rectangle} />
        {isInterfaceShown && hasRulers && <Rulers rectangle={rectangle} fadeBottom={isVideo} />}
      </ContainerSizeProvider>
    </ShortcutScope>
  )
})

/** The focus may go with the interface, and the keys that bring that back would reach nobody. */
function useFocusWithoutInterface(layer: RefObject<HTMLElement | null>, isHidden: boolean): void {
  // Starts with the current value, so an interface that is hidden from the beginning doesn't pull
  // the focus to the canvas.
  const wasHidden = useRef(isHidden)
  useEffect(() => {
    // The browser falls back to the body when the focused element is removed. A focus that is
    // anywhere else is left alone.
    const isGone = isHidden && !wasHidden.current && document.activeElement === document.body
    wasHidden.current = isHidden
    if (isGone) layer.current?.closest<HTMLElement>('[data-shortcut-scope]')?.focus({ preventScroll: true })
  }, [layer, isHidden])
}

/** Puts the engine's own canvas element, which outlives this part, in front of the element that is given. */
function useEngineCanvas(): ReactNode {
  const facade = useEngineFacade()
  const { engine } = facade
  const t = useTranslate()
  const label = t('component.canvas')
  const inputLabel = t('component.canvas.textInput')
  useLayoutEffect(() => {
    engine.element?.setAttribute('aria-label', label)
    // A blank translation is skipped, and the engine keeps the label it had.
    if (inputLabel.trim()) engine._setTextInputLabel(inputLabel)
  }, [engine, label, inputLabel])

  // The function has to stay the same between renders. React would otherwise run the cleanup and
  // insert the element again each time.
  const insert = useCallback(
    (place: HTMLElement | null) => {
      const { element } = engine
      if (!place || !element) return undefined
      element.dataset.ozmCanvas = 'ozm-canvas'
      element.className = classNames(styles.canvas)
      // The element becomes a neighbour that React knows nothing of; the hidden div is what React
      // tracks, and it marks the place.
      place.before(element)
      facade.canvas = element
      // Runs when the placeholder goes. The element is only detached, so the next mount can insert
      // it again.
      return () => {
        element.remove()
        facade.canvas = null
      }
    },
    [engine, facade],
  )
  return <div id="ozm-canvas-position" ref={insert} hidden />
}
