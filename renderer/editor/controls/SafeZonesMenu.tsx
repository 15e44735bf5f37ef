/*
 * Joins two buttons and a menu: the first button switches the zones on and off, the narrow one
 * opens the list of placements. Both the visibility and the ticks belong to the parent, which
 * hears of changes through `onChange` and `onTick`. Only whether the menu is open is kept here.
 */
import { useEffect, useState } from 'react'
import { ControlIcon } from './ControlIcon'
import { ControlMenu } from './ControlMenu'

export interface SafeZonesProperties {
  readonly show: boolean
  /**
   * Receives the state that is wanted, not the one that holds.
   */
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
  const isAvailable = !!set && !disabled
  // The menu is hidden at once by the condition at `isOpen` below. This also resets the state, or
  // the menu would open by itself once it is available again.
  useEffect(() => {
    if (!isAvailable) setOpen(false)
  }, [isAvailable])
  const item = (id: string, name: string, isTicked: boolean, isFixed: boolean) => (
    <button
      key={id}
      type="button"
      role="menuitemcheckbox"
      aria-checked={isTicked}
      disabled={isFixed}
      onClick={() => set?.onTick(id)}
    >
      {name}
    </button>
  )
  // Compares only the counts, so `ticked` must hold ids from `choices`, each once. With three
  // choices and three ticks "All" is ticked and disabled; with two ticks it can be clicked.
  const allTicked = set?.ticked.length === set?.choices.length
  return (
    <ControlMenu
      label="Safe zones"
      isOpen={isOpen && isAvailable}
      onClose={() => setOpen(false)}
      button={
        <>
          <button
            type="button"
            aria-label="Safe zones"
            aria-pressed={show}
            title={show ? 'Hide safe zones' : 'Show safe zones'}
            disabled={disabled}
            onClick={() => onChange(!show)}
          >
            <ControlIcon name="zones" />
            <span className="control-text is-right">Safe zones</span>
          </button>
          {set && (
            <button
              type="button"
              className="is-narrow"
              aria-label="Choose safe zones"
              title="Choose safe zones"
              aria-pressed={show}
              aria-haspopup="menu"
              aria-expanded={isOpen}
              disabled={disabled}
              onClick={() => setOpen(!isOpen)}
            >
              <ControlIcon name="more" />
            </button>
          )}
        </>
      }
    >
      {item('all', 'All', allTicked, allTicked)}
      {set?.choices.map(({ id, name }) => {
        // The last tick can't be taken away here: with only `feed` ticked its entry is disabled,
        // and with two ticks both are free.
        const isTicked = set.ticked.includes(id)
        return item(id, name, isTicked, isTicked && set.ticked.length === 1)
      })}
    </ControlMenu>
  )
}
