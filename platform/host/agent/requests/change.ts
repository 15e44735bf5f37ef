import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isSpoken } from '../../design/plan/brief/wholly'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { colorNamed } from '../../design/plan/look/colorsIn'
import { partsOf } from './clauses'
import { type Edit, type Reader, withGroups } from './Edit'
import { type Found, pieceAround, saidOf, textWith } from './Found'
import { isLook } from './look'
import { isNameOfThing, textsMeant } from './meant'
import { readingsOf } from './readings'
import { pricedLike, valuesIn, writtenLike } from './values'
import {
  askedWith,
  asShown,
  bare,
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

/** "Swap A and B": dishes with their prices, but what happens at an hour without it. */
export const swap: Reader = (asked, shown) => {
  for (const both of partedAt(askedWith(verbs.swap, asked) ?? '', joints.and)) {
    const [first, second] = both.map((said) => {
      const [found, ...others] = textsMeant(said, shown)
      const item = found && others.length === 0 ? pieceAround(found) : undefined
      const pair = item && pairIn(item.row.text)
      return item && pair?.leads === 'first' ? { ...item, from: item.to - pair.last.length } : item
    })
    // What stands below two headings goes along.
    if (first?.row.isHeading && second?.row.isHeading && shown.rows[0] !== first.row && shown.rows[0] !== second.row)
      return { plan: (plan) => withGroups(plan, exchangedAt(plan.texts.groups, first.row.text, second.row.text)) }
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

function exchangedAt(groups: readonly TextGroup[], one: string, other: string): readonly TextGroup[] {
  const [first, second] = [one, other].map((heading) => groups.find((group) => group.heading === heading))
  if (!first || !second) return groups
  return groups.map((group) =>
    group === first ? { ...second, page: first.page } : group === second ? { ...first, page: second.page } : group,
  )
}

function exchange(found: readonly Found[], wanted: string): Edit | undefined {
  const said = wordsFor(wanted, found[0])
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
export function wordsFor(said: string, old?: Found): string | undefined {
  const quote = quoteIn(said)
  if (quote) return consistsOf(said.replace(quote, ''), fillers) ? quote : undefined
  const { starts, ends } = partsOf(said)
  const others = starts.slice(1).map((start, index) => said.slice(start, ends[index + 1]))
  const isRemark = others.some((part) => isSpoken(part) || isOrder(part))
  // "Spelled with two t" and "headline: too long" describe the words; "More jazz" are some.
  const isAbout =
    (/^\p{Ll}/u.test(said) &&
      (describing.test(said) || said.search(vague) >= 0 || isNameOfThing(said.replace(/.* /, '')))) ||
    isNameOfThing(said)
  // "Thank you" and "New" say nothing else, and a black cat may become a white one.
  const isText =
    (/^\p{Lu}/u.test(said) && consistsOf(said, renewed, fillers)) || (old && colorNamed(saidOf(old)) !== undefined)
  return isRemark || isAbout || (isLook(said) && !isText) ? undefined : said
}

const describing = /^(?:with|like|too|not|what|who|how|why|match|mit|wie|zu|nicht|was|wer|warum) /

/** A text with other words in it; nothing where a number would be torn from what it belongs to. */
function exchanged(found: Found, wanted: string): string | undefined {
  const { text } = found.row
  const [old, pair] = [saidOf(found), pairIn(text)]
  // "In November instead of October", where it says "only in October"
  const before = text.slice(0, found.from)
  const said = [...before.matchAll(/(?<!\S)\S/g)].reduce((rest, { index }) => {
    const start = before.slice(index).toLowerCase()
    return rest.toLowerCase().startsWith(start) ? rest.slice(start.length) : rest
  }, wanted)
  // One dish for another, with its price or else the one that is there.
  if (pair?.leads === 'last' && found.from === 0 && pairIn(said, true)) return pricedLike(text, asShown(said))
  if (pair?.leads === 'last' && old === text) return text.replace(pair.first, asShown(said))
  const value = valuesIn(text).find(({ from, to }) => from <= found.from && found.to <= to)
  // "Saturday" takes the place of a date's weekday alone, and "6 pm" that of one of two hours.
  if (value && (value.text === old || value.kind === valuesIn(said)[0]?.kind))
    return textWith({ ...found, ...value }, writtenLike(value.text, bare(said)))
  if (old === text) return asShown(said)
  if (/\d/.test(said) && !/\d/.test(old)) return undefined
  return textWith(found, /^\p{Lu}/u.test(old) && bare(said) === said ? asShown(said) : said)
}
