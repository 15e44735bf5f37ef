import { type PointerEvent, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { ReviewItem } from 'renderer/bridge'
import { ReviewNote } from './ReviewNote'
import { shownReviewImage } from './reviewItems'
import './ReviewSingle.css'
import { fittedView, type ReviewView, zoomed, zoomOf, zoomSteps } from './reviewView'

interface ReviewSingleProps {
  readonly item: ReviewItem
  /** Such as "Image 2 of 4". */
  readonly label: string
  readonly onClose: () => void
}

/** One reviewed picture, to be looked at closely. */
export function ReviewSingle({ item, label, onClose }: ReviewSingleProps) {
  const stage = useRef<HTMLDivElement>(null)
  const back = useRef<HTMLButtonElement>(null)
  const [view, setView] = useState(fittedView)
  /** Where the pointer would be if the picture stood in the middle. */
  const [dragFrom, setDragFrom] = useState<Pick<ReviewView, 'x' | 'y'>>()
  const zoomBy = (steps: number) => setView((view) => zoomed(view, steps))
  const zoom = zoomOf(view)

  useEffect(() => back.current?.focus(), [])

  useLayoutEffect(() => {
    // A button that is disabled under the focus would leave the keyboard without a place, and Escape without effect.
    // Browsers take the focus from it at once, or only with the next frame.
    const { activeElement } = document
    if (activeElement === document.body || activeElement?.matches(':disabled')) stage.current!.focus()
  }, [view.step])

  useEffect(() => {
    const element = stage.current!
    const zoomByWheel = (event: WheelEvent) => {
      if (!event.ctrlKey && !event.metaKey) return
      event.preventDefault()
      if (event.deltaY !== 0) setView((view) => zoomed(view, event.deltaY < 0 ? 1 : -1))
    }
    // React listens passively, which would leave the zoom to the window.
    element.addEventListener('wheel', zoomByWheel, { passive: false })
    return () => element.removeEventListener('wheel', zoomByWheel)
  }, [])

  const startDrag = (event: PointerEvent<HTMLElement>) => {
    if (zoom === 1 || event.button !== 0 || isOnButton(event)) return
    event.currentTarget.setPointerCapture(event.pointerId)
    setDragFrom({ x: event.clientX - view.x, y: event.clientY - view.y })
  }
  const endDrag = () => setDragFrom(undefined)

  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields, and this is a picture
    <div
      ref={stage}
      className="review-single"
      role="group"
      aria-label={label}
      tabIndex={-1}
      data-zoomed={zoom > 1}
      data-dragging={!!dragFrom}
      onKeyDown={(event) => {
        if (event.key !== 'Escape' || event.defaultPrevented) return
        event.preventDefault()
        onClose()
      }}
      onPointerDown={startDrag}
      onPointerMove={({ clientX, clientY }) => {
        if (dragFrom) setView((view) => ({ ...view, x: clientX - dragFrom.x, y: clientY - dragFrom.y }))
      }}
      onPointerUp={endDrag}
      onPointerCancel={endDrag}
      onDoubleClick={(event) => {
        if (!isOnButton(event)) setView((view) => (zoomOf(view) > 1 ? fittedView : zoomed(view, 1)))
      }}
    >
      <div className="review-picture" style={{ transform: `translate(${view.x}px, ${view.y}px) scale(${zoom})` }}>
        <img src={shownReviewImage(item)?.url} alt="" draggable={false} />
        {item.regenerating && <span className="generation-shimmer review-shimmer" />}
      </div>
      {item.failed && <ReviewNote />}
      <div className="review-zoom">
        <button type="button" className="quiet is-small" ref={back} aria-label="Back to all images" onClick={onClose}>
          Back
        </button>
        <button
          type="button"
          className="quiet is-small"
          aria-label="Zoom out"
          disabled={zoom === 1}
          onClick={() => zoomBy(-1)}
        >
          −
        </button>
        <button type="button" className="quiet is-small" aria-label="Fit" onClick={() => setView(fittedView)}>
          Fit
        </button>
        <button
          type="button"
          className="quiet is-small"
          aria-label="Zoom in"
          disabled={zoom === zoomSteps.at(-1)}
          onClick={() => zoomBy(1)}
        >
          +
        </button>
      </div>
    </div>
  )
}

const isOnButton = ({ target }: { readonly target: EventTarget }): boolean =>
  target instanceof Element && !!target.closest('button')
