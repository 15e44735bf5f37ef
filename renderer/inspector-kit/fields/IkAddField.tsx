/*
 * Draws a text input that grows with its content. It keeps no text itself: each change goes to the
 * owner, and blur and keys are passed on untouched.
 */
import type { FocusEvent, KeyboardEvent } from 'react'
import './fields.css'

interface IkAddFieldProps {
  readonly label: string
  readonly value: string
  readonly placeholder?: string
  readonly disabled?: boolean
  readonly onChange: (text: string) => void
  readonly onBlur?: (event: FocusEvent<HTMLInputElement>) => void
  readonly onKeyDown?: (event: KeyboardEvent<HTMLInputElement>) => void
}

/** Looks like a quiet chip until one types into it. Its owner decides when the text becomes something new. */
export function IkAddField(props: IkAddFieldProps) {
  const { label, value, placeholder = '+ Add', disabled, onChange, onBlur, onKeyDown } = props
  // The width follows the longer of placeholder and text, with one character to spare for the
  // text: five letters beside "+ Add" give 6ch, but never less than 48px.
  return (
    <input
      type="text"
      className="ik-add"
      aria-label={label}
      value={value}
      placeholder={placeholder}
      style={{ width: `max(48px, ${Math.max(placeholder.length, value.length + 1)}ch)` }}
      spellCheck={false}
      autoComplete="off"
      disabled={disabled}
      onChange={(event) => onChange(event.target.value)}
      onBlur={onBlur}
      onKeyDown={onKeyDown}
    />
  )
}
