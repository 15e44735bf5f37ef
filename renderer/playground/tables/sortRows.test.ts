/*
 * Takes one column through its presses with `nextSort` and checks the order that `sortRows` gives
 * for the states up and down.
 */
import { expect, test } from 'vitest'
import { nextSort, sortRows } from './sortRows'

test('a column sorts up, down and not at all, with empty cells always last', () => {
  // Mixed case, an accent and the numbers 9 and 10 exercise the collator. `undefined` precedes
  // `null` in both results because empty values tie and keep their order.
  const rows = ['Page 10', undefined, 'page 9', null, 'Éclair']
  const sorted = (sort: ReturnType<typeof nextSort>) => sortRows(rows, sort, (row) => row)
  const up = nextSort(undefined, 'name')
  const down = nextSort(up, 'name')
  expect(sorted(up)).toEqual(['Éclair', 'page 9', 'Page 10', undefined, null])
  expect(sorted(down)).toEqual(['Page 10', 'page 9', 'Éclair', undefined, null])
  expect([nextSort(down, 'name'), nextSort(down, 'size')]).toEqual([undefined, { key: 'size', down: false }])
})
