import type { Vec2 } from 'editor-kit/module'
import type { Box } from '../../geometry'

export type Axis = 'x' | 'y'
const lengthOn = { x: 'width', y: 'height' } as const
const across = { x: 'y', y: 'x' } as const

/** An edge or a middle: its place on one axis, and as long on the other one as what it belongs to. */
interface Line {
  readonly at: number
  readonly from: number
  readonly to: number
}

/** Evenly spaced lines without an end. */
export interface Grid {
  readonly start: Vec2
  readonly spacing: Vec2
}

/** What there is to snap to, in scene coordinates. The lines stand in the order of their places. */
export interface SnapTargets {
  readonly x: readonly Line[]
  readonly y: readonly Line[]
  readonly grid: Grid | undefined
}

/** A line on which edges or middles meet, for the person to see. */
export interface Guide extends Line {
  /** The axis on which `at` counts; the line runs along the other one. */
  readonly axis: Axis
}

/** Both edges and the middle, as parts of a box's length. */
const all = [0, 0.5, 1]

const placesOf = (box: Box, axis: Axis, parts: readonly number[] = all): readonly number[] =>
  parts.map((part) => box[axis] + part * box[lengthOn[axis]])

/** The edges and middles of boxes, and a grid. */
export function targetsOf(boxes: readonly Box[], grid?: Grid): SnapTargets {
  const linesOn = (axis: Axis) => {
    const along = across[axis]
    return boxes
      .flatMap((box) =>
        placesOf(box, axis).map((at) => ({ at, from: box[along], to: box[along] + box[lengthOn[along]] })),
      )
      .sort((a, b) => a.at - b.at)
  }
  return { x: linesOn('x'), y: linesOn('y'), grid }
}

/** The first line that does not lie before a place. */
function firstFrom(lines: readonly Line[], place: number): number {
  let [low, high] = [0, lines.length]
  while (low < high) {
    const middle = (low + high) >> 1
    // biome-ignore lint/style/noNonNullAssertion: it lies between the two.
    if (lines[middle]!.at < place) low = middle + 1
    else high = middle
  }
  return low
}

/**
 * The shortest way, within the threshold, that brings one of the places onto a line. The grid catches what no block does.
 */
export function snap(places: readonly number[], targets: SnapTargets, axis: Axis, threshold: number): number {
  const lines = targets[axis]
  const toLine = shortest(
    places.flatMap((place) => {
      const next = firstFrom(lines, place)
      return [lines[next - 1], lines[next]].flatMap((line) => (line ? [line.at - place] : []))
    }),
  )
  if (Math.abs(toLine) <= threshold) return toLine
  const { start = { x: 0, y: 0 }, spacing = { x: 0, y: 0 } } = targets.grid ?? {}
  const step = spacing[axis]
  if (!(step > 0)) return 0
  const toGrid = shortest(places.map((place) => Math.round((place - start[axis]) / step) * step + start[axis] - place))
  return Math.abs(toGrid) <= threshold ? toGrid : 0
}

/** Moves a box onto lines around it, on each axis by itself. */
export const snapBox = (box: Box, targets: SnapTargets, threshold: number): Vec2 => ({
  x: snap(placesOf(box, 'x'), targets, 'x', threshold),
  y: snap(placesOf(box, 'y'), targets, 'y', threshold),
})

/** Every line on which the moving edges and middles of a box now meet others, as long as all that it joins. */
export function guidesAt(
  box: Box,
  targets: SnapTargets,
  tolerance: number,
  moving: Readonly<Record<Axis, readonly number[]>> = { x: all, y: all },
): Guide[] {
  return (['x', 'y'] as const).flatMap((axis) => {
    const along = across[axis]
    return placesOf(box, axis, moving[axis]).flatMap((at) => {
      const lines = targets[axis]
      const met: Line[] = []
      for (let index = firstFrom(lines, at - tolerance); ; index++) {
        const line = lines[index]
        if (!line || line.at > at + tolerance) break
        met.push(line)
      }
      if (met.length === 0) return []
      return [
        {
          axis,
          at,
          from: Math.min(box[along], ...met.map(({ from }) => from)),
          to: Math.max(box[along] + box[lengthOn[along]], ...met.map(({ to }) => to)),
        },
      ]
    })
  })
}

const shortest = (ways: readonly number[]): number =>
  ways.reduce((best, way) => (Math.abs(way) < Math.abs(best) ? way : best), Number.POSITIVE_INFINITY)
