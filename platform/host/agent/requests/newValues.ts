import { languageOf } from '../../design/plan/brief/languageOf'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { ending } from '../../design/values/calendar'
import { between, type Value, valuesIn } from '../../design/values/valuesIn'
import { valuesLike, writtenLike } from '../../design/values/writtenLike'
import { askWhichChanges } from './doubts'
import { type Reader, rowsWith } from './Edit'
import { type Found, type FoundValue, hasWords, pieceAround, saidOf, textWith, valuesOf, whole } from './Found'
import { askedWith, asShown } from './grammar'
import { thingsNamed } from './meant'
import { every, joints, things, verbs, wherever } from './vocabulary'

/** "It starts at 8", "the student price is £9": new values, each for the old one that the clause speaks of. */
export const newValues: Reader = (asked, shown) => {
  // "We’re also open on Saturdays" leaves the other days, and those when it’s closed aren’t its hours.
  if (deadline.test(asked) || asked.search(also) >= 0 || askedWith(verbs.add, asked) !== undefined) return undefined
  const said = asked.replace(deniedLast, '')
  const there = shown.rows.flatMap(valuesOf)
  // What is there already tells which text is meant: "Friday is at 8", "the 45 min lesson is £34".
  const isThere = (value: Value) =>
    there.some(
      (each) =>
        each.text.toLowerCase() === value.text.toLowerCase() ||
        (value.kind === 'day' && 'weekday' in each && each.weekday === value.weekday),
    )
  const news = valuesIn(said).filter((value) => !isThere(value) && !countsPage.test(said.slice(0, value.from)))
  const rest = news.reduceRight((text, { from, to }) => `${text.slice(0, from)} ${text.slice(to)}`, said)
  // In German what is written large is the name of a thing; the title names the design as a whole.
  const names = languageOf(rest, 'en') === 'de' ? rest.replace(/(?<!\p{L})\p{Ll}+(?!\p{L})/gu, ' ') : rest
  const words = thingsNamed(names, shown.rows).filter((word) => !hasWords([word], shown.rows[0]?.text ?? ''))
  const isOnPage = (word: string) => shown.rows.some(({ text, heading = '' }) => hasWords([word], text, heading))
  const known = words.filter(isOnPage)
  // A mere number could mean anything, but a year or thousands.
  const isOpen = ({ kind, text }: Value) => kind === 'number' && !thousands.test(text)
  if (news.length === 0 || (known.length === 0 && news.some(isOpen))) return undefined
  let { rows } = shown
  for (const value of news) {
    const isAsLong = ({ text }: Value) => value.kind !== 'number' || !thousands.test(value.text) || thousands.test(text)
    const all = besideWords(known, value, rows.flatMap(valuesOf).filter(isAsLong)).map((each) =>
      endMeant(each, value, asked),
    )
    // "2015–2017" for "2014–2016": as many new ones as there are take their places in order.
    const same = news.filter(({ kind }) => kind === value.kind)
    const isInOrder = all.length === same.length && new Set(all.map(({ row }) => row.text)).size === 1
    const places = isInOrder ? all.slice(same.indexOf(value), same.indexOf(value) + 1) : all
    const changes = places.map(
      (each) =>
        [
          each.row.text,
          textWith(each, each.from === 0 ? asShown(writtenLike(each, value)) : writtenLike(each, value)),
        ] as const,
    )
    if (changes.length === 0) return undefined
    if ((changes.length > 1 && asked.search(every) < 0) || known.length < words.length || places.some(isShared))
      return askWhichChanges(changes)
    rows = rowsWith(rows, new Map(changes))
  }
  const changes = shown.rows.map(({ text }, at) => [text, rows[at]?.text ?? text] as const)
  return { texts: withTown(new Map(changes.filter(([was, is]) => was !== is)), shown.rows) }
}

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

const also = wherever('also, too, as well, closed', 'auch, ebenfalls, geschlossen')
/** "Taxis are at midnight, not 7:30" */
const deniedLast = new RegExp(`(?:^|,? )(?:${joints.insteadOf}) .*$`, 'iu')
const countsPage = new RegExp(`(?<!\\p{L})(?:${things.page}|${things.item}) $`, 'iu')
/** "I need it by Friday" is no news for the page, and "two hours later" leaves open what it is from now on. */
const deadline =
  /(?<!\p{L})(?:get it|need|needed|ready|done|finish(?! at)|brauche?n?|fertig|(?:hour|minute|day|week|stunde|minute|tag|woche)[sen]* (?:earlier|later|früher|später))(?!\p{L})/iu
