import { destroy } from 'platform/engine-module/scene-form'
import { numberFrom, numberWords } from '../../design/plan/brief/numbersIn'
import type { DesignPlan, TextGroup } from '../../design/plan/DesignPlan'
import { fixedPages, mostPages, pageName } from '../../design/plan/format/planPages'
import { pagesIn } from '../../design/scene/OpenScene'
import { type Reader, withGroups } from './Edit'
import { hasWords, wordsIn } from './Found'
import { isPage, pageMeant } from './pageMeant'
import { askedWith, asShown, bare, joints, listed, partedAt, things, verbs } from './vocabulary'

/** "Swap slides 3 and 4", "delete the last one", "another slide about prices": pages that change places, go and come. */

/** "Slide 3 to the end", "make slide 2 the last one"; in front it follows the cover. */
const toEnd = listed('to the end, at the end, to the back, last, the last one', 'ans ende, nach hinten')
const toFront = listed('to the front, to the start, to the beginning, first', 'nach vorne?, an den anfang')
const outermost = new RegExp(
  `^(?:(?:${verbs.move.first}|${verbs.change.first}) )?(?:(.+?) (?:${toEnd})|(.+?) (?:${toFront}))$`,
  'iu',
)

export const pagesMoved: Reader = (asked, shown) => {
  const { pages } = shown.plan
  const order = pages.map((_, index) => index)
  const swapped = partedAt(askedWith(verbs.swap, asked) ?? '', joints.and)[0]
  const moved = askedWith(verbs.move, asked) ?? ''
  const [before, after] = [joints.before, joints.after].map((joint) => partedAt(moved, joint)[0])
  const [, last, first] = outermost.exec(asked) ?? []
  const outside = last ? [last, `page ${pages.length}`] : [first, 'page 1']
  const [one, other] = swapped ?? before ?? after ?? outside
  if (!one || !other) return undefined
  // "Slides 3 and 4": the word that is said once counts for both.
  const [thing = 'page'] = new RegExp(`(?:${things.page}|${things.item})(?= \\d)`, 'iu').exec(one) ?? []
  const [from, to] = [one, other].map((said) => pageMeant(/^\d+$/.test(said) ? `${thing} ${said}` : said, shown))
  if (from === undefined || to === undefined || pages.length < 3) return undefined
  if (swapped) [order[from], order[to]] = [to, from]
  else if (from !== to) {
    order.splice(from, 1)
    order.splice(order.indexOf(to) + (before ? 0 : 1), 0, from)
  }
  if (order[0] !== 0)
    return {
      failed: {
        en: 'The first page is the cover and stays where it is. In the editor you can drag pages into any order.',
        de: 'Die erste Seite ist die Titelseite und bleibt vorn. Im Editor lassen sich Seiten beliebig verschieben.',
      },
    }
  return { plan: (plan) => reordered(plan, order) }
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

export const pageGone: Reader = (asked, shown) => {
  const said = askedWith(verbs.remove, asked) ?? ''
  const place = isPage(said) ? pageMeant(said, shown) : undefined
  if (place === undefined) return undefined
  // Its place may be another once a page before it has gone.
  const gone = shown.plan.pages[place]?.name
  return {
    scene: (open) => {
      const pages = pagesIn(open)
      const page = pages.find(({ values }) => values.name === gone)
      if (page && pages.length > 1) destroy(open.blocks, page)
    },
    failed: { en: 'It is the only page.', de: 'Es ist die einzige Seite.' },
  }
}

const many = listed(
  'another, one more, a new, a last, a final, a, an',
  'noch eine, noch einen, eine neue, eine weitere, eine, einen',
)
const about = listed('about, on, with, called, titled, named, for', 'über, zu, mit, namens, für')
const sides = `${joints.before}|${joints.after}`
const newPart = new RegExp(
  [
    `^(?:(?<count>${many}|${numberWords}|\\d{1,2}) (?:more |new |weitere |neue )?(?:${things.page}|${things.item})`,
    `|(?:(?:${many}|new|neue) )?(?<section>${things.section}))`,
    `(?: (?<about>(?:${about}) )?(?<title>(?!(?:${sides}) ).+?))?`,
    `(?: (?<side>${sides}) (?<beside>.+?))?$`,
  ].join(''),
  'iu',
)

/** "Another slide", "a slide on competitors after traction: vans, couriers", "a section SIDES after the mains: greens 4" */
export const newPages: Reader = (asked, shown) => {
  const [head = '', detail = ''] = asked.split(/: (.*)/s)
  const {
    count,
    section,
    about: joint,
    title,
    side = '',
    beside,
  } = newPart.exec(askedWith(verbs.add, head) ?? head)?.groups ?? {}
  if (!(count || section) || (title && !joint && !section)) return undefined
  const heading = asShown(bare(title ?? detail))
  const rows = title ? detail.split(', ').filter(Boolean).map(asShown) : []
  const isBefore = new RegExp(`^(?:${joints.before})$`, 'iu').test(side)
  const neighbour = beside?.split(/ (?:and|und) /i)[0]
  if (section) return heading ? newSection({ heading, rows }, neighbour, isBefore) : undefined
  const place = neighbour ? pageMeant(neighbour, shown) : undefined
  if (neighbour && place === undefined) return undefined
  return {
    plan: (plan) => {
      const more = withPages(plan, numberFrom(count ?? '') || 1, heading, rows)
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

const newSection = (group: Omit<TextGroup, 'page'>, beside: string | undefined, isBefore: boolean) => ({
  plan: (plan: DesignPlan) => {
    const { groups } = plan.texts
    const found = beside
      ? groups.findIndex(({ heading = '' }) => heading && hasWords(wordsIn(bare(beside)), heading))
      : groups.length - 1
    const page = groups[found]?.page
    return page === undefined
      ? plan
      : withGroups(plan, groups.toSpliced(found + (isBefore ? 0 : 1), 0, { ...group, page }))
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
    const place = pages.length + index
    return { ...page, name: pageName(setup, place), ...(slot + index !== place && { slot: slot + index }) }
  })
  const told = heading ? [...texts.groups, { page: slot, heading, rows }] : texts.groups
  return { ...withGroups(plan, told), pages: [...pages, ...added] }
}
