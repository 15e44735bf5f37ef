/*
 * Registers asset sources with the engine, queries them and brings their assets into the scene.
 * Sources written in TypeScript are adapted to engine callbacks on the way in, and engine results
 * are unwrapped or awaited on the way out. Applying an asset goes through the registered
 * middlewares first and reaches the engine last, unless a middleware stops it. The object itself
 * holds the two sets of middlewares; the flags of sources are kept outside it, by engine, and have
 * to follow each source that is added or removed.
 */
import type { AssetProperty, AssetResult, BlockId, Completion, OperationHandle, ResultAsset } from 'editor-kit/module'
import { any, array, object, optional, string } from 'superstruct'
import { unwrapResult } from '../frame/answers'
import { checkArgument } from '../frame/checkArgument'
import { call, markMethods, read } from '../frame/methods/Description'
import { describeMethods, type Unsubscribe, withMethods } from '../frame/methods/EngineAPI'
import { unchecked } from '../frame/methods/parameters'
import { type AbortSignalLike, promiseFromResult, runAbortableResult } from '../frame/operations'
import { abortSignal as abortSignalSchema, isBlockId, placement as placementSchema } from '../values/schemas'
import type {
  ApplyAssetOptions,
  ApplyMiddleware,
  ApplyToBlockMiddleware,
  AssetSource,
  FindAssetsQuery,
} from './AssetSource'
import { adaptApply, adaptApplyToBlock, adaptAssetSource } from './adaptAssetSource'
import { chain, untilAborted } from './applyChain'
import { toAttribution, withAssetContext } from './assetRecords'
import { completeQuery } from './completeQuery'
import { canManageAssets, forgetEngineFlags, forgetSourceFlags, rememberSourceFlags } from './sourceFlags'

const id = unchecked('id')

/**
 * Credits and license go through toAttribution, so a source that has neither a name nor a url for
 * them yields undefined and not a record of empty texts.
 */
const assetMethods = describeMethods({
  findAllSources: read().from('findAllAssetSources'),
  getGroups: call(id).from('getAssetSourceGroups').promised,
  getSupportedMimeTypes: call(id).from('getAssetSourceSupportedMimeTypes'),
  getCredits: call(id).from('getAssetSourceCredits').as(toAttribution),
  getLicense: call(id).from('getAssetSourceLicense').as(toAttribution),
  addAssetToSource: call(id, unchecked('asset')),
  removeAssetFromSource: call(id, unchecked('assetId')),
  assetSourceContentsChanged: call(id),
})

interface ContentFileOptions {
  /** Patterns of the asset ids to take, with `*`. */
  readonly matcher?: readonly string[]
}

const matcher = optional(array(string()))

/** Sources of assets, what they hold, and how assets come into the scene. */
export class AssetAPI extends withMethods(assetMethods) {
  /**
   * A Set keeps the order of registration, which decides the order of the chain. The same function
   * registered twice is held once, and either of the returned removers takes it out.
   */
  private readonly applyMiddlewares = new Set<ApplyMiddleware>()
  private readonly applyToBlockMiddlewares = new Set<ApplyToBlockMiddleware>()

  /**
   * The three subscriptions are arrow functions held in fields, so they keep their object when
   * passed around on their own.
   */
  readonly onAssetSourceAdded = (callback: (sourceId: string) => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToAssetSourceAdded(callback))

  readonly onAssetSourceRemoved = (callback: (sourceId: string) => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToAssetSourceRemoved(callback))

  readonly onAssetSourceUpdated = (callback: (sourceId: string) => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToAssetSourceUpdated(callback))

  addSource(source: AssetSource): void {
    // Unwrapping comes first, so that a registration that throws here leaves no flags behind.
    unwrapResult(this.engine.addAssetSource(...adaptAssetSource(source)))
    rememberSourceFlags(this.engine, source)
  }

  /** A source whose assets the engine keeps; it is empty at first. */
  addLocalSource(
    id: string,
    supportedMimeTypes: readonly string[] = [],
    applyAsset?: AssetSource['applyAsset'],
    applyAssetToBlock?: AssetSource['applyAssetToBlock'],
  ): void {
    // Functions that were left out become null. Those given are called later without an object, so
    // they can't rely on this, unlike the methods of a source given to addSource.
    unwrapResult(
      this.engine.addLocalAssetSource(
        id,
        supportedMimeTypes,
        adaptApply(applyAsset),
        adaptApplyToBlock(applyAssetToBlock),
      ),
    )
  }

  /** From the text of a content file. Answers the source's id. */
  async addLocalAssetSourceFromJSONString(
    contentJSON: string,
    basePath?: string,
    options?: ContentFileOptions,
  ): Promise<string> {
    checkArgument('contentJSON', contentJSON, string())
    checkArgument('basePath', basePath, optional(string()))
    // The members are let through as any here and checked below under their own names, so a bad
    // matcher is reported as options.matcher. An unknown key still fails at this line.
    checkArgument('options', options, optional(object({ matcher: any() })))
    checkArgument('options.matcher', options?.matcher, matcher)
    return unwrapResult(this.engine.addLocalAssetSourceFromJSONString(contentJSON, basePath ?? null, options?.matcher))
  }

  async addLocalAssetSourceFromJSONURI(
    contentURI: string,
    options?: ContentFileOptions & { readonly abortSignal?: AbortSignalLike },
  ): Promise<string> {
    checkArgument('contentURI', contentURI, string())
    checkArgument('options', options, optional(object({ matcher: any(), abortSignal: any() })))
    checkArgument('options.matcher', options?.matcher, matcher)
    checkArgument('options.abortSignal', options?.abortSignal, optional(abortSignalSchema))
    // The checks above run before the operation starts, and since the method is async their
    // failures arrive as rejections.
    return runAbortableResult<string>(this.engine, options?.abortSignal, (done) =>
      this.engine.addLocalAssetSourceFromJSONURI(contentURI, options?.matcher, done),
    )
  }

  removeSource(id: string): void {
    // The flags go after the engine has let go of the source; if unwrapping throws, they stay.
    unwrapResult(this.engine.removeAssetSource(id))
    forgetSourceFlags(this.engine, id)
  }

  async findAssets(id: string, query: FindAssetsQuery = {}): Promise<AssetResult> {
    // The default covers a page without nextPage, so a missing value and -1 both lead to a result
    // without that key, while 2 is put back in below.
    const { nextPage = noPage, ...result } = await promiseFromResult<AssetResult>((done) =>
      this.engine.findAssetSourceAssets(id, completeQuery(query), done),
    )
    return nextPage === noPage ? result : { ...result, nextPage }
  }

  async fetchAsset(
    sourceId: string,
    assetId: string,
    params: { readonly locale?: string } = {},
  ): Promise<ResultAsset | null> {
    checkArgument('sourceId', sourceId, string())
    checkArgument('assetId', assetId, string())
    // The schema takes no other keys, so a misspelt locale is rejected and not silently ignored.
    checkArgument('params', params, object({ locale: optional(string()) }))
    const { locale = '' } = params
    const asset = await promiseFromResult<ResultAsset | null | undefined>((done) =>
      this.engine.fetchAssetSourceAsset(sourceId, assetId, { locale }, done),
    )
    // The engine may answer undefined, but callers are promised null for an asset that wasn't
    // found.
    return asset || null
  }

  canManageAssets(id: string): boolean {
    return canManageAssets(this.engine, id)
  }

  /** Runs after those registered later. Answers the function that removes it. */
  registerApplyMiddleware(middleware: ApplyMiddleware): () => void {
    // The chain is built anew for each application. Adding or removing a middleware therefore
    // affects later calls, while one under way keeps the chain it started with.
    this.applyMiddlewares.add(middleware)
    return () => this.applyMiddlewares.delete(middleware)
  }

  registerApplyToBlockMiddleware(middleware: ApplyToBlockMiddleware): () => void {
    this.applyToBlockMiddlewares.add(middleware)
    return () => this.applyToBlockMiddlewares.delete(middleware)
  }

  /** Makes a block of the asset, where it is one of those that become blocks. */
  async apply(sourceId: string, asset: ResultAsset, options: ApplyAssetOptions = {}): Promise<BlockId | undefined> {
    checkApplyOptions(options)
    // The parameters hide the outer ones on purpose: a middleware may pass on another source or
    // asset, and the context must name the source that arrives here. The placement is taken from
    // the caller's options, so a middleware can't replace it through next.
    const applyInEngine = (sourceId: string, asset: ResultAsset) =>
      this.place(options, (done) =>
        this.engine.applyAssetSourceAsset(sourceId, withAssetContext(asset, sourceId), options.placement, done),
      )
    const { clipType, placement, abortSignal } = options
    const apply = chain(this.applyMiddlewares, applyInEngine, { clipType, placement, abortSignal })
    // An abort rejects the caller's promise even while a middleware is still waiting. The engine's
    // operation receives the same signal through place.
    return untilAborted(abortSignal, () => apply(sourceId, asset))
  }

  async applyToBlock(sourceId: string, asset: ResultAsset, block: BlockId): Promise<void> {
    const applyInEngine = (sourceId: string, asset: ResultAsset, block: BlockId) =>
      promiseFromResult<void>((done) =>
        this.engine.applyAssetSourceAssetToBlock(sourceId, withAssetContext(asset, sourceId), block, done),
      )
    // There are no options for this kind of application, so the middlewares get the three
    // arguments and next, with no context after it.
    return chain(this.applyToBlockMiddlewares, applyInEngine)(sourceId, asset, block)
  }

  async applyProperty(sourceId: string, asset: ResultAsset, property: AssetProperty): Promise<void> {
    return promiseFromResult<void>((done) =>
      this.engine.applyAssetSourceProperty(sourceId, withAssetContext(asset, sourceId), property, done),
    )
  }

  /** What the engine does with an asset whose source has no way of its own. */
  async defaultApplyAsset(asset: ResultAsset, options: ApplyAssetOptions = {}): Promise<BlockId | undefined> {
    checkApplyOptions(options)
    // This goes straight to the engine, without the middlewares, so one of them may call it
    // without starting the chain again.
    return this.place(options, (done) =>
      this.engine.defaultApplyAsset(withAssetContext(asset, ''), options.placement, done),
    )
  }

  async defaultApplyAssetToBlock(asset: ResultAsset, block: BlockId): Promise<void> {
    return promiseFromResult<void>((done) =>
      this.engine.defaultApplyAssetToBlock(withAssetContext(asset, ''), block, done),
    )
  }

  dispose(): void {
    forgetEngineFlags(this.engine)
  }

  /**
   * Waits for the engine's answer and gives it back as a block that exists. Null, something that
   * is no block id, and the id of a block that isn't valid all become undefined. The id is tested
   * first, so isValid isn't asked about null.
   */
  private async place(
    { abortSignal }: ApplyAssetOptions,
    start: (done: Completion<BlockId | null | undefined>) => OperationHandle,
  ): Promise<BlockId | undefined> {
    const block = await runAbortableResult<BlockId | null | undefined>(this.engine, abortSignal, start)
    return isBlockId(block) && this.engine.isValid(block) ? block : undefined
  }
}

/**
 * Stands below the class that uses it, which works because findAssets reads it when called, after
 * the module has been evaluated.
 */
const noPage = -1

/**
 * Both ways of applying with options share these checks. In apply they come before the chain is
 * built, so a bad placement fails before a middleware has run.
 */
function checkApplyOptions({ placement, abortSignal }: ApplyAssetOptions): void {
  checkArgument('placement', placement, placementSchema)
  checkArgument('abortSignal', abortSignal, optional(abortSignalSchema))
}

markMethods(AssetAPI, {
  writes: [
    'addSource',
    'addLocalSource',
    'addLocalAssetSourceFromJSONString',
    'addLocalAssetSourceFromJSONURI',
    'removeSource',
  ],
})
