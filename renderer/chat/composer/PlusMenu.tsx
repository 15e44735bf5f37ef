/*
 * Draws a button and, while open, a menu placed above it. One state value holds both whether the
 * menu is open and where it stands. Opening measures the button, draws the menu and then moves the
 * focus into it; Escape or a pick gives the focus back to the button. The entries come from the
 * caller, so the same menu can serve different composers.
 */
import { FolderIcon } from '@phosphor-icons/react/dist/csr/Folder'
import { PaperclipIcon } from '@phosphor-icons/react/dist/csr/Paperclip'
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { classNames, useDrawnElement } from 'basics/react'
import { type KeyboardEvent, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import {
  handleMenuKey,
  MenuEntries,
  type MenuEntry,
  MenuLayer,
  menuItems,
  moveFocus,
  useDismissal,
} from 'renderer/interface'

interface PlusMenuItem {
  readonly key: string
  readonly label: string
  readonly icon: ReactNode
  /**
   * Called after the menu has closed and the button has the focus again.
   */
  readonly run: () => void
}

interface PlusMenuProps {
  readonly items: readonly PlusMenuItem[]
  readonly disabled?: boolean
  readonly className?: string
  /** The button's spoken label. */
  readonly label?: string
}

/**
 * In pixels: the space between button and menu, and also the least distance kept from the window's
 * left and lower edges.
 */
const gap = 8
const buttonTitle = 'Add files and folders'

/** The ways to give a message files. */
export const attachItems = (chooseFiles: () => void, chooseFolder: () => void): readonly PlusMenuItem[] => [
  { key: 'files', label: 'Add photos & files', icon: <PaperclipIcon size={16} />, run: chooseFiles },
  { key: 'folder', label: 'Add folder', icon: <FolderIcon size={16} />, run: chooseFolder },
]

/** The "+" of a composer. Its menu opens upwards, where the conversation is and not the typing. */
export function PlusMenu({ items, disabled = false, className, label = buttonTitle }: PlusMenuProps) {
  // Null means closed. The position is measured once at opening and kept until the menu closes.
  const [place, setPlace] = useState<{ readonly left: number; readonly bottom: number } | null>(null)
  const button = useDrawnElement<HTMLButtonElement>()
  const menu = useRef<HTMLDivElement>(null)
  // A ref, since it is read just once after the opening draw and a change to it needs no draw of
  // its own.
  const startsWith = useRef<'ArrowDown' | 'ArrowUp'>('ArrowDown')
  const isOpen = place !== null

  // Leaves the focus alone, for dismissals and for the button's own click. closeToButton is for
  // leaving the menu by key or by a pick.
  const close = () => setPlace(null)
  const closeToButton = () => {
    close()
    button.current.focus()
  }
  const open = (key: 'ArrowDown' | 'ArrowUp') => {
    const { left, top } = button.current.getBoundingClientRect()
    startsWith.current = key
    // The bottom is counted from the window's lower edge. With a button at left 3 and top 700 in a
    // window 800 high, left is max(8, 3) = 8 and bottom is 800 - 700 + 8 = 108.
    setPlace({ left: Math.max(gap, left), bottom: Math.max(gap, window.innerHeight - top + gap) })
  }

  useDismissal(isOpen, [button, menu], close)
  // A menu may be open when the button gets disabled, for example as the agent starts to work, and
  // its entries must not stay in reach.
  useEffect(() => {
    if (disabled) setPlace(null)
  }, [disabled])
  // Runs once the menu is in the document and before the browser paints, so the focus is never
  // seen waiting on the button.
  useLayoutEffect(() => {
    if (isOpen) moveFocus(startsWith.current, menuItems(menu.current))
  }, [isOpen])

  const openFromKey = (event: KeyboardEvent) => {
    // Enter and Space are left to the browser, which turns them into a click and so opens the menu
    // as ArrowDown does.
    if (isOpen || (event.key !== 'ArrowDown' && event.key !== 'ArrowUp')) return
    // Keeps the arrow key from scrolling the page as well.
    event.preventDefault()
    open(event.key)
  }

  const entries = items.map(({ key, label, icon, run }): MenuEntry => {
    return { type: 'action', key, label, leading: icon, onSelect: run }
  })
  return (
    <>
      <button
        ref={button}
        type="button"
        className={classNames('icon-button', className)}
        aria-label={label}
        title={buttonTitle}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        disabled={disabled}
        onClick={() => (isOpen ? close() : open('ArrowDown'))}
        onKeyDown={openFromKey}
      >
        <PlusIcon size={16} weight="bold" />
      </button>
      {place && (
        <MenuLayer near={button.current}>
          <div
            ref={menu}
            className="plus-menu-popover"
            role="menu"
            aria-label="Add"
            tabIndex={-1}
            style={place}
            onKeyDown={(event) => handleMenuKey(event, menu.current, closeToButton)}
          >
            <MenuEntries
              entries={entries}
              onPick={(entry) => {
                // Closing comes first, so that focus which the action itself moves is not pulled
                // back to the button.
                closeToButton()
                entry.onSelect()
              }}
            />
          </div>
        </MenuLayer>
      )}
    </>
  )
}
