import { itemAt } from 'basics/lists'
import type { Phrase } from './phrases'
import { isOnPage, type ReadWord, readWords } from './reading/readWords'
import { runsOf } from './reading/wordsOf'

/** Some of the person's words that have a purpose together. */
export interface ReadPhrase extends Phrase {
  /** They stand on a page; they tell what to make; or they ask for something that isn't done. */
  readonly fate: 'headline' | 'row' | 'followed' | 'leftOut'
  /** They count the sentences and the paragraphs of the brief. */
  readonly sentence: number
  readonly paragraph: number
  /** Their line has a mark in front: "2)", "–". */
  readonly isMarked: boolean
}

export const isPlaced = ({ fate }: { readonly fate: string }): boolean => fate !== 'followed' && fate !== 'leftOut'

const fates = {
  told: 'followed',
  leftOut: 'leftOut',
  headline: 'headline',
  begins: 'row',
  goesOn: 'row',
} as const satisfies Record<ReadWord['role'], ReadPhrase['fate']>

/** Words that have a role together, with the marks around them. */
export function phrasesRead(brief: string): readonly ReadPhrase[] {
  const words = readWords(brief)
  const [sentences, paragraphs] = [runsOf(words, ['paragraph', 'line', 'sentence']), runsOf(words, ['paragraph'])]
  const starts = words.flatMap((word, place) => (begins(brief, word, words[place - 1]) ? place : []))
  return starts.map((start, index) => {
    const [first, ...others] = words.slice(start, starts[index + 1]) as [ReadWord, ...ReadWord[]]
    const [fate, sentence, from] = [fates[first.role], itemAt(sentences, start), first.whole.from]
    const end = (others.at(-1) ?? first).whole.to
    // "Stop. Look. Then lift." has its last stop, too, but the mark of "Could you make a poster for the open day?" is the request's.
    const isEnded = others.some(({ gap }) => gap === 'sentence') && brief[end] === '.'
    const isAsked = isPlaced({ fate }) && itemAt(words, sentence.from).role === 'told' && brief[end - 1] === '?'
    const to = end + Number(isEnded) - Number(isAsked)
    const { isMarked } = first
    const paragraph = itemAt(paragraphs, start).count
    return { text: brief.slice(from, to), from, to, fate, sentence: sentence.count, paragraph, isMarked }
  })
}

/** Each line and each quotation is for itself, but "raspberry sorbet (vegan)" is one thing. */
function begins(brief: string, word: ReadWord, before: ReadWord | undefined): boolean {
  const { gap, role, whole, isQuoted, isEnclosed } = word
  if (!before) return true
  if (role === 'begins') return brief[whole.from] !== '(' || gap !== 'mark' || !isOnPage(before.role)
  if (role !== 'goesOn' && role !== before.role) return true
  const isLine = gap === 'line' || gap === 'paragraph'
  return isLine || (role === 'leftOut' && gap === 'sentence') || (isQuoted && !isEnclosed && before.isQuoted)
}
