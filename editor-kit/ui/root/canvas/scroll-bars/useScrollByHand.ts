import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type PointerEvent, useState } from 'react'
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
  /** Where the pointer was last. */
  const [dragged, setDragged] = useState<number | null>(null)
  const isHorizontal = axis === 'x'
  const pointer = ({ clientX, clientY }: PointerEvent) => (isHorizontal ? clientX : clientY)
  const [start, end] = isHorizontal ? [rectangle.left, rectangle.right] : [rectangle.top, rectangle.bottom]
  const moveBy = (pixels: number) => {
    const distance = pixels * stateNow().scrollCoefficient
    camera.scroll(isHorizontal ? { x: distance, y: 0 } : { x: 0, y: distance })
  }

  const drag = (event: PointerEvent<HTMLElement>) => {
    if (dragged === null) return
    const at = pointer(event)
    const { offset, room } = stateNow()
    if (at < start) moveBy(-offset)
    else if (at > end) moveBy(room - offset)
    else moveBy(at - dragged)
    setDragged(at)
  }
  const release = () => {
    if (dragged === null) return
    setDragged(null)
    onDragEnd()
  }
  return {
    isDragging: dragged !== null,
    /** The handle's near edge comes to the pointer. */
    jump(event: PointerEvent<HTMLElement>) {
      if (event.target !== event.currentTarget) return
      const { offset, size } = stateNow()
      const distance = pointer(event) - start - offset
      moveBy(distance > 0 ? distance - size : distance)
    },
    handle: {
      onPointerDown(event: PointerEvent<HTMLElement>) {
        if (event.button !== 0) return
        event.currentTarget.setPointerCapture(event.pointerId)
        setDragged(pointer(event))
        onDragStart()
      },
      onPointerMove: drag,
      onPointerUp: release,
      onPointerCancel: release,
      onLostPointerCapture: release,
    },
  }
}
