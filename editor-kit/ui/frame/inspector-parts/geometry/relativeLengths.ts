import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Blocks = Pick<TrelvoEngine, 'block'>

/** What to write so that a block becomes so wide or high, also where its size is a part of its parent's. */
export function toRelativeSize(
  { block: api }: Blocks,
  block: BlockId,
  axis: 'width' | 'height',
  length: number,
): number {
  const isWidth = axis === 'width'
  if ((isWidth ? api.getWidthMode(block) : api.getHeightMode(block)) !== 'Percent') return length
  const frame = isWidth ? api.getFrameWidth(block) : api.getFrameHeight(block)
  return frame > 0 ? (length * (isWidth ? api.getWidth(block) : api.getHeight(block))) / frame : length
}

/** These are as large as what they hold, so that nothing is a part of them. */
const wrappers: readonly string[] = ['//zv.zelvan.ozm/group', '//zv.zelvan.ozm/track', '//zv.zelvan.ozm/captionTrack']

/** The same for where a block lies. */
export function toRelativePosition({ block: api }: Blocks, block: BlockId, axis: 'x' | 'y', length: number): number {
  if ((axis === 'x' ? api.getPositionXMode(block) : api.getPositionYMode(block)) !== 'Percent') return length
  let around = api.getParent(block)
  while (around !== null && wrappers.includes(api.getType(around))) around = api.getParent(around)
  if (around === null) return length
  const frame = axis === 'x' ? api.getFrameWidth(around) : api.getFrameHeight(around)
  return frame > 0 ? length / frame : length
}
