/** The script of the worker in which a second engine exports, so that the window keeps its frames. */
import { createObservable } from '../observables'
import { serializeExportError } from './exportFailure'
import type { ExportJob, ExportKind, FromWorker, ToWorker } from './messages'
import type { ExportRunner } from './run/ExportRun'
import { runAudioExport, runVideoExport } from './run/mediaExports'
import { runColorMaskExport, runStaticExport } from './run/stillExports'

/**
 * The keys are the message names that start a job, and aborts takes its own keys from them.
 */
const runs: { readonly [Kind in ExportKind]: ExportRunner<Kind> } = {
  exportVideo: runVideoExport,
  exportAudio: runAudioExport,
  exportStatic: runStaticExport,
  exportWithColorMask: runColorMaskExport,
}

/** Tells listeners of every message, also of one that changes nothing. */
const visibility = createObservable(true, { equals: () => false })
/**
 * The controllers exist before a job does, so an abort that arrives first isn't lost.
 */
const aborts = new Map(Object.keys(runs).map((kind) => [kind as ExportKind, new AbortController()]))

/**
 * Moved buffers are handed over without a copy and can't be read here afterwards.
 */
const post = (message: FromWorker, moved: Transferable[] = []) => self.postMessage(message, { transfer: moved })

/**
 * Failures are posted rather than thrown, which is why the message handler needn't wait for this.
 */
async function run<Kind extends ExportKind>(kind: Kind, job: ExportJob<Kind>): Promise<void> {
  // These signs keep the client's deadline of 60 seconds from running out while there is nothing
  // else to report.
  const alive = setInterval(() => post({ msg: 'exportAlive' }), 1000)
  try {
    const { data, mimeType } = await runs[kind](job, {
      logger: (message, logLevel) => post({ msg: 'exportLog', logLevel, message }),
      abortSignal: aborts.get(kind)?.signal,
      visibility,
      onProgress: (progress) => post({ ...progress, msg: `${kind}Progress` } as FromWorker),
    })
    // One array or a pair: flat makes a list of either, since it leaves typed arrays whole.
    const buffers = [data].flat().map((bytes) => (bytes as Uint8Array<ArrayBuffer>).buffer)
    post({ msg: `${kind}Finished`, data, mimeType } as FromWorker, buffers)
  } catch (error) {
    postFailure(kind, error)
  } finally {
    clearInterval(alive)
  }
}

/** Not everything that can be thrown can travel; its text always can. */
function postFailure(kind: ExportKind, failure: unknown): void {
  // postMessage throws before anything is sent if the error can't be cloned, so just one failure
  // goes out.
  try {
    post({ msg: `${kind}Error`, error: serializeExportError(failure) })
  } catch {
    post({ msg: `${kind}Error`, error: { error: new Error(String(failure)) } })
  }
}

function exportWorkerOnMessage({ data }: MessageEvent<ToWorker>): void {
  const { msg } = data
  if (msg === 'setVisibility') visibility.update(data.visible)
  else if (msg in runs) void run(msg as ExportKind, data as ExportJob<ExportKind>)
  else {
    // 'exportVideoAbort' becomes 'exportVideo'; a name without a controller is logged.
    const abort = aborts.get(msg.replace(/Abort$/, '') as ExportKind)
    if (abort) abort.abort()
    else console.error('Unknown message received', data)
  }
}

self.onmessage = exportWorkerOnMessage
