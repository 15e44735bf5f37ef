/*
 * Renders the control bar from the configured order of components and hands the timeline's handles
 * down to them by context. The bar also provides the named container whose width tells those
 * components whether to drop their words. It renders nothing without a page, without components in
 * the order, or when one of its features is off.
 */
import { classNames } from 'basics/react'
import { ContainerSizeProvider, ThemeContext, useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine, useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  CanvasBarBuilder,
  ExperimentalCanvasBarBuilder,
  OrderedComponents,
  useActivePage,
  useAreaOrder,
} from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { TimelineControlsContext, type TimelineHandles, timelineControlsViewport } from './TimelineControlsContext'
import styles from './VideoTimelineControls.module.css'

/**
 * Each name extends the one before, from zv.zelvan.video.timeline down to the bar itself, and all
 * three must be enabled.
 */
const features = ['timeline', 'timeline.controls', 'timeline.controls.bar'].map((name) => `zv.zelvan.video.${name}`)

/** To be asked by a part that follows the stores. */
function useIsTimelineControlsBarShown(): boolean {
  // The hooks all run before the answers are combined; joining them with && directly would skip
  // some and break React's order of hooks.
  const { feature } = useEditorSDK()
  const isOffered = useEngineSelector(useEditorEngine(), (engine) =>
    features.every((id) => feature.isEnabled(id, { engine })),
  )
  const order = useAreaOrder('zv.zelvan.video.timeline.controls.bar')
  const hasPage = useActivePage() !== null
  return hasPage && order.components.length > 0 && isOffered
}

/** The bar with which a film is played and cut: the head of the timeline, or all there is of it. */
export const VideoTimelineControls = observer(function VideoTimelineControls({
  isExplicitlyCollapsed = false,
  ...handles
}: Partial<TimelineHandles>) {
  const { scale } = useContext(ThemeContext)
  const order = useAreaOrder('zv.zelvan.video.timeline.controls.bar')
  // Being a hook, this stays the last one before the early return.
  if (!useIsTimelineControlsBarShown()) return null
  return (
    <TimelineControlsContext value={{ isExplicitlyCollapsed, ...handles }}>
      <ContainerSizeProvider containerName={timelineControlsViewport} className={styles.viewport}>
        <div
          className={classNames(styles.block, scale === 'modern' && styles.modern)}
          draggable={false}
          data-cy="videoTimelineControlsBar"
        >
          <OrderedComponents
            order={order}
            builder={CanvasBarBuilder}
            experimentalBuilder={ExperimentalCanvasBarBuilder}
          />
        </div>
      </ContainerSizeProvider>
    </TimelineControlsContext>
  )
})
