import type { Canvas, Image } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { about, type Box, flat, multiply, type Size, scaling, translation } from '../geometry'
import { Failure } from '../native/Failure'
import { makeSurface } from './makeSurface'
import type { Painting } from './Painters'
import { paintContent } from './paintBlock'

export interface PictureOptions {
  /** In pixels; the box is stretched to it. */
  readonly size: Size
  /** Behind everything; otherwise the picture is transparent where nothing is drawn. */
  readonly ground?: Float32Array
  readonly leavesOut?: (block: Block) => boolean
}

/** Draws a block by itself into a picture of its own, whatever the canvas shows. The caller deletes the picture. */
export function drawPicture(engine: Engine, block: Block, box: Box, options: PictureOptions): Image {
  const { kit } = engine
  const { size, ground, leavesOut } = options
  const surface = makeSurface(kit, size)
  if (!surface) throw new Failure(`A picture of ${size.width} × ${size.height} pixels is too large.`)
  try {
    const canvas = surface.getCanvas()
    const scale = scaling(size.width / (box.width || 1), size.height / (box.height || 1))
    canvas.save()
    canvas.concat(flat(multiply(scale, translation(-box.x, -box.y))))
    const { flipHorizontal, flipVertical } = block.values
    const { width, height } = engine.geometry.size(block)
    const flip = scaling(flipHorizontal ? -1 : 1, flipVertical ? -1 : 1)
    canvas.concat(flat(about({ x: width / 2, y: height / 2 }, flip)))
    paintOnce(engine, canvas, scale.a, (painting) =>
      paintContent(engine, leavesOut ? { ...painting, leavesOut } : painting, block),
    )
    canvas.restore()
    // Laid beneath at the end, it also shows where an area has been punched out.
    if (ground) canvas.drawColor(ground, kit.BlendMode.DstOver)
    surface.flush()
    return surface.makeImageSnapshot()
  } finally {
    surface.delete()
  }
}

/** A pass of its own, away from the canvas on the page. */
export function paintOnce<Result>(
  { kit, painters }: Engine,
  canvas: Canvas,
  scale: number,
  paint: (painting: Painting) => Result,
): Result {
  const owned: { delete(): void }[] = []
  const own: Painting['own'] = (thing) => {
    owned.push(thing)
    return thing
  }
  try {
    return paint({
      kit,
      canvas,
      painters,
      purpose: 'picture',
      scale,
      resolution: scale,
      own,
      makeSurface: (size) => makeSurface(kit, size),
    })
  } finally {
    for (const thing of owned.reverse()) thing.delete()
  }
}
