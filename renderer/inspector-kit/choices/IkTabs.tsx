/*
 * Draws a row of tabs and reports the one that is clicked or reached with the left and right
 * arrows. The owner holds the value, and an arrow key selects at once instead of only moving the
 * focus.
 */
import { inTurn } from 'basics/lists'
import { useDrawnElement } from 'basics/react'
import type { KeyboardEvent } from 'react'
import './choices.css'

interface IkTabsProps<Id extends string> {
  readonly label: string
  /**
   * Has to be the id of an option, since only the selected tab can be reached with the Tab key.
   */
  readonly value: Id
  readonly options: readonly { readonly id: Id; readonly label: string }[]
  readonly onChange: (id: Id) => void
}

export function IkTabs<Id extends string>({ label, value, options, onChange }: IkTabsProps<Id>) {
  const list = useDrawnElement<HTMLDivElement>()
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = { ArrowRight: 1, ArrowLeft: -1 }[event.key]
    if (!direction) return
    event.preventDefault()
    const current = options.findIndex(({ id }) => id === value)
    // Goes round at the ends: from the last of three, index 2 + 1 leads to the first.
    const next = inTurn(options, current + direction)
    onChange(next.id)
    // The focus doesn't follow the selection by itself. Tabs are found by position, so they must
    // be drawn in the order of the options.
    list.current.querySelectorAll<HTMLElement>('[role="tab"]')[options.indexOf(next)]?.focus()
  }
  return (
    <div ref={list} className="ik-tabs" role="tablist" aria-label={label} onKeyDown={onKeyDown}>
      {options.map((option) => (
        <button
          key={option.id}
          type="button"
          role="tab"
          aria-selected={option.id === value}
          tabIndex={option.id === value ? 0 : -1}
          onClick={() => onChange(option.id)}
        >
          {option.label}
        </button>
      ))}
    </div>
  )
}
