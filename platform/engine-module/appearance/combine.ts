/*
 * Merges several blocks into one graphic by a boolean operation on their outlines. The members are
 * sorted from back to front, their outlines are brought into the coordinates of the backmost one's
 * parent, and the combined path is checked before a block is changed. Then the new block is made,
 * placed and inserted, and the members are destroyed. Paths live in the drawing library's memory
 * and must be deleted by hand unless a callee uses them up.
 */
import { inTurn } from 'basics/lists'
import type { Path } from 'canvaskit-wasm'
import { type BooleanOperation, booleanOperations } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { attach, type Block, copyBlock, destroy, insertChild, parentOf } from '../document'
import { boundsOf, combinePaths, coversSame, isNothing, mappedOutline } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { identity, invert, multiply } from '../geometry'
import { Failure } from '../native/Failure'
import { showPath } from './showPath'

/**
 * A graphic needs a shape attached; for other types it depends on whether their painter can give
 * an outline.
 */
const hasOutline = ({ blocks, painters }: Engine, { type, values }: Block): boolean =>
  type.name === 'graphic'
    ? blocks.get(values.shape) !== undefined
    : painters.contents.get(type.name)?.outline !== undefined

export const isCombinable = (engine: Engine, members: readonly Block[]): boolean =>
  members.length > 1 && members.every((member) => hasOutline(engine, member))

/** Makes one shape of several, in the place and with the look of the one at the back. */
export function combine(engine: Engine, members: readonly Block[], operation: BooleanOperation): Block {
  if (!booleanOperations.includes(operation)) throw new Failure(`Blocks cannot be combined by "${operation}".`)
  if (!isCombinable(engine, members)) throw new Failure('These blocks cannot be combined.')
  const { blocks, geometry, kit, order } = engine
  const ordered = order.sort(members)
  const base = inTurn(ordered, 0)
  const parent = parentOf(blocks, base)
  // Without a parent, or where its matrix can't be inverted, scene coordinates are used.
  const toParent = (parent && invert(geometry.toScene(parent))) ?? identity
  const outlines = ordered.flatMap(
    (member) => mappedOutline(engine, member, multiply(toParent, geometry.toScene(member))) ?? [],
  )
  // `combinePaths` uses up the outlines it gets, and `checkEffect` still has to compare the result
  // with them.
  const kept = outlines.map((outline) => outline.copy())
  const path = combinePaths(kit, outlines, operation)
  try {
    // Comes before any block is made or destroyed, so that a refusal leaves the scene as it was.
    checkEffect(engine, path, kept, operation)
  } catch (error) {
    path.delete()
    throw error
  } finally {
    for (const outline of kept) outline.delete()
  }
  const made = base.type.name === 'graphic' ? copyBlock(blocks, base) : graphicLike(engine, base)
  placePath(engine, made, path)
  // The index has to be read while the base is still a child. With children [ground, left, right]
  // and left as base, the new block goes in at 1, and destroying the members leaves [ground,
  // made].
  if (parent) insertChild(blocks, parent, made, parent.values.children.indexOf(base.id))
  for (const member of ordered) destroy(blocks, member)
  return made
}

function checkEffect({ kit }: Engine, path: Path, outlines: readonly Path[], operation: BooleanOperation): void {
  if (isNothing(boundsOf(path))) throw new Failure('The blocks cannot be combined. Result is an empty shape.')
  // A union that equals one of its outlines has added nothing to it, as with a small square inside
  // a large one.
  const swallows = outlines.some((outline) => coversSame(kit, path, outline))
  if (operation === 'Union' && swallows)
    throw new Failure('One of the blocks covers the others. Union has no visible effect.')
  // The first outline is the one at the back, from which the others are taken away.
  if (operation === 'Difference' && coversSame(kit, path, inTurn(outlines, 0)))
    throw new Failure('The blocks do not touch. Difference has no visible effect.')
}

/** Uses the path up. */
function placePath(engine: Engine, block: Block, path: Path): void {
  const { blocks } = engine
  const box = showPath(engine, block, path)
  for (const [field, value] of Object.entries(box)) blocks.write(block, field as keyof typeof box, Math.fround(value))
  for (const mode of ['xMode', 'yMode', 'widthMode', 'heightMode'] as const) blocks.write(block, mode, 'Absolute')
  // Turns and flips are already in the path, since it was mapped into the parent's coordinates.
  // Those of a copied base would be applied a second time.
  blocks.write(block, 'rotation', 0)
  blocks.write(block, 'flipHorizontal', false)
  blocks.write(block, 'flipVertical', false)
}

/** A text becomes a shape of its colour. */
function graphicLike(engine: Engine, base: Block): Block {
  const { blocks, properties } = engine
  const made = newBlock(engine, 'graphic')
  const fill = newBlock(engine, 'color', 'fill')
  attach(blocks, made, 'fill', fill)
  blocks.write(fill, 'fill/color/value', properties.read(base, 'fill/solid/color'))
  blocks.write(made, 'name', base.values.name)
  blocks.write(made, 'opacity', base.values.opacity)
  return made
}
