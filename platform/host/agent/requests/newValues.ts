import { languageOf } from '../../design/plan/brief/languageOf'
import { pairIn } from '../../design/plan/brief/pairIn'
import { ending } from '../../design/values/calendar'
import { between, type Value, valuesIn } from '../../design/values/valuesIn'
import { askWhichChanges } from './doubts'
import { type Reader, rowsWith, type Shown, type ShownRow } from './Edit'
import { type Found, hasWords, pieceAround, saidOf, textWith, whole } from './Found'
import { thingsNamed } from './meant'
import { askedWith, every, joints, things, verbs, wherever } from './vocabulary'
import { valuesLike, writtenLike } from './writtenLike'

/** "It starts at 8", "the student price is £9": new values, each for the old one that the clause speaks of. */
export const newValues: Reader = (asked, shown) => {
  // "We’re also open on Saturdays" leaves the other days, and those when it’s closed aren’t its hours.
  if (deadline.test(asked) || asked.search(also) >= 0 || askedWith(verbs.add, asked) !== undefined) return undefined
  const said = asked.replace(deniedLast, '')
  const there = valuesOn(shown.rows)
  // What is there already tells which text is meant: "Friday is at 8", "the 45 min lesson is £34".
  const isThere = (value: Value) =>
    there.some(
      (each) =>
        each.text.toLowerCase() === value.text.toLowerCase() ||
        (value.kind === 'day' && 'weekday' in each && each.weekday === value.weekday),
    )
  const news = valuesIn(said).filter((value) => !isThere(value) && !countsPage.test(said.slice(0, value.from)))
  const rest = news.reduceRight((text, { from, to }) => `${text.slice(0, from)} ${text.slice(to)}`, said)
  // The title names the design as a whole.
  const words = thingsIn(rest, shown.rows).filter((word) => !hasWords([word], shown.rows[0]?.text ?? ''))
  const [known, unknown] = [true, false].map((is) => words.filter((word) => isOnPage(word, shown.rows) === is))
  // A mere number could mean anything, but a year.
  const isOpen = ({ kind, text }: Value) => kind === 'number' && !isYear.test(text)
  if (news.length === 0 || (known?.length === 0 && news.some(isOpen))) return undefined
  let { rows } = shown
  for (const value of news) {
    const places = besideWords(known ?? [], value, valuesOn(rows)).map((each) => endMeant(each, value, asked))
    const changes = places.map((each) => [each.row.text, textWith(each, writtenLike(each, value))] as const)
    if (changes.length === 0) return undefined
    if ((changes.length > 1 && asked.search(every) < 0) || unknown?.[0] || places.some(isShared))
      return askWhichChanges(changes)
    rows = rowsWith(rows, new Map(changes))
  }
  const changes = shown.rows.map(({ text }, at) => [text, rows[at]?.text ?? text] as const)
  return { texts: withTown(new Map(changes.filter(([was, is]) => was !== is)), shown) }
}

/** "Mill Lane 3, 80333 München", where the town has a line of its own */
export function withTown(texts: ReadonlyMap<string, string>, { rows }: Shown): ReadonlyMap<string, string> {
  const [[was = '', is = ''] = []] = texts
  const behind = rows[rows.findIndex(({ text }) => text === was) + 1]?.text ?? ''
  const [, street, town] = /^(.+\d), ((?:\d{5} )?\p{Lu}[\p{L}-]+)$/u.exec(is) ?? []
  return street && town && /^(?:\d{5} )?\p{Lu}[\p{L}-]+$/u.test(behind)
    ? new Map([
        [was, street],
        [behind, town],
      ])
    : texts
}

type Place = Found & Value

const also = wherever('also, too, as well, closed', 'auch, ebenfalls, geschlossen')

/** The day of "Monday 18:00 Spinning, 19:00 Yoga" doesn't change for one of them. */
const isShared = ({ kind, row }: Place): boolean =>
  kind === 'day' && valuesIn(row.text).filter((value) => value.kind === 'time').length > 1

/** All values of a design; on a menu a price may have no sign. */
const valuesOn = (rows: readonly ShownRow[]): readonly Place[] =>
  rows.flatMap((row) => {
    const pair = pairIn(row.text, row.heading !== undefined)
    const isPrice = ({ to }: Value) => pair?.leads === 'last' && to === row.text.length
    return valuesIn(row.text).map((value) => ({ ...value, row, ...(isPrice(value) && { kind: 'price' }) }) as Place)
  })

const isYear = /^(?:19|20)\d\d$/

const isOnPage = (word: string, rows: readonly ShownRow[]): boolean =>
  rows.some(({ text, heading = '' }) => hasWords([word], text, heading))

/** Those that may give way to a value and stand beside the words: between the same two commas, else in the same text. */
const besideWords = (words: readonly string[], value: Value, places: readonly Place[]): readonly Place[] =>
  [pieceAround, ({ row }: Found) => whole(row)]
    .map((part) => places.filter((each) => hasWords(words, saidOf(part(each)), each.row.heading ?? '')))
    .map((beside) => valuesLike(value, beside))
    .find(({ length }) => length > 0) ?? []

/** "It ends at 5" speaks of the second of two hours, "it starts at 5" of the first. */
function endMeant(place: Place, { kind }: Value, asked: string): Place {
  const [first = '', last] = ['time', 'date', 'day'].includes(kind) ? place.text.split(between) : []
  if (!last || !['hours', 'dates', 'days'].includes(place.kind)) return place
  const [text, from] = ending.test(asked) ? [last, place.to - last.length] : [first, place.from]
  const [value] = valuesIn(text)
  return { ...place, ...value, text, from, to: from + text.length } as Place
}

/** In German what is written large is the name of a thing, rather than "trainieren". */
function thingsIn(said: string, rows: readonly ShownRow[]): readonly string[] {
  const isGerman = languageOf(said, 'en') === 'de'
  return thingsNamed(isGerman ? said.replace(/(?<!\p{L})\p{Ll}+(?!\p{L})/gu, ' ') : said, rows)
}

/** "Taxis are at midnight, not 7:30" */
const deniedLast = new RegExp(`(?:^|,? )(?:${joints.insteadOf}) .*$`, 'iu')
const countsPage = new RegExp(`(?<!\\p{L})(?:${things.page}|${things.item}) $`, 'iu')
/** "I need it by Friday" is no news for the page. */
export const deadline = /(?<!\p{L})(?:get it|need|needed|ready|done|finish(?! at)|brauche?n?|fertig)(?!\p{L})/iu
