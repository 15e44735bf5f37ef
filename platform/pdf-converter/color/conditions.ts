import { type DotGain, darkest, grown, type Inks, labOf, lightFrom, paperWhite } from './Press'
import { screenProfile } from './screenProfile'
import { separate } from './separate'
import { type ColorTable, writeProfile } from './writeProfile'

/** How something will be printed, as print files name it. */
export interface Condition {
  /** Its name in the register of the International Color Consortium. */
  readonly identifier: string
  readonly text: string
  readonly profile: () => Uint8Array
}

/** Made when first asked for, which takes a moment. */
const once = <Value>(make: () => Value): (() => Value) => {
  let made: { readonly value: Value } | undefined
  return () => {
    made ??= { value: make() }
    return made.value
  }
}

export const conditions = {
  fogra39: {
    identifier: 'FOGRA39',
    text: 'Offset printing on coated paper, ISO 12647-2',
    profile: once(() => pressProfile('Coated paper, ISO 12647-2', { colors: 0.035, black: -0.02 })),
  },
  gracol: {
    identifier: 'CGATS TR 006',
    text: 'Offset printing on coated paper, GRACoL',
    profile: once(() => pressProfile('Coated paper, GRACoL', { colors: 0.065, black: 0.01 })),
  },
  srgb: {
    identifier: 'sRGB IEC61966-2.1',
    text: 'sRGB',
    profile: once(screenProfile),
  },
} as const satisfies Record<string, Condition>

/** Points on each side of the tables from colours to inks, and back. */
const fine = 33
const coarse = 9

/** Beyond this difference a colour counts as out of reach. */
const reachable = 3

/** A profile for a press whose solids have the published colours, and whose dots grow by so much. */
function pressProfile(name: string, gain: DotGain): Uint8Array {
  const gains = [gain.colors, gain.colors, gain.colors, gain.black]
  const steps = Array.from({ length: 256 }, (_, step) => step / 255)
  const growth = gains.map((of) => steps.map((part) => grown(part, of)))
  const shrinkage = gains.map((of) => steps.map((part) => shrunk(part, of)))

  const toLight: number[] = []
  for (let node = 0; node < coarse ** 4; node++) {
    const inks = [3, 2, 1, 0].map((place) => (Math.floor(node / coarse ** place) % coarse) / (coarse - 1))
    const [l, a, b] = labOf(lightFrom(inks as unknown as Inks))
    toLight.push((l / 100) * lightnessEnd, zero + a * unit, zero + b * unit)
  }

  const fromLight = new Float32Array(fine ** 3 * 4)
  const beyond = new Float32Array(fine ** 3)
  let guess: Inks = [0, 0, 0, 0]
  for (let l = 0; l < fine; l++)
    for (let a = 0; a < fine; a++)
      for (let step = 0; step < fine; step++) {
        // There and back, so that each point begins with its neighbour's inks.
        const b = a % 2 === 0 ? step : fine - 1 - step
        const place = (l * fine + a) * fine + b
        const at = (value: number) => (value / (fine - 1) - zero) / unit
        const { inks, distance } = separate([lightened((l / (fine - 1)) * 100), at(a), at(b)], guess)
        guess = inks
        fromLight.set(inks, place * 4)
        beyond[place] = distance > reachable ? 1 : 0
      }
  // The scale of lightness ends a little before that of the table.
  const lightness = steps.map((part) => Math.min(1, part / lightnessEnd))
  const curves = [lightness, steps, steps]
  const inks: ColorTable = { curves, side: fine, outputs: 4, grid: fromLight, after: shrinkage }
  return writeProfile({
    name,
    space: 'CMYK',
    connection: 'Lab ',
    white: paperWhite,
    toLight: { curves: growth, side: coarse, outputs: 3, grid: toLight },
    fromLight: inks,
    beyond: { curves, side: fine, outputs: 1, grid: beyond },
  })
}

/** How the tables write CIELAB: 100, 0 and a step of one. */
const lightnessEnd = 0xff00 / 0xffff
const zero = 0x8000 / 0xffff
const unit = 256 / 0xffff

/** The share of the plate that covers so much of the paper once it has grown. */
function shrunk(part: number, gain: number): number {
  const slope = 1 + 4 * gain
  return part === 0 ? 0 : (slope - Math.sqrt(slope ** 2 - 16 * gain * part)) / (8 * gain)
}

/** Shadows are spread over what ink can show, so that they don't drown in black. */
function lightened(lightness: number): number {
  const light = lightness > 8 ? ((lightness + 16) / 116) ** 3 : lightness / 903.3
  return labOf([0, darkest + light * (1 - darkest), 0])[0]
}
