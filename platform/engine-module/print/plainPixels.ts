import type { Size } from '../geometry'

export type Inks = 'DeviceRGB' | 'DeviceCMYK' | 'DeviceGray'

/** What was drawn: red, green, blue and opacity of each pixel, free of one another. */
export interface DrawnPixels extends Size {
  readonly pixels: Uint8Array
}

/** Pixels without gaps between them, `depth` bytes for each. */
export interface PlainPixels extends Size {
  readonly bytes: Uint8Array
  readonly depth: number
}

/** Writes what a pixel of four bytes, which begins at `from`, gives. */
type Convert = (pixels: Uint8Array, from: number, bytes: Uint8Array, to: number) => void

const channels: Readonly<Record<Inks, readonly [depth: number, convert: Convert]>> = {
  DeviceRGB: [
    3,
    (pixels, from, bytes, to) => {
      bytes[to] = pixels[from]!
      bytes[to + 1] = pixels[from + 1]!
      bytes[to + 2] = pixels[from + 2]!
    },
  ],
  DeviceCMYK: [
    4,
    (pixels, from, bytes, to) => {
      const [red, green, blue] = [pixels[from]!, pixels[from + 1]!, pixels[from + 2]!]
      const light = Math.max(red, green, blue)
      const strength = light === 0 ? 0 : 255 / light
      bytes[to] = Math.round((light - red) * strength)
      bytes[to + 1] = Math.round((light - green) * strength)
      bytes[to + 2] = Math.round((light - blue) * strength)
      bytes[to + 3] = 255 - light
    },
  ],
  // How much of the picture is there.
  DeviceGray: [
    1,
    (pixels, from, bytes, to) => {
      bytes[to] = pixels[from + 3]!
    },
  ],
}

export function plainPixels({ pixels, width, height }: DrawnPixels, inks: Inks): PlainPixels {
  const [depth, convert] = channels[inks]
  const count = width * height
  const bytes = new Uint8Array(count * depth)
  for (let index = 0; index < count; index++) convert(pixels, index * 4, bytes, index * depth)
  return { bytes, width, height, depth }
}

/** Nothing can be seen through them. */
export function isOpaque(pixels: Uint8Array): boolean {
  for (let at = 3; at < pixels.length; at += 4) if (pixels[at] !== 255) return false
  return true
}
