import { capitalized } from 'basics/words'
import { pairIn, pairsIn } from './pairIn'
import { itemsIn, type Line, linesIn, type Phrase, part, sectionsIn } from './phrases'
import { type ReadWord, readWords } from './reading/readWords'
import { sides } from './vocabulary'
import { isContact } from './wholly'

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
  const phrases = phrasesIn(brief, readWords(brief))
  const hasMarks = linesIn(brief).some(({ isMarked }) => isMarked)
  const ledger = sectionsIn(brief).flatMap(({ head, lines }, section): Ledger => {
    const entriesOf = (line: Line): Ledger => {
      const own = phrases.filter(({ from, to }) => from >= line.from && to <= line.to)
      return own.map(({ sentence, ...phrase }): Entry => {
        const together = phrases.filter((each) => each.fate === 'row' && each.sentence === sentence)
        const isListed = together.length >= fewestListed || (!hasMarks && lines.length >= fewestListed)
        const isItem = isPlaced(phrase) && (line.isMarked || isListed)
        return { ...phrase, section, isItem }
      })
    }
    /** "Ladies: cut 48 €, colour 55 €" has both under a heading, whether it was read as one thing or as several. */
    const headings = (row: Entry, place: number, rows: Ledger): Ledger => {
      const [next, colon] = [rows[place + 1], Math.max(0, row.text.indexOf(': '))]
      if (row.fate !== 'row' || next?.fate !== 'row' || !pairIn(next.text, true)) return [row]
      if (brief[row.to] === ':') return [{ ...row, fate: 'heading' }]
      const [name, first] = [part(row, 0, colon), part(row, colon + 1)]
      const isList = name.text && pairIn(first.text, true)?.leads === 'last' && !next.text.includes(': ')
      return isList ? [{ ...name, fate: 'heading' }, first] : [row]
    }
    const above = head ? entriesOf(head) : []
    // "Starters" is a heading, but "Screenshots for Larder. Captions:" asks for something.
    const isHeading = above.length === 1 && above[0]?.fate === 'row'
    return [
      ...above.map((entry): Entry => (isHeading ? { ...entry, fate: 'heading' } : entry)),
      ...(tableIn(lines, section) ?? lines.flatMap(entriesOf).flatMap(pricedIn).flatMap(headings)),
    ]
  })
  return headed(withSides(brief, ledger)).map((entry, place, all) =>
    entry.fate === 'row' && isSlide(all[place - 1], entry, all[place + 1]) ? { ...entry, isItem: true } : entry,
  )
}

/** The first of several dishes or hours is no headline. */
function headed(ledger: Ledger): Ledger {
  const lead = ledger.find(({ fate }) => fate === 'headline')
  const leads = lead && pairIn(lead.text, true)?.leads
  const isFact = leads && ledger.some(({ fate, text }) => fate === 'row' && pairIn(text, true)?.leads === leads)
  return isFact ? ledger.map((entry) => (entry === lead ? { ...entry, fate: 'row' } : entry)) : ledger
}

/** "Region Q1 Q2" above "North 120 135" says "Q1 120" and "Q2 135" of the north. */
function tableIn(lines: readonly Line[], section: number): Ledger | undefined {
  const [names = [], ...rows] = lines.map(({ text }) => text.split('\t'))
  if (rows.length === 0 || names.length < 3 || rows.some(({ length }) => length !== names.length)) return undefined
  return lines.flatMap((line, row): Ledger => {
    if (row === 0) return [{ ...line, fate: 'followed', section }]
    return line.text.split('\t').map((value, column): Entry => {
      const text = column === 0 ? value : `${names[column]} ${value}`
      return { ...line, text, fate: column === 0 ? 'heading' : 'row', section }
    })
  })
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
      next?.fate === 'followed' && /^(?:(?:on|auf|at) |(?:inside|innen)[.,])/i.test(next.text) && brief[next.to] !== ':'
    const behind =
      isNamed && /^["”“»]? $/.test(brief.slice(entry.to, next.from)) ? sideIn(next.text.split(',')[0] ?? '') : undefined
    return { ...entry, side: behind ?? side }
  })
}

/** "End with a thank you slide", "Last slide: questions" */
const isSlide = (before: Entry | undefined, { from, to }: Phrase, after: Entry | undefined): boolean =>
  (before?.fate === 'followed' &&
    from - before.to < 4 &&
    /(?<!\p{L})(?:slide|folie)(?: [\p{L}\d]+){0,3}$/iu.test(before.text)) ||
  (after?.fate === 'followed' && after.from - to < 4 && /^(?:slide|folie)(?!\p{L})/iu.test(after.text))

interface Found extends Phrase, Pick<Entry, 'fate'> {
  readonly sentence: number
}

/** Words that have a role together, with the marks around them. Each quotation is for itself. */
function phrasesIn(brief: string, words: readonly ReadWord[]): readonly Found[] {
  const runs: { readonly words: ReadWord[]; readonly sentence: number }[] = []
  let sentence = 0
  for (const word of words) {
    const last = runs.at(-1)?.words
    const before = last?.at(-1)
    const isLine = word.gap === 'line' || word.gap === 'paragraph'
    if (isLine || word.gap === 'sentence') sentence++
    const isSame = last?.[0]?.role === word.role || word.role === 'goesOn'
    const isCut =
      isLine ||
      word.role === 'begins' ||
      (word.role === 'leftOut' && word.gap === 'sentence') ||
      (word.isQuoted && !word.isEnclosed && before?.isQuoted)
    if (last && ((isSame && !isCut) || staysWith(brief, last, word))) last.push(word)
    else runs.push({ words: [word], sentence })
  }
  return runs.map(({ words: [first, ...others], sentence }): Found => {
    const { role, gap, whole } = first as ReadWord
    const last = others.at(-1)
    const isEnded = others.some((word) => word.gap === 'sentence') && brief[last?.whole.to ?? 0] === '.'
    const to = (last?.whole ?? whole).to + Number(isEnded)
    const phrase = { text: brief.slice(whole.from, to), from: whole.from, to, fate: fates[role], sentence }
    if (gap !== 'none' || !isPlaced(phrase)) return phrase
    // "Could you make a poster for the open day?" has an article before its headline, and the question's mark behind it.
    const start = role === 'headline' ? (article.exec(phrase.text)?.[0].length ?? 0) : 0
    return part(phrase, start, phrase.text.length - Number(phrase.text.endsWith('?')))
  })
}

/** "Team: Ada Moss (CEO), Jon Reyes (CTO)": what a name introduces stays with it, up to the next name or the sentence's end. */
function staysWith(brief: string, [first]: readonly ReadWord[], word: ReadWord): boolean {
  if (first?.role !== 'begins' || word.role !== 'begins' || word.gap !== 'item') return false
  const isStart = ['sentence', 'line', 'paragraph'].includes(first.gap)
  const [before, after] = [brief.slice(first.from, word.from), brief.slice(word.from, word.from + longestName)]
  return isStart && named.test(before) && !named.test(after)
}

const longestName = 30
const named = /^[^:,;.!?\n–]+(?::| [–—-]) /

const article = /^(?:the|an?|our|my|der|die|das|den|dem|eine?[nrm]?|unsere?[nrms]?|meine?[nrms]?) (?=\S)/u

const fates = {
  told: 'followed',
  leftOut: 'leftOut',
  headline: 'headline',
  begins: 'row',
  goesOn: 'row',
} as const satisfies Record<ReadWord['role'], Entry['fate']>

/** "Hake, white beans 19, lamb 22" are two things with their prices. */
function pricedIn(row: Entry): Ledger {
  const pieces = itemsIn(row)
  const prices = pairsIn(pieces.map(({ text }) => text))
  if (row.fate !== 'row' || prices.at(-1)?.leads !== 'last') return [row]
  const ends = pieces.flatMap(({ to }, place) => (prices[place]?.leads === 'last' ? to - row.from : []))
  return ends.map((end, place) => part(row, ends[place - 1] ?? 0, end))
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
  const [, quoted, bracketed] = /^(?:[“"„«]([^”"“»]+)[”"“»]|\(([^()]+)\))$/.exec(text) ?? []
  const said = (quoted ?? bracketed ?? text).replace(/(?<=\p{L})'(?=\p{L})/gu, '’').replace(/\s+/g, ' ')
  return small.test(said) ? said : capitalized(said)
}
