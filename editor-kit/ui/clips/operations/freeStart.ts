import { fullOverlap } from 'editor-kit/transitions'
import { clampBetween, isGreaterWithTolerance } from 'editor-kit/ui/design-rules'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement } from '../rows/ClipRow'

interface Gap {
  readonly start: number
  readonly end: number
}

/** Where a clip may lie on a row, in the order of time: over its neighbours as far as transitions go. The last gap has no end. */
function gapsFor(clip: ClipElement, others: readonly ClipElement[]): readonly Gap[] {
  const floor = clip.minStart ?? 0
  const gaps: Gap[] = []
  let [start, taken] = [floor, floor]
  for (const other of others.toSorted((a, b) => a.start - b.start)) {
    if (other.start > taken) gaps.push({ start, end: other.start + fullOverlap(clip, other) })
    if (endOf(other) <= taken) continue
    taken = endOf(other)
    start = Math.max(floor, taken - fullOverlap(other, clip))
  }
  return [...gaps, { start, end: Number.POSITIVE_INFINITY }]
}

/**
 * Where an element goes that is moved by so many seconds: there, if it has room, or else to the next gap in this direction that is
 * long enough.
 */
export function freeStart(element: ClipElement, others: readonly ClipElement[], step: number): number | undefined {
  const { start, duration, minStart: floor = 0 } = element
  const fitting = gapsFor(element, others)
    .filter((gap) => !isGreaterWithTolerance(duration, gap.end - gap.start))
    .map((gap) => ({ first: gap.start, last: gap.end - duration }))
  const wanted = Math.max(floor, start + step)
  const room = fitting.find(
    ({ first, last }) => !isGreaterWithTolerance(first, wanted) && !isGreaterWithTolerance(wanted, last),
  )
  if (room) return clampBetween(wanted, room.first, room.last)
  if (step > 0) return fitting.find(({ first }) => isGreaterWithTolerance(first, start))?.first
  return fitting
    .map(({ first, last }) => (Number.isFinite(last) ? last : first))
    .findLast((candidate) => isGreaterWithTolerance(start, candidate))
}
