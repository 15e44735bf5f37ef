import { mixed } from '../colors'
import { lit } from './parts'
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
      brush.box(24, -92, 11, 30, near)
      brush.box(-42, -54, 84, 54, lit(light, palette))
      brush.path('M-54 -50L0 -98L54 -50Z', lit(accent, palette))
      brush.box(-10, -32, 20, 32, mixed(accent, near, 0.5), { round: 2 })
      for (const x of [-33, 19]) brush.box(x, -42, 14, 15, sun, { round: 1 })
    },
    height: 34,
  },
} satisfies Subjects
