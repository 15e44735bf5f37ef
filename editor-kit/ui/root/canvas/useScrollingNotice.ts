/*
 * Reports scrolling from a change of the camera's scroll percentage until 900 ms pass without
 * another. The start and end of a drag set the same state directly.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { useEffect, useRef, useState } from 'react'

const rest = 900

/** Whether the canvas is being scrolled, or was a moment ago. */
export function useScrollingNotice(engine: TrelvoEngine) {
  const [isScrolling, setScrolling] = useState(false)
  const timer = useRef(0)
  useEffect(() => {
    const stop = engine._camera.scrollPercentage.subscribe(() => {
      setScrolling(true)
      // Each change starts the wait anew: after changes at 0 and 500 ms, it ends at 1400.
      clearTimeout(timer.current)
      timer.current = window.setTimeout(() => setScrolling(false), rest)
    })
    return () => {
      stop()
      clearTimeout(timer.current)
    }
  }, [engine])
  return {
    isScrolling,
    onDragStart: () => setScrolling(true),
    onDragEnd: () => setScrolling(false),
  }
}
