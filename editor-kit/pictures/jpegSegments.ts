interface JpegSegment {
  readonly marker: number
  /** Where its contents begin. */
  readonly start: number
  readonly length: number
}

/** The parts of a JPEG up to its pixels. Throws where the file ends before them. */
export function* jpegSegments(data: DataView): Generator<JpegSegment> {
  for (let at = 2; data.getUint8(at) === 0xff; at += 2 + data.getUint16(at + 2)) {
    // Any number of these bytes may stand before a marker.
    while (data.getUint8(at + 1) === 0xff) at++
    yield { marker: data.getUint8(at + 1), start: at + 4, length: data.getUint16(at + 2) - 2 }
  }
}

/** The frame's segment tells the size and colours; its marker is one of C0 to CF, but for three that mean tables. */
export const isFrame = (marker: number): boolean =>
  marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)

const exif = 0x45_78_69_66

/** How a camera was held, from 1 to 8. Notes of other kinds share the marker, and say nothing about this. */
export const orientationIn = (data: DataView, { marker, start }: JpegSegment): number | undefined =>
  marker === 0xe1 && data.getUint32(start) === exif ? orientationAt(data, start + 6) : undefined

const orientation = 0x0112

/** What a camera's note says that begins here. */
export function orientationAt(data: DataView, start: number): number | undefined {
  const isLittle = data.getUint16(start) === 0x4949
  const directory = start + data.getUint32(start + 4, isLittle)
  // A damaged note leaves the picture as it is.
  if (directory + 2 > data.byteLength) return undefined
  const end = Math.min(directory + 2 + data.getUint16(directory, isLittle) * 12, data.byteLength - 11)
  for (let entry = directory + 2; entry < end; entry += 12)
    if (data.getUint16(entry, isLittle) === orientation) return data.getUint16(entry + 8, isLittle)
  return undefined
}
