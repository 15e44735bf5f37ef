/*
 * Checks how far two views may differ and still count as the same.
 */
import { expect, test } from 'vitest'
import { isSameView } from './camera'

// At zoom 0.18, 0.4 units are 0.07 pixels, but 20 units are 3.6.
test.each([
  ['one that was gone back to', { zoom: 0.18000001, x: -900.4, y: 120 }, true],
  ['one that the person has moved', { zoom: 0.18, x: -880, y: 120 }, false],
  ['one that is nearer', { zoom: 0.19, x: -900, y: 120 }, false],
])('%s is told from the view before', (_, view, isSame) => {
  expect(isSameView({ zoom: 0.18, x: -900, y: 120 }, view)).toBe(isSame)
})
