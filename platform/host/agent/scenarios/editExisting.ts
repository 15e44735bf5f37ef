import { randomUUID } from 'node:crypto'
import { setupFacts } from 'configurations'
import { briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import { numberWords } from '../../design/plan/brief/numbersIn'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { Format, Translated } from '../../design/plan/DesignPlan'
import type { Script, Situation } from '../chooseScript'
import { readClauses } from '../requests/clauses'
import type { Shown } from '../requests/Edit'
import { readRequest } from '../requests/readRequest'
import { fillers, plainly, renewed, wherever } from '../requests/vocabulary'
import type { Step } from '../Turn'
import { script } from '../turns'
import { deliver, makePages } from './build'
import { formatOf, formatWished } from './formatWished'
import { previewing } from './previewing'
import { answering } from './shortScripts'
import { isTakenBack, takeBack } from './takeBack'
import { buildVariants } from './variants'

type Special = 'variants' | 'preview' | { readonly format: Format | 'same' }

/** What a message about a design that exists leads to: real changes of it, a look at it, other versions, another format. */
export function editExisting(situation: Situation, shown: Shown): Script {
  const { tab, text, plays } = situation
  const { plan } = shown
  const isGerman = languageOf(text, plan.texts.language) === 'de'
  if (isTakenBack(plainly(briefText(text))))
    return { script: takeBack(tab, text), builds: tab.beforeAgent !== undefined }

  const { found, other } = readClauses(briefText(text), (asked) => specialIn(asked, shown))
  const played: readonly Special[] = [
    ...(plays('newTab') ? [{ format: formatOf('A story') }] : []),
    ...(plays('variants') ? (['variants'] as const) : []),
    ...(plays('preview') ? (['preview'] as const) : []),
  ]
  // One of them at a time: what else is asked for is read as a wish about the design, which says what became of it.
  const [first, ...more] = found
  const special = first?.means ?? played[0]
  const rest = special ? [...other, ...more.map(({ said }) => said)].join('. ') : text
  if (typeof special === 'object') {
    if (special.format !== 'same') return inNewTab(special.format, rest, shown, !/\bquietly\b/i.test(text))
    if (!rest) return { script: answering(hasFormat[isGerman ? 'de' : 'en']) }
  }
  const edits = editsFor(situation, shown, rest)
  if (special === 'variants')
    return { script: script(edits.script, buildVariants(plan, /\bfail\b/i.test(text))), builds: true }
  if (special === 'preview') return { script: script(edits.script, previewing(plan)), builds: edits.builds }
  // The photo is the person's own, and there is nothing else on its page.
  if (setupFacts[plan.setup].kind === 'photo' && !edits.builds)
    return { script: answering(onlyByHand[isGerman ? 'de' : 'en']) }
  return { script: script(edits.script, { waitMs: 600, do: 'finish' }), builds: edits.builds }
}

const variants = wherever(
  'variations?, variants?, options, alternatives?, (?:other|more|two|three|four|[2-9]) versions',
  'varianten?, alternativen?, (?:andere|mehr|zwei|drei|vier|[2-9]) versionen',
)
const previews = wherever('preview, in place, live, show me, see it, how it', 'vorschau, an seinem platz, wie es')
const howMany = new RegExp(`(?<![\\p{L}\\d])(?:${numberWords}|few|paar|\\d)(?![\\p{L}\\d])`, 'giu')

function specialIn(asked: string, shown: Shown): Special | undefined {
  const isAll = (words: RegExp) => asked.search(words) >= 0 && consistsOf(asked, words, renewed, howMany, fillers)
  if (isAll(variants)) return 'variants'
  if (isAll(previews)) return 'preview'
  const format = formatWished(asked, shown)
  return format && { format }
}

const hasFormat: Translated<string> = {
  en: 'The design has that format already.',
  de: 'Dieses Format hat das Design schon.',
}

const onlyByHand: Translated<string> = {
  en: 'I can make a photo lighter or darker, warmer or cooler, stronger or paler, sharper, or black and white. Filters and the crop are in the editor. I can also make another format with it, a poster or a story.',
  de: 'Ein Foto kann ich heller oder dunkler, wärmer oder kühler, kräftiger oder blasser, schärfer oder schwarz-weiß machen. Filter und Ausschnitt gibt es im Editor. Ich kann auch ein anderes Format damit machen, ein Plakat oder eine Story.',
}

interface Edits {
  readonly script: readonly Step[]
  /** Whether the design is another one afterwards. */
  readonly builds: boolean
}

const editsFor = ({ pictures, logo }: Situation, shown: Shown, text: string): Edits =>
  text.trim() || pictures.length > 0 || logo ? carryOut(text, pictures, shown, logo) : { script: [], builds: false }

/** The steps in which a design is changed as the message wants it. */
export function carryOut(text: string, pictures: readonly string[], shown: Shown, logo?: string): Edits {
  const { edits } = readRequest(text, shown)
  const builds = edits.length > 0 || pictures.length > 0 || logo !== undefined
  const draws = edits.some(({ redraws }) => redraws !== undefined)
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
function inNewTab(format: Format, rest: string, { plan }: Shown, isShown: boolean): Script {
  return {
    script: script(
      { waitMs: 600, do: 'work', label: 'Opening the editor' },
      { waitMs: 600, do: 'openTab', tab: { id: randomUUID(), format, isShown } },
      rest ? { waitMs: 600, do: 'carryOut', message: rest, pictures: [] } : [],
      makePages(0, format.pages.length),
      deliver({ ...plan, ...format }),
    ),
    builds: true,
  }
}
