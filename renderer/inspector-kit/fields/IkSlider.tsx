/*
 * Draws a range input together with a text input for the same number. Moving the range sets a
 * local preview and reports it; letting go commits. Typed text stays a separate entry until the
 * field is left, and then takes the same path of preview and commit in one go.
 */
import { clamp } from 'basics/numbers'
import type { CSSProperties, KeyboardEvent } from 'react'
import { readNumber } from './numbers'
import { usePreviewValue } from './usePreviewValue'
import { useTypedEntry } from './useTypedEntry'
import './fields.css'

interface IkSliderProps {
  readonly label: string
  readonly value: number
  readonly min: number
  readonly max: number
  readonly step?: number
  readonly unit?: string
  readonly disabled?: boolean
  readonly onPreview?: (value: number) => void
  readonly onCommit: (value: number) => void
}

/** Previews while it is dragged and commits when it is let go. Its number can be typed, too. */
export function IkSlider(props: IkSliderProps) {
  const { label, value, min, max, step = 1, unit, disabled = false, onPreview, onCommit } = props
  // Shown runs ahead of value while dragging, and everything drawn here uses shown.
  const [shown, setMoved] = usePreviewValue(value, disabled)

  const move = (next: number) => {
    setMoved(next)
    onPreview?.(next)
  }
  const commitIfChanged = (next: number) => {
    // Compares with the owner's value, so a drag that ends where it began commits nothing.
    if (next !== value) onCommit(next)
  }
  const { entry, type, drop, end } = useTypedEntry(value, (typed) => {
    const number = readNumber(typed)
    // Text left as it was on focus is no edit, even if it lies between two steps.
    if (number === undefined || typed === String(shown)) return
    // Dividing by the steps in one unit keeps 0.7 from becoming 0.7000000000000001.
    const next = clamp(Number((Math.round(number / step) * step).toFixed(6)), min, max)
    move(next)
    commitIfChanged(next)
  })
  // Pointer, keyboard and blur all end a move here.
  const release = () => commitIfChanged(shown)

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (event.key === 'Enter') event.currentTarget.blur()
    if (event.key === 'Escape') {
      // Keeps Escape from handlers further up, such as a panel's. The entry is dropped, so leaving
      // the field later commits nothing.
      event.stopPropagation()
      drop()
    }
  }
  // The filled share of the track: 1 between 0 and 4 gives 25%. Max must differ from min.
  const fill = { '--ik-slider-fill': `${((shown - min) / (max - min)) * 100}%` } as CSSProperties
  return (
    <div className={disabled ? 'ik-slider is-disabled' : 'ik-slider'} style={fill}>
      <input
        type="range"
        className="ik-slider-range"
        aria-label={label}
        min={min}
        max={max}
        step={step}
        value={shown}
        disabled={disabled}
        onChange={(event) => move(Number(event.target.value))}
        onPointerUp={release}
        onKeyUp={release}
        onBlur={release}
      />
      <span className="ik-slider-number">
        <input
          type="text"
          inputMode="decimal"
          aria-label={`${label} value`}
          value={entry ?? String(shown)}
          size={Math.max(1, (entry ?? String(shown)).length)}
          spellCheck={false}
          autoComplete="off"
          disabled={disabled && entry === null}
          onFocus={(event) => {
            // Starts an entry at once, which also keeps the field enabled if the slider is
            // disabled meanwhile.
            type(String(shown))
            event.target.select()
          }}
          onChange={(event) => type(event.target.value)}
          onBlur={end}
          onKeyDown={onKeyDown}
        />
        {unit && <span className="ik-slider-unit">{unit}</span>}
      </span>
    </div>
  )
}
