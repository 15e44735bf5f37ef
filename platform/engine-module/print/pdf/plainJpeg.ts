import { joinBytes } from 'basics/lists'
import { isFrame, jpegSegments, orientationIn } from 'editor-kit/pictures'
import type { Size } from '../../geometry'

export interface JpegFile extends Size {
  readonly inks: 'DeviceRGB' | 'DeviceGray'
}

const [profile, adobe] = [0xe2, 0xee]
/** Frames of the kinds that every program reads. */
const plainFrames = [0xc0, 0xc1, 0xc2]

/**
 * A JPEG as it can lie in a PDF, with what that has to know of it. Where and with what the photo was taken is nobody's business
 * there. Nothing for one that programs would show differently: turned, in other colours than those of the screen, or no JPEG.
 */
export function plainJpeg(file: Uint8Array): (JpegFile & { readonly bytes: Uint8Array }) | undefined {
  if (file[0] !== 0xff || file[1] !== 0xd8) return undefined
  const data = new DataView(file.buffer, file.byteOffset, file.byteLength)
  const kept = [file.subarray(0, 2)]
  let frame: JpegFile | undefined
  try {
    for (const segment of jpegSegments(data)) {
      const { length, marker, start } = segment
      if ((orientationIn(data, segment) ?? 1) !== 1) return undefined
      if (marker === profile && isOther(file.subarray(start, start + length))) return undefined
      // Colours that were never parted into light and tint.
      if (marker === adobe && data.getUint8(start + 11) !== 1) return undefined
      if (isFrame(marker)) {
        const [height, width] = [data.getUint16(start + 1), data.getUint16(start + 3)]
        const inks = ({ 1: 'DeviceGray', 3: 'DeviceRGB' } as const)[data.getUint8(start + 5)]
        if (!inks || data.getUint8(start) !== 8 || !plainFrames.includes(marker)) return undefined
        frame = { inks, height, width }
      }
      if (marker === pixels) {
        kept.push(file.subarray(start - 4, endOfPixels(data, start + length)))
        return frame && { ...frame, bytes: joinBytes(kept) }
      }
      if (!isNote(marker, length)) kept.push(file.subarray(start - 4, start + length))
    }
  } catch {
    // The file ends too soon.
  }
  return undefined
}

const [pixels, end] = [0xda, 0xd9]

/** What programs write beside the picture itself: cameras their place, others a small picture of what was cut away. */
function isNote(marker: number, length: number): boolean {
  const isPlainHead = marker === 0xe0 && length === 14
  return marker === 0xfe || (marker >= 0xe0 && marker <= 0xef && marker !== adobe && !isPlainHead)
}

/** A photo may come in several passes, and with a film behind it. */
function endOfPixels(data: DataView, from: number): number {
  const bytes = new Uint8Array(data.buffer, data.byteOffset, data.byteLength)
  for (let at = bytes.indexOf(0xff, from); at >= 0; at = bytes.indexOf(0xff, at)) {
    const marker = data.getUint8(at + 1)
    if (marker === end) return at + 2
    const isPartOfPixels = marker === 0 || (marker >= 0xd0 && marker <= 0xd7)
    at += marker === 0xff ? 1 : isPartOfPixels ? 2 : 2 + data.getUint16(at + 2)
  }
  return bytes.length
}

function isOther(segment: Uint8Array): boolean {
  const text = new TextDecoder('latin1').decode(segment.subarray(0, 1024)).replaceAll('\0', '')
  return text.startsWith('ICC_PROFILE') && !text.includes('sRGB')
}
