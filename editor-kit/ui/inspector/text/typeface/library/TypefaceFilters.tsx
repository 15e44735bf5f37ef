/*
 * Shares the search text and the filters of the typeface library through a context, with two flags
 * worked out from them at each render. The state belongs to the provider, so a newly mounted one
 * starts without query or filters.
 */
import { createContext, type ReactNode, useContext, useState } from 'react'

export interface TypefaceFilters {
  readonly query: string
  readonly language?: string
  readonly source?: string
}

interface FilterState {
  readonly filters: TypefaceFilters
  readonly setFilters: (changes: Partial<TypefaceFilters>) => void
  readonly isSearching: boolean
  readonly isFiltering: boolean
}

const FilterContext = createContext<FilterState | null>(null)

export function useTypefaceFilters(): FilterState {
  const state = useContext(FilterContext)
  if (!state) throw new Error('useTypefaceFilters must be used inside <TypefaceFiltersProvider>.')
  return state
}

/** What the person is looking for, as long as the library is open. */
export function TypefaceFiltersProvider({ children }: { readonly children?: ReactNode }) {
  const [filters, change] = useState<TypefaceFilters>({ query: '' })
  const state: FilterState = {
    filters,
    // Changes are merged into the latest state: { language: undefined } clears the language and
    // keeps query and source.
    setFilters: (changes) => change((current) => ({ ...current, ...changes })),
    isSearching: filters.query.trim() !== '',
    isFiltering: Boolean(filters.source || filters.language),
  }
  return <FilterContext value={state}>{children}</FilterContext>
}
