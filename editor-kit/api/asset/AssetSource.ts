import type {
  AssetAttribution,
  AssetDefinition,
  AssetPlacement,
  AssetProperty,
  AssetQuery,
  AssetResult,
  BlockId,
  ResultAsset,
} from 'editor-kit/module'
import type { AbortSignalLike } from '../frame/operations'

type Maybe<Value> = Value | null | undefined

/** A source whose assets are answered for here. The engine asks it whenever somebody looks for them. */
export interface AssetSource {
  readonly id: string
  findAssets(query: AssetQuery): Maybe<AssetResult> | Promise<Maybe<AssetResult>>
  fetchAsset?(id: string, options: { readonly locale: string }): Promise<Maybe<ResultAsset>>
  getGroups?(): Promise<readonly string[]>
  /** What may be added. */
  getSupportedMimeTypes?(): Maybe<readonly string[]>
  /** These three take the place of what the engine does with an asset. */
  applyAsset?(asset: ResultAsset): Promise<Maybe<BlockId>>
  applyAssetToBlock?(asset: ResultAsset, block: BlockId): Promise<void>
  applyAssetProperty?(asset: ResultAsset, property: AssetProperty): Promise<void>
  addAsset?(asset: AssetDefinition): void
  removeAsset?(id: string): void
  readonly credits?: AssetAttribution
  readonly license?: AssetAttribution
  /** @deprecated The entries of the asset library say what can be added. */
  readonly canManageAssets?: boolean
}

/** What callers of `findAssets` may leave out. One tag stands for a list of one. */
export type FindAssetsQuery = Partial<Omit<AssetQuery, 'tags'>> & { readonly tags?: string | readonly string[] }

export interface ApplyAssetOptions {
  readonly placement?: AssetPlacement | null
  /** For the middlewares: what the asset becomes on a timeline. */
  readonly clipType?: string
  readonly abortSignal?: AbortSignalLike
}

/** Stands between who applies an asset and the engine: it may change what goes on, or not call `next` at all. */
export type ApplyMiddleware = (
  sourceId: string,
  asset: ResultAsset,
  next: (sourceId: string, asset: ResultAsset) => Promise<BlockId | undefined>,
  context: ApplyAssetOptions,
) => Promise<BlockId | undefined>

export type ApplyToBlockMiddleware = (
  sourceId: string,
  asset: ResultAsset,
  block: BlockId,
  next: (sourceId: string, asset: ResultAsset, block: BlockId) => Promise<void>,
) => Promise<void>
