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

/** The names of weekdays or months in each language, long and short. */
const namesOf = (part: 'weekday' | 'month', dates: readonly number[]): readonly (readonly string[])[] =>
  ['en', 'de'].flatMap((language) =>
    (['long', 'short'] as const).map((length) =>
      dates.map(new Intl.DateTimeFormat(language, { [part]: length, timeZone: 'UTC' }).format),
    ),
  )
// 2024 begins with a Monday.
const weekdayNames = namesOf(
  'weekday',
  Array.from({ length: 7 }, (_, day) => Date.UTC(2024, 0, 1 + day)),
)
const monthNames = namesOf(
  'month',
  Array.from({ length: 12 }, (_, month) => Date.UTC(2024, month)),
)

/** "Samstag" two days later is "Montag"; a text without such a name stays as it is. */
function nameLater(text: string, lists: typeof weekdayNames, steps: number): string {
  const words: readonly string[] = text.match(/\p{L}+/gu) ?? []
  const names = lists.find((names) => names.some((name) => words.includes(name))) ?? []
  const place = names.findIndex((name) => words.includes(name))
  return text.replace(names[place] ?? '', names.at((place + steps) % names.length) ?? '')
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
  nameLater(date, weekdayNames, later).replace(
    dayNumber,
    (_, _number, ending) => `${day}${ending ? ordinalEnding(day) : ''}`,
  )

interface DateSaid {
  readonly text: string
  readonly weekday?: number
  readonly day: number
  readonly month?: number
  readonly year?: number
}

/** The nearest date with this weekday: "Saturday 31 January" moves to "Sunday 1 February". One that has it already stays, as only its weekday was wrong. */
export function nearestOn(weekday: number, { text, day, month = 0, year, ...said }: DateSaid): string {
  const weekdayOf = (date: Date) => (date.getUTCDay() + 6) % 7
  // Without a year it is one in which the date has the weekday that it is written with.
  const years = year ? [year] : Array.from({ length: 12 }, (_, later) => 2024 + later)
  const dates = years.map((each) => new Date(Date.UTC(each, month, day)))
  const was = dates.find((date) => weekdayOf(date) === said.weekday) ?? dates[0] ?? new Date()
  const later = ((weekday - weekdayOf(was) + 10) % 7) - 3
  const is = new Date(was.getTime() + later * 86_400_000)
  const moved = onDay(text, is.getUTCDate(), later)
  if (is.getUTCMonth() === month) return moved
  return nameLater(moved, monthNames, Math.sign(later))
    .replace(/(?<=\d[./])\d{1,2}(?=[./])/, `${is.getUTCMonth() + 1}`)
    .replace(`${year}`, `${is.getUTCFullYear()}`)
}

export const ending =
  /(?<!\p{L})(?:ends?|finish|closes?|longer|until|till|endet|schließt|schließen|länger|bis)(?!\p{L})/iu
