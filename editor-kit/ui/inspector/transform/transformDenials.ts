import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** What may not be done to a block. Read it while rendering. */
export function transformDenials({ block: api }: TrelvoEngine, block: BlockId) {
  const isLocked = !api.isValid(block) || api.isTransformLocked(block)
  const isDenied = (scope: string) => isLocked || !api.isAllowedByScope(block, scope)
  return {
    move: isDenied('layer/move'),
    resize: isDenied('layer/resize'),
    rotate: isDenied('layer/rotate'),
    flip: isDenied('layer/flip'),
  }
}
