import { itemAt } from 'basics/lists'
import type { Span } from '../../../values/valuesIn'
import { isSecret, withheldIn } from '../withheld'
import { ratingsFor } from './ratings'
import { isOnPage, type Role, rolesOf } from './rolesOf'
import { clauseEnds, type Phrase, type Run, runsOf, sentenceEnds, type Word, wordsOf } from './wordsOf'

export interface ReadWord extends Word {
  /** What is told in confidence is withheld. */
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
 * How much surer than of the rest it has to be that words are for the page. Of clauses that are there with the `least` caution and not
 * with the `most` the person is asked. Of 874 messages that it hadn't learned from a seventh brings a question; with 0.6 on both sides
 * a quarter does, and a fifth less is misread without being asked about. Where something is told as a `secret` it has to be surest.
 */
const cautions = { least: -0.35, usual: 0, most: 0.35, secret: 1 }

/** "See my files" is said to whoever designs, who may have them. */
const forReference =
  /^(?:please |bitte )?(?:see|use|check|look (?:at|in|through)|siehe|nimm|nutze|schau(?: mal)? in) (?:my|our|the|meine?n?|unsere?n?|die|den) (?:\p{L}+ )?(?:files?|notes?|folder|documents?|calendar|mails?|dateien?|notizen|ordner|dokumente?|kalender)$/iu

/** A message is asked for several times while its design is planned. */
let last: { readonly brief: string; readonly chosen?: readonly string[]; readonly reading: Reading } | undefined

/** What each word of a brief is for. With the phrases that the person has `chosen` for the page, none is unsure any more. */
export function readBrief(brief: string, chosen?: readonly string[]): Reading {
  if (last?.brief !== brief || last.chosen !== chosen) last = { brief, chosen, reading: read(brief, chosen) }
  return last.reading
}

function read(brief: string, chosen: readonly string[] | undefined): Reading {
  const words = wordsOf(brief)
  const ratings = ratingsFor(words)
  const [least, usual, most] = [cautions.least, cautions.usual, cautions.most].map((caution) =>
    rolesOf(words, ratings, caution),
  ) as [readonly Role[], readonly Role[], readonly Role[]]
  const textOf = ({ from, to }: Span) => brief.slice(itemAt(words, from).from, itemAt(words, to - 1).to)
  const clauses = [...new Set(runsOf(words, clauseEnds))]
  const references = clauses.filter((clause) => forReference.test(textOf(clause)))
  const isOpen = ({ from, to }: Run): boolean => {
    const [some, sure] = [least, most].map((found) => found.slice(from, to).filter(isOnPage).length) as [number, number]
    return to - from > 1 && some - sure > (to - from) / 2
  }
  const open = together(
    words,
    clauses.filter((clause) => isOpen(clause) && !references.includes(clause)),
  ).map(({ from, to }) => {
    const [first, last] = [itemAt(words, from).from, itemAt(words, to - 1).to]
    return { from, to, phrase: { text: brief.slice(first, last), from: first, to: last } }
  })
  const found = wary(brief, words, withList(words, usual), rolesOf(words, ratings, cautions.secret)).map(
    (role, place) => {
      if (references.some(({ from, to }) => from <= place && place < to)) return 'told'
      const { from, phrase } = (chosen && open.find(({ from, to }) => from <= place && place < to)) ?? {}
      if (!phrase) return role
      return !chosen?.includes(phrase.text) ? 'told' : place === from ? 'begins' : 'goesOn'
    },
  )
  const withheld = withheldIn(brief, words, found)
  return {
    words: words.map((word, place) => {
      const isWithheld = withheld.some(({ from, to }) => from <= word.from && word.to <= to)
      const role = itemAt(found, place)
      return {
        ...word,
        role: isWithheld ? 'withheld' : role,
        isDoubtful: role === 'told' && isOnPage(itemAt(least, place)),
      }
    }),
    unsure: chosen ? [] : open.map(({ phrase }) => phrase),
  }
}

/** Of sentences with a secret only that is printed which is `surely` for the page. */
function wary(brief: string, words: readonly Word[], roles: readonly Role[], surely: readonly Role[]): readonly Role[] {
  const secrets = [...new Set(runsOf(words, sentenceEnds))].filter(({ from, to }) =>
    isSecret(brief.slice(itemAt(words, from).from, itemAt(words, to - 1).to)),
  )
  return roles.map((role, place) => {
    const isWary = isOnPage(role) && !isOnPage(itemAt(surely, place))
    return isWary && secrets.some(({ from, to }) => from <= place && place < to) ? 'told' : role
  })
}

/** A headline ends where its list begins: "2 ways to save: walk more, fly less" */
function withList(words: readonly Word[], roles: readonly Role[]): readonly Role[] {
  const start = words.findIndex(
    ({ gap }, place) => gap === 'colon' && roles[place] === 'headline' && roles[place - 1] === 'headline',
  )
  const end = runsOf(words, sentenceEnds)[start]?.to ?? 0
  if (!words.slice(start + 1, end).some(({ gap }) => gap === 'item')) return roles
  return roles.map((role, place) => {
    if (place < start || place >= end || role !== 'headline') return role
    return ['colon', 'item'].includes(itemAt(words, place).gap) ? 'begins' : 'goesOn'
  })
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
