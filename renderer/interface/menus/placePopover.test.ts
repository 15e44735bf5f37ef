/*
 * Checks the placing arithmetic on plain rectangles in a window of 1000 by 600, without any
 * elements.
 */
import { expect, test } from 'vitest'
import { placePopover, placeSubmenu } from './placePopover'

const viewport = { width: 1000, height: 600 }
const anchor = (left: number, top: number) => ({ left, right: left + 100, top, bottom: top + 30 })

// Each row gives an anchor, a popover height and the expected place; the width is 200 and the
// right edges meet. For the first, left is 500 - 200 = 300 and top is 130 + 8 = 138. In the third,
// 238 would overflow, so top is held at 600 - 8 - 400 = 192.
test.each([
  ['below in the upper half', anchor(400, 100), 200, { left: 300, top: 138 }],
  ['above in the lower half', anchor(400, 500), 200, { left: 300, bottom: 108 }],
  ['below in the upper half even when it fits nowhere', anchor(400, 200), 400, { left: 300, top: 192 }],
  [
    'above from the lower half when neither fits and there is more room',
    anchor(400, 300),
    400,
    { left: 300, bottom: 192 },
  ],
  ['not beyond the left edge', anchor(20, 100), 200, { left: 8, top: 138 }],
  ['as high as the window, and scrolling', anchor(400, 500), 900, { left: 300, bottom: 8, maxHeight: 584 }],
])('a popover opens %s', (_, at, height, place) => {
  expect(placePopover(at, { width: 200, height }, viewport)).toEqual(place)
})

// On the right, 504 + 180 + 8 fits into 1000; from 904 it doesn't, so left becomes 700 - 4 - 180 =
// 516. Top is 280 + 6 - 90 = 196, and a height of 400 would make it negative, so 8 holds.
test('a submenu lies to the right of its menu, else to the left, level with its row', () => {
  const menu = { left: 300, right: 500, top: 100, bottom: 300 }
  const row = { left: 300, right: 500, top: 250, bottom: 280 }
  const size = { width: 180, height: 90 }
  expect(placeSubmenu(menu, row, size, viewport)).toEqual({ left: 504, top: 196 })
  expect(placeSubmenu({ ...menu, left: 700, right: 900 }, row, size, viewport)).toEqual({ left: 516, top: 196 })
  expect(placeSubmenu(menu, row, { width: 180, height: 400 }, viewport).top).toBe(8)
})
