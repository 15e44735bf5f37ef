import type { BlockId } from 'editor-kit/module'
import type { EngineFaces } from '../EngineFaces'
import { besideDesign } from './besideDesign'
import { insideDesign } from './insideDesign'

/**
 * What comes to a design later than it was asked for, while a person goes on with it. A proposal is seen in place of its block until it
 * is withdrawn, whatever has become of it; who accepts it writes it into the block.
 */
export interface LateChanges {
  /**
   * Gives for each of these blocks, in their order, one to write to. `ofStep`: they have come with a step, and their proposals are undone
   * with that alone.
   */
  propose(blocks: readonly BlockId[], ofStep?: boolean): readonly BlockId[]
  /** What is proposed for a block at the moment. */
  proposalFor(block: BlockId): BlockId | null
  /** An undo may have ended it, or put it aside. */
  isOpen(proposal: BlockId): boolean
  /** Every change of what a proposal looks like is made in here. */
  write<Answer>(proposal: BlockId, change: () => Answer): Answer
  /** Whether one sees the proposal, or the block as it is. */
  isShown(proposal: BlockId): boolean
  show(proposal: BlockId, isShown: boolean): void
  withdraw(proposals: readonly BlockId[]): void

  /** Makes what has changed about these blocks a step of its own. */
  addStepOf(blocks: readonly BlockId[]): void
  /** What has changed about these blocks is a part of the step that they have come with. */
  joinStepOf(blocks: readonly BlockId[]): void
  /** Takes blocks away as if they had never been made. Some may be undone at the moment. */
  forget(blocks: readonly BlockId[]): void
}

export type Design = Pick<EngineFaces, 'block' | 'editor'>

const changesIn = new WeakMap<Design['block'], LateChanges>()

/** Engines that can show something beside the design have it there, and in others it is written into the blocks. */
export function lateChangesOf({ block, editor }: Design): LateChanges {
  const known = changesIn.get(block)
  if (known) return known
  const make = block._canDo('createStandIns') && editor._canDo('addUndoStepOf') ? besideDesign : insideDesign
  const changes = make({ block, editor })
  changesIn.set(block, changes)
  return changes
}
