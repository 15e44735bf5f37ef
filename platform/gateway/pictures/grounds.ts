/*
 * Draws backgrounds as stacks of layers listed from far to near. A ground takes a Setting, works
 * out its lines and positions, and returns layers that put nothing on the canvas until their paint
 * gets a brush; smaller things such as stars, glints and lit windows take their random numbers
 * only then. Heights are fixed numbers that grow downward, while x is spread over the setting's
 * width and `beyond` on both sides. Grounds build on each other: beach and cliff reuse the sea
 * without its nearest wave, palmBeach adds to beach, and fieldOf reuses the far part of hills. The
 * table at the end ties each ground to the words that lead to it.
 */
import { anyOf } from 'basics/lists'
import { type Color, mixed } from './colors'
import { beyond, type Ground, type Layer, type Setting } from './Ground'
import { arches, leaves, ripples, tiles } from './patterns'
import { ear, green } from './subjects/parts'
import { plants } from './subjects/plants'
import type { Draw } from './subjects/Subject'
import type { Words } from './Words'

/**
 * The extra point makes the last one reach the right end or pass it, whatever the step. With a
 * width of 100, a `beyond` of 10 and a step of 12 there are 11 points, from -10 to 110.
 */
const across = ({ width }: Setting, step: number): number[] =>
  Array.from({ length: Math.ceil((width + 2 * beyond) / step) + 1 }, (_, index) => index * step - beyond)

/** Everything under a line that runs over the whole width, from left to right. */
function under(line: readonly (readonly [number, number])[]): [number, number][] {
  // Closes the line into an area by adding the lower right and then the lower left corner, at 130.
  // The line has to run from left to right, or the outline would cross itself.
  const ends = line.map(([x]) => x)
  return [...line.map(([x, y]): [number, number] => [x, y]), [Math.max(...ends), 130], [Math.min(...ends), 130]]
}

/**
 * Goes evenly from `few` at a detail of 0 to `many` at 1, rounded to a whole number: 4 and 16 at a
 * detail of 0.5 give 10.
 */
const count = ({ detail }: Setting, few: number, many: number) => Math.round(few + (many - few) * detail)

/**
 * The sun, its size and the clouds are settled here, before any painting, so repeated calls of a
 * layer's paint find them unchanged. The sun stays between 22 and 78 percent of the width, away
 * from the edges. Callers choose its height to suit their horizon.
 */
function sky(setting: Setting, sunY = 30): Layer[] {
  const { width, palette, random } = setting
  const sunX = width * (0.22 + random() * 0.56)
  const radius = 8 + random() * 5
  const clouds = Array.from({ length: count(setting, 1, 6) }, () => ({
    x: random() * (width + beyond) - beyond / 2,
    y: 6 + random() * 26,
    size: 5 + random() * 7,
  }))
  return [
    {
      depth: 0,
      paint: (brush) => {
        brush.box(-beyond, -10, width + 2 * beyond, 140, { down: [palette.sky[0], palette.sky[1], palette.sky[1]] })
        // Stars get their places inside paint, unlike the clouds. They stay in the upper 60 units,
        // and what lies lower is left to the layers in front.
        if (palette.hasStars)
          for (let star = 0; star < count(setting, 30, 120); star++)
            brush.circle(
              random() * (width + beyond) - beyond / 2,
              random() * 60,
              0.1 + random() * 0.25,
              palette.light,
              { opacity: 0.8 },
            )
        // The wide, blurred glow goes first so that the sharp disc lies on top of it.
        brush.circle(sunX, sunY, radius * 2.6, palette.sun, { blur: radius, opacity: 0.5 })
        brush.circle(sunX, sunY, radius, palette.sun)
      },
    },
    {
      depth: 0.15,
      paint: (brush) => {
        // Each cloud is four flattened ovals whose offsets and radii scale with its size. At size
        // 10 the main one has radii 10 and 5.5, and the one to its right sits 11 across and 2.5
        // down with radii 7 and 3.85.
        for (const { x, y, size } of clouds)
          for (const [dx, dy, part] of [
            [0, 0, 1],
            [1.1, 0.25, 0.7],
            [-1.1, 0.3, 0.65],
            [0.5, -0.4, 0.7],
          ] as const)
            brush.oval(
              x + dx * size,
              y + dy * size,
              part * size,
              part * size * 0.55,
              mixed(palette.sky[1], palette.light, 0.55),
              { blur: 0.3 },
            )
      },
    },
  ]
}

const sea: Ground = (setting) => {
  const { palette, random } = setting
  const waves = [52, 60, 70, 82, 95].map((level, index, { length }): Layer => {
    // Runs from 0 for the farthest wave to 1 for the nearest, here in steps of 0.25. Colour,
    // swell, wavelength, depth and bobbing all follow it, so nearer waves are darker or lighter
    // only as palette.near is, but higher and longer: the swell grows from 0.4 to 2.6.
    const share = index / (length - 1)
    const color = mixed(mixed(palette.far, palette.sky[1], 0.3), palette.near, share)
    const [shift, height] = [random() * 7, 0.4 + share * 2.2]
    const line = across(setting, 0.8).map((x) => [x, level + Math.sin(x / (3 + share * 7) + shift) * height] as const)
    return {
      depth: 0.25 + share * 0.6,
      bob: height * 0.6,
      paint: (brush) => {
        brush.polygon(under(line), { down: [mixed(color, palette.light, 0.22), color, color] })
        // A glint starts from a point of the wave's own line and sits 1.5 to 7.5 units lower, so
        // it follows the swell instead of floating above it.
        for (let glint = 0; glint < count(setting, 4, 16); glint++) {
          const [x, y] = anyOf(line, random())
          brush.oval(x, y + 1.5 + random() * 6, 1 + random() * 3 * (share + 0.3), 0.18 + share * 0.12, palette.light, {
            opacity: 0.45,
          })
        }
      },
    }
  })
  return [...sky(setting, 32), ...waves]
}

/** The sea behind a strip of sand. */
const beach: Ground = (setting) => {
  const { palette } = setting
  const sand = mixed('#ecd3a4', palette.far, 0.2)
  // The shore swings between 75.6 and 80.4. That is why the sea's nearest wave, at 95, is cut off
  // below: it would otherwise come in over the sand.
  const line = across(setting, 2).map((x) => [x, 78 + Math.sin(x / 19) * 2.4] as const)
  const foam = line.map(([x, y]) => [x, y - 1.3] as const)
  return [
    ...sea(setting).slice(0, -1),
    {
      depth: 0.7,
      paint: (brush) => {
        // The foam has the same shape as the sand but starts 1.3 higher. Painted first, it is
        // covered by the sand except for that thin strip.
        brush.polygon(under(foam), palette.light, { opacity: 0.8 })
        brush.polygon(under(line), { down: [sand, mixed(sand, palette.near, 0.2)] })
      },
    },
  ]
}

/**
 * `side` only flips the sign of x, so 1 and -1 give mirrored leaves. Both grow from the origin,
 * which lets the caller place and turn them at the top of a trunk.
 */
const leaf = (side: 1 | -1) =>
  `M0 0C${side * 14} -15 ${side * 36} -13 ${side * 48} 10C${side * 32} -4 ${side * 14} -3 0 0Z`

/** A beach between two palms. */
const palmBeach: Ground = (setting) => {
  const { width, palette, random } = setting
  // Within this function the name hides the imported pattern `leaves`.
  const leaves = mixed('#3f8f55', palette.near, 0.25)
  const palms = [
    { x: width * 0.1, size: 0.72 + random() * 0.08, side: 1 },
    { x: width * 0.9, size: 0.6 + random() * 0.08, side: -1 },
  ] as const
  return [
    ...beach(setting),
    {
      depth: 0.8,
      paint: (brush) => {
        for (const { x, size, side } of palms)
          brush.at(x, 92, size, () => {
            // The trunk ends at 14 across and 88 up, and the leaves are attached at that same
            // point, so the two places must change together. `side` makes both palms lean towards
            // the middle. At size 0.72 the crown is at 92 - 88 * 0.72, or about 28.6. Four turns,
            // each with both mirrored leaves, make eight leaves per palm.
            brush.path(`M0 0Q${side * 2} -50 ${side * 14} -88`, mixed('#8a6242', palette.near, 0.3), { line: 5 })
            for (const turn of [-62, -34, -8, 20])
              for (const way of [1, -1] as const)
                brush.at(
                  side * 14,
                  -88,
                  1,
                  () => brush.path(leaf(way), { down: [mixed(leaves, palette.light, 0.25), leaves] }),
                  turn * way,
                )
          })
      },
    },
  ]
}

/** A rock over the sea, with room to stand on. */
const cliff: Ground = (setting) => {
  const { width, palette, random } = setting
  const edge = width * (0.7 + random() * 0.1)
  const top = across(setting, 3).filter((x) => x < edge)
  const rock = mixed(mixed('#8a7464', palette.far, 0.4), palette.near, 0.25)
  const grass = mixed('#7fa65a', palette.near, 0.3)
  const brink = top.map((x) => [x, 83 + Math.sin(x / 11) * 1.2] as const)
  // Carries on from where the brink ends: down the right side, then along the bottom to the left.
  // Together they already form a closed area, so under() isn't needed, but the order of the points
  // matters.
  const face = [
    [edge + 2, 84],
    [edge + 1, 90],
    [edge + 6, 97],
    [edge + 5, 130],
    [-beyond, 130],
  ] as const
  return [
    ...sea(setting).slice(0, -1),
    {
      depth: 0.75,
      paint: (brush) => {
        brush.polygon([...brink, ...face], { down: [mixed(rock, palette.light, 0.15), rock, palette.near] })
        // The grass runs along the brink and then back from right to left, with a ragged lower
        // edge between 93 and 96. toReversed() gives a copy; reversing `top` in place would turn
        // it around again at the next paint.
        brush.polygon(
          [...brink, [edge + 2, 84], [edge - 5, 90], ...top.toReversed().map((x) => [x, 93 + random() * 3] as const)],
          {
            down: [mixed(grass, palette.light, 0.3), grass],
          },
        )
      },
    },
  ]
}

/** Ranges that come nearer; the line says how high each point of one is. */
const ranges = (
  setting: Setting,
  levels: readonly number[],
  lineOf: (level: number, share: number) => (x: number) => number,
): Layer[] =>
  levels.map((level, index) => {
    const { palette } = setting
    // Needs at least two levels, since a single one would divide 0 by 0 and give NaN for colour
    // and depth.
    const share = index / (levels.length - 1)
    const color = mixed(mixed(palette.far, palette.sky[1], 0.35), palette.near, share)
    // lineOf is called once per range and the function it returns once per point. Random numbers
    // must be drawn in the outer call, or neighbouring points would no longer form a smooth line.
    const height = lineOf(level, share)
    const line = across(setting, 0.8).map((x) => [x, height(x)] as const)
    return {
      depth: 0.2 + share * 0.7,
      paint: (brush) => brush.polygon(under(line), { down: [color, mixed(color, palette.sky[1], 0.28)] }),
    }
  })

const hills: Ground = (setting) => {
  const { random } = setting
  return [
    ...sky(setting, 34),
    ...ranges(setting, [50, 60, 72, 86], (level, share) => {
      // Two sine waves make the outline: a broad one, whose height shrinks from 7 for the farthest
      // range to 4.2 for the nearest, and a small, quicker one.
      const [a, b] = [random() * 7, random() * 7]
      return (x) => level + Math.sin(x / 17 + a) * 7 * (1 - share * 0.4) + Math.sin(x / 7 + b) * 1.6
    }),
  ]
}

/** Rows of a plant between the hills and whoever looks at them. */
const fieldOf =
  (paintPlant: Draw, breadth: number, earth: Color): Ground =>
  (setting) => {
    const { palette, random } = setting
    const rows = [66, 74, 86, 104].map((foot, index): Layer => {
      // Each row is half as large again as the one behind it: 0.13, 0.195, 0.2925 and about 0.44.
      // The distance between plants grows along with it, so a `breadth` of 17 puts them 2.21 apart
      // in the first row.
      const size = 0.13 * 1.5 ** index
      // Hides the imported `plants` within this function.
      const plants = across(setting, size * breadth).map((x) => ({
        x: x + random() * size * breadth * 0.4,
        y: foot + random() * size * 8,
      }))
      return {
        depth: 0.4 + index * 0.15,
        paint: (brush) => {
          const color = mixed(earth, palette.near, 0.15 * index)
          // The earth begins above the row's own foot, high enough to cover the feet of the row
          // behind. The third row's starts at 86 - 0.2925 * 45, about 72.8, while the second
          // stands at 74 or a little lower.
          brush.box(-beyond, foot - size * 45, setting.width + 2 * beyond, 80, {
            down: [color, mixed(color, palette.near, 0.3)],
          })
          // The tilt comes from x and not from random, so a plant leans the same way in each
          // paint, by 7 at most to either side.
          for (const { x, y } of plants) brush.at(x, y, size, () => paintPlant(brush, palette), Math.sin(x) * 7)
        },
      }
    })
    // Keeps the two sky layers and the two far ranges of hills. The two nearest ranges give way to
    // the rows.
    return [...hills(setting).slice(0, -2), ...rows]
  }

const mountains: Ground = (setting) => {
  const { palette, random } = setting
  // The peaks stand 30 percent of the width apart, each shifted by up to 12 percent, so they keep
  // their order and never fall on one spot. Their flat feet at 90 are hidden by the ranges in
  // front.
  const peaks = Array.from({ length: 4 }, (_, index) => ({
    x: setting.width * (0.05 + index * 0.3 + random() * 0.12),
    y: 20 + random() * 16,
    side: 26 + random() * 12,
  }))
  const rock = mixed(palette.far, palette.near, 0.35)
  return [
    ...sky(setting, 22),
    {
      depth: 0.25,
      paint: (brush) => {
        for (const { x, y, side } of peaks) {
          brush.polygon(
            [
              [x, y],
              [x + side, 90],
              [x - side, 90],
            ],
            { down: [mixed(rock, palette.sky[1], 0.1), mixed(rock, palette.sky[1], 0.6)] },
          )
          brush.polygon(
            [
              [x, y],
              [x + side, 90],
              [x + side * 0.1, 90],
              [x - 2, y + 22],
              [x + 3, y + 12],
            ],
            palette.near,
            { opacity: 0.28 },
          )
          const foot = y + 13
          // Half the mountain's breadth 13 units below its top, by similar triangles, so the
          // corners of the snow lie on the flanks. With y 25 and side 30 it is 30 * 13 / 65 = 6.
          // The 13 here and in `foot` belong together, as do the 90 and the foot of the mountain.
          const half = (side * 13) / (90 - y)
          brush.polygon(
            [
              [x, y],
              [x + half, foot],
              [x + half * 0.45, foot - 2.5],
              [x + half * 0.1, foot + 2],
              [x - half * 0.4, foot - 2],
              [x - half, foot],
            ],
            palette.light,
          )
        }
      },
    },
    ...ranges(setting, [66, 76, 88], (level) => {
      const shift = random() * 7
      return (x) => level + Math.sin(x / 13 + shift) * 4 + Math.sin(x / 4.1 + shift * 2) * 0.9
    }),
  ]
}

const desert: Ground = (setting) => {
  const { random } = setting
  return [
    ...sky(setting, 38),
    ...ranges(setting, [56, 66, 78, 92], (level) => {
      // Both are drawn once per range: where its dunes begin, and how long each one is, between 38
      // and 58.
      const [shift, length] = [random() * 40, 38 + random() * 20]
      // Repeats one rounded dune that rises 9 units above the level in its middle and meets the
      // next in a sharp dip. With shift 0, length 50 and level 56, x 25 gives 47 and x 0 gives 56.
      // The 200 keeps the left operand of % positive for points left of the picture, where
      // JavaScript would return a negative remainder.
      return (x) => level - 9 * (1 - Math.abs((((x + shift + 200) % length) / length) * 2 - 1) ** 1.6)
    }),
  ]
}

const woods =
  (isSnowy: boolean): Ground =>
  (setting) => {
    const { width, palette, random } = setting
    const lit = isSnowy ? palette.light : palette.sky[1]
    const rows = [54, 66, 82].map((level, index, { length }): Layer => {
      const share = index / (length - 1)
      const color = mixed(mixed(palette.far, palette.sky[1], 0.25), palette.near, 0.2 + share * 0.8)
      // Trees grow from 15 to 41 units before their random share, and each nearer row has two
      // fewer. Array.from passes only value and index, so `all` takes its default, which must
      // equal the length above it. Every tree has its own slot of the width: of 10 trees, number 3
      // with a random 0.5 stands at 0.34 of it.
      const size = 15 + share * 26
      const trees = Array.from(
        { length: count(setting, 6, 15) - index * 2 },
        (_, tree, all = count(setting, 6, 15) - index * 2) => ({
          x: ((tree + random() * 0.8) / all) * (width + 2 * beyond) - beyond,
          height: size * (0.8 + random() * 0.5),
        }),
      )
      return {
        depth: 0.2 + share * 0.7,
        paint: (brush) => {
          for (const { x, height } of trees)
            for (const part of [0, 1, 2]) {
              // A tree is three triangles, each lower and wider than the last, and later ones
              // overlap earlier ones. At level 54 and height 20 the tops are at 38, 42.8 and 47.6
              // and the half widths are 2.6, 3.6 and 4.6.
              const [top, half] = [level + 4 - height * (1 - part * 0.24), height * (0.13 + part * 0.05)]
              brush.polygon(
                [
                  [x, top],
                  [x + half, top + height * 0.42],
                  [x - half, top + height * 0.42],
                ],
                isSnowy
                  ? { across: [palette.light, color, color] }
                  : { across: [mixed(color, palette.light, 0.18), color] },
              )
            }
          const earth = isSnowy ? mixed(color, palette.light, 0.85) : color
          brush.box(-beyond, level, width + 2 * beyond, 80, { down: [earth, mixed(earth, lit, 0.3)] })
        },
      }
    })
    return [...sky(setting, 26), ...rows]
  }

const city: Ground = (setting) => {
  const { width, palette, random } = setting
  const rows = [0, 0.5, 1].map((share): Layer => {
    const color = mixed(mixed(palette.far, palette.sky[1], 0.35), palette.near, share)
    const houses: { x: number; top: number; side: number }[] = []
    // Houses are set side by side until the row has passed the right edge. `side` is at least 6,
    // so the loop always moves on; now and then a gap of 1.5 follows a house.
    for (let x = -beyond; x < width + beyond; ) {
      const side = 6 + random() * 7 + share * 3
      // Nearer rows start lower, from 56 to 80 instead of 34 to 58, so that the far houses can
      // still be seen above them.
      houses.push({ x, side, top: 34 + share * 22 + random() * 24 })
      x += side + (random() < 0.3 ? 1.5 : 0)
    }
    return {
      depth: 0.2 + share * 0.7,
      paint: (brush) => {
        for (const { x, top, side } of houses) {
          // The extra 0.1 makes neighbours overlap slightly, which hides the seams between them.
          brush.box(x, top, side + 0.1, 130 - top, { down: [color, mixed(color, palette.sky[1], 0.25)] })
          if (random() < 0.3) brush.box(x + side / 2 - 0.2, top - 5, 0.4, 6, color)
          // Windows leave a margin at both walls: a house 10 wide has room for four across, at
          // 1.2, 3.5, 5.8 and 8.1. Each is lit with a chance of 25 to 55 percent, depending on
          // detail, and dark ones aren't painted at all.
          for (let row = top + 2.5; row < 98; row += 3.4)
            for (let window = x + 1.2; window < x + side - 1.6; window += 2.3)
              if (random() < 0.25 + 0.3 * setting.detail)
                brush.box(window, row, 1.1, 1.7, random() < 0.15 ? palette.accent : palette.sun, {
                  opacity: 0.35 + share * 0.5,
                })
        }
      },
    }
  })
  const street = mixed(palette.near, '#15161c', 0.45)
  return [
    ...sky(setting, 24),
    ...rows,
    {
      depth: 0.9,
      paint: (brush) => {
        brush.box(-beyond, 84, width + 2 * beyond, 50, { down: [mixed(street, palette.sky[1], 0.25), street] })
        // Dashes 6 long at every 12 units make the broken line along the street.
        for (const x of across(setting, 12)) brush.box(x, 94, 6, 0.8, palette.light, { opacity: 0.7 })
      },
    },
  ]
}

const space: Ground = ({ width, palette, random, detail }) => {
  // The planet is settled here because both the disc and its ring depend on these numbers.
  const [x, y, size] = [width * (0.25 + random() * 0.5), 44 + random() * 10, 20 + random() * 6]
  return [
    {
      depth: 0,
      paint: (brush) => {
        brush.box(-beyond, -10, width + 2 * beyond, 140, { down: ['#070918', mixed('#0d1033', palette.far, 0.35)] })
        brush.oval(width * random(), 60, 45, 18, palette.accent, { blur: 14, opacity: 0.28 })
        brush.oval(width * random(), 25, 38, 14, palette.far, { blur: 12, opacity: 0.5 })
        // From 90 stars to 250 at full detail. The fourth power keeps nearly all of them tiny: a
        // random 0.5 gives a radius of about 0.11, while the largest possible is 0.53.
        for (let star = 0; star < 90 + detail * 160; star++)
          brush.circle(
            random() * (width + 2 * beyond) - beyond,
            random() * 100,
            0.08 + random() ** 4 * 0.45,
            palette.light,
          )
      },
    },
    {
      depth: 0.4,
      paint: (brush) => {
        brush.circle(x, y, size * 1.15, palette.accent, { blur: 5, opacity: 0.35 })
        brush.circle(x, y, size, {
          across: [mixed(palette.accent, palette.light, 0.45), palette.accent, mixed(palette.accent, '#070918', 0.75)],
        })
        // Draws just the lower half of an ellipse, the part that passes in front of the planet.
        // The arc's ends are exactly one diameter apart, and the sweep flag of 0 leads it below
        // the centre. For size 20 it reaches 34 to each side and 7 down, before the tilt.
        brush.at(
          x,
          y,
          1,
          () =>
            brush.path(`M${-size * 1.7} 0A${size * 1.7} ${size * 0.35} 0 0 0 ${size * 1.7} 0`, palette.light, {
              line: 1.4,
              opacity: 0.85,
            }),
          -14,
        )
      },
    },
  ]
}

/** A wall and a table in the light of a window. */
const room: Ground = ({ width, palette, random }) => {
  const wall = mixed(palette.sky[1], palette.light, 0.35)
  const slant = 14 + random() * 12
  const left = width * (0.12 + random() * 0.35)
  return [
    {
      depth: 0,
      paint: (brush) => {
        brush.box(-beyond, -10, width + 2 * beyond, 140, {
          across: [mixed(wall, palette.light, 0.4), mixed(wall, palette.far, 0.55)],
        })
        // Two slanted patches of window light, 14 wide and 17 apart, which leaves a bar of 3
        // between them. They run from 8 to 64 and so end above the table.
        for (const pane of [0, 1])
          brush.path(`M${left + pane * 17} 8l14 0l${slant} 56l-14 0Z`, palette.light, { opacity: 0.55, blur: 0.8 })
      },
    },
    {
      depth: 0.3,
      paint: (brush) => {
        const table = mixed(palette.far, palette.light, 0.25)
        brush.box(-beyond, 74, width + 2 * beyond, 60, { down: [table, mixed(table, palette.near, 0.5)] })
        // A bright edge that starts just above the table and reaches a little into it, so no wall
        // shows between them.
        brush.box(-beyond, 73.4, width + 2 * beyond, 0.9, palette.light, { opacity: 0.6 })
      },
    },
  ]
}

/**
 * A ground with the words that lead to it. `seen` matters where a prompt names more than gets
 * drawn: "lighthouse" leads to the cliff, but the cliff's `seen` leaves that word out, as its
 * drawing has none.
 */
export interface Place extends Words {
  readonly draw: Ground
  /** The words of what is really seen there, where these are others than a prompt finds it by. */
  readonly seen?: RegExp
}

/** Places and patterns, each by its name. A prompt gets the first that it speaks of. */
export const grounds = {
  cliff: { inPrompts: 'cliffs?|lighthouses?', draw: cliff, seen: /\b(?:cliffs?|coast|sea|ocean)\b/i },
  palms: {
    names: 'palms|palm trees?',
    inPrompts: 'palm|tropical beach',
    inGerman: 'palmen',
    draw: palmBeach,
    seen: /\b(?:palms?(?: trees?)?|beach|sand|coast|sea|ocean)\b/i,
  },
  beach: {
    names: 'beach(?:es)?',
    inGerman: 'strand',
    words: 'strand\\p{L}+',
    inPrompts: 'beach\\p{L}*|sand|coast|shore|crabs?',
    draw: beach,
    seen: /\b(?:beach|sand|sandy|coast|shore|sea|ocean|waves?)\b/i,
  },
  sea: {
    inPrompts: 'sea|ocean|waves?|lake|water|surf\\p{L}*|harbou?r|sail\\p{L}*|boats?|ships?|island|river|fish',
    inGerman: 'meer',
    draw: sea,
    seen: /\b(?:sea|ocean|waves?|lake|water)\b/i,
  },
  space: {
    inPrompts: 'space|planets?|galaxy|rockets?|astronauts?|universe|cosmic|orbit',
    inGerman: 'weltraum|weltall',
    draw: space,
    seen: /\b(?:outer|space|planets?|universe|stars?)\b/i,
  },
  mountains: {
    names: 'mountains?',
    // "Berg" is the name of many people.
    inGerman: 'bergen?',
    words: 'alps|hik(?:e|es|ing)|ski(?:ing)?|wander(?:n|ung|ungen|tag)|alpen',
    inPrompts: 'peaks?|summit|ski\\p{L}*|camping|berg|gebirge',
    draw: mountains,
    seen: /\b(?:snowy?|mountains?|alps|peaks?|hills?|berg|gebirge)\b/i,
  },
  city: {
    names: 'city',
    inGerman: 'stadt',
    words: 'cities|urban|skyline|stadt(?:fest|führung|lauf)|städte',
    inPrompts: 'street|buildings?|town|downtown|office|cars?|tax[iy]\\p{L}*|neon|cyber\\p{L}*',
    draw: city,
    seen: /\b(?:city|cities|street|skyline|buildings?|town|downtown)\b/i,
  },
  firs: {
    inPrompts: 'firs?|snowy (?:wood|forest)',
    draw: woods(true),
    seen: /\b(?:firs?|snowy|snow|woods?|forest)\b/i,
  },
  forest: {
    names: 'forests?',
    inGerman: 'wald',
    words: 'woods|wald\\p{L}+|wälder',
    inPrompts: 'wood|jungle|trees?|deer|fox|bear',
    draw: woods(false),
    seen: /\b(?:forest|woods?|trees)\b/i,
  },
  'wheat field': {
    names: '(?:wheat|corn|barley) ?fields?|fields? of (?:wheat|corn|barley)',
    inGerman: '(?:weizen|korn|getreide)feld(?:er)?',
    draw: fieldOf(ear, 17, '#dba63e'),
  },
  'sunflower field': {
    names: 'sunflower fields?|fields? of sunflowers',
    inGerman: 'sonnenblumenfeld(?:er)?',
    draw: fieldOf(plants.sunflower.draw, 78, green),
  },
  desert: {
    inPrompts: 'desert|dunes?|camels?|canyon',
    inGerman: 'wüste',
    draw: desert,
    seen: /\b(?:desert|dunes?|sandy?)\b/i,
  },
  hills: {
    inPrompts:
      'hills?|landscape|meadow|fields?|valley|countryside|nature|sky|clouds?|balloons?|house|home|farm|park|garden|horse|bicycles?',
    inGerman: 'wiese|himmel',
    draw: hills,
    seen: /\b(?:hills?|landscape|meadow|fields?|countryside|nature|sky|clouds?)\b/i,
  },
  blocks: {
    inPrompts:
      'abstract|patterns?|shapes|tiles|blocks|geometric|background|texture|gradient|poster|party|festival|music',
    draw: tiles,
    seen: /\b(?:abstract|patterns?|shapes|tiles|blocks|geometric)\b/i,
  },
  leaves: { inPrompts: 'leaf|leaves|foliage', draw: leaves },
  arches: { inPrompts: 'arch(?:es|way)?|museum|gallery', draw: arches, seen: /\b(?:arch(?:es|way)?)\b/i },
  ripples: { inPrompts: 'ripples?|pond|calm', draw: ripples, seen: /\b(?:ripples?|pond)\b/i },
  room: { inPrompts: 'rooms?|indoors|walls?', draw: room },
} as const satisfies Readonly<Record<string, Place>>

export { hills, room, sea }
