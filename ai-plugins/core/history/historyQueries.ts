/*
 * Helpers that turn stored assets into one page of a list, without changing the assets they are
 * given. They fit together in order: localize picks the texts of one language, matchesQuery and
 * sortAssets work on those, and pageOf comes last so that its total counts the whole list.
 */
import type { AssetDefinition, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'

/** How past generations are searched, sorted and paged. */

/** With the texts of one language alone, if it has them. */
export function localize({ label, tags, ...asset }: AssetDefinition, locale: string): ResultAsset {
  return { ...asset, label: label?.[locale] || '', tags: tags?.[locale] ?? [] }
}

/** Every word must be found, every tag and one of the groups be there. */
export function matchesQuery(
  { label = '', tags = [], groups = [] }: ResultAsset,
  query: Pick<AssetQuery, 'query' | 'tags' | 'groups' | 'excludeGroups'>,
): boolean {
  const texts = [label, ...tags].map((text) => text.toLowerCase())
  // An empty search splits into one empty word, which is found in any text, so it lets everything
  // through.
  const words = query.query.trim().toLowerCase().split(/\s+/)
  return (
    words.every((word) => texts.some((text) => text.includes(word))) &&
    query.tags.every((tag) => tags.includes(tag)) &&
    (query.groups.length === 0 || groups.some((group) => query.groups.includes(group))) &&
    !groups.some((group) => query.excludeGroups.includes(group))
  )
}

/** From the oldest first. Those without a value stand at the lower end. */
export function sortAssets(
  assets: readonly ResultAsset[],
  { sortingOrder, sortKey, sortActiveFirst }: Pick<AssetQuery, 'sortingOrder' | 'sortKey' | 'sortActiveFirst'>,
): readonly ResultAsset[] {
  // Without an order this returns early, so sortActiveFirst has no effect either.
  if (!sortingOrder || sortingOrder === 'None') return assets
  const direction = sortingOrder === 'Descending' ? -1 : 1
  const keyOf = ({ id, meta }: ResultAsset) => (sortKey === 'id' ? id : meta?.[sortKey])
  // With no sort key the incoming order is taken as oldest first, and descending just reverses it.
  const sorted = sortKey
    ? assets.toSorted((a, b) => direction * compare(keyOf(a), keyOf(b)))
    : direction < 0
      ? assets.toReversed()
      : assets
  // The sort is stable, so active assets move to the front while both groups keep their order.
  return sortActiveFirst ? sorted.toSorted((a, b) => Number(b.active ?? false) - Number(a.active ?? false)) : sorted
}

/**
 * Null and undefined count as lowest: if only a lacks a value the result is 0 - 1 = -1, and
 * descending order flips that to the end. Values that are neither smaller nor larger count as
 * equal.
 */
function compare(a: unknown, b: unknown): number {
  const [lacksA, lacksB] = [a ?? undefined, b ?? undefined].map((value) => value === undefined)
  if (lacksA || lacksB) return Number(lacksB) - Number(lacksA)
  if (typeof a === 'string' && typeof b === 'string') return a.localeCompare(b)
  const [first, second] = [a, b] as [number, number]
  return first < second ? -1 : first > second ? 1 : 0
}

export function pageOf(
  assets: readonly ResultAsset[],
  { page, perPage }: Pick<AssetQuery, 'page' | 'perPage'>,
): AssetResult {
  // With five assets and two per page, page 1 covers indexes 2 and 3, and as 4 < 5 it names page 2
  // as next. Page 2 would end at 6, so it names none.
  const start = page * perPage
  const end = start + perPage
  return {
    assets: assets.slice(start, end),
    currentPage: page,
    ...(end < assets.length && { nextPage: page + 1 }),
    total: assets.length,
  }
}
