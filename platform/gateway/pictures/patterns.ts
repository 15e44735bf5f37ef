/*
 * Builds backgrounds out of plain shapes, in units of which the picture is 100 high and `width`
 * wide. A ground gives its layers from back to front, and the rearmost reaches beyond both sides
 * of the picture. Random numbers are drawn while a ground is built and not while it is painted, so
 * a layer looks the same however often it is painted. The order of those draws is part of what a
 * seed means: one more or one fewer changes what follows it.
 */
import { anyOf, inTurn } from 'basics/lists'
import { type Color, mixed, type Palette } from './colors'
import { beyond, type Ground, type Layer } from './Ground'

// Pictures of nothing in particular, which go with anything.

const wall = (width: number, { sky, light }: Palette): Layer => ({
  depth: 0,
  // From 10 above the picture to 30 below it, so no bare edge shows where the layer is moved a
  // little.
  paint: (brush) =>
    brush.box(-beyond, -10, width + 2 * beyond, 140, { down: [mixed(sky[1], light, 0.3), mixed(sky[0], sky[1], 0.4)] }),
})

/** With a large disk, before which something hangs. */
export const plainWall: Ground = ({ width, palette }) => [
  wall(width, palette),
  {
    depth: 0.1,
    paint: (brush) =>
      brush.circle(width / 2, 50, Math.min(width, 100) * 0.42, mixed(palette.sky[1], palette.light, 0.6)),
  },
]

/** Large ones that cross the picture. */
export const leaves: Ground = ({ width, palette, random }) => {
  // Seven at a width of 100: 4 and 2.5 rounded up to 3.
  const { far, near, accent, light } = palette
  const tones = [far, mixed(far, near, 0.55), accent, mixed(far, light, 0.5), mixed(accent, near, 0.4), light]
  const count = 4 + Math.round(width / 40)
  const stems = Array.from({ length: count }, (_, stem): Layer => {
    // Each stem keeps to the middle 60 % of its own share of the width, so chance can't heap them
    // all in one place.
    const x = width * ((stem + 0.2 + random() * 0.6) / count)
    const [length, breadth] = [66 + random() * 44, 22 + random() * 9]
    // They lean outwards like a fan: up to 25 degrees by their place and up to 8.5 more by chance.
    const turn = (x / width - 0.5) * 50 + (random() - 0.5) * 17
    const color = inTurn(tones, stem)
    // One half of a leaf, from its root at 0 up to its tip and straight back. The curve bulges
    // half as far as `breadth`, since that is where its control point lies.
    const half = (side: 1 | -1) => `M0 0Q${side * breadth} ${length * -0.5} 0 ${-length}Z`
    // The root lies at 108, below the lower edge, so leaves seem to grow in from outside.
    const paint: Layer['paint'] = (brush) => brush.at(x, 108, 1, () => paintLeaf(brush), turn)
    const paintLeaf = (brush: Parameters<Layer['paint']>[0]) => {
      brush.at(2, 1.5, 1, () => brush.path(`${half(1)}${half(-1)}`, near, { blur: 2.4, opacity: 0.35 }))
      brush.path(half(-1), mixed(color, light, 0.16))
      brush.path(half(1), mixed(color, near, 0.14))
      brush.path(`M0 0V${length * -0.94}`, mixed(color, light, 0.45), { line: 0.4 })
    }
    return { depth: 0.3 + (stem % 3) * 0.2, bob: 0.8, paint }
  })
  return [wall(width, palette), ...stems]
}

/** Arches within arches, with steps before them. */
export const arches: Ground = ({ width, palette, random }) => {
  const { sky, far, near, accent, light } = palette
  const middle = width * (0.42 + random() * 0.16)
  const widest = Math.min(width * 0.46, 42)
  const tones = [mixed(sky[1], light, 0.4), far, mixed(accent, light, 0.25), accent, mixed(near, accent, 0.18)]
  return [
    wall(width, palette),
    ...tones.map((tone, index): Layer => {
      // With `widest` at 42 the radii are 42, 34, 26, 18 and 10. All arches bend around the same
      // height, 58, so their tops go down from 16 to 48 and a band of each stays in sight.
      const radius = widest * (1 - index * 0.19)
      const outline = `M${-radius} 130V${16 + widest}a${radius} ${radius} 0 0 1 ${2 * radius} 0V130Z`
      return {
        depth: 0.15 + index * 0.08,
        paint: (brush) => {
          brush.at(middle + 1.4, 1.2, 1, () => brush.path(outline, near, { blur: 2, opacity: 0.35 }))
          brush.at(middle, 0, 1, () =>
            brush.path(outline, { down: [mixed(tone, light, 0.15), mixed(tone, near, 0.2)] }),
          )
        },
      }
    }),
    {
      depth: 0.55,
      paint: (brush) => {
        brush.circle(middle, 56, widest * 0.13, light)
        for (const step of [0, 1, 2]) {
          // The steps get wider and lower: half widths of 26, 40 and 55 at a `widest` of 42, with
          // tops at 86, 91 and 96. Each later one covers the foot of the one before.
          const half = widest * (0.62 + step * 0.34)
          const color = mixed(far, light, 0.34 - step * 0.1)
          brush.box(middle - half, 86 + step * 5, 2 * half, 40, { down: [color, mixed(color, near, 0.5)] })
        }
      },
    },
  ]
}

/** A quarter of a disk, a disk, a quarter of a ring and a half, in a square of 1 around 0. */
const tileForms = [
  'M-.5 -.5H.5A1 1 0 0 1 -.5 .5Z',
  'M-.36 0A.36 .36 0 0 1 .36 0A.36 .36 0 0 1 -.36 0Z',
  'M-.07 -.5H.31A.81 .81 0 0 1 -.5 .31V-.07A.43 .43 0 0 0 -.07 -.5Z',
  'M-.5 -.5H.5V0H-.5Z',
]

export const tiles: Ground = ({ width, palette, random }) => {
  const { far, near, accent, light, sky } = palette
  const tones = [accent, far, near, light, mixed(accent, sky[1], 0.5)]
  // Both sizes fill the height exactly, with four rows of 25 or three of a third of 100.
  const size = width < 80 ? 25 : 100 / 3
  // Counted from the middle to one side and rounded up, so the tiles are symmetrical and reach
  // past `beyond`.
  const columns = Math.ceil((width / 2 + beyond) / size)
  const cells: { x: number; y: number; under: string; over: string; form: string; turn: number }[] = []
  for (let y = size / 2; y < 100; y += size)
    for (let column = -columns; column < columns; column++) {
      // The form's tone lies 1 to 4 places further round the five than this one, so it can't
      // vanish on its own ground.
      const tone = Math.floor(random() * tones.length)
      cells.push({
        x: width / 2 + (column + 0.5) * size,
        y,
        under: inTurn(tones, tone),
        over: inTurn(tones, tone + 1 + Math.floor(random() * (tones.length - 1))),
        form: anyOf(tileForms, random()),
        turn: Math.floor(random() * 4) * 90,
      })
    }
  const paint: Layer['paint'] = (brush) => {
    // A little larger than their places, else the ground shines through between two of them.
    for (const { x, y, under } of cells) brush.box(x - size / 2, y - size / 2, size + 0.2, size + 0.2, under)
    // In a second pass, as the slightly larger boxes would otherwise cover the edges of forms
    // beside them.
    for (const { x, y, over, form, turn } of cells) brush.at(x, y, size + 0.2, () => brush.path(form, over), turn)
  }
  return [{ depth: 0.1, paint }]
}

/**
 * Appends the opacity to a colour of six hex digits: '#102030' at 0.5 becomes '#10203080'. It has
 * to lie between 0 and 1, and small ones are padded to two digits.
 */
const clear = (color: Color, opacity: number): Color =>
  `${color}${Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0')}`

/** Rings on still water, with something round that floats. */
export const ripples: Ground = ({ width, palette, random }) => {
  const { far, near, accent, light, sky } = palette
  const [x, y, radius] = [width * (0.3 + random() * 0.4), 50 + random() * 16, 10 + random() * 3]
  const count = Math.ceil(width / 14) + 7
  // Many blurred lines would take seconds, and one shape with all of them as its colours takes as long as any other.
  const rings = Array.from({ length: count * 8 + 1 }, (_, step) => {
    // A wave of eight steps to a ring: 1 at step 0, 0 at step 4 and 1 again at step 8.
    const height = (1 + Math.cos((step / 4) * Math.PI)) / 2
    // Crests start at 0.63 and hold it for the first ring, then fade to about 0.42 at step 16.
    const opacity = (0.4 + 0.23 * height) / Math.max(1, step / 8) ** 0.6
    return clear(mixed(near, mixed(sky[1], light, 0.2), height), opacity)
  })
  return [
    {
      depth: 0.1,
      paint: (brush) => {
        brush.box(-beyond, -10, width + 2 * beyond, 140, { down: [mixed(far, sky[1], 0.2), mixed(far, near, 0.7)] })
        // As many radii as there are rings, so one ring is 14.6 wide and 10.8 high, flattened as
        // on water seen from the side.
        brush.oval(x, y, count * 14.6, count * 10.8, { outward: rings })
      },
    },
    {
      depth: 0.5,
      bob: 1.6,
      paint: (brush) => {
        brush.circle(x + 5, y + 6, radius, near, { blur: 4, opacity: 0.5 })
        brush.circle(x, y, radius, { across: [mixed(accent, light, 0.25), accent, mixed(accent, near, 0.6)] })
        brush.circle(x - radius * 0.38, y - radius * 0.42, radius * 0.2, light, { blur: radius * 0.12, opacity: 0.75 })
      },
    },
  ]
}
