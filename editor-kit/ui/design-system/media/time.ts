import { clamp } from 'basics/numbers'

/** With how many pixels a second is drawn. */
export const secondsToPixels = (seconds: number, scale: number): number => seconds * scale
export const pixelsToSeconds = (pixels: number, scale: number): number => (scale > 0 ? pixels / scale : 0)

/** Reads 1:02:03.5 and its shorter forms. What isn't a number counts as nothing. */
export function parseTimecode(text: string): number {
  const [clock = '', fraction = ''] = text.split('.')
  const [seconds, minutes, hours] = clock.split(':').toReversed()
  const whole = (part: string | undefined) => Number.parseInt(part ?? '', 10) || 0
  return 3600 * whole(hours) + 60 * whole(minutes) + whole(seconds) + (Number(`0.${fraction}`) || 0)
}

/** For each tile of a strip, which frame of an atlas it shows: from the first to the last, evenly. */
export function framesOfStrip(frames: number, tiles: number): readonly number[] {
  return Array.from({ length: tiles }, (_, tile) => Math.floor((tile * frames) / tiles))
}

interface Trim {
  readonly offset: number
  readonly length: number
}

interface TrimLimits {
  readonly mediaDuration: number
  readonly shortest: number
}

/** The window goes over the media as it is. */
export const moveTrim = ({ offset, length }: Trim, by: number, { mediaDuration }: TrimLimits): Trim => ({
  offset: clamp(offset + by, 0, mediaDuration - length),
  length,
})

/** The end stays where it is. */
export function moveTrimStart({ offset, length }: Trim, by: number, { shortest }: TrimLimits): Trim {
  const end = offset + length
  const start = clamp(offset + by, 0, end - shortest)
  return { offset: start, length: end - start }
}

export const moveTrimEnd = ({ offset, length }: Trim, by: number, { mediaDuration, shortest }: TrimLimits): Trim => ({
  offset,
  length: Math.min(Math.max(length + by, shortest), mediaDuration - offset),
})
