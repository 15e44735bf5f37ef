import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

export const animals = {
  butterfly: {
    names: 'butterfl(?:y|ies)',
    inGerman: 'schmetterlinge?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      for (const side of [-1, 1]) {
        brush.path(
          `M0 -50C${side * 16} -104 ${side * 74} -112 ${side * 66} -72Q${side * 58} -46 0 -46Z`,
          lit(accent, palette),
        )
        brush.path(
          `M0 -46C${side * 44} -50 ${side * 60} -22 ${side * 38} -6Q${side * 16} 2 0 -40Z`,
          lit(mixed(accent, sun, 0.5), palette),
        )
        brush.oval(side * 46, -78, 9, 8, light, { opacity: 0.85 })
        brush.circle(side * 34, -24, 6, light, { opacity: 0.85 })
        brush.path(`M0 -68Q${side * 6} -88 ${side * 16} -92`, near, { line: 1.6 })
      }
      brush.oval(0, -46, 4, 25, near)
    },
    height: 34,
    floats: 'air',
  },
  fish: {
    names: 'fish',
    inGerman: 'fische?',
    words: 'seafood|fisch\\p{L}*',
    inPrompts: 'goldfish',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M44 -50L84 -80L76 -50L84 -20Z', mixed(accent, near, 0.2))
      brush.path('M-70 -50Q-20 -104 50 -50Q-20 4 -70 -50Z', lit(accent, palette))
      brush.path('M-8 -76Q6 -50 -8 -24M14 -72Q26 -50 14 -28', light, { line: 5, opacity: 0.7 })
      brush.circle(-44, -56, 5.5, light)
      brush.circle(-45, -56, 2.8, '#1c1a20')
    },
    height: 22,
    isWide: true,
    floats: 'water',
  },
  bird: {
    names: 'birds?',
    inGerman: 'vogel|vögel',
    words: 'seagulls?|möwen?|schwalben?',
    inPrompts: 'swallows?',
    draw: (brush, { near }) => {
      for (const [x, y, size] of [
        [-40, -60, 1],
        [0, -90, 0.8],
        [34, -50, 1.2],
        [62, -82, 0.7],
      ] as const)
        brush.at(x, y, size, () => brush.path('M-18 -6Q-8 -14 0 0Q8 -14 18 -6Q8 -8 0 5Q-8 -8 -18 -6Z', near))
    },
    height: 20,
    floats: 'air',
  },
} satisfies Subjects
