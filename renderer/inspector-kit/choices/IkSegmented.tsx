/*
 * Draws a row of buttons of which the one matching the value is pressed. The owner holds the
 * value, so a click only reports an id.
 */
import type { ReactNode } from 'react'
import './choices.css'

interface IkSegmentedProps<Id extends string> {
  readonly label: string
  /**
   * With null, or an id that no option has, none is pressed.
   */
  readonly value: Id | null
  readonly options: readonly { readonly id: Id; readonly label: string; readonly content: ReactNode }[]
  readonly disabled?: boolean
  /**
   * Is also called for the option that is already pressed.
   */
  readonly onChange: (id: Id) => void
}

export function IkSegmented<Id extends string>({ label, value, options, disabled, onChange }: IkSegmentedProps<Id>) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset can't be a grid with joined columns in every engine
    <div className="ik-segmented" role="group" aria-label={label}>
      {options.map((option) => (
        <button
          key={option.id}
          type="button"
          className="ik-button"
          aria-label={option.label}
          aria-pressed={option.id === value}
          title={option.label}
          disabled={disabled}
          onClick={() => onChange(option.id)}
        >
          {option.content}
        </button>
      ))}
    </div>
  )
}
