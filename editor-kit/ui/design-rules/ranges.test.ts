/*
 * Checks how `wrapToRange` treats both limits, far turns, infinity and an empty range.
 */
import { expect, test } from 'vitest'
import { wrapToRange } from './ranges'

test('angles turn into the half-open range, however far away they are', () => {
  // -190 lies 10 below the range, so it comes out as 180 - 10 = 170.
  const turned = [0, 180, -180, 181, -190, 540, 3600, 1e12 * 360, Number.POSITIVE_INFINITY].map((angle) =>
    wrapToRange(angle, -180, 180),
  )
  expect(turned).toEqual([0, 180, 180, -179, 170, 180, 0, 0, Number.POSITIVE_INFINITY])
  expect(() => wrapToRange(1, 2, 2)).toThrow('Parameter `min` must be smaller than `max`')
})
