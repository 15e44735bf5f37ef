import { contentTypeOf } from 'editor-kit/incoming'
import { readPictureSize } from 'editor-kit/pictures'
import type { Size } from '../geometry'
import type { Host } from '../module/Host'
import { Failure } from '../native/Failure'
import type { FileState, KnownFiles } from '../resources'
import { drawingType } from './decode/decodePicture'
import { openDrawing } from './decode/drawDrawing'

/** What is known of the picture behind an address, without a single decoded pixel. */
interface PictureFacts {
  readonly size: Size
  readonly mimeType: string
}

export type PictureState = FileState<PictureFacts>
export type PictureFiles = KnownFiles<PictureFacts>

/** Ends when the picture could be decoded at any moment. */
export async function examinePicture(host: Host, bytes: Uint8Array, uri: string): Promise<PictureFacts> {
  const size = readPictureSize(bytes)
  if (!size) throw new Failure('The picture cannot be shown: its file is damaged or holds something else.')
  const mimeType = contentTypeOf(bytes, uri)
  if (mimeType === drawingType) await openDrawing(host, bytes)
  return { size, mimeType }
}
