import type { Size } from 'basics/geometry'

const tags = { width: 256, height: 257, orientation: 274 }
const short = 3

/** Of the first picture in the file, the right way up. */
export function tiffSize(data: DataView): Size {
  const isLittle = data.getUint16(0) === 0x4949
  const directory = data.getUint32(4, isLittle)
  const read = (tag: number): number => {
    for (let entry = 0; entry < data.getUint16(directory, isLittle); entry++) {
      const at = directory + 2 + 12 * entry
      if (data.getUint16(at, isLittle) !== tag) continue
      return data.getUint16(at + 2, isLittle) === short
        ? data.getUint16(at + 8, isLittle)
        : data.getUint32(at + 8, isLittle)
    }
    return 0
  }
  const [width, height] = [read(tags.width), read(tags.height)]
  return read(tags.orientation) > 4 ? { width: height, height: width } : { width, height }
}
