import type { CanvasKit, Image } from 'canvaskit-wasm'
import type { Size } from '../geometry'
import { Failure } from '../native/Failure'

/**
 * Lends the pixels of a picture: red, green, blue and opacity, each by itself. The library would take twice as long to free
 * colours from their opacity, since it doesn't see that most pixels have nothing to free.
 */
export function withPixels<Result>(kit: CanvasKit, image: Image, use: (pixels: Uint8Array) => Result): Result {
  const length = image.width() * image.height() * 4
  const memory = kit.Malloc(Uint8Array, length)
  try {
    const info = { ...infoOf(kit, image), alphaType: kit.AlphaType.Premul }
    if (!image.readPixels(0, 0, info, memory)) throw new Failure('The picture could not be written.')
    // Whoever copies the pixels within the library finds room for them: growing, it would leave these behind.
    kit.Free(kit.Malloc(Uint8Array, length))
    const pixels = memory.toTypedArray() as Uint8Array
    for (let at = 0; at < length; at += 4) {
      const opacity = pixels[at + 3]!
      if (opacity === 255 || opacity === 0) continue
      for (let channel = at; channel < at + 3; channel++)
        pixels[channel] = Math.min(255, Math.round((pixels[channel]! * 255) / opacity))
    }
    return use(pixels)
  } finally {
    kit.Free(memory)
  }
}

/** A copy of the same. */
export const readPixels = (kit: CanvasKit, image: Image): Uint8Array =>
  withPixels(kit, image, (pixels) => pixels.slice())

/** How opaque every pixel is, from 0 to 255, row by row. */
export function opacityOf(kit: CanvasKit, image: Image): Size & { readonly values: Uint8Array } {
  const [width, height] = [image.width(), image.height()]
  const values = new Uint8Array(width * height)
  withPixels(kit, image, (pixels) => {
    for (let index = 0; index < values.length; index++) values[index] = pixels[index * 4 + 3]!
  })
  return { width, height, values }
}

export const infoOf = (kit: CanvasKit, image: Image) => ({
  width: image.width(),
  height: image.height(),
  colorType: kit.ColorType.RGBA_8888,
  alphaType: kit.AlphaType.Unpremul,
  colorSpace: kit.ColorSpace.SRGB,
})
