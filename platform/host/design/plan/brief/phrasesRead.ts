import { itemAt } from 'basics/lists'
import { type Phrase, part } from './phrases'
import { type ReadWord, readBrief } from './reading/readBrief'
import { isOnPage } from './reading/rolesOf'
import { runsOf } from './reading/wordsOf'
import { hasKind } from './vocabulary'
import { isContact, isSpoken } from './wholly'

/** Some of the person's words that have a purpose together. */
export interface ReadPhrase extends Phrase {
  /** They stand on a page, tell what to make, say what it is to look like, or must not be printed. */
  readonly fate: 'headline' | 'row' | 'told' | 'wished' | 'withheld'
  /** It counts the sentences of the brief. */
  readonly sentence: number
  /** It counts the lists of the brief, as far as colons and sentences part them. All lines with a mark in front are one. */
  readonly list: number
}

export const markedList = -1
/** So many things after each other are a list. */
export const fewestListed = 3

export const isPlaced = ({ fate }: { readonly fate: string }): boolean =>
  fate === 'headline' || fate === 'row' || fate === 'heading'

const fates = {
  told: 'told',
  wished: 'wished',
  withheld: 'withheld',
  headline: 'headline',
  begins: 'row',
  goesOn: 'row',
} as const satisfies Record<ReadWord['role'], ReadPhrase['fate']>

/** Words that have a role together, with the marks around them. */
export function phrasesRead(brief: string, chosen?: readonly string[]): readonly ReadPhrase[] {
  const { words } = readBrief(brief, chosen)
  const sentences = runsOf(words, ['paragraph', 'line', 'sentence'])
  // "Vegetarian: stuffed squash" is one of several dishes.
  const apart = words.map(
    (word): ReadWord => (word.gap === 'colon' && word.role === 'goesOn' ? { ...word, gap: 'none' } : word),
  )
  const lists = runsOf(apart, ['paragraph', 'line', 'sentence', 'colon'])
  const starts = words.flatMap((word, place) => {
    const asked = itemAt(sentences, Math.max(0, place - 1))
    // "A rota for our charity shop? Monday: …"
    const isNew = word.gap === 'sentence' && itemAt(words, asked.from).role === 'told'
    return isNew || begins(brief, word, words[place - 1]) ? place : []
  })
  const phrases = starts.map((start, index): ReadPhrase => {
    const [first, ...others] = words.slice(start, starts[index + 1]) as [ReadWord, ...ReadWord[]]
    const [sentence, from] = [itemAt(sentences, start), first.whole.from]
    const end = (others.at(-1) ?? first).whole.to
    const { role } = others.find((word) => word.role === 'headline') ?? first
    const fate = fates[role]
    // The mark of "Could you make a poster for the open day?" is the request's.
    const isAsked =
      isPlaced({ fate }) &&
      itemAt(words, sentence.from).role === 'told' &&
      itemAt(words, sentence.to - 1).whole.to === end
    const to = isAsked ? from + brief.slice(from, end).replace(/[?!]+$/, '').length : end
    // "3. Rinse. Last slide: follow us"
    const isCounted = first.isMarked && itemAt(words, sentence.from).gap !== 'sentence'
    const list = isCounted ? markedList : itemAt(lists, start).count
    return { text: brief.slice(from, to), from, to, fate, sentence: sentence.count, list }
  })
  return withWordsBetween(brief, words, phrases).filter(({ fate, text }) => fate !== 'told' || !joining.test(text))
}

const mostBetween = 4
const joining = /^(?:and|und|&)$/i
/** "General meeting of the rowing club" */
const belonging = /^(?:of(?: the| our)?|des|der|vom|von(?: der)?|unsere[rs])$/i
const leading = /^(?:our|my|the|an?|these|there|unsere?|meine?|eine?|der|die|das|es|dazu|danach|dann|damit|dort)$/i

/**
 * "We meet" on Mondays, our choir "is" looking for tenors: what stands in front of a phrase and may belong to it does, since without
 * it the phrase may say something else. Between two phrases it makes one of them.
 */
function withWordsBetween(
  brief: string,
  words: readonly ReadWord[],
  phrases: readonly ReadPhrase[],
): readonly ReadPhrase[] {
  const found: ReadPhrase[] = []
  const isNext = (before: ReadPhrase, { from }: Phrase) => /^ $/.test(brief.slice(before.to, from))
  for (const phrase of phrases) {
    const [last, before] = [found.at(-2), found.at(-1)]
    const isNear = isPlaced(phrase) && !isContact(phrase.text) && before?.fate === 'told' && isNext(before, phrase)
    const told = isNear ? words.filter(({ from, to }) => from >= before.from && to <= before.to) : []
    const isSure = ({ isDoubtful, text }: ReadWord) => !isDoubtful || joining.test(text)
    // "Our street is having a party" needs its first word.
    const isLed = isSpoken(phrase.text) && leading.test(told.at(-1)?.text ?? '')
    const isOf = isNear && belonging.test(before.text) && last !== undefined && isPlaced(last) && isNext(last, before)
    const own = told.slice(isOf ? 0 : isLed ? -1 : told.findLastIndex(isSure) + 1)
    // "A shelter running a campaign for October" still asks for a campaign.
    const isAsked = hasKind(own.map(({ text }) => text).join(' '))
    const { from } = (own.length <= mostBetween && !isAsked ? own[0] : undefined) ?? phrase
    const isOne = last?.sentence === phrase.sentence && isPlaced(last) && before && isNext(last, before)
    if (isOne && from === before.from) {
      const fate = phrase.fate === 'headline' ? phrase.fate : last.fate
      found.splice(-2, 2, { ...last, fate, text: brief.slice(last.from, phrase.to), to: phrase.to })
    } else if (before && from < phrase.from && phrase.fate === 'row') {
      found.splice(-1, 1, ...(from > before.from ? [part(before, 0, from - before.from)] : []))
      found.push({ ...phrase, from, text: brief.slice(from, phrase.to) })
    } else found.push(phrase)
  }
  return found
}

/** "Trainingspläne, die sich anpassen" */
const dependent = /^(?:which|whose|weil|damit|(?:der|die|das) (?:sich|man|dich|dir|uns))(?!\p{L})/u

/** Each line is for itself, but "raspberry sorbet (vegan)" is one thing. */
function begins(brief: string, word: ReadWord, before: ReadWord | undefined): boolean {
  const { gap, role, whole } = word
  if (!before) return true
  const isPart = brief[whole.from] === '(' ? gap === 'mark' : gap === 'item' && dependent.test(brief.slice(whole.from))
  // "Our bakery Kornblume"
  const isNamed = isOnPage(before.role) && gap === 'none' && /^\p{Ll}/u.test(before.text) && /^\p{Lu}/u.test(word.text)
  if (isNamed && isOnPage(role)) return false
  if (role === 'begins') return !isPart || !isOnPage(before.role)
  if (role !== 'goesOn' && role !== before.role) return true
  if ((role === 'told' || role === 'withheld') && gap === 'sentence') return true
  return gap === 'line' || gap === 'paragraph' || (role === 'wished' && gap !== 'none' && gap !== 'mark')
}
