/*
 * Checks the limits of the zoom steps, and that zooming by the wheel keeps the time under the
 * pointer in place.
 */
import { expect, test } from 'vitest'
import { zoomByWheel, zoomedIn, zoomedOut } from './zoomLevels'

test('steps end at the smallest and at the largest level', () => {
  expect([zoomedIn(1), zoomedIn(29), zoomedOut(0.25), zoomedOut(0.02)]).toEqual([1.25, 30, 0.25, 0.25])
})

test('the time under the pointer stays there, turn after turn', () => {
  const pointerX = 300
  const zeroPointOffset = 40
  const timeAt = ({ level, scrollX }: { level: number; scrollX: number }) =>
    (scrollX + pointerX - zeroPointOffset) / (40 * level)
  let view = { level: 2, scrollX: 500 }
  const before = timeAt(view)
  // Each turn multiplies the level by 1.1. The first goes from 2 to 2.2 and scrolls from 500 to
  // 576, which keeps 9.5 seconds under the pointer.
  for (let turn = 0; turn < 20; turn++) view = zoomByWheel({ ...view, deltaY: -20, pointerX, zeroPointOffset })!
  expect(view.level).toBeGreaterThan(10)
  expect(timeAt(view)).toBeCloseTo(before, 9)
  expect(zoomByWheel({ level: 30, deltaY: -20, pointerX, scrollX: 0, zeroPointOffset })).toBeUndefined()
})
