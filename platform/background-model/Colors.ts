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
      const to = start + columns[column]
      values[to * 3] += picture.data[from]
      values[to * 3 + 1] += picture.data[from + 1]
      values[to * 3 + 2] += picture.data[from + 2]
      counts[to]++
    }
  }
  for (let to = 0; to < counts.length; to++) {
    for (let channel = 0; channel < 3; channel++) values[to * 3 + channel] /= counts[to]
  }
  return { width, height, values }
}

/** How far two colours are apart for the eye, about 0 to 255: brightness counts less than hue, so that shadows stay near. */
export function difference(one: Float32Array, other: Float32Array, index: number): number {
  const red = one[index * 3] - other[index * 3]
  const green = one[index * 3 + 1] - other[index * 3 + 1]
  const blue = one[index * 3 + 2] - other[index * 3 + 2]
  const light = 0.3 * red + 0.59 * green + 0.11 * blue
  return Math.sqrt(0.7 * light ** 2 + (red - light) ** 2 + (green - light) ** 2 + (blue - light) ** 2)
}

/**
 * Colours for the whole picture from those that are known: a gap takes what lies around it, the nearer the more. Each level halves
 * the picture until it has no gaps, and the way back fills them.
 */
export function filledColors({ width, height, values }: Colors, known: Region): Colors {
  const weights = Float32Array.from(known.values)
  const filled = new Float32Array(values.length)
  for (let index = 0; index < weights.length; index++) {
    if (weights[index])
      for (let channel = 0; channel < 3; channel++) filled[index * 3 + channel] = values[index * 3 + channel]
  }
  fill(filled, weights, width, height)
  return { width, height, values: filled }
}

function fill(values: Float32Array, weights: Float32Array, width: number, height: number): void {
  if ((width === 1 && height === 1) || !weights.some((weight) => weight < 1)) return
  const halfWidth = Math.ceil(width / 2)
  const halfHeight = Math.ceil(height / 2)
  const half = new Float32Array(halfWidth * halfHeight * 3)
  const halfWeights = new Float32Array(halfWidth * halfHeight)
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const from = row * width + column
      const weight = weights[from]
      if (!weight) continue
      const to = (row >> 1) * halfWidth + (column >> 1)
      halfWeights[to] += weight
      for (let channel = 0; channel < 3; channel++) half[to * 3 + channel] += values[from * 3 + channel] * weight
    }
  }
  for (let to = 0; to < halfWeights.length; to++) {
    if (!halfWeights[to]) continue
    for (let channel = 0; channel < 3; channel++) half[to * 3 + channel] /= halfWeights[to]
    halfWeights[to] = Math.min(1, halfWeights[to])
  }
  fill(half, halfWeights, halfWidth, halfHeight)
  const sample = [0, 0, 0]
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const to = row * width + column
      const weight = weights[to]
      if (weight >= 1) continue
      readBetween(half, halfWidth, halfHeight, column / 2 - 0.25, row / 2 - 0.25, sample)
      for (let channel = 0; channel < 3; channel++) {
        values[to * 3 + channel] = values[to * 3 + channel] * weight + sample[channel] * (1 - weight)
      }
    }
  }
}

/** The colour at a place between pixels, from the four around it. */
export function readBetween(
  values: Float32Array,
  width: number,
  height: number,
  x: number,
  y: number,
  into: number[],
): void {
  const left = Math.max(0, Math.min(width - 1, Math.floor(x)))
  const top = Math.max(0, Math.min(height - 1, Math.floor(y)))
  const right = Math.min(width - 1, left + 1)
  const bottom = Math.min(height - 1, top + 1)
  const across = Math.max(0, Math.min(1, x - left))
  const down = Math.max(0, Math.min(1, y - top))
  for (let channel = 0; channel < 3; channel++) {
    const upper =
      values[(top * width + left) * 3 + channel] * (1 - across) + values[(top * width + right) * 3 + channel] * across
    const lower =
      values[(bottom * width + left) * 3 + channel] * (1 - across) +
      values[(bottom * width + right) * 3 + channel] * across
    into[channel] = upper * (1 - down) + lower * down
  }
}
