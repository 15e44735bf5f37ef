import { clamp } from 'basics/numbers'
import type { PointerEvent as ReactPointerEvent } from 'react'

interface ScrubOptions {
  readonly value: number
  /** Pixels of a change by 1. */
  readonly pxPerUnit: () => number
  readonly axis: 'x' | 'y' | 'both'
  /** -1 where moving on makes the value smaller. */
  readonly sign?: 1 | -1
  readonly step: number
  readonly min: number
  readonly max: number
  readonly onPreview: (value: number) => void
  readonly onCommit: (value: number) => void
  readonly onCancel?: () => void
  /** The pointer was pressed and released in place. */
  readonly onClick?: () => void
}

/** Pointers tremble: a drag begins this far from where it was pressed. */
const threshold = 3

export const snapToStep = (value: number, step: number): number => Number((Math.round(value / step) * step).toFixed(3))

/** Changes a number by dragging over what shows it. Call it when the pointer is pressed. */
export function startScrub(event: ReactPointerEvent<HTMLElement>, options: ScrubOptions): void {
  if (event.button !== 0) return
  event.preventDefault()
  event.stopPropagation()
  const { value: start, pxPerUnit, axis, sign = 1, step, min, max } = options
  const { clientX, clientY, pointerId, currentTarget: element } = event
  let value = start
  let hasMoved = false
  try {
    element.setPointerCapture(pointerId)
  } catch {
    // The pointer is gone already; its release comes all the same.
  }

  const move = (moved: PointerEvent) => {
    if (!moved.buttons || !element.isConnected) return
    const [x, y] = [moved.clientX - clientX, moved.clientY - clientY]
    const delta = axis === 'x' ? x : axis === 'y' ? y : (x + y) / 2
    if (!hasMoved && Math.abs(delta) < threshold) return
    hasMoved = true
    value = clamp(snapToStep(start + (sign * delta) / (pxPerUnit() || 1), step), min, max)
    options.onPreview(value)
  }
  const end = ({ type }: Event) => {
    element.removeEventListener('pointermove', move)
    for (const name of endings) element.removeEventListener(name, end)
    if (!element.isConnected) return
    if (type !== 'pointerup') options.onCancel?.()
    else if (!hasMoved) options.onClick?.()
    else if (value === start) options.onCancel?.()
    else options.onCommit(value)
  }
  element.addEventListener('pointermove', move)
  for (const name of endings) element.addEventListener(name, end)
}

const endings = ['pointerup', 'pointercancel', 'lostpointercapture'] as const
