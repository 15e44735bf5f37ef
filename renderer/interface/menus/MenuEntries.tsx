/*
 * Turns a list of entries into the rows of a menu, choosing element and role by each entry's
 * `type`. No state is kept here: the owner passes in which submenu is open and hears of presses
 * through callbacks. Actions and choices go through `onPick`, toggles call their own `onToggle`,
 * and submenu rows ask for their submenu by key. Rows that can be pressed have a `tabIndex` of -1,
 * so the Tab key passes them by and the owner has to move the focus. `menuDescription` builds the
 * same note ids as the rows, to tie the notes to the menu.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight'
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check'
import type { ReactNode, Ref } from 'react'
import './menus.css'

/** One row of a menu. `key` is its identity within the menu. */
export type MenuEntry = MenuSeparator | MenuHeading | MenuNote | MenuSubmenu | MenuToggle | MenuAction | MenuChoice

interface MenuSeparator {
  readonly type: 'separator'
  readonly key: string
}

interface MenuHeading {
  readonly type: 'heading'
  readonly key: string
  readonly label: string
  readonly title?: string
}

/** A sentence that also belongs to the menu's spoken description. */
interface MenuNote {
  /**
   * The row's element id is made from `key`, so a key with a space in it would break the list of
   * ids that `menuDescription` returns.
   */
  readonly type: 'note'
  readonly key: string
  readonly text: string
}

/**
 * The row draws `label`, `leading` and `value` only; `entries` and `menuLabel` are not read here,
 * as the row merely asks for the submenu by its key.
 */
export interface MenuSubmenu {
  readonly type: 'submenu'
  readonly key: string
  readonly label: string
  readonly leading?: ReactNode
  readonly value?: string
  readonly entries: readonly MenuEntry[]
  readonly menuLabel: string
}

interface MenuToggle {
  readonly type: 'toggle'
  readonly key: string
  readonly label: string
  readonly leading?: ReactNode
  /**
   * The owner holds this state: a press only reports the opposite value, and the switch moves when
   * new entries come in.
   */
  readonly checked: boolean
  readonly onToggle: (checked: boolean) => void
}

interface MenuAction {
  readonly type: 'action'
  readonly key: string
  readonly label: string
  readonly leading?: ReactNode
  readonly trailing?: ReactNode
  /**
   * Replaces the visible label as the spoken name, for instance where `trailing` would muddle it.
   */
  readonly ariaLabel?: string
  readonly onSelect: () => void
}

interface MenuChoice {
  /**
   * May be left out: an entry without a type falls to the `default` case and is drawn as a choice.
   */
  readonly type?: 'choice'
  readonly key: string
  readonly label: string
  readonly description?: string
  readonly hint?: string
  readonly leading?: ReactNode
  readonly checked?: boolean
  readonly disabled?: boolean
  readonly onSelect: () => void
}

interface Properties {
  readonly entries: readonly MenuEntry[]
  /** The owner closes the menu, then runs the entry's `onSelect`. */
  readonly onPick: (entry: MenuAction | MenuChoice) => void
  /**
   * Has to match the prefix given to `menuDescription`, and to differ between menus that are on
   * the page together, or their note ids collide.
   */
  readonly idPrefix?: string
  /** The open submenu's key, its row, its element's id, and how another one is asked for. */
  readonly sub?: string | null
  /**
   * Given to the row of the open submenu alone, so it is empty while none is open.
   */
  readonly subRow?: Ref<HTMLButtonElement>
  readonly subId?: string
  readonly onSubmenu?: (key: string | null, focus: boolean) => void
}

/** The rows of a menu. Their owner places them, moves the focus and closes. */
export function MenuEntries({ entries, onPick, idPrefix = 'menu', sub, subRow, subId, onSubmenu }: Properties) {
  return entries.map((entry) => {
    switch (entry.type) {
      case 'separator':
        // biome-ignore lint/a11y/useSemanticElements: a rule's own margins and border would have to be undone
        return <div key={entry.key} className="plus-menu-separator" role="separator" />
      case 'heading':
        return (
          <div key={entry.key} className="plus-menu-heading" title={entry.title}>
            {entry.label}
          </div>
        )
      case 'note':
        return (
          <p key={entry.key} className="plus-menu-note" id={noteId(idPrefix, entry.key)}>
            {entry.text}
          </p>
        )
      case 'submenu': {
        // Ties this row to the open submenu: it alone gets the ref and names the submenu's element
        // in `aria-controls`. Hovering asks for the submenu without the focus, a click asks for it
        // with the focus.
        const open = sub === entry.key
        return (
          <button
            key={entry.key}
            ref={open ? subRow : undefined}
            type="button"
            role="menuitem"
            className="plus-menu-item menu-submenu-row"
            data-submenu={entry.key}
            tabIndex={-1}
            aria-haspopup="menu"
            aria-expanded={open}
            aria-controls={open ? subId : undefined}
            onPointerEnter={() => onSubmenu?.(entry.key, false)}
            onClick={() => onSubmenu?.(entry.key, true)}
          >
            {entry.leading}
            <span className="plus-menu-label">{entry.label}</span>
            {entry.value && <span className="menu-value">{entry.value}</span>}
            <CaretRightIcon size={12} weight="bold" />
          </button>
        )
      }
      // A press doesn't go through `onPick`, so the owner isn't told to close and several switches
      // can be set in one visit. Hovering asks for no submenu, as on the other plain rows, so that
      // one left open beside it can go.
      case 'toggle':
        return (
          <button
            key={entry.key}
            type="button"
            role="menuitemcheckbox"
            className="plus-menu-item"
            tabIndex={-1}
            aria-checked={entry.checked}
            onPointerEnter={() => onSubmenu?.(null, false)}
            onClick={() => entry.onToggle(!entry.checked)}
          >
            {entry.leading}
            <span className="plus-menu-label">{entry.label}</span>
            <span className="plus-switch" data-on={entry.checked} />
          </button>
        )
      case 'action':
        return (
          <button
            key={entry.key}
            type="button"
            role="menuitem"
            className="plus-menu-item"
            tabIndex={-1}
            aria-label={entry.ariaLabel}
            onPointerEnter={() => onSubmenu?.(null, false)}
            onClick={() => onPick(entry)}
          >
            {entry.leading}
            <span className="plus-menu-label">{entry.label}</span>
            {entry.trailing}
          </button>
        )
      // `checked` may be missing, and `!!` makes that an explicit false, since a radio item has to
      // state whether it is checked.
      default:
        return (
          <button
            key={entry.key}
            type="button"
            role="menuitemradio"
            className="plus-menu-item menu-choice"
            tabIndex={-1}
            aria-checked={!!entry.checked}
            disabled={entry.disabled}
            onPointerEnter={() => onSubmenu?.(null, false)}
            onClick={() => onPick(entry)}
          >
            {entry.leading}
            <span className="plus-menu-label">
              {entry.label}
              {entry.description && <small>{entry.description}</small>}
            </span>
            {entry.hint && <span className="plus-menu-hint menu-choice-hint">{entry.hint}</span>}
            {entry.checked && <CheckIcon className="menu-choice-check" size={14} weight="bold" />}
          </button>
        )
    }
  })
}

/**
 * Shared by the rows and `menuDescription`, so that both arrive at the same id: 'menu' and 'cost'
 * give 'menu-cost'. Without notes the description is undefined rather than an empty string, which
 * leaves the attribute out.
 */
const noteId = (idPrefix: string, key: string): string => `${idPrefix}-${key}`

/** What describes a menu to a screen reader: its notes. */
export const menuDescription = (idPrefix: string, entries: readonly MenuEntry[]): string | undefined =>
  entries
    .filter((entry) => entry.type === 'note')
    .map(({ key }) => noteId(idPrefix, key))
    .join(' ') || undefined
