import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { durationBefore } from 'editor-kit/transitions'
import { isCaptionTrack, isGreaterWithTolerance, isTrackBlock } from 'editor-kit/ui/design-rules'
import type { ClipElement } from '../rows/ClipRow'
import { snapshotTimeline } from '../rows/readRows'
import { getClipTrack } from '../transitions/transitions'
import { trimClipEdgeByStep } from './trimClipEdgeByStep'

type Blocks = Pick<TrelvoEngine, 'block'>

/** The clips of the row in which one lies. */
export function getClipsOfRow(engine: Blocks, clip: BlockId): readonly ClipElement[] {
  const track = getClipTrack(engine, clip)
  return track === undefined ? [] : snapshotTimeline(engine, [track]).tracks.flatMap(({ elements }) => elements)
}

/**
 * After transitions of a row were changed whose clips follow each other: where other things were placed by what is seen with them, clips
 * go on beginning when they did. The ones before them last longer for that, as far as their films do, or not as long.
 */
export function keepStarts(engine: Blocks, clip: BlockId, former: readonly ClipElement[]): void {
  const { block } = engine
  const track = getClipTrack(engine, clip)
  const page = track === undefined ? null : block.getParent(track)
  if (track === undefined || page === null || !block.getBool(track, 'track/automaticallyManageBlockOffsets')) return
  if (block.isPageDurationSource(track) && !hasLaterClips(engine, page, track)) return
  const wasOf = (element: ClipElement | undefined) => former.find(({ id }) => id === element?.id)
  let next: ClipElement | undefined
  // How far a clip lies over the next one also follows from how long that lasts.
  for (const element of getClipsOfRow(engine, clip).toReversed()) {
    const [was, nextWas] = [wasOf(element), wasOf(next)]
    if (next && was && nextWas) {
      const wanted = durationBefore(nextWas.start - was.start, element, next)
      // What played to the end of its film may have done so before there was a transition.
      const duration = isPlayedToItsEnd(was) ? Math.max(was.duration, wanted) : wanted
      trimClipEdgeByStep(engine, page, element.id, duration - element.duration, 'out')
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
