/*
 * Tests the panel edge and the conversation title in a real browser, by what comes out: the
 * announced width, the focus and the calls made. Pointer events for the edge are dispatched by
 * hand, while keys go through the browser's own input.
 */
import { useState } from 'react'
import { sidebarWidthSetting } from 'renderer/interface'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ChatTitle } from './ChatTitle'
import { PanelResizer } from './PanelResizer'

function Panel() {
  const [width, setWidth] = useState<number>()
  return (
    <div style={{ position: 'relative', height: 100, width: width ?? 350 }}>
      <PanelResizer panel={sidebarWidthSetting} label="Resize" width={width} onChange={setWidth} />
    </div>
  )
}

test('a panel is resized by dragging and by keys within its limits, and goes back to its usual width', async () => {
  const draw = show(<Panel />)
  const edge = page.getByRole('separator')
  const width = (value: number) => expect.element(edge).toHaveAttribute('aria-valuenow', String(value))
  const drag = (type: string, clientX: number) =>
    edge.element().dispatchEvent(new PointerEvent(type, { clientX, pointerId: 1, bubbles: true }))
  // The made-up pointer is not an active one, for which the real method throws.
  edge.element().setPointerCapture = () => {}
  drag('pointerdown', 350)
  drag('pointermove', 390)
  await width(390)
  expect(document.body).toHaveClass('is-resizing-panel')
  drag('pointermove', 900)
  // The drag asks for 350 + 900 - 350 = 900, and the upper limit holds it at 440.
  await width(440)
  drag('pointerup', 900)
  // The drag is over, so this changes nothing: the key below starts from 440 and gives 440 - 16 =
  // 424.
  drag('pointermove', 300)
  expect(document.body).not.toHaveClass('is-resizing-panel')
  edge.element().focus()
  await userEvent.keyboard('{ArrowLeft}')
  await width(424)
  await userEvent.keyboard('{Escape}')
  await width(350)
  drag('pointerdown', 350)
  // Removes the panel while the pointer is still down, so no release reaches it.
  draw(null)
  expect(document.body).not.toHaveClass('is-resizing-panel')
})

test('a conversation is renamed once, and only to another name', async () => {
  const onRename = vi.fn()
  show(<ChatTitle title="Poster" onRename={onRename} all="All designs" onAll={() => {}} />)
  const name = page.getByRole('button', { name: 'Poster' })
  const rename = async (...keys: string[]) => {
    await name.click()
    // Opening the menu has put the focus on Rename, which Enter then presses.
    await userEvent.keyboard('{Enter}')
    await expect.element(page.getByRole('textbox', { name: 'Chat name' })).toHaveFocus()
    await userEvent.keyboard(keys.join(''))
    await expect.element(name).toHaveFocus()
  }
  await rename('  {Enter}')
  await rename('Flyer{Escape}')
  expect(onRename).not.toHaveBeenCalled()
  await rename(' Flyer {Enter}')
  expect(onRename).toHaveBeenCalledExactlyOnceWith('Flyer')
})
