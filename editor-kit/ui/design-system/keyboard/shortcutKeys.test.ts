/*
 * Checks how written combinations are brought into one form, and then which key presses they
 * match, using plain objects in place of real events.
 */
import { expect, test } from 'vitest'
import { matchesShortcut, normalizeShortcutKeys, platformModKey } from '.'

test.each([
  ['ctrl+shift+esc', 'Control+Shift+Escape'],
  ['Option+Return', 'Alt+Enter'],
  ['mod+k', 'Mod+k'],
  ['F6', 'F6'],
  ['', ''],
  ['cmd+plus', 'Meta++'],
  ['Ctrl+', 'Control++'],
  ['Control++', 'Control++'],
  ['+', '+'],
  ['ctrl + space', 'Control+ '],
])('%j is written %j', (text, canonical) => {
  expect(normalizeShortcutKeys(text)).toBe(canonical)
})

/** A key press as `modifiers code key`. */
function press(text: string): KeyboardEvent {
  // `C Enter` has no third word, so its key is `Enter` too; a blank separates the words, hence
  // `Blank` for the space bar.
  const [held, code, key = code] = text.split(' ') as [string, string, string?]
  return {
    code,
    key: key === 'Blank' ? ' ' : key,
    ctrlKey: held.includes('C'),
    metaKey: held.includes('M'),
    altKey: held.includes('A'),
    shiftKey: held.includes('S'),
  } as KeyboardEvent
}
/**
 * The expected modifier follows the machine that runs the tests, as `Mod` does.
 */
const mod = platformModKey === 'Meta' ? 'M' : 'C'

test.each([
  ['Mod+Shift+z', `${mod}S KeyZ Y`, true],
  ['Mod+Shift+z', `${mod}SA KeyZ Z`, false],
  ['Mod+z', '- KeyZ z', false],
  ['1', '- Digit1 &', true],
  ['1', '- Numpad1 1', false],
  ['+', '- NumpadAdd +', true],
  ['+', 'S Equal +', false],
  ['Shift++', 'S Equal +', true],
  ['-', '- NumpadSubtract -', true],
  ['Space', '- Space Blank', true],
  [' ', '- Space Blank', true],
  ['Control+ ', 'C Space Blank', true],
  ['Control + Enter', 'C Enter', true],
  ['shift+a', 'S KeyA A', false],
])('%j for %j: %s', (combination, pressed, matches) => {
  // `Mod+Shift+z` matches a key that writes Y because only `KeyZ` counts, while lower-case
  // `shift+` is not read as a modifier.
  expect(matchesShortcut(press(pressed), combination)).toBe(matches)
})
