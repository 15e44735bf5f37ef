/*
 * Checks scores, order and threshold on a few short texts.
 */
import { expect, test } from 'vitest'
import { fuzzyMatch } from './fuzzyMatch'

const items = ['abc', 'xabc', 'acb', '']

// In 'xabc' the letters weigh 0.75 / 2, 0.5 and 0.25, and their sum of 1.125 divided by 3 gives
// 0.375.
test.each([
  ['ABC', {}, { abc: 1, xabc: 0.375 }],
  ['ABC', { caseSensitive: true }, { abc: 0.5, xabc: 0.375 }],
  ['', {}, { '': 1 }],
  ['abc', { threshold: 0 }, { abc: 1, xabc: 0.375, acb: 0.278, '': 0 }],
])('%j with %j gives %j', (query, options, expected) => {
  const found = fuzzyMatch(query, items, options).map(({ item, score }) => [item, Number(score.toFixed(3))])
  expect(found).toEqual(Object.entries(expected))
})
