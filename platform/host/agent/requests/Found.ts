import { pairIn } from '../../design/plan/brief/pairIn'
import { dayFirst } from '../../design/plan/brief/wholly'
import { days } from '../../design/values/calendar'
import type { ShownRow } from './Edit'
import type { Span } from './values'

/** A text of the design, or a part of it. */
export interface Found extends Span {
  readonly row: ShownRow
}

/** Something on the page, and what it is to say. */
export type Reading = readonly [found: readonly Found[], wanted: string]

export const saidOf = ({ row, from, to }: Found): string => row.text.slice(from, to)
export const whole = (row: ShownRow): Found => ({ row, from: 0, to: row.text.length })
export const textWith = ({ row: { text }, from, to }: Found, said: string): string =>
  `${text.slice(0, from)}${said}${text.slice(to)}`

/** What the texts say once each of these places is rewritten; nothing where one of them can’t be. */
export function textsWith<Each extends Found>(
  found: readonly Each[],
  write: (each: Each) => string | undefined,
): ReadonlyMap<string, string> | undefined {
  const texts = new Map<string, string>()
  // What is written at the end of a text leaves the places before it as they are.
  for (const each of found.toSorted((a, b) => b.from - a.from)) {
    const next = write({ ...each, row: { ...each.row, text: texts.get(each.row.text) ?? each.row.text } })
    if (next === undefined) return undefined
    texts.set(each.row.text, next)
  }
  return texts.size > 0 ? texts : undefined
}

export const foundIn = (row: ShownRow, wanted: RegExp): readonly Found[] =>
  [...row.text.matchAll(wanted)].map(({ 0: { length }, index }) => ({ row, from: index, to: index + length }))

/** What stands between the commas and sentences of a text. A dish with its price and an act with its hour are one thing. */
export function piecesOf(row: ShownRow): readonly Found[] {
  // On a menu a comma stands within a dish, elsewhere between two things.
  const isOne = pairIn(row.text) !== undefined && (row.heading !== undefined || !/[,;]/.test(row.text))
  return isOne
    ? [whole(row)]
    : foundIn(row, /[^\s,;!?.].*?(?=[;!?]\s|,\s(?!\d)|(?<!day|tag|woch),\s|(?<=\p{L}{4})\.\s+\p{Lu}|$)/gu)
}

export const pieceAround = (found: Found): Found =>
  piecesOf(found.row).find(({ from, to }) => from <= found.from && found.to <= to) ?? found

/**
 * Those that stand beside the words, from the surest to the vaguest: between the same two commas, or in the same text, and then also
 * where the title has some of them.
 */
export const besideWords = <Each extends Found>(
  words: readonly string[],
  found: readonly Each[],
  title = '',
): readonly (readonly Each[])[] =>
  ['', title].flatMap((title) =>
    [pieceAround, ({ row }: Found) => whole(row)].map((part) =>
      found.filter((each) => hasWords(words, saidOf(part(each)), each.row.heading ?? '', dayOf(each.row), title)),
    ),
  )

/** The day that a text begins with holds for all that follows: "Monday 18:00 Spinning, 19:00 Yoga". */
const dayOf = ({ text }: ShownRow): string => dayFirst.exec(text)?.[0] ?? ''

export const wordsIn = (text: string): readonly string[] => text.toLowerCase().match(/\p{L}[\p{L}\d]+|\d+/gu) ?? []

/** Whether these texts together have all of the words. */
export const hasWords = (words: readonly string[], ...texts: readonly string[]): boolean => {
  const own = texts.flatMap(wordsIn)
  return words.every((word) => own.some((each) => isSameWord(word, each)))
}

/** "Students" are students, and so is "student"; "Sat" is Saturday, a cafe a café, and kids are children. */
function isSameWord(a: string, b: string): boolean {
  if (sameMeaning.some((words) => words.test(a) && words.test(b))) return true
  const [short = '', long = ''] = [a, b].map(withoutAccents).sort((one, other) => one.length - other.length)
  // "Beitrag" is said of the "Mitgliedsbeitrag", too, and "Liptauer" of the "Liptauerbrot".
  if (a.length > 4 && (b.endsWith(a) || (a.length > 6 && b.startsWith(a)))) return true
  if (!long.startsWith(short)) return short.length > 4 && stemOf(short) === stemOf(long)
  return (
    short === long || long === `${short}s` || (short.length > 3 ? long.length - short.length < 3 : weekday.test(long))
  )
}
const sameMeaning = [/^(?:kids?|child|children)$/, /^(?:entry|entrance|admission)$/, /^min(?:ute)?[sn]?$/]
/** "Raise" and "raising", "insured" and "insurance" */
const stemOf = (word: string): string => word.replace(/(?<=\p{L}{4})(?:ing|ance|ed|es|e|s)$/u, '')
const withoutAccents = (word: string): string => word.normalize('NFD').replace(/\p{M}/gu, '')
const weekday = new RegExp(`^(?:${days})$`, 'iu')
