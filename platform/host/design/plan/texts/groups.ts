import type { SetupId } from 'configurations'
import { type Ledger, shown } from '../brief/ledger'
import type { Language, PlanTexts, TextGroup } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'
import { mostPages } from '../format/planPages'
import { furtherPages } from './copy'
import { type PageTold, pagesTold } from './pagesTold'

/** Words in company, before they have a page. */
export interface Gathered extends Omit<TextGroup, 'page'> {
  /** Things of one list, each of which may have a page of its own. */
  readonly isList?: boolean
  /** The side of a card or a shirt that they are for. */
  readonly side?: 0 | 1
  /** The page that the person wants them on. */
  readonly told?: PageTold
}

/** Whether a design has a cover and pages that each tell one thing. */
export const isSeries = (setup: SetupId): boolean =>
  ['filmstrip', 'horizontal-stack', 'slide-deck', 'store-listing', 'video-scenes'].includes(setup)

/** Every screenshot has a caption, the first one, too. */
const isOpening = ({ told }: Pick<Gathered, 'told'>, setup: SetupId) => told?.page === 0 && setup !== 'store-listing'

/** What the person gave together: all for one page, rows under their heading, the things of a list, and the others in their order. */
export function groupsIn(ledger: Ledger, setup: SetupId, pages = mostPages): readonly Gathered[] {
  const groups: (Gathered & { readonly section: number; readonly rows: string[] })[] = []
  const pageOf = pages > 1 && (isSeries(setup) || setup === 'vertical-stack') ? pagesTold(ledger, setup) : []
  for (const [place, entry] of ledger.entries()) {
    const { fate, section, side, isItem: isList = false } = entry
    if (fate !== 'heading' && fate !== 'row') continue
    const [last, told] = [groups.at(-1), pageOf[place]]
    const isWith = last && last.side === side && last.told === told
    const isSame = isWith && (told || (last.heading ? last.section === section : last.isList === isList))
    if (told ? !isSame && !isOpening({ told }, setup) : fate === 'heading')
      groups.push({ section, side, told, heading: shown(entry), rows: [] })
    else if (isSame) last.rows.push(shown(entry))
    else groups.push({ section, side, told, isList, rows: [shown(entry)] })
  }
  return groups.map(({ section: _, ...group }) => group)
}

/** "Problem: most deliveries are short" has a heading of its own where it has a page. */
function topicOf(row: string): Gathered {
  const [, heading, rest] = /^([^:–“"„]{2,40})(?::| [–—])\s+(\S.*)$/.exec(row) ?? []
  return heading && rest ? { heading, rows: [shown({ text: rest })] } : { heading: row, rows: [] }
}

/** What a page tells each: a heading with its rows, or a thing of a list. */
function topicsOf({ heading, rows, ...group }: Gathered): readonly Gathered[] {
  if (!heading) return rows.map(topicOf)
  const topic = group.told ? topicOf(heading) : { heading, rows: [] }
  return [{ ...group, ...topic, rows: [...topic.rows, ...rows] }]
}

/** From the first heading or list on each section has a page, and so has each thing of a list. Without them all there is has one. */
function parted(groups: readonly Gathered[], setup: SetupId) {
  const isTopic = ({ heading, isList }: Gathered) => heading !== undefined || isList === true
  const opening = groups.filter((group) => isOpening(group, setup))
  const later = groups.filter((group) => !opening.includes(group))
  const hasTopics = later.filter(isTopic).flatMap(topicsOf).length > 1
  const start = hasTopics && setup !== 'slide-deck' ? later.findIndex(isTopic) : 0
  const isAll = !hasTopics || setup === 'slide-deck' || setup === 'store-listing'
  return {
    cover: [...opening, ...later.slice(0, start)],
    /** One after the other, each for a page. */
    others: later.slice(start).flatMap((group) => (isAll || isTopic(group) ? topicsOf(group) : [group])),
  }
}

/** On which page each of them stands, if there are enough. What has neither a heading nor a page of its own shares the last. */
function inOrder(others: readonly Gathered[], first: number): readonly number[] {
  let page = first - 1
  return others.map(({ heading, told }, place) => {
    const before = others[place - 1]
    if (heading || !before || (before.heading && !before.told)) page = Math.max(page + 1, told?.page ?? 0)
    return page
  })
}

/** How many pages there are to tell something on each; nothing when that is left open. */
export function pagesNeeded(
  { setup, pages }: Pick<BriefRule, 'setup' | 'pages'>,
  groups: readonly Gathered[],
): number | undefined {
  const told = groups.flatMap(({ told }) => (told && told.page !== 0 ? told : []))
  const isTold = told.length > 1 || told.some(({ page = 0 }) => page > 0)
  const { cover, others } = parted(groups, setup)
  if (others.length === 0 || (!isSeries(setup) && !isTold)) return undefined
  // A post needs no cover.
  const isLed = isSeries(setup) ? setup !== 'store-listing' : cover.some(({ told }) => told)
  const needed = Math.max(...inOrder(others, isLed ? 1 : 0)) + 1
  // Nobody taps through many stories, and "a slide" is one.
  return !isTold && (setup === 'horizontal-stack' || pages === 1) ? Math.min(pages, needed) : needed
}

/** Gives each group its page. Where nothing is told at all, headings show that there is room for it. */
export function spread(
  groups: readonly Gathered[],
  language: Language,
  setup: SetupId,
  pages: number,
  headline = '',
): readonly TextGroup[] {
  const on = (page: number, { heading, rows }: Gathered): TextGroup => ({ page, ...(heading && { heading }), rows })
  if (setup === 'product-mockup' || setup === 'two-sides') {
    return groups.map((group) => on(group.side ?? 0, group)).toSorted((one, other) => one.page - other.page)
  }
  if (groups.length === 0 && isSeries(setup) && setup !== 'store-listing') {
    const headings = furtherPages(language, headline).slice(0, pages - 1)
    return headings.map((heading, index) => ({ page: index + 1, heading, rows: [], isFiller: true }))
  }
  // The formats of a campaign all say the same; of several posts each has its own to tell.
  if ((!isSeries(setup) && setup !== 'vertical-stack') || pages < 2) return groups.map((group) => on(0, group))
  const { cover, others } = parted(groups, setup)
  // Somebody who counts as many pages as there is to tell begins on the first of them.
  const first = Math.max(...inOrder(others, 1)) < pages ? 1 : 0
  const order = inOrder(others, first)
  // Where there are fewer pages, the later ones are shared.
  const share = Math.min(1, (pages - first) / (Math.max(...order) + 1 - first))
  const pageOf = ({ heading, told }: Gathered, place: number) =>
    heading && told?.page !== -1 ? first + Math.ceil(((order[place] ?? 0) - first + 1) * share) - 1 : pages - 1
  return [...cover.map((group) => on(0, group)), ...others.map((group, place) => on(pageOf(group, place), group))]
}

/** What a design says, as it was before it had pages: for another format of it. */
export const gathered = ({ groups }: Pick<PlanTexts, 'groups'>): readonly Gathered[] =>
  groups.flatMap(({ heading, rows, isFiller }) => {
    const left = rows.filter(Boolean)
    return (heading || left.length > 0) && !isFiller ? [{ ...(heading && { heading }), rows: left }] : []
  })
