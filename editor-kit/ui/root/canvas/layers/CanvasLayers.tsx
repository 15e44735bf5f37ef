import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useDesignElements } from 'editor-kit/ui/controller'
import {
  FocusTrap,
  getDeepActiveElement,
  isDocumentFocusIdle,
  isTextEntryElement,
  useEngineSelector,
} from 'editor-kit/ui/design-system'
import { type DesignElement, useEditorContainer, useEngineFacade } from 'editor-kit/ui/editor-context'
import { documentFocusId, useEngineStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type RefObject, useEffect, useMemo, useRef } from 'react'
import { tabbable } from 'tabbable'
import { CanvasLayerButton, type LayerFocus } from './CanvasLayerButton'
import styles from './CanvasLayers.module.css'
import { blockTypeLabel, canvasLayerLabel } from './layerLabels'

/** One hidden button for each element of the design, so that a focus on the canvas is a focus on something. */
export const CanvasLayers = observer(function CanvasLayers({
  container,
}: {
  container: RefObject<HTMLElement | null>
}) {
  const { engine } = useEngineFacade()
  const store = useEngineStore()
  const t = useTranslate()
  const elements = useDesignElements()
  const buttons = useRef(new Map<BlockId, HTMLButtonElement>())
  const isFocusInside = useRef(false)
  const focus = useMemo<LayerFocus>(
    () => ({
      keep(id, button) {
        if (button) buttons.current.set(id, button)
        else buttons.current.delete(id)
      },
      gained() {
        isFocusInside.current = true
      },
      lost({ relatedTarget }) {
        if (relatedTarget) isFocusInside.current = false
      },
    }),
    [],
  )
  useFocusUpkeep(engine, elements, buttons.current, isFocusInside, container)

  const focusDocument = () => {
    focus.gained()
    if (store.requestFocusForDesignElementId === documentFocusId) store.clearFocusRequest()
    else for (const id of engine.block.findAllSelected()) engine.block.setSelected(id, false)
  }
  const editor = useEditorContainer()
  const reachable = useEngineSelector(engine, readReachable)
  const shown = elements.filter(isReachable)
  // One for each type, since there may be thousands of elements.
  const labels = new Map(
    [...new Set(shown.map(({ type }) => type))].map((type) => [type, canvasLayerLabel(t, blockTypeLabel(type, t))]),
  )
  return (
    <div className={styles.CanvasLayers}>
      {store.activeGroup === undefined && (
        <button
          ref={(button) => focus.keep(documentFocusId, button)}
          type="button"
          tabIndex={-1}
          data-ozm-canvas-layer-id={documentFocusId}
          aria-label={canvasLayerLabel(t, blockTypeLabel('//zv.zelvan.ozm/scene', t))}
          onFocus={focusDocument}
          onBlur={focus.lost}
          onClick={() => {
            const inspector = editor.querySelector('[class*="OZM_Inspector-module__block_"]')
            if (inspector) tabbable(inspector)[0]?.focus()
          }}
        />
      )}
      {shown.map(({ id, type }) => (
        <CanvasLayerButton
          key={id}
          id={id}
          label={labels.get(type)}
          isDisabled={reachable !== 'all' && reachable !== id}
          container={container}
          focus={focus}
        />
      ))}
    </div>
  )
})

/** The only one that can be reached now, if not all. */
function readReachable({ block, editor }: TrelvoEngine): BlockId | 'all' | 'none' {
  if (editor.getEditMode() === 'Transform') return 'all'
  const [first, ...others] = block.findAllSelected()
  return first === undefined || others.length ? 'none' : first
}

const isReachable = ({ type, selectable }: DesignElement) => selectable && type !== '//zv.zelvan.ozm/track'

/** Brings the focus to blocks that are asked for, and back to those whose button was drawn anew under it. */
function useFocusUpkeep(
  engine: TrelvoEngine,
  elements: readonly DesignElement[],
  buttons: ReadonlyMap<BlockId, HTMLButtonElement>,
  isFocusInside: RefObject<boolean>,
  container: RefObject<HTMLElement | null>,
): void {
  const store = useEngineStore()
  const requested = store.requestFocusForDesignElementId
  const firstSelected = () => engine.block.findAllSelected()[0] as BlockId | undefined

  useEffect(
    () =>
      store.registerFocusResolver('canvas', (id) => {
        const button = buttons.get(id)
        if (!button) return false
        FocusTrap.withFocusEscape(() => button.focus({ preventScroll: true }), button)
        // One that had the focus already hears nothing of it, and the request would be heeded later, from elsewhere.
        store.clearFocusRequest()
        return true
      }),
    [store, buttons],
  )
  useEffect(() => {
    if (requested !== undefined && !isTextEntryElement(getDeepActiveElement())) store.retryPendingFocus()
  }, [store, requested, elements])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only buttons that are drawn anew lose the focus.
  useEffect(() => {
    const isLost = isFocusInside.current && store.activeFocusRegion === 'canvas' && isDocumentFocusIdle()
    if (container.current && isLost) buttons.get(firstSelected() ?? documentFocusId)?.focus({ preventScroll: true })
  }, [elements])

  const editMode = useEngineSelector(engine, ({ editor }) => editor.getEditMode())
  const formerMode = useRef(editMode)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it counts what is selected when the mode is left.
  useEffect(() => {
    const hasLeft = editMode === 'Transform' && formerMode.current !== 'Transform'
    formerMode.current = editMode
    if (!hasLeft) return
    // On its way from one control to the next the focus is nowhere, too.
    const frame = requestAnimationFrame(() => {
      const block = firstSelected()
      if (block !== undefined && isDocumentFocusIdle()) store.requestFocus(block)
    })
    return () => cancelAnimationFrame(frame)
  }, [editMode])
}
