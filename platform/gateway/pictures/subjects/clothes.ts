/*
 * Describes things to wear or carry as word patterns plus a draw function that layers shapes from
 * back to front. Hidden ends, such as straps, a thumb or the top of an umbrella stick, are painted
 * before the part that covers them. Pairs come either from mirroring one half about x = 0 or from
 * drawing the same shape twice at different places. The shapes take their shades from the palette,
 * so a motif changes colour with it.
 */
import { mixed } from '../colors'
import { ink, lit, rounded } from './parts'
import type { Subjects } from './Subject'

export const clothes = {
  dresses: {
    // Of what people wear, "dress code" says something else.
    names: '(?:wedding |prom |evening |summer |red |a |the )dress(?:es)?(?! (?:codes?|up|rehearsals?))|dresses',
    inGerman: '(?:braut|abend|sommer)?kleid',
    words: 'bridal|brautmode|boutique',
    draw: (brush, palette) => {
      const { accent, near, light } = palette
      // The straps run down to -78, just below the neckline's corners at -80, so the dress painted
      // next covers their ends.
      brush.path('M-14 -98L-16 -78Q0 -70 16 -78L14 -98', mixed(accent, near, 0.25), { line: 4 })
      brush.path(
        'M-18 -80Q0 -70 18 -80Q20 -62 12 -52C20 -34 36 -18 42 -4Q0 6 -42 -4C-36 -18 -20 -34 -12 -52Q-20 -62 -18 -80Z',
        lit(accent, palette),
      )
      brush.path('M-6 -46Q-12 -22 -18 -4M6 -46Q12 -22 18 -4', mixed(accent, near, 0.3), { line: 2 })
      // The belt lies over the narrowest point of the outline, at -52, and is 2 units wider than
      // the waist on either side.
      brush.box(-14, -57, 28, 7, light, { round: 3 })
    },
    height: 60,
    isHung: true,
  },
  // "Hat" is German for "has", and a hut is no "Hut".
  hats: {
    names: '(?:top|straw|sun|cowboy|red|big|a|the) hats?|hats',
    inGerman: '(?:mit|ein(?:em|en)?|der|den) hut|(?:stroh|sonnen|cowboy)hut|(?:stroh|sonnen)?hüte',
    draw: (brush, palette) => {
      const { accent, near } = palette
      const straw = mixed('#e5c184', near, 0.1)
      brush.oval(0, -14, 78, 15, lit(straw, palette))
      brush.path(
        'M-42 -18C-42 -72 -30 -78 -12 -70Q0 -66 12 -70C30 -78 42 -72 42 -18Q0 -4 -42 -18Z',
        lit(straw, palette),
      )
      // The lower edge of the band repeats the crown's bottom curve, from 42 to -42 through the
      // control point (0, -4). Change both together or the band will no longer fit the hat.
      brush.path('M-42 -30Q0 -16 42 -30V-18Q0 -4 -42 -18Z', accent)
    },
    height: 44,
    isWide: true,
    isSmall: true,
  },
  sunglasses: {
    names: '(?:sun|reading |eye)glasses|(?:a pair of|my|lost|your) glasses',
    inGerman: '(?:sonnen|lese)?brillen?',
    words: 'opticians?|optiker\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.mirrored(() => {
        brush.box(9, -70, 56, 42, mixed(near, ink, 0.3), { round: 17 })
        brush.path('M20 -40L38 -66M32 -36L50 -62', light, { line: 4, opacity: 0.45 })
        // The same box is used twice, first filled as the lens and now stroked as the frame, so
        // that the frame covers the lens edge. The bridge crosses the middle and is therefore
        // drawn once, after the mirrored half.
        brush.box(9, -70, 56, 42, accent, { round: 17, line: 7 })
        brush.path('M64 -58L82 -66', accent, { line: 7 })
      })
      brush.path('M-10 -54Q0 -62 10 -54', accent, { line: 7 })
    },
    height: 56,
    isWide: true,
    isHung: true,
  },
  boots: {
    names: 'boots|wellies|wellingtons?',
    inGerman: '(?:gummi|wander)?stiefel',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // The first boot is the one behind, in a darker mix; the second stands 36 units to the left
      // and overlaps it.
      for (const [x, color] of [
        [4, mixed(accent, near, 0.3)],
        [-32, accent],
      ] as const)
        brush.at(x, 0, 1, () => {
          brush.path('M-18 -92H16V-42Q20 -32 38 -28Q52 -24 50 -8H-18Z', lit(color, palette))
          brush.box(-20, -96, 38, 12, mixed(color, light, 0.4), { round: 3 })
          brush.box(-20, -10, 72, 10, mixed(near, ink, 0.4), { round: 3 })
        })
    },
    height: 44,
    isSmall: true,
  },
  umbrella: {
    names: 'umbrellas?|parasols?',
    inGerman: '(?:regen|sonnen)schirme?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M0 -92V-12Q0 -2 10 -2T20 -14', near, { line: 5 })
      const canopy =
        'M-58 -44C-54 -108 54 -108 58 -44Q48 -54 38 -44Q28 -54 19 -44Q9 -54 0 -44Q-9 -54 -19 -44Q-28 -54 -38 -44Q-48 -54 -58 -44Z'
      brush.path(canopy, lit(accent, palette))
      // The middle panel reuses the canopy's scallops between -19 and 19, so its lower edge
      // matches the canopy's exactly. Both paths have to change together. Its top at -92 is also
      // the canopy's highest point, where the tip begins.
      brush.path(
        'M-19 -44C-18 -76 -8 -90 0 -92C8 -90 18 -76 19 -44Q9 -54 0 -44Q-9 -54 -19 -44Z',
        mixed(accent, light, 0.45),
      )
      brush.path('M0 -92V-99', near, { line: 4 })
    },
    height: 56,
    isHung: true,
  },
  gloves: {
    names: 'gloves?|mittens?',
    inGerman: '(?:faust)?handschuhe?',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.mirrored(() => {
        // One glove is drawn left of the middle with its top leaning outwards, and the mirror
        // supplies the other. The thumb comes first so that the palm hides its root.
        brush.turned(-32, 0, -10, () => {
          brush.path('M10 -34Q28 -40 29 -56', accent, { line: 14 })
          rounded(brush, 'M-16 -22V-62C-16 -92 16 -92 16 -62V-22Z', lit(accent, palette), 4)
          brush.box(-20, -24, 40, 18, light, { round: 6 })
          // The snowflake is drawn large and scaled down: an arm of 66 units becomes about 11, and
          // its stroke of 14 about 2.4. Six copies of one branched arm complete it.
          brush.at(0, -64, 0.17, () =>
            brush.around(0, 0, 6, () => brush.path('M0 0V-66M0 -40L-16 -56M0 -40L16 -56', light, { line: 14 })),
          )
        })
      })
    },
    height: 50,
    isWide: true,
    isHung: true,
  },
} satisfies Subjects
