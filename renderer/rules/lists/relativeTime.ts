import type { Time } from 'renderer/bridge'

const minute = 60_000
const day = 86_400_000

/** The local midnight that begins the day of `time`. */
export const startOfDay = (time: Time): Time => new Date(time).setHours(0, 0, 0, 0)

/** How long ago, as a list shows it: "just now", "5 min ago", "Yesterday", "Mar 12". */
export function relativeTime(time: Time, now: Time = Date.now()): string {
  const minutes = Math.floor((now - time) / minute)
  if (minutes < 1) return 'just now'
  if (minutes < 60) return `${minutes} min ago`
  // Rounded, since a day with a clock change has 23 or 25 hours.
  const days = Math.round((startOfDay(now) - startOfDay(time)) / day)
  if (minutes < 1440 || days < 1) return `${Math.floor(minutes / 60)} h ago`
  if (days === 1) return 'Yesterday'
  if (days < 7) return `${days} days ago`
  return calendarDate(time, now, 'day')
}

export function editedLabel(time: Time, now?: Time): string {
  const label = relativeTime(time, now)
  return `Edited ${label === 'Yesterday' ? 'yesterday' : label}`
}

const englishDate = (parts: Intl.DateTimeFormatOptions) => ({
  thisYear: new Intl.DateTimeFormat('en-US', { ...parts, timeZone: 'UTC' }),
  otherYear: new Intl.DateTimeFormat('en-US', { ...parts, year: 'numeric', timeZone: 'UTC' }),
})

/** Made once: a list has a thousand dates, and a format takes longer to make than to use. */
const dates = {
  day: englishDate({ month: 'short', day: 'numeric' }),
  month: englishDate({ month: 'long' }),
}

/** An English date that names the year only when it isn't the present one. */
export function calendarDate(time: Time, now: Time, exactTo: keyof typeof dates): string {
  const date = new Date(time)
  const sameYear = date.getFullYear() === new Date(now).getFullYear()
  // A format keeps the time zone it was made in, but the person may travel: it gets the local day as one of UTC.
  const day = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())
  return dates[exactTo][sameYear ? 'thisYear' : 'otherYear'].format(day)
}
