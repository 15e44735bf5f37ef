import type { EncodedImageFormat, Image } from 'canvaskit-wasm'
import type { NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../document'
import { contentReady, drawReadyPicture, pictureBox } from '../drawing'
import type { Engine } from '../Engine'
import { type Box, exportPixelsPerUnit, type Size } from '../geometry'
import { Failure } from '../native/Failure'
import { readPixels } from './readPixels'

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

/** Refuses a type before anything is drawn for it. */
export function encoderOf({ kit }: Engine, type: string, options: NativeExportOptions): (picture: Image) => Uint8Array {
  if (type === 'application/octet-stream') return (picture) => readPixels(kit, picture)
  const formats: Readonly<Record<string, readonly [EncodedImageFormat, quality: number]>> = {
    'image/png': [kit.ImageFormat.PNG, 100],
    'image/jpeg': [kit.ImageFormat.JPEG, options.jpegQuality * 100],
    'image/webp': [kit.ImageFormat.WEBP, options.webpQuality * 100],
  }
  const format = formats[type]
  if (!format) throw new Failure(`This engine cannot export "${type}".`)
  return (picture) => {
    const bytes = picture.encodeToBytes(...format)
    if (!bytes) throw new Failure('The picture could not be written.')
    return bytes
  }
}

/** In whole pixels, at least one a side: the largest of the block's ratio that fits a target, else by the scene's units. */
export function pictureSize({ width, height }: Box, pixelsPerUnit: number, options: NativeExportOptions): Size {
  const scale = options.useTargetSize
    ? Math.min(options.targetWidth / (width || 1), options.targetHeight / (height || 1))
    : pixelsPerUnit
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) }
}
