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

const weekdayOf = (date: Date): number => (date.getUTCDay() + 6) % 7

/** The first day that is meant. Without a year it is one in which the date has the weekday that it is written with. */
function dayMeant({ day, month = 0, year, weekday }: DateSaid): Date {
  const years = year ? [year] : Array.from({ length: 12 }, (_, later) => 2024 + later)
  const dates = years.map((each) => new Date(Date.UTC(each, month, day)))
  return dates.find((date) => weekdayOf(date) === weekday) ?? dates[0] ?? new Date()
}

/** So many days later: "Saturday 31 January" becomes "Sunday 1 February". */
export function daysLater(said: DateSaid, later: number): string {
  const { text, month = 0, year } = said
  const is = new Date(dayMeant(said).getTime() + later * 86_400_000)
  const moved = onDay(text, is.getUTCDate(), later)
  if (is.getUTCMonth() === month) return moved
  return nameLater(moved, monthNames, is.getUTCMonth() - month)
    .replace(/(?<=\d[./])\d{1,2}(?=[./])/, `${is.getUTCMonth() + 1}`)
    .replace(`${year}`, `${is.getUTCFullYear()}`)
}

/** The nearest date with this weekday. One that has it already stays, as only its weekday was wrong. */
export const nearestOn = (weekday: number, said: DateSaid): string =>
  daysLater(said, ((weekday - weekdayOf(dayMeant(said)) + 10) % 7) - 3)

/** So many minutes later, written in the same way: "7 pm" becomes "7.30 pm". */
export function clockLater(clock: string, by: number): string {
  const minutes = (minutesIn(clock) + by + 1440) % 1440
  const [hour, rest] = [Math.floor(minutes / 60), minutes % 60]
  const isHalfDay = /[ap]\.?m/i.test(clock)
  const [, mark = isHalfDay ? '.' : ':'] = /\d([.:])\d/.exec(clock) ?? []
  const isExact = rest > 0 || (!isHalfDay && /\d[.:]\d/.test(clock))
  return clock
    .replace(
      /\d{1,2}(?:[.:]\d{2})?/,
      `${isHalfDay ? hour % 12 || 12 : hour}${isExact ? mark + `${rest}`.padStart(2, '0') : ''}`,
    )
    .replace(/[ap](?=\.?m)/i, hour < 12 ? 'a' : 'p')
}

export const ending =
  /(?<!\p{L})(?:ends?|finish|closes?|longer|until|till|endet|schließt|schließen|länger|bis)(?!\p{L})/iu
