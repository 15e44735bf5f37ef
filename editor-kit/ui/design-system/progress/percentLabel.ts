/** How far something is, as text. Of nothing at all, nothing is done yet. */
export const percentLabel = (value: number, max = 100): string => `${max > 0 ? Math.round((value / max) * 100) : 0}%`
