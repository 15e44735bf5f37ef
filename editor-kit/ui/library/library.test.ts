/*
 * Checks the library's calculations without a browser: merging and sorting of sources, backgrounds
 * and heights of cards, their places in the grid, byte sizes and hints for empty libraries. Inputs
 * are small literals, and `entry` and `measures` are the common ground from which the cases for
 * card heights and the grid depart.
 */
import type { AssetResult, ResultAsset } from 'editor-kit/module'
import type { AssetLibraryEntry, SourceIdsContext } from 'editor-kit/ui/stores'
import { expect, test } from 'vitest'
import { cardBackground } from './cards/cardBackground'
import { mergeSectionResults, resolveSortOptions } from './content/sourceResults'
import { AssetGridLayout, gridItemHeight } from './grid/AssetGridLayout'
import { MasonryLayout } from './grid/MasonryLayout'
import { missingContent } from './navigation/missingContent'
import { formatByteSize } from './panels/formatByteSize'

/**
 * Ids count from 1: `answer('a', 3)` holds a1, a2 and a3. A larger `total` stands for assets on
 * further pages.
 */
const answer = (name: string, count: number, total = count): AssetResult => ({
  assets: Array.from({ length: count }, (_, index) => ({ id: `${name}${index + 1}` })),
  total,
  currentPage: 0,
})

test('a section shows the first assets of its sources in turn', () => {
  const { assets, total } = mergeSectionResults([answer('a', 3), answer('b', 10, 12)], 10)
  // The sources alternate until the first runs out after a3, then the other fills up to the limit
  // of 10.
  expect(assets.map(({ id }) => id).join(' ')).toBe('a1 b1 a2 b2 a3 b3 b4 b5 b6 b7')
  // Counts what the sources have, not what is shown: 3 + 12.
  expect(total).toBe(15)
})

test.each<[AssetLibraryEntry['sortBy'], object]>([
  [undefined, {}],
  ['Ascending', { sortingOrder: 'Ascending' }],
  [
    { sortingOrder: 'Ascending', sortKey: 'label' },
    { sortingOrder: 'Ascending', sortKey: 'label' },
  ],
  [[{ sourceId: 'other', sortingOrder: 'Ascending' }], {}],
  [
    [
      { sourceId: 'mine', sortingOrder: 'Ascending' },
      { sourceId: 'mine', sortingOrder: 'Descending', sortKey: 'id' },
    ],
    { sortingOrder: 'Descending', sortKey: 'id' },
  ],
])('sources are sorted by %j', (sortBy, expected) => {
  // In a list, entries for other sources are ignored, and of two for the same source the later one
  // wins.
  expect(resolveSortOptions(sortBy, { id: 'mine' })).toEqual(expected)
})

test('a card shows its thumbnail, else its outline', () => {
  const preferences = {
    cardBackgroundPreferences: [
      { path: 'meta.thumbUri', type: 'image' },
      { path: 'meta.vectorPath', type: 'svgVectorPath' },
    ],
  } as const
  const outline = { vectorPath: 'M0 0h9v4z', width: 9, height: 4 }
  // Both could be shown here, so the order of the preferences decides.
  expect(cardBackground(preferences, { id: 'a', meta: { thumbUri: 'a.png', ...outline } })).toMatchObject({
    url: 'a.png',
  })
  expect(cardBackground(preferences, { id: 'a', meta: outline })).toMatchObject({ d: 'M0 0h9v4z', viewBox: '0 0 9 4' })
  expect(cardBackground(preferences, { id: 'a' })).toBeUndefined()
})

const measures = { columnWidth: 100, gap: 4, lineHeight: 14, margin: 8 }
type Entry = ConstructorParameters<typeof AssetGridLayout>[0]
const entry: Entry = {
  gridColumns: 2,
  gridItemHeight: 'auto',
  gridBackgroundType: 'contain',
  cardLabelPosition: () => 'inside',
  cardLabelTruncateLines: () => 'multi',
}
const color: ResultAsset = { id: 'red', payload: { color: { colorSpace: 'sRGB', r: 1, g: 0, b: 0 } } }
/**
 * Sizes in `meta` are strings and must be read as numbers.
 */
const wide: ResultAsset = { id: 'wide', meta: { width: '200', height: '100' } }
const below: Partial<Entry> = { cardLabelPosition: () => 'below' }

// The colour has 100 - 2 × 8 = 84 to fill, and its height gets both margins of 8 back. The
// covering picture keeps its ratio: 100 × 100 / 200 = 50. Two lines below add 2 × 14 and, again,
// 16 of margin.
test.each<[string, Partial<Entry>, ResultAsset, number]>([
  ['a colour', {}, color, 84 / 2.25 + 16],
  ['a picture that fills its card', { gridBackgroundType: 'cover' }, wide, 50],
  ['a square', { gridItemHeight: 'square' }, wide, 100],
  ['one with two lines below', { gridItemHeight: 'square', ...below }, wide, 100 + 28 + 16],
])('the card of %s is as high as it needs', (_, changes, asset, expected) => {
  const common = { lines: 'multi', areAllBelow: false } as const
  expect(gridItemHeight({ ...entry, ...changes }, asset, common, measures)).toBeCloseTo(expected)
})

test('a grid keeps its cards in their places while pages are added, each asset once', () => {
  const layout = new AssetGridLayout({ ...entry, gridItemHeight: 'square' }, measures, true)
  const first = answer('a', 3)
  expect(layout.follow([first])).toBe(true)
  // The place at -1 comes before the first asset and takes the first column. That pushes a1 to the
  // second column, and a3 to the second row at 100 + 4.
  expect([layout.placeOf(-1), layout.placeOf(0), layout.placeOf(2)]).toMatchObject([
    { top: 0, column: 0 },
    { top: 0, column: 1 },
    { top: 104, column: 1 },
  ])
  // The second page repeats a1 to a3, which keep their place and key. Just a4 and a5 are added,
  // with the page in their keys.
  expect(layout.follow([first, { ...answer('a', 5), currentPage: 1 }])).toBe(true)
  expect(layout.items.map(({ key }) => key).join(' ')).toBe('a1-0 a2-0 a3-0 a4-1 a5-1')
  // Five cards and the place before them fill three rows of two. No gap follows the last row.
  expect(layout.height).toBe(3 * 104 - 4)
  // Other assets are no continuation, so this layout can't follow them.
  expect(layout.follow([answer('b', 1)])).toBe(false)
})

test('only what lies in a stretch of a long list is found there', () => {
  const masonry = new MasonryLayout(3, 10)
  // Heights run from 40 to 129 in a mixed but repeatable order.
  const heights = Array.from({ length: 3000 }, (_, index) => 40 + ((index * 37) % 90))
  for (const height of heights) masonry.add(height)
  // Found by looking at each item in turn, as a measure for the search that skips most of them.
  const overlaps = heights.flatMap((height, index) => {
    const { top } = masonry.placeOf(index)
    return top < 20_500 && top + height > 20_000 ? [index] : []
  })
  expect(masonry.between(20_000, 20_500)).toEqual(overlaps)
  // Two empty lists would be equal too.
  expect(overlaps.length).toBeGreaterThan(10)
})

test.each([
  [0, '0 B'],
  [999, '999 B'],
  [1000, '1 kB'],
  [1_234_567, '1.23 MB'],
  [999_999, '1,000 kB'],
])('%d bytes read as %s', (bytes, text) => {
  // Units go by thousands, with three digits kept. 999,999 is rounded within its unit and does not
  // move up to 1 MB.
  expect(formatByteSize(bytes)).toBe(text)
})

test('whoever builds a page hears why a library is empty', () => {
  const context = { engine: { asset: { findAllSources: () => ['cups'] } } } as unknown as SourceIdsContext
  const entries = Object.fromEntries(
    [
      { id: 'drinks', sourceIds: ['cups', 'jugs'] },
      { id: 'plates', sourceIds: ['flat', 'deep'] },
      { id: 'own', sourceIds: [] },
    ].map((entry) => [entry.id, entry]),
  )
  // The drinks have one registered source, which is enough, and 'own' names none, so neither is
  // told. For 'plate' the closest entry is suggested.
  expect(missingContent(['drinks', 'own', { entry: 'plates' }, 'plate'], entries, context)).toEqual([
    "The library's entry 'plates' is empty, since no asset source is registered as 'flat', 'deep'.",
    "The library has no entry 'plate'. Is 'plates' meant?",
  ])
})
