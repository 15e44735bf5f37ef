import { expect, test } from 'vitest'
import { gapToHeadline, placeAboveHeadline, placeAtHeading } from './figurePlacement'
import { medianFrameTime } from './frameTimes'

test('a drawing stands on the headline, later on a heading', () => {
  const above = placeAboveHeadline(1000, 100)
  expect(above).toEqual({ height: 280, y: -198 })
  expect(gapToHeadline(1000, 450, above, 0.5)).toBe(8)
  // Its lowest visible point, a quarter of its height below its centre, comes to rest 24 pixels over the heading.
  expect(placeAtHeading(800, 300, 0.25)).toEqual({ height: 168, y: 300 - 24 - 42 - 400 })
  expect(placeAtHeading(2000, 300, 0.25).height).toBe(190)
})

test('the first frames don’t count, nor does a single slow one', () => {
  expect(medianFrameTime([90, 90, 90, 90, 90, 16, 17, 18, 400])).toBe(18)
})
