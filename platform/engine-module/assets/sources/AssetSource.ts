import type {
  AssetDefinition,
  AssetProperty,
  AssetQuery,
  AssetResult,
  Attribution,
  BlockId,
  ResultAsset,
} from 'editor-kit/module'

type Later<Value> = Value | Promise<Value>

/** Where assets come from. What a source doesn't do by itself, the engine does for it. */
export interface AssetSource {
  find(query: AssetQuery): Later<AssetResult>
  fetch(assetId: string, locale: string): Later<ResultAsset | null | undefined>
  groups(): Later<readonly string[]>
  readonly credits?: () => Attribution
  readonly license?: () => Attribution
  readonly mimeTypes?: () => readonly string[]
  add?(asset: AssetDefinition): void
  remove?(assetId: string): void
  /** Makes a new block, or answers nothing where it does something else. */
  readonly apply?: (asset: ResultAsset) => Later<BlockId | null | undefined>
  readonly applyToBlock?: (asset: ResultAsset, block: BlockId) => Later<unknown>
  readonly applyProperty?: (asset: ResultAsset, property: AssetProperty) => Later<unknown>
  /** The typeface of a family, if an asset has one. */
  readonly typeface?: (family: string) => AssetDefinition | undefined
}
