import type { GeneratedFile } from '../GatewayFiles'
import { composePicture, decodeGiven, paintable, seedOf } from '../pictures'
import type { ModelInput } from '../requests'
import { filled, moveLayers } from './moveLayers'
import { soundtrack } from './soundtrack'

export { soundtrack }

const longest = 8

/** A film of what the prompt speaks of, or one in which the camera goes over the given pictures. */
export async function makeFilm(input: ModelInput, folder: string): Promise<GeneratedFile> {
  const { prompt = '', motion = 0.5 } = input
  const seconds = Math.min(longest, Math.max(1, Number.parseFloat(String(input.duration)) || 4))
  const seed = seedOf(input)
  const images = (await decodeGiven(input, folder)).map(({ image }) => image)
  try {
    const [first] = images
    const ratio = first ? Math.min(2.4, Math.max(0.4, first.width() / first.height())) : ratioOf(input.aspect_ratio)
    const layers = first
      ? images.map((image, index) => filled(image, ratio, index / images.length))
      : composePicture({ prompt: paintable(String(prompt)), seed, ratio })
    const bytes = await moveLayers(layers, { ratio, seconds, motion: Number(motion) })
    if (input.generate_audio !== true) return { type: 'video/mp4', bytes }
    // Most films are silent, and the library that adds a sound is large.
    const { withSound } = await import('./withSound')
    return { type: 'video/mp4', bytes: await withSound(bytes, soundtrack(seconds, seed)) }
  } finally {
    for (const image of images) image.delete()
  }
}

const ratioOf = (value: unknown): number => {
  const [, width, height] = /^(\d+):(\d+)$/.exec(String(value)) ?? []
  return width && Number(height) ? Number(width) / Number(height) : 16 / 9
}
