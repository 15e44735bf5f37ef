import { itemAt } from 'basics/lists'
import type { Word } from './wordsOf'

/** The rows that a reader's table has for signs. */
export const signRows = 2 ** 15

/** What there is to notice about each word: the rows of the reader's table that stand for it. */
export function signsOf(words: readonly Word[]): readonly (readonly number[])[] {
  const stems = words.map(({ text }, place) => [text.toLowerCase().slice(0, 5), place] as const)
  const [first, last] = [new Map(stems.toReversed()), new Map(stems)]
  return words.map(({ text, gap, isMarked, isQuoted, isEnclosed }, place) => {
    const said = text.toLowerCase().replaceAll('’', "'").replace(/\d/g, '0')
    const [stem] = itemAt(stems, place)
    return [
      said,
      `${said.slice(0, 3)}…`,
      `${said.slice(0, 5)}…`,
      `…${said.slice(-3)}`,
      `…${said.slice(-5)}`,
      `is ${shapeOf(text)}`,
      `after ${gap}`,
      `before ${words[place + 1]?.gap ?? 'end'}`,
      `${isMarked} ${isQuoted} ${isEnclosed}`,
      // What is told twice stands on the page once.
      `said ${first.get(stem) !== place} ${last.get(stem) !== place}`,
    ].map(rowOf)
  })
}

const shapes: readonly (readonly [shape: string, pattern: RegExp])[] = [
  ['PRICE', /^[€$£]\d|\d[€$£]$/],
  ['PHONE', /^(?:\+|0\d{3})/],
  ['ADDRESS', /@|^www\.|^https?:|\.\p{L}{2,}(?:\/|$)/u],
  ['CLOCK', /^\d{1,2}[:.]\d{2}$/],
  ['SMALL', /^\d{1,2}$/],
  ['YEAR', /^\d{4}$/],
  ['NUMBER', /^\d/],
  ['CAPITALS', /^\p{Lu}{2,}$/u],
  ['NAME', /^\p{Lu}/u],
  ['WORD', /^\p{L}/u],
]
const shapeOf = (text: string): string => shapes.find(([, pattern]) => pattern.test(text))?.[0] ?? 'SIGN'

export function rowOf(sign: string): number {
  let hash = 0x811c9dc5
  for (let at = 0; at < sign.length; at++) hash = Math.imul(hash ^ sign.charCodeAt(at), 0x01000193)
  return ((hash ^ (hash >>> 15)) >>> 0) % signRows
}
