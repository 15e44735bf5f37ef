import type { Stretch } from '../content/paragraphs'

/** The part of a text that it has not in common with the text before. */
export function changedStretch(before: string, after: string): Stretch {
  const shorter = Math.min(before.length, after.length)
  let from = 0
  while (from < shorter && before[from] === after[from]) from++
  let rest = 0
  while (rest < shorter - from && before.at(-1 - rest) === after.at(-1 - rest)) rest++
  return { from, to: after.length - rest }
}
