/*
 * Checks how the colours of a style get into a design: as the ground that a brief names, as the
 * dark palette for who wants it dark, and as what a later wish can call by name. The tests share
 * the first sample style and take their expected colours from it through the same helpers, apart
 * from a few codes written out. Later wishes are read by `readRequest`, whose edits are functions
 * that turn one plan into the next.
 */
import { expect, test } from 'vitest'
import { readRequest } from '../../../agent/requests/readRequest'
import { sampleStyles } from '../../../samples/styles/sampleStyles'
import type { DesignPlan } from '../DesignPlan'
import { planFromMessage } from '../planFromMessage'
import { withStyle } from './otherLook'
import { colorNamesOf } from './ownColors'
import { darkPaletteOfStyle, paletteOfStyle } from './palettes'

const { id, document } = sampleStyles()[0]!
const palette = paletteOfStyle(document)!
/**
 * Keys are in lower case, as `colorNamesOf` writes them. A name that the sample doesn't have gives
 * undefined, which then stands in the table as the expected ground.
 */
const named = (name: string) => colorNamesOf(document)[name]

test.each([
  ['A poster for the swim club, in night water', named('night water'), 'Swim club'],
  ['A poster for the swim club, low sun background', named('low sun'), 'Swim club'],
  ['A post about our morning swim, in night water: Mondays 7 am', named('night water'), 'Morning swim'],
  // Most words are meant for the page.
  ['A post about the tide', palette.ground, 'Tide'],
  ['A post about our bath house', palette.ground, 'Bath house'],
])('“%s” is on %s, and says what it is about', (brief, ground, headline) => {
  const plan = planFromMessage(brief, document)
  expect([plan.palette.ground, plan.texts.headline]).toEqual([ground, headline])
})

test('who wants it dark gets the style’s dark colours, by day and by night', () => {
  const { background, foreground } = document.schemes.find(({ id: scheme }) => scheme === 'dark')!.colors
  expect(planFromMessage('A dark poster for the swim club', document).palette).toMatchObject({
    ground: background,
    ink: foreground,
  })
  // With no dark scheme, the ground has to come from the style's own colours. This swatch has far
  // less contrast with white than the 9 that a dark ground needs, so the ink #1c1917 becomes the
  // ground. The accent stays, as it differs from that by more than 1.6.
  const only = { ...document, schemes: [], swatches: [{ ...document.swatches[0]!, hex: '#f2a03d' }] }
  expect(paletteOfStyle(only)).toMatchObject({ ground: '#ffffff', ink: '#1c1917', accent: '#f2a03d' })
  expect(darkPaletteOfStyle(only)).toMatchObject({ ground: '#1c1917', accent: '#f2a03d' })
})

test('a later wish means the colours of the design’s style by their names', () => {
  const made = planFromMessage('A poster for the swim club', document)
  const plan = { ...made, style: { id, palette, swatches: {}, names: colorNamesOf(document) } }
  const [edit] = readRequest('Make it low sun', { plan, rows: [] }).edits
  expect(edit!.plan?.(plan).palette).toMatchObject({ ground: named('low sun') })
  const dark = darkPaletteOfStyle(document)!
  const later = { ...plan, style: { ...plan.style, dark } }
  // The edit is applied to the same plan that it was read for, and its result is the start of the
  // next wish.
  const atNight = readRequest('Make it dark', { plan: later, rows: [] }).edits[0]!.plan!(later)
  expect(atNight.palette).toEqual(dark)
  expect(readRequest('Make it lighter', { plan: atNight, rows: [] }).edits[0]!.plan!(atNight).palette).toEqual(palette)
})

test('another brand’s logo goes with its colours, one that the person sent stays', () => {
  const version = { file: 'logo.svg', ratio: 2 }
  const made = planFromMessage('A poster for the swim club', document)
  const look = { id, name: 'Swim', palette, swatches: {}, typefaces: made.typefaces, standIns: [] }
  const logoAfter = (logo: DesignPlan['logo']) => withStyle({ ...made, logo }, look).logo
  expect(logoAfter({ light: version, dark: version })).toBeUndefined()
  expect(logoAfter({ light: version, dark: version, isSent: true })).toMatchObject({ light: version })
})
