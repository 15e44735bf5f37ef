import { type Colors, distance } from '../Colors'
import { type Region, regionOf } from '../Plane'

/** How much colours of one ground differ by themselves: noise, grain, traces of compression. */
export const sameGround = 9

export const groundOf = (thing: Region): Region => regionOf(thing, (index) => !thing.values[index])

/** Whether things lie on one colour, as on paper. */
export function isOnPaper({ values }: Colors, thing: Region): boolean {
  const ground = [...thing.values.keys()].filter((index) => !thing.values[index])
  const paper = [0, 1, 2].map(
    (channel) => ground.reduce((sum, index) => sum + values[index * 3 + channel]!, 0) / ground.length,
  )
  const isPaper = (index: number) =>
    paper.every((value, channel) => Math.abs(values[index * 3 + channel]! - value) < sameGround)
  return ground.filter(isPaper).length > ground.length * 0.8
}

/** How much its colours change from pixel to pixel, on average. */
export function unrestOf({ width, values }: Colors, ground: Region): number {
  let [sum, count] = [0, 0]
  for (let index = 0; index + width < ground.values.length; index++) {
    if (!ground.values[index] || !ground.values[index + width]) continue
    sum += distance(values, index, values, index + width)
    count++
  }
  return sum / count
}

/**
 * Tells the pixels that have the colour of the ground on one of their sides, or one between those of opposite sides, as long as
 * these are no further apart than `mostApart`.
 */
export function looksLikeBeside({ values }: Colors, ground: Region, mostApart = 60): (index: number) => boolean {
  const { left, right, above, below } = nearestBeside(ground)
  const isBetween = (index: number, one: number, other: number) => {
    if (one < 0 && other < 0) return false
    const [from, to] = [one < 0 ? other : one, other < 0 ? one : other]
    let [way, along] = [1, 0]
    for (let channel = 0; channel < 3; channel++) {
      const step = values[to * 3 + channel]! - values[from * 3 + channel]!
      way += step * step
      along += step * (values[index * 3 + channel]! - values[from * 3 + channel]!)
    }
    const between = Math.max(0, Math.min(1, along / way))
    const share = way > mostApart ** 2 ? Math.round(between) : between
    const apart = [0, 1, 2].map((channel) => {
      const start = values[from * 3 + channel]!
      return values[index * 3 + channel]! - start - share * (values[to * 3 + channel]! - start)
    })
    return Math.hypot(...apart) < sameGround * 2
  }
  return (index) => isBetween(index, left[index]!, right[index]!) || isBetween(index, above[index]!, below[index]!)
}

/** Tells the pixels whose colour is just what the ground comes to there on its way between opposite sides, or that of the nearer one. */
export function goesOnBehind({ values }: Colors, ground: Region, tolerance: number): (index: number) => boolean {
  const { left, right, above, below } = nearestBeside(ground)
  const isOnWay = (index: number, one: number, other: number) => {
    if (one < 0 && other < 0) return false
    const [from, to] = [one < 0 ? other : one, other < 0 ? one : other]
    const way = from === to ? 0 : (index - from) / (to - from)
    return [way, Math.round(way)].some((share) => {
      const apart = [0, 1, 2].map((channel) => {
        const start = values[from * 3 + channel]!
        return values[index * 3 + channel]! - start - share * (values[to * 3 + channel]! - start)
      })
      return Math.hypot(...apart) < tolerance
    })
  }
  return (index) => isOnWay(index, left[index]!, right[index]!) || isOnWay(index, above[index]!, below[index]!)
}

/** For each pixel the nearest ones of a region to all four sides; -1 where there is none. */
function nearestBeside({
  width,
  height,
  values,
}: Region): Readonly<Record<'left' | 'right' | 'above' | 'below', Int32Array>> {
  const look = (lines: number, length: number, lineStep: number, step: number, start: number) => {
    const nearest = new Int32Array(values.length)
    for (let line = 0; line < lines; line++) {
      let last = -1
      for (let place = 0; place < length; place++) {
        const index = start + line * lineStep + place * step
        if (values[index]) last = index
        nearest[index] = last
      }
    }
    return nearest
  }
  return {
    left: look(height, width, width, 1, 0),
    right: look(height, width, width, -1, width - 1),
    above: look(width, height, 1, width, 0),
    below: look(width, height, 1, -width, width * (height - 1)),
  }
}
