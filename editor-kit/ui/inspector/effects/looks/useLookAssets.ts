import { useQuery, useQueryClient } from '@tanstack/react-query'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'
import { cacheNameOf, useRegisteredSources, useResolvedUris } from 'editor-kit/ui/frame'
import { useEffect } from 'react'

const cacheKey = (engine: TrelvoEngine, sourceId: string) => ['asset-sources', sourceId, cacheNameOf(engine)]

/** All that a source of effects, filters or blurs has, asked for once and shared by its rows and panel; nothing until it has answered. */
export function useLookAssets(engine: TrelvoEngine, sourceId: string): readonly ResultAsset[] | undefined {
  const cache = useQueryClient()
  useEffect(
    () =>
      engine.asset.onAssetSourceUpdated((updated) => {
        if (updated === sourceId) void cache.invalidateQueries({ queryKey: cacheKey(engine, sourceId) })
      }),
    [engine, cache, sourceId],
  )
  const registered = useRegisteredSources(engine)
  const { data } = useQuery({
    queryKey: cacheKey(engine, sourceId),
    queryFn: () => engine.asset.findAssets(sourceId, { page: 0, perPage: 1000 }),
    enabled: registered.includes(sourceId),
    staleTime: Number.POSITIVE_INFINITY,
    networkMode: 'always',
  })
  return data?.assets
}

/** Tells the addresses of these assets' pictures; all are empty until all are known. */
export function useThumbnails(assets: readonly ResultAsset[]): (asset: ResultAsset) => string {
  const resolved = useResolvedUris(assets.map(({ meta }) => meta?.thumbUri ?? ''))
  return ({ meta }) => resolved.get(meta?.thumbUri ?? '') ?? ''
}
