import { touchTolerance } from 'editor-kit/transitions'
import { MIN_CLIP_DURATION } from 'editor-kit/ui/clips'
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
  const next = Math.max(previousEnd, Math.min(typed, end - MIN_CLIP_DURATION))
  return { start: next, duration: Math.max(MIN_CLIP_DURATION, end - next) }
}

/** A caption is over before the next one begins. An end that leaves nothing of it changes nothing. */
export function withCaptionEnd({ start, duration, nextStart }: CaptionTimes, typed: number): Span {
  const end = nextStart === undefined ? typed : Math.min(typed, nextStart)
  return { start, duration: end - start < MIN_CLIP_DURATION ? duration : end - start }
}

/** Seconds that a new caption is read for, if nothing follows earlier. */
export const usualDuration = 3

/** The times of a caption and of a new one after it. Where the next one leaves no time between, the two share what there is. */
export function withCaptionAfter({ start, duration }: Span, nextStart?: number): readonly [Span, added: Span] {
  const end = start + duration
  if (nextStart === undefined)
    return [
      { start, duration },
      { start: end, duration: usualDuration },
    ]
  if (nextStart - end > touchTolerance)
    return [
      { start, duration },
      { start: end, duration: nextStart - end },
    ]
  const half = Math.max(MIN_CLIP_DURATION, (nextStart - start) / 2)
  return [
    { start, duration: half },
    { start: start + half, duration: half },
  ]
}
