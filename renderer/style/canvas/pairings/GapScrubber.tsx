/*
 * Draws the space between two elements at its true height and, where it may be changed, makes it a
 * vertical slider. Dragging reports previews on the way and commits at the end, while an arrow key
 * commits at once. The value is held by the parent: this component keeps only whether a drag is
 * going on.
 */
import { clamp } from 'basics/numbers'
import { type KeyboardEvent, useState } from 'react'
import { gapLabel } from '../../document'
import { snapToStep, startScrub } from '../startScrub'
import { unitCalc } from '../texts/detailCss'

/**
 * Upper limit for both dragging and keys, in multiples of the body text.
 */
const largest = 12
const step = 0.1

interface GapScrubberProps {
  /** Times the body text. */
  readonly value: number
  readonly above: string
  readonly below: string
  /** Pixels of the body text. */
  readonly unit: number
  readonly onPreview?: (value: number | null) => void
  /** Without it the space can't be changed. */
  readonly onCommit?: (value: number) => void
}

/** The space between two elements, to be dragged or stepped through. */
export function GapScrubber({ value, above, below, unit, onPreview, onCommit }: GapScrubberProps) {
  const [isDragging, setDragging] = useState(false)
  const style = { height: unitCalc(value) }
  if (!onCommit) return <div className="sc-gap" style={style} aria-hidden="true" />
  const label = `Space between ${above} and ${below}`

  const stepBy = (event: KeyboardEvent) => {
    const direction = { ArrowUp: 1, ArrowDown: -1 }[event.key]
    if (!direction) return
    event.preventDefault()
    event.stopPropagation()
    // From 1.2, Shift and ArrowUp give 2.2; from 11.5 they give 12.5, which is clamped to 12. Sums
    // such as 0.2 + 0.1 = 0.30000000000000004 are the reason to snap before comparing.
    const moved = value + direction * step * (event.shiftKey ? 10 : 1)
    const next = clamp(snapToStep(moved, step), 0, largest)
    // At either end of the range the key changes nothing, so nothing is committed.
    if (next !== value) onCommit(next)
  }
  // Shared by commit and cancel: null tells the parent to drop the preview and show its own value
  // again.
  const end = () => {
    setDragging(false)
    onPreview?.(null)
  }
  return (
    <div
      className={`sc-gap is-live${isDragging ? ' is-dragging' : ''}`}
      style={style}
      role="slider"
      tabIndex={0}
      aria-orientation="vertical"
      aria-valuenow={value}
      aria-valuemin={0}
      aria-valuemax={largest}
      aria-valuetext={`${gapLabel(value)} body`}
      aria-label={label}
      title={`${label}, as a multiple of the body size. Drag or use the arrow keys to change it.`}
      onClick={(event) => event.stopPropagation()}
      onKeyDown={stepBy}
      onPointerDown={(event) =>
        startScrub(event, {
          value,
          // One unit of the value is as many pixels as the body text has, so the edge keeps up
          // with the pointer.
          pxPerUnit: () => unit,
          axis: 'y',
          step,
          min: 0,
          max: largest,
          onPreview: (next) => {
            setDragging(true)
            onPreview?.(next)
          },
          onCommit: (next) => {
            // The new value goes out before the preview is withdrawn, so that the parent has it
            // when it falls back to its own.
            onCommit(next)
            end()
          },
          onCancel: end,
        })
      }
    >
      <span className="sc-gap-line" />
      <span className="sc-gap-tag">{gapLabel(value)} body</span>
    </div>
  )
}
