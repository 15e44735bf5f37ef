/*
 * Checks the arithmetic on formats with plain objects and no engine: writing a side, changing the
 * unit and finding the lowest resolution.
 */
import { expect, test } from 'vitest'
import { lowestResolution, type PageFormat, withSide, withUnit } from './pageFormat'

const format = (changes: Partial<PageFormat>): PageFormat => ({
  unit: 'Pixel',
  width: 1000,
  height: 500,
  dpi: 72,
  pixelScale: 1,
  fontSizeUnit: 'Pixel',
  ...changes,
})

// In the second case a height of 0.5 at a ratio of 2 would give 1 by 0.5. The height is raised to
// 1 and the width to 2, which keeps the ratio.
test.each<[PageFormat, 'width' | 'height', number, boolean, (number | undefined)[]]>([
  [format({}), 'width', 400, true, [400, 200]],
  [format({}), 'height', 0.5, true, [2, 1]],
  [format({ width: 500, height: 1000 }), 'width', 0, true, [1, 2]],
  [format({}), 'width', 400, false, [400, 500]],
  [format({ width: undefined }), 'height', 80, true, [undefined, 80]],
  [format({ unit: 'Millimeter', width: 210, height: 297, dpi: 25.4 }), 'width', 0, false, [1, 297]],
])('%j with its %s at %d, linked: %s', (start, side, value, areLinked, sizes) => {
  const { width, height } = withSide(start, side, value, areLinked)
  expect([width, height]).toEqual(sizes)
})

// At 72 dpi 1080 pixels are 15 inches. Choosing the present unit returns the very same object, so
// text in points stays so.
test('another unit takes the same lengths, and text in points where one prints', () => {
  const inches = withUnit(format({ width: 1080 }), 'Inch')
  expect([inches.width, inches.fontSizeUnit]).toEqual([15, 'Point'])
  const points = format({ fontSizeUnit: 'Point' })
  expect(withUnit(points, 'Pixel')).toBe(points)
})

// A side of 0.01 inch needs 100 dpi to hold one pixel.
test('no side has less than a pixel', () => {
  expect([lowestResolution('Millimeter', 210, 297), lowestResolution('Inch', 0.01, 3)]).toEqual([1, 100])
})
