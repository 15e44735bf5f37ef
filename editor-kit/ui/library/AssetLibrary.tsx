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

/** Assets to browse and to search. What a choice does is for the caller to say, who places the parts of the library inside. */
export const AssetLibrary = Object.assign(
  observer(function AssetLibrary({ entries, assetPanelOpen, children }: AssetLibraryProps) {
    const findEntries = useLibraryEntries(entries)
    const initialLocation = useCallback(async () => [await resolveInitialLocation(findEntries())], [findEntries])
    const navigation = useLibraryNavigation({ assetPanelOpen, initialLocation })
    const [query, setQuery] = useState('')
    const { currentLocation } = navigation
    const showSearch = !currentLocation || entriesOf(currentLocation).some(({ isSearchable }) => isSearchable !== false)
    const library = useMemo(() => ({ query, setQuery, navigation, showSearch }), [query, navigation, showSearch])
    return <AssetLibraryContext value={library}>{children}</AssetLibraryContext>
  }),
  { Search: AssetLibrarySearch, Content: AssetLibraryContent },
)
