import type { PageSize } from 'configurations'
import { anyOf } from '../brief/briefText'

/** Width and height in millimetres. */
export type Paper = readonly [width: number, height: number]

/** What is larger than this at 300 to the inch is seen from farther away, and needs fewer. */
const longestSide = 4000
const coarser = [150, 100, 72, 50, 25]
const largestPage = 10_000

/** A page that measures on paper what it should, with as many pixels to the inch as presses want. */
export function sheetOf(paper: Paper): PageSize & { readonly dpi: number } {
  const pixels = (millimeters: number, dpi: number) => Math.round((millimeters / 25.4) * dpi)
  const longer = Math.max(...paper)
  const dpi =
    pixels(longer, 300) <= longestSide ? 300 : (coarser.find((each) => pixels(longer, each) <= largestPage) ?? 10)
  return { width: pixels(paper[0], dpi), height: pixels(paper[1], dpi), dpi }
}

/** What a press prints beyond the cut, so that no white edge is left where the knife misses it, in pixels. */
export const bleedAt = (dpi: number, millimetres = 3): number => Math.round((millimetres / 25.4) * dpi)

/** What is to be printed on its back as well. */
export const bothSides = anyOf(
  '(?:both|two)[ -]sides?|(?:double|two)[ -]sided|front and back|(?:beid|doppel)seitig\\p{L}*|vorder- und rückseite',
)
