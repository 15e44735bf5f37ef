import type { Point } from 'basics/geometry'
import { inTurn, itemAt } from 'basics/lists'
import type { Rectangle } from '../placements/Placement'

/** A step of an outline, its numbers x and y in turn: a start, a line, or a cubic curve after its two control points. */
type OutlineSegment =
  | { readonly command: 'M' | 'L'; readonly numbers: readonly [number, number] }
  | { readonly command: 'C'; readonly numbers: readonly [number, number, number, number, number, number] }

const number = '-?\\d+(?:\\.\\d+)?'
const point = `${number} ${number}`
const outlineForm = new RegExp(`^M${point}(?:L${point}|C${point} ${point} ${point})+Z$`)

/** The steps of a closed outline, or nothing for a text that is none. */
export function parseOutline(path: string): readonly OutlineSegment[] | undefined {
  if (!outlineForm.test(path)) return undefined
  return [...path.matchAll(/[MLC][^MLCZ]+/g)].map(
    ([step]) => ({ command: step[0], numbers: step.slice(1).split(' ').map(Number) }) as unknown as OutlineSegment,
  )
}

/** The outline as the corners of a polygon, each curve in `steps` pieces. */
export function flattenOutline(path: string, steps = 12): readonly Point[] {
  const points: Point[] = []
  for (const { command, numbers } of parseOutline(path) ?? []) {
    if (command !== 'C') {
      points.push({ x: numbers[0], y: numbers[1] })
      continue
    }
    const start = itemAt(points, -1)
    for (let step = 1; step <= steps; step++) {
      const t = step / steps
      points.push({
        x: cubic(t, start.x, numbers[0], numbers[2], numbers[4]),
        y: cubic(t, start.y, numbers[1], numbers[3], numbers[5]),
      })
    }
  }
  return points
}

function cubic(t: number, from: number, control1: number, control2: number, to: number): number {
  const s = 1 - t
  return s ** 3 * from + 3 * s ** 2 * t * control1 + 3 * s * t ** 2 * control2 + t ** 3 * to
}

/** True when the whole rectangle lies inside the polygon; their edges may touch. */
export function outlineContainsRect(points: readonly Point[], rect: Rectangle): boolean {
  const centre = { x: rect.x + rect.width / 2, y: rect.y + rect.height / 2 }
  let inside = false
  for (const [index, a] of points.entries()) {
    const b = inTurn(points, index + 1)
    if (crossesInterior(a, b, rect)) return false
    if (a.y > centre.y !== b.y > centre.y && a.x + ((centre.y - a.y) / (b.y - a.y)) * (b.x - a.x) > centre.x)
      inside = !inside
  }
  return inside
}

/** Clips the line from `a` to `b` against both axes of the rectangle; what is left of it would run through the inside. */
function crossesInterior(a: Point, b: Point, rect: Rectangle): boolean {
  let entry = 0
  let exit = 1
  const axes = [
    [a.x, b.x, rect.x, rect.x + rect.width],
    [a.y, b.y, rect.y, rect.y + rect.height],
  ] as const
  for (const [from, to, low, high] of axes) {
    if (from === to) {
      if (from <= low || from >= high) return false
      continue
    }
    const edges = [(low - from) / (to - from), (high - from) / (to - from)]
    entry = Math.max(entry, Math.min(...edges))
    exit = Math.min(exit, Math.max(...edges))
  }
  return entry < exit
}

/** The largest rectangle inside an outline that has the shape and the centre of the outline's own box. */
export function outlineInnerRect(path: string): Rectangle {
  const points = flattenOutline(path)
  if (points.length === 0) return { x: 0, y: 0, width: 0, height: 0 }
  const xs = points.map(({ x }) => x)
  const ys = points.map(({ y }) => y)
  const box = { x: Math.min(...xs), y: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys) }
  const scaled = (factor: number): Rectangle => {
    const width = (box.right - box.x) * factor
    const height = (box.bottom - box.y) * factor
    return { x: (box.x + box.right - width) / 2, y: (box.y + box.bottom - height) / 2, width, height }
  }
  let fits = 0
  let tooLarge = 1
  for (let round = 0; round < 24; round++) {
    const factor = (fits + tooLarge) / 2
    if (outlineContainsRect(points, scaled(factor))) fits = factor
    else tooLarge = factor
  }
  return scaled(fits)
}
