/*
 * Checks which rows are chosen for a view's aspect, and where the pages then stand.
 */
import { expect, test } from 'vitest'
import { arrangeFreePages } from './arrangeFreePages'

const square = { width: 1000, height: 1000 }
const pages = (count: number) => Array.from({ length: count }, () => square)

test.each([
  ['four squares in a square view', 4, 1, [2, 2]],
  ['four squares in a very wide view', 4, 10, [4]],
  ['three squares in a square view: the fuller row is above', 3, 1, [2, 1]],
  ['nine squares, too many to try all rows', 9, 1, [3, 3, 3]],
  ['none', 0, 1, []],
])('%s', (_, count, aspect, rows) => {
  expect(arrangeFreePages(pages(count), aspect).rows).toEqual(rows)
})

test('rows stand in the middle, with room between them', () => {
  // The gap is 8% of the height, 80. The upper row is 2080 wide, so the lone page starts at (2080
  // - 1000) / 2 = 540.
  expect(arrangeFreePages(pages(3), 1).positions).toEqual([
    { x: 0, y: 0 },
    { x: 1080, y: 0 },
    { x: 540, y: 1080 },
  ])
})
