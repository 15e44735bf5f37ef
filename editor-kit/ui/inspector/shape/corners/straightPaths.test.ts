/*
 * Checks radius limits and point counts for paths in several notations.
 */
import { expect, test } from 'vitest'
import { maxCornerRadiusForPath } from './cornerRadii'
import { countPathPoints } from './straightPaths'

/**
 * Both sides double, so the shortest side of the first path, 10 long, is shown 20 long and allows
 * a radius of 10.
 */
const drawn = { width: 100, height: 10 }
const shown = { width: 200, height: 20 }

test.each([
  ['M 0 0 L 100 0 L 100 10 Z', 10],
  ['m0,0 100,0 0,10z', 10],
  ['M0 0H100V10H0Z', 10],
  ['M0 0L1e2 0-.5 10', 100],
  ['M0 0 C 1 1 2 2 3 3 Z', undefined],
  ['M 5 5', undefined],
])('%s is rounded by %s at most', (path, limit) => expect(maxCornerRadiusForPath(path, drawn, shown)).toBe(limit))

test('the points of a path are counted, also those without a letter of their own', () => {
  expect(countPathPoints('M0 0 10 0 L10 10 H5 Z')).toBe(4)
  expect(countPathPoints('M0 0 L10 0')).toBe(2)
})
