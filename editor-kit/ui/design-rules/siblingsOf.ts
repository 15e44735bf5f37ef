import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** All that lies where a block does, with the block itself; none while it lies nowhere. */
export function siblingsOf({ block }: Pick<TrelvoEngine, 'block'>, id: BlockId): readonly BlockId[] {
  const parent = block.getParent(id)
  return parent === null ? [] : block.getChildren(parent)
}
