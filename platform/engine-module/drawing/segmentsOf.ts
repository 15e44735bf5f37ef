/*
 * Reads the flat list of numbers that a path gives out and turns it into typed segments. Each verb
 * is followed by a fixed count of coordinates, which tells where the next verb stands. The end of
 * the segment before is carried along, because quadratic and conic curves need it to become cubic
 * ones.
 */
import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'

export type Segment =
  | { readonly type: 'move' | 'line'; readonly end: Vec2 }
  | { readonly type: 'curve'; readonly first: Vec2; readonly second: Vec2; readonly end: Vec2 }
  | { readonly type: 'close' }

/** A path in lines and cubic curves alone, whatever it was made of. */
export function segmentsOf(kit: CanvasKit, path: Path): Segment[] {
  // How many numbers follow each verb. Closing has none and is not listed, so it falls back to 0.
  const lengths = new Map([
    [kit.MOVE_VERB, 2],
    [kit.LINE_VERB, 2],
    [kit.QUAD_VERB, 4],
    [kit.CONIC_VERB, 5],
    [kit.CUBIC_VERB, 6],
  ])
  const commands = path.toCmds()
  const segments: Segment[] = []
  let from: Vec2 = { x: 0, y: 0 }
  for (let at = 0; at < commands.length; ) {
    const verb = commands[at]!
    const length = lengths.get(verb) ?? 0
    const segment = segmentOf(verb, [...commands.subarray(at + 1, at + 1 + length)])
    segments.push(segment)
    if (segment.type !== 'close') from = segment.end
    at += 1 + length
  }
  return segments

  function segmentOf(verb: number, numbers: readonly number[]): Segment {
    const point = (index: number): Vec2 => ({ x: numbers[index * 2]!, y: numbers[index * 2 + 1]! })
    switch (verb) {
      case kit.MOVE_VERB:
        return { type: 'move', end: point(0) }
      case kit.LINE_VERB:
        return { type: 'line', end: point(0) }
      case kit.CUBIC_VERB:
        return { type: 'curve', first: point(0), second: point(1), end: point(2) }
      case kit.QUAD_VERB:
      case kit.CONIC_VERB:
        // Only a conic has a fifth number, its weight. A quadratic curve is a conic of weight 1.
        return withOneControl(from, point(0), point(1), numbers[4] ?? 1)
      default:
        return { type: 'close' }
    }
  }
}

/** Both controls of the cubic curve lie on the way to the single one: how far, its weight says. */
function withOneControl(start: Vec2, control: Vec2, end: Vec2, weight: number): Segment {
  // Weight 1 gives 2/3, which matches a quadratic curve exactly: from (0, 0) with the control at
  // (3, 3), the first control is (2, 2). A quarter circle, of weight 0.707, gives about 0.552; for
  // conics the cubic is an approximation.
  const part = (4 * weight) / (3 * (1 + weight))
  const towards = (from: Vec2) => ({
    x: from.x + (control.x - from.x) * part,
    y: from.y + (control.y - from.y) * part,
  })
  return { type: 'curve', first: towards(start), second: towards(end), end }
}
