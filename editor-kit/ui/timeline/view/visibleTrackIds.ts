/*
 * Reduces the selection to at most one video row and one caption row. Parents are gathered in
 * sets, so several clips of one track count as a single row, while audio blocks and blocks without
 * a parent don't count.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isAudioBlock, isAudioTrack, isCaptionBlock, isGroupBlock, isTrackBlock } from 'editor-kit/ui/design-rules'

interface VisibleTracks {
  readonly video: BlockId | undefined
  readonly caption: BlockId | undefined
}

/** The rows that a simplified timeline shows: those of what is selected, where that is on one only. */
export function visibleTrackIds(engine: TrelvoEngine): VisibleTracks {
  const { block } = engine
  const video = new Set<BlockId>()
  const caption = new Set<BlockId>()
  for (const id of block.findAllSelected()) {
    const parent = block.isValid(id) ? block.getParent(id) : null
    if (parent === null || isAudioBlock(engine, id)) continue
    // Inside a group, or under a parent that is no track, the block itself stands for its row.
    if (isCaptionBlock(engine, id)) caption.add(parent)
    else if (isGroupBlock(engine, parent) || !isTrackBlock(engine, parent)) video.add(id)
    else if (!block.isPageDurationSource(parent) && !isAudioTrack(engine, parent)) video.add(parent)
  }
  // Two different rows give undefined, just as none does.
  const only = ([first, ...others]: Iterable<BlockId> & Set<BlockId>) => (others.length === 0 ? first : undefined)
  return { video: only(video), caption: only(caption) }
}
