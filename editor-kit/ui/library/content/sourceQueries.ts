/*
 * Fetches assets from sources through react-query. One helper builds both the cache key and the
 * request from the same filter, so that an answer is stored under what was asked. Sections run one
 * query for each source and merge the answers, while grids page through a single source. Both ask
 * again when the engine reports that one of their sources has changed.
 */
import { keepPreviousData, useInfiniteQuery, useQueries } from '@tanstack/react-query'
import { useStableCallback } from 'basics/react'
import type { AssetResult } from 'editor-kit/module'
import { type AssetSourceHandle, useEditorEngine } from 'editor-kit/ui/editor-context'
import { cacheNameOf } from 'editor-kit/ui/frame'
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { useEffect } from 'react'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { mergeSectionResults, resolveSortOptions } from './sourceResults'

/**
 * Used twice for a section: each source is asked for this many, and the merged row is cut to as
 * many. Three full sources bring 30 assets, of which 10 are shown.
 */
export const previewCount = 10
const pageLength = 30

interface SourceQuestion {
  readonly entry: LibraryEntry
  readonly group?: string
  readonly query: string
}

function useQuestion({ entry, group, query }: SourceQuestion) {
  const engine = useEditorEngine()
  const { locale } = useConfigurationStore()
  const { includeGroups, excludeGroups, sortBy } = entry
  // A given group takes the place of the entry's included groups; the excluded ones apply either
  // way.
  const filter = { query, locale, groups: group === undefined ? includeGroups : [group], excludeGroups }
  return {
    // Whatever changes an answer has to be in the key, or the cached answer to another question
    // would be shown. The extra parts also keep sections apart from grids, whose cached data has a
    // different shape, a list of pages.
    keyOf: (source: AssetSourceHandle, ...rest: readonly unknown[]) => [
      'ozm',
      'assets',
      source.id,
      ...rest,
      { ...filter, sortBy: resolveSortOptions(sortBy, source), engine: cacheNameOf(engine) },
    ],
    ask: (source: AssetSourceHandle, page: number, perPage: number) =>
      source.findAssets({ ...filter, ...resolveSortOptions(sortBy, source), page, perPage }),
  }
}

function useSourceUpdates(onUpdated: (sourceId: string) => void): void {
  const { asset } = useEditorEngine()
  const update = useStableCallback(onUpdated)
  // What the subscription returns is the effect's cleanup, so it ends on unmounting or with a
  // change of engine.
  useEffect(() => asset.onAssetSourceUpdated(update), [asset, update])
}

/** The first assets of several sources, mixed. */
export function useSectionAssets(
  sources: readonly AssetSourceHandle[],
  question: SourceQuestion,
  /** What else the answers depend on. */
  dependence?: string,
) {
  const { keyOf, ask } = useQuestion(question)
  // The dependence goes into the key but not into the request: when it changes, the same question
  // is asked anew.
  const answers = useQueries({
    queries: sources.map((source) => ({
      queryKey: keyOf(source, 'section', dependence),
      queryFn: () => ask(source, 0, previewCount),
      placeholderData: keepPreviousData<AssetResult>,
      staleTime: 100,
      networkMode: 'always' as const,
    })),
  })
  // Answers stand in the order of the sources. For a source that isn't among them the index is -1,
  // which finds no answer, and nothing is fetched.
  useSourceUpdates((sourceId) => void answers[sources.findIndex(({ id }) => id === sourceId)]?.refetch())
  return {
    ...mergeSectionResults(
      answers.flatMap(({ data }) => data ?? []),
      previewCount,
    ),
    isLoading: answers.some(({ isLoading }) => isLoading),
    isError: answers.some(({ isError }) => isError),
  }
}

/** All assets of a source, page by page. */
export function useSourcePages(source: AssetSourceHandle, question: SourceQuestion) {
  const { keyOf, ask } = useQuestion(question)
  const answer = useInfiniteQuery({
    queryKey: keyOf(source),
    queryFn: ({ pageParam }) => ask(source, pageParam, pageLength),
    initialPageParam: 0,
    // An undefined next page tells react-query that the end is reached.
    getNextPageParam: ({ nextPage }: AssetResult) => nextPage,
    placeholderData: keepPreviousData,
    retry: 3,
    // Whoever comes again begins at the first page, and doesn't wait for all that they had seen.
    gcTime: 0,
    networkMode: 'always',
  })
  // Refetching an infinite query loads again all the pages it holds, not just the first.
  useSourceUpdates((sourceId) => {
    if (sourceId === source.id) answer.refetch()
  })
  return answer
}
