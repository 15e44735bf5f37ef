import { besideIn } from '../brief/besideIn'
import { briefText } from '../brief/briefText'
import { countedPoints } from '../brief/countedPoints'
import { shownFact } from '../brief/factsIn'
import { isForeign } from '../brief/languageOf'
import { listIn, topicsIn } from '../brief/listIn'
import { isOffer } from '../brief/offersIn'
import { capitalised } from '../brief/phrases'
import { type Brief, readBrief } from '../brief/readBrief'
import { headingIn, lostIn, quotedIn, requestIn, shoutIn } from '../brief/saidIn'
import { anyPlace, subjectIn, subjectOfOccasion } from '../brief/subjectIn'
import type { PlanTexts } from '../DesignPlan'
import { copy, occasionOf, pointsOf } from './copy'
import { factPoints } from './furtherPoints'
import { greetingIn } from './greetingIn'

/** What a message says for the page itself: its headline, the facts that it names, and what its further pages are to tell. */
export function textsFrom(message: string, seed: number, jobId = '', pages = 1): PlanTexts {
  const texts = textsOf(briefText(message).replace(titles, '$1․ '), seed, jobId, pages)
  return JSON.parse(JSON.stringify(texts).replaceAll('․', '.'))
}

/** "Dr. Klein": no sentence ends there, so the stop is another sign while the brief is read. */
const titles = /(?<!\p{L})(Dr|Prof|Mrs?|Ms)\. (?=\p{Lu})/gu

function textsOf(message: string, seed: number, jobId: string, pages: number): PlanTexts {
  const said = saidFor(readBrief(message), jobId)
  const { text, language, occasion, facts, topics, request } = said
  const rows = said.listed?.rows ?? []
  const told = [topics, countedPoints(text)].find(({ length }) => length > 0) ?? factPoints(language, facts)
  return {
    language,
    occasion,
    kicker: kickerOf(said, seed),
    headline: headlineOf(said),
    detail: detailOf(said, seed),
    facts: [
      ...facts.filter(({ kind }) => !rows.some(isOffer) || kind !== 'price').map(shownFact),
      ...rows,
      ...(request ? [request] : []),
      // With no pages of their own they stand on the first.
      ...(pages === 1 ? topics.map(({ title }) => title).filter((title) => title !== said.name) : []),
    ],
    points: pointsOf(language, occasion, pages - 1, told),
    action: copy[language].occasions[occasion].action,
  }
}

type Said = ReturnType<typeof saidFor>

/** What a brief has for the places of a page, whichever of it they then take. */
function saidFor(brief: Brief, jobId: string) {
  const { text, rest, listed, language } = brief
  const occasion = listed?.occasion ?? (brief.isAboutHours ? 'hours' : occasionOf(text, brief.invites, jobId))
  const isTalk = jobId === 'presentation'
  const topics = listed ? [] : topicsIn(text, isTalk).map((topic) => (isTalk ? toldInTalk(topic, language) : topic))
  const subject =
    subjectOfOccasion(occasion, rest) ??
    (listed ? undefined : greetingIn(rest, jobId, language)) ??
    subjectIn(rest, isTalk ? listIn(rest) : topics)
  const [title, line] = quotedIn(text)
  const shout = capitalised(shoutIn(text) ?? (occasion === 'search' ? lostIn(text) : undefined) ?? '')
  // What a menu is for goes without saying.
  const about = occasion === 'menu' && anyPlace.test(subject?.name ?? '') ? undefined : subject?.name
  return {
    ...brief,
    jobId,
    occasion,
    topics,
    name: title ?? about ?? (listed ? headingIn(text) : undefined),
    shout,
    line,
    subjectLine: subject?.line,
    beside: besideIn(rest.trimEnd(), `${subject?.name ?? title ?? ''} ${shout}`),
    // "Please use the stairs" is what a notice is there for.
    request: occasion === 'notice' ? (subject?.line?.replace(/\.$/, '') ?? requestIn(text, subject?.name)) : undefined,
    // The agent's own phrases would stand there in another language.
    isForeign: isForeign(text),
    // Nobody wears what only fills a page.
    isWorn: jobId === 't-shirt',
  }
}

type Point = PlanTexts['points'][number]

const toldInTalk = ({ title, text }: Point, language: PlanTexts['language']): Point => ({
  title,
  text: text || copy[language].talkLines[title.toLowerCase()] || '',
})

function kickerOf({ language, occasion, name, shout, isWorn, isForeign }: Said, seed: number): string {
  if (name && shout && !shout.includes(name)) return shout
  const { kickers } = copy[language].occasions[occasion]
  return isWorn || isForeign ? '' : kickers[seed % kickers.length]
}

function headlineOf({ language, jobId, occasion, name, shout, isAboutHours }: Said): string {
  const { untitled, untitledJobs, menu, hours } = copy[language]
  if (name !== undefined) return name
  return shout || (untitledJobs[jobId] ?? (occasion === 'menu' ? menu : isAboutHours ? hours : untitled))
}

function detailOf(said: Said, seed: number): string {
  if (said.line !== undefined) return said.line
  if (said.sentence) return `${capitalised(said.sentence)}.`
  const added = (said.request ? undefined : said.subjectLine) ?? (said.topics.length === 0 ? said.beside : undefined)
  if (added !== undefined) return added
  if (said.isForeign) return ''
  const { details } = copy[said.language].occasions[said.occasion]
  return said.isWorn && said.name ? said.name : details[seed % details.length]
}
