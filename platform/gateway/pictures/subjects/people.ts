/*
 * Paints figures from the front, built of boxes, ovals and thick lines around the middle axis x 0.
 * Limbs and eyes come in pairs from loops over a side of -1 and 1, which flips each x that it
 * multiplies. Order does the rest: later parts hide the joints of earlier ones.
 */
import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

export const people = {
  astronaut: {
    names: 'astronauts?',
    inGerman: 'astronaut(?:en|in)',
    inPrompts: 'spacem[ae]n|cosmonauts?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const suit = lit(light, palette)
      // The pack on the back is 50 wide and the body, painted later, 38, so 6 units of it show at
      // each side.
      brush.box(-25, -58, 50, 40, lit(mixed(near, light, 0.35), palette), { round: 8 })
      for (const side of [-1, 1]) {
        // Arms and legs start inside the body's box, at x 16 and 9, so that the box hides their
        // blunt ends.
        brush.path(`M${side * 16} -48L${side * 34} -36L${side * 42} -54`, mixed(light, near, 0.15), { line: 11 })
        brush.path(`M${side * 9} -20L${side * 13} -6`, mixed(light, near, 0.1), { line: 14 })
        brush.circle(side * 42, -55, 6.5, accent)
      }
      brush.box(-19, -58, 38, 42, suit, { round: 13 })
      brush.circle(0, -76, 23, suit)
      brush.oval(0, -75, 17, 14, { across: [mixed(sun, near, 0.3), near, '#10142e'] })
      brush.oval(-7, -80, 4.5, 2.4, light, { opacity: 0.8, blur: 0.8 })
      brush.box(-9, -44, 18, 11, mixed(near, light, 0.25), { round: 2 })
      for (const [x, color] of [
        [-4, accent],
        [3, sun],
      ] as const)
        brush.circle(x, -38.5, 2.2, color)
    },
    height: 46,
    floats: 'air',
  },
  robot: {
    names: 'robots?',
    inGerman: 'roboter',
    words: 'ai|ki',
    inPrompts: 'androids?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const metal = mixed(accent, light, 0.55)
      for (const side of [-1, 1]) {
        brush.path(`M${side * 24} -46Q${side * 44} -42 ${side * 38} -20`, mixed(metal, near, 0.35), { line: 7 })
        brush.circle(side * 38, -18, 6, accent)
        // A box is placed by its left edge, so half its width is taken off after the flip: side 1
        // gives 6 to 20, side -1 gives -20 to -6.
        brush.box(side * 13 - 7, -16, 14, 16, lit(mixed(metal, near, 0.3), palette), { round: 4 })
      }
      brush.path('M0 -90L0 -97', near, { line: 2 })
      brush.circle(0, -97, 3.4, sun)
      brush.box(-25, -54, 50, 42, lit(metal, palette), { round: 9 })
      brush.box(-30, -91, 60, 35, lit(metal, palette), { round: 12 })
      brush.box(-23, -84, 46, 21, mixed(near, '#10142e', 0.5), { round: 8 })
      for (const side of [-1, 1]) brush.circle(side * 11, -75, 4.4, sun)
      brush.path('M-6 -68Q0 -64 6 -68', sun, { line: 1.6 })
      brush.path('M0 -26C-16 -36 -10 -48 0 -40C10 -48 16 -36 0 -26Z', accent)
    },
    height: 52,
  },
  person: {
    inPrompts:
      'wom[ae]n|m[ae]n|girls?|boys?|person|people|portrait|face|model|child|children|team|friends?|family|speaker|chef',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const skin = mixed('#c98a64', sun, 0.25)
      // Hair goes on twice in the same colour: this large shape behind neck and face, and a fringe
      // after the face. With the order changed, it would cover the face or lose the hairline.
      brush.path('M-24 -78C-30 -112 30 -112 24 -78L27 -40L-27 -40Z', mixed(near, '#3a241c', 0.5))
      brush.box(-8, -52, 16, 20, mixed(skin, near, 0.25), { round: 5 })
      brush.path('M-50 0C-50 -30 -28 -36 -10 -38Q0 -28 10 -38C28 -36 50 -30 50 0Z', lit(accent, palette))
      brush.oval(0, -70, 18, 22, lit(skin, palette))
      brush.path(
        'M-19 -72C-18 -98 20 -98 19 -72C12 -78 6 -86 -2 -86C-8 -80 -14 -78 -19 -72Z',
        mixed(near, '#3a241c', 0.5),
      )
      for (const side of [-1, 1]) {
        brush.oval(side * 7, -70, 1.8, 2.4, '#1c1a20')
        brush.oval(side * 10, -62, 3.5, 2.2, accent, { opacity: 0.35, blur: 1 })
      }
      brush.path('M-6 -58Q0 -53 6 -58', mixed(accent, '#7a2a2a', 0.5), { line: 1.6 })
      brush.path('M-14 -30L14 -30', light, { line: 1.2, opacity: 0.5 })
    },
    height: 72,
    isCutOff: true,
  },
} satisfies Subjects
