const [scan, end] = [Buffer.from([0xff, 0xda]), Buffer.from([0xff, 0xd9])]

/** Whether a picture's file has its end. Browsers decode nothing of one that was cut off. */
export function isWhole(picture: Buffer): boolean {
  const start = picture.toString('latin1', 0, 12)
  if (start.startsWith('\x89PNG')) return picture.includes('IEND')
  // A small preview before the picture itself has an end of its own.
  if (start.startsWith('\xff\xd8')) return picture.lastIndexOf(end) > picture.lastIndexOf(scan)
  if (start.endsWith('WEBP')) return picture.length >= picture.readUInt32LE(4) + 8
  return true
}
