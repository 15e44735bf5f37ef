import { capitalized } from 'basics/words'
import { type SetupId, setupFacts } from 'configurations'
import { languageOf } from '../brief/languageOf'
import { type Entry, isPlaced, type Ledger, shown, toldIn } from '../brief/ledger'
import { announcements, greetingCards, hasKind, titledKinds } from '../brief/vocabulary'
import type { Language, PlanTexts, Translated } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'
import { untitled } from './copy'
import { groupsIn, isSeries, spread, topicOf } from './groups'

/** What a design says: the person's words, and words of the agent's own only where they gave none. */
export function textsFrom(
  brief: string,
  ledger: Ledger,
  { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>,
  pages: number,
): PlanTexts {
  const language = languageOf(brief)
  const greeting = greetingIn(ledger, language) ?? announcedIn(ledger)
  // Nobody writes on a card what it is for.
  const subject = setup === 'two-sides' ? undefined : subjectIn(ledger)
  const [first] = ledger.filter(({ fate }) => fate === 'headline' || fate === 'row')
  const read = ledger.find(({ fate }) => fate === 'headline') ?? (subject ? undefined : first)
  // A film tells everything in its order.
  const lead = setupFacts[setup].kind === 'film' ? first : read
  const others = ledger.flatMap((entry): Ledger => {
    // "Voucher for my salon: Voucher, 50 €" says it once.
    if (entry === lead || (isPlaced(entry) && entry.text === lead?.text && entry.side === lead.side)) return []
    return entry.fate === 'headline' ? [{ ...entry, fate: 'row' }] : [entry]
  })
  const { heading = '', rows } =
    lead && isSeries(setup) ? topicOf(shown(lead)) : { heading: lead && shown(lead), rows: [] }
  // A card that greets says below for whom it is.
  const below = greeting && heading ? [heading, ...rows] : rows
  const headline = greeting ?? (heading || subject)
  return {
    language,
    headline: headline ?? untitled(language, jobId),
    ...(!headline && { isUntitled: true }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
    groups: [
      ...(below.length > 0 ? [{ page: 0, rows: below }] : []),
      ...spread(groupsIn(others, setup), language, setup, pages),
    ],
  }
}

/** What is to be announced, where it stands among the words for the agent alone. */
function announcedIn(ledger: Ledger): string | undefined {
  const [said] = toldIn(ledger).match(announcements) ?? []
  const isShown = ledger.some((entry) => isPlaced(entry) && entry.text.search(announcements) >= 0)
  return said && !isShown ? capitalized(said) : undefined
}

/** What a list is headed by, and a page that says nothing else: "A price poster for my ice cream van", "Menu". */
function subjectIn(ledger: Ledger): string | undefined {
  const told = ledger.find(({ fate, text }) => fate === 'followed' && hasKind(text))?.text ?? ''
  const [, subject = told.match(titledKinds)?.[0]] = forWhat.exec(told) ?? []
  return subject && capitalized(subject)
}

const forWhat =
  /(?<!\p{L})(?:for|fürs?) (?:(?:the|an?|my|our|das|den|die|eine?n?|(?:mein|unser)(?:en?)?) )?([^.,:;!?\n]{3,40}?)(?: (?:on|at|in|from|am|um|ab|im|vom))?$/imu

const app =
  /(?:for|für|called|heißt|[Aa]pp) ((?!App|Store|iP|Android|Google)\p{Lu}[^\s.,:;!?]*(?: \p{Lu}[^\s.,:;!?]*)*)(?= \p{Ll}|[.,:;!?\n]|$)/u
const topic =
  /(?:about|explaining|über|zum Thema) (?:(?:the|an?|my|our|das|den|die|unsere?n?|meine?n?) )?([^.,:;!?\n]+?)(?: (?:for|für) [^.,:;!?\n]+)?$/iu

/**
 * "Store pictures for Rainy" says whose they are, and all that follows are captions; "slides about volcanoes: what they are, why they
 * erupt" begin with what they are about.
 */
export function ledBySubject(brief: string, ledger: Ledger, setup: SetupId): Ledger {
  const lead = ledger.find(({ fate }) => fate === 'headline')
  const isInList = lead && brief[lead.to] === ',' && !/^["“„«]/.test(lead.text)
  const subject = setup === 'store-listing' ? app : isInList ? topic : undefined
  const asked = ledger.find(({ fate, text }) => fate === 'followed' && subject?.test(text))
  // "A carousel about our | pottery classes" goes on with its headline.
  if (!asked || (lead && lead.from > asked.to && !brief.slice(asked.to, lead.from).trim())) return ledger
  const [, text = ''] = subject?.exec(asked.text) ?? []
  const others = ledger.map((entry): Entry => (entry === lead ? { ...entry, fate: 'row' } : entry))
  return [{ ...asked, fate: 'headline', text }, ...others]
}

const greetings: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [/birthday|geburtstag/i, { en: 'Happy birthday', de: 'Alles Gute' }],
  [/thank|danke/i, { en: 'Thank you', de: 'Danke' }],
  [/christmas|weihnacht/i, { en: 'Merry Christmas', de: 'Frohe Weihnachten' }],
  [/new year|neujahr/i, { en: 'Happy new year', de: 'Frohes neues Jahr' }],
  [/get well|genesung/i, { en: 'Get well soon', de: 'Gute Besserung' }],
]

/** For a card that only says whom it's for: "A birthday card for Tom". */
function greetingIn(ledger: Ledger, language: Language): string | undefined {
  const lead = ledger.findIndex(({ fate }) => fate === 'headline')
  const card = ledger.find(({ text, fate }) => fate === 'followed' && text.search(greetingCards) >= 0)
  const isForIt = ledger[lead - 1] === card && /(?<!\p{L})(?:for|für)(?: \p{L}+)?$/iu.test(card?.text ?? '')
  return card && (lead < 0 || isForIt) ? greetings.find(([words]) => words.test(card.text))?.[1][language] : undefined
}
