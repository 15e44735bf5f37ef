import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { invoke } from 'renderer/bridge'
import { exportBlockFrozen } from '../../canvas/pictures/frozenFrame'
import { bytesToDataUrl } from '../../resources/resourceToDataUrl'
import type { PreviewedEditor } from '../PreviewedEditor'
import { pageContentKey } from './pageContentKey'
import { isPageReady, waitForPageResources } from './pageResources'

export type PicturedEditor = Pick<PreviewedEditor, 'engine' | 'noteRendering'>

type ExportOptions = NonNullable<Parameters<TrelvoEngine['block']['export']>[1]>

export interface WantedThumbnails {
  readonly pages: readonly BlockId[]
  /** The design that keeps the pictures; none for one that is not stored. */
  readonly designId?: string
  readonly tabId?: string
  /** Says at which size and for which view the pictures are made. */
  readonly variant: string
  /** Nothing for a page that can't have a picture. */
  options(page: BlockId): ExportOptions | null
  readonly enabled: boolean
}

interface Thumbnail {
  /** Missing when the page has changed while it was drawn. */
  readonly key?: string
  readonly url: string
  /** Everything that the page shows was there. */
  readonly complete: boolean
}

const editPause = 180
const mostRepeats = 2

/** Keeps a picture of each page, as the page looks now. Pictures that the host has already are not drawn again. */
export class PageThumbnails {
  private thumbnails: ReadonlyMap<BlockId, Thumbnail> = new Map()
  /** The pages in their order, when there were any last. */
  private places: readonly BlockId[] = []
  private timer: ReturnType<typeof setTimeout> | undefined
  private latest = { cancelled: false }
  private hasStarted = false
  private isDisposed = false
  private isRunning = false
  /** Something has changed during a run. */
  private again = false
  private repeats = 0
  private readonly endings: readonly (() => void)[]

  constructor(
    private readonly controller: PicturedEditor,
    private readonly wanted: () => WantedThumbnails,
    private readonly onChange: (urls: ReadonlyMap<BlockId, string>) => void,
  ) {
    const { editor, block } = controller.engine
    this.endings = [
      editor.onHistoryUpdatedWithKind((kind) => {
        if (kind !== 'Updated') return
        if (!this.isRunning) this.repeats = 0
        this.lookAgain()
      }),
      block.onStateChanged([], () => {
        if ([...this.thumbnails.values()].some(({ complete }) => !complete)) this.lookAgain()
      }),
    ]
  }

  /** Other pages or pictures are wanted. What runs for the former ones ends. */
  readonly renew = (): void => {
    this.cancel()
    if (this.isDisposed) return
    this.takePlaces()
    if (!this.wanted().enabled) return
    const run = { cancelled: false }
    this.latest = run
    this.timer = setTimeout(() => this.run(run), this.hasStarted ? editPause : 0)
    this.hasStarted = true
  }

  dispose(): void {
    this.isDisposed = true
    this.cancel()
    for (const end of this.endings) end()
  }

  private cancel(): void {
    clearTimeout(this.timer)
    this.latest.cancelled = true
  }

  /** Another revision has pages of its own. Until they are drawn, each looks like the one that stood in its place. */
  private takePlaces(): void {
    const { pages } = this.wanted()
    // While a revision comes in, there are none.
    if (pages.length === 0) return
    const former = this.places
    this.places = pages
    const taken = pages.flatMap((page, place) => {
      const before = former[place]
      const picture =
        before !== undefined && !this.controller.engine.block.isValid(before) && this.thumbnails.get(before)
      return picture && !this.thumbnails.has(page) ? [[page, { url: picture.url, complete: false }] as const] : []
    })
    if (taken.length > 0) this.show([...this.thumbnails, ...taken])
  }

  private lookAgain(): void {
    if (this.isRunning) this.again = true
    else this.renew()
  }

  private async run(run: { readonly cancelled: boolean }): Promise<void> {
    if (this.isRunning) return
    this.isRunning = true
    this.again = false
    try {
      await this.complete(() => run.cancelled)
    } catch (error) {
      console.warn('[brisel] pictures of pages were not made', error)
    }
    this.isRunning = false
    // A page that changes all the time is drawn again when it next changes in peace.
    if (run !== this.latest || (this.again && this.repeats++ < mostRepeats)) this.renew()
  }

  private async complete(isCancelled: () => boolean): Promise<void> {
    const { engine } = this.controller
    const { pages, designId, tabId, variant } = this.wanted()
    const keyOf = (page: BlockId) => pageContentKey(engine, page, variant).catch(() => undefined)
    const keys = new Map(await Promise.all(pages.map(async (page) => [page, await keyOf(page)] as const)))
    if (isCancelled()) return
    const keep = distinct([...keys.values()])
    const work = pages.filter((page) => {
      const known = this.thumbnails.get(page)
      return !known?.key || known.key !== keys.get(page) || (!known.complete && isPageReady(engine, page))
    })
    const asked = distinct(work.map((page) => keys.get(page)))
    const kept: Readonly<Record<string, string>> =
      designId && asked.length > 0
        ? await invoke('pageThumbnails', { id: designId, tabId, keys: asked }).catch(() => ({}))
        : {}
    if (isCancelled()) return
    const keptOf = (page: BlockId) => kept[keys.get(page) ?? '']
    this.show(
      pages.flatMap((page) => {
        const url = keptOf(page)
        const thumbnail = url ? { key: keys.get(page), url, complete: true } : this.thumbnails.get(page)
        return thumbnail ? [[page, thumbnail]] : []
      }),
    )
    const missing = work.filter((page) => !keptOf(page))
    const ready = missing.filter((page) => isPageReady(engine, page))
    for (const page of [...ready, ...missing.filter((page) => !ready.includes(page))]) {
      const key = keys.get(page)
      const thumbnail = await this.draw(page, key, isCancelled)
      if (isCancelled()) return
      if (!thumbnail) continue
      this.show([...this.thumbnails, [page, thumbnail]])
      if (key && !thumbnail.key) this.again = true
      if (thumbnail.key && designId && thumbnail.complete)
        invoke('storePageThumbnail', { id: designId, tabId, key: thumbnail.key, image: thumbnail.url, keep }).catch(
          () => {},
        )
    }
  }

  private async draw(
    page: BlockId,
    key: string | undefined,
    isCancelled: () => boolean,
  ): Promise<Thumbnail | undefined> {
    const { engine, noteRendering } = this.controller
    const { options, variant } = this.wanted()
    const exportOptions = options(page)
    if (!exportOptions) return undefined
    try {
      const wasReady = await waitForPageResources(engine, page, undefined, isCancelled)
      if (isCancelled()) return undefined
      const freeze = page !== engine.scene.getCurrentPage()
      const picture = await new Promise<Blob>((onPicture, fail) => {
        exportBlockFrozen(engine, page, exportOptions, { freeze, during: noteRendering, onPicture }).catch(fail)
      })
      const url = bytesToDataUrl(new Uint8Array(await picture.arrayBuffer()), picture.type)
      const newKey = await pageContentKey(engine, page, variant)
      return { key: newKey === key ? key : undefined, url, complete: wasReady && isPageReady(engine, page) }
    } catch {
      return undefined
    }
  }

  private show(thumbnails: Iterable<readonly [BlockId, Thumbnail]>): void {
    this.thumbnails = new Map(thumbnails)
    this.onChange(new Map([...this.thumbnails].map(([page, { url }]) => [page, url])))
  }
}

const distinct = (keys: readonly (string | undefined)[]): string[] => [
  ...new Set(keys.filter((key) => key !== undefined)),
]
