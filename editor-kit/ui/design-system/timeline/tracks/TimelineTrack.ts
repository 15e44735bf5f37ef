import { dequal } from 'dequal'

export type TimelineElementId = number | string

/** Something on a row of a timeline. Times are in seconds. */
export interface TimelineElement<Id extends TimelineElementId = TimelineElementId> {
  readonly id: Id
  readonly start: number
  readonly duration: number
  /** Where it begins inside its media. */
  readonly trimOffset?: number
  /** How much there is of its media; unknown while that loads, and endless where it loops. */
  readonly maxDuration?: number
  readonly minStart?: number
  /** The elements that it spans: it begins and ends with them. */
  readonly covers?: readonly Id[]
}

export interface TimelineTrack<Id extends TimelineElementId = TimelineElementId> {
  readonly id: Id
  /** In the order of time. */
  readonly elements: readonly TimelineElement<Id>[]
  /** Elements move only between rows of one kind. */
  readonly typeId?: string
  readonly height?: number
  /** Nothing leaves the row, and nothing comes in. */
  readonly fixed?: boolean
}

export const endOf = ({ start, duration }: TimelineElement): number => start + duration
export const middleOf = ({ start, duration }: TimelineElement): number => start + duration / 2

export const isSameTimelineElement = (a: TimelineElement, b: TimelineElement): boolean => a === b || dequal(a, b)

export const isSameTimelineTrack = (a: TimelineTrack, b: TimelineTrack): boolean =>
  a === b || dequal(a.elements, b.elements)

export function replaceElementIfChanged(
  elements: readonly TimelineElement[],
  index: number,
  element: TimelineElement,
): readonly TimelineElement[] {
  const before = elements[index]
  return before && isSameTimelineElement(before, element) ? elements : elements.with(index, element)
}

/** Moves what overlaps to the right. Packed elements lie end to end from the beginning. */
export function packElements(elements: readonly TimelineElement[], packed = false): readonly TimelineElement[] {
  let cursor = 0
  let isChanged = false
  const next = elements.map((element) => {
    const start = packed || element.start < cursor ? cursor : element.start
    cursor = start + element.duration
    if (start === element.start) return element
    isChanged = true
    return { ...element, start }
  })
  return isChanged ? next : elements
}

/** Makes an element longer or shorter at its end. Past the end of its media, that begins earlier. */
export function trimElementEnd<Element extends TimelineElement>(shift: number, element: Element): Element {
  const { duration, trimOffset, maxDuration } = element
  const next = { ...element, duration: duration + shift }
  if (trimOffset === undefined || maxDuration === undefined) return next
  const rest = maxDuration - trimOffset - duration - shift
  return { ...next, trimOffset: Math.min(trimOffset, trimOffset + rest) }
}

export function trimElementStart<Element extends TimelineElement>(shift: number, element: Element): Element {
  const { start, duration, trimOffset } = element
  const next = { ...element, start: start + shift, duration: duration - shift }
  return trimOffset === undefined ? next : { ...next, trimOffset: Math.max(0, trimOffset + shift) }
}

/** From where to where an element can reach without touching its neighbours. */
export function roomAround(elements: readonly TimelineElement[], index: number): readonly [number, number] {
  const [before, after] = [elements[index - 1], elements[index + 1]]
  return [before ? endOf(before) : 0, after ? after.start : Number.POSITIVE_INFINITY]
}

/** An upper bound wins over a lower one. */
export const clampToBounds = (value: number, lower: readonly number[], upper: readonly number[]): number =>
  Math.min(Math.max(value, ...lower), ...upper)

const tolerance = 5

/** How far an element goes with the pointer, in seconds: to a time worth meeting within five pixels, else as far as the pointer. */
export function snapDelta(
  element: TimelineElement,
  shift: number,
  pxPerSec: number,
  edge: 'start' | 'end' | 'both',
  snapTimes: readonly number[],
): number {
  const isNear = (candidate: number) => Math.abs(candidate - shift) < tolerance / pxPerSec
  if (isNear(0)) return 0
  const { start } = element
  const end = endOf(element)
  // A long film has hundreds of them, and the pointer moves all the time.
  for (const time of snapTimes) {
    if (edge !== 'end' && isNear(time - start)) return time - start
    if (edge !== 'start' && isNear(time - end)) return time - end
  }
  return shift
}
