import type { Image } from 'canvaskit-wasm'
import { beyond, type Layer, onSurface, paintLayers, readSheet, type Size } from '../pictures'
import { FilmWriter, framesPerSecond } from './FilmWriter'
import { Sheet } from './Sheet'

const shorterSide = 540
const fadeSeconds = 0.6
/** No layer rises or falls further, in hundredths of the height. */
const highestBob = 3

export interface FilmOrder {
  /** Width by height. */
  readonly ratio: number
  readonly seconds: number
  /** From 0 to 1: how far the camera goes. */
  readonly motion?: number
}

/** A film in which the camera passes by what has been painted: near layers go further than far ones. */
export async function moveLayers(
  layers: readonly Layer[],
  { ratio, seconds, motion = 0.5 }: FilmOrder,
): Promise<Uint8Array> {
  const size = sizeOf(ratio)
  const unit = size.height / 100
  const way = beyond * 0.9 * (0.3 + 0.7 * motion)
  const [margin, swell] = [Math.round(beyond * unit), Math.round(highestBob * unit)]
  const sheets = await cutOut(layers, size, margin, swell)
  const writer = await FilmWriter.start(size)
  const frame = new Uint8Array(size.width * size.height * 4)
  try {
    for (let index = 0; index < seconds * framesPerSecond; index++) {
      const time = index / framesPerSecond
      for (const { layer, sheet } of sheets) {
        const { depth, bob = 0 } = layer
        const x = way * depth * Math.cos((time / seconds) * Math.PI)
        const y = bob * Math.sin(time * 1.9 + depth * 9)
        const opacity = layer.from ? Math.min(1, (time - layer.from * seconds) / fadeSeconds) : 1
        if (opacity > 0)
          sheet.layOver(frame, size, Math.round(x * unit) - margin, Math.round(y * unit) - swell, opacity)
      }
      writer.add(frame)
    }
    return writer.finish()
  } finally {
    writer.delete()
  }
}

/** A given picture, a little larger than the film, so that the camera has room. */
export function filled(image: Image, ratio: number, from = 0): Layer {
  const depth = 0.4
  const room = beyond * depth
  const width = ratio * 100 + 2 * room
  const height = width / ratio
  return { depth, from, paint: (brush) => brush.image(image, -room, (100 - height) / 2, width, height) }
}

/** Films have even sides. */
const sizeOf = (ratio: number): Size => ({
  width: 2 * Math.round((shorterSide * Math.max(1, ratio)) / 2),
  height: 2 * Math.round((shorterSide * Math.max(1, 1 / ratio)) / 2),
})

/** Paints each layer by itself, with what lies beyond the picture at its sides and above and below it. */
const cutOut = (layers: readonly Layer[], { width, height }: Size, margin: number, swell: number) => {
  const size = { width: width + 2 * margin, height: height + 2 * swell }
  return onSurface(size, (kit, surface) => {
    const canvas = surface.getCanvas()
    const sheets = []
    for (const layer of layers) {
      canvas.clear(kit.TRANSPARENT)
      canvas.save()
      canvas.translate(margin, swell)
      paintLayers(kit, surface, [layer], height)
      canvas.restore()
      sheets.push({ layer, sheet: new Sheet(readSheet(kit, surface), size) })
    }
    return sheets
  })
}
