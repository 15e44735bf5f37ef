import { TrelvoEngine } from 'editor-kit/engine'
import type { AssetColor, ResultAsset } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { type AssetLibraryEntry, type SourceIdsContext, sourceIdsOf } from 'editor-kit/ui/stores'
import type { Translate } from 'editor-kit/ui/translations'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { addDefaultAssetLibraryEntries } from './addDefaultAssetLibraryEntries'

let engine: TrelvoEngine
const entries = new Map<string, AssetLibraryEntry>()

beforeAll(async () => {
  engine = await TrelvoEngine.init({ logger: () => {} })
  // Has just the one method that the registration calls, which is why it needs a cast below.
  const ui = { addAssetLibraryEntry: (entry: AssetLibraryEntry) => entries.set(entry.id, entry) }
  // Returns the key itself, so that expected labels can be written as keys.
  const translate = (key: string) => key
  addDefaultAssetLibraryEntries({ ui } as unknown as EditorObject, engine, translate as Translate, 'assets/')
})
afterAll(() => engine.dispose())

/**
 * Preferences may be a function of the asset or a fixed value; both are brought to one result.
 */
const background = (entry: string, asset: ResultAsset) => {
  const preferences = entries.get(`zv.zelvan.${entry}`)?.cardBackgroundPreferences
  return typeof preferences === 'function' ? preferences(asset) : preferences
}

/**
 * Half of green is 127.5 of 255, which is expected as 80 in hexadecimal.
 */
const red: AssetColor = { colorSpace: 'sRGB', r: 1, g: 0.5, b: 0 }

test.each<[string, AssetColor, string | undefined]>([
  ['on screens', red, '#FF8000'],
  [
    'in print',
    { colorSpace: 'CMYK', c: 0.1, m: 0.2, y: 0.3, k: 0.4 },
    'C 10\u00a0\u00a0M 20\u00a0\u00a0Y 30\u00a0\u00a0K 40',
  ],
  ['of an ink', { colorSpace: 'SpotColor', name: 'Copper', externalReference: 'Inks', representation: red }, 'Copper'],
  ['of an ink that nobody knows', { colorSpace: 'SpotColor', name: 'Copper' }, undefined],
])('a colour %s is called by its values', (_, color, label) => {
  const { cardLabel, cardStyle } = entries.get('zv.zelvan.colors') ?? {}
  const asset = { id: 'color', payload: { color } }
  // A label that the asset brings along goes before the one made from its colour.
  expect([cardLabel?.(asset), cardLabel?.({ ...asset, label: 'Mine' })]).toEqual([label, 'Mine'])
  // In these rows, a colour has a background exactly when it has a name. The ink without a
  // representation has neither.
  expect(cardStyle?.(asset).backgroundImage !== undefined).toBe(label !== undefined)
})

test('formats and motions are drawn where they have no picture', () => {
  const format = { type: 'FixedSize', width: 595, height: 842, designUnit: 'Pixel' } as const
  const sheet = { id: 'din-a4', meta: { migrated: 'true' }, payload: { transformPreset: format } }
  const { d } = background('pagePresets', sheet) as { d: string }
  // Takes the first four numbers of the path: the start point, then the width and the height,
  // rounded to two decimals. The closing stroke's number is left over.
  const [x, y, width, height] = d.match(/[\d.]+/g)!.map((length) => Math.round(100 * Number(length)) / 100)
  // The height is the longer side and fills 22 of the box's 24. The width becomes 595 × 22 / 842,
  // about 15.55, which leaves 4.23 at the side and 1 at the top.
  expect([x, y, width, height]).toEqual([4.23, 1, 15.55, 22])
  expect(entries.get('zv.zelvan.pagePresets')?.cardLabel?.(sheet)).toBe('preset.document.din-a4')

  expect(background('animations', { id: 'zv.zelvan.animations.in/none' })).toMatchObject({ type: 'svgVectorPath' })
  expect(background('transitions', { id: 'zv.zelvan.transitions.cross-fade' })).toEqual({
    type: 'image',
    url: 'assets/zv.zelvan.transitions/thumbnails/cross-fade.png',
  })
})

test('what a selection can be cropped to depends on what it is', () => {
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  // Asks anew on each call, since the answer changes with the selection.
  const sources = () =>
    sourceIdsOf(entries.get('zv.zelvan.cropPresets')?.sourceIds, { engine } as unknown as SourceIdsContext)
  // Nothing is selected yet.
  expect(sources()).toEqual(['zv.zelvan.crop.presets'])
  block.select(page)
  expect(sources()).toEqual(['zv.zelvan.page.presets'])
  for (const [shape, expected] of [
    ['rect', ['zv.zelvan.crop.presets']],
    ['ellipse', []],
  ] as const) {
    // Each graphic gets its shape before it is selected, so that the sources are worked out from a
    // finished block.
    const id = block.create('graphic')
    block.setShape(id, block.createShape(shape))
    block.appendChild(page, id)
    block.select(id)
    expect(sources()).toEqual(expected)
  }
})
