import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Whether nothing but the blocks themselves lies beyond them. Blocks fixed to the front or back count among their like alone. */
export function isAtStackEdge(
  { block }: Pick<TrelvoEngine, 'block'>,
  ids: readonly BlockId[],
  edge: 'front' | 'back',
): boolean {
  const isAlike = (a: BlockId, b: BlockId) =>
    block.isAlwaysOnTop(a) === block.isAlwaysOnTop(b) && block.isAlwaysOnBottom(a) === block.isAlwaysOnBottom(b)
  return ids.every((id) => {
    const parent = block.isValid(id) ? block.getParent(id) : null
    if (parent === null || !block.isValid(parent)) return false
    const siblings = block.getChildren(parent)
    const index = siblings.indexOf(id)
    const beyond = edge === 'front' ? siblings.slice(index + 1) : siblings.slice(0, index)
    return beyond.every((sibling) => ids.includes(sibling) || !isAlike(sibling, id))
  })
}
