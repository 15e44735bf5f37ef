import type { AssetDefinition, AssetQuery } from 'editor-kit/module'
import { textIn } from './inLanguage'

/** Without a key, assets stand in the order in which they were added; descending, the newest comes first. */
export function sorted(
  assets: readonly AssetDefinition[],
  { locale, sortingOrder, sortKey }: Pick<AssetQuery, 'locale' | 'sortingOrder' | 'sortKey'>,
): readonly AssetDefinition[] {
  if (sortingOrder === 'None') return assets
  const isDescending = sortingOrder === 'Descending'
  if (sortKey === '') return isDescending ? assets.toReversed() : assets
  const compare = comparing(locale)
  const keyed = assets.map((asset) => [keyOf(asset, sortKey, locale), asset] as const)
  keyed.sort(([a], [b]) => (isDescending ? compare(b, a) : compare(a, b)))
  return keyed.map(([, asset]) => asset)
}

function keyOf(asset: AssetDefinition, sortKey: string, locale: string): string {
  if (sortKey === 'id') return asset.id
  if (sortKey === 'label') return textIn(asset.label, locale)?.[1] ?? ''
  return String(asset.meta?.[sortKey] ?? '')
}

/** Numbers by their value, such as times of insertion. */
function comparing(locale: string): (a: string, b: string) => number {
  const { compare } = new Intl.Collator(/^[a-z]{2,3}(-\w+)*$/i.test(locale) ? locale : 'en', { numeric: true })
  return (a, b) => {
    const difference = a !== '' && b !== '' ? Number(a) - Number(b) : Number.NaN
    return Number.isNaN(difference) ? compare(a, b) : difference
  }
}
