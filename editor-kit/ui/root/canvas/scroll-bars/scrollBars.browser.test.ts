import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test } from 'vitest'

test('the canvas follows the handle of its scroll bar, however fast that is pulled beyond the ends', async () => {
  const { engine, view } = await sharedEditor()
  engine.scene.setZoomLevel(6)
  const bar = () => view.querySelector('[data-cy="scrollBarX"]')
  await expect.poll(() => bar()?.clientWidth).toBeGreaterThan(0)
  const { left, right } = bar()!.getBoundingClientRect()
  const handle = () => bar()!.firstElementChild as HTMLElement
  const distanceTo = (end: number) => Math.abs(engine._camera.scrollPercentage.value().x - end)
  const send = (type: string, clientX: number) =>
    handle().dispatchEvent(new PointerEvent(type, { bubbles: true, composed: true, clientX }))
  // The browser holds no pointer that it hasn't sent itself.
  handle().setPointerCapture = () => {}
  const middle = handle().getBoundingClientRect().left + 5
  send('pointerdown', middle)
  // The bar learns the scene's new size with the next picture, and is pulled on until then.
  await expect
    .poll(() => {
      send('pointermove', right + 50)
      return distanceTo(100)
    })
    .toBeLessThan(5)
  for (const [x, end] of [
    [left - 50, 0],
    [right + 50, 100],
    [left - 50, 0],
  ] as const) {
    send('pointermove', x)
    // The track is a little shorter than what is seen of the scene.
    await expect.poll(() => distanceTo(end)).toBeLessThan(5)
  }
  send('pointerup', left)
  send('pointermove', right)
  expect(distanceTo(0)).toBeLessThan(5)
})
