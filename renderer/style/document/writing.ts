/*
 * Rewrites a text in a style's letter case, then settles its full stop; what the style leaves open
 * stays as typed.
 */
import { capitalized } from 'basics/words'
import type { TextDetails } from 'renderer/bridge'

// How a style writes its headlines: their case, and whether they end with a full stop.

export type Writing = TextDetails['writing']

const smallWords = new Set('a an and as at but by for in of on or the to with'.split(' '))

const titleCase = (text: string) =>
  text.replace(/\p{L}[\p{L}'’]*/gu, (word, at: number) => {
    const lower = word.toLowerCase()
    // Offset 0 keeps its capital even for a small word: `the art of war` becomes `The Art of War`.
    return at > 0 && smallWords.has(lower) ? lower : capitalized(lower)
  })

const sentenceCase = (text: string) =>
  text
    .toLowerCase()
    .replace(/(^|[.!?]\s+)(\p{L})/gu, (_, before: string, letter: string) => before + letter.toUpperCase())

function inCase(text: string, letters: NonNullable<Writing>['case']): string {
  switch (letters) {
    case 'upper':
      return text.toUpperCase()
    case 'sentence':
      return sentenceCase(text)
    case 'title':
      return titleCase(text)
    default:
      return text
  }
}

export function applyWriting(text: string, writing: Writing): string {
  const written = inCase(text, writing?.case)
  // A closing `!`, `?` or `…` already counts as an end, so no full stop is added.
  if (writing?.fullStop) return /[.!?…]\s*$/.test(written) ? written : `${written.trimEnd()}.`
  // Only an explicit `false` removes a full stop; undefined leaves it.
  return writing?.fullStop === false ? written.replace(/\.\s*$/, '') : written
}
