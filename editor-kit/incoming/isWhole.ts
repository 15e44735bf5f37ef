/** Whether a picture's file has its end. Browsers decode nothing of one that was cut off. */
export function isWhole(bytes: Uint8Array, type: string): boolean {
  // A small preview before the photo itself has an end of its own, so the last mark counts.
  if (type === 'image/jpeg') return lastMark(bytes, [endOfPicture, startOfPixels]) === endOfPicture
  if (type === 'image/png') return lastMark(bytes, [endOfPng]) !== undefined
  if (type === 'image/webp') return bytes.length >= new DataView(bytes.buffer, bytes.byteOffset).getUint32(4, true) + 8
  return true
}

const endOfPicture = '\xff\xd9'
const startOfPixels = '\xff\xda'
const endOfPng = 'IEND'

function lastMark(bytes: Uint8Array, marks: readonly string[]): string | undefined {
  const codes = marks.map((mark) => [...mark].map((sign) => sign.charCodeAt(0)))
  for (let at = bytes.length - 1; at >= 0; at--) {
    const found = codes.findIndex((code) => code.every((byte, index) => bytes[at + index] === byte))
    if (found >= 0) return marks[found]
  }
  return undefined
}
