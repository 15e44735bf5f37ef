/** A file of a hundred bytes could claim to hold any number of fonts, all made of the same tables. */
const [mostFonts, mostBytes] = [64, 256_000_000]

export const isCollection = (font: Uint8Array): boolean =>
  Buffer.from(font.subarray(0, 4)).toString('latin1') === 'ttcf'

/** The fonts of a collection (.ttc), each as a file of its own: nothing else can open one of many. */
export function fontsOfCollection(collection: Uint8Array): readonly Uint8Array[] {
  const data = new DataView(collection.buffer, collection.byteOffset, collection.byteLength)
  const count = data.getUint32(8)
  if (count > mostFonts) throw new Error('A collection of too many fonts.')
  let left = mostBytes
  return Array.from({ length: count }, (_, index) => {
    const start = data.getUint32(12 + index * 4)
    const tables = Array.from({ length: data.getUint16(start + 4) }, (_, table) => {
      const record = start + 12 + table * 16
      const [offset, length] = [data.getUint32(record + 8), data.getUint32(record + 12)]
      if (offset + length > collection.length) throw new Error('A table beyond the end of its file.')
      return { record, offset, length }
    })
    const head = 12 + tables.length * 16
    const size = tables.reduce((sum, { length }) => sum + padded(length), head)
    left -= size
    if (left < 0) throw new Error('A collection of too large fonts.')
    const font = new Uint8Array(size)
    const written = new DataView(font.buffer)
    font.set(collection.subarray(start, start + head))
    let place = head
    for (const [table, { offset, length }] of tables.entries()) {
      font.set(collection.subarray(offset, offset + length), place)
      written.setUint32(12 + table * 16 + 8, place)
      place += padded(length)
    }
    return font
  })
}

/** Tables begin at every fourth byte. */
const padded = (length: number) => Math.ceil(length / 4) * 4
