import { numberFrom, numberWords } from '../../design/plan/brief/numbersIn'
import { pairIn } from '../../design/plan/brief/pairIn'
import { isContact, isPrice, isWhen } from '../../design/plan/brief/wholly'
import type { DesignPlan, TextGroup } from '../../design/plan/DesignPlan'
import { fixedPages, mostPages, pageName } from '../../design/plan/format/planPages'
import { partedAt, wordsFor } from './change'
import { type Edit, type Reader, type Shown, withGroups } from './Edit'
import { asShown, bare, pageMeant, quoteIn } from './meant'
import { reordered } from './order'
import { askedWith, joints, listed, things, verbs } from './vocabulary'

/** "Add “Free drinks”", "add greens 4.50 to the starters", "another slide about prices": more words and pages. */

/** Words go on the page only where that is certain: in quotation marks, behind a colon, or as a fact with its number. */
export const addition: Reader = (asked, shown) => {
  const order = askedWith(verbs.add, asked)
  const [head = '', told] = asked.split(/(?<!\d): (.*)/s)
  const { said, under } = placed(order ?? asked, shown)
  const isCertain = quoteIn(said) !== undefined || (order !== undefined && isFact(said))
  const text = isCertain ? wordsFor(bare(said)) : askedWith(verbs.add, head) && told
  return text ? withText(text.replace(/, (?=[\d€$£])/, ' '), shown, under) : undefined
}

const isFact = (said: string): boolean =>
  isContact(said) || isPrice(said) || isWhen(said) || pairIn(said.replace(/, (?=\d)/, ' ')) !== undefined

/** "Greens 4.50 to the starters" */
function placed(order: string, { rows }: Shown): { readonly said: string; readonly under?: string } {
  for (const [said, place] of partedAt(order, joints.under)) {
    const under = rows.find(({ heading }) => heading?.toLowerCase() === bare(place).toLowerCase())?.heading
    if (under) return { said, under }
  }
  return { said: order }
}

/** Among what it is like: a dish among the dishes, a day's hours among the hours. */
function withText(said: string, { plan: { setup }, rows }: Shown, under?: string): Edit | undefined {
  // Each screenshot has its one caption.
  if (setup === 'store-listing') return undefined
  const text = asShown(said)
  const isPair = pairIn(text) !== undefined
  // Of several lists of dishes nobody can tell which one is meant.
  const lists = new Set(rows.flatMap(({ heading, text }) => (heading && pairIn(text) ? heading : [])))
  if (isPair && !under && lists.size > 1) return undefined
  return {
    texts: new Map(),
    plan: (plan) => {
      const { groups } = plan.texts
      // Where each page tells one thing, it follows the last of them.
      const first = groups.some(({ page }) => page === 0) ? 0 : (groups.at(-1)?.page ?? 0)
      const isFitting = ({ heading, rows: own, page }: TextGroup) =>
        under ? heading === under : page === first && own.some((row) => row && (pairIn(row) !== undefined) === isPair)
      const at = groups.findLastIndex(isFitting)
      const group = groups[at]
      if (!group)
        return withGroups(plan, [...groups.filter(({ isFiller }) => !isFiller), { page: first, rows: [text] }])
      const { isFiller, ...own } = group
      const kept = isFiller ? own.rows.map(() => '') : own.rows
      return withGroups(plan, groups.with(at, { ...own, rows: [...kept, text] }))
    },
  }
}

const many = listed(
  'another, one more, a new, a last, a final, a, an',
  'noch eine, noch einen, eine neue, eine weitere, eine, einen',
)
const about = listed('about, on, with, called, titled, named, for', 'über, zu, mit, namens, für')
const newPage = new RegExp(
  `^(?<count>${many}|${numberWords}|\\d{1,2}) (?:more |new |weitere |neue )?(?:${things.page})(?: (?:${about}) (?<title>.+?))?(?: (?<side>${joints.before}|${joints.after}) (?<beside>.+?))?$`,
  'iu',
)

/** "Another slide", "a slide on competitors after traction: vans, couriers" */
export const morePages: Reader = (asked, shown) => {
  const [head = '', detail = ''] = asked.split(/: (.*)/s)
  const { count, title, side = '', beside } = newPage.exec(askedWith(verbs.add, head) ?? head)?.groups ?? {}
  const place = beside ? pageMeant(beside, shown) : undefined
  if (!count || (beside && place === undefined)) return undefined
  const rows = detail.split(', ').filter(Boolean).map(asShown)
  const isBefore = new RegExp(`^(?:${joints.before})$`, 'iu').test(side)
  return {
    plan: (plan) => {
      const more = withPages(plan, numberFrom(count) || 1, title && asShown(bare(title)), rows)
      if (place === undefined || more === plan) return more
      const order = more.pages.map((_, index) => index)
      const added = order.splice(plan.pages.length)
      return reordered(more, order.toSpliced(place + (isBefore ? 0 : 1), 0, ...added))
    },
    // Each screenshot shows another screen.
    ...(shown.plan.setup === 'store-listing' && {
      redraws: ({ pages, pictures }) =>
        pages.flatMap(({ slot }, index) => (pictures[slot ?? index] ? [] : (slot ?? index))),
    }),
    failed: { en: 'This kind of design can’t have more pages.', de: 'Mehr Seiten kann dieses Design nicht haben.' },
  }
}

function withPages(plan: DesignPlan, count: number, heading: string | undefined, rows: readonly string[]): DesignPlan {
  const { setup, pages, texts } = plan
  const last = pages.at(-1)
  if (!last || fixedPages.includes(setup) || setup === 'multi-resolution' || pages.length + count > mostPages)
    return plan
  const slot = Math.max(...pages.map((page, index) => page.slot ?? index)) + 1
  const added = Array.from({ length: count }, (_, index) => {
    const { slot: _last, ...page } = last
    const place = pages.length + index
    return { ...page, name: pageName(setup, place), ...(slot + index !== place && { slot: slot + index }) }
  })
  const told = heading ? [...texts.groups, { page: slot, heading, rows }] : texts.groups
  return { ...withGroups(plan, told), pages: [...pages, ...added] }
}
