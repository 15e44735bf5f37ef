/** The script of the worker in which drawings are rendered, one after the other. */
import type { WorkerFailure } from '../../module/PatientWorker'
import { type Pixels, renderDrawing, startRenderer } from './renderDrawing'

export interface DrawingTask {
  readonly bytes: Uint8Array
  readonly size: Pick<Pixels, 'width' | 'height'>
}

/** The first message; all others are tasks. */
export interface DrawingTools {
  readonly module: WebAssembly.Module
  readonly fonts: readonly Uint8Array[]
}

type DrawingAnswer = Pixels | WorkerFailure

let tools: DrawingTools | undefined
let started: Promise<void> | undefined

self.onmessage = async ({ data }: MessageEvent<DrawingTools | DrawingTask>) => {
  if ('module' in data) {
    tools = data
    started = startRenderer(data.module)
    return
  }
  try {
    await started
    // biome-ignore lint/style/noNonNullAssertion: the first message has brought them.
    const pixels = renderDrawing(data.bytes, data.size, tools!.fonts)
    answer(pixels, [pixels.data.buffer])
  } catch (error) {
    answer({ failure: String(error) })
  }
}

const answer = (message: DrawingAnswer, moved: Transferable[] = []) => self.postMessage(message, { transfer: moved })
