/*
 * A select made of a combobox button and a list of options, whose value is held by its owner. The
 * focus stays on the button while keys move through the list; the option they have reached is
 * known by its index and named through `aria-activedescendant`. Keys and pointer share that index
 * and end in the same function, which reports the id and then closes the list.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown'
import { clamp } from 'basics/numbers'
import { type KeyboardEvent, useId, useRef, useState } from 'react'
import { useDismissal } from 'renderer/interface'

interface Properties<Id extends string> {
  readonly label: string
  readonly value: Id
  readonly options: readonly { readonly id: Id; readonly label: string }[]
  onChange(id: Id): void
}

/** A choice in a row of its own. Where there is nothing to choose it isn't seen. */
export function CustomizeSelect<Id extends string>({ label, value, options, onChange }: Properties<Id>) {
  const id = useId()
  const [isOpen, setOpen] = useState(false)
  const [active, setActive] = useState(0)
  const select = useRef<HTMLDivElement>(null)
  const trigger = useRef<HTMLButtonElement>(null)
  // Called before the early return below, because React needs the same hooks in the same order at
  // every drawing. A dismissal just closes the list and doesn't pull the focus back from where the
  // press went.
  useDismissal(isOpen, [select], () => setOpen(false))
  if (options.length < 2) return null

  // The pressed option disappears with the list, so the focus is put on the button for the keys to
  // go on from there.
  const close = () => {
    setOpen(false)
    trigger.current?.focus()
  }
  const choose = (option: Id) => {
    onChange(option)
    close()
  }
  const takeKey = (event: KeyboardEvent) => {
    // While the list is closed, keys are left to the button, which opens it on Enter by its own
    // click.
    if (!isOpen) return
    // The default isn't prevented, so the focus still moves on to the next field.
    if (event.key === 'Tab') return setOpen(false)
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key]
    const option = options[active]
    // Stops at the ends and doesn't wrap: with two options ArrowDown at index 1 stays at 1.
    if (step) setActive(clamp(active + step, 0, options.length - 1))
    else if (event.key === 'Escape') close()
    else if (event.key === 'Enter' && option) choose(option.id)
    else return
    // Otherwise Enter would also click the focused button and toggle the list, and Escape would
    // reach handlers further up.
    event.preventDefault()
    event.stopPropagation()
  }
  return (
    <div className="xq-field-row">
      <span id={`${id}label`}>{label}</span>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the trigger and the options */}
      <div className="xq-select" ref={select} onKeyDown={takeKey}>
        <button
          type="button"
          ref={trigger}
          role="combobox"
          className="xq-select-trigger"
          aria-haspopup="listbox"
          aria-expanded={isOpen}
          aria-controls={`${id}list`}
          aria-labelledby={`${id}label`}
          aria-activedescendant={isOpen ? `${id}${active}` : undefined}
          onClick={() => {
            setOpen(!isOpen)
            // Each opening begins at the first option, whichever one is chosen.
            setActive(0)
          }}
        >
          <span>{options.find((option) => option.id === value)?.label ?? value}</span>
          <CaretDownIcon size={12} />
        </button>
        {isOpen && (
          <div className="xq-select-popup">
            <div className="xq-options" role="listbox" id={`${id}list`} aria-label={label}>
              {options.map((option, index) => (
                <button
                  type="button"
                  key={option.id}
                  id={`${id}${index}`}
                  role="option"
                  aria-selected={option.id === value}
                  className={index === active ? 'xq-active' : undefined}
                  tabIndex={-1}
                  onPointerMove={() => setActive(index)}
                  onClick={() => choose(option.id)}
                >
                  {option.label}
                  {option.id === value && <span aria-hidden="true">✓</span>}
                </button>
              ))}
            </div>
          </div>
        )}
      </div>
    </div>
  )
}
