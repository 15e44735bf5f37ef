import { itemAt } from 'basics/lists'
import type { Span } from '../../../values/valuesIn'
import { hasKind, ofLooks } from '../vocabulary'
import { withheldIn } from '../withheld'
import { Draft } from './Draft'
import {
  announcesList,
  headsList,
  isAbout,
  isHeldBack,
  isOfThemselves,
  isOpenly,
  meaningOf,
  saidToDesigner,
  saidToReader,
} from './meaningOf'
import { isOnPage, type Role } from './rolesOf'
import { type Phrase, type Run, runsOf, sentenceEnds, type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  /** What must not be printed is withheld, whatever it was read as. */
  readonly role: Role | 'withheld'
  /** It was read as said to whoever designs, but may as well be meant for the page. */
  readonly isDoubtful: boolean
}

export interface Reading {
  readonly words: readonly ReadWord[]
  /** What may be for the page, or said to whoever designs: only the person knows. */
  readonly unsure: readonly Phrase[]
}

/** A message is asked for several times while its design is planned. */
let last: { readonly brief: string; readonly chosen?: readonly string[]; readonly reading: Reading } | undefined

/** What each word of a brief is for. With the phrases that the person has `chosen` for the page, none is unsure any more. */
export function readBrief(brief: string, chosen?: readonly string[]): Reading {
  if (last?.brief !== brief || last.chosen !== chosen) last = { brief, chosen, reading: read(brief, chosen) }
  return last.reading
}

const isWithin = (spans: readonly Span[]) => (word: Span) =>
  spans.some(({ from, to }) => from <= word.from && word.to <= to)

function read(brief: string, chosen: readonly string[] | undefined): Reading {
  const all = wordsOf(brief)
  const isWithheld = isWithin(withheldIn(brief, all))
  // The rest is read as if nothing else had been said.
  const words = all.filter((word) => !isWithheld(word))
  const draft = new Draft(brief, words)
  readLooks(draft)
  const unsure = settled(draft, readClauses(draft), chosen)
  readLists(draft)
  const isToReader = isWithin(saidToReader(brief))
  for (const { from, to } of runsWhere(words, isToReader)) draft.put({ from, to })
  const isToDesigner = isWithin(saidToDesigner(brief))
  const read = new Map(
    words.map((word, place) => {
      const role = isToDesigner(word) ? 'told' : itemAt(draft.found, place)
      return [word, { ...word, role, isDoubtful: role === 'told' && isOnPage(itemAt(draft.doubt, place)) }]
    }),
  )
  return {
    words: all.map((word) => read.get(word) ?? { ...word, role: 'withheld', isDoubtful: false }),
    unsure: chosen ? [] : unsure,
  }
}

/** "Style: calm, no hearts" */
function readLooks(draft: Draft): void {
  for (const sentence of draft.sentences) {
    const colon = draft.words.slice(sentence.from + 1, sentence.to).findIndex(({ gap }) => gap === 'colon')
    const label = draft.phraseOf({ from: sentence.from, to: sentence.from + colon + 1 }).text
    const look = colon < 0 ? undefined : [...label.matchAll(ofLooks)].at(-1)
    // What somebody doesn't like is no wish.
    if (look && look.index + look[0].length === label.length)
      draft.give(sentence, () => (/(?:nicht|dislikes)$/i.test(label) ? 'told' : 'wished'))
  }
}

interface Asked {
  readonly open: readonly Run[]
  /** What may be told in confidence. */
  readonly secret: readonly Run[]
}

/** Heeds what the clauses say of themselves, and finds those of which only the person knows what they are for. */
function readClauses(draft: Draft): Asked {
  const [open, secret]: [Run[], Run[]] = [[], []]
  for (const [place, clause] of draft.clauses.entries()) {
    const [said, before] = [draft.clauseOf(clause), draft.clauses[place - 1]]
    const meaning = meaningOf(said)
    if (meaning === 'taste') draft.give(clause, () => 'wished')
    if (meaning === 'theirs') draft.doubtAll(clause)
    if (meaning === 'cried' || meaning === 'offered') draft.put(clause)
    if (meaning === 'demanded') {
      if (before) draft.put(before)
      draft.give(clause, (place) => (draft.found[place] === 'wished' ? 'wished' : 'told'))
    }
    if (before && itemAt(draft.words, clause.from).gap === 'item' && isAbout(said, draft.clauseOf(before)))
      secret.push(before, clause)
    if (meaning === 'unsure') (isHeldBack(said.text) || isOfThemselves(said.text) ? secret : open).push(clause)
  }
  return { open, secret }
}

/** The phrases to ask about. What the person has chosen is put on the page, and what may be a secret isn't as long as nobody says so. */
function settled(draft: Draft, { open, secret }: Asked, chosen: readonly string[] | undefined): readonly Phrase[] {
  const asked = draft.clauses.filter((clause) => open.includes(clause) || secret.includes(clause))
  const isAside = ({ from, to }: Run) => !draft.usual.slice(from, to).some(isOnPage)
  /** Whoever tells a secret has to say that it is one, in whatever words: beside it stands something that isn't for the page either. */
  const isCommented = (span: Span): boolean => {
    const sentence = draft.sentences.find(({ to }) => span.from < to)
    const beside = draft.clauses.filter(({ from }) => sentence && sentence.from <= from && from < sentence.to)
    // "A flyer for a driving instructor, that's me"
    const isPlain =
      draft.usual.slice(span.from, span.to).includes('headline') ||
      isOpenly(draft.phraseOf(span).text) ||
      (sentence && hasKind(draft.phraseOf(sentence).text))
    return !isPlain && (beside.some(isAside) || beside.filter((clause) => asked.includes(clause)).length > 1)
  }
  return together(draft.words, asked).map((span) => {
    const phrase = draft.phraseOf(span)
    const isSecret = secret.some(({ from }) => span.from <= from && from < span.to) || isCommented(span)
    if (chosen?.includes(phrase.text)) draft.put(span)
    else if (chosen || isSecret) draft.give(span, () => 'told')
    return phrase
  })
}

/** Of what follows a colon: a list has its things, a heading if it has one, and no sentence loses its end. */
function readLists(draft: Draft): void {
  const { brief, words, found } = draft
  for (const list of new Set(runsOf(words, [...sentenceEnds, 'colon']))) {
    const { from, to } = list
    if (words[from]?.gap !== 'colon') continue
    const items = words.slice(from + 1, to).filter(({ gap }) => gap === 'item').length
    const label = brief
      .slice(0, words[from].from)
      .split(/[.!?\n]/)
      .at(-1)
    const head = draft.clauses.find((clause) => clause.to === from)
    // "Post: We now open on Sundays, too"
    const lastOn = found.slice(from, to).findLastIndex(isOnPage)
    const isRest = to - from - lastOn < 4 && words.slice(from + lastOn + 1, to).every(({ gap }) => gap === 'none')
    if (lastOn > 1 && isRest) draft.give({ from: from + lastOn + 1, to }, () => 'goesOn')
    const isHead =
      head && found.slice(head.from, from).every((role) => role === 'told') && headsList(draft.phraseOf(head).text)
    if (isHead && items > 0 && isOnPage(itemAt(found, from))) draft.put(head)
    const isList = found[from - 1] === 'headline' ? items > 0 : items > 1 && announcesList(label ?? '')
    if (isList && found[from] === 'headline')
      draft.give(list, (place) => (/^(?:item|colon)$/.test(itemAt(words, place).gap) ? 'begins' : 'goesOn'))
  }
}

/** Words side by side for which this holds. */
const runsWhere = (words: readonly Word[], is: (word: Word) => boolean): readonly Span[] =>
  words.flatMap((word, from) => {
    if (!is(word) || (from > 0 && is(itemAt(words, from - 1)))) return []
    const end = words.findIndex((each, place) => place > from && !is(each))
    return { from, to: end < 0 ? words.length : end }
  })

/** Clauses that follow each other in a sentence are asked about as one. */
function together(words: readonly Word[], clauses: readonly Run[]): readonly Span[] {
  const isNext = ({ from }: Span, place: number) => clauses[place - 1]?.to === from && words[from]?.gap === 'item'
  return clauses.flatMap((clause, place) => {
    if (isNext(clause, place)) return []
    const end = clauses.findIndex((each, next) => next > place && !isNext(each, next))
    return { from: clause.from, to: (clauses.at(end < 0 ? -1 : end - 1) ?? clause).to }
  })
}
