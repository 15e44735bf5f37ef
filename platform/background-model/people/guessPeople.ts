import { type Colors, readBetween } from '../Colors'
import { regionOf } from '../Plane'
import type { Guess } from '../subject/partByColors'
import type { Network } from './readNetwork'
import { runNetwork } from './runNetwork'

/** The network sees every picture as a square of this many pixels. */
const side = 256

/** In parts of what it takes for people: as much may be undecided where there really are some. Of things it is never so sure. */
const mostDoubt = 0.2

/** With more doubt it may be a thing with a part of its ground. */
const littleDoubt = 0.125

/** People are mostly far surer. What is less likely may be cloth that hangs beside them, and their colours decide. */
const likelyEnough = 0.7

/** Smaller ones are mostly none. */
const smallestShare = 0.01

/** Where the people are, if there are any. */
export function guessPeople(colors: Colors, network: Network): Guess | undefined {
  const { width, height } = colors
  const picture = { shape: [1, side, side, 3] as const, values: asSquare(colors) }
  const { values: likely } = runNetwork(network, picture)
  const countOf = (isCounted: (likely: number) => boolean) => likely.filter(isCounted).length / likely.length
  const share = countOf((value) => value > 0.5)
  const doubt = countOf((value) => value > 0.15 && value < 0.85) / share
  if (share < smallestShare || doubt > mostDoubt) return undefined
  const lean = new Float32Array(width * height)
  for (let index = 0; index < lean.length; index++) {
    const column = Math.floor((((index % width) + 0.5) * side) / width)
    const row = Math.floor(((Math.floor(index / width) + 0.5) * side) / height)
    const value = Math.min(0.995, Math.max(0.005, likely[row * side + column]!))
    lean[index] = 4 * Math.log((value / (1 - value)) * ((1 - likelyEnough) / likelyEnough))
  }
  return { thing: regionOf(colors, (index) => lean[index]! > 0), lean, isDoubted: doubt > littleDoubt }
}

/** From 0 to 1. */
function asSquare(colors: Colors): Float32Array {
  const square = new Float32Array(side * side * 3)
  const color = [0, 0, 0]
  for (let index = 0; index < side * side; index++) {
    const x = (((index % side) + 0.5) * colors.width) / side - 0.5
    const y = ((Math.floor(index / side) + 0.5) * colors.height) / side - 0.5
    readBetween(colors, x, y, color)
    for (let channel = 0; channel < 3; channel++) square[index * 3 + channel] = color[channel]! / 255
  }
  return square
}
