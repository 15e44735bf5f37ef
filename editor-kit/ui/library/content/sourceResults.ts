/*
 * Two pure helpers around a request: one picks the sorting to ask a source for, the other merges
 * what several sources answered.
 */
import type { AssetResult } from 'editor-kit/module'
import type { AssetSourceHandle } from 'editor-kit/ui/editor-context'
import type { AssetLibraryEntry, SourceSorting } from 'editor-kit/ui/stores'

/** How an entry sorts one of its sources. */
export function resolveSortOptions(
  sortBy: AssetLibraryEntry['sortBy'],
  { id }: Pick<AssetSourceHandle, 'id'>,
): Partial<Pick<SourceSorting, 'sortingOrder' | 'sortKey'>> {
  if (sortBy === undefined) return {}
  if (typeof sortBy === 'string') return { sortingOrder: sortBy }
  if ('sortingOrder' in sortBy) return sortBy
  // If several items name the source, the last one wins; if none does, the result is empty and no
  // sorting is asked for.
  const { sortingOrder, sortKey } = sortBy.findLast(({ sourceId }) => sourceId === id) ?? {}
  return { ...(sortingOrder && { sortingOrder }), ...(sortKey && { sortKey }) }
}

/** A few assets of each source in turn. */
export function mergeSectionResults(results: readonly AssetResult[], limit: number): AssetResult {
  const longest = Math.max(0, ...results.map(({ assets }) => assets.length))
  // Sources with a1, a2, a3 and b1 give the turns a1 b1, a2, a3, and a limit of 3 keeps a1, b1,
  // a2. The total is still the sum over all sources.
  const turns = Array.from({ length: longest }, (_, turn) => results.flatMap(({ assets }) => assets[turn] ?? []))
  return {
    assets: turns.flat().slice(0, limit),
    total: results.reduce((sum, { total }) => sum + total, 0),
    currentPage: 0,
  }
}
