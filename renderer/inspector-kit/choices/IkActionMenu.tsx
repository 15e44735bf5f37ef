/*
 * Draws a button that opens a menu of options and reports the one picked. The popover hook holds
 * the open state and the refs, and its draw function takes the menu's attributes and items. It
 * keeps no choice of its own.
 */
import { useLayoutEffect } from 'react'
import { menuItems, moveFocus } from 'renderer/interface'
import { IkIcon } from '../icons/IkIcon'
import { useIkPopover } from '../popover/useIkPopover'
import './choices.css'

interface IkActionMenuProps<Id extends string> {
  readonly label: string
  readonly options: readonly { readonly id: Id; readonly label: string }[]
  readonly disabled?: boolean
  readonly onPick: (id: Id) => void
}

/** A "+" that offers what can be added. */
export function IkActionMenu<Id extends string>({ label, options, disabled, onPick }: IkActionMenuProps<Id>) {
  const { open, button, popover, close, toggle, draw } = useIkPopover(disabled)
  useLayoutEffect(() => {
    // Opening puts the focus on the first item, from where the keys move it.
    if (open) menuItems(popover.current)[0]?.focus({ preventScroll: true })
  }, [open, popover])
  return (
    <>
      <button
        ref={button}
        type="button"
        className="ik-action"
        aria-label={label}
        aria-haspopup="menu"
        aria-expanded={open}
        disabled={disabled}
        onClick={toggle}
      >
        <IkIcon name="Plus" />
        {label}
      </button>
      {draw(
        {
          role: 'menu',
          'aria-label': label,
          onKeyDown: (event) => {
            // Only a key that moved the focus loses its default action; others, such as Enter,
            // still click the item.
            if (moveFocus(event.key, menuItems(popover.current))) event.preventDefault()
          },
        },
        options.map((option) => (
          <button
            key={option.id}
            type="button"
            role="menuitem"
            className="ik-option"
            onClick={() => {
              // Closing comes first, and false keeps the focus off the button, so that onPick can
              // place it.
              close(false)
              onPick(option.id)
            }}
          >
            {option.label}
          </button>
        )),
      )}
    </>
  )
}
