import type { Size } from 'basics/geometry'
import { readPictureSize } from 'editor-kit/pictures'
import { contentTypeOf } from './contentTypeOf'
import { isWhole } from './isWhole'

/** What a file is by its content, whatever its name says. */
export interface Look {
  /** Its MIME type. */
  readonly type: string
  /** Of pictures, as they are to be seen: the right way up. */
  readonly size?: Size
  /** The type that it has once it was taken in: pictures that can't be shown as they are get another. */
  readonly becomes: string
  /** Why nobody can use it and what would work, as the end of a sentence that begins with its name. */
  readonly problem?: string
}

/** Which pictures nothing here can read, and what to do about it. */
const unreadable: Readonly<Record<string, string>> = {
  'image/vnd.adobe.photoshop': 'is a picture in layers. Save it as PNG or JPEG and use that.',
  'application/postscript': 'is a drawing for printers. Save it as SVG or PDF and use that.',
  'image/jxl': 'is in a format that can’t be shown. Save it as PNG or JPEG and use that.',
  'image/jp2': 'is in a format that can’t be shown. Save it as PNG or JPEG and use that.',
}

/** Formats that browsers don't show. */
const converted: Readonly<Record<string, string>> = { 'image/heic': 'image/jpeg', 'image/tiff': 'image/png' }

/** More would take more memory than a page gets. */
const mostPixels = 250_000_000

/** `name` tells what a text is for. */
export function lookAt(bytes: Uint8Array, name = ''): Look {
  const type = contentTypeOf(bytes, name)
  const becomes = converted[type] ?? type
  if (type in unreadable) return { type, becomes, problem: unreadable[type] }
  if (!type.startsWith('image/')) return { type, becomes }
  const size = readPictureSize(bytes)
  if (!size || !isWhole(bytes, type))
    return { type, becomes, size, problem: 'is damaged. Export or copy it once more.' }
  if (size.width * size.height > mostPixels && type !== 'image/svg+xml')
    return { type, becomes, size, problem: 'has too many pixels. Save it smaller and use that.' }
  return { type, becomes, size }
}
