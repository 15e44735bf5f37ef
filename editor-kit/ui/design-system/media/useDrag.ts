import type { PointerEvent } from 'react'
import { useRef, useState } from 'react'

interface Drag<Start> {
  /** What the gesture begins with. */
  readonly begin: (event: PointerEvent) => Start
  /** Gets how far the pointer has gone since then. */
  readonly move: (start: Start, travel: number, event: PointerEvent) => void
  readonly end?: (event: PointerEvent) => void
}

/** Follows the pointer along a line from a press on an element until it is let go. */
export function useDrag<Start>({ begin, move, end }: Drag<Start>) {
  const drag = useRef<{ readonly start: Start; readonly x: number }>(undefined)
  const [isDragging, setDragging] = useState(false)
  const finish = (event: PointerEvent) => {
    if (!drag.current) return
    drag.current = undefined
    setDragging(false)
    end?.(event)
  }
  return {
    isDragging,
    handlers: {
      onPointerDown(event: PointerEvent<HTMLElement>) {
        if (event.button !== 0) return
        event.stopPropagation()
        event.currentTarget.setPointerCapture(event.pointerId)
        drag.current = { start: begin(event), x: event.clientX }
        setDragging(true)
      },
      onPointerMove(event: PointerEvent<HTMLElement>) {
        if (drag.current) move(drag.current.start, event.clientX - drag.current.x, event)
      },
      onPointerUp: finish,
      onPointerCancel: finish,
      onLostPointerCapture: finish,
    },
  }
}
