/*
 * Pairs the words that call for a fruit or vegetable with a routine that draws it in plain shapes
 * on a brush. An entry holds pattern sources for the words, a draw function and a few layout
 * fields. The entries share no state: a draw call works from its brush and palette alone. Drawings
 * stand on y 0 and grow upwards into negative y, roughly centred on x 0. What is drawn later lies
 * over what came before, so the order of calls is part of the picture.
 */
import type { Brush } from '../Brush'
import { mixed, type Palette } from '../colors'
import { green, ink, leaf, lit, shine } from './parts'
import type { Subjects } from './Subject'

/** A stalk from 0 with a leaf to its right. */
function stalk(brush: Brush, { near }: Palette, x: number, y: number, size = 1): void {
  // The path starts 4 below the given point so that the stalk is rooted in the fruit. For the
  // apple, placed at -78, that is -74, exactly the notch in its outline.
  brush.at(x, y, size, () => {
    brush.path('M0 4Q-1 -6 4 -12', mixed('#6b452c', near, 0.2), { line: 3.4 })
    brush.path('M2 -5q8 -14 26 -11q-6 16 -26 11Z', mixed(green, near, 0.15))
  })
}

/**
 * The patterns are string literals, so a backslash is doubled to reach the regular expression, and
 * \p{L} stands for a letter only under the u or v flag. Lookaheads drop other meanings: "cherry
 * pie" fits the cherry pattern, "cherry tomato" does not.
 */
export const produce = {
  lemon: {
    names: 'lemons?',
    inGerman: 'zitronen?',
    words: 'lemonade|zitronen?\\p{L}+|limonade',
    draw: (brush, palette) => {
      const { light, near } = palette
      // The middle lemon comes last so that it overlaps both neighbours. The left one reaches x
      // -56 + 26 * 1.2 = -24.8, while the middle one already begins at -43.2.
      for (const [x, size, color] of [
        [-56, 26, '#f7cf3d'],
        [54, 28, '#f2c230'],
        [0, 36, '#f9d84e'],
      ] as const) {
        // Pointed at both ends.
        brush.oval(x, -size, size * 1.42, size * 0.34, lit(color, palette))
        // A centre at -size with a vertical radius of size puts the bottom on 0 for lemons of
        // different sizes. This body hides the flat oval before it except for the tips, which
        // reach 1.42 instead of 1.2 sizes out.
        brush.oval(x, -size, size * 1.2, size, lit(color, palette))
        brush.oval(x - size * 0.4, -size * 1.42, size * 0.26, size * 0.13, light, { blur: 3, opacity: 0.8 })
        // The leaf starts just inside the top edge, at -50.96 for size 26 whose top is -52. Its
        // curves are relative, so it doesn't grow with the lemon.
        brush.path(`M${x} ${-size * 1.96}q8 -12 24 -10q-6 14 -24 10Z`, mixed('#4c9a55', near, 0.15))
      }
    },
    height: 32,
    isWide: true,
    isSmall: true,
  },
  apple: {
    names: 'apples?(?! (?:pay|music|store|podcasts?|tv))',
    inGerman: 'apfel|äpfel',
    words: 'cider|apfel(?!grün)\\p{L}+|most(?:fest|erei)',
    draw: (brush, palette) => {
      // The apple rests on two points, x -8 and 8. The shallow curve between them lifts the middle
      // of the base by 1.5.
      brush.path(
        'M0 -74C-12 -86 -46 -86 -46 -46C-46 -14 -22 2 -8 0Q0 -3 8 0C22 2 46 -14 46 -46C46 -86 12 -86 0 -74Z',
        lit('#d3382f', palette),
      )
      shine(brush, palette, -22, -60, 9)
      stalk(brush, palette, 0, -78)
    },
    height: 36,
    isSmall: true,
  },
  pear: {
    // "Birne" is a light bulb as well.
    names: 'pears?',
    inGerman: 'birnen?(?! (?:wechseln|kaputt|defekt))',
    draw: (brush, palette) => {
      // S mirrors the control point before it, here 30 0 into -30 0, which keeps the base smooth.
      // The left half repeats the right one with x negated, so change both together.
      brush.path(
        'M0 -86C18 -86 18 -66 24 -54C50 -22 30 0 0 0S-50 -22 -24 -54C-18 -66 -18 -86 0 -86Z',
        lit('#b9c545', palette),
      )
      shine(brush, palette, -18, -38, 9)
      stalk(brush, palette, 0, -88)
    },
    height: 40,
    isSmall: true,
  },
  banana: {
    names: 'bananas?',
    inGerman: 'bananen?',
    draw: (brush, palette) => {
      // One outline is drawn three times, with coordinates counted from the pivot at 46 -92. The
      // stem ends therefore stay together while the fruits fan out by 16 degrees.
      for (const [turn, color] of [
        [-16, '#e0ab22'],
        [0, '#f0c02c'],
        [16, '#fbd749'],
      ] as const)
        brush.turned(46, -92, turn, () =>
          brush.path('M-4 0C-2 46 -34 74 -84 70Q-92 76 -86 82C-30 98 22 66 6 0Z', lit(color, palette)),
        )
      // Drawn last, as a cap over the pivot where the three stem ends meet.
      brush.path('M44 -100L48 -86', '#6b4a1c', { line: 9 })
    },
    height: 36,
    isWide: true,
    isSmall: true,
  },
  cherry: {
    names: 'cherr(?:y|ies)(?! (?:blossoms?|tomato))',
    inGerman: 'kirschen?',
    words: 'kirsch(?:markt|fest)',
    draw: (brush, palette) => {
      // A single line goes up one stalk and down the other. Both ends lie inside the cherries,
      // which are drawn later and cover them.
      brush.path('M-26 -40Q-20 -76 12 -96Q14 -66 28 -38', mixed(green, palette.near, 0.25), { line: 3.6 })
      // The leaf turns about 12 -96, the point where the stalks meet. Move the two together.
      brush.turned(12, -96, 70, () => brush.path(leaf(46, 24), green))
      for (const [x, y] of [
        [-28, -25],
        [28, -22],
      ] as const) {
        brush.circle(x, y, 23, lit('#c4213a', palette))
        shine(brush, palette, x - 8, y - 9, 5)
      }
    },
    height: 40,
    isSmall: true,
  },
  grapes: {
    names: 'grapes?',
    inGerman: '(?:wein)?trauben?',
    words: 'vineyards?|wineries|winery|weinlese|winzer\\p{L}*|weingut|weinfest',
    draw: (brush, palette) => {
      brush.path('M0 -84L4 -100', '#6b452c', { line: 4 })
      brush.path('M4 -84Q10 -106 40 -98Q52 -84 34 -74Q14 -70 4 -84Z', green)
      // Neighbouring rows differ by one grape, so centring them sets the grapes of one row in the
      // gaps of the next: 4 give x -28.5, -9.5, 9.5 and 28.5, and 5 give -38 to 38 in steps of 19.
      for (const [row, count] of [4, 5, 4, 3, 2, 1].entries())
        for (let place = 0; place < count; place++) {
          // The last row, 5, has its centre at -76 + 65 = -11, so a grape of radius 11 ends at 0.
          // A change to the rows or their spacing has to keep that sum.
          const [x, y] = [(place - (count - 1) / 2) * 19, -76 + row * 13]
          brush.circle(x, y, 11, lit('#74408f', palette))
          brush.circle(x - 3.5, y - 4, 2.2, palette.light, { opacity: 0.6 })
        }
    },
    height: 46,
    isHung: true,
  },
  strawberry: {
    names: 'strawberr(?:y|ies)',
    inGerman: 'erdbeeren?',
    words: 'erdbeer(?!rot)\\p{L}+',
    draw: (brush, palette) => {
      brush.path(
        'M0 -78C36 -92 52 -66 42 -42C32 -18 12 0 0 0S-32 -18 -42 -42C-52 -66 -36 -92 0 -78Z',
        lit('#dd2f3c', palette),
      )
      // Seeds are centred row by row like the grapes. The last row has just 2, at x -8.5 and 8.5,
      // because the berry narrows towards its tip.
      for (const [row, count] of [4, 3, 4, 3, 2].entries())
        for (let place = 0; place < count; place++)
          brush.oval((place - (count - 1) / 2) * 17, -64 + row * 13, 1.7, 2.8, '#ffe08a')
      for (const turn of [-100, -60, 0, 60, 100]) brush.turned(0, -80, turn, () => brush.path(leaf(27, 15), green))
    },
    height: 40,
    isSmall: true,
  },
  watermelon: {
    names: '(?:water)?melons?',
    inGerman: '(?:wasser)?melonen?',
    draw: (brush, palette) => {
      // Three half discs share the flat edge at -84 and shrink from rind to flesh, so the largest
      // must come first. Its radius of 84 brings the rind down to 0. Only that one passes the test
      // for more than 80 and is lit; the inner two stay flat.
      for (const [size, color] of [
        [84, '#2f7d46'],
        [76, '#e9f3cf'],
        [71, '#e8434a'],
      ] as const)
        brush.path(`M${-size} -84A${size} ${size} 0 0 0 ${size} -84Z`, size > 80 ? lit(color, palette) : color)
      for (const turn of [-60, -36, -12, 12, 36, 60])
        brush.turned(0, -84, turn, () => brush.oval(0, turn % 24 ? 50 : 34, 3, 5, ink))
    },
    height: 36,
    isWide: true,
    isHung: true,
  },
  pineapple: {
    names: 'pineapples?',
    inGerman: 'ananas',
    draw: (brush, palette) => {
      // The outer leaves come first and the upright one last, on top. Length falls with the turn:
      // 46 at 0 degrees, 46 - 54 / 5 = 35.2 at the edge.
      for (const turn of [-54, 54, -32, 32, -12, 12, 0])
        brush.turned(0, -56, turn, () => brush.path(leaf(46 - Math.abs(turn) / 5, 13), lit(green, palette)))
      brush.group(() => {
        brush.oval(0, -31, 25, 32, lit('#e9a92f', palette))
        // The list is symmetric about 0, so drawing each x with its negative gives both sets of
        // diagonals. The lines run from -66 to 4, past the body's -63 to 1.
        for (const x of [-60, -45, -30, -15, 0, 15, 30])
          brush.path(`M${x} -66l45 70M${-x} -66l-45 70`, '#a9701a', { line: 1.6 })
        // Repeats the numbers of the body's oval, so resize both together.
        brush.keep(() => brush.oval(0, -31, 25, 32, ink))
      })
    },
    height: 50,
    isSmall: true,
  },
  tomato: {
    names: 'tomato(?:es)?',
    inGerman: 'tomaten?',
    words: 'tomaten(?!rot)\\p{L}+',
    draw: (brush, palette) => {
      brush.path(
        'M0 -70C32 -82 52 -60 50 -36C48 -12 26 0 0 0S-48 -12 -50 -36C-52 -60 -32 -82 0 -70Z',
        lit('#dc3b2b', palette),
      )
      shine(brush, palette, -26, -50, 9)
      // No leaf has a turn of 0, which leaves room for the stalk drawn next.
      for (const turn of [-105, -62, 62, 105, 180]) brush.turned(0, -71, turn, () => brush.path(leaf(26, 9), green))
      brush.path('M0 -71Q0 -82 6 -86', green, { line: 5 })
    },
    height: 34,
    isSmall: true,
  },
  carrot: {
    names: 'carrots?',
    inGerman: 'karotten?|möhren?',
    draw: (brush, palette) => {
      // The greens are drawn before the root because they fan out from y -64, just under its top
      // at -66, which hides where they join.
      for (const turn of [-30, 30, -10, 10])
        brush.turned(0, -64, turn, () => brush.path(leaf(36, 11), lit(green, palette)))
      brush.path('M-20 -58Q0 -74 20 -58Q22 -40 4 -3Q0 2 -4 -3Q-22 -40 -20 -58Z', lit('#ee7d28', palette))
      brush.path('M-19 -46h12M18 -38h-11M-13 -28h9M10 -20h-7', '#b9531a', { line: 2 })
    },
    height: 60,
    isHung: true,
  },
  pumpkin: {
    names: 'pumpkins?',
    inGerman: 'kürbisse?',
    words: 'harvest festival|kürbis\\p{L}+|erntedank\\p{L}*|thanksgiving',
    draw: (brush, palette) => {
      brush.path('M-4 -66Q-8 -84 6 -94L14 -88Q4 -80 8 -66Z', lit('#6d7f3c', palette))
      // Ribs go from the outside in, so the middle one lies on top. The outer ones are smaller
      // about the same centre line: the outermost has a half height of 30 and ends at -6, the
      // middle one has 36 and reaches 0.
      for (const place of [-2, 2, -1, 1, 0])
        brush.oval(place * 21, -36, 25 - Math.abs(place) * 2, 36 - Math.abs(place) * 3, lit('#ea7f27', palette))
    },
    height: 36,
    isSmall: true,
  },
  chili: {
    names: 'chill?i(?:e?s)?(?: peppers?)?',
    inGerman: 'chilis?(?:schoten?)?|peperoni',
    draw: (brush, palette) => {
      brush.path('M-34 -82C8 -92 34 -66 40 -2C14 -14 -14 -30 -34 -60Q-46 -76 -34 -82Z', lit('#d52b2b', palette))
      brush.path('M-24 -78Q12 -66 30 -26', palette.light, { line: 4, opacity: 0.5, blur: 1.5 })
      // The cap and stalk follow the pod so that they cover its broad end.
      brush.path('M-40 -58Q-52 -78 -28 -88Q-16 -86 -16 -80Q-34 -76 -40 -58Z', green)
      brush.path('M-38 -80Q-46 -92 -42 -100', green, { line: 6 })
    },
    height: 50,
    isHung: true,
  },
  asparagus: {
    names: 'asparagus',
    inGerman: 'spargel',
    words: 'spargel\\p{L}+',
    draw: (brush, palette) => {
      const { accent } = palette
      // Spears are 14 wide and 14 apart, from x -28 to 28, so they touch without overlapping. Only
      // their tops differ.
      for (const [place, top] of [-84, -92, -88, -96, -86].entries())
        brush.at(place * 14 - 28, 0, 1, () => {
          brush.path(`M-7 0V${top + 16}Q-6 ${top} 0 ${top - 4}Q6 ${top} 7 ${top + 16}V0Z`, lit('#9bb85c', palette))
          // Four scales alternate between left and right, 12 apart. The sign of x flips the whole
          // shape, so one path serves both sides.
          for (const [step, x] of [-1, 1, -1, 1].entries())
            brush.path(
              `M${x * 5} ${top + 14 + step * 12}q${x * -6} -2 ${x * -5} -10q${x * 6} 2 ${x * 5} 10Z`,
              '#6a7f45',
            )
        })
      // The band comes last to lie across the spears, and stands out 5 beyond them on either side:
      // 40 against 28 + 7.
      brush.box(-40, -36, 80, 13, lit(accent, palette), { round: 4 })
    },
    height: 50,
    isSmall: true,
  },
  avocado: {
    names: 'avocados?',
    words: 'guacamole',
    draw: (brush, palette) => {
      const half = 'M0 -96C22 -96 24 -70 32 -54C50 -20 28 0 0 0S-50 -20 -32 -54C-24 -70 -22 -96 0 -96Z'
      brush.path(half, lit('#3d6b35', palette))
      // The flesh is the skin's outline at 0.87, moved up 5. That leaves a rim of 5 at the bottom
      // and about 7.5 at the top, where -96 becomes -88.5.
      brush.at(0, -5, 0.87, () => brush.path(half, { down: ['#c3d66c', '#f0efab'] }))
      brush.circle(0, -33, 18, lit('#8a5430', palette))
      shine(brush, palette, -6, -39, 5)
    },
    height: 46,
    isHung: true,
  },
  fruit: {
    names: 'fruits?',
    inGerman: 'obst',
    words: "oranges|juice|smoothies?|vegan|vegetables?|farmers[’']? market|saft|gemüse",
    inPrompts: 'citrus|peach\\p{L}*|food|breakfast',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // The largest fruit is last and overlaps both others. The right one takes the palette's
      // accent, so its colour changes with the palette while the other two start from fixed ones.
      for (const [x, size, color] of [
        [-52, 30, '#f4b52e'],
        [50, 33, accent],
        [0, 42, '#ef7a2b'],
      ] as const) {
        brush.circle(x, -size, size, lit(color, palette))
        brush.oval(x - size * 0.35, -size * 1.45, size * 0.22, size * 0.14, light, { blur: 3, opacity: 0.8 })
        brush.path(`M${x} ${-size * 1.96}q8 -12 24 -10q-6 14 -24 10Z`, mixed('#4c9a55', near, 0.15))
      }
    },
    height: 36,
    isWide: true,
    isSmall: true,
  },
} satisfies Subjects
