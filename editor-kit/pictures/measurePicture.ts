import type { Size } from 'basics/geometry'
import { readDrawingSize } from './drawingSize'
import { readPictureSize } from './readPictureSize'

/**
 * The size of a picture from outside. Drawings are only read: a few letters can keep whoever loads them busy for hours, the whole
 * page with them.
 */
export async function measurePicture(picture: Blob): Promise<Size> {
  if (picture.type.startsWith('image/svg')) {
    const size = readDrawingSize(new Uint8Array(await picture.arrayBuffer()))
    if (!size) throw new Error('The drawing has no size.')
    return size
  }
  if (typeof Image === 'undefined') {
    const size = readPictureSize(new Uint8Array(await picture.arrayBuffer()))
    if (!size) throw new Error('The file is no picture.')
    return size
  }
  const image = new Image()
  image.src = URL.createObjectURL(picture)
  try {
    await image.decode()
    return { width: image.naturalWidth, height: image.naturalHeight }
  } finally {
    URL.revokeObjectURL(image.src)
  }
}
