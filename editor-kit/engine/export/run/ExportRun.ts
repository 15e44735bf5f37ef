import {
  type AbortSignalLike,
  abortError,
  BlockAPI,
  EditorAPI,
  type Logger,
  runAbortable,
  SceneAPI,
} from 'editor-kit/api'
import type { NativeEngine } from 'editor-kit/module'
import { loadEngine } from '../../loading/loadEngine'
import type { ReadableValue } from '../../observables'
import type { ExportJob, ExportKind, ExportKinds, ExportResult, ExportWorkerOptions } from '../messages'
import { applyExportWorkerSettings } from '../workerOptions'
import { ActivityWatch } from './ActivityWatch'
import { reviveUriResolver } from './reviveUriResolver'
import { Stepper } from './Stepper'

export interface RunOptions<Kind extends ExportKind> {
  readonly logger: Logger
  readonly abortSignal?: AbortSignalLike
  readonly visibility: ReadableValue<boolean>
  readonly onProgress?: (progress: ExportKinds[Kind]['progress']) => void
}

export type ExportRunner<Kind extends ExportKind> = (
  job: ExportJob<Kind>,
  options: RunOptions<Kind>,
) => Promise<ExportResult<Kind>>

/** When the export engine is to go on: it may be told to wait, and to lose no time after a step that got somewhere. */
interface Pace {
  readonly mayUpdate?: () => boolean
  readonly isUrgent?: (moreWork: boolean) => boolean
}

/** An engine made for one export, with the scene as the window's engine has it. */
export class ExportRun {
  readonly block: BlockAPI

  private constructor(
    private readonly native: NativeEngine,
    readonly activity: ActivityWatch,
    private readonly abortSignal: AbortSignalLike | undefined,
  ) {
    this.block = new BlockAPI(native)
  }

  /** Prepares the engine, lets it export, and deletes it in any case. */
  static async with<Kind extends ExportKind, Result>(
    job: ExportJob<Kind>,
    { logger, abortSignal, visibility }: RunOptions<Kind>,
    use: (run: ExportRun, native: NativeEngine) => Promise<Result>,
  ): Promise<Result> {
    const activity = new ActivityWatch(visibility, job.inactivityTimeout)
    let native: NativeEngine | undefined
    // Nobody should wait for an engine that nobody needs any more.
    const goOn = () => {
      if (abortSignal?.aborted) throw abortError()
    }
    try {
      goOn()
      const config = { ...job.config, logger, audioOutput: 'none' }
      native = await loadEngine(new OffscreenCanvas(64, 64), config, config.wasmMemoryMaximumMegabytes)
      goOn()
      const editor = new EditorAPI(native, { logger })
      await applyWorkerOptions(editor, job.workerOptions, logger)
      await new SceneAPI(native).loadFromString(job.sceneString, { overrideEditorConfig: true })
      return await use(new ExportRun(native, activity, abortSignal), native)
    } finally {
      activity.stop()
      native?.delete()
    }
  }

  /** Steps the engine until the work on it has ended. A failing step, or none that gets anywhere, ends the work too. */
  async drive<Value>(timeoutText: string, { mayUpdate, isUrgent }: Pace, work: () => Promise<Value>): Promise<Value> {
    let fail = (_: unknown) => {}
    const failure = new Promise<never>((_, reject) => {
      fail = reject
    })
    const stepper = new Stepper(() => {
      if (this.activity.timedOut) {
        fail(new Error(timeoutText))
        return
      }
      try {
        const moreWork = (mayUpdate?.() ?? true) && this.native.update()
        if (isUrgent?.(moreWork)) stepper.now()
        else stepper.later()
      } catch (error) {
        fail(error)
      }
    })
    stepper.now()
    try {
      return await Promise.race([work(), failure])
    } finally {
      stepper.stop()
    }
  }

  /** An operation of the engine that the caller can abort. */
  operation<Value>(start: Parameters<typeof runAbortable<Value>>[2]): Promise<Value> {
    return runAbortable(this.native, this.abortSignal, start)
  }
}

async function applyWorkerOptions(editor: EditorAPI, options: ExportWorkerOptions, logger: Logger): Promise<void> {
  if (options.trackingMetadata !== undefined) editor.setTrackingMetadata(options.trackingMetadata)
  await reviveUriResolver(editor, options, logger)
  editor.restoreBuffers(options.buffers)
  applyExportWorkerSettings(editor, options)
}
