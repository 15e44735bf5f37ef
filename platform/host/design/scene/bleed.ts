import { Blocks, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'
import type { Block, PageLayout } from '../PageLayout'
import { bleedAt } from '../plan/format/paper'

/** Lets what reaches the edge of a page go on beyond it. */
export function overTheEdge<Placed extends Block>(block: Placed, page: PageLayout, bleed: number): Placed {
  if (block.kind === 'text') return block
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

export function hasBleed(text: string): boolean {
  const blocks = new Blocks()
  makeScene(blocks, readText(text))
  return [...blocks.all()].some(
    ({ type, values }) =>
      type.name === 'page' && values['page/marginEnabled'] && sides.some((side) => values[`page/margin/${side}`] > 0),
  )
}

/** A design for paper as a press wants it: with bleed, also where nobody has thought of it. */
export function withBleed(text: string): string {
  const blocks = new Blocks()
  const scene = makeScene(blocks, readText(text))
  if (scene.values.designUnit !== 'Pixel') return text
  const bleed = bleedAt(scene.values['scene/dpi'])
  for (const block of blocks.all()) {
    if (block.type.name !== 'page' || block.values['page/marginEnabled']) continue
    blocks.write(block, 'page/marginEnabled', true)
    for (const side of sides) blocks.write(block, `page/margin/${side}`, bleed)
  }
  return sceneToText(blocks, scene)
}
