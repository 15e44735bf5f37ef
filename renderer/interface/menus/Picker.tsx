import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { type KeyboardEvent, type ReactNode, useEffect, useId, useLayoutEffect, useRef, useState } from 'react'
import { MenuEntries, type MenuEntry, type MenuSubmenu, menuDescription } from './MenuEntries'
import { MenuLayer } from './MenuLayer'
import { isChosen, menuItems, moveFocus } from './menuFocus'
import { placeMenu } from './placeMenu'
import type { PopoverAlignment } from './placePopover'
import { Submenu } from './Submenu'
import { useDismissal } from './useDismissal'

interface Trigger {
  /** The trigger's spoken label. */
  readonly label: string
  readonly title?: string
  readonly className?: string
  readonly disabled?: boolean
  readonly align?: PopoverAlignment
  readonly trigger: ReactNode
  readonly chevron?: boolean
  readonly menuLabel: string
  readonly menuClassName?: string
}

type Content =
  | { readonly entries: readonly MenuEntry[]; readonly panel?: undefined }
  /** A free panel in place of a menu; it marks what takes the focus with `data-initial-focus`. */
  | { readonly panel: (close: () => void) => ReactNode; readonly entries?: undefined }

export type PickerProperties = Trigger & Content

/** A button that opens a menu, or a panel, over the window. */
export function Picker({
  label,
  title,
  className = 'picker-trigger',
  disabled = false,
  align = 'right',
  trigger,
  chevron = true,
  menuLabel,
  menuClassName,
  entries,
  panel,
}: PickerProperties) {
  const [open, setOpen] = useState(false)
  const [submenu, setSubmenu] = useState<{ readonly key: string; readonly focus: boolean } | null>(null)
  const openedUpwards = useRef(false)
  const button = useRef<HTMLButtonElement>(null)
  const menu = useRef<HTMLDivElement>(null)
  const submenuRow = useRef<HTMLButtonElement>(null)
  const submenuElement = useRef<HTMLDivElement>(null)
  const id = useId()
  const submenuId = `${id}-submenu`
  const openSubmenu = entries?.find(
    (entry): entry is MenuSubmenu => entry.type === 'submenu' && entry.key === submenu?.key,
  )

  const close = () => {
    setOpen(false)
    setSubmenu(null)
  }
  const closeToTrigger = () => {
    close()
    button.current?.focus()
  }
  const closeToRow = () => {
    setSubmenu(null)
    submenuRow.current?.focus()
  }
  const showSubmenu = (key: string | null, focus: boolean) => {
    // One that gives way to another row takes the focus with it.
    if (key !== openSubmenu?.key && submenuElement.current?.contains(document.activeElement))
      submenuRow.current?.focus()
    setSubmenu(key === null ? null : { key, focus })
  }
  const pick = (entry: { readonly onSelect: () => void }) => {
    closeToTrigger()
    entry.onSelect()
  }

  useDismissal(open, [button, menu, submenuElement], close)
  useEffect(() => {
    if (disabled) close()
  }, [disabled])

  useLayoutEffect(() => {
    const { current } = menu
    if (!open || !current) return
    const place = () => button.current && placeMenu(current, button.current, align)
    place()
    // Entries come and go, and a panel can show another page.
    const observer = new ResizeObserver(place)
    observer.observe(current)
    return () => observer.disconnect()
  }, [open, align])
  useLayoutEffect(() => {
    if (open) initialFocus(menu.current, openedUpwards.current)?.focus()
  }, [open])

  const openFromKey = (event: KeyboardEvent) => {
    if (open || disabled || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return
    event.preventDefault()
    openedUpwards.current = event.key === 'ArrowUp'
    setOpen(true)
  }

  const toggle = () => {
    openedUpwards.current = false
    if (open) close()
    else setOpen(true)
  }

  // What lies around the picker, such as a composer that stops the agent, must not hear a key that the menu took.
  const take = (event: KeyboardEvent) => {
    event.preventDefault()
    event.stopPropagation()
  }

  const handleEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return
    take(event)
    closeToTrigger()
  }

  const handleKey = (event: KeyboardEvent) => {
    const row = event.target instanceof Element ? event.target.closest<HTMLElement>('[data-submenu]') : null
    if (event.key === 'Escape' && openSubmenu) closeToRow()
    else if (event.key === 'Escape' || event.key === 'Tab') closeToTrigger()
    else if (event.key === 'ArrowRight' && row?.dataset.submenu) setSubmenu({ key: row.dataset.submenu, focus: true })
    else if (moveFocus(event.key, menuItems(menu.current))) setSubmenu(null)
    else return
    take(event)
  }

  const surface = {
    ref: menu,
    id,
    className: ['plus-menu-popover picker-menu', menuClassName].filter(Boolean).join(' '),
  }

  return (
    <>
      <button
        ref={button}
        type="button"
        className={className}
        aria-label={label}
        title={title}
        disabled={disabled}
        aria-haspopup={panel ? 'dialog' : 'menu'}
        aria-expanded={open}
        aria-controls={open ? id : undefined}
        onClick={toggle}
        onKeyDown={openFromKey}
      >
        {trigger}
        {chevron && <CaretDownIcon className="picker-chevron" size={10} weight="bold" />}
      </button>
      {open && (
        <MenuLayer near={button.current}>
          {panel ? (
            <div {...surface} role="dialog" aria-label={menuLabel} onKeyDown={handleEscape}>
              {panel(closeToTrigger)}
            </div>
          ) : (
            <div
              {...surface}
              role="menu"
              aria-label={menuLabel}
              aria-describedby={menuDescription(id, entries)}
              onKeyDown={handleKey}
            >
              <MenuEntries
                entries={entries}
                idPrefix={id}
                onPick={pick}
                sub={openSubmenu?.key}
                subRow={submenuRow}
                subId={submenuId}
                onSubmenu={showSubmenu}
              />
            </div>
          )}
          {openSubmenu && (
            <Submenu
              key={openSubmenu.key}
              id={submenuId}
              element={submenuElement}
              entry={openSubmenu}
              takesFocus={!!submenu?.focus}
              menu={menu}
              row={submenuRow}
              onPick={pick}
              onClose={closeToRow}
              onLeave={closeToTrigger}
            />
          )}
        </MenuLayer>
      )}
    </>
  )
}

function initialFocus(menu: HTMLElement | null, fromBelow: boolean): HTMLElement | null | undefined {
  if (menu?.getAttribute('role') === 'dialog') return menu.querySelector<HTMLElement>('[data-initial-focus]')
  const items = menuItems(menu)
  return fromBelow ? items.at(-1) : (items.find(isChosen) ?? items[0])
}
