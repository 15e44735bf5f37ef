import { setupPages } from 'configurations'
import { pricedLike } from '../../values/writtenLike'
import { pairIn } from '../brief/pairIn'
import type { DesignPlan, TextGroup } from '../DesignPlan'
import { mostPages, pageName } from '../format/planPages'

/** The texts of a plan with new lines, sections and pages among them, or in another order. */

export const withGroups = (plan: DesignPlan, groups: readonly TextGroup[]): DesignPlan => ({
  ...plan,
  texts: { ...plan.texts, groups },
})

export interface NewLine {
  readonly text: string
  /** What it is to stand beside. */
  readonly beside?: string
  readonly isAbove?: boolean
  readonly page?: number
}

/** Among what it is like, unless a place was named: a dish among the dishes, a day's hours among the hours. */
export function withLine(plan: DesignPlan, { text, beside, isAbove, page: asked }: NewLine): DesignPlan {
  const { groups, headline } = plan.texts
  const isAtTitle = beside !== undefined && beside === headline
  const leads = pairIn(text, true)?.leads
  // Where each page tells one thing, it follows the last of them.
  const last = isAtTitle || groups.some(({ page }) => page === 0) ? 0 : (groups.at(-1)?.page ?? 0)
  const page = asked === undefined ? last : (plan.pages[asked]?.slot ?? asked)
  const isFitting = (group: TextGroup) =>
    group.page === page && group.rows.some((row) => row && pairIn(row)?.leads === leads)
  const own = groups.findIndex(({ heading, rows }) => beside && [heading, ...rows].includes(beside))
  const at = own < 0 ? groups[isAtTitle ? 'findIndex' : 'findLastIndex'](isFitting) : own
  const group = groups[at]
  const staying = groups.filter((each) => !each.isFiller || each.page !== page)
  if (!group) return withGroups(plan, [...staying, { page, rows: [text] }])
  const neighbour = beside ? group.rows.indexOf(beside) : -1
  const place = neighbour < 0 ? (isAtTitle ? 0 : group.rows.length) : neighbour + (isAbove ? 0 : 1)
  const rows = group.rows.toSpliced(place, 0, pricedLike(group.rows.findLast(Boolean), text))
  return withGroups(plan, groups.with(at, { ...group, rows }))
}

/** One thing of a list so far behind another, or at an end; without a distance the two change places. */
export function rearranged<Thing>(
  all: readonly Thing[],
  one: Thing,
  distance?: number,
  other: Thing | undefined = distance ? all.at(-1) : all[0],
): readonly Thing[] {
  if (other === undefined || one === other) return all
  if (distance === undefined) return all.map((each) => (each === one ? other : each === other ? one : each))
  const others = all.filter((each) => each !== one)
  return others.toSpliced(others.indexOf(other) + distance, 0, one)
}

/** What stands below a heading goes along, and each page keeps its place. */
export function withSectionMoved(plan: DesignPlan, one: string, distance?: number, other?: string): DesignPlan {
  const { groups } = plan.texts
  const sections = groups.filter(({ heading }) => heading)
  const [section, beside] = [one, other].map((text) => sections.find(({ heading }) => heading === text))
  const next = section ? rearranged(sections, section, distance, beside) : sections
  const moved = groups.map((group) => ({ ...(next[sections.indexOf(group)] ?? group), page: group.page }))
  return withGroups(plan, moved)
}

/** What stands apart from all lists goes to the top or the bottom of its page. */
export function withGroupMoved(plan: DesignPlan, text: string, distance: number): DesignPlan {
  const { groups } = plan.texts
  const own = groups.find(({ rows }) => rows.includes(text))
  const beside = groups.filter(({ page }) => page === own?.page)
  const moved = own ? rearranged(beside, own, distance) : beside
  return withGroups(
    plan,
    groups.map((group) => moved[beside.indexOf(group)] ?? group),
  )
}

/** Brings a text beside another one, perhaps of another list, or to an end of its own. */
export function withLineMoved(plan: DesignPlan, text: string, distance: number, neighbour?: string): DesignPlan {
  const moved = plan.texts.groups.map((group) => {
    // "The Riesling should be under Sparkling"
    if (neighbour && group.heading === neighbour) return { ...group, rows: [text, ...group.rows] }
    const isHere = group.rows.includes(neighbour ?? text)
    const rows = isHere ? rearranged(group.rows, text, distance, neighbour) : group.rows.filter((row) => row !== text)
    return { ...group, rows }
  })
  return withGroups(plan, moved)
}

/** So many pages more, the first of them with these texts; the same plan where there can be no more. */
export function withPages(plan: DesignPlan, count: number, told: readonly TextGroup[]): DesignPlan {
  const { setup, pages, texts } = plan
  const last = pages.at(-1)
  if (!last || setupPages(setup) !== 'open' || pages.length + count > mostPages) return plan
  // Pages that have gone leave their words in the plan.
  const slot = Math.max(...pages.map((page, index) => page.slot ?? index), ...texts.groups.map(({ page }) => page)) + 1
  const added = Array.from({ length: count }, (_, index) => {
    const { slot: _last, ...page } = last
    const own = slot + index
    return { ...page, name: pageName(setup, own), ...(own !== pages.length + index && { slot: own }) }
  })
  const groups = [...texts.groups, ...told.map((group) => ({ ...group, page: slot }))]
  return { ...withGroups(plan, groups), pages: [...pages, ...added] }
}
