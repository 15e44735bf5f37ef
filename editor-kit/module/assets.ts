import type { Completion, NativeResult, NativeVector, OperationHandle } from './answers'
import type { BlockId, SourceSetEntry, Typeface, Vec2 } from './values'

/** The registry of asset sources: local ones, whose assets the engine keeps, and those that a host answers for. */
export interface AssetOperations {
  addAssetSource(
    id: string,
    findAssets: (query: AssetQuery, answer: Answer<AssetResult>) => void,
    fetchAsset: ((assetId: string, locale: string, answer: Answer<ResultAsset | null>) => void) | null,
    getGroups: ((answer: Answer<readonly string[]>) => void) | null,
    credits: (() => Attribution) | null,
    license: (() => Attribution) | null,
    supportedMimeTypes: (() => readonly string[]) | null,
    applyAsset: ApplyCallback | null,
    applyAssetToBlock: ApplyToBlockCallback | null,
    applyAssetProperty: ((asset: ResultAsset, property: AssetProperty, answer: Answer<object>) => void) | null,
    addAsset: ((asset: AssetDefinition) => void) | null,
    removeAsset: ((assetId: string) => void) | null,
  ): NativeResult
  addLocalAssetSource(
    id: string,
    supportedMimeTypes: readonly string[],
    applyAsset: ApplyCallback | null,
    applyAssetToBlock: ApplyToBlockCallback | null,
  ): NativeResult
  /** `matcher` lists patterns of asset ids with `*`; without it all are taken. Answers the source's id. */
  addLocalAssetSourceFromJSONString(
    contentJSON: string,
    basePath: string | null,
    matcher: readonly string[] | undefined,
  ): NativeResult<string>
  addLocalAssetSourceFromJSONURI(
    contentURI: string,
    matcher: readonly string[] | undefined,
    done: Completion<string>,
  ): OperationHandle
  removeAssetSource(id: string): NativeResult
  findAllAssetSources(): NativeVector<string>

  findAssetSourceAssets(id: string, query: AssetQuery, done: Completion<AssetResult>): OperationHandle
  fetchAssetSourceAsset(
    id: string,
    assetId: string,
    options: { readonly locale: string },
    done: Completion<ResultAsset | null | undefined>,
  ): OperationHandle
  getAssetSourceGroups(id: string, done: Completion<NativeVector<string>>): OperationHandle
  getAssetSourceSupportedMimeTypes(id: string): NativeResult<NativeVector<string>>
  getAssetSourceCredits(id: string): NativeResult<Attribution>
  getAssetSourceLicense(id: string): NativeResult<Attribution>
  addAssetToSource(id: string, asset: AssetDefinition): NativeResult
  removeAssetFromSource(id: string, assetId: string): NativeResult
  /** Tells those who listen for updates of the source. */
  assetSourceContentsChanged(id: string): NativeResult

  /** These run what the source brings, else the defaults below. They answer the new block. */
  applyAssetSourceAsset(
    id: string,
    asset: ResultAsset,
    placement: AssetPlacement | null | undefined,
    done: Completion<BlockId | null | undefined>,
  ): OperationHandle
  applyAssetSourceAssetToBlock(id: string, asset: ResultAsset, block: BlockId, done: Completion): OperationHandle
  applyAssetSourceProperty(id: string, asset: ResultAsset, property: AssetProperty, done: Completion): OperationHandle
  defaultApplyAsset(
    asset: ResultAsset,
    placement: AssetPlacement | null | undefined,
    done: Completion<BlockId | null | undefined>,
  ): OperationHandle
  defaultApplyAssetToBlock(asset: ResultAsset, block: BlockId, done: Completion): OperationHandle
}

/** How a host answers: with the value, or with a text that says what went wrong. */
export interface Answer<Value> {
  invoke(value: Value | string): void
}

export type ApplyCallback = (asset: ResultAsset, answer: Answer<BlockId | null | undefined>) => void
export type ApplyToBlockCallback = (asset: ResultAsset, block: BlockId, answer: Answer<object>) => void

/** "" for what is not known. */
export interface Attribution {
  readonly name: string
  readonly url: string
}

export interface AssetPlacement {
  readonly parent?: BlockId | null
  /** In the parent's coordinates. */
  readonly center?: Vec2 | null
}

interface AssetFacts {
  /** Unique within its source. */
  readonly id: string
  readonly groups?: readonly string[]
  readonly meta?: AssetMeta
  readonly payload?: AssetPayload
  readonly credits?: AssetAttribution
  readonly license?: AssetAttribution
  /** Added to the links of credits and licence. */
  readonly utm?: { readonly source?: string; readonly medium?: string }
}

/** An asset as its source keeps it, with texts by language. */
export interface AssetDefinition extends AssetFacts {
  readonly label?: Readonly<Record<string, string>>
  readonly tags?: Readonly<Record<string, readonly string[]>>
}

/** An asset as a query gives it, in one language. */
export interface ResultAsset extends AssetFacts {
  readonly label?: string
  readonly tags?: readonly string[]
  readonly locale?: string
  /** The selection carries this asset. */
  readonly active?: boolean
  readonly context?: { readonly sourceId: string }
}

export interface AssetAttribution {
  readonly name: string
  readonly url?: string
}

/** An open set of facts; sources keep most values as texts. */
export interface AssetMeta {
  readonly uri?: string
  readonly thumbUri?: string
  readonly previewUri?: string
  readonly mimeType?: string
  readonly kind?: string
  readonly blockType?: string
  readonly fillType?: string
  readonly shapeType?: string
  readonly vectorPath?: string
  readonly width?: string | number
  readonly height?: string | number
  readonly duration?: string | number
  readonly looping?: string | boolean
  /** Milliseconds since the epoch. */
  readonly insertedAt?: string | number
  readonly [fact: string]: unknown
}

export interface AssetPayload {
  readonly typeface?: Typeface
  readonly sourceSet?: readonly SourceSetEntry[]
  readonly properties?: readonly AssetProperty[]
  readonly transformPreset?: TransformPreset
  readonly color?: AssetColor
  readonly stylePreset?: unknown
  readonly [part: string]: unknown
}

export type AssetColor =
  | { readonly colorSpace: 'sRGB'; readonly r: number; readonly g: number; readonly b: number; readonly a?: number }
  | { readonly colorSpace: 'CMYK'; readonly c: number; readonly m: number; readonly y: number; readonly k: number }
  | {
      readonly colorSpace: 'SpotColor'
      readonly name: string
      readonly externalReference?: string
      readonly representation?: AssetColor
    }

export type TransformPreset =
  | { readonly type: 'FreeAspectRatio' }
  | { readonly type: 'FixedAspectRatio'; readonly width: number; readonly height: number }
  | { readonly type: 'ContentAspectRatio' }
  | { readonly type: 'FixedSize'; readonly width: number; readonly height: number; readonly designUnit: string }

export interface AssetProperty {
  /** A property path such as `fill/solid/color`. */
  readonly property: string
  readonly type: 'Boolean' | 'Int' | 'Float' | 'Double' | 'Enum' | 'Color' | 'String'
  readonly value: unknown
  readonly defaultValue?: unknown
  readonly min?: number
  readonly max?: number
  readonly step?: number
  readonly options?: readonly string[]
}

export interface AssetQuery {
  /** 0: no assets, but their number and the facets. */
  readonly perPage: number
  readonly page: number
  readonly query: string
  readonly tags: readonly string[]
  readonly groups: readonly string[]
  readonly excludeGroups: readonly string[]
  readonly locale: string
  readonly sortingOrder: 'None' | 'Ascending' | 'Descending'
  /** `id`, `label` or a key of `meta`. */
  readonly sortKey: string
  readonly sortActiveFirst: boolean
  readonly filter: readonly AssetFilter[]
  /** Field paths whose distinct values are wanted. */
  readonly facets: readonly string[]
}

export type AssetFilter =
  { readonly property: string; readonly equals: string } | { readonly property: string; readonly contains: string }

export interface AssetResult {
  readonly assets: readonly ResultAsset[]
  readonly total: number
  readonly currentPage: number
  /** Absent or −1 after the last page. */
  readonly nextPage?: number
  readonly facets?: Readonly<Record<string, readonly { readonly value: string }[]>>
}
