import { overlap } from 'basics/geometry'
import type { Rectangle } from 'configurations/placements'
import type { FontWeight } from 'editor-kit/module'
import { type Block, nearestFont } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { fitAgain } from '../../design/scene/fitAgain'
import { measured } from '../../design/scene/measured'
import { contentsOf, type OpenScene } from '../../design/scene/OpenScene'

/** Setups whose pages have words and pictures where they are, at the size that they have there. */
export const isFixed = ({ setup }: DesignPlan): boolean =>
  setup === 'store-listing' || setup === 'product-mockup' || setup === 'photo-editor'

/** Makes one thing on a page larger or smaller: texts make room for each other, and all else grows as far as it covers no other words. */
export function resize(open: OpenScene, page: Block, block: Block, factor: number): void {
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
export function setLetters(open: OpenScene, page: Block, block: Block, cuts: readonly (FontWeight | 'italic')[]): void {
  const { textFont: now } = block.values
  if (!now) return
  const font = cuts
    .map((cut) =>
      cut === 'italic' ? nearestFont(now.typeface, now.weight, cut) : nearestFont(now.typeface, cut, now.style),
    )
    .find((each) => each && each.uri !== now.uri)
  if (!font) return
  open.blocks.write(block, 'textFont', font)
  open.blocks.write(block, 'text/fontFileUri', font.uri)
  fitAgain(open, page, block)
}
