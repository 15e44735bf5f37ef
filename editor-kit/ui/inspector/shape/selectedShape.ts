/*
 * Takes the first selected block and pairs it with its shape, so that controls can read sizes from
 * one and radii from the other.
 */
import type { BlockId } from 'editor-kit/module'
import type { BlockSubject, FindSubject } from 'editor-kit/ui/frame'

export interface ShapeSubject extends BlockSubject {
  /** The block that draws its outline. */
  readonly shape: BlockId
}

export const selectedShape: FindSubject<ShapeSubject> = ({ engine: { block: api } }) => {
  const [block] = api.findAllSelected()
  if (block === undefined || !api.supportsShape(block)) return undefined
  const shape = api.getShape(block)
  return api.isValid(shape) ? { block, shape } : undefined
}
