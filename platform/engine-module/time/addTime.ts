import type { Engine } from '../Engine'

/** Hides what is out of its time. */
export function addTime({ painters, times }: Engine): void {
  painters.hides.push((block) => !times.isNow(block))
}
