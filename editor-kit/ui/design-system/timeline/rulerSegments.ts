/** The distance of labels in seconds, and into how many parts it may be divided, in the order in which they are tried. */
type Scale = readonly [interval: number, ticks: readonly number[]]

const finest: Scale = [1, [10, 5, 2]]
const coarser: readonly Scale[] = [
  [40, [40, 20, 10, 5, 2]],
  [20, [20, 10, 5, 2]],
  [15, [15, 5, 10]],
  [10, [10, 5, 2]],
  [4, [8, 4, 2]],
  [2, [10, 4, 2]],
]

/** For scales at which labels of 40 seconds would lie over each other: minutes and hours. */
const longIntervals = [60, 120, 300, 600, 1200, 1800, 3600, 7200]
const longest = 18_000
/** Pixels, with room for hours of minutes. */
const labelWidth = 40

interface RulerSegment {
  /** In seconds, at its left edge. */
  readonly value: number
  readonly width: number
  readonly offset: number
  readonly ticks: number
}

interface Ruler {
  readonly width: number
  readonly pixelRatio: number
  readonly zeroPointOffset?: number
  readonly baseTickSpacing?: number
  readonly baseSecondSpacing?: number
  /** From where to where it is seen, in pixels; all of it otherwise. */
  readonly seen?: readonly [from: number, to: number]
}

/** The labelled parts of a time scale of so many pixels a second. */
export function rulerSegments({
  width,
  pixelRatio,
  zeroPointOffset = 0,
  baseTickSpacing = 30,
  baseSecondSpacing = 200,
  seen = [0, width],
}: Ruler): readonly RulerSegment[] {
  if (!(pixelRatio > 0 && Number.isFinite(pixelRatio) && width > 0)) return []
  const spacing = Math.max(1, Math.floor(baseSecondSpacing / pixelRatio))
  const [usual, counts] = coarser.find(([each]) => each <= spacing) ?? finest
  const isReadable = (each: number) => each * pixelRatio >= labelWidth
  const interval = isReadable(usual) ? usual : (longIntervals.find(isReadable) ?? longest)
  const ticks = counts.find((count) => count <= Math.floor((interval * pixelRatio) / baseTickSpacing)) ?? 0
  const count = Math.ceil(Math.ceil(width / pixelRatio) / interval)
  const segment = interval * pixelRatio
  const first = Math.max(0, Math.floor((seen[0] - zeroPointOffset) / segment))
  const last = Math.min(count, Math.ceil((seen[1] - zeroPointOffset) / segment))
  return Array.from({ length: Math.max(0, last - first) }, (_, index) => ({
    value: (first + index) * interval,
    width: segment,
    offset: (first + index) * segment + zeroPointOffset,
    ticks,
  }))
}

export const rulerLabel = (seconds: number): string =>
  seconds < 60 ? `${seconds}s` : `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`
