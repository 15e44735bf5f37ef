import { clamp } from 'basics/numbers'
import type { Block } from '../document'

/** The part of a medium that a clip plays, in played seconds at its present speed. */
interface Stretch {
  readonly offset: number
  readonly length: number
}

/** `total` is the medium's own length in seconds. */
export function stretchOf({ values }: Block, total: number): Stretch {
  const offset = values.trimOffset
  return {
    offset,
    length: values.trimLength < 0 ? Math.max(0, total / values.playbackSpeed - offset) : values.trimLength,
  }
}

/** Where a medium stands so many played seconds after its clip has begun. Past its end, the last picture stays. */
export function mediumTime(medium: Block, total: number, played: number): number {
  const { looping, playbackSpeed } = medium.values
  const { offset, length } = stretchOf(medium, total)
  const within = looping && length > 0 ? positiveRest(played, length) : clamp(played, 0, length)
  const time = (offset + within) * playbackSpeed
  return looping && total > 0 ? positiveRest(time, total) : Math.min(time, total)
}

const positiveRest = (value: number, divisor: number): number => ((value % divisor) + divisor) % divisor
