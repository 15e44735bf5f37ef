import type { Vec2 } from 'editor-kit/module'
import { type Block, parentOf } from '../../document'
import type { Engine } from '../../Engine'
import {
  about,
  type Corners,
  identity,
  type Matrix,
  mapPoint,
  multiply,
  rotation,
  type Size,
  scaling,
  translation,
  union,
} from '../../geometry'

/** The rectangle around a selection: turned with a single block, upright around several. Never mirrored. */
export interface SelectionFrame {
  /** From its own coordinates, which begin at its corner. */
  readonly toScene: Matrix
  readonly size: Size
}

export function frameOf(engine: Engine, framed: readonly Block[]): SelectionFrame | undefined {
  // Sounds are heard, and stand nowhere on the page.
  const selected = framed.filter(({ type }) => type.name !== 'audio')
  const [first, ...others] = selected
  if (first && others.length === 0) return frameOfOne(engine, first)
  const box = union(selected.map((block) => engine.geometry.globalBox(block)))
  return box && { toScene: translation(box.x, box.y), size: box }
}

export function frameOfOne({ blocks, geometry }: Engine, block: Block): SelectionFrame {
  const { x, y, width, height } = geometry.frame(block)
  const center = { x: width / 2, y: height / 2 }
  const parent = parentOf(blocks, block)
  const around = parent ? geometry.toScene(parent) : identity
  // The block's own flips leave its frame as it is; those around it are taken out again.
  const toScene = multiply(around, multiply(translation(x, y), about(center, rotation(block.values.rotation))))
  const isMirrored = toScene.a * toScene.d - toScene.b * toScene.c < 0
  return { toScene: isMirrored ? multiply(toScene, about(center, scaling(-1, 1))) : toScene, size: { width, height } }
}

/** A place of the frame, from −1 to 1 on each axis: its middle is 0, 0. */
export const placeIn = ({ width, height }: Size, { x, y }: Vec2): Vec2 => ({
  x: ((x + 1) / 2) * width,
  y: ((y + 1) / 2) * height,
})

export function cornersIn({ size, toScene }: SelectionFrame, map: Matrix): Corners {
  const toMap = multiply(map, toScene)
  const corner = (x: number, y: number) => mapPoint(toMap, placeIn(size, { x, y }))
  return [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)]
}

/** Radians. */
export const angleOf = ({ toScene }: SelectionFrame): number => Math.atan2(toScene.b, toScene.a)
