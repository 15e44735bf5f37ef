import { languageOf } from '../languageOf'
import { enclosed, itemsIn, linesIn, type Phrase, sentencesIn } from '../phrases'

/** What parts a word from the one before it, the strongest first. */
export type Gap = 'paragraph' | 'line' | 'sentence' | 'item' | 'colon' | 'mark' | 'none'

export interface Word extends Phrase {
  readonly gap: Gap
  /** With the marks around it: a quotation's, a bracket's, or that of a question. */
  readonly whole: Pick<Phrase, 'from' | 'to'>
  /** It stands in a line with a mark in front: "2)", "–". */
  readonly isMarked: boolean
  readonly isQuoted: boolean
  /** It stands in the same quotation or bracket as the word before it. */
  readonly isEnclosed: boolean
}

/** The words of a message, without the marks around them. */
export function wordsOf(message: string): readonly Word[] {
  const words: Word[] = []
  const isGerman = languageOf(message) === 'de'
  const enclosures = [...message.matchAll(enclosed)].map(({ 0: text, index }) => ({
    text,
    from: index,
    to: index + text.length,
  }))
  let paragraph: number | undefined
  for (const line of linesIn(message)) {
    let gap: Gap | undefined = line.paragraph === paragraph ? 'line' : 'paragraph'
    paragraph = line.paragraph
    for (const sentence of sentencesIn(line, isGerman)) {
      gap ??= 'sentence'
      for (const item of itemsIn(sentence)) {
        gap ??= 'item'
        for (const { 0: marked, index: start } of item.text.matchAll(/\S+/g)) {
          const [text] = bare.exec(marked) ?? []
          if (!text) continue
          const whole = { from: item.from + start, to: item.from + start + marked.replace(/[,;:]+$/, '').length }
          const from = whole.from + marked.indexOf(text)
          const last = words.at(-1)
          const enclosure = enclosures.find((each) => each.from < from && from < each.to)
          words.push({
            text,
            whole,
            from,
            to: from + text.length,
            gap: gap ?? gapIn(message.slice(last?.to, from), last?.text),
            isMarked: line.isMarked === true,
            isQuoted: enclosure !== undefined && !enclosure.text.startsWith('('),
            isEnclosed: enclosure !== undefined && last !== undefined && last.from > enclosure.from,
          })
          gap = undefined
        }
      }
    }
  }
  return words
}

/** "(Crumb", "6,50", "www.jazz.com", "&", and "____" to be filled in */
const bare = /[\p{L}\p{N}€$£#@+*†](?:\S*[\p{L}\p{N}€$£%])?|[&%]|_{2,}/u

/** "The Hendersons' garden" goes on after its mark. */
function gapIn(between: string, last = ''): Gap {
  if (between.startsWith(':')) return 'colon'
  return /\S/.test(between) && !(/^['’] $/.test(between) && last.endsWith('s')) ? 'mark' : 'none'
}

export const betweenClauses: readonly Gap[] = ['paragraph', 'line', 'sentence', 'item', 'colon', 'mark']

export interface Run {
  readonly count: number
  readonly from: number
  readonly to: number
}

/** The run of words that each word belongs to, where these gaps begin a new one. */
export function runsOf(words: readonly Word[], gaps: readonly Gap[]): readonly Run[] {
  const starts = words.flatMap(({ gap }, place) => (place === 0 || gaps.includes(gap) ? [place] : []))
  return starts.flatMap((from, count) => {
    const run = { count, from, to: starts[count + 1] ?? words.length }
    return Array.from({ length: run.to - from }, () => run)
  })
}
