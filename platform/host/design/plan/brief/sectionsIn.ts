import { itemAt } from 'basics/lists'
import { inRows } from './inRows'
import { pairIn } from './pairIn'
import { itemsIn, type Phrase, part } from './phrases'
import { isPlaced, type ReadPhrase } from './phrasesRead'
import { hasKind } from './vocabulary'
import { dayFirst, isPlace, isSpoken, isWhen } from './wholly'

/** Phrases that stand together, under a name of their own or without one. */
export interface Section {
  readonly name?: ReadPhrase
  readonly phrases: ReadPhrase[]
}

export function sectionsIn(brief: string, read: readonly ReadPhrase[]): readonly Section[] {
  const phrases = inRows(brief, joined(brief, withOneHeadline(brief, apart(read))))
  const slides = slidesIn(brief, phrases)
  if (slides.length > 0) return slides
  const names = new Set(namesIn(brief, phrases))
  let last: Section = { phrases: [] }
  const sections = [last]
  for (const phrase of phrases) {
    const isName = names.has(phrase)
    const isOut = last.name && isPlaced(phrase) && !goesOn(phrase, last.name, last.phrases)
    if (isName || isOut) {
      last = { ...(isName && { name: phrase }), phrases: [] }
      sections.push(last)
    }
    if (!isName) last.phrases.push(phrase)
  }
  return sections
}

/** So far back it is looked for what a phrase belongs to: in long messages there are many phrases, and much before each of them. */
const nearby = 100

/** "4 slides: problem, solution, ask. Bread is thrown away. We …": what follows the names of slides is theirs, in its order. */
function slidesIn(brief: string, phrases: readonly ReadPhrase[]): readonly Section[] {
  const start = phrases.findIndex(({ from }) =>
    /(?:slides|folien)[^.:?!\n]*: $/i.test(brief.slice(Math.max(0, from - nearby), from)),
  )
  const isName = ({ list }: ReadPhrase) => list === phrases[start]?.list
  const names = phrases.filter((phrase) => phrase.fate !== 'wished' && isName(phrase)).flatMap(itemsIn)
  const others = phrases.slice(start).filter((phrase) => !isName(phrase))
  const facts = [...new Set(others.filter(isPlaced).map(({ sentence }) => sentence))]
  if (names.length === 0 || facts.length < names.length) return []
  const slides = names.map((name) => ({ name, phrases: [] as ReadPhrase[] }))
  for (const phrase of others) {
    const fact = facts.findLastIndex((sentence) => sentence <= phrase.sentence)
    const { name, phrases: own } = itemAt(slides, Math.floor((Math.max(0, fact) * names.length) / facts.length))
    // "Team: Ada, Bo" stands on the slide of that name.
    const isNamed = `${phrase.text}:`.toLowerCase().startsWith(`${name.text}:`.toLowerCase())
    const told = isNamed ? part(phrase, name.text.length) : phrase
    if (told.text) own.push(told)
  }
  return [{ phrases: phrases.slice(0, start) }, ...slides]
}

/** "Day 1: canoes", "problem = bread is thrown away", "ada@lm.example and Bo Marsh" */
const joint = /(?<=^[^:“"„]{2,40}): |(?<=^\p{L}+) = (?=\p{L})|(?<=@\S+|\d{5}) (?:and|und) /u

/** The name of a list may have been read as one with the first of it, and so may two people. */
const apart = (phrases: readonly ReadPhrase[]): readonly ReadPhrase[] =>
  phrases.flatMap((phrase, place) => {
    const next = phrases[place + 1]
    const { 0: sign = '', index = 0 } = joint.exec(phrase.text) ?? {}
    const isList = next?.fate === 'row' && next.sentence === phrase.sentence && !next.text.includes(': ')
    const before = phrases[place - 1]
    // "In: peel, out: meat" has a row for each.
    const isRow = before?.sentence === phrase.sentence && before.text.includes(': ')
    if (!isPlaced(phrase) || !sign || isRow || !(isList || sign === ' = ')) return [phrase]
    const first: ReadPhrase = { ...part(phrase, index + sign.length), fate: 'row', list: next?.list ?? phrase.list }
    return [part(phrase, 0, index), first]
  })

/** There is one headline. It's neither the name of the first of several lists nor the title of a talk: "19 January “Soil”". */
function withOneHeadline(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const rows = phrases.map((phrase): ReadPhrase => (phrase.fate === 'headline' ? { ...phrase, fate: 'row' } : phrase))
  const names = namesIn(brief, rows)
  const lead = phrases.findIndex(({ fate, from }, place) => {
    if (fate !== 'headline') return false
    const isName = names.length > 1 && names.includes(itemAt(rows, place))
    return !isName && !/[:,.] \d[^,.]* ["“„«]$/.test(brief.slice(Math.max(0, from - nearby), from + 1))
  })
  return lead < 0 ? rows : rows.with(lead, itemAt(phrases, lead))
}

/** Makes one phrase of those that were torn apart. */
function joined(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const found: ReadPhrase[] = []
  for (const phrase of phrases) {
    const last = found.at(-1)
    if (last?.sentence === phrase.sentence && isTorn(brief, last, phrase)) {
      const fate = phrase.fate === 'headline' ? phrase.fate : last.fate
      found.splice(-1, 1, { ...last, fate, text: brief.slice(last.from, phrase.to), to: phrase.to })
    } else found.push(phrase)
  }
  return found
}

/** "keynote Ada Obi | “Cities that listen”", "am Dienstag wird | das Wasser abgestellt" */
function isTorn(brief: string, last: ReadPhrase, next: ReadPhrase): boolean {
  if (!isPlaced(last) || !isPlaced(next) || brief.slice(last.to, next.from) !== ' ') return false
  if (last.fate === next.fate && /^["“„«]/.test(next.text)) return true
  // "Fries small 2,50 | large 3,50"
  const isOfDish = [last, next].every(isPriced) && /^\p{Lu}/u.test(last.text)
  const isSentence = /^\p{Ll}/u.test(next.text) && (isSpoken(last.text) || isSpoken(next.text) || isOfDish)
  return isSentence && ![last, next].some(({ text }) => isWhen(text) || isPlace(text))
}

/** What heads a list. Without a colon it takes two of them to be sure. */
function namesIn(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const placed = phrases.filter(isPlaced)
  const names = placed.filter((phrase, place) => isName(brief, phrase, placed[place + 1]))
  return names.length > 1 || names.some(({ to }) => heading.test(brief.slice(to))) ? names : []
}

export const isPriced = ({ text }: Phrase): boolean => pairIn(text, true)?.leads === 'last'

/** "Starters: …", "Team is me, Ada Obi, and …" */
const heading = /^(?::| =| is me,?| bin ich,?)\s/

/** "Menu for our café Sea Fog: …" */
const forIt = /[^.!?\n]*(?<!\p{L})(?:for|of|about|für|fürs|vom?)(?: \p{L}+){0,2} [“"„(]?$/iu

/** "Ladies: cut 48 €", "for lunch we do soup 5", and "Starters" in the line above its dishes. */
function isName(brief: string, phrase: ReadPhrase, next: ReadPhrase | undefined): boolean {
  if (phrase.fate !== 'row' || next?.fate !== 'row') return false
  const [subject = ''] = forIt.exec(brief.slice(Math.max(0, phrase.from - nearby), phrase.from)) ?? []
  if (hasKind(subject)) return false
  const between = brief.slice(phrase.to, next.from)
  if (heading.test(between)) return true
  const isShort = !/[\d.,!?]/.test(phrase.text) && !dayFirst.test(phrase.text) && phrase.text.split(' ').length < 5
  return isShort && isPriced(next) && !/^(?:[,.!?]|(?: and| und|\/) ?$)/.test(between)
}

/** A section ends with the sentence that lists its things, or with the last of its lines that is like the first. */
function goesOn(phrase: ReadPhrase, name: ReadPhrase, own: readonly ReadPhrase[]): boolean {
  const [first, second] = own.filter(isPlaced)
  if (!first || own.findLast(isPlaced)?.sentence === phrase.sentence) return true
  // "Starters: prawn cocktail 7.5. Soup 5. Mains: …"
  const listed = isPriced(first) ? second : first
  return listed?.sentence !== name.sentence && (!isPriced(first) || isPriced(phrase))
}
