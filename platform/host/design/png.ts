/*
 * Builds a whole PNG in memory from raw RGB rows: they are filtered, compressed as one stream and
 * framed as chunks behind the signature.
 */
import { promisify } from 'node:util'
import { crc32, deflate } from 'node:zlib'

const compress = promisify(deflate)

/** Writes opaque pixels, three bytes each, as a PNG. */
export async function encodePng(pixels: Uint8Array, width: number, height: number): Promise<Buffer> {
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  // Eight bits a channel, colour type 2 for RGB without alpha. The last three bytes stay zero:
  // deflate, the standard filters, no interlacing.
  header.set([8, 2], 8)
  const data = await compress(filtered(pixels, width * 3, height), { level: 7 })
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', data), chunk('IEND', Buffer.alloc(0))])
}

const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])

function chunk(type: string, data: Buffer): Buffer {
  // The checksum covers type and data but not the length, so these two are joined first.
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const framed = Buffer.alloc(body.length + 8)
  framed.writeUInt32BE(data.length, 0)
  body.copy(framed, 4)
  framed.writeUInt32BE(crc32(body), body.length + 4)
  return framed
}

/** Each row as its difference from the one above: gradients then become runs of small numbers. */
function filtered(pixels: Uint8Array, stride: number, height: number): Buffer {
  // One byte more per row names its filter: 2 × 2 pixels have a stride of 6 and take 14 bytes.
  const rows = Buffer.alloc((stride + 1) * height)
  for (let row = 0; row < height; row++) {
    const target = row * (stride + 1)
    const source = row * stride
    // Filter type 2 is PNG's "Up", which has to match the subtraction below.
    rows[target] = 2
    // A negative difference wraps to a byte, as decoders expect: 10 below 20 is stored as 246. The
    // first row counts the one above it as zeros.
    for (let index = 0; index < stride; index++)
      rows[target + 1 + index] = pixels[source + index]! - (row > 0 ? pixels[source + index - stride]! : 0)
  }
  return rows
}
