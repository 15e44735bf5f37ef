/*
 * Splits a text from left to right into words and phrases, each with what it means to a design. At
 * every start all patterns are tried at the same place; the longest match wins, and the earlier
 * list on a tie. The patterns are shared and sticky, so lastIndex is set before each use.
 */
import {
  anyDesign,
  courtesies,
  cuts,
  denials,
  fillers,
  formats,
  joints,
  kinds,
  looks,
  otherParts,
  parts,
  requests,
  sides,
  sounds,
} from './vocabulary'

/** What words mean to whoever designs. Where two lists have a word, the first one counts. */
const meanings = {
  format: formats,
  kind: [anyDesign, ...kinds],
  look: looks,
  sound: [sounds, cuts],
  part: [parts],
  otherPart: [otherParts],
  side: sides,
  denial: [denials],
  joint: [joints],
  request: [requests],
  courtesy: [courtesies],
  filler: [fillers],
} as const

export type Meaning = keyof typeof meanings

export interface Word {
  readonly text: string
  readonly from: number
  readonly to: number
  readonly means?: Meaning
}

/**
 * Joining the sources drops the lists' own flags; these apply instead.
 */
const patterns = Object.entries(meanings).map(
  ([means, lists]) => [means as Meaning, new RegExp(lists.map(({ source }) => source).join('|'), 'iuy')] as const,
)
const unknown = /[\p{L}\d]+(?:[’'.,:-][\p{L}\d]+)*/uy
const start = /[\p{L}\d#]/gu

/** Each word of a text, or the words that mean something together, the longest first. */
export function wordsIn(text: string): readonly Word[] {
  const words: Word[] = []
  for (let at = 0; ; ) {
    start.lastIndex = at
    const from = start.exec(text)?.index
    if (from === undefined) return words
    const lengthOf = (pattern: RegExp) => {
      pattern.lastIndex = from
      return pattern.exec(text)?.[0].length ?? 0
    }
    const known = patterns.map(([means, pattern]) => ({ means, length: lengthOf(pattern) }))
    const { means, length } = known.reduce((best, next) => (next.length > best.length ? next : best))
    // The 1 keeps the loop moving: a lone "#" is a start, but no unknown word.
    at = from + (length || lengthOf(unknown) || 1)
    words.push({ text: text.slice(from, at), from, to: at, ...(length > 0 && { means }) })
  }
}
