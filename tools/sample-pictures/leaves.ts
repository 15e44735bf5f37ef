/** Plants on clear ground, so that a panel or a page can give them its colour. They are cut to any shape, from wide to tall. */
import { type Point, smooth } from 'platform/content/drawings'

/**
 * A leaf is drawn along the x axis with its stalk at the origin, then turned by `turn` and moved
 * to `at`.
 */
interface Leaf {
  readonly at: Point
  /** Degrees, clockwise from pointing to the right. */
  readonly turn: number
  readonly length: number
  /**
   * At its broadest, 0.42 of the way along, the outline passes half of this on either side of the
   * axis.
   */
  readonly width: number
  /**
   * The lighter colour goes to the half that ends up above, whichever way the leaf points.
   */
  readonly colors: readonly [light: string, dark: string]
}

const [deep, forest, moss, fern, cream] = ['#163c32', '#26584a', '#41785a', '#6f9f63', '#eef2dc']

/** Two halves along a bent midrib, the lower one in the shade. */
function leaf({ at: [x, y], turn, length, width, colors }: Leaf): string {
  // `side(-1)` is the upper half of a leaf that points right, but the lower half of one that
  // points left, so the pair is swapped to keep the shade below. At a turn of -24 the cosine is
  // 0.91 and `dark` holds `colors[0]`; at -158 it is -0.93 and `dark` holds `colors[1]`.
  const [light, dark] = Math.cos((turn * Math.PI) / 180) < 0 ? colors : colors.toReversed()
  const side = (way: number) =>
    smooth(
      [
        [0, 0],
        [length * 0.16, way * width * 0.32],
        [length * 0.42, way * width * 0.5],
        [length * 0.74, way * width * 0.32],
        [length, width * 0.06],
      ],
      false,
    )
  // Leads from the tip back to the stalk and closes the half. It is the midrib's curve in reverse,
  // with the same control points as the stroke below, so the halves meet without a gap. Change
  // both together.
  const rib = `C${length * 0.7} ${width * 0.1} ${length * 0.3} ${width * 0.08} 0 0Z`
  const veins = [0.2, 0.34, 0.48, 0.62, 0.76]
    .flatMap((part) =>
      [-1, 1].map((way) => {
        // The sine makes the veins longest near the middle: for a width of 250 they reach 89 at
        // 0.34 and 33 at 0.76. The cap would keep a part beyond 0.88 from reaching backwards.
        const reach = width * 0.36 * Math.sin(Math.PI * Math.min(1, part + 0.12))
        return `M${length * part} ${width * 0.05}Q${length * (part + 0.08)} ${way * reach * 0.5} ${length * (part + 0.16)} ${way * reach}`
      }),
    )
    .join('')
  return `<g transform="translate(${x} ${y}) rotate(${turn})"><path fill="${dark}" d="${side(-1)}${rib}"/><path fill="${light}" d="${side(1)}${rib}"/><path fill="none" stroke="${cream}" stroke-opacity=".28" stroke-width="2.5" stroke-linecap="round" d="M0 0C${length * 0.3} ${width * 0.08} ${length * 0.7} ${width * 0.1} ${length} ${width * 0.06}${veins}"/></g>`
}

/**
 * Stems aren't transformed, so their points are in the picture's own coordinates.
 */
const stem = (points: readonly Point[], width: number) =>
  `<path fill="none" stroke="${deep}" stroke-width="${width}" stroke-linecap="round" d="${smooth(points, false)}"/>`

const plant = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1200 900" width="1200" height="900">${content}</svg>\n`

const greens = {
  front: [fern, moss],
  middle: [moss, forest],
  back: [forest, deep],
} as const

/** A rubber plant that grows through the whole picture. */
const branch = plant(
  [
    leaf({ at: [604, 760], turn: -158, length: 560, width: 250, colors: greens.back }),
    leaf({ at: [600, 660], turn: -24, length: 570, width: 250, colors: greens.back }),
    stem(
      [
        [618, 930],
        [600, 700],
        [606, 420],
        [590, 150],
      ],
      15,
    ),
    leaf({ at: [602, 520], turn: -163, length: 520, width: 230, colors: greens.middle }),
    leaf({ at: [604, 420], turn: -20, length: 510, width: 225, colors: greens.middle }),
    leaf({ at: [602, 300], turn: -152, length: 430, width: 190, colors: greens.front }),
    leaf({ at: [598, 220], turn: -32, length: 400, width: 180, colors: greens.front }),
    leaf({ at: [591, 160], turn: -96, length: 210, width: 90, colors: ['#9dbb74', fern] }),
  ].join(''),
)

/**
 * `turn` counts from upright here, so 82 gives two leaves, at -172 and -8. The outermost pair
 * comes first and is overlapped by those after it, with the upright leaf on top.
 */
const fanned: readonly (readonly [turn: number, length: number, colors: Leaf['colors']])[] = [
  [82, 590, greens.back],
  [60, 640, greens.middle],
  [38, 690, greens.back],
  [18, 740, greens.front],
]

/** Leaves that open like a fan. */
const fan = plant(
  [
    ...fanned.flatMap(([aside, length, colors]) =>
      [-90 - aside, -90 + aside].map((turn) => leaf({ at: [600, 850], turn, length, width: 200, colors })),
    ),
    leaf({ at: [600, 850], turn: -90, length: 790, width: 190, colors: greens.middle }),
  ].join(''),
)

/**
 * The keys become file names.
 */
export const leaves: Readonly<Record<string, string>> = { 'sample-leaf': branch, 'sample-leaf-2': fan }
