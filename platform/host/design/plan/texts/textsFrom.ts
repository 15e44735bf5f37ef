import { capitalized } from 'basics/words'
import { setupFacts } from 'configurations'
import { languageOf } from '../brief/languageOf'
import { type Entry, isPlaced, type Ledger, shown } from '../brief/ledger'
import { isPriced } from '../brief/sectionsIn'
import { hasKind } from '../brief/vocabulary'
import type { PlanTexts } from '../DesignPlan'
import { type BriefRule, businessCardRule } from '../format/briefRules'
import { untitled } from './copy'
import { groupsIn, spread } from './groups'
import { withOccasion } from './withOccasion'

/** What a design says: the person's words, and words of the agent's own only where they gave none. */
export function textsFrom(
  brief: string,
  given: Ledger,
  { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>,
  pages: number,
): PlanTexts {
  const language = languageOf(brief)
  const isFilm = setupFacts[setup].kind === 'film'
  const isPaper = setup === 'two-sides' || setup === 'vertical-stack'
  const ledger = isFilm
    ? withoutSubject(brief, given)
    : isPaper && jobId !== businessCardRule.jobId
      ? withOccasion(given, language, setup === 'two-sides' && jobId !== 'invitation-portrait')
      : given
  // The back of a card isn't what it begins with.
  const front = ledger.filter((entry) => isPlaced(entry) && (setup !== 'two-sides' || entry.side !== 1))
  const house =
    ledger.filter(isPriced).length > 2
      ? front.find(({ from }) => calledSo.test(brief.slice(Math.max(0, from - 20), from)))
      : undefined
  const read = front.find(({ text }) => lost.test(text)) ?? house ?? front.find(({ fate }) => fate === 'headline')
  // A film tells everything in its order.
  const first = front.find(({ isItem }) => !isItem)
  const lead = isFilm ? front[0] : (read ?? (setup === 'store-listing' ? front[0] : first))
  const others = ledger.map((entry): Entry => {
    if (entry === lead) return { ...entry, fate: 'headline' }
    return entry.fate === 'headline' ? { ...entry, fate: 'row' } : entry
  })
  const said = lead && shown(lead)
  // "visitenkarte für jan brüggemann"
  const isName = jobId === businessCardRule.jobId && /^\p{Ll}+(?: \p{Ll}+){1,2}$/u.test(lead?.text ?? '')
  const headline = isName ? said?.split(' ').map(capitalized).join(' ') : said
  return {
    language,
    headline: headline ?? untitled(language, jobId),
    ...(!headline && { isUntitled: true }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
    groups: spread(groupsIn(others, setup, pages), language, setup, pages),
  }
}

/** What everybody has to see first, though the reader may like the name of who is missed better. */
const lost =
  /^(?:(?:lost|missing|found|stolen)(?: \p{L}+)?|(?:\p{L}+ ){0,4}(?:lost|missing|stolen|vermisst|entlaufen|gefunden|gestohlen|weg))[!.]*$/iu

/** "Menu for our pizza place. … It's called Da Nino" */
const calledSo = /(?:called|(?<!my |mein )name(?:[’']s| is| ist)|hei(?:ß|ss)t) ["“„«]?$/i

/** "For our bakery" says in which company a text stands, and isn't one; "for our bakery Kornblume" names it. */
const forIt = /(?<!\p{L})(?:for|of|at|in|für|von)(?: (?:an?|the|our|my|de[rmns]|die|das|unser\p{L}*|mein\p{L}*))? $/iu

/** A film shows what it is about: "A film for our bakery. First: Up since 3, then: So your bread isn't late" has two texts. */
function withoutSubject(brief: string, ledger: Ledger): Ledger {
  const [first, ...others] = ledger.filter(isPlaced)
  if (first?.fate !== 'row' || others.length < 2) return ledger
  const isCompany = !first.text.includes(' ') && forIt.test(brief.slice(0, first.from).slice(-30))
  return isCompany || hasKind(first.text) ? ledger.filter((entry) => entry !== first) : ledger
}
