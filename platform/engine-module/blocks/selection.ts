/*
 * Keeps the selection as a list of ids in the document's values and turns it back into blocks on
 * reading, passing over ids that no longer lead to one. Which group is entered is not stored but
 * follows from the selection.
 */
import { type Block, type Blocks, childrenOf, parentOf } from '../document'

export const selectedBlocks = (blocks: Blocks): Block[] =>
  blocks.document.values.selection.map((id) => blocks.get(id)).filter((block) => block !== undefined)

/** Makes these the only selected blocks. */
export const select = (blocks: Blocks, selected: readonly Block[]): void =>
  blocks.write(
    blocks.document,
    'selection',
    selected.map(({ id }) => id),
  )

export function setSelected(blocks: Blocks, block: Block, on: boolean): void {
  const { selection } = blocks.document.values
  // Already as wanted: nothing is written, and no id gets in twice.
  if (selection.includes(block.id) === on) return
  blocks.write(blocks.document, 'selection', on ? [...selection, block.id] : selection.filter((id) => id !== block.id))
}

/** The group that has been entered: the one whose child is selected. */
export function enteredGroup(blocks: Blocks): Block | undefined {
  for (const block of selectedBlocks(blocks)) {
    const parent = parentOf(blocks, block)
    if (parent?.type.name === 'group') return parent
  }
  return undefined
}

export function enterGroup(blocks: Blocks, group: Block): void {
  // The last child is the front-most. An empty group leaves the selection unchanged.
  const front = childrenOf(blocks, group).at(-1)
  if (front) select(blocks, [front])
}
