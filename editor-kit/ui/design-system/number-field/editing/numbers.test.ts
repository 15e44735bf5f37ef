/*
 * Checks the pure functions for number texts and steps, without a machine or an input. The
 * expected points assume a runtime whose number format has a decimal point.
 */
import { expect, test } from 'vitest'
import { type NumberSpec, resolveNumberSpec, stepNumber } from './numberSpec'
import { formatNumber, isPartialNumberText, normalizeNumberInput, parseNumberText } from './numberText'

test('numbers are shown as short as they can be said', () => {
  // -0.001 is first rounded to "-0.00", and the second pass through Number and toFixed drops the
  // minus.
  const shown = [1.5, 3, 0.004, -0.001, 100, 1234.567, undefined].map((value) => formatNumber(value, { precision: 2 }))
  expect(shown).toEqual(['1.5', '3', '0', '0', '100', '1234.57', ''])
  // Zeros are only trimmed behind a point, or 100 would become "1".
  expect(formatNumber(100, { precision: 0 })).toBe('100')
})

test('typed texts are numbers, may become some, or are refused', () => {
  for (const [text, number] of [
    ['12.', 12],
    [',5', 0.5],
    [' -0,5 ', -0.5],
  ] as const) {
    expect(parseNumberText(text)).toBe(number)
    expect(isPartialNumberText(text.trim())).toBe(true)
  }
  // The 400 nines fit the pattern but overflow to Infinity, which is read as NaN.
  for (const unfinished of ['', '-', '.', '-,', '9'.repeat(400)]) {
    expect(parseNumberText(unfinished)).toBeNaN()
    expect(isPartialNumberText(unfinished)).toBe(true)
  }
  for (const refused of ['+1', '1e3', '1 000', '1.2.3', 'a'])
    expect([parseNumberText(refused), isPartialNumberText(refused)]).toEqual([Number.NaN, false])
  expect(normalizeNumberInput('\u2212\uFF11\uFF12\uFF0E\uFF15')).toBe('-12.5')
})

// In the third row the minimum -7 snaps to -5, so 7 lies 2.4 steps from there and goes to 10 or 5.
test.each<[NumberSpec, number, number | undefined, number | undefined]>([
  // limits and step, from, up, down
  [{ min: 0 }, 1.3, 2, 1],
  [{}, 1.3, 2.3, 0.3],
  [{ min: -7, step: 5 }, 7, 10, 5],
  [{ min: 1, step: 2, stepFromZero: false }, 4, 5, 3],
  [{ min: 0.3, step: 0.1 }, 0.4, 0.5, 0.3],
  [{ step: 'any', min: 0, max: 10 }, 9.5, 10, 8.5],
  [{ max: 3 }, 3, undefined, 2],
  [{ step: 0 }, 3, undefined, undefined],
])('with %o, %d steps up to %d and down to %d', (spec, from, up, down) => {
  const resolved = resolveNumberSpec(spec, false)
  expect([stepNumber(from, 1, 1, resolved), stepNumber(from, -1, 1, resolved)]).toEqual([up, down])
})
