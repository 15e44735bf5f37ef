/*
 * Loads the saved design files, narrows them to the query, groups them in the chosen order and
 * draws a tile for each. The list comes from useSavedDesigns and passes through one memo on its
 * way to LibrarySections. The uri of the tile whose menu is open is kept here, so at most one menu
 * is open at a time. Deleting a file loads the list again, and so does a reveal that fails.
 */
import { useStableCallback } from 'basics/react'
import { type ReactNode, useMemo, useState } from 'react'
import type { LibraryDesign, Time } from 'renderer/bridge'
import { confirmed, useMinuteClock } from 'renderer/interface'
import { type designSortKeys, groupLibraryItems, matchesQuery, trashConfirmText } from 'renderer/rules'
import { LibraryNoMatch } from '../collection/LibraryNoMatch'
import { LibrarySections } from '../collection/LibrarySections'
import { SavedDesignTile } from './SavedDesignTile'
import { useSavedDesigns } from './useSavedDesigns'

interface Properties {
  /** Another function loads again. */
  readonly load: () => Promise<readonly LibraryDesign[]>
  readonly onOpen: (item: LibraryDesign) => void
  /** The addresses of the chosen files, while files are chosen. */
  readonly selected?: Pick<ReadonlySet<string>, 'has'>
  readonly onToggle: (item: LibraryDesign) => void
  readonly onReveal: (item: LibraryDesign) => Promise<unknown>
  readonly onDelete: (item: LibraryDesign) => Promise<unknown>
  readonly query?: string
  readonly sort?: (typeof designSortKeys)[number]
  readonly now?: Time
  /** Shown when there are no saved designs. */
  readonly empty: ReactNode
}

/** The saved design files as tiles, in sections. */
export function DesignLibrary(properties: Properties) {
  const { load, selected, query = '', sort = 'edited', now, empty } = properties
  const [items, reload] = useSavedDesigns(load)
  const [menuOf, setMenuOf] = useState<string | null>(null)
  const clock = useMinuteClock()
  // A time handed in takes the place of the clock. The clock's hook still runs, because hooks must
  // be called in the same order on each render.
  const time = now ?? clock
  const groups = useMemo(() => {
    const matching = items?.filter(({ title }) => matchesQuery(title, query)) ?? []
    return groupLibraryItems(matching, sort, ({ title, savedAt }) => ({ title, edited: savedAt }), time)
  }, [items, query, sort, time])
  const open = useStableCallback(properties.onOpen)
  const toggle = useStableCallback(properties.onToggle)
  // A tile that reports closing clears the state only if it is the one that is open. If B opens
  // and A then reports closed, current is B's uri and B stays open.
  const showMenu = useStableCallback(({ uri }: LibraryDesign, isOpen: boolean) =>
    setMenuOf((current) => (isOpen ? uri : current === uri ? null : current)),
  )
  // A reveal that fails may mean that the file is gone, so the list is loaded again.
  const reveal = useStableCallback((item: LibraryDesign) => properties.onReveal(item).catch(reload))
  const remove = useStableCallback(async (item: LibraryDesign) => {
    if (!(await confirmed(trashConfirmText(item)))) return
    // Whatever came of it, the list tells.
    await properties.onDelete(item).catch(() => {})
    reload()
  })
  // The order matters: null is no answer yet and draws nothing, an empty list shows what the
  // caller gave, and files without groups mean that the query matched none.
  if (!items) return null
  if (items.length === 0) return empty
  if (groups.length === 0) return <LibraryNoMatch noun="designs" query={query} />
  return (
    <LibrarySections
      // Another order has other sections, which begin with what is in sight again.
      key={sort}
      query={query}
      groups={groups}
      tile={(item) => (
        <SavedDesignTile
          key={item.uri}
          item={item}
          now={time}
          menuOpen={menuOf === item.uri}
          selected={selected?.has(item.uri)}
          onOpen={open}
          onToggle={toggle}
          onMenu={showMenu}
          onReveal={reveal}
          onDelete={remove}
        />
      )}
    />
  )
}
