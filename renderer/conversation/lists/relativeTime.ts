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
  return calendarDate(time, now, { month: 'short', day: 'numeric' })
}

export function editedLabel(time: Time, now?: Time): string {
  const label = relativeTime(time, now)
  return `Edited ${label === 'Yesterday' ? 'yesterday' : label}`
}

/** An English date that names the year only when it isn't the present one. */
export function calendarDate(time: Time, now: Time, parts: Intl.DateTimeFormatOptions): string {
  const date = new Date(time)
  const sameYear = date.getFullYear() === new Date(now).getFullYear()
  return date.toLocaleDateString('en-US', sameYear ? parts : { ...parts, year: 'numeric' })
}
