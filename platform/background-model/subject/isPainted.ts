import type { Colors } from '../Colors'

/** In steps of one channel: what any camera's grain comes to. */
const grain = 1

/** Whether colours stay or change evenly from pixel to pixel, as no photo's do. */
export function isPainted({ values }: Colors): boolean {
  let even = 0
  for (let place = 3; place < values.length - 3; place++)
    if (Math.abs(values[place - 3]! - 2 * values[place]! + values[place + 3]!) < grain) even++
  return even > values.length * 0.7
}
