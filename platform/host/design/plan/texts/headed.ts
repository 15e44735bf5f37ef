import { setupFacts } from 'configurations'
import { languageOf } from '../brief/languageOf'
import { type Entry, isPlaced, type Ledger, shown } from '../brief/ledger'
import { hasKind } from '../brief/vocabulary'
import type { PlanTexts } from '../DesignPlan'
import { type BriefRule, businessCardRule } from '../format/briefRules'
import { birthdayIn, isOfFamily } from './birthdayIn'
import { untitled } from './copy'
import { leadOf, parted } from './leadOf'
import { withSubject } from './withSubject'

/** Whether it only says for whom a film is, and is none of its texts: "A film for our bakery. First: Up since 3, then: So your bread isn't late" */
function isSubject(brief: string, { text, from, fate }: Entry): boolean {
  const isFor = /(?<!\p{L})(?:for|of|at|in|für|von)(?: \p{L}+)? $/iu.test(brief.slice(0, from).slice(-30))
  return fate === 'row' && (hasKind(text) || (isFor && !text.includes(' ')))
}

interface Headed {
  readonly title: Omit<PlanTexts, 'groups'>
  /** All phrases, of which one at most has become the headline. */
  readonly ledger: Ledger
}

/** What stands at the top of a design: the person's words, and the agent's own only where they gave none. */
export function headed(brief: string, given: Ledger, { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>): Headed {
  const language = languageOf(brief)
  const isCard = setup === 'two-sides' && jobId !== businessCardRule.jobId
  const isFilm = setupFacts[setup].kind === 'film'
  const [first, ...later] = given.filter(isPlaced)
  const isAside = isFilm && first && later.length > 1 && isSubject(brief, first)
  const ledger = withSubject(
    brief,
    isAside ? given.filter((entry) => entry !== first) : given,
    language,
    isCard || setup === 'vertical-stack',
    jobId === 'invitation-portrait',
  )
  // The back of a card isn't what it begins with.
  const front = ledger.filter((entry) => isPlaced(entry) && (setup !== 'two-sides' || entry.side !== 1))
  // A film tells everything in its order.
  const isTold = isFilm || (setup === 'store-listing' && !front.some(({ fate }) => fate === 'headline'))
  const found = isTold ? front[0] : leadOf(brief, front, language)
  const lead = typeof found === 'object' ? found : undefined
  const [head, rest] = lead ? parted(brief, lead) : [found as string | undefined]
  const { nth } = birthdayIn(brief, language)
  const isBirthday = nth !== undefined && head?.includes(nth)
  const others = ledger.flatMap((entry): readonly Entry[] => {
    if (entry === lead)
      return [{ ...entry, fate: 'headline' }, ...(rest ? [{ ...entry, text: rest, fate: 'row' } as const] : [])]
    // The title says it as well.
    const isSame = entry.text === head || (entry.text.split(' ').length < 6 && isOfFamily(entry.text))
    if (isBirthday && isPlaced(entry) && isSame) return []
    return [entry.fate === 'headline' ? { ...entry, fate: 'row' } : entry]
  })
  const title = {
    language,
    headline: head ? shown({ text: head }) : untitled(language, jobId),
    ...(!head && { isUntitled: true }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
  }
  return { title, ledger: others }
}
