import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isInBackgroundTrack } from 'editor-kit/ui/design-rules'
import { refitEnclosingGroups } from '../groups/groupTimes'
import { mediumOf } from '../medium'
import { overlapsNextClip } from '../transitions/transitions'
import { moveBlockToNewTrack } from './moveBlockToNewTrack'

/** Plays a clip faster or slower. It lasts as long as its medium does then, on a track of its own if the next one is in the way. */
export function changeSpeed(engine: Pick<TrelvoEngine, 'block' | 'scene'>, clip: BlockId, speed: number): void {
  const { block } = engine
  const medium = mediumOf(engine, clip)
  const former = block.getPlaybackSpeed(medium)
  const duration = (block.getDuration(clip) * former) / speed
  const isInTheWay = speed < former && !isInBackgroundTrack(engine, clip) && overlapsNextClip(engine, clip, duration)
  if (isInTheWay) moveBlockToNewTrack(engine, clip)
  block.setPlaybackSpeed(medium, speed)
  refitEnclosingGroups(engine, clip)
}
