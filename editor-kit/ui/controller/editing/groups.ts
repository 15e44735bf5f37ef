/*
 * Groups and ungroups blocks, moves the selection up from a block to its group, and keeps the
 * store's active group in step with what is selected. When grouping and ungrouping, the engine is
 * changed first and the action event goes out last, so its listeners find the new structure.
 */
import type { BlockId } from 'editor-kit/module'
import { isGroupBlock, removeEmptyTracks } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { documentFocusId } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import { type ScrollingEditor, scrollToPage } from '../scenes/scrollToPage'

type GroupEditor = ScrollingEditor & Pick<EngineFacade, 'engine' | 'requestFocus' | 'getUIEventEmitter'>

/** Null when the engine refuses. */
export function groupBlocks(facade: GroupEditor, blocks: readonly BlockId[]): BlockId | null {
  let group: BlockId
  try {
    group = facade.engine.block.group(blocks)
  } catch (error) {
    console.error('Failed to group elements', error)
    return null
  }
  facade.requestFocus(group)
  facade.getUIEventEmitter().emit('action.group')
  return group
}

export function ungroupBlocks(
  facade: GroupEditor & Pick<EngineFacade, 'getParentPageOfDesignElement'>,
  group: BlockId,
): void {
  const { block } = facade.engine
  // Read before ungrouping, since the list is needed afterwards to select the freed blocks and to
  // find their page.
  const children = block.getChildren(group)
  block.ungroup(group)
  removeEmptyTracks(facade.engine)
  for (const child of children) block.setSelected(child, true)
  const [first] = children
  const page = first === undefined ? null : facade.getParentPageOfDesignElement(first)
  if (page !== null) scrollToPage(facade, page, true)
  facade.getUIEventEmitter().emit('action.ungroup')
}

export function selectParentOrDeselectAll(facade: GroupEditor): void {
  const { block } = facade.engine
  const selected = block.findAllSelected()
  const [first] = selected
  const parent = first === undefined ? null : block.getParent(first)
  if (parent === null) return
  // The first selected block alone decides: a parent group that may be selected takes over the
  // selection, while any other parent, such as a page, leads to clearing it.
  if (isGroupBlock(facade.engine, parent) && block.isAllowedByScope(parent, 'editor/select')) {
    block.select(parent)
    facade.requestFocus(parent)
    return
  }
  for (const id of selected) block.setSelected(id, false)
  facade.requestFocus(documentFocusId)
}

/** A person who selects within a group has entered it, and leaves it with the next selection outside. */
export function updateActiveGroup(facade: EngineFacade, id: BlockId): void {
  const { engine, engineStore } = facade
  const parent = engine.block.getParent(id)
  if (parent === null) return
  const group = isGroupBlock(engine, parent) ? parent : undefined
  // Selecting another block of the same group stops here, with no event and no focus request.
  if (engineStore.activeGroup === group) return
  // MobX holds reactions back until the action ends, so they run after the event and the focus
  // request.
  runInAction(() => {
    engineStore.setActiveGroup(group)
    facade.getUIEventEmitter().emit('element.group.change')
    if (group !== undefined) facade.requestFocus(id)
  })
}
