/*
 * Checks the key code and the typed text that toEngineKeyEvent gives for a table of key presses.
 */
import { expect, test } from 'vitest'
import { toEngineKeyEvent } from './toEngineKeyEvent'

// Letters count up from 10, so 'Z' is 10 + 90 - 65 = 35.
test.each([
  [{ key: 'Enter', shiftKey: true }, 41, '\u2028'],
  [{ key: 'Enter' }, 41, '\n'],
  [{ key: 'a' }, 10, 'a'],
  [{ key: 'Z', shiftKey: true }, 35, 'Z'],
  [{ key: '7' }, 7, '7'],
  [{ key: ' ' }, 42, ' '],
  [{ key: 'Backspace' }, 40, ''],
  [{ key: 'Dead' }, 255, ''],
  [{ key: 'F5' }, 255, 'F5'],
  [{ key: 'é' }, 255, 'é'],
])('the key %j', (event, key, characters) => {
  // The row is spread last, so its shiftKey replaces the default.
  const record = toEngineKeyEvent({
    shiftKey: false,
    metaKey: true,
    ctrlKey: false,
    altKey: false,
    ...event,
  } as KeyboardEvent)
  expect(record).toMatchObject({ key, characters, commandIsHeld: true, optionIsHeld: false })
})
