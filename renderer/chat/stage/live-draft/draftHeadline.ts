import { capitalized } from 'basics/words'

/** Finds the words that a page made from this brief would most likely carry in large type. */
export function draftHeadline(brief: string): string {
  const quoted = quotedName.exec(brief)?.[1]?.trim()
  if (quoted) return quoted
  const given = givenName.exec(brief)?.[1]
  if (given) return clampHeadline(given)
  const clause = brief.split(/[.,;:!?\n\r]/).find((piece) => piece.trim()) ?? ''
  return capitalized(clampHeadline(clause.trim().replace(request, '').replace(article, ''))) || 'Your design'
}

const quotedName = /["“„«]([^"”“«»\n\r]{2,48})["”“»]/
const givenName =
  /\b(?:called|named|titled)\s+([A-Z0-9][\p{L}\p{M}\p{N}_'’&-]*(?:\s+[A-Z0-9][\p{L}\p{M}\p{N}_'’&-]*){0,5})/u
const request =
  /^(?:please\s+)?(?:(?:can|could|would) you\s+)?(?:make|create|design|build|generate|draw|give me|i need|i want|mach|mache|erstell|erstelle|gestalte)\b(?:\s+me)?\s+/i
const article = /^(?:a|an|the|some|my|our)\s+/i

const maxWords = 6
const maxLength = 48

/** Drops words until the text is short enough for a headline; a single long word is cut. */
function clampHeadline(text: string): string {
  const words = text.trim().split(/\s+/).slice(0, maxWords)
  while (words.length > 1 && words.join(' ').length > maxLength) words.pop()
  return [...words.join(' ')].slice(0, maxLength).join('').trim()
}

/** The headline's font size in percent of the page's width: the longest word fits a line, all lines fit the upper half. */
export function headlineSize(headline: string, ratio: number): number {
  const longest = Math.max(1, ...headline.split(/\s+/).map((word) => word.length))
  const lines = (size: number) => Math.ceil((headline.length * 0.55 * size) / 84)
  let size = Math.min(83 / (0.72 * longest), 24)
  while (lines(size) * size * 1.1 > 55 / ratio && size > 2) size *= 0.92
  return size
}
