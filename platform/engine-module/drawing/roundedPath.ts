/*
 * Redraws a path with its straight corners replaced by quadratic curves. `contoursOf` first groups
 * the segments into contours whose sides know both their points, with the closing line as a side
 * of its own. `roundedPath` then shortens each line at its rounded corners and bridges the gaps,
 * taking the old corner as the control point.
 */
import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import { type Segment, segmentsOf } from './segmentsOf'

type Line = { readonly type: 'line'; readonly end: Vec2 }
type Side = (Line | Extract<Segment, { readonly type: 'curve' }>) & { readonly from: Vec2 }

interface Contour {
  readonly sides: Side[]
  isClosed: boolean
}

/** Rounds the corners between straight lines, up to half of each. Uses the path up. */
export function roundedPath(kit: CanvasKit, path: Path, radius: number): Path {
  const builder = new kit.PathBuilder()
  for (const { isClosed, sides } of contoursOf(segmentsOf(kit, path))) {
    const isRounded = (side: Side | undefined, next: Side | undefined) => side?.type === 'line' && next?.type === 'line'
    // The first side of a closed contour follows its last. In an open one it has no neighbour, so
    // the ends stay where they are.
    const before = (index: number) => sides[index - 1] ?? (isClosed ? sides.at(-1) : undefined)
    const after = (index: number) => sides[index + 1] ?? (isClosed ? sides[0] : undefined)
    const begin = (index: number, side: Side): Vec2 =>
      isRounded(before(index), side) ? onWay(side.from, side.end, radius) : side.from
    for (const [index, side] of sides.entries()) {
      const start = begin(index, side)
      // The first corner of a closed contour is left open here; it can be drawn only after the
      // last side.
      if (index === 0) builder.moveTo(start.x, start.y)
      else if (isRounded(before(index), side)) builder.quadTo(side.from.x, side.from.y, start.x, start.y)
      const end = isRounded(side, after(index)) ? onWay(side.end, side.from, radius) : side.end
      if (side.type === 'line') builder.lineTo(end.x, end.y)
      else builder.cubicTo(side.first.x, side.first.y, side.second.x, side.second.y, end.x, end.y)
    }
    const [first] = sides
    if (!isClosed || !first) continue
    // The last side stopped short of the first corner, so this curve leads from there to where the
    // contour began.
    const [corner, start] = [first.from, begin(0, first)]
    if (isRounded(sides.at(-1), first)) builder.quadTo(corner.x, corner.y, start.x, start.y)
    builder.close()
  }
  // Read before the path is deleted, since the builder starts with a fill rule of its own.
  const fill = path.getFillType()
  path.delete()
  const rounded = builder.detachAndDelete()
  rounded.setFillType(fill)
  return rounded
}

function contoursOf(segments: readonly Segment[]): readonly Contour[] {
  const contours: Contour[] = []
  let from: Vec2 = { x: 0, y: 0 }
  for (const segment of segments) {
    const contour = contours.at(-1)
    const first = contour?.sides[0]
    if (segment.type === 'move') contours.push({ sides: [], isClosed: false })
    else if (segment.type === 'curve') contour?.sides.push({ ...segment, from })
    else if (segment.type === 'line') contour?.sides.push({ type: 'line', end: segment.end, from })
    else if (contour && first) {
      contour.isClosed = true
      // Closing draws a line only if the contour has not come back to its start by itself. A side
      // without length would hide the real neighbours of that corner.
      if (distance(from, first.from) > 1e-6) contour.sides.push({ type: 'line', from, end: first.from })
    }
    // After closing, the pen is back at the start of the contour.
    from = segment.type === 'close' ? (first?.from ?? from) : segment.end
  }
  return contours.filter(({ sides }) => sides.length > 0)
}

const distance = (one: Vec2, other: Vec2) => Math.hypot(one.x - other.x, one.y - other.y)

function onWay(from: Vec2, to: Vec2, length: number): Vec2 {
  // At most half, so that the curves at both ends of a side cannot overlap: on a side of 10, a
  // radius of 3 gives 0.3, and 8 gives 0.5 instead of 0.8. For a side without length, the 1 avoids
  // a division by zero.
  const part = Math.min(0.5, length / (distance(from, to) || 1))
  return { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part }
}
