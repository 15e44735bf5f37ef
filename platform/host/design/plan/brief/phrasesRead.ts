import { itemAt } from 'basics/lists'
import { type ReadWord, readBrief } from './reading/readBrief'
import { isOnPage } from './reading/rolesOf'
import { clauseEnds, type Phrase, runsOf, sentenceEnds } from './reading/wordsOf'
import { hasKind } from './vocabulary'
import { isContact } from './wholly'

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

export const isPlaced = ({ fate }: { readonly fate: string }): boolean =>
  fate === 'headline' || fate === 'row' || fate === 'heading'

/** Words that have a role together, with the marks around them. */
export function phrasesRead(brief: string, chosen?: readonly string[]): readonly ReadPhrase[] {
  const words = withLeads(readBrief(brief, chosen).words)
  const sentences = runsOf(words, sentenceEnds)
  const begins = ({ gap, role, text, whole, isPart: isOne }: PhraseWord, place: number): boolean => {
    const before = words[place - 1]
    // "Raspberry sorbet (vegan)", "our bakery Kornblume"
    const isPart =
      isOne ||
      (gap === 'mark' && brief[whole.from] === '(') ||
      (gap === 'none' && /^\p{Lu}/u.test(text) && /^\p{Ll}/u.test(before?.text ?? ''))
    if (!before || (isPart && isOnPage(role) && isOnPage(before.role))) return !before
    const isOther = role === 'begins' || (role === 'goesOn' ? !isOnPage(before.role) : role !== before.role)
    return isOther || (role === 'wished' ? clauseEnds : sentenceEnds).includes(gap)
  }
  const starts = words.flatMap((word, place) => (begins(word, place) ? place : []))
  let list = 0
  return starts.flatMap((start, index): readonly ReadPhrase[] => {
    const own = words.slice(start, starts[index + 1])
    const [first, last, sentence] = [itemAt(own, 0), itemAt(own, own.length - 1), itemAt(sentences, start)]
    const said = brief.slice(first.whole.from, last.whole.to)
    // The mark of "Could you make a poster for the open day?" is the request's.
    const isAsked =
      isOnPage(first.role) &&
      first.gap !== 'colon' &&
      itemAt(words, sentence.from).role === 'told' &&
      words[sentence.to - 1] === last
    const text = isAsked ? said.replace(/[?!]+$/, '') : said
    if ([...sentenceEnds, 'colon'].includes(first.gap)) list++
    // "3. Rinse. Last slide: follow us"
    const isCounted = first.isMarked && itemAt(words, sentence.from).gap !== 'sentence'
    const fate: ReadPhrase['fate'] = own.some(({ role }) => role === 'headline')
      ? 'headline'
      : isOnPage(first.role)
        ? 'row'
        : first.role
    const phrase = { text, from: first.whole.from, to: first.whole.from + text.length, fate }
    return fate === 'told' && joining.test(text)
      ? []
      : [{ ...phrase, sentence: sentence.count, list: isCounted ? markedList : list }]
  })
}

/** It belongs to the phrase of the word before it, whatever they were read as. */
interface PhraseWord extends ReadWord {
  readonly isPart?: boolean
}

const mostLeading = 4
const joining = /^(?:and|und|&|so|that|dass|add|says?)$/i
/** "General meeting of the rowing club" */
const belonging = /^(?:of(?: the| our)?|des|der|vom|von(?: der)?|für|unsere[rs])$/i

/**
 * "We meet" on Mondays, our choir "is" looking for tenors: what stands in front of a phrase and may belong to it does, since without
 * it the phrase may say something else. Between two phrases it makes one of them.
 */
function withLeads(words: readonly ReadWord[]): readonly PhraseWord[] {
  const found: PhraseWord[] = [...words]
  const last = { placed: -1, sure: -1, parted: -1 }
  for (const [place, { role, gap, text, isDoubtful }] of words.entries()) {
    if (gap !== 'none') last.parted = place
    if (!isOnPage(role)) {
      // "Unser" Hund ist weg
      const isOwn = sentenceEnds.includes(gap) && /^(?:our|my|unsere?|meine?)$/i.test(text)
      if ((!isDoubtful && !isOwn) || joining.test(text)) last.sure = place
      continue
    }
    const between = words.slice(last.placed + 1, place)
    const isOf = last.placed >= 0 && belonging.test(textOf(between))
    const from = isOf ? last.placed + 1 : Math.max(last.placed + 1, last.sure + 1, last.parted)
    last.placed = place
    const lead = words.slice(from, place)
    if (gap !== 'none' || lead.length === 0 || lead.length > mostLeading || isContact(text) || hasKind(textOf(lead)))
      continue
    const isPart = from > 0 && itemAt(words, from).gap === 'none' && isOnPage(itemAt(words, from - 1).role)
    if (role === 'headline' && !isPart) continue
    const part = role === 'headline' ? role : 'goesOn'
    for (const [next, word] of [...lead, itemAt(words, place)].entries())
      found[from + next] = isPart || next > 0 ? { ...word, role: part, isPart: true } : { ...word, role: 'begins' }
  }
  return found
}

const textOf = (words: readonly ReadWord[]): string => words.map(({ text }) => text).join(' ')
