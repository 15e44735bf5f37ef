import type { CanvasKit, EncodedImageFormat, Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../document'
import { contentReady, drawReadyPicture, infoOf, pictureBox, readPixels, withPixels } from '../drawing'
import type { Engine } from '../Engine'
import { type Box, exportPixelsPerUnit, type Size } from '../geometry'
import { Failure } from '../native/Failure'
import { writePng } from './writePng'

export async function exportPicture(
  engine: Engine,
  block: Block,
  type: string,
  options: NativeExportOptions,
): Promise<Uint8Array> {
  const encode = encoderOf(engine, type, options)
  const picture = await drawForExport(engine, block, type, options)
  try {
    return encode(picture)
  } finally {
    picture.delete()
  }
}

/** The block as it will be encoded. The caller deletes the picture. */
export async function drawForExport(
  engine: Engine,
  block: Block,
  type: string,
  options: NativeExportOptions,
): Promise<Image> {
  const { kit, scene } = engine
  await contentReady(engine, block)
  const box = pictureBox(engine, block, options.allowTextOverhang)
  const size = pictureSize(box, scene ? exportPixelsPerUnit(scene) : 1, options)
  // JPEG knows no transparency.
  return drawReadyPicture(engine, block, box, { size, ...(type === 'image/jpeg' && { ground: kit.WHITE }) })
}

/** Reads the picture at once, and may write it later. */
type Encoder = (picture: Image) => Uint8Array | Promise<Uint8Array>

/** Refuses a type before anything is drawn for it. */
export function encoderOf(
  { kit }: Engine,
  type: string,
  { jpegQuality, pngCompressionLevel, webpQuality }: NativeExportOptions,
): Encoder {
  switch (type) {
    case 'application/octet-stream':
      return (picture) => readPixels(kit, picture)
    case 'image/jpeg':
      return (picture) => encoded(picture, kit.ImageFormat.JPEG, jpegQuality)
    case 'image/png':
      return (picture) => writePng(kit, picture, pngCompressionLevel)
    case 'image/webp':
      return (picture) => freed(kit, picture, (free) => encoded(free, kit.ImageFormat.WEBP, webpQuality))
    default:
      throw new Failure(`This engine cannot export "${type}".`)
  }
}

function encoded(picture: Image, format: EncodedImageFormat, quality: number): Uint8Array {
  const bytes = picture.encodeToBytes(format, quality * 100)
  if (!bytes) throw new Failure('The picture could not be written.')
  return bytes
}

/** WebP keeps colours free of their transparency. */
function freed<Result>(kit: CanvasKit, picture: Image, use: (free: Image) => Result): Result {
  const free = withPixels(kit, picture, (pixels) => kit.MakeImage(infoOf(kit, picture), pixels, picture.width() * 4))
  if (!free) throw new Failure('There is not enough memory for the picture.')
  try {
    return use(free)
  } finally {
    free.delete()
  }
}

/** In whole pixels, at least one a side: the largest of the block's ratio that fits a target, else by the scene's units. */
export function pictureSize(
  { width, height }: Box,
  pixelsPerUnit: number,
  options: Pick<NativeExportOptions, 'useTargetSize' | 'targetWidth' | 'targetHeight'>,
): Size {
  const scale = options.useTargetSize
    ? Math.min(options.targetWidth / (width || 1), options.targetHeight / (height || 1))
    : pixelsPerUnit
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) }
}
