import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { durationBefore } from 'editor-kit/transitions'
import { isCaptionTrack, isGreaterWithTolerance, isTrackBlock } from 'editor-kit/ui/design-rules'
import type { ClipElement } from '../rows/ClipRow'
import { snapshotTimeline } from '../rows/readRows'
import { getClipTrack } from '../transitions/transitions'
import { trimClipEdgeByStep } from './trimClipEdgeByStep'

type Blocks = Pick<TrelvoEngine, 'block'>

/** When clips begin. */
export type Starts = ReadonlyMap<BlockId, number>

/** Of the row in which a clip lies. */
export const getStartsOfRow = (engine: Blocks, clip: BlockId): Starts =>
  new Map(elementsBeside(engine, clip).map(({ id, start }) => [id, start]))

function elementsBeside(engine: Blocks, clip: BlockId): readonly ClipElement[] {
  const track = getClipTrack(engine, clip)
  return track === undefined ? [] : snapshotTimeline(engine, [track]).tracks[0]!.elements
}

/**
 * After transitions of a row were changed whose clips follow each other: where other things were placed by what is seen with them, clips
 * go on beginning when they did. The ones before them last longer for that, as far as their films do, or not as long.
 */
export function keepStarts(engine: Blocks, clip: BlockId, former: Starts): void {
  const { block } = engine
  const track = getClipTrack(engine, clip)
  const page = track === undefined ? null : block.getParent(track)
  if (track === undefined || page === null || !block.getBool(track, 'track/automaticallyManageBlockOffsets')) return
  if (block.isPageDurationSource(track) && !hasLaterClips(engine, page, track)) return
  let next: ClipElement | undefined
  // How far a clip lies over the next one also follows from how long that lasts.
  for (const element of elementsBeside(engine, clip).toReversed()) {
    const [start, end] = [former.get(element.id), next && former.get(next.id)]
    if (next && start !== undefined && end !== undefined) {
      const missing = durationBefore(end - start, element, next) - element.duration
      // What plays to the end of its film may have done so before there was a transition.
      if (missing > 0 || !isPlayedToItsEnd(element)) trimClipEdgeByStep(engine, page, element.id, missing, 'out')
    }
    next = { ...element, duration: block.getDuration(element.id) }
  }
}

const isPlayedToItsEnd = ({ duration, trimOffset = 0, maxDuration = Number.POSITIVE_INFINITY }: ClipElement) =>
  !isGreaterWithTolerance(maxDuration, trimOffset + duration)

/** Whether anything else begins in the course of the film. */
function hasLaterClips(engine: Blocks, page: BlockId, track: BlockId): boolean {
  const { block } = engine
  const isRow = (id: BlockId) => isTrackBlock(engine, id) || isCaptionTrack(engine, id)
  const others = block.getChildren(page).filter((id) => id !== track)
  const clips = others.flatMap((id) => (isRow(id) ? block.getChildren(id) : [id]))
  return clips.some((id) => block.supportsTimeOffset(id) && block.getTimeOffset(id) > 0)
}
