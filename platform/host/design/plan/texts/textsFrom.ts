import { setupFacts } from 'configurations'
import { languageOf } from '../brief/languageOf'
import { type Entry, isPlaced, isPriced, type Ledger, shown } from '../brief/ledger'
import { hasKind } from '../brief/vocabulary'
import type { PlanTexts } from '../DesignPlan'
import { type BriefRule, businessCardRule } from '../format/briefRules'
import { untitled } from './copy'
import { groupsIn, spread } from './groups'
import { withSubject } from './withSubject'

/** What everybody has to see first, though the reader may like the name of who is missed better. */
const lost =
  /^(?:(?:lost|missing|found|stolen)(?: \p{L}+)?|(?:\p{L}+ ){0,4}(?:lost|missing|stolen|vermisst|entlaufen|gefunden|gestohlen|weg))[!.]*$/iu
/** "Menu for our pizza place. … It's called Da Nino" */
const calledSo = /(?:called|(?<!my |mein )name(?:[’']s| is| ist)|hei(?:ß|ss)t) ["“„«]?$/i

/** Whether it only says for whom a film is, and is none of its texts: "A film for our bakery. First: Up since 3, then: So your bread isn't late" */
function isSubject(brief: string, { text, from, fate }: Entry): boolean {
  const isFor = /(?<!\p{L})(?:for|of|at|in|für|von)(?: \p{L}+)? $/iu.test(brief.slice(0, from).slice(-30))
  return fate === 'row' && (hasKind(text) || (isFor && !text.includes(' ')))
}

/** What a design says: the person's words, and words of the agent's own only where they gave none. */
export function textsFrom(
  brief: string,
  given: Ledger,
  { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>,
  pages: number,
): PlanTexts {
  const language = languageOf(brief)
  const isCard = setup === 'two-sides' && jobId !== businessCardRule.jobId
  const isFilm = setupFacts[setup].kind === 'film'
  const [first, ...later] = given.filter(isPlaced)
  const isAside = isFilm && first && later.length > 1 && isSubject(brief, first)
  const ledger = withSubject(
    isAside ? given.filter((entry) => entry !== first) : given,
    language,
    isCard || setup === 'vertical-stack',
    jobId === 'invitation-portrait',
  )
  // The back of a card isn't what it begins with.
  const front = ledger.filter((entry) => isPlaced(entry) && (setup !== 'two-sides' || entry.side !== 1))
  const isHouse = ({ from }: Entry) => calledSo.test(brief.slice(Math.max(0, from - 20), from))
  const lead =
    // A film tells everything in its order.
    (isFilm ? front[0] : front.find(({ text }) => lost.test(text))) ??
    (ledger.filter(isPriced).length > 2 ? front.find(isHouse) : undefined) ??
    front.find(({ fate }) => fate === 'headline') ??
    (setup === 'store-listing' ? front[0] : front.find(({ isItem }) => !isItem))
  const others = ledger.map((entry): Entry => {
    if (entry === lead) return { ...entry, fate: 'headline' }
    return entry.fate === 'headline' ? { ...entry, fate: 'row' } : entry
  })
  return {
    language,
    headline: lead ? shown(lead) : untitled(language, jobId),
    ...(!lead && { isUntitled: true }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
    groups: spread(groupsIn(others, setup, pages), language, setup, pages),
  }
}
