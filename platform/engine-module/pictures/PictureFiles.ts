import type { Size } from '../geometry'
import { Failure } from '../native/Failure'
import { type FileState, type KnownFiles, mimeTypeOf } from '../resources'
import { readPictureSize } from './measure'

/** What is known of the picture behind an address, without a single decoded pixel. */
interface PictureFacts {
  readonly size: Size
  readonly mimeType: string
}

export type PictureState = FileState<PictureFacts>
export type PictureFiles = KnownFiles<PictureFacts>

export function examinePicture(bytes: Uint8Array, uri: string): PictureFacts {
  const size = readPictureSize(bytes)
  if (!size) throw new Failure('The picture cannot be shown: its file is damaged or holds something else.')
  return { size, mimeType: mimeTypeOf(bytes, uri) }
}
