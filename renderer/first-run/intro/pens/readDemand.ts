import { luminance } from '../introColors'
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
  /** The demand that a density of 1 would turn into this. */
  readonly scale: number
}

/** The brightest quarter of the picture counts as its paper; the darker a pixel is against it, the more ink it wants. */
export function readDemand(
  rgba: Uint8ClampedArray,
  width: number,
  height: number,
  density: number,
  palette: boolean,
): PictureDemand {
  const scale = density * 0.6
  const demand = readLightness(rgba, width * height, palette)
  const white = Math.max(0.3, (0.94 * paperLevel(demand)) / 255)
  for (let i = 0; i < demand.length; i++) {
    const darkness = 1 - Math.min(1, demand[i] / white)
    demand[i] = darkness < 0.05 ? 0 : -Math.log(1 - Math.min(darkness, 0.96)) * scale
  }
  return { width, height, demand, colors: palette ? readColors(rgba, width * height) : undefined, scale }
}

function readLightness(rgba: Uint8ClampedArray, pixels: number, palette: boolean): Float32Array {
  const lightness = new Float32Array(pixels)
  for (let i = 0, at = 0; i < pixels; i++, at += 4) {
    const [red, green, blue] = [rgba[at], rgba[at + 1], rgba[at + 2]]
    const plain = luminance(red, green, blue) / 255
    // Strong colours draw like darker tones, or a bright orange would hardly show.
    lightness[i] = palette ? Math.min(plain, (0.55 * Math.min(red, green, blue)) / 255 + 0.45 * plain) : plain
  }
  return lightness
}

/** The lightness, 64 to 255, above which a quarter of the picture lies. */
function paperLevel(lightness: Float32Array): number {
  const histogram = new Uint32Array(256)
  for (const value of lightness) histogram[Math.floor(255 * value)]++
  let level = 255
  for (let brighter = histogram[level]; brighter <= lightness.length / 4 && level > 64; ) brighter += histogram[--level]
  return level
}

function readColors(rgba: Uint8ClampedArray, pixels: number): Int32Array {
  const colors = new Int32Array(pixels)
  for (let i = 0, at = 0; i < pixels; i++, at += 4) {
    const accent = snapToAccent(rgba[at], rgba[at + 1], rgba[at + 2])
    colors[i] = accent ? (accent[0] << 16) | (accent[1] << 8) | accent[2] : noColor
  }
  return colors
}
