/*
 * Lays out the list of conversations: a head with search and sort, and below it either the
 * collection or an invitation to create the first design. The query and the sort order are held
 * here and go down to both the controls and `ChatCollection`, which gets the query in its deferred
 * form. Opening, changing and creating are left to the callbacks from the owner.
 */
import { useDeferredValue, useMemo, useState } from 'react'
import type { DesignSummary, Snapshot, StyleSummary } from 'renderer/bridge'
import { RegionErrorBoundary, useListSort } from 'renderer/interface'
import { chatSortKeys } from 'renderer/rules'
import { LibraryHead } from '../collection/LibraryHead'
import { ListSearch } from '../collection/ListSearch'
import { SortMenu } from '../collection/SortMenu'
import { ChatCollection } from './ChatCollection'
import type { DesignAction } from './designAction'
import '../collection/collection.css'

export interface ChatsScreenProperties {
  readonly designs: readonly DesignSummary[]
  readonly styles: readonly StyleSummary[]
  readonly runningJobs: Snapshot['runningJobs']
  readonly onOpen: (design: DesignSummary) => void
  /** The card that asks shows a failure too. */
  readonly onAction: (design: DesignSummary, ...action: DesignAction) => Promise<unknown>
  readonly onCreate: () => void
  /** The way out when the chats can't be shown. */
  readonly onHome: () => void
}

/** Every conversation, to be found again. */
export function ChatsScreen({
  designs,
  styles,
  runningJobs,
  onOpen,
  onAction,
  onCreate,
  onHome,
}: ChatsScreenProperties) {
  const [query, setQuery] = useState('')
  const [sort, setSort] = useListSort('chats', chatSortKeys)
  // Typing stays light while a thousand cards come or go.
  const shownQuery = useDeferredValue(query)
  // A set, so that asking whether a card is busy doesn't walk the list of jobs for each one. It is
  // built anew only when `runningJobs` is another array, not on every typed letter.
  const running = useMemo(() => new Set(runningJobs.map(({ id }) => id)), [runningJobs])
  // Counts all designs, not those that match the query. A search that finds nothing therefore
  // keeps the search field on screen, and the invitation to create shows only when `designs`
  // itself is empty.
  const hasChats = designs.length > 0
  return (
    <section className="collection chats" data-library-view="list">
      <LibraryHead title="Your chats">
        {hasChats && (
          <>
            <ListSearch noun="chats" query={query} onQuery={setQuery} />
            <SortMenu sort={sort} sorts={chatSortKeys} onChange={setSort} />
          </>
        )}
      </LibraryHead>
      {hasChats ? (
        <RegionErrorBoundary name="the chats" back={{ label: 'Back to home', go: onHome }}>
          <ChatCollection
            designs={designs}
            styles={styles}
            busy={(id) => running.has(id)}
            onOpen={onOpen}
            onAction={onAction}
            query={shownQuery}
            sort={sort}
          />
        </RegionErrorBoundary>
      ) : (
        <div className="empty">
          <h2>Your next idea starts here.</h2>
          <button type="button" className="primary" onClick={onCreate}>
            Create a design
          </button>
        </div>
      )}
    </section>
  )
}
