/*
 * Replaces the export methods of an engine's block API with ones that save the scene to a string
 * and let a second engine export it. Each method checks its arguments, parts the abort signal and
 * the progress callback from the options that travel, and wraps the returned bytes in blobs.
 * Videos and sound go to the worker unless the flag `exportWorker` is exactly `false`; pictures
 * and colour masks are taken over only when it is set. The worker runs of one engine share a
 * single client.
 */
import {
  type AbortSignalLike,
  AudioCodec,
  audioExportOptions,
  type BlockAPI,
  checkArgument,
  type EditorAPI,
  opfsResultUri,
  readColorMaskArguments,
  readExportArguments,
  readOpfsResult,
  readVideoExportArguments,
  type SceneAPI,
} from 'editor-kit/api'
import { number } from 'superstruct'
import type { EngineConfig } from '../configuration/EngineConfig'
import { type ClientOptions, ExportWorkerClient } from './ExportWorkerClient'
import type { ExportJob, ExportKind, ExportKinds, MediaProgress } from './messages'
import type { ExportRunner } from './run/ExportRun'
import { runAudioExport, runVideoExport } from './run/mediaExports'
import { documentVisibility } from './visibility'
import { gatherWorkerOptions } from './workerOptions'

/** The engine whose scene is exported, and how long its exports may stand still, in milliseconds. */
export interface ExportingEngine {
  readonly block: BlockAPI
  readonly scene: SceneAPI
  readonly editor: EditorAPI
  readonly _unstable_videoExportInactivityTimeout: number
  readonly _unstable_exportInactivityTimeout: number
}

type Report = (rendered: number, encoded: number, total: number) => void

/**
 * Callers take three numbers, while a run reports one record; this turns the one into the other.
 */
const reportFrames =
  (report: Report) =>
  ({ renderedFrames, encodedFrames, totalFrames }: MediaProgress) =>
    report(renderedFrames, encodedFrames, totalFrames)

/**
 * `buffer` can stay in the scene because the contents of the buffers travel beside it, in the
 * worker options. A scheme that only a resolver in the window knows, such as `shelf`, isn't
 * listed.
 */
const sceneSchemes = ['blob', 'bundle', 'file', 'http', 'https', 'buffer', 'opfs', 'data']

type MediaKind = 'exportVideo' | 'exportAudio'

/** Where the flag keeps media exports in the window. */
const windowRuns: { readonly [Kind in MediaKind]: ExportRunner<Kind> } = {
  exportVideo: runVideoExport,
  exportAudio: runAudioExport,
}

/**
 * Lets videos and sound, and with the flag `exportWorker` pictures too, be exported by an engine of their own, which has the
 * scene as this one has it now.
 */
export function installExports(engine: ExportingEngine, config: EngineConfig): void {
  const { block, editor, scene } = engine

  /** Everything that travels. */
  const prepare = async <Kind extends ExportKind>(
    exportOptions: ExportKinds[Kind]['options'],
    inactivityTimeout: number,
  ): Promise<Omit<ExportJob<Kind>, 'config'>> => {
    const active = scene.get()
    // A missing scene and a handle that is no longer valid end in the same error, before anything
    // is saved.
    if (active === null || !block.isValid(active)) throw new Error('No valid scene available.')
    const sceneString = await scene.saveToString(sceneSchemes)
    return { sceneString, exportOptions, workerOptions: gatherWorkerOptions(editor), inactivityTimeout }
  }
  // The client gets `config` here, which is why `prepare` leaves it out and only a run in the
  // window adds it.
  const client = new ExportWorkerClient(config)

  const exportMedia = async <Kind extends MediaKind>(
    kind: Kind,
    exportOptions: ExportKinds[Kind]['options'],
    { abortSignal, onProgress }: { readonly abortSignal?: AbortSignalLike; readonly onProgress?: Report },
  ): Promise<Blob> => {
    // The timeout is read at each call, so the engine's value at that moment counts.
    const job = await prepare<Kind>(exportOptions, engine._unstable_videoExportInactivityTimeout)
    const options: ClientOptions<Kind> = { abortSignal, onProgress: onProgress && reportFrames(onProgress) }
    const run: ExportRunner<Kind> = windowRuns[kind]
    const { data, mimeType } =
      config.featureFlags?.exportWorker === false
        ? await run({ ...job, config }, { ...options, logger: config.logger, visibility: documentVisibility })
        : await client.run(kind, job, options)
    return new Blob([data], { type: mimeType })
  }

  block.exportVideo = async (id, ...given) => {
    checkArgument('handle', id, number())
    const { abortSignal, onProgress, ...options } = readVideoExportArguments(given)
    const audioCodec = await resolveAudioCodec(editor, options.audioCodec)
    // `block` comes after the spread, so a key of that name among the options can't replace the
    // checked id.
    return exportMedia('exportVideo', { ...options, block: id, audioCodec }, { abortSignal, onProgress })
  }
  block.exportAudio = async (id, given = {}) => {
    checkArgument('handle', id, number())
    checkArgument('options', given, audioExportOptions)
    const { abortSignal, onProgress, ...options } = given
    // Only MP4 needs a codec chosen here. For other types, and when none is given, the codec
    // passes as it is and the capabilities aren't asked for.
    const isMP4 = options.mimeType === 'audio/mp4'
    const audioCodec = isMP4 ? await resolveAudioCodec(editor, options.audioCodec) : options.audioCodec
    return exportMedia('exportAudio', { ...options, block: id, audioCodec }, { abortSignal, onProgress })
  }
  // Without the flag, `export` and `exportWithColorMask` stay the methods they were.
  if (!config.featureFlags?.exportWorker) return

  block.export = async (id, ...given) => {
    checkArgument('handle', id, number())
    const { abortSignal, onProgress, ...options } = readExportArguments(
      given,
      "If you're using the deprecated signature:",
    )
    const job = await prepare<'exportStatic'>({ ...options, block: id }, engine._unstable_exportInactivityTimeout)
    const { data, mimeType } = await client.run('exportStatic', job, {
      abortSignal,
      onProgress: onProgress && (({ exportedPages, totalPages }) => onProgress(exportedPages, totalPages)),
    })
    // `runStaticExport` hands a staged result over unread, so the file is read here. The media
    // runs read theirs before they return.
    const staged = opfsResultUri(data)
    return new Blob([staged ? await readOpfsResult(staged) : data], { type: mimeType })
  }
  block.exportWithColorMask = async (id, ...given) => {
    checkArgument('handle', id, number())
    const { mask, options } = readColorMaskArguments(given)
    // `onProgress` is taken out although nothing calls it: a function left among the options
    // couldn't be posted to a worker. This kind of export has no progress to report.
    const { abortSignal, onProgress: _, ...exportOptions } = options
    const timeout = engine._unstable_exportInactivityTimeout
    const job = await prepare<'exportWithColorMask'>({ ...exportOptions, ...mask, block: id }, timeout)
    const { data, mimeType } = await client.run('exportWithColorMask', job, { abortSignal })
    // The picture comes first and the mask second, in the order of the `data` tuple.
    return [new Blob([data[0]], { type: mimeType }), new Blob([data[1]], { type: mimeType })]
  }
}

/** The best codec that this web view can encode. */
async function resolveAudioCodec(editor: EditorAPI, codec = AudioCodec.Auto): Promise<AudioCodec> {
  // A codec that the caller names is taken without asking whether it can be encoded.
  if (codec !== AudioCodec.Auto) return codec
  await editor.checkCapabilities()
  const canEncode = (capability: string) => editor.getCapabilityState(capability) === 'supported'
  // Opus is chosen only when it is supported and AAC isn't. With both, or with neither, the answer
  // is AAC.
  return !canEncode('aacEncode') && canEncode('opusEncode') ? AudioCodec.Opus : AudioCodec.AAC
}
