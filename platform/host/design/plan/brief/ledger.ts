import { capitalized } from 'basics/words'
import { type Pair, pairIn, pairsIn } from './pairIn'
import { itemsIn, type Line, type Phrase, part, sectionsIn } from './phrases'
import { type ReadWord, readWords } from './reading/readWords'
import { tableIn } from './tableIn'
import { hasKind, sides } from './vocabulary'
import { isContact, isWhen } from './wholly'

/** One of the person's own phrases, and what becomes of it. There is no other way for it to end. */
export interface Entry extends Phrase {
  /**
   * It stands on a page, word for word; it tells what to make, and the plan heeds it; or it asks for something that isn't done, which
   * the agent says in the end.
   */
  readonly fate: 'headline' | 'heading' | 'row' | 'followed' | 'leftOut'
  /** Counts the paragraphs, and the lists under a heading. */
  readonly section: number
  /** One of several things that may each have a page of its own. */
  readonly isItem?: boolean
  /** The side of a card or a shirt that it is for, where the person says so. */
  readonly side?: 0 | 1
}

export type Ledger = readonly Entry[]

export const isPlaced = ({ fate }: Pick<Entry, 'fate'>): boolean =>
  fate === 'headline' || fate === 'heading' || fate === 'row'

/** What the message says of how the design is to be, a line for each phrase. */
export const toldIn = (ledger: Ledger): string =>
  ledger.flatMap(({ fate, text }) => (fate === 'followed' ? [text] : [])).join('\n')

/** So many things after each other are a list. */
const fewestListed = 3

/** Gives every phrase of a brief its fate: what each word is for is learned (`reading`), and in whose company it stands shows in the lines. */
export function readLedger(brief: string): Ledger {
  const words = readWords(brief)
  const within = ({ from, to }: Phrase) => words.filter((word) => word.from >= from && word.to <= to)
  const hasMarks = words.some(({ isMarked }) => isMarked)
  let section = 0
  let side: Entry['side']
  const ledger = sectionsIn(brief).flatMap(({ head, lines }): Ledger => {
    section++
    const cells = tableIn(lines)
    const entriesOf = (line: Line): Ledger => {
      const phrases = phrasesIn(brief, within(line))
      const isListed = listIn(phrases, within(line))
      return phrases.flatMap((phrase): Ledger => {
        if (!isPlaced(phrase)) {
          side = sideIn(phrase.text) ?? side
          return [{ ...phrase, section }]
        }
        // Each thing of a list stays as it was written, with its stop.
        const whole = line.isMarked && phrases.length === 1 && line
        const isItem = line.isMarked
          ? line !== lines.at(-1) || phrase === phrases.find(isPlaced)
          : isListed(phrase) || (!hasMarks && lines.length >= fewestListed)
        return [{ ...phrase, ...whole, section, isItem, side }]
      })
    }
    const [first, ...others] = head ? entriesOf(head) : []
    // "Starters" is a heading, but "Screenshots for Larder. Captions:" asks for something.
    const above = first?.fate === 'row' && others.length === 0 ? [asHeading(first)] : [first ?? [], others].flat()
    const isTable = cells && lines.some((line) => within(line).some(({ role }) => role !== 'told'))
    const below = isTable
      ? cells.map(({ as, ...cell }): Entry => ({ ...cell, fate: as === 'column' ? 'followed' : as, section }))
      : lines.flatMap(entriesOf).flatMap(withPrices)
    return [...above, ...below]
  })
  return headed(brief, ledger).map((entry, place) => {
    if (entry.fate === 'row' && isSlide(ledger[place - 1], entry, ledger[place + 1])) return { ...entry, isItem: true }
    // "ASK ME on the back, HERE TO HELP on the front", "… and “With love” inside." have each side behind its words.
    const next = ledger[place + 1]
    const isNamed =
      next?.fate === 'followed' && /^(?:(?:on|auf|at) |(?:inside|innen)[.,])/i.test(next.text) && brief[next.to] !== ':'
    const behind = isNamed && /^["”“»]? $/.test(brief.slice(entry.to, next.from)) ? sideIn(next.text) : undefined
    return isPlaced(entry) && behind !== undefined ? { ...entry, side: behind } : entry
  })
}

/**
 * Without a headline whatever comes first leads, but neither a day nor the first of several dishes or hours: those may have the name
 * of their list in front, as in "Brunch board: waffles 8, coffee 1".
 */
function headed(brief: string, ledger: Ledger): Ledger {
  const lead = ledger.find(({ fate }) => fate === 'headline') ?? ledger.find(isPlaced)
  if (!lead || lead.fate === 'heading') return ledger
  const leads = pairIn(lead.text, true)?.leads
  const isLike = (entry: Entry) => entry.fate === 'row' && entry !== lead && pairIn(entry.text, true)?.leads === leads
  const isFact = (lead.fate === 'row' && isWhen(lead.text)) || (leads !== undefined && ledger.some(isLike))
  const name = ledger[ledger.indexOf(lead) - 1]
  const isNamed = name && brief[name.to] === ':' && !hasKind(name.text)
  const fateOf = (entry: Entry) =>
    entry === lead ? (isFact ? 'row' : 'headline') : isFact && isNamed && entry === name ? 'headline' : entry.fate
  return ledger.map((entry) => ({ ...entry, fate: fateOf(entry) }))
}

/** "End with a thank you slide", "Last slide: questions" */
const isSlide = (before: Entry | undefined, { from, to }: Phrase, after: Entry | undefined): boolean =>
  (before?.fate === 'followed' &&
    from - before.to < 4 &&
    /(?<!\p{L})(?:slide|folie)(?: [\p{L}\d]+){0,3}$/iu.test(before.text)) ||
  (after?.fate === 'followed' && after.from - to < 4 && /^(?:slide|folie)(?!\p{L})/iu.test(after.text))

/** Tells what is one of several: what follows "Sections: what changed, what to do, who to ask." is not. */
function listIn(phrases: readonly Found[], words: readonly ReadWord[]): (phrase: Phrase) => boolean {
  const stops = words.filter(({ gap }) => gap === 'sentence')
  const sentenceOf = ({ from }: Phrase) => stops.findLastIndex((stop) => stop.from <= from)
  const rows = phrases.filter(({ fate }) => fate === 'row')
  const counts = new Map<number, number>()
  for (const row of rows) counts.set(sentenceOf(row), (counts.get(sentenceOf(row)) ?? 0) + 1)
  const isWithin = Math.max(0, ...counts.values()) >= fewestListed
  return (phrase) => (isWithin ? (counts.get(sentenceOf(phrase)) ?? 0) : rows.length) >= fewestListed
}

const asHeading = ({ isItem: _, ...entry }: Entry): Entry => ({ ...entry, fate: 'heading' })

type Found = Phrase & Pick<Entry, 'fate'>

/** Words that have a role together, with the marks around them. */
function phrasesIn(brief: string, words: readonly ReadWord[]): readonly Found[] {
  const runs: ReadWord[][] = []
  for (const word of words) {
    const last = runs.at(-1)
    const isSame = last?.[0]?.role === word.role || (word.role === 'goesOn' && last !== undefined)
    const isCut = word.role === 'begins' || (word.role === 'leftOut' && word.gap === 'sentence')
    if (last && ((isSame && !isCut) || staysWith(brief, last, word))) last.push(word)
    else runs.push([word])
  }
  return runs.flatMap(partsOf).flatMap(([first, ...others]): readonly Found[] => {
    if (!first) return []
    const last = others.at(-1) ?? first
    const isEnded = others.some(({ gap }) => gap === 'sentence') && brief[last.whole.to] === '.'
    const [from, to] = [first.whole.from, last.whole.to + Number(isEnded)]
    const phrase = balanced({ text: brief.slice(from, to), from, to })
    const fate = fates[first.role]
    if (first.gap !== 'none' || !isPlaced({ fate })) return [{ ...phrase, fate }]
    // "Could you make a poster for the open day?" has an article before its headline, and the question's mark behind it.
    const start = fate === 'headline' ? (article.exec(phrase.text)?.[0].length ?? 0) : 0
    const end = phrase.text.search(/(?<=[\p{L}\d)”"“»])[?!]+$/u)
    return [{ ...part(phrase, start, end < 0 ? undefined : end), fate }]
  })
}

/** "Team: Ada Moss (CEO), Jon Reyes (CTO)": what a name introduces stays with it, up to the next name or the sentence's end. */
const staysWith = (brief: string, [first]: readonly ReadWord[], word: ReadWord): boolean =>
  first?.role === 'begins' &&
  word.role === 'begins' &&
  word.gap === 'item' &&
  (first.gap === 'sentence' || first.gap === 'line' || first.gap === 'paragraph') &&
  named.test(brief.slice(first.from, word.from)) &&
  !named.test(brief.slice(word.from, word.from + longestName))

const longestName = 30
const named = /^[^:,;.!?\n–]+(?::| [–—-]) /

const longestHeadline = 40

/** Each quotation is for itself. "Stop. Look. Then lift." is a headline, but of longer ones only the first sentence is. */
function partsOf(run: readonly ReadWord[]): readonly (readonly ReadWord[])[] {
  const [first, last] = [run[0], run.at(-1)]
  const isLong = first?.role === 'headline' && last && last.to - first.from > longestHeadline
  const cut = run.findIndex(
    ({ gap, isQuoted, isEnclosed }, place) =>
      place > 0 && ((isLong && gap === 'sentence') || (isQuoted && !isEnclosed && run[place - 1]?.isQuoted)),
  )
  const next = run[cut]
  if (!next) return [run]
  return [
    run.slice(0, cut),
    ...partsOf([{ ...next, role: next.role === 'headline' ? 'begins' : next.role }, ...run.slice(cut + 1)]),
  ]
}

const article = /^(?:the|an?|our|my|der|die|das|den|dem|eine?[nrm]?|unsere?[nrms]?|meine?[nrms]?) (?=\S)/u

const fates = {
  told: 'followed',
  leftOut: 'leftOut',
  headline: 'headline',
  begins: 'row',
  goesOn: 'row',
} as const satisfies Record<ReadWord['role'], Entry['fate']>

/** Without a stop at its end, and without a bracket or a quotation mark that has lost its other half. */
function balanced(phrase: Phrase): Phrase {
  const { text } = phrase
  const start = /^[“"„«(]/.test(text) && !/[”"“»)]/.test(text.slice(1)) ? 1 : 0
  const end = /^[^“"„«(]*[”"“»)][.,;:]*$/.test(text) ? text.search(/[”"“»)][.,;:]*$/) : text.length
  return part(phrase, start, end)
}

/** Things with their prices each have a line; "Ladies: cut 48 €, colour 55 €" has them under a heading. */
function withPrices(row: Entry): Ledger {
  const [first, ...others] = (row.fate === 'row' && pricedIn(row)) || [row]
  const colon = first?.text.indexOf(': ') ?? -1
  if (!first || colon < 0 || others.length === 0) return [first ?? row, ...others]
  return [{ ...part(first, 0, colon), fate: 'heading' }, part(first, colon + 1), ...others]
}

/** "Hake, white beans 19, lamb 22" are two things. */
function pricedIn(row: Entry): Ledger | undefined {
  const pieces = itemsIn(row)
  const prices = pairsIn(pieces.map(({ text }) => text))
  if (!isPriced(prices.at(-1))) return undefined
  let start = 0
  return pieces.flatMap(({ to }, place) => {
    if (!isPriced(prices[place])) return []
    const item = part(row, start, to - row.from)
    start = to - row.from
    return [item]
  })
}

const isPriced = (pair: Pair | undefined): boolean => pair?.leads === 'last'

function sideIn(told: string): Entry['side'] {
  const [front = -1, back = -1] = sides.map((words) => told.search(words))
  return front === back ? undefined : front > back ? 0 : 1
}

/** Lower-case, though they begin a line: Lena van der Berg, "v = vegetarian". */
const small = /^(?:\p{Ll} =|(?:van|von|de|del|di|du|dos|da|ter|zur?) (?:(?:der|den|dem|la) )?\p{Lu})/u

/** As it is set: without the marks of a quotation or the brackets around it, and with a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  if (isContact(text)) return text
  const [, quoted, bracketed] = /^(?:[“"„«]([^”"“»]+)[”"“»]|\(([^()]+)\))$/.exec(text) ?? []
  const said = (quoted ?? bracketed ?? text).replace(/(?<=\p{L})'(?=\p{L})/gu, '’').replace(/\s+/g, ' ')
  return small.test(said) ? said : capitalized(said)
}
