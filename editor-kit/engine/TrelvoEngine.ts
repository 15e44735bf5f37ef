import {
  ActionsAPI,
  AssetAPI,
  BlockAPI,
  builtinTypefaceSource,
  checkArgument,
  defaultShortcuts,
  EditorAPI,
  EventAPI,
  fetchFile,
  loadDefaultAssetSources,
  loadDemoAssetSources,
  SceneAPI,
  ShortcutsAPI,
  VariableAPI,
} from 'editor-kit/api'
import { engineVersion, type NativeEngine, type RenderTarget, type SceneMode } from 'editor-kit/module'
import { pattern, string } from 'superstruct'
import { registerEngineDefaultActions } from './actions/registerEngineDefaultActions'
import { attachCanvasInputs, type CanvasInputs } from './canvas/attachCanvasInputs'
import { renderOrClamp, resizeInternalCanvas, syncCameraToCanvas } from './canvas/canvasSteps'
import { EngineCamera } from './canvas/EngineCamera'
import { isPageCanvas, resolveInitCanvas } from './canvas/resolveInitCanvas'
import { TrelvoCanvas } from './canvas/TrelvoCanvas'
import { clearStagedExportFiles } from './clearStagedExportFiles'
import {
  applyMigrationFallbacks,
  collectMigrationWarnings,
  migrateConfiguration,
} from './configuration/ConfigMigration'
import type { EngineConfig, EngineOptions } from './configuration/EngineConfig'
import { engineMigrations } from './configuration/engineMigrations'
import { engineRevision } from './configuration/makerAddresses'
import { normalizeEngineConfig } from './configuration/normalizeEngineConfig'
import { placeOfAsset, scriptAssets } from './engineModule'
import { makeExport, makeExportAudio, makeExportVideo, makeExportWithColorMask } from './export/exportMethods'
import { listen } from './input/listen'
import { WheelInput } from './input/WheelInput'
import { InternalAPI } from './internal/InternalAPI'
import { loadEngine } from './loading/loadEngine'
import { beforeScriptEnds } from './loop/beforeScriptEnds'
import { CallbackList } from './loop/CallbackList'
import { followWithReactor } from './loop/followWithReactor'
import { throttle } from './loop/throttle'
import { UpdateLoop } from './loop/UpdateLoop'
import { Reactor } from './reactor/Reactor'

export interface EnginePlugin {
  readonly name?: string
  readonly version?: string
  initialize?(context: { readonly engine: TrelvoEngine }): unknown
}

export interface AssetSourceOptions {
  /** The engine's own assets by default. */
  readonly baseURL?: string
  readonly excludeAssetSourceIds?: readonly string[]
}

/** What falls away with the engine behind it. */
const membersOverEngine = ['block', 'scene', 'variable', 'asset', 'editor', 'event', 'actions', 'shortcuts'] as const

const fetchAsset = async (address: string) => fetchFile(await placeOfAsset(address))

const signsOfPersons = [
  'pointermove',
  'pointerdown',
  'pointerup',
  'touchmove',
  'touchend',
  'wheel',
  'dragover',
  'drop',
  'keydown',
  'input',
  'resize',
] as const

/**
 * One engine with its typed API. On a page it draws frame by frame and takes the canvas's input. In a script there are updates
 * whenever that waits for something, and `editor._update()` runs one at once.
 */
export class TrelvoEngine {
  static readonly version = engineVersion

  readonly version = engineVersion
  readonly asset: AssetAPI
  readonly block: BlockAPI
  readonly editor: EditorAPI
  readonly event: EventAPI
  readonly scene: SceneAPI
  readonly variable: VariableAPI
  readonly actions: ActionsAPI
  readonly shortcuts: ShortcutsAPI<TrelvoEngine>
  readonly reactor: Reactor
  readonly _camera: EngineCamera
  readonly _legacyApi: InternalAPI

  /** While this is off the canvas stays as it is, and everything else goes on. */
  _isDrawing = true
  /** Milliseconds that an export may stand still while the page can be seen: of videos and sound, and of pictures. */
  _unstable_videoExportInactivityTimeout = 10_000
  _unstable_exportInactivityTimeout = 10_000

  private readonly wheel: WheelInput
  private readonly beforeUpdate = new CallbackList()
  private readonly afterUpdate = new CallbackList()
  private readonly disposers: (() => void)[]
  private readonly loop = new UpdateLoop(
    (isResting) => this.updateEngineOnce(!!this.canvas, isResting),
    () => this.stopUpdateLoop(),
  )
  private inputs: CanvasInputs | undefined
  private canvas: RenderTarget | undefined
  private managedCanvas: TrelvoCanvas | undefined

  /** `canvas` is the older way to name one that is on the page already. */
  static async init(options?: EngineOptions, canvas?: HTMLCanvasElement): Promise<TrelvoEngine> {
    const given = resolveInitCanvas(canvas, options)
    console.log(`[TrelvoEngine] v${engineVersion} Revision ${engineRevision}`)
    const managed = given || typeof document === 'undefined' ? undefined : TrelvoCanvas.create()
    const migrated = migrateConfiguration(engineMigrations, options)
    const config = normalizeEngineConfig({ ...migrated, baseURL: migrated?.baseURL ?? scriptAssets })
    if (options?._skipConfigWarnings !== true) {
      for (const warning of collectMigrationWarnings(engineMigrations, options)) config.logger(warning, 'Warning')
    }
    void clearStagedExportFiles(config.logger)
    const native = await loadEngine(given ?? managed?.getInternalCanvas(), config)
    const engine = new TrelvoEngine(native, managed ?? given, config)
    try {
      await engine.prepare()
      return engine
    } catch (error) {
      engine.dispose()
      throw error
    }
  }

  private constructor(
    private readonly native: NativeEngine,
    target: TrelvoCanvas | RenderTarget | undefined,
    private readonly config: EngineConfig,
  ) {
    let signs = 0
    /** Whatever may change what the engine shows or answers. */
    const notice = () => {
      signs++
      this.loop.wake()
    }
    this._legacyApi = new InternalAPI(native, notice)
    this.asset = new AssetAPI(native)
    this.block = new BlockAPI(native)
    this.editor = new EditorAPI(native, {
      logger: config.logger,
      onSetEditMode: (mode) => {
        if (mode === 'Text') this.inputs?.focusTextInput()
      },
    })
    this.event = new EventAPI(native)
    this.scene = new SceneAPI(native)
    this.variable = new VariableAPI(native)
    this.actions = new ActionsAPI(native)
    this.shortcuts = new ShortcutsAPI<TrelvoEngine>(this)
    this.wheel = new WheelInput(this.editor, native)
    this.reactor = new Reactor(this.editor.getEditMode(), notice)
    const followed = [this._legacyApi, this.block, this.editor, this.scene, this.variable]
    this.disposers = [
      () => this.wheel.dispose(),
      this.event.subscribe([], notice),
      followWithReactor(this.reactor, followed, this.afterUpdate, {
        block: this.block,
        editor: this.editor,
        signs: () => signs,
        handwork: () => {
          if (this.inputs?.isTyping()) return 'typing'
          return this.wheel.isTurning || this.editor.unstable_isInteractionHappening() ? 'moving' : undefined
        },
        hurry: () => this.loop.wake(),
      }),
    ]
    this.exportWithSecondEngine()
    if (target instanceof TrelvoCanvas) this.managedCanvas = target
    this.canvas = target instanceof TrelvoCanvas ? target.getInternalCanvas() : target
    this._camera = new EngineCamera(this)
    if (!this.canvas) {
      const update = () => this.updateEngineOnce(false)
      this.editor._update = update
      this.loop.mayRest = true
      this.disposers.push(beforeScriptEnds(update))
    }
    this.loop.start()
    if (isPageCanvas(this.canvas)) this.inputs = this.attachInputs(this.canvas)
  }

  /** The element that the engine draws into, unless it was given a canvas. */
  get element(): TrelvoCanvas | undefined {
    return this.managedCanvas
  }

  async addPlugin(plugin: EnginePlugin): Promise<void> {
    await plugin.initialize?.({ engine: this })
  }

  /** Callbacks run with every update, in the order added; the returned function takes one out again. */
  addPreUpdateCallback(callback: () => void): () => void {
    this.loop.wake()
    return this.beforeUpdate.add(callback)
  }

  addPostUpdateCallback(callback: () => void): () => void {
    this.loop.wake()
    return this.afterUpdate.add(callback)
  }

  /** Lets another element take the wheel for the canvas, until the returned function is called. */
  setWheelEventTarget(element: HTMLElement): () => void {
    return this.wheel.setTarget(element)
  }

  getBaseURL(): string {
    return this.config.baseURL
  }

  /** Both count for exports that start from now on. */
  unstable_setVideoExportInactivityTimeout(milliseconds: number): void {
    this._unstable_videoExportInactivityTimeout = milliseconds
  }

  unstable_setExportInactivityTimeout(milliseconds: number): void {
    this._unstable_exportInactivityTimeout = milliseconds
  }

  /**
   * From now on there are fewer updates while nothing happens: neither edits, commands and events of the engine nor anything
   * that a person does in the window.
   */
  _restWhileIdle(): void {
    if (!this.canvas || typeof window === 'undefined') return
    this.loop.mayRest = true
    const wake = () => this.loop.wake()
    const signs = Object.fromEntries(signsOfPersons.map((name) => [name, wake]))
    this.disposers.push(listen(window, signs, { capture: true, passive: true }))
  }

  /** For what is kept elsewhere on behalf of this engine, and goes with it. */
  _onDispose(callback: () => void): void {
    if (this.asset) this.disposers.push(callback)
    else callback()
  }

  /** Lets typing go on in the text that is edited on the canvas. */
  _focusTextInput(): void {
    if (this.editor.getEditMode() === 'Text') this.inputs?.focusTextInput()
  }

  /** What assistive technology calls the text that is edited on the canvas. */
  _setTextInputLabel(label: string): void {
    checkArgument('label', label, pattern(string(), /\S/))
    this.inputs?.setTextInputLabel(label)
  }

  addDefaultAssetSources({ baseURL, excludeAssetSourceIds = [] }: AssetSourceOptions = {}): Promise<void> {
    this.config.logger(
      'addDefaultAssetSources() uses legacy v4 asset source IDs and will be removed in a future version. Please migrate to v5 asset sources using engine.asset.addLocalAssetSourceFromJSONURI().',
      'Warning',
    )
    return loadDefaultAssetSources(this, baseURL ?? this.getBaseURL(), excludeAssetSourceIds, fetchAsset)
  }

  addDemoAssetSources({
    baseURL,
    excludeAssetSourceIds = [],
    sceneMode = 'Design',
    withUploadAssetSources = false,
  }: AssetSourceOptions & {
    readonly sceneMode?: SceneMode
    readonly withUploadAssetSources?: boolean
  } = {}): Promise<void> {
    this.config.logger(
      'addDemoAssetSources() uses legacy v3 demo asset source IDs and will be removed in a future version. Please migrate to v4 asset sources using engine.asset.addLocalAssetSourceFromJSONURI().',
      'Warning',
    )
    return loadDemoAssetSources(this.asset, this.scene, {
      excluded: excludeAssetSourceIds,
      sceneMode,
      withUploadAssetSources,
      baseURL: baseURL ?? this.getBaseURL(),
      fetch: fetchAsset,
    })
  }

  /** Ends the engine and takes away everything that it put on the page. */
  dispose(): void {
    if (!this.asset) return
    for (const dispose of this.disposers) dispose()
    this.stopUpdateLoop()
    this.asset.dispose()
    this._camera.dispose()
    this.canvas = undefined
    this.managedCanvas?.dispose()
    this.managedCanvas = undefined
    this.shortcuts.dispose()
    this.actions.dispose()
    for (const member of membersOverEngine) Reflect.deleteProperty(this, member)
    this.afterUpdate.clear()
    this._legacyApi.dispose()
    this.native.delete()
  }

  /** What callers expect to be there with the engine. Its loop runs already. */
  private async prepare(): Promise<void> {
    this.editor.startTracking(this.config.userId ?? '')
    await new Promise<void>((resolve) => void this.native.checkStorageCapabilities(resolve))
    registerEngineDefaultActions(this)
    this.shortcuts.set(defaultShortcuts)
    if (this.managedCanvas) this.shortcuts.setRoot(this.managedCanvas)
    // Without its typeface the engine works with those of its sources.
    await this.asset.addLocalAssetSourceFromJSONString(builtinTypefaceSource).catch(() => {})
    Object.defineProperty(this, 'version', { value: engineVersion, writable: false, configurable: false })
    applyMigrationFallbacks(engineMigrations, this.config, this)
  }

  /** So that this one keeps its frames: always for videos and sound, for pictures where the flag says so. */
  private exportWithSecondEngine(): void {
    const { block, scene, editor, config } = this
    if (typeof document === 'undefined') {
      // A script has no frames to keep: this engine exports there whatever needs no codec.
      block.exportVideo = () => Promise.reject(new Error('Videos can only be exported on a page.'))
      return
    }
    const media = { block, scene, editor, config, inactivityTimeout: () => this._unstable_videoExportInactivityTimeout }
    block.exportVideo = makeExportVideo(media)
    block.exportAudio = makeExportAudio(media)
    if (!config.featureFlags?.exportWorker) return
    const still = { ...media, inactivityTimeout: () => this._unstable_exportInactivityTimeout }
    block.export = makeExport(still)
    block.exportWithColorMask = makeExportWithColorMask(still)
  }

  private attachInputs(canvas: HTMLCanvasElement): CanvasInputs {
    const element = this.managedCanvas ?? canvas
    const updateNow = throttle(() => this.updateEngineOnce(), 100)
    return attachCanvasInputs({ element, canvas }, this.native, this, this.wheel, {
      withoutDrawing: () => this.updateEngineOnce(false),
      afterResize: () => {
        this.loop.wake()
        updateNow()
      },
    })
  }

  private updateEngineOnce(rendering = true, isResting = false): void {
    this.beforeUpdate.run()
    const draws = rendering && this._isDrawing && this.isSeen && this.block.findByType('scene').length === 1
    if (draws) renderOrClamp(this._legacyApi, this._camera)
    // Another size wakes the loop. To ask for it has the browser arrange whatever is animated on the page.
    if (!isResting && this.managedCanvas) resizeInternalCanvas(this.managedCanvas.getInternalCanvas())
    const isResized = this.canvas && syncCameraToCanvas(this.canvas, this._camera, this)
    // The view was held over the scene for a canvas of another size: the picture would jump with the next one.
    if (isResized && draws) renderOrClamp(this._legacyApi, this._camera)
    if (this.native.update()) this.loop.wake()
    this.inputs?.syncDragPreview()
    this.afterUpdate.run()
  }

  /** What is drawn beside the page is drawn again, in another size, as soon as the canvas is on it. */
  private get isSeen(): boolean {
    return !this.managedCanvas || this.managedCanvas.isConnected
  }

  private stopUpdateLoop(): void {
    this.inputs?.detach()
    this.inputs = undefined
    this.loop.stop()
  }
}
