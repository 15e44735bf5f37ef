/*
 * Carries out a key pressed in the layer list: layerListKeyAction turns the key and the tab stop
 * into an action, which then goes to the list's callbacks. Moving by key reports both selection
 * and focus before the row is focused.
 */
import type { KeyboardEvent } from 'react'
import type { LayerListProps } from './LayerListProps'
import { findLayerRowElement } from './row/layerRowElement'
import { layerListKeyAction } from './rows/layerListKeyAction'

/** @param tabStop The row from which the keys go on. */
export function answerLayerKey(
  event: KeyboardEvent<HTMLElement>,
  list: LayerListProps,
  tabStop: number,
  focusRow: (id: number) => void,
) {
  const pressedOn = event.target as Element
  // Keys of a row's menu are told here too, though it is drawn elsewhere.
  if (list.editingId !== undefined || !event.currentTarget.contains(pressedOn)) return
  // A focused button needs these keys for its own click, which preventDefault below would stop.
  if ((event.key === 'Enter' || event.key === ' ') && pressedOn.closest('button')) return
  const action = layerListKeyAction(event, list.nodes, tabStop)
  if (!action || (action.type === 'rename' && list.isRenameEnabled === false)) return
  // Reached only when there is an action, so other keys keep what the browser does with them.
  event.preventDefault()
  switch (action.type) {
    case 'focusAndSelect':
    case 'extendSelection':
      list.onSelect(action.id, action.type === 'extendSelection' ? 'range' : 'replace')
      list.onFocusChange(action.id)
      return focusRow(action.id)
    // Both are the same toggle, so the action must fit the row's present state.
    case 'expand':
    case 'collapse':
      return list.onToggleExpand(action.id)
    case 'rename':
      return list.onEditingIdChange(action.id)
    // Needs the row to be drawn with a menu trigger; otherwise nothing opens.
    case 'openMenu':
      return findLayerRowElement(event.currentTarget, action.id)
        ?.querySelector<HTMLElement>('[data-layer-menu-trigger]')
        ?.click()
    case 'arrange':
      return list.onArrange(action.to)
    case 'selectAll':
      return list.onSelectAll()
  }
}
