import type { BlockId } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

/** Swaps a page with its neighbour; the first and the last stay where they are. */
export function movePage({ engine: { block } }: EngineFacade, page: BlockId, by: -1 | 1): void {
  const parent = block.getParent(page)
  if (parent === null) throw new Error('No parent')
  const siblings = block.getChildren(parent)
  const index = siblings.indexOf(page) + by
  if (index >= 0 && index < siblings.length) block.insertChild(parent, page, index)
}

export function moveSelectedPage(editor: EngineFacade, by: -1 | 1): void {
  const page = editor.getPageManager().getSelectedPage()
  if (page === undefined) return
  movePage(editor, page, by)
  const isVertical = editor.engine.scene.getLayout() === 'VerticalStack'
  const direction = by < 0 ? (isVertical ? 'up' : 'left') : isVertical ? 'down' : 'right'
  editor.getUIEventEmitter().emit(`action.pageMove.${direction}.description`, { elements: [page] })
}
