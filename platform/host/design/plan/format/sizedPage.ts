import { configForSetup, type PageSize } from 'configurations'
import { type Paper, sideIn, sizeIn } from '../../values/sizeIn'
import type { PlanPage } from '../DesignPlan'
import type { BriefRule } from './briefRules'

export type Size = PageSize & Pick<PlanPage, 'dpi'>

const smallestSide = 16
const largestSide = 10_000
/** What is larger than this at 300 to the inch is seen from farther away, and needs fewer. */
const longestSide = 4000
const coarser = [150, 100, 72, 50, 25]

/** Smaller prints are known by one of their sides. */
const stickersEnd = 80

const pixelsOf = (millimetres: number, dpi: number): number => Math.round((millimetres / 25.4) * dpi)

/** A page that measures on paper what it should, with as many pixels to the inch as presses want. */
function sheetOf(paper: Paper): Size {
  const longer = Math.max(...paper)
  const dpi =
    pixelsOf(longer, 300) <= longestSide ? 300 : (coarser.find((each) => pixelsOf(longer, each) <= largestSide) ?? 10)
  return { width: pixelsOf(paper[0], dpi), height: pixelsOf(paper[1], dpi), dpi }
}

/** What a press prints beyond the cut, so that no white edge is left where the knife misses it, in pixels: rather more than less. */
export const bleedAt = (dpi: number): number => Math.ceil((3 / 25.4) * dpi)

/** The usual page of a kind of design, in the size, shape and direction that the brief wants. */
export function sizedPage(rule: Pick<BriefRule, 'setup' | 'size' | 'paper'>, brief: string): Size {
  const usual: Size = { ...configForSetup(rule.setup).page, ...rule.size, ...(rule.paper && sheetOf(rule.paper)) }
  const { pixels, paper, isNamed, ratio, turned } = sizeIn(brief) ?? {}
  const isWide = usual.width > usual.height
  const within = (side: number) => Math.round(Math.min(largestSide, Math.max(smallestSide, side)))
  let size = usual
  if (pixels)
    size = { ...(usual.dpi && { dpi: usual.dpi }), width: within(pixels.width), height: within(pixels.height) }
  // A sheet that is known by its name lies as such designs do.
  if (paper) size = sheetOf(isNamed && isWide && usual.dpi ? [paper[1], paper[0]] : paper)
  if (ratio) {
    const short = Math.min(usual.width, usual.height)
    size = { ...usual, width: within(short * Math.max(1, ratio)), height: within(short / Math.min(1, ratio)) }
  }
  const side = rule.paper && Math.max(...rule.paper) < stickersEnd && size === usual ? sideIn(brief) : undefined
  if (rule.paper && side) size = sheetOf([side, (side * rule.paper[1]) / rule.paper[0]])
  const lies = size.width >= size.height ? 'landscape' : 'portrait'
  // Who gives both sides in pixels has said how the page lies.
  return turned && turned !== lies && !pixels ? { ...size, width: size.height, height: size.width } : size
}
