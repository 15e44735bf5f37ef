import type { SetupId } from 'configurations'
import { type Ledger, shown } from '../brief/ledger'
import type { PlanTexts, TextGroup } from '../DesignPlan'

/** Words in company, before they have a page. */
export interface Gathered extends Omit<TextGroup, 'page'> {
  /** Things of one list, each of which may have a page of its own. */
  readonly isList?: boolean
}

/** What the person gave together: rows under their heading, and the others in their order. */
export function groupsIn(ledger: Ledger): readonly Gathered[] {
  const groups: { passage: number; heading?: string; rows: string[]; isList?: boolean }[] = []
  for (const entry of ledger) {
    const { fate, passage } = entry
    if (fate.is !== 'placed' || fate.as === 'headline') continue
    const last = groups.at(-1)
    if (fate.as === 'heading') groups.push({ passage, heading: shown(entry), rows: [] })
    else if (last && (last.passage === passage || (!last.heading && !last.isList))) last.rows.push(shown(entry))
    else groups.push({ passage, rows: [shown(entry)] })
  }
  return groups.map(({ passage, heading, rows }) => ({
    rows,
    ...(heading && { heading }),
    // "Slides: problem, solution, team": what was said before the colon is followed.
    ...(!heading && rows.length > 1 && isListed(ledger, passage) && { isList: true }),
  }))
}

function isListed(ledger: Ledger, passage: number): boolean {
  const entries = ledger.filter((entry) => entry.passage === passage)
  const first = entries.findIndex(({ fate }) => fate.is === 'placed' && fate.as === 'row')
  return first > 0 && entries.slice(first).length > 1 && entries.slice(first).every(({ fate }) => fate.is === 'placed')
}

/** Designs of a cover and pages that each tell one thing. */
const series: readonly SetupId[] = ['filmstrip', 'horizontal-stack', 'slide-deck', 'store-listing', 'video-scenes']

/** How many pages a series needs for its topics; nothing when it has none. */
export const topicsOf = (setup: SetupId, groups: readonly Gathered[]): number =>
  series.includes(setup) ? topicsIn(setup, groups).topics.length : 0

function topicsIn(setup: SetupId, groups: readonly Gathered[]) {
  const hasHeadings = groups.some(({ heading }) => heading)
  const isTopic = ({ heading, isList }: Gathered) => heading || isList || (setup !== 'slide-deck' && !hasHeadings)
  const topics = groups
    .filter(isTopic)
    .flatMap((group): readonly Gathered[] =>
      group.heading ? [group] : group.rows.map((row) => ({ heading: row, rows: [] })),
    )
  return { topics, others: groups.filter((group) => !isTopic(group)) }
}

/** Gives each group its page. What has no page of its own stands with the last one. */
export function spread(groups: readonly Gathered[], setup: SetupId, pages: number): readonly TextGroup[] {
  // A shirt says it on its back.
  if (setup === 'product-mockup') return inShort(groups).map((group) => ({ ...group, page: 1 }))
  if (!series.includes(setup) || pages < 2) return inShort(groups).map((group) => ({ ...group, page: 0 }))
  const { topics, others } = topicsIn(setup, groups)
  const room = pages - 1
  const each = Math.ceil(topics.length / room)
  return [
    ...others.map((group) => ({ ...group, page: 0 })),
    ...Array.from({ length: Math.min(room, topics.length) }, (_, index) =>
      topics.slice(index * each, (index + 1) * each),
    ).flatMap((told, index) => onePage(told).map((group) => ({ ...group, page: index + 1 }))),
  ].map(({ heading, rows, page }) => ({ page, ...(heading && { heading }), rows }))
}

/** Short things that share a page stand under the first of them. */
const onePage = (told: readonly Gathered[]): readonly Gathered[] =>
  told.length > 1 && told.every(({ rows }) => rows.length === 0)
    ? [{ heading: told[0].heading, rows: told.slice(1).map(({ heading = '' }) => heading) }]
    : told

const longestLine = 48

/** "Dress code: summer chic" is one line, where it has no page of its own. */
function inShort(groups: readonly Gathered[]): readonly Omit<TextGroup, 'page'>[] {
  const lines: { heading?: string; rows: string[] }[] = []
  for (const { heading, rows } of groups) {
    const line = heading && rows.length < 2 ? [heading, ...rows].join(': ') : ''
    const isLine = line && line.length <= longestLine
    const last = lines.at(-1)
    if (heading && !isLine) lines.push({ heading, rows: [...rows] })
    else if (last && !last.heading) last.rows.push(...(isLine ? [line] : rows))
    else lines.push({ rows: isLine ? [line] : [...rows] })
  }
  return lines
}

/** What a design says, as it was before it had pages: for another format of it. */
export const gathered = ({ groups }: Pick<PlanTexts, 'groups'>): readonly Gathered[] =>
  groups.flatMap(({ heading, rows, isFiller }) => {
    const left = rows.filter(Boolean)
    return (heading || left.length > 0) && !isFiller ? [{ ...(heading && { heading }), rows: left }] : []
  })
