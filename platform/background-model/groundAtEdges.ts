import { type Colors, difference } from './Colors'
import { type Region, regionOf } from './Plane'

/** How much colours of one ground differ by themselves: noise, grain, traces of compression. */
export const sameGround = 9

/** Enough to meet three places of the ground, even where it is only a third of the edge. */
const attempts = 240

/**
 * Where the picture's edge shows the ground: the colours there that follow one even slope, as large a share of the edge as can be
 * found. What stands before the ground may reach the edge, too, mostly the lower one.
 */
export function groundAtEdges(colors: Colors): Region {
  const { width, height, values } = colors
  const rim = Math.max(2, Math.round(Math.min(width, height) / 60))
  const places: Place[] = []
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const isBelow = row >= height - rim
      if (row >= rim && !isBelow && column >= rim && column < width - rim) continue
      places.push({ index: row * width + column, x: column / width, y: row / height, weight: isBelow ? 0.4 : 1 })
    }
  }
  const expected = new Float32Array(values.length)
  const agreeing = (slope: Slope, among: readonly Place[]) =>
    among.filter(({ index, x, y }) => {
      for (let channel = 0; channel < 3; channel++) {
        const [base, across, down] = slope[channel]
        expected[index * 3 + channel] = base + across * x + down * y
      }
      return difference(values, expected, index) < sameGround * 1.4
    })

  const random = seededRandom()
  const asked = Array.from({ length: 800 }, () => places[Math.floor(random() * places.length)])
  let best: Slope | undefined
  let largestShare = 0
  for (let attempt = 0; attempt < attempts; attempt++) {
    const three = [0, 1, 2].map(() => asked[Math.floor(random() * asked.length)])
    const slope = slopeThrough(three, values)
    if (!slope) continue
    const share = agreeing(slope, asked).reduce((sum, { weight }) => sum + weight, 0)
    if (share <= largestShare) continue
    best = slope
    largestShare = share
  }
  const ground = new Set(best && agreeing(best, places).map(({ index }) => index))
  return regionOf(colors, (index) => ground.has(index))
}

interface Place {
  readonly index: number
  /** From 0 at the left and at the top to 1. */
  readonly x: number
  readonly y: number
  readonly weight: number
}

/** For each channel its value in the upper left corner, and its change to the right and downwards. */
type Slope = readonly (readonly [number, number, number])[]

/** The even slope through three places, unless they lie too close or on one line. */
function slopeThrough(places: readonly Place[], values: Float32Array): Slope | undefined {
  const [one, two, three] = places
  const area = (two.x - one.x) * (three.y - one.y) - (three.x - one.x) * (two.y - one.y)
  if (Math.abs(area) < 0.05) return undefined
  const along = (channel: number) => {
    const [a, b, c] = places.map(({ index }) => values[index * 3 + channel])
    const across = ((b - a) * (three.y - one.y) - (c - a) * (two.y - one.y)) / area
    const down = ((c - a) * (two.x - one.x) - (b - a) * (three.x - one.x)) / area
    return [a - across * one.x - down * one.y, across, down] as const
  }
  return [along(0), along(1), along(2)]
}

/** The same picture always gives the same mask. */
function seededRandom(): () => number {
  let state = 0x2545f491
  return () => {
    state ^= state << 13
    state ^= state >>> 17
    state ^= state << 5
    return (state >>> 0) / 0x1_0000_0000
  }
}
