import { useLayoutEffect, useMemo, useState } from 'react'
import { flushSync } from 'react-dom'
import type { PlacedRow } from '../rows/placeRows'

/** Rows come and go by so many at a time, so that most of scrolling renders nothing. */
const step = 4

interface RowRange {
  readonly first: number
  /** The one after the last. */
  readonly end: number
}

/** The rows that are drawn: those in sight with some around them, and those that are wanted wherever they are. */
export function useDrawnRows(
  scroller: HTMLElement | null,
  rowHeight: number,
  rows: readonly PlacedRow[],
  wantedIds: readonly (number | undefined)[],
): readonly PlacedRow[] {
  const { first, end } = useRowsInSight(scroller, rowHeight, rows.length)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the ids count; their list is made anew with each render.
  return useMemo(
    () => rows.filter(({ node, index }) => (index >= first && index < end) || wantedIds.includes(node.id)),
    [rows, first, end, ...wantedIds],
  )
}

function useRowsInSight(scroller: HTMLElement | null, rowHeight: number, rowCount: number): RowRange {
  const [range, setRange] = useState<RowRange>({ first: 0, end: 6 * step })
  useLayoutEffect(() => {
    if (!scroller) return
    const update = () =>
      setRange((current) => {
        const first = (Math.floor(scroller.scrollTop / rowHeight / step) - 1) * step
        const end = (Math.ceil((scroller.scrollTop + scroller.clientHeight) / rowHeight / step) + 1) * step
        return current.first === first && current.end === end ? current : { first, end }
      })
    // In the same frame, or the list would show its ground for a moment.
    const follow = () => flushSync(update)
    update()
    const observer = new ResizeObserver(update)
    observer.observe(scroller)
    scroller.addEventListener('scroll', follow, { passive: true })
    return () => {
      observer.disconnect()
      scroller.removeEventListener('scroll', follow)
    }
  }, [scroller, rowHeight, rowCount])
  return range
}
