/*
 * Exports a block as an image, an image with its mask or audio, and finds its dominant colours,
 * with a promise for the outcome. The functions fill in defaults, start the engine's call within
 * `runAbortable` along with the caller's abort signal, and settle from the engine's callback. Byte
 * results go through `readResult` with the same MIME type that was asked of the engine, so request
 * and file agree.
 */
import type { BlockId, ByteResult, DominantColor, NativeEngine } from 'editor-kit/module'
import { toEngineError } from '../../frame/answers'
import { guardCallback, guardProgressCallback } from '../../frame/callbacks'
import { type AbortSignalLike, runAbortable } from '../../frame/operations'
import { readResult } from '../../values/stagedResults'
import { type ColorMask, type ImageExportOptions, toNativeExportOptions } from './imageOptions'
import { type AudioExportOptions, toNativeAudioOptions } from './mediaOptions'

const defaultMimeType = 'image/png'

export function exportImage(engine: NativeEngine, block: BlockId, options: ImageExportOptions): Promise<Blob> {
  const { mimeType = defaultMimeType, onProgress, abortSignal } = options
  return runAbortable(engine, abortSignal, (resolve) =>
    engine.exportToBuffer(
      block,
      mimeType,
      guardProgressCallback(onProgress),
      (result) => resolve(readResult(result, mimeType)),
      toNativeExportOptions(options),
    ),
  )
}

/** The picture without one colour, and the mask of where it was. */
export function exportWithColorMask(
  engine: NativeEngine,
  block: BlockId,
  { maskColorR, maskColorG, maskColorB }: ColorMask,
  options: ImageExportOptions,
): Promise<[image: Blob, mask: Blob]> {
  const { mimeType = defaultMimeType, abortSignal } = options
  return runAbortable(engine, abortSignal, (resolve) =>
    engine.exportWithColorMaskToBuffer(
      block,
      mimeType,
      maskColorR,
      maskColorG,
      maskColorB,
      (image, mask) => resolve(readBoth(image, mask, mimeType)),
      toNativeExportOptions(options),
    ),
  )
}

async function readBoth(image: ByteResult, mask: ByteResult, mimeType: string): Promise<[Blob, Blob]> {
  // When both fail, the first read below throws and the second isn't reached, so the mask's native
  // error has to be freed here. When the mask alone fails, the image is read first and the second
  // read then rejects.
  if ('error' in image && 'error' in mask) mask.error.delete()
  return [await readResult(image, mimeType), await readResult(mask, mimeType)]
}

export function exportAudio(engine: NativeEngine, block: BlockId, options: AudioExportOptions): Promise<Blob> {
  // The engine's callback wraps a function, so a missing `onProgress` becomes one that does
  // nothing.
  const { mimeType = 'audio/wav', timeOffset = 0, duration = 0, onProgress = () => {}, abortSignal } = options
  return runAbortable(engine, abortSignal, (resolve) =>
    engine.exportAudioToBuffer(
      block,
      timeOffset,
      duration,
      mimeType,
      guardCallback(onProgress),
      (result) => resolve(readResult(result, mimeType)),
      toNativeAudioOptions(options),
    ),
  )
}

export interface DominantColorOptions {
  readonly count?: number
  readonly ignoreWhite?: boolean
  readonly abortSignal?: AbortSignalLike
}

/** The most frequent colours first. */
export function findDominantColors(
  engine: NativeEngine,
  block: BlockId,
  { count = 5, ignoreWhite = false, abortSignal }: DominantColorOptions,
): Promise<readonly DominantColor[]> {
  return runAbortable(engine, abortSignal, (resolve, reject) =>
    engine.getDominantColors(
      block,
      guardCallback((colors) => {
        // Colours don't pass through `readResult`, so the failure is turned into an error here;
        // the guard is given `reject` to hand the throw to the promise.
        if ('error' in colors) throw toEngineError(colors.error)
        resolve(colors)
      }, reject),
      { count, ignoreWhite },
    ),
  )
}
