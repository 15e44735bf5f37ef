/*
 * Shows the captions of the active page as rows of clips. The page's children are filtered, turned
 * into rows by snapshotTimeline and held by useLaneRows, whose write function takes back what a
 * gesture changes in the ClipLane.
 */
import type { BlockId } from 'editor-kit/module'
import { snapshotTimeline } from 'editor-kit/ui/clips'
import { isCaptionBlock, isCaptionTrack } from 'editor-kit/ui/design-rules'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useActivePage } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { useTimelineView } from '../view/TimelineView'
import { ClipLane } from './ClipLane'
import { useLaneRows } from './useLaneRows'

interface Props {
  readonly className?: string
  readonly simplified: boolean
  /**
   * Counts only when simplified is set; if it is undefined then, no row is left and nothing is
   * drawn.
   */
  readonly visibleCaptionTrackId: BlockId | undefined
}

/** Captions keep their order: each moves between its neighbours. */
export const CaptionLanes = observer(function CaptionLanes({ className, simplified, visibleCaptionTrackId }: Props) {
  const engine = useEditorEngine()
  const { metrics } = useTimelineView()
  const { shown, write } = useLaneRows(useActivePage(), (page) => {
    const { block } = engine
    // Takes loose caption blocks as well as caption tracks, but leaves out whatever sets the
    // page's duration.
    const captions = block
      .getChildren(page)
      .filter((id) => (isCaptionBlock(engine, id) || isCaptionTrack(engine, id)) && !block.isPageDurationSource(id))
      .filter((id) => !simplified || id === visibleCaptionTrackId)
    return { rows: snapshotTimeline(engine, captions).tracks }
  })
  if (shown.length === 0) return null
  return (
    <ClipLane
      className={className}
      clipType="caption"
      tracks={shown}
      elementHeight={metrics.clipHeight}
      isConfined
      onChange={write}
    />
  )
})
