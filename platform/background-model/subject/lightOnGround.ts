import { type Colors, distance, filled } from '../Colors'
import { piecesOf, type Region, regionOf, shrunk } from '../Plane'
import { groundOf, sameGround } from './ground'

/** In pixels: a thing in focus ends within one or two, light and shadow run out. */
const reach = 4

/** Of the whole step in colour: more lies between two neighbours where a thing ends. */
const softStep = 0.35

/** Of the border: the rest may lie beside a thing. */
const softShare = 0.75

/** Smaller ones are no patches of light. */
const smallestPatch = 50

/** Takes out what is the ground itself, only brighter or darker and without an outline: shadows, and the light of a window. */
export function withoutLightOnGround(colors: Colors, thing: Region): Region {
  const isLit = isLitOrShaded(colors, filled(colors, shrunk(groundOf(thing), 2)))
  const patches = new Uint8Array(thing.values.length)
  for (const { pixels } of piecesOf(regionOf(thing, (index) => thing.values[index] === 1 && isLit(index))))
    if (pixels.length > smallestPatch && runsOut(colors, thing, pixels)) for (const index of pixels) patches[index] = 1
  return regionOf(thing, (index) => thing.values[index]! > patches[index]!)
}

/** Tells the pixels whose colour lies between the ground's and white or black. */
function isLitOrShaded({ values }: Colors, { values: behind }: Colors): (index: number) => boolean {
  return (index) => {
    const grounds = [0, 1, 2].map((channel) => behind[index * 3 + channel]!)
    const steps = grounds.map((ground, channel) => values[index * 3 + channel]! - ground)
    const limit = steps.reduce((sum, step) => sum + step, 0) > 0 ? 255 : 0
    const along = steps.reduce((sum, step, channel) => sum + step * (limit - grounds[channel]!), 0)
    const share = along / grounds.reduce((sum, ground) => sum + (limit - ground) ** 2, 1)
    return Math.hypot(...steps.map((step, channel) => step - share * (limit - grounds[channel]!))) < sameGround
  }
}

/** Whether a part of a thing goes over into the ground little by little. */
function runsOut({ values }: Colors, thing: Region, pixels: Uint32Array): boolean {
  let [border, soft] = [0, 0]
  for (const index of pixels) {
    for (const step of [1, -1, thing.width, -thing.width]) {
      if (thing.values[index + step] !== 0) continue
      let steepest = 0
      for (let at = index - reach * step, count = 0; count < reach * 2; count++, at += step)
        steepest = Math.max(steepest, distance(values, at, values, at + step))
      border++
      if (steepest < distance(values, index - reach * step, values, index + reach * step) * softStep) soft++
    }
  }
  return soft > border * softShare
}
