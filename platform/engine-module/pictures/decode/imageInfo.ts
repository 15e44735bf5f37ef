/*
 * Describes pixels of the given size as RGBA with eight bits per channel in sRGB.
 */
import type { AlphaType, CanvasKit, ImageInfo } from 'canvaskit-wasm'
import type { Size } from '../../geometry'

export const imageInfo = (kit: CanvasKit, { width, height }: Size, alphaType: AlphaType): ImageInfo => ({
  width,
  height,
  alphaType,
  colorType: kit.ColorType.RGBA_8888,
  colorSpace: kit.ColorSpace.SRGB,
})
