import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test, vi } from 'vitest'
import type { BuilderRenderContext } from '../builders'

test('the menu stays above what a host has laid over the bottom of the canvas', async () => {
  const { addRectangle, editor, engine, page, select, view } = await sharedEditor()
  const area = await vi.waitUntil(() => view.querySelector<HTMLElement>('[class*="Canvas-module__uiElements"]'))
  area.style.scrollPaddingBottom = '150px'
  await engine.scene.zoomToBlock(page, { padding: 0 })
  editor.ui.registerComponent('own', ({ builder }: BuilderRenderContext) => builder.Button('own', { label: 'Own' }))
  editor.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['own'])
  // From far above the view to its end: there is room for the menu only inside it.
  const column = addRectangle(0, -5000)
  engine.block.setHeight(column, 5600)
  select(column)
  const gap = () => {
    const menu = view.querySelector('[data-cy="canvas-actions"]')?.getBoundingClientRect()
    return menu?.height ? Math.round(area.getBoundingClientRect().bottom - menu.bottom) : undefined
  }
  await expect.poll(gap).toBe(150 + 24)
})
