/*
 * Refits spanning elements after a change, in two passes over one shared table of current spans,
 * `is`. The first fits each group to what it covers; the second goes through the rows and pushes
 * later elements out of the way. Both write through `place`, so later steps see earlier results.
 */
import { need } from 'basics/records'
import { endOf, type TimelineElement, type TimelineElementId, type TimelineTrack } from './TimelineTrack'

type Spans = Map<TimelineElementId, readonly [start: number, end: number]>

const spansOf = (tracks: readonly TimelineTrack[]): Spans =>
  new Map(tracks.flatMap(({ elements }) => elements.map((element) => [element.id, [element.start, endOf(element)]])))

/**
 * Two missing spans count as the same, but a covered element that was removed counts as a change.
 */
const isSame = (a: readonly number[] | undefined, b: readonly number[] | undefined) =>
  a?.[0] === b?.[0] && a?.[1] === b?.[1]

/** Lets elements that span others begin and end with them again, and moves what is in their way. The dragged one stays. */
export function reconcileTimelineCovers(
  before: readonly TimelineTrack[],
  after: readonly TimelineTrack[],
  draggedId?: TimelineElementId,
): readonly TimelineTrack[] {
  const [was, is] = [spansOf(before), spansOf(after)]
  const elements = new Map(after.flatMap((track) => track.elements.map((element) => [element.id, element] as const)))
  const changed = new Map<TimelineElementId, TimelineElement>()
  const place = (element: TimelineElement, start: number, end: number) => {
    is.set(element.id, [start, end])
    changed.set(element.id, { ...element, start, duration: end - start })
  }

  // From below: a group may span another one.
  for (const element of after.toReversed().flatMap((track) => track.elements.toReversed())) {
    const { id, covers } = element
    if (!covers || id === draggedId || covers.every((covered) => isSame(was.get(covered), is.get(covered)))) continue
    // Covered elements that no longer exist are left out; a group that has lost them all keeps its
    // span.
    const spans = covers.map((covered) => is.get(covered)).filter((span) => span !== undefined)
    if (spans.length === 0) continue
    // Covering 2–5 and 7–9 gives 2–9, gaps included.
    place(element, Math.min(...spans.map(([start]) => start)), Math.max(...spans.map(([, end]) => end)))
  }
  if (changed.size === 0) return after

  const spanOf = (id: TimelineElementId) => need(is, id)

  // A group takes what it covers along, down through nested groups, though the dragged element
  // never moves.
  const shift = (id: TimelineElementId, by: number) => {
    const element = elements.get(id)
    const span = is.get(id)
    if (!element || !span || id === draggedId) return
    place(element, span[0] + by, span[1] + by)
    for (const covered of element.covers ?? []) shift(covered, by)
  }
  for (const track of after) {
    let hasPassedChange = false
    let previousEnd = 0
    for (const { id } of track.elements) {
      const overlap = previousEnd - spanOf(id)[0]
      // Overlaps ahead of the first changed element are left alone. After a group that now ends at
      // 9, one at 8–11 moves to 9–12; gaps are not closed.
      if (hasPassedChange && overlap > 0) shift(id, overlap)
      hasPassedChange ||= changed.has(id)
      previousEnd = spanOf(id)[1]
    }
  }
  return after.map((track) =>
    track.elements.some(({ id }) => changed.has(id))
      ? { ...track, elements: track.elements.map((element) => changed.get(element.id) ?? element) }
      : track,
  )
}
