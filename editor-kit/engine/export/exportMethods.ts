/*
 * Makes the export methods of the block API. Each one checks its arguments, has prepare save the
 * scene to a string together with the editor's settings, runs the job and wraps the returned bytes
 * in a Blob. Video and audio share exportMedia, which settles the codec and can also run in the
 * window; the other two go to a worker at every call. Callbacks and abort signals are split from
 * the options, since functions can't be posted to a worker.
 */
import {
  type AbortSignalLike,
  AudioCodec,
  audioExportOptions,
  type BlockAPI,
  checkArgument,
  type EditorAPI,
  guardCallback,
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

/**
 * Exports by a second engine, which gets the scene as the first one has it at the call. They take the place of the methods of
 * the same names.
 */
interface ExportSource {
  readonly block: BlockAPI
  readonly scene: SceneAPI
  readonly editor: EditorAPI
  readonly config: EngineConfig
  /** How long the export may stand still, in milliseconds; asked for at each call. */
  readonly inactivityTimeout: () => number
}

/**
 * Passed to saveToString as allowed. For an address of another scheme prepare answers with the
 * absolute one, or with the same again if that fails.
 */
const sceneSchemes = ['blob', 'bundle', 'file', 'http', 'https', 'buffer', 'opfs', 'data']

/** What travels to the other engine with the options of every kind. */
async function prepare({
  block,
  scene,
  editor,
  inactivityTimeout,
}: ExportSource): Promise<Omit<ExportJob<ExportKind>, 'config' | 'exportOptions'>> {
  // No scene and a handle that is no longer valid both end the export before anything is saved.
  const active = scene.get()
  if (active === null || !block.isValid(active)) throw new Error('No valid scene available.')
  return {
    sceneString: await scene.saveToString({
      allowedResourceSchemes: sceneSchemes,
      // The other engine may lack what this window's resolver goes by. What can't be found here can't be found there.
      onDisallowedResourceScheme: (uri) => editor.getAbsoluteURI(uri).catch(() => uri),
    }),
    workerOptions: gatherWorkerOptions(editor),
    inactivityTimeout: inactivityTimeout(),
  }
}

type MediaKind = 'exportVideo' | 'exportAudio'

/** Where the flag keeps media exports in the window. */
const windowRuns: { readonly [Kind in MediaKind]: ExportRunner<Kind> } = {
  exportVideo: runVideoExport,
  exportAudio: runAudioExport,
}

interface MediaCallbacks {
  readonly abortSignal?: AbortSignalLike
  readonly onProgress?: (rendered: number, encoded: number, total: number) => void
}

async function exportMedia<Kind extends MediaKind>(
  kind: Kind,
  source: ExportSource,
  { abortSignal, onProgress, ...given }: ExportKinds[Kind]['options'] & MediaCallbacks,
): Promise<Blob> {
  const { config, editor } = source
  // The scene is saved before the codec is looked up, so edits made during that wait stay out of
  // the export.
  const prepared = await prepare(source)
  // Sound that isn't encoded needs no codec.
  const isEncoded = kind === 'exportVideo' || given.mimeType === 'audio/mp4'
  // For sound other than 'audio/mp4' the given value goes on untouched, even when it is Auto or
  // missing.
  const audioCodec = isEncoded ? await resolveAudioCodec(editor, given.audioCodec) : given.audioCodec
  const job = { ...prepared, exportOptions: { ...given, audioCodec } as ExportKinds[Kind]['options'] }
  const report = ({ renderedFrames, encodedFrames, totalFrames }: MediaProgress) =>
    onProgress?.(renderedFrames, encodedFrames, totalFrames)
  const options: ClientOptions<Kind> = { abortSignal, onProgress: guardCallback(report) }
  const run: ExportRunner<Kind> = windowRuns[kind]
  // Only an explicit false keeps the export in the window; without the flag, or without any flags,
  // the worker is used.
  const { data, mimeType } =
    config.featureFlags?.exportWorker === false
      ? await run({ ...job, config }, { ...options, logger: config.logger, visibility: documentVisibility })
      : await new ExportWorkerClient(config).run(kind, job, options)
  return new Blob([data], { type: mimeType })
}

export function makeExportVideo(source: ExportSource): BlockAPI['exportVideo'] {
  return async (block, ...given) => {
    // Inside an async function a failed check rejects the promise rather than throwing at the
    // caller. Below, block comes last, so that an option of that name can't replace it.
    checkArgument('handle', block, number())
    return exportMedia('exportVideo', source, { ...readVideoExportArguments(given), block })
  }
}

export function makeExportAudio(source: ExportSource): BlockAPI['exportAudio'] {
  return async (block, given = {}) => {
    checkArgument('handle', block, number())
    checkArgument('options', given, audioExportOptions)
    return exportMedia('exportAudio', source, { ...given, block })
  }
}

export function makeExport(source: ExportSource): BlockAPI['export'] {
  return async (block, ...given) => {
    checkArgument('handle', block, number())
    const { abortSignal, onProgress, ...options } = readExportArguments(
      given,
      "If you're using the deprecated signature:",
    )
    const job = { ...(await prepare(source)), exportOptions: { ...options, block } }
    const { data, mimeType } = await new ExportWorkerClient(source.config).run('exportStatic', job, {
      abortSignal,
      onProgress: guardCallback(({ exportedPages, totalPages }) => onProgress?.(exportedPages, totalPages)),
    })
    // data may name a file in OPFS instead of holding the content; then the bytes are read from
    // there.
    const staged = opfsResultUri(data)
    return new Blob([staged ? await readOpfsResult(staged) : data], { type: mimeType })
  }
}

export function makeExportWithColorMask(source: ExportSource): BlockAPI['exportWithColorMask'] {
  return async (block, ...given) => {
    checkArgument('handle', block, number())
    const { mask, options } = readColorMaskArguments(given)
    // onProgress is taken out because a function can't be cloned into a message.
    const { abortSignal, onProgress: _, ...exportOptions } = options
    // The mask's fields are spread after the options and win over them.
    const job = { ...(await prepare(source)), exportOptions: { ...exportOptions, ...mask, block } }
    const client = new ExportWorkerClient(source.config)
    const { data, mimeType } = await client.run('exportWithColorMask', job, { abortSignal })
    return [new Blob([data[0]], { type: mimeType }), new Blob([data[1]], { type: mimeType })]
  }
}

/** The best codec that this web view can encode. */
async function resolveAudioCodec(editor: EditorAPI, codec = AudioCodec.Auto): Promise<AudioCodec> {
  if (codec !== AudioCodec.Auto) return codec
  // The states below are read at once, so the check must be over first.
  await editor.checkCapabilities()
  const canEncode = (capability: string) => editor.getCapabilityState(capability) === 'supported'
  // Opus is taken only where it can be encoded and AAC can't. With neither, the answer is still
  // AAC.
  return !canEncode('aacEncode') && canEncode('opusEncode') ? AudioCodec.Opus : AudioCodec.AAC
}
