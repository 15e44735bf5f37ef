/*
 * Paints animals as layered flat shapes and keeps each drawing beside its subject's word patterns
 * and usual height. A `draw` takes the brush and the palette and works from back to front, so
 * later shapes hide the joints of earlier ones and the order of calls is part of the picture. Up
 * is negative y and 0 is the ground. The horse comes from a factory that the unicorn and the
 * donkey call again with other colours. The patterns are bare alternations, so code that joins
 * them to more text has to group them first.
 */
import { mixed } from '../colors'
import { eye, ink, leaf, lit, sitting } from './parts'
import type { Draw, Subjects } from './Subject'

/** With a horn it is a unicorn. */
const horse =
  (coat: string, mane: string, horn?: string): Draw =>
  (brush, palette) => {
    const shade = mixed(coat, palette.near, 0.3)
    // The tail, the legs and the horn come before the body, which then covers their roots: the
    // legs start at -40, while the belly hangs to about -32.
    brush.path('M44 -58Q70 -56 62 -16Q46 -30 44 -58Z', mane)
    for (const [x, color] of [
      [-20, shade],
      [30, shade],
      [-32, coat],
      [40, coat],
    ] as const) {
      // A leg tapers from 10 units wide to 7. For x = -32 it runs from -37 to -27 at the top and
      // from -35.5 to -28.5 on the ground, inside a hoof 9 wide.
      brush.path(`M${x - 5} -40H${x + 5}L${x + 3.5} 0H${x - 3.5}Z`, color)
      brush.box(x - 4.5, -5, 9, 5, ink, { round: 1 })
    }
    if (horn) brush.path('M-52 -94L-66 -116L-46 -98Z', horn)
    brush.path(
      'M-46 -100L-44 -92C-30 -86 -26 -68 -10 -64C10 -60 46 -74 48 -50C48 -30 26 -32 4 -32C-18 -32 -40 -28 -40 -48C-40 -58 -42 -64 -50 -68L-66 -60Q-76 -60 -74 -70L-56 -92Z',
      lit(coat, palette),
    )
    brush.path('M-48 -98C-24 -98 -16 -78 -10 -62Q-28 -62 -34 -78Q-38 -88 -48 -92Z', mane)
    eye(brush, -55, -82, 3)
  }

/**
 * `satisfies` checks the entries against `Subject` but keeps their literal keys, which a `:
 * Subjects` annotation would widen to `string`.
 */
export const animals = {
  fish: {
    names: 'fish',
    inGerman: 'fische?',
    words: 'seafood|fisch\\p{L}*',
    inPrompts: 'goldfish',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // The tail's tip at x = 44 lies under the body, which reaches 50, so painting the body
      // second leaves no gap.
      brush.path('M44 -50L84 -80L76 -50L84 -20Z', mixed(accent, near, 0.2))
      brush.path('M-70 -50Q-20 -104 50 -50Q-20 4 -70 -50Z', lit(accent, palette))
      brush.path('M-8 -76Q6 -50 -8 -24M14 -72Q26 -50 14 -28', light, { line: 5, opacity: 0.7 })
      brush.circle(-44, -56, 5.5, light)
      brush.circle(-45, -56, 2.8, '#1c1a20')
    },
    height: 22,
    isWide: true,
    floats: 'water',
  },
  horse: {
    names: 'horses?|pon(?:y|ies)',
    inGerman: 'pferde?|ponys?',
    words: 'horse ?riding|riding (?:school|lessons?)|reit(?:en|stunden?|hof|verein|schule|turnier|stall)',
    draw: horse('#9c6238', '#4a2c1c'),
    height: 46,
    isWide: true,
  },
  unicorn: {
    names: 'unicorns?',
    inGerman: 'einhorn|einhörner',
    // The horn's tip is at -116, so the scale of 0.9 brings it to about -104, while the hooves
    // stay on 0 because that is the origin of the scaling. The horse is built inside `draw`
    // because its mane needs the palette.
    draw: (brush, palette) => brush.at(0, 0, 0.9, () => horse('#fffaf6', palette.accent, '#f0b93a')(brush, palette)),
    height: 50,
    isWide: true,
  },
  giraffe: {
    names: 'giraffes?',
    inGerman: 'giraffen?',
    draw: (brush, palette) => {
      const coat = '#f0bd59'
      // The remainder picks the colour: 6 and 18 leave 2 and get the shaded coat, -8 and 32 leave
      // zero and get the plain one. Moving a leg can therefore change its colour.
      for (const x of [-8, 6, 18, 32])
        brush.box(x - 3, -34, 6, 34, x % 4 ? mixed(coat, palette.near, 0.25) : coat, { round: 2 })
      brush.path('M-18 -98l-1 -6M-10 -98l1 -6', '#8f5628', { line: 3 })
      brush.path('M34 -44Q44 -38 42 -22', '#8f5628', { line: 2.6 })
      brush.path(
        'M-8 -100Q-2 -98 -2 -88L8 -52C24 -52 38 -50 38 -38Q36 -24 20 -26H0Q-12 -26 -12 -40L-14 -82L-30 -80Q-38 -82 -34 -88L-20 -98Z',
        lit(coat, palette),
      )
      // Nothing clips these spots to the coat, so their places and sizes must keep them inside the
      // outline by themselves.
      for (const [x, y, size] of [
        [-6, -76, 3.5],
        [-4, -64, 4],
        [-6, -50, 4.5],
        [6, -42, 5],
        [20, -44, 4.5],
        [14, -33, 4],
        [29, -36, 4.5],
        [-2, -35, 4],
      ] as const)
        brush.circle(x, y, size, '#a9682f')
      eye(brush, -16, -91, 2.4)
    },
    height: 64,
  },
  hedgehog: {
    names: 'hedgehogs?',
    inGerman: 'igel',
    draw: (brush, palette) => {
      brush.mirrored(() => brush.oval(28, -3, 11, 5, '#c99a6c'))
      // Two fans of spines turn about the same point. The long dark one goes first, so its tips
      // show beyond the shorter, lighter one. Steps of 13 from -58 give 12 spines, up to 85. Steps
      // of 15 give 10, up to 77, since 92 itself is excluded. The unequal steps keep the two fans
      // from lining up after the first spine.
      for (const [length, step, color] of [
        [84, 13, '#5b3c2a'],
        [68, 15, '#7d5439'],
      ] as const)
        for (let turn = -58; turn < 92; turn += step)
          brush.turned(12, -8, turn, () => brush.path(leaf(length, 26), lit(color, palette)))
      // The face goes over the fans and hides the spines' lower ends on that side. Its corner at
      // -80, -20 is also the centre of the nose, so the two have to move together.
      brush.path('M-22 -56C-46 -54 -54 -30 -80 -20Q-84 -8 -66 -4H-10Q8 -30 -22 -56Z', lit('#f0d3ac', palette))
      brush.circle(-80, -20, 6, ink)
      brush.circle(-22, -46, 8, '#d9ad80')
      eye(brush, -48, -30, 4.5)
      brush.path('M-66 -12Q-58 -8 -52 -13', ink, { line: 1.8 })
    },
    height: 30,
    isWide: true,
  },
  snail: {
    names: 'snails?',
    inGerman: 'schnecken?(?!nudel)',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.path('M-56 -30L-66 -62M-46 -32L-44 -64', '#c9a26a', { line: 4 })
      brush.circle(-66, -64, 5, ink)
      brush.circle(-44, -66, 5, ink)
      brush.path(
        'M-70 -30Q-62 -44 -44 -36C-38 -14 -10 -14 40 -14Q64 -14 88 0H-40C-66 0 -74 -16 -70 -30Z',
        lit('#e3c08a', palette),
      )
      // The shell reaches down to -10, past the back of the body at -14, and so has to be painted
      // after it to look carried.
      brush.circle(14, -48, 38, lit(accent, palette))
      brush.path('M46 -34C34 -8 -12 -18 -8 -50C-4 -76 36 -74 36 -48C36 -32 10 -30 10 -46Q12 -54 20 -50', light, {
        line: 5,
        opacity: 0.8,
      })
    },
    height: 32,
    isWide: true,
  },
  turtle: {
    names: 'turtles?|tortoises?',
    inGerman: 'schildkröten?',
    draw: (brush, palette) => {
      const skin = '#a3c070'
      brush.mirrored(() => brush.box(26, -18, 20, 18, mixed(skin, palette.near, 0.2), { round: 6 }))
      brush.path('M-44 -18Q-56 -50 -78 -48Q-92 -44 -86 -28Q-74 -12 -44 -10Z', lit(skin, palette))
      brush.path('M56 -16L80 -8L54 -8Z', skin)
      // The pattern's lines run out to 70 on both sides, beyond the shell's 60, and the closing
      // `keep` trims them with the same path. The group limits that trimming to the shell and its
      // pattern, so the legs and the head painted before are left alone.
      brush.group(() => {
        const shell = 'M-60 -14C-56 -86 56 -86 60 -14Z'
        brush.path(shell, lit('#5b8a4a', palette))
        brush.path(
          'M-16 -60H16L28 -36L14 -14H-14L-28 -36ZM-16 -60L-30 -80M16 -60L30 -80M28 -36H70M-28 -36H-70',
          '#b9cf86',
          { line: 4 },
        )
        brush.keep(() => brush.path(shell, ink))
      })
      // The rim spans -18 to -9 and covers the shell's straight lower edge at -14 and the tops of
      // the legs.
      brush.box(-62, -18, 124, 9, '#7d6b3c', { round: 4.5 })
      eye(brush, -74, -36, 3.6)
    },
    height: 30,
    isWide: true,
  },
  frog: {
    names: 'frogs?',
    inGerman: 'fr[oö]sche?',
    draw: (brush, palette) => {
      const skin = '#6bb04a'
      // The eyes need two mirrored passes: the bumps go under the head, whose top at -92 covers
      // their lower part, and the whites and pupils go over it.
      brush.mirrored(() => {
        brush.oval(32, -14, 16, 14, lit(skin, palette))
        brush.circle(18, -91, 12, skin)
      })
      sitting(brush, palette, skin, '#dff0b5')
      brush.oval(0, -72, 34, 20, lit(skin, palette))
      brush.mirrored(() => {
        brush.circle(18, -92, 8, '#ffffff')
        eye(brush, 18, -92, 5)
      })
      brush.path('M-20 -70Q0 -54 20 -70', ink, { line: 2.4 })
    },
    height: 38,
  },
  dinosaur: {
    names: 'dinosaurs?|dinos?|t[ -]?rex',
    inGerman: 'dinosaurier',
    draw: (brush, palette) => {
      const skin = mixed('#62a866', palette.accent, 0.15)
      // The plates are set 4 units lower than listed so that the body, painted later, hides their
      // bases. The one at -60 has its base at -56 and its tip about 17 above that.
      for (const [x, y, turn] of [
        [-34, -88, 40],
        [-28, -70, 30],
        [-8, -60, 6],
        [14, -59, 6],
        [36, -55, 24],
        [56, -43, 36],
      ] as const)
        brush.turned(x, y + 4, turn, () => brush.path('M-9 0L0 -17L9 0Z', '#eda13a'))
      // These are the far legs, darker and set beside the near ones, which belong to the body's
      // outline. Their tops at -30 vanish behind the belly at -18.
      for (const x of [-22, 22]) brush.box(x, -30, 14, 30, mixed(skin, palette.near, 0.35), { round: 4 })
      brush.path(
        'M-54 -100C-78 -102 -92 -84 -76 -78C-56 -76 -54 -64 -52 -50C-50 -36 -42 -32 -40 -3Q-40 0 -36 0H-27Q-23 0 -23 -4V-18H6V-4Q6 0 10 0H19Q23 0 23 -4C25 -22 36 -24 48 -22C62 -20 74 -10 84 -2C80 -34 60 -58 24 -60C0 -62 -20 -58 -28 -68C-36 -80 -34 -100 -54 -100Z',
        lit(skin, palette),
      )
      for (const [x, y, size] of [
        [-30, -48, 5],
        [-10, -42, 6],
        [12, -46, 5],
        [34, -38, 4.5],
      ] as const)
        brush.circle(x, y, size, mixed(skin, palette.light, 0.4))
      eye(brush, -62, -90, 3.6)
      brush.path('M-80 -83Q-72 -80 -66 -83', ink, { line: 1.6 })
    },
    height: 46,
    isWide: true,
  },
  whale: {
    names: 'whales?',
    inGerman: 'wale?',
    draw: (brush, palette) => {
      const { light, near } = palette
      const skin = mixed('#3f79b5', near, 0.2)
      brush.path('M-28 -58Q-28 -84 -44 -86M-28 -58Q-28 -88 -10 -90M-28 -58V-78', light, { line: 4.5 })
      brush.path(
        'M-78 0C-84 -44 -46 -56 -16 -54C16 -52 38 -24 54 -30C62 -36 62 -46 60 -54Q44 -58 42 -76Q58 -78 66 -66Q74 -80 92 -76Q90 -58 76 -52C80 -20 66 0 40 0Z',
        lit(skin, palette),
      )
      brush.path('M-78 0Q-80 -12 -77 -20Q-30 -8 -2 0Z', mixed(skin, light, 0.75))
      eye(brush, -50, -28, 4)
    },
    height: 30,
    isWide: true,
    floats: 'water',
  },
  octopus: {
    names: 'octopus(?:es)?',
    inGerman: 'tintenfische?|kraken?|oktopus',
    draw: (brush, palette) => {
      const { accent, light } = palette
      brush.mirrored(() => {
        // Each arm starts at -40, behind the head that ends at -34. `way` sets both the outward
        // bend and the share of the mix, 0, 0.2 and about 0.43, which keeps neighbouring arms
        // apart. The `T` mirrors the last control point, so the tip curls up without a kink.
        // Mirroring makes six arms of the three.
        for (const [x, way] of [
          [6, 0],
          [16, 12],
          [25, 26],
        ] as const)
          brush.path(`M${x} -40Q${x + way} -8 ${x + way + 8} -6T${x + way + 16} -20`, mixed(accent, light, way / 60), {
            line: 11,
          })
      })
      brush.path('M0 -100C36 -100 42 -66 33 -34H-33C-42 -66 -36 -100 0 -100Z', lit(accent, palette))
      brush.mirrored(() => {
        brush.circle(12, -56, 8, '#ffffff')
        eye(brush, 12, -55, 5)
      })
      brush.path('M-6 -43Q0 -38 6 -43', ink, { line: 2 })
    },
    height: 44,
    isHung: true,
  },
  crab: {
    names: 'crabs?|lobsters?',
    inGerman: 'krabben?|hummer',
    draw: (brush, palette) => {
      const shell = '#e0503a'
      // Legs, claws and eye stalks all begin inside the oval of the shell, which is painted next
      // and hides where they start.
      brush.mirrored(() => {
        brush.path('M36 -20L62 -22L72 -4M38 -14L54 -10L60 2M40 -28L70 -36L84 -18', shell, { line: 5 })
        brush.path('M34 -40Q56 -44 58 -64', shell, { line: 8 })
        brush.path('M58 -60C38 -74 44 -100 66 -100L60 -82L78 -94C86 -76 76 -60 58 -60Z', lit(shell, palette))
        brush.path('M12 -50V-66', shell, { line: 4 })
        brush.circle(12, -70, 7, '#ffffff')
        eye(brush, 12, -70, 4.5)
      })
      brush.oval(0, -30, 46, 25, lit(shell, palette))
      brush.path('M-10 -22Q0 -14 10 -22', ink, { line: 2.2 })
    },
    height: 32,
    isWide: true,
  },
  spider: {
    names: 'spiders?',
    inGerman: 'spinne|(?:mit|viele) spinnen|spinnennetze?',
    draw: (brush, palette) => {
      // The thread rises to -190, far above the usual 100 units, so the spider seems to hang from
      // something out of sight. Its lower end lies just under the top of the body at -63.
      brush.path('M0 -62V-190', palette.near, { line: 1.4, opacity: 0.7 })
      brush.mirrored(() => {
        for (const [knee, foot] of [
          [-74, -56],
          [-58, -30],
          [-42, -8],
          [-28, 6],
        ] as const)
          brush.path(`M10 -34L40 ${knee}L56 ${foot}`, ink, { line: 4 })
      })
      brush.circle(0, -36, 27, lit('#35303f', palette))
      brush.mirrored(() => {
        brush.circle(9, -32, 7, '#ffffff')
        eye(brush, 9, -31, 4)
      })
      brush.path('M-7 -20Q0 -15 7 -20', '#ffffff', { line: 2 })
    },
    height: 32,
    floats: 'air',
  },
  donkey: {
    names: 'donkeys?',
    inGerman: 'esel',
    draw: (brush, palette) => {
      // The ears and the pale muzzle are laid on the finished horse and repeat its coordinates,
      // such as the chin at -66, -60. A change to the horse's head has to be made here too.
      horse('#9a949a', '#4c464f')(brush, palette)
      for (const turn of [-4, 20]) brush.turned(-46, -92, turn, () => brush.path(leaf(30, 15), lit('#857f87', palette)))
      brush.path('M-74 -66Q-70 -74 -62 -72L-58 -63L-66 -60Q-75 -60 -74 -66Z', '#f3eeee')
    },
    height: 44,
    isWide: true,
  },
  shark: {
    names: 'sharks?',
    inGerman: 'haie?',
    draw: (brush, palette) => {
      const skin = mixed('#6f8ba6', palette.near, 0.15)
      // The fin on the back and the tail go under the body, but the side fin comes after the pale
      // belly because it lies across both.
      brush.path('M-6 -62Q4 -96 30 -98Q22 -76 30 -54Z', skin)
      brush.path('M64 -40Q84 -54 88 -82Q70 -76 58 -50ZM62 -40L88 -14Q70 -16 54 -32Z', skin)
      brush.path('M-84 -46C-60 -74 20 -76 70 -42C30 -22 -10 -14 -44 -20Q-74 -26 -84 -46Z', lit(skin, palette))
      brush.path('M-78 -36Q-30 -26 40 -32C10 -18 -20 -14 -44 -20Q-68 -24 -78 -36Z', '#f5f6f4')
      brush.path('M-4 -30Q8 -8 30 -4Q26 -22 18 -32Z', mixed(skin, palette.near, 0.25))
      // The steps are relative: six of 5 units each lead the teeth from x = -70 to -40, ending at
      // y = -32.
      brush.path('M-70 -36l5 7l5 -5l5 7l5 -6l5 7l5 -6', ink, { line: 2 })
      brush.path('M-22 -54Q-28 -46 -22 -38M-12 -55Q-18 -46 -12 -37', mixed(skin, palette.near, 0.4), { line: 2 })
      eye(brush, -54, -49, 3.8)
    },
    height: 28,
    isWide: true,
    floats: 'water',
  },
} satisfies Subjects
