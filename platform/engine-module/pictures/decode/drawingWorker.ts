/** The script of the worker in which drawings are rendered, one after the other. */
import type { WorkerFailure } from '../../module/PatientWorker'
import { foreignPicture, pngAddress } from './drawing/embeddedPictures'
import { openDrawing, type Pixels, renderDrawing, startRenderer } from './renderDrawing'

export interface DrawingTask {
  readonly bytes: Uint8Array
  readonly size: Pick<Pixels, 'width' | 'height'>
  readonly fonts: readonly Uint8Array[]
}

type DrawingAnswer = Pixels | WorkerFailure

/**
 * Kept as a promise, so that tasks arriving while the renderer still starts can wait for it.
 */
let started: Promise<void> | undefined

self.onmessage = async ({ data }: MessageEvent<WebAssembly.Module | DrawingTask>) => {
  // The first message; all others are tasks.
  if (data instanceof WebAssembly.Module) {
    started = startRenderer(data)
    return
  }
  try {
    // Inside the try, so that a failed start is reported as the answer to the task.
    await started
    const drawing = openDrawing(data.bytes, data.size)
    // Decoding pictures is asynchronous while rendering isn't, so all replacements have to be
    // ready beforehand.
    const pictures = await Promise.all(
      drawing.pictures.map(async (address) => [address, await readable(address)] as const),
    )
    const pixels = renderDrawing(drawing, new Map(pictures), data.fonts)
    // The buffer is moved, not copied, and can't be used here afterwards.
    answer(pixels, [pixels.data.buffer])
  } catch (error) {
    answer({ failure: String(error) })
  }
}

const answer = (message: DrawingAnswer, moved: Transferable[] = []) => self.postMessage(message, { transfer: moved })

/** The browser around knows every kind of picture. */
async function readable(address: string): Promise<string> {
  // A picture that needs no conversion, or that the browser can't decode either, keeps its
  // address.
  const picture = foreignPicture(address)
  const bitmap = picture && (await createImageBitmap(new Blob([picture.bytes], picture)).catch(() => undefined))
  if (!bitmap) return address
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height)
  canvas.getContext('2d')?.drawImage(bitmap, 0, 0)
  // Without options convertToBlob writes PNG, which is what the new address announces.
  return pngAddress(new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer()))
}
