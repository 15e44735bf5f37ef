import type { CanvasKit, TextStyle } from 'canvaskit-wasm'
import type { Fonts } from '../fonts/Fonts'
import { buildParagraph, type ParagraphForm } from './buildParagraph'

/** From one stop to the next, in font sizes of the text's beginning: all of its paragraphs have the same stops. */
export const stopDistance = 3

/** A tab is a space that reaches up to the next stop. */
export const tabSign = ' '

/** Each tab is a piece for the drawing library. A table of thousands keeps to plain spaces. */
export const mostTabs = 200

/** Widens the styles of a paragraph's tabs, which are pieces of their own. What wraps within a line is not looked after. */
export function reachStops(
  kit: CanvasKit,
  fonts: Fonts,
  form: ParagraphForm,
  tabs: ReadonlySet<TextStyle>,
  stop: number,
): void {
  const paragraph = buildParagraph(kit, fonts, { ...form, alignment: 'Left', isRightToLeft: false })
  paragraph.layout(Number.POSITIVE_INFINITY)
  let [at, moved, line] = [0, 0, 0]
  for (const { text, style } of form.pieces) {
    const start = at
    at += text.length
    if (!tabs.has(style)) continue
    const [box] = paragraph.getRectsForRange(start, at, kit.RectHeightStyle.Max, kit.RectWidthStyle.Tight)
    if (!box) continue
    const [, top = 0, right = 0] = box.rect
    if (top !== line) [moved, line] = [0, top]
    const spacing = style.letterSpacing ?? 0
    const end = right - spacing + moved
    const missing = Math.ceil(end / stop) * stop - end
    style.letterSpacing = spacing + missing
    moved += missing
  }
  paragraph.delete()
}
