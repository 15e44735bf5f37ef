/*
 * Runs the canvas menu in a real editor and checks what depends on layout and events: where it
 * stands, whether labels fit, and which clicks reach a button. Each test registers its own
 * components, orders them into the menu and selects a rectangle to bring it up. Since the menu is
 * measured and placed after rendering, results are mostly polled rather than read once.
 */
import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test, vi } from 'vitest'
import type { BuilderRenderContext } from '../builders'

test('the menu stays above what a host has laid over the bottom of the canvas', async () => {
  const { addRectangle, trelvo, engine, page, select, view } = await sharedEditor()
  const area = await vi.waitUntil(() => view.querySelector<HTMLElement>('[class*="Canvas-module__uiElements"]'))
  area.style.scrollPaddingBottom = '150px'
  await engine.scene.zoomToBlock(page, { padding: 0 })
  trelvo.ui.registerComponent('own', ({ builder }: BuilderRenderContext) => builder.Button('own', { label: 'Own' }))
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['own'])
  // From far above the view to its end: there is room for the menu only inside it.
  const column = addRectangle(0, -5000)
  engine.block.setHeight(column, 5600)
  select(column)
  // Gives undefined while the menu is absent or has no height, so the poll below goes on until it
  // is laid out.
  const gap = () => {
    const menu = view.querySelector('[data-cy="canvas-actions"]')?.getBoundingClientRect()
    return menu?.height ? Math.round(area.getBoundingClientRect().bottom - menu.bottom) : undefined
  }
  // The host's 150 are taken off the height of the area; the other 24 are the menu's own bottom
  // padding, 6 units of 4 pixels, with no bar adding to it.
  await expect.poll(gap).toBe(150 + 24)
})

test('labels that had no room in one mode are back in another with fewer of them', async () => {
  const { addRectangle, trelvo, engine, select, view } = await sharedEditor()
  const show = (editMode: string, label: string) => {
    trelvo.ui.registerComponent(editMode, ({ builder }: BuilderRenderContext) =>
      builder.Button('own', { label, icon: '@zelvan/Crop' }),
    )
    trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu', when: { editMode } }, [editMode])
  }
  // A thousand characters are meant to be too wide for the view. As both buttons have an icon, one
  // without room for its label has an empty text.
  show('Transform', 'Wide '.repeat(200))
  show('Vector', 'Short')
  select(addRectangle(200, 200))
  const label = () => view.querySelector('[data-cy="canvas-actions"] button')?.textContent
  await expect.poll(label).toBe('')
  // The width recorded for the long label must not outlive its mode, or the short one would stay
  // hidden too.
  engine.editor.setEditMode('Vector')
  await expect.poll(label).toBe('Short')
  engine.editor.setEditMode('Transform')
  await expect.poll(label).toBe('')
})

test('the menu doesn’t come up under the pointer, which may press a second time', async () => {
  const { addRectangle, trelvo, engine, view } = await sharedEditor()
  trelvo.ui.registerComponent('own', ({ builder }: BuilderRenderContext) =>
    builder.Button('own', { label: 'Delete '.repeat(9) }),
  )
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['own'])
  const tall = addRectangle(0, 0)
  engine.block.setHeight(tall, 5000)
  const canvas = await vi.waitUntil(() => view.querySelector('[class*="Canvas-module__uiElements"]'))
  const area = canvas.getBoundingClientRect()
  const menu = () => view.querySelector<HTMLElement>('[data-cy="canvas-actions"]')
  const at = { clientX: area.x + area.width / 2, clientY: area.y + 40 }
  // This has to come before the selection: the menu reads the latest press as it becomes visible,
  // and ignores one older than a second.
  window.dispatchEvent(new PointerEvent('pointerup', at))
  engine.block.select(tall)
  await expect.poll(() => menu()?.offsetWidth).toBeGreaterThan(100)
  const { left, right, top, bottom } = menu()!.getBoundingClientRect()
  expect(at.clientX > left && at.clientX < right && at.clientY > top && at.clientY < bottom).toBe(false)
})

test('a double click presses no button that its first press has brought', async () => {
  const { addRectangle, trelvo, engine, select, view } = await sharedEditor()
  const pressed: string[] = []
  const show = (editMode: string, label: string, onPress?: () => void) => {
    trelvo.ui.registerComponent(label, ({ builder }: BuilderRenderContext) =>
      builder.Button(label, {
        label,
        onClick() {
          pressed.push(label)
          onPress?.()
        },
      }),
    )
    trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu', when: { editMode } }, [label])
  }
  show('Vector', 'Apply', () => engine.editor.setEditMode('Transform'))
  show('Transform', 'Duplicate')
  select(addRectangle(200, 200))
  engine.editor.setEditMode('Vector')
  // The detail is the click count that a browser would set. Waiting for the label first makes sure
  // that the press hits the button of the new mode.
  const click = async (label: string, detail: number) => {
    const button = () => view.querySelector('[data-cy="canvas-actions"] button')
    await expect.poll(() => button()?.textContent).toBe(label)
    button()!.dispatchEvent(new MouseEvent('click', { bubbles: true, composed: true, detail }))
  }
  await click('Apply', 1)
  // As the second click of a pair that began on Apply, this one is stopped before it reaches
  // Duplicate.
  await click('Duplicate', 2)
  expect(pressed).toEqual(['Apply'])
  await click('Duplicate', 1)
  // Both clicks of this pair land on the same button, so both count.
  await click('Duplicate', 2)
  expect(pressed).toEqual(['Apply', 'Duplicate', 'Duplicate'])
})
