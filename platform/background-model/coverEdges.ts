import { type Colors, distance, filled, type Picture, readBetween } from './Colors'
import { grown, type Plane, type Region, regionOf, shrunk } from './Plane'
import { groundOf } from './subject/ground'

/** In pixels of the small picture: how far an edge in focus is a mixture of both sides, and how far hair and fur reach beyond it. */
const sharpEdge = 1
const wisps = 4

/** Colours must be further apart than this to tell how much of each is in a mixture. */
const tellingStep = 20

/** Of the way from the ground's colour to the thing's: from here on a pixel shows nothing but the thing. */
const whole = 0.92

/**
 * How much of a thing, which was found in a smaller picture, is in each pixel of the whole one. Where thing and ground meet, a pixel
 * is a mixture of their colours, both known from around: where it lies between them says how much of the thing is in it, down to
 * single hairs.
 */
export function coverEdges(picture: Picture, colors: Colors, thing: Region): Uint8Array {
  const { width, height } = thing
  const core = shrunk(thing, sharpEdge)
  const ground = shrunk(groundOf(thing), sharpEdge + 1)
  const behind = filled(colors, ground)
  const before = filled(colors, fullyCovered(colors, behind, thing, core))
  const unrest = filled(stepsIn(colors), ground)
  const depth = depthIn(thing)
  const inner = shrunk(thing, sharpEdge + 1).values
  const seam = grown(thing, wisps).values

  const mask = new Uint8Array(picture.width * picture.height)
  const [back, front] = [
    [0, 0, 0],
    [0, 0, 0],
  ]
  const [step, deep]: [[number], [number]] = [[0], [0]]
  for (let row = 0; row < picture.height; row++) {
    const y = ((row + 0.5) * height) / picture.height - 0.5
    const near = Math.min(height - 1, Math.max(0, Math.round(y))) * width
    for (let column = 0; column < picture.width; column++) {
      const x = ((column + 0.5) * width) / picture.width - 0.5
      const place = near + Math.min(width - 1, Math.max(0, Math.round(x)))
      if (!seam[place]) continue
      const index = row * picture.width + column
      if (inner[place]) {
        mask[index] = 255
        continue
      }
      readBetween(behind, x, y, back)
      readBetween(before, x, y, front)
      readBetween(unrest, x, y, step)
      readBetween(depth, x, y, deep)
      let [way, along] = [1, 0]
      for (let channel = 0; channel < 3; channel++) {
        const apart = front[channel]! - back[channel]!
        way += apart * apart
        along += apart * (picture.data[index * 4 + channel]! - back[channel]!)
      }
      // A restless ground has colours of its own on the way to the thing's.
      const least = Math.min(0.6, (3 + 1.5 * step[0]) / Math.sqrt(way))
      const byColor = limited((along / way - least) / (whole - least))
      const trust = way / (way + (tellingStep + 2 * step[0]) ** 2)
      const share = byColor * trust + limited(deep[0] * 4 - 1.5) * (1 - trust)
      mask[index] = 255 * Math.max(share, limited(deep[0] * 4 - 3)) + 0.5
    }
  }
  return mask
}

const limited = (share: number): number => Math.max(0, Math.min(1, share))

/** Which part of the nine pixels around each one belongs to the thing. */
function depthIn({ width, height, values }: Region): Plane {
  const depth = new Float32Array(values.length)
  for (let index = 0; index < values.length; index++) {
    const [column, row] = [index % width, Math.floor(index / width)]
    for (let y = row - 1; y <= row + 1; y++)
      for (let x = column - 1; x <= column + 1; x++) {
        const near = Math.max(0, Math.min(height - 1, y)) * width + Math.max(0, Math.min(width - 1, x))
        depth[index]! += values[near]! / 9
      }
  }
  return { width, height, values: depth }
}

/** How much the colours change from each pixel to the next below on the right. */
function stepsIn({ width, height, values }: Colors): Plane {
  const steps = new Float32Array(width * height)
  for (let index = 0; index + width + 1 < steps.length; index++)
    steps[index] = distance(values, index, values, index + width + 1)
  return { width, height, values: steps }
}

/** Inner pixels, and in thin things, which have none, those that differ from the ground as much as any around them. */
function fullyCovered(colors: Colors, behind: Colors, thing: Region, core: Region): Region {
  const nearCore = grown(core, sharpEdge + 1).values
  const apart = new Float32Array(thing.values.length)
  for (let index = 0; index < apart.length; index++)
    if (thing.values[index] && !nearCore[index]) apart[index] = distance(colors.values, index, behind.values, index)
  const { width, height } = thing
  const isFull = (index: number) => {
    if (core.values[index]) return true
    if (apart[index]! < tellingStep) return false
    const [column, row] = [index % width, Math.floor(index / width)]
    for (let y = Math.max(0, row - wisps); y <= Math.min(height - 1, row + wisps); y++)
      for (let x = Math.max(0, column - wisps); x <= Math.min(width - 1, column + wisps); x++)
        if (apart[y * width + x]! * 0.9 > apart[index]!) return false
    return true
  }
  return regionOf(thing, isFull)
}
