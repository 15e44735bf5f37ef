import { hasKind, instructionIn } from './instructions'
import { languageOf } from './languageOf'
import { pairIn } from './pairIn'
import { sideIn, sideStart } from './sides'
import { isContact, isPlace, isPrice, isSpoken, isTime, isWhen } from './wholly'

/** Some of the person's own words that belong together, and where they stand in the message. */
export interface Phrase {
  readonly text: string
  readonly from: number
  readonly to: number
  /** Where its sentence begins: what is said in one breath is often of one kind. */
  readonly sentence?: number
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

/** No abbreviation is longer. */
const longestShort = 12
const abbreviated =
  /(?:(?<!\p{L})(?:dr|mr|mrs|ms|st|prof|no|nr|tel|ca|bzw|inkl|incl|vs|approx|inc|ltd|co|min|max|geb|med|dent|phil|att|est|dir|feat|ggf|evtl|sek|sec|(?<!\d)\p{L}|jan|feb|apr|aug|sept?|okt|oct|nov|de[cz])|\p{L}*str|[ap]\.m|z\.b|e\.g|i\.e)$/iu
const month =
  /^(?:jan(?:uary?|uar)?|feb(?:ruary?|ruar)?|märz|march|apr(?:il)?|ma[iy]|jun[ei]?|jul[iy]?|aug(?:ust)?|sept?(?:ember)?|o[ck]t(?:ober)?|nov(?:ember)?|de[cz](?:ember)?)(?!\p{L})/iu

/** With a capital these words only stand where a sentence begins. */
const begins = /^(?:Ab|Am|Im|Um|Wir|Ich|Ihr|Es|Der|Die|Das|Danach|Dann|Bitte|Euer|Eure|Mit|Bei|Für) /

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
    else if (isHeading(line, lines.slice(index + 1, index + 4)))
      begin(part(line, 0, line.text.replace(/\s*:$/, '').length))
    else
      for (const sentence of isList && index > 0 ? wholeLine(line, isGerman) : sentencesIn(line, isGerman)) {
        let rest = sentence
        for (let colon = colonIn(rest); colon > 0; colon = colonIn(rest)) {
          begin(part(rest, 0, colon))
          rest = part(rest, colon + 1)
        }
        const isUnder = rest !== sentence
        if (!isUnder && !open) begin()
        const isLine = isList && index > 0 && !isUnder
        const phrases = !rest.text ? [] : isLine ? [rest] : itemsIn(rest, isUnder)
        passages.at(-1)!.phrases.push(...phrases.map((each) => ({ ...each, sentence: sentence.from })))
        // What follows a list in its own sentence is no more of it, nor are lines more of the sentence above them.
        if (isUnder || (isList && index === 0)) open = rest.text === ''
      }
  }
  return passages
}

const bullet = /^(?:[-*•–—]|#{1,4})\s+(?=\S)/
const numbered = /^(?:(\d{1,2})[.):]?|([a-z])\))\s+(?=\S)/
/** "0–3s: It folds." */
const timeMark = /^\d{1,3}\s?[–-]\s?\d{1,3}\s?s(?:ec)?\s?:\s+(?=\S)/

/** "1. Loosen the roots 2. Fresh soil 3. Water" */
const counted = /(?:^|\s)1[.)] [^\n]{2,200}? 2[.)] [^\n]{2,200}? 3[.)] /
const inlineNumber = /\n| (?=\d{1,2}[.)] \S)/

/** Lines without the marks that make them a list; one line alone is none, and may begin with a date. */
function linesIn(message: string): readonly Phrase[] {
  let from = 0
  const lines = message.split(counted.test(message) ? inlineNumber : '\n').map((text) => {
    const line = trimmed({ text, from, to: from + text.length })
    from += text.length + 1
    return part(line, /^(?:> ?)+/.exec(line.text)?.[0].length ?? 0)
  })
  const isBulleted = lines.filter(({ text }) => bullet.test(text)).length > 1
  const orderOf = (text: string) => {
    const [, digits, letter] = numbered.exec(text) ?? []
    return digits ? Number(digits) : letter ? letter.charCodeAt(0) - 96 : 0
  }
  const isNumbered = lines.some(({ text }) => orderOf(text) === 2)
  let last = 0
  return lines.map((line, index) => {
    // "3 stories in a row" isn't the third of anything.
    const isNext =
      isNumbered && orderOf(line.text) === last + 1 && (last > 0 || orderOf(lines[index + 1]?.text ?? '') === 2)
    if (isNext) last++
    const mark =
      timeMark.exec(line.text) ?? (isNext ? numbered.exec(line.text) : isBulleted ? bullet.exec(line.text) : null)
    return mark ? part(line, mark[0].length) : line
  })
}

/** "Starters:" or "Starters" above dishes with their prices. */
function isHeading({ text }: Phrase, below: readonly Phrase[]): boolean {
  const [next, ...others] = below.map((line) => line.text)
  if (!next) return false
  if (text.endsWith(':')) return true
  const isAboveList = pairIn(next)
    ? !others[0] || others.some((line) => pairIn(line))
    : /\p{L} \d+$/u.test(next) && pairIn(others[0] ?? '')
  return !!isAboveList && !pairIn(text) && !isWhen(text) && text.split(' ').length < 5 && !/[\d,.!?:]/.test(text)
}

/** "24 of us. We need 30." stays one line, unless some of it is said to whoever designs. */
function wholeLine(line: Phrase, isGerman: boolean): readonly Phrase[] {
  const sentences = sentencesIn(line, isGerman)
  return sentences.some(({ text }) => instructionIn(text, { isFilm: false })) ? sentences : [line]
}

function sentencesIn(line: Phrase, isGerman: boolean): readonly Phrase[] {
  const text = masked(line.text)
  const quoted = [...line.text.matchAll(/(?<=[.!?][”"“])\s+(?=\p{Lu})/gu)].map(({ 0: gap, index }) => ({
    from: index,
    to: index + gap.length,
  }))
  const ends = [...text.matchAll(/([.!?…]+)\s+(?=\S)/g)].flatMap(({ 0: mark, 1: stop, index }) => {
    const [before, after] = [text.slice(0, index), text.slice(index + mark.length)]
    const isAbbreviated = abbreviated.test(before.slice(-longestShort)) && !/[ap]\.m$/i.test(before)
    // "Am 14. Juni", "zum 60. Geburtstag", "bis 1.4. Bescheid geben"; a house number ends its sentence.
    const isOrdinal =
      /(?<![\d.,:])\d{1,2}$/.test(before) && (month.test(after) || (isGerman && !/\p{Lu}\S* \d+$/u.test(before)))
    const isDate = /(?<![\d.])\d{1,2}\.\d{1,2}$/.test(before) && isGerman && !begins.test(after)
    return stop === '.' && (isAbbreviated || isOrdinal || isDate)
      ? []
      : [{ from: index + stop.length, to: index + mark.length }]
  })
  return pieces(
    line,
    [...ends, ...quoted].sort((a, b) => a.from - b.from),
  )
}

type Cut = Pick<Phrase, 'from' | 'to'>

const pieces = (phrase: Phrase, cuts: readonly Cut[]): readonly Phrase[] =>
  [0, ...cuts.map(({ to }) => to)]
    .map((start, place) => part(phrase, start, cuts[place]?.from))
    .filter(({ text }) => text)

/** Where a colon parts a heading from what it is about: not in times, and not in "Doors: 7 pm". */
function colonIn({ text }: Phrase): number {
  const dash = /^\p{Lu}\p{L}+ (?=[–—] )/u.exec(text)?.[0].length ?? -1
  const colon = masked(text).search(/:(?=\s|$)/)
  const at = colon < 0 ? dash : colon
  const [head, told] = [text.slice(0, at), text.slice(at + 1).trim()]
  const isOneThing = !/[,;]/.test(told) && (isWhen(told) || isPrice(told) || isContact(told))
  const isHead = sideIn(head) !== undefined || !/\d[:.]\d\d|^\d|,/.test(head)
  return at > 0 && at < 90 && isHead && !isOneThing ? at : -1
}

/** Who types without any stops still begins anew with words like these. */
const longestClause = 60
const shortestClause = 12
const clauseStart =
  / (?=(?:missing|last seen|very|dont|don’t|call|text|reward|rsvp|please|bring|tickets?|doors|big letters|make it|price is|theme is|it[’']?s called|\d+ (?:screens|slides|pages)|captions|you can|vermisst|melden|brauche|was sind|klasse \d)(?!\p{L}))/giu

/** The pieces of a sentence. A clause in which somebody speaks stays whole up to the next thing of its own. */
function itemsIn(sentence: Phrase, isListed = false): readonly Phrase[] {
  const text = masked(sentence.text)
  const cuts = [...text.matchAll(/[,;:](?=\s)\s*|\s*[|•·\t]\s*| [–—-] /g), ...text.matchAll(sideStart)]
    .map(({ index, 0: mark }) => ({ from: index, to: index + mark.length }))
    .sort((a, b) => a.from - b.from)
  const items: Phrase[] = []
  const [said, clauses] = [pieces(sentence, cuts), pieces(sentence, cuts).flatMap(clausesIn)]
  const isRunOn = clauses.length > said.length
  for (const piece of clauses) {
    const former = items.at(-1)
    const both = former && part(sentence, former.from - sentence.from, piece.to - sentence.from)
    if (both && belong(former, piece, both.text, isListed || isRunOn)) items[items.length - 1] = both
    else items.push(piece)
  }
  return items
}

function clausesIn(piece: Phrase): readonly Phrase[] {
  const text = masked(piece.text)
  const isRunOn = text.length > longestClause && !/[.!?]\s/.test(text)
  if (!isRunOn) return [piece]
  const starts = [...text.matchAll(clauseStart)].filter(({ index }) => index > shortestClause)
  return pieces(
    piece,
    starts.map(({ index }) => ({ from: index, to: index + 1 })),
  )
}

const weekdayLast =
  /(?<!\p{L})(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|(?:diens|donners|frei|sams|sonn|mon)tags?|mittwochs?|sonnabend)$/iu

/** Whether two neighbours are one thing: a day with its date, a street with its town, a dish with its price. */
function belong({ text: a }: Phrase, { text: b }: Phrase, both: string, isListed: boolean): boolean {
  if (/^\d{1,2}\.?$/.test(a)) return true
  if (sideIn(b) !== undefined) return false
  if (weekdayLast.test(a) && ((isWhen(b) && !isTime(b)) || /^\d{1,2}\.(?:\d| ?\p{Lu})/u.test(b))) return true
  if (isWhen(a) && /^(?:19|20)\d\d$/.test(b)) return true
  // A street with its town.
  if (/[\p{L}.] \d{1,4}\p{L}?$/u.test(a) && /^(?:(?:[A-Z]{1,2}-)?\d{4,5} \p{Lu}|\p{Lu}[\p{L}-]+$)/u.test(b))
    return isPlace(a)
  const between = both.slice(a.length, both.length - b.length)
  if (!/[,;:]/.test(between) && (isPrice(b) || isTime(a) || isTime(b))) return true
  if (/:/.test(between)) return !/^[“"„«]/.test(b) && !hasKind(a) && !hasKind(b) && !instructionIn(a, { isFilm: true })
  return (
    /[,;:]/.test(between) &&
    !isListed &&
    isSpoken(a) &&
    !instructionIn(b, { isFilm: false }) &&
    !hasKind(a) &&
    !isWhen(b) &&
    !isPrice(b) &&
    !isContact(b)
  )
}

export function part(phrase: Phrase, start: number, end = phrase.text.length): Phrase {
  const { text, from } = phrase
  return trimmed({ ...phrase, text: text.slice(start, end), from: from + start, to: from + end })
}

function trimmed(phrase: Phrase): Phrase {
  const { text, from } = phrase
  const start = /^(?:[\s,;]|[–—] )*/.exec(text)![0].length
  let said = text.slice(start).replace(/(?:…|\.{2,}|[:,])?\s*$/, '')
  if (/[^.]\.$/.test(said) && !/\d\.\d{1,2}\.$/.test(said) && !abbreviated.test(said.slice(-longestShort, -1)))
    said = said.slice(0, -1)
  return { ...phrase, text: said, from: from + start, to: from + start + said.length }
}

/** Every line or sentence of a message. */
export const sentencesOf = (message: string): readonly Phrase[] =>
  linesIn(message).flatMap((line) => (line.text ? sentencesIn(line, languageOf(message) === 'de') : []))
