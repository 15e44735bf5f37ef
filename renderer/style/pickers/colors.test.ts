/*
 * Checks how typed hex is read and that colours survive the way through hue, saturation and
 * brightness.
 */
import { expect, test } from 'vitest'
import { hexToHsv, hsvToHex, normaliseHex } from './colors'

test.each([
  ['FA0', '#ffaa00'],
  [' #C8B8A8 ', '#c8b8a8'],
  ['#12345', null],
  ['red', null],
])('%j is read as %j', (text, hex) => {
  expect(normaliseHex(text)).toBe(hex)
})

test('a colour comes back from hue, saturation and brightness, and grey keeps the hue it is given', () => {
  for (const hex of ['#000000', '#ffffff', '#c8553d', '#17616b', '#f2a03d', '#5426ff', '#00ff7f', '#808080']) {
    expect(hsvToHex(hexToHsv(hex, 200))).toBe(hex)
  }
  expect(hexToHsv('#808080', 200).h).toBe(200)
  // A real hue wins over the given 200: 128 / 255 × 60 is about 30.12.
  expect(hexToHsv('#ff8000', 200).h).toBeCloseTo(30.1, 1)
})
