import { itemAt } from 'basics/lists'
import type { Phrase } from './phrases'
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
  /** Their line has a mark in front: "2)", "–". */
  readonly isMarked: boolean
}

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
  const words = withSmallWords(readWords(brief))
  const sentences = runsOf(words, ['paragraph', 'line', 'sentence'])
  const starts = words.flatMap((word, place) => (begins(brief, word, words[place - 1]) ? place : []))
  return starts.map((start, index) => {
    const [first, ...others] = words.slice(start, starts[index + 1]) as [ReadWord, ...ReadWord[]]
    const [sentence, from] = [itemAt(sentences, start), first.whole.from]
    const isEmpty =
      others.length === 0 && consistsOf(first.text, anything) && ofSomebody.test(words[start - 1]?.text ?? '')
    const end = (others.at(-1) ?? first).whole.to
    const isSaid = first.role === 'wished' && toBeSaid.test(brief.slice(from, end))
    const fate = isEmpty ? 'told' : isSaid ? 'row' : fates[first.role]
    // "Stop. Look. Then lift." has its last stop, too, but the mark of "Could you make a poster for the open day?" is the request's.
    const isEnded = others.some(({ gap }) => gap === 'sentence') && brief[end] === '.'
    const isAsked =
      isPlaced({ fate }) &&
      itemAt(words, sentence.from).role === 'told' &&
      itemAt(words, sentence.to - 1).whole.to === end
    const to = isAsked ? from + brief.slice(from, end).replace(/[?!]+$/, '').length : end + Number(isEnded)
    const { isMarked } = first
    return { text: brief.slice(from, to), from, to, fate, sentence: sentence.count, isMarked }
  })
}

/** "From Monday", "bis 18 Uhr", "in der Birkenallee": without the word in front a phrase would say something else. */
const withSmallWords = (words: readonly ReadWord[]): readonly ReadWord[] =>
  words.map((word, place) => {
    const [before, next] = [words[place - 1], words[place + 1]]
    const isTaken = before && isSmall(before, word)
    if (next && isSmall(word, next)) return { ...word, role: 'begins' }
    return isTaken ? { ...word, role: 'goesOn' } : word
  })

const isSmall = (word: ReadWord, next: ReadWord): boolean =>
  !isOnPage(word.role) &&
  next.role === 'begins' &&
  next.gap === 'none' &&
  (/^(?:from|until|till|before|after|ab|bis|seit|vor|nach)$/i.test(word.text) ||
    (/^(?:der|dem|den)$/.test(next.text) &&
      /^(?:in|an|auf|bei|hinter|neben|unter|zwischen|gegenüber)$/i.test(word.text)))

/** Each line is for itself, but "raspberry sorbet (vegan)" is one thing. */
function begins(brief: string, word: ReadWord, before: ReadWord | undefined): boolean {
  const { gap, role, whole } = word
  if (!before) return true
  // "Our band Soggy Biscuit", "our food truck Bun Intended"
  const isOfName =
    before.role === 'headline' && gap === 'none' && /^\p{Lu}.* \p{Lu}/u.test(`${before.text} ${word.text}`)
  if (role === 'begins' && isOfName && !isWhen(word.text)) return false
  if (role === 'begins') return brief[whole.from] !== '(' || gap !== 'mark' || !isOnPage(before.role)
  if (role !== 'goesOn' && role !== before.role) return true
  return gap === 'line' || gap === 'paragraph' || (role === 'wished' && gap !== 'none' && gap !== 'mark')
}
