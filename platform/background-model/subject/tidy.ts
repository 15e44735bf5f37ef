import { type Colors, distance, filled } from '../Colors'
import { grown, type Piece, type Plane, piecesOf, type Region, regionOf, shrunk, sizeOf } from '../Plane'
import { groundOf, looksLikeBeside } from './ground'

/** Of a photographed thing: smaller ones may be prints and lights on it, which are nearly of the ground's colour, and tiny ones are. */
const smallHole = 1 / 200
const tinyHole = 1 / 2000

/** What is as large as this looks through a thing on more than the ground around it. */
const largeHole = 1 / 10

/** In steps of colour, between what is seen in a hole and the ground that goes on there. */
const sameBehind = 16

/** A hole shows the ground that goes on beside the thing. What looks otherwise is an eye, a window or a light. */
export function withoutHoles(colors: Colors, thing: Region, isOnPaper: boolean): Region {
  const pieces = piecesOf(groundOf(thing))
  const around = joined(
    thing,
    pieces.filter(({ touchesEdge }) => touchesEdge),
  )
  const ground = shrunk(around, 1)
  const isGround = looksLikeBeside(colors, ground)
  // Slits in a loaf may have the colour of the wall, but not of this part of it.
  const behind = filled(colors, ground).values
  const goesOn = (index: number) => distance(colors.values, index, behind, index) < sameBehind
  const isHole = ({ pixels }: Piece) => {
    const share = isOnPaper ? 1 : pixels.length / sizeOf(thing)
    const isMostly = (holds: (index: number) => boolean, part: number) =>
      pixels.filter(holds).length >= pixels.length * part
    return (
      share > tinyHole &&
      isMostly(isGround, share < smallHole ? 0.8 : 0.5) &&
      (share > largeHole || isMostly(goesOn, 0.5))
    )
  }
  const others = joined(
    thing,
    pieces.filter((piece) => !piece.touchesEdge && !isHole(piece)),
  )
  return regionOf(thing, (index) => thing.values[index]! + others.values[index]! > 0)
}

/** What is thin and runs out of the picture belongs to the scene: the edge of a table, a wire, a crack in the wall. */
export function withoutLines(thing: Region): Region {
  const thin = thinPartsOf(thing)
  const lines = joined(
    thing,
    piecesOf(thin).filter(({ touchesEdge }) => touchesEdge),
  )
  return without(thing, (index) => lines.values[index] === 1)
}

/** Where two grounds meet lies a thin line of both, and dust lies everywhere. */
export function withoutDust(colors: Colors, thing: Region): Region {
  const isMixture = looksLikeBeside(colors, shrunk(groundOf(thing), 1), Number.POSITIVE_INFINITY)
  const thin = thinPartsOf(thing).values
  return withoutSpecks(without(thing, (index) => thin[index] === 1 && isMixture(index)))
}

const without = (thing: Region, isOut: (index: number) => boolean): Region =>
  regionOf(thing, (index) => thing.values[index] === 1 && !isOut(index))

function thinPartsOf(thing: Region): Region {
  const thick = grown(shrunk(thing, 2), 3).values
  return without(thing, (index) => thick[index] === 1)
}

/** What is tiny beside the largest thing is dust, and what is small and cut off by the picture's edge a part of the scene. */
export function withoutSpecks(thing: Region): Region {
  const pieces = piecesOf(thing)
  const largest = pieces.reduce((most, { pixels }) => Math.max(most, pixels.length), 0)
  return joined(
    thing,
    pieces.filter(({ pixels, touchesEdge }) => pixels.length * (touchesEdge ? 10 : 40) >= largest),
  )
}

export function joined({ width, height }: Plane<unknown>, pieces: readonly Pick<Piece, 'pixels'>[]): Region {
  const values = new Uint8Array(width * height)
  for (const { pixels } of pieces) for (const index of pixels) values[index] = 1
  return { width, height, values }
}
