import type { AssetDefinition, AssetQuery, AssetResult } from 'editor-kit/module'
import { localize, pageOf } from '../history/historyQueries'

export interface ListLook {
  readonly isActive: (id: string) => boolean
  /** Labels may be keys of the translations. */
  readonly translateLabel?: (label: string) => string
}

/** One page of a list in memory: words match a part of the label or of a tag, and one tag or group is enough. */
export function findListedAssets(
  assets: readonly AssetDefinition[],
  query: AssetQuery,
  { isActive, translateLabel = (label) => label }: ListLook,
): AssetResult {
  const { locale = 'en', sortActiveFirst, sortKey, sortingOrder } = query
  const [tags, groups, excluded] = [query.tags, query.groups, query.excludeGroups].map((names) => [names ?? []].flat())
  const words = query.query?.toLowerCase() ?? ''
  const found = assets
    .filter(({ groups: own = [] }) => groups.length === 0 || own.some((group) => groups.includes(group)))
    .filter(({ groups: own = [] }) => !own.some((group) => excluded.includes(group)))
    .map((asset) => ({ ...localize(asset, locale), locale, active: isActive(asset.id) }))
    .map((asset) => ({ ...asset, label: translateLabel(asset.label ?? '') }))
    .filter(({ label, tags: own = [] }) => [label, ...own].some((text) => text.toLowerCase().includes(words)))
    .filter(({ tags: own = [] }) => tags.length === 0 || own.some((tag) => tags.includes(tag)))
  if (sortActiveFirst) found.sort((a, b) => Number(b.active) - Number(a.active))
  if (sortKey) {
    const direction = sortingOrder === 'Descending' ? -1 : 1
    const keyOf = ({ id, meta }: AssetDefinition) => (sortKey === 'id' ? id : meta?.[sortKey])
    found.sort((a, b) => compare(keyOf(a as AssetDefinition), keyOf(b as AssetDefinition), direction))
  }
  return pageOf(found, query)
}

/** Those without a value come last in any case; those that can't be compared keep their order. */
function compare(a: unknown, b: unknown, direction: number): number {
  const [lacksA, lacksB] = [a === undefined, b === undefined]
  if (lacksA || lacksB) return Number(lacksA) - Number(lacksB)
  if (typeof a === 'string' && typeof b === 'string') return direction * a.localeCompare(b)
  return typeof a === 'number' && typeof b === 'number' ? direction * (a - b) : 0
}
