import { setupPages } from 'configurations'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { withGroups, withPages } from '../../design/plan/texts/arranged'
import { pagesIn } from '../../design/scene/OpenScene'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import type { Edit, Reader, Shown } from './Edit'
import { hasWords, wordsIn } from './Found'
import { askedWith, asShown, bare, counted, quoteIn } from './grammar'
import { besideIn, putInOrder } from './move'
import { pageCalled, pageMeant } from './pageMeant'
import { aNew, joints, things, verbs } from './vocabulary'

/** "Another slide about prices", "a section Sides": new pages, and new parts of them. */

const newPart = new RegExp(
  `^(?:(?<count>${aNew}|${numberWords}|\\d{1,2}) )+(?:(?:${things.page}|${things.item})(?: (?:${joints.about})(?: (?<title>.+))?)?|(?<section>${things.section})(?: (?<name>.+))?)$`,
  'iu',
)
const atEnd = / (?:(?:at|on|to) the end|(?:am|ans|zum) (?:ende|schluss))/i
/** "One more: Works offline" */
const oneMore = /^(?:one more|another|(?:an? )?\d+(?:st|nd|rd|th)|(?:noch )?eine?[nrs]?)$/i

/** "Another slide", "a slide on competitors after traction: vans, couriers", "a section Sides after the mains: greens 4" */
export const newPages: Reader = (asked, shown) => {
  // "The second slide" is there already.
  if (/^(?:second|third|zweite|dritte) /i.test(asked)) return undefined
  const [head = '', rest = ''] = asked.split(/(?:: | (?=[“"„][^”"“]+[”"“]$))(.*)/s)
  const [what, neighbour, distance = 0] = besideIn(
    (askedWith(verbs.add, head) ?? head)
      .replace(oneMore, 'another page')
      .replace(new RegExp(`^(?:an?|eine?n?) ${counted.source} `, 'iu'), 'another ')
      .replace(atEnd, ''),
  )
  const { count, section, name, title = name } = newPart.exec(what)?.groups ?? {}
  // Where there can be no more pages, the words of one find their place.
  if (!count || !(section || setupPages(shown.plan.setup) === 'open' || !rest)) return undefined
  const heading = asShown(quoteIn(title ?? rest) ?? bare(title ?? rest))
  const rows = title ? rest.split(/, |(?<=\d) (?:and|und) /).flatMap((row) => (row ? asShown(row) : [])) : []
  if (section) return heading ? newSection({ heading, rows }, neighbour, distance) : undefined
  const place = neighbour ? pageCalled(neighbour, shown) : undefined
  if (neighbour && place === undefined) return undefined
  return pagesAdded(shown, heading ? [{ page: 0, heading, rows }] : [], place, distance, numberFrom(count) || 1)
}

/** "Duplicate the last slide" */
export const pageCopy: Reader = (asked, shown) => {
  const said = askedWith(verbs.copy, asked)
  const place = said ? pageMeant(said, shown) : undefined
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
    const page = groups[found]?.page
    const at = neighbour ? found + distance : groups.length
    return page === undefined ? plan : withGroups(plan, groups.toSpliced(at, 0, { ...group, page }))
  },
})
