import type { CanvasKit, Image } from 'canvaskit-wasm'
import { makeSurface } from '../../drawing'
import type { Engine } from '../../Engine'
import type { Size } from '../../geometry'
import { Failure } from '../../native/Failure'
import { decodeInHost } from './decodeInHost'
import { drawAtOnce, drawDrawing } from './drawDrawing'

/** Where a picture will be drawn: the canvas takes textures, pictures that are exported need pixels in memory. */
export type Purpose = 'screen' | 'picture'

export interface EncodedPicture {
  readonly bytes: Uint8Array
  readonly mimeType: string
}

export const drawingType = 'image/svg+xml'

/** The pixels of a picture in exactly this size. The caller deletes them. */
export async function decodePicture(
  engine: Pick<Engine, 'kit' | 'host' | 'resources' | 'screen'>,
  picture: EncodedPicture,
  size: Size,
  purpose: Purpose,
): Promise<Image> {
  const { host, kit } = engine
  if (picture.mimeType === drawingType) return drawDrawing(kit, host, picture.bytes, size)
  if (host.has('importDecodeImage')) return decodeInHost(engine, picture, size, purpose)
  return decodeAtOnce(engine, picture, size)
}

/** The same for a picture that is exported, while everybody waits: in Node, where there is no frame to be missed, or for an answer. */
export const decodeAtOnce = ({ kit }: Pick<Engine, 'kit'>, { bytes, mimeType }: EncodedPicture, size: Size): Image =>
  mimeType === drawingType ? drawAtOnce(kit, bytes, size) : decodeInLibrary(kit, bytes, size)

function decodeInLibrary(kit: CanvasKit, bytes: Uint8Array, { width, height }: Size): Image {
  const whole = kit.MakeImageFromEncoded(bytes)
  if (!whole) throw new Failure('The picture cannot be shown: its file is damaged.')
  if (whole.width() === width && whole.height() === height) return whole
  const surface = makeSurface(kit, { width, height })
  const paint = new kit.Paint()
  try {
    if (!surface) throw new Failure(`A picture of ${width} × ${height} pixels is too large.`)
    surface
      .getCanvas()
      .drawImageRectOptions(
        whole,
        kit.LTRBRect(0, 0, whole.width(), whole.height()),
        kit.LTRBRect(0, 0, width, height),
        kit.FilterMode.Linear,
        kit.MipmapMode.Linear,
        paint,
      )
    return surface.makeImageSnapshot()
  } finally {
    paint.delete()
    surface?.delete()
    whole.delete()
  }
}
