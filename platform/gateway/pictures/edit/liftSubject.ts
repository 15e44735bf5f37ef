import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { cutOut, type PicturePixels } from 'editor-kit/pictures'
import { findForeground, readNetwork } from 'platform/background-model'
import { GenerationFailure } from '../../GenerationFailure'

const model = '@mediapipe/selfie_segmentation/selfie_segmentation.tflite'

/** The opacity of each pixel once the ground is gone. */
export async function findSubject(picture: PicturePixels): Promise<Uint8Array> {
  const people = readNetwork(await readFile(createRequire(import.meta.url).resolve(model)))
  const mask = findForeground(picture, people)
  if (!mask) throw new GenerationFailure('declined', 'No clear subject was found in this picture. It stays as it is.')
  return mask
}

/** The pixels of what a picture is about, with the rest clear. */
export function liftSubject(picture: PicturePixels, mask: Uint8Array): Uint8ClampedArray {
  const lifted = { ...picture, data: picture.data.slice() }
  cutOut(lifted, (pixel) => mask[pixel]!)
  return lifted.data
}
