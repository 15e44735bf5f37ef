/*
 * Collects what a print worker needs, sends it as one message and waits for one answer. The
 * scene's text is fetched before the worker starts, and the worker ends with the answer, good or
 * bad.
 */
import type { ExportOrder, PrintOrder } from '../line/messages'
import type { PrintAnswer, PrintJob } from './printWorker'

/** Has a worker make a print file of a stored scene: a poster takes a while to put into inks. */
export async function printScene(
  { scene, files, marks }: ExportOrder,
  { standard, title }: PrintOrder,
): Promise<Uint8Array<ArrayBuffer>> {
  // Whole addresses, because a worker would read relative ones against its own script.
  const address = (path: string) => new URL(path, document.baseURI).href
  const job: PrintJob = {
    sceneString: await (await fetch(scene)).text(),
    assets: address('assets/'),
    engineFiles: address('assets/core/'),
    package: address('pdfx/dist/index.js'),
    files,
    marks,
    standard,
    title,
  }
  const worker = new Worker(address('pdfx/worker.js'))
  const answer = new Promise<Uint8Array<ArrayBuffer>>((resolve, reject) => {
    // The reason stays in the console; the caller gets the sentence, or a general one where the
    // worker sent none.
    const fail = (reason: unknown, sentence = 'The design could not be exported.') => {
      console.error('A print file failed:', reason)
      reject(new Error(sentence))
    }
    worker.onerror = ({ message }) => fail(message)
    worker.onmessage = ({ data }: MessageEvent<PrintAnswer>) => {
      if ('file' in data) resolve(data.file)
      else fail(data.reason, data.sentence)
    }
  })
  worker.postMessage(job)
  return answer.finally(() => worker.terminate())
}
