import { itemAt } from 'basics/lists'
import type { Span } from '../../../values/valuesIn'
import { hasKind, ofLooks } from '../vocabulary'
import { withheldIn } from '../withheld'
import {
  announcesList,
  type Clause,
  headsList,
  isAbout,
  isHeldBack,
  isOpenly,
  meaningOf,
  saidToDesigner,
  saidToReader,
} from './meaningOf'
import { ratingsFor } from './ratings'
import { isOnPage, type Role, rolesOf } from './rolesOf'
import { clauseEnds, type Phrase, type Run, runsOf, sentenceEnds, type Word, wordsOf } from './wordsOf'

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

/**
 * How much surer than of the rest it has to be that words are only said to whoever designs. What is on the page even with the `least`
 * caution belongs there, and what isn't with the `most` doesn't; of whole clauses between them the person is asked.
 * Of 150 messages that it hadn't learned from a fifth brings a question. With a narrower band more is misread, with a wider one only
 * the questions get more.
 */
const cautions = { least: -1.25, usual: 0.5, most: 0.75, doubt: 1.5 }

/** A message is asked for several times while its design is planned. */
let last: { readonly brief: string; readonly chosen?: readonly string[]; readonly reading: Reading } | undefined

/** What each word of a brief is for. With the phrases that the person has `chosen` for the page, none is unsure any more. */
export function readBrief(brief: string, chosen?: readonly string[]): Reading {
  if (last?.brief !== brief || last.chosen !== chosen) last = { brief, chosen, reading: read(brief, chosen) }
  return last.reading
}

function read(brief: string, chosen: readonly string[] | undefined): Reading {
  const all = wordsOf(brief)
  const isWithin = (spans: readonly Span[]) => (word: Span) =>
    spans.some(({ from, to }) => from <= word.from && word.to <= to)
  const isWithheld = isWithin(withheldIn(brief, all))
  // The rest is read as if nothing else had been said.
  const words = all.filter((word) => !isWithheld(word))
  const ratings = ratingsFor(words)
  const readWith = (told: number, wished = 0) => rolesOf(words, ratings, { told, wished })
  const [least, usual, most, doubt] = [cautions.least, cautions.usual, cautions.most, cautions.doubt].map((caution) =>
    readWith(caution),
  ) as [readonly Role[], readonly Role[], readonly Role[], readonly Role[]]
  const offered = readWith(cautions.usual, 1)

  const found = [...usual]
  const give = ({ from, to }: Span, roleOf: (place: number) => Role) => {
    for (let place = from; place < to; place++) found[place] = roleOf(place)
  }
  const put = (span: Span) => give(span, (place) => (place > span.from ? 'goesOn' : 'begins'))
  const phraseOf = (span: Span): Phrase => {
    const [{ from }, { to }] = [itemAt(words, span.from), itemAt(words, span.to - 1)]
    return { text: brief.slice(from, to), from, to }
  }
  const clauseOf = (span: Span): Clause => {
    const [own, last] = [words.slice(span.from, span.to), itemAt(words, span.to - 1)]
    const shareIn = (read: readonly Role[]) => read.slice(span.from, span.to).filter(isOnPage).length / own.length
    return {
      ...phraseOf(span),
      isMarked: own[0]?.gap === 'colon' || own.some(({ isQuoted }) => isQuoted),
      // Of "We have our market on Friday" the parts are clear that make its headline and its date.
      isOpen: shareIn(least) <= 1 / 3 && shareIn(most) > 1 / 2 && Math.abs(shareIn(usual) - 1 / 2) > 1 / 4,
      isCried: brief[last.whole.to - 1] === '!',
      isOffered: own.length < 6 && shareIn(usual) === 0 && shareIn(offered) === 1,
      isPrinted: shareIn(usual) > 0 && own[0]?.gap !== 'line',
    }
  }

  for (const sentence of new Set(runsOf(words, sentenceEnds))) {
    const colon = words.slice(sentence.from + 1, sentence.to).findIndex(({ gap }) => gap === 'colon')
    const label = phraseOf({ from: sentence.from, to: sentence.from + colon + 1 }).text
    const look = colon < 0 ? undefined : [...label.matchAll(ofLooks)].at(-1)
    // What somebody doesn't like is no wish.
    if (look && look.index + look[0].length === label.length)
      give(sentence, () => (/(?:nicht|dislikes)$/i.test(label) ? 'told' : 'wished'))
  }
  const [open, secret]: [Run[], Run[]] = [[], []]
  const clauses = [...new Set(runsOf(words, clauseEnds))]
  for (const [place, clause] of clauses.entries()) {
    const [said, before] = [clauseOf(clause), clauses[place - 1]]
    const meaning = meaningOf(said)
    if (meaning === 'taste') give(clause, () => 'wished')
    if (meaning === 'demanded' && before) put(before)
    if (meaning === 'demanded') give(clause, (place) => (found[place] === 'wished' ? 'wished' : 'told'))
    if (meaning === 'theirs') give(clause, (place) => itemAt(least, place))
    if (meaning === 'cried' || meaning === 'offered') put(clause)
    if (before && itemAt(words, clause.from).gap === 'item' && isAbout(said, clauseOf(before)))
      secret.push(before, clause)
    if (meaning === 'unsure') (isHeldBack(said.text) ? secret : open).push(clause)
  }
  const asked = clauses.filter((clause) => open.includes(clause) || secret.includes(clause))
  /** Whoever tells a secret has to say that it is one, in whatever words: beside it stands something that isn't for the page either. */
  const isCommented = (span: Span): boolean => {
    const sentence = itemAt(sentences, span.from)
    const isAside = ({ from, to }: Run) => !usual.slice(from, to).some(isOnPage)
    const beside = clauses.filter(({ from }) => sentence.from <= from && from < sentence.to)
    // "A flyer for a driving instructor, that's me"
    const isPlain =
      usual.slice(span.from, span.to).includes('headline') ||
      isOpenly(phraseOf(span).text) ||
      hasKind(phraseOf(sentence).text)
    return !isPlain && (beside.some(isAside) || beside.filter((clause) => asked.includes(clause)).length > 1)
  }
  const sentences = runsOf(words, sentenceEnds)
  const unsure = together(words, asked).map((span) => {
    const phrase = phraseOf(span)
    const isSecret = secret.some(({ from }) => span.from <= from && from < span.to) || isCommented(span)
    if (chosen?.includes(phrase.text)) put(span)
    // What may be a secret isn't printed as long as nobody says so.
    else if (chosen || isSecret) give(span, () => 'told')
    return phrase
  })
  for (const list of new Set(runsOf(words, [...sentenceEnds, 'colon']))) {
    const { from, to } = list
    const items = words.slice(from + 1, to).filter(({ gap }) => gap === 'item').length
    const label =
      brief
        .slice(0, words[from]?.from)
        .split(/[.!?\n]/)
        .at(-1) ?? ''
    const head = clauses.find((clause) => clause.to === from)
    const isHead =
      head && found.slice(head.from, from).every((role) => role === 'told') && headsList(phraseOf(head).text)
    // "Post: We now open on Sundays, too": of what follows a colon no word is lost at the end.
    const lastOn = found.slice(from, to).findLastIndex(isOnPage)
    const isRest = to - from - lastOn < 4 && words.slice(from + lastOn + 1, to).every(({ gap }) => gap === 'none')
    if (words[from]?.gap === 'colon' && lastOn > 1 && isRest) give({ from: from + lastOn + 1, to }, () => 'goesOn')
    if (isHead && words[from]?.gap === 'colon' && items > 0 && isOnPage(itemAt(found, from))) put(head)
    const isList = found[from - 1] === 'headline' ? items > 0 : items > 1 && announcesList(label)
    if (isList && words[from]?.gap === 'colon' && found[from] === 'headline')
      give(list, (place) => (/^(?:item|colon)$/.test(itemAt(words, place).gap) ? 'begins' : 'goesOn'))
  }
  for (const { from, to } of saidToReader(brief)) {
    const own = words.flatMap((word, place) => (from <= word.from && word.to <= to ? place : []))
    if (own.length > 0) put({ from: itemAt(own, 0), to: itemAt(own, -1) + 1 })
  }
  const isToDesigner = isWithin(saidToDesigner(brief))
  const read = new Map(
    words.map((word, place) => {
      const role = isToDesigner(word) ? 'told' : itemAt(found, place)
      return [word, { ...word, role, isDoubtful: role === 'told' && isOnPage(itemAt(doubt, place)) }]
    }),
  )
  return {
    words: all.map((word) => read.get(word) ?? { ...word, role: 'withheld', isDoubtful: false }),
    unsure: chosen ? [] : unsure,
  }
}

/** Clauses that follow each other in a sentence are asked about as one. */
function together(words: readonly Word[], clauses: readonly Run[]): readonly Span[] {
  const isNext = ({ from }: Span, place: number) => clauses[place - 1]?.to === from && words[from]?.gap === 'item'
  return clauses.flatMap((clause, place) => {
    if (isNext(clause, place)) return []
    const end = clauses.findIndex((each, next) => next > place && !isNext(each, next))
    return { from: clause.from, to: (clauses.at(end < 0 ? -1 : end - 1) ?? clause).to }
  })
}
