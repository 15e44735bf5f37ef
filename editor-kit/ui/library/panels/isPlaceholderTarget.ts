/*
 * Answers true only for a valid block with its placeholder switched on, where the block itself or
 * else its fill supports placeholder behavior and has it enabled.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillOf } from 'editor-kit/ui/design-rules'

/** Whether a template asks for something in the block's place. */
export function isPlaceholderTarget({ block }: Pick<TrelvoEngine, 'block'>, id: BlockId): boolean {
  if (!block.isValid(id) || !block.isPlaceholderEnabled(id)) return false
  const asks = (candidate: BlockId) =>
    block.supportsPlaceholderBehavior(candidate) && block.isPlaceholderBehaviorEnabled(candidate)
  if (asks(id)) return true
  const fill = fillOf({ block }, id)
  return fill !== undefined && asks(fill)
}
