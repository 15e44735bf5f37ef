/*
 * Filters the designs by title, groups them for the chosen order and draws each as a card with the
 * style it belongs to, if that is found. The cards share one map of states through a context,
 * which stands above the sections. Time comes from the minute clock unless `now` is given, so
 * groups and cards go by the same moment.
 */
import { useStableCallback } from 'basics/react'
import { useMemo, useState } from 'react'
import type { DesignSummary, StyleSummary, Time } from 'renderer/bridge'
import { useMinuteClock } from 'renderer/interface'
import { designSortFields, groupLibraryItems, matchesQuery, type SortKey } from 'renderer/rules'
import { LibraryNoMatch } from '../collection/LibraryNoMatch'
import { LibrarySections } from '../collection/LibrarySections'
import { DesignCard } from './DesignCard'
import type { DesignAction } from './designAction'
import { type CardState, LibraryMenuContext } from './LibraryMenuContext'

interface Properties {
  readonly designs: readonly DesignSummary[]
  readonly styles: readonly StyleSummary[]
  readonly busy: (designId: string) => boolean
  readonly onOpen: (design: DesignSummary) => void
  /**
   * The channel and its payload come as separate arguments, such as `'renameDesign', { id, title
   * }`.
   */
  readonly onAction: (design: DesignSummary, ...action: DesignAction) => Promise<unknown>
  readonly query?: string
  readonly sort?: SortKey
  readonly now?: Time
}

/** The conversations as cards, in sections. */
export function ChatCollection(properties: Properties) {
  const { designs, styles, busy, onOpen, onAction, query = '', sort = 'edited', now } = properties
  // One map for as long as the collection is mounted. It outlives a change of order and a search
  // without matches, and as it is never replaced, the context doesn't redraw its readers.
  const [menus] = useState(() => new Map<string, CardState>())
  const clock = useMinuteClock()
  const time = now ?? clock
  // The time is among the dependencies, so the groups are also made anew when the clock moves on.
  const groups = useMemo(() => {
    const matching = designs.filter(({ title }) => matchesQuery(title, query))
    return groupLibraryItems(matching, sort, designSortFields, time)
  }, [designs, query, sort, time])
  // Cards get the same two functions on every drawing, even when the parent passes new ones, so
  // these alone give no card a reason to redraw.
  const open = useStableCallback(onOpen)
  const act = useStableCallback(onAction)
  if (groups.length === 0) return <LibraryNoMatch noun="chats" query={query} />
  return (
    <LibraryMenuContext value={menus}>
      <LibrarySections
        // Another order has other sections, which begin with what is in sight again.
        key={sort}
        query={query}
        groups={groups}
        tile={(design) => (
          <DesignCard
            key={design.id}
            design={design}
            kit={design.brandKitId ? styles.find(({ id }) => id === design.brandKitId) : undefined}
            busy={busy(design.id)}
            now={time}
            onOpen={open}
            onAction={act}
          />
        )}
      />
    </LibraryMenuContext>
  )
}
