/*
 * Checks each trim rule with a value that fits and with values beyond its limits, all applied to
 * the same trim.
 */
import { expect, test } from 'vitest'
import { withEnd, withLength, withStart } from './trimRules'

/**
 * Plays from 2 to 7, so the length can grow to 8 at most.
 */
const trim = { total: 10, offset: 2, length: 5 }

test.each([
  ['a length', withLength, 3, { length: 3 }],
  ['a length that the medium lacks', withLength, 9, { length: 8 }],
  ['a start', withStart, 4, { offset: 4, length: 3 }],
  ['a start past the end', withStart, 9, { offset: 6.9, length: 0.1 }],
  ['an end', withEnd, 4, { offset: 2, length: 2 }],
  ['an end before the start', withEnd, 1, { offset: 2, length: 0.1 }],
  ['an end past the medium', withEnd, 12, { offset: 2, length: 8 }],
] as const)('%s', (_, change, typed, expected) => {
  const result = change(trim, typed)
  // Compares only the listed fields, and loosely, because 7 − 0.1 isn't exact in floating point.
  for (const [name, value] of Object.entries(expected))
    expect(result[name as keyof typeof result], name).toBeCloseTo(value)
})
