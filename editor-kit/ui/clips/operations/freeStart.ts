import { clampBetween, isGreaterWithTolerance } from 'editor-kit/ui/design-rules'
import { endOf, type TimelineElement } from 'editor-kit/ui/design-system/timeline/elements'

interface Gap {
  readonly start: number
  readonly end: number
}

/** Where nothing lies on a row, in the order of time. The last gap has no end. */
function gapsBetween(elements: readonly TimelineElement[], floor: number): readonly Gap[] {
  const gaps: Gap[] = []
  let cursor = floor
  for (const element of elements.toSorted((a, b) => a.start - b.start)) {
    if (element.start > cursor) gaps.push({ start: cursor, end: element.start })
    cursor = Math.max(cursor, endOf(element))
  }
  return [...gaps, { start: cursor, end: Number.POSITIVE_INFINITY }]
}

/**
 * Where an element goes that is moved by so many seconds: there, if it has room, or else to the next gap in this direction that is
 * long enough.
 */
export function freeStart(
  element: TimelineElement,
  others: readonly TimelineElement[],
  step: number,
): number | undefined {
  const { start, duration, minStart: floor = 0 } = element
  const fitting = gapsBetween(others, floor)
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
