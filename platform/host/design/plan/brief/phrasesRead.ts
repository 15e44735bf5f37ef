import { itemAt } from 'basics/lists'
import { type Kind, valuesIn } from '../../values/valuesIn'
import { type ReadWord, readBrief } from './reading/readBrief'
import { isOnPage } from './reading/rolesOf'
import { clauseEnds, type Phrase, runsOf, sentenceEnds } from './reading/wordsOf'
import { hasKind } from './vocabulary'
import { isContact, isLeaning } from './wholly'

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
  const phrases = starts.flatMap((start, index): readonly ReadPhrase[] => {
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
  return joined(brief, phrases)
}

/** What can't begin a phrase: "Ninety years and | still beating us", "Junge Familie | sucht 3 Zimmer" */
const goingOn =
  /^(?:still|also|just|even|auch|noch immer|immer noch|(?:(?!wir|we)\p{L}+ )?(?:sucht|suchen)|needs?|is|are|ist|sind)(?!\p{L})/iu
/** "Am Montag wird, | von 8 bis 14 Uhr, | das Wasser abgestellt" */
const opened = /(?<!\p{L})(?:wird|werden)(?! \d|\p{L})/iu
const closed = /\p{L}*ge\p{L}+(?:t|en)[.!]?$/u
const whole: readonly Kind[] = ['date', 'hours', 'time', 'price']

/** The same with those in one that say nothing alone: where a date lies across them, or one goes on with the other. */
function joined(brief: string, phrases: readonly ReadPhrase[]): readonly ReadPhrase[] {
  const values = valuesIn(brief).filter(({ kind }) => whole.includes(kind))
  const all: ReadPhrase[] = []
  for (const phrase of phrases) {
    const last = all.at(-1)
    const between = last ? brief.slice(last.to, phrase.from) : ''
    const isAcross = () => values.some(({ from, to }) => from < (last?.to ?? 0) && phrase.from < to)
    const isNext =
      (/^ (?:and |und |& )?$/.test(between) && goingOn.test(phrase.text)) ||
      (between === ' ' && isLeaning(last?.text.split(' ').at(-1))) ||
      // "Momo – Lea K."
      (/^ [–—-] $/.test(between) && last?.fate === 'row' && phrase.fate === 'row')
    const isWithin = () => /^,? $/.test(between) && opened.test(last?.text ?? '') && !closed.test(last?.text ?? '')
    const isPart = last && isPlaced(last) && isPlaced(phrase) && !/[.!?]$/.test(last.text)
    if (isPart && (isNext || isAcross() || isWithin())) {
      const fate = last.fate === 'headline' || phrase.fate === 'headline' ? 'headline' : 'row'
      all.splice(-1, 1, { ...last, text: brief.slice(last.from, phrase.to), to: phrase.to, fate })
    } else all.push(phrase)
  }
  return all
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
      if (!isDoubtful || joining.test(text)) last.sure = place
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
