/*
 * Draws a button that flips the safe zones on or off and, where `set` is given, a second one that
 * opens a menu of checkboxes for their placements. The component keeps nothing but whether the
 * menu is open. Visibility and ticks come in as properties and changes go out through `onChange`
 * and `onTick`, so a tick shows once the caller passes a new `ticked`.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import { type KeyboardEvent, useEffect, useRef, useState } from 'react'
import { menuItems, moveFocus, useDismissal } from 'renderer/interface'

export interface SafeZonesProperties {
  readonly show: boolean
  onChange(show: boolean): void
  /** The placements of the selected page's category, where there are several. */
  readonly set?: {
    readonly choices: readonly { readonly id: string; readonly name: string }[]
    readonly ticked: readonly string[]
    /** Given is a placement's id, or `all`. */
    onTick(target: string): void
  }
}

/** Shows and hides the safe zones, and chooses whose they are. */
export function SafeZonesMenu({ show, onChange, set, disabled }: SafeZonesProperties & { readonly disabled: boolean }) {
  const [isOpen, setOpen] = useState(false)
  const box = useRef<HTMLDivElement>(null)
  const menu = useRef<HTMLDivElement>(null)
  const toggle = useRef<HTMLButtonElement>(null)
  // `isOpen` alone is not enough: the menu also goes when `set` is withdrawn or the control is
  // disabled. The effect below then resets `isOpen`, so that the menu does not reappear by itself
  // later.
  const isShown = isOpen && !!set && !disabled
  useDismissal(isShown, [box], () => setOpen(false))
  useEffect(() => {
    if (isShown) menuItems(menu.current)[0]?.focus()
    else setOpen(false)
  }, [isShown])

  // A key that `moveFocus` does not take returns early and keeps its default action.
  const takeKey = (event: KeyboardEvent) => {
    if (!isShown) return
    if (event.key === 'Escape') {
      setOpen(false)
      // The focused item is about to be unmounted, so focus is handed to a button that stays.
      toggle.current?.focus()
    } else if (!moveFocus(event.key, menuItems(menu.current))) return
    // The canvas has keys of its own.
    event.preventDefault()
    event.stopPropagation()
  }
  const item = (id: string, name: string, isTicked: boolean, isFixed: boolean) => (
    <button
      key={id}
      type="button"
      role="menuitemcheckbox"
      aria-checked={isTicked}
      disabled={isFixed}
      onClick={() => set?.onTick(id)}
    >
      {isTicked ? <CheckIcon size={12} weight="bold" /> : <i />}
      {name}
    </button>
  )
  // Compares counts only, which holds while `ticked` has no duplicates and no ids from outside
  // `choices`.
  const allTicked = set?.ticked.length === set?.choices.length
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the buttons inside
    <div className="brisel-safe-zones-menu" ref={box} onKeyDown={takeKey}>
      <button
        ref={toggle}
        type="button"
        className="brisel-canvas-button"
        aria-label="Safe zones"
        aria-pressed={show}
        title={show ? 'Hide safe zones' : 'Show safe zones'}
        disabled={disabled}
        onClick={() => onChange(!show)}
      >
        <svg viewBox="0 0 16 16" aria-hidden="true">
          <rect x="1.75" y="1.75" width="12.5" height="12.5" rx="2" />
          <path d="M5 5h6v6H5Z" strokeDasharray="1.5 1.5" />
        </svg>
        <span>Safe zones</span>
      </button>
      {set && (
        <button
          type="button"
          className="brisel-canvas-button"
          aria-label="Choose safe zones"
          title="Choose safe zones"
          aria-pressed={show}
          aria-haspopup="menu"
          aria-expanded={isShown}
          disabled={disabled}
          onClick={() => setOpen(!isOpen)}
        >
          <CaretDownIcon size={10} weight="bold" />
        </button>
      )}
      {isShown && (
        <div className="brisel-canvas-menu" role="menu" aria-label="Safe zones" ref={menu}>
          {item('all', 'All', allTicked, allTicked)}
          {set.choices.map(({ id, name }) => {
            const isTicked = set.ticked.includes(id)
            // The last tick cannot be removed: with one of three ticked that item is disabled,
            // with two ticked both can be cleared.
            return item(id, name, isTicked, isTicked && set.ticked.length === 1)
          })}
        </div>
      )}
    </div>
  )
}
