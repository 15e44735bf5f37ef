import { inTurn } from 'basics/lists'
import { numberWords } from '../../design/plan/brief/numbersIn'
import { days, months } from '../../design/plan/brief/wholly'
import type { Reader, Shown, ShownRow } from './Edit'
import { designItself, fillers, joints } from './vocabulary'

/** "The student price is £9 now", "Saturday is 7.30 to 15, not 14": a new value for something that is on the page. */

const clock = '\\d{1,2}(?:[:.]\\d{2})?(?: ?(?:[ap]m|uhr)(?!\\p{L}))?'
const amount = '\\d(?:[\\d.,]*\\d)?'

/** The first that fits counts. A date has its weekday with it, since a new one may fall on another. */
const kinds = {
  date: `(?:(?<!\\p{L})(?:${days})[.,]? )?(?:\\d{1,2}(?:st|nd|rd|th|\\.)? (?:${months})(?!\\p{L})|\\d{1,2}\\.\\d{1,2}\\.)(?: ?\\d{4})?`,
  price: `(?:[€$£]|CHF) ?${amount}[km]?(?!\\p{L})|${amount} ?(?:[€$£]|(?:euros?|CHF|pounds)(?!\\p{L}))`,
  hours: `(?<!\\d)${clock} ?(?:–|-|to|till|until|bis) ?${clock}(?!\\d)`,
  // "At eleven", and "at 12", unless that is a house.
  time: `\\d{1,2}(?:[:.]\\d{2})? ?(?:[ap]m|uhr)(?!\\p{L})|\\d{1,2}:\\d{2}|(?<=(?<!\\p{L})(?:at|um) )(?:\\d{1,2}|${numberWords})(?=$|[,;!?)])`,
  percent: `${amount} ?%`,
  // "Q4" is a name.
  number: `(?<![\\p{L}\\d])${amount}`,
}
type Kind = keyof typeof kinds
const value = new RegExp(
  Object.entries(kinds)
    .map(([kind, words]) => `(?<${kind}>${words})`)
    .join('|'),
  'giu',
)

export interface Value {
  readonly text: string
  readonly from: number
  readonly to: number
  readonly kind: Kind
}

export const valuesIn = (text: string): readonly Value[] =>
  [...text.matchAll(value)].map(({ 0: said, index, groups = {} }) => ({
    text: said,
    from: index,
    to: index + said.length,
    kind: (Object.keys(kinds) as Kind[]).find((kind) => groups[kind] !== undefined) ?? 'number',
  }))

/** A plain number may mean a price or an hour, and the other way round. */
const loose: readonly Kind[] = ['price', 'time', 'percent', 'number']
const isLike = (old: Value, wanted: Value, isStrict: boolean) =>
  old.kind === wanted.kind ||
  (!isStrict &&
    (old.kind === 'number' || wanted.kind === 'number') &&
    loose.includes(old.kind) &&
    loose.includes(wanted.kind))

/** What stands between the commas, brackets and sentences of a text, and the whole of it. */
export function piecesOf(text: string): readonly { readonly from: number; readonly to: number }[] {
  const cuts = [...text.matchAll(/[,;!?](?=\s)\s*| ?[()]|(?<=\p{L}{4})\.\s+(?=\p{Lu})/gu)]
  const starts = [0, ...cuts.map(({ index, 0: cut }) => index + cut.length)]
  return starts
    .map((from, index) => ({ from, to: cuts[index]?.index ?? text.length }))
    .filter(({ from, to }) => to > from)
}

export const wordsIn = (text: string): readonly string[] => text.toLowerCase().match(/\p{L}[\p{L}\d]+/gu) ?? []

/** "Students" are students, and so is "student"; "Sat" is Saturday. */
export function isSameWord(a: string, b: string): boolean {
  const [short, long] = a.length < b.length ? [a, b] : [b, a]
  if (!long.startsWith(short)) return false
  return short === long || (short.length > 3 ? long.length - short.length < 3 : weekday.test(long))
}
const weekday = new RegExp(`^(?:${days})$`, 'iu')

/** Whether a text, or the heading above it, has all of these words. */
export const hasWords = (words: readonly string[], ...texts: readonly string[]): boolean => {
  const own = texts.flatMap(wordsIn)
  return words.every((word) => own.some((each) => isSameWord(word, each)))
}

const denied = new RegExp(`,? (?:${joints.insteadOf}) (?=\\S*\\d|(?:${numberWords})$)`, 'iu')
/** "On the 20.6", at the end of a sentence. */
const dateAtEnd = /(?<=(?:am|vom|zum|den|der) \d{1,2}\.\d{1,2})(?=$|,)/

export const newValue: Reader = (asked, shown) => {
  const told = asked.replace(dateAtEnd, '.')
  const [said = '', former] = told.split(denied)
  const [wanted, ...others] = valuesIn(said)
  const [old] = valuesIn(former ?? '')
  if (!wanted || others.length > 0) return undefined
  const named = wordsIn(
    `${said.slice(0, wanted.from)} ${said.slice(wanted.to)}`.replace(fillers, ' ').replace(designItself, ' '),
  )
  const places = placesFor(shown, named, (value, isStrict) =>
    old ? numbersIn(value.text).endsWith(numbersIn(old.text)) : isLike(value, wanted, isStrict),
  )
  const [place] = places
  // "On the 20th instead" can only mean the one day there is; a mere number could mean anything.
  if (!place || places.length > 1 || (named.length === 0 && !old && wanted.kind === 'number')) return undefined
  const { row, value } = place
  const is = writtenLike(value.text, wanted.text)
  const text = `${row.text.slice(0, value.from)}${is}${asOrdinal(is, row.text.slice(value.to))}`
  return {
    texts: new Map([[row.text, text]]),
  }
}

/** The 90th becomes the 91st. */
const asOrdinal = (count: string, rest: string): string =>
  rest.replace(/^(?:st|nd|rd|th)(?!\p{L})/u, () => {
    const last = /^(?:.*[^1])?([123])$/.exec(count)?.[1]
    return inTurn(['th', 'st', 'nd', 'rd'], Number(last ?? 0))
  })

/** " 7 30 14" ends with " 14", but no " 150" with " 50". */
const numbersIn = (text: string) => ` ${text.replace(/\D+/g, ' ').trim()}`

interface ValuePlace {
  readonly row: ShownRow
  readonly value: Value
}

/** Where a value stands beside these words, rather one of its own kind. A mere number is only clear where there is no other. */
function placesFor(
  { rows }: Shown,
  named: readonly string[],
  isMeant: (value: Value, isStrict: boolean) => boolean,
): readonly ValuePlace[] {
  const distinct = rows.filter(({ text }, index) => rows.findIndex((row) => row.text === text) === index)
  for (const isStrict of [true, false])
    for (const pieces of [piecesOf, (text: string) => [{ from: 0, to: text.length }]]) {
      const found = distinct.flatMap((row) =>
        pieces(row.text).flatMap(({ from, to }): readonly ValuePlace[] => {
          if (!hasWords(named, row.text.slice(from, to), row.heading ?? '')) return []
          const values = valuesIn(row.text).filter((value) => value.from >= from && value.to <= to)
          return values.flatMap((value) =>
            isMeant(value, isStrict) && (values.length === 1 || value.kind !== 'number') ? { row, value } : [],
          )
        }),
      )
      if (found.length > 0) return found
    }
  return []
}

/** With the signs that the old value has: £8 becomes £9 when somebody says 9, and 7.30–14 becomes 7.30–15. */
export function writtenLike(old: string, wanted: string): string {
  const [was] = valuesIn(old)
  const [is] = valuesIn(wanted)
  // Who names another day of a year means the same year.
  const [year = ''] = was?.kind === 'date' && is?.kind === 'date' ? (/ ?\d{4}$/.exec(old) ?? []) : []
  if (year && !/\d{4}$/.test(wanted)) return `${wanted}${year}`
  if (was?.kind === 'hours' && is?.kind === 'hours')
    return wanted.replace(/ ?(?:–|-|to|till|until|bis) ?/iu, old.match(/ ?(?:–|-|to|till|until|bis) ?/iu)?.[0] ?? '–')
  if (is?.kind !== 'number' || !was || is.text !== wanted || !/\d/.test(old)) return wanted
  // "19,90" is rather "21,00" than "21".
  const cents = /\d([.,])\d\d(?!\d)/.exec(old)?.[1]
  return old.replace(
    /\d(?:[\d.,:]*\d)?/,
    /^\d+$/.test(wanted) && cents && was.kind !== 'time' ? `${wanted}${cents}00` : wanted,
  )
}
