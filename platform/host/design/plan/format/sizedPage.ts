import type { PageSize } from 'configurations'
import type { PlanPage } from '../DesignPlan'
import { bleedAt, sheetOf } from './paper'
import type { WantedSize } from './sizeIn'

export type Size = PageSize & Pick<PlanPage, 'dpi' | 'bleed'>

const smallestSide = 16
const largestSide = 10_000

/** The usual page in the size, shape and direction that the brief wants. */
export function sizedPage(usual: Size, wanted: WantedSize | undefined): Size {
  if (!wanted) return usual
  const { pixels, paper, isNamed, ratio, turned, bleed } = wanted
  const isWide = usual.width > usual.height
  const within = (side: number) => Math.round(Math.min(largestSide, Math.max(smallestSide, side)))
  let size: Size = usual
  if (pixels)
    size = { ...(usual.dpi && { dpi: usual.dpi }), width: within(pixels.width), height: within(pixels.height) }
  // A sheet that is known by its name lies as such designs do.
  if (paper) size = sheetOf(isNamed && isWide && usual.dpi ? [paper[1], paper[0]] : paper)
  if (ratio) {
    const short = Math.min(usual.width, usual.height)
    size = { ...usual, width: within(short * Math.max(1, ratio)), height: within(short / Math.min(1, ratio)) }
  }
  const lies = size.width >= size.height ? 'landscape' : 'portrait'
  if (turned && turned !== lies) size = { ...size, width: size.height, height: size.width }
  return bleed === undefined ? size : { ...size, bleed: bleedAt(size.dpi ?? 72, bleed) }
}
