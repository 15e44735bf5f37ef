/*
 * Checks the arithmetic of the lens, its tour and the planned page with plain numbers, so nothing
 * has to be rendered.
 */
import { expect, test } from 'vitest'
import { moveTime, tourStops } from './lensTour'
import { isLensFlipped, magnified } from './lensView'
import { planPageSize } from './planArrangements'

test('the glass shows what lies under its middle, twice as large', () => {
  // The picture is twice as wide as its tile, so half of its width is cut off, a quarter on each side.
  const tile = { x: 100, y: 20, width: 100, height: 100 }
  // The scale is the larger of 100/800 and 100/400, so the picture is drawn 200×100 with its
  // corner at (50, 20); x is then 38 - 2 × (150 - 50).
  const picture = { width: 800, height: 400 }
  expect(magnified({ x: 150, y: 70 }, tile, picture)).toEqual({ x: 38 - 200, y: 38 - 100, width: 400, height: 200 })
  expect(magnified({ x: 100, y: 20 }, tile, picture)).toMatchObject({ x: 38 - 100, y: 38 })
})

// At 390 the radius 38 and the label's 72 add up to exactly 500, which still fits.
test('the label changes sides where it would leave the row', () => {
  expect([isLensFlipped({ x: 390, y: 0 }, 500), isLensFlipped({ x: 391, y: 0 }, 500)]).toEqual([false, true])
})

test('a tour visits each tile twice, near its middle, and takes its time', () => {
  expect(tourStops(['a', 'b'], () => 0.5)).toEqual(
    ['a', 'a', 'b', 'b'].map((key) => ({ key, along: { x: 0.5, y: 0.5 } })),
  )
  // The clamp decides the outer two: 10 pixels would give 45 ms and 4000 would give 18000.
  expect([10, 200, 4000].map(moveTime)).toEqual([700, 900, 1600])
})

test('the planned page is as high as the tiles, unless it gets too wide', () => {
  expect(planPageSize(0.8, 184, 500)).toEqual({ width: 147, height: 184 })
  expect(planPageSize(4, 184, 500)).toEqual({ width: 500, height: 125 })
  // A width of 0 means unknown, so 184 × 4 stands unlimited.
  expect(planPageSize(4, 184, 0)).toEqual({ width: 736, height: 184 })
})
