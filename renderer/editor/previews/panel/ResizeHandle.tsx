/*
 * Turns pointer drags and arrow keys on the panel's edge into widths. A drag reports each move
 * through onResize and its last width once through onCommit; a key commits at once. The current
 * width belongs to the parent, while the running drag is held in a ref.
 */
import { type PointerEvent, useRef } from 'react'
import { useKeysOnCanvas } from '../../canvas/hand/useKeysOnCanvas'
import { clampPreviewWidth, previewPanelWidths } from './previewPanelWidths'

interface Properties {
  readonly width: number
  onResize(width: number): void
  /** The person has let go, or used the keys. */
  onCommit(width: number): void
}

/**
 * The handle is on the left edge, so going left makes the panel wider.
 */
const keySteps: Readonly<Record<string, number>> = { ArrowLeft: 24, ArrowRight: -24 }

/** The panel's left edge. */
export function ResizeHandle({ width, onResize, onCommit }: Properties) {
  const handle = useRef<HTMLDivElement>(null)
  useKeysOnCanvas(handle, ({ key }) => {
    const step = keySteps[key]
    if (step) onCommit(clampPreviewWidth(width + step))
    return !!step
  })
  // The starting point and width stay fixed during a drag; target is the latest clamped width.
  const drag = useRef<{ readonly x: number; readonly width: number; target: number } | null>(null)
  const press = ({ currentTarget, pointerId, clientX }: PointerEvent<HTMLElement>) => {
    drag.current = { x: clientX, width, target: width }
    currentTarget.setPointerCapture(pointerId)
  }
  const move = ({ clientX }: PointerEvent) => {
    if (!drag.current) return
    // Measured from the start and not from the last move, so going past a limit adds up no error.
    // From width 400, moving from x 100 to 70 gives 430.
    drag.current.target = clampPreviewWidth(drag.current.width + drag.current.x - clientX)
    onResize(drag.current.target)
  }
  // A drag can also end without a release: the system takes the pointer away.
  const end = () => {
    // Several of the end events can follow one another for the same drag. The first commits and
    // clears the ref, so the later ones do nothing.
    if (drag.current) onCommit(drag.current.target)
    drag.current = null
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a rule can't be moved
    <div
      ref={handle}
      className="wvq-handle"
      role="separator"
      tabIndex={0}
      aria-orientation="vertical"
      aria-label="Resize preview"
      aria-valuenow={width}
      aria-valuemin={previewPanelWidths.min}
      aria-valuemax={previewPanelWidths.max}
      onPointerDown={press}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
      onLostPointerCapture={end}
    />
  )
}
