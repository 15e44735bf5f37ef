import { mixed, type Rgb } from 'basics/colors'
import type { Shape } from './paintPicture'
import type { Thing } from './things'

export interface Scene {
  readonly ratio: number
  readonly colors: Readonly<Record<'ground' | 'ink' | 'accent' | 'second' | 'soft', Rgb>>
  readonly random: () => number
}

const everywhere = () => -1
const white: Rgb = [255, 255, 255]
const black: Rgb = [12, 10, 16]

/** Far quicker than the built-in one, which guards against numbers that don't occur here. */
const away = (x: number, y: number) => Math.sqrt(x * x + y * y)

const circle = (cx: number, cy: number, radius: number) => (x: number, y: number) => away(x - cx, y - cy) - radius

const box =
  (cx: number, cy: number, halfWidth: number, halfHeight: number, radius = 0) =>
  (x: number, y: number) => {
    const dx = Math.abs(x - cx) - halfWidth + radius
    const dy = Math.abs(y - cy) - halfHeight + radius
    return away(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - radius
  }

/** A leaf or petal: the part that two circles share, turned about its foot. */
const petal = (footX: number, footY: number, length: number, width: number, angle: number) => {
  const radius = (length * length) / 4 / width + width / 4
  const [sine, cosine] = [Math.sin(angle), Math.cos(angle)]
  return (x: number, y: number) => {
    const [dx, dy] = [x - footX, y - footY]
    const along = dx * sine - dy * cosine - length / 2
    const across = Math.abs(dx * cosine + dy * sine)
    return away(along, across + radius - width / 2) - radius
  }
}

const fromTo =
  (top: Rgb, bottom: Rgb, from = 0, to = 1) =>
  (_: number, y: number) =>
    mixed(top, bottom, Math.min(1, Math.max(0, (y - from) / (to - from))))

/** Brighter towards the upper left, as one light falls on everything. */
const lit =
  (color: Rgb, cx: number, cy: number, reach: number, depth = 0.32) =>
  (x: number, y: number) => {
    const side = Math.min(1, Math.max(-1, ((x - cx) * 0.8 + (y - cy) * 0.6) / reach))
    return side < 0 ? mixed(color, white, -side * depth * 0.7) : mixed(color, black, side * depth)
  }

/** Layered hills under a low sun. */
function hills({ ratio, colors, random }: Scene): Shape[] {
  const { accent, soft, second, ink } = colors
  const sky = mixed(soft, white, 0.25)
  const sunX = ratio * (0.28 + random() * 0.44)
  const sunY = 0.36 + random() * 0.08
  const shapes: Shape[] = [
    { distance: everywhere, color: fromTo(mixed(second, sky, 0.55), sky, 0, 0.62) },
    { distance: circle(sunX, sunY, 0.05), color: mixed(accent, white, 0.55), softness: 0.62, opacity: 0.8 },
    {
      distance: circle(sunX, sunY, 0.125),
      color: fromTo(mixed(accent, white, 0.25), accent, sunY - 0.12, sunY + 0.12),
    },
  ]
  const layers = 5
  for (let layer = 0; layer < layers; layer++) {
    const depth = layer / (layers - 1)
    const level = 0.5 + depth * 0.34
    const waves = [
      { speed: 0.9, rise: 0.075 },
      { speed: 2.1, rise: 0.03 },
      { speed: 4.3, rise: 0.008 },
    ].map(({ speed, rise }) => ({ speed: speed * (0.8 + random() * 0.5), shift: random() * 7, rise }))
    const height = (x: number) =>
      level - waves.reduce((sum, { speed, shift, rise }) => sum + Math.sin(x * speed * 2.4 + shift) * rise, 0)
    const color = mixed(mixed(second, sky, 0.62 * (1 - depth)), ink, depth * 0.72)
    shapes.push({
      distance: (x, y) => (height(x) - y) * 0.82,
      color: (x, y) => mixed(color, sky, Math.min(0.34, Math.max(0, (y - height(x)) * 1.1))),
    })
  }
  return shapes
}

/** Vessels on a table, each with the light on one side and its shadow on the other. */
function vessels({ ratio, colors, random }: Scene): Shape[] {
  const { accent, soft, second, ground, ink } = colors
  const wall = mixed(soft, white, 0.15)
  const table = 0.77
  const shapes: Shape[] = [
    {
      distance: everywhere,
      color: (x, y) => mixed(wall, mixed(soft, ink, 0.16), Math.min(1, (x / ratio) * 0.6 + y * 0.35)),
    },
    { distance: (_, y) => table - y, color: fromTo(mixed(second, white, 0.16), mixed(second, ink, 0.22), table, 1) },
  ]
  const count = Math.max(1, Math.min(4, Math.round(ratio * 2.6)))
  const tones = [accent, mixed(ground, white, 0.35), mixed(ink, second, 0.25), mixed(accent, soft, 0.5)]
  const offset = Math.floor(random() * tones.length)
  for (let index = 0; index < count; index++) {
    const place = (index + 0.5) / count
    const cx = ratio * (0.1 + place * 0.8) + (random() - 0.5) * 0.05
    const tall = 0.3 + random() * 0.22
    const foot = table + 0.04 + random() * 0.05
    const belly = Math.min(0.15, (ratio / count) * 0.4) * (0.8 + random() * 0.2)
    const neck = belly * (0.28 + random() * 0.3)
    const bulge = 0.3 + random() * 0.35
    const profile = (y: number) => {
      const t = Math.min(1, Math.max(0, (foot - y) / tall))
      const body = Math.exp(-(((t - bulge) / 0.3) ** 2))
      const lip = t > 0.93 ? (t - 0.93) * 0.35 : 0
      return neck + (belly - neck) * body + lip - (t < 0.03 ? (0.03 - t) * 0.5 : 0)
    }
    const color = tones[(index + offset) % tones.length]!
    shapes.push(
      {
        distance: (x, y) => away((x - cx - belly * 1.1) / 2.6, (y - foot) * 2.2) - belly * 0.5,
        color: ink,
        softness: 0.12,
        opacity: 0.42,
      },
      {
        distance: (x, y) => Math.max((Math.abs(x - cx) - profile(y)) * 0.9, Math.abs(y - foot + tall / 2) - tall / 2),
        color: (x, y) => {
          const side = (x - cx) / Math.max(0.01, profile(y))
          const shade = side < -0.35 ? mixed(color, white, Math.min(0.34, (-0.35 - side) * 0.6)) : color
          return mixed(shade, black, Math.min(0.55, Math.max(0, side + 0.25) ** 1.6 * 0.36))
        },
      },
    )
    if (index === offset % count) shapes.push(...sprig(cx, foot - tall, mixed(second, ink, 0.35), random))
  }
  return shapes
}

/** A few stems with leaves. */
function sprig(x: number, y: number, color: Rgb, random: () => number): Shape[] {
  return [-0.5, -0.08, 0.42].flatMap((lean) => {
    const length = 0.2 + random() * 0.08
    const stem: Shape = { distance: petal(x, y + 0.03, length, 0.006, lean), color: mixed(color, white, 0.1) }
    const leaves = [0.35, 0.62, 0.9].flatMap((part, index) => {
      const [leafX, leafY] = [x + Math.sin(lean) * length * part, y + 0.03 - Math.cos(lean) * length * part]
      return [-0.85, 0.85].map((side): Shape => {
        const tone = mixed(color, white, side < 0 ? 0.22 : 0.04)
        return { distance: petal(leafX, leafY, 0.085 - index * 0.014, 0.03, lean + side), color: tone }
      })
    })
    return [stem, ...leaves]
  })
}

/** Arches within arches, with steps before them. */
function arches({ ratio, colors, random }: Scene): Shape[] {
  const { accent, soft, second, ground, ink } = colors
  const cx = ratio * (0.42 + random() * 0.16)
  const tones = [mixed(soft, white, 0.2), second, mixed(accent, soft, 0.25), accent, mixed(ink, accent, 0.18)]
  const shapes: Shape[] = [{ distance: everywhere, color: fromTo(mixed(ground, soft, 0.5), soft) }]
  const widest = Math.min(ratio * 0.46, 0.42)
  tones.forEach((tone, index) => {
    const radius = widest * (1 - index * 0.19)
    const spring = 0.16 + widest + index * 0.015
    const arch = (x: number, y: number) => (y < spring ? circle(cx, spring, radius)(x, y) : Math.abs(x - cx) - radius)
    shapes.push(
      { distance: (x, y) => arch(x - 0.014, y - 0.012), color: ink, softness: 0.05, opacity: 0.3 },
      { distance: arch, color: fromTo(mixed(tone, white, 0.14), mixed(tone, ink, 0.14), spring - radius, 1) },
    )
  })
  const sun = circle(cx + widest * 0.02, 0.56, widest * 0.13)
  shapes.push({ distance: sun, color: mixed(soft, white, 0.5) })
  for (let step = 0; step < 3; step++) {
    const top = 0.86 + step * 0.05
    const half = widest * (0.62 + step * 0.34)
    shapes.push({
      distance: box(cx, top + 0.2, half, 0.2),
      color: fromTo(mixed(second, white, 0.34 - step * 0.06), mixed(second, ink, 0.12 + step * 0.06), top, top + 0.06),
    })
  }
  return shapes
}

/** Large leaves that cross the picture. */
function leaves({ ratio, colors, random }: Scene): Shape[] {
  const { accent, soft, second, ink, ground } = colors
  const tones = [
    second,
    mixed(second, ink, 0.4),
    accent,
    mixed(second, soft, 0.45),
    mixed(accent, ink, 0.3),
    mixed(soft, white, 0.3),
  ]
  const shapes: Shape[] = [{ distance: everywhere, color: fromTo(mixed(soft, white, 0.3), mixed(ground, soft, 0.75)) }]
  const stems = 4 + Math.round(ratio * 2)
  for (let stem = 0; stem < stems; stem++) {
    const footX = ratio * ((stem + 0.2 + random() * 0.6) / stems)
    const footY = 1.12 - random() * 0.06
    const angle = (footX / ratio - 0.5) * 0.9 + (random() - 0.5) * 0.3
    const length = 0.62 + random() * 0.42
    const tone = tones[stem % tones.length]!
    const leaf = petal(footX, footY, length, 0.2 + random() * 0.09, angle)
    const vein = petal(footX, footY, length * 0.94, 0.008, angle)
    const [cosine, sine] = [Math.cos(angle), Math.sin(angle)]
    shapes.push(
      { distance: (x, y) => leaf(x - 0.02, y - 0.015), color: ink, softness: 0.07, opacity: 0.28 },
      {
        distance: leaf,
        color: (x, y) => {
          const side = (x - footX) * cosine + (y - footY) * sine
          return side < 0 ? mixed(tone, white, 0.13) : mixed(tone, ink, 0.1)
        },
      },
      { distance: vein, color: mixed(tone, white, 0.4), opacity: 0.8 },
    )
  }
  return shapes
}

/** Quarter circles, circles and bars on a grid. */
function blocks({ ratio, colors, random }: Scene): Shape[] {
  const { accent, soft, second, ink, ground } = colors
  const rows = ratio < 0.8 ? 4 : 3
  const size = 1 / rows
  const columns = Math.ceil(ratio / size)
  const left = (ratio - columns * size) / 2
  const tones = [accent, second, ink, mixed(soft, white, 0.1), mixed(accent, soft, 0.5)]
  const shapes: Shape[] = [{ distance: everywhere, color: mixed(ground, soft, 0.6) }]
  let last = -1
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const [x0, y0] = [left + column * size, row * size]
      // A little larger than its place, else the ground shines through between two cells.
      const cell = box(x0 + size / 2, y0 + size / 2, size / 2 + 0.001, size / 2 + 0.001)
      let tone = Math.floor(random() * tones.length)
      if (tone === last) tone = (tone + 1) % tones.length
      last = tone
      const under = tones[(tone + 2 + Math.floor(random() * 2)) % tones.length]!
      const kind = Math.floor(random() * 5)
      const [cornerX, cornerY] = [x0 + (random() < 0.5 ? 0 : size), y0 + (random() < 0.5 ? 0 : size)]
      const form =
        kind < 2
          ? circle(cornerX, cornerY, size)
          : kind === 2
            ? circle(x0 + size / 2, y0 + size / 2, size * 0.36)
            : kind === 3
              ? (x: number, y: number) => Math.abs(away(x - cornerX, y - cornerY) - size * 0.62) - size * 0.19
              : box(x0 + size / 2, cornerY, size / 2, size / 2)
      shapes.push(
        { distance: cell, color: under },
        { distance: (x, y) => Math.max(cell(x, y), form(x, y)), color: tones[tone]! },
      )
    }
  return shapes
}

/** Rings on still water, with something round that floats. */
function ripples({ ratio, colors, random }: Scene): Shape[] {
  const { accent, soft, second, ink } = colors
  const deep = mixed(second, ink, 0.55)
  const cx = ratio * (0.3 + random() * 0.4)
  const cy = 0.5 + random() * 0.16
  const radius = 0.1 + random() * 0.03
  return [
    {
      distance: everywhere,
      color: (x, y) => {
        const far = away((x - cx) * 0.92, (y - cy) * 1.25)
        const wave = Math.sin(far * 46 - 0.6) * Math.exp(-far * 2.3)
        const base = mixed(mixed(second, soft, 0.25), deep, Math.min(1, far * 0.95 + y * 0.16))
        return wave > 0 ? mixed(base, soft, wave * 0.62) : mixed(base, ink, -wave * 0.45)
      },
    },
    { distance: circle(cx + 0.05, cy + 0.06, radius), color: ink, softness: 0.1, opacity: 0.5 },
    { distance: circle(cx, cy, radius), color: lit(accent, cx, cy, radius * 1.1, 0.42) },
    {
      distance: circle(cx - radius * 0.38, cy - radius * 0.42, radius * 0.16),
      color: white,
      softness: radius * 0.34,
      opacity: 0.75,
    },
  ]
}

/** Snowy firs at night. */
function firs({ ratio, colors, random }: Scene): Shape[] {
  const { accent, ground, second, ink } = colors
  const snow = mixed(ground, white, 0.5)
  const sky = mixed(second, ink, 0.45)
  const moonX = ratio * (0.25 + random() * 0.5)
  const shapes: Shape[] = [
    { distance: everywhere, color: fromTo(mixed(sky, ink, 0.45), mixed(sky, snow, 0.3), 0, 0.8) },
    { distance: circle(moonX, 0.25, 0.03), color: mixed(accent, white, 0.6), softness: 0.3, opacity: 0.5 },
    { distance: circle(moonX, 0.25, 0.085), color: lit(mixed(accent, white, 0.12), moonX, 0.25, 0.1) },
  ]
  for (let flake = 0; flake < 24; flake++)
    shapes.push({
      distance: circle(random() * ratio, random() * 0.8, 0.003 + random() * 0.005),
      color: snow,
      opacity: 0.85,
    })
  for (const row of [0, 1, 2]) {
    const foot = 0.72 + row * 0.12
    const count = Math.ceil(ratio * (6 - row * 1.4))
    const shift = random() * 7
    const level = (x: number) => foot - 0.02 + Math.sin(x * 3.1 + shift) * 0.025
    const tone = mixed(mixed(second, ink, 0.25 + row * 0.15), snow, 0.34 - row * 0.17)
    for (let index = 0; index < count; index++) {
      const cx = (ratio * (index + 0.25 + random() * 0.5)) / count
      shapes.push(fir(cx, level(cx) + 0.02, (0.2 + row * 0.09) * (0.8 + random() * 0.4), tone, snow))
    }
    shapes.push({
      distance: (x, y) => level(x) - y,
      color: fromTo(snow, mixed(snow, second, 0.3 - row * 0.08), foot - 0.04, foot + 0.2),
    })
  }
  return shapes
}

/** Three tiers of branches, with snow on the left. */
function fir(cx: number, foot: number, tall: number, color: Rgb, snow: Rgb): Shape {
  const tiers = [0.17, 0.23, 0.29].map((half, index) => ({
    top: foot - tall * (1 - index * 0.24),
    end: foot - tall * (0.56 - index * 0.28),
    slope: half / (0.44 + index * 0.04),
  }))
  return {
    distance: (x, y) =>
      Math.min(...tiers.map(({ top, end, slope }) => Math.max(Math.abs(x - cx) - (y - top) * slope, y - end))),
    color: (x, y) => {
      const side = (cx - x) / (y - foot + tall + 0.01)
      return side > 0.05 ? mixed(color, snow, Math.min(0.7, (side - 0.05) * 3.2)) : color
    },
  }
}

export const motifs = { hills, vessels, arches, leaves, blocks, ripples, firs } as const satisfies Record<
  string,
  (scene: Scene) => readonly Shape[]
>

/** A drawing of this kind, or a thing that is drawn as it is. */
export type Motif = keyof typeof motifs | Thing
