import type { Size } from './lensView'

type Rectangle = readonly [left: number, top: number, width: number, height: number]

/** The mock page's blocks, in the order of each arrangement's rectangles. */
export const planBlocks = ['image', 'headline', 'line', 'short', 'chip'] as const

interface PlanArrangement {
  readonly name: string
  /** The text lies over the picture. */
  readonly overlaid?: boolean
  /** In percent of the page. */
  readonly blocks: readonly [Rectangle, Rectangle, Rectangle, Rectangle, Rectangle]
}

export const planArrangements: readonly PlanArrangement[] = [
  {
    name: 'stacked',
    blocks: [
      [8, 8, 84, 50],
      [8, 64, 62, 7],
      [8, 75, 80, 3.5],
      [8, 81, 58, 3.5],
      [8, 89, 18, 4.5],
    ],
  },
  {
    name: 'split',
    blocks: [
      [6, 6, 44, 88],
      [56, 28, 36, 8],
      [56, 41, 34, 3.5],
      [56, 47, 26, 3.5],
      [56, 57, 16, 5],
    ],
  },
  {
    name: 'full-bleed',
    overlaid: true,
    blocks: [
      [0, 0, 100, 100],
      [10, 60, 58, 8],
      [10, 72, 66, 3.5],
      [10, 78, 46, 3.5],
      [10, 10, 18, 5],
    ],
  },
  {
    name: 'centered',
    blocks: [
      [24, 10, 52, 40],
      [18, 57, 64, 7],
      [14, 68, 72, 3.5],
      [25, 74, 50, 3.5],
      [41, 83, 18, 5],
    ],
  },
]

/** As high as the tiles, unless that makes the page too wide for its place. */
export function planPageSize(ratio: number, height: number, width: number): Size {
  const [w, h] = width > 0 && height * ratio > width ? [width, width / ratio] : [height * ratio, height]
  return { width: Math.round(w), height: Math.round(h) }
}
