import { readFileSync } from 'node:fs'
import { gunzipSync } from 'node:zlib'
import { itemAt } from 'basics/lists'
import { likeliestFew } from '../../../design/plan/brief/reading/likeliest'
import { type Network, networkFrom, ratingsOf, type Sizes } from '../../../design/plan/brief/reading/network'
import { sentenceEnds, wordsOf } from '../../../design/plan/brief/reading/wordsOf'
import type { Span } from '../../../design/values/valuesIn'
import { certaintyOf } from './certaintyOf'
import { signsIn } from './signsIn'

/** What words of a request may be there for; what has no mark is only said. */
export const marks = [
  'old',
  'new',
  'add',
  'gone',
  'move',
  'where',
  'thing',
  'look',
  'picture',
  'page',
  'format',
  'film',
] as const
export type Mark = (typeof marks)[number]

/** Some words of a request, and what they are there for. */
export interface Marked extends Span {
  readonly mark: Mark
  readonly text: string
  /** How likely it is that just these words have just this mark, from 0 to 1. */
  readonly certainty: number
}

/** Each word is only said (0), or begins a mark or goes on with it. */
export const roles: readonly number[] = Array.from({ length: 1 + 2 * marks.length }, (_, role) => role)
export const roleOf = (mark: Mark, isNext: boolean): number => 1 + 2 * marks.indexOf(mark) + (isNext ? 1 : 0)
export const isPossible = (before: number | undefined, role: number): boolean =>
  role === 0 || role % 2 === 1 || before === role || before === role - 1

const isNext = (role: number): boolean => role > 0 && role % 2 === 0

/** Within a quotation or a bracket nothing else begins. */
const goesOn = (before: number | undefined, role: number): boolean => role % 2 === 0 && (role > 0 || before === 0)

/** What the reader has learned from marked requests (`teaching`). */
export const learnedFile = new URL('./learned.gz', import.meta.url)
export const sizes: Sizes = { signs: 2 ** 15, word: 96, memory: 256, roles: roles.length }
/** So much surer of itself the network is than it is right: `lessons.test.ts` holds the certainties. */
const pride = 1.3
let network: Network | undefined

/** The words that matter in a request about a design with these texts. */
export const marksIn = (request: string, texts: readonly string[]): readonly Marked[] =>
  readingsOf(request, texts)[0] ?? []

/** The two likeliest ways to read a request about a design with these texts, of which one has marks at least. */
export function readingsOf(request: string, texts: readonly string[]): readonly (readonly Marked[])[] {
  network ??= networkFrom(gunzipSync(readFileSync(learnedFile)), sizes)
  const { steps } = network
  const words = wordsOf(request)
  if (words.length === 0) return []
  const ratings = ratingsOf(signsIn(request, words, texts), network)
  // What goes on past the end of a sentence is only what was quoted.
  const isFirst = (place: number) => sentenceEnds.includes(itemAt(words, place).gap) && !itemAt(words, place).isEnclosed
  const chances = {
    suits: (place: number, role: number) => (itemAt(ratings, place)[role] ?? 0) / pride,
    follows: (before: number | undefined, role: number, place: number) =>
      isPossible(before, role) &&
      (!words[place]?.isEnclosed || goesOn(before, role)) &&
      !(isNext(role) && isFirst(place))
        ? (steps[(before ?? -1) * roles.length + role] ?? 0) / pride
        : Number.NEGATIVE_INFINITY,
  }
  const certainty = certaintyOf(words.length, roles, chances)
  const marked = (found: readonly number[]) =>
    found.flatMap((role, place) => {
      const mark = role % 2 === 1 ? marks[(role - 1) / 2] : undefined
      if (!mark) return []
      const after = found.findIndex((other, at) => at > place && other !== role + 1)
      const next = after < 0 ? words.length : after
      const { from } = itemAt(words, place).whole
      const { to } = itemAt(words, next - 1).whole
      const text = request.slice(from, to).replace(/[?!.,;:]+$/, '')
      return { mark, text, from, to, certainty: certainty(place, found.slice(place, next), role + 1) }
    })
  return likeliestFew(words.length, roles, chances, 2).map(marked)
}
