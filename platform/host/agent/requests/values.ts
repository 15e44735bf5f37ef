import { capitalized } from 'basics/words'
import { anyOf } from '../../design/plan/brief/briefText'
import type { Reader, Shown, ShownRow } from './Edit'

/** "The student price is £9 now", "Saturday is 7.30 to 15, not 14": a new value for something that is on the page. */

type Kind = 'price' | 'time' | 'date' | 'number'

interface Value {
  readonly text: string
  readonly from: number
  readonly kind: Kind
}

const values =
  /(?:[€$£]|CHF) ?\d(?:[\d.,]*\d)?[km]?(?!\p{L})|\d(?:[\d.,]*\d)?(?: ?(?:€|\$|£|euros?|CHF|pounds))(?!\p{L})|\d{1,2}(?:[:.]\d{2})?(?: ?(?:[ap]m|uhr))(?!\p{L})|\d{1,2}:\d{2}|\d{1,2}\.\d{1,2}\.(?:\d{2,4})?|\d(?:[\d.,]*\d)?/giu

const kindOf = (text: string): Kind =>
  /[€$£]|euro|chf|pounds/i.test(text)
    ? 'price'
    : /[ap]m|uhr|:/i.test(text)
      ? 'time'
      : /^\d{1,2}\.\d{1,2}\./.test(text)
        ? 'date'
        : 'number'

const valuesIn = (text: string): readonly Value[] =>
  [...text.matchAll(values)].map(({ 0: said, index }) => ({ text: said, from: index, kind: kindOf(said) }))

/** A plain number may stand for any of them, but no number for a date. */
const isLike = (old: Value, wanted: Value) =>
  wanted.kind === 'number' || old.kind === wanted.kind || (wanted.kind !== 'date' && old.kind === 'number')

/** What may be said around a new value without naming anything. */
const around = anyOf(
  "it’s|it's|slide|page|card|scene|folie|seite|karte|szene|is|are|it|its|be|should|must|has to|costs?|price|prices|now|not|no longer|instead|of|from|to|till|until|at|on|in|the|a|only|before|after|start|starts|begin|begins|can’t|can't|ends?|opens?|closes?|we|have|says?|said|and|for|with|make|set|change|them|they|by|ist|sind|es|das|der|die|den|kosten?|kostet|preis|preise|jetzt|nun|nicht|mehr|statt|erst|schon|um|ab|bis|von|am|im|auf|mit|sie|wir|haben|fangen|an|hat|sagt|inzwischen|nur|und|doch|uhr|gleiche uhrzeit|same time|spelled|auf|us|doch|aktuell|currently|by",
  'giu',
)
const denied = /(?<!\p{L})(?:not|instead of|rather than|nicht|statt|anstatt)(?: mehr)? (?=\S*\d)/iu

interface Unit extends ShownRow {
  /** Where it stands in its row. */
  readonly from: number
  readonly said: string
}

/** Rows, and the pieces of them that each have a value of their own: "Tickets £12, students £8". */
const unitsOf = ({ rows }: Shown): readonly Unit[] =>
  rows.flatMap((row) => {
    const cuts = [...row.text.matchAll(/[,;!?](?=\s)|(?<!\d\.\d{1,2}|str|nr)\.(?=\s)| (?:and|und|\/) /gi)]
    const starts = [0, ...cuts.map(({ index, 0: cut }) => index + cut.length)]
    const pieces = starts.map((from, index) => ({ ...row, from, said: row.text.slice(from, cuts[index]?.index) }))
    return pieces.length > 1 ? [...pieces, { ...row, from: 0, said: row.text }] : pieces
  })

const wordsIn = (text: string): readonly string[] => text.toLowerCase().match(/\p{L}{2,}/gu) ?? []

/** "Students" are students, and so is "student"; "Sat" is Saturday. */
export function isSameWord(a: string, b: string): boolean {
  const [short, long] = a.length < b.length ? [a, b] : [b, a]
  return (
    short === long ||
    (short.length > 3 && long.length - short.length < 3 && long.startsWith(short)) ||
    (weekday.test(long) && short.length < 4 && long.startsWith(short))
  )
}
const weekday =
  /^(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|(?:mon|diens|donners|frei|sams|sonn)tags?|mittwochs?)$/

/** "On the 20.6.", at the end of a sentence. */
const dateAtEnd = /(?<=(?:^|\s)(?:am|vom|zum|den|der) \d{1,2}\.\d{1,2})(?=$|,)/g

export const newValue: Reader = (said, shown) => {
  const asked = said.replace(dateAtEnd, '.')
  const old = denied.exec(asked)
  const told = old ? asked.slice(0, old.index) : asked
  const [wanted, former] = [valuesIn(told), old ? valuesIn(asked.slice(old.index)).slice(0, 1) : []]
  if (wanted.length === 0 || wanted.length > 2) return undefined
  const named = wordsIn(asked.replace(values, ' ').replace(around, ' '))
  const scored = unitsOf(shown).flatMap((unit) => {
    const found = valuesIn(unit.said)
    const taken =
      former.length > 0 && wanted.length === 1
        ? found.filter(({ text }) => digitsOf(text) === digitsOf(former[0].text))
        : found.filter((value) => wanted.some((each) => isLike(value, each)))
    if (taken.length !== wanted.length) return []
    const [own, above] = [wordsIn(unit.said), wordsIn(unit.heading ?? '')]
    const known = named.filter((word) => [...own, ...above].some((each) => isSameWord(word, each)))
    // Something is named that isn't here.
    if (known.length < named.length) return []
    const isOfKind = taken.every(({ kind }, index) => kind === wanted[index].kind)
    // A piece says it more closely than its row.
    const isPiece = unit.said !== unit.text
    return [{ unit, taken, score: known.length + (isOfKind ? 0.4 : 0) + (isPiece ? 0.2 : 0) }]
  })
  const best = Math.max(0, ...scored.map(({ score }) => score))
  const [first, ...others] = scored.filter(({ score }) => score === best)
  if (!first || others.length > 0) return undefined
  // "On the 20th instead" can only mean the one day there is, where nothing else is named.
  const isOnlyOne = named.length === 0 && wanted.every(({ kind }) => kind !== 'number') && best > 0.3
  if (best < 1 && former.length === 0 && !isOnlyOne) return undefined
  const { unit, taken } = first
  let text = unit.text
  for (const [index, value] of [...taken.entries()].toReversed()) {
    const from = unit.from + value.from
    text = `${text.slice(0, from)}${writtenLike(value.text, wanted[index].text)}${text.slice(from + value.text.length)}`
  }
  if (text === unit.text)
    return { said: { en: `It says “${unit.text}” already.`, de: `Dort steht schon „${unit.text}“.` } }
  return {
    texts: new Map([[unit.text, text]]),
    failed: { en: `I found no place for ${wanted[0].text}.`, de: `Für ${wanted[0].text} fehlt der Platz.` },
  }
}

const digitsOf = (text: string) => text.replace(/[^\d.,:]|\.$/g, '')

const weekdays = anyOf(
  '(?:mon|tues|wednes|thurs|fri|satur|sun)day|(?:diens|donners|frei|sams|sonn|mon)tag|mittwoch|(?:mon|tue|wed|thu|fri|sat|sun|mo|di|mi|do|fr|sa|so)(?=[., ])',
)
const months = anyOf(
  'january|february|march|april|may|june|july|august|september|october|november|december|januar|februar|märz|mai|juni|juli|oktober|dezember',
)
const dayOfMonth =
  /(?<![\d:.]|(?:at|by|from|until|till|um|ab|bis) )\d{1,2}(?:st|nd|rd|th|\.)?(?![\d:]|\.\d| ?(?:[ap]m|uhr))/iu
const notThen = /(?:it[’']?s |it is |es ist )?(?:not|nicht|instead of|statt) (?:on |am )?(?:the )?\S+/iu

/** "It's not Friday, it's Saturday the 21st": each part of a date changes by itself. */
export const newDay: Reader = (asked, { rows }) => {
  const told = asked.replace(notThen, ' ')
  const parts = [weekdays, months, dayOfMonth]
  const wanted = parts.map((words) => words.exec(told)?.[0])
  const isDay = wanted[0] !== undefined || (wanted[1] !== undefined && wanted[2] !== undefined)
  const rest = parts.reduce((left, words) => left.replace(words, ' '), told)
  if (!isDay || /[\p{L}\d]/u.test(rest.replace(around, ' '))) return undefined
  const dated = rows.filter(({ text }) => weekdays.test(text) || months.test(text))
  const isOneDay = (text: string) => !weekdays.test(text.replace(weekdays, ' '))
  const [row] = dated
  if (dated.length !== 1 || !isOneDay(row.text)) return undefined
  const text = parts.reduce((now, words, index) => {
    const part = wanted[index]
    // "The 21st" is 21 March where the month stands beside it.
    return part ? now.replace(words, (old) => (/^\d+$/.test(old) ? part.replace(/\D+$/, '') : capitalized(part))) : now
  }, row.text)
  return {
    texts: new Map([[row.text, text]]),
    failed: { en: `It says “${row.text}” already.`, de: `Dort steht schon „${row.text}“.` },
  }
}

/** With the sign or the word that the old value has: £8 becomes £9 when somebody says 9. */
export function writtenLike(old: string, wanted: string): string {
  const number = /\d(?:[\d.,:]*\d)?/
  if (/[^\d.,:]/.test(wanted) || !number.test(old)) return wanted
  return old.replace(number, wanted.replace(/\.$/, ''))
}
