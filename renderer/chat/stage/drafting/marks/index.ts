import type { MarkStyle } from './MarkStyle'
import { comb, dotrows, drips, fan, guide, plumb, ruler, wave } from './rules'
import { bar, barcode, block, chevrons, circles, crosses, dial, gradientBar, swatches, wedge } from './shapes'

const styles = {
  bar,
  plumb,
  comb,
  guide,
  fan,
  gradientBar,
  barcode,
  ruler,
  dial,
  wave,
  chevrons,
  crosses,
  circles,
  dotrows,
  drips,
  wedge,
  block,
  swatches,
}

export type MarkName = keyof typeof styles

/** In the order in which a mark is chosen by weight. */
export const markStyles: Readonly<Record<MarkName, MarkStyle>> = styles
