/*
 * Moves a page one place among its siblings and, for the selected page, announces the direction as
 * an interface event.
 */
import type { BlockId } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

/** Swaps a page with its neighbour; the first and the last stay where they are. */
export function movePage({ engine: { block } }: EngineFacade, page: BlockId, by: -1 | 1): void {
  const parent = block.getParent(page)
  if (parent === null) throw new Error('No parent')
  const siblings = block.getChildren(parent)
  const index = siblings.indexOf(page) + by
  // With three siblings, moving the last one by 1 gives index 3, which is outside the list, so
  // nothing is changed.
  if (index >= 0 && index < siblings.length) block.insertChild(parent, page, index)
}

export function moveSelectedPage(facade: EngineFacade, by: -1 | 1): void {
  const page = facade.getPageManager().getSelectedPage()
  if (page === undefined) return
  movePage(facade, page, by)
  const isVertical = facade.engine.scene.getLayout() === 'VerticalStack'
  // Only a vertical stack speaks of up and down; other layouts use left and right.
  const direction = by < 0 ? (isVertical ? 'up' : 'left') : isVertical ? 'down' : 'right'
  facade.getUIEventEmitter().emit(`action.pageMove.${direction}.description`, { elements: [page] })
}
