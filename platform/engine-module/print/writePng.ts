/*
 * Encodes an image as a PNG at the given compression level, leaving opacity out of the pixels when
 * all of them are opaque.
 */
import type { CanvasKit, Image } from 'canvaskit-wasm'
import { pngFile, pngHeader } from 'editor-kit/pictures'
import { withPixels } from '../drawing'
import { packPixels } from './packPixels'
import { isOpaque, plainPixels } from './plainPixels'

/** The drawing library's own writer knows no levels. */
export async function writePng(kit: CanvasKit, image: Image, level: number): Promise<Uint8Array> {
  const [width, height] = [image.width(), image.height()]
  // The bytes are copied because packing them happens after this callback has returned.
  const pixels = withPixels(kit, image, (pixels) =>
    isOpaque(pixels)
      ? plainPixels({ pixels, width, height }, 'DeviceRGB')
      : { bytes: pixels.slice(), width, height, depth: 4 },
  )
  // The order counts: sRGB must come before IDAT.
  return pngFile([
    pngHeader({ width, height }, pixels.depth === 4),
    { type: 'sRGB', data: Uint8Array.of(0) },
    { type: 'IDAT', data: await packPixels(pixels, level) },
  ])
}
