import { besideIn, saidWhole } from './besideIn'
import { briefText } from './briefText'
import { copy, occasionOf, pointsOf } from './copy'
import { countedPoints } from './countedPoints'
import type { Language, PlanTexts, Translated } from './DesignPlan'
import { type Fact, factsIn, isOpening, shownFact, withoutFacts } from './factsIn'
import { isFormat } from './formatsTogether'
import { isForeign, languageOf } from './languageOf'
import { topicsIn } from './listIn'
import { isOffer, withoutOffers } from './offersIn'
import { capitalised } from './phrases'
import { rowsIn } from './rowsIn'
import { askedFor, type Subject, subjectIn, subjectOfOccasion } from './subjectIn'

/** What a message says for the page itself: its headline, the facts that it names, and what its further pages are to tell. */
export function textsFrom(message: string, seed: number, jobId = '', pages = 1): PlanTexts {
  const texts = textsOf(briefText(message).replace(titles, '$1․ '), seed, jobId, pages)
  return JSON.parse(JSON.stringify(texts).replaceAll('․', '.'))
}

/** "Dr. Klein": no sentence ends there, so the stop is another sign while the brief is read. */
const titles = /(?<!\p{L})(Dr|Prof|Mrs?|Ms)\. (?=\p{Lu})/gu

function textsOf(message: string, seed: number, jobId: string, pages: number): PlanTexts {
  const whole = message.replace(asides, '').replace(greeting, '').replace(thanks, '')
  const sentence = saidWhole.exec(whole)?.[0]
  const brief = sentence ? whole.replace(sentence, '') : whole
  const listed = rowsIn(brief)
  const rows = listed?.rows ?? []
  const others = withoutOffers(brief, rows)
  const facts = factsIn(others.replace(quotation, (said) => '█'.repeat(said.length)))
  const rest = withoutFacts(others, facts)
  const language = languageOf(rest, languageOf(whole))
  const own = copy[language]
  const isAboutHours = facts.filter(({ text }) => isOpening(text)).length > 1
  const occasion = listed?.occasion ?? (isAboutHours ? 'hours' : occasionOf(brief, facts.some(invites(others)), jobId))
  const { kickers, details, action } = own.occasions[occasion]
  const [headline, line] = quotedIn(brief)
  const isTalk = jobId === 'presentation'
  const list = (listed ? [] : topicsIn(brief, isTalk)).map(({ title, text }) => ({
    title,
    text: text || (isTalk && own.talkLines[title.toLowerCase()]) || '',
  }))
  const subject =
    subjectOfOccasion(occasion, rest) ??
    (listed ? undefined : greetingIn(rest, jobId, language)) ??
    subjectIn(rest, isTalk ? [] : list)
  const shout = capitalised(shoutIn(brief) ?? (occasion === 'search' ? lostIn(brief) : undefined) ?? '')
  const beside = besideIn(rest, `${subject?.name ?? headline ?? ''} ${shout}`)
  const told = [list, countedPoints(brief)].find(({ length }) => length > 0) ?? factPoints(language, facts)
  // What a menu is for goes without saying.
  const said = occasion === 'menu' && anyPlace.test(subject?.name ?? '') ? undefined : subject?.name
  const named = headline ?? said ?? (listed ? headingIn(brief) : undefined)
  // Nobody wears what only fills a page.
  const isWorn = jobId === 't-shirt'
  // The agent's own phrases would stand there in another language.
  const isSilent = isForeign(brief)
  // "Please use the stairs" is what a notice is there for.
  const request = occasion === 'notice' ? (subject?.line?.replace(/\.$/, '') ?? requestIn(brief)) : undefined
  return {
    language,
    occasion,
    kicker: (named && !shout.includes(named) && shout) || (isWorn || isSilent ? '' : kickers[seed % kickers.length]),
    headline:
      named ??
      (shout || undefined) ??
      own.untitledJobs[jobId] ??
      (occasion === 'menu' ? own.menu : isAboutHours ? own.hours : undefined) ??
      own.untitled,
    detail:
      line ??
      (sentence && `${capitalised(sentence)}.`) ??
      (request ? undefined : subject?.line) ??
      (list.length === 0 ? beside : undefined) ??
      (isSilent ? '' : isWorn && named ? named : details[seed % details.length]),
    facts: [
      ...facts.filter(({ kind }) => !rows.some(isOffer) || kind !== 'price').map(shownFact),
      ...rows,
      ...(request ? [request] : []),
      // With no pages of their own they stand on the first.
      ...(pages === 1 ? list.map(({ title }) => title) : []),
    ],
    points: pointsOf(language, occasion, pages - 1, told),
    action,
  }
}

/** Whether a day or an hour has people come, rather than saying when somebody is there. */
const invites =
  (text: string) =>
  ({ kind, text: said, from }: Fact): boolean =>
    (kind === 'date' || kind === 'time') && !isOpening(said) && !/(?<!\p{L})open $/iu.test(text.slice(0, from))

const anyPlace = /^(?:caf[eé]|restaurant|bar|pub|bistro|bakery|canteen|imbiss|kantine|food truck|stand)$/iu

const requestIn = (brief: string): string | undefined => {
  const [, said] = /[,.!:] ?((?:please|bitte) [^.,;!?\n]{4,60})/iu.exec(brief) ?? []
  return said && capitalised(said)
}

/** "Timetable: …" */
const headingIn = (brief: string): string | undefined => {
  const [, said] = /^([^:,.\n]{3,40}): /u.exec(brief) ?? []
  return said && !isFormat(said) && !askedFor.test(said) ? capitalised(said) : undefined
}

/** "Lost cat": stands above its name. */
const lostIn = (brief: string): string | undefined =>
  /(?<!\p{L})(?:lost|missing) (?:(?:my|our|the) )?\p{L}+|\p{L}+ (?:vermisst|entlaufen|entflogen)(?!\p{L})/iu
    .exec(brief)?.[0]
    .replace(/ (?:my|our|the) /i, ' ')

/** What stands in quotation marks is to be on the page as it is. */
const quotation = /[“"„«]([^”"“»]{1,300})[”"“»]/g
const quotedIn = (message: string): readonly string[] =>
  [...message.matchAll(quotation)].flatMap(([, said = '']) => said.trim() || [])

/** "We’re hiring!": what the person exclaims is to be read, too. */
const shoutIn = (brief: string): string | undefined =>
  /(?:^|[.!?\n] ?)(?!(?:please|thanks?|thank you|hi|hello|hey|help|bitte|danke|hallo)(?!\p{L}))(\p{Lu}[^.,:;!?\n“"„]{3,36})!/iu.exec(
    brief,
  )?.[1]

/** Said to the agent, not to whoever reads the page. */
const greeting =
  /^(?:hi|hello|hey|hallo|moin|guten (?:tag|morgen)|good morning)(?: (?:there|all|team|everyone|zusammen|brisel))?[!,.] ?/iu
const thanks =
  /(?<=[.!?\n] ?)(?:(?:many |vielen |lieben )?(?:thanks|thank you|thx|cheers|danke|dank))(?: (?:a lot|so much|very much|in advance|im voraus|schon mal))?[ .!]*$/iu

/** What the agent is asked to do on the way stands on no page. */
const asides = /(?<=^|[.!?…]\s)(?:ask|help|tell|show|frage?|hilf|zeige?)\s(?:me|mir|mich)\b[^.!?…]*[.!?…]?/giu

export const greetings: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [/birthday|geburtstag/i, { en: 'Happy birthday', de: 'Alles Gute' }],
  [/thank|danke/i, { en: 'Thank you', de: 'Danke' }],
  [/christmas|weihnacht/i, { en: 'Merry Christmas', de: 'Frohe Weihnachten' }],
  [/new year|neujahr|neues jahr/i, { en: 'Happy new year', de: 'Frohes neues Jahr' }],
  [/wedding|hochzeit|congrat|glückw/i, { en: 'Congratulations', de: 'Herzlichen Glückwunsch' }],
  [/get well|gute besserung/i, { en: 'Get well soon', de: 'Gute Besserung' }],
]

/** A card says what such cards say. */
function greetingIn(brief: string, jobId: string, language: Language): Subject | undefined {
  if (!['card-portrait', 'postcard-landscape'].includes(jobId)) return undefined
  if (/save the date|invit|einladung|(?:our|unsere) (?:wedding|hochzeit)/i.test(brief)) return undefined
  const greeting = greetings.find(([words]) => words.test(brief))
  // German things have capitals, too: "für die Hebamme".
  const [, who] =
    /(?<!\p{L})(?:for (?:\p{Ll}+ ){0,3}|für )(\p{Lu}\p{L}+(?: \p{Lu}\p{L}+)?)(?= ?(?:[.,!;\n]|$)| who| turn)/u.exec(
      brief,
    ) ?? []
  const line = who && (language === 'de' ? `Für ${who}` : `For ${who}`)
  return greeting && { name: greeting[1][language], line }
}

/** What the pages after the first say when there are more or fewer of them: what they said already, else what is known. */
export function furtherPoints(
  { language, occasion = 'thing', facts, points }: PlanTexts,
  before: number,
  after: number,
): PlanTexts['points'] {
  const named = facts.flatMap((fact) => factsIn(fact.replaceAll('\u00a0', ' ')))
  return pointsOf(language, occasion, after - 1, before > 1 ? points.slice(0, before - 1) : factPoints(language, named))
}

/** An event's facts each have a page, if there are pages. */
function factPoints(language: Language, facts: readonly Fact[]): PlanTexts['points'] {
  const { when, where, price, saving, contact } = copy[language]
  const said = (...kinds: Fact['kind'][]) =>
    facts
      .filter(({ kind }) => kinds.includes(kind))
      .map(shownFact)
      .join('\u00a0· ')
  return [
    { title: said('date', 'time'), text: when },
    { title: said('place', 'address'), text: where },
    { title: said('price'), text: said('price').includes('%') ? saving : price },
    { title: said('email', 'website', 'phone'), text: contact },
  ].filter(({ title }) => title)
}
