/** The one sound format without loss that browsers play in films, written in its simplest form: samples as they are. */
export const sampleRate = 24_000
const sampleRateCode = 0b0111
export const blockSize = 4096

/** What players need to know before the first frame. */
export function flacHeader(samples: number): Uint8Array {
  const header = new DataView(new ArrayBuffer(42))
  new TextEncoder().encodeInto('fLaC', new Uint8Array(header.buffer))
  // The last block of facts, 34 bytes long.
  header.setUint32(4, 0x8000_0022)
  header.setUint16(8, blockSize)
  header.setUint16(10, blockSize)
  // One channel of 16 bits; the sizes of frames are left open.
  header.setUint32(18, (sampleRate << 12) | (15 << 4))
  header.setUint32(22, samples)
  return new Uint8Array(header.buffer)
}

/** One frame of at most `blockSize` samples from -1 to 1. Its index takes one byte, so there are at most 128: 21 seconds. */
export function flacFrame(samples: Float32Array, index: number): Uint8Array {
  const size = samples.length - 1
  const head = [0xff, 0xf8, 0x70 | sampleRateCode, 0b1000, index, size >> 8, size & 255]
  const frame = new DataView(new ArrayBuffer(head.length + 2 + samples.length * 2 + 2))
  const bytes = new Uint8Array(frame.buffer)
  bytes.set(head)
  bytes[head.length] = checksum(head, 8, 0x07)
  bytes[head.length + 1] = 0b10
  for (const [at, sample] of samples.entries())
    frame.setInt16(head.length + 2 + at * 2, Math.round(Math.max(-1, Math.min(1, sample)) * 32_767))
  frame.setUint16(bytes.length - 2, checksum(bytes.subarray(0, -2), 16, 0x8005))
  return bytes
}

function checksum(bytes: Iterable<number>, width: 8 | 16, polynomial: number): number {
  const [top, mask] = [1 << (width - 1), 2 ** width - 1]
  let sum = 0
  for (const byte of bytes) {
    sum ^= byte << (width - 8)
    for (let bit = 0; bit < 8; bit++) sum = ((sum << 1) ^ (sum & top ? polynomial : 0)) & mask
  }
  return sum
}
