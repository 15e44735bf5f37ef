/** Lengths on and off as a person reads and types them, such as `4, 2.5`. */
export const formatDashArray = (pattern: readonly number[]): string =>
  pattern.map((length) => String(Number(length.toFixed(2)))).join(', ')

const mostLengths = 64

/** Nothing for a text that is no pattern. The empty text is a line without gaps. */
export function parseDashArray(text: string): number[] | undefined {
  const trimmed = text.trim()
  if (trimmed === '') return []
  const lengths = trimmed.split(/[\s,]+/).map(Number.parseFloat)
  const isPattern = lengths.length <= mostLengths && lengths.every((length) => Number.isFinite(length) && length >= 0)
  return isPattern ? lengths : undefined
}
