/** Sentences with the space after them, so that joining gives the text again. */
export const sentencesOf = (text: string): readonly string[] =>
  text.match(/[^.!?…]+(?:[.!?…]+["”’)]*|$)\s*/gu) ?? [text]

export const isHeadline = (text: string): boolean => text.trim().split(/\s+/).length < 4

const dangling = /^(?:a|an|and|at|by|every|for|from|in|is|of|on|or|our|that|the|this|to|with|your)$/i

/** Whether a word leads on to others, so that what stands before it is whole without it. */
export const leadsOn = (word: string): boolean => dangling.test(word.trim())

/** Words without those at the end that promise another one. */
export function withoutDanglingWords(words: readonly string[]): readonly string[] {
  const last = words.findLastIndex((word) => !leadsOn(word))
  return last < 0 ? words : words.slice(0, last + 1)
}

/** Changes every line by itself, since designs break lines on purpose. */
export const inLines = (text: string, change: (line: string) => string): string =>
  text
    .split('\n')
    .map((line) => (line.trim() ? change(line) : line))
    .join('\n')

export const capitalized = (text: string): string => text.replace(/\p{L}/u, (letter) => letter.toUpperCase())

/** Writes a word as another one was written: SALE, Sale or sale. */
function writtenLike(model: string, word: string): string {
  if (model.length > 1 && model === model.toUpperCase() && model !== model.toLowerCase()) return word.toUpperCase()
  return /^\p{Lu}/u.test(model) ? capitalized(word) : word
}

export type Replacements = Readonly<Record<string, string>>

/** Replaces whole words and phrases, the longest first, however they are written. */
export function replaceWords(text: string, replacements: Replacements): string {
  const phrases = Object.keys(replacements).sort((a, b) => b.length - a.length)
  const pattern = new RegExp(`(?<![\\p{L}\\p{N}’'])(?:${phrases.map(escaped).join('|')})(?![\\p{L}\\p{N}])`, 'giu')
  return text
    .replaceAll('’', "'")
    .replace(pattern, (found) => writtenLike(found, replacements[found.toLowerCase()] ?? found))
}

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

export const withoutDoubledSpaces = (text: string): string =>
  text
    .replace(/ {2,}/g, ' ')
    .replace(/ ([,.!?;:])/g, '$1')
    .trim()
