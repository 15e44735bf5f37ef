/*
 * Checks that sizeOf halves 4096 by 1024 to fit 2048, and gives a square for unusable formats.
 */
import { expect, test } from 'vitest'
import { sizeOf } from './sizes'

test.each([
  ['16:9', [1344, 768]],
  [{ width: 4096, height: '1024' }, [2048, 512]],
  ['constructor', [1024, 1024]],
  [{ width: Number.POSITIVE_INFINITY, height: 5 }, [1024, 1024]],
])('a picture of the format %j has a size that can be painted', (format, [width, height]) => {
  expect(sizeOf(format)).toEqual({ width, height })
})
