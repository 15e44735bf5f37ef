import { numberFrom, numberWords } from '../../design/plan/brief/numbersIn'
import type { DesignPlan, TextGroup } from '../../design/plan/DesignPlan'
import { fixedPages, mostPages, pageName } from '../../design/plan/format/planPages'
import { type Reader, withGroups } from './Edit'
import { hasWords, wordsIn } from './Found'
import { pageMeant } from './pageMeant'
import { askedWith, asShown, bare, joints, listed, partedAt, things, verbs } from './vocabulary'

/** "Swap slides 3 and 4", "another slide about prices": pages that change places, and new ones. */

/** "X after Y", "X before Y": what stands there, its neighbour, and how far behind that it comes. */
function besideIn(said: string): readonly [what: string, neighbour?: string, distance?: number] {
  const [before] = partedAt(said, joints.before)
  const [after] = partedAt(said, joints.after)
  return before ? [...before, 0] : after ? [...after, 1] : [said]
}

/** "Slide 3 to the end", "make slide 2 the last one"; in front it follows the cover. */
const toEnd = new RegExp(` (?:${listed('to the end, last, the last one', 'ans ende, nach hinten')})$`, 'iu')
const toFront = new RegExp(` (?:${listed('to the front, to the start, first', 'nach vorne?, an den anfang')})$`, 'iu')

export const pagesMoved: Reader = (asked, shown) => {
  const { pages } = shown.plan
  const [swapped] = partedAt(askedWith(verbs.swap, asked) ?? '', joints.and)
  const move = asked.replace(toEnd, ` after page ${pages.length}`).replace(toFront, ' after page 1')
  const [one, other, distance = 0] = swapped ?? besideIn(askedWith(verbs.move, move) ?? '')
  if (!other || pages.length < 3) return undefined
  // "Slides 3 and 4": the word that is said once counts for both.
  const [thing = 'page'] = new RegExp(`(?:${things.page}|${things.item})(?= \\d)`, 'iu').exec(one) ?? []
  const [from, to] = [one, other].map((said) => pageMeant(/^\d+$/.test(said) ? `${thing} ${said}` : said, shown))
  if (from === undefined || to === undefined) return undefined
  const order = pages.map((_, index) => index)
  if (swapped) [order[from], order[to]] = [to, from]
  else if (from !== to) {
    order.splice(from, 1)
    order.splice(order.indexOf(to) + distance, 0, from)
  }
  if (order[0] === 0) return { plan: (plan) => reordered(plan, order) }
  return {
    failed: {
      en: 'The first page is the cover and stays where it is. In the editor you can drag pages into any order.',
      de: 'Die erste Seite ist die Titelseite und bleibt vorn. Im Editor lassen sich Seiten beliebig verschieben.',
    },
  }
}

/** Texts go to the page that has their place by now. */
function reordered(plan: DesignPlan, order: readonly number[]): DesignPlan {
  // The same message has taken pages away, so that the places mean others by now.
  if (order.length !== plan.pages.length) return plan
  const slots = plan.pages.map((page, index) => page.slot ?? index)
  const next = new Map(order.map((was, now) => [slots[was], slots[now]]))
  return withGroups(
    plan,
    plan.texts.groups.map((group) => ({ ...group, page: next.get(group.page) ?? group.page })),
  )
}

const many = listed(
  'another, one more, a new, a last, a final, a, an, more, new',
  'noch eine, noch einen, eine neue, eine weitere, eine, einen, neue',
)
const newPart = new RegExp(
  `^(?:(${many}|${numberWords}|\\d{1,2}) )+(?:(?:${things.page}|${things.item})(?: (?:${joints.about}) (.+))?|(?:at the end )?saying (.+)|(?:(\\S+) )?(?:${things.section})(?: (.+))?)$`,
  'iu',
)
const isSection = new RegExp(`(?:${things.section})(?: |$)`, 'iu')

/** "Another slide", "a slide on competitors after traction: vans, couriers", "a section Sides after the mains: greens 4" */
export const newPages: Reader = (asked, shown) => {
  const isPart = isSection.test(asked)
  const [head = '', detail = ''] = asked.split(isPart ? /(?::| with| mit) (.*)/s : /: (.*)/s)
  const [what, neighbour, distance = 0] = besideIn(askedWith(verbs.add, head) ?? head)
  const [isNew, count = '', ...titles] = newPart.exec(what) ?? []
  if (!isNew) return undefined
  const title = titles.find(Boolean)
  const heading = asShown(bare(title ?? detail))
  const rows = title ? detail.split(/, |(?<=\d) (?:and|und) /).flatMap((row) => (row ? asShown(row) : [])) : []
  if (isPart) return heading ? newSection({ heading, rows }, neighbour, distance) : undefined
  const place = neighbour ? pageMeant(neighbour.replace(/ (?:and|und) .*/i, ''), shown) : undefined
  if (neighbour && place === undefined) return undefined
  return {
    plan: (plan) => {
      const more = withPages(plan, numberFrom(count) || 1, heading, rows)
      if (place === undefined || more === plan) return more
      const order = more.pages.map((_, index) => index)
      const added = order.splice(plan.pages.length)
      return reordered(more, order.toSpliced(place + distance, 0, ...added))
    },
    // Each screenshot shows another screen.
    ...(shown.plan.setup === 'store-listing' && {
      redraws: ({ pages, pictures }) =>
        pages.flatMap(({ slot }, index) => (pictures[slot ?? index] ? [] : (slot ?? index))),
    }),
    failed: { en: 'This kind of design can’t have more pages.', de: 'Mehr Seiten kann dieses Design nicht haben.' },
  }
}

const newSection = (group: Omit<TextGroup, 'page'>, neighbour: string | undefined, distance: number) => ({
  plan: (plan: DesignPlan) => {
    const { groups } = plan.texts
    const isBeside = ({ heading = '' }: TextGroup) => hasWords(wordsIn(bare(neighbour ?? '')), heading)
    const found = neighbour ? groups.findIndex(isBeside) : groups.length - 1
    const page = groups[found]?.page
    if (page === undefined) return plan
    return withGroups(plan, groups.toSpliced(neighbour ? found + distance : groups.length, 0, { ...group, page }))
  },
})

function withPages(plan: DesignPlan, count: number, heading: string, rows: readonly string[]): DesignPlan {
  const { setup, pages, texts } = plan
  const last = pages.at(-1)
  if (!last || fixedPages.includes(setup) || setup === 'multi-resolution' || pages.length + count > mostPages)
    return plan
  // Pages that have gone leave their words in the plan.
  const slot = Math.max(...pages.map((page, index) => page.slot ?? index), ...texts.groups.map(({ page }) => page)) + 1
  const added = Array.from({ length: count }, (_, index) => {
    const { slot: _last, ...page } = last
    const own = slot + index
    return { ...page, name: pageName(setup, own), ...(own !== pages.length + index && { slot: own }) }
  })
  const told = heading ? [...texts.groups, { page: slot, heading, rows }] : texts.groups
  return { ...withGroups(plan, told), pages: [...pages, ...added] }
}
