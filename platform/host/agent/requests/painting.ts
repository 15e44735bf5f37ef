import { contrast, legible, mixedColor, readableOn } from 'basics/colors'
import type { Block } from 'platform/engine-module/scene-form'
import { logoOn } from '../../design/compositions/logoOn'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorOf, paint, showPicture } from '../../design/scene/fills'
import { isOnPage } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import { familyOf } from './colorName'
import type { Edit } from './Edit'
import { darker, lighter } from './vocabulary'

/** Other colours for single things of a design, so that whatever stands there can still be read. */

type NextColor = (color: string) => string

/** "Darker", "lighter": against the colour that is there. */
export function shaded(said: string): NextColor | undefined {
  const towards = said.search(darker) >= 0 ? '#000000' : said.search(lighter) >= 0 ? '#ffffff' : undefined
  return towards ? (color) => mixedColor(color, towards, 0.3) : undefined
}

const unknown = '#888888'

/** The ground of one page, or of all of them. */
export const paintGround = (next: NextColor, name?: string): Edit => ({
  // Under a picture nobody would see it.
  plan: (plan) => (plan.hasPictureGround ? { ...plan, hasPictureGround: undefined } : plan),
  scene: (open, plan) => {
    for (const each of pagesIn(open))
      if (name === undefined || name === each.values.name) {
        paint(open.blocks, each, next(colorOf(open.blocks, each) ?? unknown))
        keepReadable(open, each, plan)
      }
  },
})

interface Part {
  readonly page: Block
  readonly block: Block
}

/** A thing on a page. Words that can't be told from it get another shade of their colour, or where that has none, another ground. */
export function paintPart(open: OpenScene, { page, block }: Part, next: NextColor, plan: DesignPlan): void {
  const wanted = next(colorOf(open.blocks, block) ?? unknown)
  const ground = colorOf(open.blocks, page)
  const isClear =
    !ground || block.type.name !== 'text' || contrast(ground, wanted) > 1.8 || !isOnPage(open, page, block)
  const hasShades = !['black', 'grey', 'white'].includes(familyOf(wanted))
  const ink = isClear || !hasShades ? wanted : legible(wanted, ground, 2.5)
  paint(open.blocks, block, ink)
  if (isClear || hasShades) return
  const { palette } = plan
  paint(open.blocks, page, readableOn(ink, palette.ink, palette.ground, palette.second))
  keepReadable(open, page, plan)
}

/** On another ground words may need another ink, and the logo its other version. */
function keepReadable(open: OpenScene, page: Block, { logo, palette }: DesignPlan): void {
  const ground = colorOf(open.blocks, page)
  if (!ground) return
  const contents = contentsOf(open, page)
  const label = contents.find(({ values }) => values.name === 'Logo ground')
  const behindLogo = (label && colorOf(open.blocks, label)) ?? ground
  for (const block of contents) {
    if (logo && block.values.name === 'Logo') showPicture(open, block, logoOn(logo, behindLogo).file)
    const ink = (block.type.name === 'text' || block.values.name === 'Line') && colorOf(open.blocks, block)
    if (ink && contrast(ink, ground) < 4.5 && isOnPage(open, page, block))
      // What the person has painted keeps its colour in another shade.
      paint(
        open.blocks,
        block,
        Object.values(palette).includes(ink) ? readableOn(ground, '#16151a', '#ffffff') : legible(ink, ground),
      )
  }
}
