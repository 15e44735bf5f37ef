import type { AssetAPI, ImageExportOptions } from 'editor-kit/api'
import type { EngineNotification, TrelvoCanvas, TrelvoEngine } from 'editor-kit/engine'
import type { AssetDefinition, BlockId, DesignUnit, ResultAsset, SceneMode } from 'editor-kit/module'
import type { Translator } from 'editor-kit/ui/translations'
import type { BlockEvents, HistoryEvents, InterfaceEvents } from './EditorEvents'
import type { EditorObject } from './EditorObject'
import type { ActivePageTracker, PageManager, PrintMarkExportOptions, RoleManager, UndoManager } from './EditorServices'

export interface PageFormat {
  /** The id of the page preset that it was taken from. */
  readonly id?: string
  readonly preset: {
    readonly width: number
    readonly height: number
    readonly unit: DesignUnit
    readonly fixedOrientation: boolean
  }
}

/** What is exported: `block` alone, else `pages`, else every page. */
export interface DesignExportOptions extends Omit<ImageExportOptions, 'targetWidth' | 'targetHeight'> {
  readonly block?: BlockId
  readonly pages?: readonly BlockId[]
  /** Each picture covers this size. */
  readonly cover?: { readonly width: number; readonly height: number }
}

export interface DesignExport {
  /** One for each block that was exported, in their order. */
  readonly blobs: readonly Blob[]
  /** Its `pages` name what was exported: ids, or page indexes when all pages were. */
  readonly options: DesignExportOptions
}

export type UploadProgress = (progress: number) => void

/** The source that an upload is added to, and the group in it. */
export interface UploadPlace {
  readonly sourceId: string
  readonly group?: string
}

/** Stores a file and gives the asset that shows it. */
export type UploadHandler = (file: File, onProgress: UploadProgress, place?: UploadPlace) => Promise<AssetDefinition>

export interface UploadOptions {
  readonly size?: { readonly width: number; readonly height: number }
  /** Seconds. */
  readonly duration?: number
  readonly addToAssetSource?: UploadPlace
  /** Ends when the file that was chosen before this one is in its place. They are stored side by side. */
  readonly after?: Promise<unknown>
  readonly skipRegister?: boolean
  readonly applyAssetAfterUpload?: boolean
  /** A new block by default. */
  readonly applyAssetTarget?: 'replace'
}

/** One asset source as an object. */
export interface AssetSourceHandle {
  readonly id: string
  readonly credits: ReturnType<AssetAPI['getCredits']>
  readonly license: ReturnType<AssetAPI['getLicense']>
  readonly canManageAssets: boolean
  findAssets(query: Parameters<AssetAPI['findAssets']>[1]): ReturnType<AssetAPI['findAssets']>
  fetchAsset(assetId: string): ReturnType<AssetAPI['fetchAsset']>
  applyAsset(asset: ResultAsset): ReturnType<AssetAPI['apply']>
  getGroups(): ReturnType<AssetAPI['getGroups']>
  removeAsset(assetId: string): void
  addAsset(asset: AssetDefinition): void
  getSupportedMimeTypes(): readonly string[]
}

export interface DesignElement {
  readonly id: BlockId
  /** The engine's name of its type. */
  readonly type: string
  readonly selectable: boolean
}

/**
 * The editor's facade: what parts of the interface and the built-in actions do with the design beyond single calls of the
 * engine. Operations that change the design as a person would also tell it (`getUIEventEmitter`), which makes the undo step.
 */
export interface EngineFacade {
  readonly engine: TrelvoEngine
  /** Missing for the first moments of an editor. */
  readonly trelvo?: EditorObject
  readonly i18n: Translator
  readonly roles: RoleManager
  /** The canvas that shows the design, while there is one. */
  canvas: TrelvoCanvas | null
  /** Whoever reads this needs a scene: without one it throws. */
  readonly root: BlockId
  readonly camera: BlockId | undefined

  log(message: string, level: 'Info' | 'Warning' | 'Error'): void
  addErrorCallbackListener(listener: (error: Error) => void): () => void
  addNotificationHandler(handler: (notification: EngineNotification) => void): () => void
  waitForCanvas(): Promise<TrelvoCanvas>

  getScene(): BlockId
  getUndoManager(): UndoManager
  getPageManager(): PageManager
  getActivePageTracker(): ActivePageTracker
  getUIEventEmitter(): InterfaceEvents
  getDesignElementLifecycleEmitter(): BlockEvents
  getHistoryStateEmitter(): HistoryEvents
  getAssetSource(id: string): AssetSourceHandle
  readonly copyPasteActions: {
    /** Gives what has been copied, once it can be pasted. */
    copy(): Promise<readonly BlockId[]>
    paste(): Promise<void>
  }
  /** For the window's copy and paste events. */
  readonly copyPasteHandlers: { copy(event: Event): void; paste(event: Event): void }

  getDefaultPageFormatFromAssetSource(sourceIds: readonly string[]): Promise<PageFormat | undefined>
  initializeEmptyScene(mode?: SceneMode | null, preset?: PageFormat['preset']): Promise<BlockId>
  refreshAfterSceneChange(): void
  export(options?: DesignExportOptions): Promise<DesignExport>
  getPrintMarkExportOptions(): PrintMarkExportOptions
  /** Hear of each upload when it begins. It ends once the file is where it was to go. */
  readonly uploadListeners: Set<(upload: Promise<unknown>) => void>
  uploadAsset(
    file: File,
    onProgress: UploadProgress,
    upload: UploadHandler | undefined,
    options?: UploadOptions,
  ): Promise<AssetDefinition>

  /** Puts a page into the scene, a new one by default, and shows it. */
  addPage(page?: BlockId, index?: number): BlockId
  moveSelectedPageUp(): void
  moveSelectedPageDown(): void
  movePageIdUp(page: BlockId): void
  movePageIdDown(page: BlockId): void
  updatePageFormat(format: PageFormat): void
  getPageDimensions(): { width: number; height: number }
  setPageDimensions(width: number, height: number): void
  duplicatePageHierarchy(page: BlockId): BlockId

  duplicateBlocks(blocks: readonly BlockId[]): BlockId[]
  duplicateAndMoveDesignElement(block: BlockId): BlockId
  /** Moves a copy aside, `factor` steps of 2 % of the page's shorter side. */
  addOffsetToDesignElement(block: BlockId, factor?: number): void
  deleteBlocks(blocks: readonly BlockId[]): void
  /** Null when the engine refuses. */
  groupBlocks(blocks: readonly BlockId[]): BlockId | null
  ungroupBlocks(group: BlockId): void
  selectParentOrDeselectAll(): void
  disableAllSoloPlayback(): void

  setTextFrameSizingAuto(text: BlockId): void
  setTextFrameHeightAuto(text: BlockId): void
  setTextFrameSizingFixed(text: BlockId): void

  getParentPageOfDesignElement(block: BlockId): BlockId | null
  getAllDesignElements(): Promise<readonly DesignElement[]>
  getDesignElementFrameOrigin(block: BlockId): { x: number; y: number }
  getDesignElementFrameDimensions(block: BlockId): { x: number; y: number }
  /** Moves the keyboard focus to what stands for a block; −1 to the document. */
  requestFocus(block: BlockId): void
}
