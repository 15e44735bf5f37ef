/*
 * Checks two rules of the print setup: which marks are on after switching, and when a bleed counts
 * as untouched.
 */
import { defaultPrintMarkOptions } from 'editor-kit/ui/controller'
import { expect, test } from 'vitest'
import { sameOnAllSides } from '../fields'
import { isUsualBleed, switchPrintMarks } from './printSetup'

// Each pair is crop first, then registration. In the third row registration is on but not offered,
// so it is dropped, and crop comes on so that enabled marks have at least one kind.
test.each([
  { has: [false, false], offered: [true, true], on: true, becomes: [true, false] },
  { has: [false, true], offered: [true, true], on: true, becomes: [false, true] },
  { has: [false, true], offered: [true, false], on: true, becomes: [true, false] },
  { has: [true, false], offered: [false, true], on: true, becomes: [false, false] },
  { has: [false, false], offered: [true, true], on: false, becomes: [false, false] },
])('of crop and registration marks $has, with $offered offered, switching to $on leaves $becomes', (row) => {
  const [cropMarks, registrationMarks] = row.has
  const [crop, registration] = row.offered
  const marks = { ...defaultPrintMarkOptions, cropMarks: cropMarks!, registrationMarks: registrationMarks! }
  const next = switchPrintMarks(marks, { crop: crop!, registration: registration! }, row.on)
  expect([next.enabled, next.cropMarks, next.registrationMarks]).toEqual([row.on, ...row.becomes])
})

test('a bleed that the engine has kept in 32 bits is still the usual one', () => {
  // The 32-bit value differs slightly from 0.1181, so a direct comparison with the default would
  // fail; isUsualBleed rounds both sides first. The same sides are not usual in millimetres, whose
  // default is another number.
  const bleed = { isEnabled: false, sides: sameOnAllSides(Math.fround(0.1181)) }
  expect([isUsualBleed(bleed, 'Inch'), isUsualBleed(bleed, 'Millimeter')]).toEqual([true, false])
  expect(isUsualBleed({ ...bleed, isEnabled: true }, 'Inch')).toBe(false)
})
