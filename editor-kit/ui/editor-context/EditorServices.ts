import type { BlockId, DesignUnit, Role } from 'editor-kit/module'

/** Tells when steps are made in an editor's history, and taken back. */
export interface HistorySource {
  onHistoryChange(listener: (kind: 'step' | 'undo' | 'redo' | 'reset') => void): () => void
}

export interface UndoManager extends HistorySource {
  addUndoStep(name: string, resyncCamera?: boolean): void
  undo(): void
  redo(): void
  /** Until the preview ends, steps go to a history of their own, which is lost with it. */
  activatePreviewUndoStack(): void
  deactivatePreviewUndoStack(): void
  /** Starts a new history and forgets the present one. */
  reset(): void
}

/** The role in which a person edits, and the one whose view is only tried. */
export interface RoleManager {
  /** Can be set while the view of another role is tried, which returns to it. */
  regularRole: Role | null
  readonly previewRole: Role | null
  readonly effectiveRole: Role
  setRegularRole(role: Role): void
  setPreviewRole(role: Role | null): void
}

/** The page that the person works on. */
export interface ActivePageTracker {
  readonly activePage: BlockId | null
}

/** Lengths in the scene's unit. */
export interface PageSides {
  readonly top: number
  readonly bottom: number
  readonly left: number
  readonly right: number
}

export interface PrintMarkSettings {
  readonly enabled: boolean
  readonly cropMarks: boolean
  readonly registrationMarks: boolean
  readonly offset?: number
  readonly length?: number
  readonly weight?: number
  /** The unit of `offset` and `length`, and the resolution of its pixels. */
  readonly unit?: DesignUnit
  readonly dpi?: number
}

export interface PrintMarkExportOptions {
  readonly exportPdfWithCropMarks?: boolean
  readonly exportPdfWithRegistrationMarks?: boolean
  readonly printMarkOffset?: number
  readonly cropMarkLength?: number
  readonly printMarkWidth?: number
}

/** The rules over a design's pages: which is shown, and what all of them have in common. */
export interface PageManager {
  readonly pages: readonly BlockId[]
  readonly printMarks: PrintMarkSettings
  readonly printMarkExportOptions: PrintMarkExportOptions
  singlePageMode: boolean

  getPages(): readonly BlockId[]
  getPage(index: number): BlockId | undefined
  getPageIndex(page: BlockId): number
  getNextPageIndex(page: BlockId): number
  getPreviousPageIndex(page: BlockId): number
  isDescendant(ancestor: BlockId, block: BlockId): boolean
  getSelectedPage(): BlockId | undefined
  getSelectedOrCurrentPage(): BlockId | undefined
  getShownOrCurrentPage(): BlockId | undefined
  setCurrentPage(page: BlockId): void
  selectNextPage(): void
  selectPreviousPage(): void
  /** Gives a page that was just put into the scene what the others have. */
  add(page: BlockId): void

  setPageName(page: BlockId, name: string): void
  updatePageTitleTemplate(page: BlockId): void
  updatePageTitles(): void

  getBleedMargins(page?: BlockId): PageSides
  setBleedMargins(margins: PageSides): void
  applyBleedMargin(page: BlockId, margins: PageSides): void
  getBleedMarginEnabled(page?: BlockId): boolean
  setBleedMarginEnabled(enabled: boolean): void
  applyBleedMarginEnabled(page: BlockId, enabled: boolean): void
  getBleedMarginScale(): number
  applyBleedMarginScale(page: BlockId, scale: number): void

  getSafetyInsets(page?: BlockId): PageSides
  setSafetyInsets(insets: PageSides): void
  getPageSafetyInsets(page: BlockId): PageSides
  setPageSafetyInsets(page: BlockId, insets: PageSides): void
  applySafetyInsets(page: BlockId, insets: PageSides): void
  getSafetyEnabled(page?: BlockId): boolean
  setSafetyEnabled(enabled: boolean, defaultInsets?: PageSides): void
  getPageSafetyEnabled(page: BlockId): boolean
  setPageSafetyEnabled(page: BlockId, enabled: boolean): void
  applySafetyEnabled(page: BlockId, enabled: boolean): void

  getClipContent(): boolean
  setClipContent(clip: boolean): void
  applyClipContent(page: BlockId): void
  updateClipContentFromEngine(): void

  setPrintMarks(changes: Partial<PrintMarkSettings>): void
  resetPrintMarks(): void
}
