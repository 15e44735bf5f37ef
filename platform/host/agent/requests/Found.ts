import { pairIn } from '../../design/plan/brief/pairIn'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { type Span, type Value, valuesIn } from '../../design/values/valuesIn'
import { asShown } from './grammar'

/** A text of the design, or a part of it. */
export interface Found extends Span {
  readonly row: ShownRow
}

export const saidOf = ({ row, from, to }: Found): string => row.text.slice(from, to)
export const whole = (row: ShownRow): Found => ({ row, from: 0, to: row.text.length })
export const textWith = ({ row: { text }, from, to }: Found, said: string): string =>
  `${text.slice(0, from)}${said}${text.slice(to)}`

/** What the texts say once each of these places is rewritten. */
export function textsWith<Each extends Found>(found: readonly Each[], write: (each: Each) => string) {
  const texts = new Map<string, string>()
  // What is written at the end of a text leaves the places before it as they are.
  for (const each of found.toSorted((a, b) => b.from - a.from))
    texts.set(each.row.text, write({ ...each, row: { ...each.row, text: texts.get(each.row.text) ?? each.row.text } }))
  return texts
}

export const foundIn = (row: ShownRow, wanted: RegExp): readonly Found[] =>
  [...row.text.matchAll(wanted)].map(({ 0: { length }, index }) => ({ row, from: index, to: index + length }))

/** A dish with its price, an act with its hour: two things that are one text. */
export const pairOf = ({ text, heading }: ShownRow) => pairIn(text, heading !== undefined)

/** What stands between the commas and sentences of a text. */
export const piecesOf = (row: ShownRow): readonly Found[] =>
  pairOf(row)
    ? [whole(row)]
    : foundIn(row, /[^\s,;!?./].*?(?=[;!?]\s|\s\/\s|,\s(?!\d)|(?<!day|tag|woch),\s|(?<=\p{L}{4})\.\s+\p{Lu}|$)/gu)

export const pieceAround = (found: Found): Found =>
  piecesOf(found.row).find(({ from, to }) => from <= found.from && found.to <= to) ?? found

export type FoundValue = Found & Value

/** All values of a text; on a menu a price may have no sign. */
export function valuesOf(row: ShownRow): readonly FoundValue[] {
  const isPriced = pairOf(row)?.leads === 'last'
  return valuesIn(row.text).map(
    (value) => ({ ...value, row, ...(isPriced && value.to === row.text.length && { kind: 'price' }) }) as FoundValue,
  )
}

/** An address on the net is none of them. */
export const wordsIn = (text: string): readonly string[] =>
  text
    .toLowerCase()
    .replace(/\S*\p{L}[.@]\p{L}\S*/gu, ' ')
    .match(/\p{L}[\p{L}\d]+|\d+/gu) ?? []

/** Whether these texts together have all of the words. */
export const hasWords = (words: readonly string[], ...texts: readonly string[]): boolean => {
  const own = texts.flatMap(wordsIn)
  return words.every((word) => own.some((each) => isSameWord(word, each)))
}

/** "Students" are students, and so is "student"; a cafe is a café, and "Beitrag" is said of the "Mitgliedsbeitrag". */
export function isSameWord(a: string, b: string): boolean {
  if (a.length > 4 && b.endsWith(a)) return true
  const [short = '', long = ''] = [a, b].map(plainLetters).sort((one, other) => one.length - other.length)
  const ending = short.length > 3 ? /^(?:e?[snrm]?)$/ : short.length > 2 ? /^(?:e?[sn])?$/ : /^$/
  return long.startsWith(short) && ending.test(long.slice(short.length))
}
const plainLetters = (word: string): string => word.normalize('NFD').replace(/\p{M}/gu, '')

/** A text without these words, and without the marks that they leave behind. */
export const without = (found: Found): string =>
  asShown(
    textWith(found, ' ')
      .replace(/\s+/g, ' ')
      .replace(/\( ?\)| (?=[,;.!?])/g, '')
      .replace(/^ ?(?:and|und|or|oder) |,(?= (?:and|und|or|oder) )| (?:and|und|or|oder)(?= ?$|,)/g, '')
      .replace(/([,;/])(?: ?[,;/])+/g, '$1')
      .replace(/^[^\p{L}\d"“„(@€$£+]+|[\s,;:·/–-]+$/gu, ''),
  )
