import { expect, test } from 'vitest'
import { normalizeShortcutSequence, parseShortcutCombo } from './keyCombo'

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
  expect([normalizeShortcutSequence(' '), normalizeShortcutSequence('G  shift+D')]).toEqual(['Space', 'g Shift+d'])
})
