/*
 * Pairs search patterns for household things with functions that paint them. A draw function
 * blends the palette's colours, mostly around accent, light and near, and paints from back to
 * front, so that each later shape can hide the raw ends of earlier ones. Things that stand rest on
 * about y = 0 and rise into negative y. Most are plain lists of strokes; loops serve for repeated
 * parts such as slats, tiles or wheels. Outlines shared by several drawings come from the constant
 * below or from the parts module, and no state outlives a call.
 */
import { mixed } from '../colors'
import { heartOutline, ink, lit, steam, wood } from './parts'
import type { Subjects } from './Subject'

/**
 * One vase, 100 tall, with its foot on y = 0 and its middle on x = 0. Scaled from that point it
 * stays on the ground at any size, which the drawing of the vessels relies on.
 */
const vase =
  'M-13 -100H13C10 -92 9 -84 13 -75C24 -60 28 -52 28 -42C28 -24 19 -10 13 0H-13C-19 -10 -28 -24 -28 -42C-28 -52 -24 -60 -13 -75C-9 -84 -10 -92 -13 -100Z'

export const home = {
  vessels: {
    inPrompts: 'vases|vessels?|pottery|ceramics?|jugs?',
    draw: (brush, palette) => {
      const { accent, light, far, near } = palette
      // Three twigs fan out from one point inside the left vase. Its mouth lies at -100 · 0.78 =
      // -78 and the twigs start at -72, so the vases must be painted later to hide the lower ends.
      for (const turn of [-28, -6, 18])
        brush.turned(-52, -72, turn, () => {
          brush.path('M0 0V-44', far, { line: 1.2 })
          for (const y of [-18, -30, -42])
            brush.path(`M0 ${y}q10 -2 12 -14q-11 1 -12 14q-1 -13 -12 -14q2 12 12 14`, mixed(far, near, 0.3))
        })
      // The sizes and positions leave about 6 between neighbours: the first ends near -30, the
      // second spans -24 to 32 and the third begins near 38. Without as const a row would be an
      // array of mixed numbers and colours, and size wouldn't be known to be a number.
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
      // Four lines of text to a page, at y -72, -60, -48 and -36. The right page repeats the left
      // with x negated, and both stop 10 short of the fold.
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
      // Leaves a frame of 6 on all four sides, so the two boxes have to change together.
      brush.box(-56, -82, 112, 68, { down: [light, mixed(light, accent, 0.2)] }, { round: 2 })
      brush.box(-48, -74, 42, 52, accent, { round: 3 })
      brush.circle(-27, -52, 11, sun)
      // What entries() yields first is the index, so line counts 0 to 3 and sets y to -72, -59,
      // -46 and -33, while the listed numbers are widths. The longest ends at 4 + 44 = 48, as far
      // from the middle as the block on the left.
      for (const [line, width] of [44, 34, 40, 24].entries())
        brush.box(4, -72 + line * 13, width, 5, mixed(near, light, 0.45), { round: 2.5 })
      brush.path('M-78 -8L78 -8L70 0L-70 0Z', lit(mixed(near, light, 0.4), palette))
    },
    height: 42,
    isWide: true,
    isSmall: true,
  },
  sofa: {
    names: 'sofas?|couch(?:es)?(?! to)',
    inGerman: 'sofas?|couch',
    words: 'furniture|möbel\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Boxes are placed by their left edge, hence -66 and 58 for an even pair: the right foot
      // ends at 58 + 8 = 66.
      for (const x of [-66, 58]) brush.box(x, -10, 8, 10, wood)
      brush.box(-66, -84, 132, 56, lit(accent, palette), { round: 14 })
      // Runs down to -44, 2 below the top of the seat, which is painted next and covers the end.
      brush.path('M0 -82V-44', mixed(accent, near, 0.35), { line: 2.4 })
      brush.box(-60, -46, 120, 26, lit(mixed(accent, light, 0.25), palette), { round: 8 })
      // The arms begin at 56 and the seat reaches 60, so they have to come after it to overlap its
      // ends.
      brush.mirrored(() => brush.box(56, -58, 28, 50, lit(mixed(accent, near, 0.12), palette), { round: 12 }))
      brush.box(-66, -22, 132, 14, mixed(accent, near, 0.25))
      // The box goes from -14 to 14 both ways around the turning point, so the cushion tilts about
      // its own centre.
      brush.turned(-34, -54, 14, () => brush.box(-14, -14, 28, 28, light, { round: 6 }))
    },
    height: 36,
    isWide: true,
    isSmall: true,
  },
  chair: {
    names: '(?:arm)?chairs?(?!(?:m[ae]n|persons?))',
    inGerman: '(?:camping|liege)?st[uü]hle?',
    draw: (brush, palette) => {
      const { accent, near } = palette
      const frame = lit(mixed(wood, near, 0.1), palette)
      // Posts of the back, front legs and rear legs, in that order. The rear legs stand closer
      // together and end at -8 instead of -2, which makes them look further away.
      brush.path('M-24 -98L-22 -44M24 -98L22 -44M-24 -40L-30 -2M24 -40L30 -2M-14 -40L-17 -8M14 -40L17 -8', frame, {
        line: 5.5,
      })
      for (const y of [-92, -78, -64]) brush.box(-24, y, 48, 7, frame, { round: 3 })
      // Spans -48 to -37 and so hides the gap between the posts, which end at -44, and the legs,
      // which start at -40.
      brush.box(-31, -48, 62, 11, lit(accent, palette), { round: 5 })
    },
    height: 48,
    isSmall: true,
  },
  bed: {
    names: '(?<!(?:\\d|flower|garden)[- ])beds?(?! (?:and|&) breakfast)',
    inGerman: 'betten?|bett',
    words: 'b&b|bed (?:&|and) breakfast|guest ?(?:house|rooms?)|gästezimmer|pension',
    draw: (brush, palette) => {
      const { accent, light } = palette
      const frame = lit(wood, palette)
      brush.box(-88, -84, 10, 84, frame, { round: 4 })
      brush.box(78, -52, 10, 52, frame, { round: 4 })
      brush.box(-80, -30, 160, 16, frame)
      // Overlaps the frame by 4 and is itself overlapped by pillow and blanket, so the bed is
      // built up in layers from here.
      brush.box(-78, -46, 156, 20, lit(light, palette), { round: 6 })
      brush.box(-74, -62, 44, 22, lit(light, palette), { round: 10 })
      // Ends at x 78, exactly where the footboard begins. The stripe after it marks the blanket's
      // turned-down edge.
      brush.path('M-26 -52Q24 -64 78 -50V-22H-26Z', lit(accent, palette))
      brush.path('M-26 -52V-22', mixed(accent, light, 0.5), { line: 9 })
    },
    height: 34,
    isWide: true,
    isSmall: true,
  },
  lamp: {
    names: '(?:desk |table |reading )?lamps?(?! ?posts?)',
    inGerman: '(?:tisch|schreibtisch|lese)?lampen?',
    draw: (brush, palette) => {
      const { accent, near, light } = palette
      // The glow is painted first, so that stand, foot and shade stay crisp in front of it.
      brush.path('M-22 -52L-44 -4H44L22 -52Z', '#ffe9a8', { opacity: 0.45, blur: 3 })
      brush.box(-3, -54, 6, 50, lit(mixed(wood, near, 0.2), palette))
      brush.oval(0, -4, 24, 5, lit(mixed(wood, near, 0.2), palette))
      brush.path('M-20 -98H20L38 -50Q0 -42 -38 -50Z', lit(accent, palette))
      brush.path('M-36 -54Q0 -46 36 -54', light, { line: 3, opacity: 0.7 })
      brush.path('M16 -48V-30', near, { line: 1.6 })
    },
    height: 48,
    isSmall: true,
  },
  'light bulb': {
    names: '(?:light ?)bulbs?',
    inGerman: 'glühbirnen?|glühlampen?',
    words: 'bright ideas?|brainstorming|ideenwerkstatt|energiesparen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Rays from 44 to 52 around the centre of the glow. The one pointing down falls where the
      // socket is, so the socket has to follow.
      brush.around(0, -60, 8, () => brush.path('M0 -44V-52', accent, { line: 4 }))
      // The arc of radius 33 joins -33, -64 to 33, -64 and is therefore a half circle, with its
      // top at -97.
      brush.path('M-13 -24C-13 -38 -33 -44 -33 -64A33 33 0 0 1 33 -64C33 -44 13 -38 13 -24Z', {
        down: ['#fff3c0', '#f9c63a'],
      })
      brush.path('M-6 -24V-46L-12 -58L0 -50L12 -58L6 -46V-24', mixed('#c9821f', near, 0.2), { line: 2.2 })
      for (const y of [-22, -14]) brush.box(-13, y, 26, 6.5, lit(mixed(near, light, 0.4), palette), { round: 3 })
      brush.box(-7, -6, 14, 5, near, { round: 2.5 })
    },
    height: 56,
    isHung: true,
  },
  clock: {
    names: "(?<!o[’'])(?:alarm |wall )?clocks?",
    inGerman: '(?:wand|turm)?uhren|wecker|wanduhr',
    words: 'clocks (?:go|change)|zeitumstellung',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Feet and bells start behind the case, which covers their inner parts when it is painted
      // afterwards.
      brush.mirrored(() => {
        brush.path('M22 -14L32 -1', near, { line: 7 })
        brush.turned(27, -86, 36, () => brush.path('M-17 4A17 17 0 0 1 17 4Z', lit(mixed(accent, near, 0.3), palette)))
      })
      brush.circle(0, -46, 42, lit(accent, palette))
      brush.circle(0, -46, 33, light)
      // Twelve marks, one for each hour, lying 25 to 28 from the centre and thus inside the face
      // of radius 33.
      brush.around(0, -46, 12, () => brush.path('M0 -28V-25', near, { line: 2.6 }))
      // The longer hand, 21, points straight up. The shorter, 17, points about 118 degrees
      // clockwise from there, and at 30 degrees an hour that is close to four o'clock.
      brush.path('M0 -46V-67M0 -46L15 -38', ink, { line: 4.4 })
      brush.circle(0, -46, 3.6, accent)
    },
    height: 44,
    isSmall: true,
  },
  toothbrush: {
    names: 'tooth ?brush(?:es)?',
    inGerman: 'zahnbürsten?',
    words: 'dentists?|dental|zahn(?:arzt|ärzt)\\p{L}*|zähne ?putzen',
    draw: (brush, palette) => {
      const { accent, light } = palette
      // Everything inside is laid out along a level handle around the brush's middle and tilted as
      // a whole, so the parts can be changed without reckoning with the angle.
      brush.turned(0, -48, -20, () => {
        brush.path('M-70 4Q-20 -6 18 4H66', accent, { line: 11 })
        brush.box(28, -18, 40, 20, light, { round: 2 })
        // Stripes 7 wide and 14 apart let the white block show through between them, which gives
        // bristles in two colours.
        for (const x of [28, 42, 56]) brush.box(x, -18, 7, 20, '#6fb6de')
        brush.path('M26 -20Q34 -34 46 -26T70 -24Q66 -14 26 -16Z', '#ffffff')
        brush.path('M30 -20Q46 -26 66 -21', '#e8534a', { line: 3 })
      })
    },
    height: 52,
    isWide: true,
    isHung: true,
  },
  'washing machine': {
    names: 'washing machines?',
    inGerman: 'waschmaschinen?',
    words: 'laundry|launderette|laundromat|waschsalon|waschküche|wäscherei',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-40, -98, 80, 98, lit(light, palette), { round: 6 })
      brush.box(-40, -98, 80, 19, mixed(light, near, 0.25), { round: 6 })
      brush.circle(24, -88, 5.5, accent)
      brush.box(-33, -92, 26, 8, near, { round: 2 })
      brush.circle(0, -42, 28, mixed(near, light, 0.3))
      brush.circle(0, -42, 22, { down: ['#cfeaf7', '#5fa5cf'] })
      // The closing arc has the glass's radius, 22, so the laundry's lower edge curves like the
      // window and stays within it, about 3 above its bottom.
      brush.path('M-20 -36Q-8 -48 2 -38T21 -38A22 22 0 0 1 -20 -36Z', accent)
      for (const [x, y, size] of [
        [-8, -52, 3],
        [4, -56, 2.2],
        [9, -48, 3.4],
      ] as const)
        brush.circle(x, y, size, '#ffffff', { opacity: 0.85 })
    },
    height: 46,
    isSmall: true,
  },
  'shopping bag': {
    names: 'shopping ?bags?',
    inGerman: '(?:einkaufs|papier)t(?:asche|aschen|üte|üten)',
    words: 'shopping|clearance sales?|schlussverkauf|räumungsverkauf|verkaufsoffen\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-16 -66V-80A16 16 0 0 1 16 -80V-66', near, { line: 5 })
      brush.path('M-38 -72H38L44 0H-44Z', lit(accent, palette))
      // The bag, whose top is at -72, has just covered the lower ends of the strap. These short
      // pieces bring them back in front, at the same x and width, so both must match the loop.
      brush.path('M-16 -62V-70M16 -62V-70', near, { line: 5 })
      brush.at(0, -18, 0.34, () => brush.path(heartOutline, light))
    },
    height: 46,
    isSmall: true,
  },
  camera: {
    names: 'cameras?',
    inGerman: 'kameras?|fotoapparate?',
    words: 'photograph(?:y|ers?)|photo ?(?:shoots?|booths?)|fotograf(?:ie|in|en)?|fotobox|fotokurs|fotoshootings?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // The body starts at -80 and covers the foot of this hump, as the hump reaches down to -76.
      brush.path('M-26 -76L-16 -94H16L26 -76Z', lit(near, palette))
      brush.box(-62, -80, 124, 78, lit(mixed(near, ink, 0.15), palette), { round: 10 })
      brush.box(-62, -62, 124, 42, accent)
      brush.box(-50, -88, 18, 9, accent, { round: 3 })
      // From here the circles of the lens share the centre 0, -41 and shrink from 31 to 25 to 16,
      // so each leaves a ring of the one before.
      brush.circle(0, -41, 31, light)
      brush.circle(0, -41, 25, mixed(near, ink, 0.5))
      brush.circle(0, -41, 16, { down: ['#7fb7e6', '#27406e'] })
      brush.circle(-6, -47, 4.5, '#ffffff', { opacity: 0.85 })
      brush.circle(46, -70, 4.5, sun)
    },
    height: 38,
    isWide: true,
    isSmall: true,
  },
  phone: {
    names:
      '(?:mobile |cell ?|smart ?)phones?|(?<!(?:for|on|by|my|the|your) )phones?(?! (?:numbers?|calls?|us|me|\\d|:))',
    // What can be read on one needn't show any.
    inGerman: 'ein handy|(?<!für )(?:handys|smartphones)',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.box(-27, -100, 54, 100, lit(mixed(near, ink, 0.3), palette), { round: 9 })
      brush.box(-23, -92, 46, 82, { down: [light, mixed(light, accent, 0.35)] }, { round: 3 })
      brush.box(-17, -85, 34, 26, accent, { round: 4 })
      brush.circle(0, -72, 7, sun)
      // A grid of two by two tiles below the large one. They span -17 to -3 and 3 to 17, so their
      // outer edges line up with the 34 wide tile above.
      for (const [x, y] of [
        [-17, -53],
        [3, -53],
        [-17, -33],
        [3, -33],
      ] as const)
        brush.box(x, y, 14, 14, mixed(near, light, 0.35), { round: 4 })
      // Sits below the screen, which ends at -10, in the rim of the case.
      brush.box(-8, -6, 16, 2.6, light, { round: 1.3 })
    },
    height: 50,
    isSmall: true,
  },
  'love letter': {
    names: 'love letters?',
    inGerman: 'liebesbriefe?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-66, -88, 132, 84, lit(light, palette), { round: 6 })
      brush.path('M-62 -8L-12 -50M62 -8L12 -50', mixed(light, near, 0.35), { line: 2.4 })
      // The flap follows the lower folds and the heart follows the flap, in the order in which
      // paper and seal lie on each other.
      brush.path('M-64 -84L0 -34L64 -84', mixed(light, near, 0.45), { line: 3 })
      brush.at(0, -26, 0.3, () => brush.path(heartOutline, accent))
    },
    height: 48,
    isWide: true,
    isHung: true,
  },
  bins: {
    names: '(?:recycling|rubbish|wheelie|litter) bins?|trash cans?|bins',
    inGerman: '(?:müll|papier|bio|rest)tonnen?|mülleimer|abfalleimer',
    words: 'recycling|litter|mülltrennung|müllsammel\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-32 -78H32L26 0H-26Z', lit(accent, palette))
      // The factor 1.1 spreads the ribs at the top to match the tapering sides: the outer ones go
      // from 15.4 to 14, while the middle one stays upright.
      for (const x of [-14, 0, 14]) brush.path(`M${x * 1.1} -64L${x} -12`, mixed(accent, near, 0.35), { line: 3.4 })
      brush.box(-38, -88, 76, 12, lit(mixed(accent, near, 0.2), palette), { round: 5 })
      brush.path('M-10 -90Q0 -100 10 -90', light, { line: 5 })
    },
    height: 44,
    isSmall: true,
  },
  'cooking pot': {
    names: '(?:cooking |soup |stock )pots?|saucepans?|frying pans?',
    inGerman: '(?:koch|suppen)t[oö]pfe?|(?:brat)?pfannen?',
    words:
      'cook(?:ing|ery) (?:class(?:es)?|course|club)|cook-?off|koch(?:kurs|abend|treff|club)\\p{L}*|gemeinsam kochen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Painted first, so lid and pot stand in front of the steam.
      steam(brush, palette)
      brush.mirrored(() => brush.path('M48 -42H62V-28H48', mixed(accent, near, 0.5), { line: 6 }))
      brush.path('M-50 -56H50V-14Q50 0 36 0H-36Q-50 0 -50 -14Z', lit(accent, palette))
      brush.path('M-56 -56Q0 -84 56 -56Z', lit(mixed(accent, light, 0.35), palette))
      // Covers -60 to -52 and thereby the seam at -56 where lid and pot meet.
      brush.box(-57, -60, 114, 8, lit(mixed(accent, near, 0.2), palette), { round: 4 })
      brush.circle(0, -74, 6, near)
    },
    height: 38,
    isWide: true,
    isSmall: true,
  },
  pram: {
    names: 'prams?|strollers?|baby carriages?',
    inGerman: 'kinderwagen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-50 -46L-74 -72', near, { line: 5 })
      // T mirrors the last control point, 50, -16 around 2, -16 to -46, -16, so both sides of the
      // tub curve alike around x 2.
      brush.path('M-50 -48H54Q50 -16 2 -16T-50 -48Z', lit(accent, palette))
      // A quarter of an ellipse around 2, -48, the point from which the ribs on the next line fan
      // out.
      brush.path('M2 -48V-98A52 50 0 0 1 54 -48Z', lit(mixed(accent, light, 0.4), palette))
      brush.path('M2 -48L24 -92M2 -48L44 -74', mixed(accent, near, 0.2), { line: 2.4 })
      // The wheels sit 28 to either side of x 2, the middle of the tub, rather than of 0. Given a
      // line width, the outer circle is a ring, and a small disc makes the hub.
      for (const x of [-26, 30]) {
        brush.circle(x, -12, 11, near, { line: 4.5 })
        brush.circle(x, -12, 3, near)
      }
    },
    height: 42,
    isSmall: true,
  },
} satisfies Subjects
