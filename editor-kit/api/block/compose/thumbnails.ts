/*
 * Turns the engine's callback reports into cancellable thumbnail sequences, image data and
 * promises of files. A report is either a failure, told by its `error` key, or a value that a
 * reader function converts for the caller. One page picture takes the same engine route as a video
 * sequence, then passes through a canvas to become a PNG.
 */
import type {
  BlockId,
  ByteCompletion,
  NativeEngine,
  NativeFailure,
  NativeVideoThumbnail,
  OperationHandle,
} from 'editor-kit/module'
import { toEngineError } from '../../frame/answers'
import { guardCallback } from '../../frame/callbacks'
import type { EngineError } from '../../frame/EngineError'
import { readResult } from '../../values/stagedResults'

/** What becomes of a report of the engine: its value, or its failure at index 0. */
export type ThumbnailCallback<Thumbnail> = (index: number, thumbnail: Thumbnail | EngineError) => void

/** Starts a sequence and answers the function that cancels it. */
export function startSequence<Report extends object, Thumbnail>(
  engine: NativeEngine,
  start: (report: (report: Report | NativeFailure) => void) => OperationHandle,
  cancel: 'cancelVideoThumbnailSequenceGeneration' | 'cancelAudioThumbnailSequenceGeneration',
  read: (report: Report) => readonly [index: number, thumbnail: Thumbnail],
  callback: ThumbnailCallback<Thumbnail>,
): () => void {
  const sequence = start(
    guardCallback((report) => {
      // Callers must test the second argument to tell a failure from the first thumbnail, as both
      // can come with index 0.
      if ('error' in report) callback(0, toEngineError(report.error))
      else callback(...read(report))
    }),
  )
  return () => {
    // Checked when cancelling, not when starting, so a cancel that comes after the engine's
    // deletion does nothing.
    if (!engine.isDeleted()) engine[cancel](sequence)
  }
}

/** A picture that keeps its own bytes: the engine may use those of its report again. */
export function toImageData({ data, width, height }: NativeVideoThumbnail): ImageData {
  const pixels = new Uint8ClampedArray(data)
  if (typeof ImageData !== 'undefined') return new ImageData(pixels, width, height)
  // Without an `ImageData` class, as in Node, a plain object has the same fields but fails
  // `instanceof`.
  return { data: pixels, width, height, colorSpace: 'srgb' } as ImageData
}

export const readJPEG = (start: (done: ByteCompletion) => OperationHandle): Promise<Blob> =>
  new Promise((resolve) => void start((result) => resolve(readResult(result, 'image/jpeg'))))

/** The page at one moment, as a PNG file. */
export function renderPage(engine: NativeEngine, page: BlockId, height: number, time: number): Promise<Blob> {
  return new Promise((resolve, reject) => {
    const report = guardCallback((frame: NativeVideoThumbnail | NativeFailure) => {
      if ('error' in frame) throw toEngineError(frame.error)
      // The pixels are copied before this callback returns; encoding goes on afterwards. `resolve`
      // adopts the promise of `encodePNG`, so a failed encoding rejects the outer one too.
      resolve(encodePNG(toImageData(frame)))
    }, reject)
    // `time` is both ends of the range: 2.5 asks for one frame from 2.5 to 2.5.
    engine.generateVideoThumbnailSequence(page, height, time, time, 1, report)
  })
}

/**
 * Mirrors the two branches of `encodePNG`, which needs one of these canvases.
 */
export const canEncodePNG = (): boolean => typeof document !== 'undefined' || typeof OffscreenCanvas !== 'undefined'

async function encodePNG(picture: ImageData): Promise<Blob> {
  const { width, height } = picture
  if (typeof document === 'undefined') {
    const canvas = new OffscreenCanvas(width, height)
    putPixels(canvas.getContext('2d'), picture)
    return canvas.convertToBlob({ type: 'image/png' })
  }
  // The size comes before the drawing, since setting it later would clear the canvas.
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  putPixels(canvas.getContext('2d'), picture)
  return new Promise((resolve, reject) =>
    canvas.toBlob((file) => (file ? resolve(file) : reject(new Error('Failed to convert to PNG'))), 'image/png'),
  )
}

function putPixels(
  context: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D | null,
  picture: ImageData,
): void {
  if (!context) throw new Error('Failed to get canvas context')
  context.putImageData(picture, 0, 0)
}
