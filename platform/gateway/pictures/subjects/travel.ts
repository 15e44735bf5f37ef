import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

export const travel = {
  balloon: {
    names: 'balloons?',
    inGerman: 'ballons?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-9 -16L-26 -44M9 -16L26 -44M0 -16L0 -40', near, { line: 1 })
      brush.path('M0 -100C-44 -100 -50 -56 -13 -30L13 -30C50 -56 44 -100 0 -100Z', lit(accent, palette))
      brush.path('M0 -100C-20 -92 -24 -56 -7 -30L7 -30C24 -56 20 -92 0 -100Z', {
        down: [light, mixed(light, accent, 0.3)],
      })
      brush.path('M0 -100C-7 -92 -9 -56 -2.5 -30L2.5 -30C9 -56 7 -92 0 -100Z', accent)
      brush.box(-9, -16, 18, 15, lit('#9a6a3f', palette), { round: 2 })
    },
    height: 44,
    floats: 'air',
  },
  boat: {
    names: 'boats?',
    inGerman: '(?<!car )boote?',
    words: 'nautical|maritim\\p{L}*|sailing|ferr(?:y|ies)|regatta|harbou?r|segeln|fähren?|hafen\\p{L}*',
    inPrompts: 'sail\\p{L}*|ships?|yacht',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M2 -100L2 -22L46 -22Q34 -66 2 -100Z', lit(light, palette))
      brush.path('M-3 -90L-3 -22L-34 -22Q-24 -58 -3 -90Z', lit(accent, palette))
      brush.box(-1.2, -100, 2.4, 84, near)
      brush.path('M-46 -17L50 -17Q40 2 26 2L-28 2Q-42 -2 -46 -17Z', lit(mixed(near, accent, 0.25), palette))
      brush.path('M-44 -13L48 -13', light, { line: 1.6 })
    },
    height: 34,
    floats: 'water',
  },
  car: {
    names: 'cars?',
    inGerman: 'autos?',
    words: 'road ?trip',
    inPrompts: 'taxis?|vehicle|driv\\p{L}+',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.path('M-62 -48C-44 -96 32 -98 54 -48Z', lit(accent, palette))
      brush.path('M-48 -50C-36 -82 -12 -84 -4 -84L-4 -50ZM4 -84C24 -84 34 -74 42 -50L4 -50Z', {
        down: [light, mixed(light, near, 0.35)],
      })
      brush.path(
        'M-96 -20Q-98 -48 -66 -50L56 -50Q94 -48 96 -20Q96 -14 88 -14L-88 -14Q-96 -14 -96 -20Z',
        lit(accent, palette),
      )
      for (const x of [-54, 54]) {
        brush.circle(x, -15, 18, '#1d1d24')
        brush.circle(x, -15, 9, light)
      }
      brush.oval(90, -32, 5, 6, sun)
    },
    height: 18,
    isWide: true,
  },
  bicycle: {
    names: 'bikes?|bicycles?',
    inGerman: 'fahrrad|fahrräder',
    words: 'cycling|fahrr[aä]d\\p{L}*|räder|radtour',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      for (const x of [-52, 52]) {
        brush.circle(x, -32, 30, near, { line: 5 })
        brush.path(`M${x - 28} -32l56 0M${x} -60l0 56M${x - 20} -52l40 40M${x - 20} -12l40 -40`, light, {
          line: 1,
          opacity: 0.7,
        })
        brush.circle(x, -32, 4, near)
      }
      brush.path('M-52 -32L-20 -74L34 -74L52 -32M-20 -74L-2 -32L34 -74M-52 -32L-2 -32', accent, { line: 6 })
      brush.path('M-20 -74L-25 -86M34 -74L30 -94L46 -98', near, { line: 5 })
      brush.path('M-38 -90Q-24 -94 -12 -87', near, { line: 7 })
      brush.circle(-2, -32, 8, near, { line: 3 })
    },
    height: 34,
    isWide: true,
  },
  rocket: {
    names: 'rockets?',
    inGerman: 'raketen?',
    inPrompts: 'spaceship|launch\\p{L}*|startup',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.path('M-9 -14Q0 26 9 -14Z', { down: [sun, accent] }, { blur: 1 })
      brush.path('M-15 -40L-32 -10L-13 -16ZM15 -40L32 -10L13 -16Z', accent)
      brush.path('M0 -100C26 -76 22 -34 13 -14L-13 -14C-22 -34 -26 -76 0 -100Z', lit(light, palette))
      brush.path('M0 -100C9 -92 15 -82 17 -74L-17 -74C-15 -82 -9 -92 0 -100Z', accent)
      brush.circle(0, -54, 8.5, near)
      brush.circle(0, -54, 6, { down: ['#bfeaff', '#4a8fd0'] })
    },
    height: 50,
    floats: 'air',
  },
} satisfies Subjects
