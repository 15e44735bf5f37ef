/*
 * Checks the arithmetic behind the chart: how one request is divided into parts, and how a turn's
 * requests come to share one division, one axis and a context limit.
 */
import { expect, test } from 'vitest'
import { axisStep, tokenChartColumns, tokenSegments } from './tokenChart'

const row = { offset: 0, ms: 1 }
/**
 * 8000 in all against a first request of 2000 tokens: a ratio of 0.25, so 6000 become 1500 and
 * 2000 become 500.
 */
const fixed = { rules: 4000, skills: 2000, server: 0, tools: 2000, first: 2000 }

test('a request shows its fixed parts by the measure of the turn’s first one, and never more than it sent', () => {
  const tokensOf = (request: Parameters<typeof tokenSegments>[0]) =>
    tokenSegments(request)?.segments.map(({ key, tokens }) => [key, tokens])
  const split = { ...row, input: 3000, cachedInput: 1000, fixed }
  expect(tokensOf(split)).toEqual([
    ['rules', 1500],
    ['tools', 500],
    ['conversation', 2000],
  ])
  // Only 1000 tokens remain for parts worth 2000, so they are scaled down three to one.
  expect(tokenSegments({ ...split, input: 0 })).toMatchObject({
    clamped: true,
    segments: [{ tokens: 750 }, { tokens: 250 }, { tokens: 0 }],
  })
  // The ratio is capped at 0.5, and 6000 become 3000.
  expect(tokensOf({ ...split, fixed: { ...fixed, first: 99_999 } })?.[0]).toEqual(['rules', 3000])
  expect(tokensOf({ ...row, cachedInput: 5, cacheWrite: 2 })).toEqual([
    ['cached', 5],
    ['new', 2],
  ])
  expect(tokensOf({ ...row, output: 9 })).toBeUndefined()
})

test('columns are split alike, and the context window shows once a third of it is in use', () => {
  const near = { ...row, input: 70_000, fixed: { ...fixed, window: 200_000 } }
  expect(tokenChartColumns([near])).toMatchObject({ split: true, limit: 200_000, top: 200_000, ticks: { length: 4 } })
  expect(tokenChartColumns([{ ...near, input: 60_000 }]).limit).toBeUndefined()
  // One row without fixed parts makes all columns plain.
  const mixed = tokenChartColumns([near, { ...row, input: 10 }, { ...row, output: 1 }])
  expect(mixed.columns.map(({ segments }) => segments.map(({ key }) => key))).toEqual([['input'], ['input'], []])
  expect([0, 7, 12_345, 800_000].map(axisStep)).toEqual([1, 2, 5000, 200_000])
})
