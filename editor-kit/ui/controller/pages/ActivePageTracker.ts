import { tryOrUndefined } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { pageOf } from 'editor-kit/ui/design-rules'
import type { ActivePageTracker as ActivePageTrackerFace } from 'editor-kit/ui/editor-context'
import { action, makeObservable, observable } from 'mobx'

/** The page that the person works on: that of the selection, else the one in view. */
export class ActivePageTracker implements ActivePageTrackerFace {
  activePage: BlockId | null = null

  constructor(
    private readonly engine: Pick<TrelvoEngine, 'block'>,
    private readonly getViewportPage: () => BlockId | undefined,
  ) {
    makeObservable(this, {
      activePage: observable,
      setActivePage: action,
      handleSelectionChange: action,
      handleSceneChange: action,
      handleBlockDestroyed: action,
    })
  }

  setActivePage(page: BlockId | null): void {
    this.activePage = page
  }

  /** Nothing for blocks outside pages, and for those that are gone. */
  getPageOfBlock(id: BlockId): BlockId | null {
    return tryOrUndefined(() => pageOf(this.engine, id)) ?? null
  }

  /** What is selected outside of pages leaves the person on theirs. */
  handleSelectionChange(): void {
    const [selected] = this.engine.block.findAllSelected()
    const page = selected === undefined ? null : this.getPageOfBlock(selected)
    if (page !== null) this.activePage = page
  }

  handleSceneChange(): void {
    this.activePage = this.getViewportPage() ?? null
  }

  handleBlockDestroyed(): void {
    if (this.activePage !== null && !this.engine.block.isValid(this.activePage)) this.handleSceneChange()
  }
}
