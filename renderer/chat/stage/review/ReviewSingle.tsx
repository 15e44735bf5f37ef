import { useDrawnElement } from 'basics/react'
import { useEffect, useLayoutEffect, useRef } from 'react'
import type { ReviewItem } from 'renderer/bridge'
import { ReviewNote } from './ReviewNote'
import { shownReviewImage } from './reviewItems'
import './ReviewSingle.css'
import { zoomOf, zoomSteps } from './reviewView'
import { useReviewView } from './useReviewView'

interface ReviewSingleProps {
  readonly item: ReviewItem
  /** Such as "Image 2 of 4". */
  readonly label: string
  readonly onClose: () => void
}

/** One reviewed picture, to be looked at closely. */
export function ReviewSingle({ item, label, onClose }: ReviewSingleProps) {
  const stage = useDrawnElement<HTMLDivElement>()
  const back = useRef<HTMLButtonElement>(null)
  const { view, isDragging, zoomBy, fit, handlers } = useReviewView(stage)
  const zoom = zoomOf(view)

  useEffect(() => back.current?.focus(), [])

  useLayoutEffect(() => {
    // A button that is disabled under the focus would leave the keyboard without a place, and Escape without effect.
    // Browsers take the focus from it at once, or only with the next frame.
    const { activeElement } = document
    if (activeElement === document.body || activeElement?.matches(':disabled')) stage.current.focus()
  }, [view.step])

  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields, and this is a picture
    <div
      ref={stage}
      className="review-single"
      role="group"
      aria-label={label}
      tabIndex={-1}
      data-zoomed={zoom > 1}
      data-dragging={isDragging}
      onKeyDown={(event) => {
        if (event.key !== 'Escape' || event.defaultPrevented) return
        event.preventDefault()
        onClose()
      }}
      {...handlers}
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
        <button type="button" className="quiet is-small" aria-label="Fit" onClick={fit}>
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
