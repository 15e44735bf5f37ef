/** Where the limits cross the upper one holds, unlike in `clamp`: nothing is longer than what there is of it. */
export const clampBetween = (value: number, min: number, max: number): number => Math.min(Math.max(value, min), max)

/** The value turned round into the range above `min` up to `max`, as angles are. What isn't finite stays as it is. */
export function wrapToRange(value: number, min: number, max: number): number {
  if (!(min < max)) throw new Error('Parameter `min` must be smaller than `max`')
  if (!Number.isFinite(value) || (value > min && value <= max)) return value
  const width = max - min
  const above = (value - min) % width
  return above > 0 ? min + above : max + above
}
