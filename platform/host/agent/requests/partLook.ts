import { contrast, legible, mixedColor, readableOn } from 'basics/colors'
import { overlap } from 'basics/geometry'
import type { Rectangle } from 'configurations/placements'
import type { FontWeight } from 'editor-kit/module'
import { type Block, nearestFont } from 'platform/engine-module/scene-form'
import { logoOn } from '../../design/compositions/logoOn'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { colorName } from '../../design/plan/look/colorName'
import { colorNamed } from '../../design/plan/look/colorsIn'
import { colorOf, paint, showPicture } from '../../design/scene/fills'
import { fitAgain } from '../../design/scene/fitAgain'
import { isOnPage } from '../../design/scene/followPlan'
import { measured } from '../../design/scene/measured'
import { contentsOf, type OpenScene } from '../../design/scene/OpenScene'
import type { Edit } from './Edit'
import { blocksMeant, type IsMeant, pagesNamed } from './meant'
import { darker, letterCuts, lighter, meaningIn, sizes } from './vocabulary'

/** Another size, weight or colour for single things of a design, so that whatever stands there can still be read. */

export function colorIn(said: string): ((color: string) => string) | undefined {
  const color = colorNamed(said)?.hex
  return color ? () => color : shaded(said)
}

/** Another size, weight or colour for single things, on the page of this name or on all; nothing when the words ask for none. */
export function partLook(said: string, isMeant: IsMeant, name?: string): Edit | undefined {
  const [size, cuts, next] = [meaningIn(sizes, said), meaningIn(letterCuts, said), colorIn(said)]
  if (!size && !cuts && !next) return undefined
  return {
    isAboutSizes: size !== undefined || cuts !== undefined,
    scene: (open) => {
      for (const { page, block } of blocksMeant(open, isMeant, name)) {
        if (cuts) setLetters(open, page, block, cuts)
        if (size) resize(open, page, block, size)
        if (next) paintPart(open, page, block, next)
      }
    },
  }
}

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
    for (const page of pagesNamed(open, name)) {
      const was = colorOf(open.blocks, page) ?? unknown
      paint(open.blocks, page, next(was))
      keepReadable(open, page, plan, was)
    }
  },
})

/** A thing on a page. Words that can't be told from it get another shade of their colour. */
function paintPart(open: OpenScene, page: Block, block: Block, next: NextColor): void {
  const wanted = next(colorOf(open.blocks, block) ?? unknown)
  const ground = block.type.name === 'text' && isOnPage(open, page, block) && colorOf(open.blocks, page)
  const isHidden = ground && contrast(ground, wanted) < 1.8
  // There is no other white.
  if (isHidden && /^(?:white|black)$/.test(colorName(wanted).en)) return
  paint(open.blocks, block, isHidden ? legible(wanted, ground, 2.5) : wanted)
}

/** On another ground words may need another ink, and the logo its other version. */
function keepReadable(open: OpenScene, page: Block, { logo, palette }: DesignPlan, was: string): void {
  const ground = colorOf(open.blocks, page)
  if (!ground) return
  const contents = contentsOf(open, page)
  const label = contents.find(({ values }) => values.name === 'Logo ground')
  const behindLogo = (label && colorOf(open.blocks, label)) ?? ground
  for (const block of contents) {
    if (logo && block.values.name === 'Logo') showPicture(open, block, logoOn(logo, behindLogo).file)
    const ink = (block.type.name === 'text' || block.values.name === 'Line') && colorOf(open.blocks, block)
    // What could be seen before and can't any more.
    const enough = Math.min(block.type.name === 'text' ? 4.5 : 1.5, contrast(ink || was, was))
    if (!ink || contrast(ink, ground) >= enough || !isOnPage(open, page, block)) continue
    // What the person has painted keeps its colour in another shade.
    const isOurs = Object.values(palette).includes(ink)
    paint(open.blocks, block, isOurs ? readableOn(ground, '#16151a', '#ffffff') : legible(ink, ground))
  }
}

/** Setups whose pages have words and pictures where they are, at the size that they have there. */
export const isFixed = ({ setup }: DesignPlan): boolean =>
  setup === 'store-listing' || setup === 'product-mockup' || setup === 'photo-editor'

/** Makes one thing on a page larger or smaller: texts make room for each other, and all else grows as far as it covers no other words. */
function resize(open: OpenScene, page: Block, block: Block, factor: number): void {
  const { blocks } = open
  const { x, y, width, height } = block.values
  if (block.type.name === 'text') {
    if (factor > 1) fitAgain(open, page, block, { largest: factor })
    else blocks.write(block, 'text/fontSize', block.values['text/fontSize'] * factor)
    return
  }
  const texts = contentsOf(open, page).filter(({ type }) => type.name === 'text')
  const covered = (frame: Rectangle) => texts.filter((text) => overlap(frame, measured(open).frame(text))).length
  const frame = [factor, Math.sqrt(factor), factor ** 0.25]
    .map((by) => ({
      x: x - (width * (by - 1)) / 2,
      y: y - (height * (by - 1)) / 2,
      width: width * by,
      height: height * by,
    }))
    .find((next) => covered(next) <= covered(block.values))
  if (frame) for (const side of ['x', 'y', 'width', 'height'] as const) blocks.write(block, side, frame[side])
}

/** Gives a text the first of these weights that is another one than it has, or slants it. */
function setLetters(open: OpenScene, page: Block, block: Block, cuts: readonly (FontWeight | 'italic')[]): void {
  if (!block.values.textFont) return
  const { typeface, weight, style } = block.values.textFont
  const font = cuts
    .map((cut) => (cut === 'italic' ? nearestFont(typeface, weight, cut) : nearestFont(typeface, cut, style)))
    .find((each) => each && (each.weight !== weight || each.style !== style))
  if (!font) return
  open.blocks.write(block, 'textFont', font)
  open.blocks.write(block, 'text/fontFileUri', font.uri)
  fitAgain(open, page, block)
}
