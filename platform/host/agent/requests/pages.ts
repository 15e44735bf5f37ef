import { setupPages } from 'configurations'
import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan, TextGroup } from '../../design/plan/DesignPlan'
import { mostPages, pageName } from '../../design/plan/format/planPages'
import { pagesIn } from '../../design/scene/OpenScene'
import { numberFrom, numberWords } from '../../design/values/numbersIn'
import { type Edit, type Reader, type Shown, withGroups } from './Edit'
import { hasWords, wordsIn } from './Found'
import { besideIn, putInOrder } from './move'
import { isPage, pageMeant } from './pageMeant'
import { askedWith, asShown, bare, counted, joints, listed, quoteIn, things, verbs } from './vocabulary'

/** "Another slide about prices", "a section Sides": new pages, and new parts of them. */

const many = listed(
  'second, third, another, an extra, one, one more, a new, new last, a new last, a last, a final, a, an, more, new',
  'zweite, dritte, noch eine?, noch einen, neue letzte, eine neue, eine weitere, eine, einen, neue',
)
const newPart = new RegExp(
  `^(?:(${many}|${numberWords}|\\d{1,2}) )+(?:(?:${things.page}|${things.item})(?: (?:${joints.about})(?: (.+?))?)?|(?:saying|that says)(?: (.+))?|(?:(\\S+) )?(?:${things.section})(?: (.+))?)$`,
  'iu',
)
const atEnd = / (?:(?:at|on|to) the end|(?:am|ans|zum) (?:ende|schluss))/i
/** "One more: Works offline" */
const oneMore = /^(?:one more|another|(?:an? )?\d+(?:st|nd|rd|th)|(?:noch )?eine?[nrs]?)$/i
const isSection = new RegExp(`(?:${things.section})(?: |$)`, 'iu')

/** "Another slide", "a slide on competitors after traction: vans, couriers", "a section Sides after the mains: greens 4" */
export const newPages: Reader = (asked, shown) => {
  // "The second slide" is there already.
  if (/^(?:second|third|zweite|dritte) /i.test(asked)) return undefined
  const isPart = isSection.test(asked)
  const [head = '', rest = ''] = asked.split(isPart ? /(?::| with| mit) (.*)/s : /(?:: | (?=[“"„][^”"“]+[”"“]$))(.*)/s)
  const [what, neighbour, distance = 0] = besideIn(
    (askedWith(verbs.add, head) ?? head)
      .replace(oneMore, 'another page')
      .replace(new RegExp(`^(?:an?|eine?n?) ${counted.source} `, 'iu'), 'another ')
      .replace(atEnd, ''),
  )
  const [isNew, count = '', ...titles] = newPart.exec(what) ?? []
  // Where there can be no more pages, the words of one find their place.
  const isOfPages = isPart || setupPages(shown.plan.setup) === 'open' || !rest
  if (!isNew || !isOfPages) return undefined
  const title = titles.find(Boolean)
  const heading = asShown(quoteIn(title ?? rest) ?? bare(title ?? rest))
  const rows = title
    ? rest.split(/, |(?<=\d) (?:and|und) /).flatMap((row) => (row ? asShown(row.replace(/^(?:and|und) /, '')) : []))
    : []
  if (isPart) return heading ? newSection({ heading, rows }, neighbour, distance) : undefined
  const place = neighbour ? pageMeant(neighbour.replace(/ (?:and|und) .*/i, ''), shown) : undefined
  if (neighbour && place === undefined) return undefined
  return pagesAdded(shown, heading ? [{ page: 0, heading, rows }] : [], place, distance, numberFrom(count) || 1)
}

/** "Duplicate the last slide" */
export const pageCopy: Reader = (asked, shown) => {
  const said = askedWith(verbs.copy, asked)
  const place = said && isPage(said, shown.plan) ? pageMeant(said, shown) : undefined
  const isOn = ({ page }: TextGroup) => page === (shown.plan.pages[place ?? 0]?.slot ?? place)
  return place === undefined ? undefined : pagesAdded(shown, shown.plan.texts.groups.filter(isOn), place)
}

function pagesAdded(shown: Shown, groups: readonly TextGroup[], place?: number, distance = 1, number = 1): Edit {
  const { pages } = shown.plan
  return {
    plan: (plan) => withPages(plan, number, groups),
    ...(place !== undefined && {
      scene: (open) => {
        const isNew = ({ values }: Block) => !pages.some(({ name }) => name === values.name)
        const added = pagesIn(open).slice(-number).filter(isNew)
        const others = pagesIn(open).filter((page) => !added.includes(page))
        const beside = others.findIndex(({ values }) => values.name === pages[place]?.name)
        putInOrder(open, others.toSpliced(beside + distance, 0, ...added))
      },
    }),
    // Each screenshot shows another screen.
    ...(shown.plan.setup === 'store-listing' && {
      redraws: ({ pages, pictures }) =>
        pages.flatMap(({ slot }, index) => (pictures[slot ?? index] ? [] : (slot ?? index))),
    }),
    failed: { en: 'This kind of design can’t have more pages.', de: 'Mehr Seiten kann dieses Design nicht haben.' },
  }
}

const newSection = (group: Omit<TextGroup, 'page'>, neighbour: string | undefined, distance: number) => ({
  plan: (plan: DesignPlan) => {
    const { groups } = plan.texts
    const isBeside = ({ heading = '' }: TextGroup) => hasWords(wordsIn(bare(neighbour ?? '')), heading)
    const found = neighbour ? groups.findIndex(isBeside) : groups.length - 1
    const page = groups[found]?.page
    if (page === undefined) return plan
    return withGroups(plan, groups.toSpliced(neighbour ? found + distance : groups.length, 0, { ...group, page }))
  },
})

function withPages(plan: DesignPlan, count: number, told: readonly TextGroup[]): DesignPlan {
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
