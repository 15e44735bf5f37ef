import type { Image } from 'canvaskit-wasm'
import { GenerationFailure } from '../GenerationFailure'
import type { Work } from '../models'
import type { ModelInput } from '../requests'
import { drawingLibrary } from './drawingLibrary'

/** The pictures that an input brings, decoded. Whoever asks for them deletes them. */
export async function decodeGiven(
  { image_urls, first_frame_url, last_frame_url }: ModelInput,
  { files }: Work,
): Promise<readonly Image[]> {
  const addresses = [image_urls ?? [], first_frame_url ?? [], last_frame_url ?? []].flat()
  const kit = addresses.length > 0 ? await drawingLibrary() : undefined
  const images: Image[] = []
  for (const address of addresses) {
    const bytes = await files.read(String(address))
    const image = bytes && kit?.MakeImageFromEncoded(bytes)
    if (!image) {
      for (const each of images) each.delete()
      throw new GenerationFailure('invalid_request', 'A picture of the request can’t be read.')
    }
    images.push(image)
  }
  return images
}
