import type { PageSize } from 'configurations'

/** Width and height in millimetres. */
export type Paper = readonly [width: number, height: number]

/** What is larger than this at 300 to the inch is seen from farther away, and needs fewer. */
const longestSide = 4000

/** A page that measures on paper what it should, with as many pixels to the inch as presses want. */
export function sheetOf(paper: Paper): PageSize & { readonly dpi: number } {
  const pixels = (millimeters: number, dpi: number) => Math.round((millimeters / 25.4) * dpi)
  const dpi = pixels(Math.max(...paper), 300) > longestSide ? 150 : 300
  const [width, height] = paper.map((side) => pixels(side, dpi))
  return { width, height, dpi }
}

/** What a press prints beyond the cut, so that no white edge is left where the knife misses it: 3 mm, in pixels. */
export const bleedAt = (dpi: number): number => Math.round((3 / 25.4) * dpi)
