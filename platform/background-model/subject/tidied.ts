import { type Colors, distance, filled } from '../Colors'
import { grown, type Piece, piecesOf, type Region, regionOf, shrunk } from '../Plane'
import { groundOf, isOnPaper, looksLikeBeside, sameGround } from './ground'

/** Gives back to each side what the other took by mistake. */
export function tidied(colors: Colors, thing: Region): Region {
  const whole = withoutSeams(colors, withoutHoles(colors, thing))
  return isOnPaper(colors, whole) ? whole : withoutSpecks(whole)
}

/** A hole shows the ground that goes on beside the thing. What looks otherwise is an eye, a window or a light. */
function withoutHoles(colors: Colors, thing: Region): Region {
  const pieces = piecesOf(groundOf(thing))
  const around = joined(
    thing,
    pieces.filter(({ touchesEdge }) => touchesEdge),
  )
  const isGround = looksLikeBeside(colors, shrunk(around, 1))
  const others = joined(
    thing,
    pieces.filter(({ pixels, touchesEdge }) => !touchesEdge && pixels.filter(isGround).length < pixels.length / 2),
  )
  return regionOf(thing, (index) => thing.values[index] + others.values[index] > 0)
}

/** Where two grounds meet, a wall and a table, lies a thin line of both. */
function withoutSeams(colors: Colors, thing: Region): Region {
  const thick = grown(shrunk(thing, 1), 2).values
  const expected = filled(colors, shrunk(groundOf(thing), 1)).values
  return regionOf(
    thing,
    (index) =>
      thing.values[index] === 1 &&
      (thick[index] === 1 || distance(colors.values, index, expected, index) > sameGround * 2),
  )
}

/** What is tiny beside the largest thing is dust. */
function withoutSpecks(thing: Region): Region {
  const pieces = piecesOf(thing)
  const largest = pieces.reduce((most, { pixels }) => Math.max(most, pixels.length), 0)
  return joined(
    thing,
    pieces.filter(({ pixels }) => pixels.length * 100 >= largest),
  )
}

function joined({ width, height }: Region, pieces: readonly Piece[]): Region {
  const values = new Uint8Array(width * height)
  for (const { pixels } of pieces) for (const index of pixels) values[index] = 1
  return { width, height, values }
}
