/*
 * Turns the picture addresses of a request into decoded images, reading one file after another,
 * and hands back either all of them or a failure.
 */
import type { Image } from 'canvaskit-wasm'
import { GatewayFiles } from '../GatewayFiles'
import { GenerationFailure } from '../GenerationFailure'
import type { ModelInput } from '../requests'
import { drawingLibrary } from './drawingLibrary'

export interface GivenPicture {
  readonly file: Uint8Array
  readonly image: Image
}

/** The pictures that an input brings, decoded; `folder` holds the gateway's files. Whoever asks for them deletes their images. */
export async function decodeGiven(
  { image_urls, first_frame_url, last_frame_url }: ModelInput,
  folder: string,
): Promise<readonly GivenPicture[]> {
  // Absent fields become empty arrays, which flat() drops, so the order is image_urls, first
  // frame, last frame.
  const addresses = [image_urls ?? [], first_frame_url ?? [], last_frame_url ?? []].flat()
  const kit = addresses.length > 0 ? await drawingLibrary() : undefined
  const files = new GatewayFiles(folder)
  const pictures: GivenPicture[] = []
  for (const address of addresses) {
    const file = await files.read(String(address))
    const image = file && kit?.MakeImageFromEncoded(file)
    if (!image) {
      // CanvasKit images live in WebAssembly memory that isn't garbage collected, and the caller
      // gets no list to free after a throw.
      for (const each of pictures) each.image.delete()
      throw new GenerationFailure('invalid_request', 'A picture of the request can’t be read.')
    }
    pictures.push({ file, image })
  }
  return pictures
}
