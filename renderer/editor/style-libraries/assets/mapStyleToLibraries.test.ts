/*
 * Checks what a style document becomes in the asset library, with sampleStyle as the base and only
 * the fields under test replaced. librariesOf runs the whole mapping, so a test can see both what
 * is offered and what is left out. presetOf narrows this to a single text style with one typeface,
 * for the tests of text presets.
 */
import type { Typeface } from 'editor-kit/module'
import type { StyleDocument, StyleFont, StyleGraphic, StyleLogo, TextStyle } from 'renderer/bridge'
import { sampleStyle, sampleTextStyle } from 'renderer/style/testing/sampleStyle'
import { expect, test } from 'vitest'
import { mapStyleToLibraries, styleFileUrlOf } from './mapStyleToLibraries'
import type { TextStylePreset } from './StyleLibraries'

/**
 * The one font of this computer. Its key holds a space, so that the address shows whether it is
 * encoded, and its only file is italic.
 */
const installed = [{ family: 'Avenir', key: 'a b', files: [{ index: 0, weight: 400, italic: true }] }]
/**
 * A field given here replaces the sample's whole list and does not add to it.
 */
const librariesOf = (changes: Partial<StyleDocument> = {}) =>
  mapStyleToLibraries({ id: 's1', name: 'Tide' }, { ...sampleStyle, ...changes }, styleFileUrlOf('s1'), installed)
const idsOf = (assets: readonly { readonly id: string }[]) => assets.map(({ id }) => id)

test('colours stand by scheme, the most used first, and the others after them', () => {
  // The sample's swatches are kept by the spread. The added one copies the first and differs in
  // its hex, which is not written as #rrggbb and so has to be left out.
  const { colors, omitted } = librariesOf({
    swatches: [...sampleStyle.swatches, { ...sampleStyle.swatches[0]!, id: 'mist', name: 'Mist', hex: 'rgb(0 0 0)' }],
  })
  const used = ['tide.700', 'tide.200', 'sun']
  // Each swatch in use stands once for each of the two schemes; ink stands in neither group and
  // comes last, under more.
  expect(idsOf(colors)).toEqual([...used.map((id) => `light.${id}`), ...used.map((id) => `dark.${id}`), 'more.ink'])
  // Channels run from 0 to 1, so the hex pair 17 is 23 / 255, about 0.09.
  expect(colors[0]).toMatchObject({ groups: ['light'], payload: { color: { colorSpace: 'sRGB', r: 0x17 / 255 } } })
  expect(omitted).toContainEqual({ library: 'colors', name: 'Mist', reason: 'not a hex colour' })
})

test('a scheme says how texts and shapes look on its pages', () => {
  // Four ways to a colour: display states its own, heading takes the dark one of its role, body
  // has neither and falls back to the scheme's text colour, and small, being the same as body,
  // gets no entry.
  const textStyles = [
    sampleTextStyle('display', { color: '#ff0000' }),
    sampleTextStyle('heading', { colorRole: 'accent', roleColors: { dark: '#00ff00' } }),
    sampleTextStyle('body'),
    sampleTextStyle('small', { sameAs: 'body' }),
  ]
  const [, dark] = librariesOf({ textStyles }).schemes
  const foreground = { r: 0xf6 / 255, g: 0xf1 / 255, b: 0xe7 / 255 }
  expect(dark).toMatchObject({ text: foreground, shape: { r: 0xf2 / 255 } })
  expect(dark?.roles).toEqual({ display: { r: 1, g: 0, b: 0 }, heading: { r: 0, g: 1, b: 0 }, body: foreground })
  expect(librariesOf({ schemes: [] }).schemes).toEqual([])
})

const font = (fields: Partial<StyleFont>): StyleFont => ({
  face: 'body',
  family: 'Asked',
  files: [],
  missing: false,
  localDesigns: false,
  ...fields,
})
/**
 * The file name holds a space to show the encoding. A variable file without a weight is called f
 * null.woff2, which the address pattern below accepts as well.
 */
const file = (weight: number | null, range?: readonly [number, number]) =>
  ({ file: `f ${weight}.woff2`, weight, style: 'normal', range }) as const
const match = { family: 'Near', files: [file(700)] }

// The range 250 to 650 holds the hundreds 300, 400, 500 and 600. There is none from 420 to 460, so
// the file's own weight 430 counts and rounds to 400. The files of 400 and 350 both come to
// Regular, which must appear only once.
test.each<[string, Partial<StyleFont>, 'typefaces' | 'installedTypefaces', string, string[]]>([
  [
    'a variable file shows every weight of its range',
    { files: [file(null, [250, 650])] },
    'typefaces',
    'Asked',
    ['Light', 'Regular', 'Medium', 'SemiBold'],
  ],
  [
    'a range between two weights counts by its own',
    { files: [file(430, [420, 460])] },
    'typefaces',
    'Asked',
    ['Regular'],
  ],
  ['the first file of a weight shows it', { files: [file(400), file(350)] }, 'typefaces', 'Asked', ['Regular']],
  [
    'a match stands in for a missing typeface',
    { missing: true, match: { ...match, use: true } },
    'typefaces',
    'Near',
    ['Bold'],
  ],
  ['a typeface of this computer', { local: 'Avenir', localDesigns: true }, 'installedTypefaces', 'Avenir', ['Italic']],
])('%s', (_, fields, list, name, subFamilies) => {
  const [asset] = librariesOf({ fonts: [font(fields)] })[list]
  const typeface = asset?.payload?.typeface as Typeface
  expect(typeface.name).toBe(name)
  expect(typeface.fonts.map(({ subFamily }) => subFamily)).toEqual(subFamilies)
  expect(typeface.fonts[0]?.uri).toMatch(/^brisel:\/\/brand\/s1\/(f%20\w+\.woff2|%40system\/a%20b\/0)$/)
})

test.each<[string, Partial<StyleFont>]>([
  ['used from this computer, with no file a design can load', { local: 'Avenir' }],
  ['the style holds no file of it', { missing: true, match: { ...match, use: false } }],
])('a typeface is left out, and its texts with it: %s', (reason, fields) => {
  // The text asks for the very family that is left out, so one typeface leads to two omissions.
  const textStyles = [sampleTextStyle('body', { family: 'Asked', size: 16 })]
  // Typefaces are mapped before texts, which gives this order; the slice drops whatever the images
  // add later.
  expect(librariesOf({ fonts: [font(fields)], textStyles }).omitted.slice(0, 2)).toEqual([
    { library: 'typefaces', name: 'Asked', reason },
    { library: 'text', name: 'Body', reason: 'its typeface Asked is not available' },
  ])
})

/**
 * The reason is read from the first omission, which is the text's only as long as the colours and
 * typefaces leave nothing out.
 */
const presetOf = (id: string, fields: Partial<TextStyle>, weights = [400, 700]) => {
  const fonts = [font({ family: 'DM Sans', files: weights.map((weight) => file(weight)) })]
  const { text, omitted } = librariesOf({ fonts, textStyles: [sampleTextStyle(id, { size: 24, ...fields })] })
  return { asset: text[0], preset: text[0]?.payload?.stylePreset as TextStylePreset, reason: omitted[0]?.reason }
}

test('a text preset carries what the text style says', () => {
  const { asset, preset } = presetOf('eyebrow', {
    alsoFor: ['small'],
    color: '#ff0000',
    tracking: 0.1,
    stroke: { enabled: true, color: '#0000ff', colorRef: null, width: 0.04 },
  })
  // The size 24 comes out as a ratio of 1.5, which is 24 / 16, and the stroke width of 0.04 as
  // half of it. Background and foreground are those of the light scheme.
  expect(asset).toMatchObject({
    id: 'eyebrow',
    label: { en: 'Eyebrow · Small' },
    meta: { sizeRatio: 1.5, strokeWidth: 0.02, background: '#f6f1e7', foreground: '#0e2b3a' },
  })
  // Compared as a whole, so a further property would fail the test. The size is not among the
  // properties; it is told only by the ratio in the meta.
  expect(preset).toEqual({
    blockType: '//zv.zelvan.ozm/text',
    mode: 'merge',
    typeface: { family: 'DM Sans', weight: 'normal', style: 'normal' },
    properties: {
      'text/lineHeight': 1.45,
      'text/letterSpacing': 0.1,
      'text/case': 'Uppercase',
      'fill/enabled': true,
      'fill/solid/color': { r: 1, g: 0, b: 0, a: 1 },
      'stroke/enabled': true,
      'stroke/color': { r: 0, g: 0, b: 1, a: 1 },
      'stroke/position': 'Outer',
      'backgroundColor/enabled': false,
    },
  })
})

// In both ties the heavier weight wins: 400 lies 100 away from 300 and from 500 and takes 500, and
// 450 lies 50 away from either neighbour and takes 500 too.
test.each([
  [400, [300, 500, 700], 'medium'],
  [600, [300, 500], 'medium'],
  [300, [400, 700], 'normal'],
  [450, [400, 500], 'medium'],
])('a text of weight %d takes the nearest of %j', (weight, weights, name) => {
  expect(presetOf('body', { weight }, weights).preset.typeface.weight).toBe(name)
})

/**
 * Switched on, but with neither a colour nor a reference to one, so there is nothing to paint
 * with.
 */
const unpainted = { enabled: true, color: null, colorRef: null }
// Each row but the last also carries something that the row after it is refused for, so the
// expected reason shows which check comes first. Reordering the checks would break these rows.
test.each<[string, Partial<TextStyle>]>([
  ['the style states no size for it', { size: null, stroke: unpainted }],
  ['its outline has no colour a preset can carry', { stroke: unpainted, fill: false }],
  ['its letters are unfilled and it has no outline', { fill: false, background: unpainted }],
  ['its background has no colour a preset can carry', { background: unpainted, effects: sampleStyle.highlights }],
  ['it has an effect', { effects: sampleStyle.highlights }],
])('no preset: %s', (reason, fields) => {
  expect(presetOf('body', fields)).toMatchObject({ asset: undefined, reason })
})

test('drawings of one ink take the colours of the scheme, and every file stands once', () => {
  const [logo] = sampleStyle.logo.logos as readonly [StyleLogo]
  const [gradient] = sampleStyle.graphics as readonly [StyleGraphic]
  // One file is a drawing and the other a PNG, to show that only the drawing takes an ink. The
  // copy named Again lists the same files and must add nothing.
  const graphic: StyleGraphic = { ...gradient, kind: 'icons', name: 'Waves', files: ['g/a.svg', 'g/b.PNG'], ink: true }
  const { images, omitted } = librariesOf({
    logo: {
      logos: [
        { ...logo, primary: false },
        { ...logo, file: 'ink.svg', name: 'Mark', currentColor: true },
      ],
    },
    graphics: [gradient, graphic, { ...graphic, name: 'Again' }],
  })
  // The logo that is not primary is listed first but comes out after the other. A logo of one ink
  // stands once for each scheme, in that scheme's text colour, whereas a graphic of one ink stands
  // once, in the light one.
  expect(images.map(({ id, label, meta }) => [id, label?.en, meta?.uri?.split('/s1/')[1], meta?.background])).toEqual([
    ['logos.ink.svg.light', 'Mark', 'ink.svg?ink=0e2b3a', '#f6f1e7'],
    ['logos.ink.svg.dark', 'Mark (dark)', 'ink.svg?ink=f6f1e7', '#0e2b3a'],
    ['logos.logos/main.svg', 'logos/main.svg', 'logos/main.svg', '#f6f1e7'],
    ['graphics.g/a.svg', 'Waves: a', 'g/a.svg?ink=0e2b3a', '#f6f1e7'],
    ['graphics.g/b.PNG', 'Waves: b', 'g/b.PNG', undefined],
    ['images.images/sea.jpg', 'sea', 'images/sea.jpg', undefined],
  ])
  // Images are the last library that can leave something out, so the gradient's omission stands at
  // the end.
  expect(omitted.at(-1)).toEqual({ library: 'images', name: 'Evening', reason: 'a gradient has no file to place' })
})
