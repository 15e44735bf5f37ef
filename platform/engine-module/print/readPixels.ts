/*
 * Copies an image out as 8-bit sRGB with colours not multiplied by opacity, four bytes a pixel,
 * and throws a Failure when CanvasKit gives no pixels.
 */
import type { CanvasKit, Image } from 'canvaskit-wasm'
import { Failure } from '../native/Failure'

/** Red, green, blue and opacity, each by itself. */
export function readPixels(kit: CanvasKit, image: Image): Uint8Array<ArrayBuffer> {
  const pixels = image.readPixels(0, 0, {
    width: image.width(),
    height: image.height(),
    colorType: kit.ColorType.RGBA_8888,
    alphaType: kit.AlphaType.Unpremul,
    colorSpace: kit.ColorSpace.SRGB,
  })
  if (!pixels) throw new Failure('The picture could not be written.')
  return pixels as Uint8Array<ArrayBuffer>
}
