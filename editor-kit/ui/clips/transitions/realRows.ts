import { need } from 'basics/records'
import type { BlockId } from 'editor-kit/module'
import { fullOverlap, overlapOf, touchTolerance } from 'editor-kit/transitions'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement, ClipRow } from '../rows/ClipRow'
import { shownElement } from './shownRows'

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
  const isTrim = shown.some(({ elements }) => elements.some((element) => isResized(element, former(element))))
  return shown.map((row) => {
    const elements = isTrim ? withRoom(row.elements, former) : row.elements
    return { ...row, elements: realElements(elements, former, isTrim) }
  })
}

type FormerClips = (clip: ClipElement) => Former

function formerClips(rows: readonly ClipRow[]): FormerClips {
  const former = new Map<BlockId, Former>()
  for (const { elements } of rows)
    for (const [index, real] of elements.entries()) {
      const previous = elements[index - 1]
      const shown = shownElement(previous, real, elements[index + 1])
      const overlap = previous ? overlapOf(previous, real) : Number.NEGATIVE_INFINITY
      former.set(real.id, { real, shown, previous: previous?.id, overlap })
    }
  return ({ id }) => need(former, id)
}

const isSame = (a: number, b: number) => Math.abs(a - b) <= touchTolerance
const isResized = ({ duration }: ClipElement, { shown }: Former) => !isSame(duration, shown.duration)
const areApart = (clip: ClipElement, next: ClipElement) => next.start - endOf(clip) > touchTolerance
/** Keeps a number that was only added up again as it is stored. */
const settle = (value: number, stored: number) => (Math.abs(value - stored) < 1e-9 ? stored : value)

/** A clip that was pulled short has shorter transitions, as half of it belongs to it alone. What its neighbours show stays. */
function withRoom(row: readonly ClipElement[], former: FormerClips): readonly ClipElement[] {
  const elements = [...row]
  const hide = (index: number, start: number, end: number) => {
    const element = elements[index]
    if (!element?.hidden) return
    const [before, after] = element.hidden
    const hidden = [Math.min(before, start), Math.min(after, end)] as const
    const { trimOffset = 0 } = element
    elements[index] = {
      ...element,
      hidden,
      ...(element.trimOffset !== undefined && { trimOffset: trimOffset + before - hidden[0] }),
    }
  }
  for (const [index, element] of row.entries()) {
    const { duration, hidden } = element
    if (!hidden || !isResized(element, former(element))) continue
    const most = duration / (hidden[0] > 0 && hidden[1] > 0 ? 2 : 3)
    hide(index, most, most)
    hide(index - 1, endless, most)
    hide(index + 1, most, endless)
  }
  return elements
}

const endless = Number.POSITIVE_INFINITY

/** Gives the clips of a row their real times one after the other, since each depends on the one before it. */
function realElements(row: readonly ClipElement[], former: FormerClips, isTrim: boolean): readonly ClipElement[] {
  const real: ClipElement[] = []
  for (const [index, shown] of row.entries()) {
    const { hidden: [before, after] = [0, 0], ...element } = shown
    const [was, next] = [former(shown), row[index + 1]]
    const [isStartKept, isEndKept] = [isSame(shown.start, was.shown.start), isSame(endOf(shown), endOf(was.shown))]
    const start = startAfter(real[index - 1], row[index - 1], shown, was, isTrim)
    const cutAtStart = !isStartKept && isEndKept ? start - (shown.start - before) : 0
    const end = isStartKept && !isEndKept && next ? pulledEnd(shown, next, former(next)) : undefined
    const duration = end === undefined ? shown.duration + before + after - cutAtStart : end - start
    real.push({
      ...element,
      start: settle(start, was.real.start),
      duration: settle(duration, was.real.duration),
      ...(shown.trimOffset !== undefined && { trimOffset: shown.trimOffset + cutAtStart }),
      ...(shown.maxDuration !== undefined && { maxDuration: was.real.maxDuration }),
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
  isTrim: boolean,
): number {
  const isKept = isSame(element.start, was.shown.start)
  const hiddenStart = element.hidden?.[0] ?? 0
  const free = isKept ? element.start - hiddenStart : element.start
  if (!previous || !previousShown) return free
  const end = endOf(previous)
  const isNeighbour = was.previous === previous.id
  const isJoined = isNeighbour && hiddenStart > 0
  if (areApart(previousShown, element)) {
    // They meet in the middle of what they still share.
    if (isJoined) return isKept || free >= end ? free : 2 * free - end
    if (free >= end - touchTolerance) return free
  }
  if (isJoined) return end - (previousShown.hidden?.[1] ?? 0) - hiddenStart
  if (isNeighbour && was.overlap >= -touchTolerance) return end - was.overlap
  // Only who moves clips lays them together.
  return isTrim ? end : end - fullOverlap(previous, was.real)
}

/** Where a clip ends that was pulled away from the next one, while that stayed. */
function pulledEnd(element: ClipElement, next: ClipElement, nextWas: Former): number | undefined {
  const hiddenStart = next.hidden?.[0] ?? 0
  const isPulledAway =
    nextWas.previous === element.id &&
    hiddenStart > 0 &&
    isSame(next.start, nextWas.shown.start) &&
    areApart(element, next)
  const end = endOf(element)
  return isPulledAway ? Math.max(end, 2 * end - (next.start - hiddenStart)) : undefined
}
