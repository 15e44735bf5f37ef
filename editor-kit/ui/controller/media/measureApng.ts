import type { MediaMeasurement } from './measureMediaFile'

const signature = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]
/** Hundredths of a second that a frame without a delay is shown. */
const usualDelay = 10

/** Adds up how long each frame is shown; a still picture has none. */
export function measureApng(data: DataView): MediaMeasurement {
  const isPng = data.byteLength >= signature.length && signature.every((byte, at) => data.getUint8(at) === byte)
  if (!isPng) throw new Error('Not a valid PNG/APNG file')
  let [width, height, total] = [0, 0, 0]
  let isAnimated = false
  for (const { type, start } of chunksOf(data)) {
    if (type === 'IEND' || (type === 'IDAT' && !isAnimated)) break
    if (type === 'acTL') isAnimated = true
    if (type === 'IHDR') {
      width = data.getUint32(start)
      height = data.getUint32(start + 4)
    }
    if (type === 'fcTL') total += (100 * data.getUint16(start + 20)) / (data.getUint16(start + 22) || 100) || usualDelay
  }
  if (width === 0 || height === 0) throw new Error('APNG is missing or has invalid IHDR chunk')
  return { width, height, duration: isAnimated ? total / 100 : 0 }
}

/** Shortest data that is read of each; a damaged file may say less. */
const leastLengths: Readonly<Record<string, number>> = { IHDR: 8, fcTL: 24 }

function* chunksOf(data: DataView) {
  for (let at = signature.length; at + 8 <= data.byteLength; ) {
    const length = data.getUint32(at)
    const type = String.fromCharCode(...new Uint8Array(data.buffer, at + 4, 4))
    const start = at + 8
    at = start + length + 4
    if (at > data.byteLength) return
    if (length >= (leastLengths[type] ?? 0)) yield { type, start }
  }
}
