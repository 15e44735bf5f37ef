import type { TrelvoEngine } from 'editor-kit/engine'
import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { aiEditMode } from '../../contract'
import { isClosed } from '../../run'
import { lockEditMode } from './lockEditMode'
import { type QuickActionStatus, quickActionMetadata } from './QuickActionMetadata'

export interface HeldBlocks {
  /** Says what the blocks are in; those that are being processed show that they wait. */
  readonly mark: (status: QuickActionStatus) => void
  /** Leaves the blocks to the person again. Answers whether they were held until then. */
  readonly release: () => boolean
}

interface Holding {
  readonly engine: TrelvoEngine
  readonly blockIds: readonly BlockId[]
  /** Keep the editor in the mode of AI edits while one of them is selected. */
  readonly lock: boolean
  /** All blocks were deleted, or a result that waited to be applied was undone. */
  readonly onLost: () => void
}

/** Keeps blocks for a quick action until it lets go of them, whatever becomes of them meanwhile. */
export function holdBlocks({ engine, blockIds, lock, onLost }: Holding): HeldBlocks {
  const { block, editor } = engine
  const marks = quickActionMetadata(engine)
  const runId = newId()
  const unlock = lock ? lockEditMode({ engine, blockIdsToLock: blockIds, editModeToLockTo: aiEditMode }) : () => {}
  const existing = () => blockIds.filter((id) => block.isValid(id))
  const isMarked = (id: BlockId) => marks.get(id)?.runId === runId

  let isReleased = false
  let current: QuickActionStatus | undefined
  /** Those that were released after they had been deleted. */
  const deleted = new Set<BlockId>()
  const mark = (status: QuickActionStatus) => {
    if (isReleased) return
    current = status
    for (const id of existing()) {
      marks.set(id, { ...status, runId })
      block.setState(id, status.status === 'processing' ? { type: 'Pending', progress: 0 } : { type: 'Ready' })
    }
  }
  const settle = (id: BlockId) => {
    marks.clear(id)
    block.setState(id, { type: 'Ready' })
  }
  // For as long as the editor: an undo or redo brings blocks back as they were left, waiting.
  editor.onHistoryUpdated(() => {
    if (isReleased)
      existing()
        .filter((id) => deleted.delete(id) || isMarked(id))
        .forEach(settle)
    else if (blockIds.some(isMarked)) return
    // Undoing something else takes the marks along.
    else if (current?.status === 'processing' && existing().length > 0) mark(current)
    else onLost()
  })

  const release = () => {
    if (isReleased) return false
    isReleased = true
    if (isClosed(engine)) return true
    unlock()
    existing().forEach(settle)
    for (const id of blockIds) if (!block.isValid(id)) deleted.add(id)
    return true
  }
  return { mark, release }
}
