import type { Size } from 'basics/geometry'

/** Nothing in a design is smaller, in whatever unit. */
export const minimumSize = 0.1

/** What a block becomes when one of its sides is typed and the other follows or stays. */
export function resized(from: Size, axis: keyof Size, typed: number, isLocked: boolean): Size {
  const length = Math.max(typed, minimumSize)
  const hasRatio = from.width > 0 && from.height > 0
  if (!isLocked || !hasRatio) return { ...from, [axis]: length }
  const scale = Math.max(length / from[axis], minimumSize / from.width, minimumSize / from.height)
  return { width: from.width * scale, height: from.height * scale }
}
