import { contrast, legible, readableOn } from 'basics/colors'
import { overlap } from 'basics/geometry'
import type { Rectangle } from 'configurations/placements'
import type { FontWeight } from 'editor-kit/module'
import { type Block, insertPart, nearestFont } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../plan/DesignPlan'
import { colorName } from '../plan/look/colorName'
import { colorOf, paint } from './fills'
import { fitAgain } from './fitAgain'
import { isOnPage } from './followPlan'
import { make } from './make'
import { measured } from './measured'
import { contentsOf, isText, type OpenScene } from './OpenScene'
import { suitLogo } from './suitLogo'

/** Another size, weight or colour for single things on a page, so that whatever stands there can still be read. */

export type NextColor = (color: string) => string

const unknown = '#888888'

/** The ground of a page. Words on it may need another ink, and the logo its other version. */
export function paintGround(open: OpenScene, page: Block, plan: DesignPlan, next: NextColor): void {
  const was = colorOf(open.blocks, page) ?? unknown
  const ground = next(was)
  paint(open.blocks, page, ground)
  suitLogo(open, page, plan.logo)
  for (const block of contentsOf(open, page)) {
    const ink = (isText(block) || block.values.name === 'Line') && colorOf(open.blocks, block)
    // What could be seen before and can't any more.
    const enough = Math.min(isText(block) ? 4.5 : 1.5, contrast(ink || was, was))
    if (!ink || contrast(ink, ground) >= enough || !isOnPage(open, page, block)) continue
    // What the person has painted keeps its colour in another shade.
    const isOurs = Object.values(plan.palette).includes(ink)
    paint(open.blocks, block, isOurs ? readableOn(ground, '#16151a', '#ffffff') : legible(ink, ground))
  }
}

/** A thing on a page. Words that can't be told from it get another shade of their colour. */
export function paintPart(open: OpenScene, page: Block, block: Block, next: NextColor): void {
  const wanted = next(colorOf(open.blocks, block) ?? unknown)
  const ground = isText(block) && isOnPage(open, page, block) && colorOf(open.blocks, page)
  const isHidden = ground && contrast(ground, wanted) < 1.8
  // There is no other white.
  if (isHidden && /^(?:white|black)$/.test(colorName(wanted).en)) return
  paint(open.blocks, block, isHidden ? legible(wanted, ground, 2.5) : wanted)
}

/** Gives words that can hardly be told from their page the ink that can. */
export function paintToRead(open: OpenScene, page: Block, block: Block): void {
  const [ink, ground] = [block, page].map((each) => colorOf(open.blocks, each))
  if (isText(block) && ink && ground && isOnPage(open, page, block) && contrast(ink, ground) < 7)
    paint(open.blocks, block, readableOn(ground, '#16151a', '#ffffff'))
}

/** Makes one thing larger or smaller: texts make room for each other, and all else grows as far as it covers no other words. */
export function resize(open: OpenScene, page: Block, block: Block, factor: number): void {
  const { blocks } = open
  const { x, y, width, height } = block.values
  if (isText(block)) {
    if (factor > 1) fitAgain(open, page, block, { largest: factor })
    else blocks.write(block, 'text/fontSize', block.values['text/fontSize'] * factor)
    return
  }
  const texts = contentsOf(open, page).filter(isText)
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

export type LetterCut = FontWeight | 'italic'

/** Gives a text the first of these weights that is another one than it has, or slants it. */
export function setLetters(open: OpenScene, page: Block, block: Block, cuts: readonly LetterCut[]): void {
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

export type Tone = 'exposure' | 'saturation' | 'contrast' | 'temperature' | 'sharpness'

/** How light, strong or warm a picture is: an adjustment that the person finds in the editor. */
export function adjustTone({ blocks }: OpenScene, picture: Block, tone: Tone, step: number): void {
  const field = `effect/adjustments/${tone}` as const
  let effect = picture.values.effects
    .flatMap((id) => blocks.get(id) ?? [])
    .find(({ type }) => type.name === 'effect/adjustments')
  if (!effect) {
    effect = make(blocks, 'effect/adjustments')
    insertPart(blocks, picture, 'effects', effect, 0)
  }
  blocks.write(effect, field, Math.min(1, Math.max(-1, effect.values[field] + step)))
}
