import { useCallback, useSyncExternalStore } from 'react'

const everything = '0 Infinity'

/**
 * From where to where a wide content is seen, in pixels, with as much again on both sides. It changes by half the box's width at
 * once, so that scrolling seldom draws anything.
 */
export function useSeenSpan(scroller: Element | null | undefined): readonly [from: number, to: number] {
  const subscribe = useCallback(
    (changed: () => void) => {
      if (!scroller) return () => {}
      let timer: ReturnType<typeof setTimeout> | undefined
      // Not within the report, since what is drawn then may change sizes again.
      const observer = new ResizeObserver(() => {
        clearTimeout(timer)
        timer = setTimeout(changed)
      })
      observer.observe(scroller)
      scroller.addEventListener('scroll', changed, { passive: true })
      return () => {
        clearTimeout(timer)
        observer.disconnect()
        scroller.removeEventListener('scroll', changed)
      }
    },
    [scroller],
  )
  const span = useSyncExternalStore(subscribe, () => {
    if (!scroller?.clientWidth) return everything
    const step = Math.ceil(scroller.clientWidth / 2)
    const first = Math.floor(scroller.scrollLeft / step)
    return `${(first - 2) * step} ${(first + 5) * step}`
  })
  const [from, to] = span.split(' ').map(Number)
  return [from!, to!]
}
