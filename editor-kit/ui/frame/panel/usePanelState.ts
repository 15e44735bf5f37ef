import { type PanelPosition, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useCallback, useEffect } from 'react'

/** Whether a panel is open, and how to change that without touching what else is known of it. */
export function usePanelOpen(id: string): readonly [isOpen: boolean, setIsOpen: (open: boolean) => void] {
  const { panels } = useUserInterfaceStore()
  const setIsOpen = useCallback(
    (open: boolean) => panels.setPanelState(id, { ...panels.getPanelState(id), open }),
    [panels, id],
  )
  return [panels.isOpen(id), setIsOpen]
}

/** Of one group, one panel is open at a time: the group is known before the panel opens. */
export function usePanelGroup(id: string, group: string | undefined): void {
  const { panels } = useUserInterfaceStore()
  useEffect(() => {
    if (group !== undefined && panels.getPanelState(id)?.group !== group) panels.setPanelGroup(id, group)
  }, [panels, id, group])
}

export const usePanelFloating = (id: string): boolean => useUserInterfaceStore().panels.getPanelFloating(id)

export const usePanelPosition = (id: string): PanelPosition => useUserInterfaceStore().panels.getPanelPosition(id)

const noPayload: Readonly<Record<string, unknown>> = {}

/** What the panel was given as it opened. */
export const usePanelPayload = (id: string): Readonly<Record<string, unknown>> =>
  (useUserInterfaceStore().panels.getPanelState(id)?.payload as typeof noPayload | undefined) ?? noPayload
