import { type DesignThing, drawingLibrary, thingLayers } from '../pictures'
import { waveFile } from '../speech/waveFile'
import { sampleRate } from './flac'
import { type FilmOrder, filled, moveLayers } from './moveLayers'
import { soundtrack } from './soundtrack'

/** What `paintThing` draws, with the camera passing by. */
export const filmThing = (thing: DesignThing, order: FilmOrder): Promise<Uint8Array> =>
  moveLayers(thingLayers(thing, order.ratio), order)

/** A picture with the camera going over it. Nothing where it can't be read. */
export async function filmPicture(picture: Uint8Array, order: FilmOrder): Promise<Uint8Array | undefined> {
  const image = (await drawingLibrary()).MakeImageFromEncoded(picture)
  if (!image) return undefined
  try {
    return await moveLayers([filled(image, order.ratio)], order)
  } finally {
    image.delete()
  }
}

/** Music for a film, or a few tones at its beginning, as a WAV file. */
export const tuneForFilm = (seconds: number, seed: number, played = seconds): Uint8Array =>
  waveFile(soundtrack(seconds, seed, played), sampleRate)
