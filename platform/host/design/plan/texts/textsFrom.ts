import { capitalized } from 'basics/words'
import { anyOf } from '../brief/briefText'
import { isForeign, languageOf } from '../brief/languageOf'
import { type Ledger, shown, titledKinds } from '../brief/ledger'
import { greetingCards } from '../brief/vocabulary'
import { isWhen } from '../brief/wholly'
import type { Language, PlanTexts, TextGroup, Translated } from '../DesignPlan'
import type { BriefRule } from '../format/briefRules'
import { copy, untitled } from './copy'
import { type Gathered, groupsIn, spread } from './groups'

/** What a design says: the person's words, and words of the agent's own only where they gave none. */
export function textsFrom(
  brief: string,
  ledger: Ledger,
  { setup, jobId }: Pick<BriefRule, 'setup' | 'jobId'>,
  pages: number,
): PlanTexts {
  const language = languageOf(brief)
  const lead = ledger.find(({ fate }) => fate.is === 'placed' && fate.as === 'headline')
  const given = groupsIn(ledger)
  const isGiven = lead?.isQuote || lead?.side === 0
  const greeting = isGiven ? undefined : greetingIn(ledger, language)
  if (greeting) {
    const forWhom =
      lead &&
      (/(?:for|für) $/i.test(brief.slice(0, lead.from)) ? { text: brief.slice(lead.from - 4, lead.to).trim() } : lead)
    const groups: readonly Gathered[] = forWhom ? [{ rows: [shown(forWhom)] }, ...given] : given
    return { language, headline: greeting, groups: spread(groups, setup, pages) }
  }
  // A list is headed by what it is, when the person gave it no other name.
  const kind = given.length > 0 && titledKinds.exec(brief)?.[0]
  const headline = lead ? shown(lead) : kind ? capitalized(kind) : untitled(language, jobId)
  // Nobody wants English beside their French.
  const own = isForeign(brief) ? [] : fillers(brief, language, setup, pages)
  const spreadOut = spread(
    given.map((group) => withoutEcho(group, headline)),
    setup,
    pages,
  )
  const said = new Set(spreadOut.map(({ page }) => page))
  return {
    language,
    headline,
    ...(!lead && !kind && { isUntitled: true }),
    // A slide without a word would be a riddle; other pages may show a picture alone.
    groups: [
      ...spreadOut,
      ...own.filter(({ page }) =>
        given.length === 0
          ? headline.split(' ').length < 6 || page > 0
          : setup === 'slide-deck' && page > 0 && !said.has(page),
      ),
    ],
  }
}

/** "Poster for our plant sale. Plant sale, Saturday 10–4": once is enough. */
function withoutEcho(group: Gathered, headline: string): Gathered {
  const rows = group.rows.flatMap((row) => {
    const isEcho = row.toLowerCase().startsWith(`${headline.toLowerCase()}, `)
    return row.toLowerCase() === headline.toLowerCase()
      ? []
      : isEcho
        ? capitalized(row.slice(headline.length + 2))
        : row
  })
  return { ...group, rows }
}

const inviting = anyOf(
  'part(?:y|ies)|nights?|evenings?|festivals?|fairs?|markets?|concerts?|gigs?|openings?|exhibitions?|workshops?|class(?:es)?|courses?|runs?|tours?|shows?|talks?|dinners?|invit\\p{L}*|\\p{L}*(?:fest|feier|markt|konzert|abend|eröffnung|ausstellung|kurs|lauf|führung|vortrag|einladung)',
)

/** What stands there until the person says more. */
export function fillers(
  brief: string,
  language: Language,
  setup: BriefRule['setup'],
  pages: number,
): readonly TextGroup[] {
  const { inviting: welcome, showing, talk, series } = copy[language]
  const isSeries = pages > 1 && ['slide-deck', 'filmstrip', 'horizontal-stack', 'video-scenes'].includes(setup)
  const headings = setup === 'slide-deck' ? talk : series
  const isEvent = inviting.test(brief) || isWhen(brief)
  return [
    { page: 0, rows: [isEvent ? welcome : showing], isFiller: true },
    ...(isSeries ? headings.slice(0, pages - 1) : []).map((heading, index) => ({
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

function greetingIn(ledger: Ledger, language: Language): string | undefined {
  const card = ledger.find(({ text, fate }) => fate.is === 'followed' && text.search(greetingCards) >= 0)
  return card && greetings.find(([words]) => words.test(card.text))?.[1][language]
}
