import { isFrame, jpegSegments, orientationIn } from 'editor-kit/pictures'
import type { Size } from '../../geometry'

export interface JpegFile extends Size {
  readonly inks: 'DeviceRGB' | 'DeviceGray'
}

const [profile, adobe] = [0xe2, 0xee]
/** Frames of the kinds that every program reads. */
const plainFrames = [0xc0, 0xc1, 0xc2]

/**
 * What a PDF has to know of a JPEG to show it as it is. Nothing for one that programs would show differently there: turned, in
 * other colours than those of the screen, or no JPEG at all.
 */
export function readJpeg(file: Uint8Array): JpegFile | undefined {
  if (file[0] !== 0xff || file[1] !== 0xd8) return undefined
  const data = new DataView(file.buffer, file.byteOffset, file.byteLength)
  try {
    for (const segment of jpegSegments(data)) {
      const { length, marker, start } = segment
      if ((orientationIn(data, segment) ?? 1) !== 1) return undefined
      if (marker === profile && isOther(file.subarray(start, start + length))) return undefined
      // Colours that were never parted into light and tint.
      if (marker === adobe && data.getUint8(start + 11) !== 1) return undefined
      if (!isFrame(marker)) continue
      const [height, width] = [data.getUint16(start + 1), data.getUint16(start + 3)]
      const inks = ({ 1: 'DeviceGray', 3: 'DeviceRGB' } as const)[data.getUint8(start + 5)]
      return inks && data.getUint8(start) === 8 && plainFrames.includes(marker) ? { inks, height, width } : undefined
    }
  } catch {
    // The file ends too soon.
  }
  return undefined
}

function isOther(segment: Uint8Array): boolean {
  const text = new TextDecoder('latin1').decode(segment.subarray(0, 1024)).replaceAll('\0', '')
  return text.startsWith('ICC_PROFILE') && !text.includes('sRGB')
}
