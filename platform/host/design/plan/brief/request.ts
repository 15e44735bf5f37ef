import { says } from './instructions'
import { type Phrase, part } from './phrases'
import { anyDesign, fillers, formats, joints, kinds, looks, otherParts, parts, requests } from './vocabulary'
import { isSpoken } from './wholly'

/** The sentence that asks for a design: "A blue A3 poster for our summer party on Friday". */
export interface Request {
  /** What is said to the agent. */
  readonly told: readonly Phrase[]
  readonly subject?: Phrase
  /** What else is said of it. */
  readonly rest?: Phrase
}

/** How many letters of a text these words take at one place. */
const lengthAt = (...vocabulary: readonly RegExp[]) => {
  const patterns = vocabulary.map((words) => new RegExp(words.source, 'iuy'))
  return (text: string, at: number): number =>
    Math.max(
      ...patterns.map((pattern) => {
        pattern.lastIndex = at
        return pattern.exec(text)?.[0].length ?? 0
      }),
    )
}
const formatAt = lengthAt(...formats)
const toldAt = lengthAt(anyDesign, ...kinds, ...formats, ...looks, parts, otherParts)
const fillerAt = lengthAt(fillers, requests)
const jointAt = lengthAt(joints)

const nextWord = (text: string, at: number): number => {
  const gap = text.slice(at).search(/[\p{L}\d“"„«#]/u)
  return gap < 0 ? text.length : at + gap
}
const nextTelling = (text: string, at: number): number => {
  let next = nextWord(text, at)
  for (let filler = fillerAt(text, next); filler; filler = fillerAt(text, next)) next = nextWord(text, next + filler)
  return next
}

/** Up to where a text speaks of the design alone. After "for" it goes on only with where that is shown: "a post for Instagram". */
function toldUpTo(text: string): { readonly end: number; readonly hasKind: boolean } {
  let [at, end] = [nextWord(text, 0), 0]
  while (at < text.length) {
    const joint = end > 0 && says(text.slice(0, end), ...kinds, anyDesign) ? jointAt(text, at) : 0
    if (joint && !formatAt(text, nextTelling(text, at + joint))) break
    const told = toldAt(text, at)
    if (told) end = at + told
    const length = told || fillerAt(text, at) || joint
    if (!length) break
    at = nextWord(text, at + length)
  }
  return { end, hasKind: says(text.slice(0, end), ...kinds, anyDesign) }
}

/** Film Night, Story Time and the Card Club are no designs. */
const namesBegin = /^(?:film|story|card|book|menu|post)$/i

const mostBefore = 5

export function requestIn(sentence: Phrase): Request | undefined {
  const { text } = sentence
  const { end, hasKind } = toldUpTo(text)
  if (hasKind) {
    const told = part(sentence, 0, end)
    const polite = /^ (?:please|pls|bitte|machen|erstellen|gestalten)(?!\p{L})/iu.exec(text.slice(end))?.[0].length ?? 0
    const rest = part(sentence, end + polite)
    const lead = jointAt(rest.text, 0)
    if (!rest.text) return { told: [told] }
    // "Flyer A5, from September on" hasn't said yet what it is about.
    if (!lead && /^[,;.!]/.test(text.slice(end))) return { told: [told], rest }
    // "Card payment only" asks for no card.
    const isClear =
      lead + polite > 0 ||
      told.text.includes(' ') ||
      (/^[^\p{L} ]|^ [^\p{Ll}]/u.test(text.slice(end)) && !namesBegin.test(told.text))
    return isClear ? { told: [told], subject: part(rest, lead) } : undefined
  }
  // "Lost cat poster": what it is about stands before.
  const [kind] = kinds
    .flatMap((words) =>
      [...text.matchAll(words)].map(({ index, 0: said }) => ({ from: index, to: index + said.length })),
    )
    .sort((a, b) => a.from - b.from || b.to - a.to)
  if (!kind) return undefined
  const before = part(sentence, nextTelling(text, end), kind.from)
  const after = requestIn(part(sentence, kind.from))
  const [first, ...told] = after?.told ?? []
  if (!after || !first) return undefined
  if (isSpoken(before.text) || before.text.split(' ').length > mostBefore)
    return { ...after, told: [part(sentence, 0, first.to - sentence.from), ...told] }
  const opening = part(sentence, 0, end)
  const all = opening.text ? [opening, ...after.told] : after.told
  // "Wedding invitation for Anna and Paul" is about them.
  const isNamed = after.subject && /^\p{Lu}/u.test(after.subject.text)
  return isNamed
    ? { told: all, subject: after.subject, rest: before }
    : { told: all, subject: before, rest: after.subject ?? after.rest }
}
