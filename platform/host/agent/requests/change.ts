import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isContact, isPlace, isPrice, isSpoken, isWhen } from '../../design/plan/brief/wholly'
import { partsOf } from './clauses'
import type { Edit, Reader, Shown } from './Edit'
import { isLook } from './look'
import { almostSaid, type Found, isNameOfThing, itemOf, saidOf, textsCalled, textsMeant } from './meant'
import { piecesOf, pricedLike, valuesIn, writtenLike } from './values'
import {
  askedWith,
  asShown,
  bare,
  fillers,
  isOrder,
  joints,
  listed,
  partedAt,
  quoteIn,
  renewed,
  vague,
  verbs,
} from './vocabulary'

/** "Change Late Bus to Early Bus", "Biscuits, not Biscuit", "the hake is out, cod 20 is in": other words for a text that is there. */

/** Something on the page, and what it is to say. */
interface Reading {
  readonly found: readonly Found[]
  readonly wanted: string
}

export const rewording: Reader = (asked, shown) => {
  for (const { found, wanted } of readingsOf(asked, shown)) {
    const edit = exchange(found, wanted)
    if (edit) return edit
  }
  return undefined
}

function* readingsOf(asked: string, shown: Shown): Iterable<Reading> {
  // "Change A to B", "A → B"
  for (const [old, wanted] of [
    ...partedAt(askedWith(verbs.change, asked) ?? '', joints.into),
    ...partedAt(asked, '→|->'),
  ])
    yield { found: textsMeant(old, shown), wanted }
  // "Headline: B", "tip 3 should be: B"
  const [label = '', told] = asked.split(/(?<!\d): (.*)/s)
  if (told) yield { found: textsCalled(label.replace(copula, ''), shown), wanted: told }
  // "A is now called B", "it's called B"
  const order = asked.replace(/^(\S+)[’']s /, '$1 is ').replace(verbLast, '$1 $3 $2')
  for (const [old, wanted] of partedAt(order, joints.says)) {
    yield { found: almostSaid(wanted, shown), wanted }
    const found = consistsOf(old, fillers) ? [] : textsMeant(old, shown)
    yield { found: bare(old) === old ? found.map(afterLabel) : found.flatMap(nameAround), wanted }
  }
  // "The house number is 14", but "the title is too long"
  const isNewFact = (said: string) => isFact(said) || isPlace(said)
  for (const [old, wanted] of partedAt(asked, joints.is)) {
    const found = isNewFact(wanted) ? textsMeant(old, shown).map(afterLabel) : []
    yield { found: found.every((each) => isNewFact(saidOf(each))) ? found : [], wanted }
  }
  // "A is out, B is in", "take A off and put in: B"
  const { starts, ends } = partsOf(asked)
  for (const [index, start] of starts.slice(1).entries()) {
    const [old, wanted] = [
      askedWith(verbs.remove, asked.slice(0, ends[index])),
      askedWith(verbs.add, asked.slice(start)),
    ]
    if (old && wanted) yield { found: textsMeant(old, shown).map((each) => itemOf(each) ?? each), wanted }
  }
  // "Not A, B", "B instead of A", "it must be B, not A"
  const [, denied, instead] = notFirst.exec(asked) ?? []
  for (const [said, old] of denied && instead ? [[instead, denied]] : partedAt(asked, joints.insteadOf)) {
    const [found, wanted] = [textsMeant(old, shown), said.replace(introduction, '')]
    yield { found: found.some((each) => isSaidAgain(each, wanted)) ? [] : found, wanted }
  }
}

/** "Der Titel soll Nachtmusik heißen" is "der Titel soll heißen Nachtmusik". */
const verbLast = /^(.+ soll)(?:en|te|ten)? (.+) (heißen|lauten|sein)$/iu

const copula = new RegExp(` (?:${joints.is}|${joints.says})$`, 'iu')
const notFirst = new RegExp(
  `^(?:${joints.insteadOf}) (.+?)(?:,? (?:${listed('put, use, write, please, but', 'nimm, schreib, bitte, lieber, sondern')})|,) (.+)$`,
  'iu',
)
const introduction =
  /^.*(?<!\p{L})(?:is|are|be|it[’']?s|that[’']?s|called|named|spelled|says?|ist|sind|heißt|nimm|use|write|put|schreibe?)(?!\p{L}) /iu

export const isFact = (said: string): boolean =>
  isContact(said) || isPrice(said) || isWhen(said) || (/\d/.test(said) && !/\p{L}{3}/u.test(said))

/** "Closed is now Tuesday": a label stays, and what stands behind it changes. */
const afterLabel = (found: Found): Found =>
  found.row.text.startsWith(': ', found.to) ? { ...found, from: found.to + 2, to: found.row.text.length } : found

/** "The hall" speaks of all of "Old Corn Hall"; within other words nobody can tell where a name begins. */
function nameAround(found: Found): Found | [] {
  const { row, from, to } = found
  const pair = pairIn(row.text)
  if (pair?.leads === 'last' && to <= pair.first.length) return { row, from: 0, to: pair.first.length }
  const piece = piecesOf(row.text).find((each) => each.from <= from && to <= each.to)
  if (!piece || (piece.from === from && piece.to === to)) return found
  return /^(?:\p{Lu}\S*(?: |$))+$/u.test(row.text.slice(piece.from, piece.to)) ? { row, ...piece } : []
}

/** "The coffee isn't on the house" denies what stands there, and says nothing to put in its place. */
function isSaidAgain({ row: { text }, from, to }: Found, wanted: string): boolean {
  const beside = `${text.slice(0, from)} ${text.slice(to)}`.toLowerCase()
  return [...wanted.toLowerCase().matchAll(/\p{L}{4,}/gu)].some(([word]) => beside.includes(word))
}

/** "Swap A and B": dishes with their prices, but what happens at an hour without it. */
export const swap: Reader = (asked, shown) => {
  for (const both of partedAt(askedWith(verbs.swap, asked) ?? '', joints.and)) {
    const [first, second] = both.map((said) => {
      const found = textsMeant(said, shown)
      const item = found[0] && found.length === 1 ? itemOf(found[0]) : undefined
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

function exchange(all: readonly Found[], wanted: string): Edit | undefined {
  // Of a day and the opening hours, "9 November" means the day.
  const kind = valuesIn(wanted)[0]?.kind
  const alike = all.filter((each) => kind && valuesIn(saidOf(each)).some((value) => value.kind === kind))
  const found = alike.length > 0 ? alike : all
  const said = wordsFor(wanted)
  const [rows, old] = [(each: Found) => each.row.text, saidOf].map((read) => new Set(found.map(read)))
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  const isClear = rows?.size === 1 || (old?.size === 1 && !/\d/.test([...old].join()))
  if (!said || !isClear) return undefined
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

function exchanged(found: Found, said: string): string | undefined {
  const { row, from, to } = found
  // "In November instead of October", where it says "only in October"
  const [before = ''] = /\S+ $/.exec(row.text.slice(0, from)) ?? []
  const isThere = before && said.toLowerCase().startsWith(before.toLowerCase())
  const wanted = isThere ? said.slice(before.length) : said
  const [old, pair] = [saidOf(found), pairIn(row.text)]
  // One dish for another, with its price.
  if (from === 0 && pair?.leads === 'last' && pairIn(wanted, true)) return pricedLike(row.text, asShown(wanted))
  if (from === 0 && to === row.text.length)
    return pair?.leads === 'last' ? row.text.replace(pair.first, asShown(wanted)) : asShown(wanted)
  const value = valuesIn(row.text).find((each) => each.from <= from && to <= each.to)
  // "Saturday" takes the place of a date's weekday alone, and "6 pm" that of one of two hours.
  const isWhole = value?.text === old || value?.kind === valuesIn(wanted)[0]?.kind
  if (value && isWhole) return textWith({ row, from: value.from, to: value.to }, writtenLike(value.text, wanted))
  // A number within other words would be torn from what it belongs to.
  if (/\d/.test(wanted) && !/\d/.test(old)) return undefined
  const [first = ''] = old.split(' ')
  const isSameStart = wanted.toLowerCase().startsWith(`${first.toLowerCase()} `)
  if (isSameStart) return textWith(found, first + wanted.slice(first.length))
  return textWith(found, /^\p{Lu}/u.test(old) ? asShown(wanted) : wanted)
}

const textWith = ({ row: { text }, from, to }: Found, said: string): string =>
  `${text.slice(0, from)}${said}${text.slice(to)}`
