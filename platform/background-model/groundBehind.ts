import { type Colors, filledColors } from './Colors'
import type { Region } from './Plane'

/**
 * The ground as it goes on behind what stands before it. Light falls off evenly, so one bent surface over all that is seen of the
 * ground says most, and what lies around says how it differs from that.
 */
export function groundBehind(colors: Colors, ground: Region): Colors {
  const { width, height } = colors
  const surface = fitSurface(colors, ground)
  const values = filledColors(
    { width, height, values: colors.values.map((value, place) => value - surface[place]) },
    ground,
  ).values
  for (let place = 0; place < values.length; place++) values[place] += surface[place]
  return { width, height, values }
}

/** The powers of a place of which a bent surface is the sum. */
const terms = (x: number, y: number) => [1, x, y, x * x, x * y, y * y]
const termCount = 6

/** The surface of the second order that lies nearest to the ground's colours. */
function fitSurface({ width, height, values }: Colors, ground: Region): Float32Array {
  // Each row holds one equation: the sums of the products of all terms, then those with the three colours.
  const rows = Array.from({ length: termCount }, () => new Float64Array(termCount + 3))
  const everyFewPixels = 3
  for (let row = 0; row < height; row += everyFewPixels) {
    for (let column = 0; column < width; column += everyFewPixels) {
      const index = row * width + column
      if (!ground.values[index]) continue
      const place = terms(column / width, row / height)
      for (let one = 0; one < termCount; one++) {
        for (let other = 0; other < termCount; other++) rows[one][other] += place[one] * place[other]
        for (let channel = 0; channel < 3; channel++)
          rows[one][termCount + channel] += place[one] * values[index * 3 + channel]
      }
    }
  }
  solve(rows)
  const surface = new Float32Array(values.length)
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      const place = terms(column / width, row / height)
      for (let channel = 0; channel < 3; channel++) {
        let value = 0
        for (let term = 0; term < termCount; term++) value += place[term] * rows[term][termCount + channel]
        surface[(row * width + column) * 3 + channel] = value
      }
    }
  }
  return surface
}

/** Leaves in the columns behind the square ones what solves the equations; a term that nothing tells about counts nothing. */
function solve(rows: readonly Float64Array[]): void {
  for (const [pivot, row] of rows.entries()) {
    const head = row[pivot]
    if (Math.abs(head) < 1e-6) {
      row.fill(0)
      continue
    }
    for (let column = 0; column < row.length; column++) row[column] /= head
    for (const other of rows) {
      const share = other[pivot]
      if (other === row || share === 0) continue
      for (let column = 0; column < row.length; column++) other[column] -= share * row[column]
    }
  }
}
