/**
 * What inks look like on coated paper, worked out from the aims that ISO 12647-2 publishes: the colours of the solids on each
 * other, and how much dots grow in print. Between solids the eye mixes what lies side by side (Neugebauer), in light that the
 * paper has spread beneath the dots before it comes back (Yule and Nielsen).
 */
export type Inks = readonly [c: number, m: number, y: number, k: number]
export type Triple = readonly [number, number, number]

/** The light that colour profiles count from. */
export const d50: Triple = [0.9642, 1, 0.8249]

const paper: Triple = [95, 0, -2]
/** As gray as the paper: only so is a text in black alone a black text. */
const blackLightness = 16

/** CIELAB of the solids: bit 0 is cyan, 1 magenta, 2 yellow. */
const solids: readonly Triple[] = [
  paper,
  [55, -37, -50],
  [48, 74, -3],
  [24, 17, -46],
  [89, -5, 93],
  [50, -65, 27],
  [47, 68, 48],
  [23, 0, 0],
]

/** How much of an ink's light still comes through a solid black above it. */
const throughBlack = 0.6

/**
 * Parts by which a dot that covers half of its place grows in print, in the coloured inks and in black. What it seems to grow by
 * the spreading of light isn't among them.
 */
export interface DotGain {
  readonly colors: number
  readonly black: number
}

const toLinear = (value: number) => (value > 6 / 29 ? value ** 3 : (value - 4 / 29) * (108 / 841))
const fromLinear = (value: number) => (value > (6 / 29) ** 3 ? Math.cbrt(value) : value * (841 / 108) + 4 / 29)

/** Parts of the white, as those of XYZ to that of the light. */
function lightOf([l, a, b]: Triple): Triple {
  const middle = (l + 16) / 116
  return [toLinear(middle + a / 500), toLinear(middle), toLinear(middle - b / 200)]
}

export function labOf([x, y, z]: Triple): Triple {
  const middle = fromLinear(y)
  return [116 * middle - 16, 500 * (fromLinear(x) - middle), 200 * (middle - fromLinear(z))]
}

const white = lightOf(paper)
export const paperWhite = white.map((part, channel) => part * d50[channel]!) as unknown as Triple

/** All sixteen solids as parts of the paper's white, ready to be mixed: bit 3 is black. */
const sixteen: readonly Triple[] = Array.from({ length: 16 }, (_, index) => {
  const black = lightOf([blackLightness, 0, 0])[1] / white[1]
  return lightOf(solids[index & 7]!).map((part, channel) => {
    const below = part / white[channel]!
    return Math.sqrt(index < 8 ? below : black * (1 - throughBlack * (1 - below)))
  }) as unknown as Triple
})

export const grown = (part: number, gain: number): number => part + 4 * gain * part * (1 - part)

/** The light that comes back from covered parts of the paper, as parts of its white. */
export function lightFrom([c, m, y, k]: Inks): [number, number, number] {
  const first = [(1 - c) * (1 - m), c * (1 - m), (1 - c) * m, c * m]
  const second = [(1 - y) * (1 - k), y * (1 - k), (1 - y) * k, y * k]
  let [red, green, blue] = [0, 0, 0]
  for (let solid = 0; solid < 16; solid++) {
    const part = first[solid & 3]! * second[solid >> 2]!
    if (part === 0) continue
    const light = sixteen[solid]!
    red += part * light[0]
    green += part * light[1]
    blue += part * light[2]
  }
  return [red ** 2, green ** 2, blue ** 2]
}

/** What a full black leaves of the light: the darkest that texts and shadows become. */
export const darkest = lightFrom([0, 0, 0, 1])[1]
