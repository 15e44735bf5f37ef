import { numberFrom, numberWords } from '../brief/numbersIn'

/** The length of a film that a brief asks for. */

/** Of a page whose brief names no length, and of the longest film. */
export const usualSeconds = 10
const mostSeconds = 60

/** "A one-minute film"; what is a minute from the station is no film. */
const ofFilm =
  '(?: \\p{L}+)? (?:long|lang|films?|videos?|clips?|spots?|trailers?|teasers?|explainers?|reels?)(?!\\p{L})'
const minute = `(?:an?|one|1|eine[nr]?)[ -]?min(?:ute)?(?=${ofFilm})|einminütige[nrs]?`
/** "A bit 70s" */
const decade = `[5789]0s(?!${ofFilm})`
const halfMinute = '(?:half[ -](?:an? )?|halbe[nr]? )minute(?! (?:from|to|away|walk|vo[nm]|zu[mr]?) )'

/** "20 seconds", "a 15-second teaser"; a second poster is no film. */
export const secondsSaid = new RegExp(
  `(?<![\\p{L}\\d.,:])(?:(${halfMinute})|(${minute})|(?!${decade})(\\d{1,3})[ -]?(?:s|secs?|seconds?|sek|sekunden?)|(${numberWords})[ -](?:seconds|secs|sekunden|second(?= \\p{L}))(?<!(?:an?|another|one|eine?) second))(?!\\p{L})`,
  'iu',
)

export function secondsIn(brief: string): number {
  const [, half, whole, digits, words] = secondsSaid.exec(brief) ?? []
  if (half || whole) return half ? 30 : 60
  const count = digits ?? words
  return count ? Math.min(mostSeconds, Math.max(3, numberFrom(count))) : usualSeconds
}
