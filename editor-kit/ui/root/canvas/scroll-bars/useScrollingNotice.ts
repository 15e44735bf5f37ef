import type { TrelvoEngine } from 'editor-kit/engine'
import { useEffect, useRef, useState } from 'react'

const rest = 900
/** For so long the view may move on after its room has changed. */
const settling = 1000

/** Whether the canvas is being scrolled, or was a moment ago. A panel that opens moves the view, too, which is no scrolling. */
export function useScrollingNotice(engine: TrelvoEngine) {
  const [isScrolling, setScrolling] = useState(false)
  const timer = useRef(0)
  useEffect(() => {
    const readRoom = () => {
      const { width, height } = engine._camera.settings.value()
      return [width, height, ...Object.values(engine.editor.getSafeAreaInsets())].join()
    }
    let room = readRoom()
    let resizedAt = 0
    const stop = engine._camera.scrollPercentage.subscribe(() => {
      const now = performance.now()
      if (room !== readRoom()) resizedAt = now
      room = readRoom()
      if (now - resizedAt < settling) return
      setScrolling(true)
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
