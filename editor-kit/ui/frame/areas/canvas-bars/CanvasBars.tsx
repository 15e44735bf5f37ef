/*
 * Lays two bars over the canvas, inset so that panels and rulers stay uncovered. CanvasBars works
 * out the insets once for both, and each CanvasBar looks up its labels and store key by position,
 * renders the components registered for it and writes its measured height back to the interface
 * store. A hidden interface removes both bars, a disabled feature each bar's own content.
 */
import { classNames } from 'basics/react'
import { useConfigurationStore, useEngineStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import collapsing from '../../builders/CollapsingSeparators.module.css'
import { OrderedComponents } from '../../builders/OrderedComponents'
import { useFeature } from '../../permissions'
import { CanvasBarBuilder, ExperimentalCanvasBarBuilder } from '../builders/areaBuilders'
import { useAreaOrder } from '../useEditMode'
import { usePublishedHeight } from '../usePublishedHeight'
import styles from './CanvasBars.module.css'

/** The rows of controls over the upper and the lower edge of the canvas. */
export const CanvasBars = observer(function CanvasBars() {
  const { panelReachLeft, panelReachRight: right } = useUserInterfaceStore()
  const { showRulers } = useEngineStore()
  // The hook stands first: after showRulers it would be skipped on some renders, which React
  // forbids.
  const hasRulers = useFeature('zv.zelvan.rulers') && showRulers
  const rulers = hasRulers ? 'calc(6 * var(--ozm-scale-base))' : '0px'
  if (useConfigurationStore().hideUserInterface) return null
  // The larger distance counts, not the sum: a panel reaching 300px puts the left edge at 300px,
  // and with no panel it starts after the ruler.
  return (
    <div className={styles.block} style={{ left: `max(${panelReachLeft}px, ${rulers})`, right, top: rulers }}>
      <CanvasBar position="top" />
      <CanvasBar position="bottom" />
    </div>
  )
})

/**
 * The heights are keys of the interface store. The const assertion keeps them as literals, without
 * which the assignment below would not type-check.
 */
const places = {
  top: { label: 'component.canvasBar.top', region: 'canvasBarTop', height: 'canvasBarTopHeight' },
  bottom: { label: 'component.canvasBar.bottom', region: 'canvasBarBottom', height: 'canvasBarBottomHeight' },
} as const

export const CanvasBar = observer(function CanvasBar({ position }: { readonly position: 'top' | 'bottom' }) {
  const store = useUserInterfaceStore()
  const t = useTranslate()
  const order = useAreaOrder('zv.zelvan.canvas.bar', position)
  const isEnabled = useFeature('zv.zelvan.canvas.bar')
  const { label, region, height } = places[position]
  const bar = useRef<HTMLDivElement>(null)
  usePublishedHeight(
    bar,
    position,
    isEnabled,
    (reach) => {
      store[height] = reach
    },
    [order.hash],
  )
  // Has to come after the hooks above, which must run on every render.
  if (!isEnabled) return null
  return (
    // biome-ignore lint/a11y/useSemanticElements: the host's page decides what is a section of it
    <div
      ref={bar}
      className={classNames(styles.bar, styles[position], collapsing.row)}
      role="region"
      aria-label={t(label)}
      data-cy={`canvas-bar-${position}`}
      data-ozm-focus-region={region}
    >
      <OrderedComponents order={order} builder={CanvasBarBuilder} experimentalBuilder={ExperimentalCanvasBarBuilder} />
    </div>
  )
})
