/*
 * Spreads the rows of an overfull one-page plan over two or more pages, trying the smallest count
 * first and composing each attempt to see whether it fits. Only open setups with a single page
 * qualify. If no count up to the limit fits, the given plan comes back unchanged.
 */
import { setupPages } from 'configurations'
import { composePages } from '../composePages'
import type { DesignPlan, TextGroup } from '../plan/DesignPlan'
import { mostPages, pageName } from '../plan/format/planPages'
import { faultsOf, isOverfull } from './faultsOf'

/** Gives what one page has no room for as many more as it needs, each with the headline again. What can't have them stays as it is. */
export function withRoom(plan: DesignPlan): DesignPlan {
  const [page, ...others] = plan.pages
  if (setupPages(plan.setup) !== 'open' || !page || others.length > 0 || !isFull(plan)) return plan
  // A group without rows counts as one empty row, so that its heading gets a place; the empty row
  // is dropped again when groups are rebuilt.
  const rows = plan.texts.groups.flatMap(({ heading, rows }, group) =>
    (rows.length > 0 ? rows : ['']).map((row) => ({ group, heading, row })),
  )
  for (let count = 2; count <= Math.min(mostPages, rows.length); count++) {
    // Seven rows on two pages give a share of 4, so 4 and 3. A group cut in two repeats its
    // heading on both pages.
    const share = Math.ceil(rows.length / count)
    const groups = Array.from({ length: count }, (_, index) => rows.slice(index * share, (index + 1) * share)).flatMap(
      (part, index): readonly TextGroup[] => [
        ...(index > 0 ? [{ page: index, heading: plan.texts.headline, rows: [] }] : []),
        ...[...new Set(part.map(({ group }) => group))].map((group) => {
          const own = part.filter((each) => each.group === group)
          return { page: index, heading: own[0]?.heading, rows: own.flatMap(({ row }) => row || []) }
        }),
      ],
    )
    const pages = Array.from({ length: count }, (_, index) => ({ ...page, name: pageName(plan.setup, index) }))
    const next = { ...plan, pages, texts: { ...plan.texts, groups } }
    if (!isFull(next)) return next
  }
  return plan
}

const isFull = (plan: DesignPlan): boolean =>
  composePages(plan).some((page, index) => isOverfull(faultsOf(page, plan.pages[index])))
