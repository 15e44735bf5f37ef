import type { NativeColor, Vec2 } from 'editor-kit/module'

/** Corners, x and y in turn, in parts of a block's frame. What reaches beyond the frame takes strokes and shadows along. */
export type Polygon = readonly number[]

/**
 * A block on its way, or one of the pieces into which it has come apart. What isn't named is as it will be at rest. Lengths are
 * parts of the block's frame.
 */
export interface Piece {
  /** Only this of the block belongs to the piece, and moves with it. */
  readonly part?: readonly Polygon[]
  /** The piece is seen within this only, which stays where it is. */
  readonly window?: readonly Polygon[]
  readonly x?: number
  readonly y?: number
  /** Parts of the way out of the page: sideways and downwards. */
  readonly leave?: Vec2
  readonly scaleX?: number
  readonly scaleY?: number
  /** Clockwise, in full turns. */
  readonly turn?: number
  /** What stays in place when the piece is scaled or turned; the middle of the frame unless it says otherwise. */
  readonly pivot?: Vec2
  readonly opacity?: number
  readonly blur?: number
  /** How far the picture is out of shape. */
  readonly warp?: number
  /** Lies over what the piece shows. */
  readonly veil?: { readonly color: NativeColor; readonly opacity: number }
  /** Seen from the left up to here, with a soft edge that is as wide as the rest of the frame is long. */
  readonly softEdge?: number
  /** Painted over the piece, also where it shows nothing yet. */
  readonly ink?: { readonly area: Polygon; readonly color: NativeColor }
}

/** From side to side, and well beyond the frame. */
export const band = (left: number, top: number, right: number, bottom: number): Polygon => [
  left,
  top,
  right,
  top,
  right,
  bottom,
  left,
  bottom,
]

/** Exactly the frame. */
export const frame: Polygon = band(0, 0, 1, 1)

/** Farther than anything reaches out of a frame. */
export const beyond = 3
