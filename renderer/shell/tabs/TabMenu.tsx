import { useLayoutEffect, useRef, useState } from 'react'
import { handleMenuKey, MenuEntries, type MenuEntry, MenuLayer, menuItems, useDismissal } from 'renderer/interface'

interface Properties {
  readonly anchor: HTMLElement
  readonly label: string
  readonly entries: readonly MenuEntry[]
  readonly onClose: () => void
}

type Place = { readonly left: number } & ({ readonly top: number } | { readonly bottom: number })

const margin = 8

/** Below its anchor, or above it in the lower half of the window. */
function placeMenu(anchor: DOMRect, { offsetWidth, offsetHeight }: HTMLElement): Place {
  const { innerWidth, innerHeight } = window
  const left = Math.max(margin, Math.min(anchor.left, innerWidth - margin - offsetWidth))
  return (anchor.top + anchor.bottom) / 2 > innerHeight / 2
    ? { left, bottom: Math.max(margin, innerHeight - anchor.top + margin) }
    : { left, top: Math.min(anchor.bottom + margin, innerHeight - margin - offsetHeight) }
}

/** The context menu of an element. */
export function TabMenu({ anchor, label, entries, onClose }: Properties) {
  const menu = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState<Place | null>(null)
  useLayoutEffect(() => {
    if (menu.current) setPlace(placeMenu(anchor.getBoundingClientRect(), menu.current))
  }, [anchor])
  useLayoutEffect(() => {
    if (place) menuItems(menu.current)[0]?.focus()
  }, [place])
  useDismissal(true, [menu], onClose)

  const leave = () => {
    onClose()
    anchor.focus()
  }
  return (
    <MenuLayer near={anchor}>
      <div
        ref={menu}
        className="plus-menu-popover picker-menu"
        role="menu"
        aria-label={label}
        style={{ ...place, visibility: place ? undefined : 'hidden' }}
        onKeyDown={(event) => handleMenuKey(event, menu.current, leave)}
      >
        <MenuEntries
          entries={entries}
          onPick={(entry) => {
            leave()
            entry.onSelect()
          }}
        />
      </div>
    </MenuLayer>
  )
}
