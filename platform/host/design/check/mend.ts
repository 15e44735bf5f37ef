/*
 * Repairs an opened design in place, page by page. It reads the scene back as a layout, asks
 * faultsOf what is wrong, writes one correction to the scene and reads again, so each decision
 * rests on what the scene holds by then. Sizes come before colour, since shrinking can also move a
 * text. Pages and their plans are matched by position.
 */
import { readableOn } from 'basics/colors'
import type { Block } from 'platform/engine-module/scene-form'
import { fitText } from '../fitText'
import type { TextBlock } from '../PageLayout'
import type { PlanPage } from '../plan/DesignPlan'
import { paint } from '../scene/fills'
import { contentsOf, isText, type OpenScene, pagesIn } from '../scene/OpenScene'
import { readPage } from '../scene/readPage'
import { plain, writeText } from '../scene/texts'
import { behind, faultsOf } from './faultsOf'

const [step, mostSteps] = [0.9, 10]

/** Sets texts smaller that have no room where they stand, and gives those another colour that can't be told from their ground. */
export function mend(open: OpenScene, planned: readonly PlanPage[]): void {
  for (const [index, page] of pagesIn(open).entries()) {
    const check = () => {
      const layout = readPage(open, page)
      return { layout, ...faultsOf(layout, planned[index]) }
    }
    // One smaller text may free another, hence a new reading each round. Ten steps of 0.9 bring a
    // single text to about 35% of its size or less. The cap also ends the loop if the block isn't
    // found.
    for (let count = 0; count < mostSteps; count++) {
      const { beyond, crowded } = check()
      // Of two that run into each other the larger one has more to give.
      const [largest] = [...beyond, ...crowded].sort((a, b) => b.size - a.size)
      if (!largest) break
      shrink(open, page, largest)
    }
    const { layout, palest } = check()
    const ground = palest && palest.contrast < palest.least ? behind(layout, palest.text) : undefined
    const text = ground && palest && blockOf(open, page, palest.text)
    if (ground && text) paint(open.blocks, text, readableOn(ground, '#111111', '#ffffff'))
  }
}

/**
 * A layout's text holds no reference to its scene block, so name and exact text must both match;
 * the first match wins.
 */
const blockOf = (open: OpenScene, page: Block, { name, text }: TextBlock): Block | undefined =>
  contentsOf(open, page).find(
    (block) => isText(block) && block.values.name === name && block.values['text/text'] === text,
  )

function shrink(open: OpenScene, page: Block, text: TextBlock): void {
  const block = blockOf(open, page, text)
  if (!block) return
  const { blocks } = open
  const { x } = block.values
  // Leaves at least a tenth of the page for the text: on a page 1000 wide, an x of 1200 becomes
  // 900, and the width at most 100.
  const start = Math.max(0, Math.min(x, page.values.width * 0.9))
  const width = Math.min(text.width, page.values.width - start)
  const { size, lines } = fitText(plain(text.text), text.face, {
    width,
    height: Number.POSITIVE_INFINITY,
    lineHeight: text.lineHeight,
    largest: text.size * step,
    smallest: text.size * step * 0.5,
  })
  if (start !== x) blocks.write(block, 'x', start)
  if (block.values.widthMode !== 'Auto') blocks.write(block, 'width', width)
  if (block.values.textRuns.length === 0) writeText(blocks, block, lines.join('\n'))
  blocks.write(block, 'text/fontSize', size)
  if (block.values['text/automaticFontSizeEnabled']) blocks.write(block, 'text/maxAutomaticFontSize', size)
}
