import { converter } from 'culori'
import type { Profile } from './readProfile'

/** Points on each side of the table. */
const side = 33

const toLab = converter('lab')

/** From the colours of screens to the inks of a profile, quick enough for every pixel of a poster. */
export class InkTable {
  private readonly grid = new Float32Array(side ** 3 * 4)

  constructor(inksFor: NonNullable<Profile['inksFor']>) {
    let at = 0
    for (let r = 0; r < side; r++)
      for (let g = 0; g < side; g++)
        for (let b = 0; b < side; b++, at += 4) {
          const { l, a, b: blue } = toLab({ mode: 'rgb', r: r / (side - 1), g: g / (side - 1), b: b / (side - 1) })
          this.grid.set(inksFor([l, a, blue]), at)
        }
  }

  /** All between 0 and 255. Mixes the four points around a colour whose tetrahedron it lies in, which keeps grays gray. */
  write(red: number, green: number, blue: number, inks: Uint8Array | number[], at: number): void {
    const { grid } = this
    const scale = (side - 1) / 255
    const [x, y, z] = [red * scale, green * scale, blue * scale]
    const [lowX, lowY, lowZ] = [Math.min(side - 2, x | 0), Math.min(side - 2, y | 0), Math.min(side - 2, z | 0)]
    const [dx, dy, dz] = [x - lowX, y - lowY, z - lowZ]
    const stepX = side * side * 4
    const stepY = side * 4
    const stepZ = 4
    const base = lowX * stepX + lowY * stepY + lowZ * stepZ
    // The way from the lowest corner to the highest goes along the longest side first.
    let first = stepX
    let second = stepY
    let [most, middle, least] = [dx, dy, dz]
    if (dx >= dy) {
      if (dy >= dz) [first, second] = [stepX, stepY]
      else if (dx >= dz) [first, second, most, middle, least] = [stepX, stepZ, dx, dz, dy]
      else [first, second, most, middle, least] = [stepZ, stepX, dz, dx, dy]
    } else if (dx >= dz) [first, second, most, middle, least] = [stepY, stepX, dy, dx, dz]
    else if (dy >= dz) [first, second, most, middle, least] = [stepY, stepZ, dy, dz, dx]
    else [first, second, most, middle, least] = [stepZ, stepY, dz, dy, dx]
    const one = base + first
    const two = one + second
    const all = base + stepX + stepY + stepZ
    for (let ink = 0; ink < 4; ink++) {
      const part =
        grid[base + ink]! * (1 - most) +
        grid[one + ink]! * (most - middle) +
        grid[two + ink]! * (middle - least) +
        grid[all + ink]! * least
      inks[at + ink] = Math.round(part * 255)
    }
  }
}
