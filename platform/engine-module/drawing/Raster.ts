import type { Canvas, Image, Paint, Shader } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import { type Box, flat, type Matrix, multiply, type Size, scaling, translation } from '../geometry'
import { Failure } from '../native/Failure'
import type { Painting } from './Painters'
import { pictureShader } from './pictureShader'
import type { Ink } from './recordInk'

/** What a block shows, as pixels: the stuff that effects and blurs work on. */
export interface Raster {
  readonly image: Image
  /** Where its first pixel lies, in pixels from the corner of the block's frame. */
  readonly origin: Vec2
  /** How many pixels of the frame one of the picture's covers: soft things need but few of their own. */
  readonly grain: Vec2
  /** Such pixels are to be seen, and don't run into each other. */
  readonly isBlocky?: boolean
  /** The block's frame in pixels. */
  readonly frame: Size
  /** Pixels for one design unit. */
  readonly scale: number
  /** The picture fills its frame and is cut off there. Anything else has edges of its own, which effects may move outwards. */
  readonly isFramed: boolean
  /** What effects make of it gets larger pixels rather than more than these. */
  readonly enough: number
  /** It can be drawn much smaller than it is. */
  readonly hasSmallerCopies?: boolean
}

type Draw = (canvas: Canvas) => void

/** A fill over the whole frame, whatever the block's shape. */
export const rasterOfFill = (painting: Painting, size: Size, fill: Paint): Raster =>
  develop(painting, size, { x: 0, y: 0, ...size }, true, (canvas) => canvas.drawPaint(fill))

/** All that a block shows by itself. */
export const rasterOfInk = (painting: Painting, size: Size, { picture, box }: Ink): Raster =>
  develop(painting, size, box, false, (canvas) => canvas.drawPicture(picture))

interface Room {
  /** More can't be seen at once, and each costs memory for as long as its block is in sight. */
  readonly pixels: number
  readonly side: number
  /** For pictures with what effects add around a block. */
  readonly widerSide: number
}

/** Graphics cards take no longer sides. Both ends of one may lie within a pixel. */
const longestSide = 8192 - 2

const roomOf = ({ mostPixels = 2 ** 28, purpose, sight = Number.POSITIVE_INFINITY }: Painting): Room =>
  purpose === 'screen'
    ? { pixels: 8e6, side: longestSide, widerSide: longestSide }
    : {
        pixels: Math.min(mostPixels, sight ** 2),
        side: Math.min(16_384, 2 * sight),
        widerSide: Number.POSITIVE_INFINITY,
      }

/** How much larger an effect makes a square. A line spreads much farther. */
const growth = 8

function develop(painting: Painting, size: Size, box: Box, isFramed: boolean, draw: Draw): Raster {
  const { pixels, side } = roomOf(painting)
  const scale = Math.min(
    painting.resolution,
    Math.sqrt(pixels / (box.width * box.height || 1)),
    side / Math.max(box.width, box.height, 1e-3),
  )
  const frame = { width: size.width * scale, height: size.height * scale }
  const grid = gridOf(painting.canvas, scale)
  const left = Math.floor(box.x * scale + grid.x)
  const top = Math.floor(box.y * scale + grid.y)
  const right = Math.ceil((box.x + box.width) * scale + grid.x)
  const bottom = Math.ceil((box.y + box.height) * scale + grid.y)
  const origin = { x: left - grid.x, y: top - grid.y }
  const [width, height] = [right - left, bottom - top]
  const image = drawPixels(painting, origin, { width, height }, fine, (canvas) => {
    canvas.scale(scale, scale)
    draw(canvas)
  })
  return { image, origin, grain: fine, frame, scale, isFramed, enough: Math.max(pixels, growth * width * height) }
}

/** Where a block's corner lies between the pixels of the canvas: with the same ones its picture stays as sharp as it was. */
function gridOf(canvas: Canvas, scale: number): Vec2 {
  const [a = 0, c, e = 0, b, d = 0, f = 0] = canvas.getTotalMatrix()
  const isUpright = b === 0 && c === 0 && Math.abs(a - scale) < 1e-6 * scale && Math.abs(d - scale) < 1e-6 * scale
  return isUpright ? { x: e - Math.floor(e), y: f - Math.floor(f) } : { x: 0, y: 0 }
}

const fine: Vec2 = { x: 1, y: 1 }

interface Redrawing {
  /** How much farther the new picture goes, in pixels. */
  readonly reach?: number
  readonly grain?: Vec2
}

/** Draws the next picture of the same block in place of a former one, in pixels from the frame's corner. */
export function redraw(painting: Painting, raster: Raster, { reach = 0, grain = fine }: Redrawing, draw: Draw): Raster {
  const { image, isFramed, origin } = raster
  const margin = isFramed ? 0 : Math.ceil(reach)
  const width = image.width() * raster.grain.x + 2 * margin
  const height = image.height() * raster.grain.y + 2 * margin
  const { widerSide } = roomOf(painting)
  const least = Math.max(1, Math.sqrt((width * height) / raster.enough), Math.max(width, height) / widerSide)
  const coarse = { x: Math.max(grain.x, least), y: Math.max(grain.y, least) }
  const across = inGrains(origin.x - margin, width, coarse.x)
  const down = inGrains(origin.y - margin, height, coarse.y)
  const corner = { x: across.start, y: down.start }
  const size = { width: across.count, height: down.count }
  return {
    ...raster,
    isBlocky: false,
    hasSmallerCopies: false,
    grain: coarse,
    origin: corner,
    image: drawPixels(painting, corner, size, coarse, draw),
  }
}

/** Coarse pixels are counted from the frame's corner; fine ones stay where they are on the canvas. */
function inGrains(from: number, length: number, grain: number): { readonly start: number; readonly count: number } {
  const start = grain === 1 ? from : Math.floor(from / grain) * grain
  return { start, count: Math.ceil((from + length - start) / grain - 1e-3) }
}

function drawPixels(painting: Painting, origin: Vec2, { width, height }: Size, grain: Vec2, draw: Draw): Image {
  const surface = painting.makeSurface({ width: Math.max(1, width), height: Math.max(1, height) })
  if (!surface) throw new Failure(`A picture of ${width} × ${height} pixels is too large.`)
  try {
    const canvas = surface.getCanvas()
    canvas.scale(1 / grain.x, 1 / grain.y)
    canvas.translate(-origin.x, -origin.y)
    draw(canvas)
    return painting.own(surface.makeImageSnapshot())
  } finally {
    surface.delete()
  }
}

/** From the picture's own pixels to those of the frame. */
const toFrame = ({ origin, grain }: Raster): Matrix =>
  multiply(translation(origin.x, origin.y), scaling(grain.x, grain.y))

const between = ({ kit }: Painting, { isBlocky }: Raster) => (isBlocky ? kit.FilterMode.Nearest : kit.FilterMode.Linear)

/** The pixels as a shader in pixels from the frame's corner. */
export function pixelsOf(painting: Painting, raster: Raster): Shader {
  const { kit, own } = painting
  const beyond = raster.isFramed ? kit.TileMode.Mirror : kit.TileMode.Decal
  const place = flat(toFrame(raster))
  const copies = raster.hasSmallerCopies ? kit.MipmapMode.Linear : kit.MipmapMode.None
  return own(raster.image.makeShaderOptions(beyond, beyond, between(painting, raster), copies, place))
}

/** The pixels as a fill in the block's own coordinates. */
export function fillOfRaster(painting: Painting, raster: Raster, hasInks: boolean): Shader {
  const place = multiply(scaling(1 / raster.scale), toFrame(raster))
  return pictureShader(painting, raster.image, place, { between: between(painting, raster), hasInks })
}

/** Draws the pixels onto a canvas that counts them from the frame's corner. */
export function drawInPixels(painting: Painting, canvas: Canvas, raster: Raster, paint?: Paint): void {
  canvas.save()
  canvas.concat(flat(toFrame(raster)))
  canvas.drawImageOptions(raster.image, 0, 0, between(painting, raster), painting.kit.MipmapMode.Linear, paint)
  canvas.restore()
}

/** The same in the block's own coordinates. */
export function drawRaster(painting: Painting, raster: Raster): void {
  const { canvas } = painting
  canvas.save()
  canvas.scale(1 / raster.scale, 1 / raster.scale)
  drawInPixels(painting, canvas, raster)
  canvas.restore()
}

export function withSmallerCopies({ own }: Painting, raster: Raster): Raster {
  return { ...raster, image: own(raster.image.makeCopyWithDefaultMipmaps()), hasSmallerCopies: true }
}
