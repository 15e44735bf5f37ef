/*
 * Pins when the header's length beats the counted one: 5 − 3.04 exceeds 0.1 and 3.04 lies past 3,
 * whereas 10 falls short of 59.9.
 */
import { expect, test } from 'vitest'
import { endOf } from './secondsOf'

test.each([
  ['a rounded header', { counted: 3.02, stated: 3, lastPicture: 2.98 }, 3.02],
  ['a last picture that is given too long', { counted: 5, stated: 3.04, lastPicture: 3 }, 3.04],
  ['a header that knows the beginning only', { counted: 60, stated: 10, lastPicture: 59.9 }, 60],
])('a film ends where players end it: %s', (_, ends, seconds) => {
  expect(endOf(ends)).toBe(seconds)
})
