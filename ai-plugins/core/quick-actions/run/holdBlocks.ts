import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { aiEditMode } from '../../contract'
import { isClosed } from '../../run'
import { lockEditMode } from './lockEditMode'
import { type QuickActionMetadata, quickActionMetadata } from './QuickActionMetadata'

export interface HeldBlocks {
  /** Says what the blocks are in; those that are being processed show that they wait. */
  readonly mark: (metadata: QuickActionMetadata) => void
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
  const { block, editor, event } = engine
  const marks = quickActionMetadata(engine)
  const unlock = lock ? lockEditMode({ engine, blockIdsToLock: blockIds, editModeToLockTo: aiEditMode }) : () => {}
  const existing = () => blockIds.filter((id) => block.isValid(id))
  const settle = (id: BlockId) => {
    marks.clear(id)
    block.setState(id, { type: 'Ready' })
  }

  let isReleased = false
  let current: QuickActionMetadata | undefined
  const mark = (metadata: QuickActionMetadata) => {
    if (isReleased) return
    current = metadata
    for (const id of existing()) {
      marks.set(id, metadata)
      block.setState(id, metadata.status === 'processing' ? { type: 'Pending', progress: 0 } : { type: 'Ready' })
    }
  }
  const endFollowing = editor.onHistoryUpdated(() => {
    const isMarked = blockIds.some((id) => marks.hasData(id))
    // Undoing something else takes the marks along.
    if (!isMarked && current?.status === 'processing' && existing().length > 0) mark(current)
    else if (!isMarked) onLost()
  })

  const release = () => {
    if (isReleased) return false
    isReleased = true
    if (isClosed(engine)) return true
    endFollowing()
    unlock()
    existing().forEach(settle)
    const deleted = new Set(blockIds.filter((id) => !block.isValid(id)))
    if (deleted.size === 0) return true
    // An undo brings them back as they were left: waiting.
    const endWaiting = event.subscribe([...deleted], () => {
      for (const id of deleted) {
        if (!block.isValid(id)) continue
        settle(id)
        deleted.delete(id)
      }
      if (deleted.size === 0) endWaiting()
    })
    return true
  }
  return { mark, release }
}
