import { isFrame, jpegSegments } from './jpegSegments'

/**
 * Whether the numbers of a picture mean other colours than on a plain screen: it comes with a profile, as photos of phones do, or
 * names amounts of ink.
 */
export function hasOwnColors(bytes: Uint8Array): boolean {
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  const start = textAt(bytes, 0, 16)
  try {
    if (start.startsWith('\xff\xd8')) return jpegHas(bytes, data)
    if (start.startsWith('\x89PNG')) return pngHas(bytes, data)
    if (start.startsWith('WEBPVP8X', 8)) return (data.getUint8(20) & profileFlag) > 0
    return start.startsWith('ftyp', 4)
  } catch {
    // The file ends before its pixels.
    return false
  }
}

const profileFlag = 0x20
const profileSegment = 0xe2
/** Cyan, magenta, yellow and black. */
const inks = 4
const pngColors = ['iCCP', 'cICP', 'cHRM', 'gAMA']

const textAt = (bytes: Uint8Array, start: number, length: number) =>
  String.fromCharCode(...bytes.subarray(start, start + length))

function jpegHas(bytes: Uint8Array, data: DataView): boolean {
  for (const { marker, start } of jpegSegments(data)) {
    if (marker === profileSegment && textAt(bytes, start, 11) === 'ICC_PROFILE') return true
    if (isFrame(marker) && data.getUint8(start + 5) === inks) return true
  }
  return false
}

function pngHas(bytes: Uint8Array, data: DataView): boolean {
  for (let at = 8; at + 12 < data.byteLength; at += 12 + data.getUint32(at)) {
    const kind = textAt(bytes, at + 4, 4)
    if (pngColors.includes(kind)) return true
    if (kind === 'IDAT') return false
  }
  return false
}
