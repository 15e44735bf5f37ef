/*
 * Pins down how a date follows a new weekday: it goes to the nearest day of that name, even across
 * a month or year end.
 */
import { expect, test } from 'vitest'
import { valuesIn } from './valuesIn'
import { writtenLike } from './writtenLike'

test.each([
  ['Saturday 13 June', 'Sunday', 'Sunday 14 June'],
  ['Saturday 13 June', 'Friday', 'Friday 12 June'],
  ['Sa 31.1.', 'Sonntag', 'Sonntag 1.2.'],
  ['Thursday 31 December 2026', 'Friday', 'Friday 1 January 2027'],
  // The 14th is a Sunday: only the weekday was wrong.
  ['Saturday 14 June 2026', 'Sunday', 'Sunday 14 June 2026'],
])('a new weekday moves the date with it: %s, %s', (was, said, is) => {
  // Only the first value found in each text counts, so both texts must hold one.
  const [[old], [wanted]] = [valuesIn(was), valuesIn(said)]
  expect(writtenLike(old!, wanted!)).toBe(is)
})
