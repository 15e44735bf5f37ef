/*
 * Paints three discs on plain grey, two that fade out over 8 pixels and one that ends within 1,
 * and expects only the last to remain in the thing.
 */
import { expect, test } from 'vitest'
import { regionOf } from '../Plane'
import { withoutLightOnGround } from './lightOnGround'

test('a light and a shadow without an outline are ground, and a white thing with one is not', () => {
  const [width, height] = [120, 40]
  const spots: readonly (readonly [x: number, light: number, rim: number])[] = [
    [20, 90, 8],
    [60, -90, 8],
    [100, 90, 1],
  ]
  const far = (index: number, x: number) => Math.hypot((index % width) - x, Math.floor(index / width) - 20)
  // With a rim of 8 the light falls from full at 8 pixels to none at 16, so the thing's border at
  // 14 lies on the slope.
  const values = Float32Array.from({ length: width * height * 3 }, (_, place) =>
    spots.reduce(
      (sum, [x, light, rim]) =>
        sum + light * Math.max(0, Math.min(1, (12 - far(Math.floor(place / 3), x)) / rim + 0.5)),
      140,
    ),
  )
  const thing = regionOf({ width, height, values }, (index) => spots.some(([x]) => far(index, x) < 14))
  const left = withoutLightOnGround({ width, height, values }, thing)
  expect(spots.map(([x]) => left.values[20 * width + x])).toEqual([0, 0, 1])
})
