import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { LayerDropTarget } from 'editor-kit/ui/design-system'
import { isListedInOrder, layerDisplayChildren } from './layerRows'

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor'>

/** Puts blocks, which are given as they are listed, where they were dropped. They go together, and keep their order. */
export function moveLayers(engine: Engine, dragged: readonly BlockId[], target: LayerDropTarget): void {
  const { block, editor } = engine
  const { parentId } = target
  if (!block.isValid(parentId)) return
  const listed = layerDisplayChildren(engine, parentId)
  const others = listed.filter((id) => !dragged.includes(id))
  const place = target.kind === 'into' ? 0 : target.index
  const index = place - listed.slice(0, place).filter((id) => dragged.includes(id)).length
  const next = others.toSpliced(Math.min(Math.max(index, 0), others.length), 0, ...dragged)
  const isSame = next.length === listed.length && next.every((id, at) => id === listed[at])
  if (isSame || !dragged.every((id) => block.isAllowedByScope(id, 'editor/add'))) return

  const order = isListedInOrder(block.getType(parentId)) ? next : next.toReversed()
  for (const id of order.filter((each) => dragged.includes(each))) {
    const before = new Set(order.slice(0, order.indexOf(id)))
    const children = block.getChildren(parentId).filter((each) => each !== id)
    block.insertChild(parentId, id, children.findLastIndex((each) => before.has(each)) + 1)
  }
  dissolveEmptyGroups(engine)
  editor.addUndoStep()
}

/** A group that lost its last child goes, and so does one that held nothing but such a group. */
export function dissolveEmptyGroups({ block }: Pick<TrelvoEngine, 'block'>): void {
  const empty = block.findByType('group').filter((group) => block.getChildren(group).length === 0)
  for (const group of empty) block.ungroup(group)
  if (empty.some((group) => !block.isValid(group))) dissolveEmptyGroups({ block })
}
