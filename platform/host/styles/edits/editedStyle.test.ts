/*
 * Runs edits on the sample style the way the host does, first through `checkedEdit` and then
 * through `editedStyle`, and compares a small part of the result. The large table holds edits that
 * are stored, and the last one holds edits that are refused, with their sentences. Between them,
 * one test prepares a style of its own. The cases share `sampleStyle` as their starting point, so
 * they depend on edits returning a new document and leaving the old one as it was.
 */
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { pairingsOf } from 'renderer/style/document'
import { sampleStyle } from 'renderer/style/testing/sampleStyle'
import { expect, test } from 'vitest'
import { editedStyle } from './editedStyle'
import { checkedEdit } from './editRecords'

/**
 * Stands for the measurements of an image file, so that no file has to be read. Each edit gets it,
 * but it shows only where a file is added or replaced: the width of 300 and `mono` expected in the
 * logo and image cases come from here.
 */
const picture = { width: 300, height: 100, mono: true, currentColor: false }
/**
 * Applies the edits from left to right, each to the result of the one before. The order within a
 * case therefore matters: the second of two equal `colorAdd` edits meets the swatch of the first
 * and has to take the id 'new-color-2'. Each edit is checked just before it is applied, so a
 * refusal can come from either step and leaves through the same throw.
 */
const edited = (document: StyleDocument, ...edits: readonly StyleEdit[]) =>
  edits.reduce((style, edit) => editedStyle(style, checkedEdit(edit), picture), document)

/**
 * Takes the role first and the document later, so that `styleOf('lead')` can stand in a case as
 * its `read`. It gives undefined for a role that the style doesn't have.
 */
const styleOf = (role: string) => (document: StyleDocument) => document.textStyles.find(({ id }) => id === role)
const body = styleOf('body')
const heading = styleOf('heading')

/**
 * `read` picks out what the edits should have changed, including things that they don't name
 * themselves. `shown` may list just some members of an object, as the comparison at the end of the
 * table ignores the others.
 */
type Case = readonly [
  edits: StyleEdit | readonly StyleEdit[],
  read: (document: StyleDocument) => unknown,
  shown: unknown,
]

// Many cases check what follows from an edit. When 'tide.700' becomes '#aa0000', the link that
// names the swatch changes, and so does the list marker that names the role 'accent', because that
// role uses the swatch. The pair made from 'Red' and 'Brand' shows that a name which is a colour
// word goes along with a new colour ('Red' becomes 'Blue'), while a chosen name stays. In the last
// case the sample has one image and the same file is added twice, which gives 2 images and not 3.
test.each<Case>([
  [
    { op: 'logo', background: 'light', file: 'logos/light.svg', primary: true },
    ({ logo }) => logo.logos.map(({ backgrounds, primary }) => [backgrounds, primary]),
    [
      [[], false],
      [['light'], true],
    ],
  ],
  [
    { op: 'logoRemove', file: 'logos/main.svg' },
    ({ logo }) => logo.logos.map(({ file, primary }) => [file, primary]),
    [['logos/light.svg', true]],
  ],
  [
    { op: 'logoAdd', file: 'logos/our-mark.svg', kind: 'wordmark' },
    ({ logo }) => logo.logos[2],
    { name: 'our mark', kind: 'wordmark', primary: false, width: 300, mono: true },
  ],
  [
    { op: 'logoReplace', file: 'logos/main.svg', next: 'logos/new.svg' },
    ({ logo }) => logo.logos[0],
    { file: 'logos/new.svg', name: 'logos/main.svg', primary: true, width: 300 },
  ],
  [
    [
      { op: 'colorAdd', name: 'New color', hex: '#C8B8A8' },
      { op: 'colorAdd', name: 'New color', hex: '#C8B8A8' },
    ],
    ({ swatches, colorUse }) => [swatches.at(-1)?.id, colorUse.dark?.at(-1)?.key, swatches.at(-1)?.hex],
    ['new-color-2', 'new-color-2', '#c8b8a8'],
  ],
  [
    [
      { op: 'colourName', ramp: 'sun', step: '', name: 'Lamp' },
      { op: 'colourName', ramp: 'tide', step: '', name: 'Sea' },
    ],
    ({ swatches, colorUse }) => [swatches.map(({ name }) => name), colorUse.dark?.map(({ name }) => name)],
    [
      ['Sea 700', 'Sea 200', 'Lamp', 'ink'],
      ['Sea colours', 'Lamp colours', 'ink colours'],
    ],
  ],
  [
    [
      { op: 'cta', variant: 'primary', ground: 'tide.200' },
      { op: 'colorRemove', ramp: 'tide', step: '200' },
    ],
    ({ cta, colorUse }) => [
      cta.primary?.colors.light?.ground,
      cta.primary?.colors.light?.groundRef,
      colorUse.light?.[0]?.colors,
    ],
    ['#bfe0dc', null, ['tide.700']],
  ],
  [
    [
      { op: 'textDetail', role: 'body', link: { color: 'tide.700' }, list: { color: 'accent' } },
      { op: 'cta', variant: 'primary', ground: 'tide.700' },
      { op: 'colour', ramp: 'tide', step: '700', hex: '#AA0000' },
    ],
    (document) => [
      body(document)?.details?.link?.color?.dark?.hex,
      body(document)?.details?.list?.color?.light?.hex,
      document.highlights[0]?.css,
      document.cta.primary?.colors.light?.ground,
    ],
    ['#aa0000', '#aa0000', { color: '#aa0000' }, '#aa0000'],
  ],
  [
    [
      { op: 'textStyle', role: 'body', color: 'accent' },
      { op: 'role', scheme: 'light', role: 'accent', ramp: 'sun', step: '' },
    ],
    body,
    { color: '#f2a03d', roleColors: { light: '#f2a03d' } },
  ],
  [
    { op: 'textStyle', role: 'body', background: { color: null, enabled: true } },
    body,
    { background: { color: null } },
  ],
  [
    [
      { op: 'cta', variant: 'primary', weight: null },
      { op: 'textStyle', role: 'body', font: 'display', weight: 500 },
    ],
    ({ cta }) => [cta.primary, cta.secondary].map((each) => [each?.family, each?.weight]),
    [
      ['Fraunces', 500],
      ['Fraunces', 600],
    ],
  ],
  [{ op: 'textStyleAdd', role: 'lead' }, styleOf('lead'), { stated: true, ratio: 1.4, family: 'DM Sans', size: null }],
  [
    [
      { op: 'highlightScope', role: 'eyebrow', general: true },
      { op: 'highlightAdd', role: 'eyebrow', kind: 'underline' },
      { op: 'textStyleRemove', role: 'eyebrow' },
    ],
    ({ textStyles, highlights }) => [textStyles.length, highlights.length, highlights[0]?.appliesTo],
    [3, 2, []],
  ],
  [
    { op: 'fontSwap', from: 'display', to: 'body' },
    ({ fonts }) => fonts.map(({ face, family }) => [face, family]),
    [
      ['display', 'DM Sans'],
      ['body', 'Fraunces'],
    ],
  ],
  [
    { op: 'textDetail', role: 'heading', surface: { kind: 'outlined', radius: 1 } },
    (document) => heading(document)?.details?.surface,
    { fill: null, border: { light: { hex: '#0e2b3a' } }, borderWidth: 0.0625, radius: 1 },
  ],
  [
    [
      { op: 'textDetail', role: 'body', run: { name: 'Key', color: 'sun' } },
      { op: 'textDetail', role: 'body', scheme: 'dark', run: { name: 'Key', color: '#aa0000' } },
    ],
    (document) => body(document)?.details?.runs,
    [{ name: 'Key', color: { light: { hex: '#f2a03d' }, dark: { hex: '#aa0000' } } }],
  ],
  [
    { op: 'effectAdd', role: 'heading', kind: 'gradient', gradient: 'Evening' },
    (document) => heading(document)?.effects?.[1],
    { index: 1, name: 'Gradient', css: { 'background-image': 'linear-gradient(180deg, #17616b, #f2a03d)' } },
  ],
  [
    [
      { op: 'highlight', index: 0, kind: 'marker' },
      { op: 'highlight', index: 0, size: { height: 0.4 } },
    ],
    ({ highlights }) => highlights[0],
    { kind: 'marker', color: '#17616b', css: { '--hl-h': '0.4', 'background-repeat': 'no-repeat' } },
  ],
  [
    [
      { op: 'highlight', index: 0, kind: 'gradient', stops: ['tide.700', 'sun'], angle: 90 },
      { op: 'colour', ramp: 'sun', step: '', hex: '#AA0000' },
    ],
    ({ highlights }) => highlights[0],
    { stops: ['#17616b', '#aa0000'], css: { 'background-image': 'linear-gradient(90deg, #17616b, #aa0000)' } },
  ],
  [
    [
      { op: 'highlight', index: 0, kind: 'gradient', gradient: 'Evening' },
      { op: 'highlight', index: 0, kind: 'underline' },
    ],
    ({ highlights }) => highlights[0],
    { kind: 'underline', color: '#17616b', stops: null, gradient: null },
  ],
  [
    { op: 'highlight', index: 0, kind: 'twoTone' },
    ({ highlights }) => highlights[0]?.tones?.dark,
    { lead: '#f6f1e7', rest: '#f2a03d' },
  ],
  [
    { op: 'highlightAdd', role: 'body', kind: 'underline' },
    (document) => [body(document)?.highlight, document.highlights[2]?.appliesTo, document.generalHighlight],
    [2, ['body'], 0],
  ],
  [
    [
      { op: 'highlightAdd', role: 'eyebrow', kind: 'underline' },
      { op: 'highlightScope', role: 'eyebrow', general: true },
    ],
    (document) => [styleOf('eyebrow')(document)?.highlight, document.highlights.length],
    [null, 2],
  ],
  [{ op: 'highlightRemove', index: 0 }, ({ generalHighlight }) => generalHighlight, null],
  [
    { op: 'cta', variant: 'secondary', style: 'fill', label: null },
    ({ cta }) => cta.secondary,
    { style: 'fill', borderWidth: 0, colors: { light: { ground: null, label: null } } },
  ],
  [{ op: 'ctaRemove', variant: 'primary' }, ({ cta }) => cta, { primary: null, secondary: null }],
  [
    { op: 'pairing', id: 'main', ground: 'ink', surface: { ground: 'sun', radius: 1 }, scheme: 'dark' },
    (document) => pairingsOf(document).find(({ id }) => id === 'main'),
    {
      scheme: 'dark',
      ground: { color: '#0e2b3a', colorRef: 'ink', ink: '#f6f1e7' },
      surface: { color: '#f2a03d', radius: 1, ink: '#0e2b3a', border: null },
    },
  ],
  ...(['Red', 'Brand'] as const).map(
    (name): Case => [
      [
        { op: 'colorAdd', name, hex: '#b3123f' },
        { op: 'colour', ramp: 'new-color', step: '', hex: '#0b6e99' },
      ],
      ({ swatches, colorUse }) => [swatches.at(-1)?.name, colorUse.light?.at(-1)?.rampName],
      name === 'Red' ? ['Blue', 'Blue'] : ['Brand', 'Brand'],
    ],
  ),
  [
    [
      { op: 'pairing', id: 'main', ground: 'tide.700' },
      { op: 'colour', ramp: 'tide', step: '700', hex: '#ffffee' },
    ],
    (document) => pairingsOf(document).find(({ id }) => id === 'main')?.ground,
    { color: '#ffffee', ink: '#0e2b3a' },
  ],
  [
    [
      { op: 'pairing', id: 'main', align: 'center' },
      { op: 'ctaRemove', variant: 'primary' },
    ],
    ({ pairings }) => pairings[0]?.items.some((item) => 'cta' in item),
    false,
  ],
  [{ op: 'graphicRemove', index: 0 }, ({ graphics }) => graphics, []],
  [{ op: 'imageryImageAdd', file: 'images/new.jpg' }, ({ imagery }) => imagery?.images[1], { index: 1, width: 300 }],
  [Array(2).fill({ op: 'imageryImageAdd', file: 'images/new.jpg' }), ({ imagery }) => imagery?.images.length, 2],
])('%j is stored', (edits, read, shown) => {
  // `flat` makes a list of either form: `[edit]` stays as it is and `[[first, second]]` loses its
  // outer array. `toMatchObject` needs an object, so null and plain values go to `toBe`; null has
  // to be ruled out by name because its `typeof` is 'object', too. Extra members of an object are
  // ignored, but an array must have the expected length, so `[]` really means empty.
  const result = read(edited(sampleStyle, ...[edits].flat()))
  if (typeof shown === 'object' && shown !== null) expect(result).toMatchObject(shown)
  else expect(result).toBe(shown)
})

// The edit names a scheme for which the button has no entry yet. It has to create one, complete
// with a label colour that the edit doesn't mention, and leave the ground of the light scheme at
// '#17616b'.
test('a button can have colours in a scheme that came after it', () => {
  // Taking `light` alone is what makes the dark scheme missing. The button is rebuilt from copies,
  // so the sample keeps both schemes for the other tests.
  const { light } = sampleStyle.cta.primary!.colors
  const cta = { primary: { ...sampleStyle.cta.primary!, colors: { light: light! } }, secondary: null }
  const edit = { op: 'cta', variant: 'primary', scheme: 'dark', ground: 'sun' } as const
  expect(edited({ ...sampleStyle, cta }, edit).cta.primary?.colors).toMatchObject({
    light: { ground: '#17616b' },
    dark: { ground: '#f2a03d', label: '#ffffff' },
  })
})

// The sentence tells which step refused. 'This change can’t be made to a style.' comes from
// `checkedEdit`: 'red' isn't a hex value, `cta` isn't a member of a `pairing`, and 'constructor'
// is no edit. The other three are well-formed and fail only against the style itself: 'ink' is
// still used by a scheme, 'nowhere' names no colour, and no logo has the file 'x'.
test.each([
  [{ op: 'colorRemove', ramp: 'ink', step: '' }, 'ink is in use as a colour of the scheme.'],
  [{ op: 'textStyle', role: 'body', color: 'nowhere' }, 'This change doesn’t fit the style.'],
  [{ op: 'colour', ramp: 'ink', step: '', hex: 'red' }, 'This change can’t be made to a style.'],
  [{ op: 'pairing', id: 'main', cta: {} }, 'This change can’t be made to a style.'],
  [{ op: 'logoRemove', file: 'x' }, 'This logo is no longer in the style.'],
  [{ op: 'constructor' }, 'This change can’t be made to a style.'],
])('%j is refused', (edit, message) => {
  // The cast lets malformed edits past the compiler, which is the point of these cases. The call
  // is wrapped in a function so that `expect` can catch what it throws.
  expect(() => edited(sampleStyle, edit as StyleEdit)).toThrow(message)
})
