/*
 * Checks that merging a newly arrived value with the former one hands back the old objects
 * wherever their content is equal.
 */
import { expect, test } from 'vitest'
import { keepUnchanged } from './keepUnchanged'

test('whatever did not change keeps its identity, also where it moved', () => {
  const before = {
    busy: false,
    documents: [{ id: 'a', tabs: [{ id: 1 }] }, { id: 'b' }],
    preferences: { theme: 'dark' },
  }
  const pushed = structuredClone(before)
  expect(keepUnchanged(before, pushed)).toBe(before)

  const now = keepUnchanged(before, {
    ...structuredClone(before),
    documents: [{ id: 'c' }, { id: 'b', title: 'New' }, { id: 'a', tabs: [{ id: 1 }] }],
  })
  // Entry `a` went from index 0 to 2, where the old list has nothing, so it has to be found by its
  // id.
  expect(now.documents[2]).toBe(before.documents[0])
  expect(now.documents[1]).toEqual({ id: 'b', title: 'New' })
  expect(now.preferences).toBe(before.preferences)
})

test('a field that became absent is absent', () => {
  expect(keepUnchanged({ a: 1, b: undefined }, { a: 1 })).toEqual({ a: 1 })
  // `toEqual` passes over undefined fields, so this line is what tells an absent `b` from an
  // undefined one.
  expect('b' in keepUnchanged({ a: 1, b: undefined }, { a: 1 })).toBe(false)
})
