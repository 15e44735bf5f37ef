/*
 * Shows entries in a menu placed by its anchor and looks after the focus, which goes to the first
 * item on opening and back to the anchor through leave. A dismissal through useDismissal calls
 * onClose alone and doesn't send the focus back.
 */
import { useLayoutEffect, useRef } from 'react'
import {
  handleMenuKey,
  MenuEntries,
  type MenuEntry,
  MenuLayer,
  menuItems,
  placeMenu,
  useDismissal,
} from 'renderer/interface'

interface Properties {
  readonly anchor: HTMLElement
  readonly label: string
  readonly entries: readonly MenuEntry[]
  readonly onClose: () => void
}

/** The context menu of an element. */
export function TabMenu({ anchor, label, entries, onClose }: Properties) {
  const menu = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    if (!menu.current) return
    placeMenu(menu.current, anchor, 'left')
    menuItems(menu.current)[0]?.focus()
  }, [anchor])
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
        onKeyDown={(event) => handleMenuKey(event, menu.current, leave)}
      >
        <MenuEntries
          entries={entries}
          onPick={(entry) => {
            // Goes first because the entry may open a name field or a dialog, which has to get the
            // focus after the anchor does.
            leave()
            entry.onSelect()
          }}
        />
      </div>
    </MenuLayer>
  )
}
