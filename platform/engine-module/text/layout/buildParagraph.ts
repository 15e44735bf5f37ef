import type { CanvasKit, Paragraph, ParagraphStyle, StrutStyle, TextStyle } from 'canvaskit-wasm'
import type { TextHorizontalAlignment } from 'editor-kit/module'
import { fontWeightNumber } from 'editor-kit/module'
import type { Blocks } from '../../document'
import { alphaOf, paintColor } from '../../drawing/fillPainters'
import type { CharacterLook } from '../../schema'
import { axesOf, type FontAxis, type Fonts } from '../fonts/Fonts'
import { drawnSize } from './scripts'

/** What all paragraphs of one layout have in common. */
export interface LayoutStyle {
  readonly emojiUri: string | undefined
  /** Files with letters that other fonts lack. */
  readonly letterFiles: readonly string[]
  /** Lengths of the layout for one of the design. */
  readonly scale: number
  /** Instead of the characters' own, while it is fitted to the frame. */
  readonly fontSize: number | undefined
  /** Part of the font size. */
  readonly letterSpacing: number
}

export interface StyledPiece {
  readonly text: string
  readonly style: TextStyle
}

/** Everything that the drawing library is told of one paragraph: equal ones are laid out equally. */
export interface ParagraphForm {
  readonly pieces: readonly StyledPiece[]
  readonly alignment: Exclude<TextHorizontalAlignment, 'Auto'>
  readonly isRightToLeft: boolean
}

export function buildParagraph(kit: CanvasKit, fonts: Fonts, form: ParagraphForm): Paragraph {
  const { pieces, alignment, isRightToLeft } = form
  const [first, ...others] = pieces
  const style: ParagraphStyle = {
    textAlign: kit.TextAlign[alignment],
    textDirection: isRightToLeft ? kit.TextDirection.RTL : kit.TextDirection.LTR,
    // The library writes into the styles that it is given, which would make equal forms differ.
    ...(first && { textStyle: { ...first.style }, strutStyle: evenLines(pieces) }),
    disableHinting: true,
    applyRoundingHack: false,
  }
  const builder = kit.ParagraphBuilder.MakeFromFontCollection(new kit.ParagraphStyle(style), fonts.collection)
  // What has no style of its own has the paragraph's.
  if (first?.text) builder.addText(first.text)
  for (const piece of others) {
    builder.pushStyle({ ...piece.style })
    builder.addText(piece.text)
    builder.pop()
  }
  const paragraph = builder.build()
  builder.delete()
  return paragraph
}

/**
 * A letter or emoji from another font would make its line higher. Lines of one font size are all as high as the first font
 * makes them.
 */
function evenLines([first, ...others]: readonly StyledPiece[]): StrutStyle | undefined {
  if (!first) return undefined
  const { fontFamilies, fontSize, heightMultiplier } = first.style
  if (others.some(({ style }) => style.fontSize !== fontSize)) return undefined
  return { strutEnabled: true, forceStrutHeight: true, fontFamilies, fontSize, heightMultiplier }
}

/** Variable fonts have an axis for the weight: they are set to the one that the text has. All other fonts let it be. */
export function variationsOf({ uri, weight }: CharacterLook['font']): readonly FontAxis[] {
  const axes = axesOf(uri)
  return axes.length > 0 ? axes : [{ axis: 'wght', value: fontWeightNumber(weight) }]
}

export function characterStyle(
  kit: CanvasKit,
  blocks: Blocks,
  fonts: Fonts,
  look: CharacterLook,
  lineHeight: number,
  { emojiUri, letterFiles, scale, fontSize = look.fontSize, letterSpacing }: LayoutStyle,
): TextStyle {
  const size = drawnSize(look, fontSize) * scale
  const backgroundColor = paintColor(kit, blocks, look.backgroundColor)
  return new kit.TextStyle({
    color: paintColor(kit, blocks, look.color),
    ...(alphaOf(backgroundColor) > 0 && { backgroundColor }),
    fontFamilies: fonts.familiesFor(look.font.uri, emojiUri, letterFiles),
    fontVariations: [...variationsOf(look.font)],
    fontSize: size,
    heightMultiplier: lineHeight,
    letterSpacing: (letterSpacing + look.kerning) * size,
  })
}
