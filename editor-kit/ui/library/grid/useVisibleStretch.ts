import { type RefObject, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'

interface VisibleStretch {
  readonly top: number
  readonly bottom: number
}

/** Cards come and go by so many parts of a screen, of which one is kept in hand on both sides. */
const parts = 4

/** What is in sight with some around it: less than two screens. */
function stretchAround({ scrollTop, clientHeight }: HTMLElement): VisibleStretch {
  const step = clientHeight / parts
  const begin = step > 0 ? Math.floor(scrollTop / step) * step : 0
  return { top: begin - step, bottom: begin + clientHeight + 2 * step }
}

const nothing: VisibleStretch = { top: 0, bottom: 0 }

/** What of a long content should be there. */
export function useVisibleStretch(scroller: RefObject<HTMLElement | null>): VisibleStretch {
  const [stretch, setStretch] = useState(nothing)
  useLayoutEffect(() => {
    const element = scroller.current
    if (!element) return
    let shown = nothing
    let frame = 0
    const show = (next: VisibleStretch) => {
      if (shown.top === next.top && shown.bottom === next.bottom) return
      shown = next
      setStretch(next)
    }
    const update = () => show(stretchAround(element))
    // In the same frame, or the ground would show for a moment.
    const follow = () =>
      flushSync(() => {
        cancelAnimationFrame(frame)
        const { scrollTop: top, clientHeight } = element
        const bottom = top + clientHeight
        const hasJumped = bottom < shown.top || top > shown.bottom
        if (!hasJumped) return update()
        // All of it is new: what is in sight comes first, the rest with the frame after this one.
        show({ top, bottom })
        frame = requestAnimationFrame(() => {
          frame = requestAnimationFrame(update)
        })
      })
    update()
    const sizes = new ResizeObserver(update)
    sizes.observe(element)
    element.addEventListener('scroll', follow, { passive: true })
    return () => {
      cancelAnimationFrame(frame)
      sizes.disconnect()
      element.removeEventListener('scroll', follow)
    }
  }, [scroller])
  return stretch
}
