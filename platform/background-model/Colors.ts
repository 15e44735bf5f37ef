import type { Plane, Region } from './Plane'

/** Red, green and blue from 0 to 255 as they are stored, three numbers for each pixel. */
export type Colors = Plane

export interface Picture {
  readonly width: number
  readonly height: number
  /** Red, green, blue and opacity of each pixel, row by row. */
  readonly data: Uint8ClampedArray
}

/** The picture in smaller, each pixel the mean of those that it stands for. */
export function shrunkColors(picture: Picture, width: number, height: number): Colors {
  const values = new Float32Array(width * height * 3)
  const counts = new Uint32Array(width * height)
  const columns = Uint32Array.from({ length: picture.width }, (_, column) =>
    Math.floor((column * width) / picture.width),
  )
  let from = 0
  for (let row = 0; row < picture.height; row++) {
    const start = Math.floor((row * height) / picture.height) * width
    for (let column = 0; column < picture.width; column++, from += 4) {
      const to = start + columns[column]!
      values[to * 3]! += picture.data[from]!
      values[to * 3 + 1]! += picture.data[from + 1]!
      values[to * 3 + 2]! += picture.data[from + 2]!
      counts[to]!++
    }
  }
  for (let to = 0; to < counts.length; to++) {
    for (let channel = 0; channel < 3; channel++) values[to * 3 + channel]! /= counts[to]!
  }
  return { width, height, values }
}

/** How far two pixels are apart in their colours, 0 to 442. */
export function distance(one: Float32Array, index: number, other: Float32Array, otherIndex: number): number {
  const red = one[index * 3]! - other[otherIndex * 3]!
  const green = one[index * 3 + 1]! - other[otherIndex * 3 + 1]!
  const blue = one[index * 3 + 2]! - other[otherIndex * 3 + 2]!
  return Math.sqrt(red * red + green * green + blue * blue)
}

/**
 * Colours, or one number a pixel, for the whole picture from those that are known: a gap takes what lies around it, the nearer the
 * more. Each level halves the picture until it has no gaps, and the way back fills them.
 */
export function filled({ width, height, values }: Plane, known: Region): Plane {
  const weights = Float32Array.from(known.values)
  const depth = values.length / weights.length
  const result = values.map((value, place) => (weights[Math.floor(place / depth)] ? value : 0))
  fill(result, weights, width, height)
  return { width, height, values: result }
}

function fill(values: Float32Array, weights: Float32Array, width: number, height: number): void {
  if ((width === 1 && height === 1) || !weights.some((weight) => weight < 1)) return
  const halfWidth = Math.ceil(width / 2)
  const halfHeight = Math.ceil(height / 2)
  const depth = values.length / weights.length
  const half = new Float32Array(halfWidth * halfHeight * depth)
  const halfWeights = new Float32Array(halfWidth * halfHeight)
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const from = row * width + column
      const weight = weights[from]
      if (!weight) continue
      const to = (row >> 1) * halfWidth + (column >> 1)
      halfWeights[to]! += weight
      for (let channel = 0; channel < depth; channel++)
        half[to * depth + channel]! += values[from * depth + channel]! * weight
    }
  }
  for (let to = 0; to < halfWeights.length; to++) {
    if (!halfWeights[to]) continue
    for (let channel = 0; channel < depth; channel++) half[to * depth + channel]! /= halfWeights[to]!
    halfWeights[to] = Math.min(1, halfWeights[to]!)
  }
  fill(half, halfWeights, halfWidth, halfHeight)
  const rough = { width: halfWidth, height: halfHeight, values: half }
  const sample = new Array<number>(depth).fill(0)
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const to = row * width + column
      const weight = weights[to]!
      if (weight >= 1) continue
      readBetween(rough, column / 2 - 0.25, row / 2 - 0.25, sample)
      for (let channel = 0; channel < depth; channel++) {
        values[to * depth + channel] = values[to * depth + channel]! * weight + sample[channel]! * (1 - weight)
      }
    }
  }
}

/** What a plane holds at a place between pixels, from the four around it: as many numbers as there is room for. */
export function readBetween({ width, height, values }: Plane, x: number, y: number, into: number[]): void {
  const left = Math.max(0, Math.min(width - 1, Math.floor(x)))
  const top = Math.max(0, Math.min(height - 1, Math.floor(y)))
  const right = Math.min(width - 1, left + 1)
  const bottom = Math.min(height - 1, top + 1)
  const across = Math.max(0, Math.min(1, x - left))
  const down = Math.max(0, Math.min(1, y - top))
  const depth = into.length
  for (let channel = 0; channel < depth; channel++) {
    const at = (column: number, row: number) => values[(row * width + column) * depth + channel]!
    const upper = at(left, top) * (1 - across) + at(right, top) * across
    const lower = at(left, bottom) * (1 - across) + at(right, bottom) * across
    into[channel] = upper * (1 - down) + lower * down
  }
}
