import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGreaterWithTolerance, isTrackBlock } from 'editor-kit/ui/design-rules'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import type { ClipElement, ClipRow } from '../rows/ClipRow'
import { visibleTrackRowsFor } from '../rows/groupRows'
import { findTrackIndexOfElement, pageTimelineTracks } from '../rows/readRows'
import { applyTimelineDiff } from '../rows/writeRows'
import {
  applyTransitionHalves,
  shrinkByTransitionHalves,
  syncClipOffsetsWithTransitions,
  transitionHalvesByElement,
} from '../transitions/transitionTimes'
import { freeStart } from './freeStart'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Moves a clip by so many seconds, or past what lies in its way. Two that a transition joins have its middle between them. */
export function nudgeClipToFreeGap(engine: Blocks, page: BlockId, clip: BlockId, step: number): boolean {
  const { block } = engine
  const rows = visibleTrackRowsFor(engine, page, clip)
  const index = findTrackIndexOfElement(rows, clip)
  const row = rows[index]
  if (!row || step === 0) return false
  const halves = transitionHalvesByElement(engine, [row.elements])
  const [elements = []] = shrinkByTransitionHalves([row.elements], halves)
  const element = elements.find(({ id }) => id === clip)!
  const others = elements.filter((other) => other !== element)
  const start = freeStart(element, others, step)
  if (start === undefined || !isGreaterWithTolerance(Math.abs(start - element.start), 0)) return false
  const moved = { ...element, start }
  if (row.fixed) {
    applyTimelineDiff(engine, rows, rows.with(index, { ...row, elements: [moved] }))
    return true
  }
  const before = block.getTimeOffset(clip)
  const next = inOrderOfTime([...others, moved])
  const [restored = []] = applyTransitionHalves([next], halves)
  placeInTrack(engine, clip, new Map([[clip, restored.find(({ id }) => id === clip)!.start]]))
  syncClipOffsetsWithTransitions(engine, [next])
  return block.getTimeOffset(clip) !== before
}

const inOrderOfTime = (elements: readonly ClipElement[]) => elements.toSorted((a, b) => a.start - b.start)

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
  const moved = row.elements.map((element) => ({ ...element, start: starts.get(element.id) ?? element.start }))
  syncClipOffsetsWithTransitions(engine, [inOrderOfTime(moved)])
  return true
}

/** When the clips begin that move, if the one in question has a neighbour on that side. */
function pushedStarts(row: ClipRow, clip: BlockId, isLater: boolean): ReadonlyMap<BlockId, number> | undefined {
  const elements = inOrderOfTime(row.elements)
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
