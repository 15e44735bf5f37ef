import type { CanvasKit, ImageInfo, Surface } from 'canvaskit-wasm'
import type { Size } from '../geometry'

/**
 * Clear pixels in memory; nothing when there are too many. The library's own short way calls its colours free of their
 * transparency, which they are not: in the next picture every half-clear edge would be dark.
 */
export function makeSurface(kit: CanvasKit, { width, height }: Size): Surface | null {
  const seed = kit.MakeSurface(1, 1)
  const info = {
    width,
    height,
    colorType: kit.ColorType.RGBA_8888,
    alphaType: kit.AlphaType.Premul,
    colorSpace: kit.ColorSpace.SRGB,
  }
  try {
    return seed && surfaceLike(seed, info)
  } finally {
    seed?.delete()
  }
}

/** Pixels that lie where those of another surface do; nothing when there are too many. */
export function surfaceLike(other: Surface, info: ImageInfo): Surface | null {
  try {
    return other.makeSurface(info)
  } catch {
    // The library stumbles over the surface that it didn't get.
    return null
  }
}
