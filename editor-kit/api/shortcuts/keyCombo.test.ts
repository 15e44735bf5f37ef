/*
 * Pins down the normal form in which shortcuts are compared: parsing turns written combos into it,
 * and key events yield every combo they may stand for. A rule matches when the two texts are
 * equal.
 */
import { expect, test } from 'vitest'
import { eventShortcutCombos, normalizeShortcutSequence, parseShortcutCombo } from './keyCombo'

test.each([
  ['shift+mod+Z', 'Mod+Shift+z'],
  ['Ctrl+Alt+Del', 'Control+Alt+Delete'],
  ['cmd+ArrowLeft', 'Meta+ArrowLeft'],
  ['Shift++', 'Shift++'],
  ['++', '+'],
  ['+', '+'],
  ['spacebar', 'Space'],
])('%s is %s', (text, combo) => {
  expect(parseShortcutCombo(text)).toBe(combo)
})

test('a combo has exactly one key', () => {
  for (const text of ['Shift', 'a+b', 'Mod+']) {
    expect(() => parseShortcutCombo(text)).toThrow(
      `Invalid key combo "${text}": expected exactly one non-modifier key.`,
    )
  }
  // A lone space is the Space key, while spaces between combos separate the steps of a sequence.
  expect([normalizeShortcutSequence(' '), normalizeShortcutSequence('G  shift+D')]).toEqual(['Space', 'g Shift+d'])
})

// The Latin letter of the physical key is added only when the typed one isn't Latin.
test.each([
  ['the key beside X on a German keyboard', { key: 'y', code: 'KeyZ' }, ['y']],
  ['the same key on a Russian one', { key: 'я', code: 'KeyZ' }, ['я', 'z']],
  ['a digit with Shift', { key: '!', code: 'Digit1', shiftKey: true }, ['Shift+!', 'Shift+1']],
  ['Shift alone', { key: 'Shift', code: 'ShiftLeft', shiftKey: true }, []],
])('%s', (_, pressed, combos) => {
  const free = { metaKey: false, ctrlKey: false, altKey: false, shiftKey: false }
  expect(eventShortcutCombos({ ...free, ...pressed })).toEqual(combos)
})
