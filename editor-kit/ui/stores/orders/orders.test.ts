/*
 * Checks how orders fall back between edit modes, which areas survive clearing, where insertions
 * land and what the hash ignores. The orders are reached through a new `UserInterfaceStore` in
 * each test, so no edit leaks into the next.
 */
import { expect, test } from 'vitest'
import { UserInterfaceStore } from '..'
import { hashOrder } from './OrderComponent'

const bar = 'zv.zelvan.inspector.bar'
const ids = (order: readonly { id: string }[]) => order.map(({ id }) => id).join(' ')

test('an edit mode without an order of its own shows that of Transform', () => {
  const { orders } = new UserInterfaceStore()
  const shown = (editMode: string) => ids(orders.get(bar, { when: { editMode } }).components)
  orders.set(bar, ['a', 'b'])
  expect([shown('Transform'), shown('Crop')]).toEqual(['a b', 'a b'])
  // Crop has no order yet, so the edit finds that of Transform and is stored back under that
  // context.
  orders.update(bar, 'b', 'c', { when: { editMode: 'Crop' } })
  expect(shown('Transform')).toBe('a c')
  // `set` doesn't fall back: it adds a second order, and Text still gets the first.
  orders.set(bar, ['crop'], { when: { editMode: 'Crop' } })
  expect([shown('Transform'), shown('Crop'), shown('Text')]).toEqual(['a c', 'crop', 'a c'])
})

test('the views of a panel keep to themselves', () => {
  const { orders } = new UserInterfaceStore()
  const captions = 'zv.zelvan.caption.panel'
  expect(orders.get(captions).components).toEqual(orders.get(captions, { when: { view: 'edit' } }).components)
  // `presets` stands inside the content section, so this also shows that removal reaches children.
  expect(orders.remove(captions, 'zv.zelvan.caption.panel.presets', { when: { view: 'style' } }).count).toBe(1)
  orders.set(bar, ['a'])
  orders.clearAllOrders()
  expect(orders.get(bar)).toEqual({ components: [], hash: 0 })
  expect(orders.get(captions, { when: { view: 'create' } }).components).toHaveLength(1)
})

// Brackets hold a group's children. With `b`, the one in the group is met first, yet the one after
// it at the top is matched as well.
test.each([
  ['first', 'before', 'x a g(b c) b'],
  [-1, 'after', 'a g(b c) b x'],
  ['b', 'before', 'a g(x b c) x b'],
  ['c', 'after', 'a g(b c x) b'],
  ['g', 'asChild', 'a g(b c x) b'],
  [{ id: 'a' }, 'replace', 'x g(b c) b'],
  ['none', 'after', 'a g(b c) b'],
] as const)('inserting at %o, %s, gives %s', (matcher, location, outcome) => {
  const { orders } = new UserInterfaceStore()
  orders.set(bar, ['a', { id: 'g', children: ['b', 'c'] }, 'b'])
  const { order } = orders.insert(bar, matcher, 'x', location)
  const text = order.map(({ id, children }) => (children ? `${id}(${ids(children)})` : id)).join(' ')
  expect(text).toBe(outcome)
})

test('the hash of an order stands for its ids, not for their places', () => {
  // Exclusive or gives the same result in either sequence, and the key is not hashed.
  expect(hashOrder([{ id: 'a' }, { id: 'b' }])).toBe(hashOrder([{ id: 'b', key: 'k' }, { id: 'a' }]))
  expect(hashOrder([{ id: 'a' }])).not.toBe(hashOrder([{ id: 'b' }]))
})
