/*
 * Keeps a list scrolling while the pointer is held near its top or bottom edge, even when the
 * pointer rests. The drag passes each new height to dragAt, and a frame loop goes on at that speed
 * until stop is called or the component unmounts.
 */
import { clamp } from 'basics/numbers'
import { useStableCallback } from 'basics/react'
import { useEffect, useState } from 'react'
import { createEdgeScroller, edgeScrollSpeed } from './edgeScrolling'

/** Scrolls the list while something is dragged near its edges, as far as its rows reach. */
export function useEdgeScrolling(list: HTMLElement | null, rows: HTMLElement | null, onScroll: () => void) {
  const scrollBy = useStableCallback((distance: number) => {
    if (!list || !rows) return
    // The space above the rows is counted again below them: 8 above, 640 of rows and 300 in view
    // give 356.
    const lowest = 2 * rows.offsetTop + rows.offsetHeight - list.clientHeight
    list.scrollTop = clamp(list.scrollTop + distance, 0, lowest)
    // Told after the scroll, so that the caller measures the new position.
    onScroll()
  })
  const [scroll] = useState(() => createEdgeScroller(scrollBy))
  useEffect(() => () => scroll(0), [scroll])
  return {
    dragAt: (y: number) => list && scroll(edgeScrollSpeed(y, list.getBoundingClientRect())),
    stop: () => scroll(0),
  }
}
