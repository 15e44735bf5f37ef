import { setupFacts } from 'configurations'
import type { Review } from 'renderer/bridge'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { Format } from '../../design/plan/DesignPlan'
import { numberWords } from '../../design/values/numbersIn'
import { speechIn } from '../answers/speech'
import { broughtWith, hasBrought } from '../attached'
import type { Situation } from '../chooseScript'
import { isTakenBack } from '../goingOn'
import { isChange, type Shown } from '../requests/Edit'
import { partsOf } from '../requests/partsOf'
import { pictureNamed } from '../requests/picture'
import { readRequest } from '../requests/readRequest'
import { fillers, renewed, wherever } from '../requests/vocabulary'
import { inOtherFormat } from '../steps/designNow'
import type { Step, Wish } from '../Turn'
import { answering, checking, creating, deliver, finish, makePages, photoOffer, script, work } from './build'
import { formatWished } from './formatWished'

/** What a message about a design that exists leads to: real changes of it, a look at it, other versions, another format. */
export function editExisting(situation: Situation, shown: Shown): readonly Step[] {
  const { text } = situation
  const read = readRequest(text, shown)
  const others = elsewhere(read, shown)
  const except = others.map(({ said }) => said)
  const brought = broughtWith(situation)
  const parts = [...read.edits, ...read.doubts, ...read.missed].map(({ said }) => said).concat(read.besides)
  const isMore = others.length === 0 || hasBrought(brought) || parts.some((part) => !except.includes(part))
  const edits = isMore ? carryOut({ message: text, ...brought, except }, shown) : []
  const steps = others.flatMap((each) => each.steps)
  // The photo is the person's own, and there is nothing else on its page.
  if (steps.length === 0 && !edits.includes(creating) && setupFacts[shown.plan.setup].kind === 'photo')
    return answering(photoOffer(shown.plan))
  // Another format is made as it is wanted; the design itself is changed after it was taken back, and before it is shown.
  const opened = steps.findIndex((step) => step.do === 'openTab') + 1
  if (opened > 0) return [...steps.slice(0, opened), ...edits.slice(-1), ...steps.slice(opened), finish]
  return steps.some((step) => step.do === 'takeBack') ? [...steps, ...edits, finish] : [...edits, ...steps, finish]
}

/** What is wanted besides changes of this very design: all other formats, else one thing. */
function elsewhere({ missed, besides }: ReturnType<typeof readRequest>, shown: Shown) {
  const formats = missed.flatMap(({ kind, text, said }) => {
    const format = kind === 'format' ? formatWished(text, shown) : undefined
    return format ? { said, steps: stepsTo(format, shown) } : []
  })
  // "Undo that and make it red"
  const parts = besides.flatMap((said) => [said, ...partsOf(said).map(({ from, to }) => said.slice(from, to))])
  const others = parts.flatMap((said) => {
    const steps = stepsFor(said)
    return steps ? { said, steps } : []
  })
  return formats.length > 0 ? formats : others.slice(0, 1)
}

const variations = wherever(
  'variations?, variants?, options, alternatives?, (?:other|more|two|three|four|[2-9]) versions',
  'varianten?, alternativen?, (?:andere|mehr|zwei|drei|vier|[2-9]) versionen',
)
const previews = wherever('preview, in place, live, show me, see it, how it', 'vorschau, an seinem platz, wie es')
const howMany = new RegExp(`(?<![\\p{L}\\d])(?:${numberWords}|few|paar|\\d)(?![\\p{L}\\d])`, 'giu')

/** What a part of a message asks for without a word about the design. */
function stepsFor(asked: string): readonly Step[] | undefined {
  const isAll = (words: RegExp) => asked.search(words) >= 0 && consistsOf(asked, words, renewed, howMany, fillers)
  if (isTakenBack(asked)) return [checking, { waitMs: 600, do: 'takeBack' }]
  if (isAll(variations)) return [work('Preparing variations'), { waitMs: 600, do: 'queueVariants' }]
  return isAll(previews) ? [work('Previewing your design'), { waitMs: 300, do: 'preview' }] : undefined
}

function stepsTo(format: Format | 'sameFormat', shown: Shown): readonly Step[] {
  const { say } = speechIn(shown.plan.texts.language)
  const same = say('The design has that format already.', 'Dieses Format hat das Design schon.')
  if (format === 'sameFormat') return [{ waitMs: 900, do: 'write', text: same }]
  return [
    work('Opening the editor'),
    { waitMs: 600, do: 'openTab', format },
    ...makePages(0, inOtherFormat(shown, format).pages.length),
    ...deliver(),
  ]
}

/** The steps in which a design is changed as the message wants it. */
function carryOut(wish: Wish, shown: Shown): readonly Step[] {
  const { edits } = readRequest(wish.message, shown)
  const changes = edits.some(isChange) || hasBrought(wish)
  const draws = edits.some(({ redraws }) => redraws)
  const drawing = draws && work('Generating an image')
  return script(changes && [checking, drawing, creating], { waitMs: 900, do: 'carryOut', ...wish })
}

/** A message instead of an approval: the agent changes what is under review and asks again. */
export function reviewChange(situation: Situation, shown: Shown, kind: Review['kind']): readonly Step[] {
  const again: Step = { waitMs: 300, do: 'review', kind }
  const { text } = situation
  const brought = broughtWith(situation)
  if (kind === 'first_page') return [...carryOut({ message: text, ...brought }, shown), again]
  const { edits } = readRequest(text, shown)
  const named = pictureNamed(text, shown)
  // Who only says what is wrong with a picture gets another one.
  const isComplaint = named !== undefined && !edits.some(isChange) && !hasBrought(brought)
  const { say } = speechIn(shown.plan.texts.language)
  const message = isComplaint ? say(`Another picture ${named + 1}`, `Anderes Bild ${named + 1}`) : text
  const picture = isComplaint ? named : edits.find((edit) => edit.picture !== undefined)?.picture
  return script(
    work('Generating an image'),
    picture !== undefined && { waitMs: 0, do: 'regenerate', picture },
    { waitMs: 1800, do: 'carryOut', message, ...brought },
    again,
  )
}
