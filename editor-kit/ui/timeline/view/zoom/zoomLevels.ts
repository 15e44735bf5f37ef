import { clampBetween } from 'editor-kit/ui/design-rules'

/** How many times as large as usual a second is on the timeline. A long film may need less than the least to fit as a whole. */
const smallestLevel = 0.25
const largestLevel = 30
const step = 1.25

const clamp = (level: number) => clampBetween(level, smallestLevel, largestLevel)

export const zoomedIn = (level: number): number => Math.min(level * step, largestLevel)
export const zoomedOut = (level: number): number => Math.max(level / step, smallestLevel)

/** A second without any width would leave nothing to see or to take hold of. */
export const isZoomLevel = (level: number): boolean => Number.isFinite(level) && level > 0

interface Wheel {
  readonly level: number
  readonly deltaY: number
  /** Of the pointer, from the left edge of the view. */
  readonly pointerX: number
  readonly scrollX: number
  /** Pixels before the beginning of time, which keep their size. */
  readonly zeroPointOffset: number
}

/** The level after a turn of the wheel, and where the view has to be for the time under the pointer to stay there. */
export function zoomByWheel({ level, deltaY, pointerX, scrollX, zeroPointOffset }: Wheel) {
  const next = clamp(level * (1 - 0.005 * deltaY))
  if (Math.abs(next - level) < 0.001) return undefined
  const fromZero = scrollX + pointerX - zeroPointOffset
  return { level: next, scrollX: Math.max(0, (fromZero * next) / level + zeroPointOffset - pointerX) }
}
