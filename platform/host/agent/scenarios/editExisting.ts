import { randomUUID } from 'node:crypto'
import { setupFacts } from 'configurations'
import { anyOf, briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import type { DesignPlan, Format, Translated } from '../../design/plan/DesignPlan'
import { colorsWished } from '../../design/plan/look/palettes'
import { themeIn } from '../../design/plan/look/themes'
import type { Script, Situation } from '../chooseScript'
import type { Step } from '../Turn'
import { script } from '../turns'
import { readWishes } from '../wishes/readWishes'
import { tones } from '../wishes/tones'
import { changesDesign, clausesOf, requestOf } from '../wishes/Wish'
import { deliver, makePages } from './build'
import { formatOf, formatWished } from './formatWished'
import { previewing } from './previewing'
import { answering } from './shortScripts'
import { isTakenBack, takeBack } from './takeBack'
import { buildVariants } from './variants'

/** What a message about a design that exists leads to: real changes of it, a look at it, other versions, another format. */
export function editExisting(situation: Situation, plan: DesignPlan): Script {
  const { tab, text, plays } = situation
  const { asked } = requestOf(briefText(text), plan)
  if (isTakenBack(asked)) return { script: takeBack(tab, text), builds: tab.beforeAgent !== undefined }
  const reformatted = inOtherFormat(situation, plan, asked)
  if (reformatted) return reformatted

  const special = specialClauses.find(({ scenario, words }) => plays(scenario) || words.test(asked))
  if (special) {
    const clause = clausesOf(asked).find(({ text }) => special.words.test(text))?.text ?? asked
    const edits = editsFor(situation, plan, restOf(text, asked, clause))
    const makesVariants = special.scenario === 'variants'
    const next = makesVariants ? buildVariants(plan, /\bfail\b/i.test(text)) : previewing(plan)
    return { script: script(edits.script, next), builds: edits.builds || makesVariants }
  }
  // The photo is the person's own, and there is nothing else on its page.
  if (setupFacts[plan.setup].kind === 'photo' && tones(requestOf(briefText(text), plan)).length === 0)
    return { script: answering(onlyByHand[languageOf(text, plan.texts.language)]) }
  const edits = editsFor(situation, plan, text)
  return { script: script(edits.script, { waitMs: 600, do: 'finish' }), builds: edits.builds }
}

/** The same design in the format that is wished for, or the answer that it has that one. */
function inOtherFormat({ text, plays }: Situation, plan: DesignPlan, asked: string): Script | undefined {
  const wished = formatWished(asked, plan) ?? (plays('newTab') ? { format: formatOf('A story'), rest: '' } : undefined)
  if (!wished) return undefined
  const { format, rest: clause } = wished
  // A colour named with a shirt is the shirt's.
  const look = format?.shirt ? '' : lookIn(clause)
  if (format) {
    const besides = [look, restOf(text, asked, clause)].filter(Boolean).join('. ')
    return inNewTab(format, besides, plan, !/\bquietly\b/i.test(text))
  }
  const isAllThatIsAsked = clause === asked.replace(/(?<![\s.!])[\s.!]+$/, '')
  if (look || !isAllThatIsAsked) return undefined
  return { script: answering(hasFormat[languageOf(text, plan.texts.language)]) }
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
  const colors = colorsWished(clause)
  return [themeIn(clause)?.said, colors && clause.slice(colors.from, colors.to)].filter(Boolean).join(', ')
}

/** A message without one of its clauses. */
function restOf(text: string, asked: string, clause: string): string {
  const from = clause ? asked.indexOf(clause) : -1
  const brief = briefText(text)
  return from < 0 ? brief : `${brief.slice(0, from)}${brief.slice(from + clause.length)}`.replace(/^[\s,.;!?]+/, '')
}

const editsFor = ({ pictures, logo }: Situation, plan: DesignPlan, text: string): Edits =>
  text.trim() || pictures.length > 0 || logo ? carryOut(text, pictures, plan, logo) : { script: [], builds: false }

interface Edits {
  readonly script: readonly Step[]
  /** Whether the design is another one afterwards. */
  readonly builds: boolean
}

/** The steps in which a design is changed as the message wants it. */
export function carryOut(text: string, pictures: readonly string[], plan: DesignPlan, logo?: string): Edits {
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
