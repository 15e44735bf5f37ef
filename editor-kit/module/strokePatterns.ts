import type { StrokeCap, StrokeStyle } from './names'

export interface StrokePattern {
  /** Lengths on and off, in multiples of the stroke's width. */
  readonly dashes: readonly number[]
  /** Of both ends of a dash. */
  readonly cap: StrokeCap
}

/** How the engine draws each style, and by what the interface knows it again. */
export const strokePatterns: Readonly<Record<StrokeStyle, StrokePattern>> = {
  Solid: { dashes: [], cap: 'Butt' },
  Dashed: { dashes: [2, 2], cap: 'Butt' },
  DashedRound: { dashes: [1, 3], cap: 'Round' },
  LongDashed: { dashes: [4, 4], cap: 'Butt' },
  LongDashedRound: { dashes: [3, 5], cap: 'Round' },
  Dotted: { dashes: [0, 2], cap: 'Round' },
}
