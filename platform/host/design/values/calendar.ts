import { numberFrom } from './numbersIn'

/** Days and hours as they are written, and those that come a while before or after them. */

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
const namesOf = (part: 'weekday' | 'month', count: number, dayOf: (place: number) => number) =>
  ['en', 'de'].flatMap((language) =>
    (['long', 'short'] as const).map((length) => {
      const { format } = new Intl.DateTimeFormat(language, { [part]: length, timeZone: 'UTC' })
      return Array.from({ length: count }, (_, place) => format(dayOf(place)))
    }),
  )
// 2024 begins with a Monday.
const weekdayNames = namesOf('weekday', 7, (day) => Date.UTC(2024, 0, 1 + day))
const monthNames = namesOf('month', 12, (month) => Date.UTC(2024, month))

/** The names among which a text has one, and the place of that. */
function nameIn(text: string, all: readonly (readonly string[])[]) {
  const words: readonly string[] = text.match(/\p{L}+/gu) ?? []
  const names = all.find((names) => names.some((name) => words.includes(name))) ?? []
  return { names, place: names.findIndex((name) => words.includes(name)) }
}

/** "Samstag" two days later is "Montag"; a text without a weekday stays as it is. */
function weekdayLater(text: string, days: number): string {
  const { names, place } = nameIn(text, weekdayNames)
  return text.replace(names[place] ?? '', names.at((place + days) % 7) ?? '')
}

/** Of the 91st. */
export const ordinalEnding = (count: number): string => {
  const endings: Partial<Record<Intl.LDMLPluralRule, string>> = { one: 'st', two: 'nd', few: 'rd' }
  return endings[new Intl.PluralRules('en', { type: 'ordinal' }).select(count)] ?? 'th'
}

/** "Saturday, 28 June" a week later is "Saturday, 5 July"; nothing for several days, or where the month isn't said. */
export function daysLater(date: string, days: number): string | undefined {
  // "November" is the same word in both languages, but "5. November" is German.
  const { names, place } = nameIn(date, /\d\. /.test(date) ? monthNames.toReversed() : monthNames)
  const number = dayIn(date)
  if (place < 0 || !number || /\d\D+\d{1,2}(?!\d)/.test(date)) return undefined
  // Without a year February has 28 days.
  const year = Number(/\d{4}/.exec(date)?.[0] ?? 2025)
  const next = new Date(Date.UTC(year, place, number + days))
  return onDay(date.replace(names[place] ?? '', names[next.getUTCMonth()] ?? ''), next.getUTCDate(), days)
}

const dayNumber = /(\d{1,2})(st|nd|rd|th)?(?!\d)/
export const dayIn = (date: string): number => Number(dayNumber.exec(date)?.[1] ?? 0)

/** Another day, so many days later: "Friday the 13th" becomes "Sunday the 15th". */
export const onDay = (date: string, day: number, later = day - dayIn(date)): string =>
  weekdayLater(date, later).replace(dayNumber, (_, _number, ending) => `${day}${ending ? ordinalEnding(day) : ''}`)

export const starting =
  /(?<!\p{L})(?:starts?|starting|begins?|opens?|doors|fängt|fangen|beginnt|beginnen|los|öffnet|öffnen)(?!\p{L})/iu
export const ending =
  /(?<!\p{L})(?:ends?|finish|closes?|longer|until|till|endet|schließt|schließen|länger|bis)(?!\p{L})/iu

/** "7 pm" half an hour later is "7:30 pm". Of "14–18 Uhr" both move, unless only its start or its end is spoken of. */
export function timeLater(time: string, minutes: number, asked: string): string | undefined {
  const clock = /(\d{1,2})(?:([:.])(\d{2}))?( ?)([ap]m)?(?!\d)/gi
  const count = time.match(clock)?.length ?? 0
  const isHalfDay = /[ap]m/i.test(time)
  let place = 0
  const next = time.replace(clock, (was, hour, mark = ':', minute, space, half) => {
    place++
    const stays = count > 1 && (ending.test(asked) ? place < count : starting.test(asked) && place > 1)
    if (stays) return was
    const hours = half ? (Number(hour) % 12) + (/p/i.test(half) ? 12 : 0) : Number(hour)
    const total = (hours * 60 + Number(minute ?? 0) + minutes + 1440) % 1440
    const nextHour = Math.floor(total / 60)
    const shown = isHalfDay ? ((nextHour + 11) % 12) + 1 : nextHour
    const minutesShown = minute || total % 60 ? `${mark}${`${total % 60}`.padStart(2, '0')}` : ''
    return `${shown}${minutesShown}${space}${half ? (nextHour < 12 ? 'am' : 'pm') : ''}`
  })
  // A single hour is when it starts.
  return count > 1 || (count === 1 && !ending.test(asked)) ? next : undefined
}
