import { capitalized } from 'basics/words'
import { anyOf } from '../brief/briefText'
import { isForeign, languageOf } from '../brief/languageOf'
import { type Ledger, shown } from '../brief/ledger'
import { greetingCards, titledKinds } from '../brief/vocabulary'
import { isWhen } from '../brief/wholly'
import type { Language, PlanTexts, TextGroup, Translated } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'
import { copy, untitled } from './copy'
import { groupsIn, spread } from './groups'

/** What a design says: the person's words, and words of the agent's own only where they gave none. */
export function textsFrom(
  brief: string,
  ledger: Ledger,
  { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>,
  pages: number,
): PlanTexts {
  const language = languageOf(brief)
  const lead = ledger.find(({ fate }) => fate === 'headline')
  const given = groupsIn(ledger)
  const greeting = greetingIn(ledger, language)
  if (greeting) {
    const forWhom = lead ? [{ rows: [shown(lead)] }] : []
    return { language, headline: greeting, groups: spread([...forWhom, ...given], setup, pages) }
  }
  // A list is headed by whom it is for or by what it is, when the person gave it no other name.
  const told = ledger.flatMap(({ fate, text }) => (fate === 'followed' ? [text] : [])).join('\n')
  const kind = given.length > 0 && (subject.exec(told)?.[1] ?? new RegExp(titledKinds.source, 'iu').exec(told)?.[0])
  const headline = lead ? shown(lead) : kind ? capitalized(kind) : untitled(language, jobId)
  const spreadOut = spread(given, setup, pages)
  const said = new Set(spreadOut.map(({ page }) => page))
  // Nobody wants English beside their French.
  const isUntitled = !lead && !kind
  const own =
    isForeign(brief) || setup === 'product-mockup' ? [] : fillers({ brief, language, isUntitled }, setup, pages)
  return {
    language,
    headline,
    ...(isUntitled && { isUntitled }),
    ...(setup === 'product-mockup' && lead?.side === 1 && { isOnBack: true }),
    // A slide without a word would be a riddle; other pages may show a picture alone.
    groups: [
      ...spreadOut,
      ...own.filter(({ page }) => given.length === 0 || (setup === 'slide-deck' && page > 0 && !said.has(page))),
    ],
  }
}

/** "A price poster for my ice cream van" */
const subject =
  /(?<!\p{L})(?:for|fürs?) (?:(?:the|an?|my|our|das|den|die|eine?n?|(?:mein|unser)(?:en?)?) )?([^.,:;!?\n]{3,40})$/imu

const inviting = anyOf(
  'part(?:y|ies)|nights?|evenings?|festivals?|fairs?|markets?|concerts?|gigs?|openings?|exhibitions?|workshops?|class(?:es)?|courses?|runs?|tours?|shows?|talks?|dinners?|invit\\p{L}*|\\p{L}*(?:fest|feier|markt|konzert|abend|eröffnung|ausstellung|kurs|lauf|führung|vortrag|einladung)',
)

interface Unsaid {
  readonly brief: string
  readonly language: Language
  /** Who gave a headline wants nothing else beside it. */
  readonly isUntitled?: boolean
}

/** What stands there until the person says more. */
export function fillers(
  { brief, language, isUntitled }: Unsaid,
  setup: BriefRule['setup'],
  pages: number,
): readonly TextGroup[] {
  const { inviting: welcome, showing, series } = copy[language]
  const isSeries = pages > 1 && ['slide-deck', 'filmstrip', 'horizontal-stack', 'video-scenes'].includes(setup)
  const isEvent = inviting.test(brief) || isWhen(brief)
  return [
    ...(isUntitled ? [{ page: 0, rows: [isEvent ? welcome : showing], isFiller: true }] : []),
    ...(isSeries ? series.slice(0, pages - 1) : []).map((heading, index) => ({
      page: index + 1,
      heading,
      rows: [],
      isFiller: true,
    })),
  ]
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
