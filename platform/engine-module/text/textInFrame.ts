import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import type { Line } from './layout/LaidParagraph'
import type { TextLayout } from './layout/TextLayout'
import type { TextLayouts } from './layout/TextLayouts'

/** A text in its frame. */
export interface FramedText {
  readonly layout: TextLayout
  /** Where the layout begins in the block's coordinates. */
  readonly origin: Vec2
  /** Those that the frame doesn't hide. */
  readonly lines: readonly Line[]
}

export const isText = ({ type }: Block): boolean => type.name === 'text' || type.name === 'caption'

/** The sides of the frame that don't follow the text. */
export const fixedSides = ({ values }: Block, { width, height }: Size): Partial<Size> => ({
  ...(values.widthMode !== 'Auto' && { width }),
  ...(values.heightMode !== 'Auto' && { height }),
})

export function textInFrame({ geometry }: Engine, layouts: TextLayouts, block: Block, size?: Size): FramedText {
  const frame = size ?? geometry.size(block)
  const layout = layouts.of(block, fixedSides(block, frame))
  const { values } = block
  const part = { Top: 0, Center: 0.5, Bottom: 1 }[values['text/verticalAlignment']]
  const origin = { x: 0, y: values.heightMode === 'Auto' ? 0 : (frame.height - layout.height) * part }
  return {
    layout,
    origin,
    get lines() {
      return hidesLines(block) ? layout.lines.filter((line) => fits(line, origin.y, frame.height)) : layout.lines
    },
  }
}

export const hidesLines = ({ values }: Block): boolean =>
  values['text/clipLinesOutsideOfFrame'] && values.heightMode !== 'Auto'

const tolerance = 1e-3

const fits = ({ y, height }: Line, offset: number, frameHeight: number): boolean =>
  offset + y >= -tolerance * frameHeight && offset + y + height <= frameHeight * (1 + tolerance)
