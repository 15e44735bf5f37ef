import { MIN_CLIP_DURATION } from 'editor-kit/ui/clips'
import { clampBetween } from 'editor-kit/ui/design-rules'

/** The stretch of a medium that its clip plays, in seconds as they pass while it plays. */
export interface Trim {
  readonly total: number
  readonly offset: number
  readonly length: number
}

type Stretch = Pick<Trim, 'offset' | 'length'>

export const withLength = ({ total, offset }: Trim, length: number): Pick<Trim, 'length'> => ({
  length: clampBetween(length, MIN_CLIP_DURATION, total - offset),
})

/** The end stays where it is. */
export function withStart({ total, offset, length }: Trim, start: number): Stretch {
  const next = clampBetween(start, 0, offset + length - MIN_CLIP_DURATION)
  return { offset: next, length: clampBetween(length - (next - offset), MIN_CLIP_DURATION, total - next) }
}

export const withEnd = ({ total, offset }: Trim, end: number): Stretch => ({
  offset,
  length: clampBetween(end, offset + MIN_CLIP_DURATION, total) - offset,
})
