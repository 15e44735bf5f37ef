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
  // Hardly any letter is wider.
  const widest = Math.max(...pieces.map(({ style }) => 1.5 * (style.fontSize ?? 0) + (style.letterSpacing ?? 0)))
  const least = Math.max(2, Math.floor(paragraph.getMaxWidth() / widest))
  return longWords(text, least).flatMap(([start, end]) => {
    const line = paragraph.getLineNumberAt(start)
    if (start === 0 || paragraph.getLineNumberAt(end - 1) === line) return []
    let [before, after] = [start, end - 1]
    while (after - before > 1) {
      const middle = Math.floor((before + after) / 2)
      if (paragraph.getLineNumberAt(middle) === line) before = middle
      else after = middle
    }
    return letter.test(text.charAt(before)) && letter.test(text.charAt(after)) ? [start - 1] : []
  })
}

/** Those with so many characters. It is asked with every keystroke, and looks at a few places of the others only. */
function longWords(text: string, least: number): readonly (readonly [start: number, end: number])[] {
  const isInside = (at: number) => text.charCodeAt(at) > 32
  const words: (readonly [number, number])[] = []
  for (let place = least - 1; place < text.length; ) {
    let start = place
    while (start > place - least && isInside(start)) start--
    if (start > place - least) {
      place = start + least
      continue
    }
    let end = place + 1
    while (start >= 0 && isInside(start)) start--
    while (end < text.length && isInside(end)) end++
    words.push([start + 1, end])
    place = end + least
  }
  return words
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
