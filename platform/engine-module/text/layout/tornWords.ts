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
export function spacesBeforeTornWords(paragraph: Paragraph, { pieces }: ParagraphForm): readonly number[] {
  if (paragraph.getNumberOfLines() < 2) return []
  const text = pieces.map((piece) => piece.text).join('')
  // Nearly no text has such words, and asking for the lines takes longer.
  const widest = Math.max(...pieces.map(({ style }) => 1.5 * (style.fontSize ?? 0) + (style.letterSpacing ?? 0)))
  if (longestWord(text) * widest <= paragraph.getMaxWidth()) return []
  const spaces: number[] = []
  let lineBefore = 0
  for (const { startIndex } of paragraph.getLineMetrics()) {
    if (letter.test(text.charAt(startIndex - 1)) && letter.test(text.charAt(startIndex))) {
      let at = startIndex - 1
      // A word that began even earlier is known from the line before.
      while (at >= lineBefore && !/\s/.test(text.charAt(at))) at--
      if (at >= lineBefore && at > 0) spaces.push(at)
    }
    lineBefore = startIndex
  }
  return spaces
}

function longestWord(text: string): number {
  let [longest, start] = [0, 0]
  for (let at = 0; at <= text.length; at++) {
    if (at < text.length && text.charCodeAt(at) > 32) continue
    longest = Math.max(longest, at - start)
    start = at + 1
  }
  return longest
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
