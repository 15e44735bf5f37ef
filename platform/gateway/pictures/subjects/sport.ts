/*
 * Pairs the words for sports, games and their prizes with routines that draw the matching gear. An
 * entry's draw function gets a brush and a palette, derives the tones it needs by mixing and
 * lighting colours, and then stacks shapes from back to front. Parts that repeat are written once
 * and placed by loops, turns or the brush's mirrored call. Balls and racket strings are drawn past
 * their edge inside a group, which ends with a keep call holding the outline. No state passes from
 * one entry to another.
 */
import { mixed } from '../colors'
import { heartOutline, ink, lit, starPoints } from './parts'
import type { Subjects } from './Subject'

export const sport = {
  football: {
    names: '(?:soccer |foot ?)balls?|soccer',
    inGerman: 'fußb[aä]ll(?:e|s)?',
    words: 'kick-?off|fußball\\p{L}+|world cup|bolzplatz',
    draw: (brush, palette) =>
      brush.group(() => {
        brush.circle(0, -50, 49, lit('#fdfdfb', palette))
        brush.around(0, -50, 5, () => {
          // A seam that forks at 32 from the centre. It starts at 14, inside the middle patch of
          // radius 17 that is drawn later and covers its end.
          brush.path('M0 -14V-32M0 -32L13 -37M0 -32L-13 -37', ink, { line: 2.6 })
          // A turn of 36 degrees, half of a fifth of a circle, makes a corner face the ball's
          // centre. That corner lies at 50 - 19 = 31, right where the seam forks.
          brush.turned(0, -50, 36, () => brush.polygon(starPoints(5, 19, 15.4), ink))
        })
        // The inner radius is what makes this star a pentagon: 17 * cos 36° is about 13.75, so its
        // sides come out almost straight. The outer patches keep the same ratio, 15.4 to 19.
        brush.at(0, -50, 1, () => brush.polygon(starPoints(5, 17, 13.8), ink))
        // The outer patches are centred 50 out, beyond the ball's radius of 49. This circle has to
        // match the ball's.
        brush.keep(() => brush.circle(0, -50, 49, ink))
      }),
    height: 42,
  },
  basketball: {
    names: 'basket ?balls?',
    inGerman: 'basketb[aä]lle?',
    draw: (brush, palette) =>
      brush.group(() => {
        brush.circle(0, -50, 49, lit('#e8792b', palette))
        // The lines run to 50 from the centre, just past the edge, so they leave no gap there.
        brush.path('M0 -100V0M-50 -50H50M-40 -92Q-8 -50 -40 -8M40 -92Q8 -50 40 -8', ink, { line: 3.4 })
        brush.keep(() => brush.circle(0, -50, 49, ink))
      }),
    height: 42,
  },
  tennis: {
    names: 'tennis(?: (?:rackets?|balls?))?|rackets?',
    inGerman: 'tennis(?:schläger|b[aä]lle?)',
    words: 'badminton|squash|padel|tennis\\p{L}+',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.turned(-4, -50, 32, () => {
        brush.group(() => {
          // Seven strings each way, from -24 to 24. Subtracting 22 centres the horizontal ones on
          // the racket's head.
          for (let line = -24; line <= 24; line += 8)
            brush.path(`M${line} -56V12M-30 ${line - 22}H30`, mixed(light, near, 0.35), { line: 1.2 })
          // One unit smaller than the frame's oval, so the strings end beneath its line of 6. The
          // frame itself is drawn after the group.
          brush.keep(() => brush.oval(0, -22, 25, 31, ink))
        })
        brush.oval(0, -22, 26, 32, accent, { line: 6 })
        brush.path('M-14 6L-3 22M14 6L3 22', accent, { line: 5 })
        brush.box(-4.5, 20, 9, 34, lit(mixed(near, ink, 0.2), palette), { round: 3 })
      })
      brush.circle(-34, -18, 14, lit('#d5e04a', palette))
      brush.path('M-46 -24Q-34 -22 -30 -5', '#ffffff', { line: 2.4 })
    },
    height: 58,
    isHung: true,
  },
  shoe: {
    names: '(?:running |sports? )?shoes?|sneakers?|trainers',
    inGerman: '(?:lauf|turn|sport)?schuhe?',
    words: '(?:fun|charity|half|park) ?runs?|marathons?|joggen|jogging|lauftreff|volkslauf|spendenlauf',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path(
        'M-72 -66Q-60 -54 -38 -56Q-26 -58 -22 -74L0 -78C10 -50 40 -40 66 -34Q82 -30 82 -14H-74Q-80 -42 -72 -66Z',
        lit(accent, palette),
      )
      // The toe cap follows the shoe's own front edge, so a change to that outline needs the same
      // change here.
      brush.path('M40 -41C64 -36 82 -32 82 -14H46Q34 -26 40 -41Z', mixed(accent, light, 0.45))
      for (const [x, y] of [
        [2, -66],
        [11, -56],
        [22, -48],
      ] as const)
        brush.path(`M${x} ${y}l-13 9`, light, { line: 4 })
      brush.path('M-62 -26Q-20 -22 14 -42', light, { line: 6 })
      // The sole covers the lower edges of shoe and toe cap, which end at -14, with 2 to spare.
      // The line below it is 4 wide about -2 and so ends on 0.
      brush.box(-78, -16, 164, 14, lit(light, palette), { round: 7 })
      brush.path('M-70 -2H78', near, { line: 4 })
    },
    height: 36,
    isWide: true,
    isSmall: true,
  },
  skateboard: {
    names: 'skate ?boards?|skaters?',
    words: 'skate ?park\\p{L}*',
    draw: (brush, palette) => {
      const { accent, near } = palette
      // Wheels of radius 13 centred at -13 touch 0. They come before the deck, whose line then
      // overlaps the tops of the mounts.
      for (const x of [-44, 44]) {
        brush.box(x - 8, -30, 16, 12, mixed(near, '#ffffff', 0.3))
        brush.circle(x, -13, 13, lit('#f8efe0', palette))
        brush.circle(x, -13, 4.5, near)
      }
      brush.path('M-86 -48Q-76 -30 -56 -30H56Q76 -30 86 -48', accent, { line: 9 })
      // The upper layer runs 5 above the deck's line, close enough for the two strokes to overlap
      // by 1.
      brush.path('M-84 -52Q-74 -35 -56 -35H56Q74 -35 84 -52', mixed(near, ink, 0.4), { line: 3 })
    },
    height: 40,
    isWide: true,
  },
  dumbbell: {
    names: 'dumb ?bells?|weights|barbells?',
    inGerman: 'hanteln?',
    words: 'gym|fitness|workouts?|cross ?fit|fitness\\p{L}+|krafttraining',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.turned(0, -50, -22, () => {
        brush.box(-72, -6, 144, 12, lit(mixed(near, light, 0.45), palette), { round: 5 })
        // Both plates are given for the right end and drawn over the bar, which still shows past
        // them from 60 to 72.
        brush.mirrored(() => {
          brush.box(28, -36, 17, 72, lit(accent, palette), { round: 6 })
          brush.box(47, -26, 13, 52, lit(mixed(accent, near, 0.4), palette), { round: 5 })
        })
      })
    },
    height: 52,
    isWide: true,
    isHung: true,
  },
  medal: {
    names: 'medals?',
    inGerman: 'medaillen?',
    words: 'urkunden?|certificates?|awards?|auszeichnung(?:en)?|siegerehrung',
    draw: (brush, palette) => {
      const { accent, light } = palette
      // The ribbon's lower end crosses the middle, so its mirrored copy crosses it. Both ends lie
      // within the disc's radius of 32, and the disc drawn next hides them.
      brush.mirrored(() => brush.path('M-6 -52L-34 -100H-14L10 -60Z', accent))
      brush.circle(0, -32, 32, lit('#eab03a', palette))
      brush.circle(0, -32, 25, '#fbd774', { line: 2.5 })
      brush.at(0, -31, 1, () => brush.polygon(starPoints(5, 18, 8), light))
    },
    height: 56,
    isHung: true,
  },
  trophy: {
    names: 'troph(?:y|ies)',
    inGerman: 'pokale?',
    words: 'tournaments?|championships?|turniere?|meisterschaft(?:en)?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const gold = lit('#eab03a', palette)
      // The handles come first so that the bowl covers their upper ends, which start at x 26,
      // inside its rim of 32.
      brush.mirrored(() => brush.path('M26 -86H46Q48 -56 22 -52', '#dca02f', { line: 7 }))
      brush.path('M-32 -98H32C32 -62 20 -44 7 -40V-20H-7V-40C-20 -44 -32 -62 -32 -98Z', gold)
      brush.path('M-22 -20H22V-12H-22Z', gold)
      brush.box(-28, -13, 56, 13, lit(mixed(near, ink, 0.2), palette), { round: 2 })
      brush.at(0, -74, 1, () => brush.polygon(starPoints(5, 13, 6), light))
      brush.box(-12, -9, 24, 5, accent, { round: 1 })
    },
    height: 50,
    isSmall: true,
  },
  dice: {
    names: 'dice',
    inGerman: 'würfel',
    words: 'board games?|games? nights?|spieleabend|brettspiel\\p{L}*|spieletreff',
    draw: (brush, palette) => {
      const { accent, light } = palette
      for (const [x, turn, color, dotColor] of [
        [30, 14, light, ink],
        [-30, -10, accent, light],
      ] as const) {
        // The pivot is the die's centre. With corners rounded by 10, the lowest point at 14
        // degrees is about 30.6 below it, so the die stays just above 0.
        brush.turned(x, -32, turn, () => {
          brush.box(-27, -27, 54, 54, lit(color, palette), { round: 10 })
          brush.circle(0, 0, 5, dotColor)
          // Together with the middle dot this gives a five on the right die and a three on the
          // left, where two copies fall on opposite corners.
          brush.around(0, 0, x > 0 ? 4 : 2, () => brush.circle(13, 13, 5, dotColor))
        })
      }
    },
    height: 38,
    isWide: true,
    isSmall: true,
  },
  'playing cards': {
    names: '(?:playing|poker) cards?(?!(?:[- ]siz\\p{L}+))|(?:deck|pack) of cards|poker',
    inGerman: 'spielkarten?|kartenspiele?',
    words: 'skat(?:abend|turnier)?|doppelkopf|bridge club|card games?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const spade =
        'M0 -90C14 -64 52 -56 46 -24C42 -4 16 -4 6 -18L14 6H-14L-6 -18C-16 -4 -42 -4 -46 -24C-52 -56 -14 -64 0 -90Z'
      // The cards turn about 0 0, which is 24 below their lower edge, so they open like a fan.
      // Later cards cover the right side of earlier ones; the small suit mark sits at the left,
      // where it stays in view.
      for (const [turn, color, suit] of [
        [-26, ink, spade],
        [-2, accent, heartOutline],
        [22, ink, spade],
      ] as const) {
        brush.turned(0, 0, turn, () => {
          // One unit larger on each side than the card drawn next, which leaves a thin border.
          brush.box(-25, -96, 50, 72, mixed(near, light, 0.4), { round: 6 })
          brush.box(-24, -95, 48, 70, light, { round: 5 })
          // One outline serves for the large suit and the corner mark. The shapes are drawn big
          // and scaled, so a new suit needs about the same size as the spade.
          brush.at(0, -46, 0.3, () => brush.path(suit, color))
          brush.at(-15, -78, 0.12, () => brush.path(suit, color))
        })
      }
    },
    height: 54,
    isHung: true,
  },
  chess: {
    names: 'chess(?: (?:pieces?|boards?))?',
    inGerman: 'schach(?:figur(?:en)?|brett)?',
    words: 'schach(?!t)\\p{L}+',
    draw: (brush, palette) => {
      const { accent, near, light } = palette
      const piece = lit(mixed(accent, near, 0.25), palette)
      brush.path(
        'M-22 -18C-20 -44 -2 -46 -2 -58Q-18 -48 -30 -46Q-40 -48 -36 -58L-14 -86L-12 -98L0 -90C34 -82 34 -44 24 -18Z',
        piece,
      )
      brush.path('M4 -84C22 -72 22 -46 17 -24', light, { line: 3, opacity: 0.6 })
      brush.circle(-9, -74, 3, light)
      // The base overlaps the figure's lower edge at -18 by 2, and the foot continues from -11
      // down to 0.
      brush.box(-28, -20, 56, 9, piece, { round: 4 })
      brush.box(-34, -11, 68, 11, piece, { round: 4 })
    },
    height: 48,
    isSmall: true,
  },
} satisfies Subjects
