/*
 * Pins down how a raw configuration becomes a complete one and how the editor catalogue is
 * checked. The first two tables run `resolveConfig` over accepted and refused input, the next
 * tests look setups up by id or letter, and the last table feeds faulty catalogues to
 * `validateEditorCatalog`. Messages are compared in full, so their wording and the order of the
 * checks behind them are fixed here.
 */
import { expect, test } from 'vitest'
import { builtInConfigurations } from './builtInConfigurations'
import { configForSetup, editorSetups, flowSettingsForSetup, setupPages } from './editorCatalog'
import { resolveConfig } from './resolveConfig'
import { setupIdOf, setupIds } from './setupFacts'
import { validateEditorCatalog } from './validateEditorCatalog'

/**
 * Its negative, fractional `x` and zero `y` are valid and must come back as they are.
 */
const artboard = { name: 'Post', width: 1080, height: 1080, x: -20.5, y: 0 }
/**
 * The padded name and the mixed-case hex value must come back untouched: names are tested for
 * being blank but not trimmed.
 */
const brand = { name: ' House ', fonts: ['Inter'], colors: [{ name: 'Ink', value: '#0A0b0C' }] }
const defaults = {
  version: 1,
  setup: 'vertical-stack',
  mode: 'customize',
  page: { width: 1080, height: 1350 },
  controls: ['text', 'image', 'palette'],
}

// Null in `controls` or in a page dimension counts as left out, so the default steps in, whereas
// an empty `controls` list is kept. 100 and 10000 both lie inside the page range, fractions are
// allowed, and `flow: 3` is neither refused nor kept here.
test.each<[unknown, object]>([
  [undefined, {}],
  [{ controls: null, page: { width: null, height: 100.5 }, flow: 3 }, { page: { width: 1080, height: 100.5 } }],
  [
    { page: { width: 100, height: 10000 }, controls: [] },
    { page: { width: 100, height: 10000 }, controls: [] },
  ],
  [
    { brand, documentStyles: false },
    { brand, documentStyles: false },
  ],
  [{ setup: 'store-listing' }, { setup: 'store-listing', store: { maxSlots: 10 } }],
  [
    { setup: 'store-listing', store: { maxSlots: null } },
    { setup: 'store-listing', store: { maxSlots: 10 } },
  ],
  [
    { setup: 'multi-resolution', artboards: [artboard] },
    { setup: 'multi-resolution', artboards: [artboard] },
  ],
  [{ safeZones: { show: true, pages: [] } }, { safeZones: { show: true } }],
])('a configuration of %j is filled with the defaults', (input, own) => {
  const config = resolveConfig(input)
  // The strict comparison also fails on keys that are present but undefined, so settings that were
  // not given must be absent.
  expect(config).toStrictEqual({ ...defaults, ...own })
  // A resolved configuration must be valid input again and resolve to the same values.
  expect(resolveConfig(config)).toEqual(config)
})

// Where an input has several faults, the message shows which check comes first: `zoom` is named
// before the wrong version, and an artboard 99 wide fails on that width's range before its text
// height is looked at. `constructor` must not pass as a setup by way of an object's inherited
// properties.
test.each<[string, unknown[]]>([
  ['Expected a configuration object.', [null, [], 3, 'page', { page: null }, { brand: null }]],
  ['Expected a configuration object.', [{ setup: 'store-listing', store: null }]],
  ['Unsupported setting: zoom', [{ zoom: 1, scale: 2, version: 9 }, { page: { zoom: 1 } }]],
  ['Unsupported configuration version.', [{ version: '1' }, { version: null }]],
  ['This setup is not available yet.', [{ setup: 'V' }, { setup: 'constructor' }, { setup: null }]],
  ['Unknown editing layer.', [{ mode: 'refine' }]],
  [
    'Page dimensions must be between 100 and 10000 pixels.',
    [{ page: { width: 99.5 } }, { page: { height: 10000.5 } }, { page: { width: '1080' } }],
  ],
  ['Unsupported or duplicate Customize controls.', [{ controls: ['text', 'text'] }, { controls: ['shape'] }]],
  ['documentStyles must be a boolean.', [{ documentStyles: null }]],
  ['Brand must provide fonts and colors.', [{ brand: { name: ' ' } }]],
  [
    'Brand values must be non-empty strings.',
    [{ brand: { ...brand, name: ' ' } }, { brand: { ...brand, fonts: [''] } }],
  ],
  ['Brand colors must be six-digit hex colors.', [{ brand: { ...brand, colors: [{ name: ' ', value: '#abc' }] } }]],
  ['Artboards require setup R.', [{ artboards: [artboard] }]],
  ['Provide at least one artboard.', [{ setup: 'multi-resolution' }, { setup: 'multi-resolution', artboards: [] }]],
  ['Artboards need a name.', [{ setup: 'multi-resolution', artboards: [{ ...artboard, name: ' ' }] }]],
  [
    'Artboard geometry must be finite numbers.',
    [{ setup: 'multi-resolution', artboards: [{ ...artboard, width: Infinity, height: 1 }] }],
  ],
  [
    'Artboard dimensions must be between 100 and 10000 pixels.',
    [{ setup: 'multi-resolution', artboards: [{ ...artboard, width: 99, height: 'x' }] }],
  ],
  ['Store settings require setup A.', [{ store: {} }]],
  [
    'Store slot limit must be an integer between 1 and 10.',
    [0, 11, 2.5, '3'].map((maxSlots) => ({ setup: 'store-listing', store: { maxSlots } })),
  ],
  ["Safe zones need show, and may carry custom zones and an old tab's lists.", [{ safeZones: null }]],
])('a configuration is refused with "%s"', (message, inputs) => {
  for (const input of inputs) expect(() => resolveConfig(input)).toThrow(new Error(message))
})

test('every setup of the catalogue opens by its id and its letter, with a configuration of its own', () => {
  expect(editorSetups.map(({ id }) => id)).toEqual(setupIds)
  for (const id of setupIds) expect(configForSetup(id).setup).toBe(id)
  const formats = configForSetup('R')
  expect(formats).toEqual(configForSetup('multi-resolution'))
  expect(formats.artboards).toHaveLength(4)
  // Changing one result must not reach the next call, so each caller needs a copy of its own, down
  // to the single artboard.
  Object.assign(formats.artboards![0]!, { name: 'Mine' })
  expect(configForSetup('R').artboards![0]!.name).toBe('Square post')
  expect(['vertical-stack', 'multi-resolution', 'photo-editor'].map(setupPages)).toEqual(['open', 'formats', 'fixed'])
})

test('a setup that the catalogue lacks is named in the refusal', () => {
  for (const value of ['Z', 'v', '', 'constructor']) {
    expect(setupIdOf(value)).toBeUndefined()
    expect(() => configForSetup(value)).toThrow(new Error(`Unknown editor setup: ${value}`))
  }
  // A bare `V` is refused by both lookups, although `configForSetup` accepts `R`.
  for (const lookup of [setupPages, flowSettingsForSetup])
    expect(() => lookup('V')).toThrow(new Error('Unknown editor setup: V'))
})

const filmstrip = { id: 'filmstrip', label: 'Filmstrip', configurationFile: 'filmstrip.json', pages: 'open' }
const stored = (file: object) => ({ '../../configurations/filmstrip.json': file })

// Rows without a third element are checked against the built-in configurations. In the duplicate
// row the first entry has to pass completely, and the blank label of the second goes unreported
// because IDs are compared before an entry is validated. `stored({})` resolves to the default
// `vertical-stack`, which is not `filmstrip`. The error for `refine` has no prefix because only
// the flow check wraps its errors.
test.each<[string, object, Readonly<Record<string, unknown>>?]>([
  ['Unsupported editor catalog.', { schemaVersion: 2, setups: [] }],
  ['Unsupported editor catalog.', { schemaVersion: 1 }],
  ['Duplicate setup ID: filmstrip', { schemaVersion: 1, setups: [filmstrip, { ...filmstrip, label: '' }] }],
  ...[{ label: ' ' }, { configurationFile: 'Filmstrip.json' }, { configurationFile: 'filmstrip.yaml' }].map(
    (fault): [string, object] => [
      'Invalid catalog configuration.',
      { schemaVersion: 1, setups: [{ ...filmstrip, ...fault }] },
    ],
  ),
  [
    'Setup filmstrip must be configured in filmstrip.json',
    { schemaVersion: 1, setups: [{ ...filmstrip, configurationFile: 'slide-deck.json' }] },
  ],
  ['Invalid pages for filmstrip', { schemaVersion: 1, setups: [{ ...filmstrip, pages: 'some' }] }],
  ['Invalid configuration for filmstrip', { schemaVersion: 1, setups: [filmstrip] }, {}],
  ['Invalid configuration for filmstrip', { schemaVersion: 1, setups: [filmstrip] }, stored({})],
  ['Unknown editing layer.', { schemaVersion: 1, setups: [filmstrip] }, stored({ mode: 'refine' })],
  [
    'Invalid flow for filmstrip: Expected an object for flow.',
    { schemaVersion: 1, setups: [filmstrip] },
    stored({ setup: 'filmstrip', flow: null }),
  ],
])('a catalogue is refused with "%s"', (message, catalog, files = builtInConfigurations) => {
  expect(() => validateEditorCatalog(catalog, files)).toThrow(new Error(message))
})
