import type { CanvasKit, Image } from 'canvaskit-wasm'
import { withPixels } from '../drawing'
import { numbersIn, pngFile } from '../pictures/pngFile'
import { packPixels } from './packPixels'
import { isOpaque, plainPixels } from './plainPixels'

/** The drawing library's own writer knows no levels. */
export async function writePng(kit: CanvasKit, image: Image, level: number): Promise<Uint8Array> {
  const [width, height] = [image.width(), image.height()]
  const pixels = withPixels(kit, image, (pixels) =>
    isOpaque(pixels)
      ? plainPixels({ pixels, width, height }, 'DeviceRGB')
      : { bytes: pixels.slice(), width, height, depth: 4 },
  )
  return pngFile([
    { type: 'IHDR', data: headerOf(width, height, pixels.depth === 4) },
    { type: 'sRGB', data: Uint8Array.of(0) },
    { type: 'IDAT', data: await packPixels(pixels, level) },
  ])
}

function headerOf(width: number, height: number, hasOpacity: boolean): Uint8Array {
  const header = new Uint8Array(13)
  numbersIn(header).setUint32(0, width)
  numbersIn(header).setUint32(4, height)
  // Eight bits for each channel.
  header.set([8, hasOpacity ? 6 : 2], 8)
  return header
}
