import { setupFacts } from 'configurations'
import type { Review } from 'renderer/bridge'
import { briefText } from '../../design/plan/brief/briefText'
import { consistsOf } from '../../design/plan/brief/wholly'
import { numberWords } from '../../design/values/numbersIn'
import { speechIn } from '../answers/speech'
import { broughtWith, hasBrought } from '../attached'
import type { Situation } from '../chooseScript'
import { isTakenBack } from '../goingOn'
import { partsWithout, readClauses } from '../requests/clauses'
import { isChange, type Shown } from '../requests/Edit'
import { plainly } from '../requests/grammar'
import { pictureNamed } from '../requests/picture'
import { ordersIn } from '../requests/reading/ordersIn'
import { readRequest } from '../requests/readRequest'
import { fillers, renewed, wherever } from '../requests/vocabulary'
import { inOtherFormat } from '../steps/designNow'
import type { Step, Wish } from '../Turn'
import { answering, checking, creating, deliver, finish, makePages, photoOffer, script, work } from './build'
import { formatWished } from './formatWished'

/** What a message about a design that exists leads to: real changes of it, a look at it, other versions, another format. */
export function editExisting(situation: Situation, shown: Shown): readonly Step[] {
  const { text } = situation
  const asked = briefText(text)
  const special = specialIn(asked, shown)
  const message = special?.rest ?? text
  const brought = broughtWith(situation)
  const isAsked = !special || message !== '' || hasBrought(brought)
  const edits = isAsked ? carryOut({ message, ...brought, isRest: !!special }, shown) : []
  const steps = special?.means ?? []
  // The photo is the person's own, and there is nothing else on its page.
  if (!special && !edits.includes(creating) && setupFacts[shown.plan.setup].kind === 'photo')
    return answering(photoOffer(shown.plan))
  // Another format is made as it is wanted; the design itself is changed after it was taken back, and before it is shown.
  const opened = steps.findIndex((step) => step.do === 'openTab') + 1
  if (opened > 0) return [...steps.slice(0, opened), ...edits.slice(-1), ...steps.slice(opened), finish]
  return steps.some((step) => step.do === 'takeBack') ? [...steps, ...edits, finish] : [...edits, ...steps, finish]
}

/** One wish for more than a change of the design. What else is asked for is read as such changes, which says what became of it. */
function specialIn(
  asked: string,
  shown: Shown,
): { readonly means: readonly Step[]; readonly rest: string } | undefined {
  const clauses = [...readClauses(asked, (said) => stepsFor(said, shown, said === plainly(asked)))]
  // Of formats all are made.
  const isFormat = ({ means = [] }: (typeof clauses)[number]) => means.some((step) => step.do === 'openTab')
  const first = clauses.find(isFormat) ?? clauses.find(({ means }) => means)
  const special = clauses.filter((clause) => clause === first || (first && isFormat(first) && isFormat(clause)))
  const others = clauses.filter((clause) => !special.includes(clause))
  if (first)
    return { means: special.flatMap(({ means }) => means ?? []), rest: others.map(({ said }) => said).join('. ') }
  for (const { mark, ways, marked } of ordersIn(asked, shown)) {
    const means = mark === 'format' ? ways.map((way) => stepsFor(way, shown, true)).find(Boolean) : undefined
    if (means) return { means, rest: partsWithout(asked, marked).join('. ') }
  }
  return undefined
}

const variations = wherever(
  'variations?, variants?, options, alternatives?, (?:other|more|two|three|four|[2-9]) versions',
  'varianten?, alternativen?, (?:andere|mehr|zwei|drei|vier|[2-9]) versionen',
)
const previews = wherever('preview, in place, live, show me, see it, how it', 'vorschau, an seinem platz, wie es')
const howMany = new RegExp(`(?<![\\p{L}\\d])(?:${numberWords}|few|paar|\\d)(?![\\p{L}\\d])`, 'giu')

/** What a part of a message asks for besides a change of this very design. */
function stepsFor(asked: string, shown: Shown, isAlone: boolean): readonly Step[] | undefined {
  const isAll = (words: RegExp) => asked.search(words) >= 0 && consistsOf(asked, words, renewed, howMany, fillers)
  if (isTakenBack(asked)) return [checking, { waitMs: 600, do: 'takeBack' }]
  if (isAll(variations)) return [work('Preparing variations'), { waitMs: 600, do: 'queueVariants' }]
  if (isAll(previews)) return [work('Previewing your design'), { waitMs: 300, do: 'preview' }]
  const format = formatWished(asked, shown, isAlone)
  // "One in A5 and one for Instagram" are two.
  if (!format || (format === 'sameFormat' && / (?:and|und) /i.test(asked))) return undefined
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
