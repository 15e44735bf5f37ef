/*
 * Pins down how scores are rounded for display and how axes are tallied.
 */
import { expect, test } from 'vitest'
import { shownScore, tallyScores } from './scores'

test('a score below eight never reads as eight', () => {
  // Pairs of raw and shown score. 7.9 would round to 8 but is held at 7.5; 9.76 doubles to 19.52,
  // rounds to 20 and halves to 10.
  const scores = [
    [7.25, 7.5],
    [7.9, 7.5],
    [8, 8],
    [9.76, 10],
    [-1, 0],
    [12, 10],
  ] as const
  expect(scores.map(([score]) => shownScore(score))).toEqual(scores.map(([, shown]) => shown))
})

test('the first of the lowest axes is named, and axes that don’t apply are left out', () => {
  // "craft" and "copy" tie at 6, so their order here decides the result.
  const axes = [
    { axis: 'brand', score: null },
    { axis: 'craft', score: 6 },
    { axis: 'copy', score: 6 },
    { axis: 'color', score: 9 },
  ]
  expect(tallyScores(axes)).toMatchObject({ good: 1, lowest: { axis: 'craft' }, scored: { length: 3 } })
  // The slice leaves only "brand", which has no score.
  expect(tallyScores(axes.slice(0, 1))).toBeNull()
})
