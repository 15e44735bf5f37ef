import { type RefObject, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'

interface Range {
  readonly first: number
  readonly last: number
}

/** Which pieces of a long list are drawn: those in sight, with some to spare on both sides. `content` holds all pieces. */
export function usePiecesInSight(content: RefObject<HTMLElement | null>, count: number, start: number): Range {
  const [range, setRange] = useState<Range>({ first: start, last: start })
  useLayoutEffect(() => {
    const scroller = content.current?.parentElement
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
  }, [content, count])
  return range
}

function rangeInSight({ scrollTop, clientHeight, children: [content] }: HTMLElement): Range {
  const spare = clientHeight / 2
  const pieces = [...(content?.children ?? [])] as HTMLElement[]
  const last = pieces.findLastIndex((piece) => piece.offsetTop < scrollTop + clientHeight + spare)
  const first = pieces.findLastIndex((piece) => piece.offsetTop <= scrollTop - spare)
  return { first: Math.max(first, 0), last }
}
