/*
 * Paints flowers, trees and wreaths, often from one leaf shape that grows upwards from its own
 * origin. An entry moves and turns that origin, with at and turned for single places and around
 * for rings, so a radius is written as a negative y inside the callback. Fans of stems list their
 * turns from the outermost to the upright one, which lands in front. Many natural greens, reds and
 * browns are fixed, while ribbons, pots and some petals follow the palette.
 */
import { mixed } from '../colors'
import { ear, green, ink, leaf, lit, ribbon, shine, starPoints } from './parts'
import type { Subjects } from './Subject'

export const plants = {
  sunflower: {
    names: '(?<!fields? of )sunflowers?(?! fields?)',
    inGerman: 'sonnenblumen?',
    draw: (brush, palette) => {
      brush.path('M0 -60Q4 -30 0 0', lit('#3f8548', palette), { line: 5 })
      for (const turn of [-62, 58]) brush.turned(1, -8, turn, () => brush.path(leaf(38, 22), lit(green, palette)))
      // The longer petals come first, 16 of them, and 13 shorter ones over them. As the counts
      // differ, the two rings do not line up, and tips of the back ring show between those in
      // front.
      for (const [length, color] of [
        [35, '#eda11f'],
        [29, '#fbc936'],
      ] as const)
        brush.around(0, -66, length > 30 ? 16 : 13, () => brush.path(leaf(length, 12), color))
      brush.circle(0, -66, 15, lit('#6d3f20', palette))
      brush.around(0, -66, 9, () => brush.circle(0, -9, 1.6, '#b87a3a'))
      brush.around(0, -66, 5, () => brush.circle(0, -4, 1.4, '#b87a3a'))
    },
    height: 62,
  },
  rose: {
    names: '(?<!(?:dusty|old|pale) )roses?(?! background)',
    inGerman: 'rosen|(?:eine|einer|die|rote) rose',
    draw: (brush, palette) => {
      const red = '#cf2b40'
      brush.path('M0 -54Q4 -28 0 0', lit('#3f8548', palette), { line: 4.5 })
      for (const [y, turn] of [
        [-14, 62],
        [-26, -58],
      ] as const)
        brush.turned(1, y, turn, () => brush.path(leaf(32, 22), lit(green, palette)))
      brush.around(0, -72, 5, () => brush.circle(0, -14, 14, lit(mixed(red, palette.near, 0.25), palette)))
      // Five petals stand 72 degrees apart, so a turn by half of that, 36, puts the inner ring
      // over the gaps of the outer one. The turn moves the origin to the flower's middle, hence
      // around at 0, 0.
      brush.turned(0, -72, 36, () => brush.around(0, 0, 5, () => brush.circle(0, -9, 11.5, lit(red, palette))))
      brush.circle(0, -72, 11, lit(mixed(red, palette.light, 0.15), palette))
      brush.path('M-7 -74C-6 -84 10 -82 8 -72C6 -62 -8 -66 -4 -73Q1 -78 3 -71', mixed(red, ink, 0.45), { line: 2 })
    },
    height: 62,
    isHung: true,
  },
  tulip: {
    names: 'tulips?',
    inGerman: 'tulpen?',
    draw: (brush, palette) => {
      const { accent, light, sun } = palette
      // The side flowers are smaller and come first, the full one last and in front. All three
      // turn and shrink about (0, 0), so their stems meet at the foot.
      for (const [turn, size, color] of [
        [-20, 0.84, mixed(accent, light, 0.4)],
        [20, 0.84, mixed(accent, sun, 0.55)],
        [0, 1, accent],
      ] as const)
        brush.at(
          0,
          0,
          size,
          () => {
            brush.path('M0 0V-66', '#3f8548', { line: 4 })
            brush.turned(0, -2, turn < 0 ? -20 : 20, () => brush.path(leaf(52, 16), lit(green, palette)))
            brush.path('M-9 -64L0 -100L9 -64Z', mixed(color, palette.near, 0.2))
            brush.path(
              'M0 -58C-20 -58 -20 -80 -16 -97Q-4 -90 0 -78Q4 -90 16 -97C20 -80 20 -58 0 -58Z',
              lit(color, palette),
            )
          },
          turn,
        )
    },
    height: 58,
  },
  wheat: {
    names: '(?<!fields? of )(?:ears? of )?wheat(?! ?fields?)',
    inGerman: 'weizen(?!bier)|(?:korn|weizen|getreide)ähren?|ähren?',
    words: 'getreide|sheaf|rye|barley',
    draw: (brush, palette) => {
      for (const turn of [-34, 34, -17, 17, 0]) brush.turned(0, 2, turn, () => ear(brush, palette))
      ribbon(brush, 0, -28, palette.accent, 0.7)
    },
    height: 60,
    isHung: true,
  },
  cactus: {
    names: 'cact(?:us(?:es)?|i)',
    inGerman: 'kakt(?:us|een)',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const skin = lit('#4f9a62', palette)
      // Arms begin inside the trunk, which is painted after them and hides their ends; the pot in
      // turn covers the trunk's foot, which ends at -16.
      brush.path('M-16 -44H-30Q-36 -44 -36 -52V-66', '#4f9a62', { line: 13 })
      brush.path('M16 -34H28Q35 -34 35 -42V-60', '#438a56', { line: 13 })
      brush.box(-17, -94, 34, 78, skin, { round: 17 })
      for (const x of [-8, 0, 8]) brush.path(`M${x} -84V-30`, light, { line: 1.6, opacity: 0.45 })
      brush.around(0, -94, 5, () => brush.oval(0, -5, 3.4, 5.5, '#f0709a'))
      brush.path('M-28 -26H28L21 0H-21Z', lit(accent, palette))
      brush.box(-31, -32, 62, 9, lit(mixed(accent, near, 0.15), palette), { round: 2 })
    },
    height: 48,
    isSmall: true,
  },
  mushroom: {
    names: 'mushrooms?|toadstools?',
    inGerman: 'pilze?|fliegenpilze?',
    words: 'pilz(?:suche|wanderung|pfanne)',
    draw: (brush, palette) => {
      // The small mushroom stands behind the large one and is therefore first. Within each, the
      // cap follows the stalk, whose top at -50 it hides.
      for (const [x, size] of [
        [32, 0.58],
        [-8, 1],
      ] as const)
        brush.at(x, 0, size, () => {
          brush.path('M-12 -50Q-10 -20 -17 -3Q0 3 17 -3Q10 -20 12 -50Z', lit('#f8ecd8', palette))
          brush.path('M-48 -46C-46 -112 46 -112 48 -46Q0 -32 -48 -46Z', lit('#d2352e', palette))
          for (const [left, top, dot] of [
            [-28, -60, 6],
            [-8, -80, 7],
            [6, -54, 6],
            [26, -70, 6],
          ] as const)
            brush.circle(left, top, dot, '#fffaf0')
        })
    },
    height: 38,
  },
  laurel: {
    names: 'laurels?(?: wreaths?)?',
    inGerman: 'lorbeer(?:kranz|kränze|zweige?)?',
    draw: (brush, palette) => {
      const color = mixed(palette.accent, palette.near, 0.1)
      brush.mirrored(() => {
        brush.path('M0 -6A44 44 0 0 0 32 -81', color, { line: 2.6 })
        // Turns from 42 to 170 in steps of 16 give nine pairs of leaves, and mirrored makes the
        // other branch. Starting at 42 leaves the wreath open at the top. The stem's arc has the
        // same middle, (0, -50), and a radius of 44, so the pairs sit along it at 45 and 43.
        for (let turn = 42; turn <= 170; turn += 16)
          brush.turned(0, -50, turn, () => {
            brush.turned(0, -45, -46, () => brush.path(leaf(19, 12), lit(color, palette)))
            brush.turned(0, -43, -128, () => brush.path(leaf(17, 11), color))
          })
      })
    },
    height: 66,
    isHung: true,
  },
  wreath: {
    names: '(?:flower |christmas |door )?wreaths?',
    inGerman: '(?:tür|blumen|weihnachts)?kr[aä]nze?',
    draw: (brush, palette) => {
      const { accent, near } = palette
      // The inner ring has 26 leaves at radius 30 that slant by -60, the outer one 22 at radius 38
      // that slant by 70; the test against 33 just tells the two apart.
      for (const [count, radius, color] of [
        [26, 30, mixed('#2f6b45', near, 0.2)],
        [22, 38, '#3f8a55'],
      ] as const)
        brush.around(0, -50, count, () =>
          brush.turned(0, -radius, radius > 33 ? 70 : -60, () => brush.path(leaf(22, 13), lit(color, palette))),
        )
      brush.around(0, -50, 7, () => {
        brush.circle(-3, -35, 3.6, '#d2352e')
        brush.circle(4, -38, 3.6, '#d2352e')
      })
      ribbon(brush, 0, -14, accent, 0.9)
    },
    height: 62,
    isHung: true,
  },
  'christmas tree': {
    names: '(?:christmas|xmas) trees?',
    inGerman: '(?:weihnachts|christ|tannen)b[aä]um(?:e|s)?',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.box(-5, -12, 10, 12, '#6b452c')
      // The tiers are listed from the lowest up, since each hangs over the one before: they span
      // -56 to -10, -74 to -36 and -90 to -60. The control point 8 below the foot makes the hem
      // sag by 4 in the middle.
      for (const [top, half, foot] of [
        [-56, 38, -10],
        [-74, 30, -36],
        [-90, 21, -60],
      ] as const)
        brush.path(`M0 ${top}L${half} ${foot}Q0 ${foot + 8} ${-half} ${foot}Z`, lit('#2f7d4f', palette))
      for (const [x, y, isLight] of [
        [-20, -18, false],
        [2, -24, true],
        [20, -16, false],
        [-10, -42, true],
        [12, -44, false],
        [-2, -66, false],
      ] as const)
        brush.circle(x, y, 4, isLight ? light : lit(accent, palette))
      // Star points are reckoned around 0, so at moves them to the tip of the tree; five points
      // give ten corners, by turns 10 and 4.5 from the middle, the first straight up.
      brush.at(0, -90, 1, () => brush.polygon(starPoints(5, 10, 4.5), '#f9c63a'))
    },
    height: 58,
  },
  'potted plant': {
    names: '(?:house|potted|pot) ?plants?',
    inGerman: '(?:zimmer|topf)pflanzen?',
    draw: (brush, palette) => {
      const { accent, near } = palette
      for (const turn of [-64, 64, -40, 40, -15, 18])
        brush.turned(0, -34, turn, () => {
          // Leaves that lean further are shorter: 51.2 long at a turn of 64, 61 at -15. The vein
          // ends 8 units before the tip, at y -53 for the latter.
          const length = 64 - Math.abs(turn) * 0.2
          brush.path(leaf(length, 26), lit(turn > 0 ? green : '#357a52', palette))
          brush.path(`M0 0V${8 - length}`, '#b5dba0', { line: 1.4, opacity: 0.7 })
        })
      brush.path('M-25 -38H25L19 0H-19Z', lit(accent, palette))
      brush.path('M-23 -26H23', mixed(accent, near, 0.3), { line: 2 })
    },
    height: 50,
    isSmall: true,
  },
  clover: {
    names: '(?:four[- ]leaf )?clovers?|shamrocks?',
    inGerman: 'kleebl[aä]tt(?:er)?|glücksklee',
    words: "st\\.? patrick’?'?s(?: day)?",
    draw: (brush, palette) => {
      brush.path('M0 -58Q2 -24 18 0', '#2f7d45', { line: 5 })
      brush.around(0, -60, 4, () => {
        brush.path('M0 0C-26 -10 -24 -38 -10 -38Q-2 -38 0 -31Q2 -38 10 -38C24 -38 26 -10 0 0Z', lit('#3f9a52', palette))
        brush.path('M0 -4V-22', '#bfe3ac', { line: 1.6, opacity: 0.7 })
      })
    },
    height: 58,
    isHung: true,
  },
  // As a colour it is none, like "olive".
  lavender: {
    names: '(?<!(?:in|pale|light|soft) )lavender(?! background)',
    inGerman: '(?<!in )lavendel',
    draw: (brush, palette) => {
      for (const turn of [-26, 26, -13, 13, 0])
        brush.turned(0, 0, turn, () => {
          brush.path('M0 0V-88', '#5f9463', { line: 2.4 })
          // Steps of 8 from -54 stop before -98, so the last of six pairs is at -94, beyond the
          // stem's end at -88, and rounds off the spike.
          for (let y = -54; y > -98; y -= 8)
            brush.mirrored(() => brush.turned(1, y, 38, () => brush.path(leaf(12, 9), lit('#8a63b8', palette))))
        })
      ribbon(brush, 0, -26, palette.accent, 0.6)
    },
    height: 60,
    isHung: true,
  },
  olives: {
    names: 'olives|olive branch(?:es)?|an olive',
    inGerman: 'oliven(?:zweige?)?',
    draw: (brush, palette) => {
      brush.path('M-70 -24Q0 -34 62 -86', '#7d6a45', { line: 3.4 })
      // The starting points follow the branch by hand: it curves from (-70, -24) to (62, -86), and
      // the last leaf grows from its very end. Whoever bends the branch must move the leaves as
      // well.
      for (const [x, y, turn] of [
        [-52, -28, 20],
        [-30, -32, 130],
        [-18, -34, 14],
        [8, -45, 118],
        [20, -52, -2],
        [38, -66, 106],
        [50, -76, -8],
        [62, -86, 50],
      ] as const)
        brush.turned(x, y, turn, () => brush.path(leaf(36, 13), lit('#7f9a63', palette)))
      for (const [x, y] of [
        [-44, -10],
        [-6, -20],
        [30, -40],
      ] as const) {
        brush.turned(x, y, 20, () => brush.oval(0, 0, 10, 13, lit('#5c6b2f', palette)))
        shine(brush, palette, x - 3, y - 5, 2.6)
      }
    },
    height: 46,
    isWide: true,
    isHung: true,
  },
  blossom: {
    names: '(?:cherry |apple )?blossoms?',
    inGerman: '(?:kirsch|apfel|pfirsich)?blüten?(?:zweige?)?|kirschzweige?',
    words: 'hanami|sakura',
    draw: (brush) => {
      brush.path('M-76 -8Q-20 -30 10 -50T72 -92M-14 -35Q0 -66 -8 -84M22 -58Q50 -54 66 -40', '#6b452c', { line: 4 })
      for (const [x, y, size] of [
        [-48, -20, 0.9],
        [-8, -86, 1],
        [4, -48, 1.25],
        [42, -72, 1.1],
        [68, -40, 0.9],
        [74, -94, 0.7],
      ] as const)
        brush.at(x, y, size, () => {
          brush.around(0, 0, 5, () => brush.circle(0, -8, 7, { down: ['#fff3f4', '#f5a9bb'] }))
          brush.circle(0, 0, 3, '#c8446a')
        })
    },
    height: 50,
    isWide: true,
    isHung: true,
  },
  flowers: {
    names: 'flowers?',
    inGerman: 'blumen?',
    words: 'plants|pflanzen|floral|florists?|mother’s day|muttertag|bouquets?|\\p{L}+blumen?|blumen\\p{L}+|sträuße?',
    inPrompts: 'plant|vase|daisy|bloom\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const heads = [
        [-30, -74, 13],
        [28, -78, 13],
        [0, -92, 15],
        [-14, -60, 11],
        [17, -58, 11],
      ] as const
      // Stems begin at -26, below the vase's rim at -34, and are hidden there by the vase, which
      // comes last. The control point at 0.2 of x and 0.6 of y lets a stem rise steeply and then
      // bend outwards: for the head at (-30, -74) it is (-6, -44.4).
      for (const [x, y] of heads)
        brush.path(`M0 -26Q${x * 0.2} ${y * 0.6} ${x} ${y}`, mixed('#3f7d4a', near, 0.25), { line: 2 })
      for (const side of [-1, 1])
        brush.path(`M0 -30Q${side * 34} -34 ${side * 36} -58Q${side * 8} -54 0 -30Z`, { down: ['#6fae6b', '#2f6b45'] })
      heads.forEach(([x, y, size], index) => {
        const color = index % 2 ? mixed(accent, light, 0.45) : accent
        // Eight petals at 45 degrees complete the circle. Each scales with the head: for size 15
        // its middle is 8.25 out and its tip 15.75.
        for (let petal = 0; petal < 8; petal++)
          brush.turned(x, y, petal * 45, () =>
            brush.oval(0, -size * 0.55, size * 0.27, size * 0.5, { down: [color, mixed(color, near, 0.2)] }),
          )
        brush.circle(x, y, size * 0.28, sun)
      })
      brush.path(
        'M-15 -34l30 0c-4 10 8 12 8 22q0 12 -12 12l-22 0q-12 0 -12 -12c0 -10 12 -12 8 -22Z',
        lit(light, palette),
      )
    },
    height: 56,
    isSmall: true,
  },
  tree: {
    names: '(?<!palm )trees?',
    inGerman: 'baum|bäume',
    words: 'baumpflanz\\p{L}*',
    draw: (brush, palette) => {
      const leaves = mixed('#4c9a55', palette.accent, 0.25)
      brush.path('M-5 0L-3 -50L3 -50L6 0Z', '#6b452c')
      // Four overlapping circles make the crown; the last, around (0, -52) with radius 20, also
      // hides the trunk's top at -50.
      for (const [x, y, size] of [
        [-18, -52, 20],
        [18, -54, 20],
        [0, -76, 24],
        [0, -52, 20],
      ] as const)
        brush.circle(x, y, size, lit(leaves, palette))
    },
    height: 48,
  },
} satisfies Subjects
