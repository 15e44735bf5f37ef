import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** How wide a picture of a block is that is so high; 0 when there is nothing to picture. */
export function frameWidthOf({ block }: Pick<TrelvoEngine, 'block'>, id: BlockId, height: number): number {
  const width = Math.floor((block.getFrameWidth(id) / block.getFrameHeight(id)) * height)
  return Number.isFinite(width) ? Math.max(0, width) : 0
}
