/*
 * Pairs words for tools, craft items and household things, in English and German, with small
 * vector pictures of them. An entry holds regular expression sources for matching text and a draw
 * callback that gets a brush and a palette, so nothing is painted until a caller picks an entry
 * and calls draw. Shapes land in call order, later ones over earlier ones, with y near -100 at the
 * top and 0 at the foot. Colours come from the palette or are fixed for materials such as bristles
 * and pencil wood, and the entries keep no state between calls.
 */
import { mixed } from '../colors'
import { ink, lit, wood } from './parts'
import type { Subjects } from './Subject'

/**
 * The patterns are source strings, not RegExp objects: \\p{L} needs its doubled backslash here and
 * a Unicode flag when compiled. Several have alternatives at the top level, such as hammer|hämmer,
 * so group them before adding anything around them, or a word boundary would bind to one
 * alternative only. The lookarounds keep out other meanings: "comb binding", "in pencil" and
 * "pencil sketch" don't count. The satisfies at the end checks the entries and still keeps their
 * exact keys in the type.
 */
export const tools = {
  hammer: {
    names: 'hammers?',
    inGerman: 'hammer|hämmer',
    words: 'handym[ae]n|repairs?|carpent(?:er|ry)|joiners?|handwerk\\p{L}*|schreiner\\p{L}*|zimmerei|reparatur\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Coordinates inside the callback are relative to the turning point, so the handle's -34 to
      // 50 tilts about the middle of the picture and not about its foot.
      brush.turned(0, -50, 32, () => {
        brush.box(-5, -34, 10, 84, lit(wood, palette), { round: 4 })
        // The grip is 13 wide on a handle of 10, so it stands out 1.5 on either side, and it ends
        // at 52, just past the wood, to hide the wood's end.
        brush.box(-6.5, 12, 13, 40, accent, { round: 5 })
        brush.path(
          'M-14 -48H20Q26 -48 26 -42V-28Q26 -24 20 -24H-10Q-26 -26 -36 -12Q-36 -42 -14 -48Z',
          lit(mixed(near, light, 0.35), palette),
        )
      })
    },
    height: 58,
    isHung: true,
  },
  wrench: {
    names: 'wrench(?:es)?|spanners?',
    inGerman: 'schraubenschlüssel',
    words: 'plumb(?:er|ing)|mechanics?|bike repairs?|klempner\\p{L}*|werkstatt|installateur\\p{L}*',
    draw: (brush, palette) => {
      const metal = lit(mixed(palette.near, palette.light, 0.45), palette)
      brush.turned(0, -49, 40, () => {
        brush.path('M-7 -26V34H7V-26Q22 -30 20 -50L10 -58V-42H-10V-58L-20 -50Q-22 -30 -7 -26Z', metal)
        // A stroke of 10 on radius 12 leaves a hole of radius 7. The ring's outer edge starts at
        // 42 - 17 = 25, so it overlaps the shaft, which ends at 34, and the shared metal colour
        // joins the two.
        brush.circle(0, 42, 12, metal, { line: 10 })
      })
    },
    height: 58,
    isHung: true,
  },
  screwdriver: {
    names: 'screw ?drivers?',
    inGerman: 'schraubenzieher|schraubendreher',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.turned(0, -50, -40, () => {
        brush.box(-3, -2, 6, 48, lit(mixed(near, light, 0.45), palette))
        brush.path('M-5 40H5L4 56H-4Z', mixed(near, light, 0.35))
        // The handle ends at 0 and the shaft starts at -2, so painting the handle later hides the
        // joint.
        brush.box(-11, -54, 22, 54, lit(accent, palette), { round: 8 })
        brush.path('M-4 -46V-10M4 -46V-10', light, { line: 2, opacity: 0.6 })
      })
    },
    height: 58,
    isHung: true,
  },
  // Most who "saw" something had none.
  handsaw: {
    names: '(?:hand ?|chain ?)saws?|saws',
    inGerman: 'sägen?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.turned(0, -50, -24, () => {
        // One tooth goes 4 across and 8 down, then 4 across and 8 back up. Eleven of them cover
        // 88, from x -60 to 28, and end at the starting height, which is where the blade's next
        // point, L28 -18, expects them. Change the count or width and that corner has to move too.
        const teeth = 'l4 8l4 -8'.repeat(11)
        brush.path(`M-60 14${teeth}L28 -18L-60 4Z`, lit(mixed(near, light, 0.55), palette))
        brush.path('M26 -20H48Q64 -18 60 0T44 20H26Z', lit(accent, palette))
        brush.box(36, -8, 12, 16, mixed(accent, near, 0.6), { round: 5 })
      })
    },
    height: 54,
    isWide: true,
    isHung: true,
  },
  paintbrush: {
    names: 'paint ?brush(?:es)?',
    inGerman: 'pinsel',
    words:
      'paint(?:ing|er)? (?:class(?:es)?|course|workshop|and decorat\\p{L}+)|painters? and decorators?|malkurs\\p{L}*|malerbetrieb|malermeister\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-50 -12C-30 -30 -8 6 24 -14S56 -20 58 -8Q30 10 -6 0T-50 -12Z', accent)
      // The swipe of paint is already down, so the brush lies over it. With the turn of 34 the
      // bristle tip at (0, 44) comes out near (-19, -16), at the upper edge of the swipe, and the
      // tip has the same accent colour.
      brush.turned(6, -52, 34, () => {
        brush.path('M-5 -56Q0 -62 5 -56L7 -2H-7Z', lit(wood, palette))
        brush.box(-10, -4, 20, 15, lit(mixed(near, light, 0.5), palette), { round: 2 })
        brush.path('M-10 11H10Q14 28 0 44Q-14 28 -10 11Z', lit('#6b452c', palette))
        brush.path('M-9 26Q0 20 9 26Q8 36 0 44Q-8 36 -9 26Z', accent)
      })
    },
    height: 56,
    isHung: true,
  },
  scissors: {
    names: 'scissors',
    inGerman: 'scheren?',
    words: 'hair ?(?:cuts?|dressers?|salons?|stylists?)|barbers?(?: ?shop)?|fris(?:eur|ör)\\p{L}*|haarschnitte?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // One blade with its ring is drawn twice, with the sign flipped. Multiplying the ring's
      // offset by -side pushes it away from the other ring: after the turn their centres sit about
      // 17 left and right of the pivot, so radii of 11 don't collide.
      for (const side of [1, -1])
        brush.turned(0, -46, side * 20, () => {
          brush.path('M-5 14L-3 -52Q4 -48 6 -34L6 14Z', lit(mixed(near, light, 0.5), palette))
          brush.oval(side * -7, 30, 11, 16, accent, { line: 7 })
        })
      // Painted after both blades, since it has to cover the point where they cross.
      brush.circle(0, -46, 4, near)
    },
    height: 58,
    isHung: true,
  },
  comb: {
    names: 'combs?(?![- ](?:bind\\p{L}*|bound))',
    inGerman: 'kämme|haarkamm',
    draw: (brush, palette) => {
      const color = lit(palette.accent, palette)
      brush.turned(0, -50, -16, () => {
        brush.box(-62, -24, 124, 18, color, { round: 7 })
        // Seventeen teeth at steps of 7.2 run from -60 to 55.2, plus a width of 4, and so stay
        // within the spine's -62 to 62. The remainder is 0 only for teeth 0 and 16, which makes
        // the two outer ones 36 long and the rest 32. They start at -10, under the spine's lower
        // edge at -6, so no gap shows.
        for (let tooth = 0; tooth < 17; tooth++)
          brush.box(tooth * 7.2 - 60, -10, 4, tooth % 16 ? 32 : 36, color, { round: 2 })
      })
    },
    height: 54,
    isWide: true,
    isHung: true,
  },
  pencil: {
    names: '(?<!in )pencils?(?! (?:drawings?|sketch\\p{L}*|style|lines?))',
    inGerman: '(?:blei|bunt)stifte?',
    words:
      'back to school|drawing class(?:es)?|einschulung|schulanfang|zeichenkurs|schreibwerkstatt|homework|hausaufgaben\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.turned(0, -50, 36, () => {
        brush.box(-10, -58, 20, 16, '#f09aa0', { round: 4 })
        // The band starts at -48 while the rubber reaches down to -42, so it has to come after the
        // rubber to look clasped around it.
        brush.box(-10, -48, 20, 9, mixed(near, light, 0.55))
        brush.box(-10, -39, 20, 68, accent)
        brush.box(-4, -39, 8, 68, mixed(accent, light, 0.35))
        brush.path('M-10 29H10L0 56Z', '#f0cf9e')
        brush.path('M-4 46H4L0 56Z', ink)
      })
    },
    height: 58,
    isHung: true,
  },
  'sewing machine': {
    names: 'sewing machines?',
    inGerman: 'nähmaschinen?',
    words: 'sewing|tailors?|nähen|nähkurs\\p{L}*|näh(?:café|treff)|schneider(?:ei|in)|änderungsschneiderei',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.box(-70, -14, 140, 14, lit(wood, palette), { round: 3 })
      brush.path('M-62 -78H50Q64 -78 64 -64V-14H30V-50H-30V-40H-56V-72Q-58 -78 -62 -78Z', lit(accent, palette))
      brush.path('M-43 -40V-14M-48 -24H-38', near, { line: 3 })
      brush.circle(66, -56, 12, lit(near, palette))
      brush.box(-20, -92, 13, 14, mixed(accent, light, 0.6), { round: 2 })
      // The second stroke is the thread from the spool. It ends at x -43, the same x as the needle
      // above, so the two move together.
      brush.path('M-14 -92V-97M-20 -86L-43 -76', near, { line: 1.6 })
      brush.around(12, -64, 5, () => brush.oval(0, -5, 2.6, 4, light))
    },
    height: 42,
    isWide: true,
    isSmall: true,
  },
  yarn: {
    names: '(?:balls? of )?yarn|balls? of wool|knitting',
    inGerman: 'wollknäuel|strickzeug',
    words: 'knit(?:ters?)?|crochet\\p{L}*|wool|stricken|strick(?:treff|café|kurs)|häkel\\p{L}*|wolle',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // Needles and the loose tail come before the ball, which hides their inner ends, and outside
      // the group, so the trimming below leaves them whole.
      brush.path('M-44 -98L30 -30M44 -98L-30 -30', lit(mixed(wood, light, 0.3), palette), { line: 5 })
      for (const x of [-45, 45]) brush.circle(x, -98, 5, near)
      brush.path('M20 -6Q60 6 74 -6', accent, { line: 3.5 })
      brush.group(() => {
        brush.circle(0, -38, 38, lit(accent, palette))
        // Three turns of three arcs give nine strands. The arcs run from -40 to 40, slightly wider
        // than the ball's radius of 38, so that they reach its edge at any turn.
        for (const turn of [0, 62, 124])
          brush.turned(0, -38, turn, () => {
            for (const bend of [4, 14, 24])
              brush.path(`M-40 ${-bend}Q0 ${-bend * 1.8} 40 ${-bend}`, mixed(accent, light, 0.4), { line: 2.4 })
          })
        // Trims the group to the ball, cutting off the strand ends that stick out. The circle must
        // match the one painted first in the group; its colour serves only as a mask.
        brush.keep(() => brush.circle(0, -38, 38, ink))
      })
    },
    height: 42,
    isSmall: true,
  },
  'watering can': {
    names: 'watering cans?',
    inGerman: 'gießkannen?',
    words: 'gardening|gardeners?|allotments?|gärtner\\p{L}*|gartenarbeit|kleingarten\\p{L}*|schrebergarten',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M20 -58Q66 -62 58 -30T28 -10', mixed(accent, near, 0.25), { line: 7 })
      brush.path('M-24 -24L-66 -74', accent, { line: 10 })
      // The spout climbs 50 while going 42 to the left, so a turn of -40 sets this piece square
      // across its end.
      brush.turned(-68, -77, -40, () => brush.box(-15, -6, 30, 9, mixed(accent, light, 0.4), { round: 3 }))
      for (const x of [-88, -79, -70]) brush.path(`M${x} ${x / 3 - 44}v9`, '#5a9bd8', { line: 3 })
      brush.path('M-30 -62H30L36 0H-36Z', lit(accent, palette))
      brush.oval(0, -62, 30, 7, mixed(accent, near, 0.45))
      brush.path('M-33 -18H34', light, { line: 4, opacity: 0.6 })
    },
    height: 40,
    isWide: true,
    isSmall: true,
  },
  broom: {
    names: 'brooms?',
    inGerman: 'besen(?!r)',
    words:
      'clean(?:ers?|ing)(?: (?:service|lady))?|spring clean|litter pick\\p{L}*|putz(?:en|tag|aktion|hilfe)|frühjahrsputz|kehrwoche|reinigungskr\\p{L}+',
    draw: (brush, palette) => {
      const { accent, near } = palette
      brush.turned(0, -50, 26, () => {
        brush.box(-3.5, -60, 7, 72, lit(wood, palette), { round: 3 })
        brush.path('M-12 8H12L28 50Q0 58 -28 50Z', lit('#e2b453', palette))
        for (const x of [-2, -1, 0, 1, 2])
          brush.path(`M${x * 4} 18L${x * 10} 50`, mixed('#a8741f', near, 0.2), { line: 1.6 })
        // Last, to cover the place where stick and bristles meet.
        brush.box(-14, 4, 28, 11, accent, { round: 4 })
      })
    },
    height: 58,
    isHung: true,
  },
  gears: {
    names: 'gears|cog ?wheels?|cogs?',
    inGerman: 'zahnr[aä]d(?:er)?',
    draw: (brush, palette) => {
      const { accent, near, light } = palette
      // Without as const the rows would be arrays of number or string mixed, and x, y and size
      // would no longer pass as numbers. The centres lie about 63 apart and the outer radii are 40
      // and 40 * 0.6 = 24, so the teeth just touch. Resizing one gear means moving it as well.
      for (const [x, y, size, color] of [
        [-18, -40, 1, accent],
        [34, -76, 0.6, mixed(near, light, 0.3)],
      ] as const)
        brush.at(x, y, size, () => {
          brush.around(0, 0, 9, () => brush.box(-6.5, -40, 13, 16, color, { round: 3 }))
          // A stroke of 18 on radius 22 fills from 13 to 31 and leaves the hole open. The teeth
          // reach in to 24, so they are rooted in the ring.
          brush.circle(0, 0, 22, color, { line: 18 })
        })
    },
    height: 54,
    isHung: true,
  },
} satisfies Subjects
