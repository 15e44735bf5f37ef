import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGreaterWithTolerance, isTrackBlock } from 'editor-kit/ui/design-rules'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement, ClipRow } from '../rows/ClipRow'
import { visibleTrackRowsFor } from '../rows/groupRows'
import { findTrackIndexOfElement, pageTimelineTracks } from '../rows/readRows'
import { applyTimelineDiff } from '../rows/writeRows'
import { freeStart } from './freeStart'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Moves a clip by so many seconds, or past what lies in its way. */
export function nudgeClipToFreeGap(engine: Blocks, page: BlockId, clip: BlockId, step: number): boolean {
  const { block } = engine
  const rows = visibleTrackRowsFor(engine, page, clip)
  const index = findTrackIndexOfElement(rows, clip)
  const row = rows[index]
  const element = row?.elements.find(({ id }) => id === clip)
  if (!row || !element || step === 0) return false
  const others = row.elements.filter((other) => other !== element)
  const start = freeStart(element, others, step)
  if (start === undefined || !isGreaterWithTolerance(Math.abs(start - element.start), 0)) return false
  if (row.fixed) applyTimelineDiff(engine, rows, rows.with(index, { ...row, elements: [{ ...element, start }] }))
  else placeInTrack(engine, clip, new Map([[clip, start]]))
  return row.fixed || block.getTimeOffset(clip) !== element.start
}

/** Sets when clips of a track begin, and puts this one of them where it belongs in the order of time. */
function placeInTrack(engine: Blocks, clip: BlockId, starts: ReadonlyMap<BlockId, number>): void {
  const { block } = engine
  const parent = block.getParent(clip)
  if (parent !== null && isTrackBlock(engine, parent)) {
    const others = block.getChildren(parent).filter((id) => id !== clip)
    const startOf = (id: BlockId) => starts.get(id) ?? block.getTimeOffset(id)
    block.insertChild(parent, clip, others.filter((id) => startOf(id) < startOf(clip)).length)
  }
  for (const [id, start] of starts) block.setTimeOffset(id, start)
}

/** Moves a clip past its neighbour, and what comes later out of its way. Only the sign of the step counts. */
export function insertPushClip(engine: Blocks, page: BlockId, clip: BlockId, step: number): boolean {
  const rows = pageTimelineTracks(engine, page)
  const row = rows[findTrackIndexOfElement(rows, clip)]
  const starts = row && step !== 0 && pushedStarts(row, clip, step > 0)
  if (!starts) return false
  placeInTrack(engine, clip, starts)
  return true
}

/** When the clips begin that move, if the one in question has a neighbour on that side. */
function pushedStarts(row: ClipRow, clip: BlockId, isLater: boolean): ReadonlyMap<BlockId, number> | undefined {
  const elements = row.elements.toSorted((a, b) => a.start - b.start)
  const index = elements.findIndex(({ id }) => id === clip)
  const { duration } = elements[index]!
  const neighbour = elements[isLater ? index + 1 : index - 1]
  if (!neighbour) return undefined
  const earliest = index > 1 ? endOf(elements[index - 2]!) : 0
  const start = isLater ? endOf(neighbour) : Math.max(earliest, neighbour.start - duration)
  const following = isLater ? elements.slice(index + 2) : [neighbour, ...elements.slice(index + 1)]
  const push = following[0] ? Math.max(0, start + duration - following[0].start) : 0
  const pushed = push > 0 ? following.map((each: ClipElement) => [each.id, each.start + push] as const) : []
  return new Map([[clip, start], ...pushed])
}
