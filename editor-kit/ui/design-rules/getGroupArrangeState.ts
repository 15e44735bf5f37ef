import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGroupBlock } from './blockKinds'

interface GroupArrangeState {
  readonly bringForwardAllowed: boolean
  readonly sendBackwardsAllowed: boolean
}

/** Where a block can still go among those of its group; nothing outside of groups. */
export function getGroupArrangeState(
  { block }: Pick<TrelvoEngine, 'block'>,
  id: BlockId,
): GroupArrangeState | undefined {
  const parent = block.getParent(id)
  if (parent === null || !isGroupBlock({ block }, parent)) return undefined
  const children = block.getChildren(parent)
  return { bringForwardAllowed: children.at(-1) !== id, sendBackwardsAllowed: children[0] !== id }
}
