import { inTurn, paired } from 'basics/lists'
import type { Vec2 } from 'editor-kit/module'
import type { Segment } from '../drawing'

/** A corner of a path or a place where it is smooth, with the ends of its two handles. Handles that lie on the point are none. */
export interface PathNode {
  readonly point: Vec2
  readonly before: Vec2
  readonly after: Vec2
}

export interface Contour {
  readonly nodes: readonly PathNode[]
  readonly isClosed: boolean
}

export type VectorPath = readonly Contour[]

/** The place of a node. */
export interface NodePlace {
  readonly contour: number
  readonly index: number
}

export type HandleSide = 'before' | 'after'

export const corner = (point: Vec2): PathNode => ({ point, before: point, after: point })

export const isSame = (a: Vec2, b: Vec2): boolean => Math.hypot(a.x - b.x, a.y - b.y) < 1e-3

export const nodeAt = (path: VectorPath, { contour, index }: NodePlace): PathNode | undefined =>
  path[contour]?.nodes[index]

export function fromSegments(segments: readonly Segment[]): VectorPath {
  const contours: { nodes: PathNode[]; isClosed: boolean }[] = []
  for (const segment of segments) {
    const contour = contours.at(-1)
    if (segment.type === 'move') contours.push({ nodes: [corner(segment.end)], isClosed: false })
    else if (!contour) continue
    else if (segment.type === 'close') contour.isClosed = true
    else {
      const last = inTurn(contour.nodes, -1)
      // A line to where it begins is nothing that could be edited.
      if (segment.type === 'line' && isSame(last.point, segment.end)) continue
      if (segment.type === 'curve') contour.nodes[contour.nodes.length - 1] = { ...last, after: segment.first }
      contour.nodes.push({ ...corner(segment.end), ...(segment.type === 'curve' && { before: segment.second }) })
    }
  }
  return contours.filter(({ nodes }) => nodes.length > 1).map(joined)
}

/** A closed contour may end with its first point again, which is one node and not two. */
function joined({ nodes, isClosed }: Contour): Contour {
  const [first, last] = [inTurn(nodes, 0), inTurn(nodes, -1)]
  if (!isClosed || nodes.length < 3 || !isSame(first.point, last.point)) return { nodes, isClosed }
  return { nodes: [{ ...first, before: last.before }, ...nodes.slice(1, -1)], isClosed }
}

/** As path data. */
export function toData(path: VectorPath): string {
  const place = ({ x, y }: Vec2) => `${Number(x.toFixed(4))} ${Number(y.toFixed(4))}`
  return path
    .map(({ nodes, isClosed }) => {
      const ends = [...nodes.slice(1), ...(isClosed ? nodes.slice(0, 1) : [])]
      const segments = paired(ends, nodes).map(([end, start]) => {
        const isStraight = isSame(start.after, start.point) && isSame(end.before, end.point)
        return isStraight ? `L${place(end.point)}` : `C${place(start.after)} ${place(end.before)} ${place(end.point)}`
      })
      return `M${place(inTurn(nodes, 0).point)}${segments.join('')}${isClosed ? 'Z' : ''}`
    })
    .join('')
}
