import type { SetupId } from 'configurations'
import { type Ledger, shown } from '../brief/ledger'
import { says } from '../brief/vocabulary'
import { money } from '../brief/wholly'
import type { Language, PlanTexts, TextGroup } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'
import { furtherPages } from './copy'

/** Words in company, before they have a page. */
export interface Gathered extends Omit<TextGroup, 'page'> {
  /** Things of one list, each of which may have a page of its own. */
  readonly isList?: boolean
  /** The side of a card or a shirt that they are for. */
  readonly side?: 0 | 1
  /** They stand on the first slide of a talk, or in the first of several posts. */
  readonly isOpening?: boolean
}

/** What the person gave together: rows under their heading, the things of a list, and the others in their order. */
export function groupsIn(ledger: Ledger, setup: SetupId, pages = 1): readonly Gathered[] {
  const groups: (Gathered & { readonly section: number; readonly rows: string[] })[] = []
  const isDeck = setup === 'slide-deck'
  const isParted = isDeck || (setup === 'vertical-stack' && pages > 1)
  const title = ledger.find(({ fate }) => fate === 'headline')
  for (const [place, entry] of (isDeck ? withFacts(ledger) : ledger).entries()) {
    const { fate, section, side, isItem: isList = false } = entry
    if (fate !== 'heading' && fate !== 'row') continue
    const last = groups.at(-1)
    // "I'm giving a talk about bees" is said with its title, or says who speaks.
    const opens = (title && entry.list === title.list) || speaker.test(ledger[place - 1]?.text ?? '')
    const isOpening = isParted && fate === 'row' && !isList && opens
    const isSame =
      last?.side === side &&
      last?.isOpening === isOpening &&
      (last.heading ? last.section === section : last.isList === isList)
    if (fate === 'heading') groups.push({ section, side, isOpening, heading: shown(entry), rows: [] })
    else if (isSame) last.rows.push(shown(entry))
    else groups.push({ section, side, isOpening, isList, rows: [shown(entry)] })
  }
  return groups.map(({ section: _, ...group }) => group)
}

const speaker = /(?:my name(?:[’']s| is)|i(?:[’']m| am)(?: from| in)?|ich bin|ich heiße|mein name ist)$/i

/** All that a sentence says of a sum is for one slide: "Cost is £285, payable in three instalments". */
function withFacts(ledger: Ledger): Ledger {
  const headed = new Set(ledger.flatMap(({ fate, section }) => (fate === 'heading' ? section : [])))
  return ledger.map((entry) => {
    const { sentence = 0 } = entry
    const own = ledger.filter((each) => each.sentence === entry.sentence)
    const isAlone = own.length > 1 && own.every(({ fate, section }) => fate === 'row' && !headed.has(section))
    // Other sections don't begin with a half.
    return isAlone && says(own[0]?.text ?? '', money)
      ? { ...entry, fate: entry === own[0] ? 'heading' : 'row', section: sentence + 0.5 }
      : entry
  })
}

/** Whether a design has a cover and pages that each tell one thing. */
const isSeries = (setup: SetupId): boolean =>
  ['filmstrip', 'horizontal-stack', 'slide-deck', 'store-listing', 'video-scenes'].includes(setup)

/** "Problem: most deliveries are short" has a heading of its own where it has a page. */
function topicOf(row: string): Gathered {
  const [, heading, rest] = /^([^:–“"„]{2,40})(?::| [–—])\s+(\S.*)$/.exec(row) ?? []
  return heading && rest ? { heading, rows: [shown({ text: rest })] } : { heading: row, rows: [] }
}

interface Told {
  readonly cover: readonly Gathered[]
  /** One after the other, each for a page. */
  readonly others: readonly Gathered[]
}

/** From the first heading or list on each section has a page, and so has each thing of a list. Without them all there is has one. */
function toldIn(groups: readonly Gathered[], setup: SetupId): Told {
  const isDeck = setup === 'slide-deck'
  const isTopic = ({ heading, isList }: Gathered) => heading !== undefined || isList === true
  const named = groups.filter(({ heading }) => heading)
  // "5 tips: no screens after 9, …" has pages for what it names.
  const [only] = named.length === 1 ? named : []
  const whole = isDeck && only && only.rows.length < fewestSlides ? undefined : only
  const each = (group: Gathered) => (group.heading && group !== whole ? [group] : group.rows.map(topicOf))
  const [opening, told] = [groups.filter(({ isOpening }) => isOpening), groups.filter(({ isOpening }) => !isOpening)]
  if (told.filter(isTopic).flatMap(each).length < 2) return { cover: opening, others: told.flatMap(each) }
  const first = told.findIndex(isTopic)
  const before = told.slice(0, first)
  // A talk that begins to tell has slides for that, too.
  const start = isDeck && before.flatMap(({ rows }) => rows).length > mostOnTitle ? 0 : first
  const cover = [...opening, ...told.slice(0, start)]
  const isParted = isDeck || setup === 'store-listing'
  return {
    cover: whole?.heading && setup !== 'store-listing' ? [...cover, { rows: [whole.heading] }] : cover,
    others: told.slice(start).flatMap((group) => (isParted || isTopic(group) ? each(group) : [group])),
  }
}

const mostOnTitle = 2
const fewestSlides = 4
const mostOnChest = 3

/** How many pages a series needs for what it is to say; nothing when that leaves it open. */
export function pagesNeeded(
  { setup, pages }: Pick<BriefRule, 'setup' | 'pages'>,
  groups: readonly Gathered[],
): number | undefined {
  const { length } = isSeries(setup) ? toldIn(groups, setup).others : []
  if (length === 0) return undefined
  // Every screenshot has a caption, the first one, too. Nobody taps through many stories, and "a slide" is one.
  if (setup === 'store-listing') return length
  return setup === 'horizontal-stack' || pages === 1 ? Math.min(pages, length + 1) : length + 1
}

/** Gives each group its page. A slide without a word would be a riddle; other pages may show a picture alone. */
export function spread(
  given: readonly Gathered[],
  language: Language,
  setup: SetupId,
  pages: number,
): readonly TextGroup[] {
  const groups = placed(given, setup, pages)
  const isOpen = setup === 'slide-deck' || (given.length === 0 && isSeries(setup) && setup !== 'store-listing')
  const fillers = (isOpen ? furtherPages[language].slice(0, pages - 1) : []).map((heading, index) => ({
    page: index + 1,
    heading,
    rows: [],
    isFiller: true,
  }))
  return [...groups, ...fillers.filter(({ page }) => groups.every((group) => group.page !== page))]
}

function placed(groups: readonly Gathered[], setup: SetupId, pages: number): readonly TextGroup[] {
  const on = (page: number, { heading, rows }: Gathered): TextGroup => ({ page, ...(heading && { heading }), rows })
  if (setup === 'product-mockup' || setup === 'two-sides') {
    // There is only so much room on a chest.
    const isLong = groups.flatMap(({ side, rows }) => (side === undefined ? rows : [])).length > mostOnChest
    const usual = setup === 'product-mockup' && isLong ? 1 : 0
    return groups.map((group) => on(group.side ?? usual, group)).toSorted((one, other) => one.page - other.page)
  }
  // The formats of a campaign all say the same; of several posts each has its own to tell.
  if ((!isSeries(setup) && setup !== 'vertical-stack') || pages < 2) return groups.map((group) => on(0, group))
  const { cover, others } = toldIn(groups, setup)
  // Somebody who counts as many pages as there is to tell begins on the first of them.
  const first = others.length >= pages ? 0 : 1
  // Where there are fewer pages, the later ones are shared.
  const share = Math.min(1, (pages - first) / others.length)
  const pageOf = ({ heading }: Gathered, place: number) =>
    heading ? first + Math.ceil((place + 1) * share) - 1 : pages - 1
  return [...cover.map((group) => on(0, group)), ...others.map((group, place) => on(pageOf(group, place), group))]
}

/** What a design says, as it was before it had pages: for another format of it. */
export const gathered = ({ groups }: Pick<PlanTexts, 'groups'>): readonly Gathered[] =>
  groups.flatMap(({ heading, rows, isFiller }) => {
    const left = rows.filter(Boolean)
    return (heading || left.length > 0) && !isFiller ? [{ ...(heading && { heading }), rows: left }] : []
  })
