import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'

/** Resolves when none of these blocks waits for its content any more. */
export function whenSettled({ block, event }: TrelvoEngine, blocks: readonly BlockId[]): Promise<void> {
  const isAnyPending = () => blocks.some((id) => block.isValid(id) && block.getState(id).type === 'Pending')
  return new Promise((resolve) => {
    if (!isAnyPending()) return resolve()
    const look = () => {
      if (isAnyPending()) return
      for (const end of endings) end()
      resolve()
    }
    const endings = [block.onStateChanged(blocks, look), event.subscribe(blocks, look)]
  })
}
