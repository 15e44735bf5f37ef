/*
 * Shows all styles as a searchable, sortable collection. The brands pass through the name filter,
 * then the sort, and reach the tiles as one unlabelled group. View and order come from shared
 * hooks, while the query is local and starts empty on each mount. Three states exclude each other:
 * no styles at all, styles but no match, and a list of tiles.
 */
import { useStableCallback } from 'basics/react'
import { useMemo, useState } from 'react'
import type { StyleSummary, Time } from 'renderer/bridge'
import { useLibraryView, useListSort, useMinuteClock } from 'renderer/interface'
import { matchesQuery, sortListItems, styleSortKeys } from 'renderer/rules'
import { LibraryHead } from '../collection/LibraryHead'
import { LibraryNoMatch } from '../collection/LibraryNoMatch'
import { LibrarySections } from '../collection/LibrarySections'
import { LibraryViewToggle } from '../collection/LibraryViewToggle'
import { ListSearch } from '../collection/ListSearch'
import { SortMenu } from '../collection/SortMenu'
import { StyleTile } from './StyleTile'
import '../collection/collection.css'

export interface StylesCollectionProperties {
  readonly brands: readonly StyleSummary[]
  readonly onOpen: (style: StyleSummary) => void
  readonly onCreate: () => void
  readonly onError: (message: string) => void
  /** Only while packs can be made. */
  readonly onCreatePack?: (style: StyleSummary) => void
  /**
   * Takes the place of the minute clock for the times on the tiles.
   */
  readonly now?: Time
}

export function StylesCollection(properties: StylesCollectionProperties) {
  const { brands, onOpen, onCreate, onError, onCreatePack, now } = properties
  const [view, setView] = useLibraryView()
  const [sort, setSort] = useListSort('styles', styleSortKeys)
  const [query, setQuery] = useState('')
  const clock = useMinuteClock()
  // Counts the styles before filtering. If it went by the matches, a query without any would hide
  // the search field needed to change it.
  const hasStyles = brands.length > 0
  // Filtering and sorting run again only when one of their inputs changes, not on each tick of the
  // clock.
  const shown = useMemo(() => {
    const matching = brands.filter(({ name }) => matchesQuery(name, query))
    // Maps a style's fields to the names that the shared sorting expects.
    return sortListItems(matching, sort, ({ name, updatedAt, createdAt }) => ({
      title: name,
      edited: updatedAt,
      created: createdAt,
    }))
  }, [brands, query, sort])
  // The tiles are memoised, so they get callbacks that stay the same while the owner's may change.
  const open = useStableCallback(onOpen)
  const fail = useStableCallback(onError)
  // This is a function even when the owner gave none, so the tile receives it only after a check
  // of onCreatePack. Passed on unchecked, it would put a dead entry in each menu.
  const createPack = useStableCallback((style: StyleSummary) => onCreatePack?.(style))
  return (
    <section className="collection brands" data-library-view={view}>
      <LibraryHead title="Styles" create={{ label: 'Create a style', onCreate }}>
        {hasStyles && (
          <>
            <ListSearch noun="styles" query={query} onQuery={setQuery} />
            <SortMenu sort={sort} sorts={styleSortKeys} onChange={setSort} />
            <LibraryViewToggle view={view} onChange={setView} />
          </>
        )}
      </LibraryHead>
      {!hasStyles && (
        <div className="empty">
          <h2>Keep a consistent point of view.</h2>
          <p>Point Brisel at your website or guidelines and it extracts a style you can review.</p>
        </div>
      )}
      {hasStyles && shown.length === 0 && <LibraryNoMatch noun="styles" query={query} />}
      {shown.length > 0 && (
        <LibrarySections
          query={query}
          groups={[{ label: '', items: shown }]}
          tile={(style) => (
            <StyleTile
              key={style.id}
              kit={style}
              now={now ?? clock}
              onOpen={open}
              onError={fail}
              onCreatePack={onCreatePack && createPack}
            />
          )}
        />
      )}
    </section>
  )
}
