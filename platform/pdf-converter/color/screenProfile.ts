import { d50 } from './Press'
import { writeProfile } from './writeProfile'

/** Light of sRGB's three colours under the light of profiles: a row each for X, Y and Z. */
const toLight = [
  [0.4360747, 0.3850649, 0.1430804],
  [0.2225045, 0.7168786, 0.0606169],
  [0.0139322, 0.0971045, 0.7141733],
] as const

const fromLight = [
  [3.1338561, -1.6168667, -0.4906146],
  [-0.9787684, 1.9161415, 0.033454],
  [0.0719453, -0.2289914, 1.4052427],
] as const

/** How profiles write a light of one. */
const full = 0x8000 / 0xffff

const linear = (value: number) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4)
const encoded = (value: number) => (value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055)

const steps = (count: number, value: (part: number) => number) =>
  Array.from({ length: count }, (_, step) => value(step / (count - 1)))
const thrice = <Value>(value: Value): readonly Value[] => [value, value, value]
/** The corners of a cube, whose last channel changes first. */
const corners = Array.from({ length: 8 }, (_, corner) => [corner >> 2, (corner >> 1) & 1, corner & 1])

/** sRGB as the profile of an output, since print files take no others. */
export const screenProfile = (): Uint8Array =>
  writeProfile({
    name: 'sRGB IEC61966-2.1 output',
    space: 'RGB ',
    connection: 'XYZ ',
    white: d50,
    toLight: {
      curves: thrice(steps(1024, linear)),
      side: 2,
      outputs: 3,
      grid: corners.flatMap((rgb) =>
        toLight.map((row) => full * row.reduce((sum, part, index) => sum + part * rgb[index]!, 0)),
      ),
    },
    fromLight: {
      mix: fromLight,
      curves: thrice(steps(4096, (part) => Math.min(1, part / full))),
      side: 2,
      outputs: 3,
      grid: corners.flat(),
      after: thrice(steps(4096, encoded)),
    },
    beyond: { curves: thrice([0, 1]), side: 2, outputs: 1, grid: corners.map(() => 0) },
  })
