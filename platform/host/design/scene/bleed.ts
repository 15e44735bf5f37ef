/*
 * Provides bleed at two stages: a block in a page layout is stretched past the edges that it
 * touches, and a saved scene gets page margins that hold the bleed. The second works on the
 * scene's text, which is opened, changed and written out again.
 */
import type { Block, PageLayout } from '../PageLayout'
import { bleedAt } from '../plan/format/sizedPage'
import { type Values, writeAll } from './make'
import { closeScene, openScene, pagesIn } from './OpenScene'

/** Lets what reaches the edge of a page go on beyond it. */
export function overTheEdge<Placed extends Block>(block: Placed, page: PageLayout, bleed: number): Placed {
  // A text would break differently in another width, so it keeps its frame.
  if (block.kind === 'text') return block
  // Less than one unit off counts as touching. With a bleed of 30, a block from 0 to 1000 on a
  // page 1000 wide then starts at -30 and is 1060 wide.
  const touches = (gap: number) => (Math.abs(gap) < 1 ? bleed : 0)
  const [left, top] = [touches(block.x), touches(block.y)]
  const right = touches(page.width - block.x - block.width)
  const bottom = touches(page.height - block.y - block.height)
  return {
    ...block,
    x: block.x - left,
    y: block.y - top,
    width: block.width + left + right,
    height: block.height + top + bottom,
  }
}

const sides = ['top', 'right', 'bottom', 'left'] as const

const marginsOf = (bleed: number): Values => ({
  'page/marginEnabled': true,
  ...Object.fromEntries(sides.map((side) => [`page/margin/${side}`, bleed])),
})

/**
 * One page is enough, but its margins must be both enabled and above zero on some side.
 */
export const hasBleed = (text: string): boolean =>
  pagesIn(openScene(text)).some(
    ({ values }) => values['page/marginEnabled'] && sides.some((side) => values[`page/margin/${side}`] > 0),
  )

/** A design for paper as a press wants it: with bleed, also where nobody has thought of it. */
export function withBleed(text: string): string {
  const open = openScene(text)
  const { designUnit, 'scene/dpi': dpi } = open.scene.values
  // A scene in another unit comes back as the same text, not even written anew.
  if (designUnit !== 'Pixel') return text
  // Pages with margins enabled keep their own values.
  for (const page of pagesIn(open))
    if (!page.values['page/marginEnabled']) writeAll(open.blocks, page, marginsOf(bleedAt(dpi)))
  return closeScene(open)
}
