/*
 * Composes pages for a range of briefs in every palette with four seeds, and checks each text's
 * contrast with the colour behind it. Colours wished for in words are tested beside the built-in
 * palettes.
 */
import { contrast } from 'basics/colors'
import type { Rectangle } from 'configurations/placements'
import { expect, test } from 'vitest'
import { composePages } from './composePages'
import type { Block, PageLayout } from './PageLayout'
import { colorsWished } from './plan/look/colorsWished'
import { palettes } from './plan/look/palettes'
import { planFromMessage } from './plan/planFromMessage'
import { groundOf } from './textBlock'

const isOn = (text: Rectangle, { x, y, width, height }: Rectangle) =>
  text.x >= x - 1 && text.y >= y - 1 && text.x + text.width <= x + width + 1 && text.y + text.height <= y + height + 1

/** The colour right behind a text. */
function behind({ ground, blocks }: PageLayout, text: Block & { readonly kind: 'text' }): string {
  // Later blocks cover earlier ones, so only those before the text count, and the last that holds
  // it whole wins. The text must be the very object from `blocks`, since `indexOf` compares by
  // identity.
  const shapes = blocks.slice(0, blocks.indexOf(text)).filter((block) => isOn(groundOf(text), block))
  const [shape] = shapes.toReversed()
  return text.ground?.color ?? (shape?.kind === 'shape' ? shape.color : ground)
}

const wished = ['dark', 'dark blue', 'dark red', 'black and yellow', 'orange', 'mint', 'pastel'].map(
  (colors) => colorsWished(colors)!,
)

test.each([
  'A pitch deck about bees, 6 slides',
  'A poster for the harbour run on 14 June, 10 am at the pier',
  'A story for the spring market, 4 April, Old Square',
  'App store screenshots for Tide',
  'A shirt for the harbour run, navy',
  'A video for the harbour run on 14 June',
  'A business card for Ada Moss, gardener, ada@moss.org',
  'A banner for the spring market on 4 April',
])('%s can be read in every colour', (brief) => {
  const plan = planFromMessage(brief)
  for (const palette of [...palettes, ...wished])
    for (const seed of [0, 1, 2, 3])
      for (const page of composePages({ ...plan, palette, seed }))
        for (const block of page.blocks) {
          if (block.kind !== 'text') continue
          // Measured against the page's mean side: 1080 by 1920 gives 1440, so letters above 90
          // are large. They need a ratio of 3, as in WCAG AA, smaller ones practically 4.5.
          const isLarge = block.size > Math.sqrt(page.width * page.height) / 16
          const clarity = contrast(block.color, behind(page, block))
          expect(clarity, `${block.name} in ${palette.name}, ${page.name}`).toBeGreaterThanOrEqual(isLarge ? 3 : 4.49)
        }
})
