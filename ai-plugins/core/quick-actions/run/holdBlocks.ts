import { lateChangesOf } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { aiEditMode } from '../../contract'
import { isClosed } from '../../run'
import { lockEditMode } from './lockEditMode'
import { type QuickActionStatus, quickActionMetadata } from './QuickActionMetadata'

export interface HeldBlocks {
  /** Says what the blocks are in; those that are being processed show that they wait. */
  readonly mark: (status: QuickActionStatus) => void
  /** Whether the canvas shows the result, or the blocks as they are. */
  readonly showResult: (isShown: boolean) => void
  /** Leaves the blocks to the person again. Gives those that were held until then. */
  readonly release: () => readonly BlockId[]
}

interface Holding {
  readonly engine: TrelvoEngine
  readonly blockIds: readonly BlockId[]
  /** Keep the editor in the mode of AI edits while one of them is selected. */
  readonly lock: boolean
  /** They have come with a step, and are undone with it. Otherwise an undo takes away what is seen in their place. */
  readonly areNew?: boolean
  /** The person has undone what they saw in place of the blocks. */
  readonly onLost: () => void
}

/** Has something stand in for blocks that a quick action works on. They stay as they are until a result is accepted. */
export function holdBlocks({ engine, blockIds, lock, areNew, onLost }: Holding): HeldBlocks {
  const { block, event } = engine
  const marks = quickActionMetadata(engine)
  const held = blockIds.filter((id) => block.isValid(id))
  const changes = lateChangesOf(engine)
  const standIns = changes.propose(held, areNew)
  const present = () => standIns.filter(changes.isOpen)
  const isHeld = (id: BlockId) => block.isValid(id) && present().some((standIn) => standIn === changes.proposalFor(id))
  const unlock = lock ? lockEditMode({ engine, blockIdsToLock: held, editModeToLockTo: aiEditMode }) : () => {}
  const endWatching = event.subscribe(held, () => {
    if (present().length === 0) onLost()
  })

  let isReleased = false
  return {
    mark(status) {
      for (const id of present()) {
        marks.set(id, status)
        block.setState(id, status.status === 'processing' ? { type: 'Pending', progress: 0 } : { type: 'Ready' })
      }
    },
    showResult(isShown) {
      for (const id of present()) changes.show(id, isShown)
    },
    release() {
      if (isReleased || isClosed(engine)) return []
      isReleased = true
      endWatching()
      const blocks = held.filter(isHeld)
      changes.withdraw(standIns)
      unlock()
      return blocks
    },
  }
}
