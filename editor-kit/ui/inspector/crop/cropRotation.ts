/** A crop is turned by quarters and straightened from there, by up to an eighth of a turn to either side. */
interface CropRotation {
  /** Degrees, a multiple of 90. */
  readonly base: number
  /** Whole degrees from the base. */
  readonly straighten: number
}

export const toDegrees = (radians: number): number => (radians * 180) / Math.PI

export function cropRotation(degrees: number): CropRotation {
  const rest = degrees % 90
  const base = degrees - rest + (rest > 45 ? 90 : rest < -45 ? -90 : 0)
  return { base, straighten: Math.round(degrees) - base }
}

/** Keeps just off the end of the range, where the angle would belong to the next quarter. */
export function straightened(degrees: number, typed: number): number {
  const whole = Math.round(typed)
  return cropRotation(degrees).base + Math.sign(whole) * Math.min(Math.abs(whole), 44.9999)
}

/** A quarter counterclockwise. */
export function turned(degrees: number): number {
  const { base, straighten } = cropRotation(degrees)
  return ((((base + 270) % 360) + 360) % 360) + straighten
}
