/*
 * Turns a key press into a description of what the list should do, and changes nothing itself. The
 * rows come in the order shown, and the one with the tab stop is where the arrows start from. The
 * result is undefined for a key that has no effect here, such as ArrowUp on the first row.
 */
import type { LayerRowNode } from './LayerRowNode'

/**
 * Rows higher in the list stand in front, so forward means up and back means the last place.
 */
export type ArrangeDirection = 'forward' | 'backward' | 'front' | 'back'

/** What a key asks of the list. */
type LayerListKeyAction =
  | {
      readonly type: 'focusAndSelect' | 'extendSelection' | 'expand' | 'collapse' | 'rename' | 'openMenu'
      readonly id: number
    }
  | { readonly type: 'arrange'; readonly to: ArrangeDirection }
  | { readonly type: 'selectAll' }

type KeyPress = Pick<KeyboardEvent, 'key' | 'shiftKey' | 'altKey' | 'ctrlKey' | 'metaKey'>

/** @param index The row that holds the tab stop. */
export function layerListKeyAction(
  press: KeyPress,
  rows: readonly LayerRowNode[],
  index: number,
): LayerListKeyAction | undefined {
  const row = rows[index]
  if (!row) return undefined
  const hasCommand = press.ctrlKey || press.metaKey
  // Asked before goTo, which would take the Shift for an extended selection.
  const arranges = press.shiftKey && press.altKey
  switch (press.key) {
    case 'a':
    case 'A': // With Caps Lock on.
      return hasCommand ? { type: 'selectAll' } : undefined
    case 'ArrowDown':
      return arranges ? { type: 'arrange', to: 'backward' } : goTo(rows[index + 1], press)
    case 'ArrowUp':
      return arranges ? { type: 'arrange', to: 'forward' } : goTo(rows[index - 1], press)
    case 'ArrowRight':
      if (!row.hasChildren) return undefined
      return row.isExpanded ? focusAndSelect(rows[index + 1]) : { type: 'expand', id: row.id }
    case 'ArrowLeft':
      if (row.hasChildren && row.isExpanded) return { type: 'collapse', id: row.id }
      // The nearest row above with a smaller depth is the parent: from depth 1 the search passes
      // rows of depth 2 and 1 until it meets a 0. At depth 0 it finds none, and the key does
      // nothing.
      return focusAndSelect(rows.slice(0, index).findLast(({ depth }) => depth < row.depth))
    case 'Home':
      return goTo(rows[0], press)
    case 'End':
      return goTo(rows.at(-1), press)
    case ' ':
      return focusAndSelect(row)
    case 'Enter':
    case 'F2':
      return { type: 'rename', id: row.id }
    case 'ContextMenu':
      return { type: 'openMenu', id: row.id }
    case 'F10':
      return press.shiftKey ? { type: 'openMenu', id: row.id } : undefined
    case ']':
      return hasCommand || press.altKey ? undefined : { type: 'arrange', to: 'front' }
    case '[':
      return hasCommand || press.altKey ? undefined : { type: 'arrange', to: 'back' }
    default:
      return undefined
  }
}

const focusAndSelect = (row: LayerRowNode | undefined): LayerListKeyAction | undefined =>
  row && { type: 'focusAndSelect', id: row.id }

const goTo = (row: LayerRowNode | undefined, { shiftKey }: KeyPress): LayerListKeyAction | undefined =>
  row && { type: shiftKey ? 'extendSelection' : 'focusAndSelect', id: row.id }
