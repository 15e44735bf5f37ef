import type { Paragraph } from 'canvaskit-wasm'
import type { ParagraphForm } from './buildParagraph'

/** Shift and Enter make it: a new line within the paragraph. */
export const lineSeparator = '\u2028'

/** Of scripts with spaces between words. The others go on in the next line after any of their letters. */
const letter =
  /^(?!\p{sc=Han}|\p{sc=Hira}|\p{sc=Kana}|\p{sc=Hang}|\p{sc=Thai}|\p{sc=Laoo}|\p{sc=Khmr}|\p{sc=Mymr})[\p{L}\p{M}\p{N}]$/u

/**
 * The spaces before words that are wider than their line. The drawing library begins such a word where there is a little room, and tears
 * it in the middle: it should have a line of its own first.
 */
export function spacesBeforeTornWords(paragraph: Paragraph, text: string): readonly number[] {
  if (paragraph.getNumberOfLines() < 2) return []
  const spaces = paragraph.getLineMetrics().flatMap(({ startIndex }) => {
    if (!letter.test(text.charAt(startIndex - 1)) || !letter.test(text.charAt(startIndex))) return []
    let at = startIndex - 1
    while (at >= 0 && !/\s/.test(text.charAt(at))) at--
    return at > 0 ? [at] : []
  })
  return [...new Set(spaces)]
}

/** The same paragraph with line breaks in place of these characters. */
export function brokenAt(form: ParagraphForm, places: readonly number[]): ParagraphForm {
  let start = 0
  const pieces = form.pieces.map((piece) => {
    const units = piece.text.split('')
    for (const place of places) if (place >= start && place < start + units.length) units[place - start] = lineSeparator
    start += units.length
    return { ...piece, text: units.join('') }
  })
  return { ...form, pieces }
}
