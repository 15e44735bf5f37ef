import { itemAt } from 'basics/lists'
import { type Kind, valuesIn } from '../../../values/valuesIn'
import { listOf } from '../briefText'
import type { Phrase } from '../phrases'
import { dislikes, hasKind, isCourtesy } from '../vocabulary'
import { isPlace, isSpoken, isWhen } from '../wholly'
import { withheldIn } from '../withheld'
import { ratingsFor } from './ratings'
import { isOnPage, type Role, rolesOf } from './rolesOf'
import { type Run, runsOf, type Word, wordsOf } from './wordsOf'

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
 * caution belongs there, and what isn't with the `most` doesn't; of whole clauses between them the person is asked. Measured on 115
 * marked messages with many notes: 26 % of them bring a question, and one misread clause in ten isn't asked about.
 */
const cautions = { least: -1.25, usual: 0.5, most: 0.75 }

/** A message is asked for several times while its design is planned. */
let last: { readonly brief: string; readonly chosen?: readonly string[]; readonly reading: Reading } | undefined

/** What each word of a brief is for. With the phrases that the person has `chosen` for the page, none is unsure any more. */
export function readBrief(brief: string, chosen?: readonly string[]): Reading {
  if (last?.brief !== brief || last.chosen !== chosen) last = { brief, chosen, reading: read(brief, chosen) }
  return last.reading
}

function read(brief: string, chosen: readonly string[] | undefined): Reading {
  const all = wordsOf(brief)
  const withheld = withheldIn(brief, all)
  // The rest is read as if nothing else had been said.
  const words = all.filter((word) => !withheld.some(({ from, to }) => from <= word.from && word.to <= to))
  const ratings = ratingsFor(words)
  const [least, usual, most] = Object.values(cautions).map((caution) => rolesOf(words, ratings, caution)) as [
    readonly Role[],
    readonly Role[],
    readonly Role[],
  ]
  const found = [...usual]
  const give = ({ from, to }: Span, given: readonly Role[] | Role) => {
    for (let place = from; place < to; place++) found[place] = typeof given === 'string' ? given : itemAt(given, place)
  }
  const onPage = words.map((): Role => 'goesOn')
  const put = (span: Span) => give(span, onPage.with(span.from, 'begins'))

  for (const sentence of new Set(runsOf(words, ['paragraph', 'line', 'sentence'])))
    if (isCourtesy(phraseOf(brief, words, sentence).text)) give(sentence, least)
  const open: Run[] = []
  for (const clause of new Set(runsOf(words, ['paragraph', 'line', 'sentence', 'item', 'colon']))) {
    const { from, to } = clause
    const countIn = (read: readonly Role[]) => read.slice(from, to).filter(isOnPage).length
    // Of "We have our market on Friday" the parts are clear that make its headline and its date.
    const isWhole = Math.abs(countIn(usual) * 2 - (to - from)) > (to - from) / 2
    const isOpen = isWhole && countIn(least) * 3 <= to - from && countIn(most) * 2 > to - from
    const meaning = meaningOf(brief, words.slice(from, to), isOpen)
    if (meaning === 'disliked') give(clause, 'wished')
    if (meaning === 'theirs') give(clause, least)
    if (meaning === 'cried') put(clause)
    if (meaning === 'unsure') open.push(clause)
  }
  const unsure = together(words, open).map((span) => {
    const phrase = phraseOf(brief, words, span)
    if (chosen?.includes(phrase.text)) put(span)
    else if (chosen) give(span, 'told')
    return phrase
  })
  for (const list of new Set(runsOf(words, ['paragraph', 'line', 'sentence', 'colon'])))
    if (isAnnounced(brief, words, found, list))
      for (let place = list.from; place < list.to; place++)
        found[place] = /^(?:item|colon)$/.test(itemAt(words, place).gap) ? 'begins' : 'goesOn'
  const [writer] = brief.match(introduced) ?? []
  if (writer)
    give(
      { from: words.findIndex(({ text }) => text === writer), to: words.findIndex(({ text }) => text === writer) + 1 },
      'told',
    )
  const places = new Map(words.map((word, place) => [word, place]))
  return {
    words: all.map((word) => {
      const place = places.get(word)
      if (place === undefined) return { ...word, role: 'withheld', isDoubtful: false }
      const role = itemAt(found, place)
      return { ...word, role, isDoubtful: role === 'told' && isOnPage(itemAt(most, place)) }
    }),
    unsure: chosen ? [] : unsure,
  }
}

type Span = Pick<Run, 'from' | 'to'>

function phraseOf(brief: string, words: readonly Word[], span: Span): Phrase {
  const [{ from }, { to }] = [itemAt(words, span.from), itemAt(words, span.to - 1)]
  return { text: brief.slice(from, to), from, to }
}

/** Who writes says so before telling what they do; on a card of their own the name is wanted. */
const introduced =
  /(?<=(?:I['’]m|I am|[Mm]y name is|[Tt]his is|[Ii]ch heiße|[Mm]ein Name ist|[Hh]ier ist) )\p{Lu}\p{L}+(?= (?:and I (?:run|own|have|work|manage|organise|lead|sell|teach)|from|here|und (?:ich )?(?:habe|führe|leite|betreibe|arbeite|organisiere|verkaufe)|vo[nm])(?!\p{L}))/u

/** What a colon announces as a list gives no headline: "The topics are: bikes, buses, trains", but "Headline: Ready, steady, go". */
function isAnnounced(brief: string, words: readonly Word[], found: readonly Role[], { from, to }: Span): boolean {
  const label =
    brief
      .slice(0, words[from]?.from)
      .split(/[.!?\n]/)
      .at(-1) ?? ''
  const items = words.slice(from + 1, to).filter(({ gap }) => gap === 'item').length
  const isLed = found[from - 1] === 'headline'
  const isList = isLed ? items > 0 : items > 1 && !hasKind(label) && !label.match(ofTitles)
  return isList && found[from] === 'headline' && words[from]?.gap === 'colon'
}
const ofTitles = listOf(
  'title, headline, heading, text, says?, slogan, motto, front, inside',
  'titel, überschrift, text, satz, spruch, motto, vorne, innen, steht, stehen',
)

/** Clauses that follow each other in a sentence are asked about as one. */
const together = (words: readonly Word[], clauses: readonly Run[]): readonly Span[] => {
  const isNext = ({ from }: Span, place: number) => clauses[place - 1]?.to === from && words[from]?.gap === 'item'
  return clauses.flatMap((clause, place) => {
    if (isNext(clause, place)) return []
    const end = clauses.findIndex((each, next) => next > place && !isNext(each, next))
    return { from: clause.from, to: (clauses.at(end < 0 ? -1 : end - 1) ?? clause).to }
  })
}

/** Nobody tells them by the way; "on Monday" is plain in "Quiz on Monday", but not in "Heidi is back on Monday". */
const plainValues: readonly Kind[] = ['price', 'mail', 'web', 'handle', 'phone', 'address']

/** Who tells of themselves, or of what was, speaks to whoever designs. */
const ofThemselves = listOf(
  "i, i[’'](?:m|ve|d|ll), my, me, mine, was, were, had, last (?:time|year|month|week)",
  'ich, mir, mich, meine?[mnrs]?, war(?:en)?, hatten?, letzte[ns]? (?:mal|jahr|woche|monat)',
)

/** What a clause is for where its words alone tell it, or that only the person knows; nothing where it is as the reader says. */
function meaningOf(brief: string, clause: readonly Word[], isOpen: boolean) {
  const [first, last] = [itemAt(clause, 0), itemAt(clause, clause.length - 1)]
  // What somebody has marked is plain.
  if (first.gap === 'colon' || clause.some(({ isQuoted }) => isQuoted)) return undefined
  const text = brief.slice(first.from, last.to)
  if (text.search(dislikes) >= 0) return 'disliked'
  const isPlain =
    clause.length < 3 ||
    [hasKind, isWhen, isPlace].some((is) => is(text)) ||
    valuesIn(text).some(({ kind }) => plainValues.includes(kind) || (kind !== 'number' && !isSpoken(text)))
  if (!isOpen || isPlain) return undefined
  // "We’re getting married!" is for everybody.
  if (clause.length < 7 && brief[last.whole.to - 1] === '!' && isSpoken(text)) return 'cried'
  return text.search(ofThemselves) >= 0 ? 'theirs' : 'unsure'
}
