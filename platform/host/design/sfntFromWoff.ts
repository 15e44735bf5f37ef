/*
 * Unpacks a WOFF font into a plain sfnt one. The table entries are read first and each table is
 * inflated where it was packed; then a new header and directory are written, with the tables after
 * them in the same order. Offsets are counted anew, while tags and checksums are carried over.
 */
import { inflateSync } from 'node:zlib'

/** The plain font file inside a compressed web font: what every engine reads. One that is plain stays as it is. */
export function sfntFromWoff(woff: Buffer): Buffer {
  if (woff.toString('latin1', 0, 4) !== 'wOFF') return woff
  const count = woff.readUInt16BE(12)
  const tables = Array.from({ length: count }, (_, index) => {
    const entry = woff.subarray(44 + index * 20, 64 + index * 20)
    const [offset, packedLength, length] = [entry.readUInt32BE(4), entry.readUInt32BE(8), entry.readUInt32BE(12)]
    const packed = woff.subarray(offset, offset + packedLength)
    return {
      tag: entry.subarray(0, 4),
      checksum: entry.subarray(16, 20),
      data: packedLength < length ? inflateSync(packed) : packed,
    }
  })
  // For ten tables the power is 3, so the three search fields hold 128, 3 and 32.
  const power = Math.floor(Math.log2(count))
  const header = Buffer.alloc(12 + count * 16)
  woff.copy(header, 0, 4, 8)
  header.writeUInt16BE(count, 4)
  header.writeUInt16BE(16 * 2 ** power, 6)
  header.writeUInt16BE(power, 8)
  header.writeUInt16BE(16 * (count - 2 ** power), 10)
  const parts = [header]
  let offset = header.length
  tables.forEach(({ tag, checksum, data }, index) => {
    const entry = header.subarray(12 + index * 16)
    tag.copy(entry, 0)
    checksum.copy(entry, 4)
    entry.writeUInt32BE(offset, 8)
    // The length without padding: the zeros that fill up the last four bytes aren't part of the
    // table.
    entry.writeUInt32BE(data.length, 12)
    // Tables begin at multiples of four bytes.
    const padded = Buffer.alloc(Math.ceil(data.length / 4) * 4)
    data.copy(padded)
    parts.push(padded)
    offset += padded.length
  })
  return Buffer.concat(parts)
}
