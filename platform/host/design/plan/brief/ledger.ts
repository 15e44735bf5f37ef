import { capitalized } from 'basics/words'
import { numberFrom } from './numbersIn'
import type { Phrase } from './phrases'
import { isPlaced, phrasesRead, type ReadPhrase } from './phrasesRead'
import { fewestListed, isPriced, joined, sectionsIn } from './sectionsIn'
import { tableIn } from './tableIn'
import { sides } from './vocabulary'
import { isContact, isWhen } from './wholly'

export { isPlaced }

/** One of the person's own phrases, and what becomes of it. There is no other way for it to end. */
export interface Entry extends Phrase {
  readonly fate: ReadPhrase['fate'] | 'heading'
  /** What stands together under a heading, or without one. */
  readonly section: number
  /** One of several things that may each have a page of its own. */
  readonly isItem?: boolean
  /** The side of a card or a shirt that it is for, where the person says so. */
  readonly side?: 0 | 1
}

export type Ledger = readonly Entry[]

/** What a brief says of how the design is to be, a line for all between two phrases of the page. */
export const toldIn = (brief: string, ledger: Ledger): string =>
  ledger
    .map((entry, place) => {
      const before = ledger[place - 1]
      if (isPlaced(entry)) return ''
      return (before && !isPlaced(before) ? brief.slice(before.to, entry.from) : '\n') + entry.text
    })
    .join('')
    .trim()

/** Gives every phrase of a brief its fate: what each word is for is learned (`reading`), and in whose company it stands shows between them. */
export function readLedger(brief: string): Ledger {
  const sections = sectionsIn(brief, phrasesRead(brief))
  const phrases = sections.flatMap((section) => section.phrases)
  const listed = listedIn(brief, phrases)
  const named = sections.filter(({ name }) => name)
  const isEachShort = named.every(({ phrases }) => phrases.filter(isPlaced).length === 1)
  const ledger = sections.flatMap(({ name, phrases }, section): Ledger => {
    const entries = phrases.map((phrase): Entry => ({ ...phrase, section, isItem: listed.has(phrase) }))
    if (!name) return entries
    const rows = phrases.filter(isPlaced)
    const last = rows.at(-1) ?? name
    // "5 tips" that follow may each have a page.
    const count = numberFrom(/^(?:\d+|\p{L}+)/u.exec(name.text)?.[0] ?? '')
    if (count === rows.length && count >= fewestListed)
      return [{ ...name, section }, ...entries.map((entry) => ({ ...entry, isItem: entry.fate === 'row' }))]
    // "Begins: 7 pm" and "Monday: maths, art" say one thing each, but "Soup: tomato 5" is a short list among others.
    const isFact = rows.length === 1 && /\d/.test(last.text) && !isPriced(last)
    if (brief[name.to] !== ':' || !(isEachShort || isFact || isWhen(name.text)))
      return [{ ...name, fate: 'heading', section }, ...entries]
    const whole: Entry = { ...joined(brief, name, last), section, isItem: named.length > 1 }
    return [whole, ...entries.slice(phrases.indexOf(last) + 1)]
  })
  const table = tableIn(brief)
  const [from, to] = [table[0]?.from ?? brief.length, table.at(-1)?.to ?? brief.length]
  const [before, after] = [ledger.filter((entry) => entry.to <= from), ledger.filter((entry) => entry.from >= to)]
  return withSides(brief, [...before, ...table, ...after])
}

/** "Merino: soft, pills a bit" */
const isLabelled = ({ text }: Phrase): boolean => /^[^:“"„]{2,40}: /.test(text)

/** The phrases that are one of a list. */
function listedIn(brief: string, phrases: readonly ReadPhrase[]): ReadonlySet<ReadPhrase> {
  const lists = new Map<string, ReadPhrase[]>()
  const add = (list: string, phrase: ReadPhrase) => {
    const others = lists.get(list)
    if (others) others.push(phrase)
    else lists.set(list, [phrase])
  }
  const hasMarks = phrases.some(({ isMarked }) => isMarked)
  const listed = phrases.filter((phrase, place) => {
    const { fate, from, sentence, paragraph, isMarked } = phrase
    if (fate !== 'row') return false
    add(`sentence ${sentence}`, phrase)
    const lines = `paragraph ${paragraph}`
    const isLine = from === 0 || brief[from - 1] === '\n' || lists.get(lines)?.at(-1)?.sentence === sentence
    if (!hasMarks && isLine) add(lines, phrase)
    if (isLabelled(phrase)) add('labelled', phrase)
    return isMarked || isSlide(phrases[place - 1], phrase, phrases[place + 1])
  })
  const long = [...lists].filter(([list, { length }]) => length >= (list === 'labelled' ? 2 : fewestListed))
  return new Set([...listed, ...long.flatMap(([, list]) => list)])
}

/** "End with a thank you slide", "Last slide: questions" */
function isSlide(before: ReadPhrase | undefined, { from, to }: Phrase, after: ReadPhrase | undefined): boolean {
  const isNear = (phrase: ReadPhrase | undefined, words: RegExp) =>
    phrase !== undefined &&
    !isPlaced(phrase) &&
    Math.max(from - phrase.to, phrase.from - to) < 4 &&
    words.test(phrase.text)
  return (
    isNear(before, /(?<!\p{L})(?:slide|folie)(?: [\p{L}\d]+){0,3}$/iu) || isNear(after, /^(?:slide|folie)(?!\p{L})/iu)
  )
}

/** "Front: …" speaks of what follows; "… on the back" and "… inside" have the side behind its words. */
function withSides(brief: string, ledger: Ledger): Ledger {
  let side: Entry['side']
  return ledger.map((entry, place) => {
    if (!isPlaced(entry)) {
      side = sideIn(entry.text) ?? side
      return entry
    }
    const next = ledger[place + 1]
    const isNamed =
      next && !isPlaced(next) && /^(?:(?:on|auf|at) |(?:inside|innen)[.,])/i.test(next.text) && brief[next.to] !== ':'
    const behind =
      isNamed && /^["”“»]? $/.test(brief.slice(entry.to, next.from)) ? sideIn(next.text.split(',')[0] ?? '') : undefined
    return { ...entry, side: behind ?? side }
  })
}

function sideIn(told: string): Entry['side'] {
  const [front = -1, back = -1] = sides.map((words) => told.search(words))
  return front === back ? undefined : front > back ? 0 : 1
}

/** Lower-case, though they begin a line: Lena van der Berg, "v = vegetarian". */
const small = /^(?:\p{Ll} =|(?:van|von|de|del|di|du|dos|da|ter|zur?) (?:(?:der|den|dem|la) )?\p{Lu})/u

/** As it is set: without the marks of a quotation or the brackets around it, and with a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  const [first = ''] = text.split(/,? /)
  if (isContact(first)) return text
  const [, quoted, bracketed] = /^(?:[“"„«‘']([^”"“»]+)[”"“»’']|\(([^()]+)\))$/.exec(text) ?? []
  const said = (quoted ?? bracketed ?? text).replace(/(?<=\p{L})'(?=\p{L})/gu, '’').replace(/\s+/g, ' ')
  return small.test(said) ? said : capitalized(said)
}
