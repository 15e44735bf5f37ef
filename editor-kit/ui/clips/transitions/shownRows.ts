import type { BlockId } from 'editor-kit/module'
import { fullOverlap, overlapOf, passageBetween, touchTolerance } from 'editor-kit/transitions'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement, ClipRow } from '../rows/ClipRow'

/** Rows as a timeline shows them: where one clip goes over into the next, they meet in the middle. */
export const shownRows = (rows: readonly ClipRow[]): readonly ClipRow[] =>
  rows.map((row) => ({ ...row, elements: row.elements.map((_, index) => shownElement(row.elements, index)) }))

export function shownElement(elements: readonly (ClipElement | undefined)[], index: number): ClipElement {
  const [former, element, next] = [elements[index - 1], elements[index]!, elements[index + 1]]
  const before = former && passageBetween(former, element)
  const after = next && passageBetween(element, next)
  if (!before && !after) return element
  const start = before ? before.start + before.duration / 2 : element.start
  const end = after ? Math.max(start, after.start + after.duration / 2) : endOf(element)
  return cut(element, [start - element.start, endOf(element) - end])
}

/** What is hidden is no more of the medium to go on with. */
function cut(element: ClipElement, [start, end]: readonly [number, number]): ClipElement {
  const { maxDuration } = element
  return {
    ...element,
    start: element.start + start,
    duration: element.duration - start - end,
    ...(maxDuration !== undefined && { maxDuration: maxDuration - start - end }),
    hidden: [start, end],
  }
}

/** A clip before a change by hand. */
interface Former {
  readonly real: ClipElement
  readonly shown: ClipElement
  /** The clip before it, and how far the two overlapped. */
  readonly previous: BlockId | undefined
  readonly overlap: number
}

/**
 * The rows as they are in truth, from `shown` ones that a person has changed. An edge that was pulled lies where the hand has left it,
 * clips that were laid together overlap for the transition between them, and those that were moved apart are whole again.
 */
export function realRows(before: readonly ClipRow[], shown: readonly ClipRow[]): readonly ClipRow[] {
  const former = formerClips(before)
  return shown.map((row) => ({ ...row, elements: realElements(row.elements, former) }))
}

function formerClips(rows: readonly ClipRow[]): ReadonlyMap<BlockId, Former> {
  const former = new Map<BlockId, Former>()
  for (const [index, { elements }] of shownRows(rows).entries())
    for (const [at, shown] of elements.entries()) {
      const [previous, real] = [rows[index]!.elements[at - 1], rows[index]!.elements[at]!]
      const overlap = previous ? overlapOf(previous, real) : Number.NEGATIVE_INFINITY
      former.set(shown.id, { real, shown, previous: previous?.id, overlap })
    }
  return former
}

const isSame = (a: number, b: number) => Math.abs(a - b) <= touchTolerance
const areApart = (clip: ClipElement, next: ClipElement) => next.start - endOf(clip) > touchTolerance
/** Keeps a number that was only added up again as it is stored. */
const settle = (value: number, stored: number) => (Math.abs(value - stored) < 1e-9 ? stored : value)

function realElements(row: readonly ClipElement[], former: ReadonlyMap<BlockId, Former>): readonly ClipElement[] {
  const real: ClipElement[] = []
  for (const [index, { hidden: [before, after] = [0, 0], ...element }] of row.entries()) {
    const was = former.get(element.id)!
    const [isStartKept, isEndKept] = [isSame(element.start, was.shown.start), isSame(endOf(element), endOf(was.shown))]
    const start = startAfter(real[index - 1], row[index - 1], element, was)
    const cutAtStart = !isStartKept && isEndKept ? start - (element.start - before) : 0
    const next = row[index + 1]
    const end = isStartKept && !isEndKept && next ? pulledEnd(element, next, former.get(next.id)!) : undefined
    const duration = end === undefined ? element.duration + before + after - cutAtStart : end - start
    const { trimOffset, maxDuration } = element
    real.push({
      ...element,
      start: settle(start, was.real.start),
      duration: settle(duration, was.real.duration),
      ...(trimOffset !== undefined && { trimOffset: trimOffset + cutAtStart }),
      ...(maxDuration !== undefined && { maxDuration: maxDuration + before + after }),
    })
  }
  return real
}

/** When a clip begins after the one before it, of which the real times are known by now. */
function startAfter(
  previous: ClipElement | undefined,
  previousShown: ClipElement | undefined,
  element: ClipElement,
  was: Former,
): number {
  const isKept = isSame(element.start, was.shown.start)
  const free = isKept ? was.real.start : element.start
  if (!previous || !previousShown) return free
  const end = endOf(previous)
  const isNeighbour = was.previous === previous.id
  if (areApart(previousShown, element)) {
    // They meet in the middle of what they still share.
    if (isNeighbour && isJoined(was)) return isKept || free >= end ? free : 2 * free - end
    if (free >= end - touchTolerance) return free
  }
  const overlap = isNeighbour && was.overlap >= -touchTolerance ? was.overlap : fullOverlap(previous, was.real)
  return end - overlap
}

/** Whether a clip came out of a transition. */
const isJoined = ({ shown }: Former) => shown.hidden !== undefined && shown.hidden[0] > 0

/** Where a clip ends that was pulled away from the next one, while that stayed. */
function pulledEnd(element: ClipElement, next: ClipElement, nextWas: Former): number | undefined {
  const isPulledAway =
    nextWas.previous === element.id &&
    isJoined(nextWas) &&
    isSame(next.start, nextWas.shown.start) &&
    areApart(element, next)
  const end = endOf(element)
  return isPulledAway ? Math.max(end, 2 * end - nextWas.real.start) : undefined
}
