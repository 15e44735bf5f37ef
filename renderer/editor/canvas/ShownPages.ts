import type { SetupId } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { FirstPageDisplay } from './FirstPageDisplay'
import { PageClip } from './PageClip'
import { setupViews } from './setupViews'

/** What the canvas shows of a design's pages, without the design knowing of it. */
export class ShownPages {
  firstPageOnly = false
  showOutsidePage = false
  private readonly firstPage: FirstPageDisplay
  private readonly clip: PageClip

  constructor(
    private readonly engine: Pick<TrelvoEngine, 'block' | 'scene'>,
    private readonly setup: SetupId,
  ) {
    this.firstPage = new FirstPageDisplay(engine.block)
    this.clip = new PageClip(engine.block)
  }

  /** To be called whenever pages, selection or history have changed: undoing brings back what was shown then. */
  refresh(): void {
    const { engine, firstPageOnly, showOutsidePage } = this
    if (engine.scene.get() === null) return
    const pages = engine.scene.getPages()
    if (firstPageOnly) this.firstPage.hide(pages)
    else this.firstPage.reveal()
    if (setupViews[this.setup].clipsOutsidePage) this.clip.apply(pages, !showOutsidePage, this.pagesInWork())
  }

  /** Tells whether the same pages are shown in the same sizes. */
  measure(): readonly unknown[] {
    const { block, scene } = this.engine
    const pages = scene.get() === null ? [] : scene.getPages()
    return [this.firstPageOnly, ...pages.map((page) => [block.getWidth(page), block.getHeight(page)])]
  }

  /** Another scene comes. */
  forget(): void {
    this.firstPage.forget()
    this.clip.forget()
  }

  /** Lets the design be read as it is. */
  around<Result>(read: () => Promise<Result>): Promise<Result> {
    return this.clip.around(() => this.firstPage.around(read))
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
