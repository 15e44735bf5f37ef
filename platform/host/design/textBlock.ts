import type { Rectangle } from 'configurations/placements'
import { fitText, type TextRoom } from './fitText'
import type { TextBlock } from './PageLayout'
import { capHeight, type Face, firstBaseline, textWidth } from './typefaces'

export interface TextOrder extends Omit<TextRoom, 'lineHeight'> {
  readonly name: string
  readonly says?: TextBlock['says']
  readonly text: string
  readonly face: Face
  readonly color: string
  readonly x: number
  /** Where the capitals of the first line begin. */
  readonly y: number
  readonly lineHeight?: number
  readonly align?: TextBlock['align']
  /** Stands on the lower edge of its room instead of hanging from the upper one. */
  readonly standing?: boolean
}

/** A text as large as its room and its limits allow; the block is as high as its lines, from capitals to the last baseline. */
export function textBlock(order: TextOrder): TextBlock {
  const { name, says, text, face, color, x, y, width, align = 'left', lineHeight = 1.2, standing } = order
  const { size, lines } = fitText(text, face, { ...order, lineHeight })
  const height = capHeight(face, size) + (lines.length - 1) * size * lineHeight
  const top = standing ? y + order.height - height : y
  return { kind: 'text', name, says, text, x, y: top, width, height, lines, face, size, lineHeight, align, color }
}

/** What a text covers together with the colour behind it. */
export function groundOf({ x, y, face, size, lines, lineHeight, ground }: TextBlock): Rectangle {
  const padding = ground?.padding ?? 0
  const top = y + capHeight(face, size) - firstBaseline(face, size, lineHeight)
  return {
    x: x - padding,
    y: top - padding,
    width: Math.max(...lines.map((line) => textWidth(line, face, size))) + padding * 2,
    height: lines.length * size * lineHeight + padding * 2,
  }
}

export const bottomOf = ({ y, height }: { readonly y: number; readonly height: number }) => y + height
