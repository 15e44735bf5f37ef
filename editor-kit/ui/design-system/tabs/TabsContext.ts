import { createContext, useContext } from 'react'

interface TabsContextValue {
  readonly baseId: string
  readonly value: string | undefined
  readonly setValue: (value: string) => void
  /** The tab whose panel is in the document, which alone a tab may name as the one it controls. */
  readonly mountedPanelValue: string | undefined
  readonly setMountedPanelValue: (change: (mounted: string | undefined) => string | undefined) => void
}

export const TabsContext = createContext<TabsContextValue | undefined>(undefined)

export function useTabsContext(part: string): TabsContextValue {
  const context = useContext(TabsContext)
  if (!context) throw new Error(`${part} must be used within a Tabs component`)
  return context
}

export const tabId = (baseId: string, value: string) => `${baseId}-tab-${value}`
export const panelId = (baseId: string, value: string) => `${baseId}-panel-${value}`
