import { type RefObject, useEffect, useState } from 'react'

/** Whether an element has ever been in sight, or within 256 pixels of it. */
export function useComesNear(element: RefObject<Element | null>): boolean {
  const [isNear, setNear] = useState(false)
  useEffect(() => {
    if (isNear || !element.current) return
    const margin = '256px 0px'
    // The list scrolls inside a panel, whose edges have to be widened too.
    const setting: IntersectionObserverInit & { scrollMargin: string } = { rootMargin: margin, scrollMargin: margin }
    const observer = new IntersectionObserver((entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setNear(true)
    }, setting)
    observer.observe(element.current)
    return () => observer.disconnect()
  }, [isNear, element])
  return isNear
}
