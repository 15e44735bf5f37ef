import { anyOf } from '../brief/briefText'
import { factsIn, shownFact } from '../brief/factsIn'
import type { DesignPlan, Language } from '../DesignPlan'
import { copy, isUnnamed, type Occasion } from './copy'
import { greetings } from './greetingIn'
import { shortened } from './shortened'

/**
 * A design in its other language, as far as the agent has the words: its own texts, dates and hours. `left` is what the person
 * wrote, and what only they can say otherwise.
 */
export function inLanguage(
  plan: DesignPlan,
  language: Language,
): { readonly plan: DesignPlan; readonly left: readonly string[] } {
  const { texts } = plan
  const known = phrasesInto(language, texts.occasion)
  const left: string[] = []
  const translated = (said: string): string => {
    if (!said.trim()) return said
    const found = known.get(said)
    if (found === undefined) left.push(said)
    return found ?? said
  }
  // Names stay what they are.
  const headline = texts.occasion === 'card' && !isUnnamed(texts) ? texts.headline : translated(texts.headline)
  const shown = plan.pages.length - 1
  const points = texts.points.map(({ title, text }, index) =>
    index < shown
      ? { title: translatedFact(title, language) ?? translated(title), text: translated(text) }
      : { title: known.get(title) ?? title, text: known.get(text) ?? text },
  )
  return {
    plan: {
      ...plan,
      texts: {
        ...texts,
        language,
        kicker: translated(texts.kicker),
        headline,
        detail: texts.facts.length > 0 ? (known.get(texts.detail) ?? texts.detail) : translated(texts.detail),
        action: known.get(texts.action) ?? texts.action,
        facts: texts.facts.map((fact) => translatedFact(fact, language) ?? known.get(fact) ?? fact),
        points,
      },
    },
    left: [...new Set(left)],
  }
}

/** What the agent says by itself, from the other language into this one. Some of it is said otherwise on other occasions. */
function phrasesInto(language: Language, occasion: Occasion = 'thing'): ReadonlyMap<string, string> {
  const [from, to] = language === 'de' ? [copy.en, copy.de] : [copy.de, copy.en]
  const other = language === 'de' ? 'en' : 'de'
  const pairs: [string, string][] = [
    [from.untitled, to.untitled],
    [from.when, to.when],
    [from.where, to.where],
    [from.price, to.price],
    [from.contact, to.contact],
    ...Object.entries(from.untitledJobs).map(([job, said]): [string, string] => [said, to.untitledJobs[job]]),
    ...greetings.map(([, said]): [string, string] => [said[other], said[language]]),
  ]
  for (const each of [occasion, ...(Object.keys(from.occasions) as Occasion[])]) {
    const [was, is] = [from, to].map(({ occasions }) => occasions[each])
    for (const line of ['kickers', 'details'] as const)
      for (const [index, said] of was[line].entries()) pairs.push([said, is[line][index % is[line].length]])
    pairs.push([was.action, is.action])
    for (const [index, { title, text }] of was.points.entries()) {
      const point = is.points[Math.min(index, is.points.length - 1)]
      pairs.push([title, point.title], [text, point.text], [shortened(title), shortened(point.title)])
    }
  }
  return new Map(pairs.toReversed())
}

const calendar: readonly (readonly [english: string, german: string])[] = [
  ...['Monday|Montag', 'Tuesday|Dienstag', 'Wednesday|Mittwoch', 'Thursday|Donnerstag', 'Friday|Freitag'],
  ...['Saturday|Samstag', 'Sunday|Sonntag', 'January|Januar', 'February|Februar', 'March|März', 'April|April'],
  ...['May|Mai', 'June|Juni', 'July|Juli', 'August|August', 'September|September', 'October|Oktober'],
  ...['November|November', 'December|Dezember', 'Doors open|Einlass', 'Doors|Einlass', 'Starts|Beginn'],
  ...[
    'Free entry|Eintritt frei',
    'Free admission|Eintritt frei',
    'Entry free|Eintritt frei',
    'Entry|Eintritt',
    'Tickets|Karten',
    'noon|12 Uhr',
  ],
  ...['to|bis', 'and|und', 'each|pro Stück', 'per person|pro Person', 'reduced|ermäßigt'],
].map((pair) => pair.split('|') as [string, string])

/** A date, an hour or a price as people write it in this language; nothing for what is no such fact. */
function translatedFact(fact: string, language: Language): string | undefined {
  const said = fact.replaceAll('\u00a0', ' ')
  const kind = factsIn(said)[0]?.kind
  if (kind !== 'date' && kind !== 'time' && kind !== 'price') return undefined
  const words = calendar.reduce((text, [english, german]) => {
    const [from, to] = language === 'de' ? [english, german] : [german, english]
    return text.replace(anyOf(from, 'giu'), to)
  }, said)
  const text = language === 'de' ? inGermanTime(words) : inEnglishTime(words)
  return shownFact({ kind, text, from: 0, to: text.length })
}

const days = 'Montag|Dienstag|Mittwoch|Donnerstag|Freitag|Samstag|Sonntag'
const months = 'Januar|Februar|März|April|Mai|Juni|Juli|August|September|Oktober|November|Dezember'

const inGermanTime = (text: string): string =>
  text
    .replace(new RegExp(`(${days}),? (?:the )?(?=\\d)`, 'g'), '$1, ')
    .replace(new RegExp(`(\\d{1,2})(?:st|nd|rd|th)? (?:of )?(?=${months})`, 'g'), '$1. ')
    .replace(new RegExp(`(${months}) (\\d{1,2})(?:st|nd|rd|th)?(?!\\d)`, 'g'), '$2. $1')
    .replace(/(\d{1,2})(?:[:.](\d\d))? ?(?:am|pm)?( bis | ?[–-] ?)(\d{1,2})(?:[:.](\d\d))? ?(am|pm)/gi, (...found) => {
      const [all, first, minutes, between, last, others, half] = found as string[]
      const isMorning = /\dam|\d am/i.test(all.slice(0, all.indexOf(between)))
      const begins = isMorning || Number(first) > Number(last) ? 'am' : half
      return `${hourOfDay(first, minutes, begins)}${between}${hourOfDay(last, others, half)} Uhr`
    })
    .replace(
      /(\d{1,2})(?:[:.](\d\d))? ?(am|pm)(?!\p{L})/giu,
      (_, hour, minutes, half) => `${hourOfDay(hour, minutes, half)} Uhr`,
    )

const hourOfDay = (hour: string, minutes: string | undefined, half: string) =>
  `${(Number(hour) % 12) + (/pm/i.test(half) ? 12 : 0)}${minutes ? `.${minutes}` : ''}`

const inEnglishTime = (text: string): string =>
  text
    .replace(/(\p{L}+day), (?=\d)/gu, '$1 ')
    .replace(/(\d{1,2})\. (?=\p{Lu})/gu, '$1 ')
    .replace(
      /(\d{1,2})(?:[:.](\d\d))?( to | ?[–-] ?)(\d{1,2})(?:[:.](\d\d))? Uhr/g,
      (_, first, minutes, between, last, others) => `${halfOfDay(first, minutes)}${between}${halfOfDay(last, others)}`,
    )
    .replace(/(\d{1,2})(?:[:.](\d\d))? Uhr/g, (_, hour, minutes) => halfOfDay(hour, minutes))

const halfOfDay = (hour: string, minutes: string | undefined) =>
  `${Number(hour) % 12 || 12}${minutes ? `:${minutes}` : ''} ${Number(hour) < 12 ? 'am' : 'pm'}`
