import { type RefObject, useLayoutEffect, useState } from 'react'

/** Whether an element's content is wider than the element. */
export function useIsTruncated(element: RefObject<HTMLElement | null>, enabled = true): boolean {
  const [isTruncated, setTruncated] = useState(false)
  useLayoutEffect(() => {
    const measured = element.current
    if (!measured || !enabled) return
    // Its first report comes at once after the page's own layout; asked for here, each of many rows would cost a layout.
    const observer = new ResizeObserver(() => setTruncated(measured.scrollWidth > measured.clientWidth))
    observer.observe(measured)
    return () => observer.disconnect()
  }, [element, enabled])
  return enabled && isTruncated
}
