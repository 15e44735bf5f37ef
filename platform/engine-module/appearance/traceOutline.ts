import type { Vec2 } from 'editor-kit/module'
import type { Size } from '../geometry'

/** How opaque the pixels of a picture are, from 0 to 255, row by row. */
export interface Opacity extends Size {
  readonly values: Uint8Array
}

/** In pixels. */
export interface TraceLimits {
  /** How far points of the outline may move where the steps and frays of pixels are evened out. Specks of that size go. */
  readonly smoothing: number
  /** How far the drawn curves may lie from these points: the less, the more curves there are. */
  readonly deviation: number
}

type Contour = readonly Vec2[]

/** Draws round everything that is to be seen in a picture, and round its holes the other way, as path data in pixels. */
export function traceOutline(picture: Opacity, { smoothing, deviation }: TraceLimits): string {
  return contoursOf(picture)
    .filter(({ length }) => length > 4 * smoothing)
    .map((contour) => curvesAlong(evenedOut(contour, smoothing), deviation))
    .join('')
}

/**
 * Where the picture falls below half of its strongest opacity, so that glass has an outline, too. Looks at every square of
 * four neighbouring pixels and joins the places between pixels that are in and pixels that are out.
 */
function contoursOf({ width, height, values }: Opacity): Contour[] {
  // A rim of clear pixels closes the outline of what reaches the edge.
  const stride = width + 2
  const opacity = new Uint8Array(stride * (height + 2))
  for (let y = 0; y < height; y++) opacity.set(values.subarray(y * width, (y + 1) * width), (y + 1) * stride + 1)
  let strongest = 0
  for (const value of values) if (value > strongest) strongest = value
  const level = strongest / 2

  /** Sides of squares that the outline crosses, each with the next one. A side is twice its first pixel, plus 1 downwards. */
  const next = new Map<number, number>()
  const isIn = opacity.map((value) => (value > level ? 1 : 0))
  for (let first = 0; first < stride * (height + 1) - 1; first++) {
    const below = first + stride
    const count = isIn[first]! + isIn[first + 1]! + isIn[below]! + isIn[below + 1]!
    if (count === 0 || count === 4) continue
    // Clockwise, as the sides that begin at them.
    const corners = [isIn[first]!, isIn[first + 1]!, isIn[below + 1]!, isIn[below]!]
    const sides = [first * 2, first * 2 + 3, below * 2, first * 2 + 1]
    for (let leaving = 0; leaving < 4; leaving++) {
      if (!corners[leaving] || corners[(leaving + 1) % 4]) continue
      let entering = leaving
      while (corners[entering]) entering = (entering + 3) % 4
      next.set(sides[leaving]!, sides[entering]!)
    }
  }

  const crossing = (side: number): Vec2 => {
    const from = side >> 1
    const isDown = side % 2 === 1
    const [start, end] = [opacity[from]!, opacity[isDown ? from + stride : from + 1]!]
    const part = (level - start) / (end - start)
    // In the middle of each pixel lies its value.
    const [x, y] = [(from % stride) - 0.5, Math.floor(from / stride) - 0.5]
    return isDown ? { x, y: y + part } : { x: x + part, y }
  }
  const contours: Contour[] = []
  for (const start of next.keys()) {
    const contour: Vec2[] = []
    for (let side: number | undefined = start; side !== undefined && next.has(side); ) {
      contour.push(crossing(side))
      const following = next.get(side)
      next.delete(side)
      side = following
    }
    contours.push(contour)
  }
  return contours
}

/** Puts each point in the middle of its neighbours, but for corners, which stay. */
function evenedOut(contour: Contour, distance: number): Contour {
  // Neighbours are at most a pixel's diagonal apart, and the middle of so many of them lies half as far as the last.
  const reach = Math.min(Math.floor(distance * Math.SQRT2), (contour.length - 1) >> 1)
  if (reach < 1) return contour
  const at = (index: number) => contour[(index + contour.length) % contour.length]!
  const count = reach * 2 + 1
  let [x, y] = [0, 0]
  for (let index = -reach; index <= reach; index++) {
    x += at(index).x
    y += at(index).y
  }
  const evened = contour.map((_, index) => {
    const middle = { x: x / count, y: y / count }
    x += at(index + reach + 1).x - at(index - reach).x
    y += at(index + reach + 1).y - at(index - reach).y
    return middle
  })
  return evened.map((point, index) => (turnsAt(evened, index, reach * 2) ? contour[index]! : point))
}

/** Whether the way to a point and the way on make an angle of more than 45°. */
function turnsAt(contour: Contour, index: number, reach: number): boolean {
  const { length } = contour
  const [before, point, after] = [
    contour[(index - reach + length) % length]!,
    contour[index]!,
    contour[(index + reach) % length]!,
  ]
  const [towards, onwards] = [
    { x: point.x - before.x, y: point.y - before.y },
    { x: after.x - point.x, y: after.y - point.y },
  ]
  const along = towards.x * onwards.x + towards.y * onwards.y
  return along < Math.SQRT1_2 * Math.hypot(towards.x, towards.y) * Math.hypot(onwards.x, onwards.y)
}

/** A closed path through as few of the points as will do. Nothing for what is no larger than the deviation. */
function curvesAlong(contour: Contour, deviation: number): string {
  const closed = [...contour, contour[0]!]
  const { index: opposite } = farthest(closed, 0, closed.length - 1)
  const nodes = [0, ...nodesBetween(closed, 0, opposite, deviation), opposite]
  nodes.push(...nodesBetween(closed, opposite, closed.length - 1, deviation), closed.length - 1)
  if (nodes.length < 4) return ''
  const curves = nodes.slice(1).map((node, index) => curve(closed, nodes[index]!, node))
  return `M${place(closed[0]!)}${curves.join('')}Z`
}

function nodesBetween(points: Contour, from: number, to: number, deviation: number): number[] {
  const { index, distance } = farthest(points, from, to)
  if (distance <= deviation) return []
  return [...nodesBetween(points, from, index, deviation), index, ...nodesBetween(points, index, to, deviation)]
}

/** The point between two others that lies farthest from the line between them. */
function farthest(points: Contour, from: number, to: number): { readonly index: number; readonly distance: number } {
  let found = { index: from, distance: 0 }
  const [start, end] = [points[from]!, points[to]!]
  for (let index = from + 1; index < to; index++) {
    const distance = distanceToLine(points[index]!, start, end)
    if (distance > found.distance) found = { index, distance }
  }
  return found
}

function distanceToLine(point: Vec2, start: Vec2, end: Vec2): number {
  const [x, y] = [end.x - start.x, end.y - start.y]
  const square = x * x + y * y
  const part = square && Math.min(1, Math.max(0, ((point.x - start.x) * x + (point.y - start.y) * y) / square))
  return Math.hypot(point.x - start.x - part * x, point.y - start.y - part * y)
}

/** From node to node, as far beside the straight way as the point halfway between them. */
function curve(points: Contour, from: number, to: number): string {
  const [start, middle, end] = [points[from]!, points[(from + to) >> 1]!, points[to]!]
  const [x, y] = [end.x - start.x, end.y - start.y]
  const square = x * x + y * y
  const aside = square && ((middle.y - start.y) * x - (middle.x - start.x) * y) / square
  const control = { x: (start.x + end.x) / 2 - 2 * aside * y, y: (start.y + end.y) / 2 + 2 * aside * x }
  return `Q${place(control)} ${place(end)}`
}

const place = ({ x, y }: Vec2): string => `${rounded(x)} ${rounded(y)}`
const rounded = (value: number) => Math.round(value * 100) / 100
