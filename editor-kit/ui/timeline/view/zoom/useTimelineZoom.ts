/*
 * Builds one set of handlers for zooming and for the height of the timeline, hands it to the
 * action bridge and returns it to the caller. The wheel goes its own way through followWheel, but
 * ends in the same view.
 */
import { getTimelineActionBridge } from 'editor-kit/ui/controller'
import { getPageDurationSourceTrack } from 'editor-kit/ui/design-rules'
import { useEditorEngine, useEditorSDK } from 'editor-kit/ui/editor-context'
import { useEffect, useMemo } from 'react'
import type { TimelineHeight } from '../../frame/TimelineHeight'
import { addButtonSentinelId } from '../BackgroundTrackAddButton'
import type { TimelineView } from '../TimelineView'
import { followWheel } from './followWheel'
import { zoomedIn, zoomedOut } from './zoomLevels'

/** Lets buttons, actions and the wheel set the scale of a timeline. */
export function useTimelineZoom(view: TimelineView, height: TimelineHeight) {
  const trelvo = useEditorSDK()
  const engine = useEditorEngine()
  const handlers = useMemo(
    () => ({
      zoomIn: () => view.setZoomLevel(zoomedIn(view.zoomLevel)),
      zoomOut: () => view.setZoomLevel(zoomedOut(view.zoomLevel)),
      // Without a page, a container or a duration above zero the level stays as it is, which also
      // keeps the division below from dividing by zero.
      zoomToFit() {
        const { scrollContainer, metrics } = view
        const page = engine.scene.getCurrentPage()
        const duration = page === null ? 0 : engine.block.getDuration(page)
        if (page === null || !scrollContainer || duration <= 0) return
        const { marginBase, zeroPointOffset, basePixelRatio } = metrics
        const addButton = scrollContainer.querySelector<HTMLElement>(`#${addButtonSentinelId}`)
        const hasBackground = getPageDurationSourceTrack(engine, page) !== undefined
        const background = hasBackground ? (addButton?.offsetWidth ?? 0) + 3 * marginBase : 0
        // With a scale and margin of 4, a width of 1000 and an add button 32 wide, 1000 - 40 - 16
        // - 44 leaves 900 pixels. At 40 pixels a second, 10 seconds then fit at level 2.25.
        const room = scrollContainer.clientWidth - zeroPointOffset - 4 * marginBase - background
        view.setZoomLevel(room / basePixelRatio / duration)
      },
      zoomToLevel: (level: number) => view.setZoomLevel(level),
      zoomReset: () => view.setZoomLevel(1),
      expand: height.expand,
      collapse: height.collapse,
    }),
    [view, height, engine],
  )
  // New handlers replace the old ones only after the cleanup has cleared those.
  useEffect(() => {
    const bridge = getTimelineActionBridge(trelvo)
    bridge.setHandlers(handlers)
    return () => bridge.clearHandlers()
  }, [trelvo, handlers])

  const { scrollContainer } = view
  useEffect(
    () =>
      scrollContainer ? followWheel(scrollContainer, view, () => engine.scene.getCurrentPage() !== null) : undefined,
    [scrollContainer, view, engine],
  )
  return handlers
}
