/*
 * Generates background pictures as SVG content, all of them while the module loads. Hills and
 * waves are open curves that are closed along the lower edge and painted from far to near, so that
 * nearer layers hide the lower parts of those behind. Whatever looks random comes from `seeded`,
 * with a fresh generator for each picture that needs one, so pictures do not influence each other.
 * Within a picture the sequence is shared, and an added or moved call of `random` changes what is
 * drawn after it.
 */
import { anyOf } from 'basics/lists'
import { around, type Point, polygon, smooth } from './paths'

/**
 * Suns, fruit and paper sheets have fixed coordinates for this size, while hills, waves and stone
 * chips are computed from it; a change moves only the latter.
 */
export const pictureSize = { width: 1600, height: 1066 } as const
const { width, height } = pictureSize

/** The same numbers every time, so that a picture can be made again. */
function seeded(seed: number): () => number {
  let state = seed
  return () => {
    // The seed must be a whole number from 1 to below the modulus, as 0 would stay 0. The product
    // stays under 2 ** 53, so it is exact. Seed 11 gives 184877 first.
    state = (state * 16_807) % 2_147_483_647
    // Lies strictly between 0 and 1, so an index made by multiplying and rounding down stays
    // within its list. Small seeds begin close to 0: 11 gives about 0.00009.
    return state / 2_147_483_647
  }
}

/**
 * Spreads the colours evenly from top to bottom: three of them sit at 0, 0.5 and 1. At least two
 * are needed, since a single one would divide 0 by 0.
 */
const gradient = (id: string, colors: readonly string[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${colors
    .map((color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`

/** A range of hills across the whole width, filled down to the lower edge. */
function ridge(random: () => number, level: number, relief: number, points: number): string {
  const line = Array.from({ length: points + 1 }, (_, index): Point => {
    // Runs from -100 to 1700, so that the ends of the curve lie outside the picture.
    const x = (index / points) * (width + 200) - 100
    // Subtracting lifts the point, because y grows downwards: `level` is the lowest that a point
    // can lie and `level - relief` the highest.
    return [x, level - relief * random()]
  })
  // The curve is left open and then led through both lower corners, which gives the fill straight
  // sides.
  return `${smooth(line, false)}L${width + 100} ${height}L-100 ${height}Z`
}

interface Landscape {
  readonly sky: readonly string[]
  readonly sun?: readonly [x: number, y: number, radius: number, color: string]
  /** From the farthest to the nearest, each lighter above than below. */
  readonly hills: readonly (readonly [top: string, bottom: string])[]
  /**
   * Greatest height of a peak over its base line, before it is reduced for nearer hills.
   */
  readonly relief: number
  /**
   * Sections in the farthest range; each nearer one has one less, so this has to be greater than
   * the number of hills minus one.
   */
  readonly bends: number
  readonly seed: number
}

function landscape({ sky, sun, hills, relief, bends, seed }: Landscape): string {
  const random = seeded(seed)
  // Stays undefined without a sun, hence the fallback where it is put into the definitions: a
  // template would otherwise print the word.
  const glow =
    sun &&
    `<radialGradient id="glow"><stop stop-color="${sun[3]}" stop-opacity=".75"/><stop offset="1" stop-color="${sun[3]}" stop-opacity="0"/></radialGradient>`
  const layers = hills.map((_, index) => {
    // With four hills this is 0.25, 0.5, 0.75 and 1.
    const part = (index + 1) / hills.length
    // Nearer ranges start lower, are flatter and bend less. For the dunes the base line goes from
    // about 560 to 895, the relief from 201 to 115 and the sections from 7 to 4.
    const path = ridge(random, height * (0.42 + 0.42 * part), relief * (1 - part / 2), bends - index)
    return `<path fill="url(#h${index})" d="${path}"/>`
  })
  return [
    `<defs>${gradient('sky', sky)}${glow ?? ''}${hills.map((colors, index) => gradient(`h${index}`, colors)).join('')}</defs>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    sun && `<circle cx="${sun[0]}" cy="${sun[1]}" r="${sun[2] * 5}" fill="url(#glow)"/>`,
    sun && `<circle cx="${sun[0]}" cy="${sun[1]}" r="${sun[2]}" fill="${sun[3]}"/>`,
    ...layers,
  ]
    .filter(Boolean)
    .join('')
}

/** Slices of citrus fruit on a coloured table. */
function citrus(): string {
  const slice = (x: number, y: number, radius: number, rind: string, flesh: string, turn: number) => {
    const segments = Array.from({ length: 9 }, (_, index) => {
      // Leaving out 0.06 at both ends separates neighbouring segments by 0.12 of a ninth, which is
      // 4.8 degrees.
      const from = ((index + 0.06) / 9) * 2 * Math.PI
      const to = ((index + 0.94) / 9) * 2 * Math.PI
      const edge = (angle: number, part: number): Point => [
        radius * part * Math.cos(angle),
        radius * part * Math.sin(angle),
      ]
      // Four corners: a tip near the middle, two shoulders at 0.76 and a bulge at 0.82 between
      // them. Even with its stroke a segment ends before the pale disc does at 0.9.
      return `<path fill="${flesh}" stroke="${flesh}" stroke-width="${radius / 22}" stroke-linejoin="round" d="${polygon(
        [edge((from + to) / 2, 0.12), edge(from, 0.76), edge((from + to) / 2, 0.82), edge(to, 0.76)],
      )}"/>`
    })
    return `<g transform="translate(${x} ${y}) rotate(${turn})"><circle cx="14" cy="22" r="${radius}" fill="#5a1a08" opacity=".22"/><circle r="${radius}" fill="${rind}"/><circle r="${radius * 0.9}" fill="#fff6e0"/>${segments.join('')}</g>`
  }
  return [
    `<defs>${gradient('sky', ['#ff8f5c', '#ff6f61'])}</defs><rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    slice(360, 330, 250, '#f7a600', '#ffb92e', 12),
    slice(1180, 250, 190, '#e9d400', '#f6e65a', 40),
    slice(820, 720, 300, '#f26b21', '#ff8a3d', 5),
    slice(1420, 820, 230, '#7fb800', '#b7dc4a', 22),
    slice(170, 900, 170, '#7fb800', '#b7dc4a', 61),
  ].join('')
}

/** Sheets of coloured paper that overlap. */
function papers(): string {
  // The shadow comes first in the string, so the sheet covers all of it but a rim at the lower
  // right.
  const sheet = (x: number, y: number, radius: number, color: string) =>
    `<circle cx="${x + 10}" cy="${y + 18}" r="${radius}" fill="#0b1430" opacity=".16"/><circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`
  return [
    `<rect width="${width}" height="${height}" fill="#f3ede2"/>`,
    sheet(1240, 220, 430, '#2f5bea'),
    sheet(260, 880, 520, '#ffb8c9'),
    sheet(760, 520, 330, '#ffcf4a'),
    sheet(1380, 900, 300, '#0f8a6d'),
    sheet(420, 240, 170, '#ff5c3d'),
  ].join('')
}

/** Chips of stone in a floor. */
function terrazzo(): string {
  const random = seeded(97)
  const colors = ['#d9694f', '#2f5b6e', '#e9b44c', '#6f9a7d', '#b9a7c9', '#3b3a45']
  const chips = Array.from({ length: 260 }, (_, index) => {
    // The third power favours small chips: a draw of 0.5 gives a size of 19.75, although the limit
    // is 60.
    const [x, y, size] = [random() * width, random() * height, 14 + 46 * random() ** 3]
    // Five to seven corners in rotation, each at 0.6 to 1.1 of the size, which makes the outline
    // uneven.
    const corners = around(5 + (index % 3), () => size * (0.6 + 0.5 * random()), [x, y])
    return `<path fill="${colors[index % colors.length]}" stroke="${colors[index % colors.length]}" stroke-width="3" stroke-linejoin="round" d="${polygon(corners)}"/>`
  })
  return `<rect width="${width}" height="${height}" fill="#f4eee6"/>${chips.join('')}`
}

/** Quarter circles that turn from tile to tile. */
function tiles(): string {
  const random = seeded(53)
  // Nine columns make 1602 and six rows 1068, just enough to cover 1600 by 1066.
  const side = 178
  const colors = ['#16324f', '#e4572e', '#f3a712', '#a8c686', '#669bbc', '#fdf0d5']
  const pick = () => anyOf(colors, random())
  const grid = Array.from({ length: 9 * 6 }, (_, index) => {
    // Counts row by row: index 10 is the second tile of the second row, at [178, 178].
    const [x, y] = [(index % 9) * side, Math.floor(index / 9) * side]
    const turn = Math.floor(random() * 4) * 90
    // The square is one unit larger than its place, so that no hairline shows between tiles. Both
    // colours are picked independently and may be equal, which leaves a plain tile.
    return `<g transform="translate(${x} ${y}) rotate(${turn} ${side / 2} ${side / 2})"><rect width="${side + 1}" height="${side + 1}" fill="${pick()}"/><path fill="${pick()}" d="M0 0H${side}A${side} ${side} 0 0 1 0 ${side}Z"/></g>`
  })
  return grid.join('')
}

/** Layers of water, each a little darker. */
function surf(): string {
  const layers = Array.from({ length: 9 }, (_, index) => {
    const level = 330 + index * 86
    const line = Array.from({ length: 13 }, (_, step): Point => {
      const x = (step / 12) * (width + 200) - 100
      // A sine instead of random numbers; the shift of 1.7 for each layer keeps the crests from
      // standing above one another.
      return [x, level + 34 * Math.sin(step * 1.1 + index * 1.7)]
    })
    // Falls from 74 to 26 over the nine layers.
    const lightness = 74 - index * 6
    return `<path fill="hsl(${192 + index * 3} 62% ${lightness}%)" stroke="#ffffff" stroke-opacity=".35" stroke-width="5" d="${smooth(line, false)}L${width + 100} ${height}L-100 ${height}Z"/>`
  })
  return [
    `<defs>${gradient('sky', ['#ffd9c7', '#ffeede', '#e8f6f4'])}</defs><rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    '<circle cx="420" cy="250" r="92" fill="#ff8f6b"/>',
    ...layers,
  ].join('')
}

/** Pictures without a photographer: SVG content for a canvas of `pictureSize`. */
export const pictures = {
  dunes: landscape({
    sky: ['#ffe1b8', '#ffb58a', '#f78f7f'],
    sun: [1130, 330, 74, '#fff3d6'],
    hills: [
      ['#e98d6d', '#d67a60'],
      ['#d5744f', '#b85a3d'],
      ['#b65334', '#8d3b26'],
      ['#7f3220', '#4c1b14'],
    ],
    relief: 230,
    bends: 7,
    seed: 11,
  }),
  fjord: landscape({
    sky: ['#a9d4f2', '#dff1f7', '#fdf4e3'],
    hills: [
      ['#a7c3d6', '#c3d7e0'],
      ['#6f97b3', '#93b4c6'],
      ['#3f6a87', '#5b8aa0'],
      ['#1f4460', '#11293d'],
    ],
    relief: 420,
    bends: 11,
    seed: 29,
  }),
  forest: landscape({
    sky: ['#f4f1d0', '#d8e8c0', '#a9cfa8'],
    sun: [420, 260, 58, '#fffbe2'],
    hills: [
      ['#8fbf95', '#a8cfa6'],
      ['#5c9a6f', '#78b086'],
      ['#2f6d4c', '#4a8a63'],
      ['#123d2b', '#0b271c'],
    ],
    relief: 260,
    bends: 15,
    seed: 41,
  }),
  night: landscape({
    sky: ['#0c1240', '#2a2a78', '#7a4fa3'],
    sun: [1190, 240, 66, '#f5f0ff'],
    hills: [
      ['#4d3c8f', '#5d4a9f'],
      ['#33296e', '#42367f'],
      ['#1f1a4c', '#2a235c'],
      ['#0c0a26', '#070618'],
    ],
    relief: 300,
    bends: 9,
    seed: 73,
  }),
  lavender: landscape({
    sky: ['#fde7d8', '#f6cfe0', '#c9b6e8'],
    sun: [800, 300, 84, '#fff6ea'],
    hills: [
      ['#c7b5e2', '#b49fd9'],
      ['#9c83cc', '#8568bb'],
      ['#6d4fa8', '#573b91'],
      ['#4a7a52', '#2c5437'],
    ],
    relief: 180,
    bends: 6,
    seed: 19,
  }),
  canyon: landscape({
    sky: ['#6fb7d6', '#b8dfe6', '#fbe7c6'],
    hills: [
      ['#e0a474', '#cf8a5c'],
      ['#c8713f', '#b05a30'],
      ['#9a4526', '#7c331c'],
      ['#5a2415', '#37140c'],
    ],
    relief: 520,
    bends: 17,
    seed: 61,
  }),
  surf: surf(),
  citrus: citrus(),
  papers: papers(),
  terrazzo: terrazzo(),
  tiles: tiles(),
}
