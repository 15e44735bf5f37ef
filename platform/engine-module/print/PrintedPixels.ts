/*
 * Turns an image into the bytes and dictionary entries of a PDF image object. Colours below full
 * quality in RGB go through the JPEG encoder; all else, opacity included, has its pixels converted
 * to the wanted channels, written as differences between rows and deflated. The entries tell a
 * reader how to undo exactly those steps, so bytes and entries are made together and must change
 * together.
 */
import type { CanvasKit, Image } from 'canvaskit-wasm'
import { Failure } from '../native/Failure'
import { withPixels } from './readPixels'

export type Inks = 'DeviceRGB' | 'DeviceCMYK' | 'DeviceGray'

/** A picture as it lies in a PDF. */
export interface PrintedPixels {
  readonly bytes: Uint8Array
  readonly inks: Inks
  readonly entries: Readonly<Record<string, string | number | Record<string, number>>>
}

/** Below full quality as a JPEG, which this engine can't write in printing inks. */
export async function printedColors(
  kit: CanvasKit,
  image: Image,
  inks: 'DeviceRGB' | 'DeviceCMYK',
  quality: number,
): Promise<PrintedPixels> {
  if (quality >= 1 || inks === 'DeviceCMYK') return packed(kit, image, inks)
  // Quality is a part of 1 here and a percentage for the encoder: 0.8 becomes 80, while 0.001
  // would round to 0 and is raised to 1.
  const bytes = image.encodeToBytes(kit.ImageFormat.JPEG, Math.max(1, Math.round(quality * 100)))
  if (!bytes) throw new Failure('The picture could not be written.')
  return { bytes, inks, entries: { ...sizeEntries(image), Filter: 'DCTDecode' } }
}

export const printedOpacity = (kit: CanvasKit, image: Image): Promise<PrintedPixels> => packed(kit, image, 'DeviceGray')

const sizeEntries = (image: Image) => ({
  Type: 'XObject',
  Subtype: 'Image',
  Width: image.width(),
  Height: image.height(),
  BitsPerComponent: 8,
})

/** Writes what a pixel of four bytes, which begins at `from`, gives into a row. */
type Convert = (pixels: Uint8Array, from: number, row: Uint8Array, to: number) => void

const channels: Readonly<Record<Inks, readonly [count: number, convert: Convert]>> = {
  DeviceRGB: [
    3,
    (pixels, from, row, to) => {
      row[to] = pixels[from]!
      row[to + 1] = pixels[from + 1]!
      row[to + 2] = pixels[from + 2]!
    },
  ],
  DeviceCMYK: [
    4,
    (pixels, from, row, to) => {
      const [red, green, blue] = [pixels[from]!, pixels[from + 1]!, pixels[from + 2]!]
      // The lightest channel decides how much black is needed, and the other inks are stretched to
      // what remains. Red 204, green 153, blue 0 give a strength of 1.25, so the inks are 0, 64,
      // 255 and 51. Black itself has nothing to divide by and becomes 0, 0, 0, 255.
      const light = Math.max(red, green, blue)
      const strength = light === 0 ? 0 : 255 / light
      row[to] = Math.round((light - red) * strength)
      row[to + 1] = Math.round((light - green) * strength)
      row[to + 2] = Math.round((light - blue) * strength)
      row[to + 3] = 255 - light
    },
  ],
  // How much of the picture is there.
  DeviceGray: [
    1,
    (pixels, from, row, to) => {
      row[to] = pixels[from + 3]!
    },
  ],
}

/** Rows are written as their difference to the one above, which packs several times better. */
const differenceToAbove = 2

async function packed(kit: CanvasKit, image: Image, inks: Inks): Promise<PrintedPixels> {
  const [count, convert] = channels[inks]
  const rows = withPixels(kit, image, (pixels) => differences(pixels, image.width(), image.height(), count, convert))
  // Colors and Columns give a reader the length of a row, so they must match the count and width
  // that `differences` was called with.
  const parameters = { Predictor: 15, Colors: count, BitsPerComponent: 8, Columns: image.width() }
  return {
    bytes: await deflated(rows),
    inks,
    entries: { ...sizeEntries(image), Filter: 'FlateDecode', DecodeParms: parameters },
  }
}

function differences(pixels: Uint8Array, width: number, height: number, count: number, convert: Convert) {
  const length = width * count
  // Each row has one byte more for the number of its form: two RGB pixels take 7 bytes, not 6.
  const rows = new Uint8Array((length + 1) * height)
  // Two buffers take turns. The first row is compared with zeros, and later a reused buffer needs
  // no clearing, since `convert` fills all of it.
  let above = new Uint8Array(length)
  let row = new Uint8Array(length)
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) convert(pixels, (y * width + x) * 4, row, x * count)
    const start = y * (length + 1)
    rows[start] = differenceToAbove
    // Negative differences wrap around in a byte: 10 below 20 is stored as 246, and adding 20
    // again modulo 256 gives 10.
    for (let index = 0; index < length; index++) rows[start + 1 + index] = row[index]! - above[index]!
    ;[above, row] = [row, above]
  }
  return rows
}

/**
 * The platform's `deflate` includes the zlib header and checksum, which FlateDecode expects.
 */
async function deflated(bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array> {
  const stream = new Blob([bytes]).stream().pipeThrough(new CompressionStream('deflate'))
  return new Uint8Array(await new Response(stream).arrayBuffer())
}
