import type { Size } from 'basics/geometry'

type Rectangle = readonly [left: number, top: number, width: number, height: number]

/** The mock page's blocks, from the lowest to the highest. */
export const planBlocks = ['image', 'headline', 'line', 'short', 'chip'] as const

interface PlanArrangement {
  readonly name: string
  /** The text lies over the picture. */
  readonly overlaid?: boolean
  /** In percent of the page. */
  readonly blocks: Readonly<Record<(typeof planBlocks)[number], Rectangle>>
}

export const planArrangements: readonly PlanArrangement[] = [
  {
    name: 'stacked',
    blocks: {
      image: [8, 8, 84, 50],
      headline: [8, 64, 62, 7],
      line: [8, 75, 80, 3.5],
      short: [8, 81, 58, 3.5],
      chip: [8, 89, 18, 4.5],
    },
  },
  {
    name: 'split',
    blocks: {
      image: [6, 6, 44, 88],
      headline: [56, 28, 36, 8],
      line: [56, 41, 34, 3.5],
      short: [56, 47, 26, 3.5],
      chip: [56, 57, 16, 5],
    },
  },
  {
    name: 'full-bleed',
    overlaid: true,
    blocks: {
      image: [0, 0, 100, 100],
      headline: [10, 60, 58, 8],
      line: [10, 72, 66, 3.5],
      short: [10, 78, 46, 3.5],
      chip: [10, 10, 18, 5],
    },
  },
  {
    name: 'centered',
    blocks: {
      image: [24, 10, 52, 40],
      headline: [18, 57, 64, 7],
      line: [14, 68, 72, 3.5],
      short: [25, 74, 50, 3.5],
      chip: [41, 83, 18, 5],
    },
  },
]

/** As high as the tiles, unless that makes the page too wide for its place. */
export function planPageSize(ratio: number, height: number, width: number): Size {
  const [w, h] = width > 0 && height * ratio > width ? [width, width / ratio] : [height * ratio, height]
  return { width: Math.round(w), height: Math.round(h) }
}
