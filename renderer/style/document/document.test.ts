/*
 * Checks the rules that turn a style into what is shown: scheme colours, swatches, font weights
 * and stacks, text styles, logos and pairings. Many cases spread `sampleStyle` or call
 * `sampleTextStyle` and override just what they need, so what a case leaves out comes from those
 * fixtures, and a change there can shift results here. The pairing cases share `withRoles`, which
 * builds a style, and `summary`, which flattens the result for comparison.
 */
import type { Pairing, StyleDocument } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { sampleStyle, sampleTextStyle } from '../testing/sampleStyle'
import { leadingSwatches } from './colorUse'
import { fontAvailabilityNote } from './fontAvailability'
import { faceFontStack, styleFontStack } from './fontStacks'
import { fileWeights, fontWeightChoices, nearestWeight } from './fontWeights'
import { logoForScheme } from './logos'
import { pairingsOf } from './pairings'
import { schemeColors, schemeIds } from './schemes'
import { fontDescription, textStyleCss } from './textStyles'

test('a scheme that states only its text derives the rest from it', () => {
  const schemes = [{ id: 'dark', colors: { foreground: '#ffeedd' } }]
  expect(schemeColors({ ...sampleStyle, schemes }, 'dark')).toEqual({
    background: '#1c1917',
    foreground: '#ffeedd',
    muted: 'color-mix(in srgb, #ffeedd 55%, transparent)',
    accent: '#ffeedd',
    border: 'color-mix(in srgb, #ffeedd 20%, transparent)',
  })
  // A style without schemes still yields one id, so code that walks the schemes has something to
  // draw.
  expect(schemeIds({ ...sampleStyle, schemes: [] })).toEqual(['light'])
})

test('a style is known by one colour of each tier first', () => {
  const family = (id: string, tier: 'main' | 'accent') => ({ ...sampleStyle.colorUse.light![0]!, id, key: id, tier })
  const colorUse = { light: [family('tide.700', 'main'), family('ink', 'main'), family('sun', 'accent')] }
  // The accent `sun` moves ahead of `ink`, the second main colour, although it comes last in the
  // input.
  expect(leadingSwatches({ ...sampleStyle, colorUse }, 'light').map(({ id }) => id)).toEqual(['tide.700', 'sun', 'ink'])
})

test.each([
  [450, [300, 700], 300],
  [600, [400, 500], 500],
  [350, [400, 700], 400],
  [400, [300, 500], 500],
  [700, [], undefined],
])('weight %i of %j is shown as %s', (target, weights, shown) => {
  // Between 400 and 500 a heavier weight wins only up to 500: 400 takes 500 from [300, 500], while
  // 450 passes over 700 and falls back to 300. Below 400 the lighter side is tried first, above
  // 500 the heavier, and each turns to the other side when its own is empty.
  expect(nearestWeight(target, weights)).toBe(shown)
})

test('a variable file covers every hundred in its range', () => {
  const file = (range: readonly [number, number]) => fileWeights({ file: '', weight: null, style: 'normal', range })
  expect(file([250, 650])).toEqual([300, 400, 500, 600])
  // No hundred lies between 310 and 390, so the low end stands in and the list is never empty.
  expect(file([310, 390])).toEqual([310])
})

test('the weights of a role are those of its files and of the catalogue', () => {
  const body = sampleTextStyle('body', { weight: 500 })
  const choices = fontWeightChoices(sampleStyle, body)
  // 500 comes from the catalogue alone: `missing` reports it below as a weight without an upright
  // file, while 700 has one.
  expect(choices).toMatchObject({ weights: [400, 500, 700], current: 500, menu: true })
  // 500 is under the 600 from which bold counts as pressed, so the switch leads to 700.
  expect(choices.bold).toEqual({ available: true, pressed: false, next: 700 })
  expect([choices.missing(500, false), choices.missing(700, false), choices.missing(700, true)]).toEqual([
    true,
    false,
    true,
  ])
  // Without the catalogue 500 is gone. The next heavier weight, 700, lies above 500, so the
  // lighter 400 is shown.
  expect(fontWeightChoices(sampleStyle, body, false)).toMatchObject({ current: 400, italic: { available: false } })
})

test('samples name the style’s own files first, then what stands in', () => {
  // For a missing font the family `X` is left out of the stack, and fixed fallbacks follow the
  // style's own face.
  expect(styleFontStack('s', 'body', { missing: true, family: 'X' })).toBe(
    '"style-s-body", "Helvetica", "Arial", sans-serif',
  )
  // An installed `local` family goes before the family that the font names.
  const fonts = [{ ...sampleStyle.fonts[1]!, local: 'DM Sans Local' }]
  expect(faceFontStack('s', fonts, 'body')).toBe('"style-s-body", "DM Sans Local", sans-serif')
  // An explicit null means that no family is named; leaving the argument out would take the family
  // of the font instead.
  expect(faceFontStack('s', [], 'other', null)).toBe('"style-s-other", sans-serif')
})

test('a role looks as it states, and else as its kind does', () => {
  expect(textStyleCss(sampleTextStyle('quote', { ratio: 1.2 }), 's')).toMatchObject({
    fontSize: 'calc(var(--u) * 1.2)',
    fontStyle: 'italic',
    lineHeight: 1.45,
  })
  expect(textStyleCss(sampleTextStyle('quote', { italic: false }), 's').fontStyle).toBe('normal')
  // A heading has no slant to undo, so nothing is set, whereas a quote is italic by its kind and
  // needs `normal` to be upright.
  expect(textStyleCss(sampleTextStyle('heading', { italic: false }), 's').fontStyle).toBeUndefined()
  const missing = { missing: true, shownIn: 'Arial', weight: 700, shownWeight: 600, lineHeight: 1.333 }
  expect(fontDescription(sampleTextStyle('body', missing))).toBe(
    'DM Sans* 600 · 700 not uploaded · shown in Arial · line 1.33',
  )
})

test('fonts that are away are named together', () => {
  // `match` and `missing` share one sentence, and a single `match` among them is enough for the
  // wording about a closest match.
  const missingFonts = [
    { family: 'Saltworks', state: 'match' },
    { family: 'Pierhead', state: 'missing' },
    { family: 'Quay', state: 'uploaded', weights: { missing: [700], have: [400] } },
  ] as const
  expect(fontAvailabilityNote({ ...sampleStyle, missingFonts })).toBe(
    "Saltworks and Pierhead aren't available. A closest match is shown. Quay lacks a weight.",
  )
})

test('a logo that can’t be read on a scheme gives way to one of its kind', () => {
  expect(logoForScheme(sampleStyle, 'dark')?.file).toBe('logos/light.svg')
  // With no logos at all there is no primary one to fall back to.
  expect(logoForScheme({ ...sampleStyle, logo: { logos: [] } }, 'dark')).toBeUndefined()
})

const withRoles = (...roles: string[]): StyleDocument => ({
  ...sampleStyle,
  textStyles: roles.map((role) => sampleTextStyle(role)),
})
/**
 * Reduces an item to its first value: a role to its name, the logo to `true`, buttons to `both`,
 * `primary` or `secondary`.
 */
const summary = (pairings: readonly Pairing[]) =>
  pairings.map(({ id, items, gaps }) => [id, items.map((item) => Object.values(item)[0]), gaps])

test('without pairings of its own a style groups its elements by rule', () => {
  // No lead is given, so the body text stands in the main pairing. The gaps follow from the
  // neighbours: 3.2 under the logo, 0.7 between texts, 1.2 above the buttons.
  expect(summary(pairingsOf(withRoles('eyebrow', 'display', 'body', 'heading', 'small', 'quote')))).toEqual([
    ['main', [true, 'eyebrow', 'display', 'body', 'both'], [3.2, 0.7, 0.7, 1.2]],
    ['content', ['heading', 'small'], [0.7]],
    ['detail', ['quote'], []],
  ])
})

test('an eyebrow and a lead join the headline of a stated pairing, and what is left gets one of its own', () => {
  const stated: Pairing = {
    id: 'poster',
    tier: 'main',
    name: null,
    items: [{ role: 'display' }, { role: 'body' }],
    gaps: [2],
    align: 'left',
  }
  const style = { ...withRoles('display', 'body', 'eyebrow', 'lead'), pairingsStated: true, pairings: [stated] }
  const shown = pairingsOf(style)
  // The stated gap of 2 stays above the body, now under the lead, and each newcomer brings 0.7.
  // The logo and the buttons, which `poster` doesn't hold, get pairings of their own around it.
  expect(summary(shown)).toEqual([
    ['logo', [true], []],
    ['poster', ['eyebrow', 'display', 'lead', 'body'], [0.7, 0.7, 2]],
    ['main', ['both'], []],
  ])
  expect(shown[1]?.stated).toEqual({ items: stated.items, gaps: [2] })
  // Once arranged by hand, the pairing keeps its items, and no role is put into it.
  const arranged = pairingsOf({ ...style, pairings: [{ ...stated, arranged: true }] })
  expect(summary(arranged)[1]).toEqual(['poster', ['display', 'body'], [2]])
  // With the `derived` marks removed everything counts as stated and nothing is left over, so the
  // very same array must come back, hence `toBe`.
  const whole = { ...style, pairings: shown.map((pairing) => ({ ...pairing, derived: undefined })) }
  expect(pairingsOf(whole)).toBe(whole.pairings)
})
