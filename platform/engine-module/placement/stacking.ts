import { type Block, type Blocks, childrenOf, parentOf } from '../document'

/** Behind all siblings, among them, before them. Captions lie above what else a page shows. */
function layerOf({ type, values }: Block): number {
  if (values.alwaysOnBottom) return 0
  if (values.alwaysOnTop) return 3
  return type.name === 'captionTrack' ? 2 : 1
}

/** The children in the order in which they are drawn, from the back to the front. */
export function drawnChildren(blocks: Blocks, parent: Block): Block[] {
  const children = childrenOf(blocks, parent)
  return children.some((child) => layerOf(child) !== 1) ? children.sort((a, b) => layerOf(a) - layerOf(b)) : children
}

export type Restacking = 'toFront' | 'toBack' | 'forward' | 'backward'

/** Moves a block among its siblings of the same layer. */
export function restack(blocks: Blocks, block: Block, where: Restacking): void {
  const parent = parentOf(blocks, block)
  if (!parent) return
  const ids = parent.values.children
  const alike = childrenOf(blocks, parent).filter((sibling) => layerOf(sibling) === layerOf(block))
  const place = alike.indexOf(block)
  const target = { toFront: alike.length - 1, toBack: 0, forward: place + 1, backward: place - 1 }[where]
  const neighbour = alike[target]
  if (!neighbour || neighbour === block) return
  const index = ids.indexOf(neighbour.id)
  blocks.write(parent, 'children', ids.filter((id) => id !== block.id).toSpliced(index, 0, block.id))
}
