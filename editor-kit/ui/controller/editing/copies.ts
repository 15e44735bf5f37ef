import type { BlockId } from 'editor-kit/module'
import { moveBlockToNewTrack } from 'editor-kit/ui/clips'
import { isPageBlock, isTrackBlock } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { getGridGuides, readPageGuidesSource, setGridGuides } from '../pages/gridGuides'
import { scrollToPage } from '../scenes/scrollToPage'
import { placeBeside } from './placeBeside'

/** Pages with all that is on them, other blocks a little aside. The copies are selected in place of what they were made of. */
export function duplicateBlocks(facade: EngineFacade, blocks: readonly BlockId[]): BlockId[] {
  const { block } = facade.engine
  const copies = blocks.map((id) =>
    isPageBlock(facade.engine, id) ? duplicatePage(facade, id) : duplicateBeside(facade, id),
  )
  for (const copy of copies) block.setSelected(copy, true)
  const [first] = copies
  if (first !== undefined) facade.requestFocus(first)
  facade.getUIEventEmitter().emit('action.block.duplicate', { elements: blocks })
  return copies
}

export function duplicateBeside({ engine }: EngineFacade, id: BlockId): BlockId {
  const { block } = engine
  const copy = block.duplicate(id)
  block.select(copy)
  const parent = block.getParent(id)
  // There the clips follow each other and fill the page.
  if (parent !== null && block.isPageDurationSource(parent)) return copy
  placeBeside(engine, copy)
  // Both play at the same time: in a row whose clips don't make room, one would hide the other.
  const isFreeRow = parent !== null && isTrackBlock(engine, parent)
  if (isFreeRow && !block.getBool(parent, 'track/automaticallyManageBlockOffsets')) moveBlockToNewTrack(engine, copy)
  return copy
}

export function duplicatePage(facade: EngineFacade, page: BlockId): BlockId {
  const { engine } = facade
  const copy = engine.block.duplicate(page)
  if (readPageGuidesSource(engine, page) === 'Custom') setGridGuides(engine, copy, getGridGuides(engine, page))
  facade.getPageManager().add(copy)
  engine.block.select(copy)
  scrollToPage(facade, copy)
  return copy
}
