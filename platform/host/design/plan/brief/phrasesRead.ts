import { itemAt } from 'basics/lists'
import { type Phrase, part } from './phrases'
import { type ReadWord, readWords } from './reading/readWords'
import { isOnPage } from './reading/rolesOf'
import { runsOf } from './reading/wordsOf'
import { anything, toBeSaid } from './vocabulary'
import { consistsOf, isWhen } from './wholly'

/** Some of the person's words that have a purpose together. */
export interface ReadPhrase extends Phrase {
  /** They stand on a page, tell what to make, or say what it is to look like. */
  readonly fate: 'headline' | 'row' | 'told' | 'wished'
  /** It counts the sentences of the brief. */
  readonly sentence: number
  /** It counts the lists of the brief, as far as colons and sentences part them. All lines with a mark in front are one. */
  readonly list: number
}

export const markedList = -1

export const isPlaced = ({ fate }: { readonly fate: string }): boolean =>
  fate === 'headline' || fate === 'row' || fate === 'heading'

const fates = {
  told: 'told',
  wished: 'wished',
  headline: 'headline',
  begins: 'row',
  goesOn: 'row',
} as const satisfies Record<ReadWord['role'], ReadPhrase['fate']>

/** "My app", but not the slide "Team" */
const ofSomebody = /^(?:an?|the|my|our|eine?|die|das|(?:mein|unser)(?:en?)?)$/i

/** Words that have a role together, with the marks around them. */
export function phrasesRead(brief: string): readonly ReadPhrase[] {
  const words = readWords(brief)
  const sentences = runsOf(words, ['paragraph', 'line', 'sentence'])
  const lists = runsOf(words, ['paragraph', 'line', 'sentence', 'colon'])
  const starts = words.flatMap((word, place) => (begins(brief, word, words[place - 1]) ? place : []))
  const phrases = starts.map((start, index): ReadPhrase => {
    const [first, ...others] = words.slice(start, starts[index + 1]) as [ReadWord, ...ReadWord[]]
    const [sentence, from] = [itemAt(sentences, start), first.whole.from]
    const isEmpty =
      others.length === 0 && consistsOf(first.text, anything) && ofSomebody.test(words[start - 1]?.text ?? '')
    const end = (others.at(-1) ?? first).whole.to
    const isSaid =
      (first.role === 'wished' && toBeSaid.test(brief.slice(from, end))) ||
      // The first of several is no headline.
      (first.role === 'headline' && /captions: $/i.test(brief.slice(0, from)))
    const fate = isEmpty ? 'told' : isSaid ? 'row' : fates[first.role]
    // "Stop. Look. Then lift." has its last stop, too, but the mark of "Could you make a poster for the open day?" is the request's.
    const isEnded = others.some(({ gap }) => gap === 'sentence') && brief[end] === '.'
    const isAsked =
      isPlaced({ fate }) &&
      itemAt(words, sentence.from).role === 'told' &&
      itemAt(words, sentence.to - 1).whole.to === end
    const to = isAsked ? from + brief.slice(from, end).replace(/[?!]+$/, '').length : end + Number(isEnded)
    // "3. Rinse. Last slide: follow us"
    const isCounted = first.isMarked && itemAt(words, sentence.from).gap !== 'sentence'
    const list = isCounted ? markedList : itemAt(lists, start).count
    return { text: brief.slice(from, to), from, to, fate, sentence: sentence.count, list }
  })
  return withWordsInFront(brief, phrases).filter(({ fate, text }) => fate !== 'told' || !/^(?:and|und|&)$/i.test(text))
}

const small = 'from|until|till|before|after|ab|bis|seit|vor|nach'
const german = '(?:in|an|auf|bei|hinter|neben|unter|zwischen|gegenüber)(?=>de[rmn] )'
const news =
  "(?:(?:we(?:[’']re| are)?|wir) )?(?:opening|launching|starting|closing|moving|playing|raising|(?:ask|look)ing for|eröffnen|starten|schließen|suchen|spielen|ziehen|feiern)(?: (?!is(?!\\p{L}))\\p{L}+){0,3}"
/** "From" Monday, "in" der Birkenallee, "we're opening a second" café: without these words a phrase would say something else. */
const inFront = new RegExp(`(?<!\\p{L})(?:${small}|${german}|${news})(?=>)`, 'iu')

/** Gives phrases what stands in front of them and belongs there, though it was read as said to whoever designs. */
function withWordsInFront(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const found: ReadPhrase[] = []
  for (const phrase of phrases) {
    const before = found.at(-1)
    const isNext = phrase.fate === 'row' && before?.fate === 'told' && /^ $/.test(brief.slice(before.to, phrase.from))
    const start = isNext ? `${before.text}>${phrase.text}`.search(inFront) : -1
    const from = before && start >= 0 ? before.from + start : phrase.from
    if (before && start >= 0) found.splice(-1, 1, ...(start > 0 ? [part(before, 0, start)] : []))
    found.push({ ...phrase, from, text: brief.slice(from, phrase.to) })
  }
  return found
}

/** Each line is for itself, but "raspberry sorbet (vegan)" is one thing. */
function begins(brief: string, word: ReadWord, before: ReadWord | undefined): boolean {
  const { gap, role, whole } = word
  if (!before) return true
  // "Our band Soggy Biscuit", "our food truck Bun Intended"
  const isOfName =
    before.role === 'headline' && gap === 'none' && /^\p{Lu}.* \p{Lu}/u.test(`${before.text} ${word.text}`)
  // Each of several sayings is one.
  if (word.isQuoted && !word.isEnclosed && before.isQuoted) return true
  if (role === 'begins' && isOfName && !isWhen(word.text)) return false
  if (role === 'begins') return brief[whole.from] !== '(' || gap !== 'mark' || !isOnPage(before.role)
  if (role !== 'goesOn' && role !== before.role) return true
  if (role === 'told' && gap === 'sentence') return true
  return gap === 'line' || gap === 'paragraph' || (role === 'wished' && gap !== 'none' && gap !== 'mark')
}
