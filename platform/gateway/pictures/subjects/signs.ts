/*
 * Pairs the words for signs, symbols and things of the sky with routines that draw them. The four
 * arrows are one shape: a helper takes an angle and returns the draw function, and another builds
 * the English pattern for a direction. Other entries draw directly, from the brush and palette
 * they are given, and keep nothing between calls. Most shapes are laid out about a centre near y
 * -50, and symmetric ones give just their right half to the brush's mirrored call. Later shapes
 * cover earlier ones, so the order of calls matters.
 */
import { mixed } from '../colors'
import { eye, ink, lit, rounded, starPoints, wood } from './parts'
import type { Draw, Subjects } from './Subject'

/** One that points this many degrees away from the right. */
const arrow =
  (turn: number): Draw =>
  (brush, palette) =>
    brush.turned(0, -50, turn, () => {
      const { accent, near } = palette
      const edge = mixed(accent, near, 0.15)
      // The colours read the same from both ends, so the arrow turned by 180 degrees is shaded
      // like the one that points right.
      const fill = { down: [edge, accent, edge] }
      // The outline is symmetric about y 0, the line through the pivot, so a turn changes only
      // where it points. Keep it so, since four entries share it.
      rounded(brush, 'M-66 -15H10V-43L66 0L10 43V15H-66Z', fill, 9)
    })

/** "An arrow pointing left", "Pfeil nach links" */
const pointing = (way: string) =>
  `(?:${way})(?:[- ]pointing)?[- ]arrows?|arrows? (?:(?:that )?points?(?:ing)? |to |facing |going )*(?:the )?(?:${way})`

/**
 * The helper wraps its directions in a group, so alternatives such as "up|ahead" can be passed
 * without brackets. The plain arrow's pattern ends in a bare "arrows?" and therefore also fits the
 * words "left arrow"; the directed entries stand before it.
 */
export const signs = {
  'arrow left': {
    names: pointing('left'),
    inGerman: 'linkspfeile?|pfeile? (?:zeigt )?(?:nach )?links',
    draw: arrow(180),
    height: 56,
    isWide: true,
    isHung: true,
  },
  'arrow up': {
    names: pointing('up(?:wards?)?|ahead|straight(?: ahead)?'),
    inGerman: 'pfeile? (?:zeigt )?(?:nach )?(?:oben|geradeaus)',
    draw: arrow(-90),
    height: 42,
    isHung: true,
  },
  'arrow down': {
    names: pointing('down(?:wards?)?'),
    inGerman: 'pfeile? (?:zeigt )?(?:nach )?unten',
    draw: arrow(90),
    height: 42,
    isHung: true,
  },
  arrow: {
    names: `${pointing('right')}|arrows?`,
    inGerman: '(?:rechts)?pfeile?(?: nach rechts)?',
    draw: arrow(0),
    height: 56,
    isWide: true,
    isHung: true,
  },
  star: {
    // Not of a hotel, nor of a show.
    names:
      '(?<!(?:\\d|one|two|three|four|five|rock|pop|film|movie|all|the)[- ])stars?(?! (?:wars|trek|guests?|signs?))',
    inGerman: '(?<!\\d[- ])sternen?|(?:ein|einem|der|gelber|goldener|großer) stern',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.at(0, -48, 1, () => {
        // The same star is drawn as an outline 8 wide and then filled. The outline adds about 4
        // around the edge, so both calls need the same points.
        brush.polygon(starPoints(5, 50, 24), lit(accent, palette), { line: 8 })
        brush.polygon(starPoints(5, 50, 24), lit(accent, palette))
        brush.path('M-5 -30L-10 -13L-26 -12', light, { line: 4, opacity: 0.6, blur: 1 })
      })
    },
    height: 56,
    isHung: true,
  },
  // "Sun" alone is a day, too.
  'smiling sun': {
    names: '(?:smiling|shining|happy|little|big|yellow|a) sun',
    inGerman: '(?<!(?:zur|gasthaus|gasthof|hotel) )sonne',
    draw: (brush, palette) => {
      // Rays begin 34 from the centre and the disc has a radius of 31, which leaves a gap of 3
      // between them.
      brush.around(0, -50, 12, () => rounded(brush, 'M-6 -34L0 -48L6 -34Z', '#f4a42c', 3))
      brush.circle(0, -50, 31, lit('#fbc93a', palette))
      // An eye and a cheek are given for the right side only. The mouth crosses the middle, so it
      // is drawn once, outside this call.
      brush.mirrored(() => {
        eye(brush, 10, -55, 3.4)
        brush.oval(18, -45, 5, 3.4, '#f08a4a', { opacity: 0.6, blur: 1 })
      })
      brush.path('M-11 -43Q0 -32 11 -43', ink, { line: 2.4 })
    },
    height: 60,
    isHung: true,
  },
  moon: {
    names: '(?:crescent |half |full )?moon',
    inGerman: '(?:halb|voll)?mond(?:sichel)?',
    draw: (brush, palette) => {
      // The outer edge is the long way round a circle of 49, the inner edge the short way back on
      // one of 42, which leaves a crescent open to the right. The ends are about 79 apart, so
      // neither radius may fall below 39.4, or SVG would enlarge it to fit.
      brush.path('M14 -98A49 49 0 1 0 46 -26A42 42 0 0 1 14 -98Z', lit('#f6d36a', palette))
      for (const [x, y, size] of [
        [34, -64, 9],
        [52, -88, 5],
        [16, -48, 5],
      ] as const)
        brush.at(x, y, 1, () => brush.polygon(starPoints(4, size, size * 0.35), palette.accent))
    },
    height: 56,
    isHung: true,
  },
  raincloud: {
    names: '(?:rain ?)?clouds?(?! (?:storage|computing|software|services?|backups?))',
    inGerman: '(?:regen)?wolken?|wölkchen',
    draw: (brush, palette) => {
      const { light, near } = palette
      // The circles and the box share one flat colour, so they merge into a single cloud without
      // seams.
      const color = mixed(light, near, 0.42)
      for (const x of [-34, -8, 18, 44]) brush.path(`M${x} -20l-8 16`, '#5a9bd8', { line: 5 })
      for (const [x, y, size] of [
        [-40, -50, 23],
        [40, -52, 24],
        [-12, -66, 31],
        [18, -64, 28],
      ] as const)
        brush.circle(x, y, size, color)
      // Fills the hollows between the circles' lower edges. A rounding of 15 is half the height of
      // 30, which makes the ends full half circles.
      brush.box(-62, -58, 126, 30, color, { round: 15 })
    },
    height: 46,
    isWide: true,
    isHung: true,
  },
  rainbow: {
    names: 'rainbows?',
    inGerman: 'regenbogen',
    draw: (brush, palette) => {
      for (const [band, color] of ['#df4a3f', '#f39a35', '#f8cf45', '#5cb36a', '#4a8fd6', '#8a5fc0'].entries()) {
        // Radii fall from 76 to 36 in steps of 8. The lines are 8.6 wide, so neighbouring bands
        // overlap slightly and no background shows between them.
        const size = 76 - band * 8
        brush.path(`M${-size} -12A${size} ${size} 0 0 1 ${size} -12`, color, { line: 8.6 })
      }
      // The clouds come after the bands to cover their cut ends, which lie between x 36 and 76 on
      // either side.
      brush.mirrored(() => {
        for (const [x, y, size] of [
          [38, -8, 13],
          [56, -14, 17],
          [74, -8, 13],
        ] as const)
          brush.circle(x, y, size, { down: [palette.light, mixed(palette.light, palette.near, 0.15)] })
      })
    },
    height: 46,
    isWide: true,
    isHung: true,
  },
  snowflake: {
    names: 'snow ?flakes?',
    inGerman: 'schneeflocken?|eiskristalle?',
    draw: (brush, { accent }) =>
      brush.around(0, -50, 6, () => {
        // One arm, repeated six times around the centre. It is 47 long, so the lowest tip ends at
        // -3, and half the line's width still fits above 0.
        brush.path('M0 0V-47M0 -32L-12 -44M0 -32L12 -44M0 -18L-9 -27M0 -18L9 -27', accent, { line: 5 })
      }),
    height: 58,
    isHung: true,
  },
  lightning: {
    names: 'lightning(?: bolts?)?|bolts? of lightning',
    inGerman: 'blitze?',
    draw: (brush, palette) => {
      rounded(brush, 'M12 -98L-34 -44H-4L-16 -2L36 -60H4Z', lit(palette.accent, palette), 6)
    },
    height: 58,
    isHung: true,
  },
  handprint: {
    names: 'hand ?prints?|(?:your|two|little|helping|clean|open|waving) hands?',
    inGerman: 'handabdr[uü]cke?|hände(?! (?:weg|hoch))',
    draw: (brush, palette) => {
      const skin = mixed('#dc9c6e', palette.accent, 0.15)
      // Each finger is 60 long and starts above its knuckle, so its lower end runs into the palm:
      // -42 + 60 = 18 below the pivot. The palm has the same flat colour and hides the joints.
      for (const [x, top, turn] of [
        [-20, -42, -14],
        [-7, -50, -4],
        [7, -48, 5],
        [20, -40, 15],
      ] as const)
        brush.turned(x, -44, turn, () => brush.box(-6, top, 12, 60, skin, { round: 6 }))
      brush.turned(20, -16, 44, () => brush.box(-6.5, -44, 13, 54, skin, { round: 6.5 }))
      brush.path('M-27 -48Q0 -58 27 -48Q34 -18 16 -4Q0 2 -16 -4Q-32 -18 -27 -48Z', skin)
      brush.path('M-18 -36Q2 -26 20 -38M-14 -20Q4 -24 12 -8', mixed(skin, palette.near, 0.35), { line: 2 })
    },
    height: 58,
    isHung: true,
  },
  paw: {
    names: 'paws?(?: ?prints?)?',
    inGerman: 'pfoten?(?:abdr[uü]cke?)?',
    draw: (brush, palette) => {
      const color = lit(palette.accent, palette)
      brush.path('M0 -52C18 -52 40 -26 36 -12C32 4 14 -4 0 -4S-32 4 -36 -12C-40 -26 -18 -52 0 -52Z', color)
      // Two toes on the right become four. Each is centred on its own pivot, so its turn tilts it
      // without moving it.
      brush.mirrored(() => {
        brush.turned(16, -74, 8, () => brush.oval(0, 0, 11, 16, color))
        brush.turned(41, -52, 26, () => brush.oval(0, 0, 10, 14, color))
      })
    },
    height: 52,
    isHung: true,
  },
  skull: {
    names: 'skulls?',
    inGerman: 'totenk[oö]pfe?|schädel',
    draw: (brush, palette) => {
      const bone = mixed(palette.light, '#f4ead6', 0.6)
      brush.path(
        'M0 -98C32 -98 46 -74 42 -50Q40 -34 24 -30V-8Q24 -2 18 -2H-18Q-24 -2 -24 -8V-30Q-40 -34 -42 -50C-46 -74 -32 -98 0 -98Z',
        lit(bone, palette),
      )
      // Half the face is enough here: a socket and one line between the teeth. The nose lies
      // across the middle and follows on its own.
      brush.mirrored(() => {
        brush.oval(17, -52, 11, 12, ink)
        brush.path('M6 -16V-3', ink, { line: 2.4 })
      })
      brush.path('M0 -40L-6 -28H6Z', ink)
    },
    height: 54,
    isHung: true,
  },
  key: {
    // "Key facts" open nothing.
    names:
      '(?<!(?:turn|low|off|high|answer|hot|short)[- ]?)keys?(?! (?:facts?|points?|dates?|takeaways?|figures?|messages?|notes?|roles?|to|is|speakers?|workers?|stages?|changes?|players?|info\\p{L}*|features?|benefits?))',
    inGerman: 'schlüssel(?:bund)?',
    draw: (brush, palette) =>
      brush.turned(0, -50, -28, () => {
        // The key is laid out flat along y 0, and the surrounding turn tilts the whole of it.
        const metal = lit(mixed('#e0a93a', palette.accent, 0.2), palette)
        brush.circle(-34, 0, 18, metal, { line: 12 })
        brush.box(-14, -6, 74, 12, metal, { round: 3 })
        // Both teeth start at y 2, inside the shaft that ends at 6, so no gap opens between them.
        brush.box(34, 2, 9, 20, metal, { round: 2 })
        brush.box(49, 2, 9, 25, metal, { round: 2 })
      }),
    height: 50,
    isWide: true,
    isHung: true,
  },
  anchor: {
    names: 'anchors?',
    inGerman: 'anker',
    draw: (brush, palette) => {
      const color = mixed(palette.accent, palette.near, 0.35)
      brush.circle(0, -88, 8, color, { line: 6 })
      brush.path('M0 -80V-8M-22 -64H22', color, { line: 9 })
      // T mirrors the last control point, -36 -6, into 36 -6, so the right arm matches the left.
      // Its ends at x -40 and 40 are where the flukes go.
      brush.path('M-40 -36Q-36 -6 0 -6T40 -36', color, { line: 9 })
      brush.mirrored(() => rounded(brush, 'M30 -32L42 -48L52 -30Z', color, 3))
    },
    height: 58,
    isHung: true,
  },
  flag: {
    names: 'flags?',
    inGerman: 'flaggen?|fahnen?',
    draw: (brush, palette) => {
      const { accent, near } = palette
      brush.path('M-34 0V-96', lit(mixed(near, wood, 0.5), palette), { line: 5 })
      brush.circle(-34, -97, 4, '#f0b93a')
      // T turns each rise into a matching dip. The lower edge is drawn backwards but rises and
      // dips on the same sides as the upper one, so the cloth keeps roughly even height.
      brush.path('M-31 -90Q-8 -100 12 -88T54 -88V-42Q32 -32 12 -42T-31 -44Z', lit(accent, palette))
    },
    height: 56,
    isHung: true,
  },
  smiley: {
    names: 'smileys?(?: faces?)?|smiling faces?',
    inGerman: 'smileys?|lachgesicht(?:er)?',
    draw: (brush, palette) => {
      brush.circle(0, -50, 46, lit('#fbc93a', palette))
      brush.mirrored(() => brush.oval(16, -60, 5.5, 8, ink))
      brush.path('M-26 -40Q0 -6 26 -40', ink, { line: 5 })
    },
    height: 52,
    isHung: true,
  },
  'speech bubble': {
    names: 'speech (?:bubbles?|balloons?)',
    inGerman: 'sprechblasen?',
    draw: (brush, palette) => {
      const { accent, light } = palette
      // Bubble and tail are one outline, so the colour runs through without a seam.
      rounded(brush, 'M-50 -86H50V-30H-6L-30 -4V-30H-50Z', lit(accent, palette), 12)
      for (const x of [-26, 0, 26]) brush.circle(x, -58, 7, light)
    },
    height: 52,
    isWide: true,
    isHung: true,
  },
  'check mark': {
    names: 'check ?marks?|green ticks?',
    inGerman: 'häkchen',
    draw: (brush, palette) => {
      brush.circle(0, -50, 46, lit('#3f9a55', palette))
      // White and green are fixed here instead of coming from the palette's accent, so the sign
      // stays recognisable.
      brush.path('M-22 -48L-6 -32L24 -68', '#ffffff', { line: 11 })
    },
    height: 52,
    isHung: true,
  },
  'warning sign': {
    names: 'warning (?:signs?|triangles?)',
    inGerman: 'warnschild(?:er)?|warndreiecke?',
    // Takes no palette, so the sign looks the same with different ones; TypeScript accepts a
    // function with fewer parameters than its type.
    draw: (brush) => {
      rounded(brush, 'M0 -86L48 -8H-48Z', ink, 14)
      // The smaller triangle leaves the dark one visible as a border, 4 wide at the base. It has
      // to come second.
      rounded(brush, 'M0 -79L41 -12H-41Z', '#f9c531', 6)
      brush.path('M0 -60V-38', ink, { line: 9 })
      brush.circle(0, -23, 5.4, ink)
    },
    height: 56,
    isHung: true,
  },
  'map pin': {
    names: '(?:map|location) pins?',
    inGerman: 'stecknadeln?|standortsymbole?',
    draw: (brush, palette) => {
      brush.oval(0, -3, 20, 5, palette.near, { opacity: 0.35 })
      // The head is an exact half circle of radius 34 about 0 -64. The dot drawn next uses that
      // centre too, so move both together.
      brush.path('M0 -2C-8 -26 -34 -38 -34 -64A34 34 0 0 1 34 -64C34 -38 8 -26 0 -2Z', lit(palette.accent, palette))
      brush.circle(0, -64, 14, palette.light)
    },
    height: 56,
    isHung: true,
  },
} satisfies Subjects
