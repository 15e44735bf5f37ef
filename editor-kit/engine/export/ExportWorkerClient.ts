/*
 * Runs one export in a worker of its own: posts the job with its configuration, passes logs and
 * progress on as messages come in, and settles the promise at the result or a failure. Each
 * message also restarts a deadline, so silence ends the run as well. Aborting only tells the
 * worker; the promise then waits for its answer. Whichever way it ends, listeners, clock and
 * worker are cleared away.
 */
import type { AbortSignalLike } from 'editor-kit/api'
import type { EngineConfig } from '../configuration/EngineConfig'
import { RunClock } from '../host/clock/RunClock'
import { reviveExportError } from './exportFailure'
import type { ExportJob, ExportKind, ExportKinds, ExportResult, FromWorker, ToWorker } from './messages'
import { startExportWorker } from './startExportWorker'
import { documentVisibility } from './visibility'
import { exportWorkerConfig } from './workerOptions'

export interface ClientOptions<Kind extends ExportKind> {
  readonly abortSignal?: AbortSignalLike
  readonly onProgress?: (progress: ExportKinds[Kind]['progress']) => void
}

/** Milliseconds of running time after which a worker that says nothing, not even that it lives, is given up. */
const longestSilence = 60_000

/** Has a worker export, and ends it whatever comes of it. */
export class ExportWorkerClient {
  constructor(private readonly config: EngineConfig) {}

  async run<Kind extends ExportKind>(
    kind: Kind,
    job: Omit<ExportJob<Kind>, 'config'>,
    { abortSignal, onProgress }: ClientOptions<Kind>,
  ): Promise<ExportResult<Kind>> {
    // Awaited before the worker starts, so a failure here leaves none running.
    const config = await exportWorkerConfig(this.config)
    const worker = startExportWorker(this.config)
    const clock = new RunClock()
    const post = (message: ToWorker) => worker.postMessage(message)
    const abort = () => post({ msg: `${kind}Abort` })
    const stopVisibility = documentVisibility.subscribe((visible) => post({ msg: 'setVisibility', visible }))
    try {
      return await new Promise((resolve, reject) => {
        const refuse = (text: string) => () => reject(new Error(text))
        const awaitSign = () => clock.deadline(longestSilence, refuse('The export worker does not answer any more.'))
        let cancelDeadline = awaitSign()
        worker.onmessage = ({ data }: MessageEvent<FromWorker>) => {
          cancelDeadline()
          // The worker gives a sign of life each second, so a long export without progress isn't
          // taken for a dead one.
          cancelDeadline = awaitSign()
          this.receive(kind, data, { resolve, reject, onProgress: abortSignal?.aborted ? undefined : onProgress })
        }
        worker.onerror = ({ message }) => reject(new Error(message || 'The export worker could not be started.'))
        worker.onmessageerror = refuse('The export worker sent something that could not be read.')
        // A signal that is already aborted fires no event. The abort is then posted ahead of the
        // job, and the worker starts the job with an aborted signal.
        if (abortSignal?.aborted) abort()
        else abortSignal?.addEventListener('abort', abort, { once: true })
        post({ ...job, config, msg: kind } as unknown as ToWorker)
      })
    } finally {
      abortSignal?.removeEventListener?.('abort', abort)
      stopVisibility()
      clock.stop()
      // After a failure or a missed deadline the worker may still be busy.
      worker.terminate()
    }
  }

  private receive<Kind extends ExportKind>(
    kind: Kind,
    message: FromWorker,
    {
      resolve,
      reject,
      onProgress,
    }: Pick<ClientOptions<Kind>, 'onProgress'> & {
      readonly resolve: (result: ExportResult<Kind>) => void
      readonly reject: (reason: unknown) => void
    },
  ): void {
    // Names carry the kind: for exportVideo, exportVideoFinished resolves and exportVideoProgress
    // reports.
    const { msg, ...content } = message
    // Nothing is left to do, as onmessage has already restarted the deadline.
    if (msg === 'exportAlive') return
    if (msg === 'exportLog') this.config.logger(message.message, message.logLevel)
    else if (msg === `${kind}Finished`) resolve(content as unknown as ExportResult<Kind>)
    else if (msg === `${kind}Progress`) onProgress?.(content as unknown as ExportKinds[Kind]['progress'])
    else if ('error' in message) reject(reviveExportError(message.error))
    else console.error('Unknown message received', message)
  }
}
