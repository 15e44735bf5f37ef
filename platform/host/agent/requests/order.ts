import type { DesignPlan } from '../../design/plan/DesignPlan'
import { partedAt } from './change'
import { type Reader, withGroups } from './Edit'
import { isPage, pageMeant } from './meant'
import { askedWith, joints, things, verbs } from './vocabulary'

/** "Swap slides 3 and 4", "move the team slide before the market slide": what pages say changes places. */

export const pagesMoved: Reader = (asked, shown) => {
  const { pages } = shown.plan
  const order = pages.map((_, index) => index)
  const swapped = partedAt(askedWith(verbs.swap, asked) ?? '', joints.and)[0]
  const moved = askedWith(verbs.move, asked) ?? ''
  const [before, after] = [joints.before, joints.after].map((joint) => partedAt(moved, joint)[0])
  const [one, other] = swapped ?? before ?? after ?? []
  if (!one || !other || !(isPage(one + other) || /^\d+$/.test(one + other))) return undefined
  const [from, to] = [one, other].map((said) => pageMeant(counted(said, one), shown))
  if (from === undefined || to === undefined || pages.length < 3) return undefined
  if (swapped) [order[from], order[to]] = [to, from]
  else {
    order.splice(from, 1)
    order.splice(order.indexOf(to) + (before ? 0 : 1), 0, from)
  }
  if (order[0] !== 0)
    return {
      reason: {
        en: 'The first page is the cover and stays where it is. In the editor you can drag pages into any order.',
        de: 'Die erste Seite ist die Titelseite und bleibt vorn. Im Editor lassen sich Seiten beliebig verschieben.',
      },
    }
  return {
    plan: (plan) => reordered(plan, order),
  }
}

/** "Slides 3 and 4": the word that is said once counts for both. */
const counted = (said: string, first: string): string => {
  const [page = 'page'] = new RegExp(`(?:${things.page})(?= \\d)`, 'iu').exec(first) ?? []
  return /^\d+$/.test(said) ? `${page} ${said}` : said
}

/** Texts go to the page that has their place by now. */
export function reordered(plan: DesignPlan, order: readonly number[]): DesignPlan {
  // The same message has taken pages away, so that the places mean others by now.
  if (order.length !== plan.pages.length) return plan
  const slots = plan.pages.map((page, index) => page.slot ?? index)
  const next = new Map(order.map((was, now) => [slots[was], slots[now]]))
  return withGroups(
    plan,
    plan.texts.groups.map((group) => ({ ...group, page: next.get(group.page) ?? group.page })),
  )
}
