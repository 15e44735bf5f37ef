import { inTurn } from 'basics/lists'
import { clamp } from 'basics/numbers'

/** SVG path data, drawn by rule instead of by hand. Points are pairs of numbers. */
export type Point = readonly [x: number, y: number]

const number = (value: number) => String(Math.round(value * 10) / 10)
const at = ([x, y]: Point) => `${number(x)} ${number(y)}`

export const polygon = (points: readonly Point[]): string => `M${points.map(at).join('L')}Z`

/** A smooth line through all points, closed or open. */
export function smooth(points: readonly Point[], isClosed = true, tension = 1): string {
  const count = points.length
  const point = (index: number) => inTurn(points, isClosed ? index : clamp(index, 0, count - 1))
  const steps = Array.from({ length: isClosed ? count : count - 1 }, (_, index) => {
    const [before, from, to, after] = [point(index - 1), point(index), point(index + 1), point(index + 2)]
    const pull = (a: Point, b: Point, c: Point, sign: number): Point => [
      b[0] + (sign * tension * (c[0] - a[0])) / 6,
      b[1] + (sign * tension * (c[1] - a[1])) / 6,
    ]
    return `C${at(pull(before, from, to, 1))} ${at(pull(from, to, after, -1))} ${at(to)}`
  })
  return `M${at(point(0))}${steps.join('')}${isClosed ? 'Z' : ''}`
}

/** Points round a centre at distances that a function gives for each turn from 0 to 1, beginning at the top. */
export const around = (count: number, radius: (turn: number) => number, center: Point = [50, 50]): Point[] =>
  Array.from({ length: count }, (_, index) => {
    const turn = index / count
    const angle = turn * 2 * Math.PI - Math.PI / 2
    return [center[0] + radius(turn) * Math.cos(angle), center[1] + radius(turn) * Math.sin(angle)]
  })
