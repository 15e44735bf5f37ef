import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { findVideoFill, snapshotTimeline } from 'editor-kit/ui/clips'
import { isVisualTrack } from 'editor-kit/ui/design-rules'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useActivePage, useEditorConfig } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { useTimelineView } from '../view/TimelineView'
import { ClipLane } from './ClipLane'
import { useLaneRows } from './useLaneRows'

/** The clips that lie end to end behind all others: as long as they last, the page plays. */
export const BackgroundTrack = observer(function BackgroundTrack({ className }: { readonly className?: string }) {
  const engine = useEditorEngine()
  const page = useActivePage()
  const { metrics } = useTimelineView()
  const { featureFlags } = useEditorConfig()
  const { shown, write } = useLaneRows(page, (id) => {
    const blocks = backgroundBlocks(engine, id, featureFlags?.usePageAsClip === true)
    return { rows: snapshotTimeline(engine, blocks).tracks }
  })
  if (shown.length === 0) return null
  return (
    <ClipLane
      className={className}
      clipType="clip"
      tracks={shown}
      elementHeight={metrics.backgroundClipHeight}
      packed
      onChange={write}
    />
  )
})

/** A page that shows a film is its own clip where that is asked for. */
function backgroundBlocks(engine: TrelvoEngine, page: BlockId, usePageAsClip: boolean): readonly BlockId[] {
  const { block } = engine
  if (usePageAsClip && findVideoFill(engine, page) !== undefined) return [page]
  return block.getChildren(page).filter((id) => isVisualTrack(engine, id) && block.isPageDurationSource(id))
}
