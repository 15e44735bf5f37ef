import { unzlibSync, Zlib, zlibSync } from 'fflate'
import { decodePDFRawStream, PDFArray, type PDFContext, PDFDict, PDFName, PDFNumber, PDFRawStream } from 'pdf-lib'

/** Filters that only pictures have, whose bytes are left as they are. */
const pictureFilters = ['DCTDecode', 'DCT', 'JPXDecode', 'JBIG2Decode', 'CCITTFaxDecode', 'CCF']

export function filtersOf(stream: PDFRawStream): string[] {
  const filter = stream.dict.lookup(PDFName.of('Filter'))
  const names = filter instanceof PDFArray ? filter.asArray() : filter ? [filter] : []
  return names.map((name) => (stream.dict.context.lookup(name) as PDFName).decodeText())
}

export const isPictureFile = (stream: PDFRawStream): boolean =>
  filtersOf(stream).some((name) => pictureFilters.includes(name))

/** What a stream holds, without the packing around it. */
export function plainBytes(stream: PDFRawStream): Uint8Array {
  const filters = filtersOf(stream)
  if (filters.length === 0) return stream.contents
  const isPlainFlate = filters.length === 1 && filters[0] === 'FlateDecode'
  const bytes = isPlainFlate ? unpacked(stream) : decodePDFRawStream(stream).decode()
  const given = stream.dict.lookup(PDFName.of('DecodeParms'))
  const parameters = given instanceof PDFArray ? given.lookup(given.size() - 1) : given
  return parameters instanceof PDFDict ? withoutPrediction(bytes, parameters) : bytes
}

/** A poster takes much longer where nobody knows how much room it needs. */
function unpacked({ contents, dict }: PDFRawStream): Uint8Array {
  const parameters = dict.lookup(PDFName.of('DecodeParms'))
  const numberOf = (from: PDFDict, key: string) => {
    const value = from.lookup(PDFName.of(key))
    return value instanceof PDFNumber ? value.asNumber() : 0
  }
  const height = numberOf(dict, 'Height')
  if (!(parameters instanceof PDFDict) || numberOf(parameters, 'Predictor') < 10 || !height) return unzlibSync(contents)
  const bits =
    numberOf(parameters, 'Columns') * numberOf(parameters, 'Colors') * numberOf(parameters, 'BitsPerComponent')
  try {
    return unzlibSync(contents, { out: new Uint8Array(height * (Math.ceil(bits / 8) + 1)) })
  } catch {
    // The file says something wrong about itself.
    return unzlibSync(contents)
  }
}

/** Streams as print files want them: packed in the one way that all of them allow. */
export const packedStream = (context: PDFContext, bytes: Uint8Array, entries: PDFDict): PDFRawStream => {
  const dict = entries.clone(context)
  for (const key of ['DecodeParms', 'DL', 'F', 'FFilter', 'FDecodeParms']) dict.delete(PDFName.of(key))
  dict.set(PDFName.of('Filter'), PDFName.of('FlateDecode'))
  return PDFRawStream.of(dict, zlibSync(bytes))
}

/** Pixels of so many bytes, row by row as what differs from the one above, which packs well and needs little memory. */
export function packedPixels(context: PDFContext, pixels: Uint8Array, depth: number, entries: PDFDict): PDFRawStream {
  const width = entries.lookup(PDFName.of('Width'), PDFNumber).asNumber()
  const length = width * depth
  const parts: Uint8Array[] = []
  const file = new Zlib((part) => parts.push(part))
  const rows = Math.floor(pixels.length / length)
  for (let y = 0; y < rows; y++) {
    const row = new Uint8Array(length + 1)
    row[0] = 2
    const at = y * length
    for (let x = 0; x < length; x++) row[x + 1] = pixels[at + x]! - (y > 0 ? pixels[at + x - length]! : 0)
    file.push(row, y === rows - 1)
  }
  const dict = entries.clone(context)
  dict.set(PDFName.of('Filter'), PDFName.of('FlateDecode'))
  dict.set(
    PDFName.of('DecodeParms'),
    context.obj({ Predictor: 15, Colors: depth, BitsPerComponent: 8, Columns: width }),
  )
  return PDFRawStream.of(dict, joinBytes(parts))
}

export function joinBytes(parts: readonly Uint8Array[]): Uint8Array {
  const bytes = new Uint8Array(parts.reduce((size, part) => size + part.length, 0))
  let at = 0
  for (const part of parts) {
    bytes.set(part, at)
    at += part.length
  }
  return bytes
}

/** Rows may hold what differs from their neighbours (as in PNG) instead of what they show. */
function withoutPrediction(bytes: Uint8Array, parameters: PDFDict): Uint8Array {
  const number = (key: string, usual: number) => {
    const value = parameters.lookup(PDFName.of(key))
    return value instanceof PDFNumber ? value.asNumber() : usual
  }
  const predictor = number('Predictor', 1)
  if (predictor < 2) return bytes
  const bits = number('Colors', 1) * number('BitsPerComponent', 8)
  const depth = Math.max(1, bits >> 3)
  const length = Math.ceil((bits * number('Columns', 1)) / 8)
  if (predictor === 2) {
    for (let row = 0; row < bytes.length; row += length)
      for (let at = row + depth; at < Math.min(row + length, bytes.length); at++) bytes[at]! += bytes[at - depth]!
    return bytes
  }
  const height = Math.floor(bytes.length / (length + 1))
  // Rows lose their first byte, so each fits in the memory before it: posters would need too much of it twice.
  const plain = bytes.subarray(0, height * length)
  for (let y = 0; y < height; y++) {
    const form = bytes[y * (length + 1)]!
    const [from, to, above] = [y * (length + 1) + 1, y * length, (y - 1) * length]
    for (let x = 0; x < length; x++) {
      const left = x >= depth ? plain[to + x - depth]! : 0
      const up = y > 0 ? plain[above + x]! : 0
      const corner = x >= depth && y > 0 ? plain[above + x - depth]! : 0
      plain[to + x] = bytes[from + x]! + predicted(form, left, up, corner)
    }
  }
  return plain
}

function predicted(form: number, left: number, up: number, corner: number): number {
  if (form === 1) return left
  if (form === 2) return up
  if (form === 3) return (left + up) >> 1
  if (form !== 4) return 0
  const [toLeft, toUp, toCorner] = [Math.abs(up - corner), Math.abs(left - corner), Math.abs(left + up - 2 * corner)]
  return toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner
}
