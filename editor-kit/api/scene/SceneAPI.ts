/*
 * Turns calls on the scene into calls of the native engine, mostly by checking the arguments,
 * calling, and unwrapping the answer. Methods that need nothing more come from the table
 * `sceneMethods` through `withMethods`, among them the `setMode` that is used here; those written
 * out combine several calls, accept older argument forms or run for longer. The four loaders share
 * `open`, while the two savers look up the current scene themselves. After the class, its methods
 * are marked as reads or writes for the reactor.
 */
import type {
  BlockId,
  Completion,
  LoadProgress,
  NativeEngine,
  OperationHandle,
  SceneLayout,
  SceneMode,
  ZoomAutoFitAxis,
} from 'editor-kit/module'
import { boolean, number, string } from 'superstruct'
import { Blocks } from '../block/Blocks'
import { receive, unwrapResult } from '../frame/answers'
import { guardProgressCallback, type PersistResource } from '../frame/callbacks'
import { checkArgument, checkArguments } from '../frame/checkArgument'
import { findCurrentPage, findScene, requireScene, valueOrNull } from '../frame/currentScene'
import { markMethods } from '../frame/methods/Description'
import { type Unsubscribe, withMethods } from '../frame/methods/EngineAPI'
import { type AbortOptions, promiseFromResult, runAbortable, runAbortableResult } from '../frame/operations'
import { sceneLayout, zoomAutoFitAxis } from '../values/enumerations'
import { blockId } from '../values/schemas'
import { readArchiveResult } from '../values/stagedResults'
import { addInitialPage, type CreateSceneOptions, checkSceneOptions } from './createScene'
import { type LoadArguments, normalizeLoadOptions } from './loadOptions'
import { sceneMethods } from './methods'
import { type SaveSceneOptions, signalOf, toNativeSaveOptions } from './saveOptions'
import { paddingNames, readZoomArguments, resolvePadding, type ZoomArguments } from './zoomOptions'

/** The scene: how it is made, loaded and saved, its pages, and the camera that looks at them. */
export class SceneAPI extends withMethods(sceneMethods) {
  /**
   * Stays undefined for an inner API; `addInitialPage` throws when it is asked for a page without
   * it.
   */
  private readonly blocks: Blocks | undefined

  /** `inner` is for an API that only reads the scene: it can't make pages. */
  constructor(engine: NativeEngine, inner = false) {
    super(engine)
    this.blocks = inner ? undefined : new Blocks(engine)
  }

  readonly onZoomLevelChanged = (callback: () => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToZoomLevel(callback))

  readonly onActiveChanged = (callback: () => void): Unsubscribe =>
    this.unsubscriber(this.engine.subscribeToActiveSceneChange(callback))

  get(): BlockId | null {
    return findScene(this.engine)
  }

  getMode(): SceneMode | null {
    const scene = findScene(this.engine)
    return scene === null ? null : valueOrNull(this.engine.getSceneMode(scene))
  }

  getCurrentPage(): BlockId | null {
    return findCurrentPage(this.engine)
  }

  /** Nearest first. */
  findNearestToViewPortCenterByType(type: string): BlockId[] {
    // Checked ahead of the lookup, so a wrong type is refused even while there is no scene; a
    // right one then gives an empty list.
    checkArgument('type', type, string())
    const scene = findScene(this.engine)
    return scene === null ? [] : receive(this.engine.findNearestToViewPortCenterByType(scene, type))
  }

  findNearestToViewPortCenterByKind(kind: string): BlockId[] {
    checkArgument('kind', kind, string())
    const scene = findScene(this.engine)
    return scene === null ? [] : receive(this.engine.findNearestToViewPortCenterByKind(scene, kind))
  }

  create(layout: SceneLayout = 'Free', options?: CreateSceneOptions): BlockId {
    checkArgument('sceneLayout', layout, sceneLayout)
    if (options) checkSceneOptions(options)
    const { designUnit, fontSizeUnit, angleUnit } = options ?? {}
    // A font size unit given alone goes with 'Pixel' as the design unit; a design unit given alone
    // leaves the font size unit undefined for the engine. The angle unit and the first page need
    // the id of the scene, so they follow its creation.
    const scene = unwrapResult(
      designUnit || fontSizeUnit
        ? this.engine.createSceneWithUnits(designUnit ?? 'Pixel', fontSizeUnit, layout)
        : this.engine.createScene(layout),
    )
    if (angleUnit) unwrapResult(this.engine.setAngleUnit(scene, angleUnit))
    if (options) addInitialPage(this.blocks, scene, options)
    return scene
  }

  createVideo(options?: CreateSceneOptions): BlockId {
    // The mode is set only once the scene exists, as `setMode` is given no id and works on the
    // current one.
    const scene = this.create('Free', options)
    this.setMode('Video')
    return scene
  }

  /** Takes a scene string, the address of one or the address of an archive. */
  load(source: string | URL, ...options: LoadArguments): Promise<BlockId> {
    const address = source instanceof URL ? source.href : source
    return this.open({ source: address }, options, (done, override, wait, onProgress) =>
      this.engine.loadScene(address, done, override, wait, onProgress),
    )
  }

  loadFromString(sceneContent: string, ...options: LoadArguments): Promise<BlockId> {
    return this.open({ sceneContent }, options, (done, override, wait) =>
      this.engine.loadSceneFromString(sceneContent, done, override, wait),
    )
  }

  loadFromURL(url: string, ...options: LoadArguments): Promise<BlockId> {
    return this.open({ url }, options, (done, override, wait) =>
      this.engine.loadSceneFromURL(url, done, override, wait),
    )
  }

  loadFromArchiveURL(url: string, ...options: LoadArguments): Promise<BlockId> {
    return this.open({ url }, options, (done, override, wait, onProgress) =>
      this.engine.loadSceneFromArchiveURL(url, done, override, wait, onProgress),
    )
  }

  /** The older form gives the schemes and the callback one by one. */
  async saveToString(
    options: SaveSceneOptions | readonly string[] = {},
    onDisallowedResourceScheme?: PersistResource,
  ): Promise<string> {
    // As the method is async, an error from the lookup or from the options rejects the promise and
    // isn't thrown at the caller.
    const scene = requireScene(this.engine)
    // A list as first argument is the older form, with the callback beside it. With an options
    // object the second argument is not looked at; the callback has to be in the object.
    const settings = isSchemeList(options) ? { allowedResourceSchemes: options, onDisallowedResourceScheme } : options
    return runAbortableResult<string>(this.engine, signalOf(settings), (done) =>
      this.engine.saveSceneToString(scene, done, toNativeSaveOptions(settings)),
    )
  }

  /** A zip file of the scene with its resources. */
  async saveToArchive(options: AbortOptions = {}): Promise<Blob> {
    const scene = requireScene(this.engine)
    return runAbortable<Blob>(this.engine, signalOf(options), (resolve) =>
      this.engine.saveSceneToArchive(scene, (result) => resolve(readArchiveResult(result)), options),
    )
  }

  async zoomToBlock(id: BlockId, ...given: ZoomArguments): Promise<void> {
    checkArgument('id', id, blockId)
    const { padding, animate } = readZoomArguments(given)
    const { left, top, right, bottom } = resolvePadding(padding)
    if (!animate) return promiseFromResult((done) => this.engine.zoomToBlock(id, left, top, right, bottom, done))
    // `true` takes all three defaults: half a second, 'EaseInOut', not interruptible. An object
    // replaces just what it names, so { duration: 2 } keeps the other two.
    const { duration = 0.5, easing = 'EaseInOut', interruptible = false } = animate === true ? {} : animate
    return new Promise((done) => {
      // A refusal is thrown here and ends the promise: `done` never comes then.
      receive(this.engine.zoomToBlockWithAnimation(id, left, top, right, bottom, duration, easing, interruptible, done))
    })
  }

  /** One axis takes the paddings before and after; both axes take left, top, right and bottom. */
  enableZoomAutoFit(id: BlockId, axis: ZoomAutoFitAxis, a = 0, b = 0, c = 0, d = 0): void {
    checkArgument('id', id, blockId)
    checkArgument('axis', axis, zoomAutoFitAxis)
    checkArguments(axis === 'Both' ? paddingNames : ['paddingBefore', 'paddingAfter'], [a, b, c, d], number())
    // The engine takes four sides whatever the axis. With 10 and 20, 'Horizontal' gives left 10
    // and right 20, 'Vertical' gives top 10 and bottom 20, and the other sides are 0; `c` and `d`
    // have an effect only for 'Both'.
    const sides = { Horizontal: [a, 0, b, 0], Vertical: [0, a, 0, b], Both: [a, b, c, d] } as const
    const [left, top, right, bottom] = sides[axis]
    unwrapResult(this.engine.enableZoomAutoFit(id, axis, left, top, right, bottom))
  }

  /** Plays the current page. */
  setPlaying(playing: boolean): void {
    checkArgument('playing', playing, boolean())
    const page = this.getCurrentPage()
    if (page === null) throw new Error('No page to play')
    this.engine.setPlaying(page, playing).delete()
  }

  setCMYKProfileFromData(data: Uint8Array): void {
    if (!(data instanceof Uint8Array)) throw new TypeError('Expected `data` to be a Uint8Array.')
    unwrapResult(this.engine.setCMYKProfileFromData(data))
  }

  /**
   * Common path of the loaders. The key in `source` is the name under which its value is checked,
   * and the value has to be a string. `start` makes the engine call and returns its handle to
   * `runAbortableResult`, which also has the signal. As the checks run in this async method, a
   * wrong argument rejects the promise before the engine is called.
   */
  private async open(
    source: Readonly<Record<string, string>>,
    options: LoadArguments,
    start: (
      done: Completion<BlockId>,
      overrideEditorConfig: boolean,
      waitForResources: boolean,
      onProgress?: LoadProgress,
    ) => OperationHandle,
  ): Promise<BlockId> {
    for (const [name, value] of Object.entries(source)) checkArgument(name, value, string())
    const { overrideEditorConfig = false, waitForResources = false, ...rest } = normalizeLoadOptions(...options)
    return runAbortableResult<BlockId>(this.engine, rest.abortSignal, (done) =>
      start(done, overrideEditorConfig, waitForResources, guardProgressCallback(rest.onProgress)),
    )
  }
}

/**
 * `Array.isArray` alone doesn't rule out a readonly array in the other branch, so the guard states
 * it for the type checker.
 */
const isSchemeList = (options: SaveSceneOptions | readonly string[]): options is readonly string[] =>
  Array.isArray(options)

// The names are strings that have to match the methods above. Saving and the two subscriptions are
// in neither list, as they are not for the reactor to follow or to react to.
markMethods(SceneAPI, {
  reads: ['get', 'getMode', 'getCurrentPage', 'findNearestToViewPortCenterByType', 'findNearestToViewPortCenterByKind'],
  writes: [
    'create',
    'createVideo',
    'load',
    'loadFromString',
    'loadFromURL',
    'loadFromArchiveURL',
    'zoomToBlock',
    'enableZoomAutoFit',
    'setPlaying',
    'setCMYKProfileFromData',
  ],
})
