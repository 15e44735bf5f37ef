import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock } from './blockKinds'

/** The page that a block lies on, which may be the block itself. */
export function pageOf(engine: Pick<TrelvoEngine, 'block'>, id: BlockId): BlockId | null {
  for (let at: BlockId | null = id; at !== null; at = engine.block.getParent(at)) if (isPageBlock(engine, at)) return at
  return null
}
