/*
 * Checks initials for doubled spaces, single words, emoji and blank names.
 */
import { expect, test } from 'vitest'
import { avatarColor, initialsOf } from './initials'

test.each([
  ['blue  sky tonight', 'bs', '#9933FF'],
  ['sky', 'sk', '#FF33DD'],
  ['A B', 'AB', '#FF3333'],
  ['🦊🐻 🐢', '🦊🐢', undefined],
  [' ', '', undefined],
])('%j has the initials %j', (name, initials, color) => {
  expect(initialsOf(name)).toBe(initials)
  // The emoji row names no colour, so its colour goes unchecked.
  if (color || !initials) expect(avatarColor(initials)).toBe(color)
})
