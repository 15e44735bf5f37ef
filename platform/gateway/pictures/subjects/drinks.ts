/*
 * Pairs search patterns for drinks and their vessels with functions that paint them. An entry
 * holds regular expression sources for English and mostly also German wording, and a draw function
 * that puts shapes on the brush it is given, in fixed colours and ones taken from the palette.
 * Shapes stand on about y = 0, rise into negative y and are roughly centred on x = 0. Nothing is
 * kept between calls, so the picture rests on the order of strokes, where later shapes cover
 * earlier ones.
 */
import { mixed } from '../colors'
import { lit, steam } from './parts'
import type { Subjects } from './Subject'

/**
 * In these patterns \p{L} stands for a letter only if the expression is compiled with the u or v
 * flag. The satisfies at the end checks the entries yet keeps their exact keys in the type.
 */
export const drinks = {
  coffee: {
    names: 'coffee',
    inGerman: 'kaffee',
    words:
      'café|cafe|espresso|latte|cappuccino|flat white|matcha|barista|roaster(?:y|s)|tea(?: ?house)?|cups?|mugs?|tassen?|kaffee\\p{L}+|rösterei|tee(?:haus|laden)?',
    inPrompts: 'chocolate|lunch|bistro|restaurant',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.oval(0, 0, 58, 7, lit(light, palette))
      // Both ends, at x 38 and 32, lie about on the cup's wall, so the cup must come afterwards to
      // cover their inner halves.
      brush.path('M38 -52c30 -8 30 34 -6 32', mixed(accent, near, 0.2), { line: 7 })
      brush.path('M-40 -66C-40 -20 -28 -3 0 -3S40 -20 40 -66Z', lit(accent, palette))
      brush.oval(0, -66, 40, 8, mixed(accent, light, 0.5))
      // Being 5 narrower and 1 lower than the rim, it leaves 3 of rim at the back but 1 at the
      // front, as if seen from above.
      brush.oval(0, -65, 35, 6, '#4a2a1b')
      steam(brush, palette)
    },
    height: 34,
    isSmall: true,
  },
  'wine glass': {
    names: 'wine ?glass(?:es)?|glass(?:es)? of wine',
    inGerman: 'weingl[aä]s(?:er)?|gl[aä]s(?:er)? wein',
    words: 'wine tastings?|wine bar|weinproben?|rotwein|weißwein',
    draw: (brush, palette) => {
      const glass = mixed(palette.light, palette.near, 0.18)
      brush.oval(0, -2, 22, 4, lit(glass, palette))
      brush.path('M0 -3V-46', glass, { line: 4 })
      brush.path('M-20 -100C-32 -62 -20 -42 0 -42S32 -62 20 -100Z', glass, { opacity: 0.55 })
      // At y -76 the bowl is about 25 wide to each side, so the wine meets the glass there. It
      // ends at -45, 3 above the bowl's bottom.
      brush.path('M-25 -76C-28 -54 -16 -45 0 -45S28 -54 25 -76Z', lit('#9c2442', palette))
      brush.oval(0, -76, 25, 4.5, '#bf4a62')
      brush.oval(0, -100, 20, 3, mixed(palette.light, palette.near, 0.35), { line: 1.4 })
      brush.path('M-14 -92Q-21 -74 -17 -60', palette.light, { line: 3, opacity: 0.7 })
    },
    height: 54,
    isSmall: true,
  },
  beer: {
    names: 'beers?',
    inGerman: 'biere?',
    words:
      'pints?(?! of milk)|ales?|brewer(?:y|ies)|pub quiz|beer ?\\p{L}+|(?:frei)?bier\\p{L}*|brauerei|oktoberfest|stammtisch',
    draw: (brush, palette) => {
      const { light, near } = palette
      brush.path('M24 -66H40Q48 -66 48 -58V-30Q48 -20 38 -20H24', mixed(light, near, 0.15), { line: 8 })
      // Spans x -34 to 28, left of centre, which leaves room for the handle; that starts at 24 so
      // the mug hides its ends.
      brush.box(-34, -80, 62, 80, lit('#eda52f', palette), { round: 8 })
      for (const x of [-21, -5, 11]) brush.box(x, -62, 5, 50, '#ffdc86', { round: 2.5, opacity: 0.7 })
      brush.path('M-30 -74V-56a6 6 0 0 0 12 0V-74Z', light)
      // Together the bubbles run from -39 to 33, so the foam hangs 5 over the mug on either side.
      for (const [x, size] of [
        [-26, 13],
        [20, 13],
        [-10, 16],
        [8, 15],
      ] as const)
        brush.circle(x, -83, size, { down: [light, mixed(light, '#eda52f', 0.25)] })
    },
    height: 46,
    isSmall: true,
  },
  cocktail: {
    names: 'cocktails?',
    words: 'happy hour|mocktails?|aperitifs?|aperitivo|martinis?|margaritas?|cocktail\\p{L}+|longdrinks?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const glass = mixed(light, near, 0.18)
      brush.oval(0, -2, 24, 4, lit(glass, palette))
      brush.path('M0 -3V-40', glass, { line: 4 })
      brush.circle(34, -82, 16, '#f4b52e')
      brush.circle(34, -82, 12, '#ffe08a')
      brush.path('M-44 -84H44L0 -36Z', glass, { opacity: 0.6 })
      brush.path('M-35 -76H35L0 -39Z', { down: [mixed(accent, sun, 0.3), accent] })
      brush.path('M-8 -52L14 -100', near, { line: 2.4 })
      // Sits on the stick, which passes x -2 at y -65.
      brush.circle(-2, -65, 6, '#d8402f')
    },
    height: 50,
    isSmall: true,
  },
  champagne: {
    names: 'champagne',
    inGerman: 'sekt|champagner',
    words: 'prosecco|bubbly|sekt(?:empfang|gl[aä]s\\p{L}*)|anstoßen|prosit',
    draw: (brush, palette) => {
      const glass = mixed(palette.light, palette.near, 0.18)
      brush.mirrored(() =>
        brush.turned(30, 0, -12, () => {
          brush.oval(0, -2, 15, 3.5, glass)
          brush.path('M0 -3V-36', glass, { line: 3.4 })
          brush.path('M-12 -94C-14 -54 -10 -34 0 -34S14 -54 12 -94Z', glass, { opacity: 0.6 })
          brush.path('M-12.5 -80C-12 -50 -8 -37 0 -37S12 -50 12.5 -80Z', { down: ['#fbe29a', '#eab64a'] })
          for (const [x, y] of [
            [-4, -52],
            [3, -62],
            [-2, -72],
          ] as const)
            brush.circle(x, y, 1.6, '#fffbe8')
        }),
      )
      // Outside the mirroring, as the one burst belongs to both glasses.
      brush.around(0, -96, 8, () => brush.path('M0 -8V-14', palette.sun, { line: 2.2 }))
    },
    height: 50,
    isSmall: true,
  },
  teapot: {
    names: 'tea ?pots?',
    inGerman: 'teekannen?',
    words: 'afternoon tea|tea part(?:y|ies)|teestunde',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Handle and spout start inside the body's outline, so they have to precede it.
      brush.path('M-36 -58Q-72 -64 -66 -38Q-62 -20 -36 -22', mixed(accent, near, 0.2), { line: 8 })
      brush.path('M34 -18Q56 -26 58 -62L74 -70Q78 -24 34 -4Z', lit(accent, palette))
      brush.path('M-30 -76C-58 -58 -52 -4 -24 0H24C52 -4 58 -58 30 -76Z', lit(accent, palette))
      brush.path('M-32 -76Q0 -96 32 -76Q0 -68 -32 -76Z', lit(mixed(accent, light, 0.35), palette))
      brush.circle(0, -92, 6, near)
      for (const x of [-24, 0, 24]) brush.around(x, -38, 5, () => brush.oval(0, -5, 2.6, 4.4, light))
    },
    height: 38,
    isWide: true,
    isSmall: true,
  },
  bottle: {
    names: 'bottles?',
    inGerman: 'flaschen?',
    words: 'wine|perfume|olive oil|shampoo|cosmetics|wein(?!rot)\\p{L}*|parfüm|kosmetik',
    inPrompts: 'product|cosmetic|lotion|juice|drink|oil|cream|packag\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-7, -100, 14, 17, lit(near, palette), { round: 2 })
      brush.path(
        'M-8 -84l16 0c0 12 16 12 16 28l0 50q0 6 -6 6l-36 0q-6 0 -6 -6l0 -50c0 -16 16 -16 16 -28Z',
        lit(accent, palette),
      )
      brush.box(-24, -48, 48, 30, { across: [light, mixed(light, accent, 0.25)] })
      brush.box(-14, -40, 28, 3, near)
      brush.box(-9, -32, 18, 2, near, { opacity: 0.6 })
      // Comes after the label so that the shine runs over bottle and label alike.
      brush.box(-18, -56, 3, 48, light, { opacity: 0.5, round: 1.5, blur: 0.6 })
    },
    height: 52,
    isSmall: true,
  },
} satisfies Subjects
