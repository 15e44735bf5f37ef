/*
 * Draws grouped items as headed grids, a growing part of them at a time. `useDrawnCount` sets how
 * many tiles may show, and `firstItems` cuts the groups to that number, while the spoken result
 * gives the full count from the start.
 */
import { type ReactNode, useRef } from 'react'
import type { ItemGroup } from 'renderer/rules'
import { useDrawnCount } from './useDrawnCount'
import { useFocusOfLostTile } from './useFocusOfLostTile'
import { useSpokenResult } from './useSpokenResult'

interface Properties<Item> {
  readonly query: string
  readonly groups: readonly ItemGroup<Item>[]
  readonly tile: (item: Item) => ReactNode
}

/** The tiles of a collection under their headings. */
export function LibrarySections<Item>({ query, groups, tile }: Properties<Item>) {
  const sections = useRef<HTMLDivElement>(null)
  const found = groups.reduce((sum, { items }) => sum + items.length, 0)
  const count = useDrawnCount(found)
  useSpokenResult(query.trim() && `${found} found`)
  useFocusOfLostTile(sections)
  return (
    <div ref={sections} className="library-sections">
      {firstItems(groups, count).map(({ label, items }) => (
        <section key={label} className="design-section">
          {label && <h2 className="design-section-heading">{label}</h2>}
          <div className="library-grid">{items.map(tile)}</div>
        </section>
      ))}
    </div>
  )
}

/**
 * Spends `count` across the groups in order and drops those left with nothing. With groups of 3, 5
 * and 2 items and a count of 4, they show 3, 1 and none.
 */
function firstItems<Item>(groups: readonly ItemGroup<Item>[], count: number): readonly ItemGroup<Item>[] {
  let left = count
  return groups.flatMap(({ label, items }) => {
    const shown = items.slice(0, left)
    left -= shown.length
    return shown.length > 0 ? [{ label, items: shown }] : []
  })
}
