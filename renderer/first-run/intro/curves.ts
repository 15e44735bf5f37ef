export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value))

export const lerp = (from: number, to: number, share: number) => from + (to - from) * share

/** 0 before `from`, 1 after `to`, and a soft start and end between them. */
export function smoothstep(from: number, to: number, value: number): number {
  const t = clamp((value - from) / (to - from), 0, 1)
  return t * t * (3 - 2 * t)
}

/** `value`, moved by at most `step` and never past `goal`. */
export const approach = (value: number, goal: number, step: number) =>
  value < goal ? Math.min(goal, value + step) : Math.max(goal, value - step)

/** Gives numbers from 0 up to 1, as `Math.random` does. */
export type Random = () => number
