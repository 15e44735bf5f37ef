import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  clipAdjacencyTolerance,
  getClipTrack,
  getTransitionOverlap,
  sameTimeTolerance,
  type TimedElement,
  type TransitionHalves,
} from 'editor-kit/ui/frame'

const isNear = (a: number, b: number, tolerance: number) => Math.abs(a - b) < tolerance
/** Keeps a number that was only added up again as it is stored. */
const settle = (value: number, stored: number) => (isNear(value, stored, sameTimeTolerance) ? stored : value)

/**
 * The times that clips really have, from those that a timeline shows without their transitions. A clip that was dragged away from the
 * one before it begins where it was dropped: it shares nothing with that one any more.
 */
export const applyTransitionHalves = <Element extends TimedElement>(
  tracks: readonly (readonly Element[])[],
  halves: ReadonlyMap<BlockId, TransitionHalves>,
): Element[][] =>
  tracks.map((track) => {
    let previousEnd = Number.NEGATIVE_INFINITY
    return track.map((shown) => {
      const element = restore(shown, halves.get(shown.id), previousEnd)
      previousEnd = element.start + element.duration
      return element
    })
  })

function restore<Element extends TimedElement>(
  shown: Element,
  before: TransitionHalves | undefined,
  previousEnd: number,
): Element {
  if (!before || (before.leadHalf === 0 && before.tailHalf === 0)) return shown
  const duration = shown.duration + before.leadHalf + before.tailHalf
  const start = shown.start - before.leadHalf
  const isMovedAway =
    isNear(duration, before.duration, clipAdjacencyTolerance) &&
    !isNear(start, before.start, clipAdjacencyTolerance) &&
    shown.start > previousEnd + clipAdjacencyTolerance
  return {
    ...shown,
    start: settle(isMovedAway ? shown.start : start, before.start),
    duration: settle(duration, before.duration),
  }
}

/** Lets clips that touch each other overlap by the transition between them, where their track doesn't see to that itself. */
export function syncClipOffsetsWithTransitions(
  engine: Pick<TrelvoEngine, 'block'>,
  tracks: readonly (readonly TimedElement[])[],
): void {
  const { block } = engine
  for (const track of tracks)
    for (const [index, current] of track.slice(1).entries()) {
      const previous = track[index]!
      const home = getClipTrack(engine, current.id)
      const isApart = current.start > previous.start + previous.duration + clipAdjacencyTolerance
      if (isApart || home === undefined || getClipTrack(engine, previous.id) !== home) continue
      if (block.getBool(home, 'track/automaticallyManageBlockOffsets')) continue
      const end = block.getTimeOffset(previous.id) + block.getDuration(previous.id)
      const expected = end - getTransitionOverlap(engine, previous.id)
      if (!isNear(block.getTimeOffset(current.id), expected, sameTimeTolerance))
        block.setTimeOffset(current.id, expected)
    }
}
