import { type Colors, distance } from '../Colors'
import { piecesOf, type Region } from '../Plane'
import { isOnPaper } from './ground'
import type { Parting } from './partByColors'

/** Steps in colour that an eye follows as an outline. */
const visibleStep = 18

/** More evidence makes nothing surer. */
const fullEvidence = 10

/** Of the picture: nobody means what is smaller, or all but so little. */
const smallestShare = 0.02
const leastGround = 0.05

/** How long outlines of things are in a photo, beside the side of a square as large as the thing. */
const usualOutline = 8

/**
 * From 0 to 1: how different the colours of thing and ground are, how much of the border between them runs along a visible outline,
 * and how calmly it runs. On paper any line may be meant.
 */
export function certaintyOf(colors: Colors, { thing, evidence }: Parting): number {
  const calmness = isOnPaper(colors, thing) ? 1 : Math.min(1, usualOutline / raggedness(thing))
  return evidenceFor(thing, evidence) * visibleBorder(colors, thing) ** 2 * calmness
}

/** Of the side that is told apart less well. */
function evidenceFor(thing: Region, evidence: Float32Array): number {
  const sums: [ground: number, thing: number] = [0, 0]
  const counts: [ground: number, thing: number] = [0, 0]
  for (let index = 0; index < evidence.length; index++) {
    const side = thing.values[index] ? 1 : 0
    const own = side ? evidence[index]! : -evidence[index]!
    sums[side] += Math.max(-fullEvidence, Math.min(fullEvidence, own)) / fullEvidence
    counts[side]++
  }
  if (counts[0] < evidence.length * leastGround || counts[1] < evidence.length * smallestShare) return 0
  return Math.max(0, Math.min(sums[0] / counts[0], sums[1] / counts[1]))
}

function visibleBorder({ width, height, values }: Colors, thing: Region): number {
  let [border, visible] = [0, 0]
  for (let row = 1; row < height - 2; row++) {
    for (let column = 1; column < width - 2; column++) {
      const index = row * width + column
      for (const step of [1, width]) {
        if (thing.values[index] === thing.values[index + step]) continue
        border++
        if (distance(values, index - step, values, index + 2 * step) > visibleStep) visible++
      }
    }
  }
  return border && visible / border
}

/** Hills, waves and walls reach from one side of the picture to the other: parts of the scene, and no things in it. */
export const isScenery = (thing: Region, isOnPaper: boolean): boolean =>
  piecesOf(thing).some(({ pixels }) => {
    const columns = pixels.map((index) => index % thing.width)
    // A drawing may fill its paper.
    const margin = isOnPaper ? 1 : thing.width / 50
    return columns.some((column) => column < margin) && columns.some((column) => column >= thing.width - margin)
  })

/** Whether one of the things is nearly all. */
export function isOne(thing: Region): boolean {
  const sizes = piecesOf(thing).map(({ pixels }) => pixels.length)
  return Math.max(...sizes) > 0.95 * sizes.reduce((sum, size) => sum + size, 0)
}

/** The mean of the pieces, the larger the more. */
function raggedness(thing: Region): number {
  const { width, values } = thing
  let [sum, area] = [0, 0]
  for (const { pixels } of piecesOf(thing)) {
    let border = 0
    for (const index of pixels) for (const step of [1, -1, width, -width]) if (values[index + step] === 0) border++
    sum += border * Math.sqrt(pixels.length)
    area += pixels.length
  }
  return area && sum / area
}
