import { createContext, useContext } from 'react'
import type { LibraryNavigation } from './navigation/useLibraryNavigation'

interface AssetLibraryState {
  /** Tells it from others that are shown in its place. */
  readonly name: string
  /** What is searched for. */
  readonly query: string
  setQuery(query: string): void
  readonly navigation: LibraryNavigation
  readonly showSearch: boolean
}

export const AssetLibraryContext = createContext<AssetLibraryState | null>(null)

export function useAssetLibrary(): AssetLibraryState {
  const library = useContext(AssetLibraryContext)
  if (!library) throw new Error('useAssetLibrary must be used within an AssetLibrary component')
  return library
}
