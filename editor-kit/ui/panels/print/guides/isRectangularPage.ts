/*
 * Tells whether a page counts as a rectangle, answering yes wherever no other shape can be made
 * out.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Pages are, unless the editor allows them other shapes. */
export function isRectangularPage({ block, editor }: Pick<TrelvoEngine, 'block' | 'editor'>, page: BlockId): boolean {
  if (!editor.getSettingBool('page/allowShapeChange')) return true
  try {
    const shape = block.getShape(page)
    return !block.isValid(shape) || block.getType(shape) === '//zv.zelvan.ozm/shape/rect'
  } catch {
    // A shape that can't be read counts as a rectangle.
    return true
  }
}
