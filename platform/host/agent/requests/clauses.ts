import { sentencesOf } from '../../design/plan/brief/reading/wordsOf'
import type { Span } from '../../design/values/valuesIn'
import { plainly } from './grammar'

/** A message in the parts that may each ask for something: its sentences, and what stands between their commas and "and"s. */

const joints =
  /, (?!(?:something|etwas) )(?:and |but |then |und |aber |dann )?| (?:and|but|then|und|aber|dann|sowie) |; | – | (?:with|mit) (?=\S+ (?:print|type|letters|text|headlines?|titles?|aufdruck|schrift|überschrift(?:en)?|titeln?)$)/giu
/** What stands in quotation marks or brackets, or behind a colon, belongs together. */
const enclosed = /(?:black and white|schwarz und weiß)|[“"„«][^”"“»]{0,300}[”"“»]|\([^()]{0,300}\)|: .*/gs
const mostParts = 9
/** No wish is longer; what follows in one breath was pasted along. */
export const longest = 400

/** Reads a message from left to right: the longest run of parts that is understood as a whole, then the next one. */
export function* readClauses<Means>(
  message: string,
  read: (clause: string) => Means | undefined,
): Iterable<{ readonly said: string; readonly means?: Means }> {
  for (const { text } of sentencesOf(message)) {
    const { starts, ends } = partsOf(text)
    const clause = (first: number, last: number) => plainly(text.slice(starts[first], ends[last]))
    const isShort = (first: number, last: number) => (ends[last] ?? 0) - (starts[first] ?? 0) < longest
    /** Parts side by side that nothing explains are one wish. */
    let missed = 0
    for (let at = 0; at <= starts.length; at++) {
      const other = missed < at ? clause(missed, at - 1) : ''
      const means = (end: number) => read(clause(at, end))
      const last = ends.findLastIndex((_, end) => end >= at && isShort(at, end) && means(end) !== undefined)
      if (last < 0 && at < starts.length) continue
      if (/[\p{L}\d]/u.test(other)) yield { said: other }
      if (last >= 0) yield { said: clause(at, last), means: means(last) }
      at = Math.max(at, last)
      missed = last + 1
    }
  }
}

/** Where the parts of a sentence begin and end. */
export function partsOf(sentence: string): { readonly starts: readonly number[]; readonly ends: readonly number[] } {
  const masked = sentence.replace(enclosed, (whole) => '█'.repeat(whole.length))
  const cuts = [...masked.matchAll(joints)].slice(0, mostParts - 1)
  return {
    starts: [0, ...cuts.map(({ index, 0: joint }) => index + joint.length)],
    ends: [...cuts.map(({ index }) => index), sentence.length],
  }
}

/** What a message says in other parts than those of these places; what stands side by side stays together. */
export function partsWithout(message: string, places: readonly Span[]): readonly string[] {
  return sentencesOf(message).flatMap(({ text, from }) => {
    const { starts, ends } = partsOf(text)
    const runs: { start: number; end: number }[] = []
    let isOpen = false
    for (const [part, start] of starts.entries()) {
      const end = ends[part] ?? text.length
      const isTaken = places.some((place) => place.from < from + end && from + start < place.to)
      const last = runs.at(-1)
      if (!isTaken && isOpen && last) last.end = end
      else if (!isTaken) runs.push({ start, end })
      isOpen = !isTaken
    }
    return runs.map(({ start, end }) => text.slice(start, end))
  })
}
