import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'
import { zlibSync } from 'fflate'
import { type Grade, tableTiles } from '../sources/looks'

/**
 * A colour table as a picture of tiles: red grows to the right within each, green downwards, and blue from tile to tile, row by
 * row.
 */
export function colorTable(grade: Grade): Uint8Array {
  const steps = tableTiles ** 2
  const side = tableTiles * steps
  const rows = new Uint8Array(side * (side * 3 + 1))
  for (let y = 0; y < side; y++) {
    // Each row begins with the number of its filter: every pixel tells how it differs from the one to its left, which packs best.
    const start = y * (side * 3 + 1)
    rows[start] = 1
    let left = [0, 0, 0]
    for (let x = 0; x < side; x++) {
      const blue = Math.floor(y / steps) * tableTiles + Math.floor(x / steps)
      const graded = grade((x % steps) / (steps - 1), (y % steps) / (steps - 1), blue / (steps - 1))
      const pixel = graded.map((channel) => Math.round(clamp(channel, 0, 1) * 255))
      rows.set(
        pixel.map((channel, place) => channel - itemAt(left, place)),
        start + 1 + x * 3,
      )
      left = pixel
    }
  }
  return png(side, rows)
}

function png(side: number, rows: Uint8Array): Uint8Array {
  const header = new Uint8Array(13)
  const view = new DataView(header.buffer)
  view.setUint32(0, side)
  view.setUint32(4, side)
  // Eight bits for each of red, green and blue.
  header.set([8, 2], 8)
  const signature = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a)
  const chunks = [chunk('IHDR', header), chunk('IDAT', zlibSync(rows, { level: 9 })), chunk('IEND', new Uint8Array())]
  return Buffer.concat([signature, ...chunks])
}

function chunk(name: string, content: Uint8Array): Uint8Array {
  const bytes = Buffer.alloc(content.length + 12)
  bytes.writeUInt32BE(content.length)
  bytes.write(name, 4, 'latin1')
  bytes.set(content, 8)
  bytes.writeUInt32BE(checksum(bytes.subarray(4, -4)), bytes.length - 4)
  return bytes
}

function checksum(bytes: Uint8Array): number {
  let sum = 0xff_ff_ff_ff
  for (const byte of bytes) {
    sum ^= byte
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xed_b8_83_20 : 0)
  }
  return (sum ^ 0xff_ff_ff_ff) >>> 0
}
