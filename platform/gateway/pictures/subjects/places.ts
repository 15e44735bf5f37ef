/*
 * Paints buildings and a signpost, seen from the front and standing on y 0. What lies behind is
 * painted first: beams of light, a chimney, a nave. Parts that occur more than once are drawn by
 * loops, by mirroring or from one shared shape.
 */
import { mixed } from '../colors'
import { ink, lit, wood } from './parts'
import type { Subjects } from './Subject'

export const places = {
  lighthouse: {
    names: 'lighthouses?',
    inGerman: 'leuchtturm|leuchttürme',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.path('M-6 -84L-110 -104L-110 -72ZM6 -84L110 -96L110 -64Z', sun, { opacity: 0.3, blur: 3 })
      brush.path('M14 0L14 -16L24 -24L34 -16L34 0Z', lit(light, palette))
      brush.path('M11 -15L24 -27L37 -15Z', accent)
      brush.path('M-13 0L-8 -74L8 -74L13 0Z', lit(light, palette))
      for (const foot of [-8, -36, -64]) {
        // The tower narrows from a half width of 13 at the foot to 8 at -74, about 0.068 for each
        // unit. Each band takes its own edges from that slope: for foot -36 they are 10.55 below
        // and, at -49, 9.67 above. Another outline of the tower needs another factor.
        const [below, above] = [13 + foot * 0.068, 13 + (foot - 13) * 0.068]
        brush.path(
          `M${-below} ${foot}L${below} ${foot}L${above} ${foot - 13}L${-above} ${foot - 13}Z`,
          lit(accent, palette),
        )
      }
      brush.box(-11, -77, 22, 3.5, near)
      brush.box(-6, -89, 12, 12, sun)
      brush.path('M0 -89L0 -77M-11 -82L11 -82M-11 -82L-11 -76M11 -82L11 -76', near, { line: 1 })
      brush.path('M-8 -89Q0 -102 8 -89Z', accent)
    },
    height: 64,
  },
  house: {
    names: 'houses?',
    inGerman: 'haus|häuser',
    words: 'apartments?|real estate|cabin|wohnungen?|immobilien',
    inPrompts: 'home|cottage|farm',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // The chimney reaches down to -62, below the slope of the roof, which is painted over it and
      // cuts it off at the right slant.
      brush.box(24, -92, 11, 30, near)
      brush.box(-42, -54, 84, 54, lit(light, palette))
      brush.path('M-54 -50L0 -98L54 -50Z', lit(accent, palette))
      brush.box(-10, -32, 20, 32, mixed(accent, near, 0.5), { round: 2 })
      for (const x of [-33, 19]) brush.box(x, -42, 14, 15, sun, { round: 1 })
    },
    height: 34,
  },
  church: {
    names: 'church(?:es)?',
    inGerman: 'kirchen?',
    words: 'chapel|gottesdienste?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-14, -44, 70, 44, lit(light, palette))
      brush.path('M-18 -42L-4 -66H46L62 -42Z', lit(accent, palette))
      brush.box(-42, -64, 32, 64, lit(light, palette))
      brush.path('M-46 -62L-26 -92L-6 -62Z', lit(accent, palette))
      brush.path('M-26 -90V-106M-31 -100H-21', near, { line: 2.6 })
      brush.circle(-26, -52, 6, near, { line: 2 })
      // One arch, 10 wide and 17 high on its own origin, serves for the windows and, at 1.6 times
      // the size, for a door 16 wide and 27.2 high.
      const arch = 'M-5 0V-12A5 5 0 0 1 5 -12V0Z'
      for (const x of [6, 24, 42]) brush.at(x, -12, 1, () => brush.path(arch, mixed('#f7c95a', accent, 0.15)))
      brush.at(-26, 0, 1.6, () => brush.path(arch, mixed(accent, near, 0.5)))
    },
    height: 46,
  },
  castle: {
    // A "Schloss" locks doors as well.
    names: 'castles?|fortress(?:es)?',
    inGerman: 'burg(?:en)?|ritterburgen?|schlösser',
    words: 'knights?|medieval|ritter\\p{L}*|mittelalter\\p{L}*|burg(?:fest|hof)',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const stone = mixed(light, near, 0.22)
      brush.box(-44, -46, 88, 46, lit(stone, palette))
      // Merlons are 10 wide with gaps of 8 and sink 2 units into the wall, whose top is -46, so no
      // gap shows beneath them.
      for (const x of [-36, -18, 0, 18]) brush.box(x, -54, 10, 10, stone)
      brush.mirrored(() => {
        brush.box(38, -64, 26, 64, lit(stone, palette))
        brush.path('M34 -62L51 -90L68 -62Z', accent)
        brush.path('M51 -90V-102L64 -97L51 -92', accent, { line: 2 })
        brush.box(48, -48, 6, 12, near, { round: 3 })
      })
      brush.path('M-14 0V-18A14 14 0 0 1 14 -18V0Z', mixed(near, ink, 0.3))
      brush.path('M-5 0V-30M5 0V-30M-14 -12H14', mixed(stone, near, 0.4), { line: 1.6 })
    },
    height: 46,
    isWide: true,
  },
  windmill: {
    names: 'windmills?',
    inGerman: '(?:wind)?mühlen?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-26 0L-17 -64H17L26 0Z', lit(light, palette))
      brush.path('M-21 -62Q0 -94 21 -62Z', lit(accent, palette))
      brush.path('M-7 0V-12A7 7 0 0 1 7 -12V0Z', mixed(accent, near, 0.5))
      brush.circle(0, -38, 5, near)
      // A sail is built upwards from the hub as origin and repeated four times around it. Turning
      // the whole cross by 22 degrees at (0, -66) keeps the sails from standing upright; the cap
      // of the hub follows, to hide where they meet.
      const sails = () =>
        brush.around(0, 0, 4, () => {
          brush.path('M0 0V-46', near, { line: 3 })
          brush.box(1, -46, 12, 32, mixed(light, accent, 0.15))
          brush.path('M1 -38H13M1 -30H13M1 -22H13M7 -46V-14', near, { line: 1.2 })
        })
      brush.turned(0, -66, 22, sails)
      brush.circle(0, -66, 4.5, accent)
    },
    height: 52,
  },
  signpost: {
    names: 'sign ?posts?',
    inGerman: 'wegweiser',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-4, -98, 8, 98, lit(wood, palette), { round: 2 })
      // The boards point to opposite sides, with tips at x 52 and -50, and both lie over the post.
      brush.path('M-18 -90H38L52 -78L38 -66H-18Z', lit(accent, palette))
      brush.path('M20 -58H-36L-50 -46L-36 -34H20Z', lit(light, palette))
      brush.path('M-8 -78H32', light, { line: 4 })
      brush.path('M10 -46H-30', near, { line: 4 })
    },
    height: 52,
  },
} satisfies Subjects
