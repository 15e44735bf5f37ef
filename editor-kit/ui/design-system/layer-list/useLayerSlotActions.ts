/*
 * Wraps the list's callbacks into one object of actions for its rows. Renaming also ends the
 * editing state and decides whether the focus returns to the row.
 */
import { useStableCallback } from 'basics/react'
import { useRef } from 'react'
import type { LayerListProps } from './LayerListProps'
import type { LayerSlotActions } from './LayerSlot'
import type { RenameOrigin } from './row/LayerName'

/** What the rows tell the list. It stays the same, so that no row renders for it. */
export function useLayerSlotActions(
  list: LayerListProps,
  press: LayerSlotActions['press'],
  focusRow: (id: number) => void,
): LayerSlotActions {
  // The hooks inside run with each render, but only the first object is kept. So `press` is the
  // one from the first render, and a later one would not arrive.
  const { current: actions } = useRef<LayerSlotActions>({
    press,
    startRename: useStableCallback((id: number) => list.onEditingIdChange(id)),
    toggleExpand: useStableCallback((id: number) => list.onToggleExpand(id)),
    toggleVisible: useStableCallback((id: number, solo: boolean) => list.onToggleVisible(id, solo)),
    toggleLocked: useStableCallback((id: number, solo: boolean) => list.onToggleLocked(id, solo)),
    commitName: useStableCallback((id: number, text: string, origin: RenameOrigin) => {
      list.onEditingIdChange(undefined)
      list.onRename(id, text)
      // After any other origin the focus stays where it is.
      if (origin === 'keyboard') focusRow(id)
    }),
    cancelRename: useStableCallback((id: number) => {
      list.onEditingIdChange(undefined)
      focusRow(id)
    }),
  })
  return actions
}
