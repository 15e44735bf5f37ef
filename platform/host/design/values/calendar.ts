import { numberFrom } from './numbersIn'

/** Days and hours as they are written, and their weekdays. */

/** The names of days and months, as patterns. */
export const days =
  '(?:mon|tues|wednes|thurs|fri|satur|sun)days?|(?:diens|donners|frei|sams|sonn|mon)tags?|mittwochs?|sonnabends?|mon|tues?|wed|thu(?:rs?)?|fri|sat|sun|(?<=^|[ –-])(?:mo|di|mi|do|fr|sa|so)(?=[ –.:-]|$)'
export const months =
  'january|february|march|april|may|june|july|august|september|october|november|december|januar|jänner|februar|märz|mai|juni|juli|oktober|dezember|jan|feb|mar|apr|jun|jul|aug|sept?|oct|okt|nov|de[cz]'

/** The place of the first of these that a text has. */
const firstOf = (beginnings: readonly string[], known: string) => (text: string) => {
  const [name = ''] = new RegExp(`(?<!\\p{L})(?:${known})`, 'iu').exec(text) ?? []
  const place = beginnings.findIndex((each) => new RegExp(`^(?:${each})`, 'iu').test(name))
  return place < 0 ? undefined : place
}
/** Monday is 0. */
export const weekdayIn = firstOf(['mo', 'tu|di', 'we|mi', 'th|do', 'fr', 'sa|sonna', 'su|so'], days)
/** January is 0. */
export const monthIn = firstOf(
  ['ja|jä', 'f', 'mar|mär', 'ap', 'ma[iy]', 'jun', 'jul', 'au', 's', 'o', 'n', 'd'],
  months,
)

/** An hour in minutes after midnight. */
export function minutesIn(clock: string): number {
  const [, isGerman, hourSaid = ''] = /^(?:(halb)|half past) (.+)$/i.exec(clock) ?? []
  if (hourSaid) return 60 * numberFrom(hourSaid) + (isGerman ? -30 : 30)
  const [, hour, minutes = 0, afternoon] = /(\d{1,2})(?:[:.](\d{2}))? ?(?:(p)|a)?/i.exec(clock) ?? []
  if (hour === undefined) return /^(?:noon|mittag)/i.test(clock) ? 720 : 60 * (numberFrom(clock) || 0)
  const isHalfDay = /[ap]\.?m/i.test(clock)
  return 60 * ((isHalfDay ? Number(hour) % 12 : Number(hour)) + (isHalfDay && afternoon ? 12 : 0)) + Number(minutes)
}

/** Their names in each language, long and short. */
const weekdayNames = ['en', 'de'].flatMap((language) =>
  (['long', 'short'] as const).map((length) => {
    const { format } = new Intl.DateTimeFormat(language, { weekday: length, timeZone: 'UTC' })
    // 2024 begins with a Monday.
    return Array.from({ length: 7 }, (_, day) => format(Date.UTC(2024, 0, 1 + day)))
  }),
)

/** "Samstag" two days later is "Montag"; a text without a weekday stays as it is. */
function weekdayLater(text: string, days: number): string {
  const words: readonly string[] = text.match(/\p{L}+/gu) ?? []
  const names = weekdayNames.find((names) => names.some((name) => words.includes(name))) ?? []
  const place = names.findIndex((name) => words.includes(name))
  return text.replace(names[place] ?? '', names.at((place + days) % 7) ?? '')
}

/** Of the 91st. */
export const ordinalEnding = (count: number): string => {
  const endings: Partial<Record<Intl.LDMLPluralRule, string>> = { one: 'st', two: 'nd', few: 'rd' }
  return endings[new Intl.PluralRules('en', { type: 'ordinal' }).select(count)] ?? 'th'
}

const dayNumber = /(\d{1,2})(st|nd|rd|th)?(?!\d)/
export const dayIn = (date: string): number => Number(dayNumber.exec(date)?.[1] ?? 0)

/** Another day, so many days later: "Friday the 13th" becomes "Sunday the 15th". */
export const onDay = (date: string, day: number, later = day - dayIn(date)): string =>
  weekdayLater(date, later).replace(dayNumber, (_, _number, ending) => `${day}${ending ? ordinalEnding(day) : ''}`)

export const ending =
  /(?<!\p{L})(?:ends?|finish|closes?|longer|until|till|endet|schließt|schließen|länger|bis)(?!\p{L})/iu
