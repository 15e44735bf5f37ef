import { useStableCallback } from 'basics/react'
import { type RefObject, useEffect } from 'react'

interface Visibility {
  /** How close to the view counts as in view. */
  readonly margin?: string
  /** Call it all the same where nothing tells what is in view. */
  readonly unseen?: boolean
}

/** Calls back whenever the element comes into view. `changes` begin another watch. */
export function useOnVisible(
  element: RefObject<Element | null>,
  callback: () => void,
  changes: readonly unknown[],
  { margin = '0px', unseen = false }: Visibility = {},
): void {
  const latest = useStableCallback(callback)
  useEffect(() => {
    if (!element.current) return undefined
    if (typeof IntersectionObserver === 'undefined') {
      if (unseen) latest()
      return undefined
    }
    // The first is for the window, the other for what scrolls in it.
    const margins = { rootMargin: margin, scrollMargin: margin }
    const observer = new IntersectionObserver(
      (entries) => entries.some((entry) => entry.isIntersecting) && latest(),
      margins,
    )
    observer.observe(element.current)
    return () => observer.disconnect()
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller knows what begins another watch
  }, changes)
}
