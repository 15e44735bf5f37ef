import type { GeneratedFile } from '../GatewayFiles'
import { GenerationFailure } from '../GenerationFailure'
import type { Work } from '../models'
import type { ModelInput } from '../requests'
import { composePicture } from './composePicture'
import { encodePicture, onSurface, paintLayers } from './paintLayers'
import { sizeOf } from './sizes'

export { composePicture } from './composePicture'
export { decodeGiven } from './givenPictures'
export { beyond, type Layer } from './grounds'
export { breathe, onSurface, paintLayers, type Size } from './paintLayers'

/** The same seed gives the same picture; without one each is new. */
export const seedOf = ({ seed }: ModelInput): number => Number(seed) || Math.random() * 2 ** 32

/** A picture of what the prompt speaks of. */
export async function makePicture(input: ModelInput, { signal }: Work): Promise<GeneratedFile> {
  const { prompt, detail = 6 } = input
  if (typeof prompt !== 'string' || !prompt.trim())
    throw new GenerationFailure('invalid_request', 'There is no prompt.')
  const size = sizeOf(input.format)
  const order = { prompt, seed: seedOf(input), ratio: size.width / size.height, detail: Number(detail) / 10 }
  const bytes = await onSurface(size, async (kit, surface) => {
    await paintLayers(kit, surface, composePicture(order), signal)
    return encodePicture(kit, surface)
  })
  return { type: 'image/png', bytes }
}
