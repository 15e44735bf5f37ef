/*
 * Checks that a difference applied to the old value gives the new one, stays small, and leaves
 * untouched records the same objects.
 */
import { expect, test } from 'vitest'
import { differenceOf, withDifference } from './difference'

const [first, second, third] = ['a', 'b', 'c'].map((id) => ({ id, title: id }))

test.each([
  ['the same', { a: 1 }, { a: 1 }],
  ['a field changed, gone and new', { a: 1, b: 2, same: [1] }, { a: 2, c: { d: 3 }, same: [1] }],
  ['an item changed among others', [first, second, third], [first, { ...second, title: 'new' }, third]],
  ['an item added in front', [second, third], [first, second, third]],
  ['items gone and moved', [first, second, third], [third, first]],
  ['a list emptied', [first], []],
  ['plain values, some twice', ['x', 'x', 'y'], ['x', 'y', 'x', 'x']],
  ['a record for nothing', { active: null }, { active: { scene: 'long' } }],
  ['a list for a record', { value: {} }, { value: [] }],
])('%s travels as a difference', (_, before, after) => {
  const difference = differenceOf(before, after)
  // Goes through JSON as it does on the line, so nothing may depend on what JSON leaves out. Where
  // both sides are the same there is no difference, and `before` itself is compared.
  const sent = difference && JSON.parse(JSON.stringify(difference))
  expect(sent ? withDifference(before, sent) : before).toEqual(after)
})

test('a change among a thousand records travels alone and leaves the others as they are', () => {
  const before = { documents: Array.from({ length: 1000 }, (_, id) => ({ id: `${id}`, title: 'same' })) }
  const after = { documents: before.documents.with(500, { id: '500', title: 'new' }) }
  const difference = differenceOf(before, after)!
  // Three items suffice: keep `[0, 500]`, a change from 500, and keep `[501, 499]`.
  expect(JSON.stringify(difference).length).toBeLessThan(150)
  const { documents } = withDifference(before, difference) as typeof before
  // `toBe` asks for the very same object, on either side of the change.
  expect(documents[499]).toBe(before.documents[499])
  expect(documents[999]).toBe(before.documents[999])
})
