import type { ShownRow } from '../../design/plan/texts/rewritten'
import { ending } from '../../design/values/calendar'
import { between, type Kind, type Value, valuesIn } from '../../design/values/valuesIn'
import { valuesLike, writtenLike } from '../../design/values/writtenLike'
import { askWhichChanges } from './doubts'
import { type Edit, rowsWith, type Shown } from './Edit'
import { type Found, type FoundValue, hasWords, pieceAround, saidOf, textWith, valuesOf, whole } from './Found'
import { asShown } from './grammar'
import { every, wherever } from './vocabulary'

/** "It starts at 8", "the student price is £9": new values, each for the old one that stands beside these words. */
export function newValues(
  said: readonly Value[],
  words: readonly string[],
  around: string,
  shown: Shown,
): Edit | undefined {
  const there = shown.rows.flatMap(valuesOf)
  // What is there already tells which text is meant: "Friday is at 8", "the 45 min lesson is £34".
  const isThere = (value: Value) =>
    there.some(
      (each) =>
        each.text.toLowerCase() === value.text.toLowerCase() ||
        (value.kind === 'day' && 'weekday' in each && each.weekday === value.weekday),
    )
  const news = said.filter((value) => !isThere(value))
  const isOpen = ({ kind, text }: Value) => kind === 'number' && !thousands.test(text)
  const kinds = kindsHinted(around)
  if (news.length === 0) return undefined
  let { rows } = shown
  for (const value of news) {
    // "Free" is no number, nor is 2027 a price of £12.
    const isAsLong = ({ text }: Value) =>
      value.kind !== 'number' || (/\d/.test(text) && (!thousands.test(value.text) || thousands.test(text)))
    // "The 15th" is no hour.
    const isOrdinal = /\d(?:st|nd|rd|th)$/.test(value.text)
    const places = rows.flatMap(valuesOf).filter(isAsLong)
    const hinted = places.filter(({ kind }) => (isOrdinal ? kind === 'date' : kinds.includes(kind)))
    const isHinted = value.kind === 'number' && hinted.length > 0
    const all = besideWords(words, value, isHinted ? hinted : places).map((each) => endMeant(each, value, around))
    // A mere number could mean anything, but a year or thousands.
    const isGuess = words.length === 0 && !isHinted && isOpen(value)
    if (isGuess && (all.length > 1 || all[0]?.kind !== 'number')) return undefined
    // "2015–2017" for "2014–2016": as many new ones as there are take their places in order.
    const same = news.filter(({ kind }) => kind === value.kind)
    const isInOrder =
      all.length === same.length && (same.length > 1 || new Set(all.map(({ row }) => row.text)).size === 1)
    const meant = isInOrder ? all.slice(same.indexOf(value), same.indexOf(value) + 1) : all
    const changes = meant.map(
      (each) =>
        [
          each.row.text,
          textWith(each, each.from === 0 ? asShown(writtenLike(each, value)) : writtenLike(each, value)),
        ] as const,
    )
    if (changes.length === 0) return undefined
    if ((changes.length > 1 && around.search(every) < 0) || meant.some(isShared)) return askWhichChanges(changes)
    rows = rowsWith(rows, new Map(changes))
  }
  const changes = shown.rows.map(({ text }, at) => [text, rows[at]?.text ?? text] as const)
  return { texts: withTown(new Map(changes.filter(([was, is]) => was !== is)), shown.rows) }
}

/** "We open at 9", "kids pay 4": what a number is, if its sentence tells. */
const hints: readonly (readonly [words: RegExp, ...kinds: readonly Kind[]])[] = [
  [
    wherever(
      'starts?, begins?, opens?, doors, close[sd]?, finish(?:es)?, ends?, until, till, from, o.?clock',
      'beginnt?, anfang\\p{L}*, fängt, fangen, los, auf, aufmachen, öffnen, schließen, zu, bis, ab, uhr, einlass',
    ),
    'time',
    'hours',
  ],
  [
    wherever(
      'costs?, prices?, pays?, charge, quid, entry, tickets?',
      'kostet, kosten, preise?, zahl(?:en|t), eintritt, karten?',
    ),
    'price',
  ],
]
export const kindsHinted = (said: string): readonly Kind[] =>
  hints.flatMap(([words, ...kinds]) => (said.search(words) < 0 ? [] : kinds))

/** "Mill Lane 3, 80333 München", where the town has a line of its own */
function withTown(texts: ReadonlyMap<string, string>, rows: readonly ShownRow[]): ReadonlyMap<string, string> {
  const [[was = '', is = ''] = []] = texts
  const [, street, town] = /^(.+\d), (\d{5} \p{L}+)$/u.exec(is) ?? []
  const behind = rows[rows.findIndex(({ text }) => text === was) + 1]?.text ?? ''
  return street && town && /^\d{5} \p{L}+$/u.test(behind)
    ? new Map([
        [was, street],
        [behind, town],
      ])
    : texts
}

/** The day of "Monday 18:00 Spinning, 19:00 Yoga" doesn't change for one of them. */
const isShared = ({ kind, row }: FoundValue): boolean =>
  kind === 'day' && valuesIn(row.text).filter((value) => value.kind === 'time').length > 1

/** Those that may give way to a value and stand beside the words: between the same two commas, else in the same text. */
const besideWords = (words: readonly string[], value: Value, places: readonly FoundValue[]): readonly FoundValue[] =>
  [pieceAround, ({ row }: Found) => whole(row)]
    .map((part) => places.filter((each) => hasWords(words, saidOf(part(each)), each.row.heading ?? '')))
    .map((beside) => valuesLike(value, beside))
    .find(({ length }) => length > 0) ?? []

/** "It ends at 5" speaks of the second of two hours, "it starts at 5" of the first. */
function endMeant(place: FoundValue, { kind }: Value, asked: string): FoundValue {
  const [first = '', last] = ['time', 'date', 'day'].includes(kind) ? place.text.split(between) : []
  if (!last || !['hours', 'dates', 'days'].includes(place.kind)) return place
  const [text, from] = ending.test(asked) ? [last, place.to - last.length] : [first, place.from]
  const [value] = valuesIn(text)
  return { ...place, ...value, text, from, to: from + text.length } as FoundValue
}

const thousands = /(?<!\d)\d[.,]?\d{3}(?!\d)/
