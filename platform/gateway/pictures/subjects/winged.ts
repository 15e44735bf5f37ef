/*
 * Pairs birds and winged insects with the words for them and with callbacks that paint them. Where
 * a picture faces the viewer, one half is described and mirrored, or drawn twice with the sign of
 * x flipped; the side views are spelled out in full and look to the left. Far limbs, necks and
 * tails are painted before the body so that it hides their inner ends, and eyes and beaks come
 * later. Plumage that identifies a species is a fixed colour, while the palette serves for shading
 * and for extras such as the penguin's scarf.
 */
import { mixed } from '../colors'
import { eye, green, ink, leaf, lit, wood } from './parts'
import type { Subjects } from './Subject'

/**
 * Other senses are kept out by lookarounds: a "spelling bee", "chicken soup", a "hen night",
 * Bienenstich, and "taube Menschen", where the word is an adjective. "Hahn" counts only after der,
 * ein or mit. Flamingo has no German pattern, so code that reads inGerman must cope with its
 * absence.
 */
export const winged = {
  butterfly: {
    names: 'butterfl(?:y|ies)',
    inGerman: 'schmetterlinge?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // Multiplying x by side gives the left half and then the right. The wings meet at x 0, and
      // the body after the loop covers that seam.
      for (const side of [-1, 1]) {
        brush.path(
          `M0 -50C${side * 16} -104 ${side * 74} -112 ${side * 66} -72Q${side * 58} -46 0 -46Z`,
          lit(accent, palette),
        )
        brush.path(
          `M0 -46C${side * 44} -50 ${side * 60} -22 ${side * 38} -6Q${side * 16} 2 0 -40Z`,
          lit(mixed(accent, sun, 0.5), palette),
        )
        brush.oval(side * 46, -78, 9, 8, light, { opacity: 0.85 })
        brush.circle(side * 34, -24, 6, light, { opacity: 0.85 })
        brush.path(`M0 -68Q${side * 6} -88 ${side * 16} -92`, near, { line: 1.6 })
      }
      brush.oval(0, -46, 4, 25, near)
    },
    height: 34,
    floats: 'air',
  },
  bird: {
    names: 'birds?',
    inGerman: 'vogel|vögel',
    words: 'seagulls?|möwen?|schwalben?',
    inPrompts: 'swallows?',
    draw: (brush, { near }) => {
      // One bird shape around its own origin, placed four times. Size scales the span of 36, so
      // the third bird is about 43 wide and the last about 25.
      for (const [x, y, size] of [
        [-40, -60, 1],
        [0, -90, 0.8],
        [34, -50, 1.2],
        [62, -82, 0.7],
      ] as const)
        brush.at(x, y, size, () => brush.path('M-18 -6Q-8 -14 0 0Q8 -14 18 -6Q8 -8 0 5Q-8 -8 -18 -6Z', near))
    },
    height: 20,
    floats: 'air',
  },
  bee: {
    names: '(?<!(?:spelling|sewing|working) )(?:bumble ?|honey ?)?bees?',
    inGerman: '(?:honig)?bienen?|hummeln?',
    words: 'bee ?keep\\p{L}+|imker\\p{L}*|bienen(?!stich)\\p{L}+',
    draw: (brush, palette) => {
      const { light, near } = palette
      for (const turn of [34, 4])
        brush.turned(4, -58, turn, () =>
          brush.oval(0, -22, 14, 24, { down: [light, mixed(light, near, 0.2)] }, { opacity: 0.85 }),
        )
      // The base starts at 40 while the body reaches 47, so the body painted next hides it.
      brush.path('M40 -42L60 -36L42 -28Z', ink)
      // The stripes run from -70 to 0, taller than the body's -64 to -8, so that they reach its
      // edge without having to follow the curve.
      brush.group(() => {
        brush.oval(0, -36, 47, 28, lit('#f6bd2f', palette))
        for (const x of [-14, 9, 31]) brush.box(x, -70, 11, 70, ink)
        // Trims the stripes to the body and must repeat the body's oval exactly. Wings, sting and
        // feelers are painted outside the group, or they would be cut off as well.
        brush.keep(() => brush.oval(0, -36, 47, 28, ink))
      })
      brush.path('M-34 -56Q-38 -74 -50 -74M-28 -60Q-28 -78 -38 -84', ink, { line: 2.6 })
      eye(brush, -32, -40, 4.6)
      brush.path('M-40 -29Q-34 -23 -28 -28', ink, { line: 1.8 })
    },
    height: 34,
    floats: 'air',
  },
  ladybird: {
    names: 'lady ?(?:birds?|bugs?)',
    inGerman: 'marienkäfer',
    draw: (brush, palette) => {
      brush.circle(0, -80, 19, ink)
      brush.mirrored(() => {
        brush.path('M6 -94Q8 -104 18 -104', ink, { line: 2.6 })
        brush.circle(9, -86, 5, '#ffffff')
        // Legs start at x 34, inside the round body painted afterwards, whose edge is at about
        // 34.6 for the upper and lower pair and at 40 for the middle one. So they seem to come out
        // from under it.
        for (const y of [-60, -40, -20]) brush.path(`M34 ${y}L52 ${y - 4}`, ink, { line: 4 })
      })
      brush.circle(0, -40, 40, lit('#da2f2a', palette))
      brush.path('M0 -80V0', ink, { line: 2.4 })
      // A second mirrored step, because the spots have to lie on the body while the legs above
      // have to lie under it.
      brush.mirrored(() => {
        for (const [x, y, size] of [
          [13, -60, 6],
          [23, -38, 7.5],
          [11, -20, 6],
        ] as const)
          brush.circle(x, y, size, ink)
      })
    },
    height: 40,
    isHung: true,
  },
  owl: {
    names: 'owls?',
    inGerman: 'eulen?|uhus?',
    draw: (brush, palette) => {
      const [feathers, pale] = ['#8a5f42', '#f3dcb8']
      // The branch is behind the bird; the feet come later in the mirrored step, so they grip it
      // from the front.
      brush.path('M-52 -4H52', mixed(wood, palette.near, 0.4), { line: 8 })
      brush.path(
        'M-34 -100Q-16 -92 0 -92T34 -100Q42 -70 38 -42Q32 -4 0 -4T-38 -42Q-42 -70 -34 -100Z',
        lit(feathers, palette),
      )
      brush.oval(0, -30, 21, 25, pale)
      for (const [x, y] of [
        [-8, -42],
        [8, -42],
        [0, -32],
        [-8, -22],
        [8, -22],
      ] as const)
        brush.path(`M${x - 5} ${y}q5 7 10 0`, feathers, { line: 2 })
      brush.mirrored(() => {
        brush.path('M30 -58Q44 -34 26 -12Q22 -36 30 -58Z', mixed(feathers, ink, 0.35))
        brush.circle(15, -72, 15, pale)
        eye(brush, 14, -72, 8)
        brush.oval(9, -4, 6, 4, '#eba032')
      })
      // The pale eye discs reach from 30 in to 0 and touch in the middle. The beak goes on last to
      // cover that spot.
      brush.path('M-5 -66H5L0 -55Z', '#eba032')
    },
    height: 46,
  },
  penguin: {
    names: 'penguins?',
    inGerman: 'pinguine?',
    draw: (brush, palette) => {
      const coat = lit('#2b3350', palette)
      // Flippers and feet go first so that the coat overlaps where they join.
      brush.mirrored(() => {
        brush.path('M28 -60Q50 -44 44 -22Q32 -28 26 -40Z', coat)
        brush.oval(14, -3, 13, 5, '#f0a030')
      })
      // The S command reflects the control point before it: (30, -2) about (0, -2) becomes (-30,
      // -2). That keeps the left flank a mirror image of the right, so a change to one side needs
      // its match on the other.
      brush.path('M0 -100C26 -100 28 -78 31 -62C40 -20 30 -2 0 -2S-40 -20 -31 -62C-28 -78 -26 -100 0 -100Z', coat)
      brush.oval(0, -32, 24, 29, '#fdfbf6')
      brush.mirrored(() => {
        // Centred at 9 with a half width of 12, each oval crosses the middle by 3, so the two
        // merge into one face with a notch on top.
        brush.oval(9, -74, 12, 14, '#fdfbf6')
        eye(brush, 9, -76)
      })
      brush.path('M-7 -69H7L0 -60Z', '#f0a030')
      brush.path('M-25 -56Q0 -44 25 -56', palette.accent, { line: 8 })
    },
    height: 46,
  },
  chicken: {
    names: 'chickens?(?! (?:wings?|curry|soup|nuggets?|tikka|breasts?))|hens?(?! (?:do|night|party|weekend))|roosters?',
    inGerman: 'huhn|hühner|hähne|(?:der|ein|mit) hahn|hennen?',
    words: 'poultry|geflügel',
    draw: (brush, palette) => {
      const { near } = palette
      const feathers = '#fbf1e2'
      brush.path('M-4 -16L-8 0M14 -16L18 0M-16 0h14M10 0h14', '#e59a2c', { line: 4 })
      brush.path(
        'M30 -54Q38 -92 66 -88Q56 -78 68 -70Q58 -64 62 -52Q50 -30 26 -26Z',
        lit(mixed(feathers, near, 0.25), palette),
      )
      brush.path(
        'M-38 -74C-42 -100 -8 -104 -8 -76C-4 -58 20 -56 44 -62C50 -30 30 -12 4 -12C-28 -12 -40 -34 -38 -74Z',
        lit(feathers, palette),
      )
      brush.path('M-34 -92q-2 -12 8 -8q4 -10 10 0q10 -2 6 12Z', '#d8332f')
      brush.oval(-34, -66, 5, 8, '#d8332f')
      brush.path('M-38 -82L-54 -75L-37 -70Z', '#eea52f')
      eye(brush, -25, -82)
      brush.path('M0 -48Q14 -24 36 -42Q26 -54 0 -48Z', mixed(feathers, near, 0.3))
    },
    height: 40,
  },
  chick: {
    names: 'chicks?',
    inGerman: 'küken',
    draw: (brush, palette) => {
      brush.path('M-10 -14V0M10 -14V0M-16 0h10M6 0h10', '#e5852c', { line: 4 })
      // The wing turns about (30, -48), some 30 from the centre of a body with radius 42. That end
      // disappears under the body, which therefore has to be painted afterwards.
      brush.mirrored(() => brush.turned(30, -48, 120, () => brush.path(leaf(30, 26), '#f0b82d')))
      brush.path('M-4 -92Q-2 -102 6 -102M2 -92Q6 -100 14 -98', '#e9ac25', { line: 3 })
      brush.circle(0, -50, 42, lit('#fbd445', palette))
      brush.mirrored(() => {
        eye(brush, 15, -60, 4.6)
        brush.oval(24, -48, 6, 4, '#f29b52', { opacity: 0.6, blur: 1 })
      })
      brush.path('M-8 -52H8L0 -42Z', '#ee8a2c')
    },
    height: 32,
  },
  duck: {
    names: '(?:rubber )?ducks?|ducklings?',
    inGerman: '(?:bade)?enten?',
    draw: (brush, palette) => {
      brush.path(
        'M-58 -40C-40 -34 -22 -30 -10 -40C10 -50 40 -36 64 -56C72 -24 50 0 10 0H-20C-50 0 -60 -20 -58 -40Z',
        lit('#f8ca36', palette),
      )
      // The head follows the body to cover the join at the neck, and comes before the beak, which
      // overlaps its edge.
      brush.circle(-30, -70, 28, lit('#fbd445', palette))
      brush.path('M-54 -74Q-78 -74 -80 -64Q-66 -54 -50 -60Z', '#ee8030')
      brush.path('M0 -32Q18 -8 46 -28Q24 -42 0 -32Z', '#e5a91f')
      eye(brush, -38, -76, 4.5)
    },
    height: 30,
    floats: 'water',
  },
  swan: {
    names: 'swans?',
    inGerman: 'schwan|schwäne',
    draw: (brush, palette) => {
      // The neck is a single stroke 13 wide. Its lower end starts inside the body painted next,
      // and its upper end at (-24, -88) serves as the head.
      brush.path('M-40 -14C-20 -30 -30 -44 -44 -56S-44 -94 -24 -88', '#fdfbf6', { line: 13 })
      brush.path(
        'M-46 -20C-30 -50 10 -52 36 -44Q54 -46 72 -62C74 -20 50 0 8 0C-24 0 -50 0 -46 -20Z',
        lit('#fdfbf6', palette),
      )
      brush.path('M-8 -34Q26 -44 54 -34Q34 -10 4 -14Q-8 -20 -8 -34Z', mixed('#fdfbf6', palette.near, 0.15))
      brush.path('M-20 -94L-2 -80L-20 -80Z', '#ee8030')
      // Sits exactly on the end point of the neck stroke, so the two have to move together.
      brush.circle(-24, -88, 2.4, ink)
    },
    height: 36,
    floats: 'water',
  },
  flamingo: {
    names: 'flamingos?',
    draw: (brush, palette) => {
      const pink = '#f37f96'
      // One leg goes straight down to the ground, the other folds back at the knee and stops at
      // -18, which gives the stance on one leg.
      brush.path('M6 -40V0M12 -40L24 -24L8 -18', '#d85f7a', { line: 3 })
      brush.path('M-18 -50C-40 -60 -6 -72 -16 -88T-36 -86', pink, { line: 7 })
      brush.path('M-24 -52C-14 -70 24 -70 48 -44C30 -34 -22 -28 -24 -52Z', lit(pink, palette))
      brush.path('M-2 -54Q24 -60 44 -42Q16 -40 -2 -54Z', '#dd5f7e')
      brush.path('M-34 -91Q-48 -90 -46 -72Q-38 -76 -33 -83Z', '#fff4ee')
      brush.path('M-46 -78L-46 -72L-40 -75Z', ink)
      brush.circle(-30, -89, 1.8, ink)
    },
    height: 58,
  },
  stork: {
    names: 'storks?',
    inGerman: 'st[oö]rche?',
    words: 'baby showers?',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.path('M8 -34V0M18 -34V0', '#dd5a32', { line: 3 })
      // As with the legs, the lower end is covered by the body that follows; the head is a circle
      // of its own, set close to the upper end.
      brush.path('M-14 -52Q-24 -66 -14 -84', '#fdfbf6', { line: 10 })
      brush.path('M-22 -50C-12 -64 24 -62 54 -38C30 -26 -18 -26 -22 -50Z', lit('#fdfbf6', palette))
      brush.path('M8 -50Q36 -50 60 -34Q30 -26 8 -50Z', ink)
      brush.circle(-14, -88, 9, '#fdfbf6')
      brush.path('M-20 -92L-58 -84L-20 -83Z', '#dd5a32')
      brush.circle(-16, -90, 1.9, ink)
      // Both straps hang from (-50, -84), a point on the lower edge of the beak, and end at -66,
      // where the bundle painted next covers them. Beak, straps and bundle shift as one.
      brush.path('M-50 -84L-62 -66M-50 -84L-38 -66', accent, { line: 2.4 })
      brush.path('M-64 -68Q-50 -76 -36 -68Q-34 -46 -50 -46T-64 -68Z', lit(mixed(accent, light, 0.3), palette))
    },
    height: 58,
  },
  dove: {
    names: 'doves?',
    inGerman: '(?:friedens)?tauben?(?! (?:menschen|kinder))',
    words: 'communion|kommunion|konfirmation|firmung',
    draw: (brush, palette) => {
      const feathers = '#fffdf8'
      const shade = mixed(feathers, palette.near, 0.18)
      // The far wing and the tail use the darker shade and come before the body; the near wing is
      // painted after it in the full colour, which gives the picture its depth.
      brush.path('M-6 -52C-12 -78 10 -98 42 -100C40 -76 36 -60 18 -44Z', shade)
      brush.path('M34 -38L76 -36L66 -26L72 -14L32 -24Z', shade)
      brush.path(
        'M-62 -50C-54 -66 -38 -64 -32 -54C-20 -48 10 -52 40 -38C26 -12 -24 -8 -44 -38Q-50 -46 -62 -50Z',
        lit(feathers, palette),
      )
      brush.path('M-10 -44C-26 -70 -14 -94 10 -104C20 -80 24 -60 14 -38Z', lit(feathers, palette))
      brush.circle(-46, -54, 2.2, ink)
      brush.path('M-58 -48Q-70 -42 -76 -28', green, { line: 2.4 })
      // Positions follow the curve of the twig from the beak to its tip near (-76, -28), so they
      // need adjusting when the twig changes. The turns differ in sign to spread the leaves to
      // both sides.
      for (const [x, y, turn] of [
        [-64, -44, -120],
        [-70, -38, 120],
        [-75, -30, -150],
      ] as const)
        brush.turned(x, y, turn, () => brush.path(leaf(15, 8), green))
    },
    height: 44,
    floats: 'air',
  },
} satisfies Subjects
