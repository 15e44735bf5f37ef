import { capitalised } from './phrases'

const day = '(?:mon|tue|wed|thu|fri|sat|sun|mo|di|mi|do|fr|sa|so)\\p{L}*'
const what = "\\p{L}[\\p{L}’' -]{1,30}?"
const session = new RegExp(
  `^(?:${what} ${day}\\.?,?|${day}\\.?,? ${what}) (?:at |um )?\\d{1,2}(?:[:.]\\d\\d)? ?(?:am|pm|uhr)?(?: ?(?:to|bis|–|-) ?\\d{1,2}(?:[:.]\\d\\d)? ?(?:am|pm|uhr)?)?$`,
  'iu',
)

/** "9:30 Keynote" */
const programmed = new RegExp(`^\\d{1,2}[:.]\\d\\d (?:uhr |[–-] )?(?!(?:uhr|am|pm|to|bis)(?!\\p{L}))${what}$`, 'iu')

/** Whether a line tells when one of several things takes place: "Ballet Mon 4pm". */
export const isSession = (line: string): boolean =>
  [session, programmed].some((pattern) => pattern.test(line.replaceAll('\u00a0', ' ')))

/** The timetable in a brief. */
export function sessionsIn(brief: string): readonly string[] {
  const sessions = brief
    .split(/[,;:\n]\s+|\n|\. | (?:and|und) /i)
    .map((part) => part.replace(/[.!?]$/, '').trim())
    .filter(isSession)
    .map((line) => capitalised(line).replaceAll(' ', '\u00a0'))
  return sessions.length > 1 ? sessions : []
}
