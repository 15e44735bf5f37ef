/*
 * Draws a button that shows the chosen option and opens a list of all options. While the list is
 * open it has the focus itself, and a separate active index, moved by keys or pointer, marks the
 * option that Enter, Space or a click would take. Only choosing reports to the owner, which holds
 * the value.
 */
import { clamp } from 'basics/numbers'
import { type CSSProperties, type KeyboardEvent, useId, useLayoutEffect, useState } from 'react'
import { IkIcon } from '../icons/IkIcon'
import { useIkPopover } from '../popover/useIkPopover'
import './choices.css'

interface IkSelectOption<Id extends string = string> {
  readonly id: Id
  readonly label: string
  /** A typeface's option shows its name in that typeface. */
  readonly style?: CSSProperties
}

interface IkSelectProps<Id extends string> {
  readonly label: string
  readonly value: Id | null
  readonly options: readonly IkSelectOption<Id>[]
  readonly placeholder?: string
  readonly disabled?: boolean
  readonly onChange: (id: Id) => void
}

export function IkSelect<Id extends string>(props: IkSelectProps<Id>) {
  const { label, value, options, placeholder = 'Select', disabled, onChange } = props
  const { open, button, popover, close, toggle, draw } = useIkPopover(disabled)
  const ids = useId()
  const [active, setActive] = useState(0)
  // Is -1 for null or an unknown id: the button then shows the placeholder and no option is
  // selected.
  const current = options.findIndex(({ id }) => id === value)

  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins at the value and then follows the keys
  useLayoutEffect(() => {
    // This also runs on closing, when there is no list to focus.
    if (!popover.current) return
    // An unknown value gives -1, which becomes 0, the first option.
    setActive(Math.max(current, 0))
    popover.current.focus({ preventScroll: true })
  }, [open])
  useLayoutEffect(() => {
    // Relies on the popover's children being the options in their order.
    popover.current?.children[active]?.scrollIntoView({ block: 'nearest' })
  }, [open, active, popover])

  const choose = (option: IkSelectOption<Id> | undefined) => {
    // Closes in every case, but picking the current value again reports nothing. The option is
    // undefined when the list is empty.
    close()
    if (option && option.id !== value) onChange(option.id)
  }
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = { ArrowDown: 1, ArrowUp: -1 }[event.key]
    if (!direction && event.key !== 'Enter' && event.key !== ' ') return
    // Keeps the arrows and Space from scrolling as well. Keys not handled here have returned above
    // and keep their effect.
    event.preventDefault()
    // Stops at both ends: with three options, ArrowDown at index 2 stays at 2.
    if (direction) setActive(clamp(active + direction, 0, options.length - 1))
    else choose(options[active])
  }

  return (
    <>
      <button
        ref={button}
        type="button"
        className="ik-button ik-menu ik-select"
        aria-label={label}
        aria-describedby={`${ids}-value`}
        aria-haspopup="listbox"
        aria-expanded={open}
        disabled={disabled}
        onClick={toggle}
      >
        <span id={`${ids}-value`} style={options[current]?.style}>
          {options[current]?.label ?? placeholder}
        </span>
        <IkIcon name="TriangleDown" />
      </button>
      {draw(
        {
          role: 'listbox',
          'aria-label': label,
          tabIndex: 0,
          'aria-activedescendant': `${ids}-${active}`,
          onKeyDown,
        },
        options.map((option, index) => (
          // biome-ignore lint/a11y/useFocusableInteractive: the list has the focus and names its active option
          // biome-ignore lint/a11y/useKeyWithClickEvents: the list takes the keys
          <div
            key={option.id}
            id={`${ids}-${index}`}
            role="option"
            className={index === active ? 'ik-option is-active' : 'ik-option'}
            aria-selected={index === current}
            style={option.style}
            onPointerMove={() => setActive(index)}
            onClick={() => choose(option)}
          >
            {option.label}
          </div>
        )),
      )}
    </>
  )
}
