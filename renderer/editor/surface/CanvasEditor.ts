import { type EditorConfig, type ThemeName, themeColors } from 'configurations'
import { prepareEngine, TrelvoEngine } from 'editor-kit'
import { attachKeyboard } from 'editor-kit/ui'
import type { ExportFacts } from 'renderer/bridge'
import { captureEditorView } from '../canvas/camera'
import { exportBlockFrozen, withFrozenFrame } from '../canvas/frozenFrame'
import { previewOptions } from '../canvas/pictureSizes'
import { type PageDisplay, ShownPages } from '../canvas/ShownPages'
import type { ShownRevision } from '../EditorSurface'
import { fetchEmojiFont, loadEmojiFont } from '../resources/emojiFont'
import { guardEmptyCanvasDraws } from '../resources/guardEmptyCanvasDraws'
import { bytesToDataUrl } from '../resources/resourceToDataUrl'
import { type StoreResource, saveSceneWithResources } from '../resources/saveSceneWithResources'
import { workspaceResourcesPlugin } from '../resources/workspaceResources'
import { hasOwnTitle, titleOf, writeTitle } from '../revisions/designTitle'
import { loadSceneSource, resetHistory } from '../revisions/sceneSource'
import { CanvasView } from './CanvasView'

const thumbnailSide = 480
/** Milliseconds. */
const pagePatience = 1000

/** Neither a new revision nor the former one could be shown. Another editor may still be able to show the former. */
export class SceneLost extends Error {
  constructor(
    cause: unknown,
    readonly former: ShownRevision,
  ) {
    super(cause instanceof Error ? cause.message : String(cause), { cause })
  }
}

const engineOptions = { baseURL: './assets/' }

/** Lets come what every editor needs. An editor that misses something asks for it again, and says what fails. */
export function prepareEditor(): void {
  for (const coming of [prepareEngine(engineOptions), fetchEmojiFont()]) coming.catch(() => {})
}

interface OpenedDesign {
  /** Whose files the scene may use. */
  readonly id: string | undefined
  readonly config: EditorConfig
  readonly theme: ThemeName
  readonly shown: PageDisplay
}

/** The engine on a canvas with one design's scene, to be edited by hand. */
export class CanvasEditor {
  /** The stored revision on screen; nothing once the person has edited it. */
  source: ShownRevision | null = null
  /** What happens to the scene is no edit: it is being opened, or another revision is on its way in. */
  reloading = true
  readonly pages: ShownPages
  readonly view: CanvasView
  private picturesInWork = 0
  /** Nothing was stored: the editor shows an empty page that is no design yet. */
  private startsEmpty = false

  private constructor(
    readonly engine: TrelvoEngine,
    private readonly config: EditorConfig,
  ) {
    this.pages = new ShownPages(engine, config.setup)
    this.view = new CanvasView(engine, config.setup, this.pages)
    window.addEventListener('online', this.readMissingFiles)
  }

  static async open(host: HTMLElement, revision: ShownRevision, design: OpenedDesign): Promise<CanvasEditor> {
    guardEmptyCanvasDraws()
    prepareEditor()
    const engine = await TrelvoEngine.init(engineOptions)
    const editor = new CanvasEditor(engine, design.config)
    try {
      editor.setTheme(design.theme)
      editor.pages.shown = design.shown
      if (engine.element) host.append(engine.element)
      attachKeyboard(engine, host)
      await engine.addPlugin(workspaceResourcesPlugin(design.id))
      await editor.show(revision, () => editor.view.fit())
      if (!editor.startsEmpty) editor.source = revision
      return editor
    } catch (error) {
      editor.dispose()
      throw error
    }
  }

  /** Shows another revision in place. When it can't be shown, the former one returns and the failure goes on. */
  load(revision: ShownRevision): Promise<void> {
    return withFrozenFrame(this.engine, async () => {
      const { engine } = this
      const former = this.startsEmpty ? {} : (this.source ?? { scene: await this.readScene() })
      const lookAgain = this.startsEmpty ? () => this.fitLoaded() : captureEditorView(engine)
      const title = titleOf(engine) || 'Untitled design'
      const replaceBy = async (next: ShownRevision, mayRename: boolean) => {
        this.release()
        this.pages.forget()
        await this.show(next, async () => {
          if (!mayRename || !hasOwnTitle(engine)) writeTitle(engine, title)
          await lookAgain()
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

  /** Lays the pages on the ground that the window has. */
  setTheme(theme: ThemeName): void {
    this.engine.editor.setSetting('clearColor', groundOf(theme))
  }

  async showPages(shown: PageDisplay): Promise<void> {
    const former = this.pages.shown
    this.pages.shown = shown
    this.pages.refresh()
    if (shown.firstPageOnly !== former.firstPageOnly) await this.fitLoaded()
  }

  /** The scene as it is to be stored, with its name. */
  async save(store?: StoreResource): Promise<{ readonly scene: string; readonly title: string }> {
    this.needDesign()
    return { scene: await this.readScene(store), title: titleOf(this.engine) }
  }

  async archive(): Promise<Uint8Array> {
    this.needDesign()
    const { block, scene } = this.engine
    await block.forceLoadResources(block.findAll())
    const archive = await this.pages.around(() => scene.saveToArchive())
    return new Uint8Array(await archive.arrayBuffer())
  }

  async thumbnail(): Promise<string> {
    const { block, scene } = this.engine
    const page = scene.get() === null ? undefined : scene.getPages()[0]
    const options = page === undefined ? null : previewOptions(block, page, thumbnailSide)
    if (page === undefined || !options) throw new Error('There is no page to preview.')
    const picture = await exportBlockFrozen(this.engine, page, options, {
      during: (isDrawing) => {
        this.picturesInWork += isDrawing ? 1 : -1
      },
    })
    return bytesToDataUrl(new Uint8Array(await picture.arrayBuffer()), 'image/png')
  }

  get renderingThumbnail(): boolean {
    return this.picturesInWork > 0
  }

  /** Among all pages; −1 when there is none. */
  get pageIndex(): number {
    const { scene } = this.engine
    const pages = scene.get() === null ? [] : scene.getPages()
    return pages.indexOf(scene.getCurrentPage() ?? pages[0])
  }

  get exportFacts(): ExportFacts {
    const { block, scene } = this.engine
    const pages = scene.get() === null ? [] : scene.getPages()
    const sizes = pages.map((page) => ({ width: block.getWidth(page), height: block.getHeight(page) }))
    const isVideo = pages.length > 0 && scene.getMode() === 'Video'
    const index = Math.max(0, this.pageIndex)
    return {
      pageCount: pages.length,
      sizeCount: new Set(sizes.map(({ width, height }) => `${width}×${height}`)).size,
      mediaType: isVideo ? 'video' : 'image',
      ...sizes[index],
      ...(isVideo && { seconds: block.getDuration(pages[index]) }),
    }
  }

  /** The person lets go of everything: the agent goes on, or another scene comes. */
  release(): void {
    const { block, editor } = this.engine
    for (const selected of block.findAllSelected()) block.setSelected(selected, false)
    editor.setEditMode('Transform')
  }

  dispose(): void {
    window.removeEventListener('online', this.readMissingFiles)
    this.view.dispose()
    this.engine.dispose()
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
    if (!isStored) this.makeEmptyPage()
    await loadEmojiFont(editor)
    await prepare()
    this.view.stayAtPage()
    this.pages.refresh()
    resetHistory(editor)
    this.startsEmpty = !isStored
    await this.shownPageIsWhole()
  }

  /** A page is seen with its typefaces and pictures, unless they take long. */
  private async shownPageIsWhole(): Promise<void> {
    const { block, scene } = this.engine
    const page = scene.getCurrentPage()
    if (page === null) return
    const patience = new Promise((resolve) => setTimeout(resolve, pagePatience))
    await Promise.race([block.forceLoadResources([page]).catch(() => {}), patience])
  }

  private async fitLoaded(): Promise<void> {
    await this.view.fit().catch((error) => console.warn('[brisel] the loaded revision was not fitted', error))
  }

  private readScene(store?: StoreResource): Promise<string> {
    return this.pages.around(() => saveSceneWithResources(this.engine, store))
  }

  private needDesign(): void {
    if (this.startsEmpty) throw new Error('The editor shows no stored design yet.')
  }

  private makeEmptyPage(): void {
    const { block, scene } = this.engine
    const { width, height } = this.config.page
    const page = block.create('page')
    block.appendChild(scene.create(), page)
    block.setSize(page, width, height)
  }
}

function groundOf(theme: ThemeName) {
  const hex = themeColors(theme).base
  const [r, g, b] = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
  return { r, g, b, a: 1 }
}
