import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { Setup } from '../../setups/Setup'
import { HiddenBlocks } from './HiddenBlocks'
import { PageClip } from './PageClip'

/** What the canvas shows of a design's pages, without the design knowing of it. */
export class ShownPages {
  firstPageOnly = false
  showOutsidePage = false
  private readonly hidden: HiddenBlocks
  private readonly clip: PageClip
  /** The place of the page that was looked at last. Another revision is looked at from the same side. */
  private slot = 0

  constructor(
    private readonly engine: TrelvoEngine,
    private readonly setup: Setup,
  ) {
    this.hidden = new HiddenBlocks(engine.block)
    this.clip = new PageClip(engine.block)
  }

  /**
   * To be called whenever pages, selection or history have changed: undoing brings back what was shown then. True when it had
   * hidden the page that the person looks at.
   */
  refresh(): boolean {
    const { engine, showOutsidePage } = this
    if (engine.scene.get() === null) return false
    const pages = engine.scene.getPages()
    const { pageInWork } = this
    if (pageInWork !== undefined) this.slot = pages.indexOf(pageInWork)
    const shown = pages[this.slot]
    const wasHidden = shown !== undefined && !engine.block.isVisible(shown)
    this.hidden.hide(this.pagesOutOfSight(pages))
    if (this.setup.clipsOutsidePage) this.clip.apply(pages, !showOutsidePage, this.pagesInWork())
    return wasHidden && engine.block.isVisible(shown)
  }

  /** The first that is selected, or holds what is. */
  get pageInWork(): BlockId | undefined {
    const { block, scene } = this.engine
    const inWork = this.pagesInWork()
    return scene.getPages().find((page) => inWork.has(page) || block.isSelected(page))
  }

  /** Of pages that lie on one another only this one is seen, and no other is heard. */
  lookAt(page: BlockId): void {
    this.slot = Math.max(0, this.engine.scene.getPages().indexOf(page))
    this.halt(page)
    this.refresh()
  }

  /** Ends what plays, but for this page. */
  halt(except?: BlockId): void {
    const { block, scene } = this.engine
    if (scene.get() === null) return
    for (const page of scene.getPages()) if (page !== except && block.isPlaying(page)) block.setPlaying(page, false)
  }

  /** Tells whether the same pages are shown in the same sizes. */
  measure(): readonly unknown[] {
    const { block, scene } = this.engine
    const pages = scene.get() === null ? [] : scene.getPages()
    return [this.firstPageOnly, ...pages.map((page) => [block.getWidth(page), block.getHeight(page)])]
  }

  /** Another scene comes. */
  forget(): void {
    this.hidden.forget()
    this.clip.forget()
  }

  /** Lets the design be read as it is. */
  around<Result>(read: () => Promise<Result>): Promise<Result> {
    return this.clip.around(() => this.hidden.around(read))
  }

  private pagesOutOfSight(pages: readonly BlockId[]): readonly BlockId[] {
    const { engine, setup, firstPageOnly, slot } = this
    if (firstPageOnly) return pages.slice(1)
    const { backdropOf } = setup.scene
    if (!backdropOf && !setup.hidesOtherPages) return []
    const shown = pages[slot] ?? pages[0]
    return pages.flatMap((page, index) => (page === shown ? [] : [page, backdropOf?.(engine, index) ?? page]))
  }

  /** Whoever moves something over the edge of its page sees it whole. */
  private pagesInWork(): ReadonlySet<BlockId> {
    const { block } = this.engine
    const around = new Set<BlockId>()
    for (const selected of block.findAllSelected())
      for (let id = block.getParent(selected); id !== null; id = block.getParent(id)) around.add(id)
    return around
  }
}
