/*
 * Reads requests for further pages or sections and answers with an edit, or with undefined where
 * the words don't fit. Reading looks only at the plan as shown; the changes sit in functions of
 * the edit, which work on the plan or scene handed to them later. New and copied pages share one
 * helper, whose scene step counts on the plan step having put the added pages last.
 */
import { setupPages } from 'configurations'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { withGroups, withLine, withPages } from '../../design/plan/texts/arranged'
import { pagesIn } from '../../design/scene/OpenScene'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import type { Edit, Reader, Shown } from './Edit'
import { hasWords, wordsIn } from './Found'
import { asShown, bare, unquoted } from './grammar'
import { textMeant } from './meant'
import { putInOrder } from './move'
import { pageCalled, pageMeant } from './pageMeant'
import { things, wherever } from './vocabulary'
import { whereIn } from './whereIn'

const [sections, copies, own] = [
  wherever(things.section),
  wherever(
    'copy, duplicate, double, again, twice',
    'kopie, kopiere?, dupliziere?, duplikat, verdopp(?:le|ele?), doppelt, zweimal',
  ),
  wherever('own, separate', 'eigene[nrs]?, extra'),
]

/** Another slide about prices, a copy of the last one, a section of sides: new pages, and new parts of them. */
export const newPages: Reader = ({ text, where, lines, besides }, shown) => {
  const { beside, within, distance = 1 } = whereIn(where)
  // Asked before sections and counts: a request with a copy word ends here, even when no page is
  // found for it.
  if (`${text} ${besides}`.search(copies) >= 0) return pageCopied(beside ?? within ?? text, shown)
  const [heading, ...rows] = lines.map((line) => asShown(unquoted(line)))
  if (text.search(sections) >= 0) return heading ? newSection({ heading, rows }, beside, distance) : undefined
  // Where there can be no more pages, the words of one go to the back, or find their place.
  const { setup, pages } = shown.plan
  if (setupPages(setup) !== 'open' && heading)
    return {
      // Each line goes into the plan that the line before it has left. With exactly two pages they
      // go to index 1, otherwise the page stays undefined.
      plan: (plan) =>
        [heading, ...rows].reduce(
          (next, row) => withLine(next, { text: row, page: pages.length === 2 ? 1 : undefined }),
          plan,
        ),
    }
  // Words that name no page by themselves get a second try with "page" after them, for the
  // patterns that need such a word.
  const place = beside ? (pageCalled(beside, shown) ?? pageCalled(`${beside} page`, shown)) : undefined
  if (beside && place === undefined) return undefined
  return pagesAdded(shown, heading ? [{ page: 0, heading, rows }] : [], place, distance, countIn(text))
}

/**
 * Digits next to other digits don't match, so "3 pages" gives 3, while "2024" counts as no number
 * and falls back to '1'.
 */
const count = new RegExp(`(?<![\\p{L}\\d])(?:${numberWords}|\\d{1,2})(?![\\p{L}\\d])`, 'iu')
const countIn = (said: string): number => numberFrom(count.exec(said)?.[0] ?? '1')

/** Desserts on their own page */
export const sectionApart: Reader = ({ text, where = '' }, shown) => {
  const { setup, texts } = shown.plan
  const named = where.search(own) < 0 ? undefined : textMeant(text, shown)?.row.text
  // Without the first check, a group that has no heading would equal a `named` that is undefined.
  const section = texts.groups.find(({ heading }) => heading && heading === named)
  const others = texts.groups.filter((group) => group !== section)
  // The section leaves the groups before the new page receives it; otherwise it would stand there
  // twice.
  return section && setupPages(setup) === 'open'
    ? { plan: (plan) => withPages(withGroups(plan, others), 1, [section]) }
    : undefined
}

function pageCopied(said: string, shown: Shown): Edit | undefined {
  const place = pageMeant(said, shown)
  // Groups refer to a page by its slot where it has one, and by its index otherwise.
  const isOn = ({ page }: TextGroup) => page === (shown.plan.pages[place ?? 0]?.slot ?? place)
  return place === undefined ? undefined : pagesAdded(shown, shown.plan.texts.groups.filter(isOn), place)
}

function pagesAdded(shown: Shown, groups: readonly TextGroup[], place?: number, distance = 1, number = 1): Edit {
  const { pages, setup } = shown.plan
  return {
    plan: (plan) => withPages(plan, number, groups),
    ...(place !== undefined && {
      scene: (open) => {
        const all = pagesIn(open)
        // With four pages shown and two added, these are the ones at 4 and 5.
        const added = all.slice(pages.length)
        const others = all.slice(0, pages.length)
        const beside = others.findIndex(({ values }) => values.name === pages[place]?.name)
        putInOrder(open, others.toSpliced(beside + distance, 0, ...added))
      },
    }),
    // Each screenshot shows another screen.
    ...(setup === 'store-listing' && {
      redraws: ({ pages, pictures }) =>
        pages.flatMap(({ slot }, index) => (pictures[slot ?? index] ? [] : (slot ?? index))),
    }),
    failed: { en: 'This kind of design can’t have more pages.', de: 'Mehr Seiten kann dieses Design nicht haben.' },
  }
}

const newSection = (group: Omit<TextGroup, 'page'>, neighbour: string | undefined, distance: number): Edit => ({
  plan: (plan) => {
    const { groups } = plan.texts
    const isBeside = ({ heading = '' }: TextGroup) => hasWords(wordsIn(bare(neighbour ?? '')), heading)
    const found = neighbour ? groups.findIndex(isBeside) : groups.length - 1
    // When no neighbour matches, or there are no groups, the index is -1, the page is undefined
    // and the plan stays as it is.
    const page = groups[found]?.page
    const at = neighbour ? found + distance : groups.length
    return page === undefined ? plan : withGroups(plan, groups.toSpliced(at, 0, { ...group, page }))
  },
})
