import type { LibraryEntryReference } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useCallback, useMemo, useState } from 'react'
import { AssetLibraryContext } from './AssetLibraryContext'
import { AssetLibraryContent } from './content/AssetLibraryContent'
import { entriesOf, resolveInitialLocation } from './navigation/locations'
import { useLibraryEntries } from './navigation/useLibraryEntries'
import { useLibraryNavigation } from './navigation/useLibraryNavigation'
import { AssetLibrarySearch } from './search/AssetLibrarySearch'

interface AssetLibraryProps {
  readonly entries: readonly LibraryEntryReference[]
  /** A library in a closed panel goes back to its beginning. */
  readonly assetPanelOpen: boolean
  readonly children?: ReactNode
}

/** What is searched for is forgotten when another library takes the place of this one, not when its panel is closed. */
function useSearch(entries: readonly LibraryEntryReference[]) {
  const name = entries.map((reference) => (typeof reference === 'string' ? reference : reference.entry)).join()
  const [search, setSearch] = useState({ name, query: '' })
  if (search.name !== name) setSearch({ name, query: '' })
  const setQuery = useCallback((query: string) => setSearch({ name, query }), [name])
  return { name, query: search.name === name ? search.query : '', setQuery }
}

/** Assets to browse and to search. What a choice does is for the caller to say, who places the parts of the library inside. */
export const AssetLibrary = Object.assign(
  observer(function AssetLibrary({ entries, assetPanelOpen, children }: AssetLibraryProps) {
    const findEntries = useLibraryEntries(entries)
    const initialLocation = useCallback(async () => [await resolveInitialLocation(findEntries())], [findEntries])
    const navigation = useLibraryNavigation({ assetPanelOpen, initialLocation })
    const { query, setQuery, name } = useSearch(entries)
    const { currentLocation } = navigation
    const showSearch = !currentLocation || entriesOf(currentLocation).some(({ isSearchable }) => isSearchable !== false)
    const library = useMemo(
      () => ({ name, query, setQuery, navigation, showSearch }),
      [name, query, setQuery, navigation, showSearch],
    )
    return <AssetLibraryContext value={library}>{children}</AssetLibraryContext>
  }),
  { Search: AssetLibrarySearch, Content: AssetLibraryContent },
)
