import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import { partsOf } from './clauses'
import type { Edit, Reader } from './Edit'
import { isLook } from './look'
import { asShown, type Found, itemOf, quoteIn, saidOf, textsMeant } from './meant'
import { valuesIn, writtenLike } from './values'
import { askedWith, fillers, isOrder, joints, vague, verbs } from './vocabulary'

/** "Change Late Bus to Early Bus", "Biscuits, not Biscuit": other words for a text that is there. */

/** Each way to part a clause at one of these words, the longest first part first. */
export function partedAt(asked: string, joint: string): readonly (readonly [before: string, after: string])[] {
  const places = [...asked.matchAll(new RegExp(`,? (?:${joint}):? `, 'giu'))]
  return places.toReversed().map(({ 0: said, index }) => [asked.slice(0, index), asked.slice(index + said.length)])
}

/** "Change A to B" */
export const replacement: Reader = (asked, shown) => {
  const order = askedWith(verbs.change, asked)
  return (
    firstOf(order ? partedAt(order, joints.into) : [], ([old, wanted]) => exchange(textsMeant(old, shown), wanted)) ??
    firstOf(partedAt(asked, joints.says), ([old, wanted]) => exchange(textsMeant(old, shown).map(afterLabel), wanted))
  )
}

/** "Closed is now Tuesday": a label stays, and what stands behind it changes. */
const afterLabel = (found: Found): Found =>
  found.row.text.startsWith(': ', found.to) ? { ...found, from: found.to + 2, to: found.row.text.length } : found

/** "B instead of A", "it must be B, not A" */
export const correction: Reader = (asked, shown) =>
  firstOf(partedAt(asked, joints.insteadOf), ([wanted, old]) => {
    const found = textsMeant(old, shown)
    return found.some((each) => isSaidAgain(each, wanted))
      ? undefined
      : exchange(found, wanted.replace(introduction, ''))
  })

/** "The coffee isn't on the house" denies what stands there, and says nothing to put in its place. */
function isSaidAgain({ row: { text }, from, to }: Found, wanted: string): boolean {
  const beside = `${text.slice(0, from)} ${text.slice(to)}`.toLowerCase()
  return [...wanted.toLowerCase().matchAll(/\p{L}{4,}/gu)].some(([word]) => beside.includes(word))
}

const introduction =
  /^.*(?<!\p{L})(?:is|are|be|it[’']?s|that[’']?s|called|named|spelled|says?|ist|sind|heißt|nimm|use)(?!\p{L}) /iu

/** "Swap A and B": dishes with their prices, but what happens at an hour without it. */
export const swap: Reader = (asked, shown) => {
  const order = askedWith(verbs.swap, asked)
  return firstOf(order ? partedAt(order, joints.and) : [], ([one, other]) => {
    const [first, second] = [one, other].map((said) => {
      const found = textsMeant(said, shown)
      const item = found[0] && found.length === 1 ? itemOf(found[0]) : undefined
      const pair = item && pairIn(item.row.text)
      return item && pair?.leads === 'first' ? { ...item, from: item.to - pair.last.length } : item
    })
    if (!first || !second || first.row === second.row) return undefined
    return {
      texts: new Map([
        [first.row.text, textWith(first, saidOf(second))],
        [second.row.text, textWith(second, saidOf(first))],
      ]),
    }
  })
}

function firstOf<Way>(ways: readonly Way[], read: (way: Way) => Edit | undefined): Edit | undefined {
  for (const way of ways) {
    const found = read(way)
    if (found) return found
  }
  return undefined
}

function exchange(found: readonly Found[], wanted: string): Edit | undefined {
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
  return isRemark || said.search(vague) >= 0 || isLook(said) ? undefined : said
}

function exchanged(found: Found, said: string): string | undefined {
  const { row, from, to } = found
  // "In November instead of October", where it says "only in October"
  const [before = ''] = /\S+ $/.exec(row.text.slice(0, from)) ?? []
  const isThere = before && said.toLowerCase().startsWith(before.toLowerCase())
  const wanted = isThere ? said.slice(before.length) : said
  const [old, pair] = [saidOf(found), pairIn(row.text)]
  // One dish for another, with its price.
  if (from === 0 && pair?.leads === 'last' && pairIn(wanted)) return asShown(wanted)
  if (from === 0 && to === row.text.length)
    return pair?.leads === 'last' ? row.text.replace(pair.first, asShown(wanted)) : asShown(wanted)
  const value = valuesIn(row.text).find((each) => each.from <= from && to <= each.to)
  if (value) return textWith({ row, from: value.from, to: value.to }, writtenLike(value.text, wanted))
  // A number within other words would be torn from what it belongs to.
  return /\d/.test(wanted) && !/\d/.test(old)
    ? undefined
    : textWith(found, /^\p{Lu}/u.test(old) ? asShown(wanted) : wanted)
}

export const textWith = ({ row: { text }, from, to }: Found, said: string): string =>
  `${text.slice(0, from)}${said}${text.slice(to)}`
