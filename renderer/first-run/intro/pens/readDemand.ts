import { snapToAccent } from './snapToAccent'

const noColor = -1

/** What a picture asks of the pens, pixel by pixel. */
export interface PictureDemand {
  readonly width: number
  readonly height: number
  /** The ink that each pixel wants. */
  readonly demand: Float32Array
  /** Packed colours snapped to the accents, -1 for greys; only of pictures that keep their own colours. */
  readonly colors?: Int32Array
  /** How much ink a pixel wants for its darkness. */
  readonly scale: number
}

/** Pixels that are read at a time: well under a frame's work, even before the browser has made these loops fast. */
export const blockSize = 1 << 13

/**
 * The brightest quarter of the picture counts as its paper; the darker a pixel is against it, the more ink it wants.
 * Gives way after each block of pixels.
 */
export function* readDemand(
  rgba: Uint8ClampedArray,
  width: number,
  height: number,
  density: number,
  palette: boolean,
): Generator<void, PictureDemand> {
  const scale = density * 0.6
  const pixels = width * height
  const demand = new Float32Array(pixels)
  const colors = palette ? new Int32Array(pixels) : undefined
  const histogram = new Uint32Array(256)
  for (let from = 0; from < pixels; from += blockSize) {
    const to = Math.min(pixels, from + blockSize)
    readLightness(rgba, demand, from, to, palette)
    for (let i = from; i < to; i++) histogram[Math.floor(255 * demand[i]!)]!++
    if (colors) readColors(rgba, colors, from, to)
    yield
  }
  const white = Math.max(0.3, (0.94 * paperLevel(histogram, pixels)) / 255)
  for (let from = 0; from < pixels; from += blockSize) {
    turnIntoDemand(demand, from, Math.min(pixels, from + blockSize), white, scale)
    yield
  }
  return { width, height, demand, colors, scale }
}

function readLightness(rgba: Uint8ClampedArray, lightness: Float32Array, from: number, to: number, palette: boolean) {
  for (let i = from, at = 4 * from; i < to; i++, at += 4) {
    const plain = (0.2126 * rgba[at]! + 0.7152 * rgba[at + 1]! + 0.0722 * rgba[at + 2]!) / 255
    // Strong colours draw like darker tones, or a bright orange would hardly show.
    lightness[i] = palette
      ? Math.min(plain, (0.55 * Math.min(rgba[at]!, rgba[at + 1]!, rgba[at + 2]!)) / 255 + 0.45 * plain)
      : plain
  }
}

/** The lightness, 64 to 255, above which a quarter of the picture lies. */
function paperLevel(histogram: Uint32Array, pixels: number): number {
  let level = 255
  for (let brighter = histogram[level]!; brighter <= pixels / 4 && level > 64; ) brighter += histogram[--level]!
  return level
}

function turnIntoDemand(lightness: Float32Array, from: number, to: number, white: number, scale: number) {
  for (let i = from; i < to; i++) {
    const darkness = 1 - Math.min(1, lightness[i]! / white)
    lightness[i] = darkness < 0.05 ? 0 : -Math.log(1 - Math.min(darkness, 0.96)) * scale
  }
}

function readColors(rgba: Uint8ClampedArray, colors: Int32Array, from: number, to: number) {
  for (let i = from, at = 4 * from; i < to; i++, at += 4) {
    const accent = snapToAccent(rgba[at]!, rgba[at + 1]!, rgba[at + 2]!)
    colors[i] = accent ? (accent[0] << 16) | (accent[1] << 8) | accent[2] : noColor
  }
}
