/** A stretch of text, in UTF-16 units. */
export interface Stretch {
  readonly from: number
  readonly to: number
}

/** The paragraphs of a text, without the line feeds between them. There is always one. */
export function paragraphsOf(text: string): readonly Stretch[] {
  const stretches: Stretch[] = []
  let from = 0
  for (let to = text.indexOf('\n'); to >= 0; to = text.indexOf('\n', from)) {
    stretches.push({ from, to })
    from = to + 1
  }
  stretches.push({ from, to: text.length })
  return stretches
}

/** No design shows more, and whole files that were pasted would stop everything for minutes. */
const most = { paragraphs: 5000, letters: 500_000, lettersOfOne: 50_000 }

export const shownLetters = (text: string): string => text.slice(0, most.letters)

/** The paragraphs that are laid out: all of them, but for endless texts. */
export function shownParagraphs(text: string): readonly Stretch[] {
  const shown = paragraphsOf(shownLetters(text)).slice(0, most.paragraphs)
  return shown.map(({ from, to }) => ({ from, to: Math.min(to, from + most.lettersOfOne) }))
}

let counted = { text: '', breaks: 0 }

/** Who asks after each paragraph of a long text asks this for each of them. */
export function countBreaks(text: string): number {
  if (text === counted.text) return counted.breaks
  let breaks = 0
  for (let at = text.indexOf('\n'); at >= 0; at = text.indexOf('\n', at + 1)) breaks++
  counted = { text, breaks }
  return breaks
}

/** The index of the paragraph that a position lies in. */
export const paragraphAt = (text: string, position: number): number => countBreaks(text.slice(0, position))
