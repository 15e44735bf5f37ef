import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import type { DrawingAnswer, DrawingTask, DrawingTools } from './drawingWorker'
import type { Pixels } from './renderDrawing'

/** Shared by all engines of a window. */
let worker: Promise<Worker> | undefined
let last: Promise<unknown> = Promise.resolve()

/**
 * Renders drawings beside the window, one after the other. A filter of a few letters can keep a renderer busy for hours: after
 * `patience` milliseconds the drawing is given up.
 */
export function renderInTime(
  host: Pick<Host, 'readModuleFile'>,
  tools: DrawingTools,
  task: DrawingTask,
  patience = 10_000,
): Promise<Pixels> {
  const rendered = last.then(async () => {
    worker ??= startWorker(host, tools)
    try {
      return await render(await worker, task, patience)
    } catch (error) {
      // It may still be at work, or have broken down over it.
      void worker.then((former) => former.terminate()).catch(() => {})
      worker = undefined
      throw error
    }
  })
  last = rendered.catch(() => {})
  return rendered
}

async function startWorker(host: Pick<Host, 'readModuleFile'>, tools: DrawingTools): Promise<Worker> {
  const script = await host.readModuleFile('drawingWorker')
  const address = URL.createObjectURL(new Blob([script], { type: 'text/javascript' }))
  const started = new Worker(address)
  started.postMessage(tools)
  return started
}

const render = (at: Worker, task: DrawingTask, patience: number): Promise<Pixels> =>
  new Promise((resolve, reject) => {
    const fail = (reason: string) => reject(new Failure(`The drawing cannot be shown: ${reason}`))
    const timer = setTimeout(() => fail('it takes too long.'), patience)
    const end = (answer: DrawingAnswer) => {
      clearTimeout(timer)
      if ('failure' in answer) fail(answer.failure)
      else resolve(answer)
    }
    at.onmessage = ({ data }: MessageEvent<DrawingAnswer>) => end(data)
    at.onerror = ({ message }) => end({ failure: message })
    at.postMessage(task)
  })
