import { capitalized } from 'basics/words'
import { setupFacts } from 'configurations'
import { languageOf } from '../brief/languageOf'
import { type Entry, isPlaced, type Ledger, shown } from '../brief/ledger'
import { anything, greetingCards, hasKind, titledKinds } from '../brief/vocabulary'
import { consistsOf } from '../brief/wholly'
import type { Language, PlanTexts, Translated } from '../DesignPlan'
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
  const greeting = greetingIn(ledger, language)
  // Nobody writes on a card what it is for.
  const subject = setup === 'two-sides' ? undefined : subjectIn(ledger)
  const [first] = ledger.filter(({ fate }) => fate === 'headline' || fate === 'row')
  const read = ledger.find(({ fate }) => fate === 'headline') ?? (subject ? undefined : first)
  const lost = ledger.find((entry) => isPlaced(entry) && entry.text.search(lostAndFound) >= 0)
  // A film tells everything in its order.
  const lead = isFilm ? first : (lost ?? read)
  const others = ledger.flatMap((entry): Ledger => {
    // "Voucher for my salon: Voucher, 50 €" says it once.
    if (entry === lead || (isPlaced(entry) && entry.text === lead?.text && entry.side === lead.side)) return []
    return entry.fate === 'headline' ? [{ ...entry, fate: 'row' }] : [entry]
  })
  // A card that greets says below for whom it is.
  const below = greeting && lead ? [shown(lead)] : []
  const headline = greeting ?? (lead ? shown(lead) : subject)
  return {
    language,
    headline: headline ?? untitled(language, jobId),
    ...(!headline && { isUntitled: true }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
    groups: [
      ...(below.length > 0 ? [{ page: 0, rows: below }] : []),
      ...spread(groupsIn(others), language, setup, pages),
    ],
  }
}

/** A film shows what it is about: "A film for our bakery. First: Up since 3, then: So your bread isn't late" has two texts. */
function withoutSubject(brief: string, ledger: Ledger): Ledger {
  const asked = ledger.find((entry) => !isPlaced(entry) && hasKind(entry.text))
  const isSubject = ({ fate, from }: Entry) =>
    fate === 'row' && asked !== undefined && from > asked.from && !/[.!?:\n]/.test(brief.slice(asked.from, from))
  const others = ledger.filter((entry) => !isSubject(entry))
  return others.filter(isPlaced).length > 1 ? others : ledger
}

/** What everybody has to see first, though people like to begin with the name of who is missed. */
const lostAndFound =
  /^(?:(?:lost|missing|found|stolen)(?:$|:| \p{L}+$)|(?:\p{L}+ ){0,4}(?:missing|stolen|lost|vermisst|entlaufen|entflogen|zugelaufen|gestohlen)[!.]*$)/iu

/** What a list is headed by, and a page that says nothing else: "A price poster for my ice cream van", "Menu". */
function subjectIn(ledger: Ledger): string | undefined {
  const told = ledger.find((entry) => !isPlaced(entry) && hasKind(entry.text))?.text ?? ''
  const [, subject = told.match(titledKinds)?.[0]] = forWhat.exec(told) ?? []
  return subject && !consistsOf(subject, anything) ? capitalized(subject) : undefined
}

const forWhat =
  /(?<!\p{L})(?:for|fürs?) (?:(?:the|an?|my|our|das|den|die|eine?n?|(?:mein|unser)(?:en?)?) )?([^.,:;!?\n]{3,40}?)(?: (?:on|at|in|from|please|am|um|ab|im|vom|bitte))?$/imu

const greetings: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [/birthday|geburtstag/i, { en: 'Happy birthday', de: 'Alles Gute' }],
  [/thank|danke/i, { en: 'Thank you', de: 'Danke' }],
  [/christmas|weihnacht/i, { en: 'Merry Christmas', de: 'Frohe Weihnachten' }],
  [/new year|neujahr/i, { en: 'Happy new year', de: 'Frohes neues Jahr' }],
  [/get well|genesung/i, { en: 'Get well soon', de: 'Gute Besserung' }],
]

/** One or several people, and no more. */
const names = /^(?:(?:\p{Lu}[\p{L}.’'-]*|and|und|&|\+)(?: |$)){1,6}$/u

/** For a card that only says whom it's for, or from whom: "A birthday card for Tom". */
function greetingIn(ledger: Ledger, language: Language): string | undefined {
  const lead = ledger.find(({ fate }) => fate === 'headline')
  const card = ledger.find((entry) => !isPlaced(entry) && entry.text.search(greetingCards) >= 0)
  const [words, said] = greetings.find(([each]) => each.test(card?.text ?? '')) ?? []
  const isSaid = ledger.some((entry) => isPlaced(entry) && words?.test(entry.text))
  return !isSaid && (!lead || names.test(lead.text)) ? said?.[language] : undefined
}
