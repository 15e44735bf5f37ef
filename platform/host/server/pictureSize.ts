export interface PictureSize {
  readonly width: number
  readonly height: number
}

/** Reads a picture's size from its header, for the kinds that cameras and screens make. */
export function pictureSize(picture: Buffer): PictureSize | undefined {
  if (picture.length > 24 && picture.readUInt32BE(0) === 0x89504e47)
    return { width: picture.readUInt32BE(16), height: picture.readUInt32BE(20) }
  return picture.length > 4 && picture.readUInt16BE(0) === 0xffd8 ? jpegSize(picture) : undefined
}

/** The frame's segment holds the size; its marker is one of C0 to CF, but for three that mean tables. */
function jpegSize(picture: Buffer): PictureSize | undefined {
  let at = 2
  while (at + 9 < picture.length && picture[at] === 0xff) {
    const marker = picture[at + 1]
    if (marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker))
      return { height: picture.readUInt16BE(at + 5), width: picture.readUInt16BE(at + 7) }
    at += 2 + picture.readUInt16BE(at + 2)
  }
  return undefined
}
