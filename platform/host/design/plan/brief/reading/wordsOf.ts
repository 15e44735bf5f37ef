import { months } from '../../../values/calendar'
import type { Span } from '../../../values/valuesIn'
import { languageOf } from '../languageOf'

/** Some of the person's own words, and where they stand in the message. */
export interface Phrase extends Span {
  readonly text: string
}

/** What parts a word from the one before it, the strongest first. */
const gaps = ['paragraph', 'line', 'sentence', 'item', 'colon', 'mark', 'none'] as const
export type Gap = (typeof gaps)[number]
export const [lineEnds, sentenceEnds, clauseEnds, betweenClauses] = [2, 3, 5, 6].map((end) => gaps.slice(0, end)) as [
  Gap[],
  Gap[],
  Gap[],
  Gap[],
]

export interface Word extends Phrase {
  readonly gap: Gap
  /** With the marks around it: a quotation's, a bracket's, or that of a question. */
  readonly whole: Span
  /** It stands in a line with a mark in front: "2)", "–". */
  readonly isMarked: boolean
  readonly isQuoted: boolean
  /** It stands in the same quotation or bracket as the word before it. */
  readonly isEnclosed: boolean
}

const enclosed = /[“"„«][^”"“»\n]{0,300}[”"“»]|\([^()\n]{0,300}\)/g
/** What stands between quotation marks or brackets and is one thing. A letter that was quoted along is read like the rest. */
const enclosuresIn = (text: string): readonly Span[] =>
  [...text.matchAll(enclosed)].flatMap(({ 0: whole, index }) =>
    (whole.match(/[.!?] \p{Lu}/gu)?.length ?? 0) > 2 ? [] : { from: index, to: index + whole.length },
  )
/** The same text, of the same length, with nothing to be cut where nothing may be. */
export const masked = (text: string): string =>
  enclosuresIn(text).reduce((rest, { from, to }) => rest.slice(0, from) + '█'.repeat(to - from) + rest.slice(to), text)

/** "(Crumb", "6,50", "www.jazz.com", "&", and "____" to be filled in */
const bare = /[\p{L}\p{N}€$£#@+*†](?:\S*[\p{L}\p{N}€$£%])?|[&%]|_{2,}/u

/** The words of a message, without the marks around them. */
export function wordsOf(message: string): readonly Word[] {
  const words: Word[] = []
  const isGerman = languageOf(message) === 'de'
  const [text, marks] = [masked(message), marksIn(message)]
  const enclosures = enclosuresIn(message)
  let [end, isMarked] = [0, false]
  /** The strongest gap since the last word. */
  let gap: Gap = 'paragraph'
  for (const { 0: marked, index } of message.matchAll(/\S+/g)) {
    const parted = gapBetween(message, text, end, index, isGerman)
    if (lineEnds.includes(parted)) isMarked = false
    if (gaps.indexOf(parted) < gaps.indexOf(gap)) gap = parted
    end = index + marked.length
    if (marks.has(index)) {
      isMarked = true
      if (gap !== 'paragraph') gap = 'line'
      continue
    }
    const [said] = bare.exec(marked) ?? []
    if (!said) continue
    const from = index + marked.indexOf(said)
    const last = words.at(-1)
    const opened = enclosures.find((each) => each.from < from && from < each.to)?.from
    const stop = /[,;:]+$|\.{2,}$|…$/.exec(marked)?.index ?? marked.length
    const isStop = text[end - 1] === '.' && endsSentence(text, end - 1, isGerman)
    words.push({
      text: said,
      whole: { from: index, to: index + (isStop ? Math.min(stop, marked.length - 1) : stop) },
      from,
      to: from + said.length,
      gap: gap === 'none' && last ? smallGap(message.slice(last.to, from), last.text) : gap,
      isMarked,
      isQuoted: opened !== undefined && message[opened] !== '(',
      isEnclosed: opened !== undefined && last !== undefined && last.from > opened,
    })
    gap = 'none'
  }
  return words
}

/** "The Hendersons' garden" goes on after its mark. */
function smallGap(between: string, last: string): Gap {
  if (between.startsWith(':')) return 'colon'
  return /\S/.test(between) && !(/^['’] $/.test(between) && last.endsWith('s')) ? 'mark' : 'none'
}

/** What parts the words up to one place of a text from those that begin at another. */
function gapBetween(message: string, text: string, end: number, next: number, isGerman: boolean): Gap {
  const between = text.slice(end, next)
  if (between.includes('\n')) return /\n\s*\n/.test(between) ? 'paragraph' : 'line'
  const before = text.slice(Math.max(0, end - 3), end)
  if (/[!?…]$|\.\.$/.test(before) || (before.endsWith('.') && endsSentence(text, end - 1, isGerman))) return 'sentence'
  // A quotation may bring its own stop: „Wer langsam geht, sieht mehr.“
  if (before.endsWith('█') && /^[.!?][”"“»] +\p{Lu}/u.test(message.slice(end - 2, next + 1))) return 'sentence'
  // A number is never parted from the next: "at 11, 13 and 15 o'clock", "Soave 6 / 28".
  const isListed = /;$|(?<!\d[\p{L}.]?),$/u.test(before) || (before.endsWith(',') && !/\d/.test(text[next] ?? ''))
  return isListed || /(?:^|\s)[|·•]$|(?<!\d)\s\/$/.test(before) ? 'item' : 'none'
}

/** Words that end in a dot of their own, and single letters that are no unit. */
const shortened =
  /(?<![\p{L}\d°’'])(?:(?<!\d )\p{L}|dr|mr|mrs|ms|st|prof|no|nr|tel|ca|bzw|inkl|incl|inh|tägl|std|mio|ing|fam|ev|vs|approx|inc|ltd|co|geb|med|dent|att|est|dir|ext|feat|sek|sec|str|erm|adv)$|str$/iu
const month = new RegExp(`^ (?:${months})(?!\\p{L})`, 'iu')
/** "Dec. 12", "Fr. 9.50", "max. 20", but "Lena und Max. Zum Aushängen" */
const beforeNumber = /(?<!\p{L})(?:jan|feb|mar|apr|jun|jul|aug|sept?|oct|okt|nov|de[cz]|min|max|fr)$/iu

/** Whether the dot at this place ends a sentence, and doesn't belong to its word or number. */
function endsSentence(text: string, dot: number, isGerman: boolean): boolean {
  const [before, after] = [text.slice(Math.max(0, dot - 60), dot), text.slice(dot + 1, dot + 30)]
  if (shortened.test(before) || (isGerman && /(?<!\d)\d{1,2}\.(?:0?\d|1[0-2])$/.test(before))) return false
  if (!/^[^\S\n]+\S/.test(after)) return true
  if ((/\d$/.test(before) && month.test(after)) || (beforeNumber.test(before) && /^ \d/.test(after))) return false
  // "Am 14. Juni", "Altbau 2. Stock", but "Lindenallee 4. Wir …"
  const isHouse = /\p{Lu}[^\s,]{3,} \d+$/u.test(before) && /^ [\p{Lu}\d]/u.test(after) && !ranked.test(after)
  return !isGerman || isHouse || !/(?:(?<![\p{L}\d.,:–-]|\d |(?:ab|bis) )|\d\. bis )\d{1,2}$/u.test(before)
}
const ranked =
  /^ (?:stock|etage|og|woche|klasse|semester|lehrjahr|mannschaft|platz|preis|advent|halbjahr|liga|geburtstag|jubiläum)(?!\p{L})/iu

/** The marks that only make a list of a message's lines: bullets, and numbers that count from one, which may stand in a row. */
function marksIn(message: string): ReadonlySet<number> {
  const bullets = [...message.matchAll(/(?<=^(?:> ?)*)(?:[-•–—]|#{1,4})(?=\s+\S)/gm)]
  const numbers: RegExpExecArray[] = []
  for (const found of message.matchAll(
    /(?<=^|\s)(?:(\d{1,2})(?:[.)]|(?<=^\d+):|(?<=^\d+)(?= \p{Ll}))|([a-z])\))(?=[^\S\n]+\S)/gmu,
  )) {
    const [, digits, letter = ''] = found
    const isNext = (digits ? Number(digits) : letter.charCodeAt(0) - 96) === numbers.length + 1
    if (isNext && !ranked.test(message.slice(found.index + found[0].length))) numbers.push(found)
  }
  const isLine = ({ index }: RegExpExecArray) => index === 0 || message[index - 1] === '\n'
  const lines = numbers.filter(isLine)
  const counted = lines.length > 1 ? lines : numbers.length > 2 ? numbers : []
  return new Set([...(bullets.length > 1 ? bullets : []), ...counted].map(({ index }) => index))
}

export interface Run extends Span {
  readonly count: number
}

/** The run of words that each word belongs to, where these gaps begin a new one. */
export function runsOf(words: readonly Word[], gaps: readonly Gap[]): readonly Run[] {
  const starts = words.flatMap(({ gap }, place) => (place === 0 || gaps.includes(gap) ? [place] : []))
  return starts.flatMap((from, count) => {
    const run = { count, from, to: starts[count + 1] ?? words.length }
    return Array.from({ length: run.to - from }, () => run)
  })
}

/** Every line or sentence of a message. */
export function sentencesOf(message: string): readonly Phrase[] {
  const words = wordsOf(message)
  return [...new Set(runsOf(words, sentenceEnds))].map((run) => {
    const [from = 0, to = 0] = [words[run.from]?.whole.from, words[run.to - 1]?.whole.to]
    return { text: message.slice(from, to), from, to }
  })
}
