/*
 * Paints baked goods and sweets from simple shapes, each kept with its word patterns, its usual
 * height and hints for placing it. As the shapes are stacked from back to front, rims, icing and
 * toppings come late and cover the seams below them. Colours are partly fixed, as for crusts, and
 * partly taken from the palette, as for icing. Several patterns use `\p{L}` for any letter, which
 * a regular expression understands only with the `u` or `v` flag.
 */
import { mixed } from '../colors'
import { lit, plate } from './parts'
import type { Subjects } from './Subject'

export const baked = {
  bread: {
    names: 'bread',
    inGerman: 'brote?',
    words: 'baker(?:y|s)|baking|bakes?|sourdough|brötchen|\\p{L}*bäcker\\p{L}*|backen',
    inPrompts: 'loaf|dough',
    draw: (brush, palette) => {
      const { light, near } = palette
      const crust = mixed('#c9823f', palette.accent, 0.15)
      // The loaf stands on this board, so its flat underside is at -9 and not at 0.
      brush.box(-78, -9, 156, 9, lit(mixed(near, '#a8764a', 0.6), palette), { round: 4 })
      brush.path('M-62 -9C-84 -40 -66 -84 -18 -86C22 -88 70 -80 70 -42Q70 -20 58 -9Z', lit(crust, palette))
      for (const x of [-34, -6, 22])
        brush.path(`M${x - 8} -72q20 14 16 40`, mixed(crust, light, 0.62), { line: 8, blur: 0.6 })
    },
    height: 36,
    isWide: true,
    isSmall: true,
  },
  croissant: {
    names: 'croissants?',
    inGerman: 'hörnchen',
    words: 'viennoiserie|brunch|frühstück\\p{L}*|breakfast',
    draw: (brush, palette) => {
      // Each piece of the roll lies over the one beyond it.
      for (const piece of [-3, 3, -2, 2, -1, 1, 0]) {
        // The pieces shrink away from the middle: 36, 29, 22 and 15 for distances 0 to 3. With 25
        // degrees between neighbours, the outermost lean 75 degrees to either side.
        const size = 36 - Math.abs(piece) * 7
        brush.turned(0, -6, piece * 25, () => {
          brush.oval(0, -54, 25, size, lit('#d98f3e', palette))
          brush.path(`M-8 ${-54 - size * 0.6}Q-13 -54 -7 ${-54 + size * 0.5}`, '#f6cd86', { line: 4, blur: 1 })
        })
      }
    },
    height: 32,
    isWide: true,
    isSmall: true,
  },
  pretzel: {
    names: 'pretzels?',
    inGerman: 'brezeln?|brezn',
    draw: (brush) => {
      const dough =
        'M-28 -12C-14 -24 4 -38 13 -54C26 -96 66 -96 63 -56C60 -22 26 -8 0 -8C-26 -8 -60 -22 -63 -56C-66 -96 -26 -96 -13 -54C-4 -38 14 -24 28 -12'
      // One open line is stroked twice, 17 wide and then 12, which leaves a dark edge of 2.5 units
      // on both sides. Both strokes must use the same path.
      brush.path(dough, '#7d3f18', { line: 17 })
      brush.path(dough, '#b4652a', { line: 12 })
      brush.path('M-36 -14Q0 -2 36 -14', '#f0cf97', { line: 4 })
      for (const [x, y] of [
        [-56, -68],
        [-44, -84],
        [-60, -48],
        [56, -68],
        [44, -84],
        [60, -48],
        [-4, -40],
        [8, -46],
      ] as const)
        brush.circle(x, y, 2.2, '#fffaf0')
    },
    height: 54,
    isWide: true,
    isHung: true,
  },
  cupcake: {
    names: 'cupcakes?|muffins?',
    words: 'bake sale|törtchen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const cream = mixed(accent, light, 0.6)
      brush.path('M-34 -42H34L25 0H-25Z', lit(accent, palette))
      // The pleats follow the cup's taper: the outermost runs from x = 24 at the top to 18 at the
      // bottom, as the side goes from 34 to 25.
      for (const x of [-2, -1, 0, 1, 2]) brush.path(`M${x * 12} -40L${x * 9} -2`, mixed(accent, near, 0.3), { line: 2 })
      // The layers go from the bottom up and overlap by 5 or 6 units: the first spans -55 to -36
      // and the second -69 to -50. The first also hides the cup's upper edge at -42.
      for (const [y, half] of [
        [-46, 41],
        [-60, 31],
        [-73, 19],
      ] as const)
        brush.box(-half, y - 9, 2 * half, 19, lit(cream, palette), { round: 9.5 })
      brush.circle(0, -89, 9, lit('#d8332f', palette))
      for (const [x, y] of [
        [-24, -48],
        [6, -44],
        [26, -50],
        [-12, -62],
        [16, -61],
      ] as const)
        brush.box(x, y, 6, 2.4, near, { round: 1.2 })
    },
    height: 42,
    isSmall: true,
  },
  donut: {
    names: 'do(?:ugh)?nuts?',
    inGerman: 'krapfen|berliner pfannkuchen',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // Wide strokes make the rings, so the hole stays unpainted. The dough covers radii 13 to 49
      // and the icing 17 to 45, which leaves about 4 units of dough at both edges.
      brush.circle(0, -50, 31, '#d9a05a', { line: 36 })
      brush.circle(0, -51, 31, accent, { line: 28 })
      brush.circle(0, -51, 35, mixed(accent, light, 0.35), { line: 5, blur: 2 })
      // The counter varies the sprinkles' distance, angle and colour. It goes up only in the
      // innermost call, after the other two uses have read it, so the callbacks must run at once
      // and in turn. The first sprinkle gets -22, 0 degrees and the mixed colour, the second -31,
      // 50 degrees and `light`. Starting from 0 in each drawing keeps the pattern the same.
      let turn = 0
      brush.around(0, -51, 15, () =>
        brush.turned(0, [-22, -31, -39][turn % 3] ?? 0, turn * 50, () =>
          brush.box(-1.5, -4, 3, 8, turn++ % 2 ? light : mixed(sun, near, 0.1), { round: 1.5 }),
        ),
      )
    },
    height: 54,
    isHung: true,
  },
  cookie: {
    names: 'cookies?|biscuits?',
    inGerman: 'kekse?',
    words: 'plätzchen|lebkuchen|gingerbread',
    draw: (brush, palette) => {
      // The smaller cookie is painted first and partly covered by the larger. Scaling from the
      // base keeps both on 0, as the circle's radius equals its centre's height.
      for (const [x, size] of [
        [34, 0.76],
        [-14, 1],
      ] as const)
        brush.at(x, 0, size, () => {
          brush.circle(0, -46, 46, lit('#d59a55', palette))
          for (const [left, top, chip] of [
            [-22, -62, 7],
            [6, -74, 6],
            [24, -52, 7],
            [-2, -44, 8],
            [-26, -30, 6],
            [10, -18, 7],
          ] as const)
            brush.circle(left, top, chip, '#56301d')
        })
    },
    height: 40,
    isSmall: true,
  },
  'ice cream': {
    names: 'ice ?creams?(?: cones?)?',
    // Not what people skate on.
    inGerman: '(?<!(?:aufs?|dem|unterm|vom|und) )eis|eis(?:tüten?|becher|waffeln?|diele|café|kugeln?)',
    words: 'gelat(?:o|eria)|sundaes?|eisverkauf|eisladen|softeis|speiseeis',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.path('M-22 -50H22L0 0Z', lit('#dda45c', palette))
      // No clipping is used, so the lines end at the cone's sides by their numbers: 14 units above
      // the tip the half width is 22 * 14 / 50, about 6, hence the ends at 6 and -6.
      brush.path('M-14 -50L6 -14M0 -50L12 -26M14 -50L-6 -14M0 -50L-12 -26', '#a86c31', { line: 1.6 })
      for (const [x, y, color] of [
        [-13, -60, mixed(accent, light, 0.6)],
        [13, -60, '#8a5a3c'],
        [0, -78, accent],
      ] as const) {
        brush.circle(x, y, 17, lit(color, palette))
        brush.oval(x - 6, y - 8, 4, 2.6, light, { blur: 1.5, opacity: 0.8 })
      }
      brush.box(-25, -53, 50, 8, lit('#c98a45', palette), { round: 4 })
    },
    height: 58,
    isHung: true,
  },
  pancakes: {
    names: 'pancakes?',
    inGerman: 'pfannkuchen|pfannekuchen|eierkuchen',
    words: 'maple syrup|crêpes?|crepes?',
    draw: (brush, palette) => {
      plate(brush, palette, 78)
      // The index lifts each pancake by 14 while it is 15 high, so neighbours overlap by 1 and no
      // gap shows. The fifth, at level 4, has its top at -74, and the syrup and the butter are
      // placed for that height.
      for (const [level, shift] of [-2, 3, -3, 2, 0].entries())
        brush.box(shift - 54, -18 - level * 14, 108, 15, lit(level % 2 ? '#e3a95c' : '#c98440', palette), {
          round: 7.5,
        })
      brush.path(
        'M-50 -80Q0 -96 50 -80Q54 -72 46 -72V-54a5 5 0 0 1 -10 0V-68H6V-40a5 5 0 0 1 -10 0V-68H-30V-58a5 5 0 0 1 -10 0V-72Q-56 -72 -50 -80Z',
        '#8f4a1c',
      )
      brush.path('M-16 -86L4 -92L20 -84L0 -77Z', '#ffe18a')
    },
    height: 34,
    isWide: true,
    isSmall: true,
  },
  cake: {
    names: 'cakes?',
    inGerman: 'kuchen|torten?',
    words: 'birthday|pastry|\\p{L}*kuchen\\p{L}*|geburtstag\\p{L}*|konditorei',
    inPrompts: 'dessert|wedding',
    draw: (brush, palette) => {
      const { accent, light, sun, near } = palette
      brush.oval(0, -2, 62, 7, lit(light, palette))
      brush.box(-46, -34, 92, 32, lit(accent, palette), { round: 4 })
      brush.box(-31, -62, 62, 30, lit(mixed(accent, light, 0.5), palette), { round: 4 })
      // The scallops must add up to the width of their tier: 15, 16, 15, 16, 15 and 15 make 92 for
      // the lower, and 12, 13, 12, 13 and 12 make 62 for the upper.
      brush.path(
        'M-46 -32q7 14 15 0q8 12 16 0q7 14 15 0q8 12 16 0q7 14 15 0q8 10 15 0l0 -5L-46 -37ZM-31 -60q6 12 12 0q7 10 13 0q6 12 12 0q7 10 13 0q6 10 12 0l0 -4L-31 -64Z',
        light,
      )
      for (const x of [-16, 0, 16]) {
        // A candle spans -82 to -62 and so stands exactly on the upper tier, and the flame's lower
        // end touches its top.
        brush.box(x - 1.6, -82, 3.2, 20, near)
        brush.oval(x, -88, 2.8, 6, sun, { blur: 0.5 })
      }
    },
    height: 42,
    isSmall: true,
  },
  lollipop: {
    names: 'lollipops?|cand(?:y|ies)',
    inGerman: 'lutscher|lollis?|bonbons?',
    words: 'sweet ?shops?|süßigkeiten',
    draw: (brush, palette) => {
      const { accent, light } = palette
      // The stick goes up to -50 and the sweet down to -41, so the 9 units they share are hidden
      // by painting the circle second.
      brush.box(-2.5, -50, 5, 50, '#d9b98c', { round: 2.5 })
      brush.circle(0, -70, 29, lit(accent, palette))
      brush.path('M0 -70C6 -78 12 -66 2 -61C-12 -57 -18 -76 -6 -83C10 -91 26 -74 18 -58', light, { line: 5 })
    },
    height: 56,
    isHung: true,
  },
} satisfies Subjects
