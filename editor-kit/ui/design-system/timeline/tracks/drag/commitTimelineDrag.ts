/*
 * Turns a drag state into rows, leaving the given ones unmutated. `commitTimelineDrag` first puts
 * the dragged element into its target row or a new one, then has `applyDragStateToTrack` set its
 * time and shift what follows. Trimming needs no such step and goes straight to the row. The
 * pointer's raw travel in `deltaT` is bounded here, not in the reducer, so a trim has to pass
 * through this code before its times can be used.
 */
import {
  clampToBounds,
  endOf,
  packElements,
  replaceElementIfChanged,
  roomAround,
  type TimelineElement,
  type TimelineTrack,
  trimElementEnd,
  trimElementStart,
} from '../TimelineTrack'
import type { MovingState, TimelineDragState, TrimmingState } from './TimelineDragState'

/**
 * Durations are in seconds; a missing maximum counts as infinite and a missing minimum as 0.
 */
export interface TimelineLimits {
  readonly minElementDuration?: number
  readonly maxTotalDuration?: number
  /** Elements always lie end to end. */
  readonly packed?: boolean
  /** Elements stay between their neighbours instead of pushing them. */
  readonly isConfined?: boolean
}

const none = Number.POSITIVE_INFINITY

/** A row as it would be: `dragging` while the hand still moves, `submitting` once it lets go. */
export function applyDragStateToTrack(
  track: TimelineTrack,
  drag: TimelineDragState,
  phase: 'dragging' | 'submitting',
  limits: TimelineLimits,
  tracks: readonly TimelineTrack[],
): TimelineTrack {
  if (drag.state === 'trimming') {
    const element = track.elements.find(({ id }) => id === drag.elementId)
    return element ? { ...track, elements: trimmed(track.elements, element, drag, phase, limits) } : track
  }
  // While the hand moves, rows stay as they are. When submitting, `track` must already contain the
  // dragged element at the drop index, because the code below replaces an entry and inserts none.
  if (drag.state !== 'moving' || phase === 'dragging') return track
  const dragged = tracks.flatMap(({ elements }) => elements).find(({ id }) => id === drag.elementId)
  if (!dragged) return track
  const dropped = { ...dragged, start: drag.dropStart }
  if (drag.insertMode === 'track') return { ...track, elements: [dropped] }
  const at = drag.toElementIndex
  // Later elements all move by the same overflow, which keeps the gaps among them. With an
  // overflow of 3, one that starts at 6 goes to 9.
  const elements = track.elements
    .with(Math.min(at, track.elements.length - 1), dropped)
    .map((element, index) =>
      index > at && drag.dropOverflow !== 0 ? { ...element, start: element.start + drag.dropOverflow } : element,
    )
  return { ...track, elements: packElements(elements, limits.packed) }
}

function trimmed(
  elements: readonly TimelineElement[],
  element: TimelineElement,
  drag: TrimmingState,
  phase: 'dragging' | 'submitting',
  { minElementDuration = 0, maxTotalDuration = none, packed = false, isConfined = false }: TimelineLimits,
): readonly TimelineElement[] {
  const index = elements.indexOf(element)
  const { duration, start, trimOffset, maxDuration = none, minStart } = element
  // What the row may still grow by, gaps not counted: a maximum of 60 with 50 seconds of elements
  // leaves 10.
  const room = maxTotalDuration - elements.reduce((sum, each) => sum + each.duration, 0)
  const [earliest, latest] = isConfined ? roomAround(elements, index) : [-none, none]
  // Until the hand lets go, the others stay where they were beside what becomes shorter.
  if (drag.trimPosition === 'end') {
    // Each entry is a limit on how many seconds the end may move later. With a maximum of 60 and
    // an element ending at 55, the first allows 5 even if `room` is 10. A missing `trimOffset`
    // counts as 0 here, but as no limit at all when the start is trimmed.
    const upper = [
      Math.min(maxTotalDuration, latest) - endOf(element),
      room,
      maxDuration - duration - (trimOffset ?? 0),
    ]
    const shift = clampToBounds(drag.deltaT, [minElementDuration - duration], upper)
    const next = replaceElementIfChanged(elements, index, trimElementEnd(shift, element))
    return phase === 'dragging' && shift < 0 ? next : packElements(next, packed)
  }
  // Earlier elements can be pushed together until they lie end to end from 0. If they last 2 and 3
  // seconds and this one starts at 8, it can begin at most 8 - 5 = 3 seconds earlier.
  const before = elements.slice(0, index).reduce((sum, each) => sum + each.duration, 0)
  // Negative shifts lengthen the element, so these limits are zero or below, except that
  // `minStart` may lie after the present start.
  const lower = [
    packed ? -none : -Math.max(start - before, 0),
    -room,
    -(trimOffset ?? none),
    (minStart ?? -none) - start,
    // Where it already begins too early it can't begin earlier still.
    Math.min(earliest - start, 0),
  ]
  const shift = clampToBounds(drag.deltaT, lower, [duration - minElementDuration])
  const next = replaceElementIfChanged(elements, index, trimElementStart(shift, element))
  if (phase === 'dragging' && shift > 0) return next
  // Only an earlier start can run into the elements before it, and they give way even during the
  // drag. Packing waits for the release.
  const pushed = pushLeft(next)
  return phase === 'submitting' ? packElements(pushed, packed) : pushed
}

/** Moves earlier elements out of the way of later ones. */
function pushLeft(elements: readonly TimelineElement[]): readonly TimelineElement[] {
  // Goes from the last element to the first, so that a push carries on. With 0–3, 4–6 and a third
  // now starting at 5, the second becomes 3–5 and the first, ending at 3, stays.
  let limit = none
  return elements
    .toReversed()
    .map((element) => {
      const next = endOf(element) > limit ? { ...element, start: limit - element.duration } : element
      limit = next.start
      return next
    })
    .toReversed()
}

/** All rows after the hand has let go. */
export function commitTimelineDrag(
  tracks: readonly TimelineTrack[],
  drag: TimelineDragState,
  limits: TimelineLimits = {},
): readonly TimelineTrack[] {
  const submit = (track: TimelineTrack) => applyDragStateToTrack(track, drag, 'submitting', limits, tracks)
  if (drag.state === 'trimming')
    return tracks.map((track, index) => (index === drag.trackIndex ? submit(track) : track))
  // A press that never became a movement is still `start-moving` or `start-trimming` and changes
  // nothing.
  if (drag.state !== 'moving') return tracks
  const source = tracks[drag.trackIndex]
  const dragged = source?.elements[drag.elementIndex]
  if (!source || !dragged) return tracks
  return drag.insertMode === 'track'
    ? toNewRow(tracks, drag, source, dragged, submit)
    : toRow(tracks, drag, source, dragged, submit)
}

type Submit = (track: TimelineTrack) => TimelineTrack
type Move = (
  tracks: readonly TimelineTrack[],
  drag: MovingState,
  source: TimelineTrack,
  dragged: TimelineElement,
  submit: Submit,
) => readonly TimelineTrack[]

const withoutDragged = (track: TimelineTrack, { elementIndex }: MovingState): TimelineTrack => ({
  ...track,
  elements: track.elements.toSpliced(elementIndex, 1),
})

const toNewRow: Move = (tracks, drag, source, dragged, submit) => {
  const { trackIndex: from, toTrackIndex: to } = drag
  if (source.elements.length > 1) {
    // The new row takes type and height from the old one and its id from the element. The source
    // keeps its place in the array while it loses the element, so `to` still fits.
    const { typeId, height } = source
    const row = submit({ id: dragged.id, elements: [dragged], typeId, height })
    return tracks.with(from, withoutDragged(source, drag)).toSpliced(to, 0, row)
  }
  // A lone element takes its whole row along, id included. Removing the row first moves later
  // indices down by one: from 1 to 3 in A B C D inserts at 2 and gives A C B D.
  return tracks.toSpliced(from, 1).toSpliced(to > from ? to - 1 : to, 0, submit(source))
}

const toRow: Move = (tracks, drag, source, dragged, submit) => {
  // Taken out before it is put in, because `toElementIndex` is counted without the dragged
  // element. A source row that loses its last element stays, empty.
  const taken = tracks.with(drag.trackIndex, withoutDragged(source, drag))
  const target = taken[drag.toTrackIndex]
  // The target may be one past the last row, where there is nothing to insert into.
  if (!target) return tracks
  const at = Math.min(drag.toElementIndex, target.elements.length)
  return taken.with(drag.toTrackIndex, submit({ ...target, elements: target.elements.toSpliced(at, 0, dragged) }))
}
