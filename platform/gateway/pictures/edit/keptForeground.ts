import { crc32, deflateSync, inflateSync } from 'node:zlib'

// A picture that has got another ground tells in its file what stands before it, so that the next ground leaves nothing of this one.

/** Of a part that other programs pass over. */
const name = 'fgMk'
const signatureLength = 8
/** Of the last part of every PNG file, which is empty. */
const endLength = 12

/** @param mask The opacity of each pixel, as a cut-out has it. */
export function keepForeground(png: Uint8Array, mask: Uint8Array): Uint8Array {
  const content = Buffer.concat([Buffer.from(name), deflateSync(mask, { level: 1 })])
  const part = Buffer.alloc(content.length + 8)
  part.writeUInt32BE(content.length - name.length)
  content.copy(part, 4)
  part.writeUInt32BE(crc32(content), content.length + 4)
  return Buffer.concat([png.subarray(0, -endLength), part, png.subarray(-endLength)])
}

/** Nothing for pictures from elsewhere, and for those that have got another size. */
export function keptForeground(file: Uint8Array, pixels: number): Uint8Array | undefined {
  const bytes = Buffer.from(file.buffer, file.byteOffset, file.length)
  if (bytes.toString('latin1', 1, 4) !== 'PNG') return undefined
  for (let at = signatureLength; at + endLength <= bytes.length; at += endLength + bytes.readUInt32BE(at)) {
    if (bytes.toString('latin1', at + 4, at + 8) !== name) continue
    try {
      const mask = inflateSync(bytes.subarray(at + 8, at + 8 + bytes.readUInt32BE(at)), { maxOutputLength: pixels })
      return mask.length === pixels ? mask : undefined
    } catch {
      return undefined
    }
  }
  return undefined
}
