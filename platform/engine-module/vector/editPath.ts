import { inTurn } from 'basics/lists'
import type { Vec2 } from 'editor-kit/module'
import {
  type Contour,
  corner,
  type HandleSide,
  isSame,
  type NodePlace,
  type PathNode,
  type VectorPath,
} from './VectorPath'

/** How the handles of a node hang together, by the numbers that callers know. */
export const mirrorModes = { none: 0, angleAndLength: 1, angle: 2 } as const
export type MirrorMode = (typeof mirrorModes)[keyof typeof mirrorModes]

/** A place between a node and the next one; `part` runs from 0 to 1. */
export interface SegmentPlace extends NodePlace {
  readonly part: number
}

const add = (a: Vec2, b: Vec2): Vec2 => ({ x: a.x + b.x, y: a.y + b.y })
const minus = (a: Vec2, b: Vec2): Vec2 => ({ x: a.x - b.x, y: a.y - b.y })
const times = ({ x, y }: Vec2, factor: number): Vec2 => ({ x: x * factor, y: y * factor })
const between = (a: Vec2, b: Vec2, part: number): Vec2 => add(a, times(minus(b, a), part))
const length = ({ x, y }: Vec2): number => Math.hypot(x, y)

const other = (side: HandleSide): HandleSide => (side === 'before' ? 'after' : 'before')

function changeContour(path: VectorPath, at: number, change: (contour: Contour) => readonly PathNode[]): VectorPath {
  return path.map((contour, index) => (index === at ? { ...contour, nodes: change(contour) } : contour))
}

const changeNode = (
  path: VectorPath,
  place: NodePlace,
  change: (node: PathNode, nodes: readonly PathNode[]) => PathNode,
): VectorPath =>
  changeContour(path, place.contour, ({ nodes }) =>
    nodes.map((node, index) => (index === place.index ? change(node, nodes) : node)),
  )

/** Handles go with their node. */
export const moveNode = (path: VectorPath, place: NodePlace, to: Vec2): VectorPath =>
  changeNode(path, place, ({ point, before, after }) => {
    const by = minus(to, point)
    return { point: to, before: add(before, by), after: add(after, by) }
  })

export const moveHandle = (
  path: VectorPath,
  place: NodePlace,
  side: HandleSide,
  to: Vec2,
  mode: MirrorMode,
): VectorPath => changeNode(path, place, (node) => mirrored({ ...node, [side]: to }, side, mode))

/** Brings the handle on the other side in line with this one. */
function mirrored(node: PathNode, side: HandleSide, mode: MirrorMode): PathNode {
  const reach = minus(node[side], node.point)
  if (mode === mirrorModes.none || length(reach) === 0) return node
  const former = length(minus(node[other(side)], node.point))
  const factor = mode === mirrorModes.angleAndLength ? 1 : former / length(reach)
  return { ...node, [other(side)]: minus(node.point, times(reach, factor)) }
}

export const setMirrorMode = (path: VectorPath, place: NodePlace, mode: MirrorMode): VectorPath =>
  changeNode(path, place, (node) => mirrored(node, isSame(node.after, node.point) ? 'before' : 'after', mode))

/** As the handles lie. */
export function mirrorModeOf({ point, before, after }: PathNode): MirrorMode {
  const [back, ahead] = [minus(point, before), minus(after, point)]
  const lengths = length(back) * length(ahead)
  if (lengths === 0) return mirrorModes.none
  const isInLine = (back.x * ahead.x + back.y * ahead.y) / lengths > 0.9999
  if (!isInLine) return mirrorModes.none
  const isEven = Math.abs(length(back) - length(ahead)) < 1e-3 * (length(back) + length(ahead))
  return isEven ? mirrorModes.angleAndLength : mirrorModes.angle
}

/** A smooth node becomes a corner; a corner gets handles along the line between its neighbours. */
export const toggleSmooth = (path: VectorPath, place: NodePlace): VectorPath =>
  changeNode(path, place, ({ point, before, after }, nodes) => {
    if (!isSame(before, point) || !isSame(after, point)) return corner(point)
    const neighbour = (step: number) => inTurn(nodes, place.index + step).point
    const reach = times(minus(neighbour(1), neighbour(-1)), 1 / 6)
    return { point, before: minus(point, reach), after: add(point, reach) }
  })

export const removeHandle = (path: VectorPath, place: NodePlace, side: HandleSide): VectorPath =>
  changeNode(path, place, (node) => ({ ...node, [side]: node.point }))

/** Contours that have nothing left to draw go as a whole. */
export function removeNode(path: VectorPath, { contour, index }: NodePlace): VectorPath {
  const rest = changeContour(path, contour, ({ nodes }) => nodes.toSpliced(index, 1))
  return rest.filter(({ nodes, isClosed }) => nodes.length > (isClosed ? 2 : 1))
}

/** Puts a node into a segment, which keeps its course. Its place is behind the one that the segment begins with. */
export function splitSegment(path: VectorPath, { contour, index, part }: SegmentPlace): VectorPath {
  return changeContour(path, contour, ({ nodes }) => {
    const nextIndex = (index + 1) % nodes.length
    const [start, end] = [inTurn(nodes, index), inTurn(nodes, nextIndex)]
    const middle = between(start.after, end.before, part)
    const [after, before] = [between(start.point, start.after, part), between(end.before, end.point, part)]
    const isStraight = isSame(start.after, start.point) && isSame(end.before, end.point)
    if (isStraight) {
      const place = pointOn(start.point, start.after, end.before, end.point, part)
      return nodes.toSpliced(index + 1, 0, corner(place))
    }
    const [toNew, fromNew] = [between(after, middle, part), between(middle, before, part)]
    const made: PathNode = { point: between(toNew, fromNew, part), before: toNew, after: fromNew }
    return nodes
      .with(index, { ...start, after })
      .with(nextIndex, { ...(nextIndex === index ? { ...start, after } : end), before })
      .toSpliced(index + 1, 0, made)
  })
}

/** Pulls a segment so that one of its places comes to lie at `to`. */
export function bendSegment(path: VectorPath, { contour, index, part }: SegmentPlace, to: Vec2): VectorPath {
  return changeContour(path, contour, ({ nodes }) => {
    const nextIndex = (index + 1) % nodes.length
    const [start, end] = [inTurn(nodes, index), inTurn(nodes, nextIndex)]
    const isStraight = isSame(start.after, start.point) && isSame(end.before, end.point)
    const first = isStraight ? between(start.point, end.point, 1 / 3) : start.after
    const second = isStraight ? between(start.point, end.point, 2 / 3) : end.before
    const now = pointOn(start.point, first, second, end.point, part)
    // Near the ends a handle has next to no pull.
    const pull = times(minus(to, now), 1 / Math.max(0.2, 3 * part * (1 - part)))
    return nodes
      .with(index, { ...start, after: add(first, pull) })
      .with(nextIndex, { ...end, before: add(second, pull) })
  })
}

function pointOn(start: Vec2, first: Vec2, second: Vec2, end: Vec2, part: number): Vec2 {
  const [a, b, c] = [between(start, first, part), between(first, second, part), between(second, end, part)]
  return between(between(a, b, part), between(b, c, part), part)
}

/** Coarse steps along a segment find the stretch in which it comes nearest, halving that one the place itself. */
const steps = 32
const halvings = 16

/** Where a path comes nearest to a point, and how near that is. */
export function nearestOn(path: VectorPath, point: Vec2): NearestPlace {
  let nearest: NearestPlace = {
    place: { contour: 0, index: 0, part: 0 },
    on: point,
    distance: Number.POSITIVE_INFINITY,
  }
  path.forEach(({ nodes, isClosed }, contour) => {
    const starts = isClosed ? nodes : nodes.slice(0, -1)
    for (const [index, start] of starts.entries()) {
      const end = inTurn(nodes, index + 1)
      const at = (part: number): NearestPlace => {
        const on = pointOn(start.point, start.after, end.before, end.point, part)
        return { place: { contour, index, part }, on, distance: length(minus(on, point)) }
      }
      let best = at(0)
      for (let step = 1; step <= steps; step++) best = nearer(best, at(step / steps))
      for (let half = 0.5 / steps, count = 0; count < halvings; half /= 2, count++) {
        const { part } = best.place
        best = nearer(best, nearer(at(Math.max(0, part - half)), at(Math.min(1, part + half))))
      }
      nearest = nearer(nearest, best)
    }
  })
  return nearest
}

export interface NearestPlace {
  readonly place: SegmentPlace
  /** The point of the path there. */
  readonly on: Vec2
  readonly distance: number
}

const nearer = (a: NearestPlace, b: NearestPlace): NearestPlace => (b.distance < a.distance ? b : a)
