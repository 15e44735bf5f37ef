/*
 * Computes the next drag state from the last one and a pointer event. A press starts a `start-`
 * state, the first effective movement turns it into `moving` or `trimming`, and any ending event
 * leads back to idle without applying anything, so a caller must commit before it sends
 * `pointerUp`. Two events share the work of moving: `videoTrackPointerMove` picks the row, and
 * `pointerMove` works out time and place in it. Returning the same object means that nothing
 * changed.
 */
import { clampBetween } from 'editor-kit/ui/design-rules'
import {
  clampToBounds,
  endOf,
  middleOf,
  roomAround,
  snapDelta,
  type TimelineElement,
  type TimelineElementId,
  type TimelineTrack,
} from '../TimelineTrack'
import { idle, isMoving, isTrimming, type MovingState, type TimelineDragState } from './TimelineDragState'

export type TimelineDragEvent =
  | {
      readonly type: 'pointerDown'
      readonly initiator: 'move' | 'trimStart' | 'trimEnd'
      readonly trackIndex: number
      readonly elementId: TimelineElementId
      readonly elementIndex: number
      readonly clientX: number
      readonly clientY: number
      readonly elementX: number
      readonly elementY: number
      readonly elementDuration: number
      readonly elementStart: number
    }
  | { readonly type: 'pointerMove'; readonly clientX: number; readonly clientY: number }
  | {
      readonly type: 'videoTrackPointerMove'
      readonly trackIndex: number
      readonly position: 'top' | 'middle' | 'bottom'
    }
  | { readonly type: 'pointerUp' | 'pointerCancel' | 'tracksChanged' }

/**
 * What the reducer reads afresh with each event. `zeroX` is a function because scrolling moves it
 * during a drag, while `snapTimes` is called only at the press.
 */
export interface TimelineSurroundings {
  readonly tracks: readonly TimelineTrack[]
  readonly pxPerSec: number
  readonly snapTimes: () => readonly number[]
  readonly allowDropOnNewTrack: boolean
  /** Elements keep to their place among those of their row. */
  readonly isConfined: boolean
  /** Where time begins, in pixels of the window. */
  readonly zeroX: () => number
}

/** What becomes of a drag with each thing that the pointer does. */
export const timelineDragReducer =
  (around: TimelineSurroundings) =>
  (drag: TimelineDragState, event: TimelineDragEvent): TimelineDragState => {
    switch (event.type) {
      case 'pointerDown':
        // A second press during a drag is ignored, so it can't replace what is held.
        return drag.state === 'idle' ? begin(around, event) : drag
      case 'pointerMove':
        if (isMoving(drag)) return move(around, drag, event)
        return isTrimming(drag) ? trim(around, drag, event.clientX) : drag
      case 'videoTrackPointerMove':
        return isMoving(drag) ? aimAt(around, drag, event) : drag
      default:
        return idle
    }
  }

/**
 * With zero at pixel 100 and 50 pixels a second, a pointer at 250 is at 3 seconds.
 */
const timeAt = ({ zeroX, pxPerSec }: TimelineSurroundings, clientX: number) => (clientX - zeroX()) / pxPerSec

type Press = Extract<TimelineDragEvent, { type: 'pointerDown' }>

function begin(around: TimelineSurroundings, press: Press): TimelineDragState {
  const { tracks, snapTimes } = around
  const { initiator, trackIndex, elementIndex, elementId, elementStart, elementDuration, clientX, clientY } = press
  const pressed = {
    trackIndex,
    elementIndex,
    elementId,
    elementDuration,
    deltaT: 0,
    grabbedAt: timeAt(around, clientX),
    snapTimes: snapTimes(),
  }
  if (initiator !== 'move')
    return {
      ...pressed,
      state: 'start-trimming',
      trimPosition: initiator === 'trimStart' ? 'start' : 'end',
      elementStart,
    }
  // The drop target begins as the element's own place, so a drag that never aims at another row
  // stays in this one.
  return {
    ...pressed,
    state: 'start-moving',
    initialMouseY: clientY,
    currentMouseY: clientY,
    elementX: press.elementX,
    initialElementY: press.elementY,
    initialStart: elementStart,
    sourceTypeId: tracks[trackIndex]?.typeId,
    toTrackIndex: trackIndex,
    toElementIndex: elementIndex,
    dropStart: elementStart,
    dropOverflow: 0,
    dropElementIndex: 0,
    insertMode: 'element',
  }
}

function trim(
  around: TimelineSurroundings,
  drag: Extract<TimelineDragState, { trimPosition: unknown }>,
  clientX: number,
): TimelineDragState {
  const element = around.tracks[drag.trackIndex]?.elements[drag.elementIndex]
  if (!element) return drag
  // Both times are measured from the current zero, so scrolling counts as travel even under a
  // resting pointer.
  const travel = timeAt(around, clientX) - drag.grabbedAt
  const deltaT = snapDelta(element, travel, around.pxPerSec, drag.trimPosition, drag.snapTimes)
  // An unchanged delta keeps the same object. Until the edge has really moved, the state stays
  // `start-trimming`, and a release then commits nothing.
  return deltaT === drag.deltaT ? drag : { ...drag, state: 'trimming', deltaT }
}

/** Seconds by which times may differ that are the same. */
const sameTimeTolerance = 1e-9

function move(
  around: TimelineSurroundings,
  drag: MovingState,
  { clientX, clientY }: { readonly clientX: number; readonly clientY: number },
): TimelineDragState {
  const { tracks, pxPerSec, isConfined } = around
  const row = tracks[drag.trackIndex]
  const element = row?.elements[drag.elementIndex]
  if (!row || !element) return drag
  const shift = snapDelta(element, timeAt(around, clientX) - drag.grabbedAt, pxPerSec, 'both', drag.snapTimes)
  // Keeps the delta and the drawn position in step. An element at 2 moved by 1.5, with zero at 100
  // and 50 pixels a second, is drawn at 100 + 3.5 × 50 = 275.
  const held = (deltaT: number) => ({ deltaT, elementX: around.zeroX() + (element.start + deltaT) * pxPerSec })
  // The overflow is reset each time, or room made at an earlier place would remain after the
  // pointer has left it.
  const next: MovingState = {
    ...drag,
    ...held(shift),
    state: 'moving',
    currentMouseY: clientY,
    dropStart: Math.max(element.minStart ?? 0, drag.initialStart + shift),
    dropOverflow: 0,
  }
  if (isConfined) {
    const [earliest, latest] = roomAround(row.elements, drag.elementIndex)
    // With neighbours leaving 2 to 10 and a length of 3, the start stays within 2 and 7. The drawn
    // position is bounded too, and the element index never changes.
    const dropStart = clampToBounds(element.start + shift, [earliest], [latest - element.duration])
    return { ...next, ...held(dropStart - element.start), dropStart }
  }
  const target = tracks[drag.toTrackIndex]
  // A row of its own has no neighbours to avoid, so the plain `dropStart` holds.
  if (!target || drag.insertMode === 'track') return next
  return { ...next, ...placeInRow(target.elements, next, element, shift) }
}

/** Where the element would lie among those of the row that the pointer is over. */
function placeInRow(
  row: readonly TimelineElement[],
  drag: MovingState,
  element: TimelineElement,
  shift: number,
): Partial<MovingState> {
  const isOwnRow = drag.toTrackIndex === drag.trackIndex
  // Its own row is looked at without the element, or it would be its own neighbour and shift the
  // indices.
  const others = isOwnRow ? row.toSpliced(drag.elementIndex, 1) : row
  const [start, middle, length] = [element.start + shift, middleOf(element) + shift, drag.elementDuration]
  // Exactly over one of its own length, where it snaps, it takes that one's place.
  const isPast = (index: number) => isOwnRow && index < drag.elementIndex
  // Middles decide the order. With A at 0–2 dragged exactly over B at 2–4, both middles are 3; B
  // came later, so the tolerance puts A behind it. Coming from the other side, the tie puts the
  // dragged one in front.
  const following = others.findIndex(
    (other, index) => middle < middleOf(other) + (isPast(index) ? sameTimeTolerance : -sameTimeTolerance),
  )
  const toElementIndex = following < 0 ? others.length : following
  const before = others[toElementIndex - 1]
  const after = others[toElementIndex]
  const free = before ? endOf(before) : 0
  if (!after) {
    const dropStart = before ? Math.max(start, free) : drag.dropStart
    // In an empty row the old index is kept; it may exceed the row's length, and the commit caps
    // it.
    return { dropStart, toElementIndex: others.length === 0 ? drag.elementIndex : toElementIndex }
  }
  // With 4 to 6 free and a length of 5, the element starts at 4 and the rest moves by 4 + 5 - 6 =
  // 3. With 4 to 10 free and a length of 3, its start is held within 4 and 7 and nothing moves.
  const isShort = after.start - free < length
  return {
    toElementIndex,
    dropElementIndex: isOwnRow && toElementIndex > drag.elementIndex ? toElementIndex + 1 : toElementIndex,
    dropStart: isShort ? free : clampBetween(start, free, after.start - length),
    dropOverflow: isShort ? free + length - after.start : 0,
  }
}

type Aim = Extract<TimelineDragEvent, { type: 'videoTrackPointerMove' }>

function aimAt(around: TimelineSurroundings, drag: MovingState, aim: Aim): TimelineDragState {
  const { tracks, allowDropOnNewTrack, isConfined } = around
  const { trackIndex: from, sourceTypeId } = drag
  const source = tracks[from]
  if (!source || source.fixed || isConfined) return drag
  // A new row goes in above index `to`, so the lower edge of row 2 and the upper edge of row 3
  // both give 3.
  let to = aim.trackIndex + Number(aim.position === 'bottom')
  const [only, ...others] = source.elements
  if (aim.position !== 'middle' && others.length === 0 && only?.covers) {
    // Among the rows of what it spans it would change nothing.
    const below = tracks.findIndex((track, index) => index > from && !track.fixed)
    // If row 1 is dragged, rows 2 and 3 are fixed and 4 is not, then 3 and 4 both become 2.
    if (to > from + 1 && to <= (below < 0 ? tracks.length : below)) to = from + 1
  }
  // This also refuses a new row directly above a fixed one. Refusing keeps the previous target
  // instead of clearing it.
  if (to !== from && tracks[to]?.fixed) return drag
  const insertMode = aim.position === 'middle' || !allowDropOnNewTrack ? 'element' : 'track'
  const typeId = tracks[to]?.typeId
  // Types only have to agree when both are known, and a new row takes any.
  if (insertMode === 'element' && sourceTypeId && typeId && sourceTypeId !== typeId) return drag
  // Start and overflow still belong to the former target until the next `pointerMove`.
  return { ...drag, toTrackIndex: to, insertMode }
}
