import { useStableCallback } from 'basics/react'
import { useLayoutEffect, useState } from 'react'

/** The place of an element on the page, measured whenever its size changes. */
export function useBoundingRect(
  element: Element | null | undefined,
  onChange?: (rectangle: DOMRect) => void,
): DOMRect | undefined {
  const [rectangle, setRectangle] = useState(() => element?.getBoundingClientRect())
  const tell = useStableCallback(onChange)
  useLayoutEffect(() => {
    if (!element) return
    const timers = new Set<ReturnType<typeof setTimeout>>()
    const observer = new ResizeObserver(() => {
      // Not within the report, since whoever follows may change sizes again.
      const timer = setTimeout(() => {
        timers.delete(timer)
        const measured = element.getBoundingClientRect()
        setRectangle(measured)
        tell?.(measured)
      })
      timers.add(timer)
    })
    observer.observe(element)
    return () => {
      observer.disconnect()
      for (const timer of timers) clearTimeout(timer)
    }
  }, [element, tell])
  return rectangle
}
