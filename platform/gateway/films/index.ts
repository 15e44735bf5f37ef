import type { Image } from 'canvaskit-wasm'
import type { GeneratedFile } from '../GatewayFiles'
import type { Work } from '../models'
import {
  beyond,
  breathe,
  composePicture,
  decodeGiven,
  type Layer,
  onSurface,
  paintLayers,
  readPixels,
  type Size,
  seedOf,
} from '../pictures'
import type { ModelInput } from '../requests'
import { FilmWriter, framesPerSecond } from './FilmWriter'
import { Sheet } from './Sheet'
import { soundtrack } from './soundtrack'

export { soundtrack }

const shorterSide = 540
const longest = 8
const fadeSeconds = 0.6
/** No layer rises or falls further, in hundredths of the height. */
const highestBob = 3

/** How a layer lies at a moment, in hundredths of the picture's height from where it was painted. */
type Motion = (layer: Layer, seconds: number) => { readonly x: number; readonly y: number }

/** A film of what the prompt speaks of, or one in which the camera goes over the given pictures. */
export async function makeFilm(input: ModelInput, work: Work): Promise<GeneratedFile> {
  const { prompt = '', motion = 0.5 } = input
  const seconds = Math.min(longest, Math.max(1, Number.parseFloat(String(input.duration)) || 4))
  const seed = seedOf(input)
  const images = await decodeGiven(input, work)
  try {
    const [first] = images
    const ratio = first ? Math.min(2.4, Math.max(0.4, first.width() / first.height())) : ratioOf(input.aspect_ratio)
    const layers = first
      ? images.map((image, index) => filled(image, ratio, index / images.length))
      : composePicture({ prompt: String(prompt), seed, ratio })
    const way = beyond * 0.9 * (0.3 + 0.7 * Number(motion))
    const bytes = await film(layers, sizeOf(ratio), seconds, work.signal, ({ depth, bob = 0 }, time) => ({
      x: way * depth * Math.cos((time / seconds) * Math.PI),
      y: bob * Math.sin(time * 1.9 + depth * 9),
    }))
    if (input.generate_audio !== true) return { type: 'video/mp4', bytes }
    // Most films are silent, and the library that adds a sound is large.
    const { withSound } = await import('./withSound')
    return { type: 'video/mp4', bytes: await withSound(bytes, soundtrack(seconds, seed)) }
  } finally {
    for (const image of images) image.delete()
  }
}

/** A given picture, a little larger than the film, so that the camera has room. */
function filled(image: Image, ratio: number, from: number): Layer {
  const depth = 0.4
  const room = beyond * depth
  const width = ratio * 100 + 2 * room
  const height = width / ratio
  return { depth, from, paint: (brush) => brush.image(image, -room, (100 - height) / 2, width, height) }
}

const ratioOf = (value: unknown): number => {
  const [, width, height] = /^(\d+):(\d+)$/.exec(String(value)) ?? []
  return width && Number(height) ? Number(width) / Number(height) : 16 / 9
}

/** Films have even sides. */
const sizeOf = (ratio: number): Size => ({
  width: 2 * Math.round((shorterSide * Math.max(1, ratio)) / 2),
  height: 2 * Math.round((shorterSide * Math.max(1, 1 / ratio)) / 2),
})

async function film(layers: readonly Layer[], size: Size, seconds: number, signal: AbortSignal, motion: Motion) {
  const unit = size.height / 100
  const [margin, swell] = [Math.round(beyond * unit), Math.round(highestBob * unit)]
  const sheets = await cutOut(layers, size, margin, swell, signal)
  const writer = await FilmWriter.start(size)
  const frame = new Uint8Array(size.width * size.height * 4)
  try {
    for (let index = 0; index < seconds * framesPerSecond; index++) {
      const time = index / framesPerSecond
      for (const { layer, sheet } of sheets) {
        const { x, y } = motion(layer, time)
        const opacity = layer.from ? Math.min(1, (time - layer.from * seconds) / fadeSeconds) : 1
        if (opacity > 0)
          sheet.layOver(frame, size, Math.round(x * unit) - margin, Math.round(y * unit) - swell, opacity)
      }
      writer.add(frame)
      await breathe(signal)
    }
    return writer.finish()
  } finally {
    writer.delete()
  }
}

/** Paints each layer by itself, with what lies beyond the picture at its sides and above and below it. */
const cutOut = (
  layers: readonly Layer[],
  { width, height }: Size,
  margin: number,
  swell: number,
  signal: AbortSignal,
) => {
  const size = { width: width + 2 * margin, height: height + 2 * swell }
  return onSurface(size, async (kit, surface) => {
    const canvas = surface.getCanvas()
    const sheets = []
    for (const layer of layers) {
      canvas.clear(kit.TRANSPARENT)
      canvas.save()
      canvas.translate(margin, swell)
      await paintLayers(kit, surface, [layer], signal, height)
      canvas.restore()
      sheets.push({ layer, sheet: new Sheet(readPixels(kit, surface), size) })
    }
    return sheets
  })
}
