import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { aiId, type GenerationKind, type GenerationProvider } from '../contract'
import { AggregatedAssetSource } from './AggregatedAssetSource'
import { IndexedDBAssetSource } from './IndexedDBAssetSource'

/** Gives a provider the source that it wants its results in. Answers the source's id, or nothing when it wants none. */
export function createHistoryAssetSource(provider: GenerationProvider, engine: TrelvoEngine): string | undefined {
  const history = provider.output.history ?? '@zelvan/local'
  if (history === false) return undefined
  if (history !== '@zelvan/local' && history !== '@zelvan/indexedDB') return history
  const taken = engine.asset.findAllSources()
  let id = `${provider.id}.history`
  while (taken.includes(id)) id += `-${Math.random().toString(36).slice(2, 6).padEnd(4, '0')}`
  if (history === '@zelvan/local') engine.asset.addLocalSource(id)
  else engine.asset.addSource(new IndexedDBAssetSource(id, engine))
  return id
}

/** One source for all past results of a kind. The first one made in an engine stays. */
export function createAggregatedHistorySource({
  kind,
  trelvo,
  assetSourceIds,
}: {
  readonly kind: GenerationKind
  readonly trelvo: EditorObject
  readonly assetSourceIds: readonly string[]
}): string {
  const id = aiId(`${kind}-generation.history`)
  const { asset } = trelvo.engine
  if (asset.findAllSources().includes(id)) return id
  asset.addSource(new AggregatedAssetSource(id, trelvo, assetSourceIds))
  // Ends with the engine, as the source does.
  asset.onAssetSourceUpdated((changed) => {
    if (assetSourceIds.includes(changed)) asset.assetSourceContentsChanged(id)
  })
  return id
}

/** Makes a source of past results a part of the asset library. Answers the entry's id. */
export function addHistoryLibraryEntry({ ui }: EditorObject, id: string, assetSourceId: string): string {
  ui.addAssetLibraryEntry({
    id,
    sourceIds: [assetSourceId],
    sortBy: { sortKey: 'insertedAt', sortingOrder: 'Descending' },
    canRemove: true,
    gridItemHeight: 'square',
    gridBackgroundType: 'cover',
  })
  return id
}
