/** A clip in the time of its row, in seconds. */
export interface TimedClip {
  readonly start: number
  readonly duration: number
  /** How long its transition to the next clip would last. */
  readonly transition?: number
}

/** Seconds by which neighbours may miss each other and still touch. */
export const touchTolerance = 1e-3

/** For how long two clips really lie over each other. Negative where there is a gap. */
export const overlapOf = (clip: TimedClip, next: TimedClip): number => clip.start + clip.duration - next.start

const longestOverlap = (clip: TimedClip, next: TimedClip) => Math.min(clip.duration, next.duration) / 2

/** How far two clips are laid over each other for their transition. Half of each belongs to it alone. */
export const fullOverlap = (clip: TimedClip, next: TimedClip): number =>
  Math.max(0, Math.min(clip.transition ?? 0, longestOverlap(clip, next)))

/** How long a clip lasts that begins so many seconds before the next one. */
export const durationBefore = (seconds: number, clip: TimedClip, next: TimedClip): number =>
  seconds + Math.min(clip.transition ?? 0, next.duration / 2, seconds)

/** Whether clips touch, or overlap no further than for a transition. */
export const isLaidTogether = (clip: TimedClip, next: TimedClip): boolean =>
  overlapOf(clip, next) >= -touchTolerance && overlapOf(clip, next) <= longestOverlap(clip, next) + touchTolerance

/**
 * When a clip goes over into the next one. It follows from where the two lie: moved apart they have no transition, however long it
 * was meant to be, and a shorter one when they share less time than that.
 */
export function passageBetween(
  clip: TimedClip,
  next: TimedClip,
): { readonly start: number; readonly duration: number } | undefined {
  const duration = Math.min(overlapOf(clip, next), fullOverlap(clip, next))
  return duration > touchTolerance && next.start > clip.start ? { start: next.start, duration } : undefined
}
