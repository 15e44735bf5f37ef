import { type PanelPosition, useUserInterfaceStore } from 'editor-kit/ui/stores'

/** Whether a panel is open, and how to change that without touching what else is known of it. */
export function usePanelOpen(id: string): readonly [isOpen: boolean, setIsOpen: (open: boolean) => void] {
  const { panels } = useUserInterfaceStore()
  const setIsOpen = (open: boolean) => panels.setPanelState(id, { ...panels.getPanelState(id), open })
  return [panels.isOpen(id), setIsOpen]
}

export const usePanelFloating = (id: string): boolean => useUserInterfaceStore().panels.getPanelFloating(id)

export const usePanelPosition = (id: string): PanelPosition => useUserInterfaceStore().panels.getPanelPosition(id)

const noPayload: Readonly<Record<string, unknown>> = {}

/** What the panel was given as it opened. */
export const usePanelPayload = (id: string): Readonly<Record<string, unknown>> =>
  (useUserInterfaceStore().panels.getPanelState(id)?.payload as typeof noPayload | undefined) ?? noPayload
