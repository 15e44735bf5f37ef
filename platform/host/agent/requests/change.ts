import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isContact, isPrice, isSpoken, isWhen } from '../../design/plan/brief/wholly'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { colorNamed } from '../../design/plan/look/colorsIn'
import { partsOf } from './clauses'
import { type Edit, type Reader, type Shown, type ShownRow, withGroups } from './Edit'
import { type Found, hasWords, pieceAround, piecesOf, saidOf, textWith, whole, wordsIn } from './Found'
import { isLook } from './look'
import { inRole, isDesign, isNameOfThing, textsMeant } from './meant'
import { isPage } from './pageMeant'
import { between, pricedLike, type Value, valuesIn, valuesLike, writtenLike } from './values'
import {
  askedWith,
  asShown,
  bare,
  fillers,
  isOrder,
  joints,
  partedAt,
  plainly,
  quoteIn,
  renewed,
  vague,
  verbs,
  wherever,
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
  /** The first of these ways to part a clause whose old words are there, if the others are to take their place. */
  const read = (pairs: ReturnType<typeof partedAt>, isOrder = false): Reading => {
    const readings = pairs.map(([old, wanted]) => ({ old, wanted, found: textsMeant(old, shown) }))
    const { old = '', wanted = '', found = [] } = readings.find(({ found }) => found.length > 0) ?? {}
    return isNewText(old, wanted, found, isOrder) ? [found.map((each) => named(each, old, isOrder)), wanted] : [[], '']
  }
  // "Change A to B", "A → B"
  yield read(partedAt(askedWith(verbs.change, asked) ?? '', joints.to), true)
  yield read(partedAt(askedWith(verbs.ändern, asked) ?? '', joints.in), true)
  yield read(partedAt(asked, '→|->'), true)
  // "Headline: B", "tip 3 should be: B"
  const [label = '', told] = asked.split(/(?<!\d): (.*)/s)
  if (told) yield [inRole(bare(label.replace(copula, '')), shown), told]
  // "A is now called B"
  yield read(partedAt(asked.replace(verbLast, '$1 $3 $2'), joints.says))
  // "Closed is now Tuesday", where it says "Closed: Monday"
  const [found, wanted] = read(partedAt(asked, joints.is))
  if (found.some(isBehindLabel)) yield [found, wanted]
  // "B instead of A", "it must be B, not A", "not A but B"
  const denied = partedAt(asked.replace(deniedFirst, '$2 not $1'), joints.insteadOf)
  const turned = denied.map(([is, was]) => [was, plainly(is.replace(introduction, ''))] as const)
  yield read(turned, true)
  // "The hake is out, we have cod 20 instead"
  for (const [gone, next] of partedAt(asked, joints.inItsPlace))
    yield [textsMeant(askedWith(verbs.remove, gone) ?? '', shown).map(pieceAround), next]
  yield* newValues(asked, shown.rows)
}

/** "Der Titel soll Nachtmusik heißen" is "der Titel soll heißen Nachtmusik". */
const verbLast = /^(.+ soll)(?:en|te|ten)? (.+) (heißen|lauten|sein)$/iu
const copula = new RegExp(` (?:${joints.is}|${joints.says})$`, 'iu')
const deniedFirst =
  /^(?:it[’']s )?(?:not|instead of|nicht|statt) (.+?)(?:,? (?:but|please|we have|sondern|bitte|lieber|gibt es|haben wir|machen wir)|,) (.+)$/iu
const introduction =
  /^(?:.* )?(?:is|are|was|be|it[’']?s|that[’']?s|called|named|spelled|says?|ist|sind|wird|heißt|nimm|use|write|put|schreibe?)(?: |$)/iu

export const isFact = (said: string): boolean =>
  isContact(said) || isPrice(said) || isWhen(said) || (/\d/.test(said) && !/\p{L}{3}/u.test(said))

/** Of "the date" only a date is a new text, or words that begin as one; all else says how it is to be. */
function isNewText(old: string, wanted: string, [found]: readonly Found[], isOrder: boolean): boolean {
  if (!isNameOfThing(old) && !isPage(old)) return true
  const [was, is] = [found ? saidOf(found) : '', wanted].map((text) => valuesIn(text)[0]?.kind)
  return /^[\p{Lu}“"„«]/u.test(wanted) || (is !== undefined && is === was) || (isOrder && !was && !isPage(old))
}

/** "The trio" is all of "Ines van der Berg Trio", and behind a label only what it stands for changes: "Guest: Amira". */
function named(found: Found, old: string, isOrder: boolean): Found {
  const { row, to } = found
  const [label] = isOrder ? [] : (/^(?:: | is | ist )/.exec(row.text.slice(to)) ?? [])
  if (label) return { row, from: to + label.length, to: row.text.length }
  return isOrder || bare(old) === old || isNameOfThing(old) ? found : pieceAround(found)
}
const isBehindLabel = ({ row, from }: Found): boolean => /(?:: | is | ist )$/.test(row.text.slice(0, from))

/** "The student price is £9": a new value, and whatever else the clause says stands beside the old one. */
function* newValues(asked: string, rows: readonly ShownRow[]): Iterable<Reading> {
  const title = rows[0]?.text ?? ''
  const isEnd = ending.test(asked)
  /** "It ends at 5" speaks of the second of two hours. */
  const endMeant = (found: Found & Value): Found => {
    const [start = '', end] = found.kind === 'hours' ? found.text.split(between) : []
    if (!end) return found
    return isEnd ? { ...found, from: found.to - end.length } : { ...found, to: found.from + start.length }
  }
  // "The 45 min lesson is £34": the first number names the thing.
  for (const wanted of valuesIn(asked).toReversed()) {
    const [before, after] = [asked.slice(0, wanted.from), asked.slice(wanted.to)]
    const rest = [fillers, renewed, denying].reduce((text, words) => text.replace(words, ' '), `${before} ${after}`)
    const words = wordsIn(rest).filter((word) => !isNameOfThing(word) && !isDesign(word, rows))
    const beside = rows.flatMap((row) => valuesBeside(words, row, title))
    // A mere number could mean anything, and "by Friday" is when it is needed.
    if (words.length > 0 || (wanted.kind !== 'number' && !deadline.test(asked)))
      yield [valuesLike(wanted, beside).map(endMeant), wanted.text]
  }
}

const ending = /(?<!\p{L})(?:ends?|closes?|until|till|bis|endet|schließt|schließen)(?!\p{L})/iu
const denying = wherever(joints.insteadOf)
const deadline = /(?<!\p{L})(?:need|needed|ready|done|finish|brauche?n?|fertig)(?!\p{L})/iu

/** The values between the same two commas as the words, or where no such part has them all, in the same text. */
function valuesBeside(words: readonly string[], row: ShownRow, title: string): readonly (Found & Value)[] {
  const isNamed = (part: Found) => hasWords(words, saidOf(part), row.heading ?? '', title)
  const pieces = piecesOf(row).filter(isNamed)
  const parts = pieces.length > 0 ? pieces : [whole(row)].filter(isNamed)
  const isBeside = ({ from, to }: Value) => parts.some((part) => part.from <= from && to <= part.to)
  return valuesIn(row.text).flatMap((value) => (isBeside(value) ? { row, ...value } : []))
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
