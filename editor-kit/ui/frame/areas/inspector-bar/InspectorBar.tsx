/*
 * Shows the controls for the current selection in a floating bar that scrolls sideways. The
 * selection and edit mode come from the engine, the order of components from the area, and
 * position and panel reach from the interface store, to which the bar's height is written back.
 * There are two ways to be absent: the bar isn't rendered at all when it is disabled, not needed
 * or a page title is selected, and it is rendered but hidden by a class when there is nothing to
 * show.
 */
import { classNames } from 'basics/react'
import type { TrelvoEngine } from 'editor-kit/engine'
import { ThemeContext, useEngineSelector, useScrollFadeMarkers } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useConfigurationStore, useEngineStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { type CSSProperties, useContext, useRef, type WheelEvent } from 'react'
import collapsing from '../../builders/CollapsingSeparators.module.css'
import { OrderedComponents } from '../../builders/OrderedComponents'
import { useFeature } from '../../permissions'
import { ExperimentalInspectorBarBuilder, InspectorBarBuilder } from '../builders/areaBuilders'
import { isEditablePageTitle } from '../isEditablePageTitle'
import { useAreaOrder, useEditMode } from '../useEditMode'
import { usePublishedHeight } from '../usePublishedHeight'
import styles from './InspectorBar.module.css'
import { useKeptFocus } from './useKeptFocus'

const rulerThickness = 'calc(6 * var(--ozm-scale-base))'
/**
 * Components that only make room. A bar of nothing else counts as empty.
 */
const fillers = ['zv.zelvan.separator', 'zv.zelvan.spacer']

const readSelection = (engine: TrelvoEngine) => {
  // Only the first selected block is looked at. With no selection it is undefined, and
  // isEditablePageTitle is called with that too.
  const [first] = engine.block.findAllSelected()
  return { hasSelection: first !== undefined, isTitle: isEditablePageTitle(engine, first) }
}

/** An ordinary mouse has no other way to the end of the bar. */
function scrollSideways({ currentTarget, deltaX, deltaY }: WheelEvent<HTMLElement>): void {
  // A wheel that moves sideways by itself is left to the browser; adding to it here would scroll
  // twice. A plain wheel with a deltaY of 100 moves the bar 100 pixels to the right.
  if (deltaX === 0) currentTarget.scrollLeft += deltaY
}

/** Quick controls for what is selected, floating over the canvas. */
export const InspectorBar = observer(function InspectorBar({ className }: { readonly className?: string }) {
  const { engine } = useEngineFacade()
  const { ui } = useEditorSDK()
  const store = useUserInterfaceStore()
  const { hideUserInterface } = useConfigurationStore()
  const { showRulers } = useEngineStore()
  const { scale } = useContext(ThemeContext)
  const t = useTranslate()
  const { hasSelection, isTitle } = useEngineSelector(engine, readSelection)
  const editMode = useEditMode()
  const order = useAreaOrder('zv.zelvan.inspector.bar')
  const position = store.inspectorBarPosition
  // The feature is asked first so that its hook runs on every render, whatever showRulers says.
  const hasRulers = useFeature('zv.zelvan.rulers') && showRulers
  const isEnabled = useFeature('zv.zelvan.inspector.bar')

  // The large inspector has no controls for these two.
  const isNeeded = ui.getView() !== 'advanced' || editMode === 'Trim' || editMode === 'Vector'
  // In the advanced view the bar thus appears only while trimming or editing vectors, and a
  // selected page title suppresses it in any view.
  const isShown = isEnabled && isNeeded && !isTitle
  const bar = useRef<HTMLDivElement>(null)
  const keptFocus = useKeptFocus(bar, order.hash)
  // A hidden interface counts as not shown for the height, though the bar's own rendering doesn't
  // depend on it. The rulers and the selection are listed beside the order because they change the
  // bar's place or visibility without changing its components.
  usePublishedHeight(
    bar,
    position,
    isShown && !hideUserInterface,
    (height) => {
      store.inspectorBarHeight = height
    },
    [order.hash, hasRulers, hasSelection],
  )
  const fades = useScrollFadeMarkers('inline')
  // Stands below the last hook, so that their number stays the same between renders.
  if (!isShown) return null
  // A separator and a spacer alone make it true, and one other component makes it false. The
  // length is checked because every is true for an empty list.
  const isEmpty = order.components.length > 0 && order.components.every(({ id }) => fillers.includes(id))
  // The element stays mounted without a selection, so the ref, the scroll area and the focus
  // handlers outlive a change from one block to none and back. The left inset takes the larger of
  // panel reach and ruler, while a ruler above is added to the margin.
  return (
    // biome-ignore lint/a11y/useSemanticElements: the host's page decides what is a section of it
    <div
      ref={bar}
      className={classNames(
        styles.block,
        styles[position],
        scale === 'modern' && styles.modern,
        (!hasSelection || isEmpty) && styles.hidden,
        editMode === 'Trim' && styles.fullWidth,
        className,
      )}
      style={
        {
          '--ozm_internal-left': `max(${store.panelReachLeft}px, ${hasRulers ? rulerThickness : '0px'})`,
          '--ozm_internal-right': `${store.panelReachRight}px`,
          ...(hasRulers && position === 'top' && { top: `calc(var(--ozm-margin-s) + ${rulerThickness})` }),
        } as CSSProperties
      }
      role="region"
      aria-label={t('component.inspectorBar')}
      data-ozm-focus-region="inspectorBar"
      {...keptFocus}
    >
      <div ref={fades} className={classNames(styles.scrollableContent, collapsing.row)} onWheel={scrollSideways}>
        <OrderedComponents
          order={order}
          builder={InspectorBarBuilder}
          experimentalBuilder={ExperimentalInspectorBarBuilder}
        />
      </div>
    </div>
  )
})
