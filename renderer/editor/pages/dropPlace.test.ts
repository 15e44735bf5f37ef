/*
 * Checks where a dropped page lands among three rows, before the first, between two and past the
 * end, and where keys lead.
 */
import { expect, test } from 'vitest'
import { dropPlace, nextPageIndex } from './dropPlace'

const rows = [10, 20, 30].map((middle, index) => ({ page: index + 1, middle }))

test.each([
  [0, { page: 1, isAfter: false }],
  [15, { page: 2, isAfter: false }],
  [99, { page: 3, isAfter: true }],
])('a page that is let go at %i', (pointer, place) => {
  expect(dropPlace(rows, pointer)).toEqual(place)
})

test('keys stay within the strip, and the arrows across it are left alone', () => {
  // From the last of three, ArrowRight stays at index 2.
  const across = ['ArrowLeft', 'ArrowRight', 'Home', 'End', 'ArrowUp'].map((key) => nextPageIndex(key, 2, 3, false))
  expect(across).toEqual([1, 2, 0, 2, undefined])
})
