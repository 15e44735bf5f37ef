import type { Vec2 } from 'editor-kit/module'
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
  /** By its values where most of them have nothing to do. */
  readonly code: string | ((values: BlockValues) => string)
  /** Blurred copies of the picture: their sigmas in parts of the longer side. */
  readonly soft?: (values: BlockValues) => readonly number[]
  /** How far something without a frame spreads, in parts of the longer side. */
  readonly reach?: (values: BlockValues) => number
  /** The size of its pixels, in parts of the longer side: the program runs once for each, and `place` is its middle. */
  readonly cell?: (values: BlockValues) => Vec2
  /** Leaves every pixel as it is. */
  readonly isIdle?: (values: BlockValues) => boolean
}

/** A blurred edge has faded away by then. */
export const blurReach = (sigma: number): number => 3 * sigma
