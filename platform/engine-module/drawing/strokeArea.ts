/*
 * Builds the area of a stroke as a path to be filled, for ends that one paint cannot express. Each
 * contour is measured and cut into pieces along its length, one per dash or one for the whole.
 * Every piece is stroked with flat ends, and then the start and end caps are added as shapes of
 * their own. Measures and paths made on the way live in the library's memory and are deleted here.
 */
import type { CanvasKit, ContourMeasure, Path, PathBuilder, StrokeOpts } from 'canvaskit-wasm'
import type { StrokeCap } from 'editor-kit/module'

export interface Ends {
  readonly start: StrokeCap
  readonly end: StrokeCap
  /** Lengths on and off in turn; each dash has both ends. */
  readonly dashes: readonly number[]
  readonly offset: number
}

/** Whether there is an end anywhere that has a form. */
export function hasEnds(kit: CanvasKit, line: Path, { dashes }: Ends): boolean {
  const contours = new kit.ContourMeasureIter(line, false, 1)
  // Dashes have ends even on a closed contour, so nothing needs measuring then.
  let isOpen = dashes.length > 0
  for (let contour = isOpen ? null : contours.next(); contour; contour = contours.next()) {
    isOpen ||= !contour.isClosed()
    contour.delete()
  }
  contours.delete()
  return isOpen
}

/** What a stroke covers whose two ends differ: a paint has one form for both. The caller deletes it. */
export function strokeArea(kit: CanvasKit, line: Path, stroke: StrokeOpts & { width: number }, ends: Ends): Path {
  const builder = new kit.PathBuilder()
  const contours = new kit.ContourMeasureIter(line, false, 1)
  for (let contour = contours.next(); contour; contour = contours.next()) {
    // A closed contour without dashes has no ends and gets no caps.
    if (contour.isClosed() && ends.dashes.length === 0) addPiece(kit, builder, contour, 0, contour.length(), stroke)
    else
      for (const [from, to] of piecesOf(contour.length(), ends)) {
        addPiece(kit, builder, contour, from, to, stroke)
        addCap(kit, builder, contour, from, -1, ends.start, stroke.width / 2)
        addCap(kit, builder, contour, to, 1, ends.end, stroke.width / 2)
      }
    contour.delete()
  }
  contours.delete()
  return builder.detachAndDelete()
}

const mostRounds = 10_000

/** Where the line is drawn, as lengths along it. */
function piecesOf(length: number, { dashes, offset }: Ends): readonly (readonly [from: number, to: number])[] {
  // If all lengths are 0, the division below gives Infinity and the line is drawn whole; the loop
  // would otherwise never advance.
  const round = dashes.reduce((sum, part) => sum + part, 0)
  // More of them look like a line.
  if (dashes.length === 0 || length / round > mostRounds) return [[0, length]]
  const pieces: (readonly [number, number])[] = []
  // Starts at or before 0, also for a negative offset. Dashes of 4 and 2 with an offset of 1 start
  // at −1 and give 0 to 3, then 5 to 9; an offset of −1 starts at −5, and the first piece is 1 to
  // 5.
  for (let at = -(((offset % round) + round) % round); at < length; )
    for (const [index, part] of dashes.entries()) {
      if (index % 2 === 0 && at + part >= 0 && at <= length) pieces.push([Math.max(0, at), Math.min(length, at + part)])
      at += part
    }
  return pieces
}

function addPiece(
  kit: CanvasKit,
  builder: PathBuilder,
  contour: ContourMeasure,
  from: number,
  to: number,
  stroke: StrokeOpts,
): void {
  // A piece without length has no body, but its caps are still added by the caller: dashes of
  // length 0 with round caps become dots.
  if (to <= from) return
  const segment = new kit.PathBuilder(contour.getSegment(from, to, true))
  // A dash as long as the whole closed contour needs a join where it meets itself, not two flat
  // ends.
  if (contour.isClosed() && to - from >= contour.length()) segment.close()
  const piece = segment.detachAndDelete()
  const area = piece.makeStroked({ ...stroke, cap: kit.StrokeCap.Butt })
  if (area) builder.addPath(area)
  area?.delete()
  piece.delete()
}

/** `way`: 1 where the piece ends, −1 where it begins. */
function addCap(
  kit: CanvasKit,
  builder: PathBuilder,
  contour: ContourMeasure,
  at: number,
  way: 1 | -1,
  cap: StrokeCap,
  radius: number,
): void {
  if (cap === 'Butt') return
  const [x = 0, y = 0, cos = 1, sin = 0] = contour.getPosTan(at)
  if (cap === 'Round') {
    // Angle in degrees that points away from the piece. The half circle runs from 90 before it to
    // 90 after it.
    const outwards = (Math.atan2(sin * way, cos * way) * 180) / Math.PI
    builder.addArc(kit.LTRBRect(x - radius, y - radius, x + radius, y + radius), outwards - 90, 180).close()
    return
  }
  const [alongX, alongY] = [cos * radius * way, sin * radius * way]
  // In units of the radius, away from the piece and across it. At (10, 0) on a line to the right,
  // a radius of 2 gives a box from (10, −2) to (12, 2).
  const corner = (out: number, aside: number) => [x + alongX * out - alongY * aside, y + alongY * out + alongX * aside]
  builder.addPolygon([corner(0, -1), corner(1, -1), corner(1, 1), corner(0, 1)].flat(), true)
}
