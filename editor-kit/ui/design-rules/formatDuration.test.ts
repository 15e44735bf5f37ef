/*
 * Checks both texts of a duration: 59.96 seconds round to 600 tenths before the split, hence
 * 1:00.0.
 */
import { expect, test } from 'vitest'
import { formatDuration } from './formatDuration'

test.each([
  [5, false, '0:05', 'PT0H0M5S'],
  [3725, false, '1:02:05', 'PT1H2M5S'],
  [65.25, true, '1:05.3', 'PT0H1M5S'],
  [59.96, true, '1:00.0', 'PT0H1M0S'],
])('%d seconds', (seconds, withTenths, timeString, periodString) => {
  expect(formatDuration(seconds, withTenths)).toEqual({ timeString, periodString })
})
