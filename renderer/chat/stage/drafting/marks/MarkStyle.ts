import type { DraftingColors } from '../colors'
import type { Dice } from '../dice'

export type Range = readonly [low: number, high: number]

/**
 * One kind of drafting mark. `init` throws the dice once for the mark's whole life; `draw` paints that throw around the
 * origin, so that the same `spec` always gives the same picture.
 */
export interface MarkStyle<Spec = unknown> {
  /** How often it is chosen, against the other styles' weights. */
  readonly weight: number
  readonly alpha: Range
  init(dice: Dice): Spec
  /** Called with ink as fill and stroke, solid lines of width 1 and butt caps. */
  draw(context: CanvasRenderingContext2D, spec: Spec, colors: DraftingColors): void
}

export const markStyle = <Spec>(style: MarkStyle<Spec>): MarkStyle<Spec> => style
