import { messageOf } from 'basics/words'
import { type EditorConfig, setupFacts } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { type EditorAi, removeUnfinished } from '../ai'
import { endTypingOutside } from '../canvas/hand/endTypingOutside'
import { installLockedMoveFeedback } from '../canvas/hand/lockedMove'
import { pannedContent } from '../canvas/hand/pannedContent'
import { installSpacePan } from '../canvas/hand/spacePan'
import { togglePlayback } from '../canvas/hand/togglePlayback'
import { applySetupLayout } from '../canvas/layout/setupLayout'
import { withFrozenFrame } from '../canvas/pictures/frozenFrame'
import { ShownPages } from '../canvas/shown-pages/ShownPages'
import { captureEditorView } from '../canvas/view/camera'
import { Dock } from '../docks/docks'
import { FullMode } from '../modes/FullMode'
import { loadEmojiFont } from '../resources/emojiFont'
import { type StoreResource, saveSceneWithResources } from '../resources/saveSceneWithResources'
import { hasOwnTitle, renameDesign, titleOf, writeTitle } from '../revisions/designTitle'
import { loadSceneSource, resetHistory } from '../revisions/sceneSource'
import { WorkUnderWay } from '../sessions/WorkUnderWay'
import { createBlankFirstPage, startScene } from '../setup-scenes/startScene'
import type { Setup } from '../setups/Setup'
import { setupOf } from '../setups/setupOf'
import { EditorLibraries } from '../style-libraries'
import type { EditorSaveEnvelope, ShownRevision } from '../surface/EditorSurfaceHandle'
import type { VariantsHandle } from '../variants'
import { CanvasView, warnOfView } from './CanvasView'
import { PageEditing } from './PageEditing'

const untitled = 'Untitled design'

/** How long a page may keep the person waiting for its typefaces and pictures, in milliseconds. */
const pagePatience = 5000

/** Neither a new revision nor the former one could be shown. Another editor may still be able to show the former. */
export class SceneLost extends Error {
  constructor(
    cause: unknown,
    readonly former: ShownRevision,
  ) {
    super(messageOf(cause), { cause })
  }
}

/** Stores take so many screenshots and no more. */
function checkPageCount({ store }: EditorConfig, count: number): void {
  if (store && (count === 0 || count > store.maxSlots))
    throw new Error('Saved listing has an invalid number of screenshots.')
}

/** One design tab's scene in its editor: it shows revisions of it, and gives what the person has made of them. */
export class EditorController {
  /** The stored revision on screen; nothing once the person has edited it. */
  source: ShownRevision | null = null
  /** Nothing was stored: the editor shows a page to start from that is no design yet. */
  sampleScene = false
  /** Where nothing is stored there is something to try the editor out on. */
  startsWithSample = false
  /** What happens to the scene is no edit: it is being opened, or another revision is on its way in. */
  reloading = true
  /** Shows the pages full-screen, from the one in view. */
  onPresent?: () => void
  /** Something is written beside the canvas that becomes a step of the history only later. */
  onWriting?: () => void
  /** The design may have another name than before. */
  onTitle?: () => void
  readonly setup: Setup
  readonly display: ShownPages
  readonly view: CanvasView
  readonly pageEditing = new PageEditing(this)
  readonly dock: Dock
  /** A photo is edited without a style. */
  readonly libraries: EditorLibraries | null
  /** Other versions of the design that the person may pick. */
  variants?: VariantsHandle
  /** Where the design may have it. */
  ai?: EditorAi
  readonly underWay: WorkUnderWay
  private readonly mode: FullMode
  private hasShortcuts = true
  private picturesInWork = 0
  private disposed = false
  private readonly cleanup: (() => void)[] = []

  constructor(
    readonly trelvo: TrelvoEditorSDK,
    public config: EditorConfig,
  ) {
    const { engine } = trelvo
    const { kind } = setupFacts[config.setup]
    const setup = setupOf(config)
    this.setup = setup
    this.display = new ShownPages(engine, setup)
    this.view = new CanvasView(engine, setup, this.display)
    this.mode = new FullMode(this)
    this.underWay = new WorkUnderWay(engine)
    this.registerCleanup(trelvo.onUpload((upload) => this.underWay.add('uploading', upload)))
    this.dock = new Dock(trelvo, setup)
    this.libraries = kind === 'photo' ? null : new EditorLibraries(trelvo, this.dock)
    window.addEventListener('online', this.readMissingFiles)
    // Whoever saves a file to their own disk wants the design whole, too.
    for (const id of ['saveScene', 'exportScene']) {
      const write = trelvo.actions.get(id)
      if (write) trelvo.actions.register(id, (...given) => this.whileStoring(async () => write(...given)))
    }
    this.registerCleanup(
      installSpacePan(
        trelvo,
        () => pannedContent(engine, setup, this.pages()),
        () => kind === 'film' && togglePlayback(engine),
      ),
    )
    const endWatching = setup.scene.watch?.(this)
    if (endWatching) this.registerCleanup(endWatching)
    this.registerCleanup(endTypingOutside(engine))
    this.registerCleanup(installLockedMoveFeedback(trelvo, () => this.config.mode === 'customize'))
    this.registerCleanup(() => {
      this.underWay.dispose()
      window.removeEventListener('online', this.readMissingFiles)
      this.view.dispose()
      this.libraries?.dispose()
    })
  }

  get engine(): TrelvoEngine {
    return this.trelvo.engine
  }

  /** To be run once, when the editor goes. */
  registerCleanup(end: () => void): void {
    this.cleanup.push(end)
  }

  /** Those that the person works on, in their order. */
  pages(): readonly BlockId[] {
    const { engine, setup } = this
    if (engine.scene.get() === null) return []
    return setup.scene.pages?.(engine) ?? engine.scene.getPages()
  }

  /** The one that the person looks at. */
  shownPage(): BlockId | undefined {
    const { scene } = this.engine
    return scene.get() === null ? undefined : (scene.getCurrentPage() ?? this.pages()[0])
  }

  /** Of the page that the person looks at, among all that the scene has; −1 when there is none. */
  pageIndex(): number {
    const page = this.shownPage()
    return page === undefined ? -1 : this.engine.scene.getPages().indexOf(page)
  }

  /** The first scene of this editor. Where nothing is stored yet it is an empty page. */
  async open(revision: ShownRevision): Promise<void> {
    const { engine } = this
    // The first picture takes the longest by far, and is made only once when the page has its typefaces by then.
    engine._isDrawing = false
    try {
      await this.show(revision, () => this.view.fit())
    } finally {
      engine._isDrawing = true
    }
    if (!this.sampleScene) this.source = revision
  }

  /** Shows another revision in place. When it can't be shown, the former one returns and the failure goes on. */
  load(revision: ShownRevision): Promise<void> {
    return withFrozenFrame(this.engine, async () => {
      const { engine, sampleScene } = this
      const { shows, hidesOtherPages, scene } = this.setup
      const former = sampleScene ? {} : (this.source ?? { scene: await this.readScene() })
      // Of pages that are seen together, none is looked at before the others.
      const focus = shows === 'page' ? this.shownPage() : undefined
      const lookAgain = captureEditorView(engine, focus)
      const title = titleOf(engine) || untitled
      const replaceBy = async (next: ShownRevision, isNew: boolean) => {
        this.release()
        this.display.forget()
        await this.show(next, async () => {
          if (isNew) checkPageCount(this.config, this.pages().length)
          if (!isNew || !hasOwnTitle(engine)) writeTitle(engine, title)
          if (sampleScene) return this.fitLoaded()
          const page = lookAgain()
          // A page that is seen alone stands in the middle, and not where it lies among the others.
          if (hidesOtherPages || scene.backdropOf) await this.fitLoaded(page)
          else if (page !== undefined) this.display.lookAt(page)
        })
      }
      try {
        await replaceBy(revision, true)
        this.source = revision
      } catch (error) {
        // The design may have got its name since that revision was stored.
        await replaceBy(former, false).catch(() => {
          throw new SceneLost(error, former)
        })
        throw error
      }
    })
  }

  /** Pages, the selection or the history have changed. Undoing also brings back what was shown at that time. */
  readonly followPages = (): void => {
    if (this.reloading) return
    const wasHidden = this.display.refresh()
    this.view.followPages(wasHidden).catch(warnOfView)
  }

  /** The host knows the design by another name. */
  setTitle(title: string): void {
    renameDesign(this.engine, title)
    this.onTitle?.()
  }

  /** The person gives it another name, which they can undo. */
  rename(title: string): void {
    writeTitle(this.engine, title)
    this.engine.editor.addUndoStep()
    this.onTitle?.()
  }

  async setFirstPageOnly(firstPageOnly: boolean): Promise<void> {
    const { display } = this
    if (display.firstPageOnly === firstPageOnly) return
    display.firstPageOnly = firstPageOnly
    display.refresh()
    await this.fitLoaded()
  }

  setShowOutsidePage(showOutsidePage: boolean): void {
    this.display.showOutsidePage = showOutsidePage
    this.display.refresh()
  }

  /** There is but one mode, whatever is asked for. */
  applyMode(): void {
    this.mode.apply(this.hasShortcuts)
    this.ai?.apply()
  }

  setShortcuts(enabled: boolean): void {
    this.hasShortcuts = enabled
    this.trelvo.feature.set('zv.zelvan.keyboard.shortcuts', enabled)
  }

  /** The agent's stage covers the canvas for a while, and the person finds the design as they left it. */
  cover(isCovered: boolean): void {
    if (!isCovered || !this.sampleScene) this.view.cover(isCovered)
  }

  /** The scene as it is to be stored. */
  async save(persist?: StoreResource): Promise<EditorSaveEnvelope> {
    const scene = await this.readScene(persist)
    const title = titleOf(this.engine)
    // There is but one mode, whatever an older design asks for.
    const config = { ...this.config, mode: 'full' as const }
    return { format: 'brisel-playground', version: 1, ...(title && { title }), config, scene }
  }

  async archive(): Promise<Uint8Array> {
    const { block, scene } = this.engine
    await block.forceLoadResources(block.findAll())
    const archive = await this.whileStoring(() => scene.saveToArchive())
    return new Uint8Array(await archive.arrayBuffer())
  }

  /** Pages are being drawn for pictures, which is no edit. */
  get renderingThumbnail(): boolean {
    return this.picturesInWork > 0
  }

  /** Several pictures may be drawn at once. */
  readonly noteRendering = (isDrawing: boolean): void => {
    this.picturesInWork += isDrawing ? 1 : -1
  }

  /** The person lets go of everything: the agent goes on, or another scene comes. */
  release(): void {
    const { block, editor } = this.engine
    for (const selected of block.findAllSelected()) block.setSelected(selected, false)
    editor.setEditMode('Transform')
  }

  dispose(): void {
    if (this.disposed) return
    this.disposed = true
    for (const end of this.cleanup) end()
    this.trelvo.dispose()
  }

  /** Typefaces and pictures that could not be read while the connection was gone. */
  private readonly readMissingFiles = (): void => {
    const { block } = this.engine
    block.forceLoadResources(block.findAll()).catch(() => {})
  }

  /** Loads a revision, and lets nobody undo what was before it. */
  private async show(revision: ShownRevision, prepare: () => Promise<void>): Promise<void> {
    const { scene, editor } = this.engine
    const isStored = await loadSceneSource(scene, revision)
    if (isStored) removeUnfinished(this.engine)
    else await this.startScene()
    await loadEmojiFont(editor)
    applySetupLayout(this.engine, this.setup, this.pages())
    this.setup.scene.refresh?.(this.engine, this.pages())
    this.applyMode()
    await prepare()
    if (!hasOwnTitle(this.engine)) writeTitle(this.engine, titleOf(this.engine) || untitled)
    this.view.stayAtPage()
    this.display.refresh()
    resetHistory(editor)
    this.sampleScene = !isStored
    await this.shownPageIsWhole()
  }

  /** A page is seen with its typefaces and pictures, unless they take long. */
  private async shownPageIsWhole(): Promise<void> {
    const { block } = this.engine
    const page = this.shownPage()
    if (page === undefined) return
    const patience = new Promise((resolve) => setTimeout(resolve, pagePatience))
    await Promise.race([block.forceLoadResources([page]).catch(() => {}), patience])
  }

  private async fitLoaded(page?: BlockId): Promise<void> {
    await this.view.fit(page).catch(warnOfView)
  }

  private readScene(persist?: StoreResource): Promise<string> {
    return saveSceneWithResources(this.engine, persist, (read) => this.whileStoring(read))
  }

  /** Lets the design be written down as it is, and not as it is shown. */
  private whileStoring<Result>(write: () => Promise<Result>): Promise<Result> {
    this.setup.scene.beforeStoring?.(this.engine)
    return this.display.around(write)
  }

  private async startScene(): Promise<void> {
    const { engine, config, setup, pageEditing, startsWithSample } = this
    if (setup.firstScene) return void (await setup.firstScene(engine))
    startScene(engine, config)
    if (startsWithSample) setup.buildSample(engine, config, (size) => pageEditing.add(size))
    else createBlankFirstPage(engine, config)
  }
}
