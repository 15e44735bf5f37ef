import type { Size } from 'basics/geometry'

const tags = { kind: 254, width: 256, height: 257, orientation: 274 }
const short = 3

/** Of the first picture in the file, the right way up. */
export function tiffSize(data: DataView): Size {
  const read = factsIn(data)
  const [width, height] = [read(tags.width), read(tags.height)]
  return read(tags.orientation) > 4 ? { width: height, height: width } : { width, height }
}

/** Cameras that keep what their sensor saw put a small picture before it, which is all that others can read. */
export function beginsWithPreview(bytes: Uint8Array): boolean {
  try {
    return factsIn(new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength))(tags.kind) % 2 === 1
  } catch {
    // The file ends before it says so.
    return false
  }
}

/** What the file says of its first picture, by the numbers of its tags. */
function factsIn(data: DataView): (tag: number) => number {
  const isLittle = data.getUint16(0) === 0x4949
  const directory = data.getUint32(4, isLittle)
  return (tag) => {
    for (let entry = 0; entry < data.getUint16(directory, isLittle); entry++) {
      const at = directory + 2 + 12 * entry
      if (data.getUint16(at, isLittle) !== tag) continue
      return data.getUint16(at + 2, isLittle) === short
        ? data.getUint16(at + 8, isLittle)
        : data.getUint32(at + 8, isLittle)
    }
    return 0
  }
}
