import { clamp } from 'basics/numbers'

/** 0 before `from`, 1 after `to`, and a soft start and end between them. */
export function smoothstep(from: number, to: number, value: number): number {
  const t = clamp((value - from) / (to - from), 0, 1)
  return t * t * (3 - 2 * t)
}

/** `value`, moved by at most `step` and never past `goal`. */
export const approach = (value: number, goal: number, step: number) =>
  value < goal ? Math.min(goal, value + step) : Math.max(goal, value - step)

/** `Math.hypot` guards against overflow, which costs more than all the rest where millions of short ways are measured. */
export const distance = (x0: number, y0: number, x1: number, y1: number) => Math.sqrt((x1 - x0) ** 2 + (y1 - y0) ** 2)

/** Gives numbers from 0 up to 1, as `Math.random` does. */
export type Random = () => number
