import { overlap } from 'basics/geometry'
import type { Rectangle } from 'configurations/placements'
import type { FontWeight } from 'editor-kit/module'
import { type Block, nearestFont } from 'platform/engine-module/scene-form'
import { fitAgain } from '../../design/scene/fitAgain'
import { measured } from '../../design/scene/measured'
import { contentsOf, type OpenScene } from '../../design/scene/OpenScene'

/** Makes one thing on a page larger or smaller: what grows makes room, and stays off words that it didn't cover. */
export function resize(open: OpenScene, page: Block, block: Block, factor: number): void {
  const { blocks } = open
  if (block.type.name === 'text') {
    if (factor > 1) fitAgain(open, page, block, { largest: factor })
    else blocks.write(block, 'text/fontSize', block.values['text/fontSize'] * factor)
    return
  }
  const texts = contentsOf(open, page).filter(({ type }) => type.name === 'text')
  const covered = (frame: Rectangle) => texts.filter((text) => overlap(frame, measured(open).frame(text))).length
  const frame = (factor > 1 ? [factor, 1.15, 1.08] : [factor])
    .map((step) => scaled(block.values, step, page.values))
    .find((grown) => factor < 1 || covered(grown) <= covered(block.values))
  if (frame) for (const side of ['x', 'y', 'width', 'height'] as const) blocks.write(block, side, frame[side])
}

/** Gives a text the first of these weights that is another one than it has, or slants it. */
export function setLetters(open: OpenScene, page: Block, block: Block, cuts: readonly (FontWeight | 'italic')[]): void {
  const { textFont: now } = block.values
  const font = cuts
    .map(
      (cut) =>
        now &&
        nearestFont(now.typeface, ...(cut === 'italic' ? ([now.weight, cut] as const) : ([cut, now.style] as const))),
    )
    .find((each) => each && each.uri !== now?.uri)
  if (!font) return
  open.blocks.write(block, 'textFont', font)
  open.blocks.write(block, 'text/fontFileUri', font.uri)
  fitAgain(open, page, block)
}

/** It grows and shrinks about its middle, or from the edge of the page at which it stands. */
function scaled({ x, y, width, height }: Rectangle, factor: number, page: Pick<Rectangle, 'width' | 'height'>) {
  const within = (start: number, length: number, side: number) => {
    const [isAtStart, isAtEnd] = [start < 1, start + length > side - 1]
    const room = side - length * factor
    if (isAtStart !== isAtEnd) return isAtStart ? Math.min(0, room) : Math.max(0, room)
    return Math.max(0, Math.min(room, start - (length * (factor - 1)) / 2))
  }
  return {
    x: within(x, width, page.width),
    y: within(y, height, page.height),
    width: width * factor,
    height: height * factor,
  }
}
