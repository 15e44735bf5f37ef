/*
 * Shows a number as a tag that is changed by dragging, by arrow keys or by typing. Keys and typed
 * text go through `commit`, while a drag is handed to `startScrub` with the caller's callbacks.
 * `typed` is null until someone types, and it decides which of two views is rendered. The value
 * stays with the caller, who hears of a new one through `onCommit`.
 */
import { clamp } from 'basics/numbers'
import { classNames } from 'basics/react'
import type { CSSProperties, KeyboardEvent } from 'react'
import { flushSync } from 'react-dom'
import { useTypedEntry } from 'renderer/inspector-kit'
import { snapToStep, startScrub } from '../../canvas/startScrub'
import { shortNumber } from '../../document'
import './scrub-tag.css'

interface ScrubTagProps {
  readonly value: number
  readonly min: number
  readonly max: number
  readonly step: number
  /** Pixels of a change by 1. */
  readonly pxPerUnit: () => number
  readonly axis: 'x' | 'y' | 'xy'
  /**
   * Not read here: like `pxPerUnit`, it reaches `startScrub` with the spread props.
   */
  readonly sign?: 1 | -1
  readonly label: string
  readonly ariaLabel?: string
  readonly format?: (value: number) => string
  readonly className?: string
  readonly style?: CSSProperties
  readonly disabled?: boolean
  readonly onPreview: (value: number) => void
  readonly onCancel: () => void
  readonly onCommit: (value: number) => void
}

const cursors = { x: 'ew-resize', y: 'ns-resize', xy: 'nwse-resize' }
const steps: Readonly<Record<string, number>> = { ArrowUp: 1, ArrowRight: 1, ArrowDown: -1, ArrowLeft: -1 }

/** A measure that can be dragged, stepped through or typed. */
export function ScrubTag(props: ScrubTagProps) {
  const { value, min, max, step, axis, label, disabled = false, onPreview, onCancel, onCommit } = props
  const { format = (shown) => `${shortNumber(shown)}×`, className, style, ariaLabel } = props
  // Clamping comes after snapping, so a snapped value cannot leave the range. At 8 with a maximum
  // of 8, a step up gives 8.1, is clamped to 8, equals the value and commits nothing.
  const commit = (next: number) => {
    const target = clamp(snapToStep(next, step), min, max)
    if (target !== value) onCommit(target)
  }
  const {
    entry: typed,
    type,
    drop,
    end,
  } = useTypedEntry(value, (text) => {
    // A measure that was only looked at keeps its digits.
    if (text === shortNumber(value)) return
    // Reads the number that the text begins with: "1,25" gives 1.25 and "3 wide" gives 3, while
    // "wide" gives NaN and changes nothing.
    const number = Number.parseFloat(text.replace(',', '.'))
    if (!Number.isNaN(number)) commit(number)
  })
  // The field starts with the same shortened text that the entry is compared with at its end,
  // which is how an untouched entry is recognised.
  const edit = () => type(shortNumber(value))
  const classes = (state: string) => classNames('style-tag', state, className)
  const name = label && <span className="style-tag-label">{label}</span>

  if (typed !== null) {
    return (
      <span className={classes('is-editing')} style={style}>
        {name}
        <input
          // biome-ignore lint/a11y/noAutofocus: the person has just asked to type here
          autoFocus
          aria-label={ariaLabel || label || 'Value'}
          value={typed}
          size={Math.max(3, typed.length)}
          onFocus={({ currentTarget }) => currentTarget.select()}
          onChange={({ target }) => type(target.value)}
          onPointerDown={(event) => event.stopPropagation()}
          onBlur={end}
          onKeyDown={(event) => {
            const finish = { Enter: end, Escape: drop }[event.key]
            if (!finish) return
            // The key ends here, or it would press what has the focus once the field is gone.
            event.preventDefault()
            event.stopPropagation()
            // Both views return a span in the same place, so React keeps this element and it can
            // take the focus once the field is gone.
            const tag = event.currentTarget.parentElement
            // Renders at once, because the span gets its `tabIndex` only in the view without the
            // field and could not be focused before.
            flushSync(finish)
            tag?.focus()
          }}
        />
      </span>
    )
  }

  const onKeyDown = (event: KeyboardEvent) => {
    const direction = steps[event.key]
    if (disabled || (!direction && event.key !== 'Enter')) return
    event.preventDefault()
    if (direction) commit(value + direction * step * (event.shiftKey ? 10 : 1))
    else edit()
  }
  return (
    <span
      className={classes('is-live')}
      style={{ cursor: cursors[axis], ...style }}
      role="slider"
      tabIndex={disabled ? undefined : 0}
      aria-label={ariaLabel || label}
      aria-valuenow={value}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-disabled={disabled || undefined}
      title="Drag to change, click to type"
      onKeyDown={onKeyDown}
      onPointerDown={(event) => {
        if (disabled) return
        // The callbacks and the axis follow the spread so that they win over it: `startScrub`
        // knows 'xy' as 'both'.
        startScrub(event, {
          ...props,
          axis: axis === 'xy' ? 'both' : axis,
          onPreview,
          onCommit,
          onCancel,
          onClick: edit,
        })
      }}
    >
      {name}
      {format(value)}
    </span>
  )
}
