/*
 * Counts pixels in coarse heaps of similar colours, then merges heaps whose means are close. The
 * first step leaves at most 4096 heaps however large the picture is; the second mends the hard
 * borders between them, going from the largest heap down so that small ones join large ones.
 */
import type { DominantColor } from 'editor-kit/module'

/** Colours nearer than this, of 255 on each channel, are told as one. */
const nearness = 40

/**
 * Sums are kept instead of means, so that two heaps merge exactly by adding.
 */
interface Heap {
  pixels: number
  readonly sum: [red: number, green: number, blue: number]
}

/** The colours that cover most of a picture, given as bytes of red, green, blue and opacity. */
export function dominantColors(pixels: Uint8Array, count: number, ignoreWhite: boolean): readonly DominantColor[] {
  const heaps = new Map<number, Heap>()
  for (let at = 0; at < pixels.length; at += 4) {
    const [red = 0, green = 0, blue = 0, opacity = 0] = pixels.subarray(at, at + 4)
    if (opacity < 128 || (ignoreWhite && Math.min(red, green, blue) > 240)) continue
    // The upper four bits of each channel form the key: 200, 100, 50 give 12, 6, 3 and thus 0xC63.
    const key = ((red >> 4) << 8) | ((green >> 4) << 4) | (blue >> 4)
    const heap = heaps.get(key) ?? { pixels: 0, sum: [0, 0, 0] }
    heap.pixels++
    for (const [channel, value] of [red, green, blue].entries()) heap.sum[channel]! += value
    heaps.set(key, heap)
  }
  const merged: Heap[] = []
  for (const heap of [...heaps.values()].sort((a, b) => b.pixels - a.pixels)) {
    const near = merged.find((other) => distance(meanOf(other), meanOf(heap)) < nearness)
    if (!near) merged.push(heap)
    else {
      near.pixels += heap.pixels
      for (const channel of [0, 1, 2] as const) near.sum[channel] += heap.sum[channel]
    }
  }
  // Merging may have changed the order, hence the second sorting. A picture without countable
  // pixels gives an empty list.
  return merged
    .sort((a, b) => b.pixels - a.pixels)
    .slice(0, count)
    .map((heap) => {
      const [r, g, b] = meanOf(heap).map((value) => value / 255)
      return { r: r!, g: g!, b: b! }
    })
}

const meanOf = ({ pixels, sum }: Heap): readonly number[] => sum.map((value) => value / pixels)

const distance = (one: readonly number[], other: readonly number[]): number =>
  Math.max(...one.map((value, channel) => Math.abs(value - other[channel]!)))
