import { numberFrom, numberWords } from '../brief/numbersIn'

/** The length of a film that a brief asks for. */

/** Of a page whose brief names no length, and of the longest film. */
export const usualSeconds = 10
const mostSeconds = 60

/** "20 seconds", "a 15-second teaser"; a second poster is no film. */
export const secondsSaid = new RegExp(
  `(?<![\\p{L}\\d.,:])(?:(\\d{1,3})[ -]?(?:s|secs?|seconds?|sek|sekunden?)|(${numberWords})[ -](?:seconds|secs|sekunden|second(?= \\p{L}))(?<!(?:an?|another|one|eine?) second))(?!\\p{L})`,
  'iu',
)

export function secondsIn(brief: string): number {
  const [, digits, words] = secondsSaid.exec(brief) ?? []
  const count = digits ?? words
  return count ? Math.min(mostSeconds, Math.max(3, numberFrom(count))) : usualSeconds
}
