/*
 * Draws a block once, splits its pixels by colour into a picture and a mask, and encodes both with
 * the same encoder. Both take their size and pixel layout from the one drawing, so they lie
 * exactly over each other.
 */
import type { NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../document'
import { infoOf, readPixels } from '../drawing'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { drawForExport, encoderOf } from './exportPicture'

/** Steps of a channel that encoding and smoothing may have moved a colour away. */
const tolerance = 2

interface MaskedPicture {
  readonly picture: Uint8Array
  readonly mask: Uint8Array
}

/** A picture without its pixels of one colour, and a mask that is black there and white everywhere else. */
export async function exportColorMask(
  engine: Engine,
  block: Block,
  type: string,
  color: readonly [r: number, g: number, b: number],
  options: NativeExportOptions,
): Promise<MaskedPicture> {
  const { kit } = engine
  const encode = encoderOf(engine, type, options)
  const drawn = await drawForExport(engine, block, type, options)
  const info = infoOf(kit, drawn)
  let pixels: Uint8Array
  try {
    pixels = readPixels(kit, drawn)
  } finally {
    drawn.delete()
  }
  const mask = new Uint8Array(pixels.length).fill(255)
  // Channels come as parts of 1 and are compared unrounded: 0.5 becomes 127.5, which 126 to 129
  // match.
  const [r, g, b] = color.map((channel) => channel * 255) as [number, number, number]
  const isNear = (value: number, wanted: number) => Math.abs(value - wanted) <= tolerance
  for (let at = 0; at < pixels.length; at += 4) {
    // Pixels that are wholly transparent already stay white in the mask, whatever colour they
    // hold.
    if (pixels[at + 3] === 0 || !isNear(pixels[at]!, r) || !isNear(pixels[at + 1]!, g) || !isNear(pixels[at + 2]!, b))
      continue
    pixels.fill(0, at, at + 4)
    // One byte fewer than in the picture: the mask turns black but keeps its alpha of 255.
    mask.fill(0, at, at + 3)
  }
  return { picture: await encoded(pixels), mask: await encoded(mask) }

  async function encoded(bytes: Uint8Array): Promise<Uint8Array> {
    const image = kit.MakeImage(info, bytes, info.width * 4)
    if (!image) throw new Failure('There is not enough memory for the picture.')
    try {
      // A promise may outlast the image, so this relies on the encoder reading the pixels before
      // it returns.
      return encode(image)
    } finally {
      image.delete()
    }
  }
}
