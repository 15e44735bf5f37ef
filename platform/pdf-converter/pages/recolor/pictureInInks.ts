/*
 * Gives visitPage a picture visitor that puts RGB pictures into inks. Pictures with a palette get
 * a new palette in place and give nothing back; others with 8 bits for each part come back as a
 * new stream with four bytes a pixel.
 */
import { toHex } from 'basics/numbers'
import { PDFArray, PDFHexString, PDFNull, PDFRawStream, PDFString } from 'pdf-lib'
import type { InkTable } from '../../color/InkTable'
import { spaceOf } from '../../color/spaces'
import { entry, key, listOf, numberIn } from '../../file/objects'
import { isPictureFile, packedPixels, plainBytes } from '../../file/streams'
import type { Visitor } from '../visitPage'

export const pictureInInks =
  (table: InkTable): Visitor['picture'] =>
  (picture) => {
    const { dict } = picture
    const value = entry(dict, 'ColorSpace')
    const { kind, isIndexed } = spaceOf(value)
    // A list of colours that aren't drawn means those of the screen.
    if (kind !== 'rgb' || dict.has(key('Decode')) || (!isIndexed && entry(dict, 'Mask') instanceof PDFArray))
      return undefined
    if (isIndexed) {
      // The parts of an Indexed space are its name, its base, the highest index and the palette,
      // which may be a stream or a string.
      const [, , highest = PDFNull, list] = listOf(value)
      const colors =
        list instanceof PDFRawStream
          ? plainBytes(list)
          : list instanceof PDFString || list instanceof PDFHexString
            ? list.asBytes()
            : new Uint8Array()
      // The pixels are indices and needn't change, because each colour keeps its position in the
      // palette.
      const mixed = PDFHexString.of(toHex(inksOfPixels(colors, table)))
      dict.set(key('ColorSpace'), dict.context.obj([key('Indexed'), key('DeviceCMYK'), highest, mixed]))
      return undefined
    }
    if (numberIn(dict, 'BitsPerComponent') !== 8 || dict.has(key('SMaskInData'))) return undefined
    const pixels = pixelsOf(picture)
    if (!pixels) return undefined
    // The other entries, such as a soft mask, are carried over from a copy, so the old dictionary
    // stays unchanged.
    const entries = dict.clone()
    entries.set(key('ColorSpace'), key('DeviceCMYK'))
    return packedPixels(dict.context, inksOfPixels(pixels, table), 4, entries)
  }

/** Photos that are files of their own are left alone. */
const pixelsOf = (picture: PDFRawStream) => (isPictureFile(picture) ? undefined : plainBytes(picture))

function inksOfPixels(pixels: Uint8Array, table: InkTable): Uint8Array {
  // An incomplete triple at the end is dropped, so 7 bytes give 2 pixels and 8 bytes of ink.
  const count = Math.floor(pixels.length / 3)
  const inks = new Uint8Array(count * 4)
  for (let index = 0; index < count; index++) {
    const at = index * 3
    table.write(pixels[at]!, pixels[at + 1]!, pixels[at + 2]!, inks, index * 4)
  }
  return inks
}
