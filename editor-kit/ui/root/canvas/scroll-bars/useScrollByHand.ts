/*
 * Turns pointer positions on a scroll bar into scrolling of the camera. A press on the track and a
 * drag of the handle both become a distance in track pixels, which `moveBy` converts to the
 * scene's measure with the state of that moment.
 */
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type PointerEvent, useRef, useState } from 'react'
import type { ScrollBarState } from './scrollBarState'

export interface DragListeners {
  readonly onDragStart: () => void
  readonly onDragEnd: () => void
}

/** Scrolls the canvas as the handle is dragged, and brings the handle to where its track is pressed. */
export function useScrollByHand(
  axis: 'x' | 'y',
  rectangle: DOMRect,
  stateNow: () => ScrollBarState,
  { onDragStart, onDragEnd }: DragListeners,
) {
  const { _camera: camera } = useEngineFacade().engine
  const [isDragging, setDragging] = useState(false)
  /** Where the pointer was last. It may move again before that is drawn. */
  const last = useRef(0)
  const isHorizontal = axis === 'x'
  const pointer = ({ clientX, clientY }: PointerEvent) => (isHorizontal ? clientX : clientY)
  const [start, end] = isHorizontal ? [rectangle.left, rectangle.right] : [rectangle.top, rectangle.bottom]
  const moveBy = (pixels: number) => {
    // A scene of 2000 pixels on a track of 400 has a coefficient of 5, so 10 pixels of the track
    // scroll by 50.
    const distance = pixels * stateNow().scrollCoefficient
    camera.scroll(isHorizontal ? { x: distance, y: 0 } : { x: 0, y: distance })
  }

  const drag = (event: PointerEvent<HTMLElement>) => {
    if (!isDragging) return
    const at = pointer(event)
    const { offset, room } = stateNow()
    // Beyond an end only the rest of the way is scrolled, however far the pointer is: at an offset
    // of 100 with a room of 300, that is -100 or 200.
    if (at < start) moveBy(-offset)
    else if (at > end) moveBy(room - offset)
    else moveBy(at - last.current)
    last.current = at
  }
  const release = () => {
    // Once the end of a drag is rendered, the lost capture that follows a pointer up finds nothing
    // left to do.
    if (!isDragging) return
    setDragging(false)
    onDragEnd()
  }
  return {
    isDragging,
    /** The handle's near edge comes to the pointer. */
    jump(event: PointerEvent<HTMLElement>) {
      // A press on the handle bubbles up to the track, too, and belongs to the drag.
      if (event.target !== event.currentTarget) return
      const { offset, size } = stateNow()
      const distance = pointer(event) - start - offset
      // For a handle of 40 pixels at offset 100, a press at 200 moves it by 60, so its far edge
      // arrives there; a press at 30 moves it by -70.
      moveBy(distance > 0 ? distance - size : distance)
    },
    handle: {
      onPointerDown(event: PointerEvent<HTMLElement>) {
        if (event.button !== 0) return
        event.currentTarget.setPointerCapture(event.pointerId)
        last.current = pointer(event)
        setDragging(true)
        onDragStart()
      },
      onPointerMove: drag,
      onPointerUp: release,
      onPointerCancel: release,
      onLostPointerCapture: release,
    },
  }
}
