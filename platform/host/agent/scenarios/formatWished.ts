import { setupFacts } from 'configurations'
import { withLength } from '../../design/film/cut'
import { formatOfFilm } from '../../design/film/formatOfFilm'
import { formats, hasKind, kinds } from '../../design/plan/brief/vocabulary'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan, Format } from '../../design/plan/DesignPlan'
import { mostPages, pageName, pagesWanted } from '../../design/plan/format/planPages'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { planFromMessage, secondsIn, secondsSaid } from '../../design/plan/planFromMessage'
import { gathered, pagesNeeded } from '../../design/plan/texts/groups'
import type { Shown } from '../requests/Edit'
import { filmLength } from '../requests/film'
import { newPages } from '../requests/pages'
import { designItself, fillers, wherever } from '../requests/vocabulary'

/** Which other format of a design a message asks for. */

const besides = wherever('too, also, as well', 'auch, noch')

export const formatOf = (message: string): Format => {
  const brief = message.replace(besides, '').trim()
  const { setup, designType, jobId, pages, shirt, seconds, sounds } = planFromMessage(brief)
  return { setup, designType, jobId, pages, shirt, seconds, sounds }
}

const another = wherever(
  'too, also, as well, another, second, version, versions, as, into, same, make it, make this, turn it, need it',
  'auch, noch ?mal, zusätzlich, als, daraus, draus, mach es, brauche es, das ganze',
)
/** "A square one", "vertical" */
const inShort = /^\S+$|^(?:an?|eine?n?) [^,]{3,20}$/iu

/** The other format that a part of a message asks for: "make it a story too", "I also need it as 1080x1350"; `sameFormat` when the design has it already. */
export function formatWished(asked: string, shown: Shown): Format | 'sameFormat' | undefined {
  const size = sizeIn(asked)
  const isFilm = setupFacts[shown.plan.setup].kind === 'film'
  const hasLength = isFilm && secondsSaid.test(asked)
  if (!(hasKind(asked) || size || hasLength) || !(asked.search(another) >= 0 || inShort.test(asked))) return undefined
  if (!consistsOf(asked, ...kinds, ...formats, another, designItself, fillers)) return undefined
  // "Another slide", "make it 20 seconds": these are wishes about the design itself.
  if (newPages(asked, shown) || filmLength(asked, shown)) return undefined
  const plan = hasLength ? withLength(shown.plan, secondsIn(asked)) : shown.plan
  const format = hasKind(asked) ? withRoom(formatOfFilm(plan, formatOf(asked)), asked, plan) : sized(plan, asked, size)
  const [was, wanted] = [shown.plan.pages[0], format.pages[0]]
  const isSame =
    format.setup === plan.setup &&
    format.seconds === shown.plan.seconds &&
    Math.abs((was?.width ?? 0) - (wanted?.width ?? 0)) < 2 &&
    Math.abs((was?.height ?? 0) - (wanted?.height ?? 0)) < 2
  return isSame ? 'sameFormat' : format
}

/** As many pages as the design's words need, unless somebody counts them. */
function withRoom(format: Format, asked: string, plan: DesignPlan): Format {
  const { setup, pages } = format
  const count = pagesWanted(asked, setup) ?? pagesNeeded({ setup, pages: pages.length }, gathered(plan.texts))
  const [page] = pages
  if (!page || !count || setup === plan.setup) return format
  const places = Array.from({ length: Math.min(count, mostPages) }, (_, place) => place)
  return { ...format, pages: places.map((place) => pages[place] ?? { ...page, name: pageName(setup, place) }) }
}

/** What stays a series in whatever size: "a square version" of a carousel has all of its cards. */
const series: readonly DesignPlan['setup'][] = ['filmstrip', 'horizontal-stack', 'slide-deck']

/** The same design on pages of another size, or lying instead of standing. */
function sized(plan: DesignPlan, asked: string, size: ReturnType<typeof sizeIn>): Format {
  const { setup, designType, jobId, pages, shirt, seconds, sounds, shots } = plan
  const own = { setup, designType, jobId, shirt, seconds, sounds, shots }
  if (!size) return { ...own, pages }
  const isSquare = pages.some(({ width, height }) => width === height)
  if (size.turned && !isSquare && !size.pixels && !size.paper && !size.ratio) {
    const isTurned = pages.every(({ width, height }) => width >= height === (size.turned === 'landscape'))
    return {
      ...own,
      pages: isTurned ? pages : pages.map((page) => ({ ...page, width: page.height, height: page.width })),
    }
  }
  const other = formatOf(asked)
  const [wanted] = other.pages
  if (!series.includes(setup) || !wanted) return formatOfFilm(plan, other)
  return { setup, designType, pages: pages.map(({ name }) => ({ ...wanted, name })) }
}
