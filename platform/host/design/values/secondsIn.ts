import { numberFrom, numberWords } from './numbersIn'

/** The length of a film that a brief asks for. */

/** Of a page whose brief names no length, and of the longest film. */
export const usualSeconds = 10
export const mostSeconds = 60

/** "A one-minute film", "two minutes, calm"; what is a minute from the station is no film. */
const ofFilm =
  '(?: \\p{L}+)? (?:long|lang|films?|videos?|clips?|spots?|trailers?|teasers?|explainers?|reels?)(?!\\p{L})'
const minutes = `(\\d|${numberWords}|einer|einen)[ -]?min(?:s|utes?|uten)?(?=${ofFilm}|[,.;\\n]|$)|einminütige[nrs]?`
const halfMinute = '(?:half[ -](?:an? )?|halbe[nr]? )minute(?! (?:from|to|away|walk|vo[nm]|zu[mr]?) )'

/** "20 seconds", "a 15-second teaser"; a second poster is no film. */
export const secondsSaid = new RegExp(
  `(?<![\\p{L}\\d.,:])(?:(${halfMinute})|(${minutes})|(?<!(?:under|over|unter) )(?![789]0s)(\\d{1,3})[ -]?(?:s|secs?|seconds?|sek|sekunden?)|(${numberWords})[ -](?:seconds|secs|sekunden|second(?= \\p{L}))(?<!(?:an?|another|one|eine?) second))(?!\\p{L})`,
  'iu',
)

/** The length that a brief asks for, if any; no film gets longer than `mostSeconds`. */
export function secondsWanted(brief: string): number | undefined {
  const [, half, whole, count = 'one', digits, words] = secondsSaid.exec(brief) ?? []
  if (half) return 30
  if (whole) return 60 * (numberFrom(count) || 1)
  return digits || words ? numberFrom(digits ?? words ?? '') : undefined
}

export const secondsIn = (brief: string): number =>
  Math.min(mostSeconds, Math.max(3, secondsWanted(brief) ?? usualSeconds))
