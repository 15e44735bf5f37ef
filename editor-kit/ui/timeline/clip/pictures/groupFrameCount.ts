import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGroupBlock } from 'editor-kit/ui/design-rules'

type Interval = readonly [start: number, end: number]

/** When the members of a group can be seen, those of groups within it among them. */
function memberIntervals(engine: Pick<TrelvoEngine, 'block'>, group: BlockId, [begin, end]: Interval): Interval[] {
  const { block } = engine
  return block.getChildren(group).flatMap((child) => {
    const start = Math.min(begin + Math.max(block.getTimeOffset(child), 0), end)
    const span: Interval = [start, Math.min(start + block.getDuration(child), end)]
    if (isGroupBlock(engine, child)) return memberIntervals(engine, child, span)
    return span[1] > start ? [span] : []
  })
}

/** How many evenly spread moments it takes to see every member of a group at least once. */
export function groupFrameCount(engine: Pick<TrelvoEngine, 'block'>, group: BlockId): number {
  const duration = engine.block.getDuration(group)
  const intervals = memberIntervals(engine, group, [0, duration])
  if (intervals.length === 0 || !(duration > 0)) return 1
  const showsAll = (count: number) =>
    intervals.every(([start, end]) => {
      const frame = Math.max(0, Math.ceil((start * count) / duration - 0.5))
      return frame < count && ((frame + 0.5) * duration) / count < end
    })
  for (let count = 1; count < intervals.length; count++) if (showsAll(count)) return count
  return intervals.length
}
