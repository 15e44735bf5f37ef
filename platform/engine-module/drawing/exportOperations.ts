/*
 * Answers export requests, of which exporting a picture is carried out and the others report a
 * failure through their callbacks. A picture export waits for the block's content, measures the
 * block, chooses the size in pixels, draws and then encodes. The work runs inside tasks, which
 * pass bytes or failure on to the caller.
 */
import type { EncodedImageFormat } from 'canvaskit-wasm'
import type { FileOperations, NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { type Box, exportPixelsPerUnit, type Size } from '../geometry'
import { Failure } from '../native/Failure'
import { pictureBox } from './drawPicture'
import { contentReady, drawReadyPicture } from './drawReadyPicture'

type ExportOperations = Pick<
  FileOperations,
  'exportToBuffer' | 'exportWithColorMaskToBuffer' | 'exportVideoToBuffer' | 'exportAudioToBuffer' | 'getDominantColors'
>

export function exportOperations(engine: Engine): ExportOperations {
  const { answers, blocks, tasks } = engine
  // Typed as never, so it fits wherever a task expects work, whatever result that work should
  // have.
  const unready = (): never => {
    throw new Failure('This engine cannot export this yet.')
  }
  return {
    // The block is looked up inside the async function, so an error thrown there becomes a
    // rejected promise for the task instead of an exception in the caller. Progress is told as 0
    // of 1 and 1 of 1, with no steps between.
    exportToBuffer: (id, type, onProgress, done, options) =>
      tasks.startBytes('exportToBuffer', done, async () => {
        const block = blocks.need(id)
        onProgress?.(0, 1)
        const bytes = await exportPicture(engine, block, type, options)
        onProgress?.(1, 1)
        return bytes
      }),
    // This callback takes two results, and the failure is given for both.
    exportWithColorMaskToBuffer: (_id, _type, _r, _g, _b, done) =>
      tasks.run(
        unready,
        () => {},
        (failure) =>
          done(
            answers.failure('exportWithColorMaskToBuffer', failure),
            answers.failure('exportWithColorMaskToBuffer', failure),
          ),
      ),
    exportVideoToBuffer: (_id, _offset, _duration, _type, _progress, done) =>
      tasks.startBytes('exportVideoToBuffer', done, unready),
    exportAudioToBuffer: (_id, _offset, _duration, _type, _progress, done) =>
      tasks.startBytes('exportAudioToBuffer', done, unready),
    getDominantColors: (_id, done) =>
      tasks.run(
        unready,
        () => {},
        (failure) => done(answers.failure('getDominantColors', failure)),
      ),
  }
}

async function exportPicture(
  engine: Engine,
  block: Block,
  type: string,
  options: NativeExportOptions,
): Promise<Uint8Array> {
  const { kit } = engine
  // The options hold qualities as fractions while the encoder counts to 100: 0.9 becomes 90.
  const formats: Readonly<Record<string, readonly [EncodedImageFormat, quality: number]>> = {
    'image/png': [kit.ImageFormat.PNG, 100],
    'image/jpeg': [kit.ImageFormat.JPEG, options.jpegQuality * 100],
    'image/webp': [kit.ImageFormat.WEBP, options.webpQuality * 100],
  }
  const format = formats[type]
  // Raw bytes have no entry in the table and pass with an undefined format. Other unknown types
  // fail here, before any waiting or drawing.
  if (!format && type !== 'application/octet-stream') throw new Failure(`This engine cannot export "${type}".`)
  // Has to come before measuring, since it also lays out the block with the content that has
  // arrived.
  await contentReady(engine, block)
  const box = pictureBox(engine, block)
  const size = pictureSize(box, engine.scene ? exportPixelsPerUnit(engine.scene) : 1, options)
  // JPEG knows no transparency.
  const ground = type === 'image/jpeg' ? { ground: kit.WHITE } : {}
  const picture = await drawReadyPicture(engine, block, box, { size, ...ground })
  try {
    // Without a format the pixels are handed out as they are: four bytes each, colours not
    // multiplied by alpha.
    const bytes = format
      ? picture.encodeToBytes(format[0], format[1])
      : picture.readPixels(0, 0, {
          ...size,
          colorType: kit.ColorType.RGBA_8888,
          alphaType: kit.AlphaType.Unpremul,
          colorSpace: kit.ColorSpace.SRGB,
        })
    if (!bytes) throw new Failure('The picture could not be written.')
    return bytes as Uint8Array
  } finally {
    picture.delete()
  }
}

/** In whole pixels, at least one a side: the largest of the block's ratio that fits a target, else by the scene's units. */
export function pictureSize({ width, height }: Box, pixelsPerUnit: number, options: NativeExportOptions): Size {
  // A box of 200 × 100 with a target of 100 × 100 gets the smaller of 0.5 and 1, and so becomes
  // 100 × 50. A side of zero counts as 1 here, which avoids dividing by zero.
  const scale = options.useTargetSize
    ? Math.min(options.targetWidth / (width || 1), options.targetHeight / (height || 1))
    : pixelsPerUnit
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) }
}
