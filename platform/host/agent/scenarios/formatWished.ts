import { setupFacts } from 'configurations'
import { withLength } from '../../design/film/cut'
import { formatOfFilm } from '../../design/film/formatOfFilm'
import { hasKind } from '../../design/plan/brief/vocabulary'
import type { DesignPlan, Format, PlanPage } from '../../design/plan/DesignPlan'
import { formatOf } from '../../design/plan/format/formatOf'
import { ruleFor } from '../../design/plan/format/ruleFor'
import { gathered } from '../../design/plan/texts/groups'
import { secondsIn, secondsSaid } from '../../design/values/secondsIn'
import { sizeIn, type WantedSize } from '../../design/values/sizeIn'
import type { Shown } from '../requests/Edit'

/** Which other format of a design a message asks for. */

/** What people call formats: "one for LinkedIn", "a WhatsApp status", "a still of the film". */
const otherNames: readonly (readonly [said: RegExp, format: string])[] = [
  [
    /(?<!\p{L})(?:for|für) (?:instagram|insta|facebook|linked ?in|pinterest)(?= (?:too|also|as well|auch)$|$)/iu,
    '$& post',
  ],
  [/((?:instagram|facebook|linked ?in|pinterest)[ -])version/iu, '$1post'],
  [/whats ?app[ -]?(?:status|story)/iu, 'story'],
  [/still(?: (?:picture|image))?|standbild/iu, 'post'],
]
/** The other format that these words name: "a story", "1080x1350", "for LinkedIn"; `sameFormat` when the design has it already. */
export function formatWished(said: string, shown: Shown): Format | 'sameFormat' | undefined {
  const asked = otherNames.reduce((text, [words, format]) => text.replace(words, format), said)
  const size = sizeIn(asked)
  const hasLength = setupFacts[shown.plan.setup].kind === 'film' && secondsSaid.test(asked)
  if (!hasKind(asked) && !size && !hasLength) return undefined
  const plan = hasLength ? withLength(shown.plan, secondsIn(asked)) : shown.plan
  const other = formatOf(ruleFor(asked), asked, gathered(plan.texts))
  const format = hasKind(asked) ? formatOfFilm(plan, other) : sized(plan, other, size)
  const [was, wanted] = [shown.plan.pages[0], format.pages[0]]
  const isSame =
    format.setup === plan.setup &&
    format.seconds === shown.plan.seconds &&
    was !== undefined &&
    wanted !== undefined &&
    (['width', 'height'] as const).every((side) => Math.abs(measured(was, side) - measured(wanted, side)) < 0.02)
  return isSame ? 'sameFormat' : format
}

/** In inches on paper: an A2 page of 150 dots has as many as an A4 page of 300. Pixels elsewhere are as good as hundreds to the inch. */
const measured = (page: PlanPage, side: 'width' | 'height') => page[side] / (page.dpi ?? 100)

/** What stays a series in whatever size: "a square version" of a carousel has all of its cards. */
const series: readonly DesignPlan['setup'][] = ['filmstrip', 'horizontal-stack', 'slide-deck']

/** The same design on pages of another size, or lying instead of standing. */
function sized(plan: DesignPlan, other: Format, size: WantedSize | undefined): Format {
  const { setup, designType, jobId, pages, shirt, seconds, sounds, shots } = plan
  const same = { setup, designType, jobId, pages, shirt, seconds, sounds, shots }
  if (!size) return same
  const isOnlyTurned = size.turned && !size.pixels && !size.paper && !size.ratio
  if (isOnlyTurned && pages.every(({ width, height }) => width !== height)) {
    const lies = ({ width, height }: PlanPage) => width > height === (size.turned === 'landscape')
    const turned = (page: PlanPage) => (lies(page) ? page : { ...page, width: page.height, height: page.width })
    return { ...same, pages: pages.map(turned) }
  }
  const [wanted] = other.pages
  if (!series.includes(setup) || !wanted) return formatOfFilm(plan, other)
  return { setup, designType, pages: pages.map(({ name }) => ({ ...wanted, name })) }
}
