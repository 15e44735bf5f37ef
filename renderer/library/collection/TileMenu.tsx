import type { Icon } from '@phosphor-icons/react'
import { type FocusEvent, type RefObject, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { handleMenuKey, MenuLayer, menuItems, placeMenu, useDismissal } from 'renderer/interface'
import './tile-menu.css'

export interface TileMenuEntry {
  /** Also its identity within the menu. */
  readonly label: string
  readonly Icon: Icon
  readonly danger?: boolean
  /** The owner closes the menu, since some actions stay in it until they are done. */
  readonly onSelect: () => void
}

/** Entries that leave the menu before they act. */
export const closingFirst = (entries: readonly TileMenuEntry[], close: () => void): readonly TileMenuEntry[] =>
  entries.map((entry) => ({
    ...entry,
    onSelect: () => {
      close()
      entry.onSelect()
    },
  }))

interface Properties {
  readonly id: string
  readonly label: string
  readonly trigger: RefObject<HTMLButtonElement | null>
  readonly entries: readonly TileMenuEntry[]
  readonly note?: string
  readonly error?: string
  readonly disabled: boolean
  readonly onClose: () => void
}

export function TileMenu({ id, label, trigger, entries, note, error, disabled, onClose }: Properties) {
  const menu = useRef<HTMLDivElement>(null)
  // Kept, since the trigger of a tile that is built anew with its menu open comes only after the first drawing.
  const [near] = useState(() => trigger.current)
  const place = useCallback(() => {
    if (menu.current && trigger.current) placeMenu(menu.current, trigger.current, 'right')
  }, [trigger])
  useLayoutEffect(place, [place, entries.length, note, error])
  useEffect(() => {
    const follow = ({ target }: Event) => {
      if (target !== menu.current) place()
    }
    window.addEventListener('scroll', follow, { capture: true, passive: true })
    return () => window.removeEventListener('scroll', follow, { capture: true })
  }, [place])
  // However it closes, what had the focus in the menu gives it back.
  useLayoutEffect(() => {
    const { current } = menu
    return () => {
      if (current?.contains(document.activeElement)) trigger.current?.focus()
    }
  }, [trigger])
  // A disabled entry can't keep the focus, but the menu's keys must go on working.
  useLayoutEffect(() => {
    const first = menuItems(menu.current)[0] ?? menu.current
    first?.focus({ preventScroll: true })
  }, [disabled])
  useDismissal(true, [menu, trigger], onClose)

  const handleBlur = ({ relatedTarget }: FocusEvent) => {
    const stays = relatedTarget === trigger.current || menu.current?.contains(relatedTarget)
    if (relatedTarget && !stays) onClose()
  }

  return (
    <MenuLayer near={near}>
      <div
        ref={menu}
        id={id}
        className="library-tile-menu plus-menu-popover"
        role="menu"
        aria-label={label}
        aria-describedby={note ? `${id}-note` : undefined}
        tabIndex={-1}
        onKeyDown={(event) => handleMenuKey(event, menu.current, onClose)}
        onBlur={handleBlur}
      >
        {note && (
          <p className="library-tile-menu-note plus-menu-note" id={`${id}-note`}>
            {note}
          </p>
        )}
        {entries.map(({ label, Icon, danger, onSelect }) => (
          <button
            key={label}
            type="button"
            role="menuitem"
            className={`plus-menu-item${danger ? ' library-tile-menu-danger' : ''}`}
            tabIndex={-1}
            disabled={disabled}
            onClick={onSelect}
          >
            <Icon size={16} />
            <span className="plus-menu-label">{label}</span>
          </button>
        ))}
        {error && (
          <p className="design-action-error" role="alert">
            {error}
          </p>
        )}
      </div>
    </MenuLayer>
  )
}
