import { type RefObject, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'

/** Cards come and go by so many parts of a screen, of which one is kept in hand on both sides. */
const parts = 4

export interface VisibleStretch {
  readonly top: number
  readonly bottom: number
}

/** What of a long content is near the part in sight: less than two screens of it. */
export function useVisibleStretch(scroller: RefObject<HTMLElement | null>): VisibleStretch {
  const [stretch, setStretch] = useState<VisibleStretch>({ top: 0, bottom: 0 })
  useLayoutEffect(() => {
    const element = scroller.current
    if (!element) return
    const update = () =>
      setStretch((current) => {
        const height = element.clientHeight
        const step = height / parts
        const begin = step > 0 ? Math.floor(element.scrollTop / step) * step : 0
        const next = { top: begin - step, bottom: begin + height + 2 * step }
        return current.top === next.top && current.bottom === next.bottom ? current : next
      })
    // In the same frame, or the ground would show for a moment.
    const follow = () => flushSync(update)
    update()
    const sizes = new ResizeObserver(update)
    sizes.observe(element)
    element.addEventListener('scroll', follow, { passive: true })
    return () => {
      sizes.disconnect()
      element.removeEventListener('scroll', follow)
    }
  }, [scroller])
  return stretch
}
