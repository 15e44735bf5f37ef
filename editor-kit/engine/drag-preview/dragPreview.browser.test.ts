/*
 * Checks the measurements and the choice of a picture with tables of numbers, then plays a whole
 * drag on the page. That last test drives attachDragPreview through a fake engine: it changes what
 * the engine reports, calls sync and reads the tile's styles. Its picture is a data address, so no
 * server is needed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { attachDragPreview } from './attachDragPreview'
import { unrotatedSize } from './DragPreviewTile'
import { dragPreviewSource } from './dragPreviewSource'
import { fitPreviewSize, springProgress } from './measures'

// 1600 by 900 is scaled by 0.075, and 67.5 rounds to 68. For 10 by 3000 the width comes to 0.4,
// which is held at 1. A side of zero, or no size, gives the full square.
test.each([
  [{ width: 1600, height: 900 }, 120, 68],
  [{ width: 10, height: 3000 }, 1, 120],
  [{ width: 0, height: 50 }, 120, 120],
  [undefined, 120, 120],
])('the tile for %j', (size, width, height) => {
  expect(fitPreviewSize(size)).toEqual({ width, height })
})

test('the spring starts at rest, overshoots only when it may, and arrives', () => {
  expect([0.85, 1].map((damping) => [springProgress(0, damping), springProgress(1, damping)])).toEqual([
    [0, 1],
    [0, 1],
  ])
  // Step 30 is left out, since progress is exactly 1 there. At a damping of 0.85 the spring first
  // passes 1 at about 0.91, so steps 28 and 29 show it.
  const way = (damping: number) => Array.from({ length: 30 }, (_, step) => springProgress(step / 30, damping))
  expect(Math.max(...way(0.85))).toBeGreaterThan(1)
  expect(Math.max(...way(1))).toBeLessThan(1)
})

test('a rotated block is lifted in its own size', () => {
  const [width, height, angle] = [200, 80, 0.6]
  const box = {
    width: width * Math.cos(angle) + height * Math.sin(angle),
    height: width * Math.sin(angle) + height * Math.cos(angle),
  }
  // The upright box is about 210.2 by 179.0. Over the frame, sum and difference give 2.78 and
  // 0.52, hence a scale of 2.
  const lifted = unrotatedSize(box, { width: 100, height: 40 })
  expect(lifted.width).toBeCloseTo(width)
  expect(lifted.height).toBeCloseTo(height)
})

/**
 * Without sorting by width, the first one wide enough would be 1200.
 */
const sources = [120, 1200, 480].map((width) => ({ uri: `${width}.png`, width, height: width }))

test.each([
  ['the smallest sharp enough', {}, sources, '480.png'],
  ['the largest of small ones', {}, sources.slice(0, 1), '120.png'],
  ['one that a page can load', { previewFileURI: 'bundle://a.png', imageFileURI: 'photos/a.png' }, [], 'photos/a.png'],
  ['none', { imageFileURI: 'opfs://a.png' }, [], undefined],
])('picture of a block: %s', (_, texts: Record<string, string>, set, uri) => {
  const blocks = {
    getFill: () => 5,
    getString: (_id: number, path: string) => texts[path.replace('fill/image/', '')] ?? '',
    getSourceSet: () => set,
  }
  expect(dragPreviewSource(blocks, 1)).toBe(uri)
})

let target: HTMLElement
beforeEach(() => {
  target = document.body.appendChild(document.createElement('div'))
  Object.assign(target.style, { width: '300px', height: '300px', cursor: 'move' })
})
afterEach(() => target.remove())

const dot = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"/>'
const tile = () => document.querySelector<HTMLElement>('[data-cy=engine-drag-preview]')

test('the tile follows the pointer until the drag ends, and escape ends it', async () => {
  let dragged: number | undefined
  const engine = {
    getDragPreviewSource: () => (dragged === undefined ? undefined : { block: dragged }),
    getPendingLongPressBlock: () => undefined,
    cancelDragToSwapFills: vi.fn(() => {
      dragged = undefined
    }),
  }
  const block = {
    getFill: () => 5,
    getString: (_: number, path: string) => (path.endsWith('imageFileURI') ? dot : ''),
    getSourceSet: () => [],
    getScreenSpaceBoundingBoxXYWH: () => [10, 10, 100, 100],
    getFrameWidth: () => 50,
    getFrameHeight: () => 50,
  }
  const preview = attachDragPreview(target, engine, { block, editor: {} } as never)
  const move = (x: number, y: number) =>
    target.dispatchEvent(new PointerEvent('pointermove', { isPrimary: true, clientX: x, clientY: y, bubbles: true }))

  preview.sync()
  expect(tile()).toBeNull()
  move(100, 100)
  dragged = 1
  preview.sync()
  // 100 less half of 120 less the margin of 24 is 16.
  expect([target.style.cursor, tile()?.style.transform]).toEqual(['grabbing', 'translate(16px, 16px)'])
  await vi.waitFor(() => expect(tile()?.querySelector('img')?.naturalWidth).toBe(200))
  // The picture is twice as wide as high, which shows once the tile has arrived.
  await vi.waitFor(() => expect(tile()?.style.height).toBe('108px'))
  move(160, 120)
  // The tile is now 120 by 60, so its top is at 120 - 30 - 24 = 66.
  expect(tile()?.style.transform).toBe('translate(76px, 66px)')

  const heard = vi.fn()
  // Registered after the preview's Escape listener on the same window, so it stays silent only if
  // the event is stopped at once. As it is never called, once doesn't remove it and the last line
  // has to.
  window.addEventListener('keydown', heard, { once: true })
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
  expect([tile(), target.style.cursor]).toEqual([null, 'move'])
  expect([engine.cancelDragToSwapFills.mock.calls.length, heard.mock.calls.length]).toEqual([1, 0])
  preview.dispose()
  window.removeEventListener('keydown', heard)
})
