import type { Canvas, Image, Paint, Shader } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import { type Box, flat, multiply, type Size, scaling, translation } from '../geometry'
import { Failure } from '../native/Failure'
import type { Painting } from './Painters'
import type { Ink } from './recordInk'

/** What a block shows, as pixels: the stuff that effects and blurs work on. */
export interface Raster {
  readonly image: Image
  /** Where its first pixel lies, in pixels from the corner of the block's frame. */
  readonly origin: Vec2
  /** The block's frame in pixels. */
  readonly frame: Size
  /** Pixels for one design unit. */
  readonly scale: number
  /** The picture fills its frame and is cut off there. Anything else has edges of its own, which effects may move outwards. */
  readonly isFramed: boolean
}

type Draw = (canvas: Canvas) => void

/** A fill over the whole frame, whatever the block's shape. */
export const rasterOfFill = (painting: Painting, size: Size, fill: Paint): Raster =>
  develop(painting, size, { x: 0, y: 0, ...size }, true, (canvas) => canvas.drawPaint(fill))

/** All that a block shows by itself. */
export const rasterOfInk = (painting: Painting, size: Size, { picture, box }: Ink): Raster =>
  develop(painting, size, box, false, (canvas) => canvas.drawPicture(picture))

/** More pixels than these can't be seen at once, and each costs memory for as long as its block is in sight. */
const most = { screen: { pixels: 8e6, side: 8192 }, picture: { pixels: 2 ** 28, side: 16_384 } }

function develop(painting: Painting, size: Size, box: Box, isFramed: boolean, draw: Draw): Raster {
  const { pixels, side } = most[painting.purpose]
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
  const image = drawPixels(painting, origin, { width: right - left, height: bottom - top }, (canvas) => {
    canvas.scale(scale, scale)
    draw(canvas)
  })
  return { image, origin, frame, scale, isFramed }
}

/** Where a block's corner lies between the pixels of the canvas: with the same ones its picture stays as sharp as it was. */
function gridOf(canvas: Canvas, scale: number): Vec2 {
  const [a = 0, c, e = 0, b, d = 0, f = 0] = canvas.getTotalMatrix()
  const isUpright = b === 0 && c === 0 && Math.abs(a - scale) < 1e-6 * scale && Math.abs(d - scale) < 1e-6 * scale
  return isUpright ? { x: e - Math.floor(e), y: f - Math.floor(f) } : { x: 0, y: 0 }
}

/** Draws the next picture of the same block in place of a former one, in pixels from the frame's corner. `reach` is how much farther it goes. */
export function redraw(painting: Painting, raster: Raster, reach: number, draw: Draw): Raster {
  const { image, isFramed } = raster
  const margin = isFramed ? 0 : Math.ceil(reach)
  const origin = { x: raster.origin.x - margin, y: raster.origin.y - margin }
  const size = { width: image.width() + 2 * margin, height: image.height() + 2 * margin }
  return { ...raster, origin, image: drawPixels(painting, origin, size, draw) }
}

function drawPixels(painting: Painting, origin: Vec2, { width, height }: Size, draw: Draw): Image {
  const surface = painting.makeSurface({ width: Math.max(1, width), height: Math.max(1, height) })
  if (!surface) throw new Failure(`A picture of ${width} × ${height} pixels is too large.`)
  try {
    const canvas = surface.getCanvas()
    canvas.translate(-origin.x, -origin.y)
    draw(canvas)
    return painting.own(surface.makeImageSnapshot())
  } finally {
    surface.delete()
  }
}

/** The pixels as a shader in pixels from the frame's corner. */
export function pixelsOf({ kit, own }: Painting, { image, origin, isFramed }: Raster): Shader {
  const beyond = isFramed ? kit.TileMode.Mirror : kit.TileMode.Decal
  const place = flat(translation(origin.x, origin.y))
  return own(image.makeShaderOptions(beyond, beyond, kit.FilterMode.Linear, kit.MipmapMode.None, place))
}

/** The pixels as a fill in the block's own coordinates. */
export function fillOfRaster({ kit }: Painting, { image, origin, scale }: Raster): Shader {
  const { Clamp } = kit.TileMode
  const place = flat(multiply(scaling(1 / scale), translation(origin.x, origin.y)))
  return image.makeShaderOptions(Clamp, Clamp, kit.FilterMode.Linear, kit.MipmapMode.None, place)
}

export function drawRaster({ canvas, kit }: Painting, { image, origin, scale }: Raster): void {
  canvas.save()
  canvas.scale(1 / scale, 1 / scale)
  canvas.drawImageOptions(image, origin.x, origin.y, kit.FilterMode.Linear, kit.MipmapMode.None)
  canvas.restore()
}
