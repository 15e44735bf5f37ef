import { anyOf } from '../../design/plan/brief/briefText'
import type { DesignPlan, Format } from '../../design/plan/DesignPlan'
import { sizeIn } from '../../design/plan/format/sizeIn'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { clausesOf, ordinalIn } from '../wishes/Wish'

export const formatOf = (message: string): Format => {
  const { setup, designType, jobId, pages, shirt, seconds, sounds } = planFromMessage(message)
  return { setup, designType, jobId, pages, shirt, seconds, sounds }
}

/** "Make it a story too", "as an A5 flyer", "in landscape" */
const asksForFormat = anyOf(
  '(?:an? second|eine? zweite[sn]?)|(?:as|into|also|be|it|this|that|need|want|get|auch) (?:also )?(?:an?|the|eine?n?)|too|as well|versions?|format|als|resize\\w*|(?:now|also|and|jetzt|und) (?:for|für)|turn (?:it|this)|ne|d(?:a)?raus|(?:in|to) (?:an? )?(?:square|landscape|portrait|a\\d|din|hochformat|querformat|quadrat\\w*|\\d)',
)
const asksForSize = anyOf(
  'make|turn|change|resize|need|want|do|give|also|too|as|in|to|mach\\w*|brauche?|bring|als|auch|im|auf',
)
const aboutParts = anyOf(
  'add|another|one more|remove|delete|crop|(?:zu|be)schneiden?|bigger|smaller|larger|weitere[nrs]?|noch eine?|größer|kleiner',
)

/** "A second poster in landscape" */
const anotherOne = anyOf('an? second|eine? zweite[sn]?')

interface WishedFormat {
  /** None when the design has it already. */
  readonly format?: Format
  /** The words that ask for it. */
  readonly rest: string
}

/** The other format that a design is to have, too. */
export function formatWished(asked: string, plan: DesignPlan): WishedFormat | undefined {
  for (const { text: clause } of clausesOf(asked)) {
    if (aboutParts.test(clause) || (ordinalIn(clause) !== undefined && !anotherOne.test(clause))) continue
    const format = formatOf(clause)
    const isNamed = format.jobId !== usualPost.jobId || format.setup !== usualPost.setup
    const size = sizeIn(clause)
    if (!(isNamed && asksForFormat.test(clause)) && !(size && asksForSize.test(clause))) continue
    const isPlain = !isNamed || (format.jobId === undefined && format.designType === usualPost.designType)
    if (isPlain && size?.turned && !size.pixels && !size.paper && !size.ratio)
      return { format: turnedTo(plan, size.turned), rest: clause }
    const [was, wanted] = [plan.pages[0], format.pages[0]]
    const isSame =
      format.setup === plan.setup && Math.abs(was.width - wanted.width) < 2 && Math.abs(was.height - wanted.height) < 2
    return { format: isSame ? undefined : format, rest: clause }
  }
  return undefined
}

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

const usualPost = formatOf('')
