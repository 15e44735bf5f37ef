/*
 * Checks the immediate application of edits against one shared sample style. The first table pairs
 * an edit with a reader and the value expected there; every row is applied, compared and applied
 * again, and the sample must come out unchanged. The second list holds edits that must give
 * undefined, so that the host alone answers them. A new kind of edit belongs in the first table if
 * it has an applier, and its refusals belong in the second.
 */
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { pairingsOf } from '../document/pairings'
import { sampleStyle } from '../testing/sampleStyle'
import { applyStyleEdit } from './applyStyleEdit'

/**
 * Picks the part of the document that a row is about. The result is unknown because rows compare
 * strings, lists and objects alike.
 */
type Read = (document: StyleDocument) => unknown

/**
 * Reads the primary variant, the one that the button rows of the table edit.
 */
const cta: Read = ({ cta: { primary } }) => primary
/**
 * Builds a reader for one role. It finds the style by id rather than position, and gives undefined
 * for an unknown role, which no expected object matches.
 */
const textStyle =
  (role: string): Read =>
  ({ textStyles }) =>
    textStyles.find(({ id }) => id === role)
/**
 * Shared by the rows on body text. Their expectations include derived values: setting a ratio of 2
 * also expects a size of 32.
 */
const body = textStyle('body')

/** An edit, where it shows, and what shows there. */
const applied: readonly (readonly [StyleEdit, Read, unknown])[] = [
  [{ op: 'colour', ramp: 'ink', step: '', hex: '#ABCDEF' }, ({ swatches }) => swatches[3]?.hex, '#abcdef'],
  [
    { op: 'colour', ramp: 'ink', step: '', hex: '#ABCDEF' },
    ({ schemes }) => schemes.map(({ colors }) => [colors.background, colors.foreground]),
    [
      ['#f6f1e7', '#abcdef'],
      ['#abcdef', '#f6f1e7'],
    ],
  ],
  [
    { op: 'colour', ramp: 'ink', step: '', hex: '#ABCDEF' },
    textStyle('display'),
    { color: '#abcdef', colorRef: 'ink' },
  ],
  [{ op: 'colourName', ramp: 'sun', step: '', name: 'Low sun' }, ({ swatches }) => swatches[2]?.name, 'Low sun'],
  [
    { op: 'colourName', ramp: 'tide', step: '', name: ' Sea ' },
    ({ colorUse }) => colorUse.dark?.[0],
    { rampName: 'Sea', name: 'Sea colours' },
  ],
  [
    { op: 'role', scheme: 'light', role: 'accent', ramp: 'sun', step: '' },
    ({ swatches, schemes }) => [swatches[0]?.roles, swatches[2]?.roles.at(-1), schemes[0]?.colors.accent],
    [[], { scheme: 'light', role: 'accent' }, '#f2a03d'],
  ],
  [
    { op: 'colorUse', scheme: 'light', family: 'tide.200', tier: 'available', note: ' ' },
    ({ colorUse, colorUseStated }) => [colorUse.light?.map(({ id }) => id), colorUse.light?.[1]?.note, colorUseStated],
    [['sun', 'tide', 'ink'], null, ['light']],
  ],
  [{ op: 'textStyle', role: 'body', ratio: 2 }, body, { ratio: 2, size: 32 }],
  [
    { op: 'textStyle', role: 'body', color: 'primary' },
    body,
    { colorRole: 'primary', colorRef: null, roleColors: { light: '#17616b', dark: '#f2a03d' } },
  ],
  [
    { op: 'textStyle', role: 'body', font: 'display', stroke: { enabled: true, color: 'sun' } },
    body,
    { family: 'Fraunces', stroke: { enabled: true, color: '#f2a03d', colorRef: 'sun', width: 0.03 } },
  ],
  [
    { op: 'textDetail', role: 'body', scheme: 'dark', link: { color: 'accent', weight: 700 } },
    body,
    {
      details: {
        link: {
          color: { light: { hex: '#17616b', role: 'accent' }, dark: { hex: '#f2a03d', role: 'accent' } },
          underline: true,
          weight: 700,
        },
      },
    },
  ],
  [
    { op: 'textDetail', role: 'body', list: { marker: '' } },
    (document) => Object.keys(document.textStyles[2]?.details ?? {}),
    ['link', 'surface'],
  ],
  [
    { op: 'textDetail', role: 'body', surface: { border: 'sun', padding: { y: 1 } } },
    body,
    { details: { surface: { borderWidth: 0.0625, padding: { x: 0.6, y: 1 } } } },
  ],
  [
    { op: 'effect', role: 'heading', index: 0, weight: 300 },
    textStyle('heading'),
    { effects: [{ weight: 300, css: { 'font-weight': '300' } }] },
  ],
  [{ op: 'highlight', index: 0, color: 'sun' }, ({ highlights }) => highlights[0], { css: { color: '#f2a03d' } }],
  [
    { op: 'highlight', index: 1, lead: '#AA0000', scheme: 'dark' },
    ({ highlights }) => highlights[1]?.tones,
    { light: { lead: '#17616b' }, dark: { lead: '#aa0000', rest: '#f6f1e7' } },
  ],
  [{ op: 'highlightScope', role: 'eyebrow', general: true }, ({ highlights }) => highlights[0]?.appliesTo, ['eyebrow']],
  [{ op: 'cta', variant: 'primary', radius: 0.6 }, cta, { shape: 'rounded', radius: 0.6, provisional: false }],
  [{ op: 'cta', variant: 'primary', radius: 1 }, cta, { shape: 'pill' }],
  [{ op: 'cta', variant: 'primary', padding: 0.5 }, cta, { padding: { x: 1, y: 0.5 } }],
  [{ op: 'cta', variant: 'primary', weight: null }, cta, { weight: null, own: { weight: false } }],
  [
    { op: 'cta', variant: 'primary', style: 'outline' },
    cta,
    {
      borderWidth: 0.1,
      colors: { light: { ground: null, label: '#17616b' }, dark: { ground: null, label: '#f2a03d' } },
    },
  ],
  [
    { op: 'cta', variant: 'primary', scheme: 'dark', ground: 'tide.200' },
    cta,
    { colors: { light: { ground: '#17616b' }, dark: { ground: '#bfe0dc', groundRef: 'tide.200' } } },
  ],
  [{ op: 'cta', variant: 'primary', decoration: {} }, cta, { decoration: { line: 'underline', thickness: null } }],
  [
    { op: 'pairing', id: 'main', items: [{ role: 'display' }, { role: 'body' }], name: ' ' },
    (document) => pairingsOf(document).find(({ id }) => id === 'main'),
    { items: [{ role: 'display' }, { role: 'body' }], gaps: [0.7], name: null, arranged: true },
  ],
  [
    { op: 'pairingAdd', id: 'detail', tier: 'detail' },
    (document) => pairingsOf(document).map(({ id }) => id),
    ['main', 'content', 'detail'],
  ],
  [{ op: 'pairingRemove', id: 'content' }, ({ pairings }) => pairings.map(({ id }) => id), ['main']],
  [{ op: 'logoEntry', file: 'logos/main.svg', size: 3 }, ({ logo }) => logo.logos[0], { size: 3, primary: true }],
  // Who wants it as it is drawn wants nothing else that changes its colours either.
  [
    { op: 'logoEntry', file: 'logos/main.svg', mono: false },
    ({ logo }) => logo.logos[0],
    { mono: false, currentColor: false },
  ],
  [{ op: 'graphic', index: 0, uses: ['Posters'] }, ({ graphics }) => graphics[0]?.uses, ['Posters']],
  [{ op: 'imagery', description: '' }, ({ imagery }) => imagery?.description, ''],
  [
    { op: 'imageryTag', list: 'subjects', side: 'show', add: ['Night', ' Fog '], remove: ['WATER'] },
    ({ imagery }) => imagery?.subjects.show,
    ['night ', 'Fog'],
  ],
  [{ op: 'imageryImage', index: 0, role: 'hero' }, ({ imagery }) => imagery?.images[0]?.role, 'hero'],
  [{ op: 'notes', section: 'logo', text: ' ' }, ({ notes }) => notes, {}],
]

/** Pairings that the rules fill in are stored with the others, and made anew whenever they show. */
const asShown = (document: StyleDocument): StyleDocument => ({ ...document, pairings: pairingsOf(document) })

// Each row proves three things: the edit shows where it should, a second application changes
// nothing more, and the input isn't written to. The second matters because an applier has to set
// values and not add to them.
test.each(applied)('%o shows at once, and again the same', (edit, read, expected) => {
  // A deep copy, taken before the edit. Comparing the sample with itself would pass even after it
  // had been changed.
  const before = structuredClone(sampleStyle)
  const once = applyStyleEdit(sampleStyle, edit)
  // The `!` only quiets the type checker. If an edit is wrongly refused, a reader that
  // destructures the document throws on undefined, and the row fails.
  const shown = read(once!)
  // A plain object is compared as a subset, so a row names only the fields it cares about: `{
  // shape: 'pill' }` says nothing of the radius. Lists, strings and null must be equal in full, so
  // an extra tag or a wrong order in a list fails.
  if (typeof expected === 'object' && expected !== null && !Array.isArray(expected))
    expect(shown).toMatchObject(expected)
  else expect(shown).toEqual(expected)
  // Take the imagery tags: after the first pass 'WATER' is gone and 'Fog' is held, so the second
  // pass finds nothing to remove or add. Both sides go through `asShown`, since stored pairings
  // may differ from those shown.
  expect(asShown(applyStyleEdit(once!, edit)!)).toEqual(asShown(once!))
  // Appliers share untouched parts with their input, so a write into a nested list would reach the
  // sample, and with it the rows that follow.
  expect(sampleStyle).toEqual(before)
})

// Reasons for refusal, one or more per kind of edit: a short hex value, a key outside its family,
// an unknown colour, a label set to null, an item used twice, a gap above 12. The highlight row
// mixes a weight that could be applied with a kind that can't, and must be refused as a whole.
// `logoRemove` has no applier at all.
test.each<StyleEdit>([
  { op: 'colour', ramp: 'ink', step: '', hex: '#abc' },
  { op: 'colorUse', scheme: 'light', family: 'tide', key: 'sun' },
  { op: 'textStyle', role: 'body', color: 'nowhere' },
  { op: 'textStyle', role: 'body', stroke: { color: null } },
  { op: 'textDetail', role: 'body', list: { marker: '  ' } },
  { op: 'textDetail', role: 'body', run: { name: 'code', color: 'sun' } },
  { op: 'textDetail', role: 'heading', surface: { radius: 1 } },
  { op: 'highlight', index: 0, weight: 700, kind: 'weight' },
  { op: 'cta', variant: 'secondary', style: 'fill' },
  { op: 'cta', variant: 'primary', label: null },
  { op: 'pairing', id: 'main', items: [{ role: 'display' }, { role: 'display' }] },
  { op: 'pairing', id: 'main', items: [{ role: 'display' }, { role: 'body' }], gaps: [12.5] },
  { op: 'pairing', id: 'main', ground: 'sun' },
  { op: 'logoRemove', file: 'logos/main.svg' },
])('%o is left to the host', (edit) => {
  // Undefined and not the unchanged document: a returned document would mean that the edit had
  // been applied.
  expect(applyStyleEdit(sampleStyle, edit)).toBeUndefined()
})
