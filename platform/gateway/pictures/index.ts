import type { GeneratedFile } from '../GatewayFiles'
import { GenerationFailure } from '../GenerationFailure'
import type { ModelInput } from '../requests'
import { canPaint, composePicture, type PictureOrder } from './composePicture'
import { editPicture } from './edit/editPicture'
import { decodeGiven } from './givenPictures'
import { inOwnWords } from './inOwnWords'
import { encodePicture, onSurface, paintLayers, type Size } from './paintLayers'
import { sizeOf } from './sizes'

export { composePicture } from './composePicture'
export { drawingLibrary } from './drawingLibrary'
export { beyond, type Layer } from './Ground'
export { decodeGiven } from './givenPictures'
export { onSurface, paintLayers, readSheet, type Size } from './paintLayers'
export { type DesignThing, thingLayers } from './paintThing'
export { numbersFrom } from './random'

/** The same seed gives the same picture; without one each is new. */
export const seedOf = ({ seed }: ModelInput): number => Number(seed) || Math.random() * 2 ** 32

/** A prompt as it is painted, if it speaks of anything known. Whatever came of another one would be paid for, and be something else. */
export function paintable(prompt: string): string {
  const words = inOwnWords(prompt)
  if (canPaint(words)) return words
  throw new GenerationFailure(
    'declined',
    'The local model knows nothing of what this prompt speaks of. Try a thing, a place or a time of day.',
  )
}

/** A picture of what the prompt speaks of, or the given ones as it wants them. */
export async function makePicture(input: ModelInput, folder: string): Promise<GeneratedFile> {
  const { prompt, format } = input
  const detail = Math.min(10, Math.max(1, Number(input.detail) || 6)) / 10
  if (typeof prompt !== 'string' || !prompt.trim())
    throw new GenerationFailure('invalid_request', 'There is no prompt.')
  const seed = seedOf(input)
  const pictures = await decodeGiven(input, folder)
  const [first, ...others] = pictures
  try {
    const bytes = first
      ? await editPicture({ prompt, seed, pictures: [first, ...others] })
      : await paintPicture({ prompt: paintable(prompt), seed, detail }, sizeOf(format))
    return { type: 'image/png', bytes }
  } finally {
    for (const { image } of pictures) image.delete()
  }
}

const paintPicture = (order: Omit<PictureOrder, 'ratio'>, size: Size): Promise<Uint8Array> =>
  onSurface(size, (kit, surface) => {
    paintLayers(kit, surface, composePicture({ ...order, ratio: size.width / size.height }))
    return encodePicture(kit, surface)
  })
