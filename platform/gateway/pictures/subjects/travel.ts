/*
 * Pairs vehicles and other things of travel and camping with the words for them and with callbacks
 * that paint them. A caller matches text against an entry's patterns, then hands its draw a brush
 * and a palette; the parts are painted from back to front, so the order of calls decides what
 * hides what. The ground is y 0 and up is negative, which the shared wheel helper relies on to
 * stand vehicles on the same line. Shapes that must be cut to an outline are painted inside a
 * group and trimmed there.
 */
import type { Brush } from '../Brush'
import { mixed, type Palette } from '../colors'
import { heartOutline, ink, lit, pane, shine, starPoints, wood } from './parts'
import type { Subjects } from './Subject'

/**
 * Takes no y: the centre is put one radius above 0, so a wheel of any size rests on the ground.
 * Tyre, rim and hub scale together, as in 16, 8 and 2.56 for a radius of 16. Call it after the
 * bodywork, which would otherwise cover the upper half of the wheel.
 */
function wheel(brush: Brush, { light }: Palette, x: number, radius: number): void {
  brush.circle(x, -radius, radius, '#1d1d24')
  brush.circle(x, -radius, radius * 0.5, light)
  brush.circle(x, -radius, radius * 0.16, '#1d1d24')
}

/**
 * The lookarounds drop phrases where the word means something else: "car boot", "train hard",
 * "plane trees", "bus stop", "van Gogh". A text can still fit two entries, since "fire truck" also
 * contains what van looks for, so narrowing one pattern doesn't settle which entry wins.
 */
export const travel = {
  balloon: {
    names: 'balloons?',
    inGerman: 'ballons?',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // The ropes come first because the middle one reaches up to -40, behind the envelope, whose
      // lower edge is at -30.
      brush.path('M-9 -16L-26 -44M9 -16L26 -44M0 -16L0 -40', near, { line: 1 })
      brush.path('M0 -100C-44 -100 -50 -56 -13 -30L13 -30C50 -56 44 -100 0 -100Z', lit(accent, palette))
      brush.path('M0 -100C-20 -92 -24 -56 -7 -30L7 -30C24 -56 20 -92 0 -100Z', {
        down: [light, mixed(light, accent, 0.3)],
      })
      // The three envelope shapes share the top point and the lower edge at -30, and get narrower
      // there from 13 to 7 to 2.5 on either side. Painted widest first, they read as upright
      // stripes; in another order the widest would cover the others.
      brush.path('M0 -100C-7 -92 -9 -56 -2.5 -30L2.5 -30C9 -56 7 -92 0 -100Z', accent)
      brush.box(-9, -16, 18, 15, lit('#9a6a3f', palette), { round: 2 })
    },
    height: 44,
    floats: 'air',
  },
  boat: {
    names: 'boats?',
    inGerman: '(?<!car )boote?',
    words: 'nautical|maritim\\p{L}*|sailing|ferr(?:y|ies)|regatta|harbou?r|segeln|fähren?|hafen\\p{L}*',
    inPrompts: 'sail\\p{L}*|ships?|yacht',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M2 -100L2 -22L46 -22Q34 -66 2 -100Z', lit(light, palette))
      brush.path('M-3 -90L-3 -22L-34 -22Q-24 -58 -3 -90Z', lit(accent, palette))
      brush.box(-1.2, -100, 2.4, 84, near)
      // The mast runs down to -16 and the hull starts at -17, so the hull is painted over its
      // foot.
      brush.path('M-46 -17L50 -17Q40 2 26 2L-28 2Q-42 -2 -46 -17Z', lit(mixed(near, accent, 0.25), palette))
      brush.path('M-44 -13L48 -13', light, { line: 1.6 })
    },
    height: 34,
    floats: 'water',
  },
  car: {
    names: 'cars?',
    inGerman: 'autos?',
    words: 'road ?trip',
    inPrompts: 'taxis?|vehicle|driv\\p{L}+',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.path('M-62 -48C-44 -96 32 -98 54 -48Z', lit(accent, palette))
      // Two panes in one path, ending at -4 and starting again at 4. The gap of 8 lets the body
      // colour through as the pillar between them.
      brush.path('M-48 -50C-36 -82 -12 -84 -4 -84L-4 -50ZM4 -84C24 -84 34 -74 42 -50L4 -50Z', {
        down: [light, mixed(light, near, 0.35)],
      })
      brush.path(
        'M-96 -20Q-98 -48 -66 -50L56 -50Q94 -48 96 -20Q96 -14 88 -14L-88 -14Q-96 -14 -96 -20Z',
        lit(accent, palette),
      )
      for (const x of [-54, 54]) {
        brush.circle(x, -15, 18, '#1d1d24')
        brush.circle(x, -15, 9, light)
      }
      brush.oval(90, -32, 5, 6, sun)
    },
    height: 18,
    isWide: true,
  },
  bicycle: {
    names: 'bikes?|bicycles?',
    inGerman: 'fahrrad|fahrräder',
    words: 'cycling|fahrr[aä]d\\p{L}*|räder|radtour',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      for (const x of [-52, 52]) {
        brush.circle(x, -32, 30, near, { line: 5 })
        // Four spokes through the hub at (x, -32). The straight ones reach 28 from it and the
        // slanted ones about 28.3, just past the rim's inner edge at 30 - 2.5 = 27.5, so no gap is
        // left.
        brush.path(`M${x - 28} -32l56 0M${x} -60l0 56M${x - 20} -52l40 40M${x - 20} -12l40 -40`, light, {
          line: 1,
          opacity: 0.7,
        })
        brush.circle(x, -32, 4, near)
      }
      // The frame repeats the hub positions (-52, -32) and (52, -32) from the loop above as plain
      // numbers, and the pedals below sit on its point (-2, -32). Moving a wheel means editing
      // this path too.
      brush.path('M-52 -32L-20 -74L34 -74L52 -32M-20 -74L-2 -32L34 -74M-52 -32L-2 -32', accent, { line: 6 })
      brush.path('M-20 -74L-25 -86M34 -74L30 -94L46 -98', near, { line: 5 })
      brush.path('M-38 -90Q-24 -94 -12 -87', near, { line: 7 })
      brush.circle(-2, -32, 8, near, { line: 3 })
    },
    height: 34,
    isWide: true,
  },
  rocket: {
    names: 'rockets?',
    inGerman: 'raketen?',
    inPrompts: 'spaceship|launch\\p{L}*|startup',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      // Flame first, then fins, then hull, so that the hull hides the inner edges of both.
      brush.path('M-9 -14Q0 26 9 -14Z', { down: [sun, accent] }, { blur: 1 })
      brush.path('M-15 -40L-32 -10L-13 -16ZM15 -40L32 -10L13 -16Z', accent)
      brush.path('M0 -100C26 -76 22 -34 13 -14L-13 -14C-22 -34 -26 -76 0 -100Z', lit(light, palette))
      brush.path('M0 -100C9 -92 15 -82 17 -74L-17 -74C-15 -82 -9 -92 0 -100Z', accent)
      brush.circle(0, -54, 8.5, near)
      // Radius 6 on a disc of 8.5 leaves a frame of 2.5 around the glass.
      brush.circle(0, -54, 6, { down: ['#bfeaff', '#4a8fd0'] })
    },
    height: 50,
    floats: 'air',
  },
  bus: {
    names: 'bus(?:es)?(?! (?:stops?|shelters?))',
    inGerman: '(?:reise|schul|bürger)?busse?',
    words: 'coach (?:trips?|tours?)|bus(?:reise|fahrt|ausflug)',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.box(-88, -88, 176, 76, lit(accent, palette), { round: 12 })
      // Steps of 32 for panes 28 wide leave posts of 4. The last pane ends at 46, clear of the
      // door at 52.
      for (const x of [-78, -46, -14, 18]) brush.box(x, -78, 28, 28, pane(palette), { round: 4 })
      brush.box(52, -78, 28, 58, pane(palette), { round: 4 })
      brush.path('M66 -78V-20', near, { line: 2 })
      // Stops at 46 so that it doesn't run across the door.
      brush.path('M-88 -38H46', light, { line: 5 })
      for (const x of [-50, 34]) wheel(brush, palette, x, 16)
      brush.oval(-86, -24, 4, 5, sun)
    },
    height: 30,
    isWide: true,
  },
  tractor: {
    names: 'tractors?',
    inGerman: 'traktor(?:en)?|trecker|schlepper',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-50 -56V-84', near, { line: 6 })
      brush.path('M-4 -56L2 -96H50L54 -50Z', near, { line: 5 })
      // The same outline as the stroke before it. The fill covers the inner half of that 5 wide
      // line and leaves a frame of 2.5 around the glass, so both paths have to change together.
      brush.path('M-4 -56L2 -96H50L54 -50Z', { down: [light, mixed(light, near, 0.35)] })
      brush.box(-6, -101, 62, 8, lit(accent, palette), { round: 4 })
      brush.path('M-76 -58H0L10 -46H62V-24H-76Q-82 -24 -82 -32V-50Q-82 -58 -76 -58Z', lit(accent, palette))
      for (const x of [-70, -62, -54]) brush.path(`M${x} -50V-34`, light, { line: 2.6 })
      for (const [x, radius] of [
        [36, 34],
        [-54, 19],
      ] as const) {
        wheel(brush, palette, x, radius)
        // Covers the dark hub that wheel has just painted, at 0.16 of the radius, but not its
        // light disc at 0.5. On the large wheel that leaves a light ring from about 12 to 17.
        brush.circle(x, -radius, radius * 0.36, '#f3c23a')
      }
    },
    height: 38,
    isWide: true,
  },
  train: {
    names: '(?:steam )?trains?(?! (?:your?|hard|with|like|to|for))|locomotives?',
    inGerman: 'züge|(?:dampf)?lok(?:omotiven?)?|eisenbahn(?:en)?',
    words: 'railways?|railroad|eisenbahn\\p{L}+|modellbahn\\p{L}*',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      // The puffs grow from 8 to 14 as they rise and drift back. They go as high as -134, well
      // above the -100 or so where other pictures end.
      for (const [x, y, size] of [
        [-44, -100, 8],
        [-28, -112, 11],
        [-6, -120, 14],
      ] as const)
        brush.circle(x, y, size, light, { opacity: 0.85 })
      brush.path('M-58 -62L-62 -88H-38L-42 -62Z', lit(near, palette))
      brush.box(-76, -64, 92, 40, lit(accent, palette), { round: 14 })
      for (const x of [-48, -22]) brush.box(x, -64, 5, 40, '#eab03a')
      brush.box(12, -90, 58, 68, lit(mixed(accent, near, 0.25), palette), { round: 3 })
      brush.box(22, -80, 38, 26, pane(palette), { round: 3 })
      brush.box(5, -97, 72, 9, lit(near, palette), { round: 4 })
      brush.path('M-70 -24H72V-14H-70L-88 -2Z', near)
      for (const [x, radius] of [
        [-50, 13],
        [-18, 13],
        [42, 19],
      ] as const)
        wheel(brush, palette, x, radius)
      // Runs at the height of the two small wheels' centres, which is 13 because that is their
      // radius. It comes after the wheels so that it lies across them.
      brush.path('M-50 -13H42', '#eab03a', { line: 4 })
    },
    height: 38,
    isWide: true,
  },
  plane: {
    names: '(?:aero|air)?planes?(?! trees?)',
    inGerman: 'flugzeuge?|flieger',
    words: 'flights?|airports?|flughafen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.turned(0, -50, -14, () => {
        // This wing belongs to the far side, so it is painted before the fuselage, while the near
        // wing comes last and lies over it. The negative turn lifts the nose, which is on the
        // right.
        brush.path('M-2 -6L30 -50H44L24 -4Z', mixed(accent, near, 0.35))
        brush.path('M-70 -6L-84 -40H-68L-46 -10Z', accent)
        brush.path('M-80 -8Q-70 -18 -40 -18H48Q84 -16 86 0Q82 12 48 13H-30Q-70 12 -80 -8Z', lit(light, palette))
        for (const x of [-30, -16, -2, 12, 26]) brush.circle(x, -5, 3.4, '#4a8fd0')
        brush.path('M50 -14Q68 -12 76 -4H54Z', '#4a8fd0')
        brush.path('M-14 4L-34 48H-20L22 6Z', lit(accent, palette))
      })
    },
    height: 36,
    isWide: true,
    floats: 'air',
  },
  motorcycle: {
    names: 'motor ?(?:cycles?|bikes?)|(?<!mobility )scooters?|mopeds?',
    inGerman: 'motorr[aä]d(?:er)?|mofas?|motorroller',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.path('M52 -20L34 -78L22 -84', near, { line: 6 })
      brush.path(
        'M-62 -50Q-54 -64 -34 -62H-4L4 -30H30L36 -60Q48 -56 46 -34L40 -16H-24Q-30 -44 -62 -40Z',
        lit(accent, palette),
      )
      brush.box(-58, -70, 54, 11, lit(mixed(near, ink, 0.3), palette), { round: 5 })
      for (const x of [-46, 54]) wheel(brush, palette, x, 20)
      // Has to follow the wheels, since it arches over the rear one as a mudguard.
      brush.path('M-70 -26Q-62 -48 -38 -44T-22 -22', accent, { line: 7 })
      brush.circle(40, -70, 8, mixed(sun, light, 0.4))
      brush.path('M34 -78L38 -92', near, { line: 3 })
      brush.circle(39, -94, 5, light)
    },
    height: 34,
    isWide: true,
  },
  van: {
    names: '(?:camper ?|delivery |removal )?vans?(?! (?:de[rn]?|gogh|dyke))|trucks?|lorr(?:y|ies)',
    inGerman: 'lieferwagen|transporter|lkws?|wohnmobile?|lastwagen',
    words: 'moving house|removals|umzugs\\p{L}+|umzug(?:shelfer)?',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.box(-24, -92, 110, 78, lit(light, palette), { round: 5 })
      brush.path('M-26 -74H-56L-80 -46Q-90 -42 -90 -32V-14H-26Z', lit(accent, palette))
      brush.path('M-34 -66H-53L-70 -44H-34Z', pane(palette))
      // The load box runs from -24 to 86, so x 31 is its middle. The outline is drawn around its
      // own origin, and at moves and shrinks it there.
      brush.at(31, -38, 0.34, () => brush.path(heartOutline, accent))
      brush.path('M-90 -14H86', near, { line: 5 })
      for (const x of [-56, 48]) wheel(brush, palette, x, 16)
      brush.oval(-86, -28, 4, 5, sun)
    },
    height: 30,
    isWide: true,
  },
  suitcase: {
    names: 'suit ?cases?|luggage',
    inGerman: 'koffer',
    words: 'packing list|packliste|gepäck',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      brush.path('M-18 -76V-90Q-18 -96 -12 -96H12Q18 -96 18 -90V-76', near, { line: 7 })
      brush.box(-58, -78, 116, 76, lit(accent, palette), { round: 10 })
      for (const x of [-38, 28]) brush.box(x, -78, 10, 76, mixed(accent, near, 0.4))
      brush.circle(4, -44, 12, light)
      // Size 1 changes nothing in scale; at is used here only to bring the star's origin to the
      // centre of the badge.
      brush.at(4, -44, 1, () => brush.polygon(starPoints(5, 8, 3.6), accent))
      brush.box(-14, -24, 26, 12, '#f3c23a', { round: 2 })
    },
    height: 40,
    isSmall: true,
  },
  tent: {
    // Those on tables are cards.
    names: '(?<!table )tents?(?! (?:poles?|cards?))',
    inGerman: 'zelte?',
    words: 'camp(?:ing|sites?)|scouts?|zelt(?:lager|platz)|pfadfinder\\p{L}*|jugendfreizeit|ferienlager',
    draw: (brush, palette) => {
      const { accent, light, near, sun } = palette
      brush.path('M0 -84L78 0H-78Z', lit(accent, palette))
      // The dark inside goes down first, 26 to either side. The two flaps then cover it from 26 to
      // 8, which leaves an opening 16 wide at the ground, closing towards the shared peak at (0,
      // -84).
      brush.path('M0 -84L26 0H-26Z', mixed(near, ink, 0.3))
      brush.path('M0 -84L-8 0H-26Z', mixed(accent, light, 0.5))
      brush.path('M0 -84L8 0H26Z', mixed(accent, light, 0.3))
      brush.path('M0 -84V-98M-74 -4L-90 0M74 -4L90 0', near, { line: 3 })
      brush.path('M2 -98L22 -92L2 -86Z', sun)
    },
    height: 36,
    isWide: true,
  },
  globe: {
    names: 'globes?|planet earth',
    inGerman: 'globus|weltkugel|erdkugel',
    words: 'climate|travel agen(?:cy|ts?)|klimaschutz|weltreise',
    draw: (brush, palette) => {
      const { near } = palette
      brush.path('M30 -94A44 44 0 0 1 -4 -10', mixed(wood, near, 0.2), { line: 5 })
      brush.path('M0 -14V-4M-24 -3H24', mixed(wood, near, 0.2), { line: 7 })
      // The land is drawn a little too large: its corner at (-40, -76) lies about 40 from the
      // centre of a globe with radius 37.
      brush.group(() => {
        brush.circle(-6, -54, 37, lit('#4a93cf', palette))
        brush.path(
          'M-40 -76Q-24 -94 -6 -86Q2 -78 -10 -70Q-16 -58 -28 -60Q-40 -64 -40 -76ZM-18 -52Q-2 -54 0 -42Q-4 -24 -14 -20Q-20 -34 -18 -52ZM10 -80Q28 -84 34 -64Q30 -48 20 -42Q8 -48 12 -60Q4 -70 10 -80Z',
          '#74b565',
        )
        // Cuts the land back to the globe. It needs the same centre and radius as the sea, and the
        // group keeps the cut away from the stand painted before.
        brush.keep(() => brush.circle(-6, -54, 37, ink))
      })
      shine(brush, palette, -20, -74, 7)
    },
    height: 46,
    isSmall: true,
  },
  'fire engine': {
    names: 'fire (?:engines?|trucks?)',
    inGerman: 'feuerwehrautos?',
    words: 'fire (?:station|brigade|department)|firefighters?|feuerwehr(?!rot|zufahrt)\\p{L}*',
    draw: (brush, palette) => {
      const { light, near } = palette
      // Fixed instead of taken from the palette, so the engine stays red whatever the accent is.
      const red = '#d6352c'
      brush.path('M-34 -92H76M-34 -82H76', mixed(light, near, 0.3), { line: 3.5 })
      // Rungs from -28 in steps of 13 up to 63, eight in all. The next would be at 76, the very
      // end of the rails, and the strict comparison leaves it out.
      for (let x = -28; x < 76; x += 13) brush.path(`M${x} -92V-82`, mixed(light, near, 0.3), { line: 3 })
      brush.box(-36, -76, 122, 62, lit(red, palette), { round: 5 })
      brush.path('M-38 -80H-70Q-88 -78 -90 -46V-14H-38Z', lit(red, palette))
      brush.path('M-46 -72H-68Q-78 -70 -80 -48H-46Z', pane(palette))
      brush.box(-66, -90, 17, 10, '#4a8fd0', { round: 4 })
      for (const x of [-26, 6, 38]) brush.box(x, -66, 26, 24, mixed(light, near, 0.2), { round: 2 })
      brush.path('M-90 -30H86', light, { line: 6 })
      for (const x of [-58, 46]) wheel(brush, palette, x, 16)
    },
    height: 30,
    isWide: true,
  },
  campfire: {
    names: '(?:camp|bon)fires?',
    inGerman: '(?:lager|oster|johannis)feuer',
    draw: (brush, palette) => {
      brush.circle(0, -40, 46, '#ffd97a', { blur: 18, opacity: 0.5 })
      // One flame shape in three sizes, largest first, or the inner ones would be hidden. The
      // shape's foot is its origin, so they all stand at y -10 while the tips shrink from -100 to
      // about -75 and -48.
      for (const [size, color] of [
        [1, '#ee6c2c'],
        [0.72, '#f9a72b'],
        [0.42, '#fff0b3'],
      ] as const)
        brush.at(0, -10, size, () =>
          brush.path(
            'M0 0C-44 0 -38 -40 -22 -56Q-20 -42 -12 -42C-16 -66 -2 -80 6 -90C6 -72 18 -64 20 -46Q26 -50 26 -60C42 -36 40 0 0 0Z',
            color,
          ),
        )
      // One log is given and its mirror image makes the other, so they cross in the middle.
      // Painted after the flames, they lie in front of them.
      brush.mirrored(() => {
        brush.path('M-40 -2L36 -18', lit(mixed(wood, palette.near, 0.3), palette), { line: 11 })
        brush.circle(-40, -2, 4, '#e2b987')
      })
    },
    height: 40,
  },
} satisfies Subjects
