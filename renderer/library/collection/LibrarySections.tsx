import { type ReactNode, useDeferredValue, useRef } from 'react'
import type { ItemGroup } from 'renderer/conversation'
import { useFocusOfLostTile } from './useFocusOfLostTile'

/** More than the largest window shows of a collection at once. */
const firstTiles = 90

interface Properties<Item> {
  readonly groups: readonly ItemGroup<Item>[]
  readonly tile: (item: Item) => ReactNode
}

/** The tiles of a collection under their headings. A long one shows its first rows at once and the rest when they are ready. */
export function LibrarySections<Item>({ groups, tile }: Properties<Item>) {
  const sections = useRef<HTMLDivElement>(null)
  const count = useDeferredValue(Number.POSITIVE_INFINITY, firstTiles)
  useFocusOfLostTile(sections)
  return (
    <div ref={sections} className="library-sections">
      {firstItems(groups, count).map(({ label, items }) => (
        <section key={label} className="design-section" aria-label={label || undefined}>
          {label && <h2 className="design-section-heading">{label}</h2>}
          <div className="library-grid">{items.map(tile)}</div>
        </section>
      ))}
    </div>
  )
}

function firstItems<Item>(groups: readonly ItemGroup<Item>[], count: number): readonly ItemGroup<Item>[] {
  let left = count
  return groups.flatMap(({ label, items }) => {
    const shown = items.slice(0, Math.max(0, left))
    left -= shown.length
    return shown.length > 0 ? [{ label, items: shown }] : []
  })
}
