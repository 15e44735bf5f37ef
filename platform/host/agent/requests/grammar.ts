import { anyOf } from '../../design/plan/brief/briefText'
import { shown } from '../../design/plan/brief/ledger'
import { consistsOf } from '../../design/plan/brief/wholly'
import { articles, closing, fillers, type Meanings, pleasantries, polite } from './vocabulary'

/** What belongs to all requests: politeness, quotations, articles, and how things are counted. */

/** "No, make it red" says something else than "no red". */
const leading = new RegExp(`^(?:(?:${polite})[ ,.!:]+|(?:no|nope|nein|nee?|nö)[,.!]+ ?)+`, 'iu')
const trailing = new RegExp(`(?:,(?: (?:${polite}))+|(?: (?:${closing}))+)$`, 'iu')

/** What was said without politeness, and without the mark at its end; dates keep theirs. */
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
export const isQuoted = (said: string): boolean => /^[“"„«][^”"“»]+[”"“»]$/.test(said)
/** Of “Grand bake sale” without the village the quotation alone is meant. */
export const unquoted = (said: string): string => /^[“"„«]([^”"“»]+)[”"“»]/.exec(said)?.[1] ?? said

const article = new RegExp(`^(?:(?:${articles}) )+(?=\\S)`, 'iu')
export const bare = (said: string): string => said.trim().replace(article, '')

/** Words as they are set on a page. */
export const asShown = (text: string): string => shown({ text })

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
