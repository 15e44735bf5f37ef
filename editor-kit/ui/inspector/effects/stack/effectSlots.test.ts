/*
 * Checks how a stack of effects is sorted into groups of places, and at which stack index a new
 * effect goes in. Both tests use the same stack of four, the second also without its glow.
 */
import { expect, test } from 'vitest'
import { type EffectSlot, groupIntoSlots, insertionIndex, placeholder } from './effectSlots'

/**
 * The ids are 1 to 4. The third has no group, but still counts in the stack, so vignette stands at
 * index 3.
 */
const stack = ['duotone_filter', 'glow', 'unknown', 'vignette'].map((name, index) => ({
  id: index + 1,
  type: `//zv.zelvan.ozm/effect/${name}`,
}))
/**
 * Ids of placeholders are put in parentheses to tell them from effects.
 */
const shown = (slots: readonly EffectSlot[]) =>
  slots.map(({ id, effectStackIndex, isPlaceholder }) => [isPlaceholder ? `(${id})` : id, effectStackIndex])

test('effects stand in groups, each with a place for one at least', () => {
  const { filters, effects, adjustments } = groupIntoSlots(stack)
  expect(shown(filters)).toEqual([['1', 0]])
  expect(shown(effects)).toEqual([
    ['2', 1],
    ['4', 3],
  ])
  expect(shown(adjustments)).toEqual([['(empty-adjustments)', 4]])
  expect(insertionIndex(adjustments, adjustments[0]!, 4)).toBe(4)
})

test('a removed effect leaves its place until it is taken or the effect is back', () => {
  const left = [placeholder(0, 1, 'effects', '2')]
  const without = stack.filter(({ id }) => id !== 2)
  const { effects } = groupIntoSlots(without, left)
  expect(shown(effects)).toEqual([
    ['(2)', 1],
    ['4', 2],
  ])
  expect(effects.map(({ slotIndex }) => slotIndex)).toEqual([0, 1])
  // Index 2 is where vignette now stands, so the new effect goes in before it.
  expect(insertionIndex(effects, effects[0]!, 3)).toBe(2)
  expect(shown(groupIntoSlots(stack, left).effects)).toEqual([
    ['2', 1],
    ['4', 3],
  ])
})
