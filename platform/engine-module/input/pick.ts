import type { Vec2 } from 'editor-kit/module'
import { shownRoots } from '../canvas'
import { type Block, parentOf } from '../document'
import { outlineOf } from '../drawing'
import type { Engine } from '../Engine'
import { invert, mapPoint, type Size } from '../geometry'
import { drawnChildren } from '../placement'

/**
 * Blocks whose drawn shape lies under a point of the scene, the front-most first, pages last. Thin lines and tiny shapes are met
 * within `reach` design units around them.
 */
export function* blocksAt(engine: Engine, point: Vec2, reach: number): Generator<Block> {
  for (const root of shownRoots(engine).reverse()) {
    const parent = parentOf(engine.blocks, root)
    const inverse = parent && invert(engine.geometry.toScene(parent))
    if (inverse) yield* among(engine, [root], mapPoint(inverse, point), reach)
  }
}

/** `point` is in the coordinates of what these blocks stand in. */
function* among(engine: Engine, siblings: readonly Block[], point: Vec2, reach: number): Generator<Block> {
  const { blocks, geometry } = engine
  for (const block of siblings) {
    if (!mayMeet(engine, block, point, reach)) continue
    const inverse = invert(geometry.toParent(block))
    if (!inverse) continue
    const inside = mapPoint(inverse, point)
    const { children, clipped } = block.values
    if (children.length > 0 && !(clipped && !isInOutline(engine, block, inside)))
      yield* among(engine, drawnChildren(blocks, block).reverse(), inside, reach)
    if (meets(engine, block, inside, reach)) yield block
  }
}

/** Of a thousand blocks nearly all are hidden or lie elsewhere, which their frames tell before anything is turned or outlined. */
function mayMeet({ geometry, painters }: Engine, block: Block, point: Vec2, reach: number): boolean {
  const { values } = block
  const isNear = () => {
    const { x, y, width, height } = geometry.frame(block)
    // However a block is turned, it stays this near to its middle.
    const way = (width + height) / 2 + reach + strokeOf(block)
    return Math.abs(x + width / 2 - point.x) <= way && Math.abs(y + height / 2 - point.y) <= way
  }
  return (
    values.visible &&
    (values.children.length > 0 || isNear()) &&
    !painters.hides.some((hides) => hides(block, 'screen'))
  )
}

const strokeOf = ({ values }: Block): number => (values['stroke/enabled'] ? values['stroke/width'] : 0)

/** These are seen through what stands in them. */
const shapeless = new Set(['group', 'track', 'captionTrack', 'audio'])

function meets(engine: Engine, block: Block, point: Vec2, reach: number): boolean {
  const { blocks, geometry, kit, painters } = engine
  const { type, values } = block
  if (shapeless.has(type.name)) return false
  const size = geometry.size(block)
  const stroke = strokeOf(block)
  if (!isInFrame(point, size, reach + stroke)) return false
  if (type.name === 'page' || painters.contents.has(type.name)) return isInFrame(point, size, 0)
  const outline = outlineOf(kit, blocks, block, size)
  if (!outline) return false
  const isTiny = Math.max(size.width, size.height) < 2 * reach
  const isLine = blocks.get(values.shape)?.type.name === 'shape/line'
  const isFilled = values['fill/enabled'] && blocks.get(values.fill) !== undefined && !isLine
  const rim = stroke > 0 || isTiny ? outline.makeStroked({ width: Math.max(2 * stroke, 2 * reach) }) : null
  try {
    return (isFilled && outline.contains(point.x, point.y)) || (rim?.contains(point.x, point.y) ?? false)
  } finally {
    rim?.delete()
    outline.delete()
  }
}

const isInFrame = ({ x, y }: Vec2, { width, height }: Size, margin: number): boolean =>
  x >= -margin && y >= -margin && x <= width + margin && y <= height + margin

function isInOutline({ blocks, geometry, kit }: Engine, block: Block, { x, y }: Vec2): boolean {
  const outline = outlineOf(kit, blocks, block, geometry.size(block))
  if (!outline) return isInFrame({ x, y }, geometry.size(block), 0)
  const contains = outline.contains(x, y)
  outline.delete()
  return contains
}
