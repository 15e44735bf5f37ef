import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

export const celebrations = {
  gift: {
    names: 'gifts?|presents',
    inGerman: 'geschenke?',
    words: '(?:a|birthday|wedding) present|vouchers?|gutscheine?',
    inPrompts: 'present|christmas|surprise',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.box(-40, -62, 80, 62, lit(accent, palette), { round: 3 })
      brush.box(-45, -74, 90, 16, lit(mixed(accent, light, 0.2), palette), { round: 3 })
      brush.box(-7, -74, 14, 74, light)
      brush.path('M0 -74C-34 -104 -44 -76 0 -74C44 -76 34 -104 0 -74', light, { line: 6 })
    },
    height: 38,
    isSmall: true,
  },
  heart: {
    names: 'hearts?',
    inGerman: 'herz(?:en)?',
    words: 'valentine\\p{L}*|charity|donations?|spenden\\p{L}*|valentinstag',
    inPrompts: 'love',
    draw: (brush, palette) =>
      brush.path(
        'M0 0C-60 -38 -56 -96 -26 -96C-10 -96 0 -84 0 -76C0 -84 10 -96 26 -96C56 -96 60 -38 0 0Z',
        lit(palette.accent, palette),
      ),
    height: 40,
    floats: 'air',
  },
} satisfies Subjects
