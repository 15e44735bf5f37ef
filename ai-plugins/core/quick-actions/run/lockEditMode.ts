import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

interface EditModeLock {
  readonly engine: TrelvoEngine
  readonly blockIdsToLock: readonly BlockId[]
  readonly editModeToLockTo: string
}

/** Keeps the editor in a mode while any of the blocks is selected, as long as one of them exists. Gives what ends it. */
export function lockEditMode({ engine, blockIdsToLock, editModeToLockTo: mode }: EditModeLock): () => void {
  const { block, editor } = engine
  /** Answers whether the mode is due. */
  const enter = () => {
    const isDue = block.findAllSelected().some((id) => blockIdsToLock.includes(id))
    if (isDue) editor.setEditMode(mode)
    return isDue
  }
  const leave = () => {
    // What else the person has begun in the meantime stays.
    if (editor.getEditMode() === mode) editor.setEditMode('Transform')
  }
  const endings = [
    editor.onStateChanged(enter),
    block.onSelectionChanged(() => {
      if (!blockIdsToLock.some((id) => block.isValid(id))) unlock()
      else if (!enter()) leave()
    }),
  ]
  const unlock = () => {
    if (endings.length === 0) return
    for (const end of endings.splice(0)) end()
    leave()
  }
  enter()
  return unlock
}
