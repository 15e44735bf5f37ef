/*
 * Checks the helpers that write counts, durations, credits, file names, initials and pack ids as
 * text, one call and its expected result in each row.
 */
import { expect, test } from 'vitest'
import { packIdFromTitle } from '../packs/packs'
import { compactCount, countLabel, creditsLabel, formatCredits, shortDuration } from './counts'
import { baseName, stripExtension, userInitials } from './names'

// The calls run while the table is built, before any test starts. The counts sit on the limits:
// 9,949 still has a decimal, while 9,950 would round to "10.0k" and so goes to whole thousands.
test.each([
  [countLabel(1, 'image'), '1 image'],
  [countLabel(undefined, 'image'), '0 images'],
  [compactCount(999.4), '999'],
  [compactCount(9_949), '9.9k'],
  [compactCount(9_950), '10k'],
  [compactCount(999_500), '1.0M'],
  [shortDuration(59_999), '59s'],
  [shortDuration(65_000), '1m 5s'],
  [shortDuration(-5), '0s'],
  [formatCredits(1_234_567.8), '1.234.567 cr'],
  [creditsLabel(1.9), '1 credit'],
  [baseName('C:\\Users\\ana\\flyer.png'), 'flyer.png'],
  [baseName('/'), '/'],
  [stripExtension('notes.v2.txt'), 'notes.v2'],
  [stripExtension('notes.'), 'notes.'],
  [userInitials('Ana Maria López'), 'AL'],
  [userInitials('ana_lopez@example.test'), 'AL'],
  [userInitials(null), '?'],
  [packIdFromTitle(' Café Noir, 2.0! '), 'cafe-noir-2.0'],
  [packIdFromTitle('one - . two'), 'one.two'],
])('%s', (written, expected) => {
  expect(written).toBe(expected)
})
