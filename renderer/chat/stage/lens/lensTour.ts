import type { Box, Point } from 'basics/geometry'
import { clamp, lerp } from 'basics/numbers'
import { centre, pointIn } from './lensView'

/** A place that the lens visits: a tile and a point in it, as shares of its width and height. */
interface TourStop {
  readonly key: string
  readonly along: Point
}

/** Two stops in each tile, one tile after the other. */
export const tourStops = (keys: readonly string[], random = Math.random): TourStop[] =>
  keys.flatMap((key) =>
    [1, 2].map(() => ({ key, along: { x: lerp(0.28, 0.72, random()), y: lerp(0.3, 0.7, random()) } })),
  )

const firstMove = 1200

/** Milliseconds for a move over this many pixels. */
export const moveTime = (distance: number): number => clamp(distance * 4.5, 700, 1600)

const easeInOutCubic = (progress: number): number =>
  progress < 0.5 ? 4 * progress ** 3 : 1 - (-2 * progress + 2) ** 3 / 2

export interface LensRoad {
  /** The tiles that can be visited now. */
  keys(): readonly string[]
  /** A tile's place in the row, as long as it is there. */
  tile(key: string): Box | undefined
  place(point: Point): void
}

/** Leads the lens from tile to tile until the returned function is called. It goes on from where it was left, if anywhere. */
export function runLensTour(road: LensRoad, leftAt: Point | undefined): () => void {
  let stops: TourStop[] = []
  let timer = 0
  let frame = 0
  let isFirstMove = true

  const nextStop = (): Point | undefined => {
    const next = stops.shift()
    const tile = next && road.tile(next.key)
    return tile && pointIn(tile, next.along)
  }

  const move = (from: Point) => {
    let target = nextStop()
    if (!target) {
      stops = tourStops(road.keys())
      target = nextStop()
    }
    if (!target) return
    const to = target
    const duration = isFirstMove ? firstMove : moveTime(Math.hypot(to.x - from.x, to.y - from.y))
    isFirstMove = false
    const start = performance.now()
    const step = (now: number) => {
      const progress = clamp((now - start) / duration, 0, 1)
      const eased = easeInOutCubic(progress)
      road.place({ x: lerp(from.x, to.x, eased), y: lerp(from.y, to.y, eased) })
      if (progress < 1) frame = requestAnimationFrame(step)
      else timer = window.setTimeout(move, lerp(450, 900, Math.random()), to)
    }
    frame = requestAnimationFrame(step)
  }

  const first = leftAt ?? restingPlace(road)
  if (first) {
    road.place(first)
    timer = window.setTimeout(move, leftAt ? 250 : 600, first)
  }
  return () => {
    clearTimeout(timer)
    cancelAnimationFrame(frame)
  }
}

/** The middle of the first tile, where a lens that must not move stays. */
export function restingPlace(road: LensRoad): Point | undefined {
  const [first] = road.keys()
  const tile = first === undefined ? undefined : road.tile(first)
  return tile && pointIn(tile, centre)
}
