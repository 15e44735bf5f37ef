import { anyOf } from '../../design/plan/brief/briefText'
import { shown } from '../../design/plan/brief/ledger'
import { masked } from '../../design/plan/brief/reading/wordsOf'
import { consistsOf } from '../../design/plan/brief/wholly'
import {
  articles,
  calls,
  closing,
  errands,
  fillers,
  joints,
  type Meanings,
  pleasantries,
  polite,
  verbs,
} from './vocabulary'

/** How requests are put together: a verb, what it speaks of, and the joints between its parts. */

/** What a clause says besides this verb; nothing if it has no such verb. */
export function askedWith(verb: string, asked: string): string | undefined {
  const rest = asked.replace(new RegExp(`^(?:also )?(?:${verb})(?: noch| auch| also)*(?:[: ] *|$)`, 'iu'), '')
  if (rest === asked) return undefined
  // "Add: thanks to everyone"
  return asked.includes(': ') ? rest.trim() : plainly(rest)
}

/** Whether a clause is an order of its own, also of what the agent can't do. */
export const isOrder = (said: string): boolean => anOrder.test(said)
/** What somebody else has to do. */
export const isErrand = (said: string): boolean => anErrand.test(said)
const anErrand = new RegExp(`^(?:${errands}) `, 'iu')
const anOrder = new RegExp(`^(?:${Object.values(verbs).join('|')}|${errands}) `, 'iu')

/** "No, make it red" says something else than "no red". */
const leading = new RegExp(`^(?:(?:${polite})[ ,.!:]+|(?:no|nope|nein|nee?|nö)[,.!]+ ?)+`, 'iu')

/** "Shop now" is a text as it is, and so is what follows a colon or the verb: "a last slide: Thank you", "change it to Thanks". */
const trailing = new RegExp(
  `(?<!:|(?<!\\p{L})(?:${joints.to}|${joints.about}|be|say|(?:${calls})(?: \\S+){0,2}))(?:,(?: (?:${polite}))+|(?: (?:${closing}))+)$`,
  'iu',
)

/** A clause without what is said for politeness, and without the mark at its end; dates keep theirs. */
export const plainly = (clause: string): string =>
  clause
    .replace(/\p{Extended_Pictographic}/gu, '')
    .trim()
    .replace(/(?<!\d\.\d{1,2})\.+$|(?<!: .*)[!?]+$/u, '')
    .replace(leading, '')
    .replace(trailing, '')
    .trim()

export const saysNothing = (text: string): boolean => consistsOf(text, pleasantries, fillers)

/** The value of those words that come first in a text: "too small, make it big" is about something small. */
export const meaningIn = <Value>(meanings: Meanings<Value>, said: string): Value | undefined =>
  meanings
    .map(([words, value]) => ({ at: said.search(words), value }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at)[0]?.value

/** What stands in quotation marks, if anything does. */
export const quoteIn = (said: string): string | undefined => /[“"„«]([^”"“»]+)[”"“»]/.exec(said)?.[1]

const article = new RegExp(`^(?:(?:${articles}) )+(?=\\S)`, 'iu')
export const bare = (said: string): string => said.trim().replace(article, '')

/** Words as they are set on a page. */
export const asShown = (text: string): string => shown({ text })

/** Each way to part a clause at one of these words, the longest first part first. */
export function partedAt(asked: string, joint: string): readonly (readonly [before: string, after: string])[] {
  const places = [...masked(asked).matchAll(new RegExp(`,? (?:${joint}):? `, 'giu'))]
  return places.toReversed().map(({ 0: said, index }) => [asked.slice(0, index), asked.slice(index + said.length)])
}

const german = 'erst, zweit, dritt, viert, fünft, sechst, siebt, acht, neunt, zehnt'.split(', ')
const ordinals = 'first, second, third, fourth, fifth, sixth, seventh, eighth, ninth, tenth'
  .split(', ')
  .map((word, place) => `${word}|${place + 1}(?:st|nd|rd|th)|${german[place]}e[nrs]?`)
export const counted = anyOf(`${ordinals.join('|')}|last|final|letzte[nrs]?|\\d{1,2}`, 'giu')

/** The place that words give by counting these things: "the second slide", "slide 3". -1 is the last. */
export function placeIn(said: string, thing: string): number | undefined {
  const article = `(?:(?:${articles}) )?`
  const [, digits] = new RegExp(`^${article}(?:${thing}) (\\d{1,2})$`, 'iu').exec(said) ?? []
  if (digits) return Number(digits) - 1
  const isCounted = (words: string) => new RegExp(`^${article}(?:${words}) (?:${thing})$`, 'iu').test(said)
  if (isCounted('last|final|letzte[nrs]?')) return -1
  const place = ordinals.findIndex(isCounted)
  return place < 0 ? undefined : place
}
