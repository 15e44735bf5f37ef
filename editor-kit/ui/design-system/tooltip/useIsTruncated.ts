import { type RefObject, useLayoutEffect, useState } from 'react'

/** Whether an element's content is wider than the element. */
export function useIsTruncated(element: RefObject<HTMLElement | null>, enabled = true): boolean {
  const [isTruncated, setTruncated] = useState(false)
  useLayoutEffect(() => {
    const measured = element.current
    if (!measured || !enabled) return
    const measure = () => setTruncated(measured.scrollWidth > measured.clientWidth)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(measured)
    return () => observer.disconnect()
  }, [element, enabled])
  return enabled && isTruncated
}
