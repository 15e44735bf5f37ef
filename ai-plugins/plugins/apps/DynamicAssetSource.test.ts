/*
 * Checks searching, sorting and the loading sign without a real editor; the engine is a stub that
 * records announcements of changed contents. Each row of the table overrides a neutral query, and
 * the ids found are joined into one string, so that choice and order are compared together.
 */
import type { AssetDefinition, AssetQuery } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { expect, onTestFinished, test, vi } from 'vitest'
import { DynamicAssetSource } from './DynamicAssetSource'

/**
 * The list order 'bac' differs from that by id, 'abc', and from that by falling rank, 'bca', so a
 * sort that does nothing would be noticed.
 */
const assets: readonly AssetDefinition[] = [
  { id: 'b', label: { en: 'Blue Boat' }, tags: { en: ['Sea'] }, groups: ['things'], meta: { rank: 2 } },
  { id: 'a', label: { en: 'Apple' }, groups: ['fruits', 'things'] },
  { id: 'c', label: { de: 'Kirsche' }, tags: { en: ['sea side'] }, groups: ['fruits'], meta: { rank: 1 } },
]
const everything: AssetQuery = {
  perPage: 9,
  page: 0,
  query: '',
  tags: [],
  groups: [],
  excludeGroups: [],
  locale: 'en',
  sortingOrder: 'None',
  sortKey: '',
  sortActiveFirst: false,
  filter: [],
  facets: [],
}
const contentsChanged = vi.fn()
const trelvo = {
  engine: { block: {}, asset: { assetSourceContentsChanged: contentsChanged } },
} as unknown as EditorObject

test.each<[string, Partial<AssetQuery>, string]>([
  ['words in labels and tags, whatever their case', { query: 'SEA' }, 'bc'],
  ['tags as they are written', { tags: ['sea'] }, ''],
  ['one of the groups', { groups: ['fruits', 'others'] }, 'ac'],
  ['none of the excluded groups', { excludeGroups: ['things'] }, 'c'],
  ['by a value; those without it last', { sortKey: 'rank', sortingOrder: 'Descending' }, 'bca'],
  ['by id', { sortKey: 'id' }, 'abc'],
  ['active ones first', { sortActiveFirst: true }, 'cba'],
  ['a later page', { perPage: 2, page: 1 }, 'c'],
  ['a page beyond the end', { page: 5 }, ''],
])('finds %s', (_, query, ids) => {
  const source = new DynamicAssetSource('list', trelvo, () => assets)
  // Active in every row, but it counts only with sortActiveFirst: 'c' then leads and the others
  // keep their list order, 'cba'.
  source.setAssetActive('c')
  const { assets: found } = source.findAssets({ ...everything, ...query })
  expect(found.map(({ id }) => id).join('')).toBe(ids)
})

test('an asset of its own list shows by its label that it is loading', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const source = new DynamicAssetSource('list', trelvo, assets)
  source.setAssetLoading('a', true)
  // One tick of the spinner, which draws the first frame.
  vi.advanceTimersByTime(200)
  expect(source.getLabel('a', 'en')).toBe('⠋ Apple')
  // Starting again must first put 'Apple' back, or the second sign would stand before the first.
  source.setAssetLoading('a', true)
  vi.advanceTimersByTime(400)
  expect(source.getLabel('a', 'en')).toBe('⠙ Apple')
  // One announcement from the first run and two from the second; putting the label back makes
  // none.
  expect(contentsChanged).toHaveBeenCalledTimes(3)
  source.clearActiveAssets()
  // A timer that outlived the clearing would bring the sign back within this time.
  vi.advanceTimersByTime(400)
  expect(source.getLabel('a', 'en')).toBe('Apple')
})
