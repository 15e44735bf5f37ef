import { type Colors, distance } from '../Colors'
import { grown, type Piece, piecesOf, type Region, regionOf, shrunk } from '../Plane'
import { goesOnBehind, groundOf, unrestOf } from './ground'
import { joined, withoutLines, withoutSpecks } from './tidy'

/** In steps of colour: painted areas change less from pixel to pixel. */
const visibleStep = 4

/** An outline is a little steeper than what lies around it, even that of a flame. */
const steeper = 1.15

/** In steps of colour: the ground keeps to its way behind a thing like this. */
const sameGround = 5

/** In pixels. */
const tinyHole = 12

/** Of the picture: nobody misses less of a thing that its edge cuts off. */
const smallArea = 1 / 100

/** In pixels of outlines in the ground: more belong to stars, clouds and waves, or to a part of the thing that wasn't found. */
const fewOutlines = 25

/** Of unrest: with more there are ripples or a pattern, which may hold anything. */
const calm = 1.5

/** In pixels above the lowest one of a thing, from where one sees what it stands on. */
const ankle = 3

export interface Painted {
  readonly thing: Region
  /** Whether it's told from the ground with all its parts, and stands before it. */
  readonly isClear: boolean
  /** Whether the picture's lower edge cuts it off, as portraits are. */
  readonly isCutOff: boolean
}

/** What lies between outlines, and how many of the picture's sides it reaches. */
interface Area extends Piece {
  readonly sides: number
  /** Whether one of these isn't the lower one, which things stand on. */
  readonly isOuter: boolean
}

/**
 * What stands in a painted scene. Things end at outlines there, while light and shadow run out: so the ground is what can be reached
 * from the picture's edge without crossing one, and what goes on behind holes.
 */
export function findPainted(colors: Colors): Painted {
  const areas = areasIn(colors)
  const outer = areas.filter(({ isOuter }) => isOuter)
  const around = joined(colors, outer)
  const isBehind = goesOnBehind(colors, around, sameGround)
  const holes = areas.filter(
    ({ isOuter, pixels }) =>
      !isOuter && pixels.length > tinyHole && pixels.filter(isBehind).length > pixels.length * 0.8,
  )
  const ground = grown(joined(colors, [...outer, ...holes]), 1)
  const seams = seamsOf([...outer, ...holes], colors).values
  const all = regionOf(colors, (index) => !ground.values[index] && !seams[index])
  const unlined = withoutLines(all)
  const things = withoutScraps(unlined)
  const lines = regionOf(all, (index) => all.values[index]! > unlined.values[index]!)
  const behind = regionOf(all, (index) => around.values[index]! + lines.values[index]! + seams[index]! > 0)
  const thing = withoutScraps(withoutLineBehind(colors, things, behind))
  const lowest = thing.values.lastIndexOf(1)
  const isCutOff = lowest >= colors.width * (colors.height - 1)
  return {
    thing,
    isCutOff,
    isClear:
      outer.every(({ sides, pixels }) => sides > 1 || pixels.length < thing.values.length * smallArea) &&
      outlinesBeside(things, all) < fewOutlines &&
      unrestOf(colors, around) < calm &&
      (isCutOff || standsOnOne(outer, thing, lowest)),
  }
}

function areasIn(colors: Colors): readonly Area[] {
  const { width, height } = colors
  return piecesOf(groundOf(outlinesIn(colors))).map((piece) => {
    const reaches = (isThere: (index: number) => boolean) => piece.touchesEdge && piece.pixels.some(isThere)
    const upper = [
      reaches((index) => index < width),
      reaches((index) => index % width === 0),
      reaches((index) => index % width === width - 1),
    ].filter(Boolean).length
    const lower = reaches((index) => index >= width * (height - 1)) ? 1 : 0
    return { ...piece, sides: upper + lower, isOuter: upper > 0 }
  })
}

/** The pixels at both sides of a step that is steeper than what lies around it. */
function outlinesIn({ width, height, values }: Colors): Region {
  const found = new Uint8Array(width * height)
  for (const way of [1, width]) {
    const steps = new Float32Array(found.length)
    for (let index = 0; index + way < found.length; index++)
      if (way === width || (index + 1) % width > 0) steps[index] = distance(values, index, values, index + way)
    const calmest = (index: number, way: number) => Math.min(steps[index + way] ?? 0, steps[index + 2 * way] ?? 0)
    steps.forEach((step, index) => {
      if (step > visibleStep && calmest(index, way) + calmest(index, -way) < step * steeper)
        found[index] = found[index + way] = 1
    })
  }
  return { width, height, values: found }
}

/** Where a wall meets a table there is an outline, too, but no thing. */
function seamsOf(ground: readonly Area[], { width, height }: Colors): Region {
  const areaAt = new Uint32Array(width * height)
  for (const [place, { pixels }] of ground.entries()) for (const index of pixels) areaAt[index] = place + 1
  const next = (index: number, step: number) =>
    [1, 2, 3].map((count) => areaAt[index + count * step]).find((area) => area) ?? 0
  return regionOf({ width, height, values: areaAt }, (index) => {
    const [above, below] = [next(index, -width), next(index, width)]
    return !areaAt[index] && above > 0 && below > 0 && above !== below
  })
}

/** Twigs are so thin that they crumble: their leaves are no specks. */
function withoutScraps(things: Region): Region {
  const large = withoutSpecks(grown(things, 2)).values
  return regionOf(things, (index) => things.values[index]! + large[index]! === 2)
}

/** The far edge of a table goes on behind what stands on it. */
function withoutLineBehind(colors: Colors, things: Region, ground: Region): Region {
  const isBehind = goesOnBehind(colors, ground, sameGround)
  const inner = shrunk(things, 3).values
  return regionOf(things, (index) => inner[index] === 1 || (things.values[index] === 1 && !isBehind(index)))
}

function outlinesBeside(things: Region, all: Region): number {
  const near = grown(things, 4).values
  const others = piecesOf(regionOf(all, (index) => all.values[index]! > near[index]!))
  return others.reduce((sum, { pixels, touchesEdge }) => sum + (touchesEdge ? 0 : pixels.length), 0)
}

/** Whether the ground beside a thing's foot is the one below it. An arch stands behind the step that hides its foot. */
function standsOnOne(ground: readonly Area[], { width, values }: Region, lowest: number): boolean {
  const areaAt = new Map<number, Area>()
  for (const area of ground) for (const index of area.pixels) areaAt.set(index, area)
  const next = (start: number, step: number, end: number) => {
    for (let index = start; step > 0 ? index < end : index > end; index += step)
      if (areaAt.has(index)) return areaAt.get(index)
    return undefined
  }
  const below = next(lowest, width, values.length)
  const foot = lowest - ankle * width
  const row = foot - (foot % width)
  return [next(foot, -1, row - 1), next(foot, 1, row + width)].every((beside) => !beside || beside === below)
}
