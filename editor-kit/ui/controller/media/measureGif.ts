import type { MediaMeasurement } from './measureMediaFile'

const [extension, image, trailer] = [0x21, 0x2c, 0x3b]
const graphicControl = 0xf9
/** Hundredths of a second that a frame without a delay is shown. */
const usualDelay = 10

/** Adds up how long each frame is shown. A file that breaks off counts as far as it goes. */
export function measureGif(data: DataView): MediaMeasurement {
  const signature = String.fromCharCode(...new Uint8Array(data.buffer, 0, Math.min(6, data.byteLength)))
  if (signature !== 'GIF87a' && signature !== 'GIF89a') throw new Error('Not a valid GIF file')
  const end = data.byteLength
  const byte = (at: number) => (at < end ? data.getUint8(at) : 0)
  const short = (at: number) => byte(at) + byte(at + 1) * 0x100
  const colorTable = (flags: number) => (flags & 0x80 ? 3 * 2 ** ((flags & 7) + 1) : 0)
  const afterBlocks = (at: number) => {
    let next = at
    while (next < end && byte(next) !== 0) next += 1 + byte(next)
    return next + 1
  }

  let delay = 0
  let total = 0
  let at = 13 + colorTable(byte(10))
  while (at < end && byte(at) !== trailer) {
    if (byte(at) === extension && byte(at + 1) === graphicControl) {
      if (byte(at + 2) === 4) delay = short(at + 4) || usualDelay
      at += 8
    } else if (byte(at) === extension) {
      at = afterBlocks(at + 2)
    } else if (byte(at) === image) {
      total += delay
      delay = 0
      // The smallest code size stands between the colours and the picture.
      at = afterBlocks(at + 10 + colorTable(byte(at + 9)) + 1)
    } else at += 1
  }
  return { width: short(6), height: short(8), duration: total / 100 }
}
