import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isContact, isPlace, isPrice, isSpoken, isWhen } from '../../design/plan/brief/wholly'
import { partsOf } from './clauses'
import type { Edit, Reader, Shown, ShownRow } from './Edit'
import { type Found, hasWords, pieceAround, piecesOf, saidOf, textWith, whole, wordsIn } from './Found'
import { isLook } from './look'
import { inRole, isNameOfThing, isOccasion, textsMeant } from './meant'
import { kindsCalled, pricedLike, type Value, valuesIn, valuesLike, writtenLike } from './values'
import {
  askedWith,
  asShown,
  bare,
  designItself,
  fillers,
  isOrder,
  joints,
  partedAt,
  quoteIn,
  renewed,
  vague,
  verbs,
} from './vocabulary'

/** "Change Late Bus to Early Bus", "cod instead of hake", "the student price is £9": other words for a text that is there. */

export const rewording: Reader = (asked, shown) => {
  for (const [found, wanted] of readingsOf(asked, shown)) {
    const edit = exchange(found, wanted)
    if (edit) return edit
  }
  return undefined
}

/** Something on the page, and what it is to say. */
type Reading = readonly [found: readonly Found[], wanted: string]

function* readingsOf(asked: string, shown: Shown): Iterable<Reading> {
  // "Change A to B", "A → B"
  const order = askedWith(verbs.change, asked) ?? (/ (?:→|->) /.test(asked) ? asked : '')
  for (const [old, wanted] of partedAt(order, joints.into)) yield [textsMeant(old, shown), wanted]
  // "Headline: B", "tip 3 should be: B"
  const [label = '', told] = asked.split(/(?<!\d): (.*)/s)
  if (told) yield [inRole(bare(label.replace(copula, '')), shown), told]
  // "A is now called B"
  for (const [old, wanted] of partedAt(asked.replace(verbLast, '$1 $3 $2'), joints.says))
    yield [consistsOf(old, fillers) ? [] : textsMeant(old, shown).map((each) => called(each, old)), wanted]
  // "Closed is now Tuesday", but "the title is too long"
  for (const [old, wanted] of partedAt(asked, joints.is)) {
    const found = textsMeant(old, shown).map((each) => called(each, old))
    if ([isFact, isPlace].some((is) => [wanted, ...found.map(saidOf)].every(is))) yield [found, wanted]
  }
  // "B instead of A", "it must be B, not A", "not A but B"
  for (const [wanted, old] of partedAt(asked.replace(deniedFirst, '$2 not $1'), joints.insteadOf))
    yield [textsMeant(old, shown), wanted.replace(introduction, '')]
  // "The hake is out, we have cod 20 instead"
  for (const [gone, wanted] of partedAt(asked, joints.inItsPlace))
    yield [textsMeant(askedWith(verbs.remove, gone) ?? '', shown).map(pieceAround), wanted]
  yield* newValues(asked, shown.rows)
}

/** "Der Titel soll Nachtmusik heißen" is "der Titel soll heißen Nachtmusik". */
const verbLast = /^(.+ soll)(?:en|te|ten)? (.+) (heißen|lauten|sein)$/iu
const copula = new RegExp(` (?:${joints.is}|${joints.says})$`, 'iu')
const deniedFirst =
  /^(?:it[’']s )?(?:not|instead of|nicht|statt) (.+?)(?:,? (?:but|please|sondern|bitte|lieber)|,) (.+)$/iu
const introduction =
  /^.*(?<!\p{L})(?:is|are|be|it[’']?s|that[’']?s|called|named|spelled|says?|ist|sind|wird|heißt|nimm|use|write|put|schreibe?)(?!\p{L}) /iu

export const isFact = (said: string): boolean =>
  isContact(said) || isPrice(said) || isWhen(said) || (/\d/.test(said) && !/\p{L}{3}/u.test(said))

/** Behind a label only what it stands for changes, and "the trio" is all of "Ines van der Berg Trio". */
function called(found: Found, old: string): Found {
  if (found.row.text.startsWith(': ', found.to)) return { ...found, from: found.to + 2, to: found.row.text.length }
  return bare(old) === old ? found : pieceAround(found)
}

/** "The student price is £9": a new value, and whatever else the clause says stands beside the old one. */
function* newValues(asked: string, rows: readonly ShownRow[]): Iterable<Reading> {
  const title = rows[0]?.text ?? ''
  // "The 45 min lesson is £34": the first number names the thing.
  for (const wanted of valuesIn(asked).toReversed()) {
    const [before, after] = [asked.slice(0, wanted.from), asked.slice(wanted.to)]
    const rest = [fillers, designItself, renewed].reduce(
      (text, words) => text.replace(words, ' '),
      `${before} ${after}`,
    )
    const words = wordsIn(rest).filter((word) => kindsCalled(word).length === 0 && !isOccasion(word, rows))
    // A mere number could mean anything, and "by Friday" is when it is needed.
    if (words.length > 0 || (wanted.kind !== 'number' && !deadline.test(before)))
      yield [rows.flatMap((row) => valuesBeside(words, wanted, row, title)), wanted.text]
  }
}

const deadline = /(?<!\p{L})(?:by|until|till|bis) $/iu

/** What may give way to a value, between the same two commas as the words, or where no such part has them all, in the same text. */
function valuesBeside(words: readonly string[], wanted: Value, row: ShownRow, title: string): readonly Found[] {
  const isNamed = (part: Found) => hasWords(words, saidOf(part), row.heading ?? '', title)
  const pieces = piecesOf(row).filter(isNamed)
  return (pieces.length > 0 ? pieces : [whole(row)].filter(isNamed)).flatMap((part) => {
    const own = valuesIn(row.text).filter(({ from, to }) => part.from <= from && to <= part.to)
    return valuesLike(wanted, own).map(({ from, to }) => ({ row, from, to }))
  })
}

/** "Swap A and B": dishes with their prices, but what happens at an hour without it. */
export const swap: Reader = (asked, shown) => {
  for (const both of partedAt(askedWith(verbs.swap, asked) ?? '', joints.and)) {
    const [first, second] = both.map((said) => {
      const [found, ...others] = textsMeant(said, shown)
      const item = found && others.length === 0 ? pieceAround(found) : undefined
      const pair = item && pairIn(item.row.text)
      return item && pair?.leads === 'first' ? { ...item, from: item.to - pair.last.length } : item
    })
    if (first && second && first.row !== second.row)
      return {
        texts: new Map([
          [first.row.text, textWith(first, saidOf(second))],
          [second.row.text, textWith(second, saidOf(first))],
        ]),
      }
  }
  return undefined
}

function exchange(found: readonly Found[], wanted: string): Edit | undefined {
  const said = wordsFor(wanted)
  const places = new Set(found.map(({ row, from }) => `${row.text}${from}`))
  const [old = '', ...others] = new Set(found.map(saidOf))
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  if (!said || !(places.size === 1 || (others.length === 0 && old && !/\d/.test(old)))) return undefined
  const texts = new Map<string, string>()
  for (const each of found.toReversed()) {
    const row = { ...each.row, text: texts.get(each.row.text) ?? each.row.text }
    const next = exchanged({ ...each, row }, said)
    if (next === undefined) return undefined
    texts.set(each.row.text, next)
  }
  return { texts }
}

/** New words as they are to stand on the page; nothing when it isn't certain that they are meant for it. */
export function wordsFor(said: string): string | undefined {
  const quote = quoteIn(said)
  if (quote) return consistsOf(said.replace(quote, ''), fillers) ? quote : undefined
  const { starts, ends } = partsOf(said)
  const others = starts.slice(1).map((start, index) => said.slice(start, ends[index + 1]))
  const isRemark = others.some((part) => isSpoken(part) || isOrder(part))
  // "Spelled with two t" and "headline: too long" describe the words; "More jazz" are some.
  const isAbout = (/^\p{Ll}/u.test(said) && (describing.test(said) || said.search(vague) >= 0)) || isNameOfThing(said)
  // "Thank you" and "New" say nothing else.
  const isText = /^\p{Lu}/u.test(said) && consistsOf(said, renewed, fillers)
  return isRemark || isAbout || (isLook(said) && !isText) ? undefined : said
}

const describing = /^(?:with|like|too|not|what|who|how|why|mit|wie|zu|nicht|was|wer|warum) /

/** A text with other words in it; nothing where a number would be torn from what it belongs to. */
function exchanged(found: Found, wanted: string): string | undefined {
  const { text } = found.row
  const [old, pair] = [saidOf(found), pairIn(text)]
  // "In November instead of October", where it says "only in October"
  const [before = ''] = /\S+ $/.exec(text.slice(0, found.from)) ?? []
  const said = before && wanted.toLowerCase().startsWith(before.toLowerCase()) ? wanted.slice(before.length) : wanted
  // One dish for another, with its price or else the one that is there.
  if (pair?.leads === 'last' && found.from === 0 && pairIn(said, true)) return pricedLike(text, asShown(said))
  if (pair?.leads === 'last' && old === text) return text.replace(pair.first, asShown(said))
  if (old === text) return asShown(said)
  const value = valuesIn(text).find(({ from, to }) => from <= found.from && found.to <= to)
  // "Saturday" takes the place of a date's weekday alone, and "6 pm" that of one of two hours.
  if (value && (value.text === old || value.kind === valuesIn(said)[0]?.kind))
    return textWith({ ...found, ...value }, writtenLike(value.text, bare(said)))
  if (/\d/.test(said) && !/\d/.test(old)) return undefined
  return textWith(found, /^\p{Lu}/u.test(old) ? asShown(said) : said)
}
