/*
 * Reads and writes the page settings of a design through the engine, and moves between its pages.
 * Settings that hold for the whole document are stored on each page: a setter writes them to all
 * pages, while a getter reads them from one page as a sample. A page that is added is passed to
 * the getters so that it is left out as the sample, and then receives what they return. Clipping
 * and print marks are different, as this object keeps their current values in observable fields.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { bleedMarginForUnit, isPageBlock } from 'editor-kit/ui/design-rules'
import type { PageManager as PageManagerFace, PageSides, PrintMarkSettings } from 'editor-kit/ui/editor-context'
import type { Translator } from 'editor-kit/ui/translations'
import { action, makeObservable, observable, observableRef } from 'mobx'
import { changePrintMarks, defaultPrintMarkOptions, printMarksForExport, type SceneMeasure } from './printMarks'

const singlePage = 'features/singlePageModeEnabled'
const sideNames = ['top', 'bottom', 'left', 'right'] as const
const noSides: PageSides = { top: 0, bottom: 0, left: 0, right: 0 }

/** The engine fills these in when it draws a page's title. */
const titleParts = { number: '{{ozm.page_index}}', separator: '{{ozm.separator}}', name: '{{ozm.name}}' }

interface PageDefaults {
  /** For all sides, in the unit of the first page's format. */
  readonly bleedMargin: number
  readonly isBleedEnabled: boolean
}

/**
 * The rules over a design's pages. All values are the engine's; those of the whole document are read from one of its pages, and
 * a page that is added takes them from another one.
 */
export class PageManager implements PageManagerFace {
  /**
   * The value that new pages are given; it can differ from the engine's until
   * `updateClipContentFromEngine` reads it.
   */
  clipContent = true
  /**
   * Starts as a copy, so the shared defaults are not the object held here.
   */
  printMarks: PrintMarkSettings = { ...defaultPrintMarkOptions }
  private readonly defaultBleedMargin: PageSides
  private readonly defaultBleedMarginEnabled: boolean

  constructor(
    private readonly engine: TrelvoEngine,
    private readonly i18n: Pick<Translator, 't'>,
    { bleedMargin, isBleedEnabled }: PageDefaults,
  ) {
    this.defaultBleedMargin = { top: bleedMargin, bottom: bleedMargin, left: bleedMargin, right: bleedMargin }
    this.defaultBleedMarginEnabled = isBleedEnabled
    makeObservable(this, {
      clipContent: observable,
      printMarks: observableRef,
      setPrintMarks: action,
      resetPrintMarks: action,
      setClipContent: action,
      setBleedMargins: action,
      setBleedMarginEnabled: action,
      updateClipContentFromEngine: action,
    })
  }

  /**
   * Asked of the engine each time, so an index holds only until pages are added, moved or removed.
   */
  get pages(): readonly BlockId[] {
    return this.engine.scene.getPages()
  }
  getPages(): readonly BlockId[] {
    return this.pages
  }
  getPage(index: number): BlockId | undefined {
    return this.pages[index]
  }
  getPageIndex(page: BlockId): number {
    return this.pages.indexOf(page)
  }
  /**
   * Goes round from the last page to the first: with three pages, index 2 gives 3 % 3 = 0. A block
   * that is not among the pages has index -1 and so leads to the first page.
   */
  getNextPageIndex(page: BlockId): number {
    return (this.getPageIndex(page) + 1) % this.pages.length
  }
  getPreviousPageIndex(page: BlockId): number {
    // From the first page this is -1, which turns into the last index.
    const previous = this.getPageIndex(page) - 1
    return previous < 0 ? this.pages.length - 1 : previous
  }

  /**
   * Climbs from parent to parent until it meets the ancestor or the root. A block is not its own
   * descendant.
   */
  isDescendant(ancestor: BlockId, block: BlockId): boolean {
    const parent = this.engine.block.getParent(block)
    return parent !== null && (parent === ancestor || this.isDescendant(ancestor, parent))
  }

  getSelectedPage(): BlockId | undefined {
    // Only the first selected block decides, even if the selection spans several pages.
    const [selected] = this.engine.block.findAllSelected()
    if (selected === undefined) return undefined
    if (isPageBlock(this.engine, selected)) return selected
    return this.pages.find((page) => this.isDescendant(page, selected))
  }
  getSelectedOrCurrentPage(): BlockId | undefined {
    return this.getSelectedPage() ?? this.currentPage
  }
  getShownOrCurrentPage(): BlockId | undefined {
    return this.engine.scene.getCurrentPages()[0] ?? this.currentPage
  }
  private get currentPage(): BlockId | undefined {
    return this.engine.scene.getCurrentPage() ?? undefined
  }

  /** Other modes show all pages. */
  setCurrentPage(page: BlockId): void {
    if (!this.singlePageMode) return
    const { block, editor, scene } = this.engine
    scene.setCurrentPages([page])
    // Where the setting or the scope forbids selecting, the page is still shown, and the selection
    // stays as it was.
    if (editor.isSelectionEnabled(page) && block.isAllowedByScope(page, 'editor/select')) block.select(page)
  }

  selectNextPage(): void {
    this.goFromPage((page) => this.getNextPageIndex(page))
  }
  selectPreviousPage(): void {
    this.goFromPage((page) => this.getPreviousPageIndex(page))
  }
  private goFromPage(indexFrom: (page: BlockId) => number): void {
    const start = this.getSelectedOrCurrentPage()
    const page = start === undefined ? undefined : this.getPage(indexFrom(start))
    // With a single page, the next one is that page again, and there is nowhere to go.
    if (page === undefined || page === start) return
    // This changes the page in single page mode only, whereas the scrolling below happens in
    // either mode. A failed scroll is logged and does not reach the caller.
    this.setCurrentPage(page)
    this.engine.actions.run('scroll.toPage', { pageId: page, animate: true }).catch((error) => console.error(error))
  }

  get singlePageMode(): boolean {
    return this.engine.editor.getSettingBool(singlePage)
  }
  set singlePageMode(enabled: boolean) {
    // Picked before the mode changes, but made current only after it, because `setCurrentPage`
    // does nothing while the mode is off.
    const page = this.getSelectedOrCurrentPage()
    this.engine.editor.setSettingBool(singlePage, enabled)
    if (enabled && page !== undefined) this.setCurrentPage(page)
  }

  add(page: BlockId): void {
    this.setPageName(page, '')
    this.updatePageTitleTemplate(page)
    // The page is handed to the getter to be left out, or it would be its own model and keep the
    // values it came with. If it is the only page, the defaults apply.
    this.applyBleedMargin(page, this.getBleedMargins(page))
    this.applyBleedMarginEnabled(page, this.getBleedMarginEnabled(page))
    this.applyBleedMarginScale(page, this.getBleedMarginScale())
    this.applySafetyInsets(page, this.getSafetyInsets(page))
    this.applySafetyEnabled(page, this.getSafetyEnabled(page))
    this.applyClipContent(page)
    this.setCurrentPage(page)
  }

  setPageName(page: BlockId, name: string): void {
    this.engine.block.setName(page, name)
  }
  updatePageTitleTemplate(page: BlockId): void {
    // The translated text is stored in the page, so after a change of language the existing pages
    // need `updatePageTitles`.
    this.engine.block.setString(page, 'page/titleTemplate', this.i18n.t('input.page.titleTemplate', titleParts))
  }
  updatePageTitles(): void {
    for (const page of this.pages) this.updatePageTitleTemplate(page)
  }

  getBleedMargins(page?: BlockId): PageSides {
    // Without an argument this reads the first page. The default is copied, so a caller who alters
    // the result leaves it intact.
    return this.fromReference(page, (other) => this.readSides(other, 'page/margin')) ?? { ...this.defaultBleedMargin }
  }
  setBleedMargins(margins: PageSides): void {
    for (const page of this.pages) this.applyBleedMargin(page, margins)
  }
  applyBleedMargin(page: BlockId, margins: PageSides): void {
    this.writeSides(page, 'page/margin', margins)
  }
  getBleedMarginEnabled(page?: BlockId): boolean {
    return (
      this.fromReference(page, (other) => this.readFlag(other, 'page/marginEnabled')) ?? this.defaultBleedMarginEnabled
    )
  }
  /** Pages that were made elsewhere may have a bleed without a width, which would show nothing. */
  setBleedMarginEnabled(enabled: boolean): void {
    const present = this.getBleedMargins()
    // The first page speaks for all: if its four sides are 0, every page gets the usual margins,
    // and if one side is set, all pages keep theirs.
    if (enabled && sideNames.every((side) => present[side] === 0)) {
      const usual = bleedMarginForUnit(this.engine.scene.getDesignUnit()).defaultBleedMargin
      this.setBleedMargins({ top: usual, bottom: usual, left: usual, right: usual })
    }
    for (const page of this.pages) this.applyBleedMarginEnabled(page, enabled)
  }
  applyBleedMarginEnabled(page: BlockId, enabled: boolean): void {
    this.engine.block.setBool(page, 'page/marginEnabled', enabled)
  }
  getBleedMarginScale(): number {
    const [first] = this.pages
    // Without pages the scale is 1, which leaves sizes unchanged.
    return first === undefined ? 1 : this.engine.block.getFloat(first, 'page/marginScale')
  }
  applyBleedMarginScale(page: BlockId, scale: number): void {
    this.engine.block.setFloat(page, 'page/marginScale', scale)
  }

  getSafetyInsets(page?: BlockId): PageSides {
    // A given page is the one left out, not the one read; `getPageSafetyInsets` reads the page
    // itself.
    return this.fromReference(page, (other) => this.getPageSafetyInsets(other)) ?? { ...noSides }
  }
  setSafetyInsets(insets: PageSides): void {
    for (const page of this.pages) this.applySafetyInsets(page, insets)
  }
  getPageSafetyInsets(page: BlockId): PageSides {
    return this.readSides(page, 'page/safetyInset')
  }
  setPageSafetyInsets(page: BlockId, insets: PageSides): void {
    this.applySafetyInsets(page, insets)
  }
  applySafetyInsets(page: BlockId, insets: PageSides): void {
    this.writeSides(page, 'page/safetyInset', insets)
  }
  getSafetyEnabled(page?: BlockId): boolean {
    return this.fromReference(page, (other) => this.getPageSafetyEnabled(other)) ?? false
  }
  /** The default insets are for documents that have none yet. */
  setSafetyEnabled(enabled: boolean, defaultInsets?: PageSides): void {
    const present = this.getSafetyInsets()
    // Insets are written only when switching on and when the first page has none. Switching off
    // leaves them in place, so they are there when safety is switched on again.
    if (enabled && defaultInsets && sideNames.every((side) => present[side] === 0)) this.setSafetyInsets(defaultInsets)
    for (const page of this.pages) this.applySafetyEnabled(page, enabled)
  }
  getPageSafetyEnabled(page: BlockId): boolean {
    // Reads this very page, unlike `getSafetyEnabled`, which skips the page it is given.
    return this.readFlag(page, 'page/safetyEnabled')
  }
  setPageSafetyEnabled(page: BlockId, enabled: boolean): void {
    this.applySafetyEnabled(page, enabled)
  }
  applySafetyEnabled(page: BlockId, enabled: boolean): void {
    this.engine.block.setBool(page, 'page/safetyEnabled', enabled)
  }

  getClipContent(): boolean {
    return this.clipContent
  }
  setClipContent(clip: boolean): void {
    // Kept as well as applied, since `add` gives this value to pages that come later.
    this.clipContent = clip
    for (const page of this.pages) this.applyClipContent(page)
  }
  applyClipContent(page: BlockId): void {
    this.engine.block.setClipped(page, this.clipContent)
  }
  updateClipContentFromEngine(): void {
    // Goes from the engine to the field only and writes to no page. Without a page the former
    // value stays.
    const page = this.getSelectedOrCurrentPage()
    if (page !== undefined) this.clipContent = this.engine.block.isClipped(page)
  }

  setPrintMarks(changes: Partial<PrintMarkSettings>): void {
    this.printMarks = changePrintMarks(this.printMarks, changes, this.sceneMeasure)
  }
  resetPrintMarks(): void {
    this.printMarks = { ...defaultPrintMarkOptions }
  }
  get printMarkExportOptions() {
    // Worked out at each reading, so it follows the scene's present unit and resolution.
    return printMarksForExport(this.printMarks, this.sceneMeasure)
  }
  private get sceneMeasure(): SceneMeasure | undefined {
    const { block, scene } = this.engine
    const id = scene.get()
    // Undefined while there is no scene. The resolution is a property of the scene's own block.
    return id === null ? undefined : { unit: scene.getDesignUnit(), dpi: block.getFloat(id, 'scene/dpi') }
  }

  /** What holds for the document, read from its first page other than the given one. */
  private fromReference<Value>(page: BlockId | undefined, read: (other: BlockId) => Value): Value | undefined {
    // Of pages A and B, asking for B reads A, asking for A reads B, and asking for none reads A.
    // Undefined comes back when no other page exists, which lets callers tell that from a stored 0
    // or false.
    const other = this.pages.find((candidate) => candidate !== page)
    return other === undefined ? undefined : read(other)
  }
  private readFlag(page: BlockId, property: string): boolean {
    return this.engine.block.getBool(page, property)
  }
  private readSides(page: BlockId, property: string): PageSides {
    // Each side is a property of its own, such as 'page/margin/top'.
    const read = (side: keyof PageSides) => this.engine.block.getFloat(page, `${property}/${side}`)
    return { top: read('top'), bottom: read('bottom'), left: read('left'), right: read('right') }
  }
  private writeSides(page: BlockId, property: string, sides: PageSides): void {
    for (const side of sideNames) this.engine.block.setFloat(page, `${property}/${side}`, sides[side])
  }
}
