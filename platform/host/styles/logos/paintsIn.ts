import { colorDistance, contrast, hexOf } from 'basics/colors'
import type { Rectangle } from 'configurations/placements'

/** Four bytes a pixel, on nothing. */
export interface Pixels {
  readonly width: number
  readonly height: number
  readonly data: Uint8Array
}

export interface Paints {
  /** Where something is painted, in shares of the picture's sides. */
  readonly box: Rectangle
  /** The colours that meet whatever lies behind, the leading one first. None where it brings a ground of its own. */
  readonly colors: readonly string[]
  /** Painted in one colour, so that its shape alone says all. */
  readonly isOneColor: boolean
}

const empty = 24
/** Edges are half of what lies behind them. */
const solid = 100
/** Of all that is painted, or that meets the ground. */
const smallestShare = 0.004
/** Of colours that are one to the eye. */
const nearness = 52
/** Pixels from a colour to what lies beyond its soft edge. */
const reach = 3

interface Paint {
  readonly color: string
  count: number
  edge: number
}

/** What is seen of a logo: only its pixels tell, whichever program drew it. Nothing where nothing is painted. */
export function paintsIn(pixels: Pixels): Paints | undefined {
  const box = boxOf(pixels)
  if (!box) return undefined
  const { width, height } = pixels
  const paints = merged(countPaints(pixels, true) ?? countPaints(pixels, false) ?? [])
  const [all, edges] = [sum(paints, 'count'), sum(paints, 'edge')]
  const seen = paints.filter(({ count }) => count > all * smallestShare)
  const outer = seen.filter(({ edge }) => edge > edges * smallestShare).sort((a, b) => b.edge - a.edge)
  return {
    box: { x: box.x / width, y: box.y / height, width: box.width / width, height: box.height / height },
    colors: isGround(outer, seen, filledShare(pixels, box)) ? [] : outer.map(({ color }) => color),
    isOneColor: seen.length === 1,
  }
}

const sum = (paints: readonly Paint[], of: 'count' | 'edge') => paints.reduce((total, paint) => total + paint[of], 0)

/** A box around letters that can be read on it. */
function isGround([ground, ...others]: readonly Paint[], seen: readonly Paint[], filled: number): boolean {
  return (
    ground !== undefined &&
    filled > 0.9 &&
    others.every(({ edge }) => edge < ground.edge * 0.1) &&
    seen.some(({ color }) => contrast(color, ground.color) > 2)
  )
}

function boxOf({ width, height, data }: Pixels): Rectangle | undefined {
  let [left, top, right, bottom] = [width, height, 0, 0]
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if ((data[(y * width + x) * 4 + 3] ?? 0) < empty) continue
      left = Math.min(left, x)
      right = Math.max(right, x + 1)
      top = Math.min(top, y)
      bottom = y + 1
    }
  return right > left ? { x: left, y: top, width: right - left, height: bottom - top } : undefined
}

function filledShare({ width, data }: Pixels, box: Rectangle): number {
  let filled = 0
  for (let y = box.y; y < box.y + box.height; y++)
    for (let x = box.x; x < box.x + box.width; x++) if ((data[(y * width + x) * 4 + 3] ?? 0) > solid) filled++
  return filled / (box.width * box.height)
}

/** The colours of what is painted. `isInner` leaves out pixels at edges, which thin lines have nothing but. */
function countPaints({ width, height, data }: Pixels, isInner: boolean): Paint[] | undefined {
  const opacity = (x: number, y: number) =>
    x < 0 || y < 0 || x >= width || y >= height ? 0 : (data[(y * width + x) * 4 + 3] ?? 0)
  const isAlike = (a: number, b: number) =>
    [0, 1, 2, 3].every((channel) => Math.abs((data[a + channel] ?? 0) - (data[b + channel] ?? 0)) < 20)
  const paints = new Map<string, Paint>()
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const at = (y * width + x) * 4
      if (opacity(x, y) < solid) continue
      const isCore =
        x > 0 &&
        x < width - 1 &&
        y > 0 &&
        y < height - 1 &&
        [at - 4, at + 4, at - width * 4, at + width * 4].every((beside) => isAlike(at, beside))
      if (isInner && !isCore) continue
      const color = [...data.subarray(at, at + 3)]
      // Photos have a colour for each pixel.
      const key = color.map((channel) => channel >> 3).join()
      const paint = paints.get(key) ?? { color: hexOf(color), count: 0, edge: 0 }
      paints.set(key, paint)
      paint.count++
      const beyond = [opacity(x - reach, y), opacity(x + reach, y), opacity(x, y - reach), opacity(x, y + reach)]
      if (beyond.some((each) => each < empty)) paint.edge++
    }
  return paints.size > 0 ? [...paints.values()] : undefined
}

/** Shades that are one to the eye count as the most frequent of them. */
function merged(paints: readonly Paint[]): readonly Paint[] {
  const result: Paint[] = []
  for (const paint of paints.toSorted((a, b) => b.count - a.count)) {
    const like = result.find(({ color }) => colorDistance(color, paint.color) < nearness)
    if (like) {
      like.count += paint.count
      like.edge += paint.edge
    } else result.push({ ...paint })
  }
  return result
}
