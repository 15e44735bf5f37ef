/*
 * Checks the height of the composer at its limits, and which Enter presses send.
 */
import { expect, test } from 'vitest'
import { composerHeight } from './composerHeight'
import { isSendKey } from './isSendKey'

// Thirteen lines of 22 and 20 of padding make 306; 40 % of 500 makes 200. In a window of 100 that
// would be 40, so the minimum of 64 wins.
test.each([
  [40, 1000, 64],
  [120.2, 1000, 121],
  [900, 1000, 306],
  [900, 500, 200],
  [900, 100, 64],
])('a text %d high in a window of %d takes %d pixels', (content, viewport, height) => {
  expect(composerHeight({ content, min: 64, line: 22, padding: 20, viewport })).toBe(height)
})

test('Enter sends unless it means something else', () => {
  const enter = { key: 'Enter', shiftKey: false, isComposing: false, keyCode: 13 }
  const presses = [enter, { ...enter, shiftKey: true }, { ...enter, isComposing: true }, { ...enter, keyCode: 229 }]
  expect(presses.map(isSendKey)).toEqual([true, false, false, false])
})
