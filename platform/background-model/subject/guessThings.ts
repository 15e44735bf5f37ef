import { type Colors, distance } from '../Colors'
import { type Region, regionOf, shrunk } from '../Plane'
import { unusualBeside } from './ColorModel'
import { looksLikeBeside } from './ground'
import type { Guess } from './partByColors'

/** In pixels, from where all ways begin. */
const rimDepth = 2

/** Steps in colour that a thing has to stand behind. */
const clearStep = 12

/**
 * What can't be reached from the picture's edge without a step in colour. It tells things from a plain ground, from one that is out
 * of focus and from a sky.
 */
export function guessBehindSteps(colors: Colors): Guess {
  const steps = stepsFromEdge(colors)
  // Where things are cut off, the rim shows them and no ground.
  const ground = shrunk(
    regionOf(colors, (index) => steps[index] === 0),
    rimDepth,
  )
  // A hole in a thing can't be reached either, but it shows the ground.
  const isHole = looksLikeBeside(colors, ground)
  return {
    thing: regionOf(colors, (index) => steps[index]! > clearStep && !isHole(index)),
    lean: steps.map((sum) => (sum === 0 ? -1 : 0)),
  }
}

/** How much the colour changes in steps on the easiest way to each pixel from the picture's edge. */
function stepsFromEdge(colors: Colors): Float32Array {
  const { width, height, values } = colors
  const apart = (one: number, other: number) => distance(values, one, values, other)
  const rim = rimOf(colors, rimDepth)
  const steps: number[] = []
  for (let index = 0; index < values.length / 3 - width - 1; index++)
    if (rim.values[index]) steps.push(apart(index, index + 1), apart(index, index + width))
  const usualStep = 2 + steps.sort((one, other) => one - other)[Math.floor(steps.length * 0.8)]!

  const sums = Float32Array.from(rim.values, (isRim) => (isRim ? 0 : Number.POSITIVE_INFINITY))
  const comeFrom = (index: number, neighbour: number) => {
    const sum = sums[neighbour]! + Math.max(0, apart(index, neighbour) - usualStep)
    if (sum < sums[index]!) sums[index] = sum
  }
  // Going over the picture from both ends finds nearly every way.
  for (let round = 0; round < 4; round++) {
    for (let index = 0; index < sums.length; index++) {
      if (index % width > 0) comeFrom(index, index - 1)
      if (index >= width) comeFrom(index, index - width)
    }
    for (let index = sums.length - 1; index >= 0; index--) {
      if (index % width < width - 1) comeFrom(index, index + 1)
      if (index < width * (height - 1)) comeFrom(index, index + width)
    }
  }
  return sums
}

/** What has other colours than the picture's edge and lies towards its middle. It tells things from a ground with a pattern. */
export function guessOtherColors(colors: Colors): Guess | undefined {
  const { width, height } = colors
  const rim = rimOf(colors, Math.max(2, Math.round(Math.min(width, height) / 40)))
  const isUnusual = unusualBeside(colors, rim)
  const fromMiddle = (index: number) =>
    2 * Math.hypot((index % width) / width - 0.5, Math.floor(index / width) / height - 0.5)
  return (
    isUnusual && {
      thing: regionOf(colors, (index) => isUnusual(index) && fromMiddle(index) < 0.95),
      lean: Float32Array.from(rim.values, (isRim, index) => 1 - 2 * fromMiddle(index) - isRim * 4),
    }
  )
}

/** The picture's edge but for the lower one, which things stand on. */
const rimOf = ({ width, height }: Colors, depth: number): Region =>
  regionOf({ width, height, values: undefined }, (index) => {
    const column = index % width
    return column < depth || column >= width - depth || index < width * depth
  })
