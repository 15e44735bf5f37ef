import { formatDuration } from 'editor-kit/ui/design-rules'
import { parseTimecode } from 'editor-kit/ui/design-system'

/** In seconds. */
export interface CaptionTimes {
  readonly start: number
  readonly duration: number
  /** When the caption before it is over, or 0. */
  readonly previousEnd: number
  readonly nextStart?: number
}

type Span = Pick<CaptionTimes, 'start' | 'duration'>

export const captionTimeText = (seconds: number): string => formatDuration(seconds, true).timeString

/** Nothing for what isn't a time. */
export const readCaptionTime = (text: string): number | undefined =>
  /^\d{1,9}(?::\d{1,9}){0,2}(?:\.\d+)?$/.test(text.trim()) ? parseTimecode(text.trim()) : undefined

/** The end stays where it is, and the caption before is left alone. */
export function withCaptionStart({ start, duration, previousEnd }: CaptionTimes, typed: number): Span {
  const end = start + duration
  const next = Math.max(previousEnd, Math.min(typed, end))
  return { start: next, duration: Math.max(0, end - next) }
}

/** A caption is over before the next one begins. An end before its start changes nothing. */
export function withCaptionEnd({ start, duration, nextStart }: CaptionTimes, typed: number): Span {
  const end = nextStart === undefined ? typed : Math.min(typed, nextStart)
  return { start, duration: end < start ? duration : end - start }
}
