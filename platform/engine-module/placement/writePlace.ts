import { paired } from 'basics/lists'
import type { Vec2 } from 'editor-kit/module'
import { type Block, childrenOf, gathered, insertChild, parentOf, sameValue } from '../document'
import type { Engine } from '../Engine'
import { type Box, centerOf, invert, inverted, type Matrix, mapPoint, multiply, rotation, type Size } from '../geometry'
import { writeNow } from '../keyframes'
import { scaleContent } from './scaleLengths'

const sideAlong = { x: 'width', y: 'height', width: 'width', height: 'height' } as const
const frameParts = ['x', 'y', 'width', 'height'] as const

/** Writes parts of a frame, in its parent's coordinates, in the mode of each axis. */
export function writeFrame({ blocks, geometry }: Engine, block: Block, frame: Partial<Box>): void {
  for (const part of frameParts) {
    const value = frame[part]
    if (value === undefined) continue
    const isFraction = block.values[`${part}Mode`] === 'Percent'
    const whole = isFraction ? geometry.groundSize(block)[sideAlong[part]] || 1 : 1
    writeNow(blocks, block, part, Math.fround(value / whole))
  }
}

/** Changes what blocks stand on while their frames stay as they are: percentages are those of the new ground then. */
export function keepFrames(engine: Engine, kept: readonly Block[], change: () => void): void {
  const frames = kept.map((block) => engine.geometry.frame(block))
  change()
  for (const [block, frame] of paired(kept, frames)) {
    const inPercent = frameParts.filter((part) => block.values[`${part}Mode`] === 'Percent')
    writeFrame(engine, block, Object.fromEntries(inPercent.map((part) => [part, frame[part]])))
  }
}

/** Moves a frame to a place in its parent's coordinates. */
export const moveTo = (engine: Engine, block: Block, { x, y }: Partial<Vec2>): void =>
  writeFrame(engine, block, { x, y })

/** Moves by a distance in scene coordinates. */
export function moveBy(engine: Engine, block: Block, distance: Vec2): void {
  const { blocks, geometry } = engine
  const parent = parentOf(blocks, block)
  const inverse = parent ? invert(geometry.toScene(parent)) : undefined
  const { x, y } = inverse ? mapPoint({ ...inverse, e: 0, f: 0 }, distance) : distance
  const frame = geometry.frame(block)
  moveTo(engine, block, { x: frame.x + x, y: frame.y + y })
}

/** Gives a frame a size in design units. A group's children are stretched with it. */
export function resizeTo(engine: Engine, block: Block, size: Partial<Size>, maintainCrop = false): void {
  const { blocks, geometry } = engine
  const before = geometry.size(block)
  for (const side of ['width', 'height'] as const)
    if (size[side] !== undefined && block.values[`${side}Mode`] === 'Auto')
      blocks.write(block, `${side}Mode`, 'Absolute')
  writeFrame(engine, block, { width: size.width, height: size.height })
  if (block.type.name === 'group') {
    const factors = growth(before, { ...before, ...size })
    for (const child of childrenOf(blocks, block)) stretch(engine, child, factors.x, factors.y)
  }
  geometry.resized(block, before, maintainCrop)
}

export const growth = (from: Size, to: Size): Vec2 => ({
  x: from.width > 0 ? to.width / from.width : 1,
  y: from.height > 0 ? to.height / from.height : 1,
})

/** Stretches a block with the space it stands in. */
function stretch(engine: Engine, block: Block, factorX: number, factorY: number): void {
  const { x, y } = centerOf(engine.geometry.frame(block))
  const shift = stretchContent(engine, block, factorX, factorY)
  centerAt(engine, block, { x: x * factorX + shift.x, y: y * factorY + shift.y })
}

/**
 * Only an even stretch reaches fonts, strokes and radii. Tells how far the block's middle is to lie from where the space takes
 * it, in its parent's coordinates: a text that has more lines now grows downwards.
 */
export function stretchContent(engine: Engine, block: Block, factorX: number, factorY: number): Vec2 {
  const isEven = Math.abs(factorX - factorY) < 1e-6 * Math.max(factorX, factorY)
  if (!isEven && block.values.heightMode === 'Auto') {
    const grown = widen(engine, block, isOnSide(block) ? factorY : factorX)
    return mapPoint(rotation(block.values.rotation), { x: 0, y: grown / 2 })
  }
  if (isEven) scaleContent(engine.blocks, block, factorX)
  else stretchFrame(engine, block, factorX, factorY)
  return { x: 0, y: 0 }
}

/** Wraps a text anew, and tells how much taller its lines have made it. */
function widen(engine: Engine, block: Block, factor: number): number {
  const { width, height } = engine.geometry.size(block)
  if (factor !== 1) resizeTo(engine, block, { width: width * factor })
  return engine.geometry.size(block).height - height
}

/** A frame that stands on its side grows the other way. */
export function stretchFrame(engine: Engine, block: Block, factorX: number, factorY: number): void {
  const { width, height } = engine.geometry.size(block)
  const [along, across] = isOnSide(block) ? [factorY, factorX] : [factorX, factorY]
  resizeTo(engine, block, { width: width * along, height: height * across })
}

const isOnSide = ({ values }: Block): boolean => Math.abs(Math.sin(values.rotation)) > Math.SQRT1_2

export function centerAt(engine: Engine, block: Block, center: Vec2): void {
  const { width, height } = engine.geometry.size(block)
  moveTo(engine, block, { x: center.x - width / 2, y: center.y - height / 2 })
}

/** Scales a block with all that it shows about an anchor, given in parts of its frame. */
export function scaleAbout(engine: Engine, block: Block, factor: number, anchor: Vec2): void {
  const { blocks, geometry } = engine
  const before = geometry.frame(block)
  scaleContent(blocks, block, factor)
  const { width, height } = geometry.size(block)
  const center = centerOf(before)
  const away = mapPoint(rotation(block.values.rotation), {
    x: (anchor.x - 0.5) * (before.width - width),
    y: (anchor.y - 0.5) * (before.height - height),
  })
  centerAt(engine, block, { x: center.x + away.x, y: center.y + away.y })
}

/** Gives a block another parent, or none, while it stays where it is on the page and as large as it was. */
export function moveInPlace(engine: Engine, block: Block, toParent: () => void): void {
  const { blocks, geometry } = engine
  const map = geometry.toScene(block)
  keepFrames(engine, gathered(blocks, block), toParent)
  const parent = parentOf(blocks, block)
  placeOnMap(engine, block, parent ? multiply(inverted(geometry.toScene(parent)), map) : map)
}

/**
 * Puts a block among the children of another one. Into groups and out of them it stays where it is on its page, and on another
 * page it comes to the same place.
 */
export function insertOnGround(engine: Engine, parent: Block, block: Block, index: number): void {
  const { blocks, geometry } = engine
  const former = parentOf(blocks, block)
  const [from, to] = [former ?? parent, parent].map((holder) => geometry.toGround(holder)) as [Matrix, Matrix]
  const map = multiply(inverted(to), multiply(from, geometry.toParent(block)))
  insertChild(blocks, parent, block, index)
  if (!sameValue(from, to)) placeOnMap(engine, block, map)
}

/** Turns and moves a block so that its own coordinates map to its parent's in this way, which must keep sizes. */
export function placeOnMap(engine: Engine, block: Block, map: Matrix): void {
  const { blocks, geometry } = engine
  const { width, height } = geometry.size(block)
  const { flipVertical } = block.values
  const flipHorizontal = map.a * map.d - map.b * map.c < 0 !== flipVertical
  const sign = flipHorizontal ? -1 : 1
  const turned = Math.atan2(map.b * sign, map.a * sign)
  blocks.write(block, 'flipHorizontal', flipHorizontal)
  // What was written as a rotation stays as it was when it means the same.
  if (Math.abs(Math.sin((turned - block.values.rotation) / 2)) > 1e-6)
    writeNow(blocks, block, 'rotation', Math.fround(turned))
  centerAt(engine, block, mapPoint(map, { x: width / 2, y: height / 2 }))
}
