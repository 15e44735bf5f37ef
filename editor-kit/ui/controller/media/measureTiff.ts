/*
 * Finds width and height among the entries of a TIFF directory, in the byte order that the file
 * declares.
 */
import type { MediaMeasurement } from './measureMediaFile'

const littleEndian = 0x4949
const tags = { 256: 'width', 257: 'height' } as const

/** Reads the size from the first directory of the file. */
export function measureTiff(data: DataView): MediaMeasurement {
  // Both bytes of the mark are equal, so it reads the same before the order is known.
  const isLittle = data.getUint16(0) === littleEndian
  const directory = data.getUint32(4, isLittle)
  const size: { width?: number; height?: number } = {}
  for (let entry = 0; entry < data.getUint16(directory, isLittle); entry++) {
    // Entries of 12 bytes follow a count of 2.
    const at = directory + 2 + 12 * entry
    const side = tags[data.getUint16(at, isLittle) as keyof typeof tags]
    if (!side) continue
    // The first value stays; a repeated one is only logged.
    if (size[side] === undefined) size[side] = data.getUint16(at + 8, isLittle)
    else console.error(`TIFF image header includes multiple ${side} tags. Possibly corrupted image.`)
  }
  const { width, height } = size
  if (width === undefined || height === undefined) throw new Error('The image has no size.')
  return { width, height, duration: 0 }
}
