import { copy } from './copy'
import type { PlanTexts } from './DesignPlan'

/** What a message says for the page itself: its headline, and the date, time, place and price that it names. */
export function textsFrom(message: string, seed: number, jobId?: string): PlanTexts {
  const language = languageOf(message)
  const own = copy[language]
  const facts = factsIn(message)
  const details = facts.length > 0 ? own.eventDetails : own.details
  return {
    language,
    kicker: own.kickers[seed % own.kickers.length],
    headline: headlineIn(message) ?? own.untitledJobs[jobId ?? ''] ?? own.untitled,
    detail: details[seed % details.length],
    facts,
    points: jobId === 'presentation' ? own.talk : own.notes,
    action: own.action,
  }
}

const germanWords =
  /(?<!\p{L})(?:eine?n?|für|über|und|mit|am|der|die|das|unsere?n?|mach|erstelle|gestalte|bitte)(?!\p{L})/giu

const languageOf = (message: string): PlanTexts['language'] =>
  (message.match(germanWords)?.length ?? 0) > 1 ? 'de' : 'en'

const mostHeadlineWords = 6

/** What the agent is asked to do on the way stands on no page. */
const asides = /(?<=^|[.!?…]\s+)(?:ask|help|tell|show|frage?|hilf|zeige?)\s+(?:me|mir|mich)\b[^.!?…]*[.!?…]*/giu

/** Whoever says no more than this has not said yet what it is called. */
const nameless =
  /^(?:(?:new|next|latest|neue[nrs]?|nächste[nrs]?)\s+)?(?:app|product|idea|company|business|brand|team|project|event|website|produkt|idee|firma|marke|projekt|veranstaltung|(?:some(?:one|body)|jemand|me|us|them|mich|uns|sie)\b.*)$/iu

/** The words in quotation marks, the name that follows "called", the sentence after a colon, else what the design is for or about. */
function headlineIn(message: string): string | undefined {
  const brief = message.replace(asides, '')
  const quoted = /[“"„«]([^”"“»]+)[”"“»]/.exec(brief)?.[1]
  if (quoted?.trim()) return quoted.trim()
  const called = /\b(?:called|named|titled)((?:\s+[\p{Lu}\d][\p{L}\d'’&-]*){1,6})/u.exec(brief)?.[1]
  if (called) return called.trim()
  const said = /^[^.:;!?]+:\s+(\p{Lu}[^.,:;!?…\n]+)/u.exec(brief)?.[1]
  if (said) return said.trim()
  const [, subject] =
    /(?<!\p{L})(?:for|about|über|für|(?:on|zu)(?=\s+(?:how|why|what|where|wie|warum|was|wo)\b))\s+(?:(?:our|my|the|a|an|your|unsere?n?|meine?n?|den|die|das|eine?n?)\s+)*([^.,;:!?…\n]+)/iu.exec(
      brief,
    ) ?? []
  if (!subject) return undefined
  const isEnd = /^(?:on|at|in|with|am|um|im|mit|and|und|that|who|which|from|before|using)$/i
  const words = subject.trim().split(/\s+/)
  const joinsNames = (index: number) => /^(?:and|und)$/.test(words[index]) && /^\p{Lu}/u.test(words[index + 1] ?? '')
  const end = words.findIndex((word, index) => index > 0 && isEnd.test(word) && !joinsNames(index))
  const kept = words.slice(0, Math.min(end < 0 ? words.length : end, mostHeadlineWords)).join(' ')
  return nameless.test(kept) ? undefined : kept.charAt(0).toUpperCase() + kept.slice(1)
}

const months =
  'jan(?:uary|uar)?|feb(?:ruary|ruar)?|mar(?:ch)?|märz|apr(?:il)?|may|mai|june?|juni|july?|juli|aug(?:ust)?|sep(?:tember)?|oct(?:ober)?|oktober|nov(?:ember)?|dec(?:ember)?|dezember'
const days =
  'monday|tuesday|wednesday|thursday|friday|saturday|sunday|montag|dienstag|mittwoch|donnerstag|freitag|samstag|sonntag'

const factPatterns: readonly RegExp[] = [
  new RegExp(
    `\\b\\d{1,2}\\.?\\s+(?:${months})\\b|\\b(?:${months})\\s+\\d{1,2}\\b|\\b\\d{1,2}\\.\\d{1,2}\\.|\\b(?:${days})s?\\b`,
    'i',
  ),
  /\b\d{1,2}(?::\d{2})?\s*(?:am|pm|uhr)\b|\b\d{1,2}:\d{2}\b/i,
  /(?<=\b(?:at|in|im)\s+(?:the\s+)?)\p{Lu}[\p{L}'’-]+(?:\s+\p{Lu}[\p{L}'’-]+)*/u,
  /[€$£]\s?\d+(?:[.,]\d{2})?|\b\d+(?:[.,]\d{2})?\s?(?:€|euros?|dollars?)(?!\p{L})|\bfree entry\b|\beintritt frei\b/iu,
]

/** Each stays on one line. */
const factsIn = (message: string): string[] =>
  factPatterns.flatMap((pattern) => message.match(pattern)?.[0].replace(/\s+/g, '\u00a0') ?? [])
