/*
 * Draws one stop as a button and tells its parent what a person does with it; it changes nothing
 * itself. A pointer reports on its way down through `onPress`, while a click without a pointer, as
 * from Enter or Space, goes to `onActivate`. The handle's colour is made opaque, so that a
 * see-through stop can still be seen.
 */
import { classNames } from 'basics/react'
import { type RankedStop, rgbaToCss } from 'editor-kit/ui/design-rules'
import { type PointerEvent, useRef } from 'react'
import { isFocusInside, useKeyboardShortcuts } from '../../keyboard'
import styles from './GradientControls.module.css'

interface GradientStopHandleProps {
  readonly stop: RankedStop
  readonly left: string
  readonly isActive: boolean
  readonly isDragged: boolean
  readonly isDisabled: boolean
  readonly 'aria-label': string
  readonly onPress: (press: PointerEvent) => void
  readonly onActivate: () => void
  /**
   * Gets a signed share of the bar, not the new position: two presses to the right take 0.5 to
   * 0.5625 and then 0.625.
   */
  readonly onMove: (by: number) => void
  /**
   * Asks for the active stop to go, which may be another than this one.
   */
  readonly onDelete: () => void
  readonly onBlur: () => void
}

/** How far an arrow key moves a stop. */
const nudge = 1 / 16

export function GradientStopHandle({
  stop: { id, color },
  left,
  isActive,
  isDragged,
  isDisabled,
  onPress,
  onActivate,
  onMove,
  onDelete,
  ...button
}: GradientStopHandleProps) {
  const handle = useRef<HTMLButtonElement>(null)
  // Each handle registers the same keys, so the focus has to decide which of them answers.
  const when = () => isFocusInside(handle)
  useKeyboardShortcuts([
    { keys: 'ArrowLeft', description: 'Move the color stop to the left', when, run: () => onMove(-nudge) },
    { keys: 'ArrowRight', description: 'Move the color stop to the right', when, run: () => onMove(nudge) },
    // Taken also where no stop can go, or the design's selected element would.
    { keys: 'Delete', description: 'Delete the active color stop', when, run: onDelete },
    { keys: 'Backspace', description: 'Delete the active color stop', when, run: onDelete },
  ])

  return (
    <button
      {...button}
      ref={handle}
      type="button"
      name={`color-stop-${id}`}
      disabled={isDisabled}
      className={classNames(styles.handle, isActive && styles.active, isDragged && styles.grabbing)}
      style={{ left, backgroundColor: rgbaToCss({ ...color, a: 1 }) }}
      onPointerDown={onPress}
      onClick={({ detail }) => {
        // A pointer's press has already made it active.
        if (detail === 0) onActivate()
      }}
    />
  )
}
