import type { Vec2 } from 'editor-kit/module'
import { type Block, childrenOf, parentOf } from '../document'
import type { Engine } from '../Engine'
import { centerOf, invert, type Matrix, mapPoint, type Size } from '../geometry'
import { scaleContent } from './scaleLengths'

/** Moves a frame to a place in its parent's coordinates, kept in the mode of each axis. */
export function moveTo({ blocks, geometry }: Engine, block: Block, { x, y }: Partial<Vec2>): void {
  const parent = parentOf(blocks, block)
  const outer = parent ? geometry.size(parent) : { width: 1, height: 1 }
  if (x !== undefined)
    blocks.write(block, 'x', Math.fround(block.values.xMode === 'Percent' ? x / (outer.width || 1) : x))
  if (y !== undefined)
    blocks.write(block, 'y', Math.fround(block.values.yMode === 'Percent' ? y / (outer.height || 1) : y))
}

/** Moves by a distance in scene coordinates. */
export function moveBy(engine: Engine, block: Block, distance: Vec2): void {
  const { blocks, geometry } = engine
  const parent = parentOf(blocks, block)
  const inverse = parent ? invert(geometry.toScene(parent)) : undefined
  const { x, y } = inverse ? mapPoint({ ...inverse, e: 0, f: 0 }, distance) : distance
  const frame = geometry.frame(block)
  moveTo(engine, block, { x: frame.x + x, y: frame.y + y })
}

/** Gives a frame a size in design units, kept in the mode of each axis. A group's children are scaled with it. */
export function resizeTo(engine: Engine, block: Block, size: Partial<Size>, maintainCrop = false): void {
  const { blocks, geometry } = engine
  const before = geometry.size(block)
  if (block.type.name === 'group') scaleChildren(engine, block, before, { ...before, ...size })
  const parent = parentOf(blocks, block)
  const outer = parent ? geometry.size(parent) : { width: 1, height: 1 }
  for (const side of ['width', 'height'] as const) {
    const value = size[side]
    if (value === undefined) continue
    const mode = `${side}Mode` as const
    if (block.values[mode] === 'Auto') blocks.write(block, mode, 'Absolute')
    const isFraction = block.values[mode] === 'Percent'
    blocks.write(block, side, Math.fround(isFraction ? value / (outer[side] || 1) : value))
  }
  geometry.resized(block, before, maintainCrop)
}

function scaleChildren(engine: Engine, group: Block, from: Size, to: Size): void {
  const factorX = from.width > 0 ? to.width / from.width : 1
  const factorY = from.height > 0 ? to.height / from.height : 1
  for (const child of childrenOf(engine.blocks, group)) stretch(engine, child, factorX, factorY)
}

/** Stretches a block with the space it stands in. Only an even stretch reaches fonts, strokes and radii. */
export function stretch(engine: Engine, block: Block, factorX: number, factorY: number): void {
  const { blocks, geometry } = engine
  const frame = geometry.frame(block)
  const center = centerOf(frame)
  const isEven = Math.abs(factorX - factorY) < 1e-6 * Math.max(factorX, factorY)
  if (isEven) scaleContent(blocks, block, factorX)
  else {
    const turned = Math.abs(Math.sin(block.values.rotation)) > Math.SQRT1_2
    const [along, across] = turned ? [factorY, factorX] : [factorX, factorY]
    resizeTo(engine, block, { width: frame.width * along, height: frame.height * across })
  }
  centerAt(engine, block, { x: center.x * factorX, y: center.y * factorY })
}

export function centerAt(engine: Engine, block: Block, center: Vec2): void {
  const { width, height } = engine.geometry.size(block)
  moveTo(engine, block, { x: center.x - width / 2, y: center.y - height / 2 })
}

/** Turns and moves a block so that its own coordinates map to its parent's in this way, which must keep sizes. */
export function placeOnMap(engine: Engine, block: Block, map: Matrix): void {
  const { blocks, geometry } = engine
  const { width, height } = geometry.size(block)
  const { flipVertical } = block.values
  const flipHorizontal = map.a * map.d - map.b * map.c < 0 !== flipVertical
  const sign = flipHorizontal ? -1 : 1
  const rotation = Math.atan2(map.b * sign, map.a * sign)
  blocks.write(block, 'flipHorizontal', flipHorizontal)
  // What was written as a rotation stays as it was when it means the same.
  if (Math.abs(Math.sin((rotation - block.values.rotation) / 2)) > 1e-6)
    blocks.write(block, 'rotation', Math.fround(rotation))
  centerAt(engine, block, mapPoint(map, { x: width / 2, y: height / 2 }))
}
