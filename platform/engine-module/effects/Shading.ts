import type { BlockValues } from '../schema'

/**
 * An effect as a program in the drawing library's shading language. It defines `half4 look(float2 place)`, the colour at a
 * place in pixels from the frame's corner, and finds there:
 *
 * - `picture`, the pixels so far, and `see(place)`, their plain colour;
 * - `frame`, the frame's size in pixels, and `extent`, its longer side: lengths follow from them, so that an effect looks the
 *   same at every size;
 * - its properties by their last names, colours with their alpha, and its `soft0`, `soft1` …
 */
export interface Shading {
  readonly code: string
  /** Blurred copies of the picture: their sigmas in parts of the longer side. */
  readonly soft?: (values: BlockValues) => readonly number[]
  /** How far something without a frame spreads, in parts of the longer side. */
  readonly reach?: (values: BlockValues) => number
  /** Leaves every pixel as it is. */
  readonly isIdle?: (values: BlockValues) => boolean
}

/** A blurred edge has faded away by then. */
export const blurReach = (sigma: number): number => 3 * sigma
