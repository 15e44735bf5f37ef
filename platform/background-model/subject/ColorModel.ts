import type { Colors } from '../Colors'
import type { Region } from '../Plane'

/**
 * One colour of a model, which may change evenly over the picture, as a wall does in the light of a window. Places count from 0 to
 * 1 along the picture's longer side.
 */
interface Tone {
  readonly x: number
  readonly y: number
  /** For each channel its value at that place, and its change to the right and downwards. */
  readonly slope: Float64Array
  /** How narrowly the colour keeps to its slope: the inverse of the channels' covariance, as xx, xy, xz, yy, yz, zz. */
  readonly colorSpread: Float64Array
  /** How narrowly it keeps to its place: xx, xy, yy. */
  readonly placeSpread: Float64Array
  /** The logarithms of the chances of its own colour at its own place. */
  readonly mostOfColor: number
  readonly mostOfPlace: number
}

const toneCount = 10

/** How often samples look for a better group: first by colour and place alone, then by what each tone has learned. */
const firstRounds = 8
const rounds = 4

/** Two like colours at opposite sides are as far apart as two that differ by so much at one place. */
const acrossThePicture = 60

const samplesAtMost = 5000
/** Fewer say nothing about a colour. */
const samplesAtLeast = 12

/** Hardly a picture is cleaner than that: the least variance of a channel. */
const leastVariance = 6

/** Of a part: a smaller tone may be anything. */
const smallTone = 0.015

/** Of surprise, which is a logarithm. */
const hardlyLess = 3.5
const strange = 4

/** Whatever has been learned, a pixel may have any colour. */
const anyColor = 0.02 / 256 ** 3

/** The colours of a part of a picture, and where in it they lie. */
export class ColorModel {
  private constructor(
    private readonly tones: readonly Tone[],
    /** What each tone was learned from. */
    private readonly samples: readonly (readonly Sample[])[],
  ) {}

  /** Nothing where the part is too small to learn from. */
  static of(colors: Colors, part: Region): ColorModel | undefined {
    const samples = samplesOf(colors, part)
    if (samples.length < samplesAtLeast * 2) return undefined
    let groups = firstGroups(samples)
    let tones: readonly Tone[] = []
    for (let round = 0; round < rounds; round++) {
      tones = groups.filter((group) => group.length >= samplesAtLeast).map((group) => toneOf(group, samples.length))
      if (tones.length === 0) return undefined
      groups = groupedBy(samples, tones.length, (sample, index) => {
        const tone = tones[index]!
        return -placeChance(tone, sample.x, sample.y) - colorChance(tone, sample.color, 0, sample.x, sample.y)
      })
    }
    return new ColorModel(tones, groups)
  }

  /** How little each pixel's colour is expected at its place: the negative logarithm of its chance. */
  surprise({ width, height, values }: Colors): Float32Array {
    const side = Math.max(width, height)
    const surprise = new Float32Array(width * height)
    for (let index = 0; index < surprise.length; index++)
      surprise[index] = surpriseAt(
        this.tones,
        values,
        index * 3,
        (index % width) / side,
        Math.floor(index / width) / side,
      )
    return surprise
  }

  /** Whether one of the tones here is hardly less usual in another model than its own ones, and strange to all others here. */
  hasToneOf(other: ColorModel): boolean {
    const all = this.samples.flat()
    const usual = meanSurprise(other.tones, other.samples.flat())
    return this.samples.some((samples, index) => {
      if (samples.length < all.length * smallTone) return false
      const there = meanSurprise(other.tones, samples)
      const here = meanSurprise(this.tones.toSpliced(index, 1), samples)
      return there < usual + hardlyLess && here > there + strange
    })
  }
}

const meanSurprise = (tones: readonly Tone[], samples: readonly Sample[]): number =>
  samples.reduce((sum, { color, x, y }) => sum + surpriseAt(tones, color, 0, x, y), 0) / samples.length

function surpriseAt(tones: readonly Tone[], values: ArrayLike<number>, from: number, x: number, y: number): number {
  let chance = 0
  let presence = 0
  for (const tone of tones) {
    // Far from all tones the nearest one goes on.
    const here = Math.exp(placeChance(tone, x, y)) + 1e-5
    presence += here
    chance += here * Math.exp(colorChance(tone, values, from, x, y))
  }
  return -Math.log((chance / presence) * 0.98 + anyColor)
}

/** Tells the pixels that have other colours than nearly all of a part. */
export function unusualBeside(colors: Colors, part: Region): ((index: number) => boolean) | undefined {
  const surprise = ColorModel.of(colors, part)?.surprise(colors)
  if (!surprise) return undefined
  const usual = surprise.filter((_, index) => part.values[index]).sort()
  const most = Math.max(11, usual[Math.floor(usual.length * 0.9)]!)
  return (index) => surprise[index]! > most
}

interface Sample {
  readonly color: ArrayLike<number>
  readonly x: number
  readonly y: number
}

function samplesOf({ width, height, values }: Colors, part: Region): readonly Sample[] {
  const side = Math.max(width, height)
  const size = part.values.reduce((sum, isInside) => sum + isInside, 0)
  const every = Math.ceil(size / samplesAtMost)
  const samples: Sample[] = []
  let seen = 0
  for (let index = 0; index < part.values.length; index++) {
    if (!part.values[index] || seen++ % every !== 0) continue
    const color = values.subarray(index * 3, index * 3 + 3)
    samples.push({ color, x: (index % width) / side, y: Math.floor(index / width) / side })
  }
  return samples
}

/** Gives each sample to the group that is the nearest to it. */
function groupedBy(
  samples: readonly Sample[],
  count: number,
  distance: (sample: Sample, group: number) => number,
): readonly Sample[][] {
  const groups = Array.from({ length: count }, (): Sample[] => [])
  for (const sample of samples) {
    let nearest = 0
    let least = Number.POSITIVE_INFINITY
    for (let group = 0; group < count; group++) {
      const far = distance(sample, group)
      if (far < least) [least, nearest] = [far, group]
    }
    groups[nearest]!.push(sample)
  }
  return groups
}

/** Like colours that lie near each other, around centres that begin far apart. */
function firstGroups(samples: readonly Sample[]): readonly Sample[][] {
  let centers = [middleOf(samples)]
  const nearest = Float64Array.from(samples, () => Number.POSITIVE_INFINITY)
  while (centers.length <= toneCount) {
    const last = centers.at(-1)!
    for (const [index, sample] of samples.entries()) nearest[index] = Math.min(nearest[index]!, apart(sample, last))
    // The very farthest may be specks.
    const far = Float64Array.from(nearest).sort()[Math.floor(nearest.length * 0.95)]!
    centers.push(middleOf(samples.filter((_, index) => nearest[index]! >= far)))
  }
  centers = centers.slice(1)
  let groups: readonly Sample[][] = []
  for (let round = 0; round < firstRounds; round++) {
    groups = groupedBy(samples, centers.length, (sample, group) => apart(sample, centers[group]!))
    centers = groups.map((group, index) => (group.length > 0 ? middleOf(group) : centers[index]!))
  }
  return groups
}

const apart = (one: Sample, other: Sample): number =>
  (one.color[0]! - other.color[0]!) ** 2 +
  (one.color[1]! - other.color[1]!) ** 2 +
  (one.color[2]! - other.color[2]!) ** 2 +
  acrossThePicture ** 2 * ((one.x - other.x) ** 2 + (one.y - other.y) ** 2)

function middleOf(samples: readonly Sample[]): Sample {
  const meanOf = (read: (sample: Sample) => number) =>
    samples.reduce((sum, sample) => sum + read(sample), 0) / samples.length
  return {
    color: [0, 1, 2].map((channel) => meanOf(({ color }) => color[channel]!)),
    x: meanOf(({ x }) => x),
    y: meanOf(({ y }) => y),
  }
}

function toneOf(group: readonly Sample[], all: number): Tone {
  const count = group.length
  const meanOf = (read: (sample: Sample) => number) => group.reduce((sum, sample) => sum + read(sample), 0) / count
  const x = meanOf((sample) => sample.x)
  const y = meanOf((sample) => sample.y)
  const xx = meanOf((sample) => (sample.x - x) ** 2)
  const xy = meanOf((sample) => (sample.x - x) * (sample.y - y))
  const yy = meanOf((sample) => (sample.y - y) ** 2)
  // The smaller its place, the less it says about how the colour goes on beyond it.
  const [wide, high] = [xx + 0.002, yy + 0.002]
  const slope = new Float64Array(9)
  for (let channel = 0; channel < 3; channel++) {
    const value = meanOf((sample) => sample.color[channel]!)
    const across = meanOf((sample) => (sample.color[channel]! - value) * (sample.x - x))
    const down = meanOf((sample) => (sample.color[channel]! - value) * (sample.y - y))
    const area = wide * high - xy * xy
    slope.set([value, (across * high - down * xy) / area, (down * wide - across * xy) / area], channel * 3)
  }

  const apart = (sample: Sample, channel: number) =>
    sample.color[channel]! - expected(slope, channel, sample.x - x, sample.y - y)
  const together = (one: number, other: number) => meanOf((sample) => apart(sample, one) * apart(sample, other))
  const [a, b, c] = [together(0, 0) + leastVariance, together(0, 1), together(0, 2)]
  const [d, e, f] = [together(1, 1) + leastVariance, together(1, 2), together(2, 2) + leastVariance]
  const volume = a * (d * f - e * e) - b * (b * f - c * e) + c * (b * e - c * d)
  const inverse = [d * f - e * e, c * e - b * f, b * e - c * d, a * f - c * c, b * c - a * e, a * d - b * b]

  // A colour mostly reaches farther than the samples that happen to show it.
  const [reachX, reachXY, reachY] = [xx * 3 + 0.003, xy * 3, yy * 3 + 0.003]
  const reach = reachX * reachY - reachXY ** 2
  return {
    x,
    y,
    slope,
    colorSpread: Float64Array.from(inverse, (value) => value / volume),
    placeSpread: Float64Array.of(reachY / reach, -reachXY / reach, reachX / reach),
    mostOfColor: -0.5 * Math.log((2 * Math.PI) ** 3 * volume),
    mostOfPlace: Math.log(count / all) - 0.5 * Math.log((2 * Math.PI) ** 2 * reach),
  }
}

const expected = (slope: Float64Array, channel: number, across: number, down: number): number =>
  slope[channel * 3]! + slope[channel * 3 + 1]! * across + slope[channel * 3 + 2]! * down

function colorChance(tone: Tone, values: ArrayLike<number>, from: number, x: number, y: number): number {
  const { slope, colorSpread: spread } = tone
  const [across, down] = [x - tone.x, y - tone.y]
  const red = values[from]! - expected(slope, 0, across, down)
  const green = values[from + 1]! - expected(slope, 1, across, down)
  const blue = values[from + 2]! - expected(slope, 2, across, down)
  const squares = spread[0]! * red * red + spread[3]! * green * green + spread[5]! * blue * blue
  const products = spread[1]! * red * green + spread[2]! * red * blue + spread[4]! * green * blue
  return tone.mostOfColor - 0.5 * squares - products
}

function placeChance({ x: ownX, y: ownY, placeSpread: spread, mostOfPlace }: Tone, x: number, y: number): number {
  const [across, down] = [x - ownX, y - ownY]
  return mostOfPlace - 0.5 * (spread[0]! * across * across + spread[2]! * down * down) - spread[1]! * across * down
}
