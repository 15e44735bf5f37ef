import { startTransition, useEffect, useReducer, useRef } from 'react'

/** Square pixels that a tile takes at least, in whichever view. */
const smallestTile = 38_000
/** What can be added between two frames without being felt. */
const slice = 60

/**
 * How many tiles of a collection are drawn: at first what the window can show at once, then slice by slice all of them. So
 * a thousand tiles appear as quickly as ten, and the person can act while the others come.
 */
export function useDrawnCount(total: number): number {
  const drawn = useRef(0)
  const [, drawMore] = useReducer((step: number) => step + 1, 0)
  const inSight = Math.ceil((window.innerWidth * window.innerHeight) / smallestTile)
  const count = Math.min(total, Math.max(inSight, drawn.current + slice))
  useEffect(() => {
    drawn.current = count
    if (count === total) return
    const timer = setTimeout(() => startTransition(drawMore))
    return () => clearTimeout(timer)
  })
  return count
}
