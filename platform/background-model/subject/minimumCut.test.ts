/*
 * Holds the cut against brute force: on 40 small pictures with pseudo-random pulls and bonds, its
 * cost has to equal the lowest among all 4096 ways to part 12 pixels.
 */
import { expect, test } from 'vitest'
import { type Bonds, minimumCut } from './minimumCut'

test('no other way to part a picture costs less', () => {
  const [width, height] = [4, 3]
  const count = width * height
  const steps = [1, width - 1, width, width + 1]
  let state = 1
  const next = (below: number) => {
    state = (state * 48_271) % 2_147_483_647
    return state % below
  }
  for (let round = 0; round < 40; round++) {
    // Whole numbers keep the sums exact, so that toBe can compare them.
    const pull = Float32Array.from({ length: count }, () => next(21) - 10)
    const bonds = steps.map(() => Float32Array.from({ length: count }, () => next(9))) as unknown as Bonds
    const costOf = (isInside: (index: number) => boolean) => {
      let cost = 0
      for (let index = 0; index < count; index++) {
        cost += Math.max(0, isInside(index) ? -pull[index]! : pull[index]!)
        for (const [way, step] of steps.entries()) {
          const other = index + step
          // Keeps out bonds that wrap around a row's end: from 3 a step of 1 leads to 4, three
          // columns away.
          const isNear = other < count && Math.abs((other % width) - (index % width)) < 2
          if (isNear && isInside(index) !== isInside(other)) cost += bonds[way]![index]!
        }
      }
      return cost
    }
    const { values } = minimumCut({ width, height, values: undefined }, pull, bonds)
    const all = Array.from({ length: 2 ** count }, (_, choice) => costOf((index) => ((choice >> index) & 1) === 1))
    // Costs are compared, not parts, as several partings may cost the same.
    expect(costOf((index) => values[index] === 1)).toBe(Math.min(...all))
  }
})
