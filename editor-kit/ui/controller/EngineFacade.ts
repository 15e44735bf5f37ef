/*
 * Joins the engine with the editor's services and gives the interface one object to talk to. The
 * constructor creates the managers and emitters and registers how each is ended; most methods then
 * hand over to a function in a module of its own, passing the facade along. UI events go through
 * one emitter that the undo manager also holds, while block and history events are forwarded from
 * the engine. Canvas and editor object come later than the constructor and are observable, so that
 * code can wait for them. A fatal engine error reaches the listeners and then disposes the facade.
 */
import { toEngineError } from 'editor-kit/api'
import type { EngineNotification, TrelvoCanvas, TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, SceneMode } from 'editor-kit/module'
import { bleedMarginForUnit } from 'editor-kit/ui/design-rules'
import type {
  BlockChange,
  BlockEvents,
  DesignElement,
  DesignExportOptions,
  EditorObject,
  EngineFacade as Facade,
  HistoryEvents,
  InterfaceEventOptions,
  InterfaceEvents,
  PageFormat,
} from 'editor-kit/ui/editor-context'
import type { ConfigurationStore, EditorConfiguration, EngineStore } from 'editor-kit/ui/stores'
import type { Translator } from 'editor-kit/ui/translations'
import { observable, runInAction, when } from 'mobx'
import { createAssetSourceHandle } from './assets/createAssetSourceHandle'
import { uploadAsset } from './assets/uploadAsset'
import { CopyPasteManager } from './clipboard/CopyPasteManager'
import { duplicateBeside, duplicateBlocks, duplicatePage } from './editing/copies'
import { groupBlocks, selectParentOrDeselectAll, ungroupBlocks } from './editing/groups'
import { placeBeside } from './editing/placeBeside'
import { fixTextFrame, fixTextFrameWidth, sizeTextFrameByText } from './editing/textFrames'
import { editorRules } from './editorRules'
import { BatchedEventEmitter } from './events/BatchedEventEmitter'
import { forwardEngineEvents } from './events/forwardEngineEvents'
import { RoleManager } from './history/RoleManager'
import { UndoManager } from './history/UndoManager'
import { nextFrame } from './nextFrame'
import { ActivePageTracker } from './pages/ActivePageTracker'
import { PageManager } from './pages/PageManager'
import { addPage } from './scenes/addPage'
import { exportDesign } from './scenes/exportDesign'
import { initializeEmptyScene } from './scenes/initializeEmptyScene'
import { movePage, moveSelectedPage } from './scenes/movePage'
import { builtInPageFormat, findDefaultPageFormat } from './scenes/pageFormats'

interface ControllerParts {
  readonly configuration: EditorConfiguration
  readonly i18n: Translator
  readonly configurationStore: ConfigurationStore
  readonly engineStore: EngineStore
}

/** The editor's facade over its engine. Each of its services is a module of its own; here they are put together. */
export class EngineFacade implements Facade {
  /**
   * Boxes that are not deep keep the canvas and the editor object as they are: MobX tracks that
   * they are replaced, not changes inside them.
   */
  private readonly shown = observable.box<TrelvoCanvas | null>(null, { deep: false })
  private readonly owner = observable.box<EditorObject | undefined>(undefined, { deep: false })
  readonly configuration: EditorConfiguration
  readonly configurationStore: ConfigurationStore
  readonly engineStore: EngineStore
  readonly i18n: Translator
  readonly roles: RoleManager
  readonly pageManager: PageManager
  readonly activePageTracker: ActivePageTracker
  readonly undoManager: UndoManager
  readonly copyPasteManager: CopyPasteManager
  /**
   * Shared with the undo manager, so an event emitted here concerns the history as well as the
   * interface.
   */
  readonly uiEventEmitter = new BatchedEventEmitter<string, InterfaceEventOptions>('ui')
  readonly designElementLifecycleEmitter = new BatchedEventEmitter<BlockId, BlockChange>('lifecycle')
  readonly historyStateEmitter = new BatchedEventEmitter<'' | 'undo' | 'redo', undefined>('history-state')
  /**
   * Called by uploadAsset with the promise of each upload.
   */
  readonly uploadListeners = new Set<(upload: Promise<unknown>) => void>()
  private readonly errorCallbackListeners = new Set<(error: Error) => void>()
  /**
   * Run from last to first, so whatever is added later ends earlier.
   */
  private readonly disposers: (() => void)[] = []

  constructor(
    readonly engine: TrelvoEngine,
    { configuration, i18n, configurationStore, engineStore }: ControllerParts,
  ) {
    // These fields come first because the facade itself is passed on further down, to code that
    // may read them.
    this.configuration = configuration
    this.i18n = i18n
    this.configurationStore = configurationStore
    this.engineStore = engineStore
    this.roles = new RoleManager(engine.editor)
    // The mode is asked for only when there is a scene; without one the built-in format is chosen
    // for null. Just its unit is used, to find the default bleed margin.
    const { unit } = builtInPageFormat(this, engine.scene.get() === null ? null : engine.scene.getMode()).preset
    const bleedMargin = bleedMarginForUnit(unit).defaultBleedMargin
    this.pageManager = new PageManager(engine, i18n, { bleedMargin, isBleedEnabled: false })
    // Passed as a function, so the page is looked up when the tracker asks and not once at the
    // start.
    this.activePageTracker = new ActivePageTracker(engine, () => this.pageManager.getShownOrCurrentPage())
    this.undoManager = new UndoManager(engine, this.uiEventEmitter, this.historyStateEmitter)
    this.copyPasteManager = new CopyPasteManager(this)
    // The order matters because the list is emptied from its end: first the editor rules stop,
    // then the undo manager, the listeners, the forwarding and the error callback, then the roles.
    // The change of logger comes last, so messages during the other steps still reach the
    // configuration's logger. Two entries are calls that start something now and return the
    // function that ends it.
    this.disposers.push(
      () => {
        // Replaced before the message is logged, so this message already goes to the console.
        this.log = logToConsole
        this.log('Engine disposed', 'Info')
      },
      () => this.roles.dispose(),
      this.listenForErrors(),
      forwardEngineEvents(engine, this.designElementLifecycleEmitter, this.historyStateEmitter),
      () => this.removeAllListeners(),
      () => this.undoManager.dispose(),
      ...editorRules.map((begin) => begin(this)),
    )
  }

  /** The configuration's, until the editor is disposed. */
  log: Facade['log'] = (message, level) => this.configuration.logger(message, level)

  dispose(): void {
    // Each function is taken off the list before it is called. A second call, or one made while
    // disposing, therefore runs nothing twice.
    for (let dispose = this.disposers.pop(); dispose; dispose = this.disposers.pop()) dispose()
  }

  get canvas(): TrelvoCanvas | null {
    return this.shown.get()
  }
  set canvas(canvas) {
    // MobX expects changes to observables inside an action; this also wakes a pending
    // waitForCanvas.
    runInAction(() => this.shown.set(canvas))
  }
  get trelvo(): EditorObject | undefined {
    return this.owner.get()
  }
  set trelvo(trelvo) {
    runInAction(() => this.owner.set(trelvo))
  }

  /**
   * Throws without a scene, and so do the methods that read it, such as getPageDimensions.
   */
  get root(): BlockId {
    const scene = this.engine.scene.get()
    if (scene === null) throw new Error('Invalid null scene detected')
    return scene
  }
  getScene(): BlockId {
    return this.root
  }
  /**
   * Undefined as long as the scene has no camera block.
   */
  get camera(): BlockId | undefined {
    return this.engine.block.findByType('camera')[0]
  }

  /** Resolves when the canvas has had a frame to take its size. */
  async waitForCanvas(): Promise<TrelvoCanvas> {
    // A canvas that is already there is returned without waiting for a frame.
    if (!this.canvas) {
      await when(() => this.canvas !== null)
      await nextFrame()
    }
    return this.canvas as TrelvoCanvas
  }

  getUndoManager(): UndoManager {
    return this.undoManager
  }
  getPageManager(): PageManager {
    return this.pageManager
  }
  getActivePageTracker(): ActivePageTracker {
    return this.activePageTracker
  }
  getUIEventEmitter(): InterfaceEvents {
    return this.uiEventEmitter
  }
  getDesignElementLifecycleEmitter(): BlockEvents {
    return this.designElementLifecycleEmitter
  }
  getHistoryStateEmitter(): HistoryEvents {
    return this.historyStateEmitter
  }
  get copyPasteActions() {
    return this.copyPasteManager
  }
  get copyPasteHandlers() {
    return this.copyPasteManager.handlers
  }

  /**
   * Listeners are kept in a set, so adding the same function twice calls it once, and one removal
   * is enough.
   */
  addErrorCallbackListener(listener: (error: Error) => void): () => void {
    this.errorCallbackListeners.add(listener)
    return () => this.errorCallbackListeners.delete(listener)
  }

  addNotificationHandler(handler: (notification: EngineNotification) => void): () => void {
    // The stream may be ended by the caller or by disposal, whichever comes first. Clearing the
    // variable turns the later call into nothing.
    let end: (() => void) | undefined = this.engine._legacyApi.notificationStream(handler)
    const endOnce = () => {
      end?.()
      end = undefined
    }
    this.disposers.push(endOnce)
    return endOnce
  }

  getAssetSource(id: string) {
    return createAssetSourceHandle(id, this.engine)
  }
  uploadAsset(...given: Parameters<Facade['uploadAsset']>) {
    // Listeners get the promise while the upload is still running, the same one that the caller
    // gets, so they can follow it from the start.
    const upload = uploadAsset(this, ...given)
    for (const listener of this.uploadListeners) listener(upload)
    return upload
  }

  getDefaultPageFormatFromAssetSource(sourceIds: readonly string[]): Promise<PageFormat | undefined> {
    return findDefaultPageFormat(this.engine, sourceIds)
  }
  initializeEmptyScene(mode: SceneMode | null = null, preset?: PageFormat['preset']): Promise<BlockId> {
    return initializeEmptyScene(this, mode, preset)
  }
  refreshAfterSceneChange(): void {
    // Done even without a scene or pages, before the early return; the steps after it need at
    // least one page.
    this.pageManager.resetPrintMarks()
    if (this.engine.scene.get() === null || this.pageManager.getPages().length === 0) return
    this.pageManager.updatePageTitles()
    this.pageManager.updateClipContentFromEngine()
    this.activePageTracker.handleSceneChange()
    // Nobody undoes what the editor writes into a scene that has just come.
    const { editor } = this.engine
    // Runs after the titles and the clipping were updated, so those changes are covered. If there
    // is something to undo or redo, the history is left alone, since a reset would cost the user
    // those steps.
    if (!editor.canUndo() && !editor.canRedo()) this.undoManager.reset()
  }
  export(options: DesignExportOptions = {}) {
    return exportDesign(this, options)
  }
  getPrintMarkExportOptions() {
    return this.pageManager.printMarkExportOptions
  }

  addPage(page?: BlockId, index?: number): BlockId {
    return addPage(this, page, index)
  }
  /**
   * Up means towards the start of the page order, hence -1. The page stays where it is when it is
   * already first.
   */
  moveSelectedPageUp(): void {
    moveSelectedPage(this, -1)
  }
  moveSelectedPageDown(): void {
    moveSelectedPage(this, 1)
  }
  movePageIdUp(page: BlockId): void {
    movePage(this, page, -1)
  }
  movePageIdDown(page: BlockId): void {
    movePage(this, page, 1)
  }
  duplicatePageHierarchy(page: BlockId): BlockId {
    return duplicatePage(this, page)
  }
  updatePageFormat({ id, preset }: PageFormat): void {
    // The unit is set before the sizes, because width and height of the preset are numbers in that
    // unit.
    this.engine.scene.setDesignUnit(preset.unit)
    this.engine.block.setString(this.root, 'scene/pageFormatId', id ?? '')
    this.setPageDimensions(preset.width, preset.height)
  }
  getPageDimensions(): { width: number; height: number } {
    const side = (name: string) => this.engine.block.getFloat(this.root, `scene/pageDimensions/${name}`)
    return { width: side('width'), height: side('height') }
  }
  /**
   * Changes the size stored in the scene and then that of its pages along with their content.
   * Without pages only the stored size changes.
   */
  setPageDimensions(width: number, height: number): void {
    const { block } = this.engine
    block.setFloat(this.root, 'scene/pageDimensions/width', width)
    block.setFloat(this.root, 'scene/pageDimensions/height', height)
    const pages = this.pageManager.getPages()
    if (pages.length > 0) block.resizeContentAware(pages, width, height)
  }

  duplicateBlocks(blocks: readonly BlockId[]): BlockId[] {
    return duplicateBlocks(this, blocks)
  }
  duplicateAndMoveDesignElement(block: BlockId): BlockId {
    return duplicateBeside(this, block)
  }
  addOffsetToDesignElement(block: BlockId, factor = 1): void {
    placeBeside(this.engine, block, factor)
  }
  /**
   * One event is emitted for the whole list, after the blocks are gone. Listeners get ids that can
   * no longer be used to ask the engine about them.
   */
  deleteBlocks(blocks: readonly BlockId[]): void {
    for (const id of blocks) this.engine.block.destroy(id)
    this.uiEventEmitter.emit('action.block.delete', { elements: blocks })
  }
  groupBlocks(blocks: readonly BlockId[]): BlockId | null {
    return groupBlocks(this, blocks)
  }
  ungroupBlocks(group: BlockId): void {
    ungroupBlocks(this, group)
  }
  selectParentOrDeselectAll(): void {
    selectParentOrDeselectAll(this)
  }

  /**
   * Looks at the first selected block only, and does nothing if neither it nor its fill plays
   * alone.
   */
  disableAllSoloPlayback(): void {
    const { block, editor } = this.engine
    const [selected] = block.findAllSelected()
    if (selected === undefined) return
    // Support is checked before the state, because not each block or fill has playback.
    const playsAlone = (id: BlockId) =>
      block.isValid(id) && block.supportsPlaybackControl(id) && block.isSoloPlaybackEnabled(id)
    // The block comes before its fill, so if both play alone just the block is stopped. A video
    // clip, for example, may play through its fill.
    const playing = [selected, ...(block.supportsFill(selected) ? [block.getFill(selected)] : [])].find(playsAlone)
    if (playing === undefined) return
    // Playback is stopped before solo mode ends.
    if (block.isPlaying(playing)) block.setPlaying(playing, false)
    block.setSoloPlaybackEnabled(playing, false)
    // Reached only if something played alone; trimming is left then, while other edit modes stay.
    if (editor.getEditMode() === 'Trim') editor.setEditMode('Transform')
  }

  setTextFrameSizingAuto(text: BlockId): void {
    sizeTextFrameByText(this, text)
  }
  setTextFrameHeightAuto(text: BlockId): void {
    fixTextFrameWidth(this, text)
  }
  setTextFrameSizingFixed(text: BlockId): void {
    fixTextFrame(this, text)
  }

  getParentPageOfDesignElement(block: BlockId): BlockId | null {
    return this.activePageTracker.getPageOfBlock(block)
  }
  async getAllDesignElements(): Promise<readonly DesignElement[]> {
    // Goes through the engine's internal interface and renames the fields to those the editor
    // uses.
    const elements = await this.engine._legacyApi.execute('ozm/scene/getAll')
    return elements.map(({ id, typeId, isSelectable }) => ({ id, type: typeId, selectable: isSelectable }))
  }
  getDesignElementFrameOrigin(id: BlockId): { x: number; y: number } {
    const { block } = this.engine
    return { x: block.getFrameX(id), y: block.getFrameY(id) }
  }
  /**
   * Width is returned as x and height as y.
   */
  getDesignElementFrameDimensions(id: BlockId): { x: number; y: number } {
    const { block } = this.engine
    return { x: block.getFrameWidth(id), y: block.getFrameHeight(id) }
  }
  requestFocus(block: BlockId): void {
    this.engineStore.requestFocus(block)
  }

  /** The engine tells only of failures after which it can't go on. */
  private listenForErrors(): () => void {
    const { _legacyApi: internal } = this.engine
    internal.setErrorCallback((native) => {
      const error = toEngineError(native)
      // Logging and listeners come before the disposal, which sends later messages to the console
      // instead of the configured logger.
      this.log(error.message, 'Error')
      // Goes over a copy, so a listener may remove itself or add others without changing this
      // round.
      for (const listener of [...this.errorCallbackListeners]) listener(error)
      this.dispose()
    }, true)
    // Puts an empty callback in place, so a late error no longer reaches this facade.
    return () => internal.setErrorCallback(() => {}, false)
  }

  /**
   * Called from the disposers after the undo manager has ended, since that one works with two of
   * these emitters.
   */
  private removeAllListeners(): void {
    this.uiEventEmitter.removeAllListeners()
    this.designElementLifecycleEmitter.removeAllListeners()
    this.historyStateEmitter.removeAllListeners()
  }
}

/**
 * Defined below the class, which works because it is read only when a facade is disposed, long
 * after the module has loaded.
 */
const logToConsole: Facade['log'] = (message, level) => {
  if (level === 'Error') console.error(message)
  else if (level === 'Warning') console.warn(message)
  else console.log(message)
}
