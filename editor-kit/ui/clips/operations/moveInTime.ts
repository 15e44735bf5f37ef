import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGreaterWithTolerance, isTrackBlock } from 'editor-kit/ui/design-rules'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement, ClipRow } from '../rows/ClipRow'
import { visibleTrackRowsFor } from '../rows/groupRows'
import { findTrackIndexOfElement, pageTimelineTracks } from '../rows/readRows'
import { applyTimelineDiff } from '../rows/writeRows'
import { realRows } from '../transitions/realRows'
import { shownRows } from '../transitions/shownRows'
import { freeStart } from './freeStart'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Moves a clip by so many seconds, or past what lies in its way. */
export function nudgeClipToFreeGap(engine: Blocks, page: BlockId, clip: BlockId, step: number): boolean {
  const rows = visibleTrackRowsFor(engine, page, clip)
  const index = findTrackIndexOfElement(rows, clip)
  const row = rows[index]
  const element = row?.elements.find(({ id }) => id === clip)
  if (!row || !element || step === 0) return false
  const others = row.elements.filter((other) => other !== element)
  const start = freeStart(element, others, step)
  if (start === undefined || !isGreaterWithTolerance(Math.abs(start - element.start), 0)) return false
  const moved = { ...element, start }
  if (row.fixed) applyTimelineDiff(engine, rows, rows.with(index, { ...row, elements: [moved] }))
  else writeStarts(engine, clip, inOrderOfTime([...others, moved]))
  return true
}

/** Moves a clip past its neighbour, and what comes later out of its way. Only the sign of the step counts. */
export function insertPushClip(engine: Blocks, page: BlockId, clip: BlockId, step: number): boolean {
  const rows = pageTimelineTracks(engine, page)
  const row = rows[findTrackIndexOfElement(rows, clip)]
  if (!row || step === 0) return false
  const elements = clipsOf(shownRows([row]))
  const starts = pushedStarts(inOrderOfTime(elements), clip, step > 0)
  if (!starts) return false
  const pushed = elements.map((element) => ({ ...element, start: starts.get(element.id) ?? element.start }))
  writeStarts(engine, clip, clipsOf(realRows([row], [{ ...row, elements: inOrderOfTime(pushed) }])))
  return true
}

const clipsOf = (rows: readonly ClipRow[]) => rows.flatMap(({ elements }) => elements)
const inOrderOfTime = (elements: readonly ClipElement[]) => elements.toSorted((a, b) => a.start - b.start)

/** Sets when the clips of a row begin, given in their order, and gives this one of them its place in that. */
function writeStarts({ block }: Blocks, clip: BlockId, elements: readonly ClipElement[]): void {
  const parent = block.getParent(clip)
  const index = elements.findIndex(({ id }) => id === clip)
  if (parent !== null && isTrackBlock({ block }, parent)) block.insertChild(parent, clip, index)
  for (const { id, start } of elements) block.setTimeOffset(id, start)
}

/** When the clips begin that move, if the one in question has a neighbour on that side. */
function pushedStarts(
  elements: readonly ClipElement[],
  clip: BlockId,
  isLater: boolean,
): ReadonlyMap<BlockId, number> | undefined {
  const index = elements.findIndex(({ id }) => id === clip)
  const element = elements[index]
  const neighbour = elements[isLater ? index + 1 : index - 1]
  if (!element || !neighbour) return undefined
  const { duration } = element
  const beyond = elements[index - 2]
  const start = isLater ? endOf(neighbour) : Math.max(beyond ? endOf(beyond) : 0, neighbour.start - duration)
  const following = isLater ? elements.slice(index + 2) : [neighbour, ...elements.slice(index + 1)]
  const push = following[0] ? Math.max(0, start + duration - following[0].start) : 0
  const pushed = push > 0 ? following.map((each) => [each.id, each.start + push] as const) : []
  return new Map([[clip, start], ...pushed])
}
