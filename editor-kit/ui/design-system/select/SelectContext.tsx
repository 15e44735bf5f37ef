/*
 * Shares one query between the field that writes it and the lists that are filtered by it.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

interface SelectContextValue {
  readonly query: string
  readonly setQuery: (query: string) => void
}

const SelectContext = createContext<SelectContextValue | null>(null)

/** Holds what the person searches for in one select. */
export function SelectProvider({ children }: { readonly children?: ReactNode }) {
  const [query, setQuery] = useState('')
  // The object stays the same until the query changes, so other renders of the provider don't
  // redraw its readers.
  const context = useMemo(() => ({ query, setQuery }), [query])
  return <SelectContext value={context}>{children}</SelectContext>
}

/**
 * Throws outside a provider, where a query would have nowhere to be kept.
 */
export function useSelectContext(): SelectContextValue {
  const context = useContext(SelectContext)
  if (!context) throw new Error('useSelectContext must be used within a SelectProvider')
  return context
}
