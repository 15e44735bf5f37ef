import type { BlockId } from 'editor-kit/module'
import type { Design, LateChanges } from './LateChanges'
import { lookOf } from './looks'

interface Proposal {
  readonly metadata: ReadonlyMap<string, string>
  /** Gives the block the look that isn't shown at present. */
  readonly swap?: () => void
}

/** Goes with an undo that takes a proposal back. */
const marker = 'zv.zelvan.proposal'

/** A block is its own proposal: it looks as proposed, and gets its former look back. The next step of the design has all of it. */
export function insideDesign({ block, editor }: Design): LateChanges {
  const proposals = new Map<BlockId, Proposal>()
  const metadataOf = (id: BlockId) => new Map(block.findAllMetadata(id).map((key) => [key, block.getMetadata(id, key)]))
  const isOpen = (id: BlockId) => proposals.has(id) && block.isValid(id) && block.hasMetadata(id, marker)
  const isShown = (id: BlockId) => block.getMetadata(id, marker) === 'shown'
  const mark = (id: BlockId, isShown: boolean) => block.setMetadata(id, marker, isShown ? 'shown' : 'hidden')

  function end(id: BlockId): void {
    const proposal = proposals.get(id)
    const wasOpen = isOpen(id)
    proposals.delete(id)
    if (!proposal || !block.isValid(id)) return
    if (wasOpen) {
      if (isShown(id)) proposal.swap?.()
      const { metadata } = proposal
      for (const key of metadataOf(id).keys()) if (!metadata.has(key)) block.removeMetadata(id, key)
      for (const [key, value] of metadata) block.setMetadata(id, key, value)
    }
    block.setState(id, { type: 'Ready' })
  }

  return {
    propose(blocks) {
      for (const id of blocks) {
        end(id)
        proposals.set(id, { metadata: metadataOf(id) })
        mark(id, true)
      }
      return blocks
    },
    proposalFor: (id) => (isOpen(id) ? id : null),
    isOpen,
    write(id, change) {
      const proposal = proposals.get(id)
      if (proposal && !proposal.swap) proposals.set(id, { ...proposal, swap: lookOf(block, id) })
      return change()
    },
    isShown,
    show(id, isDue) {
      const proposal = proposals.get(id)
      if (!proposal || isShown(id) === isDue) return
      const swap = lookOf(block, id)
      proposal.swap?.()
      proposals.set(id, { ...proposal, swap })
      mark(id, isDue)
    },
    withdraw: (ids) => ids.forEach(end),
    addStepOf: () => editor.addUndoStep(),
    joinStepOf() {},
    forget(blocks) {
      for (const id of blocks) if (block.isValid(id)) block.destroy(id)
    },
  }
}
