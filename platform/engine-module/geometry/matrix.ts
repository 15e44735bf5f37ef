/*
 * Affine maps kept as six plain numbers, together with the box arithmetic that goes with them.
 * Maps are built from simple ones and joined with `multiply`, whose right-hand argument acts
 * first; points then go through `mapPoint` and boxes through `mapBox`. Since a turned box is no
 * longer upright, `mapBox` maps its corners and lets `boxAround` enclose them. Nothing here
 * changes its arguments, so constants such as `identity` can be shared.
 */
import type { Box } from 'basics/geometry'
import type { Vec2 } from 'editor-kit/module'
import { Failure } from '../native/Failure'

/** An affine map: x′ = a·x + c·y + e, y′ = b·x + d·y + f. */
export interface Matrix {
  readonly a: number
  readonly b: number
  readonly c: number
  readonly d: number
  readonly e: number
  readonly f: number
}

export const identity: Matrix = { a: 1, b: 0, c: 0, d: 1, e: 0, f: 0 }

/** As the drawing library takes it: nine numbers, row by row. */
export const flat = ({ a, b, c, d, e, f }: Matrix): number[] => [a, c, e, b, d, f, 0, 0, 1]

/**
 * Reads the order that `flat` writes, row by row, and ignores what follows the sixth number.
 * Missing entries come from the identity: `[2, 0, 5]` doubles x and moves it by 5, but leaves y
 * alone.
 */
export const matrixFrom = ([a = 1, c = 0, e = 0, b = 0, d = 1, f = 0]: Iterable<number>): Matrix => ({
  a,
  b,
  c,
  d,
  e,
  f,
})

/** First `inner`, then `outer`. */
export const multiply = (outer: Matrix, inner: Matrix): Matrix => ({
  a: outer.a * inner.a + outer.c * inner.b,
  b: outer.b * inner.a + outer.d * inner.b,
  c: outer.a * inner.c + outer.c * inner.d,
  d: outer.b * inner.c + outer.d * inner.d,
  e: outer.a * inner.e + outer.c * inner.f + outer.e,
  f: outer.b * inner.e + outer.d * inner.f + outer.f,
})

export const translation = (x: number, y: number): Matrix => ({ ...identity, e: x, f: y })
export const scaling = (x: number, y = x): Matrix => ({ ...identity, a: x, d: y })

/**
 * A positive angle turns the x axis towards the y axis: a quarter turn takes 1, 0 to 0, 1, which
 * is clockwise where y grows downwards.
 */
export function rotation(radians: number): Matrix {
  const cosine = Math.cos(radians)
  const sine = Math.sin(radians)
  return { a: cosine, b: sine, c: -sine, d: cosine, e: 0, f: 0 }
}

/** The map about another point than the origin. */
export const about = ({ x, y }: Vec2, matrix: Matrix): Matrix =>
  multiply(translation(x, y), multiply(matrix, translation(-x, -y)))

/** Nothing for a map that flattens everything. */
export function invert({ a, b, c, d, e, f }: Matrix): Matrix | undefined {
  const determinant = a * d - b * c
  // The determinant is the factor by which areas grow, so the limit is absolute: an even scaling
  // below about 0.000000015 counts as flat too.
  if (Math.abs(determinant) < Number.EPSILON) return undefined
  // `e` and `f` undo the shift after the scaling is undone. With a scale of 2 and `e` of 10, `a`
  // becomes 0.5 and `e` becomes -20 / 4 = -5, so 10 goes back to 0.
  return {
    a: d / determinant,
    b: -b / determinant,
    c: -c / determinant,
    d: a / determinant,
    e: (c * f - d * e) / determinant,
    f: (b * e - a * f) / determinant,
  }
}

/** The way back of a map that flattens nothing, as those of blocks to their scene are. */
export function inverted(matrix: Matrix): Matrix {
  const back = invert(matrix)
  if (!back) throw new Failure('What is flattened to nothing has no way back.')
  return back
}

export const mapPoint = ({ a, b, c, d, e, f }: Matrix, { x, y }: Vec2): Vec2 => ({
  x: a * x + c * y + e,
  y: b * x + d * y + f,
})

/** From the upper left one on, clockwise. */
export type Corners = readonly [Vec2, Vec2, Vec2, Vec2]

export const cornersOf = ({ x, y, width, height }: Box): Corners => [
  { x, y },
  { x: x + width, y },
  { x: x + width, y: y + height },
  { x, y: y + height },
]

/** The upright box around a mapped box. */
export function mapBox(matrix: Matrix, box: Box): Box {
  // Without turn, skew or flip two products suffice. A flip must take the corners, or the width
  // would turn negative: mirrored by `a` = -1, a box from 0 to 10 becomes x -10, width 10.
  if (matrix.b === 0 && matrix.c === 0 && matrix.a > 0 && matrix.d > 0)
    return {
      x: matrix.a * box.x + matrix.e,
      y: matrix.d * box.y + matrix.f,
      width: matrix.a * box.width,
      height: matrix.d * box.height,
    }
  const [first, second, third, last] = cornersOf(box)
  return boxAround([mapPoint(matrix, first), mapPoint(matrix, second), mapPoint(matrix, third), mapPoint(matrix, last)])
}

/**
 * A list known to hold a point gives a box for certain; only an empty one gives nothing.
 */
export function boxAround(points: readonly [Vec2, ...Vec2[]]): Box
export function boxAround(points: readonly Vec2[]): Box | undefined
export function boxAround(points: readonly Vec2[]): Box | undefined {
  if (points.length === 0) return undefined
  const xs = points.map(({ x }) => x)
  const ys = points.map(({ y }) => y)
  const x = Math.min(...xs)
  const y = Math.min(...ys)
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y }
}

export function union(boxes: readonly [Box, ...Box[]]): Box
export function union(boxes: readonly Box[]): Box | undefined
export function union(boxes: readonly Box[]): Box | undefined {
  const [first, ...others] = boxes
  // An empty list yields `undefined`, a single box itself. Boxes without size still count: one at
  // 0, 0 joined with one from 20 to 50 reaches from 0 to 50.
  return others.reduce<Box | undefined>((around, box) => {
    if (!around) return box
    const x = Math.min(around.x, box.x)
    const y = Math.min(around.y, box.y)
    return {
      x,
      y,
      width: Math.max(around.x + around.width, box.x + box.width) - x,
      height: Math.max(around.y + around.height, box.y + box.height) - y,
    }
  }, first)
}

/**
 * Boxes that merely touch share nothing: 0 to 10 and 10 to 20 leave a width of 0, hence
 * `undefined`.
 */
export function intersection(a: Box, b: Box): Box | undefined {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)]
  const width = Math.min(a.x + a.width, b.x + b.width) - x
  const height = Math.min(a.y + a.height, b.y + b.height) - y
  return width > 0 && height > 0 ? { x, y, width, height } : undefined
}

/**
 * Shared edges are allowed, so a box holds itself.
 */
export const holds = (outer: Box, inner: Box): boolean =>
  inner.x >= outer.x &&
  inner.y >= outer.y &&
  inner.x + inner.width <= outer.x + outer.width &&
  inner.y + inner.height <= outer.y + outer.height

/** With one to spare for soft edges. */
export function wholePixelsAround({ x, y, width, height }: Box): Box {
  // From 2.3 to 6.5 the result runs from 1 to 8, a width of 7. Edges already on whole pixels get
  // the spare one as well: 0 to 10 becomes -1 to 11.
  const [left, top] = [Math.floor(x) - 1, Math.floor(y) - 1]
  return { x: left, y: top, width: Math.ceil(x + width) + 1 - left, height: Math.ceil(y + height) + 1 - top }
}

export const centerOf = ({ x, y, width, height }: Box): Vec2 => ({ x: x + width / 2, y: y + height / 2 })
