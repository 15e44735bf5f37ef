/*
 * Finds out the format of a picture from its first 16 bytes and reads the size from where that
 * format keeps it. JPEG and PNG are walked part by part, since a camera's note before the pixels
 * may swap the sides. What is not recognised, or ends too soon, is tried as a drawing last.
 */
import type { Size } from 'basics/geometry'
import { readDrawingSize } from './drawingSize'
import { isoPicture } from './isoPicture'
import { isFrame, jpegSegments, orientationAt, orientationIn } from './jpegSegments'
import { tiffSize } from './tiffSize'

/** Reads the size of a picture, the right way up, from its first bytes. Nothing for files that are no picture. */
export function readPictureSize(bytes: Uint8Array): Size | undefined {
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  const size = measure(data, textAt(bytes, 0, 16)) ?? readDrawingSize(bytes)
  // Sides of zero or less count as no size, so callers can divide by either of them.
  return size && size.width > 0 && size.height > 0 ? size : undefined
}

const textAt = (bytes: Uint8Array, start: number, length: number) =>
  String.fromCharCode(...bytes.subarray(start, start + length))

function measure(data: DataView, start: string): Size | undefined {
  try {
    if (start.startsWith('\x89PNG')) return pngSize(data)
    if (start.startsWith('\xff\xd8')) return jpegSize(data)
    if (start.startsWith('GIF8')) return { width: data.getUint16(6, true), height: data.getUint16(8, true) }
    // A BMP notes a negative height where its rows run from top to bottom.
    if (start.startsWith('BM')) return { width: data.getInt32(18, true), height: Math.abs(data.getInt32(22, true)) }
    if (start.startsWith('WEBP', 8)) return webpSize(data, start.slice(12, 16))
    if (start.startsWith('ftyp', 4)) return isoPicture(data)?.size
    if (/^(?:II\*\0|MM\0\*)/.test(start)) return tiffSize(data)
    return undefined
  } catch {
    // The file ends before its size.
    return undefined
  }
}

function jpegSize(data: DataView): Size | undefined {
  let isTurned = false
  for (const segment of jpegSegments(data)) {
    // Once a note has turned the picture, later segments are no longer asked and can't turn it
    // back.
    isTurned ||= liesOnItsSide(orientationIn(data, segment))
    if (!isFrame(segment.marker)) continue
    // A frame begins with one byte for the depth, then come two for the height and two for the
    // width.
    const [width, height] = [data.getUint16(segment.start + 3), data.getUint16(segment.start + 1)]
    return upright({ width, height }, isTurned)
  }
  return undefined
}

/** The note may stand anywhere before the pixels. */
function pngSize(data: DataView): Size {
  const size = { width: data.getUint32(16), height: data.getUint32(20) }
  // The walk goes from chunk to chunk by their lengths and stops at the pixels, so a note behind
  // them has no effect.
  for (let at = 8; at + 12 < data.byteLength; at += 12 + data.getUint32(at)) {
    const kind = data.getUint32(at + 4)
    if (kind === pngNote) return upright(size, liesOnItsSide(orientationAt(data, at + 8)))
    if (kind === pngPixels) break
  }
  return size
}

const pngNote = 0x65_58_49_66
const pngPixels = 0x49_44_41_54

const upright = ({ width, height }: Size, isTurned: boolean): Size =>
  isTurned ? { width: height, height: width } : { width, height }

/** Decoders turn the picture upright by the camera's note. */
const liesOnItsSide = (orientation = 1): boolean => orientation > 4

function webpSize(data: DataView, kind: string): Size | undefined {
  if (kind === 'VP8 ') return { width: data.getUint16(26, true) & 0x3fff, height: data.getUint16(28, true) & 0x3fff }
  if (kind === 'VP8L') {
    const sides = data.getUint32(21, true)
    // Both sides are packed into 28 bits, 14 for each, and stored less one: 399 stands for 400.
    return { width: (sides & 0x3fff) + 1, height: ((sides >>> 14) & 0x3fff) + 1 }
  }
  if (kind !== 'VP8X') return undefined
  // Sides have three bytes here, so four are read and the highest is masked off.
  const side = (at: number) => (data.getUint32(at, true) & 0xff_ffff) + 1
  return { width: side(24), height: side(27) }
}
