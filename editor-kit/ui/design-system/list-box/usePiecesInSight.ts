import { type RefObject, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'

interface Range {
  readonly first: number
  readonly last: number
}

/** Which pieces of a long list are drawn: those in sight, with a list's height to spare on both sides. */
export function usePiecesInSight(list: RefObject<HTMLElement | null>, count: number, start: number): Range {
  const [range, setRange] = useState<Range>({ first: start, last: start })
  useLayoutEffect(() => {
    const scroller = list.current
    if (!scroller || count < 2) return
    const update = () =>
      setRange((current) => {
        const next = rangeInSight(scroller)
        return next.first === current.first && next.last === current.last ? current : next
      })
    // In the same frame, or the list would be blank for one.
    const follow = () => flushSync(update)
    const observer = new ResizeObserver(follow)
    observer.observe(scroller)
    scroller.addEventListener('scroll', follow, { passive: true })
    update()
    return () => {
      observer.disconnect()
      scroller.removeEventListener('scroll', follow)
    }
  }, [list, count])
  return range
}

function rangeInSight(scroller: HTMLElement): Range {
  const { scrollTop, clientHeight, children } = scroller
  const pieces = [...children] as HTMLElement[]
  const first = pieces.findIndex((piece) => piece.offsetTop + piece.offsetHeight > scrollTop - clientHeight)
  const after = pieces.findIndex((piece) => piece.offsetTop > scrollTop + 2 * clientHeight)
  return { first: Math.max(first, 0), last: (after < 0 ? pieces.length : after) - 1 }
}
