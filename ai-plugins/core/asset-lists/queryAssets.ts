import type { AssetDefinition, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'

/** What lists understand differently in the same query. */
export interface ListRules {
  /** The parts of the search text, each of which has to be found. */
  readonly wordsOf: (search: string) => readonly string[]
  /** How many of the wanted tags an asset must have. */
  readonly tags: 'every' | 'some'
  /** Where those stand that lack the value which the others are sorted by. */
  readonly withoutValue: 'lowest' | 'last'
  /** What counts first where active assets are to lead a sorted list. */
  readonly first: 'active' | 'value'
}

/** One page of the assets that a query finds, in its order. */
export function queryAssets(assets: readonly ResultAsset[], query: AssetQuery, rules: ListRules): AssetResult {
  const words = rules.wordsOf(query.query.toLowerCase())
  const found = assets.filter(({ label = '', tags = [], groups = [] }) => {
    const texts = [label, ...tags].map((text) => text.toLowerCase())
    return (
      words.every((word) => texts.some((text) => text.includes(word))) &&
      (query.tags.length === 0 || query.tags[rules.tags]((tag) => tags.includes(tag))) &&
      (query.groups.length === 0 || groups.some((group) => query.groups.includes(group))) &&
      !groups.some((group) => query.excludeGroups.includes(group))
    )
  })
  const byActive = (a: ResultAsset, b: ResultAsset) =>
    query.sortActiveFirst ? Number(b.active ?? false) - Number(a.active ?? false) : 0
  const byValue = query.sortKey ? valueOrder(query, rules) : () => 0
  const [first, second] = rules.first === 'active' ? [byActive, byValue] : [byValue, byActive]
  return pageOf(
    found.sort((a, b) => first(a, b) || second(a, b)),
    query,
  )
}

function valueOrder({ sortKey, sortingOrder }: AssetQuery, { withoutValue }: ListRules) {
  const direction = sortingOrder === 'Descending' ? -1 : 1
  const keyOf = ({ id, meta }: ResultAsset) =>
    ((sortKey === 'id' ? id : meta?.[sortKey]) ?? undefined) as string | number | undefined
  return (one: ResultAsset, other: ResultAsset): number => {
    const [a, b] = [keyOf(one), keyOf(other)]
    if (a === undefined || b === undefined)
      return (Number(a === undefined) - Number(b === undefined)) * (withoutValue === 'last' ? 1 : -direction)
    if (typeof a === 'string' && typeof b === 'string') return direction * a.localeCompare(b)
    // Values of different kinds are neither.
    return a < b ? -direction : a > b ? direction : 0
  }
}

/** With the texts of one language alone, if it has them. */
export function localize({ label, tags, ...asset }: AssetDefinition, locale: string): ResultAsset {
  return { ...asset, label: label?.[locale] || '', tags: tags?.[locale] ?? [] }
}

export function pageOf(
  assets: readonly ResultAsset[],
  { page, perPage }: Pick<AssetQuery, 'page' | 'perPage'>,
): AssetResult {
  const start = page * perPage
  const end = start + perPage
  return {
    assets: assets.slice(start, end),
    currentPage: page,
    ...(end < assets.length && { nextPage: page + 1 }),
    total: assets.length,
  }
}
