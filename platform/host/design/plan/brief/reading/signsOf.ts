import { itemAt } from 'basics/lists'
import { colorWordsIn } from '../../look/colorsWished'
import { lookWords } from '../../look/themes'
import { formats, hasKind, says } from '../vocabulary'
import { days, months } from '../wholly'
import { betweenClauses, type Run, runsOf, type Word } from './wordsOf'

/** What there is to notice about the words of a message, as far as it tells what they are for: the places of the weights that it has. */
export interface Signs {
  /** Of each word. */
  readonly words: readonly (readonly number[])[]
  /** Of each step from the word before it; nothing within a quotation or a bracket, where a role never changes. */
  readonly steps: readonly (readonly number[] | undefined)[]
}

/** So many signs are told apart: those that share a place hardly ever meet. */
export const wordSigns = 2 ** 17
export const stepSigns = 2 ** 15

function placeOf(sign: string, places: number): number {
  let hash = 0x811c9dc5
  for (let at = 0; at < sign.length; at++) hash = Math.imul(hash ^ sign.charCodeAt(at), 0x01000193)
  return ((hash ^ (hash >>> 15)) >>> 0) % places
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
const shapeOf = (text = ''): string => shapes.find(([, pattern]) => pattern.test(text))?.[0] ?? 'SIGN'

const isNumber = ({ text }: Word): boolean => /\d/.test(text)
export const isLook = ({ text }: Word): boolean =>
  !hasKind(text) && says(text, ...colorWordsIn, ...lookWords, ...formats)

export function signsOf(words: readonly Word[]): Signs {
  const all = words.map(meant)
  const at = (place: number) => all[place] ?? (place < 0 ? '^' : '$')
  const gapAt = (place: number) => words[place]?.gap ?? 'end'
  const clauses = runsOf(words, betweenClauses)
  const sentences = runsOf(words, ['paragraph', 'line', 'sentence'])
  const lines = runsOf(words, ['paragraph', 'line'])
  const paragraphs = runsOf(words, ['paragraph'])
  const asked = words.findIndex(({ text }) => hasKind(text))
  const clausesTold = new Map([...new Set(clauses)].map((clause) => [clause, whatIsIn(clause, words, all)]))
  const told = (clause: Run | undefined) =>
    (clause && clausesTold.get(clause)) ?? { tells: 'end', looks: 'none', bag: [] }
  const signs = words.map((word, place) => {
    const [clause, sentence] = [itemAt(clauses, place), itemAt(sentences, place)]
    const [line, paragraph] = [itemAt(lines, place), itemAt(paragraphs, place)]
    const others = itemAt(lines, paragraph.to - 1).count - itemAt(lines, paragraph.from).count
    const isWholeLine = line.from === sentence.from && line.to === sentence.to
    const isAsked = asked >= 0 && asked < place
    const [said, text] = [at(place), word.text.toLowerCase()]
    const { tells, looks, bag } = told(clause)
    const around = `${gapAt(clause.from)} ${gapAt(clause.to)}`
    return [
      `${text.slice(0, 4)}…`,
      `…${text.slice(-3)}`,
      `${at(place - 1)} ${said}`,
      `${said} ${at(place + 1)}`,
      `two before ${at(place - 2)}`,
      `two after ${at(place + 2)}`,
      ...bag.map((each) => `with ${each}`),
      `is ${shapeOf(word.text)}`,
      `lines ${Math.min(3, others)} ${word.isMarked} ${isWholeLine}`,
      `between ${around}`,
      `between ${around} ${Math.min(6, clause.to - clause.from)}`,
      `sentence ${at(sentence.from)} ${at(sentence.from + 1)}`,
      `look ${looks}`,
      `look ${looks} ${said}`,
      `look ${looks} ${around} ${clause.to === words.length}`,
      `clause ${tells} then ${told(clauses[clause.to]).tells} ${isAsked} ${Math.min(3, sentence.count)}`,
    ].map((sign) => placeOf(sign, wordSigns))
  })
  const steps = words.map(({ gap, text, isEnclosed }, place) => {
    const clause = itemAt(clauses, place)
    const known = [
      `${shapeOf(words[place - 1]?.text)} ${shapeOf(text)}`,
      `after ${at(place - 1)}`,
      `after ${at(place - 2)} ${at(place - 1)}`,
      `before ${at(place)}`,
      `between ${at(place - 1)} ${at(place)}`,
      `rest ${gapAt(clause.to)} ${Math.min(6, clause.to - place)}`,
      `clause ${told(clause).tells}`,
    ]
    return isEnclosed ? undefined : known.map((sign) => placeOf(`${gap} ${sign}`, stepSigns))
  })
  return { words: signs, steps }
}

/** Of longer clauses the beginning tells enough. */
const wordsNoted = 14

function whatIsIn({ from, to }: Run, words: readonly Word[], all: readonly string[]) {
  const own = words.slice(from, to)
  const isKind = own.some(({ text }) => hasKind(text))
  const looks = own.filter(isLook).length
  /** "Poster for our swim" is followed by a day, but "Card for our teacher" by what stands on it. */
  const size = own.length > 5 ? 'long' : own.length > 2 ? 'some' : 'short'
  return {
    tells: isKind ? 'request' : all.slice(from, to).includes('WHEN') ? 'when' : own.some(isNumber) ? 'number' : size,
    looks: looks === 0 ? 'none' : looks * 2 >= own.length ? 'most' : 'some',
    bag: [...new Set(all.slice(from, from + Math.min(wordsNoted, own.length)))],
  }
}
