import type { Vec2 } from 'editor-kit/module'
import type { Box } from '../../geometry'

export type Axis = 'x' | 'y'
const lengthOn = { x: 'width', y: 'height' } as const
const across = { x: 'y', y: 'x' } as const

/** Evenly spaced lines without an end. */
export interface Grid {
  readonly start: Vec2
  readonly spacing: Vec2
}

/** What there is to snap to, in scene coordinates: the edges and middles of boxes, and a grid. */
export interface SnapTargets {
  readonly boxes: readonly Box[]
  readonly grid?: Grid | undefined
}

/** A line on which edges or middles meet, for the person to see. */
export interface Guide {
  /** The axis on which `at` counts; the line runs along the other one. */
  readonly axis: Axis
  readonly at: number
  readonly from: number
  readonly to: number
}

const linesOf = (box: Box, axis: Axis): readonly number[] =>
  [0, 0.5, 1].map((part) => box[axis] + part * box[lengthOn[axis]])

/**
 * The shortest way, within the threshold, that brings one of the places onto a line. The grid catches what no block does.
 */
export function snap(places: readonly number[], targets: SnapTargets, axis: Axis, threshold: number): number {
  const shortest = (ways: readonly number[]) =>
    ways.reduce((best, way) => (Math.abs(way) < Math.abs(best) ? way : best), Number.POSITIVE_INFINITY)
  const toLine = shortest(
    places.flatMap((place) => targets.boxes.flatMap((box) => linesOf(box, axis).map((line) => line - place))),
  )
  if (Math.abs(toLine) <= threshold) return toLine
  const spacing = targets.grid?.spacing[axis] ?? 0
  if (!(spacing > 0)) return 0
  const toGrid = shortest(
    places.map((place) => {
      const steps = (place - targets.grid!.start[axis]) / spacing
      return (Math.round(steps) - steps) * spacing
    }),
  )
  return Math.abs(toGrid) <= threshold ? toGrid : 0
}

/** Moves a box onto lines around it, on each axis by itself. */
export const snapBox = (box: Box, targets: SnapTargets, threshold: number): Vec2 => ({
  x: snap(linesOf(box, 'x'), targets, 'x', threshold),
  y: snap(linesOf(box, 'y'), targets, 'y', threshold),
})

/** Every line on which the box now meets others, as long as all that it joins. */
export function guidesAt(box: Box, { boxes }: SnapTargets, axes: readonly Axis[], tolerance: number): Guide[] {
  return axes.flatMap((axis) => {
    const along = across[axis]
    const spanOf = (other: Box) => [other[along], other[along] + other[lengthOn[along]]] as const
    return linesOf(box, axis).flatMap((at) => {
      const met = boxes.filter((other) => linesOf(other, axis).some((line) => Math.abs(line - at) <= tolerance))
      if (met.length === 0) return []
      const spans = [box, ...met].map(spanOf)
      return [{ axis, at, from: Math.min(...spans.map(([from]) => from)), to: Math.max(...spans.map(([, to]) => to)) }]
    })
  })
}
