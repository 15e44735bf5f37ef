import { type Colors, distance } from '../Colors'
import type { Region } from '../Plane'
import { ColorModel } from './ColorModel'
import { groundOf } from './ground'
import { type Bonds, minimumCut } from './minimumCut'

const rounds = 5

/** What it costs to part two pixels of one colour, and any two. */
const strongBond = 12
const weakBond = 0.3

/** A first idea of what stands before the ground. */
export interface Guess {
  readonly thing: Region
  /** How much more likely a pixel belongs to the thing for reasons beside its colour, as a logarithm. */
  readonly lean: Float32Array
  /** Whether it takes another guess to be sure. */
  readonly isDoubted?: boolean
}

export interface Parting {
  readonly thing: Region
  /** How much more each pixel's colour speaks for the thing than for the ground, as a logarithm. */
  readonly evidence: Float32Array
}

/** Moves the border of a first guess to where the colours change, by what both sides' colours are; each result teaches the next. */
export function partByColors(colors: Colors, bonds: Bonds, { thing: first, lean }: Guess): Parting | undefined {
  let thing = first
  let evidence = lean
  for (let round = 0; round < rounds; round++) {
    const asThing = ColorModel.of(colors, thing)?.surprise(colors)
    const asGround = ColorModel.of(colors, groundOf(thing))?.surprise(colors)
    if (!asThing || !asGround) return undefined
    evidence = asGround.map((surprise, index) => surprise - asThing[index]!)
    const next = minimumCut(
      colors,
      evidence.map((own, index) => own + lean[index]!),
      bonds,
    )
    const moved = next.values.reduce((sum, isThing, index) => sum + (isThing ^ thing.values[index]!), 0)
    thing = next
    if (moved < next.values.length / 1000) break
  }
  return { thing, evidence }
}

/** Neighbours hold together the more, the more alike they are for this picture. */
export function bondsOf({ width, height, values }: Colors): Bonds {
  const apart = (index: number, other: number) => distance(values, index, values, other) ** 2
  const count = width * height
  let sum = 0
  for (let index = width; index < count; index++) sum += apart(index, index - width)
  const usual = Math.max(8, (2 * sum) / count)
  const bondsAlong = (step: number, length: number) => {
    const bonds = new Float32Array(count)
    for (let index = 0; index + step < count; index++)
      bonds[index] = weakBond + (strongBond / length) * Math.exp(-apart(index, index + step) / usual)
    return bonds
  }
  return [bondsAlong(1, 1), bondsAlong(width - 1, Math.SQRT2), bondsAlong(width, 1), bondsAlong(width + 1, Math.SQRT2)]
}
