import type { Image } from 'canvaskit-wasm'
import { type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import { about, type Box, flat, multiply, type Size, scaling, translation, union } from '../geometry'
import { Failure } from '../native/Failure'
import type { Painting } from './Painters'
import { paintContent } from './paintBlock'

/** What a picture of a block shows, in the block's own coordinates: pages with their bleed, scenes with all their pages. */
export function pictureBox({ blocks, geometry }: Engine, block: Block): Box {
  const { values, type } = block
  const frame = { x: 0, y: 0, ...geometry.size(block) }
  if (type.name === 'scene' || type.name === 'stack') {
    const shown = childrenOf(blocks, block).filter(({ type }) => type.name !== 'camera')
    return union(shown.map((child) => geometry.boxInParent(child))) ?? frame
  }
  if (type.name !== 'page' || !values['page/marginEnabled']) return frame
  const [left, top, right, bottom] = (['left', 'top', 'right', 'bottom'] as const).map(
    (side) => values[`page/margin/${side}`] * values['page/marginScale'],
  ) as [number, number, number, number]
  return { x: -left, y: -top, width: frame.width + left + right, height: frame.height + top + bottom }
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
  const surface = kit.MakeSurface(size.width, size.height)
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
      own: (thing) => {
        owned.push(thing)
        return thing
      },
    }
    paintContent(engine, painting, block)
    surface.flush()
    return surface.makeImageSnapshot()
  } finally {
    for (const thing of owned.reverse()) thing.delete()
    surface.delete()
  }
}
