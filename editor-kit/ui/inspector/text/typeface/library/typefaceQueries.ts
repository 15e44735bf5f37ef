import { keepPreviousData, useInfiniteQuery, useQueries, useQuery, useQueryClient } from '@tanstack/react-query'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetFilter, AssetResult } from 'editor-kit/module'
import type { ListedTypeface } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { cacheNameOf } from 'editor-kit/ui/frame'
import { useEffect } from 'react'

export interface TypefaceQuery {
  readonly sourceId: string
  readonly query?: string
  readonly filter?: readonly AssetFilter[]
}

interface TypefacePreview {
  readonly typefaces: readonly ListedTypeface[]
  /** Of all that the query finds. */
  readonly total: number
}

const previewLength = 5
const pageLength = 30
/** What is asked for again within this time hasn't changed. */
const staleTime = 100
/** Most sources are local and answer without a network. */
const networkMode = 'always'

const cacheKey = (engine: TrelvoEngine, sourceId: string, ...asked: readonly unknown[]) => [
  'typefaces',
  cacheNameOf(engine),
  sourceId,
  ...asked,
]

/** Has the lists ask again as soon as their source has changed. */
export function useTypefaceUpdates(): void {
  const engine = useEditorEngine()
  const cache = useQueryClient()
  useEffect(
    () =>
      engine.asset.onAssetSourceUpdated((sourceId) => {
        void cache.invalidateQueries({ queryKey: cacheKey(engine, sourceId) })
      }),
    [engine, cache],
  )
}

/** The first few typefaces of each query, and how many there are. */
export function useTypefacePreviews(names: readonly string[], queryOf: (name: string) => TypefaceQuery) {
  const engine = useEditorEngine()
  const results = useQueries({
    queries: names.map(queryOf).map(({ sourceId, query, filter }) => ({
      queryKey: cacheKey(engine, sourceId, 'preview', previewLength, query, filter),
      queryFn: () => engine.asset.findAssets(sourceId, { page: 0, perPage: previewLength, query, filter }),
      select: toPreview,
      placeholderData: keepPreviousData<AssetResult>,
      staleTime,
      networkMode,
    })),
  })
  return names.map((name, index) => ({ name, preview: results[index]?.data ?? noPreview }))
}

/** All typefaces of a query, page by page. */
export function useTypefacePages({ sourceId, query, filter }: TypefaceQuery, sortKey?: string) {
  const engine = useEditorEngine()
  const sorting = sortKey === undefined ? undefined : ({ sortKey, sortingOrder: 'Ascending' } as const)
  const { data, isFetching, hasNextPage, fetchNextPage } = useInfiniteQuery({
    queryKey: cacheKey(engine, sourceId, 'pages', query, filter, sortKey),
    queryFn: ({ pageParam }) =>
      engine.asset.findAssets(sourceId, { page: pageParam, perPage: pageLength, query, filter, ...sorting }),
    initialPageParam: 0,
    getNextPageParam: ({ nextPage }) => nextPage,
    select: listPages,
    placeholderData: keepPreviousData,
    retry: 3,
    // Whoever comes back begins at the top: all pages that were seen would take long to draw again.
    gcTime: 0,
    networkMode,
  })
  return {
    typefaces: data ?? noPreview.typefaces,
    isLoading: isFetching,
    hasNextPage,
    loadNextPage: () => void fetchNextPage(),
  }
}

/** Nothing until the source has answered. */
export function useTypefaceGroups(sourceId: string, isAsked: boolean): readonly string[] | undefined {
  const engine = useEditorEngine()
  const { data, isError } = useQuery({
    queryKey: cacheKey(engine, sourceId, 'groups'),
    queryFn: () => engine.asset.getGroups(sourceId),
    enabled: isAsked,
    networkMode,
  })
  return isAsked && !isError ? data : []
}

/** The languages that any of the sources has typefaces for. */
export function useTypefaceLanguages(sourceIds: readonly string[]): readonly string[] {
  const engine = useEditorEngine()
  const results = useQueries({
    queries: sourceIds.map((sourceId) => ({
      queryKey: cacheKey(engine, sourceId, 'languages'),
      queryFn: () => engine.asset.findAssets(sourceId, { page: 0, perPage: 0, facets: ['meta.languages'] }),
      staleTime,
      networkMode,
    })),
  })
  const lists = results.flatMap(({ data }) => data?.facets?.['meta.languages'] ?? [])
  const languages = lists.flatMap(({ value }) => value.split(',').map((language) => language.trim()))
  return [...new Set(languages.filter(Boolean))].sort()
}

export function typefaceFilterList(group?: string, language?: string): readonly AssetFilter[] | undefined {
  const filter: AssetFilter[] = []
  if (group) filter.push({ property: 'groups', equals: group })
  if (language) filter.push({ property: 'meta.languages', contains: language })
  return filter.length > 0 ? filter : undefined
}

const noPreview: TypefacePreview = { typefaces: [], total: 0 }

// Functions of the module, so that what hasn't changed is the same as before and isn't drawn again.
const toPreview = (result: AssetResult): TypefacePreview => ({ typefaces: toTypefaces([result]), total: result.total })
const listPages = ({ pages }: { readonly pages: readonly AssetResult[] }) => toTypefaces(pages)

/** Each once: sources may move on between two pages. */
function toTypefaces(pages: readonly AssetResult[]): readonly ListedTypeface[] {
  const byId = new Map<string, ListedTypeface>()
  for (const { id, payload } of pages.flatMap(({ assets }) => assets)) {
    const typeface = payload?.typeface
    if (typeface?.fonts?.length && !byId.has(id)) byId.set(id, { id, name: typeface.name, fonts: typeface.fonts })
  }
  return [...byId.values()]
}
