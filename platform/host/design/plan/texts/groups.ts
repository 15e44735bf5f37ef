import type { SetupId } from 'configurations'
import { type Entry, type Ledger, shown } from '../brief/ledger'
import { pairIn } from '../brief/pairIn'
import type { PlanTexts, TextGroup } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'

/** Words in company, before they have a page. */
export interface Gathered extends Omit<TextGroup, 'page'> {
  /** Things of one list, each of which may have a page of its own. */
  readonly isList?: boolean
  /** The side of a card or a shirt that they are for. */
  readonly side?: 0 | 1
}

/** What the person gave together: rows under their heading, the things of a list, and the others in their order. */
export function groupsIn(ledger: Ledger): readonly Gathered[] {
  const groups: {
    passage: number
    heading?: string
    rows: string[]
    side?: 0 | 1
    isList: boolean
    isBelow: boolean
  }[] = []
  const lists = listsIn(ledger)
  for (const entry of ledger) {
    const { fate, passage, side } = entry
    if (fate.is !== 'placed' || fate.as === 'headline') continue
    const last = groups.at(-1)
    const isBelow = entry.sentence !== undefined
    const isList = isBelow && lists.has(passage)
    const isSame =
      last?.side === side &&
      ((last?.passage === passage && last.isBelow === isBelow) || (!last?.heading && !last?.isList && !isList))
    if (fate.as === 'heading')
      groups.push({ passage, heading: shown(entry), rows: [], side, isList: false, isBelow: true })
    else if (last && isSame) last.rows.push(shown(entry))
    else groups.push({ passage, rows: [shown(entry)], side, isList, isBelow })
  }
  return groups.map(({ heading, rows, side, isList }) => ({
    rows,
    ...(heading && { heading }),
    ...(side !== undefined && { side }),
    ...(isList && { isList }),
  }))
}

/** The passages that are lists: "Slides: problem, solution, team", or a line for each thing. */
function listsIn(ledger: Ledger): ReadonlySet<number> {
  const passages: Entry[][] = []
  for (const entry of ledger) {
    passages[entry.passage] ??= []
    passages[entry.passage].push(entry)
  }
  return new Set(passages.flatMap((entries, passage) => (isListed(entries) ? [passage] : [])))
}

function isListed(entries: Ledger): boolean {
  const rows = entries.filter(({ fate }) => fate.is === 'placed' && fate.as === 'row')
  const lines = new Set(rows.map(({ sentence }) => sentence)).size
  const isAfterColon = entries[0].fate.is === 'followed' && entries.length > 2 && rows.length === entries.length - 1
  return lines > 2 || (isAfterColon && lines === 1)
}

/** Designs of a cover and pages that each tell one thing. */
const series: readonly SetupId[] = ['filmstrip', 'horizontal-stack', 'slide-deck', 'store-listing', 'video-scenes']

/** What has a page of its own: what stands under a heading, and each thing of a list. */
const topicsIn = (groups: readonly Gathered[]): readonly Gathered[] =>
  groups.flatMap((group): readonly Gathered[] =>
    group.heading ? [group] : group.isList ? group.rows.map((row) => ({ heading: row, rows: [] })) : [],
  )

const isTopic = ({ heading, isList }: Gathered) => heading !== undefined || isList === true

/** How many pages a series needs for what it is to say; nothing when that leaves it open. */
export function pagesNeeded(
  { setup, pages }: Pick<BriefRule, 'setup' | 'pages'>,
  groups: readonly Gathered[],
): number | undefined {
  if (!series.includes(setup)) return undefined
  const topics = topicsIn(groups).length
  // Every screenshot has a caption, the first one, too.
  if (topics > 0) return setup === 'store-listing' ? topics : topics + 1
  const facts = groups.flatMap(({ rows }) => rows).length
  return facts > 0 && setup !== 'slide-deck' ? Math.min(pages, facts + 1) : undefined
}

/** Gives each group its page. */
export function spread(groups: readonly Gathered[], setup: SetupId, pages: number): readonly TextGroup[] {
  const on = (page: number, those: readonly Gathered[]): readonly TextGroup[] =>
    those.map(({ heading, rows }) => ({ page, ...(heading && { heading }), rows }))
  if (setup === 'product-mockup' || setup === 'two-sides') {
    // A shirt says on its back what has no side of its own.
    const usual = setup === 'product-mockup' ? 1 : 0
    return [0, 1].flatMap((page) => on(page, inShort(groups.filter(({ side = usual }) => side === page))))
  }
  if (!series.includes(setup) || pages < 2) return on(0, inShort(groups))
  const topics = topicsIn(groups)
  const others = inShort(groups.filter((group) => !isTopic(group)))
  const facts = others.flatMap(({ rows }) => rows)
  const isOfFacts = topics.length === 0 && setup !== 'slide-deck'
  const told = isOfFacts ? facts.map((row) => ({ heading: row, rows: [] })) : topics
  // Somebody who counts as many pages as there are topics begins with the first of them.
  const first = !isOfFacts && (setup === 'store-listing' || told.length >= pages) ? 0 : 1
  const each = Math.ceil(told.length / (pages - first))
  const places = Array.from({ length: Math.ceil(told.length / Math.max(1, each)) }, (_, place) => place)
  return [
    ...(isOfFacts ? [] : on(0, others)),
    ...places.flatMap((place) => on(place + first, onePage(told.slice(place * each, (place + 1) * each)))),
  ]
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
    const isLine = line && line.length <= longestLine && !rows.some((row) => pairIn(row))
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
