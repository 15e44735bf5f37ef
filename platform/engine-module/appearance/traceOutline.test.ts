/*
 * Feeds small computed pictures of 60 by 60 pixels to traceOutline and reads the path data back as
 * lists of points. Since curves may lie a little beside the pixels, the tests compare rounded
 * corners or count curves instead of expecting exact paths.
 */
import { expect, test } from 'vitest'
import { type Opacity, traceOutline } from './traceOutline'

const picture = (opacityAt: (x: number, y: number) => number): Opacity => {
  const values = Array.from({ length: 60 * 60 }, (_, index) => opacityAt(index % 60, Math.floor(index / 60)))
  return { width: 60, height: 60, values: Uint8Array.from(values) }
}

/** Where the curves end, one list for each closed line. */
const linesOf = (data: string) =>
  data
    .split('M')
    .slice(1)
    .map((line) =>
      line.split('Q').map((curve) =>
        curve
          .match(/-?[\d.]+/g)!
          .slice(-2)
          .map(Number),
      ),
    )

/**
 * The upper bound is left out, so 10 to 50 covers 40 pixels.
 */
const isBetween = (from: number, to: number, x: number, y: number) => x >= from && x < to && y >= from && y < to

test('areas are traced round their pixels, their holes the other way round, whatever they are seen through', () => {
  // The faint ring must give the same outline, because the threshold is half of the strongest
  // value: 20 for a strength of 40.
  for (const strength of [255, 40]) {
    const ring = picture((x, y) => (isBetween(10, 50, x, y) && !isBetween(20, 40, x, y) ? strength : 0))
    const lines = linesOf(traceOutline(ring, { smoothing: 4, deviation: 2 }))
    const corners = lines.map((line) =>
      line.map((ends) => ends.map((value) => Math.round(value / 10)).join()).join(' '),
    )
    // The outer line goes right first, the hole down first, so they run in opposite directions.
    expect(corners).toEqual(['1,1 5,1 5,5 1,5 1,1', '2,2 2,4 4,4 4,2 2,2'])
  }
  const nothing = picture(() => 0)
  expect(traceOutline(nothing, { smoothing: 4, deviation: 2 })).toBe('')
})

test('frayed edges are evened out and specks left out, as far as is allowed', () => {
  const frayed = picture((x, y) => {
    const isSpeck = x === 3 && y === 3
    // Odd columns begin at 12 and even ones at 10, which gives the upper edge teeth of two pixels.
    return isSpeck || (isBetween(10, 50, x, y) && y >= 10 + 2 * (x % 2)) ? 255 : 0
  })
  const [lines, faithful] = [
    { smoothing: 4, deviation: 1 },
    { smoothing: 0, deviation: 0.1 },
  ].map((limits) => linesOf(traceOutline(frayed, limits)))
  // The speck's contour has 4 points. A smoothing of 4 asks for more than 16, a smoothing of 0 for
  // more than none.
  expect(lines).toHaveLength(1)
  expect(lines![0]!.length).toBeLessThan(12)
  expect(faithful).toHaveLength(2)
  // The speck lies higher up and is found first, so the large area is the second line.
  expect(faithful![1]!.length).toBeGreaterThan(40)
})
