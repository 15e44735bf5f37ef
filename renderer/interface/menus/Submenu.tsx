/*
 * Shows the entries of one submenu beside the menu that opened it. It first places itself by the
 * rectangles of the menu and the row, then takes the focus if it was opened for that. Choices go
 * to the parent's `onPick`, which closes everything, while Escape and ArrowLeft go back one level
 * through `onClose`.
 */
import { type KeyboardEvent, type RefObject, useLayoutEffect } from 'react'
import { MenuEntries, type MenuSubmenu, menuDescription } from './MenuEntries'
import { handleMenuKey, isChosen, menuItems, takeKey } from './menuFocus'
import { placeSubmenu } from './placePopover'

interface Properties {
  readonly id: string
  readonly element: RefObject<HTMLDivElement | null>
  readonly entry: MenuSubmenu
  /** Off while the person only points at its row. */
  readonly takesFocus: boolean
  readonly menu: RefObject<HTMLElement | null>
  readonly row: RefObject<HTMLElement | null>
  readonly onPick: (entry: { readonly onSelect: () => void }) => void
  /** Back to the row. */
  readonly onClose: () => void
  /** Out of the whole menu. */
  readonly onLeave: () => void
}

/** The one further level that a menu can have. */
export function Submenu({ id, element, entry, takesFocus, menu, row, onPick, onClose, onLeave }: Properties) {
  // The size can be measured only once the element is laid out, and a layout effect still sets the
  // position before anything is painted. A change in the number of entries changes the height, so
  // it places the submenu anew.
  useLayoutEffect(() => {
    const submenu = element.current
    if (!submenu || !menu.current || !row.current) return
    const { left, top } = placeSubmenu(
      menu.current.getBoundingClientRect(),
      row.current.getBoundingClientRect(),
      { width: submenu.offsetWidth, height: submenu.offsetHeight },
      { width: window.innerWidth, height: window.innerHeight },
    )
    submenu.style.left = `${left}px`
    submenu.style.top = `${top}px`
  }, [element, menu, row, entry.entries.length])

  // Also runs when a submenu that was opened by pointing is then entered by click or ArrowRight:
  // it stays mounted and just `takesFocus` changes. `preventScroll` keeps the focus from scrolling
  // what lies around it.
  useLayoutEffect(() => {
    if (!takesFocus) return
    const items = menuItems(element.current)
    ;(items.find(isChosen) ?? items[0])?.focus({ preventScroll: true })
  }, [element, takesFocus])

  const handleKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' && event.key !== 'ArrowLeft') return handleMenuKey(event, element.current, onLeave)
    takeKey(event)
    onClose()
  }

  return (
    <div
      ref={element}
      id={id}
      className="plus-menu-popover plus-menu-sub picker-menu"
      role="menu"
      aria-label={entry.menuLabel}
      aria-describedby={menuDescription(id, entry.entries)}
      onKeyDown={handleKey}
    >
      <MenuEntries entries={entry.entries} idPrefix={id} onPick={onPick} />
    </div>
  )
}
