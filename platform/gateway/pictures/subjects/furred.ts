/*
 * Pairs search patterns for furry and other four-legged animals with functions that paint them.
 * Most animals follow one path: tail, ears or antlers that belong behind go first, then sitting
 * paints the common figure in a fur and a pale colour, and muzzle, cheeks and markings go on top.
 * Cat, dog, panda, sheep and hamster build their bodies themselves. Only cat and dog take their
 * fur from the palette's coat, through furOf and stripes; the others bring fixed colours. The
 * order of strokes is what hides the joints, so moving a line can uncover one.
 */
import { readableOn } from 'basics/colors'
import type { Brush } from '../Brush'
import { type Color, mixed, type Palette } from '../colors'
import { eye, ink, leaf, lit, sitting } from './parts'
import type { Subjects } from './Subject'

/**
 * Settles the colours for cat and dog. Without a coat, fur is the usual colour, pale is the
 * palette's light and paws are a blend of both. A coat replaces the usual colour, and its second
 * colour, if there is one, serves for pale and paws alike; otherwise both are blended from fur and
 * light, with weights 0.2 and 0.3.
 */
function furOf({ coat, light }: Palette, usual: string) {
  const fur = coat?.color ?? usual
  const pale = coat ? (coat.second ?? mixed(fur, light, 0.2)) : light
  return { fur, pale, paws: coat?.second ?? mixed(fur, light, 0.3) }
}

/**
 * Adds nothing unless the palette has a striped coat, so callers needn't check. The positions are
 * fixed and fit the cat's and the dog's figure, and the stripes must follow body and head but
 * precede whatever should stay free of them.
 */
function stripes(brush: Brush, { coat, near }: Palette): void {
  if (!coat?.isStriped) return
  const color = mixed(coat.color, near, 0.6)
  brush.path('M0 -92l0 9M-7 -91l1 8M7 -91l-1 8', color, { line: 2.6 })
  // Multiplying x by the side mirrors the strokes. For y -44 the right one runs from 29, -44 to
  // 18, -39 and the left one from -29, -44 to -18, -39, so both slope down towards the belly.
  for (const side of [-1, 1])
    for (const y of [-44, -34, -24]) brush.path(`M${side * 29} ${y}q${side * -6} 1 ${side * -11} 5`, color, { line: 3 })
}

/**
 * Places muzzle, nose and mouth relative to the muzzle's centre, so it has to follow the head. For
 * y -62 the muzzle reaches from -71.5 to -52.5 and the nose sits at -67.
 */
function snout(brush: Brush, x: number, y: number, color: Color): void {
  brush.oval(x, y, 13, 9.5, color)
  brush.oval(x, y - 5, 5, 3.4, ink)
  // Begins at y - 2, still inside the nose, so no gap opens. After the left half of the mouth, m7
  // 0 goes back to the foot of the stem before the right half is drawn.
  brush.path(`M${x} ${y - 2}v5q-4 4 -7 0m7 0q4 4 7 0`, ink, { line: 1.4 })
}

export const furred = {
  cat: {
    names: 'cats?',
    inGerman: 'katzen?',
    words: 'kittens?|kater|kätzchen',
    draw: (brush, palette) => {
      const { accent, light, near } = palette
      const { fur, pale, paws } = furOf(palette, mixed(accent, near, 0.15))
      // A coat can be dark or pale, so the colour of nose and mouth is chosen against the fur
      // rather than fixed. The whiskers do the same with other candidates.
      const lines = readableOn(fur, '#3a2226', light)
      brush.path('M26 -8C58 -6 52 -44 40 -46', fur, { line: 8 })
      brush.path('M-30 0C-36 -34 -20 -56 0 -56S36 -34 30 0Z', lit(fur, palette))
      // Two triangles in one path, whose lower corners lie within the head and vanish once it is
      // painted.
      brush.path('M-27 -70L-28 -100L-8 -88ZM27 -70L28 -100L8 -88Z', fur)
      brush.oval(0, -70, 30, 23, lit(fur, palette))
      brush.oval(0, -16, 15, 17, pale, { opacity: 0.75 })
      // After head and belly, but before eyes and whiskers, which stay on top.
      stripes(brush, palette)
      for (const side of [-1, 1]) {
        brush.oval(side * 12, -73, 5, 6, light)
        brush.oval(side * 12, -73, 2.2, 5, '#1c1a20')
        brush.path(`M${side * 9} -62l${side * 26} -4M${side * 9} -59l${side * 26} 3`, readableOn(fur, light, near), {
          line: 0.8,
        })
        brush.oval(side * 13, -3, 10, 5, paws)
      }
      brush.path('M-3.5 -65L3.5 -65L0 -61ZM0 -61q-5 6 -9 1M0 -61q5 6 9 1', lines, { line: 1.4 })
    },
    height: 46,
  },
  dog: {
    // "The Dog & Gun" is where people drink.
    names: '(?<!hot )dogs?(?! & )',
    inGerman: 'hunde?',
    words: 'greyhounds?|retrievers?|terriers?|poodles?|pupp(?:y|ies)|hund(?!er|re)\\p{L}+|welpen?',
    inPrompts: 'dogs?|animals?|pets?',
    draw: (brush, palette) => {
      const { accent, light, near, coat } = palette
      const { fur, pale, paws } = furOf(palette, mixed('#c98f55', accent, 0.3))
      // With a coat, the ears move a little towards whichever of light or dark reads on the fur,
      // so they stand out from the head on a black dog as well as on a white one.
      const ears = coat ? mixed(fur, readableOn(fur, light, '#1c1a20'), 0.18) : mixed(fur, near, 0.5)
      brush.path('M28 -22q24 -10 20 -32', fur, { line: 8 })
      brush.path('M-28 0C-34 -36 -18 -54 0 -54S34 -36 28 0Z', lit(fur, palette))
      brush.oval(0, -74, 27, 25, lit(fur, palette))
      for (const side of [-1, 1]) {
        // The ears hang over the sides of the head and therefore follow it, unlike the cat's.
        brush.path(
          `M${side * 20} -94C${side * 44} -92 ${side * 42} -58 ${side * 30} -52C${side * 22} -60 ${side * 22} -80 ${side * 20} -94Z`,
          ears,
        )
        // Leaves a ring 1 wide around the pupil, which would otherwise be lost on dark fur.
        brush.circle(side * 10, -78, 4.4, mixed(fur, light, 0.5))
        brush.circle(side * 10, -78, 3.4, '#1c1a20')
        brush.oval(side * 13, -3, 11, 5, paws)
      }
      stripes(brush, palette)
      brush.oval(0, -64, 14, 10, pale)
      brush.oval(0, -69, 5, 3.6, '#1c1a20')
      brush.path('M0 -66l0 6q-5 4 -8 0M0 -60q5 4 8 0', '#1c1a20', { line: 1.4 })
    },
    height: 46,
  },
  rabbit: {
    names: 'rabbits?|bunn(?:y|ies)|hares?',
    inGerman: 'hasen?|kaninchen|(?:oster)?häschen',
    words: 'osterhasen?',
    draw: (brush, palette) =>
      brush.at(0, 0, 0.78, () => {
        const [fur, pale] = ['#b9a08c', '#fbf3ea']
        brush.circle(30, -14, 10, pale)
        brush.mirrored(() =>
          brush.turned(12, -84, 12, () => {
            brush.oval(0, -20, 9, 25, lit(fur, palette))
            brush.oval(0, -18, 4.5, 18, '#efb7b3')
          }),
        )
        // Covers the roots of the ears and part of the tail, so both have to be painted by now.
        sitting(brush, palette, fur, pale)
        brush.mirrored(() => brush.oval(5.5, -59, 6.5, 5, pale))
        brush.box(-3.5, -57, 7, 7, '#ffffff', { round: 1.5 })
        brush.oval(0, -64, 3.6, 2.6, '#d8777c')
      }),
    height: 50,
  },
  fox: {
    names: 'fox(?:es)?',
    inGerman: 'füchse?|fuchs',
    draw: (brush, palette) => {
      const [fur, pale] = ['#df6f2b', '#fff4e6']
      brush.path('M18 -2C74 4 74 -46 50 -56C54 -34 40 -28 20 -24Z', lit(fur, palette))
      brush.path('M61 -38Q62 -50 50 -56Q52 -46 48 -38Q54 -42 61 -38Z', pale)
      brush.mirrored(() => {
        brush.path('M6 -88L25 -104L28 -72Z', fur)
        // Two corners lie on the ear's edges and the third is its tip at 25, -104, so a change to
        // the ear's outline needs one here too.
        brush.path('M19 -99L25 -104L26 -92Z', ink)
      })
      sitting(brush, palette, fur, pale)
      // Each half begins at x 0, so the two meet without a gap and leave the nose to cover the
      // place where they join.
      brush.mirrored(() => brush.path('M0 -47Q27 -50 29 -70Q12 -74 0 -60Z', pale))
      brush.oval(0, -59, 4.6, 3.6, ink)
    },
    height: 46,
  },
  bear: {
    names: "(?<!(?:can’t|can't|cannot|to) )(?:teddy ?|polar )?bears?(?! (?:with|in mind))",
    inGerman: '(?:teddy|eis)?bär(?:en)?',
    words: 'teddys?|teddies',
    draw: (brush, palette) => {
      const [fur, pale] = ['#94623c', '#e9c79d']
      brush.mirrored(() => {
        brush.circle(22, -90, 10, fur)
        brush.circle(22, -90, 5.5, pale)
      })
      sitting(brush, palette, fur, pale)
      snout(brush, 0, -62, pale)
    },
    height: 46,
  },
  panda: {
    names: 'pandas?',
    draw: (brush, palette) => {
      brush.mirrored(() => brush.circle(22, -91, 10, ink))
      // The same outline as the cat's body. Body and head differ in colour here, while sitting is
      // handed just one fur colour.
      brush.path('M-30 0C-36 -34 -20 -56 0 -56S36 -34 30 0Z', lit('#34323a', palette))
      brush.oval(0, -16, 18, 18, '#fdfbf6')
      brush.oval(0, -70, 31, 25, lit('#fdfbf6', palette))
      brush.mirrored(() => {
        brush.turned(12, -73, 28, () => brush.oval(0, 0, 7, 9, ink))
        brush.circle(11, -74, 2.4, '#ffffff')
        brush.oval(15, -3, 11, 6, ink)
      })
      // The muzzle has the head's base colour, so mainly nose and mouth stand out.
      snout(brush, 0, -60, '#fdfbf6')
    },
    height: 46,
  },
  lion: {
    names: 'lions?',
    inGerman: 'löwen?',
    draw: (brush, palette) => {
      const [fur, pale] = ['#e5a443', '#fbe3b4']
      brush.path('M26 -8Q58 -6 52 -36', fur, { line: 6 })
      // Covers the end of the tail, which stops at 52, -36.
      brush.circle(52, -40, 8, '#8f4b20')
      // Fourteen leaves around the head's centre form the mane. They come before sitting so that
      // the head hides where they converge.
      brush.around(0, -68, 14, () => brush.path(leaf(41, 34), lit('#a65a27', palette)))
      sitting(brush, palette, fur, pale)
      snout(brush, 0, -61, pale)
    },
    height: 48,
  },
  monkey: {
    names: 'monkeys?',
    inGerman: 'affen?',
    draw: (brush, palette) => {
      const [fur, pale] = ['#7d4e32', '#edc39b']
      brush.path('M24 -6Q66 -4 56 -34Q50 -48 40 -40', fur, { line: 6 })
      brush.mirrored(() => {
        brush.circle(31, -71, 10, fur)
        brush.circle(31, -71, 6, pale)
      })
      sitting(brush, palette, fur, pale)
      brush.mirrored(() => {
        // With a radius of 11 at x 9, each circle reaches 2 past the middle, so the pair merges
        // into one mask. The eyes follow because the circles would cover them.
        brush.circle(9, -73, 11, pale)
        eye(brush, 9, -74)
      })
      brush.oval(0, -59, 18, 11, pale)
      // The strokes of length 0.1 are there for the nostrils, two small marks at x -2 and 2.
      brush.path('M-8 -58Q0 -50 8 -58M-2 -65h.1M2 -65h.1', ink, { line: 1.8 })
    },
    height: 46,
  },
  mouse: {
    names: 'mouse|mice',
    inGerman: '(?<!(?:kabel|funk)-?)maus|mäuse',
    draw: (brush, palette) => {
      const [fur, pale] = ['#a3a4ae', '#f1eef0']
      brush.path('M24 -4Q60 2 58 -22T74 -36', '#e3a0a2', { line: 3.6 })
      brush.mirrored(() => {
        brush.circle(26, -88, 16, lit(fur, palette))
        brush.circle(26, -88, 10.5, '#eeb5b5')
      })
      sitting(brush, palette, fur, pale)
      brush.mirrored(() => brush.path('M8 -60l22 -4M8 -57l21 3', ink, { line: 0.9 }))
      brush.circle(0, -61, 4.2, '#d8777c')
    },
    height: 42,
  },
  squirrel: {
    names: 'squirrels?',
    inGerman: 'eichhörnchen',
    draw: (brush, palette) => {
      const [fur, pale] = ['#b8572a', '#fbe6cf']
      brush.path(
        'M14 0C64 8 76 -34 62 -56C52 -74 62 -84 76 -78C84 -104 38 -108 34 -70C32 -46 44 -30 14 -22Z',
        lit(fur, palette),
      )
      brush.mirrored(() => brush.path('M8 -86L22 -106L26 -76Z', fur))
      sitting(brush, palette, fur, pale)
      snout(brush, 0, -61, pale)
      brush.path('M-9 -30Q-8 -18 0 -14Q8 -18 9 -30Z', lit('#c98d4b', palette))
      // The cap is 24 wide and the nut 18, so it juts out by 3 on either side and hides the nut's
      // flat top.
      brush.path('M-12 -30Q0 -42 12 -30Z', '#70421f')
    },
    height: 46,
  },
  deer: {
    names: '(?:rein)?deers?|stags?(?! (?:do|night|party|weekend))',
    inGerman: 'hirsche?|rentiere?|rehe?',
    draw: (brush, palette) =>
      brush.at(0, 0, 0.82, () => {
        const [fur, pale] = ['#a9693a', '#f7dfc0']
        brush.mirrored(() => {
          brush.path(
            'M9 -90Q12 -104 24 -110Q34 -114 34 -124M17 -106Q16 -116 20 -122M25 -110Q38 -108 42 -114',
            '#6d4529',
            { line: 4.4 },
          )
          brush.turned(24, -82, 72, () => brush.path(leaf(24, 14), fur))
        })
        sitting(brush, palette, fur, pale)
        brush.oval(0, -59, 14, 11, pale)
        brush.oval(0, -62, 6.4, 5, mixed('#c23a30', palette.accent, 0.2))
        // Listed rather than mirrored: the right spots sit 1 further out and 2 lower than the left
        // ones, which keeps the coat from looking stamped.
        for (const [x, y] of [
          [-22, -40],
          [-25, -28],
          [23, -38],
          [26, -26],
        ] as const)
          brush.circle(x, y, 2.4, pale)
      }),
    height: 52,
  },
  elephant: {
    names: 'elephants?',
    inGerman: 'elefant(?:en)?',
    draw: (brush, palette) => {
      const [skin, pale] = ['#93a0b3', '#d9dfe8']
      brush.mirrored(() => {
        brush.oval(38, -70, 24, 27, lit(skin, palette))
        brush.oval(38, -69, 16, 19, '#e6b8bd')
      })
      sitting(brush, palette, skin, pale)
      brush.mirrored(() => brush.path('M12 -56Q16 -44 24 -46', '#fffdf4', { line: 5 }))
      // The same path is stroked twice, 13 wide in a darker tone and 10.5 wide in the skin's,
      // which leaves an edge of 1.25 on both sides. The two paths have to stay identical.
      brush.path('M0 -64C0 -44 -4 -32 6 -28Q14 -26 16 -34', mixed(skin, palette.near, 0.25), { line: 13 })
      brush.path('M0 -64C0 -44 -4 -32 6 -28Q14 -26 16 -34', skin, { line: 10.5 })
    },
    height: 46,
  },
  cow: {
    names: 'cows?|cattle',
    inGerman: 'kuh|kühe',
    words: 'dairy|almabtrieb|viehscheid',
    draw: (brush, palette) => {
      const [fur, spot] = ['#fbf6ee', '#5c3a2b']
      brush.mirrored(() => {
        brush.path('M12 -88Q16 -102 28 -102Q26 -92 22 -84Z', '#d9bf94')
        brush.turned(26, -80, 84, () => brush.path(leaf(24, 15), spot))
      })
      sitting(brush, palette, fur, '#ffffff')
      brush.path('M4 -93C22 -94 32 -80 29 -64C16 -58 4 -70 4 -93Z', spot)
      brush.oval(-24, -26, 8, 12, spot)
      brush.oval(22, -36, 8, 9, spot)
      // The patch on the line above lies over this eye, so a disc of fur and the eye itself are
      // put on top of it.
      brush.circle(12, -74, 5, fur)
      eye(brush, 12, -74)
      brush.oval(0, -57, 21, 12, '#eeb0a9')
      brush.mirrored(() => brush.oval(8, -59, 2.6, 3.4, '#a85f5c'))
    },
    height: 46,
  },
  pig: {
    names: '(?<!guinea )pig(?:let)?s?',
    inGerman: 'schweine?|ferkel|(?:glücks|spar)schweine?',
    draw: (brush, palette) => {
      const skin = '#f0a6a8'
      brush.path('M28 -14q14 2 12 -8t8 -8', skin, { line: 4 })
      sitting(brush, palette, skin, '#fbd3d0')
      // After sitting, because these ears flop over the forehead.
      brush.mirrored(() => brush.path('M8 -90Q24 -104 34 -98Q36 -84 26 -76Q16 -80 8 -90Z', '#e08a90'))
      brush.oval(0, -61, 14, 10, '#e48b92')
      brush.mirrored(() => brush.oval(5, -61, 2.6, 4, '#9c4a55'))
    },
    height: 44,
  },
  sheep: {
    names: 'sheep|lambs?',
    inGerman: 'schafe?|lamm|lämmer',
    draw: (brush, palette) => {
      const [wool, face] = ['#fbf5e9', '#5d4a46']
      brush.mirrored(() => {
        brush.box(8, -12, 9, 12, face, { round: 3 })
        brush.turned(24, -68, 100, () => brush.path(leaf(24, 16), face))
      })
      for (const [count, y, size] of [
        [9, -31, 23],
        [7, -76, 15],
      ] as const) {
        // A ring of puffs plus a disc that fills the middle. For the body, nine puffs of radius
        // 11.5 sit 23 from the centre, about 16 apart, so they overlap into a wavy edge; the disc
        // of radius 25.3 closes the inside. The head's ring comes second and lies over the body's.
        brush.around(0, y, count, () => brush.circle(0, -size, size * 0.5, lit(wool, palette)))
        brush.circle(0, y, size * 1.1, lit(wool, palette))
      }
      brush.oval(0, -64, 17, 21, lit(face, palette))
      brush.circle(0, -86, 11, wool)
      brush.mirrored(() => {
        // The white is needed for the dark eye to show on the dark face.
        brush.circle(7, -68, 4.4, '#ffffff')
        eye(brush, 7, -68, 2.6)
      })
      brush.path('M-4 -53Q0 -49 4 -53', '#ffffff', { line: 1.6 })
    },
    height: 44,
  },
  wolf: {
    names: 'wol(?:f|ves)',
    inGerman: 'wölfe',
    draw: (brush, palette) => {
      const [fur, pale] = ['#7f8795', '#eef0f2']
      brush.path('M18 -2C70 2 70 -40 50 -50C52 -32 40 -26 20 -22Z', lit(fur, palette))
      brush.mirrored(() => brush.path('M5 -88L23 -106L29 -72Z', fur))
      sitting(brush, palette, fur, pale)
      brush.mirrored(() => brush.path('M0 -47Q24 -50 30 -66Q14 -70 0 -62Z', pale))
      snout(brush, 0, -60, pale)
    },
    height: 46,
  },
  hamster: {
    names: 'hamsters?|guinea pigs?|gerbils?',
    inGerman: 'hamster|meerschweinchen',
    draw: (brush, palette) => {
      const [fur, pale] = ['#dca25e', '#fff4e2']
      brush.mirrored(() => {
        brush.circle(22, -84, 9, fur)
        brush.circle(22, -84, 5, '#efb7b3')
        brush.oval(16, -4, 11, 5, '#efb7b3')
      })
      // A single outline serves as head and body. S takes its first control point by mirroring the
      // one before, -30, 0 from 30, 0, which keeps the bottom even.
      brush.path(
        'M0 -92C36 -92 34 -64 40 -44C50 -14 30 0 0 0S-50 -14 -40 -44C-34 -64 -36 -92 0 -92Z',
        lit(fur, palette),
      )
      brush.oval(0, -24, 24, 22, pale)
      brush.mirrored(() => {
        // The cheeks reach 2 past the middle and merge; nose and mouth go over them.
        brush.circle(11, -54, 13, pale)
        eye(brush, 14, -70, 4.2)
        brush.oval(8, -34, 5, 7, '#efb7b3')
      })
      brush.oval(0, -61, 4, 3, '#d8777c')
      brush.path('M0 -58v5q-4 4 -7 0m7 0q4 4 7 0', ink, { line: 1.4 })
    },
    height: 34,
  },
} satisfies Subjects
