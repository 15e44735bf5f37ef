import type { Colors } from '../Colors'
import { type Region, regionOf } from '../Plane'

/** How much colours of one ground differ by themselves: noise, grain, traces of compression. */
export const sameGround = 9

export const groundOf = (thing: Region): Region => regionOf(thing, (index) => !thing.values[index])

/** Whether things lie on one colour, as on paper. */
export function isOnPaper({ values }: Colors, thing: Region): boolean {
  const ground = [...thing.values.keys()].filter((index) => !thing.values[index])
  const paper = [0, 1, 2].map(
    (channel) => ground.reduce((sum, index) => sum + values[index * 3 + channel], 0) / ground.length,
  )
  const isPaper = (index: number) =>
    paper.every((value, channel) => Math.abs(values[index * 3 + channel] - value) < sameGround)
  return ground.filter(isPaper).length > ground.length * 0.8
}
