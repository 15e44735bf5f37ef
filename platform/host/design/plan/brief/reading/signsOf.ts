import { itemAt } from 'basics/lists'
import { days, months } from '../wholly'
import type { Word } from './wordsOf'

/** What there is to notice about the words of a message, as far as it tells what they are for. */
export interface Signs {
  /** Of each word. */
  readonly words: readonly (readonly string[])[]
  /** Of each step from the word before it; nothing within a quotation or a bracket, where a role never changes. */
  readonly steps: readonly (readonly string[] | undefined)[]
}

const when = new RegExp(`^(?:${days}|${months}|am|pm|uhr|today|tomorrow|tonight|heute|morgen)$`, 'iu')

/** Whatever has a number or names a day is like all others of its kind. */
const meant = ({ text }: Word): string =>
  when.test(text) ? 'WHEN' : /\d/.test(text) ? shapeOf(text) : text.toLowerCase().replaceAll('’', "'")

const shapes: readonly (readonly [shape: string, pattern: RegExp])[] = [
  ['PRICE', /^[€$£]\d|\d[€$£]$/],
  ['PHONE', /^(?:\+|0\d{3})/],
  ['ADDRESS', /@|^www\.|^https?:|\.\p{L}{2,}(?:\/|$)/u],
  ['CLOCK', /^\d{1,2}[:.]\d{2}$/],
  ['SMALL', /^\d{1,2}$/],
  ['YEAR', /^\d{4}$/],
  ['NUMBER', /^\d/],
  ['CAPITALS', /^\p{Lu}{2,}$/u],
  ['NAME', /^\p{Lu}/u],
  ['WORD', /^\p{L}/u],
]
const shapeOf = (text: string): string => shapes.find(([, pattern]) => pattern.test(text))?.[0] ?? 'SIGN'

const isNumber = ({ text }: Word): boolean => /\d/.test(text)

export function signsOf(words: readonly Word[], isRequest: (word: Word) => boolean): Signs {
  const all = words.map(meant)
  const at = (place: number) => all[place] ?? (place < 0 ? '^' : '$')
  const gapAt = (place: number) => words[place]?.gap ?? 'end'
  const clauses = runsOf(words, ['paragraph', 'line', 'sentence', 'item', 'colon', 'mark'])
  const sentences = runsOf(words, ['paragraph', 'line', 'sentence'])
  const lines = runsOf(words, ['paragraph', 'line'])
  const paragraphs = runsOf(words, ['paragraph'])
  const hasQuotes = words.some(({ isQuoted }) => isQuoted)
  const [firstNumber, lastNumber] = [words.findIndex(isNumber), words.findLastIndex(isNumber)]
  /** "Poster for our swim" is followed by a day, but "Card for our teacher" by what stands on it. */
  const tells = (clause: Run | undefined): string => {
    const own = clause ? words.slice(clause.from, clause.to) : []
    if (own.some(isRequest)) return 'request'
    if (own.some((word) => meant(word) === 'WHEN')) return 'when'
    return own.some(isNumber) ? 'number' : own.length > 5 ? 'long' : own.length > 2 ? 'some' : `${own.length > 0}`
  }
  let isAsked = false
  const signs = words.map((word, place) => {
    const [clause, sentence] = [itemAt(clauses, place), itemAt(sentences, place)]
    const [line, paragraph] = [itemAt(lines, place), itemAt(paragraphs, place)]
    const others = itemAt(lines, paragraph.to - 1).count - itemAt(lines, paragraph.from).count
    const isWholeLine = line.from === sentence.from && line.to === sentence.to
    const stage = `${isAsked} ${Math.min(3, sentence.count)}`
    isAsked ||= isRequest(word)
    const [said, text] = [at(place), word.text.toLowerCase()]
    return [
      said,
      `${text.slice(0, 4)}…`,
      `…${text.slice(-3)}`,
      `is ${shapeOf(word.text)}`,
      `after ${at(place - 1)}`,
      `before ${at(place + 1)}`,
      `${at(place - 1)} ${said}`,
      `stage ${stage}`,
      `lines ${Math.min(3, others)} ${word.isMarked} ${isWholeLine}`,
      `asked ${isAsked} ${word.isQuoted} ${word.isMarked}`,
      `between ${gapAt(clause.from)} ${gapAt(clause.to)}`,
      `between ${gapAt(clause.from)} ${gapAt(clause.to)} ${Math.min(6, clause.to - clause.from)}`,
      `sentence ${at(sentence.from)} ${at(sentence.from + 1)}`,
      `numbers ${firstNumber < sentence.from} ${lastNumber < sentence.to}`,
      `quotes ${hasQuotes} ${word.isQuoted}`,
      `last ${sentence.to === words.length} ${said}`,
      `rest ${Math.min(4, sentence.to - place)} ${stage}`,
      `clause ${tells(clause)} then ${tells(clauses[clause.to])} ${stage}`,
    ]
  })
  const steps = words.map(({ gap, text, isEnclosed }, place) =>
    isEnclosed
      ? undefined
      : [
          gap,
          `${gap} ${shapeOf(words[place - 1]?.text ?? '')} ${shapeOf(text)}`,
          `${gap} after ${at(place - 1)}`,
          `${gap} after ${at(place - 2)} ${at(place - 1)}`,
          `${gap} before ${at(place)}`,
        ],
  )
  return { words: signs, steps }
}

interface Run {
  readonly count: number
  readonly from: number
  readonly to: number
}

/** The run of words that each word belongs to, where these gaps begin a new one. */
function runsOf(words: readonly Word[], gaps: readonly Word['gap'][]): readonly Run[] {
  const starts = words.flatMap(({ gap }, place) => (place === 0 || gaps.includes(gap) ? [place] : []))
  return starts.flatMap((from, count) => {
    const to = starts[count + 1] ?? words.length
    return Array.from({ length: to - from }, () => ({ count, from, to }))
  })
}
