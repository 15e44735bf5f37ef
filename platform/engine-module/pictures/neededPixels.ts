import { type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { growthOf } from '../keyframes'
import { pictureMap } from '../placement'

/** A block whose fill is a picture. */
export interface PictureHost {
  readonly host: Block
  readonly fill: Block
}

/** A block and all below it that is drawn with it. */
export function* drawnBelow(engine: Engine, block: Block): Generator<Block> {
  yield block
  for (const child of childrenOf(engine.blocks, block))
    if (child.values.visible || engine.mattes.has(child)) yield* drawnBelow(engine, child)
}

/** Blocks with pictures below others, without what is hidden. */
export function* picturesBelow(engine: Engine, block: Block): Generator<PictureHost> {
  for (const host of drawnBelow(engine, block)) {
    const fill = engine.blocks.get(host.values.fill)
    if (fill && host.values['fill/enabled'] && isPictureFill(fill)) yield { host, fill }
  }
}

/** Videos have a picture, too, while they are made. */
export const isPictureFill = ({ type }: Block): boolean => type.name === 'fill/image' || type.name === 'fill/video'

/** How many pixels a whole picture covers in a frame, most of them perhaps outside of it. `scale` is pixels for one design unit. */
export const widthInPixels = (engine: Engine, host: Block, scale: number): number =>
  // Rounding must not ask for one pixel more.
  Math.max(1, Math.ceil(pictureMap(engine, host).shown.width * growthOf(host) * scale - 1e-3))

/** The size to decode for a width: pictures are never made larger than they are, drawings have no size of their own. */
export function decodedSize(natural: Size, width: number, isDrawing: boolean, largestSide: number): Size {
  const fitting = largestSide / Math.max(natural.width, natural.height)
  const part = Math.min(width / natural.width, fitting, isDrawing ? Number.POSITIVE_INFINITY : 1)
  return {
    width: Math.max(1, Math.round(natural.width * part)),
    height: Math.max(1, Math.round(natural.height * part)),
  }
}

export const pixelsIn = (sizes: Iterable<Size>): number => {
  let pixels = 0
  for (const { width, height } of sizes) pixels += width * height
  return pixels
}

/** Makes all of them smaller by the same part when together they have more pixels than there may be. */
export function withinCeiling<Key>(needed: ReadonlyMap<Key, Size>, ceiling: number): ReadonlyMap<Key, Size> {
  const part = Math.sqrt(ceiling / pixelsIn(needed.values()))
  if (part >= 1) return needed
  const less = (side: number) => Math.max(1, Math.floor(side * part))
  return new Map([...needed].map(([key, { width, height }]) => [key, { width: less(width), height: less(height) }]))
}
