/*
 * Checks the colour helpers from plain texts up to blocks in a running engine. The first tests
 * need no engine: they cover reading and writing hex and CSS texts, the way to HSV and back, and
 * the nearest names. The last one starts an engine, builds a page with a text and a graphic, and
 * converts both to CMYK. Expected inks come from the same engine conversion, so the test doesn't
 * depend on the exact CMYK numbers.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { expect, test } from 'vitest'
import { stopsToGradientCss } from '../gradients'
import {
  assetColorToRGBA,
  cmykColorToLabelString,
  convertBlockColorsToColorMode,
  findNearestNamedColor,
  getColorSpace,
  hsvToRgb,
  parseCssColor,
  parseHexColor,
  parseHexInput,
  rgbaToHex,
  rgbToHsv,
} from '.'

const red = { r: 1, g: 0, b: 0, a: 1 }
const green = { r: 0, g: 1, b: 0, a: 1 }

test('hex texts are read as configurations write them and as people type them', () => {
  // A single digit is divided by 15, which equals the doubled digit over 255: 8 / 15 is 136 / 255.
  expect(parseHexColor('#F80')).toEqual({ r: 1, g: 8 / 15, b: 0, a: 1 })
  expect(parseHexColor('#ff800080')).toEqual({ r: 1, g: 128 / 255, b: 0, a: 128 / 255 })
  for (const text of ['#FGG', 'F80', '#F8000', '#ff8000\n']) expect(() => parseHexColor(text)).toThrow('Invalid hex')
  const typed = [' #abc ', 'aabbcc', 'abcd', '#aabbccdd', '12345', 'orange', '##abc']
  expect(typed.map((text) => parseHexInput(text) && rgbaToHex(parseHexInput(text)!))).toEqual([
    '#aabbcc',
    '#aabbcc',
    null,
    null,
    null,
    null,
    null,
  ])
  // Half of 255 is 127.5, which has to round up to 128, hex 80.
  expect(rgbaToHex({ r: 1, g: 0.5, b: 0, a: 1 }, true)).toBe('#ff8000ff')
})

test('texts of style sheets are colours only where they name one', () => {
  expect(parseCssColor('rgba(127.5, 0, 255, 0.5)')).toEqual({ r: 0.5, g: 0, b: 1, a: 0.5 })
  expect(parseCssColor('#f00')).toEqual(red)
  const gradient = stopsToGradientCss([{ color: red, stop: 0.25 }], 'Conical')
  expect(gradient).toBe('conic-gradient(from 0deg, rgb(255, 0, 0, 1) 25%)')
  expect([gradient, 'var(--ozm-canvas)', ''].map(parseCssColor)).toEqual([undefined, undefined, undefined])
})

test('hues go round and come back, also through black and grey', () => {
  // `#ff0004` lies just before the full turn: its sector is 6 - 4 / 255, about 5.98, and would be
  // negative without the added 6.
  for (const hex of ['#ff0000', '#ffee00', '#12a45b', '#00e1ff', '#3300ff', '#ff0004', '#7f6f7f']) {
    const { r, g, b } = hsvToRgb(rgbToHsv(parseHexColor(hex)))
    expect(rgbaToHex({ r, g, b, a: 1 })).toBe(hex)
  }
  expect(hsvToRgb({ h: 1, s: 1, v: 1 })).toEqual({ r: 1, g: 0, b: 0 })
  const before = { h: 0.4, s: 0.7, v: 0.5 }
  // Black keeps the hue and saturation of `before`, grey only the hue, so a picker's handles
  // needn't jump.
  expect(rgbToHsv({ r: 0, g: 0, b: 0 }, before)).toEqual({ h: 0.4, s: 0.7, v: 0 })
  expect(rgbToHsv({ r: 0.2, g: 0.2, b: 0.2 }, before)).toEqual({ h: 0.4, s: 0, v: 0.2 })
})

test('colours have names that one would use', () => {
  const named = ['#fe0203', '#000080', '#f7f7f7', '#2b7a3c'].map(
    (hex) => findNearestNamedColor(parseHexColor(hex)).name,
  )
  expect(named).toEqual(['Red', 'Navy', 'Smoke', 'Fern'])
})

test('a block takes the colours of a mode, run by run, and keeps its inks', async () => {
  const engine = await TrelvoEngine.init()
  const { block, editor, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  editor.setSpotColorRGB('Signal', 1, 0.3, 0)
  const signal = { name: 'Signal', tint: 1, externalReference: '' }

  const text = block.create('text')
  block.appendChild(page, text)
  block.replaceText(text, 'red green ink')
  // Ends are exclusive: "red" is 0 to 3, "green" 4 to 9, "ink" 10 to 13.
  block.setTextColor(text, red, 0, 3)
  block.setTextColor(text, green, 4, 9)
  block.setTextColor(text, signal, 10, 13)
  convertBlockColorsToColorMode(text, engine, 'CMYK')
  const inks = [red, green].map((color) => editor.convertColorToColorSpace(color, 'CMYK'))
  expect(block.getTextColors(text, 0, 3)).toEqual([inks[0]])
  expect(block.getTextColors(text, 4, 9)).toEqual([inks[1]])
  expect(block.getTextColors(text, 10, 13)).toEqual([signal])

  const graphic = block.create('graphic')
  block.appendChild(page, graphic)
  block.setShape(graphic, block.createShape('rect'))
  const fill = block.createFill('gradient/linear')
  block.setFill(graphic, fill)
  // The index serves as the position: red at 0, the spot colour at 1.
  const stops = [red, signal].map((color, stop) => ({ color, stop }))
  block.setGradientColorStops(fill, 'fill/gradient/colors', stops)
  block.setColor(graphic, 'stroke/color', signal)
  convertBlockColorsToColorMode(graphic, engine, 'CMYK')
  const spaces = block.getGradientColorStops(fill, 'fill/gradient/colors').map(({ color }) => getColorSpace(color))
  // The spot colour gave way to CMYK as a gradient stop, while the same ink stays in the stroke.
  expect(spaces).toEqual(['CMYK', 'CMYK'])
  expect(block.getColor(graphic, 'stroke/color')).toEqual(signal)

  const yellow = { colorSpace: 'CMYK', c: 0, m: 0.5, y: 1, k: 0 } as const
  const shown = assetColorToRGBA({ colorSpace: 'SpotColor', name: 'Sun', representation: yellow }, engine)
  expect(shown).toEqual(assetColorToRGBA(yellow, engine))
  expect(cmykColorToLabelString({ ...yellow, tint: 1 })).toBe('C 0\u00a0\u00a0M 50\u00a0\u00a0Y 100\u00a0\u00a0K 0')
  expect(() => assetColorToRGBA({ colorSpace: 'SpotColor', name: 'None' }, engine)).toThrow('Error parsing color')
  engine.dispose()
})
