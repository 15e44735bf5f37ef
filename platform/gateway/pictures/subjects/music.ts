/*
 * Paints instruments and things to do with listening: an entry pairs patterns of words with a
 * function that paints on a brush in the colours of a palette. Up is negative y, and paint covers
 * what came before it, so the calls run from back to front. The patterns are strings, hence the
 * doubled backslashes; \p{L} stands for a letter just where the RegExp has the u or v flag. The
 * final satisfies checks the entries and keeps their keys as exact names.
 */
import { mixed } from '../colors'
import { ink, lit, wood } from './parts'
import type { Subjects } from './Subject'

export const music = {
  record: {
    names: 'records?',
    inGerman: 'platten',
    words: 'jazz|concerts?|gigs?|live music|vinyl|dj|band|konzerte?|musik(?:abend|fest)|platten(?:laden|börse)',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // The sleeve reaches from x -74 to 18 and the disc from -13 to 77, so the disc must come
      // later to look half pulled out.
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
  guitar: {
    names: 'guitars?|ukuleles?',
    inGerman: 'gitarren?|ukulelen?',
    words: 'acoustic|unplugged|singer[- ]songwriter|open mic|gitarren\\p{L}+',
    // The guitar is painted upright around its own origin, then placed at (-14, -36), made smaller
    // by 0.84 and leaned by 24 degrees as a whole. Numbers inside the callback are thus not those
    // of the picture: the neck's top at -92 ends up about 77 units from the origin.
    draw: (brush, palette) =>
      brush.at(
        -14,
        -36,
        0.84,
        () => {
          const { accent, light, near } = palette
          brush.path(
            'M0 28C-30 30 -38 4 -24 -8C-18 -14 -20 -20 -18 -26C-12 -38 12 -38 18 -26C20 -20 18 -14 24 -8C38 4 30 30 0 28Z',
            lit(accent, palette),
          )
          brush.circle(0, -12, 8.5, mixed(near, ink, 0.5))
          brush.circle(0, -12, 10, light, { line: 1.6 })
          brush.box(-3.6, -76, 7.2, 60, lit('#7b4a2b', palette))
          brush.path('M-6 -92H6L5 -74H-5Z', '#5b3520')
          for (const y of [-88, -81]) brush.path(`M-9 ${y}H9`, light, { line: 2.6 })
          brush.box(-9, 10, 18, 4, '#5b3520', { round: 1 })
          for (const x of [-1.8, 0, 1.8]) brush.path(`M${x} 11V-88`, light, { line: 0.6 })
        },
        24,
      ),
    height: 60,
    isHung: true,
  },
  violin: {
    names: 'violins?|fiddles?|cellos?',
    inGerman: 'geigen?|violinen?|cellos?',
    words: 'orchestra|string quartet|symphony|chamber music|orchester|streichquartett|kammermusik|sinfonie\\p{L}*',
    draw: (brush, palette) => {
      const { light, near } = palette
      // The bow stays outside the turned body, so it keeps its own slant, and it comes first, so
      // that the body covers it where they meet.
      brush.path('M46 -2L58 -98', '#7b4a2b', { line: 2.6 })
      brush.path('M41 -4L53 -96', light, { line: 1.4 })
      brush.turned(-6, -40, -10, () => {
        brush.path(
          'M0 38C-24 40 -32 22 -22 8C-14 2 -16 -4 -20 -10C-24 -28 -10 -32 0 -32S24 -28 20 -10C16 -4 14 2 22 8C32 22 24 40 0 38Z',
          lit('#b5602b', palette),
        )
        brush.mirrored(() => brush.path('M11 -6Q6 2 11 8T10 18', ink, { line: 1.8 }))
        brush.path('M-4 -56H4L3 12H-3Z', ink)
        brush.path('M-7 14H7L4 32H-4Z', ink)
        brush.circle(0, -58, 5, lit('#7b4a2b', palette))
        brush.path('M-10 -52H10M-9 -46H9', near, { line: 2.6 })
        for (const x of [-1.5, 1.5]) brush.path(`M${x} 14V-50`, light, { line: 0.6 })
      })
    },
    height: 62,
    isHung: true,
  },
  drum: {
    names: 'drums?|drum ?kits?',
    inGerman: 'trommeln?|schlagzeuge?',
    words: 'drummers?|percussion|trommel\\p{L}+',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // The lower edge is half an oval, 48 wide to each side and 12 deep, so its middle sinks to y
      // 2. The hoop below repeats the same arc, and the cord's low points, -4, 2 and -3, roughly
      // follow it; change one and the others no longer fit.
      brush.path('M-48 -56V-10A48 12 0 0 0 48 -10V-56Z', lit(accent, palette))
      brush.path('M-46 -44L-30 -4L-14 -36L2 2L18 -36L32 -3L46 -44', light, { line: 3 })
      brush.path('M-48 -10A48 12 0 0 0 48 -10', '#eab03a', { line: 6 })
      brush.oval(0, -56, 48, 12, light)
      brush.oval(0, -56, 48, 12, '#eab03a', { line: 5 })
      for (const [from, to] of [
        [-10, -62],
        [12, 56],
      ] as const) {
        brush.path(`M${from} -60L${to} -96`, mixed(wood, near, 0.2), { line: 4.5 })
        brush.circle(from, -60, 5, light)
      }
    },
    height: 42,
    isWide: true,
    isSmall: true,
  },
  trumpet: {
    names: 'trumpets?|trombones?|french horns?',
    inGerman: 'trompeten?|posaunen?',
    words: 'brass (?:band|music)|blasmusik|blaskapelle|musikverein|posaunenchor|bläser\\p{L}*|musikkapelle',
    draw: (brush, palette) => {
      const gold = '#e6ac38'
      brush.path('M-78 -56H30', gold, { line: 7 })
      brush.path('M24 -60Q56 -60 78 -86V-26Q56 -52 24 -52Z', lit(gold, palette))
      brush.oval(78, -56, 6, 30, mixed(gold, palette.near, 0.45))
      brush.path('M-44 -56Q-60 -56 -60 -40T-44 -24H10Q26 -24 26 -40T10 -56', gold, { line: 6 })
      // Each valve is centred on x and reaches from -70 to -20, so it crosses both the main tube
      // at -56 and the lower run of the loop at -24. That needs the tubes to be painted first.
      for (const x of [-30, -15, 0]) {
        brush.box(x - 5, -70, 10, 50, lit(mixed(gold, palette.light, 0.35), palette), { round: 3 })
        brush.box(x - 2, -78, 4, 10, gold)
        brush.circle(x, -80, 4.4, palette.accent)
      }
      brush.path('M-84 -62V-50', gold, { line: 6 })
    },
    height: 48,
    isWide: true,
    isHung: true,
  },
  microphone: {
    names: 'micro ?phones?|mics?',
    inGerman: 'mikrofone?|mikrophone?',
    words:
      'karaoke|podcasts?|stand-?up comedy|poetry slam|singers?|choirs?|comedy|chor(?:konzert|probe)?|sänger\\p{L}*|singen',
    draw: (brush, palette) =>
      brush.turned(0, -50, 28, () => {
        const { accent, light, near } = palette
        brush.path('M-10 -12H10L6 48Q0 52 -6 48Z', lit(near, palette))
        // The crossed lines fill a square from -54 to -6 and overshoot the head, which has its
        // edge at -51 and -9. Keeping just the circle trims them to it. The group confines this to
        // the head, so that the grip painted before stays.
        brush.group(() => {
          brush.circle(0, -30, 21, lit(mixed(near, light, 0.55), palette))
          for (const step of [-24, -16, -8, 0, 8, 16, 24])
            brush.path(`M${step - 24} -54l48 48M${step + 24} -54l-48 48`, mixed(near, light, 0.2), { line: 1.2 })
          brush.keep(() => brush.circle(0, -30, 21, ink))
        })
        brush.box(-14, -17, 28, 8, accent, { round: 3 })
        brush.box(-3, 4, 6, 11, accent, { round: 3 })
      }),
    height: 58,
    isHung: true,
  },
  piano: {
    names: 'pianos?|keyboards?',
    inGerman: 'klaviere?|flügelkonzert',
    words: 'klavier\\p{L}+|piano\\p{L}+',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-66, -92, 132, 92, lit(mixed(near, ink, 0.35), palette), { round: 5 })
      brush.box(-24, -84, 48, 30, light, { round: 2 })
      brush.path('M-16 -76h32M-16 -69h32M-16 -62h32', near, { line: 1.2 })
      brush.box(-72, -46, 144, 9, accent, { round: 2 })
      for (let key = 0; key < 10; key++) {
        brush.box(key * 12 - 60, -37, 11.2, 24, '#fffdf8', { round: 1 })
        // Counted from a C, no black key follows the third and the seventh of an octave: keys 2, 6
        // and 9 go without, since 9 % 7 is 2.
        if (key % 7 !== 2 && key % 7 !== 6 && key < 9) brush.box(key * 12 - 52, -37, 7, 14, ink)
      }
      brush.box(-72, -13, 144, 6, lit(mixed(near, ink, 0.3), palette), { round: 2 })
    },
    height: 44,
    isWide: true,
    isSmall: true,
  },
  headphones: {
    names: 'head ?phones?|headsets?',
    inGerman: 'kopfhörer',
    words: 'playlists?|silent disco',
    draw: (brush, palette) => {
      const { accent, near } = palette
      // Both ends of the band, at x -40 and 40 and y -34, lie within the cups, which are painted
      // later and hide them.
      brush.path('M-40 -34V-48A40 42 0 0 1 40 -48V-34', near, { line: 8 })
      brush.mirrored(() => {
        brush.box(28, -48, 22, 44, lit(accent, palette), { round: 10 })
        brush.box(24, -44, 9, 36, mixed(near, ink, 0.3), { round: 4 })
      })
    },
    height: 54,
    isHung: true,
  },
  quavers: {
    names: 'quavers?|(?:music(?:al)? |quarter )notes?|treble clefs?',
    inGerman: 'musiknoten|noten(?:schlüssel|blatt|blätter)?(?! \\d)',
    draw: (brush, palette) => {
      const { accent } = palette
      for (const [x, y] of [
        [-26, -14],
        [24, -24],
      ] as const) {
        brush.turned(x, y, -20, () => brush.oval(0, 0, 17, 12, lit(accent, palette)))
        // A stem starts at the right of its head and rises to 62 above the head's centre. For the
        // head at (-26, -14) that is x -12 up to -76, where the beam, from -82 to -66 at its left
        // end, covers the tip.
        brush.path(`M${x + 14} ${y - 4}V${y - 62}`, accent, { line: 5 })
      }
      brush.path('M-14 -82L40 -92V-76L-14 -66Z', accent)
      brush.path('M-14 -60L40 -70', accent, { line: 5 })
    },
    height: 56,
    isHung: true,
  },
  saxophone: {
    names: 'sax(?:ophones?)?',
    inGerman: 'saxofone?|saxophone?',
    draw: (brush, palette) => {
      const gold = '#e6ac38'
      brush.path('M-44 -88Q-30 -100 -22 -88', gold, { line: 6 })
      brush.path('M-44 -86l-8 4', ink, { line: 7 })
      brush.path(
        'M-26 -92L-18 -94L14 -26C18 -14 32 -16 34 -28L26 -60L58 -68Q54 -48 56 -26C54 6 10 10 -4 -20Z',
        lit(gold, palette),
      )
      // The oval sits halfway between the bell's corners at (26, -60) and (58, -68), which is (42,
      // -64), and so closes its mouth.
      brush.oval(42, -64, 17, 5, mixed(gold, palette.near, 0.45))
      for (const [x, y] of [
        [-14, -72],
        [-8, -58],
        [-2, -44],
        [5, -30],
      ] as const)
        brush.circle(x, y, 4.5, palette.light)
    },
    height: 60,
    isHung: true,
  },
} satisfies Subjects
