/*
 * Pins down how an angle splits into a quarter and a rest, and how both edits keep the other part.
 */
import { expect, test } from 'vitest'
import { cropRotation, straightened, turned } from './cropRotation'

test.each([
  [10, { base: 0, straighten: 10 }],
  [44.9999, { base: 0, straighten: 45 }],
  [280, { base: 270, straighten: 10 }],
  [250, { base: 270, straighten: -20 }],
  [-80, { base: -90, straighten: 10 }],
])('%d degrees are quarters and a rest', (degrees, parts) => expect(cropRotation(degrees)).toEqual(parts))

test('an angle typed and a quarter turned keep the rest', () => {
  // 280 has the base 270, and 30.4 is rounded to 30, which gives 300.
  expect(straightened(280, 30.4)).toBe(300)
  expect([45, -45].map((typed) => straightened(0, typed))).toEqual([44.9999, -44.9999])
  expect(turned(10)).toBe(280)
  expect(turned(-80)).toBe(190)
})
