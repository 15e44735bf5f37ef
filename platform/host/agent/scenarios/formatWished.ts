import { setupFacts } from 'configurations'
import { formatOfFilm } from '../../design/film/formatOfFilm'
import { anyOf } from '../../design/plan/brief/briefText'
import { hasKind, instructionIn } from '../../design/plan/brief/instructions'
import type { DesignPlan, Format } from '../../design/plan/DesignPlan'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { shirtColorIn } from '../../design/plan/look/shirtColors'
import { planFromMessage } from '../../design/plan/planFromMessage'

export const formatOf = (message: string): Format => {
  const { setup, designType, jobId, pages, shirt, seconds, sounds } = planFromMessage(message)
  return { setup, designType, jobId, pages, shirt, seconds, sounds }
}

/** "Make it a story too", "and a story", "vertical", "as an A5 flyer", "I also need it as 1080x1350" */
const another = anyOf(
  'too|also|as well|another|second|versions?|formats?|turn|resize|as|into|need|want|make|this|it|same|again|auch|noch ?mal|zusätzlich|als|brauche?|bräuchte|das ganze|daraus|draus|mach\\p{L}*|für|in',
)
const inShort =
  /^(?:(?:an?|eine?n?) [\p{L}\d: -]{3,20}|vertical|horizontal|upright|landscape|portrait|square|widescreen|hochformat|hochkant|querformat|quadratisch|\d{1,2} ?: ?\d{1,2})$/iu
const aboutParts = anyOf(
  'add|one more|remove|delete|crop|bigger|smaller|larger|seconds?|sekunden?|slides?|pages?|folien?|seiten?|weitere[nrs]?|größer|kleiner|colou?rs?|farben?|background|hintergrund|title|headline|logo|pictures?|bild',
)

/** The other format that a part of a message asks for; `same` when the design has it already. */
export function formatWished(asked: string, plan: DesignPlan): Format | 'same' | undefined {
  // "Make the shirt black"
  if (plan.shirt && shirtColorIn(asked)) return undefined
  const size = sizeIn(asked)
  if (!(hasKind(asked) || size) || !(another.test(asked) || inShort.test(asked)) || aboutParts.test(asked))
    return undefined
  if (instructionIn(asked, { isFilm: setupFacts[plan.setup].kind === 'film' }) !== 'followed') return undefined
  const isPlain = !hasKind(asked) && size?.turned && !size.pixels && !size.paper && !size.ratio
  if (isPlain) {
    const turned = turnedTo(plan, size.turned!)
    return turned ? formatOfFilm(plan, turned) : 'same'
  }
  const other = formatOf(asked)
  const format = hasKind(asked) || !series.includes(plan.setup) ? formatOfFilm(plan, other) : inSize(plan, other)
  const [was, wanted] = [plan.pages[0], format.pages[0]]
  const isSame =
    format.setup === plan.setup && Math.abs(was.width - wanted.width) < 2 && Math.abs(was.height - wanted.height) < 2
  return isSame ? 'same' : format
}

/** What stays a series in whatever size: "a square version" of a carousel has all of its cards. */
const series: readonly DesignPlan['setup'][] = ['filmstrip', 'horizontal-stack', 'slide-deck']

const inSize = ({ setup, designType, pages }: DesignPlan, { pages: [wanted] }: Format): Format => ({
  setup,
  designType,
  pages: pages.map((page) => ({ ...wanted, name: page.name })),
})

/** The same pages, lying or standing; nothing if they do already. */
function turnedTo(
  { setup, designType, jobId, pages, shirt, seconds, sounds }: DesignPlan,
  turned: 'landscape' | 'portrait',
): Format | undefined {
  const lies = pages[0].width >= pages[0].height ? 'landscape' : 'portrait'
  if (lies === turned) return undefined
  const others = pages.map((page) => ({ ...page, width: page.height, height: page.width }))
  return { setup, designType, jobId, pages: others, shirt, seconds, sounds }
}
