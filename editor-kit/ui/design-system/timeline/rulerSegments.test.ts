/*
 * Pins label spacing, tick counts and the clipping to the seen stretch.
 */
import { expect, test } from 'vitest'
import { rulerLabel, rulerSegments } from './rulerSegments'

// At 0.3, 40 seconds would take only 12 pixels, so the first long interval of at least 40 pixels
// wins: 300 seconds, 90 pixels wide, with room for 2 ticks.
test.each([
  [50, ['0s', '4s', '8s'], 4],
  [100, ['0s', '2s', '4s'], 4],
  [1, ['0s', '40s', '1:20'], 0],
  [0.3, ['0s', '5:00', '10:00'], 2],
])('at %i pixels a second', (pixelRatio, labels, ticks) => {
  const segments = rulerSegments({ width: 10_000, pixelRatio })
  expect(segments.slice(0, 3).map(({ value }) => rulerLabel(value))).toEqual(labels)
  expect(segments[0]!.ticks).toBe(ticks)
})

test('an hour at a large scale has the segments only that are seen', () => {
  // 11,960 / 1200 rounds down to 9 and 14,360 / 1200 up to 12, which is excluded.
  const segments = rulerSegments({ width: 4_320_000, pixelRatio: 1200, zeroPointOffset: 40, seen: [12_000, 14_400] })
  expect(segments.map(({ value, offset }) => [value, offset])).toEqual([
    [9, 10_840],
    [10, 12_040],
    [11, 13_240],
  ])
})

test('a scale that is not known yet has no segments', () => {
  expect(rulerSegments({ width: 1000, pixelRatio: 0 })).toEqual([])
})
