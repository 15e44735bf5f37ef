import type { BlockId } from 'editor-kit/module'
import { isGroupBlock, removeEmptyTracks } from 'editor-kit/ui/design-rules'
import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { documentFocusId } from 'editor-kit/ui/stores'
import { runInAction } from 'mobx'
import { type ScrollingEditor, scrollToPage } from '../scenes/scrollToPage'

type GroupEditor = ScrollingEditor & Pick<EngineFacade, 'engine' | 'requestFocus' | 'getUIEventEmitter'>

/** Null when the engine refuses. */
export function groupBlocks(editor: GroupEditor, blocks: readonly BlockId[]): BlockId | null {
  let group: BlockId
  try {
    group = editor.engine.block.group(blocks)
  } catch (error) {
    console.error('Failed to group elements', error)
    return null
  }
  editor.requestFocus(group)
  editor.getUIEventEmitter().emit('action.group')
  return group
}

export function ungroupBlocks(
  editor: GroupEditor & Pick<EngineFacade, 'getParentPageOfDesignElement'>,
  group: BlockId,
): void {
  const { block } = editor.engine
  const children = block.getChildren(group)
  block.ungroup(group)
  removeEmptyTracks(editor.engine)
  for (const child of children) block.setSelected(child, true)
  const [first] = children
  const page = first === undefined ? null : editor.getParentPageOfDesignElement(first)
  if (page !== null) scrollToPage(editor, page, true)
  editor.getUIEventEmitter().emit('action.ungroup')
}

export function selectParentOrDeselectAll(editor: GroupEditor): void {
  const { block } = editor.engine
  const selected = block.findAllSelected()
  const [first] = selected
  const parent = first === undefined ? null : block.getParent(first)
  if (parent === null) return
  if (isGroupBlock(editor.engine, parent) && block.isAllowedByScope(parent, 'editor/select')) {
    block.select(parent)
    editor.requestFocus(parent)
    return
  }
  for (const id of selected) block.setSelected(id, false)
  editor.requestFocus(documentFocusId)
}

/** A person who selects within a group has entered it, and leaves it with the next selection outside. */
export function updateActiveGroup(editor: EngineFacade, id: BlockId): void {
  const { engine, engineStore } = editor
  const parent = engine.block.getParent(id)
  if (parent === null) return
  const group = isGroupBlock(engine, parent) ? parent : undefined
  if (engineStore.activeGroup === group) return
  runInAction(() => {
    engineStore.setActiveGroup(group)
    editor.getUIEventEmitter().emit('element.group.change')
    if (group !== undefined) editor.requestFocus(id)
  })
}
