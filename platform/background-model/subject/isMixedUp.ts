import type { Colors } from '../Colors'
import { piecesOf, type Region, shrunk, sizeOf } from '../Plane'
import { ColorModel } from './ColorModel'
import { groundOf, unrestOf } from './ground'

/** Of each channel: darker ones look all the same in a photo. */
const black = 25

/** In steps of a channel: black ground changes less by itself. */
const sameBlack = 5

/** Of unrest: grass and gravel have more, wood and cloth less. */
const restless = 15

/** Of the thing: less of it is no great loss. */
const smallHoles = 1 / 100
const smallRest = 1 / 20

/** Whether some of a photographed thing may as well be ground, or the other way round. */
export const isMixedUp = (colors: Colors, thing: Region, isOnPaper: boolean): boolean =>
  isOnPaper
    ? losesItselfInBlack(colors, thing)
    : hasColorsOfGround(colors, thing) || (hasHoles(thing) && unrestOf(colors, groundOf(thing)) > restless)

/** On a black ground the pips of a die look like them, and on grass a green leaf on a book does. */
function hasHoles(thing: Region): boolean {
  const holes = piecesOf(groundOf(thing)).filter(({ touchesEdge }) => !touchesEdge)
  return holes.reduce((sum, { pixels }) => sum + pixels.length, 0) > sizeOf(thing) * smallHoles
}

function losesItselfInBlack({ values }: Colors, thing: Region): boolean {
  const around = shrunk(groundOf(thing), 2).values
  const ground = [...around.keys()].filter((index) => around[index])
  const color = [0, 1, 2].map(
    (channel) => ground.reduce((sum, index) => sum + values[index * 3 + channel]!, 0) / ground.length,
  )
  if (color.some((value) => value > black)) return false
  // The wheels of a car are nearly as black as the night.
  const rest = ground.filter((index) =>
    color.some((value, channel) => Math.abs(values[index * 3 + channel]! - value) > sameBlack),
  )
  return hasHoles(thing) || rest.length > sizeOf(thing) * smallRest
}

/** A leaf behind a fruit, which was taken for a part of it, is like the leaves all around and like nothing else of the fruit. */
function hasColorsOfGround(colors: Colors, thing: Region): boolean {
  const ground = ColorModel.of(colors, groundOf(thing))
  return ground !== undefined && ColorModel.of(colors, thing)?.hasToneOf(ground) === true
}
