import type { Size } from 'basics/geometry'
import { decodeBeside } from 'editor-kit/pictures'
import type { EngineOptions } from '../configuration/EngineConfig'
import { normalizeEngineConfig } from '../configuration/normalizeEngineConfig'
import { drawDrawing } from '../engineModule'
import { fileLocator } from '../loading/loadEngine'

/**
 * Draws a picture from outside in a size, as a PNG. That happens beside the page, which a hostile one could hold up for good, and
 * is given up after a while. Drawings need the engine's files.
 */
export async function drawPicture(picture: Blob, size: Size, engine?: EngineOptions): Promise<Blob> {
  const canvas = new OffscreenCanvas(size.width, size.height)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('Could not create context')
  if (picture.type.startsWith('image/svg')) {
    const bytes = new Uint8Array(await picture.arrayBuffer())
    const locateFile = fileLocator(normalizeEngineConfig(engine))
    context.putImageData(await drawDrawing({ locateFile }, bytes, size), 0, 0)
  } else {
    const bitmap = await inTime(
      decodeBeside(picture, { resizeWidth: size.width, resizeHeight: size.height, resizeQuality: 'high' }),
    )
    context.drawImage(bitmap, 0, 0)
    bitmap.close()
  }
  return canvas.convertToBlob({ type: 'image/png' })
}

const patience = 10_000

/** The decoder ends by itself some time: a picture of pixels has only so many. */
function inTime(decoding: Promise<ImageBitmap>): Promise<ImageBitmap> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error('The picture takes too long.'))
      decoding.then((late) => late.close()).catch(() => {})
    }, patience)
    decoding.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
