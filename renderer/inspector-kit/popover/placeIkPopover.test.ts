/*
 * Checks on which side of one fixed anchor a popover lands and where its left edge ends up, in a
 * window 700 high.
 */
import { expect, test } from 'vitest'
import { placeIkPopover } from './placeIkPopover'

/**
 * Leaves 700 - 8 - 504 = 188 below it and 468 - 4 - 8 = 456 above.
 */
const anchor = { left: 100, top: 468, bottom: 500, width: 60 }

test.each([
  ['fits below', 100, 150, 400, { left: 80, top: 504, maxHeight: 188, side: 'below' }],
  ['has more room above', 100, 300, 400, { left: 80, top: 164, maxHeight: 456, side: 'above' }],
  ['is taller than both rooms', 100, 900, 400, { left: 80, top: 8, maxHeight: 456, side: 'above' }],
  ['is wider than the window', 400, 150, 300, { left: 8, top: 504, maxHeight: 188, side: 'below' }],
])('a popover that %s', (_, width, height, windowWidth, placement) => {
  expect(placeIkPopover(anchor, { width, height }, { width: windowWidth, height: 700 })).toEqual(placement)
})
