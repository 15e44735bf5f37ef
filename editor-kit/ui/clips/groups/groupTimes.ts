import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { clampBetween, isGreaterWithTolerance, isGroupBlock, setDurationAndClampTrim } from 'editor-kit/ui/design-rules'
import { hasAnimatedProperties } from './hasAnimatedProperties'

type Design = Pick<TrelvoEngine, 'block'>

/** The block with the groups around it, the outermost first. Its offset alone counts from a track or page. */
function enclosingChain({ block }: Design, id: BlockId): readonly [BlockId, ...BlockId[]] {
  const parent = block.getParent(id)
  return parent !== null && isGroupBlock({ block }, parent) ? [...enclosingChain({ block }, parent), id] : [id]
}

/** When a block really plays, in seconds on its track: groups show their children only while they last. A page begins with itself. */
export function getAbsoluteTimeRange(engine: Design, id: BlockId): { start: number; end: number } {
  const { block } = engine
  const [outermost, ...inner] = enclosingChain(engine, id)
  let start = block.supportsTimeOffset(outermost) ? block.getTimeOffset(outermost) : 0
  let length = block.getDuration(outermost)
  for (const element of inner) {
    const offset = clampBetween(block.getTimeOffset(element), 0, length)
    start += offset
    length = Math.min(block.getDuration(element), length - offset)
  }
  return { start, end: start + length }
}

/** How much of a block its groups let through, in seconds of its own time. */
export function getMaxDurationWithinGroups(engine: Design, id: BlockId): number {
  const { block } = engine
  let limit = Number.POSITIVE_INFINITY
  for (const element of enclosingChain(engine, id)) {
    limit = Math.min(block.getDuration(element), limit - clampBetween(block.getTimeOffset(element), 0, limit))
    const pace = innerPace(engine, element)
    limit = Number.isFinite(pace) ? limit * pace : pace
  }
  return limit
}

/** Seconds that pass for a group's children in one of its own. Remapped time may bring any moment at any time. */
function innerPace({ block }: Design, id: BlockId): number {
  if (!isGroupBlock({ block }, id) || !block.getBool(id, 'group/composition')) return 1
  return block.getBool(id, 'playback/timeRemapEnabled') ? Number.POSITIVE_INFINITY : block.getPlaybackSpeed(id)
}

/**
 * Lets a group, and those around it, begin and end with their children again after one of these got another time. On the
 * timeline nothing moves by that; only what would stick out with the changed child is cut, unless it is animated.
 */
function refitGroupTimeRanges(
  engine: Design,
  group: BlockId | null,
  changed?: BlockId,
  startsBeforeGroup = false,
): void {
  const { block } = engine
  if (group === null || !block.isValid(group) || !isGroupBlock(engine, group)) return
  const children = block.getChildren(group).map((id) => {
    const offset = block.getTimeOffset(id)
    const start = id === changed && startsBeforeGroup ? offset : Math.max(0, offset)
    return { id, start, end: start + block.getDuration(id) }
  })
  if (children.length === 0) return

  const shown = getMaxDurationWithinGroups(engine, group)
  const visible = children.filter(({ id, start }) => id === changed || isGreaterWithTolerance(shown, start))
  const [considered, window] = visible.length > 0 ? [visible, shown] : [children, Number.POSITIVE_INFINITY]
  const first = Math.min(...children.map(({ start }) => start))
  const last = Math.max(...considered.map(({ id, end }) => (id === changed ? end : Math.min(end, window))))
  if (isGreaterWithTolerance(last, window)) {
    for (const { id, start, end } of considered) {
      const sticksOut = id !== changed && isGreaterWithTolerance(end, window)
      if (sticksOut && !hasAnimatedProperties(engine, id)) setDurationAndClampTrim(engine, id, window - start)
    }
  }

  const pace = innerPace(engine, group)
  const outside = (seconds: number) => (Number.isFinite(pace) && pace > 0 ? seconds / pace : seconds)
  if (first !== 0) {
    block.setTimeOffset(group, Math.max(0, block.getTimeOffset(group)) + outside(first))
    for (const { id, start } of children) block.setTimeOffset(id, start - first)
  }
  block.setDuration(group, outside(last - first))
  refitGroupTimeRanges(engine, block.getParent(group), group, startsBeforeGroup && first !== 0)
}

/** After a block got another time or place. */
export const refitEnclosingGroups = (engine: Design, id: BlockId, { startsBeforeGroup = false } = {}): void =>
  refitGroupTimeRanges(engine, engine.block.getParent(id), id, startsBeforeGroup)

/** After blocks have left groups: those that hold nothing any more are dissolved, the others fit their children again. */
export function collapseEmptyGroups(engine: Design, groups: readonly BlockId[]): void {
  const { block } = engine
  for (const group of groups) {
    let current: BlockId | null = group
    while (current !== null && block.isValid(current) && isGroupBlock(engine, current)) {
      if (block.getChildren(current).length > 0) {
        refitGroupTimeRanges(engine, current)
        break
      }
      const parent: BlockId | null = block.getParent(current)
      block.ungroup(current)
      current = parent
    }
  }
}
