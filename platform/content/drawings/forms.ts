/*
 * Provides closed shapes as SVG path data, each with its names, in a plain and an abstract list.
 * Simple outlines are written by hand; the others start as points that `around` lays round the
 * middle, at a distance that a function picks for each, and become straight-edged through
 * `polygon` or curved through `smooth`. Both lists are computed while the module loads, so they
 * have to stay below the helpers, which are constants and cannot be called before their own line
 * has run.
 */
import { around, type Point, polygon, smooth } from './paths'

/** Path data in a box of 100, with a name in English and German. */
export type Form = readonly [name: string, en: string, de: string, path: string]

/**
 * May mention `turned` above its declaration because it is first called when the lists below are
 * built. The octagon's turn of 1/16 is half the step of 1/8 between its corners, so its sides come
 * to lie where corners would have been.
 */
const regular = (corners: number, turn = 0) => polygon(around(corners, () => 50).map(turned(turn)))

/** Turns a point round the middle. Full turns count 1. */
const turned =
  (turn: number) =>
  ([x, y]: Point): Point => {
    // A turn of 1/4 gives a cosine of 0 and a sine of 1, apart from rounding.
    const [cos, sin] = [Math.cos(turn * 2 * Math.PI), Math.sin(turn * 2 * Math.PI)]
    // The middle is subtracted before the rotation and added again afterwards. With a quarter turn
    // [100, 50] becomes [50, 100]; since y grows downwards in SVG, positive turns run clockwise.
    return [50 + (x - 50) * cos - (y - 50) * sin, 50 + (x - 50) * sin + (y - 50) * cos]
  }

/** Points that lie far out and further in by turns. */
const spikes = (count: number, inner: number) =>
  polygon(around(2 * count, (turn) => (Math.round(turn * 2 * count) % 2 ? inner : 50)))

/** A closed line that swings round the middle; each wave has a number of swings, a height and a start. */
const swinging = (radius: number, ...waves: readonly (readonly [swings: number, height: number, start?: number])[]) =>
  smooth(
    around(48, (turn) =>
      waves.reduce(
        (sum, [swings, height, start = 0]) => sum + height * Math.cos(turn * 2 * Math.PI * swings + start),
        radius,
      ),
    ),
  )

/**
 * Two half arcs are needed, because SVG leaves out an arc that ends where it starts. The direction
 * matters as well: under the default fill rule a `hole` inside counts against it, so a disc of 50
 * with a hole of 28 leaves a band 22 wide.
 */
const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}A${radius} ${radius} 0 1 1 ${x + radius} ${y}A${radius} ${radius} 0 1 1 ${x - radius} ${y}Z`
/** The other way round, so that it cuts a hole. */
const hole = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}A${radius} ${radius} 0 1 0 ${x + radius} ${y}A${radius} ${radius} 0 1 0 ${x - radius} ${y}Z`

/**
 * For `spikes`, the second number is the distance of the inner corners from the middle, against 50
 * for the outer ones: the star has 10 corners at 50 and 24 by turns, the badge 32 at 50 and 42,
 * which makes its teeth shallow.
 */
export const plainForms: readonly Form[] = [
  [
    'rounded',
    'Rounded square',
    'Abgerundetes Quadrat',
    'M22 0H78A22 22 0 0 1 100 22V78A22 22 0 0 1 78 100H22A22 22 0 0 1 0 78V22A22 22 0 0 1 22 0Z',
  ],
  ['circle', 'Circle', 'Kreis', 'M50 0A50 50 0 0 1 50 100A50 50 0 0 1 50 0Z'],
  ['star', 'Star', 'Stern', spikes(5, 24)],
  [
    'heart',
    'Heart',
    'Herz',
    'M50 96C18 70 0 52 0 29C0 12 12 2 26 2C37 2 46 8 50 18C54 8 63 2 74 2C88 2 100 12 100 29C100 52 82 70 50 96Z',
  ],
  ['square', 'Square', 'Quadrat', 'M0 0H100V100H0Z'],
  ['triangle', 'Triangle', 'Dreieck', 'M50 6L100 94H0Z'],
  ['corner', 'Right triangle', 'Rechtwinkliges Dreieck', 'M0 0L100 100H0Z'],
  ['diamond', 'Diamond', 'Raute', 'M50 0L100 50L50 100L0 50Z'],
  ['pentagon', 'Pentagon', 'Fünfeck', regular(5)],
  ['hexagon', 'Hexagon', 'Sechseck', regular(6)],
  ['octagon', 'Octagon', 'Achteck', regular(8, 1 / 16)],
  ['half-circle', 'Half circle', 'Halbkreis', 'M0 75A50 50 0 0 1 100 75Z'],
  ['quarter-circle', 'Quarter circle', 'Viertelkreis', 'M0 0A100 100 0 0 1 100 100H0Z'],
  ['ring', 'Ring', 'Ring', circle(50, 50, 50) + hole(50, 50, 28)],
  ['plus', 'Plus', 'Plus', 'M34 0H66V34H100V66H66V100H34V66H0V34H34Z'],
  ['arrow', 'Arrow', 'Pfeil', 'M0 34H52V8L100 50L52 92V66H0Z'],
  ['chevron', 'Chevron', 'Winkel', 'M0 0H62L100 50L62 100H0L38 50Z'],
  [
    'speech',
    'Speech bubble',
    'Sprechblase',
    'M14 4H86A14 14 0 0 1 100 18V62A14 14 0 0 1 86 76H46L20 98V76H14A14 14 0 0 1 0 62V18A14 14 0 0 1 14 4Z',
  ],
  ['drop', 'Drop', 'Tropfen', 'M50 0C66 26 86 44 86 65A36 35 0 0 1 14 65C14 44 34 26 50 0Z'],
  ['cloud', 'Cloud', 'Wolke', 'M24 82A22 22 0 0 1 20 38A26 26 0 0 1 68 28A24 24 0 0 1 98 54A22 22 0 0 1 78 82Z'],
  ['moon', 'Moon', 'Mond', 'M66 2A50 50 0 1 0 98 64A40 40 0 0 1 66 2Z'],
  ['shield', 'Shield', 'Schild', 'M50 0C64 10 82 14 96 14V50C96 74 76 90 50 100C24 90 4 74 4 50V14C18 14 36 10 50 0Z'],
  ['badge', 'Badge', 'Plakette', spikes(16, 42)],
  ['ticket', 'Ticket', 'Eintrittskarte', 'M0 22H100V38A12 12 0 0 0 100 62V78H0V62A12 12 0 0 0 0 38Z'],
]

/**
 * For `swinging`, the radius plus the heights should not go far beyond 50, the edge of the box:
 * the blossom reaches 41 + 9 = 50 and dips to 32. The line has 48 points, so 16 swings leave three
 * for each, and the sun's distances run 50, 41, 41. The rays take 3 neighbouring points out of
 * every 4 of 48, which makes wedges of 15 degrees with gaps just as wide.
 */
export const abstractForms: readonly Form[] = [
  ['pebble', 'Pebble', 'Kiesel', swinging(44, [2, 5, -0.8], [3, 2.5])],
  ['blossom', 'Blossom', 'Blüte', swinging(41, [8, 9])],
  ['arches', 'Arches', 'Bögen', 'M0 100V50A25 25 0 0 1 50 50A25 25 0 0 1 100 50V100H75V50H50V100H25V50H0Z'],
  ['leaf', 'Leaf', 'Blatt', 'M0 0H50A50 50 0 0 1 100 50V100H50A50 50 0 0 1 0 50Z'],
  ['clover', 'Clover', 'Kleeblatt', swinging(37, [4, 13, Math.PI])],
  ['sun', 'Sun', 'Sonne', swinging(44, [16, 6])],
  ['puddle', 'Puddle', 'Pfütze', swinging(38, [3, 7, 1.2], [5, 4, 2.4])],
  ['shell', 'Shell', 'Muschel', swinging(40, [1, 4], [6, 5, 0.6])],
  ['window', 'Window', 'Fenster', 'M0 100V50A50 50 0 0 1 100 50V100Z'],
  [
    'hourglass',
    'Hourglass',
    'Sanduhr',
    'M0 0H100A50 50 0 0 1 50 50A50 50 0 0 1 100 100H0A50 50 0 0 1 50 50A50 50 0 0 1 0 0Z',
  ],
  [
    'petals',
    'Petals',
    'Blütenblätter',
    'M0 0H25A25 25 0 0 1 50 25A25 25 0 0 1 75 0H100V25A25 25 0 0 1 75 50A25 25 0 0 1 100 75V100H75A25 25 0 0 1 50 75A25 25 0 0 1 25 100H0V75A25 25 0 0 1 25 50A25 25 0 0 1 0 25Z',
  ],
  ['steps', 'Steps', 'Stufen', 'M0 0H34V33H67V66H100V100H0Z'],
  ['beads', 'Beads', 'Perlen', [20, 50, 80].flatMap((y) => [20, 50, 80].map((x) => circle(x, y, 13))).join('')],
  [
    'waves',
    'Waves',
    'Wellen',
    [0, 36, 72]
      .map(
        (y) =>
          `M0 ${y + 8}Q12.5 ${y - 8} 25 ${y + 8}T50 ${y + 8}T75 ${y + 8}T100 ${y + 8}V${y + 24}Q87.5 ${y + 40} 75 ${y + 24}T50 ${y + 24}T25 ${y + 24}T0 ${y + 24}Z`,
      )
      .join(''),
  ],
  [
    'rays',
    'Rays',
    'Strahlen',
    around(12, () => 50)
      .map((_, index) => polygon([[50, 50], ...around(48, () => 50).slice(index * 4, index * 4 + 3)]))
      .join(''),
  ],
  ['eclipse', 'Eclipse', 'Finsternis', circle(50, 50, 50) + hole(60, 40, 30)],
]
