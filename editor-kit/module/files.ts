import type {
  ByteCompletion,
  ByteResult,
  Completion,
  NativeFailure,
  NativeResult,
  NativeVector,
  OperationHandle,
} from './answers'
import type { BlockId, RGBA } from './values'

/** Scenes and blocks as texts and archives, exports, and the resources behind addresses. */
export interface FileOperations {
  /** Takes a scene string, the address of one or the address of an archive. The old scene stays when loading fails. */
  loadScene(
    source: string,
    done: Completion<BlockId>,
    overrideEditorConfig: boolean,
    waitForResources: boolean,
    onProgress?: LoadProgress,
  ): OperationHandle
  loadSceneFromString(
    sceneContent: string,
    done: Completion<BlockId>,
    overrideEditorConfig: boolean,
    waitForResources: boolean,
  ): OperationHandle
  loadSceneFromURL(
    url: string,
    done: Completion<BlockId>,
    overrideEditorConfig: boolean,
    waitForResources: boolean,
  ): OperationHandle
  loadSceneFromArchiveURL(
    url: string,
    done: Completion<BlockId>,
    overrideEditorConfig: boolean,
    waitForResources: boolean,
    onProgress?: LoadProgress,
  ): OperationHandle
  applyTemplateFromString(content: string, done: Completion): OperationHandle
  applyTemplateFromURL(url: string, done: Completion): OperationHandle
  saveSceneToString(scene: BlockId, done: Completion<string>, options: SaveSceneOptions): OperationHandle
  saveSceneToArchive(scene: BlockId, done: ByteCompletion, options: unknown): OperationHandle

  /** These three answer the top-level blocks, unattached, in the order saved. */
  loadBlocksFromString(content: string, done: Completion<NativeVector<BlockId>>): OperationHandle
  loadBlocksFromURL(url: string, done: Completion<NativeVector<BlockId>>): OperationHandle
  loadBlocksFromArchiveURL(url: string, done: Completion<NativeVector<BlockId>>): OperationHandle
  saveBlocksToString(
    ids: readonly BlockId[],
    done: Completion<string>,
    allowedResourceSchemes: readonly string[],
    persistenceCallback?: PersistenceCallback,
  ): OperationHandle
  saveBlocksToArchive(ids: readonly BlockId[], done: ByteCompletion): OperationHandle

  exportToBuffer(
    block: BlockId,
    mimeType: string,
    onProgress: ((pagesDone: number, pages: number) => void) | undefined,
    done: ByteCompletion,
    options: NativeExportOptions,
  ): OperationHandle
  exportWithColorMaskToBuffer(
    block: BlockId,
    mimeType: string,
    maskColorR: number,
    maskColorG: number,
    maskColorB: number,
    done: (image: ByteResult, mask: ByteResult) => void,
    options: NativeExportOptions,
  ): OperationHandle
  exportVideoToBuffer(
    block: BlockId,
    timeOffset: number,
    duration: number,
    mimeType: string,
    onProgress: MediaProgress,
    done: ByteCompletion,
    options: NativeVideoExportOptions,
  ): OperationHandle
  exportAudioToBuffer(
    block: BlockId,
    timeOffset: number,
    duration: number,
    mimeType: string,
    onProgress: MediaProgress,
    done: ByteCompletion,
    options: NativeAudioExportOptions,
  ): OperationHandle
  /** The most frequent colours first. */
  getDominantColors(
    block: BlockId,
    done: (colors: readonly DominantColor[] | NativeFailure) => void,
    options: { readonly count: number; readonly ignoreWhite: boolean },
  ): OperationHandle

  /** Asked for every address before it is fetched. Nothing removes it. */
  setURIResolver(resolver: ((uri: string) => string) | null): NativeResult
  setURIResolverAsync(resolver: ((uri: string) => ResolvedURI | Promise<ResolvedURI>) | null): NativeResult
  defaultURIResolver(uri: string): string
  getAbsoluteURI(uri: string, done: Completion<string>): OperationHandle
  getMimeType(uri: string, done: Completion<string>): OperationHandle
  getFontMetrics(fontFileUri: string, done: Completion<FontMetrics>): OperationHandle
  findAllTransientResources(): NativeResult<NativeVector<TransientResource>>
  findAllMediaURIs(): NativeResult<NativeVector<string>>
  /** Hands over chunk after chunk before it returns, for as long as `onData` answers true. */
  getResourceData(uri: string, chunkSize: number, onData: (chunk: Uint8Array) => boolean): NativeResult
  relocateResource(currentUrl: string, relocatedUrl: string): NativeResult

  createBuffer(): string
  destroyBuffer(uri: string): NativeResult
  setBufferData(uri: string, offset: number, data: Uint8Array): NativeResult
  getBufferData(uri: string, offset: number, length: number): ByteResult
  setBufferLength(uri: string, length: number): NativeResult
  getBufferLength(uri: string): NativeResult<number>
  cloneBuffers(): NativeResult<NativeVector<BufferCopy>>
  /** Under the same addresses, in another engine. */
  restoreBuffers(buffers: readonly BufferCopy[]): NativeResult
}

/** 0 to 100. */
export type LoadProgress = (percentage: number) => void

/** In video frames, or blocks of samples for sound. */
export type MediaProgress = (rendered: number, encoded: number, total: number) => void

/**
 * Called for each resource whose scheme may not be saved; several calls may be pending. `done` gets the address again, then
 * the one to write in its place or the text of a failure.
 */
export type PersistenceCallback = (
  uri: string,
  contentHash: string,
  done: (uri: string, persistedUri: string | undefined, failure: string | undefined) => void,
) => void

export interface SaveSceneOptions {
  readonly resourceSchemesAllowed: readonly string[]
  readonly persistenceCallback?: PersistenceCallback
  /** Format 0 none, 1 compressed; level 0 fastest, 1 default, 2 best. */
  readonly compression?: { readonly format: number; readonly level?: number }
}

export interface NativeExportOptions {
  readonly pngCompressionLevel: number
  readonly jpegQuality: number
  readonly webpQuality: number
  /** The largest picture of the block's ratio that fits the target. */
  readonly useTargetSize: boolean
  readonly targetWidth: number
  readonly targetHeight: number
  readonly exportPdfWithHighCompatibility: boolean
  readonly exportPdfWithUnderlayer: boolean
  readonly underlayerSpotColorName: string
  readonly underlayerOffset: number
  readonly underlayerRenderRatio: number
  readonly underlayerMaxError: number
  readonly allowTextOverhang: boolean
  readonly exportPdfWithDeviceCMYK: boolean
  readonly exportPdfWithCropMarks: boolean
  readonly exportPdfWithRegistrationMarks: boolean
  readonly printMarkOffset: number
  readonly cropMarkLength: number
  readonly printMarkWidth: number
  readonly pdfImageQuality: number
  readonly pdfChunkSize: number
}

export interface NativeVideoExportOptions {
  readonly coverTimeOffset?: number
  readonly h264Profile: number
  readonly h264Level: number
  readonly framerate?: number
  /** 0 leaves it to the platform, −1 to the engine. */
  readonly videoBitrate: number
  readonly audioBitrate?: number
  readonly useTargetSize: boolean
  readonly targetWidth: number
  readonly targetHeight: number
  readonly allowTextOverhang: boolean
  readonly audioCodec: number
}

export interface NativeAudioExportOptions {
  readonly sampleRate: number
  readonly numberOfChannels: number
  /** Answers the samples as they are. */
  readonly skipEncoding: boolean
  /** 0 automatic, 1 AAC, 2 Opus. */
  readonly audioCodec: number
}

export type DominantColor = Omit<RGBA, 'a'>

/** An error leaves the address as it was. */
export type ResolvedURI = string | { readonly error: string }

export interface FontMetrics {
  readonly ascender: number
  readonly descender: number
  readonly unitsPerEm: number
  readonly lineGap: number
  readonly capHeight: number
  readonly xHeight: number
  readonly underlineOffset: number
  readonly underlineSize: number
  readonly strikeoutOffset: number
  readonly strikeoutSize: number
}

export interface TransientResource {
  readonly URL: string
  readonly size: number
}

export interface BufferCopy {
  readonly uri: string
  readonly data: Uint8Array
}
