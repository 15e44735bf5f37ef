import { type Block, childrenOf, holdsPages } from '../document'
import type { Engine } from '../Engine'
import { pagesShownAlone } from '../scenes'

/** Blocks that stand in the scene itself and can be seen, mostly pages, from the back to the front. */
export function shownRoots(engine: Engine): Block[] {
  const { blocks, scene } = engine
  if (!scene) return []
  const alone = pagesShownAlone(engine)
  const rootsIn = (holder: Block): Block[] =>
    childrenOf(blocks, holder).flatMap((child) => (holdsPages(child) ? rootsIn(child) : [child]))
  return rootsIn(scene).filter(
    (block) =>
      block.type.name !== 'camera' && block.values.visible && !(alone && isPage(block) && !alone.includes(block)),
  )
}

export const isPage = ({ type }: Block): boolean => type.name === 'page'
