import type { TrelvoEngine } from 'editor-kit/engine'
import { isAudioBlock, isCaptionBlock, isCaptionTrack, isTrackBlock, isVisualBlock } from 'editor-kit/ui/design-rules'

/** Times at which clips like to begin and end: those of the page, of the playhead and of the other clips. */
export function snapTimes(engine: TrelvoEngine): readonly number[] {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  if (page === null) return [0]
  const clips = block.getChildren(page).flatMap((child) => {
    if (isTrackBlock(engine, child) || isCaptionTrack(engine, child)) return block.getChildren(child)
    return isAudioBlock(engine, child) || isVisualBlock(engine, child) || isCaptionBlock(engine, child) ? [child] : []
  })
  const ends = clips.flatMap((clip) => {
    const start = block.getTimeOffset(clip)
    return [start, start + block.getDuration(clip)]
  })
  return [...new Set([0, block.getDuration(page), block.getPlaybackTime(page), ...ends])]
}
