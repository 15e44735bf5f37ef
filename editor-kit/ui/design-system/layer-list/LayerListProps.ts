/*
 * The rows, the selection, the focus and the row under rename all come from outside as values, and
 * the callbacks report what the user asks for. The list shows a change only once new values come
 * in. Rows are a flat array in the order shown, where each one's depth says how far in it lies.
 */
import type { ReactNode } from 'react'
import type { LayerDropTarget, LayerListMode } from './drag/computeLayerDropTarget'
import type { SelectMode } from './drag/useLayerDrag'
import type { LayerListLabels, LayerRowProperties } from './row/LayerListRow'
import type { LayerRowNode } from './rows/LayerRowNode'
import type { ArrangeDirection } from './rows/layerListKeyAction'

export interface LayerListProps {
  readonly mode: LayerListMode
  readonly labels: LayerListLabels
  readonly 'aria-label': string
  readonly activePageId?: number
  readonly nodes: readonly LayerRowNode[]
  /** The parent of the rows at the top. */
  readonly rootId: number
  readonly selection: ReadonlySet<number>
  /** The row that the keyboard reaches. */
  readonly focusedId?: number
  /**
   * While this is set, a press starts no drag and the list answers no keys.
   */
  readonly editingId?: number
  readonly onEditingIdChange: (id: number | undefined) => void
  /** Comes into sight when it changes, or its place does. */
  readonly revealId?: number
  /**
   * Counts as true when left out, as does isRenameEnabled.
   */
  readonly isReorderEnabled?: boolean
  readonly isRenameEnabled?: boolean
  readonly onSelect: (id: number, mode: SelectMode) => void
  readonly onFocusChange: (id: number) => void
  readonly onToggleVisible: (id: number, solo: boolean) => void
  readonly onToggleLocked: (id: number, solo: boolean) => void
  readonly onRename: (id: number, name: string) => void
  readonly onToggleExpand: (id: number) => void
  /**
   * The ids come in list order, without rows that lie in another moved one. An index in the target
   * still counts the moved rows at their old places.
   */
  readonly onMove: (ids: readonly number[], target: LayerDropTarget) => void
  readonly onArrange: (direction: ArrangeDirection) => void
  readonly onSelectAll: () => void
  readonly renderRow: (node: LayerRowNode, row: LayerRowProperties) => ReactNode
  readonly renderRowMenu?: (node: LayerRowNode, isTabStop: boolean) => ReactNode
  readonly renderGhostContent: (node: LayerRowNode) => ReactNode
  readonly renderThumbnail?: (node: LayerRowNode) => ReactNode
  readonly className?: string
  readonly emptyState?: ReactNode
}
