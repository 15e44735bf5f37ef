import { type RefObject, useEffect, useState } from 'react'

/** Milliseconds. What only flies past as one scrolls isn't looked at. */
const glance = 100

/** Whether an element has ever stayed in sight, or within 256 pixels of it. */
export function useComesNear(element: RefObject<Element | null>): boolean {
  const [isNear, setNear] = useState(false)
  useEffect(() => {
    if (isNear || !element.current) return
    const margin = '256px 0px'
    // The list scrolls inside a panel, whose edges have to be widened too.
    const setting: IntersectionObserverInit & { scrollMargin: string } = { rootMargin: margin, scrollMargin: margin }
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new IntersectionObserver((entries) => {
      clearTimeout(timer)
      if (entries.at(-1)?.isIntersecting) timer = setTimeout(setNear, glance, true)
    }, setting)
    observer.observe(element.current)
    return () => {
      clearTimeout(timer)
      observer.disconnect()
    }
  }, [isNear, element])
  return isNear
}
