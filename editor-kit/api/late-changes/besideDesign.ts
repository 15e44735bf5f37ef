import type { Design, LateChanges } from './LateChanges'

/** Proposals are no part of the design: no step, save, export or list knows them, and a step of one leaves all others whole. */
export const besideDesign = ({ block, editor }: Design): LateChanges => ({
  propose: (blocks, ofStep = false) => block.createStandIns(blocks, ofStep),
  proposalFor: (id) => block.getStandIn(id),
  isOpen: (proposal) => block.isValid(proposal),
  write: (_, change) => change(),
  isShown: (proposal) => block.isVisible(proposal),
  show: (proposal, isShown) => block.setVisible(proposal, isShown),
  withdraw(proposals) {
    for (const id of proposals) if (block.isValid(id)) block.destroy(id)
  },
  addStepOf: (blocks) => editor.addUndoStepOf(blocks),
  joinStepOf: (blocks) => editor.forgetChanges(blocks),
  forget: (blocks) => editor.forgetBlocks(blocks),
})
