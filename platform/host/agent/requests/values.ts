import { numberWords } from '../../design/plan/brief/numbersIn'
import { pairIn } from '../../design/plan/brief/pairIn'
import { days, months } from '../../design/plan/brief/wholly'
import type { Reader, ShownRow } from './Edit'
import { askedWith, designItself, fillers, joints, partedAt, verbs, wherever } from './vocabulary'

/** "The student price is £9 now", "Saturday is 7.30 to 15, not 14": a new value for something that is on the page. */

const clock = '\\d{1,2}(?:[:.]\\d{2})?(?: ?(?:[ap]m|uhr)(?!\\p{L}))?'
const amount = '\\d(?:[\\d.,]*\\d)?'

/** The first that fits counts. A date has its weekday with it, since a new one may fall on another. */
const kinds = {
  date: `(?:(?<!\\p{L})(?:${days})[.,]* (?:den |the )?)?(?:\\d{1,2}(?:st|nd|rd|th|\\.)? (?:${months})(?!\\p{L})|\\d{1,2}\\.\\d{1,2}\\.)(?: ?\\d{4})?`,
  price: `(?:[€$£]|CHF) ?${amount}[km]?(?!\\p{L})|${amount} ?(?:[€$£]|(?:euros?|CHF|pounds)(?!\\p{L}))`,
  hours: `(?<!\\d)${clock} ?(?:–|-|to|till|until|bis) ?${clock}(?!\\d)`,
  // "At eleven", and "at 12", unless that is a house.
  time: `\\d{1,2}(?:[:.]\\d{2})? ?(?:[ap]m|uhr)(?!\\p{L})|\\d{1,2}:\\d{2}|(?<=(?<!\\p{L})(?:at|um) )(?:\\d{1,2}(?:[:.]\\d{2})?|${numberWords})(?=$|[,;!?)])`,
  percent: `${amount} ?%`,
  measure: `${amount} ?(?:m?l|cl|k?g|[ck]?m|min|minutes|minuten)(?!\\p{L})`,
  // "Q4" and "7b" are names, and 4:5 is a format.
  number: `(?<![\\p{L}\\d]|\\d:)${amount}(?!\\d|:\\d|\\p{L}(?!\\p{L}))`,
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

const isSameKind = (old: Value, wanted: Value): boolean =>
  old.kind === wanted.kind && (old.kind !== 'measure' || unitOf(old) === unitOf(wanted))
const unitOf = ({ text }: Value) => /\p{L}{1,2}/u.exec(text)?.[0]

/** A plain number may mean a price or an hour, and the other way round. */
const isLike = (old: Value, wanted: Value): boolean =>
  [old, wanted].some(({ kind }) => kind === 'number') &&
  [old, wanted].every(({ kind }) => kind === 'price' || kind === 'time' || kind === 'number')

/** What stands between the commas, brackets and sentences of a text, and the whole of it. */
export function piecesOf(text: string): readonly { readonly from: number; readonly to: number }[] {
  const cuts = [...text.matchAll(/[,;!?](?=\s)\s*| ?[()]|(?<=\p{L}{4})\.\s+(?=\p{Lu})/gu)]
  const starts = [0, ...cuts.map(({ index, 0: cut }) => index + cut.length)]
  return starts
    .map((from, index) => ({ from, to: cuts[index]?.index ?? text.length }))
    .filter(({ from, to }) => to > from)
}

/** A dish with its price, an act with its hour. On a menu a comma stands within a dish, elsewhere between two things. */
export const isOneThing = ({ text, heading }: ShownRow): boolean =>
  pairIn(text) !== undefined && (heading !== undefined || !/[,;]/.test(text))

export const wordsIn = (text: string): readonly string[] => text.toLowerCase().match(/\p{L}[\p{L}\d]+|\d+/gu) ?? []

/** "Students" are students, and so is "student"; "Sat" is Saturday. */
function isSameWord(a: string, b: string): boolean {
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
const dateAtEnd = /(?<=(?:am|vom|zum|den|der|on|the) \d{1,2}\.\d{1,2})(?=$|,)/

/** All else that the clause says must be found beside the value that it means, and there may be only one such place. */
export const newValue: Reader = (asked, { rows }) => {
  const [said = '', former = ''] = asked.replace(dateAtEnd, '.').split(denied)
  const [old] = valuesIn(former)
  // "Change 12 to 14" is no time from 12 to 14.
  const exchanged = partedAt(askedWith(verbs.change, asked) ?? '', joints.into)
  if (exchanged.some(([was]) => /^\d/.test(was) && rows.some(({ text }) => text.includes(was)))) return undefined
  const title = rows.find(({ isHeading }) => isHeading)?.text ?? ''
  // "The 45 min lesson is £34": whatever else has a number names the thing.
  for (const wanted of valuesIn(said).toReversed()) {
    const [before, after] = [said.slice(0, wanted.from), said.slice(wanted.to)]
    const named = wordsIn(
      [fillers, designItself, denying, itself].reduce((rest, words) => rest.replace(words, ' '), `${before} ${after}`),
    ).filter((word) => !isOccasion(word, rows))
    const places = rows.flatMap((row) => valuesBeside(named, row, title))
    const ways: readonly ((place: ValuePlace) => boolean)[] = old
      ? [({ value }) => numbersIn(value.text).includes(numbersIn(old.text))]
      : named.length > 0
        ? [
            // "Children to 12" where it says "Children to 10: 18 €"
            (place) => isSameKind(place.value, wanted) && place.after === lastWord(before),
            ({ value, isClear }) => isClear && isSameKind(value, wanted),
            ({ value, isClear }) => isClear && isLike(value, wanted),
          ]
        : // "On the 20th instead" can only mean the one day there is. A mere number could mean anything, and "by Friday" when it is needed.
          [({ value }) => wanted.kind !== 'number' && !isDeadline.test(before) && isSameKind(value, wanted)]
    const [place, ...others] = ways.map((isMeant) => places.filter(isMeant)).find(({ length }) => length > 0) ?? []
    if (place && others.every(({ row, value }) => row.text === place.row.text && value.from === place.value.from))
      return { texts: new Map([[place.row.text, withValue(place, wanted.text)]]) }
  }
  return undefined
}

/** What a design is for names it as a whole where no text has that word. */
const occasions = wherever(
  'event, party, meeting, meetup, webinar, workshop, class, course, concert, gig, show, match, sale, festival, premiere, performance',
  'veranstaltung, feier, fest, treffen, kurs, konzert, aufführung, spiel, verkauf, premiere',
)
export const isOccasion = (word: string, rows: readonly ShownRow[]): boolean =>
  word.search(occasions) >= 0 && !rows.some(({ text }) => hasWords([word], text))
/** "The price is £9" */
const itself = wherever('price', 'preis')
const denying = wherever(joints.insteadOf)
const isDeadline = /(?<!\p{L})(?:by|until|till|bis) $/iu
const lastWord = (text: string) => /[\p{L}]+(?= ?$)/u.exec(text)?.[0].toLowerCase()

/** " 7 30 14 " has " 14 ", but no " 150 " has " 50 ". */
const numbersIn = (text: string) => ` ${text.replace(/\D+/g, ' ').trim()} `

interface ValuePlace {
  readonly row: ShownRow
  readonly value: Value
  /** The word in front of it. */
  readonly after?: string
  /** A mere number is only clear where there is no other value. */
  readonly isClear: boolean
}

/** The values that stand with these words between two commas, or where no such part has them all, in the same text. */
function valuesBeside(named: readonly string[], row: ShownRow, title: string): readonly ValuePlace[] {
  const { text, heading = '' } = row
  const isNamed = ({ from, to }: { readonly from: number; readonly to: number }) =>
    hasWords(named, text.slice(from, to), heading, title)
  const pieces = isOneThing(row) ? [] : piecesOf(text).filter(isNamed)
  const all = { from: 0, to: text.length }
  return (pieces.length > 0 ? pieces : [all].filter(isNamed)).flatMap(({ from, to }) => {
    const values = valuesIn(text).filter((value) => value.to > from && value.to <= to)
    return values.map((value) => ({
      row,
      value,
      after: lastWord(text.slice(0, value.from)),
      isClear: values.length === 1 || value.kind !== 'number',
    }))
  })
}

function withValue({ row: { text }, value: { from, to, text: old } }: ValuePlace, wanted: string): string {
  const is = writtenLike(old, wanted)
  return `${text.slice(0, from)}${is}${asOrdinal(is, text.slice(to))}`
}

/** The 90th becomes the 91st. */
const asOrdinal = (count: string, rest: string): string =>
  rest.replace(/^(?:st|nd|rd|th)(?!\p{L})/u, endings[ordinals.select(Number(count))] ?? 'th')

const ordinals = new Intl.PluralRules('en', { type: 'ordinal' })
const endings: Partial<Record<Intl.LDMLPluralRule, string>> = { one: 'st', two: 'nd', few: 'rd' }

/** With the signs that the old value has: £8 becomes £9 when somebody says 9, and 7.30–14 becomes 7.30–15. */
export function writtenLike(old: string, wanted: string): string {
  const [was] = valuesIn(old)
  const [is] = valuesIn(wanted)
  if (was?.kind === 'date' && is?.kind === 'date') return withDay(old, wanted)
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

/** A dish with its price as another one has it: "9,80 €". */
export function pricedLike(other: string | undefined, dish: string): string {
  const [old, pair] = [pairIn(other ?? ''), pairIn(dish, true)]
  const [price] = old?.leads === 'last' ? valuesIn(old.last) : []
  return price && pair?.leads === 'last' ? `${pair.first} ${writtenLike(price.text, pair.last)}` : dish
}

const dateParts = /^(\p{L}*)(\D*)(\d{1,2})(\D+?(?:\d{1,2}\.)?)( ?\d{4})?$/u

/** Another day of the same year, and of the same month with its own weekday: "Sa 13.6." becomes "So 21.6." */
function withDay(old: string, wanted: string): string {
  const [, weekday = '', between = '', day, month = '', year = ''] = dateParts.exec(old) ?? []
  const [, named, , next, nextMonth = '', nextYear = year] = dateParts.exec(wanted) ?? []
  const isSameMonth = month.trim().toLowerCase() === nextMonth.trim().toLowerCase()
  const names = weekdays.find((each) => each.includes(weekday))
  const at = (names?.indexOf(weekday) ?? 0) + Number(next) - Number(day)
  const dated = nextYear === year ? `${wanted.replace(/ ?\d{4}$/, '')}${year}` : wanted
  return !named && names && isSameMonth ? `${names[((at % 7) + 7) % 7]}${between}${dated}` : dated
}

const weekdays = ['en', 'de'].flatMap((language) =>
  (['long', 'short'] as const).map((weekday) => {
    const { format } = new Intl.DateTimeFormat(language, { weekday, timeZone: 'UTC' })
    return Array.from({ length: 7 }, (_, day) => format(Date.UTC(2024, 0, 1 + day)))
  }),
)
