/*
 * Takes PNG files apart into chunks and builds files out of chunks. Reading yields views into the
 * file's own bytes and passes over the stored checksums, while writing copies the data and works
 * out length and checksum anew. The closing chunk is added on writing, so callers hand over only
 * what comes before it.
 */
import type { Size } from 'basics/geometry'
import { joinBytes } from 'basics/lists'

/** PNG files are rows of these. */
export interface PngChunk {
  readonly type: string
  readonly data: Uint8Array
}

const signature = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]

/**
 * The offset matters where the bytes are a part of a larger buffer: without it, numbers would be
 * read from the buffer's beginning.
 */
export const numbersIn = (data: Uint8Array) => new DataView(data.buffer, data.byteOffset, data.byteLength)

/** What there is of a file whose end may be missing. */
export function* chunksOf(file: Uint8Array): Generator<PngChunk> {
  const numbers = numbersIn(file)
  // A chunk takes 12 bytes besides its data, for length, type and checksum. A header of 13 bytes
  // thus fills 25, and the next chunk begins at 33.
  for (let at = signature.length; at + 12 <= file.length; ) {
    const length = numbers.getUint32(at)
    if (at + 12 + length > file.length) return
    yield {
      type: String.fromCharCode(...file.subarray(at + 4, at + 8)),
      data: file.subarray(at + 8, at + 8 + length),
    }
    at += 12 + length
  }
}

/** Of eight bits for each channel. */
export function pngHeader({ width, height }: Size, hasOpacity: boolean): PngChunk {
  const data = new Uint8Array(13)
  numbersIn(data).setUint32(0, width)
  numbersIn(data).setUint32(4, height)
  data.set([8, hasOpacity ? 6 : 2], 8)
  return { type: 'IHDR', data }
}

export const pngFile = (chunks: readonly PngChunk[]): Uint8Array<ArrayBuffer> =>
  joinBytes([Uint8Array.from(signature), ...[...chunks, { type: 'IEND', data: new Uint8Array() }].map(written)])

function written({ type, data }: PngChunk): Uint8Array {
  const chunk = new Uint8Array(12 + data.length)
  const numbers = numbersIn(chunk)
  numbers.setUint32(0, data.length)
  for (let index = 0; index < 4; index++) chunk[4 + index] = type.charCodeAt(index)
  chunk.set(data, 8)
  // The checksum covers type and data but not the length before them.
  numbers.setUint32(8 + data.length, checksum(chunk.subarray(4, 8 + data.length)))
  return chunk
}

const checksums = Uint32Array.from({ length: 256 }, (_, byte) => {
  let value = byte
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1
  return value
})

function checksum(bytes: Uint8Array): number {
  let value = 0xffffffff
  for (const byte of bytes) value = checksums[(value ^ byte) & 0xff]! ^ (value >>> 8)
  // The bitwise result is signed; the shift by nothing makes it a number from 0 to 2 ** 32 - 1.
  return (value ^ 0xffffffff) >>> 0
}
