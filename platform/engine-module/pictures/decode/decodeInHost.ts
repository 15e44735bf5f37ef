import type { CanvasKit, Image } from 'canvaskit-wasm'
import { decodeBeside, hasOwnColors } from 'editor-kit/pictures'
import type { Engine } from '../../Engine'
import type { Size } from '../../geometry'
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import type { EncodedPicture, Purpose } from './decodePicture'
import { imageInfo } from './imageInfo'

type DecodingEngine = Pick<Engine, 'kit' | 'host' | 'resources' | 'screen'>

/** The web view decodes beside the engine, in the size wanted, so that a large picture never exists in full. */
export async function decodeInHost(
  engine: DecodingEngine,
  picture: EncodedPicture,
  size: Size,
  purpose: Purpose,
): Promise<Image> {
  const { host } = engine
  const handle = await (hasOwnColors(picture.bytes)
    ? decodeByProfile(host, picture, size)
    : decode(engine, picture, size))
  const bitmap = host.valueBehind(handle) as ImageBitmap
  try {
    // Textures would take the light of HDR photos as it is, which a canvas dims for the screen.
    const isTexture = purpose === 'screen' && picture.mimeType !== 'image/avif'
    const image = isTexture ? asTexture(engine, handle, bitmap) : asPixels(engine.kit, bitmap)
    if (!image) throw new Failure('There is not enough memory for the picture.')
    return image
  } finally {
    host.take(handle)
    bitmap.close()
  }
}

const damaged = () => new Failure('The picture cannot be shown: its file is damaged.')

async function decode(
  { host, resources }: DecodingEngine,
  { bytes, mimeType }: EncodedPicture,
  { width, height }: Size,
): Promise<number> {
  const decoding = host.memory.lend(bytes, (data, length) =>
    host.memory.lendText(mimeType, (type) => host.need('importDecodeImage', data, length, type, width, height)),
  )
  const handle = await resources.polling.until(() => host.call('importTakeImageDecode', decoding) || undefined)
  if (handle < 0) throw damaged()
  return handle
}

/** The host's entry leaves the numbers in a file as they are, which are dull or garish where they mean other colours. */
async function decodeByProfile(
  host: Host,
  { bytes, mimeType }: EncodedPicture,
  { width, height }: Size,
): Promise<number> {
  const options = {
    resizeWidth: width,
    resizeHeight: height,
    resizeQuality: 'high',
    premultiplyAlpha: 'premultiply',
  } as const
  const bitmap = await decodeBeside({ bytes: bytes.slice(), type: mimeType }, options).catch(() => {
    throw damaged()
  })
  return host.handleOf(bitmap)
}

function asTexture({ host, kit, screen }: DecodingEngine, handle: number, bitmap: ImageBitmap): Image | null {
  const surface = screen.graphics.open()?.front
  const { graphics } = host
  if (!surface || !graphics) throw new Failure('There is no canvas that could show the picture.')
  const texture = graphics.createTexture()
  const name = host.nextNumber()
  // The drawing library remembers what it has bound.
  const bound = graphics.getParameter(graphics.TEXTURE_BINDING_2D) as WebGLTexture | null
  host.textures.set(name, texture)
  host.call('importUploadImageTexture', name, handle)
  host.textures.delete(name)
  graphics.bindTexture(graphics.TEXTURE_2D, bound)
  return surface.makeImageFromTexture(texture, imageInfo(kit, bitmap, kit.AlphaType.Premul))
}

function asPixels(kit: CanvasKit, bitmap: ImageBitmap): Image | null {
  const { width, height } = bitmap
  const canvas = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })
  if (!canvas) return null
  canvas.drawImage(bitmap, 0, 0)
  const { data } = canvas.getImageData(0, 0, width, height)
  return kit.MakeImage(imageInfo(kit, bitmap, kit.AlphaType.Unpremul), data, width * 4)
}
