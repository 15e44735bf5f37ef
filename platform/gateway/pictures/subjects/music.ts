import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

export const music = {
  record: {
    names: 'records?',
    inGerman: 'platten',
    words: 'jazz|concerts?|gigs?|live music|vinyl|dj|band|konzerte?|musik(?:abend|fest)|platten(?:laden|börse)',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.box(-74, -92, 92, 92, lit(accent, palette), { round: 3 })
      brush.circle(-28, -46, 28, mixed(accent, light, 0.5))
      brush.circle(-28, -46, 12, sun)
      const vinyl = mixed(near, '#0d0c12', 0.72)
      brush.circle(32, -46, 45, { across: [mixed(vinyl, light, 0.18), vinyl, mixed(vinyl, light, 0.1)] })
      for (const size of [38, 32, 26]) brush.circle(32, -46, size, light, { line: 0.7, opacity: 0.28 })
      brush.circle(32, -46, 16, accent)
      brush.circle(32, -46, 2.6, light)
    },
    height: 48,
    isWide: true,
    isSmall: true,
  },
} satisfies Subjects
