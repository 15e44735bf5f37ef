/*
 * Lays a small poster out on an empty page: three texts and a picture over an accent-coloured
 * panel. Positions and widths are fractions of the page size, so the layout follows the page's
 * format, while the font sizes are fixed.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { accent, addRectangle, addText } from './newBlocks'

const samples = [
  {
    eyebrow: 'THE SLOW WEEKEND',
    headline: 'Less rush.\nMore green.',
    details: 'Plants, people & a slower pace.\nSaturday 24 May · 10 am–6 pm',
    picture: 'sample-leaf.svg',
  },
  {
    eyebrow: 'A LITTLE SPACE TO GROW',
    headline: 'Make room\nfor the outdoors.',
    details: 'Small rituals. Fresh perspectives.\nA weekend that feels like you.',
    picture: 'sample-leaf-2.svg',
  },
] as const

/** Fills a new page with something to try things out on. The first page says something else than the others. */
export function buildSamplePage({ block, scene }: TrelvoEngine, page: BlockId): void {
  const [pageWidth, pageHeight] = [block.getWidth(page), block.getHeight(page)]
  // The count includes the new page if it is already in the scene: one page gives the first
  // sample, two or more the second.
  const { eyebrow, headline, details, picture } = samples[scene.getPages().length > 1 ? 1 : 0]
  const at = (y: number) => ({ x: 0.07 * pageWidth, y: y * pageHeight, width: 0.86 * pageWidth })
  // The panel ends at 0.42 + 0.31 = 0.73 of the height, which leaves 0.05 free above the details.
  const panel = { ...at(0.42), height: 0.31 * pageHeight }
  addText(block, page, { name: 'eyebrow', ...at(0.06), text: eyebrow, fontSize: 28 })
  addText(block, page, { name: 'headline', ...at(0.13), text: headline, fontSize: 100 })
  addText(block, page, { name: 'details', ...at(0.78), text: details, fontSize: 32 })
  addRectangle(block, page, { name: 'Accent panel', ...panel, fill: accent, role: 'accent' })
  addRectangle(block, page, { name: 'image:Botanical illustration', ...panel, fill: picture })
  // Runs last, so that it reaches all the blocks added above.
  for (const child of block.getChildren(page)) block.setScopeEnabled(child, 'lifecycle/destroy', true)
}
