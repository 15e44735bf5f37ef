/*
 * Draws a number field between a minus and a plus button. Buttons, arrow keys and typed text all
 * end in commit, which limits and rounds the number, shows it at once and hands it to the owner.
 * Typed text is an entry of its own that covers the number until the field is left, a key drops it
 * or the value changes.
 */
import { clamp } from 'basics/numbers'
import type { KeyboardEvent } from 'react'
import { IkIcon } from '../icons/IkIcon'
import { readNumber } from './numbers'
import { usePreviewValue } from './usePreviewValue'
import { useTypedEntry } from './useTypedEntry'
import './fields.css'

interface IkStepperProps {
  readonly label: string
  /**
   * Null shows an empty field with a dash over it.
   */
  readonly value: number | null
  readonly step: number
  readonly min?: number
  readonly max?: number
  readonly decimals?: number
  readonly unit?: string
  /** From where the first step goes while there is no value. */
  readonly start?: number
  readonly disabled?: boolean
  readonly onCommit: (value: number) => void
}

export function IkStepper(props: IkStepperProps) {
  const { label, value, step, min, max, decimals = 2, unit, start = 0, disabled = false, onCommit } = props
  const [shown, setPending] = usePreviewValue(value, disabled)
  // Removes binary dust: 1.6 + 0.1 is 1.7000000000000002 and becomes 1.7.
  const round = (number: number) => Number(number.toFixed(decimals))
  const text = shown === null ? '' : String(round(shown))

  const commit = (number: number) => {
    const target = round(clamp(number, min, max))
    // At a limit nothing is reported: with max 1.8, a step up from 1.8 comes back to 1.8.
    if (target === shown) return
    setPending(target)
    onCommit(target)
  }
  const { entry, type, drop, end } = useTypedEntry(value, (typed) => {
    const number = readNumber(typed)
    // Text is rounded, so without the comparison merely visiting a field with 1.23456 would commit
    // 1.23.
    if (number !== undefined && typed !== text) commit(number)
  })
  // Steps from the shown number, so quick steps add up before the owner has applied the first.
  const stepBy = (direction: 1 | -1) => commit((shown ?? start) + direction * step)

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (event.key === 'Enter') event.currentTarget.blur()
    if (event.key === 'Escape') {
      event.stopPropagation()
      // Must come before the blur, which would otherwise commit the entry.
      drop()
      event.currentTarget.blur()
    }
    if (event.key === 'ArrowUp' || event.key === 'ArrowDown') {
      event.preventDefault()
      // The entry would go on covering the stepped number. The step starts from the shown number,
      // not from the typed text.
      drop()
      stepBy(event.key === 'ArrowUp' ? 1 : -1)
    }
  }
  // Without a value neither limit counts as reached, so both buttons work.
  const atMin = shown !== null && min !== undefined && shown <= min
  const atMax = shown !== null && max !== undefined && shown >= max
  return (
    <div className={entry === null ? 'ik-stepper' : 'ik-stepper is-typing'}>
      <button
        type="button"
        className="ik-stepper-button"
        aria-label={`Decrease ${label}`}
        tabIndex={-1}
        disabled={disabled || atMin}
        onClick={() => stepBy(-1)}
      >
        <IkIcon name="Minus" />
      </button>
      <input
        type="text"
        className="ik-stepper-input"
        inputMode="decimal"
        aria-label={label}
        value={entry ?? text}
        spellCheck={false}
        autoComplete="off"
        disabled={disabled && entry === null}
        onFocus={(event) => {
          // Begins with the shown digits, selected, so that typing replaces them.
          type(text)
          event.target.select()
        }}
        onChange={(event) => type(event.target.value)}
        onBlur={end}
        onKeyDown={onKeyDown}
      />
      <span className="ik-stepper-overlay" aria-hidden="true">
        <span className="ik-stepper-value">{text || '–'}</span>
        {unit && <span className="ik-stepper-unit">{unit}</span>}
      </span>
      <button
        type="button"
        className="ik-stepper-button"
        aria-label={`Increase ${label}`}
        tabIndex={-1}
        disabled={disabled || atMax}
        onClick={() => stepBy(1)}
      >
        <IkIcon name="Plus" />
      </button>
    </div>
  )
}
