/*
 * Checks colorOfAsset for the three colour spaces that it accepts and for four payloads that it
 * refuses. The editor is a pair of mocks, so the first test can also see how a spot colour is
 * registered.
 */
import { expect, test, vi } from 'vitest'
import { colorOfAsset } from './colorOfAsset'

const red = { colorSpace: 'sRGB', r: 1, g: 0, b: 0 }
const cyan = { colorSpace: 'CMYK', c: 1, m: 0, y: 0, k: 0 }
/**
 * Complete in itself, so the row below that empties the representation fails for that alone.
 */
const ink = { colorSpace: 'SpotColor', name: 'Sky', externalReference: 'Book', representation: cyan }

test('an asset gives its colour; that of an ink is made known to the engine', () => {
  const editor = { setSpotColorRGB: vi.fn(), setSpotColorCMYK: vi.fn() }
  expect(colorOfAsset(red, editor)).toEqual({ r: 1, g: 0, b: 0, a: 1 })
  expect(colorOfAsset(cyan, editor)).toEqual({ c: 1, m: 0, y: 0, k: 0, tint: 1 })
  expect(colorOfAsset(ink, editor)).toEqual({ name: 'Sky', tint: 1, externalReference: 'Book' })
  expect(editor.setSpotColorCMYK).toHaveBeenCalledWith('Sky', 1, 0, 0, 0)
})

// Given a string, toThrow looks for it anywhere in the message, so the opening words are enough to
// tell which branch refused.
test.each([
  ['an RGB color without green', { ...red, g: undefined }, 'Error parsing RGB color, '],
  ['an ink without a look', { ...ink, representation: {} }, 'Error parsing Spot color, '],
  ['an unknown space', { colorSpace: 'LAB' }, 'Error parsing color, '],
  ['nothing', undefined, 'Error parsing color, '],
])('%s is refused', (_, payload, message) => {
  expect(() => colorOfAsset(payload, { setSpotColorRGB: vi.fn(), setSpotColorCMYK: vi.fn() })).toThrow(message)
})
