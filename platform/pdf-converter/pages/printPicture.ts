import { PDFRawStream, PDFRef } from 'pdf-lib'
import type { InkTable } from '../color/InkTable'
import { screenMark } from '../color/spaces'
import { entry, key, listOf } from '../file/objects'
import { packedPixels, plainBytes } from '../file/streams'

/**
 * Pixels of those four inks, as far as colours name an amount of them. The picture has them already, and the press takes them as
 * they are.
 */
const namedMark = 'TRV_NamedInks'

/**
 * Gives an engine's picture the inks of a press. Those of spot colours follow the first four. `isFlat`: what lets the paper through
 * is mixed with it.
 */
export function printPicture(
  picture: PDFRawStream,
  tableOf: () => InkTable,
  isFlat: boolean,
): PDFRawStream | undefined {
  const { dict } = picture
  if (!dict.has(key(screenMark))) return undefined
  const [, names] = listOf(entry(dict, 'ColorSpace'))
  const depth = names ? listOf(names).length : 4
  const pixels = plainBytes(picture)
  const named = entry(dict, namedMark)
  const asTheyAre = named instanceof PDFRawStream ? plainBytes(named) : undefined
  if (asTheyAre) addInks(pixels, depth, asTheyAre, -1)
  toPress(pixels, depth, tableOf())
  if (asTheyAre) addInks(pixels, depth, asTheyAre, 1)
  const entries = dict.clone()
  entries.delete(key(screenMark))
  entries.delete(key(namedMark))
  const namedRef = dict.get(key(namedMark))
  if (namedRef instanceof PDFRef) dict.context.delete(namedRef)
  const mask = entry(dict, 'SMask')
  if (isFlat && mask instanceof PDFRawStream) {
    thin(pixels, depth, plainBytes(mask))
    entries.delete(key('SMask'))
  }
  return packedPixels(dict.context, pixels, depth, entries)
}

function toPress(pixels: Uint8Array, depth: number, table: InkTable): void {
  let [c, m, y, k] = [-1, -1, -1, -1]
  for (let at = 0; at + 3 < pixels.length; at += depth) {
    // Pages have large areas of one colour.
    if (pixels[at] === c && pixels[at + 1] === m && pixels[at + 2] === y && pixels[at + 3] === k) {
      pixels.copyWithin(at, at - depth, at - depth + 4)
      continue
    }
    c = pixels[at]!
    m = pixels[at + 1]!
    y = pixels[at + 2]!
    k = pixels[at + 3]!
    const light = (255 - k) / 255
    table.write((255 - c) * light, (255 - m) * light, (255 - y) * light, pixels, at)
  }
}

function addInks(pixels: Uint8Array, depth: number, inks: Uint8Array, times: 1 | -1): void {
  for (let index = 0; index < inks.length; index++) {
    if (inks[index] === 0) continue
    const at = (index >> 2) * depth + (index & 3)
    pixels[at] = Math.min(255, Math.max(0, pixels[at]! + times * inks[index]!))
  }
}

function thin(pixels: Uint8Array, depth: number, opacity: Uint8Array): void {
  for (let index = 0; index < opacity.length; index++) {
    const part = opacity[index]!
    if (part === 255) continue
    for (let ink = 0; ink < depth; ink++)
      pixels[index * depth + ink] = Math.round((pixels[index * depth + ink]! * part) / 255)
  }
}
