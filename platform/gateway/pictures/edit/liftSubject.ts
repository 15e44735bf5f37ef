import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { CanvasKit, Surface } from 'canvaskit-wasm'
import { cutOut } from 'editor-kit/pictures'
import { findForeground, readNetwork } from 'platform/background-model'
import { GenerationFailure } from '../../GenerationFailure'
import { breathe, readPixels } from '../paintLayers'

const model = '@mediapipe/selfie_segmentation/selfie_segmentation.tflite'

/** The pixels of what a picture is about, with the rest clear. */
export async function liftSubject(kit: CanvasKit, surface: Surface, signal: AbortSignal): Promise<Uint8ClampedArray> {
  const people = readNetwork(await readFile(createRequire(import.meta.url).resolve(model)))
  const data = new Uint8ClampedArray(readPixels(kit, surface))
  const picture = { width: surface.width(), height: surface.height(), data }
  const mask = await findForeground(picture, people, () => breathe(signal))
  if (!mask) throw new GenerationFailure('declined', 'No clear subject was found in this picture. It stays as it is.')
  cutOut(picture, (pixel) => mask[pixel]!)
  return data
}
