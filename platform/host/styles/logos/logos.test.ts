/*
 * Checks what is read from a logo's drawing and what designs then make of it: colours, trimmed
 * size, outlined letters, and the look on a given ground. Most drawings are small SVGs built here
 * on one canvas, so that expected sizes can be worked out from their coordinates.
 */
import { logoLook } from 'renderer/style/document'
import { expect, test } from 'vitest'
import { sampleStyles } from '../../samples/styles/sampleStyles'
import { inkedPicture } from '../../server/files/inkedPicture'
import type { StyleFolder } from '../StyleFolder'
import { logoOfStyle } from './logoVersions'
import { readLogo } from './readLogo'
import { withSeenLogos } from './takeLogo'

const drawn = (content: string) =>
  `<?xml version="1.0"?><!-- Generator --><svg id="Ebene_1" xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 200">${content}</svg>`
/**
 * Three bars, each 20 wide and 40 high, reaching from x 100 to 180: 80 by 40 in all.
 */
const word = 'M100 80h20v40h-20zM130 80h20v40h-20zM160 80h20v40h-20z'

const read = async (content: string) => {
  const logo = await readLogo(new TextEncoder().encode(drawn(content)), true, [])
  return { ...logo!, drawing: new TextDecoder().decode(logo!.content) }
}

// Only colours that touch the ground count. The box fills the whole canvas and brings its own
// ground, so its list is empty; shapes without a fill are black, as SVG has it.
test.each([
  ['classes', `<style>.st0{fill:#E4002B}</style><path class="st0" d="${word}"/>`, ['#e4002b'], true],
  ['a style', `<g style="fill:white"><path d="${word}"/></g>`, ['#ffffff'], true],
  ['nothing but shapes', `<path d="${word}"/>`, ['#000000'], true],
  ['a red dot', `<path d="${word}"/><circle cx="195" cy="115" r="5" fill="red"/>`, ['#000000', '#ff0000'], false],
  ['a box with letters', `<rect width="400" height="200"/><path fill="#fff" d="${word}"/>`, [], false],
  ['a sign with a hole', `<path fill-rule="evenodd" d="M50 50h90v90h-90zM70 70h50v50h-50z"/>`, ['#000000'], true],
])('of a logo drawn with %s the colours are known that meet its ground', async (_, content, colors, isOneColor) => {
  expect(await read(content)).toMatchObject({ colors, isOneColor })
})

test('a logo loses its empty margins, and its letters become outlines', async () => {
  const { drawing, width, height } = await read('<text x="100" y="100" font-family="Weiss">Weiss</text>')
  // The canvas is 400 by 200, so sizes this small show that the margins are gone.
  expect(width).toBeLessThan(60)
  expect(height).toBeLessThan(20)
  expect(drawing).not.toContain('<text')
  expect(drawing).toMatch(/<path fill="#000000"[^>]* d="M[^"]{200}/)
})

test('a mask goes on hiding what it hides in a logo of another colour', async () => {
  // White parts of a mask show and black ones hide, so this one hides the strip from x 100 to 109.
  const mask = '<mask id="m"><rect width="400" height="200" fill="#fff"/><path d="M100 80h9v40h-9z"/></mask>'
  const { content } = await read(`${mask}<g mask="url(#m)"><path d="${word}"/></g>`)
  const inked = inkedPicture(Buffer.from(content), 'svg', '#ffffff')
  const { colors, width } = (await readLogo(new TextEncoder().encode(inked), true, []))!
  // The bars end at 180, which leaves 180 − 109 = 71. Had the mask been inked white as well, the
  // strip would show and the width would be 80.
  expect([colors, Math.round(width)]).toEqual([['#ffffff'], 71])
})

// One colour that can't be read gives way to the text's colour. A logo of several colours can't be
// inked like that, so it gets a plate.
test.each([
  ['keeps its colour', { colors: ['#e4002b'], mono: true }, '#ffffff', { ink: '#e4002b' }],
  ['takes that of the text', { colors: ['#ffffff'], mono: true }, '#ffffff', { ink: '#222222' }],
  ['stands on a plate', { colors: ['#ffffff', '#ff0000'], mono: false }, '#ffffff', { plate: '#16151a' }],
  ['stays as it is drawn', { colors: ['#000000', '#ff0000'], mono: false }, '#ffffff', {}],
  ['brings its own ground', { colors: [], mono: false }, '#000000', {}],
])('a logo %s where that can be read', (_, logo, ground, look) => {
  expect(logoLook({ currentColor: false, ink: false, ...logo }, ground, '#222222')).toEqual(look)
})

test('a style from before gets the colours back that nobody had read in its logo', async () => {
  const [{ document }] = sampleStyles()
  const [logo] = document.logo.logos
  // The record wrongly says one colour and lists none; reading the file again has to correct both.
  const old = { ...document, logo: { logos: [{ ...logo!, mono: true, colors: undefined }] } }
  const content = Buffer.from(
    drawn(`<style>.a{fill:red}</style><path d="${word}"/><path class="a" d="M190 80h20v40h-20z"/>`),
  )
  const { logos } = (await withSeenLogos(old, { read: async () => content } as Partial<StyleFolder> as StyleFolder))
    .logo
  expect(logos).toMatchObject([{ mono: false, colors: ['#000000', '#ff0000'] }])
})

test('a logo whose size no record tells is as wide in designs as it is drawn', async () => {
  const [{ document, drawings }] = sampleStyles()
  const folder = { read: async (file: string) => Buffer.from(drawings[file]!) } as Partial<StyleFolder> as StyleFolder
  const logo = await logoOfStyle(document, folder, async () => 'kept.svg')
  // If the size weren't found in the drawing, the fallback of 1 by 1 would give a ratio of 1.
  expect(logo?.light.ratio).toBeGreaterThan(4)
})
