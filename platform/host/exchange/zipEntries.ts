import { setImmediate } from 'node:timers/promises'
import { crc32, createInflateRaw } from 'node:zlib'

/** One file of a zip archive, as its directory tells of it. */
interface ZipEntry {
  readonly name: string
  readonly isCompressed: boolean
  readonly checksum: number
  /** In bytes: as it lies in the archive, and unpacked. */
  readonly size: number
  readonly originalSize: number
  /** Where its own header stands. */
  readonly place: number
}

const directoryEnd = Buffer.from('PK\u0005\u0006')
const entryMark = 0x02014b50

/** Reads the directory at the end of an archive, and unpacks nothing. */
export function zipEntries(archive: Buffer): readonly ZipEntry[] {
  const end = archive.lastIndexOf(directoryEnd)
  if (end < 0) throw new Error('The archive has no directory.')
  let at = archive.readUInt32LE(end + 16)
  return Array.from({ length: archive.readUInt16LE(end + 10) }, () => {
    if (archive.readUInt32LE(at) !== entryMark) throw new Error('The directory of the archive is damaged.')
    const nameEnd = at + 46 + archive.readUInt16LE(at + 28)
    const entry = {
      name: archive.toString('utf8', at + 46, nameEnd),
      isCompressed: archive.readUInt16LE(at + 10) !== 0,
      checksum: archive.readUInt32LE(at + 16),
      size: archive.readUInt32LE(at + 20),
      originalSize: archive.readUInt32LE(at + 24),
      place: archive.readUInt32LE(at + 42),
    }
    at = nameEnd + archive.readUInt16LE(at + 30) + archive.readUInt16LE(at + 32)
    return entry
  })
}

/** The content of an entry. It never takes more room than the directory says, and is what was packed. */
export async function unpackEntry(archive: Buffer, entry: ZipEntry): Promise<Buffer> {
  const { place, size, originalSize } = entry
  const start = place + 30 + archive.readUInt16LE(place + 26) + archive.readUInt16LE(place + 28)
  const packed = archive.subarray(start, start + size)
  const content = Buffer.allocUnsafe(originalSize)
  let [length, checksum] = [0, 0]
  for await (const piece of entry.isCompressed ? inflated(packed, originalSize) : inPieces(packed)) {
    if (length + piece.length > originalSize) break
    length += piece.copy(content, length)
    checksum = crc32(piece, checksum)
    // The host answers others meanwhile.
    await setImmediate()
  }
  if (length !== originalSize || checksum !== entry.checksum)
    throw new Error(`${entry.name} is damaged in the archive.`)
  return content
}

const pieceLength = 1024 ** 2

function inflated(packed: Buffer, size: number): AsyncIterable<Buffer> {
  const inflate = createInflateRaw({ chunkSize: Math.min(Math.max(size, 64), pieceLength) })
  inflate.end(packed)
  return inflate
}

function* inPieces(content: Buffer): Generator<Buffer> {
  for (let at = 0; at < content.length; at += pieceLength) yield content.subarray(at, at + pieceLength)
}
