import { copy } from './copy'
import type { PlanTexts } from './DesignPlan'

/** What a message says for the page itself: its headline, and the date, time, place and price that it names. */
export function textsFrom(message: string, seed: number, isTalk: boolean): PlanTexts {
  const language = languageOf(message)
  const own = copy[language]
  const facts = factsIn(message)
  const details = facts.length > 0 ? own.eventDetails : own.details
  return {
    language,
    kicker: own.kickers[seed % own.kickers.length],
    headline: headlineIn(message) ?? own.untitled,
    detail: details[seed % details.length],
    facts,
    points: isTalk ? own.talk : own.notes,
    action: own.action,
  }
}

const germanWords = /\b(?:ein|eine|einen|für|und|mit|der|die|das|mach|erstelle|gestalte|bitte)\b/gi

const languageOf = (message: string): PlanTexts['language'] =>
  (message.match(germanWords)?.length ?? 0) > 1 ? 'de' : 'en'

const mostHeadlineWords = 6

/** The words in quotation marks, else the name that follows "called", else what the design is for or about. */
function headlineIn(message: string): string | undefined {
  const quoted = /[“"„«]([^”"“»]+)[”"“»]/.exec(message)?.[1]
  if (quoted?.trim()) return quoted.trim()
  const called = /\b(?:called|named|titled)((?:\s+[\p{Lu}\d][\p{L}\d'’&-]*){1,6})/u.exec(message)?.[1]
  if (called) return called.trim()
  const [, subject] =
    /\b(?:for|about|über|für)\s+(?:(?:our|my|the|a|an|your|unser[en]?|mein[en]?|den|die|das|ein[en]?)\s+)*([^.,;:!?\n]+)/i.exec(
      message,
    ) ?? []
  if (!subject) return undefined
  const isEnd = /^(?:on|at|in|with|am|um|im|mit|and|und|that|who|which|from|before|using)$/i
  const words = subject.trim().split(/\s+/)
  const end = words.findIndex((word, index) => index > 0 && isEnd.test(word))
  const kept = words.slice(0, Math.min(end < 0 ? words.length : end, mostHeadlineWords)).join(' ')
  return kept.charAt(0).toUpperCase() + kept.slice(1)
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
