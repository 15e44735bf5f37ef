import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { waitForStableValue } from '../canvas/following/waitForStableValue'
import { pageBeside } from '../canvas/layout/pageBeside'
import { redrawAtZoom } from '../canvas/pictures/frozenFrame'
import type { ShownPages } from '../canvas/shown-pages/ShownPages'
import {
  captureCamera,
  currentRoom,
  currentView,
  isSameView,
  type Room,
  showView,
  type View,
} from '../canvas/view/camera'
import { clampCameraToPage } from '../canvas/view/clampCamera'
import { fitSetup } from '../canvas/view/fitSetup'
import type { Setup } from '../setups/Setup'

export const warnOfView = (error: unknown): void => console.warn('[brisel] the editor was not fitted', error)

/** How a person looks at a design: it is fitted when it comes into sight, and stays where they have moved it after that. */
export class CanvasView {
  /** It could not be fitted when it was asked to. That is made up for as soon as it can be seen. */
  private isFitOwed = false
  private isSettling = false
  /**
   * Where the last fit has led, or that it is on its way. A person who has not moved since then sees the design fitted in every
   * size of the window.
   */
  private fitted: View | 'soon' | undefined
  private fitsUnderWay = 0
  /** What the last fit was to show. Until it has, the camera tells of the page before. */
  private goal: { readonly page: BlockId | undefined } | undefined
  /** One page was wanted, not all of them. */
  private isAtPage = false
  /** Those of the last update in which the room was the same as before. */
  private view: View | undefined
  private room: Room | undefined
  private uncover: (() => boolean) | undefined
  /** How the view is kept at its page by now. */
  private clamp = ''
  private sighting = 0
  private readonly endFollowing: readonly (() => void)[]
  /** The page that the person looks at, and its neighbours. */
  private place: { readonly page?: BlockId; readonly pages: readonly BlockId[] } = { pages: [] }
  private readonly observer = new ResizeObserver(() => this.settle())

  constructor(
    private readonly engine: TrelvoEngine,
    private readonly setup: Setup,
    private readonly display: ShownPages,
  ) {
    if (engine.element) this.observer.observe(engine.element)
    document.addEventListener('visibilitychange', this.seeAgain)
    this.endFollowing = [
      engine.scene.onZoomLevelChanged(() => this.stayAtPage()),
      engine.addPostUpdateCallback(() => this.followRoom()),
    ]
  }

  /** Brings the design into view as its setup wants it. */
  fit(page = this.currentPage): Promise<void> {
    this.isAtPage = false
    return this.show(page)
  }

  /** Brings one page into view, also where the pages are usually seen side by side. */
  fitPage(page: BlockId): Promise<void> {
    this.isAtPage = true
    // The person was quicker than the fit that comes with the sight of the editor.
    cancelAnimationFrame(this.sighting)
    return this.show(page)
  }

  private async show(page = this.currentPage): Promise<void> {
    const { engine, setup, display, isAtPage } = this
    const goal = { page }
    this.goal = goal
    const isWanted = () => this.goal === goal
    this.isFitOwed = !this.hasExtent() || document.hidden
    if (page === undefined) return
    display.lookAt(page)
    const bringIntoView = () => fitSetup(engine, setup, page, isAtPage || display.firstPageOnly, isWanted)
    if (!this.hasExtent()) return bringIntoView()
    this.fitted = 'soon'
    this.fitsUnderWay++
    try {
      await bringIntoView()
    } finally {
      this.fitsUnderWay--
    }
    if (isWanted()) this.stayAtPage(page)
  }

  /**
   * Pages may have come or gone, or an undo has selected what lies on another one. Nobody works on a slide that they don't see,
   * and who looked at a page that is gone sees the one beside it. While a page was hidden, the engine has moved the view away.
   */
  async followPages(wasHidden = false): Promise<void> {
    const { engine, place, setup, display } = this
    const { shows, pagesLieApart } = setup
    const isThere = (page: BlockId) => engine.block.isValid(page)
    const inWork = engine.scene.get() === null || !pagesLieApart ? undefined : display.pageInWork
    const gone = place.page !== undefined && !isThere(place.page) ? place.page : undefined
    const seen = setup.hidesOtherPages ? place.page : this.currentPage
    const next = inWork ?? (gone === undefined ? undefined : pageBeside(gone, place.pages, isThere))
    if (gone === undefined && (inWork === undefined || inWork === seen)) {
      if (wasHidden && this.view) showView(engine, this.view)
      return this.notePlace()
    }
    this.notePlace(next)
    // The timeline shows the page of the selection, else any that lies near.
    if (gone !== undefined && inWork === undefined && next !== undefined && setup.hidesOtherPages)
      engine.block.select(next)
    if (shows === 'page') await this.fit(next)
  }

  /** Nobody scrolls a slide out of sight. */
  stayAtPage(page = this.currentPage): void {
    this.notePlace(page)
    if (page !== undefined && this.setup.holdsPage)
      this.clamp = clampCameraToPage(this.engine, page, this.setup.padding, this.clamp)
  }

  /** Whether this editor is the one on screen. Two frames after it came there its element has its size. Nothing plays unseen. */
  setVisible(visible: boolean): void {
    cancelAnimationFrame(this.sighting)
    if (!visible) {
      this.display.halt()
      return
    }
    this.sighting = requestAnimationFrame(() => {
      this.sighting = requestAnimationFrame(() => this.fit().catch(warnOfView))
    })
  }

  /** The agent's stage covers the canvas for a while, and the person finds the design as they left it. */
  cover(isCovered: boolean): void {
    if (!isCovered) {
      if (this.uncover?.()) this.isFitOwed = false
      this.uncover = undefined
    } else if (!this.isFitOwed) {
      this.uncover = captureCamera(this.engine, () => this.display.measure())
    }
  }

  /** Something of the studio stands beside the canvas, under the editor's bars. */
  keepRightFree(width: number): void {
    const root = this.engine.element?.getRootNode() as Document | ShadowRoot | undefined
    const container = root?.querySelector<HTMLElement>('[class*="Editor-module__canvasContainer"]')
    if (!container) return
    container.style.boxSizing = 'border-box'
    container.style.paddingRight = width ? `${width}px` : ''
    container.style.setProperty('--brisel-canvas-right', `${width}px`)
  }

  dispose(): void {
    cancelAnimationFrame(this.sighting)
    this.observer.disconnect()
    for (const end of this.endFollowing) end()
    document.removeEventListener('visibilitychange', this.seeAgain)
  }

  private readonly seeAgain = (): void => {
    if (document.hidden) return
    if (this.isFitOwed) this.settle()
    else redrawAtZoom(this.engine)
  }

  private async settle(): Promise<void> {
    const mayFit = () => this.isFitOwed && this.hasExtent() && !document.hidden
    if (this.isSettling || !mayFit()) return
    this.isSettling = true
    try {
      await waitForStableValue(() => this.extent)
      if (mayFit()) await this.show()
    } catch (error) {
      warnOfView(error)
    } finally {
      this.isSettling = false
    }
  }

  private notePlace(page = this.currentPage): void {
    const { scene } = this.engine
    this.place = { page, pages: scene.get() === null ? [] : scene.getPages() }
  }

  /**
   * The window, the bars and the panels leave the canvas more or less room, which the engine learns of at different times. It
   * may also move the camera for it, so that only the view from before tells whether the person has moved.
   */
  private followRoom(): void {
    const { engine, view } = this
    const room = currentRoom(engine)
    if (dequal(room, this.room)) {
      this.view = this.readView()
      // Only now has the engine brought the camera to where it may stand.
      if (this.fitted === 'soon' && this.fitsUnderWay === 0) this.fitted = this.view
      return
    }
    this.room = room
    this.stayAtPage()
    if (this.fitted === 'soon' || (view && this.fitted && isSameView(this.fitted, view))) this.show().catch(warnOfView)
  }

  /** Where a page is held in its place, only the zoom tells of the person: the engine may still bring the page there. */
  private readView(): View | undefined {
    const view = currentView(this.engine)
    return view && this.setup.holdsPage ? { ...view, x: 0, y: 0 } : view
  }

  private get currentPage(): BlockId | undefined {
    const { scene } = this.engine
    if (scene.get() === null) return undefined
    const pages = scene.getPages()
    const goal = this.isFitOwed || this.fitted === 'soon' ? this.goal?.page : undefined
    return goal !== undefined && pages.includes(goal) ? goal : (scene.getCurrentPage() ?? pages[0])
  }

  private get extent(): readonly [number, number] {
    const { clientWidth = 0, clientHeight = 0 } = this.engine.element ?? {}
    return [clientWidth, clientHeight]
  }

  private hasExtent(): boolean {
    return this.extent.every((length) => length > 0)
  }
}
