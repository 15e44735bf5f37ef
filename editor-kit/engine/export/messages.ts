import type {
  AudioExportOptions,
  ColorMask,
  EngineErrorRecord,
  ImageExportOptions,
  LogLevel,
  VideoExportOptions,
} from 'editor-kit/api'
import type { BlockId, BufferCopy } from 'editor-kit/module'
import type { EngineConfig } from '../configuration/EngineConfig'

type Bytes = Uint8Array<ArrayBuffer>
type Carried<Options> = Omit<Options, 'abortSignal' | 'onProgress'> & { readonly block: BlockId }

export interface MediaProgress {
  readonly renderedFrames: number
  readonly encodedFrames: number
  readonly totalFrames: number
}

/** What each kind of export is asked for, tells on its way and gives in the end. */
export interface ExportKinds {
  exportVideo: { options: Carried<VideoExportOptions>; progress: MediaProgress; data: Bytes }
  exportAudio: { options: Carried<AudioExportOptions>; progress: MediaProgress; data: Bytes }
  exportStatic: {
    options: Carried<ImageExportOptions>
    progress: { readonly exportedPages: number; readonly totalPages: number }
    data: Bytes
  }
  exportWithColorMask: {
    options: Carried<ImageExportOptions> & ColorMask
    progress: never
    data: readonly [image: Bytes, mask: Bytes]
  }
}
export type ExportKind = keyof ExportKinds

export type ExportEngineConfig = Omit<EngineConfig, 'logger' | 'canvas' | 'userId' | '_skipConfigWarnings'>

/** What a second engine needs to see the scene as the first one does. */
export interface ExportWorkerOptions {
  /** Source texts: functions can't travel. */
  readonly uriResolver?: string
  readonly uriResolverAsync?: string
  readonly buffers: readonly BufferCopy[]
  readonly basePath?: string
  readonly exportPendingTimeoutSeconds?: number
  readonly maxConcurrentRequestsPerHost?: number
  readonly trackingMetadata?: unknown
}

export interface ExportJob<Kind extends ExportKind> {
  readonly sceneString: string
  readonly config: ExportEngineConfig
  readonly exportOptions: ExportKinds[Kind]['options']
  readonly workerOptions: ExportWorkerOptions
  /** Milliseconds. */
  readonly inactivityTimeout: number
}

export interface ExportResult<Kind extends ExportKind> {
  readonly data: ExportKinds[Kind]['data']
  readonly mimeType: string
}

/** An engine error travels as its record, anything else as it is. */
export type ExportFailure = { readonly engineError: EngineErrorRecord } | { readonly error: unknown }

/** Window and worker talk in records that `msg` names. */
export type ToWorker =
  | { [Kind in ExportKind]: ExportJob<Kind> & { readonly msg: Kind } }[ExportKind]
  | { readonly msg: `${ExportKind}Abort` }
  | { readonly msg: 'setVisibility'; readonly visible: boolean }

export type FromWorker =
  | { [Kind in ExportKind]: ExportResult<Kind> & { readonly msg: `${Kind}Finished` } }[ExportKind]
  | { [Kind in ExportKind]: ExportKinds[Kind]['progress'] & { readonly msg: `${Kind}Progress` } }[ExportKind]
  | { readonly msg: `${ExportKind}Error`; readonly error: ExportFailure }
  | { readonly msg: 'exportLog'; readonly logLevel: LogLevel; readonly message: string }
  /** Comes every second, so that a worker that is stuck can be told from one that is busy. */
  | { readonly msg: 'exportAlive' }
