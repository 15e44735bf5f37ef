import type { Image } from 'canvaskit-wasm'
import { type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import { about, type Box, flat, multiply, type Size, scaling, translation, union } from '../geometry'
import { Failure } from '../native/Failure'
import { makeSurface } from './makeSurface'
import type { Painting } from './Painters'
import { groundOf } from './pageGround'
import { paintContent } from './paintBlock'

/** What a picture of a block shows, in the block's own coordinates: pages with their bleed, scenes with all their pages. */
export function pictureBox({ blocks, geometry }: Engine, block: Block): Box {
  const size = geometry.size(block)
  if (block.type.name !== 'scene' && block.type.name !== 'stack') return groundOf(block, size)
  const shown = childrenOf(blocks, block).filter(({ type }) => type.name !== 'camera')
  return union(shown.map((child) => geometry.boxInParent(child))) ?? { x: 0, y: 0, ...size }
}

export interface PictureOptions {
  /** In pixels; the box is stretched to it. */
  readonly size: Size
  /** Behind everything; otherwise the picture is transparent where nothing is drawn. */
  readonly ground?: Float32Array
}

/** Draws a block by itself into a picture of its own, whatever the canvas shows. The caller deletes the picture. */
export function drawPicture(engine: Engine, block: Block, box: Box, { size, ground }: PictureOptions): Image {
  const { kit, painters } = engine
  const surface = makeSurface(kit, size)
  if (!surface) throw new Failure(`A picture of ${size.width} × ${size.height} pixels is too large.`)
  const owned: { delete(): void }[] = []
  try {
    const canvas = surface.getCanvas()
    canvas.clear(ground ?? kit.TRANSPARENT)
    const scale = scaling(size.width / (box.width || 1), size.height / (box.height || 1))
    canvas.concat(flat(multiply(scale, translation(-box.x, -box.y))))
    const { flipHorizontal, flipVertical } = block.values
    const { width, height } = engine.geometry.size(block)
    const flip = scaling(flipHorizontal ? -1 : 1, flipVertical ? -1 : 1)
    canvas.concat(flat(about({ x: width / 2, y: height / 2 }, flip)))
    const painting: Painting = {
      kit,
      canvas,
      painters,
      purpose: 'picture',
      scale: scale.a,
      resolution: scale.a,
      own: (thing) => {
        owned.push(thing)
        return thing
      },
      makeSurface: (pixels) => makeSurface(kit, pixels),
    }
    paintContent(engine, painting, block)
    surface.flush()
    return surface.makeImageSnapshot()
  } finally {
    for (const thing of owned.reverse()) thing.delete()
    surface.delete()
  }
}
