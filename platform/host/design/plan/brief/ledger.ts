import { capitalized } from 'basics/words'
import { pairIn } from './pairIn'
import { isPlaced, markedList, phrasesRead, type ReadPhrase } from './phrasesRead'
import type { Phrase } from './reading/wordsOf'
import { tableIn } from './tableIn'
import { forPrinters, sides, toBeSaid } from './vocabulary'
import { consistsOf, isContact } from './wholly'

export { isPlaced }

/** One of the person's own phrases, and what becomes of it. There is no other way for it to end. */
export interface Entry extends Phrase {
  readonly fate: ReadPhrase['fate'] | 'heading'
  /** What stands together under a heading, or without one. */
  readonly section: number
  readonly sentence?: number
  readonly list?: number
  /** One of several things that may each have a page of its own. */
  readonly isItem?: boolean
  /** The side of a card or a shirt that it is for, where the person says so. */
  readonly side?: 0 | 1
}

export type Ledger = readonly Entry[]

const isSaid = (entry: Entry): boolean => !isPlaced(entry) && entry.fate !== 'withheld'

/** What a brief says of how the design is to be, a line for all between two phrases of the page. What is told in confidence is no part of it. */
export const toldIn = (brief: string, ledger: Ledger): string =>
  ledger
    .map((entry, place) => {
      const before = ledger[place - 1]
      if (!isSaid(entry)) return ''
      return (before && isSaid(before) ? brief.slice(before.to, entry.from) : '\n') + entry.text
    })
    .join('')
    .trim()

/** The brief without what must not be printed. Blanks keep its place, so that all phrases stay where they were. */
export const withoutWithheld = (brief: string, ledger: Ledger): string =>
  ledger
    .filter(({ fate }) => fate === 'withheld')
    .reduce((rest, { from, to }) => rest.slice(0, from) + ' '.repeat(to - from) + rest.slice(to), brief)

/** So many things after each other are a list. */
const fewestListed = 3

/**
 * Gives every phrase of a brief its fate: what each word is for is learned (`reading`), and in whose company it stands shows between
 * them. Of what may be read in two ways the person has `chosen` what is for the page, if they were asked.
 */
export function readLedger(brief: string, chosen?: readonly string[]): Ledger {
  const phrases = phrasesRead(brief, chosen).map((phrase): ReadPhrase => {
    const isForPrinters = isPlaced(phrase) && consistsOf(phrase.text, forPrinters)
    return { ...phrase, text: saidDirectly(brief, phrase), ...(isForPrinters && { fate: 'wished' }) }
  })
  const ledger = withSections(brief, phrases)
  const isItem = ({ fate, list }: Entry) =>
    fate === 'row' &&
    (list === markedList || ledger.filter((each) => each.fate === 'row' && each.list === list).length >= fewestListed)
  const table = tableIn(brief)
  const [from, to] = [table[0]?.from ?? brief.length, table.at(-1)?.to ?? brief.length]
  return withSides(brief, [
    ...ledger.filter((entry) => entry.to <= from).map((entry) => ({ ...entry, isItem: isItem(entry) })),
    ...table,
    ...ledger.filter((entry) => entry.from >= to),
  ])
}

/** "[Write that] we on Mondays closed have", as German has it, says "we have closed on Mondays". */
function saidDirectly(brief: string, { text, from, to }: Phrase): string {
  const isReported = /(?<!\p{L})dass $/iu.test(brief.slice(Math.max(0, from - 6), from))
  // The verb may have been read as said to whoever designs.
  const [end = ''] = /^ (?!nicht)\p{Ll}+(?=[.,!?\n]|$)/u.exec(brief.slice(to)) ?? []
  const [, who, what, verb] = (isReported && /^(wir|ich|er|sie|es|man) ([^,]+) (\p{Ll}+)$/u.exec(text + end)) || []
  return who ? `${who} ${verb} ${what}` : text
}

export const isPriced = ({ text }: Pick<Phrase, 'text'>): boolean => pairIn(text, true)?.leads === 'last'

/** What heads a list, and what it heads: "Ladies: cut 48 €", and "Starters" in the line above its dishes. */
function withSections(brief: string, phrases: readonly ReadPhrase[]): Ledger {
  const placed = phrases.filter(isPlaced)
  const heads = placed.filter(({ text, to }, place) => {
    const next = placed[place + 1]
    if (next?.fate !== 'row') return false
    const between = brief.slice(to, next.from)
    const isShort = between.includes('\n') && text.split(' ').length < 5 && !/[\d.,!?]/.test(text)
    return /^:\s/.test(between) || (isShort && isPriced(next))
  })
  const isSure = heads.length > 1 || heads.some(({ to }) => /^:\s/.test(brief.slice(to)))
  let section = 0
  let [name, own]: [ReadPhrase | undefined, ReadPhrase[]] = [undefined, []]
  return phrases.map((phrase): Entry => {
    const isHead = isSure && phrase.fate === 'row' && heads.includes(phrase)
    if (isHead || (name && isPlaced(phrase) && !goesOn(phrase, name, own))) {
      section++
      ;[name, own] = [isHead ? phrase : undefined, []]
    } else if (isPlaced(phrase)) own.push(phrase)
    return { ...phrase, section, fate: isHead ? 'heading' : phrase.fate }
  })
}

/** A section ends with the sentence that lists its things, or with the last of its lines that is like the first. */
function goesOn(phrase: ReadPhrase, name: ReadPhrase, [first, second]: readonly ReadPhrase[]): boolean {
  if (!first) return true
  const listed = isPriced(first) ? (second ?? phrase) : first
  return listed.sentence === name.sentence ? phrase.sentence === name.sentence : !isPriced(first) || isPriced(phrase)
}

/** "Put “No job too small” on the back" */
const behind = /^\s*(?:on the back|inside|auf die rückseite|hinten(?: drauf)?|innen)(?=[.,;!?\n]| and | und |$)/iu

/** "Front: …" speaks of all that follows. */
function withSides(brief: string, ledger: Ledger): Ledger {
  let side: Entry['side']
  return ledger.map((entry) => {
    if (isPlaced(entry)) return { ...entry, side: behind.test(brief.slice(entry.to)) ? 1 : side }
    const [front = -1, back = -1] = sides.map((words) => entry.text.search(words))
    if (front !== back) side = front > back ? 0 : 1
    return entry
  })
}

/** "It takes place on Friday", "there are 20 places" */
const toldOf =
  /^(?:it takes place(?: on| in| at)?|it (?=starts|begins|costs|runs)|there(?: is| are|[’']s|(?: wi|[’'])ll be)|es gibt(?: auch)?|(?:spielen|spielt)(?= (?:am|um|im) )|es (?=kostet|beginnt))(?: |(?<= ))/i

/** As it is set: without the marks of a quotation or the brackets around it, and with a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  const [first = ''] = text.split(/,? /)
  if (isContact(first)) return text
  const own = text
    .replace(toBeSaid, '')
    .replace(toldOf, '')
    // "[The course takes] on Mondays place", as German has it.
    .replace(/ statt$/, '')
    .replace(/^(?:people )?not to /i, 'Please don’t ')
  const [, quoted, bracketed] = /^(?:[“"„«‘']([^”"“»]+)[”"“»’']|\(([^()]+)\))$/.exec(own) ?? []
  const said = (quoted ?? bracketed ?? own)
    .replace(/(?<=\p{L})'(?=\p{L})/gu, '’')
    .replace(/"([^"]+)"/g, '“$1”')
    .replace(/([!?])\1+/g, '$1')
    .replace(/\s+/g, ' ')
  return capitalized(said)
}
