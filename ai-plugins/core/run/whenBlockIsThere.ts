import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** A run may outlast the editor that it was for. */
export const isClosed = (engine: TrelvoEngine): boolean => !('block' in engine)

/**
 * Changes a block now, or as soon as an undo brings it back: it comes as it went, and would go on waiting for a run that is over.
 */
export function whenBlockIsThere(engine: TrelvoEngine, block: BlockId, change: () => void): void {
  if (isClosed(engine)) return
  const { block: blocks, event } = engine
  if (blocks.isValid(block)) {
    change()
    return
  }
  const end = event.subscribe([block], () => {
    if (!blocks.isValid(block)) return
    end()
    change()
  })
}
