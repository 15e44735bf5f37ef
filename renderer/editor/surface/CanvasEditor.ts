import type { EditorConfig } from 'configurations'
import { TrelvoEngine } from 'editor-kit'
import type { ExportFacts } from 'renderer/bridge'
import { exportBlockFrozen, withFrozenFrame } from '../canvas/frozenFrame'
import { previewOptions } from '../canvas/pictureSizes'
import type { EditorSaveEnvelope, ShownRevision } from '../EditorSurface'
import { loadEmojiFont } from '../resources/emojiFont'
import { guardEmptyCanvasDraws } from '../resources/guardEmptyCanvasDraws'
import { bytesToDataUrl } from '../resources/resourceToDataUrl'
import { type StoreResource, saveSceneWithResources } from '../resources/saveSceneWithResources'
import { workspaceResourcesPlugin } from '../resources/workspaceResources'
import { loadSceneSource, resetHistory } from '../revisions/sceneSource'

const thumbnailSide = 480
const titleKey = 'brisel.documentTitle'
const pagePadding = { left: 60, top: 45, right: 60, bottom: 95 }

/** The engine on a canvas with one design's scene, to be edited by hand. */
export class CanvasEditor {
  /** Nothing was stored: the editor shows an empty page that is no design yet. */
  startsEmpty = false
  /** The stored revision on screen; nothing once the person has edited it. */
  source: ShownRevision | null = null
  /** A revision is on its way in. */
  reloading = false
  renderingThumbnail = false

  private constructor(
    readonly engine: TrelvoEngine,
    private readonly config: EditorConfig,
  ) {}

  static async open(
    host: HTMLElement,
    revision: ShownRevision,
    config: EditorConfig,
    designId: string | undefined,
  ): Promise<CanvasEditor> {
    guardEmptyCanvasDraws()
    const engine = await TrelvoEngine.init({ baseURL: './assets/' })
    try {
      if (engine.element) host.append(engine.element)
      workspaceResourcesPlugin(designId).initialize({ engine })
      const editor = new CanvasEditor(engine, config)
      editor.startsEmpty = !(await loadSceneSource(engine.scene, revision))
      if (editor.startsEmpty) editor.showEmptyPage()
      else editor.source = revision
      await loadEmojiFont(engine.editor)
      resetHistory(engine.editor)
      return editor
    } catch (error) {
      engine.dispose()
      throw error
    }
  }

  /** Shows another revision in place. When it can't be shown, the former one returns and the failure goes on. */
  load(revision: ShownRevision): Promise<void> {
    return withFrozenFrame(this.engine, async () => {
      const title = this.title
      const former = this.source ?? (this.startsEmpty ? null : { scene: (await this.save()).scene })
      try {
        await this.show(revision)
        if (!this.title && title) this.title = title
        this.source = revision
        this.startsEmpty = false
      } catch (error) {
        if (former) await this.show(former)
        throw error
      }
      resetHistory(this.engine.editor)
    })
  }

  async save(store?: StoreResource): Promise<EditorSaveEnvelope> {
    if (this.startsEmpty) throw new Error('The editor shows no stored design yet.')
    const scene = await saveSceneWithResources(this.engine, store)
    const { title, config } = this
    return { format: 'brisel-playground', version: 1, ...(title && { title }), config, scene }
  }

  async archive(): Promise<Uint8Array> {
    const archive = await this.engine.scene.saveToArchive()
    return new Uint8Array(await archive.arrayBuffer())
  }

  async thumbnail(): Promise<string> {
    const { block } = this.engine
    const [page] = this.pages
    const options = page === undefined ? null : previewOptions(block, page, thumbnailSide)
    if (!options) throw new Error('There is no page to preview.')
    this.renderingThumbnail = true
    try {
      const picture = await exportBlockFrozen(this.engine, page, options)
      return bytesToDataUrl(new Uint8Array(await picture.arrayBuffer()), 'image/png')
    } finally {
      this.renderingThumbnail = false
    }
  }

  get pages(): readonly number[] {
    return this.engine.scene.get() === null ? [] : this.engine.scene.getPages()
  }

  get pageIndex(): number {
    return this.pages.indexOf(this.engine.scene.getCurrentPage() ?? this.pages[0])
  }

  get exportFacts(): ExportFacts {
    const { block, scene } = this.engine
    const sizes = this.pages.map((page) => ({ width: block.getWidth(page), height: block.getHeight(page) }))
    const index = Math.max(0, this.pageIndex)
    const isVideo = scene.getMode() === 'Video'
    return {
      pageCount: sizes.length,
      sizeCount: new Set(sizes.map(({ width, height }) => `${width}×${height}`)).size,
      mediaType: isVideo ? 'video' : 'image',
      ...(sizes[index] ?? { width: 0, height: 0 }),
      ...(isVideo && sizes[index] && { seconds: block.getDuration(this.pages[index]) }),
    }
  }

  get title(): string {
    const { block, scene } = this.engine
    const id = scene.get()
    if (id === null) return ''
    return block.hasMetadata(id, titleKey) ? block.getMetadata(id, titleKey) : block.getName(id)
  }

  set title(title: string) {
    const { block, scene, editor } = this.engine
    const id = scene.get()
    const text = title.trim()
    if (id === null || !text || text === this.title) return
    block.setMetadata(id, titleKey, text)
    block.setName(id, text)
    // Naming an unedited design must not make it look edited.
    if (editor.canUndo()) editor.addUndoStep()
    else resetHistory(editor)
  }

  /** Brings the page that is worked on, or the first one, into view. */
  async fit(): Promise<void> {
    const page = this.pages[Math.max(0, this.pageIndex)]
    if (page !== undefined) await this.engine.scene.zoomToBlock(page, { padding: pagePadding })
  }

  /** The person lets go of everything: the agent goes on. */
  release(): void {
    const { block, editor } = this.engine
    for (const selected of block.findAllSelected()) block.setSelected(selected, false)
    editor.setEditMode('Transform')
  }

  dispose(): void {
    this.engine.dispose()
  }

  private async show(revision: ShownRevision): Promise<void> {
    const { scene, editor } = this.engine
    this.release()
    await loadSceneSource(scene, revision)
    await loadEmojiFont(editor)
    await this.fit()
  }

  private showEmptyPage(): void {
    const { block, scene } = this.engine
    const page = block.create('page')
    block.appendChild(scene.create(), page)
    block.setWidth(page, this.config.page.width)
    block.setHeight(page, this.config.page.height)
  }
}
