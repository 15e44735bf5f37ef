import { contrast, legible, mixedColor, readableOn } from 'basics/colors'
import type { Block } from 'platform/engine-module/scene-form'
import { logoOn } from '../../design/compositions/logoOn'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorName } from '../../design/plan/look/colorName'
import { colorOf, paint, showPicture } from '../../design/scene/fills'
import { isOnPage } from '../../design/scene/followPlan'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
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
    for (const page of pagesIn(open))
      if (name === undefined || name === page.values.name) {
        paint(open.blocks, page, next(colorOf(open.blocks, page) ?? unknown))
        keepReadable(open, page, plan)
      }
  },
})

/** A thing on a page. Words that can't be told from it get another shade of their colour. */
export function paintPart(open: OpenScene, page: Block, block: Block, next: NextColor): void {
  const wanted = next(colorOf(open.blocks, block) ?? unknown)
  const ground = block.type.name === 'text' && isOnPage(open, page, block) && colorOf(open.blocks, page)
  const isHidden = ground && contrast(ground, wanted) < 1.8
  // There is no other white.
  if (isHidden && /^(?:white|black)$/.test(colorName(wanted).en)) return
  paint(open.blocks, block, isHidden ? legible(wanted, ground, 2.5) : wanted)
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
    if (!ink || contrast(ink, ground) >= 4.5 || !isOnPage(open, page, block)) continue
    // What the person has painted keeps its colour in another shade.
    const isOurs = Object.values(palette).includes(ink)
    paint(open.blocks, block, isOurs ? readableOn(ground, '#16151a', '#ffffff') : legible(ink, ground))
  }
}
