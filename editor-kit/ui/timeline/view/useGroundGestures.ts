/*
 * Turns pointer events on the timeline's content into panning or a marquee selection. A press
 * records the kind of gesture, its starting point and the scroll position in a ref; moves are
 * measured against that record, and release, leaving or cancelling clears it. Only the marquee is
 * React state, since it alone has to be drawn. The selection is kept in the engine and is brought
 * up to date during the drag, not at its end.
 */
import type { Box, Point } from 'basics/geometry'
import type { TrelvoEngine } from 'editor-kit/engine'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { type PointerEvent, useRef, useState } from 'react'
import { clipElements, clipIdOf } from './clipElements'

interface Gesture {
  readonly kind: 'pan' | 'marquee'
  /** Of the pointer: on the screen for panning, in the content for a marquee. */
  readonly from: Point
  readonly scroll: Point
  /**
   * Once true it stays so, and tells a drag from a click at release.
   */
  hasMoved: boolean
}

/** Pixels that a press may tremble. */
const threshold = 5

/** What a press beside the clips does: it selects those that it is drawn over, and with the middle button it moves the view. */
export function useGroundGestures(scrollContainer: HTMLElement | null) {
  const engine = useEditorEngine()
  const gesture = useRef<Gesture>(undefined)
  const [marquee, setMarquee] = useState<Box>()

  // The rectangle of the content moves as it is scrolled, so a point keeps its coordinates even if
  // the view scrolls during the gesture.
  const inContent = ({ currentTarget, clientX, clientY }: PointerEvent): Point => {
    const { left, top } = currentTarget.getBoundingClientRect()
    return { x: clientX - left, y: clientY - top }
  }
  const end = ({ currentTarget }: PointerEvent<HTMLElement>) => {
    gesture.current = undefined
    currentTarget.style.cursor = ''
    setMarquee(undefined)
  }
  const handlers = {
    onPointerDown(event: PointerEvent<HTMLElement>) {
      // Comes before the test for the ground, because pulling a clip can widen the content too.
      if (scrollContainer && event.button === 0) keepWithoutScrollBar(scrollContainer)
      const isOnGround = event.target instanceof Element && !event.target.closest(taken)
      if (!scrollContainer || (event.button !== 1 && !(event.button === 0 && isOnGround))) return
      if (event.button === 1) event.preventDefault()
      gesture.current = {
        kind: event.button === 1 ? 'pan' : 'marquee',
        from: event.button === 1 ? { x: event.clientX, y: event.clientY } : inContent(event),
        scroll: { x: scrollContainer.scrollLeft, y: scrollContainer.scrollTop },
        hasMoved: false,
      }
    },
    onPointerMove(event: PointerEvent<HTMLElement>) {
      const { current } = gesture
      // A finger scrolls.
      if (!current || !scrollContainer || event.pointerType === 'touch') return
      const { from, scroll } = current
      if (current.kind === 'pan') {
        current.hasMoved = true
        event.currentTarget.style.cursor = 'grabbing'
        // Counted from the press, not from the last move, so no rounding adds up: pressed at 500
        // with scroll 300, a pointer at 450 scrolls to 350.
        scrollContainer.scrollTo({ left: scroll.x + from.x - event.clientX, top: scroll.y + from.y - event.clientY })
        return
      }
      const to = inContent(event)
      const [width, height] = [Math.abs(to.x - from.x), Math.abs(to.y - from.y)]
      // A shift of 5 pixels is still a click and 6 begin a marquee, which then also follows the
      // pointer back to less than that.
      current.hasMoved ||= width > threshold || height > threshold
      if (!current.hasMoved) return
      const rectangle = { x: Math.min(from.x, to.x), y: Math.min(from.y, to.y), width, height }
      setMarquee(rectangle)
      selectWithin(engine, event.currentTarget, rectangle)
    },
    onPointerUp(event: PointerEvent<HTMLElement>) {
      const { current } = gesture
      // A click on the ground clears the selection. So does lifting a finger, whose moves are
      // never recorded, whereas a cancelled touch leaves the selection as it is.
      if (current && !current.hasMoved)
        for (const id of engine.block.findAllSelected()) engine.block.setSelected(id, false)
      end(event)
    },
    onPointerLeave: end,
    onPointerCancel: end,
  }
  return { marquee, handlers }
}

/** What is pulled beyond the view brings no scroll bar, which would move everything, before it is let go. */
function keepWithoutScrollBar(scroller: HTMLElement): void {
  // Content that is already wider than the view has its scroll range, and hiding the overflow
  // would only get in the way.
  if (scroller.scrollWidth > scroller.clientWidth) return
  scroller.style.overflowX = 'hidden'
  const released = new AbortController()
  const release = () => {
    scroller.style.overflowX = ''
    released.abort()
  }
  // The controller itself serves as the options object, as it has a signal property. Whichever
  // event comes first thus removes all three listeners.
  for (const type of ['pointerup', 'pointercancel', 'blur']) window.addEventListener(type, release, released)
}

/** What answers a press itself. */
const taken = '[id^="clip-"], button, [role="slider"], [data-cy="timelineRuler"]'

/**
 * Makes the selection equal to the clips that the rectangle overlaps; sharing just an edge is not
 * enough. Both sides are compared relative to the content's corner.
 */
function selectWithin({ block }: TrelvoEngine, content: Element, { x, y, width, height }: Box): void {
  const origin = content.getBoundingClientRect()
  const isTouched = (clip: Element) => {
    const { left, right, top, bottom } = clip.getBoundingClientRect()
    return (
      left - origin.left < x + width &&
      right - origin.left > x &&
      top - origin.top < y + height &&
      bottom - origin.top > y
    )
  }
  const touched = new Set([...content.querySelectorAll(clipElements)].filter(isTouched).map(clipIdOf))
  // Only differences are written, since this runs with each move. Blocks that were selected before
  // and are not touched lose their selection.
  for (const id of block.findAllSelected()) if (!touched.has(id)) block.setSelected(id, false)
  for (const id of touched) if (block.isValid(id) && !block.isSelected(id)) block.setSelected(id, true)
}
