import { hasKind } from './instructions'
import { languageOf } from './languageOf'
import { isContact, isPlace, isPrice, isSpoken, isTime, isWhen } from './wholly'

/** Some of the person's own words that belong together, and where they stand in the message. */
export interface Phrase {
  readonly text: string
  readonly from: number
  readonly to: number
}

/** A sentence or a list, with what the person wrote above it or before its colon. */
export interface Passage {
  readonly heading?: Phrase
  readonly phrases: readonly Phrase[]
}

/** What stands between quotation marks or brackets is never cut. */
const enclosed = /[“"„«][^”"“»\n]{0,300}[”"“»]|\([^()\n]{0,300}\)/g

/** The same text, of the same length, with nothing to be cut where nothing may be. */
const masked = (text: string): string => text.replace(enclosed, (whole) => '█'.repeat(whole.length))

const abbreviated =
  /(?:(?<!\p{L})(?:dr|mr|mrs|ms|st|prof|no|nr|str|tel|ca|bzw|inkl|vs|approx|inc|ltd|co|min|max|\p{L}|jan|feb|apr|aug|sept?|okt|oct|nov|de[cz])|[ap]\.m|z\.b|e\.g|i\.e)$/iu
const month =
  /^(?:jan(?:uary?|uar)?|feb(?:ruary?|ruar)?|märz|march|apr(?:il)?|ma[iy]|jun[ei]?|jul[iy]?|aug(?:ust)?|sept?(?:ember)?|o[ck]t(?:ober)?|nov(?:ember)?|de[cz](?:ember)?)(?!\p{L})/iu

/** Cuts a message at its own line breaks, full stops, colons, commas and list marks. */
export function passagesIn(message: string): readonly Passage[] {
  const isGerman = languageOf(message) === 'de'
  const lines = linesIn(message)
  // In a message of many lines each line is one thing, commas and all.
  const isList = lines.filter(({ text }) => text).length > 2
  const passages: { heading?: Phrase; phrases: Phrase[] }[] = []
  let open = false
  const begin = (heading?: Phrase) => {
    passages.push({ heading, phrases: [] })
    open = true
  }
  for (const [index, line] of lines.entries()) {
    if (!line.text) open &&= passages.at(-1)!.phrases.length === 0
    else if (isHeading(line, lines[index + 1])) begin(part(line, 0, line.text.replace(/\s*:$/, '').length))
    else
      for (const sentence of sentencesIn(line, isGerman)) {
        let rest = sentence
        for (let colon = colonIn(rest); colon > 0; colon = colonIn(rest)) {
          begin(part(rest, 0, colon))
          rest = part(rest, colon + 1)
        }
        const isUnder = rest !== sentence
        if (!isUnder && !open) begin()
        const isLine = isList && index > 0 && !isUnder
        if (rest.text) passages.at(-1)!.phrases.push(...(isLine ? [rest] : itemsIn(rest, isUnder)))
        // What follows a list in its own sentence is no more of it.
        if (isUnder) open = rest.text === ''
      }
  }
  return passages
}

function linesIn(message: string): readonly Phrase[] {
  let from = 0
  return message.split('\n').map((text) => {
    const line = trimmed({ text, from, to: from + text.length })
    from += text.length + 1
    const [mark = ''] = /^(?:[-*•–—]|\d{1,2}[.)]|#{1,4})\s+(?=\S)/.exec(line.text) ?? []
    return part(line, mark.length)
  })
}

/** "Starters:" or "Starters" above dishes with their prices. */
function isHeading({ text }: Phrase, next: Phrase | undefined): boolean {
  if (!next?.text) return false
  if (text.endsWith(':')) return true
  return !!pairIn(next.text) && !pairIn(text) && text.split(' ').length < 5 && !/[,.!?:]/.test(text)
}

function sentencesIn(line: Phrase, isGerman: boolean): readonly Phrase[] {
  const text = masked(line.text)
  const ends = [...text.matchAll(/([.!?…]+)\s+(?=\S)/g)].flatMap(({ 0: mark, 1: stop, index }) => {
    const [before, after] = [text.slice(0, index), text.slice(index + mark.length)]
    const isAbbreviated = abbreviated.test(before) && !/[ap]\.m$/i.test(before)
    // "Am 14. Juni", "zum 60. Geburtstag"; a house number ends its sentence.
    const isOrdinal =
      /(?<![\d.,:])\d{1,2}$/.test(before) && (month.test(after) || (isGerman && !/\p{Lu}\S* \d+$/u.test(before)))
    return stop === '.' && (isAbbreviated || isOrdinal) ? [] : [{ from: index + stop.length, to: index + mark.length }]
  })
  return pieces(line, ends)
}

type Cut = Pick<Phrase, 'from' | 'to'>

const pieces = (phrase: Phrase, cuts: readonly Cut[]): readonly Phrase[] =>
  [0, ...cuts.map(({ to }) => to)]
    .map((start, place) => part(phrase, start, cuts[place]?.from))
    .filter(({ text }) => text)

/** Where a colon parts a heading from what it is about: not in times, and not in "Doors: 7 pm". */
function colonIn({ text }: Phrase): number {
  const at = masked(text).search(/:(?=\s|$)/)
  const [head, told] = [text.slice(0, at), text.slice(at + 1).trim()]
  const isOneThing = !/[,;]/.test(told) && (isWhen(told) || isPrice(told) || isContact(told))
  return at > 0 && at < 90 && !/\d[:.]\d\d|^\d|,/.test(head) && !isOneThing ? at : -1
}

/** The pieces of a sentence. A clause in which somebody speaks stays whole up to the next thing of its own. */
function itemsIn(sentence: Phrase, isListed = false): readonly Phrase[] {
  const cuts = [...masked(sentence.text).matchAll(/[,;:](?=\s)\s*|\s*[|•·\t]\s*| [–—/-] /g)]
  const items: Phrase[] = []
  for (const piece of pieces(
    sentence,
    cuts.map(({ index, 0: mark }) => ({ from: index, to: index + mark.length })),
  )) {
    const former = items.at(-1)
    const both = former && part(sentence, former.from - sentence.from, piece.to - sentence.from)
    if (both && belong(former, piece, both.text, isListed)) items[items.length - 1] = both
    else items.push(piece)
  }
  return items
}

const weekdayLast =
  /(?<!\p{L})(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|(?:diens|donners|frei|sams|sonn|mon)tags?|mittwochs?|sonnabend)$/iu

/** Whether two neighbours are one thing: a day with its date, a street with its town, a dish with its price. */
function belong({ text: a }: Phrase, { text: b }: Phrase, both: string, isListed: boolean): boolean {
  if (/^\d{1,2}\.?$/.test(a)) return true
  if (isWhen(b) && !isTime(b) && weekdayLast.test(a)) return true
  if (isWhen(a) && /^(?:19|20)\d\d$/.test(b)) return true
  // A street with its town.
  if (/\p{L} \d{1,4}\p{L}?$/u.test(a) && /^(?:(?:[A-Z]{1,2}-)?\d{4,5} \p{Lu}|\p{Lu}[\p{L}-]+$)/u.test(b))
    return isPlace(a)
  const between = both.slice(a.length, both.length - b.length)
  if (!/[,;:]/.test(between) && (isPrice(b) || isTime(a) || isTime(b))) return true
  if (/:/.test(between)) return !hasKind(a) && !hasKind(b)
  return !isListed && isSpoken(a) && !hasKind(a) && !isWhen(b) && !isPrice(b) && !isContact(b)
}

export function part({ text, from }: Phrase, start: number, end = text.length): Phrase {
  return trimmed({ text: text.slice(start, end), from: from + start, to: from + end })
}

function trimmed({ text, from }: Phrase): Phrase {
  const start = text.length - text.trimStart().length
  let said = text.trim().replace(/(?:…|\.{2,})$/, '')
  if (/[^.]\.$/.test(said) && !abbreviated.test(said.slice(0, -1))) said = said.slice(0, -1)
  return { text: said, from: from + start, to: from + start + said.length }
}

export interface Pair {
  readonly first: string
  readonly last: string
  /** Which of them the eye looks for: a price stands at the end of its line, an hour at its beginning. */
  readonly leads: 'first' | 'last'
}

const amount =
  '(?:[€$£]\\s?\\d{1,6}(?:[.,]\\d{1,3})?|\\d{1,6}(?:[.,]\\d{1,3})*\\s?(?:[€$£]|EUR|Euro|CHF|,-)|\\d{1,4}[.,]\\d{2})'
const priced = new RegExp(
  `^(.*\\p{L}.*?)(?:\\s*(?:[–—:=|\\t-]|\\.{2,}|…)\\s*|\\s+)(${amount}(?:\\s*/\\s*${amount}){0,3})$`,
  'iu',
)
const hour = '\\d{1,2}(?:[:.]\\d{2})?(?:\\s?(?:am|pm|uhr|h))?'
const timed = new RegExp(
  `^((?:${hour}\\s?(?:–|-|to|bis)\\s?)?(?:\\d{1,2}[:.]\\d{2}(?:\\s?(?:am|pm|uhr|h))?|\\d{1,2}\\s?(?:am|pm|uhr)))(?:\\s*[–—:|\\t-]\\s*|\\s+)(\\p{L}.*)$`,
  'iu',
)

/** "Tomato soup – 6,50 €" and "10:30 Coffee" each say two things that stand in columns of their own. */
export function pairIn(row: string): Pair | undefined {
  const [, dish, price] = priced.exec(row) ?? []
  if (price) return { first: dish.trim(), last: price, leads: 'last' }
  const [, time, what] = timed.exec(row) ?? []
  return time ? { first: time, last: what, leads: 'first' } : undefined
}

/** Every line or sentence of a message. */
export const sentencesOf = (message: string): readonly Phrase[] =>
  linesIn(message).flatMap((line) => (line.text ? sentencesIn(line, languageOf(message) === 'de') : []))
