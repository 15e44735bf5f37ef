import { select } from '../blocks'
import type { Engine } from '../Engine'
import { currentPage } from '../scenes'
import { isSelectable } from './targets'

/** Where a setting wants it, the current page is selected while nothing else is. */
export function selectPageWhenEmpty(engine: Engine): void {
  const { blocks, frame, hands, modes, settings } = engine
  frame.on('layout', () => {
    if (blocks.document.values.selection.length > 0 || !settings.get('page/selectWhenNoBlocksSelected')) return
    if (!engine.scene || modes.canvas !== 'Transform' || hands.isBusy) return
    const page = currentPage(engine, engine.scene)
    if (page && isSelectable(engine, page)) select(blocks, [page])
  })
}
