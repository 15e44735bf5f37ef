/*
 * Describes food and tableware as word patterns plus a draw function that builds the dish in
 * layers. The order of the brush calls matters throughout: fillings go down before the bun, box or
 * tub that hides their lower ends, and highlights follow the surface they lie on. Where several
 * pieces overlap, the one painted last stands in front. Food colours are mostly fixed so that the
 * dish stays recognisable, while plates, boxes and labels tend to follow the palette.
 */
import { mixed } from '../colors'
import { green, ink, leaf, lit, plate, shine, steam, wood } from './parts'
import type { Subjects } from './Subject'

export const dishes = {
  burger: {
    names: 'burgers?',
    words: 'street food|imbiss',
    inPrompts: '(?:ham|cheese)burgers?|sandwich(?:es)?',
    draw: (brush, palette) => {
      const bun = mixed('#e0a04d', palette.accent, 0.1)
      // The layers are stacked from the plate upwards, and each overlaps the one below by a few
      // units, so no background shows between them.
      brush.oval(0, -1, 82, 8, lit(palette.light, palette))
      brush.box(-56, -22, 112, 20, lit(bun, palette), { round: 10 })
      brush.box(-60, -40, 120, 19, lit('#6b3b22', palette), { round: 9 })
      brush.path('M-58 -44L58 -44L34 -38L20 -27L4 -38L-30 -38L-40 -30L-50 -38Z', '#f7bd38')
      brush.box(-54, -52, 108, 9, lit('#d8402f', palette), { round: 4 })
      // Eight waves of 16 units make up the 128 from -64 to 64. Changing the number of waves means
      // changing the closing line of -128 as well.
      brush.path(
        'M-64 -52q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0l0 -6l-128 0Z',
        '#7db84f',
      )
      // The curve's control points lie at -112, but the bun itself peaks at -98, so the seeds
      // between -88 and -70 stay on it.
      brush.path('M-58 -56C-58 -112 58 -112 58 -56Z', lit(bun, palette))
      for (const [x, y] of [
        [-30, -78],
        [-12, -88],
        [8, -82],
        [27, -84],
        [38, -70],
        [-6, -72],
      ] as const)
        brush.oval(x, y, 3.2, 1.8, '#fff0cf')
    },
    height: 34,
    isWide: true,
    isSmall: true,
  },
  pizza: {
    names: 'pizzas?(?: slices?)?|slices? of pizza',
    inGerman: 'pizzen|pizzastücke?|stücke? pizza',
    words: 'pizz(?:a|e)\\p{L}+',
    draw: (brush, palette) => {
      brush.path('M-46 -84Q0 -102 46 -84L4 -4Q0 2 -4 -4Z', lit('#f6c244', palette))
      brush.path('M-50 -84Q0 -106 50 -84', '#c97b35', { line: 15 })
      brush.path('M-50 -87Q0 -109 50 -87', '#e9ae68', { line: 4, blur: 1 })
      for (const [x, y, size] of [
        [-18, -70, 10],
        [17, -64, 10],
        [-2, -38, 9],
      ] as const)
        brush.circle(x, y, size, lit('#c8382b', palette))
      for (const [x, y, turn] of [
        [2, -78, 60],
        [-12, -50, -40],
        [8, -22, 20],
      ] as const)
        brush.turned(x, y, turn, () => brush.path(leaf(14, 8), green))
    },
    height: 54,
    isHung: true,
  },
  sausage: {
    names: 'sausages?',
    inGerman: '(?:brat|grill|curry|weiß)?(?:wurst|würste|würstchen)',
    words: 'barbecues?|bbq|grillfest|grillabend|grillen|angrillen',
    draw: (brush, palette) => {
      plate(brush, palette, 84)
      // These pairs hold y first and x second, and are swapped back in the call below. The sausage
      // higher up is painted first, so the lower one lies in front.
      for (const [y, x] of [
        [-52, 6],
        [-26, -4],
      ] as const)
        brush.at(x, y, 1, () => {
          // The dark stroke is 5 units wider than the brown one above it, which leaves a thin
          // outline. The brown one is also raised by 1, so the outline is heavier underneath.
          brush.path('M-48 -4Q0 14 48 -6', '#7a3417', { line: 25 })
          brush.path('M-48 -5Q0 13 48 -7', '#b4592a', { line: 20 })
          brush.path('M-46 -11Q0 6 46 -13', '#e39a62', { line: 3.5, blur: 1 })
          for (const mark of [-30, -10, 10, 30]) brush.path(`M${mark - 4} 10l9 -14`, '#5d2511', { line: 4 })
        })
      brush.oval(62, -10, 13, 6, '#f1b52c')
    },
    height: 28,
    isWide: true,
    isSmall: true,
  },
  'hot dog': {
    names: 'hot ?dogs?',
    draw: (brush, palette) => {
      const bun = lit('#dc9d52', palette)
      brush.box(-74, -66, 148, 44, bun, { round: 22 })
      brush.box(-86, -62, 172, 34, lit('#b9482a', palette), { round: 17 })
      brush.path('M-70 -52q10 -14 20 0t20 0t20 0t20 0t20 0t20 0t20 0', '#f7c52f', { line: 6 })
      // The front half of the bun comes last to cover the lower part of the sausage, using the
      // same fill as the back half. The sausage is 172 wide against 148 for the back half, so 12
      // units stick out at either end.
      brush.path('M-76 -36Q0 -24 76 -36Q80 0 46 0H-46Q-80 0 -76 -36Z', bun)
    },
    height: 28,
    isWide: true,
    isSmall: true,
  },
  fries: {
    names: 'fries',
    inGerman: 'pommes|fritten',
    words: 'fish (?:&|and|n|’n’) chips',
    draw: (brush, palette) => {
      const { accent, light } = palette
      // The turning point is at y = -30, so top + 30 converts a height into local terms. Place 3
      // gives x = 0, no turn and a fry from -100 to -40, whose lower end is hidden by the box
      // drawn afterwards. The outer fries lean 12 degrees away from the middle.
      for (const [place, top] of [-88, -98, -84, -100, -90, -96, -82].entries())
        brush.turned(place * 10 - 30, -30, place * 4 - 12, () =>
          brush.box(-4.5, top + 30, 9, 60, lit('#f5c341', palette), { round: 1 }),
        )
      brush.path('M-40 -58Q0 -34 40 -58L30 0H-30Z', lit(accent, palette))
      brush.circle(0, -22, 10, light)
    },
    height: 44,
    isSmall: true,
  },
  egg: {
    names: 'eggs?',
    inGerman: '(?:frühstücks|hühner)?ei(?:er)?',
    words: 'omelettes?|rührei(?:er)?|spiegelei(?:er)?',
    draw: (brush, palette) => {
      // The eggs stand on y = 0 and are scaled about that point, so the smaller ones stay on the
      // ground. The full-size one comes last to stand in front.
      for (const [x, size, color] of [
        [-40, 0.78, '#e2b287'],
        [42, 0.74, '#f6ead8'],
        [0, 1, '#eec7a0'],
      ] as const)
        brush.at(x, 0, size, () => {
          brush.path(
            'M0 -92C24 -92 38 -56 38 -35C38 -12 22 0 0 0S-38 -12 -38 -35C-38 -56 -24 -92 0 -92Z',
            lit(color, palette),
          )
          shine(brush, palette, -13, -62, 8)
        })
    },
    height: 34,
    isSmall: true,
  },
  cheese: {
    names: 'cheeses?',
    inGerman: 'käse',
    words: 'fondue|raclette|cheddar|käse\\p{L}+',
    draw: (brush, palette) => {
      brush.path('M-74 -40L34 -84Q72 -76 74 -44Z', '#ffe391')
      // The front face shares the edge from (-74, -40) with the paler top face. Round holes belong
      // to the front, and the flattened one after them to the top, which is seen at a slant.
      brush.path('M-74 -40L74 -44V0H-74Z', lit('#f6bf35', palette))
      for (const [x, y, size] of [
        [-44, -20, 9],
        [-6, -12, 7],
        [14, -30, 8],
        [48, -16, 11],
      ] as const)
        brush.circle(x, y, size, '#cf8d1d')
      brush.oval(24, -64, 12, 5, '#e3ab3b')
    },
    height: 30,
    isWide: true,
    isSmall: true,
  },
  dumplings: {
    names: 'dumplings?',
    inGerman: 'maultaschen?|teigtaschen?',
    words: 'gyoza|pierogi|dim sum|momos|wan ?tan',
    draw: (brush, palette) => {
      plate(brush, palette, 84)
      // The two smaller dumplings come first so that the middle one overlaps them.
      for (const [x, size] of [
        [-46, 0.8],
        [46, 0.8],
        [0, 1],
      ] as const)
        brush.at(x, -4, size, () => {
          // The crimped edge shows behind what it closes.
          for (let turn = -80; turn <= 80; turn += 20)
            brush.turned(0, -6, turn, () => brush.circle(0, -42, 8.5, lit('#f8e6c4', palette)))
          // The body peaks at -43 while the crimps reach about -56, so a scalloped edge remains
          // visible behind it.
          brush.path('M-44 -4C-44 -56 44 -56 44 -4Q0 8 -44 -4Z', lit('#e9c68d', palette))
          brush.path('M-28 -16Q-22 -34 -4 -36', '#fff3da', { line: 4, blur: 1 })
        })
    },
    height: 30,
    isWide: true,
    isSmall: true,
  },
  soup: {
    names: 'soups?',
    inGerman: 'suppen?',
    words: 'ramen|noodles?|stews?|curr(?:y|ies)|nudeln|eint[oö]pfe?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-58 -54C-56 -14 -32 -8 -22 -6V0H22V-6C32 -8 56 -14 58 -54Z', lit(accent, palette))
      brush.oval(0, -54, 58, 12, mixed(accent, light, 0.5))
      // The broth is 7 units narrower on each side than the oval beneath it, which leaves that
      // oval showing as the rim of the bowl.
      brush.oval(0, -53, 51, 9, '#e79a3c')
      for (const [x, y] of [
        [-24, -54],
        [4, -50],
        [26, -55],
      ] as const)
        brush.oval(x, y, 7, 2.6, green)
      brush.path('M20 -56L62 -94', mixed(light, near, 0.3), { line: 5 })
      steam(brush, palette)
    },
    height: 34,
    isSmall: true,
  },
  sushi: {
    names: 'sushi',
    words: 'maki|sashimi|nigiri',
    draw: (brush, palette) => {
      brush.box(-90, -8, 180, 8, lit(wood, palette), { round: 3 })
      for (const x of [-56, 0]) {
        // The arc closes the roll with the lower half of a flat ellipse, 25 by 7, matching the
        // curve of the ovals on top. It reaches -7 and so just touches the board, whose top is at
        // -8.
        brush.path(`M${x - 25} -46V-14a25 7 0 0 0 50 0V-46Z`, '#22352e')
        brush.oval(x, -46, 25, 10, '#22352e')
        brush.oval(x, -46, 21, 8, '#fffdf6')
        // Zero is falsy, so the roll at x = 0 gets the orange filling and the one at -56 the
        // green.
        brush.oval(x, -46, 9, 4, x ? green : '#f0704a')
      }
      brush.box(34, -30, 50, 22, lit('#fffdf6', palette), { round: 9 })
      brush.path('M30 -24Q32 -48 60 -46T90 -24Q60 -32 30 -24Z', '#f58a5e')
      brush.path('M46 -42l6 12M60 -44l6 13', '#ffd9c4', { line: 3 })
    },
    height: 30,
    isWide: true,
    isSmall: true,
  },
  cutlery: {
    names: 'cutlery|(?:knife and )?forks?(?: and knife)?',
    inGerman: 'besteck|gabeln?(?: und messer)?|messer und gabel',
    draw: (brush, palette) => {
      const { light, near, accent } = palette
      const metal = lit(mixed(near, light, 0.35), palette)
      brush.circle(0, -50, 34, lit(light, palette))
      brush.circle(0, -50, 23, mixed(light, accent, 0.25), { line: 2 })
      // The tines end at -76, 2 units inside the fork's head, which starts at -78 and covers their
      // ends.
      brush.path('M-60 -98v22M-52 -98v22M-44 -98v22', near, { line: 3.6 })
      brush.path('M-62 -78H-42Q-42 -62 -49 -60L-47 -4a5 5 0 0 1 -10 0L-55 -60Q-62 -62 -62 -78Z', metal)
      brush.path('M46 -100Q64 -84 60 -48H54L56 -4a5 5 0 0 1 -10 0Z', metal)
    },
    height: 56,
    isHung: true,
  },
  jar: {
    names: 'jars?|honey',
    inGerman: 'einmachgl[aä]s(?:er)?|honig|marmeladen?',
    words:
      'marmalade|chutney|(?<!traffic )jams?(?! sessions?)|pickles|gelee|konfitüren?|honig\\p{L}+|marmeladen?\\p{L}+',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path(
        'M-30 -78H30Q42 -72 42 -60V-12Q42 0 30 0H-30Q-42 0 -42 -12V-60Q-42 -72 -30 -78Z',
        lit('#eb9d25', palette),
      )
      brush.path('M-34 -64V-14', '#ffdf92', { line: 4, opacity: 0.8 })
      brush.box(-28, -52, 56, 34, light, { round: 3 })
      brush.path('M0 -24C-15 -34 -10 -46 0 -39C10 -46 15 -34 0 -24Z', accent)
      // The lid reaches down to -77 and so overlaps the glass, which begins at -78; it is painted
      // later to close that seam.
      brush.box(-36, -96, 72, 19, lit(accent, palette), { round: 4 })
      brush.path('M-34 -84H34', mixed(accent, near, 0.35), { line: 2 })
    },
    height: 42,
    isSmall: true,
  },
  popcorn: {
    names: 'popcorn',
    words:
      'cinemas?|(?:movie|film) (?:nights?|clubs?|evenings?)|filmabend|kinoabend|open[- ]air[- ]kino|kino(?:nacht|tag)?',
    draw: (brush, palette) => {
      const { accent, light } = palette
      // This plain block lies behind the kernels and fills the gaps between them.
      brush.box(-30, -82, 60, 26, '#f7d98e', { round: 10 })
      for (const [x, y] of [
        [-28, -64],
        [-10, -70],
        [10, -70],
        [28, -64],
        [-18, -80],
        [0, -86],
        [19, -80],
      ] as const)
        brush.around(x, y, 3, () => brush.circle(0, -5, 7.5, { down: ['#fffaf0', '#f7d98e'] }))
      // The kernels stay outside this group, because they rise above the tub and the keep step
      // would cut them off.
      brush.group(() => {
        const tub = 'M-38 -62H38L28 0H-28Z'
        brush.path(tub, light)
        for (const x of [-2, -1, 0, 1, 2])
          brush.path(`M${x * 17 - 4} -64H${x * 17 + 5}L${x * 13 + 3} 2H${x * 13 - 3}Z`, accent)
        brush.keep(() => brush.path(tub, lit(ink, palette)))
      })
    },
    height: 48,
    isSmall: true,
  },
} satisfies Subjects
