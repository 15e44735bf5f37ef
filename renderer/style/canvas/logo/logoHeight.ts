import { clamp } from 'basics/numbers'

const thousandths = (value: number) => Number(value.toFixed(3))

/** Wide logos are lower, so that all look equally large. Times the body text. */
const defaultLogoHeight = (aspect: number | undefined): number =>
  aspect ? thousandths(clamp(2.6 / Math.sqrt(aspect), 1.6, 2.6)) : 1.6

/** The height in which a logo stands in its column, all in units. */
export function logoHeight(size: number | null, aspect: number | undefined, columnUnits: number): number {
  const wanted = size ?? defaultLogoHeight(aspect)
  return thousandths(aspect ? Math.min(wanted, columnUnits / aspect) : wanted)
}
