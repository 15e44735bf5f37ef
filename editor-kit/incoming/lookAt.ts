import type { Size } from 'basics/geometry'
import { beginsWithPreview, readPictureSize } from 'editor-kit/pictures'
import { contentTypeOf } from './contentTypeOf'
import { isWhole } from './isWhole'
import type { Problem } from './UnusableFile'

/** What a file is by its content, whatever its name says. */
export interface Look {
  /** Its MIME type. */
  readonly type: string
  /** Of pictures, as they are to be seen: the right way up. */
  readonly size?: Size
  /** The type that it has once it was taken in: pictures that can't be shown as they are get another. */
  readonly becomes: string
  /** Why nobody can use it. */
  readonly problem?: Problem
}

/** Pictures that nothing here can read. */
const unreadable = [
  ...['image/vnd.adobe.photoshop', 'application/postscript', 'image/jxl', 'image/jp2'],
  ...['image/x-dcraw', 'image/x-icon'],
]

const unplayable = [
  ...['video/x-msvideo', 'video/x-flv', 'video/mpeg', 'video/x-ms-asf'],
  ...['audio/aiff', 'audio/amr', 'audio/x-ms-wma'],
]

/** What files have to become that aren't taken as they are. For some the person has to do it. */
const converted: Readonly<Record<string, string>> = {
  'image/heic': 'image/jpeg',
  'image/tiff': 'image/png',
  'audio/aac': 'audio/x-m4a',
  'audio/flac': 'audio/x-m4a',
  'audio/ogg': 'audio/x-m4a',
  ...Object.fromEntries(unreadable.map((type) => [type, 'image/png'])),
  ...Object.fromEntries(unplayable.map((type) => [type, type.startsWith('audio/') ? 'audio/x-m4a' : 'video/mp4'])),
}

/** These types of files, and those that become one of them. */
export const withConverted = (types: readonly string[]): readonly string[] => [
  ...types,
  ...Object.keys(converted).filter((type) => types.includes(converted[type] ?? '')),
]

/** More would take more memory than a page gets. */
const mostPixels = 250_000_000

/** `name` tells what a text is for. */
export function lookAt(bytes: Uint8Array, name = ''): Look {
  const type = contentTypeOf(bytes, name)
  const becomes = converted[type] ?? type
  if (unreadable.includes(type)) return { type, becomes, problem: 'unreadable' }
  if (unplayable.includes(type)) return { type, becomes, problem: 'unplayable' }
  if (!type.startsWith('image/')) return { type, becomes }
  if (type === 'image/tiff' && beginsWithPreview(bytes)) return { type, becomes, problem: 'unreadable' }
  const size = readPictureSize(bytes)
  if (!size || !isWhole(bytes, type)) return { type, becomes, size, problem: 'damaged' }
  if (size.width * size.height > mostPixels && type !== 'image/svg+xml') return { type, becomes, size, problem: 'huge' }
  return { type, becomes, size }
}
