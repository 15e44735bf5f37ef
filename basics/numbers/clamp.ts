/** The value, or the limit that it has passed. Where there is no room between the two, the lower limit holds. */
export const clamp = (value: number, least = Number.NEGATIVE_INFINITY, most = Number.POSITIVE_INFINITY): number =>
  Math.max(least, Math.min(most, value))
