/*
 * Draws a radio group out of buttons, with the choice held by the caller. A click or an arrow key
 * reports the new value through `onChange`, and an arrow key moves the focus along with it.
 */
import { inTurn } from 'basics/lists'
import { useDrawnElement } from 'basics/react'
import type { KeyboardEvent } from 'react'
import './segmented.css'

interface Properties<Value extends string> {
  readonly label: string
  readonly value: Value
  readonly options: readonly { readonly value: Value; readonly label: string }[]
  readonly onChange: (value: Value) => void
}

/**
 * Any other key finds no step here and keeps its usual effect.
 */
const steps: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** One of a few choices, all in view. */
export function Segmented<Value extends string>({ label, value, options, onChange }: Properties<Value>) {
  const group = useDrawnElement<HTMLDivElement>()
  const chooseByArrow = (event: KeyboardEvent<HTMLButtonElement>, index: number) => {
    const step = steps[event.key]
    if (!step) return
    event.preventDefault()
    // `index + step` reaches from -1 to `options.length`, so both ends are left to `inTurn`.
    const next = inTurn(options, index + step)
    onChange(next.value)
    // The buttons stand in the order of `options`, so the option's index finds its button.
    group.current.querySelectorAll('button')[options.indexOf(next)]?.focus()
  }
  return (
    <div ref={group} className="mode-tabs" role="radiogroup" aria-label={label}>
      {options.map((option, index) => {
        // Only the checked button can be reached with Tab; the arrow keys lead to the others.
        const checked = option.value === value
        return (
          // biome-ignore lint/a11y/useSemanticElements: a radio input can't hold its own label
          <button
            key={option.value}
            type="button"
            role="radio"
            className={checked ? 'active' : undefined}
            aria-checked={checked}
            tabIndex={checked ? 0 : -1}
            onClick={() => onChange(option.value)}
            onKeyDown={(event) => chooseByArrow(event, index)}
          >
            {option.label}
          </button>
        )
      })}
    </div>
  )
}
