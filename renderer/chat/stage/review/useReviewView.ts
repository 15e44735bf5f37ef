import { type PointerEvent, type RefObject, useEffect, useState } from 'react'
import { fittedView, type ReviewView, zoomed, zoomOf } from './reviewView'

/** How closely a picture is looked at, and what changes that on its stage: the wheel, a drag and a double click. */
export function useReviewView(stage: RefObject<HTMLElement>) {
  const [view, setView] = useState(fittedView)
  /** Where the pointer would be if the picture stood in the middle. */
  const [dragFrom, setDragFrom] = useState<Pick<ReviewView, 'x' | 'y'>>()
  const endDrag = () => setDragFrom(undefined)

  useEffect(() => {
    const element = stage.current
    const zoomByWheel = (event: WheelEvent) => {
      if (!event.ctrlKey && !event.metaKey) return
      event.preventDefault()
      if (event.deltaY !== 0) setView((view) => zoomed(view, event.deltaY < 0 ? 1 : -1))
    }
    // React listens passively, which would leave the zoom to the window.
    element.addEventListener('wheel', zoomByWheel, { passive: false })
    return () => element.removeEventListener('wheel', zoomByWheel)
  }, [stage])

  return {
    view,
    isDragging: !!dragFrom,
    zoomBy: (steps: number) => setView((view) => zoomed(view, steps)),
    fit: () => setView(fittedView),
    handlers: {
      onPointerDown(event: PointerEvent<HTMLElement>) {
        if (zoomOf(view) === 1 || event.button !== 0 || isOnButton(event)) return
        event.currentTarget.setPointerCapture(event.pointerId)
        setDragFrom({ x: event.clientX - view.x, y: event.clientY - view.y })
      },
      onPointerMove({ clientX, clientY }: PointerEvent) {
        if (dragFrom) setView((view) => ({ ...view, x: clientX - dragFrom.x, y: clientY - dragFrom.y }))
      },
      onPointerUp: endDrag,
      onPointerCancel: endDrag,
      onDoubleClick(event: { readonly target: EventTarget }) {
        if (!isOnButton(event)) setView((view) => (zoomOf(view) > 1 ? fittedView : zoomed(view, 1)))
      },
    },
  }
}

const isOnButton = ({ target }: { readonly target: EventTarget }): boolean =>
  target instanceof Element && !!target.closest('button')
