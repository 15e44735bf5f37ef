import { setupFacts } from 'configurations'
import { briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import { numberWords } from '../../design/plan/brief/numbersIn'
import { consistsOf } from '../../design/plan/brief/wholly'
import type { Format } from '../../design/plan/DesignPlan'
import type { Script, Situation } from '../chooseScript'
import { isTakenBack } from '../goingOn'
import { readClauses } from '../requests/clauses'
import { isChange, type Shown } from '../requests/Edit'
import { pictureNamed } from '../requests/picture'
import { readRequest } from '../requests/readRequest'
import { speechIn } from '../requests/tell'
import { fillers, plainly, renewed, wherever } from '../requests/vocabulary'
import type { Step, Wish } from '../Turn'
import { script } from '../turns'
import { deliver, makePages } from './build'
import { formatOf, formatWished } from './formatWished'
import { answering, photoOffer } from './shortScripts'

type Special = 'takeBack' | 'variants' | 'preview' | 'sameFormat' | Format

/** What a message about a design that exists leads to: real changes of it, a look at it, other versions, another format. */
export function editExisting({ tab, text, pictures, logo, plays }: Situation, shown: Shown): Script {
  const { plan } = shown
  const language = languageOf(text, plan.texts.language)
  const { say } = speechIn(language)
  const finish: Step = { waitMs: 500, do: 'finish' }
  const clauses = [...readClauses(briefText(text), (asked) => specialIn(asked, shown))]
  // One of them at a time: what else is asked for is read as a wish about the design, which says what became of it.
  const first = clauses.find(({ means }) => means)
  const played = plays('newTab') ? formatOf('A story') : (['variants', 'preview'] as const).find((name) => plays(name))
  const special = first?.means ?? played
  const others = clauses.filter((clause) => clause !== first && !/^quietly$/i.test(clause.said))
  const message = special ? others.map(({ said }) => said).join('. ') : text
  const wish: Wish = { message, pictures, logo }
  if (typeof special === 'object') return inNewTab(special, wish, !/\bquietly\b/i.test(text))

  const edits: Script = isAsked(wish) ? carryOut(wish, shown) : { script: [] }
  switch (special) {
    case 'takeBack':
      return {
        builds: edits.builds || tab.beforeAgent !== undefined,
        script: script(checking, { waitMs: 600, do: 'takeBack', language }, edits.script, finish),
      }
    case 'sameFormat':
      if (!isAsked(wish))
        return answering(say('The design has that format already.', 'Dieses Format hat das Design schon.'))
      break
    case 'variants': {
      const oneFails = /\bfail\b/i.test(text)
      return {
        builds: true,
        script: script(edits.script, preparing, { waitMs: 600, do: 'queueVariants', oneFails }, finish),
      }
    }
    case 'preview':
      return { builds: edits.builds, script: script(edits.script, previewing, { waitMs: 300, do: 'preview' }, finish) }
  }
  // The photo is the person's own, and there is nothing else on its page.
  if (setupFacts[plan.setup].kind === 'photo' && !edits.builds) return answering(photoOffer(language))
  return { ...edits, script: [...edits.script, finish] }
}

const variants = wherever(
  'variations?, variants?, options, alternatives?, (?:other|more|two|three|four|[2-9]) versions',
  'varianten?, alternativen?, (?:andere|mehr|zwei|drei|vier|[2-9]) versionen',
)
const previews = wherever('preview, in place, live, show me, see it, how it', 'vorschau, an seinem platz, wie es')
const howMany = new RegExp(`(?<![\\p{L}\\d])(?:${numberWords}|few|paar|\\d)(?![\\p{L}\\d])`, 'giu')

function specialIn(asked: string, shown: Shown): Special | undefined {
  if (isTakenBack(asked)) return 'takeBack'
  const isAll = (words: RegExp) => asked.search(words) >= 0 && consistsOf(asked, words, renewed, howMany, fillers)
  if (isAll(variants)) return 'variants'
  return isAll(previews) ? 'preview' : formatWished(asked, shown)
}

const isAsked = ({ message, pictures = [], logo }: Wish) => message.trim() !== '' || pictures.length > 0 || !!logo

const checking: Step = { waitMs: 600, do: 'work', label: 'Checking your latest edits' }
const preparing: Step = { waitMs: 600, do: 'work', label: 'Preparing variations' }
const previewing: Step = { waitMs: 600, do: 'work', label: 'Previewing your design' }

/** The steps in which a design is changed as the message wants it. */
export function carryOut(wish: Wish, shown: Shown): Script {
  const { edits } = readRequest(wish.message, shown)
  const builds = edits.some(isChange) || !!wish.pictures?.length || wish.logo !== undefined
  const draws = edits.some(({ redraws }) => redraws !== undefined)
  return {
    builds,
    script: script(
      builds ? checking : [],
      draws ? { waitMs: 600, do: 'work', label: 'Generating an image' } : [],
      builds ? { waitMs: 900, do: 'work', label: 'Creating your design' } : [],
      { waitMs: 900, do: 'carryOut', ...wish },
    ),
  }
}

/** A message instead of an approval: the agent changes what is under review and asks again. The rest of its work follows later. */
export function reviewChange(
  { tab: { review }, shown, text, pictures, logo }: Situation,
  rest: readonly Step[],
): Script {
  if (!shown || !review) return { script: rest }
  const again: Step = { waitMs: 300, do: 'review', kind: review.kind }
  if (review.kind === 'first_page') {
    const { script: changes } = carryOut({ message: text, pictures, logo }, shown)
    return { builds: true, script: [...changes, again, ...rest] }
  }
  const { edits, other, language } = readRequest(text, shown)
  const named = pictureNamed(plainly(briefText(text)), shown)
  // Who only says what is wrong with a picture gets another one.
  const isComplaint = named !== undefined && edits.length + pictures.length === 0 && !logo && other.length > 0
  const { say } = speechIn(language)
  const message = isComplaint ? say(`Another picture ${named + 1}`, `Anderes Bild ${named + 1}`) : text
  const picture = isComplaint ? named : edits.find((edit) => edit.picture !== undefined)?.picture
  return {
    builds: true,
    script: script(
      { waitMs: 400, do: 'work', label: 'Generating an image' },
      picture === undefined ? [] : { waitMs: 0, do: 'regenerate', picture },
      { waitMs: 1800, do: 'carryOut', message, pictures, logo },
      again,
      rest,
    ),
  }
}

/** The build happens in a tab of its own, where the person is taken or which shows that there is news. */
const inNewTab = (format: Format, wish: Wish, isShown: boolean): Script => ({
  builds: true,
  script: script(
    { waitMs: 600, do: 'work', label: 'Opening the editor' },
    { waitMs: 600, do: 'openTab', format, isShown },
    isAsked(wish) ? { waitMs: 600, do: 'carryOut', ...wish } : [],
    makePages(0, format.pages.length),
    deliver(),
  ),
})
