/*
 * Checks how the clamp padding grows with the part of a page that outgrows the view.
 */
import { expect, test } from 'vitest'
import { pagePadding } from '../../setups/usualSetup'
import { cameraClampPadding } from './clampCamera'

// The insets leave 1000 pixels of width. A page of 1200 exceeds that by 200, so the ramp is 200 /
// 320 = 0.625 and left becomes 60 + 331 × 0.625, rounded to 267.
test.each([
  ['a page that fits stays where it was put', 800, 600, [60, 45, 60, 95]],
  ['one that is wider can be moved sideways', 1200, 600, [267, 45, 260, 95]],
  ['one that is much larger can be moved until its edges are well inside', 3000, 3000, [391, 365, 380, 415]],
])('%s', (_, width, height, expected) => {
  const insets = { left: 0, top: 0, right: 11, bottom: 0 }
  const view = { width: 1011, height: 700 }
  const { left, top, right, bottom } = cameraClampPadding({ width, height }, view, insets, pagePadding)
  expect([left, top, right, bottom]).toEqual(expected)
})
