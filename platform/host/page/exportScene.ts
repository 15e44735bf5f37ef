/*
 * Turns a stored scene into a finished file within the page. An order with print details goes to
 * `printScene`; any other becomes a job for a worker that lives for this one export. The bytes
 * that come back are wrapped in a file with the order's name and type.
 */
import type { ExportJob, FromWorker, ToWorker } from 'editor-kit/engine'
import { engineFiles } from 'editor-kit/module'
import type { ExportOrder } from '../line/messages'
import { printScene } from './printScene'

/** Milliseconds without any progress after which an export is given up. */
const longestStandstill = 60_000

/** Told how much of a film is ready, from 0 to 1. */
type OnProgress = (part: number) => void

/** Has the kit's export worker draw a stored scene. It brings an engine of its own, so the window keeps its frames. */
export async function exportScene(order: ExportOrder, onProgress: OnProgress = () => {}): Promise<File> {
  const bytes = await (order.print ? printScene(order, order.print) : drawScene(order, onProgress))
  return new File([bytes], order.name, { type: order.type })
}

async function drawScene(
  { type, scene, files, block, marks }: ExportOrder,
  onProgress: OnProgress,
): Promise<Uint8Array<ArrayBuffer>> {
  const baseURL = new URL('assets/', document.baseURI).href
  const job: Omit<ExportJob<'exportStatic' | 'exportVideo'>, 'exportOptions'> = {
    sceneString: await (await fetch(scene)).text(),
    config: { baseURL, core: { baseURL: new URL('assets/core/', document.baseURI).href }, presets: {} },
    workerOptions: {
      buffers: [],
      uriResolver: `(uri, resolve) => uri.startsWith('workspace://') ? uri.replace('workspace://', ${JSON.stringify(files)}) : resolve(uri)`,
    },
    inactivityTimeout: longestStandstill,
  }
  const exportOptions = { block, mimeType: type, ...marks }
  // Only films take the video path, the one that reports progress; pictures and PDFs are static.
  const request = { ...job, msg: type === 'video/mp4' ? 'exportVideo' : 'exportStatic', exportOptions } as ToWorker
  return madeByWorker(request, onProgress)
}

function madeByWorker(order: ToWorker, onProgress: OnProgress): Promise<Uint8Array<ArrayBuffer>> {
  const worker = new Worker(new URL(engineFiles.exportWorker, document.baseURI))
  const made = new Promise<Uint8Array<ArrayBuffer>>((resolve, reject) => {
    // The cause goes to the console, while the caller gets one plain sentence whatever went wrong.
    const fail = (reason: unknown) => {
      console.error('An export failed:', reason)
      reject(new Error('The design could not be exported.'))
    }
    worker.onerror = ({ message }) => fail(message)
    worker.onmessage = ({ data }: MessageEvent<FromWorker>) => {
      // The first result or failure settles the promise. Progress is a share of the frames: 30 of
      // 120 gives 0.25.
      if (data.msg === 'exportStaticFinished' || data.msg === 'exportVideoFinished') resolve(data.data)
      else if (data.msg === 'exportVideoProgress') onProgress(data.encodedFrames / data.totalFrames)
      else if ('error' in data) fail(data.error)
    }
  })
  worker.postMessage(order)
  // Ends the worker after a failure, too; otherwise it would keep its engine in memory.
  return made.finally(() => worker.terminate())
}
