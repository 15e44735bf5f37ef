import { lateChangesOf } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

interface EditModeLock {
  readonly engine: TrelvoEngine
  readonly blockIdsToLock: readonly BlockId[]
  readonly editModeToLockTo: string
}

/** Keeps the editor in a mode while any of the blocks is selected that something stands in for. Gives what ends it. */
export function lockEditMode({ engine, blockIdsToLock, editModeToLockTo: mode }: EditModeLock): () => void {
  const { block, editor } = engine
  const isLocked = (id: BlockId) => blockIdsToLock.includes(id) && lateChangesOf(engine).proposalFor(id) !== null
  /** Answers whether the mode is due. */
  const enter = () => {
    const isDue = block.findAllSelected().some(isLocked)
    if (isDue) editor.setEditMode(mode)
    return isDue
  }
  const leave = () => {
    // What else the person has begun in the meantime stays.
    if (editor.getEditMode() === mode) editor.setEditMode('Transform')
  }
  const follow = () => {
    if (!enter()) leave()
  }
  const endings = [
    editor.onStateChanged(enter),
    block.onSelectionChanged(follow),
    block.onStateChanged(blockIdsToLock, follow),
  ]
  enter()
  return () => {
    if (endings.length === 0) return
    for (const end of endings.splice(0)) end()
    leave()
  }
}
