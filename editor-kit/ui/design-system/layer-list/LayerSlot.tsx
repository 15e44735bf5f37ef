/*
 * Puts one row at its height in the list and binds the list-wide actions, which take an id, to
 * that row. The flags from the list and the bound handlers are merged into one object, from which
 * the caller's renderRow draws the content. Since memo compares props by identity, a renderRow,
 * renderRowMenu or node made anew on each render makes the row render again too.
 */
import { memo, type ReactNode, useMemo } from 'react'
import type { LayerDrag } from './drag/useLayerDrag'
import styles from './LayerList.module.css'
import type { LayerRowProperties } from './row/LayerListRow'
import type { RenameOrigin } from './row/LayerName'
import type { LayerRowNode } from './rows/LayerRowNode'

/** The same for all rows, and for the list's whole life. */
export interface LayerSlotActions {
  readonly press: LayerDrag['start']
  readonly startRename: (id: number) => void
  readonly toggleExpand: (id: number) => void
  readonly toggleVisible: (id: number, solo: boolean) => void
  readonly toggleLocked: (id: number, solo: boolean) => void
  readonly commitName: (id: number, text: string, origin: RenameOrigin) => void
  readonly cancelRename: (id: number) => void
}

/**
 * What the list itself must supply for a row; the members left out are those that LayerSlot makes.
 */
type RowFlags = Omit<
  LayerRowProperties,
  | 'renderMenu'
  | 'renderThumbnail'
  | 'onPointerDown'
  | 'onStartRename'
  | 'onToggleExpand'
  | 'onToggleVisible'
  | 'onToggleLocked'
  | 'onCommitName'
  | 'onCancelRename'
>

interface LayerSlotProps extends RowFlags {
  readonly node: LayerRowNode
  /**
   * Counted among all rows of the list, not just the drawn ones, as it decides the height.
   */
  readonly index: number
  readonly actions: LayerSlotActions
  readonly renderRow: (node: LayerRowNode, row: LayerRowProperties) => ReactNode
  readonly renderRowMenu?: (node: LayerRowNode, isTabStop: boolean) => ReactNode
  readonly renderThumbnail?: (node: LayerRowNode) => ReactNode
}

/** A row at its place in the list. It renders again only when something of its own has changed. */
export const LayerSlot = memo(function LayerSlot({
  node,
  index,
  actions,
  renderRow,
  renderRowMenu,
  renderThumbnail,
  ...flags
}: LayerSlotProps) {
  const { id } = node
  const handlers = useMemo(
    () => ({
      // The drag takes the whole node, so the handlers are also made anew when the node is
      // replaced under the same id.
      onPointerDown: (press: React.PointerEvent<HTMLElement>) => actions.press(node, press),
      onStartRename: () => actions.startRename(id),
      onToggleExpand: () => actions.toggleExpand(id),
      onToggleVisible: (solo: boolean) => actions.toggleVisible(id, solo),
      onToggleLocked: (solo: boolean) => actions.toggleLocked(id, solo),
      onCommitName: (text: string, origin: RenameOrigin) => actions.commitName(id, text, origin),
      onCancelRename: () => actions.cancelRename(id),
    }),
    [actions, node, id],
  )
  // The row height is a CSS variable, so a row finds its place without being measured: index 5
  // stands five row heights down.
  return (
    <div role="none" className={styles.slot} style={{ top: `calc(${index} * var(--layer-row-height))` }}>
      {renderRow(node, {
        ...flags,
        ...handlers,
        renderMenu: renderRowMenu && (() => renderRowMenu(node, flags.isTabStop)),
        renderThumbnail: renderThumbnail && (() => renderThumbnail(node)),
      })}
    </div>
  )
})
