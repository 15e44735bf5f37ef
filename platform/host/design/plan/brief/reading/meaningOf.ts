import { type Kind, valuesIn } from '../../../values/valuesIn'
import { listOf } from '../briefText'
import { dislikes, hasKind } from '../vocabulary'
import { isPlace, isSpoken, isWhen } from '../wholly'
import { dependent, follows } from '../withheld'
import type { Phrase } from './wordsOf'

/** Some words between two stops, or after a colon. */
export interface Clause extends Phrase {
  /** A colon announces it, or it has a quotation. */
  readonly isMarked: boolean
  /** The reader may as well have read it the other way round. */
  readonly isOpen: boolean
  readonly isCried: boolean
  /** Something of it would be printed, though it's no line that was written for that. */
  readonly isPrinted: boolean
}

const isRequest = /^(?:please|bitte) | (?:please|pls|bitte)$/i

/** Nobody tells them by the way; "on Monday" is plain in "Quiz on Monday", but not in "Heidi is back on Monday". */
const plainValues: readonly Kind[] = ['price', 'mail', 'web', 'handle', 'phone', 'address']

/** Who tells of themselves, or of what was, speaks to whoever designs, unless they speak to the readers. */
const ofThemselves = listOf(
  "i, i[’'](?:m|ve|d|ll), my, me, mine, was, were, had, last (?:time|year|month|week)",
  'ich, mir, mich, meine?[mnrs]?, war(?:en)?, hatten?, letzte[ns]? (?:mal|jahr|woche|monat)',
)
const toReaders = listOf('you, your, yours', 'euch, eure?[mnrs]?, dich, dir, deine?[mnrs]?')

/**
 * What a clause is for, where its words tell it better than the reader: that somebody dislikes something, cries something out, or
 * tells of themselves. Where they don't and the reader isn't sure, only the person knows.
 */
export function meaningOf({ text, isMarked, isOpen, isCried, isPrinted }: Clause) {
  if (isMarked) return undefined
  if (text.search(dislikes) >= 0) return 'disliked'
  const words = text.split(' ').length
  // "Label for the bag please"
  if (words < 8 && isRequest.test(text) && hasKind(text)) return 'request'
  const isPlain =
    words < 3 ||
    [hasKind, isWhen, isPlace].some((is) => is(text)) ||
    valuesIn(text).some(({ kind }) => plainValues.includes(kind) || (kind !== 'number' && words < 5 && !isSpoken(text)))
  const isAddressed = text.search(toReaders) >= 0
  if (isPrinted && !isOpen && words > 3 && isHeldBack(text) && isSpoken(text) && !isAddressed && !hasKind(text))
    return 'unsure'
  if (!isOpen || isPlain) return undefined
  // "We’re getting married!" is for everybody.
  if (isCried && words < 7 && isSpoken(text)) return 'cried'
  const isTheirs = text.search(ofThemselves) >= 0 && text.search(toReaders) < 0
  return isTheirs && !valuesIn(text).some(({ kind }) => /^da(?:te|ys?)$/.test(kind)) ? 'theirs' : 'unsure'
}

/** Who tells a secret says in countless ways that it is one, but hardly ever without such a word: "still under wraps", "das bleibt unter uns". */
const heldBack = listOf(
  "not, never, nobody, nothing, no idea, \\p{L}+n[’']t, still, yet, keep, stays?",
  'nicht, nichts, nie, niemand, keine ahnung, noch, erst, bleibt?',
)
export const isHeldBack = (text: string): boolean => text.search(heldBack) >= 0 || /, (?:but|aber) /i.test(text)

/** "The chef is leaving, but that stays in this room", "dass er singt, hängen wir nicht an die große Glocke" */
export const isAbout = ({ text }: Clause, before: Clause): boolean =>
  isHeldBack(text) && (follows.test(text) || dependent.test(before.text)) && before.isPrinted && !hasKind(before.text)

/** What plainly speaks to whoever designs, wherever it stands. */
const toDesigner: readonly RegExp[] = [
  // "I'm Jess and I run Cloud Nine": who writes isn't what it is about.
  /(?<=(?:I['’]m|I am|[Mm]y name is|[Tt]his is|[Ii]ch heiße|[Mm]ein Name ist|[Hh]ier ist) )\p{Lu}\p{L}+(?= (?:and I (?:run|own|have|work|manage|organise|lead|sell|teach)|from|here|und (?:ich )?(?:habe|führe|leite|betreibe|arbeite|organisiere|verkaufe)|vo[nm])(?!\p{L}))/gu,
  // "A poster I can hang up in the hall"
  /(?<=(?<!\p{L})(?:an?|eine?n?) (?:[\p{L}-]+,? ){1,3})(?:(?:that|which|die|das|den) )?(?:I|ich|man) (?:can|could|kann|könnte)(?!\p{L})[^,.;!?\n]*/gu,
  // "Macht ihr uns einen Post?"
  /(?<=^|[.!?\n] ?)(?:(?:can|could|would|will) you|(?:k[aö]nn\p{L}*|mach\p{L}*|würde\p{L}*) (?:du|ihr|sie|mir|uns))(?: [\p{L}-]+){1,4}\?/giu,
]
export const saidToDesigner = (brief: string) =>
  toDesigner.flatMap((words) =>
    [...brief.matchAll(words)].map(({ 0: said, index }) => ({ from: index, to: index + said.length })),
  )

const ofTitles = listOf(
  'title, headline, heading, text, says?, slogan, motto, front, inside',
  'titel, überschrift, text, satz, spruch, motto, vorne, innen, steht, stehen',
)
/** Whether what stands before a colon announces a list, and no headline: "The topics are", but not "Poster" or "Headline". */
export const announcesList = (label: string): boolean => !hasKind(label) && label.search(ofTitles) < 0
