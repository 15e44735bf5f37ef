/*
 * Pairs each festive motif with the word patterns that name it and a draw function that paints it.
 * Drawing is a strict back-to-front sequence of brush calls, so a later shape covers an earlier
 * one and swapping two calls can change the picture. Coordinates put x = 0 in the middle and y = 0
 * at the foot, with negative y going up. Colours come from the palette passed in, blended with a
 * few fixed tones. The two helpers at the top build a flame and a balloon out of the same calls,
 * and the motifs place, scale or turn them.
 */
import { inTurn } from 'basics/lists'
import type { Brush } from '../Brush'
import { type Color, mixed, type Palette } from '../colors'
import { eye, heartOutline, ink, lit, ribbon, rounded, shine, starPoints } from './parts'
import type { Subjects } from './Subject'

/**
 * The origin is the foot of the flame and the tip stands 24 units above it, so callers pass the
 * point where it should burn and size scales it around that point. The blurred halo goes first,
 * then the orange body, then the pale core, because either of the later two would vanish under the
 * one before it if swapped.
 */
function flame(brush: Brush, x: number, y: number, size = 1): void {
  brush.at(x, y, size, () => {
    brush.circle(0, -9, 14, '#ffd97a', { blur: 7, opacity: 0.6 })
    brush.path('M0 0C-12 -2 -8 -14 0 -24C8 -14 12 -2 0 0Z', '#f9a72b')
    brush.path('M0 0C-6 -2 -4 -8 0 -14C4 -8 6 -2 0 0Z', '#fff3c4')
  })
}

/** A ball on a string, as at parties. */
function partyBalloon(brush: Brush, palette: Palette, color: Color): void {
  // The string ends at (2, 0), practically on the origin, so turning the whole balloon about the
  // origin swings the top and leaves the hand end in place.
  brush.path('M0 -50Q-8 -24 2 0', palette.near, { line: 1.2, opacity: 0.7 })
  brush.path('M0 -54L-5 -47H5Z', color)
  brush.path(
    'M0 -100C17 -100 23 -86 22 -77C21 -64 9 -53 0 -53S-21 -64 -22 -77C-23 -86 -17 -100 0 -100Z',
    lit(color, palette),
  )
  shine(brush, palette, -9, -86, 4.6)
}

/**
 * The patterns are fragments of regular expressions, and \\p{L} in the source reaches them as
 * \p{L}, which JavaScript reads as a letter only under the u or v flag. The satisfies check at the
 * end tests the entries against Subjects and still keeps their exact keys in the type.
 */
export const celebrations = {
  gift: {
    names: 'gifts?|presents',
    inGerman: 'geschenke?',
    words: '(?:a|birthday|wedding) present|vouchers?|gutscheine?',
    inPrompts: 'present|christmas|surprise',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.box(-40, -62, 80, 62, lit(accent, palette), { round: 3 })
      // The lid is 5 units wider than the box on either side and reaches down to -58, overlapping
      // the box top at -62 so that no gap opens between them.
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
    draw: (brush, palette) => brush.path(heartOutline, lit(palette.accent, palette)),
    height: 40,
    floats: 'air',
  },
  balloons: {
    names: 'balloons|party balloons?',
    inGerman: 'luftballons?|ballons',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // The string ends meet at the origin, so different turns fan the balloons out like a held
      // bunch. The order is also the depth: the full-size accent balloon comes third, and the one
      // turned by 9 lies over it.
      for (const [turn, size, color] of [
        [-26, 0.86, mixed(accent, light, 0.45)],
        [25, 0.88, mixed(accent, near, 0.45)],
        [-9, 1, accent],
        [9, 0.82, mixed(sun, accent, 0.3)],
      ] as const)
        brush.at(0, 0, size, () => partyBalloon(brush, palette, color), turn)
    },
    height: 62,
    floats: 'air',
  },
  candle: {
    names: 'candles?',
    inGerman: 'kerzen?',
    words: 'candle ?light|kerzen\\p{L}+|in loving memory|memorial|remembrance|gedenk\\p{L}*|trauer\\p{L}*',
    draw: (brush, palette) => {
      const { light, accent } = palette
      brush.oval(0, -4, 38, 7, lit(mixed(accent, palette.near, 0.2), palette))
      for (const [x, top, width] of [
        [-23, -42, 17],
        [22, -54, 17],
        [0, -70, 20],
      ] as const) {
        // A top is a negative y, so -4 - top is the height down to the middle of the dish. For the
        // middle candle, top -70 gives a height of 66, and width 20 starts it at x = -10.
        brush.box(x - width / 2, top, width, -4 - top, lit(mixed(light, '#f7e6c8', 0.5), palette), { round: 3 })
        brush.path(`M${x} ${top}v-6`, ink, { line: 1.6 })
        // The flame starts 4 units above the wax while the wick is 6 long, so it has to follow the
        // wick to hide the wick's upper end.
        flame(brush, x, top - 4)
      }
    },
    height: 46,
    isSmall: true,
  },
  crown: {
    names: 'crowns?',
    inGerman: 'kronen?(?!korken)',
    draw: (brush, palette) => {
      const gold = mixed('#f0b93a', palette.accent, 0.1)
      rounded(brush, 'M-46 -24L-56 -74L-26 -50L0 -90L26 -50L56 -74L46 -24Z', lit(gold, palette), 5)
      // The beads sit 4 units above the three points of the outline, for example -94 over the
      // point at -90. Moving a point means moving its bead too.
      for (const [x, y] of [
        [-56, -78],
        [0, -94],
        [56, -78],
      ] as const)
        brush.circle(x, y, 6.5, palette.accent)
      brush.box(-49, -22, 98, 15, lit(mixed(gold, palette.near, 0.15), palette), { round: 4 })
      // Zero is falsy, so the middle stone gets the accent colour and the outer two the light one.
      // At -14.5 they lie halfway down the band, which runs from -22 to -7.
      for (const x of [-30, 0, 30]) brush.circle(x, -14.5, 4.4, x ? palette.light : palette.accent)
    },
    height: 46,
    isWide: true,
    isHung: true,
  },
  rings: {
    // People ring a bell, and each other.
    names: '(?:wedding|engagement|gold|silver|diamond) rings?|(?:a|the|my|lost) ring(?! (?:binder|road))|rings',
    inGerman: '(?:ehe|verlobungs|trau)ringe?|ringe',
    words: 'engagement|verlobung|just married|goldene hochzeit|silberhochzeit',
    draw: (brush, palette) => {
      for (const [x, y, color] of [
        [-20, -36, '#e3a93a'],
        [20, -42, '#f2c862'],
      ] as const) {
        // Both strokes follow the same radius, so the wider one beneath shows as a darker rim of
        // (11 - 8) / 2 = 1.5 units inside and outside the ring.
        brush.circle(x, y, 31, mixed(color, palette.near, 0.35), { line: 11 })
        brush.circle(x, y, 31, lit(color, palette), { line: 8 })
      }
      // The stone's lower tip lies at x = 20, the centre of the second ring, and at -76 it falls
      // within that ring's rim, so the stone looks set into it.
      brush.path('M20 -76L6 -90L12 -98H28L34 -90Z', { across: ['#ffffff', '#a9d8ee', '#6fb2d6'] })
      brush.path('M6 -90H34M15 -90L20 -76L25 -90', '#ffffff', { line: 1.2 })
    },
    height: 50,
    isHung: true,
  },
  confetti: {
    names: 'confetti',
    inGerman: 'konfetti',
    words: "carnival|fasching\\p{L}*|karneval\\p{L}*|fastnacht\\p{L}*|new year’?'?s eve|silvester\\p{L}*",
    draw: (brush, palette) => {
      const { accent, near, light } = palette
      // Places, turns and colours follow from the scrap number alone, with no randomness, so the
      // scatter repeats exactly. Scrap 5 gives 5 * 0.618 = 3.09, of which 0.09 is kept: x = 0.09 *
      // 130 - 65 = -53.3, and y = 5 * 2.3 - 100 = -88.5.
      const scraps = [accent, '#f8c53f', '#4fa3c7', mixed(accent, light, 0.5), '#5fb37a']
      // Steps of the golden ratio fill a place evenly.
      for (let scrap = 0; scrap < 44; scrap++)
        brush.turned(((scrap * 0.618) % 1) * 130 - 65, scrap * 2.3 - 100, scrap * 67, () =>
          brush.box(-4, -2.2, 8, 4.4, inTurn(scraps, scrap), { round: 1.5 }),
        )
      brush.path('M-22 0L-8 -46L34 -22Z', lit(accent, palette))
      brush.path('M-17 -16L6 -6M-12 -32L22 -16', light, { line: 4 })
      // The mouth of the cone runs from (-8, -46) to (34, -22). Its middle is (13, -34) and its
      // slope is close to 30 degrees, which is where the oval's place and turn come from.
      brush.turned(13, -34, 30, () => brush.oval(0, 0, 25, 7, mixed(accent, near, 0.4)))
    },
    height: 58,
    isHung: true,
  },
  'paper hat': {
    names: '(?:paper|party) hats?',
    inGerman: 'partyh[uü]te?',
    draw: (brush, palette) => {
      const { accent, light, sun, near } = palette
      brush.group(() => {
        const hat = 'M0 -90L36 -6Q0 6 -36 -6Z'
        brush.path(hat, lit(accent, palette))
        // The bands run from -44 to 44 and so stick out past the cone, which is 72 wide at its
        // foot. Passing the same outline to keep as the last step of the group trims them to the
        // hat.
        for (const y of [-66, -42, -18]) brush.path(`M-44 ${y}L44 ${y - 16}`, light, { line: 7 })
        brush.keep(() => brush.path(hat, near))
      })
      // The tuft stays outside the group because its strokes reach beyond the hat's outline and
      // would be trimmed with the bands.
      brush.around(0, -90, 10, () => brush.path('M0 0V-9', mixed(sun, accent, 0.3), { line: 4 }))
    },
    height: 50,
    isHung: true,
  },
  bunting: {
    names: 'bunting|pennants?',
    inGerman: 'wimpel(?:kette)?n?|girlanden?',
    draw: (brush, palette) => {
      const { accent, light, near, far } = palette
      const [left, sag] = [-92, 26]
      // A quadratic curve passes halfway between its ends and its control point, so the control
      // point is lowered by twice the sag to make the string hang 26 units at the middle.
      brush.path(`M${left} -86Q0 ${-86 + sag * 2} ${-left} -86`, near, { line: 2.4 })
      for (const [place, color] of [
        accent,
        far,
        mixed(accent, light, 0.5),
        near,
        accent,
        far,
        mixed(accent, light, 0.5),
      ].entries()) {
        const x = (place - 3) * 25
        // This is the same parabola as the string, so the flags hang on it. Place 0 gives x = -75
        // and y = -86 + 26 * (1 - 0.66), about -77, with a turn of 22.5 degrees that roughly
        // follows the slope there; place 3 gives x = 0, y = -60 and no turn. Another number of
        // flags needs a new middle index and spacing.
        brush.turned(x, -86 + sag * (1 - (x / left) ** 2), x * -0.3, () =>
          brush.path('M-10 0H10L0 30Z', lit(color, palette)),
        )
      }
    },
    height: 60,
    isWide: true,
    isHung: true,
  },
  bell: {
    names: '(?<!door)bells?(?! peppers?)',
    inGerman: 'glocken?',
    draw: (brush, palette) => {
      const gold = '#eab03a'
      // The clapper comes before the body, which hides its upper part; only what hangs below the
      // rim, at about -11 in the middle, stays visible.
      brush.circle(0, -8, 9, mixed(gold, palette.near, 0.35))
      brush.path(
        'M0 -88C26 -88 30 -64 32 -44Q34 -26 46 -16Q0 -6 -46 -16Q-34 -26 -32 -44C-30 -64 -26 -88 0 -88Z',
        lit(gold, palette),
      )
      brush.path('M-30 -34Q0 -26 30 -34', palette.light, { line: 3, opacity: 0.6 })
      ribbon(brush, 0, -88, palette.accent, 0.9)
    },
    height: 54,
    isHung: true,
  },
  'disco ball': {
    names: '(?:disco|mirror) ?balls?',
    inGerman: '(?:disco|disko)kugeln?',
    words: 'disco|party night|dance floor|tanzabend|disko|discos',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M0 -88V-190', near, { line: 2 })
      brush.box(-6, -94, 12, 9, near, { round: 2 })
      brush.group(() => {
        brush.circle(0, -44, 43, lit(mixed(near, light, 0.4), palette))
        for (let row = 0; row < 9; row++)
          for (let column = 0; column < 9; column++) {
            // One step sideways moves the index by 2 and one step down by 3, so tiles that share
            // an edge never share an entry. Row 1, column 1 gives 5 % 5 = 0, white again. The
            // remainder stays within 0 to 4, so the fallback to light is not reached.
            const shade = ['#ffffff', mixed(accent, light, 0.4), mixed(near, light, 0.25), light, accent][
              (row * 3 + column * 2) % 5
            ]
            brush.box(column * 10 - 44, row * 10 - 88, 8.6, 8.6, shade ?? light, { opacity: 0.75 })
          }
        // The tiles form a square about 88 units wide, and the circle given to keep cuts its
        // corners back to the ball. The sparkles follow after the group because they lie outside
        // that circle.
        brush.keep(() => brush.circle(0, -44, 43, ink))
      })
      for (const [x, y, size] of [
        [-52, -80, 9],
        [54, -66, 12],
        [46, -10, 7],
      ] as const)
        brush.at(x, y, 1, () => brush.polygon(starPoints(4, size, size * 0.25), accent))
    },
    height: 48,
    isHung: true,
  },
  snowman: {
    names: 'snowm[ae]n',
    inGerman: 'schneem[aä]nn(?:er)?',
    draw: (brush, palette) => {
      const { accent, near } = palette
      brush.path('M-24 -46L-54 -62M-44 -57l-4 -12M24 -46L54 -62M44 -57l4 -12', '#6b452c', { line: 3.4 })
      brush.circle(0, -25, 27, lit('#fdfdfb', palette))
      brush.circle(0, -62, 20, lit('#fdfdfb', palette))
      brush.box(-15, -100, 30, 21, lit(near, palette), { round: 2 })
      brush.box(-23, -82, 46, 5, near, { round: 2.5 })
      brush.box(-15, -88, 30, 5, accent)
      // Only the eyes are mirrored. The carrot nose is drawn once, outside the mirrored call,
      // since it points to one side.
      brush.mirrored(() => eye(brush, 7, -67, 2.6))
      brush.path('M0 -63L-18 -58L0 -57Z', '#f08a2c')
      // The scarf covers the seam where the head, ending at -42, overlaps the body, starting at
      // -52, so it must follow both circles.
      brush.path('M-17 -48Q0 -38 17 -48', accent, { line: 7 })
      brush.path('M12 -44L18 -24', accent, { line: 7 })
      for (const y of [-32, -20]) brush.circle(0, y, 2.4, ink)
    },
    height: 54,
  },
  lantern: {
    names: 'lanterns?',
    inGerman: 'laternen?',
    words: 'laternen(?:umzug|fest)|martinsumzug|sankt martin',
    draw: (brush, palette) => {
      const { accent, near } = palette
      brush.path('M-20 -78Q0 -106 20 -78', near, { line: 3 })
      brush.path('M-24 -70L0 -84L24 -70Z', lit(near, palette))
      brush.box(-22, -70, 44, 62, { down: ['#ffe9a8', '#f9b845'] }, { round: 2 })
      brush.box(-8, -36, 16, 28, '#fffaf0', { round: 2 })
      flame(brush, 0, -35, 0.9)
      // The posts run along the side edges of the glass, and the base after them overlaps its
      // lower edge by 2 units.
      brush.path('M-22 -70V-8M22 -70V-8', accent, { line: 4 })
      brush.box(-28, -10, 56, 10, lit(near, palette), { round: 3 })
    },
    height: 50,
    isSmall: true,
  },
  fireworks: {
    names: 'fireworks?',
    inGerman: 'feuerwerke?',
    draw: (brush, palette) => {
      for (const [x, y, size, color] of [
        [-40, -30, 0.7, '#f8c53f'],
        [42, -40, 0.8, '#4fa3c7'],
        [0, -66, 1.1, palette.accent],
      ] as const)
        brush.at(x, y, size, () => {
          // Each burst is drawn around its own origin, so place and size apply to the whole of it.
          // At size 1.1 the outer beads reach (37 + 2.4) * 1.1, about 43 units from the centre.
          brush.around(0, 0, 14, () => {
            brush.path('M0 -10V-30', color, { line: 3 })
            brush.circle(0, -37, 2.4, color)
          })
          brush.around(0, 0, 7, () => brush.circle(0, -6, 1.8, color))
        })
    },
    height: 66,
    isHung: true,
  },
  ghost: {
    names: 'ghosts?',
    inGerman: 'gespenst(?:er)?',
    words: 'halloween\\p{L}*|spooky',
    draw: (brush, palette) => {
      brush.path(
        'M0 -98C30 -98 36 -72 36 -50V-4Q30 -14 24 -6T12 -4T0 -6T-12 -4T-24 -6T-36 -4V-50C-36 -72 -30 -98 0 -98Z',
        lit('#fbfaf8', palette),
      )
      brush.mirrored(() => {
        brush.oval(12, -66, 5.5, 8, ink)
        brush.path('M34 -44Q50 -46 50 -60', '#f1eff2', { line: 9 })
      })
      brush.oval(0, -46, 6, 8, ink)
    },
    height: 50,
    floats: 'air',
  },
  'easter egg': {
    names: '(?:easter|painted) eggs?',
    inGerman: 'ostereier?|osternest(?:er)?',
    words: 'easter|ostern|oster(?:brunch|markt|feuer|feier|montag)',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      const egg = 'M0 -92C24 -92 38 -56 38 -35C38 -12 22 0 0 0S-38 -12 -38 -35C-38 -56 -24 -92 0 -92Z'
      // The outline stands on y = 0, so scaling about (x, 0) shrinks an egg without lifting it off
      // the ground. The full-size egg comes last to stand in front of the other two.
      for (const [x, size, color] of [
        [-42, 0.76, mixed(near, light, 0.4)],
        [42, 0.74, mixed(sun, '#f6c544', 0.6)],
        [0, 1, accent],
      ] as const)
        brush.at(x, 0, size, () =>
          brush.group(() => {
            brush.path(egg, lit(color, palette))
            brush.path('M-44 -56l9 -9l9 9l9 -9l9 9l9 -9l9 9l9 -9l9 9l9 -9', light, { line: 4 })
            brush.path('M-44 -22H44', light, { line: 5 })
            for (const dot of [-28, -14, 0, 14, 28]) brush.circle(dot, -38, 3.6, light)
            // The zigzag, stripe and dots are trimmed by the egg's own outline. Each egg needs a
            // group of its own, or this step would also cut away the eggs painted before it.
            brush.keep(() => brush.path(egg, ink))
          }),
        )
    },
    height: 36,
    isSmall: true,
  },
  angel: {
    names: 'angels?',
    inGerman: '(?:schutz)?engel',
    words: 'krippenspiel|nativity',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.mirrored(() =>
        brush.path('M8 -46C24 -84 62 -82 58 -58C56 -40 30 -32 10 -36Z', lit(mixed(light, '#fff8e6', 0.5), palette)),
      )
      brush.path('M0 -58C16 -54 24 -20 32 0Q0 8 -32 0C-24 -20 -16 -54 0 -58Z', lit(mixed(accent, light, 0.35), palette))
      // Hair and face are two offset discs: the hair shows 7 units above the face and only 1 below
      // the chin.
      brush.circle(0, -72, 18, '#e8b04a')
      brush.circle(0, -69, 14, lit('#f2c9a3', palette))
      brush.mirrored(() => brush.path('M3 -70q3 -3 6 0', ink, { line: 1.6 }))
      brush.path('M-4 -63Q0 -60 4 -63', ink, { line: 1.6 })
      brush.oval(0, -96, 14, 4, '#f6c544', { line: 3 })
      brush.path('M0 -32C-12 -40 -8 -50 0 -44C8 -50 12 -40 0 -32Z', light)
    },
    height: 52,
    floats: 'air',
  },
  masks: {
    names: '(?:theat(?:re|er)|carnival|venetian) masks?|masks',
    inGerman: 'theatermasken?|masken',
    words: '(?<!(?:lecture|operating) )theat(?:re|er)|improv|laienspiel\\p{L}*|theater\\p{L}+|pantomime',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      for (const [x, turn, color, mood] of [
        [32, 14, mixed(near, light, 0.35), -1],
        [-24, -10, accent, 1],
      ] as const)
        brush.turned(x, -52, turn, () => {
          brush.path('M-34 -36Q0 -24 34 -36C38 0 24 40 0 44C-24 40 -38 0 -34 -36Z', lit(color, palette))
          // The sign of mood flips the curves. At 1 the eye's control points are -17 and -10, an
          // upward arch; at -1 they are 5 and -2, a drooping one. The mouth follows the same rule:
          // its corners lie at 13 with a control point at 41 for a smile, and at 21 with one at -7
          // for a frown.
          brush.mirrored(() => rounded(brush, `M7 -6Q15 ${-6 - 11 * mood} 23 -6Q15 ${-6 - 4 * mood} 7 -6Z`, ink, 1.5))
          rounded(
            brush,
            `M-17 ${17 - mood * 4}Q0 ${17 + mood * 24} 17 ${17 - mood * 4}Q0 ${17 + mood * 6} -17 ${17 - mood * 4}Z`,
            ink,
            1.5,
          )
        })
    },
    height: 54,
    isWide: true,
    isHung: true,
  },
} satisfies Subjects
