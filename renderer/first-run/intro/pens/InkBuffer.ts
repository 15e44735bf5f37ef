/** Numbers that one segment takes: x0, y0, x1, y1, width, alpha, cap, tone. */
export const segmentFloats = 8

/** Colour codes of a segment, beside 0 to 2 for the accents. */
export const inkTone = 3
/** Ink in a picture with colours of its own, where it is drawn heavier. */
export const paletteInkTone = 3.4
/** An own colour is packed behind this: 4 + red · 65536 + green · 256 + blue. */
export const packedToneBase = 4

/** Room for any picture of the intro: growing takes longer than a frame, and memory that nothing is drawn into costs nothing. */
const usualCapacity = 524_288

/**
 * A drawing as the pens leave it: short straight segments, stored just as the graphics card takes them.
 * The unit is the drawing's height, the origin its centre, y points down.
 */
export class InkBuffer {
  segments: Float32Array
  /** The pen that drew each segment. */
  pens: Uint8Array
  /** How many segments there are. */
  n = 0

  constructor(capacity = usualCapacity) {
    this.segments = new Float32Array(capacity * segmentFloats)
    this.pens = new Uint8Array(capacity)
  }

  add(
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    width: number,
    alpha: number,
    cap: 0 | 1,
    tone: number,
    pen: number,
  ) {
    if (this.n === this.pens.length) this.grow()
    const { segments } = this
    let at = this.n * segmentFloats
    segments[at++] = x0
    segments[at++] = y0
    segments[at++] = x1
    segments[at++] = y1
    segments[at++] = width
    segments[at++] = alpha
    segments[at++] = cap
    segments[at] = tone
    this.pens[this.n++] = pen
  }

  private grow() {
    const { segments, pens } = this
    this.segments = new Float32Array(segments.length * 2)
    this.segments.set(segments)
    this.pens = new Uint8Array(pens.length * 2)
    this.pens.set(pens)
  }
}

/** The lowest point of a drawing that can be seen, or -1 when nothing can: the faintest strokes don't count. */
export function bottom({ segments, n }: InkBuffer): number {
  let lowest = -1
  for (let at = 0; at < n * segmentFloats; at += segmentFloats) {
    if (segments[at + 5]! > 0.05) lowest = Math.max(lowest, segments[at + 1]!, segments[at + 3]!)
  }
  return lowest
}
