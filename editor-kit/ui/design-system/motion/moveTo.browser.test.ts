/*
 * Checks in a real browser where `moveTo` puts an element.
 */
import { expect, test } from 'vitest'
import { moveTo } from './moveTo'

test('an element stands where it was last moved to, on the pixel', () => {
  const element = document.body.appendChild(document.createElement('div'))
  element.style.cssText = 'position: fixed; left: 10px; top: 20px'
  // Each place counts from the element's own 10 and 20, not from the place before: -7 gives 3,
  // though 300 came first.
  const places = [
    [300, 45],
    [-7, 1234],
    [0, 0.5],
  ].map(([x, y]) => {
    moveTo(element, x!, y!)
    const { left, top } = element.getBoundingClientRect()
    return [left, top]
  })
  expect(places).toEqual([
    [310, 65],
    [3, 1254],
    [10, 20.5],
  ])
  element.remove()
})
