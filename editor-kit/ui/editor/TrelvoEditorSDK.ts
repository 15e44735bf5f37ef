/*
 * Gives a host page one object that stands for a running editor. `create` leaves the building to
 * `createEditor`, which calls back with the internals once the engine and its facade exist, and
 * the constructor then wires the sub-APIs to them. Many methods pass straight on to the engine,
 * the facade or a helper from a sibling module. Those that load a design, or make one from an
 * image or a video, go through `#show`, so their promise ends only when the canvas is there and
 * the first page has been zoomed to. Listeners for resets and uploads live in sets that belong to
 * the internals.
 */
import { type AssetSourceOptions, makerAddresses, type TrelvoEngine } from 'editor-kit/engine'
import { type AssetDefinition, type BlockId, engineVersion, type SceneLayout, type SceneMode } from 'editor-kit/module'
import { ExperimentalUserInterfaceAPI, FeatureAPI, UserInterfaceAPI, UtilsAPI } from 'editor-kit/ui/api'
import type {
  DesignExport,
  DesignExportOptions,
  EditorObject,
  EngineFacade,
  PageFormat,
  UploadProgress,
} from 'editor-kit/ui/editor-context'
import type { EditorConfiguration } from 'editor-kit/ui/stores'
import { I18nAPI, type TranslationTable } from 'editor-kit/ui/translations'
import { declareCompatibility } from './configuration/declareCompatibility'
import type { EditorOptions } from './configuration/normalizeEditorConfig'
import { resetEditor } from './configuration/resetEditor'
import { createEditor, type EditorInternals } from './creation/createEditor'
import { isAutomated } from './creation/mountEditorContainer'
import { pendingStaticCalls, staticI18n, staticUI } from './creation/staticCalls'
import { EditorActionsAPI } from './EditorActionsAPI'
import { EditorShortcutsAPI } from './EditorShortcutsAPI'
import { reapplyLegacyUserConfiguration } from './legacy/reapplyLegacyUserConfiguration'
import { onActivePageChanged } from './onActivePageChanged'
import type { EditorPlugin, LegacyEditorPlugin } from './plugins'
import { routeInterfaceSettings } from './routeInterfaceSettings'
import { supportsUpload, upload } from './uploads'

/**
 * Merges into the interface of that module, so that whoever holds an `EditorObject`, such as
 * `resetEditor`, sees `shortcuts` with its type.
 */
declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly shortcuts: EditorShortcutsAPI
  }
}

/** A whole design editor on an element of the page. */
export class TrelvoEditorSDK implements EditorObject {
  static readonly version = engineVersion
  /**
   * This and the next two statics exist without any editor. They come from the module whose
   * `runStaticCalls` is invoked by `createEditor` for each new editor, before its first render.
   */
  static readonly pendingStaticCalls = pendingStaticCalls
  static readonly ui = staticUI
  static readonly i18n = staticI18n

  /**
   * `declare` keeps the compiler from emitting a field. An emitted one would exist as a writable
   * property before the constructor's `defineProperty`, which would then leave it writable.
   */
  declare readonly version: string
  readonly engine: TrelvoEngine
  readonly ui: UserInterfaceAPI
  readonly feature: FeatureAPI
  readonly actions: EditorActionsAPI
  readonly shortcuts: EditorShortcutsAPI
  readonly i18n: I18nAPI
  readonly utils: UtilsAPI
  readonly config: EditorConfiguration
  /** For test tools alone. */
  readonly facade?: EngineFacade
  readonly #internals: EditorInternals

  /** The container is an element of the page, or the selector of one. */
  static create(container: string | Element, configuration: EditorOptions = {}): Promise<TrelvoEditorSDK> {
    // The constructor is private, so it travels as a function. It also spares `createEditor` an
    // import of this class, which would be circular.
    return createEditor(container, configuration, (internals) => new TrelvoEditorSDK(internals))
  }

  /** @deprecated Former name of `create`, with another kind of configuration. */
  static init(container: string | Element, configuration?: EditorOptions): Promise<TrelvoEditorSDK> {
    // Only logs and then goes on. The configuration is passed unchanged, and any translation of
    // former terms is left to the migrators that `createEditor` runs.
    console.error(
      `After being deprecated for over a year, the \`init()\` method has been removed. Please use \`TrelvoEditorSDK.create()\` instead. See ${makerAddresses.migrationTo1_13}. TrelvoEditorSDK will now attempt to pass the configuration to \`TrelvoEditorSDK.create()\` and continue the initialization process. This is unlikely to work as expected.`,
    )
    return TrelvoEditorSDK.create(container, configuration)
  }

  /**
   * The order counts: `engine` comes first because later lines read it from `this`, and the
   * experimental API is made before `ui`, which takes it. Several sub-APIs receive `this` while it
   * is still being filled, so they must not count on fields that are assigned further down.
   */
  private constructor(internals: EditorInternals) {
    const { facade, stores, config } = internals
    const { configurationStore, userInterfaceStore, featureStore, experimentalUserInterfaceStore } = stores
    this.#internals = internals
    this.engine = facade.engine
    routeInterfaceSettings(this.engine, configurationStore)
    this.config = config
    this.feature = new FeatureAPI(featureStore, this, config.logger)
    this.actions = new EditorActionsAPI(this.engine)
    this.shortcuts = new EditorShortcutsAPI(this)
    this.utils = new UtilsAPI(this, facade, userInterfaceStore)
    const experimental = new ExperimentalUserInterfaceAPI(experimentalUserInterfaceStore)
    this.ui = new UserInterfaceAPI(userInterfaceStore, configurationStore, experimental, this, config.logger)
    this.i18n = new I18nAPI(configurationStore, facade.i18n)
    // Outside automated runs the field stays undefined, so host code can't build on it.
    if (isAutomated()) this.facade = facade
    // Neither writable nor configurable, as `defineProperty` leaves both off unless told
    // otherwise. `enumerable` makes the version appear when the object is listed or spread.
    Object.defineProperty(this, 'version', { value: engineVersion, enumerable: true })
  }

  /**
   * Asks the facade at each access, whereas `config` is the record that the constructor was given.
   */
  get configuration(): EditorConfiguration {
    return this.#internals.facade.configuration
  }

  getBaseURL(): string {
    return this.#internals.baseURL
  }

  /**
   * `resetEditor` calls these as its last step, with the editor as argument. The set holds a
   * function once, however often it is added, so one removal ends it for everybody who registered
   * that same function.
   */
  onReset(callback: (trelvo: EditorObject) => void): () => void {
    const { resetCallbacks } = this.#internals.stores.configurationStore
    resetCallbacks.add(callback)
    return () => resetCallbacks.delete(callback)
  }

  /** Switches everything off that can be configured. */
  resetEditor(): void {
    // The bare name is the imported function, not this method again. It gets the interface's
    // element because the theme colours are read from there.
    resetEditor(this, this.#internals.stores, this.#internals.interfaceElement)
  }

  /** Says for which version of the kit the configuration that follows was written. */
  setEditorCompatibilityVersion(version: string): void {
    declareCompatibility(this, this.#internals.facade, version)
  }

  getEditorCompatibilityVersion(): string | undefined {
    return this.#internals.stores.configurationStore.editorCompatibilityVersion
  }

  /** Does again what the configuration says in former terms, which a reset has undone. */
  reapplyLegacyUserConfiguration(): void {
    reapplyLegacyUserConfiguration(this, this.config)
  }

  addDefaultAssetSources(options?: AssetSourceOptions): Promise<void> {
    return this.engine.addDefaultAssetSources(options)
  }

  /** Made for the present scene unless a mode is given. */
  addDemoAssetSources(
    options: AssetSourceOptions & { readonly sceneMode?: SceneMode; readonly withUploadAssetSources?: boolean } = {},
  ): Promise<void> {
    // The mode is the one given, else that of the open scene, else 'Design'; `getMode` is asked
    // only when there is a scene. Uploads are switched on by the option or by an `onUpload`
    // callback, so with such a callback even an explicit `false` ends up as `true`.
    const { scene } = this.engine
    return this.engine.addDemoAssetSources({
      ...options,
      sceneMode: options.sceneMode ?? (scene.get() === null ? undefined : scene.getMode()) ?? 'Design',
      withUploadAssetSources: options.withUploadAssetSources || !!this.config.callbacks.onUpload,
    })
  }

  /**
   * Without an argument the sources are those known at the moment of the call. `flat` lets one id
   * and a list take the same path: 'a' becomes ['a']. An empty list announces nothing.
   */
  refetchAssetSources(sourceIds: string | readonly string[] = this.engine.asset.findAllSources()): void {
    for (const id of [sourceIds].flat()) this.engine.asset.assetSourceContentsChanged(id)
  }

  /**
   * The engine starts loading at once and `#show` receives the promise under way. When loading
   * fails, the zoom is skipped and the caller gets the engine's error. The loaders below work
   * alike.
   */
  load(source: string | URL, overrideEditorConfig = false): Promise<BlockId> {
    return this.#show(this.engine.scene.load(source, overrideEditorConfig))
  }
  loadFromString(text: string, overrideEditorConfig = false): Promise<BlockId> {
    return this.#show(this.engine.scene.loadFromString(text, overrideEditorConfig))
  }
  loadFromURL(url: string, overrideEditorConfig = false): Promise<BlockId> {
    return this.#show(this.engine.scene.loadFromURL(url, overrideEditorConfig))
  }
  loadFromArchiveURL(url: string, overrideEditorConfig = false): Promise<BlockId> {
    return this.#show(this.engine.scene.loadFromArchiveURL(url, overrideEditorConfig))
  }
  /**
   * The defaults are spelled out here and all six arguments are passed on, so the engine's own
   * defaults for them never come into play.
   */
  createFromImage(
    url: string,
    dpi = 300,
    pixelScaleFactor = 1,
    sceneLayout: SceneLayout = 'Free',
    spacing = 0,
    spacingInScreenSpace = false,
  ): Promise<BlockId> {
    return this.#show(
      this.engine.scene.createFromImage(url, dpi, pixelScaleFactor, sceneLayout, spacing, spacingInScreenSpace),
    )
  }
  createFromVideo(url: string): Promise<BlockId> {
    return this.#show(this.engine.scene.createFromVideo(url))
  }

  /** @deprecated In favour of the action `scene.create`. */
  createDesignScene(preset?: PageFormat['preset']): Promise<BlockId> {
    return this.#createScene('Design', preset)
  }
  /** @deprecated In favour of the action `scene.create`. */
  createVideoScene(preset?: PageFormat['preset']): Promise<BlockId> {
    return this.#createScene('Video', preset)
  }

  save(): Promise<string> {
    return this.engine.scene.saveToString()
  }
  export(options?: DesignExportOptions): Promise<DesignExport> {
    return this.#internals.facade.export(options)
  }

  setTranslations(translations: Readonly<Record<string, TranslationTable>>): void {
    this.i18n.setTranslations(translations)
  }

  /** For hosts that take their time before they open a design. */
  disableNoSceneWarning(): void {
    this.#internals.disableNoSceneWarning()
  }

  /**
   * The page manager is told first, and the scrolling then goes through the action, so a host that
   * has replaced `scroll.toPage` decides how it looks. If the action rejects, the current page has
   * already been set.
   */
  async switchPage(pageId: BlockId): Promise<void> {
    this.#internals.facade.getPageManager().setCurrentPage(pageId)
    await this.actions.run('scroll.toPage', { pageId })
  }
  unstable_switchPage(pageId: BlockId): Promise<void> {
    return this.switchPage(pageId)
  }
  /**
   * Scrolls only: unlike `switchPage`, it doesn't set the current page itself.
   */
  async unstable_focusPage(pageId: BlockId): Promise<void> {
    await this.actions.run('scroll.toPage', { pageId })
  }
  /**
   * Returns a copy, so a caller who sorts or empties the array doesn't touch the page manager's
   * list.
   */
  async unstable_getPages(): Promise<BlockId[]> {
    return [...this.#internals.facade.getPageManager().getPages()]
  }
  unstable_onActivePageChanged(callback: (page: BlockId) => void): () => void {
    return onActivePageChanged(this.#internals.facade, callback)
  }

  /** Ends when the plugin is ready, and fails with it. */
  async addPlugin(plugin: EditorPlugin): Promise<void> {
    // A plugin without `initialize` counts as ready at once.
    await plugin.initialize?.({ trelvo: this, engine: this.engine })
  }
  /**
   * Plugins of the former kind get six of the engine's APIs instead of the engine itself, and meet
   * the interface in a second step. Both hooks are optional, and neither is awaited.
   */
  unstable_addPlugin(plugin: LegacyEditorPlugin): void {
    const { asset, block, scene, editor, event, variable } = this.engine
    plugin.initialize?.({ asset, block, scene, editor, event, variable })
    plugin.initializeUserInterface?.({ trelvo: this })
  }

  /** Tells of each file that the person brings, when it begins to come. It has come once it is where it was to go. */
  onUpload(callback: (upload: Promise<unknown>) => void): () => void {
    // A set again: a function added twice is held once, and the returned function removes it.
    const { uploadListeners } = this.#internals.facade
    uploadListeners.add(callback)
    return () => uploadListeners.delete(callback)
  }
  unstable_supportsUpload(mimeTypes?: string | readonly string[]): boolean {
    return supportsUpload(this, mimeTypes)
  }
  unstable_upload(file: File, onProgress?: UploadProgress): Promise<AssetDefinition> {
    return upload(this, file, onProgress)
  }

  /** Takes the editor away. The element that it was created on stays, empty of it. */
  dispose(): void {
    // Runs the function made in `createEditor`, which unmounts the interface before the facade and
    // the engine go.
    this.#internals.dispose()
  }

  /**
   * Waits for the design, then for the canvas, and only then zooms. The zoom is an action, so a
   * host's replacement for `zoom.toPage` is used here too. If it rejects, so does the loader,
   * although the design is open by then.
   */
  async #show(opening: Promise<BlockId>): Promise<BlockId> {
    const scene = await opening
    await this.#internals.facade.waitForCanvas()
    await this.actions.run('zoom.toPage', { page: 'first', autoFit: true })
    return scene
  }

  /**
   * The mode also forms the method's name in the warning: 'Video' gives `createVideoScene()`. The
   * facade makes the scene, and its promise is returned without passing through `#show`.
   */
  #createScene(mode: SceneMode, preset?: PageFormat['preset']): Promise<BlockId> {
    this.config.logger(
      `create${mode}Scene() is deprecated. Use trelvo.actions.run('scene.create', { mode: '${mode}' }) instead.`,
      'Warning',
    )
    return this.#internals.facade.initializeEmptyScene(mode, preset)
  }
}
