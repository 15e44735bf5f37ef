import { escaped } from 'basics/words'
import { pairIn } from '../../design/plan/brief/pairIn'
import { consistsOf, isContact } from '../../design/plan/brief/wholly'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { plain } from '../../design/scene/texts'
import { isFact, wordsFor } from './change'
import { type Edit, type Reader, type Shown, withGroups } from './Edit'
import type { Found } from './Found'
import { isLook, partLook } from './look'
import { type IsMeant, isText, textsMeant } from './meant'
import { pricedLike, valuesIn } from './values'
import {
  articles,
  askedWith,
  asShown,
  bare,
  fillers,
  joints,
  partedAt,
  quoteIn,
  things,
  verbs,
  wherever,
} from './vocabulary'

/** "Add “Free drinks” in red", "greens 4.50 to the starters", "sources are: Grandpa's book": more words. */

export const addition: Reader = (asked, shown) => {
  const { said, place } = placed(asked, shown)
  const order = askedWith(verbs.add, said)
  const remark = /^["“„]?(\([^()]+\))["”“]?$/.exec(order ?? '')?.[1]
  if (remark && place) return inLine(remark, place)
  const marked = quoteIn(said) ?? (asked === asked.toUpperCase() ? undefined : capitals.exec(order ?? '')?.[0])
  if (!marked) {
    const text = certainIn(said, order, place)
    return text ? withText(asShown(text), shown, place) : undefined
  }
  const [text, rest] = [asShown(marked), (order ?? said).replace(marked, ' ')]
  const edit = isLook(rest) ? withText(text, shown, place) : undefined
  const isNew: IsMeant = (block) => isText(block) && plain(block.values['text/text']) === text
  return edit && { ...edit, ...partLook(rest, isNew) }
}

/** "(v)" stands behind the name of its dish. */
function inLine(remark: string, { row: { text }, to }: Place): Edit {
  const pair = pairIn(text)
  const end = pair?.leads === 'last' ? Math.min(to, pair.first.length) : to
  return { texts: new Map([[text, `${text.slice(0, end)} ${remark}${text.slice(end)}`]]) }
}

/** "Put FOUND over it" */
const capitals = /^\p{Lu}{3,}(?:[ -]\p{Lu}{2,})*(?![\p{L}\d])/u

const contacts = wherever(things.phone, things.web, 'at the end, at the bottom, our', 'unsere?, am ende, unten')

/** "My handle @leafy" */
const label = new RegExp(`^(?:${things.phone}|${things.web}) (?=\\S)`, 'iu')

/** Words without marks go on the page only behind a colon, after "that", or as a fact with its number. */
function certainIn(said: string, order: string | undefined, place: Place | undefined): string | undefined {
  const [head = '', told] = said.split(/(?<!\d): ?(.*)/s)
  if (told) {
    const isAsked = askedWith(verbs.add, head) !== undefined || (place && !head)
    return isAsked || (isContact(told) && consistsOf(head, contacts, fillers)) ? wordsFor(told) : undefined
  }
  const fact = bare(order ?? '')
    .replace(label, '')
    .replace(/, (?=[\d€$£])/, ' ')
  const isTold = valuesIn(fact).some(({ kind }) => ['date', 'hours', 'time', 'price'].includes(kind))
  const isCertain = isFact(fact) || isTold || pairIn(fact) !== undefined || (place && !place.row.isHeading)
  return /^that (.+)$/i.exec(order ?? '')?.[1] ?? (isCertain ? wordsFor(fact) : undefined)
}

/** Where an addition is to stand: below a heading, or next to another text. */
interface Place extends Found {
  readonly isAbove?: boolean
}

/** The place that somebody names for an addition, and what they say besides: "greens 4.50 to the starters", "Linz after Wien". */
function placed(asked: string, shown: Shown): { readonly said: string; readonly place?: Place } {
  for (const row of shown.rows.filter(({ isHeading }, index) => isHeading && index > 0)) {
    const heading = escaped(row.text)
    const named = new RegExp(
      `^${heading} (?:${joints.is})(?=: )|(?:^|,? )(?:${joints.under}) (?:(?:${articles}) )?${heading}n?(?=$|[ ,:])`,
      'iu',
    )
    if (named.test(asked))
      return { said: asked.replace(named, '').trim(), place: { row, from: 0, to: row.text.length } }
  }
  for (const [joint, isAbove] of [[joints.below], [joints.above, true]] as const)
    for (const [said, where] of partedAt(asked, joint)) {
      const [found, ...others] = textsMeant(where, shown)
      if (found && others.length === 0) return { said, place: { ...found, isAbove } }
    }
  return { said: asked }
}

/** Among what it is like: a dish among the dishes, a day's hours among the hours. */
function withText(text: string, { plan: { setup, pages }, rows, page: asked }: Shown, place?: Place): Edit | undefined {
  const isAtTitle = place !== undefined && place.row === rows[0]
  // Each screenshot has its one caption, and nothing stands above a title.
  if (setup === 'store-listing' || (isAtTitle && place.isAbove)) return undefined
  const isPair = pairIn(text) !== undefined
  // Of several lists of dishes nobody can tell which one is meant.
  const lists = new Set(rows.flatMap(({ heading, text }) => (heading && pairIn(text) ? heading : [])))
  if (isPair && !place && lists.size > 1) return undefined
  return {
    texts: new Map(),
    subject: { thing: `“${text}”`, wish: '' },
    plan: (plan) => {
      const { groups } = plan.texts
      // Where each page tells one thing, it follows the last of them.
      const last = groups.some(({ page }) => page === 0) ? 0 : (groups.at(-1)?.page ?? 0)
      const page = asked === undefined ? last : (pages[asked]?.slot ?? asked)
      const isBeside = ({ heading, rows: own }: TextGroup) =>
        place && (heading === place.row.text || own.includes(place.row.text))
      const isFitting = ({ rows: own, page: its }: TextGroup) =>
        its === page && own.some((row) => row && (pairIn(row) !== undefined) === isPair)
      const at = isAtTitle
        ? groups.findIndex(isFitting)
        : groups.findLastIndex(groups.some(isBeside) ? isBeside : isFitting)
      const group = groups[at]
      const staying = groups.filter((each) => !each.isFiller || each.page !== page)
      if (!group) return withGroups(plan, [...staying, { page, rows: [text] }])
      const { isFiller, ...own } = group
      const kept = isFiller ? own.rows.map(() => '') : own.rows
      const neighbour = place ? kept.indexOf(place.row.text) : -1
      const before = neighbour < 0 ? (isAtTitle ? 0 : kept.length) : neighbour + (place?.isAbove ? 0 : 1)
      const added = kept.toSpliced(before, 0, pricedLike(kept.findLast(Boolean), text))
      return withGroups(plan, groups.with(at, { ...own, rows: added }))
    },
  }
}
