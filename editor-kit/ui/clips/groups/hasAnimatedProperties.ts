/*
 * Gathers a block and the parts that it is drawn with, then looks for animated properties on each
 * of them. Group fitting asks this before it shortens a child.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Design = Pick<TrelvoEngine, 'block'>

/** Whether keyframes lie on a block or on anything that it is drawn with. Cutting it short would lose them. */
export function hasAnimatedProperties(engine: Design, id: BlockId): boolean {
  const { block } = engine
  const parts = [id]
  if (block.supportsFill(id)) parts.push(block.getFill(id))
  if (block.supportsEffects(id)) parts.push(...block.getEffects(id))
  if (block.supportsBlur(id)) parts.push(block.getBlur(id))
  if (block.supportsShape(id)) parts.push(...shapeParts(engine, block.getShape(id)))
  // A part may not be a valid block, so that is checked before its properties are read.
  return parts.some((part) => block.isValid(part) && block.getAnimatedProperties(part).length > 0)
}

/**
 * Compound shapes may hold further compounds, hence the recursion; an invalid shape adds nothing.
 */
function shapeParts(engine: Design, shape: BlockId): BlockId[] {
  const { block } = engine
  if (!block.isValid(shape)) return []
  const isCompound = block.getType(shape) === '//zv.zelvan.ozm/shape/compound'
  const subshapes = isCompound ? block.getSubshapes(shape) : []
  const modifiers = block.supportsModifiers(shape) ? block.getModifiers(shape) : []
  return [shape, ...modifiers, ...subshapes.flatMap((subshape) => shapeParts(engine, subshape))]
}
