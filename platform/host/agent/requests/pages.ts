import { setupPages } from 'configurations'
import { pairIn } from '../../design/plan/brief/pairIn'
import type { TextGroup } from '../../design/plan/DesignPlan'
import { withGroups, withLine, withPages } from '../../design/plan/texts/arranged'
import { pagesIn } from '../../design/scene/OpenScene'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import type { Edit, Reader, Shown } from './Edit'
import { hasWords, wordsIn } from './Found'
import { askedWith, asShown, bare, counted, quoteIn } from './grammar'
import { textMeant } from './meant'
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
  if (onItsOwn.test(asked)) return sectionApart(asked.replace(onItsOwn, ''), shown)
  const [head = '', rest = ''] = asked.split(/(?:: | (?=[“"„][^”"“]+[”"“]$))(.*)/s)
  const order = askedWith(verbs.add, head)
  // "The second slide" is there already.
  if (order === undefined && /^(?:second|third|zweite|dritte) /i.test(asked)) return undefined
  const [said, neighbour, distance = 0] = besideIn(
    (order ?? head).replace(new RegExp(`^(?:an?|eine?n?) ${counted.source} `, 'iu'), 'another ').replace(atEnd, ''),
  )
  const what = said.replace(oneMore, 'another page')
  // "A kids menu: nuggets 4.50, burger 5"
  const dishes = rest.split(/, | \/ /).filter((dish) => pairIn(dish, true)?.leads === 'last')
  if (order !== undefined && dishes.length > 1 && !newPart.test(what) && shown.rows.some(({ heading }) => heading))
    return newSection({ heading: asShown(bare(said)), rows: dishes.map(asShown) }, neighbour, distance)
  const { count, section, name, title = name } = newPart.exec(what)?.groups ?? {}
  if (!count) return undefined
  const [first = '', ...others] = rest.split(' / ')
  const heading = asShown(quoteIn(title ?? first) ?? bare(title ?? first))
  const listed = title ? rest.split(/, | \/ |(?<=\d) (?:and|und) /) : others
  const rows = listed.flatMap((row) => (row ? asShown(row) : []))
  if (section) return heading ? newSection({ heading, rows }, neighbour, distance) : undefined
  // Where there can be no more pages, the words of one go to the back, or find their place.
  const { setup, pages } = shown.plan
  if (setupPages(setup) !== 'open' && rest)
    return pages.length === 2 && order !== undefined
      ? { plan: (plan) => [heading, ...rows].reduce((next, text) => withLine(next, { text, page: 1 }), plan) }
      : undefined
  const place = neighbour ? (pageCalled(neighbour, shown) ?? pageCalled(`${neighbour} page`, shown)) : undefined
  if (neighbour && place === undefined) return undefined
  return pagesAdded(shown, heading ? [{ page: 0, heading, rows }] : [], place, distance, numberFrom(count) || 1)
}

const onItsOwn =
  / (?:on|to|auf) (?:its|their|an?|eine[nr]?) (?:own|new|extra|separate|eigenen?|neuen?) (?:page|slide|seite|folie)$/i

/** "Desserts on their own page" */
function sectionApart(asked: string, shown: Shown): Edit | undefined {
  const named = textMeant(askedWith(verbs.move, asked) ?? asked, shown)?.row.text
  const { groups } = shown.plan.texts
  const own = groups.find(({ heading }) => heading === named)
  if (!own || setupPages(shown.plan.setup) !== 'open') return undefined
  return {
    plan: (plan) =>
      withPages(
        withGroups(
          plan,
          plan.texts.groups.filter(({ heading }) => heading !== named),
        ),
        1,
        [own],
      ),
  }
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
