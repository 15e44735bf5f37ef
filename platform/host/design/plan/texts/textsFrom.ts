import { capitalized } from 'basics/words'
import { setupFacts } from 'configurations'
import { languageOf } from '../brief/languageOf'
import { type Entry, isPlaced, type Ledger, shown } from '../brief/ledger'
import { hasKind, titledKinds } from '../brief/vocabulary'
import { isWhen } from '../brief/wholly'
import type { PlanTexts } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'
import { untitled } from './copy'
import { groupsIn, spread } from './groups'

/** What a design says: the person's words, and words of the agent's own only where they gave none. */
export function textsFrom(
  brief: string,
  given: Ledger,
  { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>,
  pages: number,
): PlanTexts {
  const language = languageOf(brief)
  const isFilm = setupFacts[setup].kind === 'film'
  const ledger = isFilm ? withoutSubject(brief, given) : given
  // The back of a card isn't what it begins with.
  const front = ledger.filter(({ side }) => setup !== 'two-sides' || side !== 1)
  const read = front.find(({ fate }) => fate === 'headline')
  // Nobody writes on a card what it is.
  const title = read || setup === 'two-sides' ? undefined : titleIn(ledger)
  const lost = ledger.find((entry) => isPlaced(entry) && entry.text.search(lostAndFound) >= 0)
  const first = front.find(isPlaced)
  // A film tells everything in its order.
  const lead = (isFilm ? first : (lost ?? read)) ?? (title ? undefined : first)
  const others = ledger.map((entry): Entry => {
    if (entry === lead) return { ...entry, fate: 'headline' }
    return entry.fate === 'headline' ? { ...entry, fate: 'row' } : entry
  })
  const headline = lead ? shown(lead) : title
  return {
    language,
    headline: headline ?? untitled(language, jobId),
    ...(!headline && { isUntitled: true }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
    groups: spread(groupsIn(others, setup, pages), language, setup, pages),
  }
}

/** A film shows what it is about: "A film for our bakery. First: Up since 3, then: So your bread isn't late" has two texts. */
function withoutSubject(brief: string, ledger: Ledger): Ledger {
  const asked = ledger.find((entry) => !isPlaced(entry) && hasKind(entry.text))
  // "I make films for museums and need a trailer"
  const isSubject = (entry: Entry) =>
    asked && (entry.from > asked.from ? entry.fate === 'row' : isPlaced(entry) && hasKind(entry.text))
  const subject = ledger.find(isSubject)
  const isTold =
    !asked ||
    !subject ||
    isWhen(subject.text) ||
    /[.!?:\n]/.test(brief.slice(Math.min(asked.from, subject.from), Math.max(asked.from, subject.from)))
  return isTold || ledger.filter(isPlaced).length < 3 ? ledger : ledger.filter((entry) => entry !== subject)
}

/** What everybody has to see first, though people like to begin with the name of who is missed. */
const lostAndFound =
  /^(?:(?:lost|missing|found|stolen)(?::|(?: \p{L}+)?[!.]*$)|(?:\p{L}+ ){0,4}(?:missing|stolen|lost|vermisst|entlaufen|entflogen|zugelaufen|gestohlen)[!.]*$)/iu

/** What heads a list that has no other headline: "Menu". */
function titleIn(ledger: Ledger): string | undefined {
  const told = ledger.find((entry) => !isPlaced(entry) && hasKind(entry.text))?.text ?? ''
  const [title] = told.match(titledKinds) ?? []
  return title && capitalized(title)
}
