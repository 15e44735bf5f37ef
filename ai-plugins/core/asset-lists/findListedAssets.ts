import type { AssetDefinition, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'
import { localize, pageOf } from '../history/historyQueries'

export interface ListLook {
  readonly isActive: (id: string) => boolean
  /** For labels that are keys of the translations. */
  readonly translateLabel?: (label: string) => string
}

/** One page of a list in memory. Words match a part of the label or of a tag; one tag and one group are enough. */
export function findListedAssets(
  assets: readonly AssetDefinition[],
  query: AssetQuery,
  { isActive, translateLabel = (label) => label }: ListLook,
): AssetResult {
  const { locale, tags, groups, excludeGroups, sortActiveFirst, sortKey, sortingOrder } = query
  const words = query.query.toLowerCase()
  const found = assets
    .filter(({ groups: own = [] }) => groups.length === 0 || own.some((group) => groups.includes(group)))
    .filter(({ groups: own = [] }) => !own.some((group) => excludeGroups.includes(group)))
    .map((asset): ResultAsset => {
      const { label = '', ...localized } = localize(asset, locale)
      return { ...localized, label: translateLabel(label), locale, active: isActive(asset.id) }
    })
    .filter(({ label = '', tags: own = [] }) => [label, ...own].some((text) => text.toLowerCase().includes(words)))
    .filter(({ tags: own = [] }) => tags.length === 0 || own.some((tag) => tags.includes(tag)))
  if (sortActiveFirst) found.sort((a, b) => Number(b.active) - Number(a.active))
  if (sortKey) {
    const direction = sortingOrder === 'Descending' ? -1 : 1
    const keyOf = ({ id, meta }: ResultAsset) => (sortKey === 'id' ? id : meta?.[sortKey])
    found.sort((a, b) => compare(keyOf(a), keyOf(b), direction))
  }
  return pageOf(found, query)
}

/** Those without a value come last in any case; those that can't be compared keep their order. */
function compare(a: unknown, b: unknown, direction: number): number {
  if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined)
  if (typeof a === 'string' && typeof b === 'string') return direction * a.localeCompare(b)
  return typeof a === 'number' && typeof b === 'number' ? direction * (a - b) : 0
}
