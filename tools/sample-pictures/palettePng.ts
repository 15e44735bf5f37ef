import { zlibSync } from 'fflate'
import { pngFile } from 'platform/engine-module/pictures'

interface Pixels {
  readonly width: number
  readonly height: number
  /** Red, green, blue and alpha, premultiplied. */
  readonly pixels: Uint8Array
}

/** Of 256 entries: for the shades of the drawing, and for the opacities of its edge. The first one is clear. */
const shades = 224
const opacities = 30

/** A PNG a quarter as large as one of all colours. What is drawn in shades of one colour looks the same. */
export function palettePng({ width, height, pixels }: Pixels): Uint8Array {
  const count = width * height
  const isOpaque = (index: number) => pixels[index * 4 + 3] === 255
  const brightness = (index: number) => pixels[index * 4]! + pixels[index * 4 + 1]! + pixels[index * 4 + 2]!
  let [darkest, brightest] = [765, 0]
  for (let index = 0; index < count; index++) {
    if (!isOpaque(index)) continue
    darkest = Math.min(darkest, brightness(index))
    brightest = Math.max(brightest, brightness(index))
  }
  const entryOf = (index: number): number => {
    if (!isOpaque(index)) return Math.ceil((pixels[index * 4 + 3]! / 255) * opacities)
    const shade = (brightness(index) - darkest) / Math.max(1, brightest - darkest)
    return 1 + opacities + Math.round(shade * (shades - 1))
  }

  // Each row begins with the number of its filter: none.
  const rows = new Uint8Array((width + 1) * height)
  const sums = Array.from({ length: 1 + opacities + shades }, () => [0, 0, 0, 0, 0])
  for (let index = 0; index < count; index++) {
    const entry = entryOf(index)
    rows[index + Math.floor(index / width) + 1] = entry
    const sum = sums[entry]!
    for (let channel = 0; channel < 4; channel++) sum[channel]! += pixels[index * 4 + channel]!
    sum[4]!++
  }
  const header = new Uint8Array(13)
  const numbers = new DataView(header.buffer)
  numbers.setUint32(0, width)
  numbers.setUint32(4, height)
  header.set([8, 3], 8)
  const channelsOf = ([red, green, blue, alpha]: readonly number[]) =>
    [red!, green!, blue!].map((channel) => Math.round((channel * 255) / Math.max(1, alpha!)))
  return pngFile([
    { type: 'IHDR', data: header },
    { type: 'PLTE', data: Uint8Array.from(sums.flatMap(channelsOf)) },
    { type: 'tRNS', data: Uint8Array.from(sums, ([, , , alpha, pixelsThere]) => alpha! / Math.max(1, pixelsThere!)) },
    { type: 'IDAT', data: zlibSync(rows, { level: 9 }) },
  ])
}
