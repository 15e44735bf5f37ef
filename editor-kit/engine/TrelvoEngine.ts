import { BlockAPI, EditorAPI, EventAPI, SceneAPI, VariableAPI } from 'editor-kit/api'
import type { NativeEngine, RenderTarget } from 'editor-kit/module'
import { attachCanvasInputs, type CanvasInputs } from './canvas/attachCanvasInputs'
import { renderOrClamp, resizeInternalCanvas, syncCameraToCanvas } from './canvas/canvasSteps'
import { EngineCamera } from './canvas/EngineCamera'
import { isPageCanvas, resolveInitCanvas } from './canvas/resolveInitCanvas'
import { TrelvoCanvas } from './canvas/TrelvoCanvas'
import { clearStagedExportFiles } from './clearStagedExportFiles'
import { collectMigrationWarnings, migrateConfiguration } from './configuration/ConfigMigration'
import type { EngineConfig, EngineOptions } from './configuration/EngineConfig'
import { engineMigrations } from './configuration/engineMigrations'
import { engineRevision, engineVersion } from './configuration/makerAddresses'
import { normalizeEngineConfig } from './configuration/normalizeEngineConfig'
import { scriptAssets } from './engineModule'
import { WheelInput } from './input/WheelInput'
import { InternalAPI } from './internal/InternalAPI'
import { loadEngine } from './loading/loadEngine'
import { CallbackList } from './loop/CallbackList'
import { followWithReactor } from './loop/followWithReactor'
import { throttle } from './loop/throttle'
import { UpdateLoop } from './loop/UpdateLoop'
import { Reactor } from './reactor/Reactor'

const apiMembers = ['block', 'scene', 'variable', 'editor', 'event'] as const

export interface EnginePlugin {
  initialize?(context: { readonly engine: TrelvoEngine }): unknown
}

/**
 * One engine with its typed API. On a page it draws frame by frame and takes the canvas's input; in a script, where there are
 * no frames, `editor._update()` runs one update.
 */
export class TrelvoEngine {
  static readonly version = engineVersion

  readonly version = engineVersion
  readonly block: BlockAPI
  readonly editor: EditorAPI
  readonly event: EventAPI
  readonly scene: SceneAPI
  readonly variable: VariableAPI
  readonly reactor: Reactor
  readonly _camera: EngineCamera
  readonly _legacyApi: InternalAPI

  private readonly wheel: WheelInput
  private readonly beforeUpdate = new CallbackList()
  private readonly afterUpdate = new CallbackList()
  private readonly disposers: (() => void)[]
  private readonly loop = new UpdateLoop(
    () => this.updateEngineOnce(),
    () => this.stopUpdateLoop(),
  )
  private inputs: CanvasInputs | undefined
  private canvas: RenderTarget | undefined
  private managedCanvas: TrelvoCanvas | undefined

  static async init(options?: EngineOptions, canvas?: HTMLCanvasElement): Promise<TrelvoEngine> {
    const given = resolveInitCanvas(canvas, options)
    console.log(`[TrelvoEngine] v${engineVersion} Revision ${engineRevision}`)
    const managed = given || typeof document === 'undefined' ? undefined : TrelvoCanvas.create()
    const config = normalizeEngineConfig({ baseURL: scriptAssets, ...migrateConfiguration(engineMigrations, options) })
    if (options?._skipConfigWarnings !== true) {
      for (const warning of collectMigrationWarnings(engineMigrations, options)) config.logger(warning, 'Warning')
    }
    void clearStagedExportFiles(config.logger)
    const native = await loadEngine(given ?? managed?.getInternalCanvas(), config)
    const engine = new TrelvoEngine(native, managed ?? given, config)
    await engine.prepare(native, config)
    return engine
  }

  private constructor(
    private readonly native: NativeEngine,
    target: TrelvoCanvas | RenderTarget | undefined,
    private readonly config: EngineConfig,
  ) {
    this._legacyApi = new InternalAPI(native)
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
    this.wheel = new WheelInput(this.editor, native)
    this.reactor = new Reactor(this.editor.getEditMode())
    const followed = [this._legacyApi, this.block, this.editor, this.scene, this.variable]
    this.disposers = [
      () => this.wheel.dispose(),
      followWithReactor(this.reactor, followed, this.editor, this.afterUpdate),
    ]
    if (target instanceof TrelvoCanvas) this.managedCanvas = target
    this.canvas = target instanceof TrelvoCanvas ? target.getInternalCanvas() : target
    this._camera = new EngineCamera(this)
    if (this.canvas) this.loop.start()
    else this.editor._update = () => this.updateEngineOnce(false)
    if (isPageCanvas(this.canvas)) this.inputs = this.attachInputs(this.canvas, native)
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
    return this.beforeUpdate.add(callback)
  }

  addPostUpdateCallback(callback: () => void): () => void {
    return this.afterUpdate.add(callback)
  }

  /** Lets another element take the wheel for the canvas, until the returned function is called. */
  setWheelEventTarget(element: HTMLElement): () => void {
    return this.wheel.setTarget(element)
  }

  getBaseURL(): string {
    return this.config.baseURL
  }

  /** Ends the engine and everything that it put on the page. */
  dispose(): void {
    for (const dispose of this.disposers) dispose()
    this.stopUpdateLoop()
    this._camera.dispose()
    this.canvas = undefined
    this.managedCanvas?.dispose()
    this.managedCanvas = undefined
    for (const member of apiMembers) Reflect.deleteProperty(this, member)
    this.afterUpdate.clear()
    this._legacyApi.dispose()
    this.native.delete()
  }

  /** What the engine needs before its first caller has it. Its loop runs already. */
  private async prepare(native: NativeEngine, config: EngineConfig): Promise<void> {
    this.editor.startTracking(config.userId ?? '')
    await new Promise<void>((resolve) => void native.checkStorageCapabilities(resolve))
    Object.defineProperty(this, 'version', { value: engineVersion, writable: false, configurable: false })
  }

  private attachInputs(canvas: HTMLCanvasElement, native: NativeEngine): CanvasInputs {
    const element = this.managedCanvas ?? canvas
    return attachCanvasInputs({ element, canvas }, native, this, this.wheel, {
      withoutDrawing: () => this.updateEngineOnce(false),
      afterResize: throttle(() => this.updateEngineOnce(), 100),
    })
  }

  private updateEngineOnce(rendering = true): void {
    this.beforeUpdate.run()
    if (rendering && this.block.findByType('scene').length === 1) renderOrClamp(this._legacyApi, this._camera)
    if (this.managedCanvas) resizeInternalCanvas(this.managedCanvas.getInternalCanvas())
    if (this.canvas) syncCameraToCanvas(this.canvas, this._camera, this)
    this.native.update()
    this.inputs?.syncDragPreview()
    this.afterUpdate.run()
  }

  private stopUpdateLoop(): void {
    this.inputs?.detach()
    this.inputs = undefined
    this.loop.stop()
  }
}
