import { sentencesOf } from '../../design/plan/brief/phrases'
import { plainly } from './vocabulary'

/** A message in the parts that may each ask for something: its sentences, and what stands between their commas and "and"s. */

interface Clauses<Found> {
  readonly found: readonly { readonly said: string; readonly means: Found }[]
  /** What nothing explains. */
  readonly other: readonly string[]
}

const joints =
  /, (?:and |but |then |und |aber |dann )?| (?:and|but|then|und|aber|dann|sowie) |; | – |(?<=[.!?][”"“»]) /giu
/** What stands in quotation marks or brackets, or behind a colon, belongs together. */
const enclosed = /[“"„«][^”"“»]{0,300}[”"“»]|\([^()]{0,300}\)|(?<!\d): .*/gs
const mostParts = 9
/** No wish is longer; what follows in one breath was pasted along. */
const longest = 400

/** Reads a message from left to right: the longest run of parts that is understood as a whole, then the next one. */
export function readClauses<Found>(message: string, read: (clause: string) => Found | undefined): Clauses<Found> {
  const found: { said: string; means: Found }[] = []
  const other: string[] = []
  for (const { text } of sentencesOf(message)) {
    const { starts, ends } = partsOf(text)
    let missed: number | undefined
    /** Parts side by side that nothing explains are one wish. */
    const miss = (end: number) => {
      if (missed !== undefined) other.push(plainly(text.slice(starts[missed], ends[end - 1])))
      missed = undefined
    }
    for (let at = 0; at < starts.length; ) {
      const start = starts[at] ?? 0
      const last = ends.findLastIndex(
        (end, index) => index >= at && end - start < longest && read(plainly(text.slice(start, end))) !== undefined,
      )
      const said = text.slice(start, ends[last])
      const means = last < 0 ? undefined : read(plainly(said))
      if (means === undefined) missed ??= at
      else {
        miss(at)
        found.push({ said, means })
      }
      at = Math.max(at, last) + 1
    }
    miss(ends.length)
  }
  return { found, other: other.filter((part) => /[\p{L}\d]/u.test(part)) }
}

/** Where the parts of a sentence begin and end. */
export function partsOf(sentence: string): { readonly starts: readonly number[]; readonly ends: readonly number[] } {
  const masked = sentence.replace(enclosed, (whole) => {
    // A quotation may bring the stop of its sentence along.
    const end = /[.!?][”"“»]$/.exec(whole)?.[0] ?? ''
    return '█'.repeat(whole.length - end.length) + end
  })
  const cuts = [...masked.matchAll(joints)].slice(0, mostParts - 1)
  return {
    starts: [0, ...cuts.map(({ index, 0: joint }) => index + joint.length)],
    ends: [...cuts.map(({ index }) => index), sentence.length],
  }
}
