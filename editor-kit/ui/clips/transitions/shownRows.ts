import { passageBetween } from 'editor-kit/transitions'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement, ClipRow } from '../rows/ClipRow'

/** Rows as a timeline shows them: where one clip goes over into the next, they meet in the middle. */
export const shownRows = (rows: readonly ClipRow[]): readonly ClipRow[] =>
  rows.map((row) => ({
    ...row,
    elements: row.elements.map((element, index, all) => shownElement(all[index - 1], element, all[index + 1])),
  }))

export function shownElement(
  former: ClipElement | undefined,
  element: ClipElement,
  next: ClipElement | undefined,
): ClipElement {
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
