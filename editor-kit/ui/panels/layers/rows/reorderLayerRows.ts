import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { clampBetween } from 'editor-kit/ui/design-rules'
import type { LayerDropTarget } from 'editor-kit/ui/design-system'
import { isListedInOrder, layerDisplayChildren } from './layerTreeSections'

type Engine = Pick<TrelvoEngine, 'block' | 'editor'>

/** Puts blocks, which are given as they are listed, where they were dropped. They go together, and keep their order. */
export function reorderLayerRows(
  { block, editor }: Engine,
  dragged: readonly BlockId[],
  target: LayerDropTarget,
): void {
  const { parentId } = target
  if (!block.isValid(parentId)) return
  const type = block.getType(parentId)
  const isDragged = new Set(dragged)
  const listed = layerDisplayChildren(type, block.getChildren(parentId))
  const others = listed.filter((id) => !isDragged.has(id))
  const place = target.kind === 'into' ? 0 : target.index
  const index = place - listed.slice(0, place).filter((id) => isDragged.has(id)).length
  const next = others.toSpliced(clampBetween(index, 0, others.length), 0, ...dragged)
  const isSame = next.length === listed.length && next.every((id, at) => id === listed[at])
  if (isSame || !dragged.every((id) => block.isAllowedByScope(id, 'editor/add'))) return

  const order = isListedInOrder(type) ? next : next.toReversed()
  for (const id of order.filter((each) => isDragged.has(each))) {
    const before = new Set(order.slice(0, order.indexOf(id)))
    const children = block.getChildren(parentId).filter((each) => each !== id)
    block.insertChild(parentId, id, children.findLastIndex((each) => before.has(each)) + 1)
  }
  dissolveEmptyGroups({ block })
  editor.addUndoStep()
}

/** A group that lost its last child goes, and so does one that held nothing but such a group. */
export function dissolveEmptyGroups({ block }: Pick<TrelvoEngine, 'block'>): void {
  const empty = block.findByType('group').filter((group) => block.getChildren(group).length === 0)
  for (const group of empty) block.ungroup(group)
  if (empty.some((group) => !block.isValid(group))) dissolveEmptyGroups({ block })
}
