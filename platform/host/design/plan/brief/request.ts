import { hasKind, neutral, says } from './instructions'
import { type Phrase, part } from './phrases'
import { anyDesign } from './vocabulary'
import { voiceOf } from './voice/voiceOf'
import { isSpoken } from './wholly'
import { type Meaning, type Word, wordsIn } from './wordsIn'

/** The sentence that asks for a design: "A blue A3 poster for our summer party on Friday". */
export interface Request {
  /** What is said to the agent. */
  readonly told: readonly Phrase[]
  readonly subject?: Phrase
  /** What else is said of it. */
  readonly rest?: Phrase
}

const told: readonly (Meaning | undefined)[] = ['kind', 'format', 'look', 'part', 'otherPart']
/** "Two posters" says how many, and of what. */
const isKind = ({ text, means }: Word) => means === 'kind' || (means === 'format' && hasKind(text))

/**
 * How many words speak of the design alone. After "for" they go on only with where that is shown: "a post for Instagram", but "a
 * poster for a modern art show".
 */
function toldIn(words: readonly Word[]): number {
  let count = 0
  for (const [index, { means }] of words.entries()) {
    const next = words.slice(index + 1).find((word) => word.means !== 'filler')
    if (means === 'joint' && words.slice(0, count).some(isKind) && next?.means !== 'format') break
    if (told.includes(means)) count = index + 1
    else if (!means || !neutral.includes(means)) break
  }
  return count
}

/** "A poster I can print at home" */
const use =
  /^ (?:(?:that|which) )?(?:i|we|you|people) (?:can|could|will|want to|need to) [^.,;:]*?(?=$|[.,;:]| (?:for|about|saying) )/iu

/** Film Night, Story Time and the Card Club are no designs. */
const namesBegin = /^(?:film|story|card|book|menu|post)$/i
const mostBefore = 5

export function requestIn(sentence: Phrase): Request | undefined {
  const { text } = sentence
  const words = wordsIn(text)
  // What is quoted is for the page.
  const quote = text.search(/[“"„«]/)
  const spoken = toldIn(quote < 0 ? words : words.filter(({ from }) => from < quote))
  const kind = words.findIndex(isKind)
  if (kind < 0) return undefined
  const made = words[kind]!.to
  const used = kind < spoken ? made + (use.exec(text.slice(made))?.[0].length ?? 0) : 0
  const count = Math.max(spoken, words.filter(({ to }) => to <= used).length)
  const end = Math.max(used, words[count - 1]?.to ?? 0)
  const opening = part(sentence, 0, end)
  if (kind < count) {
    const next = text[end] ?? ''
    // "A sticker: Please knock" says all of it.
    const polite = next === ':' ? 0 : words.slice(count).findIndex(({ means }) => means !== 'request')
    const first = words[count + polite]
    if (!first || polite < 0) return { told: [opening] }
    // "Something I can send around"
    if (first.means !== 'joint' && says(opening.text, anyDesign) && next === ' ') return { told: [sentence] }
    const isLed = first.means === 'joint'
    // "Flyer A5, from September on" hasn't said yet what it is about.
    if (!isLed && /[,;.!]/.test(next)) return { told: [opening], rest: part(sentence, end) }
    const rest = part(sentence, isLed ? first.to : polite > 0 ? first.from : end)
    // "Card payment only" asks for no card.
    const isName = (next !== ' ' || /^[^\p{Ll}]/u.test(rest.text)) && !namesBegin.test(opening.text)
    return isLed || polite > 0 || opening.text.includes(' ') || isName ? { told: [opening], subject: rest } : undefined
  }
  // "Lost cat poster": what it is about stands before.
  const after = requestIn(part(sentence, words[kind]!.from))
  const [asked, ...others] = after?.told ?? []
  if (!after || !asked) return undefined
  const before = part(
    sentence,
    words.slice(count).find(({ means }) => !means || !neutral.includes(means))!.from,
    words[kind]!.from,
  )
  const isBegged = words.slice(0, kind).some(({ means }) => means === 'request')
  // "Wir verlosen drei Karten" asks for nothing.
  if (isSpoken(text.slice(0, before.from - sentence.from)) && !isBegged) return undefined
  if (isSpoken(before.text) || before.text.split(' ').length > mostBefore || says(words[kind]!.text, anyDesign))
    return toldFirst(part(sentence, 0, asked.to - sentence.from), words[kind]!.from, { ...after, told: others })
  const all = opening.text ? [opening, ...after.told] : after.told
  // "Wedding invitation for Anna and Paul" is about them.
  return after.subject && (/^\p{Lu}/u.test(after.subject.text) || !before.text.includes(' '))
    ? { told: all, subject: after.subject, rest: before }
    : { told: all, subject: before, rest: after.subject ?? after.rest }
}

/** "We open on 3 March and need a post": what stands before the request may be for the page. */
function toldFirst(asking: Phrase, kind: number, after: Request): Request {
  const joint = /^.*,? (?:and|so|und|also) /iu.exec(asking.text.slice(0, kind))
  const fact = joint && part(asking, 0, joint[0].trimEnd().search(/,? \S+$/))
  if (!joint || !fact || voiceOf(fact.text).page < 0.5) return { ...after, told: [asking, ...after.told] }
  const told = [part(asking, joint[0].length), ...after.told]
  return { told, subject: fact, rest: after.subject ?? after.rest }
}
