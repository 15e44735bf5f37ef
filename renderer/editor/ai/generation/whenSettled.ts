import type { TrelvoEngine } from 'editor-kit'
import { lateChangesOf } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'

/** Resolves when nothing waits for its content any more in these blocks, or in what the canvas shows in their place. */
export function whenSettled(engine: TrelvoEngine, blocks: readonly BlockId[]): Promise<void> {
  const { block, event } = engine
  const isPending = (id: BlockId | null) => id !== null && block.isValid(id) && block.getState(id).type === 'Pending'
  const isAnyPending = () => blocks.some((id) => isPending(id) || isPending(lateChangesOf(engine).proposalFor(id)))
  return new Promise((resolve) => {
    if (!isAnyPending()) return resolve()
    const look = () => {
      if (isAnyPending()) return
      for (const end of endings) end()
      resolve()
    }
    const endings = [block.onStateChanged([], look), event.subscribe(blocks, look)]
  })
}
