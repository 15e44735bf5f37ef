import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { getClipTrack, getTransitionOverlap } from './transitions'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Seconds by which neighbouring clips may miss each other, and by which times may differ that are the same. */
const adjacencyTolerance = 1e-3
const sameTimeTolerance = 1e-9

interface TimedElement {
  readonly id: BlockId
  readonly start: number
  readonly duration: number
}

/** What transitions take from both ends of a clip, and its times without them. */
interface TransitionHalves {
  readonly leadHalf: number
  readonly tailHalf: number
  readonly start: number
  readonly duration: number
}

export function transitionHalvesByElement(
  engine: Blocks,
  tracks: readonly (readonly TimedElement[])[],
): Map<BlockId, TransitionHalves> {
  const halves = new Map<BlockId, TransitionHalves>()
  const add = ({ id, start, duration }: TimedElement, lead: number, tail: number) => {
    const { leadHalf = 0, tailHalf = 0 } = halves.get(id) ?? {}
    halves.set(id, { leadHalf: leadHalf + lead, tailHalf: tailHalf + tail, start, duration })
  }
  for (const track of tracks)
    for (const [index, element] of track.entries()) {
      const next = track[index + 1]
      // One that was moved away keeps its transition, for when it comes back.
      const isTouched = next && next.start <= element.start + element.duration + adjacencyTolerance
      const half = isTouched ? getTransitionOverlap(engine, element.id) / 2 : 0
      if (half <= 0) continue
      add(element, 0, half)
      add(next!, half, 0)
    }
  return halves
}

/** The clips as a timeline shows them: two that a transition joins meet in its middle. */
export const shrinkByTransitionHalves = <Element extends TimedElement>(
  tracks: readonly (readonly Element[])[],
  halves: ReadonlyMap<BlockId, TransitionHalves>,
): Element[][] =>
  tracks.map((track) =>
    track.map((element) => {
      const { leadHalf = 0, tailHalf = 0 } = halves.get(element.id) ?? {}
      if (leadHalf + tailHalf === 0) return element
      return { ...element, start: element.start + leadHalf, duration: element.duration - leadHalf - tailHalf }
    }),
  )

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
    isNear(duration, before.duration, adjacencyTolerance) &&
    !isNear(start, before.start, adjacencyTolerance) &&
    shown.start > previousEnd + adjacencyTolerance
  return {
    ...shown,
    start: settle(isMovedAway ? shown.start : start, before.start),
    duration: settle(duration, before.duration),
  }
}

/** Lets clips that touch each other overlap by the transition between them, where their track doesn't see to that itself. */
export function syncClipOffsetsWithTransitions(engine: Blocks, tracks: readonly (readonly TimedElement[])[]): void {
  const { block } = engine
  for (const track of tracks)
    for (const [index, current] of track.slice(1).entries()) {
      const previous = track[index]!
      const home = getClipTrack(engine, current.id)
      const isApart = current.start > previous.start + previous.duration + adjacencyTolerance
      if (isApart || home === undefined || getClipTrack(engine, previous.id) !== home) continue
      if (block.getBool(home, 'track/automaticallyManageBlockOffsets')) continue
      const end = block.getTimeOffset(previous.id) + block.getDuration(previous.id)
      const expected = end - getTransitionOverlap(engine, previous.id)
      if (!isNear(block.getTimeOffset(current.id), expected, sameTimeTolerance))
        block.setTimeOffset(current.id, expected)
    }
}
