import { contrast, mixed, type Rgb, rgbOf } from 'basics/colors'
import { paintThing } from 'platform/gateway'
import { type Motif, motifs } from './motifs'
import type { Palette } from './plan/DesignPlan'
import { encodePng } from './png'
import { numbersFrom } from './seeded'
import { isThing } from './things'

export interface PictureOrder {
  readonly motif: Motif
  readonly palette: Palette
  readonly seed: number
  /** Width by height. */
  readonly ratio: number
  readonly longerSide?: number
}

/**
 * One shape of a picture. Distances and places are in parts of the picture's height, from its top left corner; inside a shape the
 * distance is negative.
 */
export interface Shape {
  distance(x: number, y: number): number
  color: Rgb | ((x: number, y: number) => Rgb)
  /** How far its edge fades: 0 is sharp. */
  readonly softness?: number
  readonly opacity?: number
}

/** Shadows are dark, also where the page is. */
export function thingColors({ ground, ink, accent, second, soft }: Palette) {
  const isNight = contrast(ink, '#000000') > contrast(ground, '#000000')
  const [pale, dark] = isNight ? [ink, ground] : [ground, ink]
  return { pale, dark, accent, second, soft }
}

const sliceMs = 12

/** Draws a picture as a PNG. It takes a moment, in slices, so that the host answers meanwhile. */
export async function paintPicture({ motif, palette, seed, ratio, longerSide = 1200 }: PictureOrder): Promise<Buffer> {
  const width = Math.round(ratio >= 1 ? longerSide : longerSide * ratio)
  const height = Math.round(ratio >= 1 ? longerSide / ratio : longerSide)
  const { pale, dark, accent, second, soft } = thingColors(palette)
  if (isThing(motif))
    return Buffer.from(
      await paintThing({ thing: motif, seed, width, height, colors: { pale, dark, accent, second, soft } }),
    )
  const colors = {
    ground: rgbOf(pale),
    ink: rgbOf(dark),
    accent: rgbOf(accent),
    second: rgbOf(second),
    soft: rgbOf(soft),
  }
  const shapes = motifs[motif]({ ratio: width / height, colors, random: numbersFrom(seed) })
  const pixels = new Uint8Array(width * height * 3)
  let sliceEnds = performance.now() + sliceMs
  for (let top = 0; top < height; top += tileSize) {
    for (let left = 0; left < width; left += tileSize) paintTile(pixels, left, top, width, height, shapes)
    if (performance.now() < sliceEnds) continue
    await new Promise((resolve) => setImmediate(resolve))
    sliceEnds = performance.now() + sliceMs
  }
  return encodePng(pixels, width, height)
}

const tileSize = 16
/** No shape's distance grows faster than this many times the way. */
const steepest = 2.6

function paintTile(
  pixels: Uint8Array,
  left: number,
  top: number,
  width: number,
  height: number,
  all: readonly Shape[],
): void {
  const shapes = shapesIn((left + tileSize / 2) / height, (top + tileSize / 2) / height, 1 / height, all)
  const [right, bottom] = [Math.min(left + tileSize, width), Math.min(top + tileSize, height)]
  for (let row = top; row < bottom; row++)
    for (let column = left; column < right; column++) {
      const color = colorAt((column + 0.5) / height, (row + 0.5) / height, 1 / height, shapes)
      const at = (row * width + column) * 3
      pixels[at] = color[0] + 0.5
      pixels[at + 1] = color[1] + 0.5
      pixels[at + 2] = color[2] + 0.5
    }
}

/** The shapes that may be seen in a tile: none that lies elsewhere, none below one that covers it whole. */
function shapesIn(x: number, y: number, pixel: number, all: readonly Shape[]): readonly Shape[] {
  const seen: Shape[] = []
  for (const shape of all.toReversed()) {
    const reach = tileSize * pixel * Math.SQRT1_2 * steepest + edgeOf(shape, pixel) / 2
    const distance = shape.distance(x, y)
    if (distance > reach) continue
    seen.push(shape)
    if (distance < -reach && (shape.opacity ?? 1) === 1) break
  }
  return seen.reverse()
}

const edgeOf = ({ softness = 0 }: Shape, pixel: number) => Math.max(softness, pixel)

function colorAt(x: number, y: number, pixel: number, shapes: readonly Shape[]): Rgb {
  let color: Rgb = [255, 255, 255]
  for (const shape of shapes) {
    const cover = Math.min(1, Math.max(0, 0.5 - shape.distance(x, y) / edgeOf(shape, pixel))) * (shape.opacity ?? 1)
    if (cover === 0) continue
    const own = typeof shape.color === 'function' ? shape.color(x, y) : shape.color
    color = cover === 1 ? own : mixed(color, own, cover)
  }
  return color
}
