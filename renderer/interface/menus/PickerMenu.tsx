/*
 * Shows the rows of an open picker and decides, from keys and pointing, which submenu lies beside
 * them. `shown` holds the key of that submenu and whether it takes the focus; the entry itself is
 * looked up again on each render. The submenu is rendered as a sibling of the menu, so its keys
 * don't pass through `handleKey` here, and both share the refs by which the focus finds its way
 * back to the row.
 */
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react'
import { MenuEntries, type MenuEntry, type MenuSubmenu, menuDescription } from './MenuEntries'
import { isChosen, menuItems, moveFocus, takeKey } from './menuFocus'
import { Submenu } from './Submenu'
import { type PickerSurface, usePickerSurface } from './usePickerSurface'

interface Properties {
  readonly surface: PickerSurface
  readonly entries: readonly MenuEntry[]
  /** The focus begins at the last row, not at the choice. */
  readonly startsWithLast: boolean
}

/** The menu of a picker, and the submenu that is open beside it. */
export function PickerMenu({ surface, entries, startsWithLast }: Properties) {
  const { id, onLeave } = surface
  const menu = useRef<HTMLDivElement>(null)
  const submenu = useRef<HTMLDivElement>(null)
  const submenuRow = useRef<HTMLButtonElement>(null)
  const submenuId = `${id}-submenu`
  const [shown, setShown] = useState<{ readonly key: string; readonly takesFocus: boolean } | null>(null)
  // Looked up in the current entries, so a submenu whose entry has gone disappears even though
  // `shown` still names it.
  const shownEntry = entries.find((entry): entry is MenuSubmenu => entry.type === 'submenu' && entry.key === shown?.key)

  // Must come before the effect that sets the focus: layout effects run in order, and the menu
  // needs its place and height limit before focusing a row scrolls it into view. Passing `submenu`
  // makes a press inside it count as inside.
  usePickerSurface(surface, menu, submenu)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the menu opens once, and then the focus is the person's
  useLayoutEffect(() => {
    const items = menuItems(menu.current)
    const first = startsWithLast ? items.at(-1) : (items.find(isChosen) ?? items[0])
    first?.focus()
  }, [])

  // Leaves first, so that the focus is back on the trigger when `onSelect` runs and an action that
  // moves the focus elsewhere has the last word.
  const pick = (entry: { readonly onSelect: () => void }) => {
    onLeave()
    entry.onSelect()
  }
  const closeSubmenu = () => {
    setShown(null)
    submenuRow.current?.focus()
  }
  const showSubmenu = (key: string | null, takesFocus: boolean) => {
    // One that gives way to another row takes the focus with it.
    if (key !== shownEntry?.key && submenu.current?.contains(document.activeElement)) submenuRow.current?.focus()
    setShown(key === null ? null : { key, takesFocus })
  }
  // The order of the cases matters: Escape closes an open submenu first and the whole menu only on
  // the next press. Moving to another row closes the submenu too. Keys without a case, such as
  // Enter, go on to the row's button and to what surrounds the picker.
  const handleKey = (event: KeyboardEvent) => {
    const row = event.target instanceof Element ? event.target.closest<HTMLElement>('[data-submenu]') : null
    if (event.key === 'Escape' && shownEntry) closeSubmenu()
    else if (event.key === 'Escape' || event.key === 'Tab') onLeave()
    else if (event.key === 'ArrowRight' && row?.dataset.submenu) showSubmenu(row.dataset.submenu, true)
    else if (moveFocus(event.key, menuItems(menu.current))) setShown(null)
    else return
    takeKey(event)
  }

  return (
    <>
      <div
        ref={menu}
        id={id}
        className={surface.className}
        role="menu"
        aria-label={surface.label}
        aria-describedby={menuDescription(id, entries)}
        onKeyDown={handleKey}
      >
        <MenuEntries
          entries={entries}
          idPrefix={id}
          onPick={pick}
          sub={shownEntry?.key}
          subRow={submenuRow}
          subId={submenuId}
          onSubmenu={showSubmenu}
        />
      </div>
      {shownEntry && (
        <Submenu
          key={shownEntry.key}
          id={submenuId}
          element={submenu}
          entry={shownEntry}
          takesFocus={!!shown?.takesFocus}
          menu={menu}
          row={submenuRow}
          onPick={pick}
          onClose={closeSubmenu}
          onLeave={onLeave}
        />
      )}
    </>
  )
}
