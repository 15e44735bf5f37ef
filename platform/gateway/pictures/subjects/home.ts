import { mixed } from '../colors'
import { lit } from './parts'
import type { Subjects } from './Subject'

const vase =
  'M-13 -100H13C10 -92 9 -84 13 -75C24 -60 28 -52 28 -42C28 -24 19 -10 13 0H-13C-19 -10 -28 -24 -28 -42C-28 -52 -24 -60 -13 -75C-9 -84 -10 -92 -13 -100Z'

export const home = {
  vessels: {
    inPrompts: 'vases|vessels?|pottery|ceramics?|jugs?',
    draw: (brush, palette) => {
      const { accent, light, far, near } = palette
      for (const turn of [-28, -6, 18])
        brush.at(
          -52,
          -72,
          1,
          () => {
            brush.path('M0 0V-44', far, { line: 1.2 })
            for (const y of [-18, -30, -42])
              brush.path(`M0 ${y}q10 -2 12 -14q-11 1 -12 14q-1 -13 -12 -14q2 12 12 14`, mixed(far, near, 0.3))
          },
          turn,
        )
      for (const [x, size, color] of [
        [-52, 0.78, accent],
        [4, 1, light],
        [56, 0.64, near],
      ] as const)
        brush.at(x, 0, size, () => brush.path(vase, lit(color, palette)))
    },
    height: 38,
    isWide: true,
    isSmall: true,
  },
  book: {
    // "Book now" and "a photo book" speak of none, but a picture may well show "a book on a table".
    names: '(?<!(?:photo|can|to|please|must|or) )books?(?! (?:now|online|early|ahead|at|on|via|your?|a|the) )',
    inGerman: 'buch|bücher',
    words:
      'bookshops?|readings?|librar(?:y|ies)|literature|poetry|bücher\\p{L}+|buch(?!ung|halt|stab|(?:en?|t|bar)(?!\\p{L}))\\p{L}+|lesung(?:en)?|bibliothek',
    inPrompts: 'books?|story|novel|school|study',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path(
        'M0 -12C-22 -26 -56 -24 -72 -16L-72 -84C-56 -92 -22 -94 0 -80C22 -94 56 -92 72 -84L72 -16C56 -24 22 -26 0 -12Z',
        lit(light, palette),
      )
      brush.path('M0 -80L0 -12', near, { line: 1.5, opacity: 0.6 })
      for (const line of [0, 1, 2, 3])
        brush.path(`M-60 ${-72 + line * 12}q24 -8 50 1M60 ${-72 + line * 12}q-24 -8 -50 1`, near, {
          line: 1.6,
          opacity: 0.35,
        })
      brush.path('M-76 -12C-56 -20 -22 -20 0 -4C22 -20 56 -20 76 -12', accent, { line: 6 })
    },
    height: 34,
    isWide: true,
    isSmall: true,
  },
  laptop: {
    names: 'laptops?',
    words: 'software|coding|hackathon|webinar|web design|programmier\\p{L}*',
    inPrompts: 'computers?|website|app',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.box(-62, -88, 124, 80, lit(near, palette), { round: 6 })
      brush.box(-56, -82, 112, 68, { down: [light, mixed(light, accent, 0.2)] }, { round: 2 })
      brush.box(-48, -74, 42, 52, accent, { round: 3 })
      brush.circle(-27, -52, 11, sun)
      for (const [line, width] of [44, 34, 40, 24].entries())
        brush.box(4, -72 + line * 13, width, 5, mixed(near, light, 0.45), { round: 2.5 })
      brush.path('M-78 -8L78 -8L70 0L-70 0Z', lit(mixed(near, light, 0.4), palette))
    },
    height: 42,
    isWide: true,
    isSmall: true,
  },
} satisfies Subjects
