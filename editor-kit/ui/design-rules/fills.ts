import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Blocks = Pick<TrelvoEngine, 'block'>

/** What fills a block, where it can be filled and its fill is still there. */
export function fillOf({ block }: Blocks, id: BlockId): BlockId | undefined {
  const fill = block.supportsFill(id) ? block.getFill(id) : undefined
  return fill !== undefined && block.isValid(fill) ? fill : undefined
}

export function fillTypeOf(engine: Blocks, id: BlockId): string | undefined {
  const fill = fillOf(engine, id)
  return fill === undefined ? undefined : engine.block.getType(fill)
}

/** Whether a block shows a picture or a video. */
export const hasMediaFill = (engine: Blocks, id: BlockId): boolean =>
  /\/fill\/(image|video)$/.test(fillTypeOf(engine, id) ?? '')
