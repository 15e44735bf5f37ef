import { randomUUID } from 'node:crypto'
import { setupFacts } from 'configurations'
import { anyOf, briefText } from '../../design/plan/briefText'
import type { DesignPlan, Format, Translated } from '../../design/plan/DesignPlan'
import { languageOf } from '../../design/plan/languageOf'
import { coloursWished } from '../../design/plan/palettes'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { sizeIn } from '../../design/plan/sizeIn'
import { themeIn } from '../../design/plan/themes'
import type { StoredTab } from '../../store/records'
import type { Script, Situation } from '../chooseScript'
import type { Step } from '../Turn'
import { script } from '../turns'
import { formerWords } from '../wishes/looks'
import { readWishes } from '../wishes/readWishes'
import { tones } from '../wishes/tones'
import { changesDesign, clausesOf, ordinalIn, requestOf } from '../wishes/Wish'
import { deliver, makePages } from './build'
import { previewing } from './previewing'
import { answering } from './small'
import { buildVariants } from './variants'

/** What a message about a design that exists leads to: real changes of it, a look at it, other versions, another format. */
export function editExisting({ tab, text, pictures, logo, plays }: Situation, plan: DesignPlan): Script {
  const { asked } = requestOf(briefText(text), plan)
  if (takingBack.test(asked) && !formerWords.test(asked))
    return { script: takeBack(tab, text), builds: tab.beforeAgent !== undefined }
  const format = formatWished(asked, plan) ?? (plays('newTab') ? { format: formatOf('A story'), rest: '' } : undefined)
  // A colour named with a shirt is the shirt's.
  const look = format?.format?.shirt ? '' : lookIn(format?.rest ?? '')
  const besides = [look, restOf(text, asked, format?.rest ?? '')].filter(Boolean).join('. ')
  if (format?.format) return inNewTab(format.format, besides, plan, !/\bquietly\b/i.test(text))
  if (format && !look && format.rest === asked.replace(/(?<![\s.!])[\s.!]+$/, ''))
    return { script: answering(hasFormat[languageOf(text, plan.texts.language)]) }
  const special = specialClauses.find(({ scenario, words }) => plays(scenario) || words.test(asked))
  const rest = special
    ? restOf(text, asked, clausesOf(asked).find((clause) => special.words.test(clause.text))?.text ?? asked)
    : text
  // The photo is the person's own, and there is nothing else on its page.
  if (!special && setupFacts[plan.setup].kind === 'photo' && tones(requestOf(briefText(text), plan)).length === 0)
    return { script: answering(onlyByHand[languageOf(text, plan.texts.language)]) }
  const edits =
    rest.trim() || pictures.length > 0 || logo ? carryOut(rest, pictures, plan, logo) : { script: [], builds: false }
  if (!special) return { script: script(edits.script, { waitMs: 600, do: 'finish' }), builds: edits.builds }
  const next = special.scenario === 'variants' ? buildVariants(plan, /\bfail\b/i.test(text)) : previewing(plan)
  return { script: script(edits.script, next), builds: edits.builds || special.scenario === 'variants' }
}

const hasFormat: Translated<string> = {
  en: 'The design has that format already.',
  de: 'Dieses Format hat das Design schon.',
}

const onlyByHand: Translated<string> = {
  en: 'I can make a photo lighter or darker, warmer or cooler, stronger or paler, sharper, or black and white. Filters and the crop are in the editor. I can also make another format with it, a poster or a story.',
  de: 'Ein Foto kann ich heller oder dunkler, wärmer oder kühler, kräftiger oder blasser, schärfer oder schwarz-weiß machen. Filter und Ausschnitt gibt es im Editor. Ich kann auch ein anderes Format damit machen, ein Plakat oder eine Story.',
}

const specialClauses = [
  {
    scenario: 'variants',
    words: anyOf(
      'variations?|variants?|(?:\\d|two|three|more|zwei|drei|mehr) versions?|(?:\\d|zwei|drei|mehr) versionen|options|alternatives?|varianten|alternativen|(?:other|different) versions',
    ),
  },
  {
    scenario: 'preview',
    words: anyOf(
      'previews?|vorschau|in place|see it live|how (?:it|this) (?:will )?looks?(?: (?:on|in)\\P{L}.*)?|wie (?:es|das) aussieht|show (?:me|it)(?: please)?$',
    ),
  },
] as const

/** What "a blue Christmas card" says beside the format. */
function lookIn(clause: string): string {
  const colours = coloursWished(clause)
  return [themeIn(clause)?.said, colours && clause.slice(colours.from, colours.to)].filter(Boolean).join(', ')
}

/** A message without one of its clauses. */
function restOf(text: string, asked: string, clause: string): string {
  const from = clause ? asked.indexOf(clause) : -1
  const brief = briefText(text)
  return from < 0 ? brief : `${brief.slice(0, from)}${brief.slice(from + clause.length)}`.replace(/^[\s,.;!?]+/, '')
}

/** The steps in which a design is changed as the message wants it. */
export function carryOut(
  text: string,
  pictures: readonly string[],
  plan: DesignPlan,
  logo?: string,
): { readonly script: readonly Step[]; readonly builds: boolean } {
  const { wishes } = readWishes(text, plan)
  const builds = wishes.some(changesDesign) || pictures.length > 0 || logo !== undefined
  const draws = wishes.some(({ redraws }) => redraws !== undefined)
  return {
    builds,
    script: script(
      builds ? { waitMs: 600, do: 'work', label: 'Checking your latest edits' } : [],
      draws ? { waitMs: 600, do: 'work', label: 'Generating an image' } : [],
      builds ? { waitMs: 900, do: 'work', label: 'Creating your design' } : [],
      { waitMs: 900, do: 'carryOut', message: text, pictures, logo },
    ),
  }
}

const takingBack = anyOf(
  'undo|revert|go back|take (?:it|that|this) back|(?:put|change|bring|get) (?:it|that|(?:the|my) \\p{L}+) back|as it was|like (?:it was )?before|(?:use|take|want|restore|prefer|liked?) the (?:old|last|previous) (?:one|version)|(?:last|previous|old|first) (?:one|version) was better|(?:das|die) (?:vorige|vorherige|alte|letzte|erste)(?: version)? war besser|rückgängig|zurück|wie vorher|wie es war',
)

/** The agent's last change goes, as long as nobody has worked on the design since. */
function takeBack({ beforeAgent, scene }: StoredTab, text: string): readonly Step[] {
  const isGerman = languageOf(text) === 'de'
  if (!beforeAgent)
    return answering(
      isGerman
        ? 'Es gibt keine Änderung von mir, die ich zurücknehmen könnte.'
        : 'There is no change of mine that I could take back.',
    )
  if (beforeAgent.result !== scene)
    return answering(
      isGerman
        ? 'Du hast seitdem am Design gearbeitet, also lasse ich es, wie es ist. „Undo“ im Editor nimmt die Schritte einzeln zurück.'
        : 'You have worked on the design since, so I leave it as it is. Undo in the editor takes the steps back one by one.',
    )
  return [
    { waitMs: 600, do: 'work', label: 'Checking your latest edits' },
    {
      waitMs: 600,
      do: 'takeBack',
      said: isGerman ? 'Es ist wieder, wie es war.' : 'It is as it was before my last change.',
    },
    { waitMs: 400, do: 'finish' },
  ]
}

const formatOf = (message: string): Format => {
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

function formatWished(asked: string, plan: DesignPlan): WishedFormat | undefined {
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

/** The build happens in a tab of its own, where the person is taken or which shows that there is news. */
function inNewTab(format: Format, rest: string, plan: DesignPlan, isShown: boolean): Script {
  const others = readWishes(rest, plan)
  const hasMore = others.wishes.length > 0 || others.unclear.length > 0
  return {
    script: script(
      { waitMs: 600, do: 'work', label: 'Opening the editor' },
      { waitMs: 600, do: 'openTab', tab: { id: randomUUID(), format, isShown } },
      hasMore ? { waitMs: 600, do: 'carryOut', message: rest, pictures: [] } : [],
      makePages(0, format.pages.length),
      deliver({ ...plan, ...format }),
    ),
    builds: true,
  }
}
